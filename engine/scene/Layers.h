// Layers by name: what objects lie on, so that queries can ask for some kinds alone.
//
//     object.SetLayer(LayerOf("Object"));
//     const int hits = Physics::OverlapSphere(place, 5, buffer, MaskOf("Object"));
#pragma once

#include <cstdint>
#include <string_view>

namespace Engine {

using LayerMask = std::uint32_t;
inline constexpr LayerMask AllLayers = ~LayerMask{0};

/// The number of a layer: given at its first mention, at most 32. Objects lie on "Default" until told otherwise.
int LayerOf(std::string_view name);
inline LayerMask MaskOf(std::string_view name) { return LayerMask{1} << LayerOf(name); }

}  // namespace Engine

// Places and directions on the map as the battle protocol packs them into whole numbers.
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "engine/core/Maths.h"

namespace Game {

/// The position's x runs along the scene's x axis, its y along the z axis; yaw 0 looks along y and 90 along x.
struct MapPlace {
    Engine::Vec2 position;
    float yaw = 0;
    friend bool operator==(const MapPlace&, const MapPlace&) = default;
};

namespace Detail {

constexpr std::int16_t ReadGroup(std::int64_t packed, int index) { return std::int16_t(packed >> (16 * index)); }

inline std::uint64_t WriteGroup(float value, int index) {
    const auto whole = std::int16_t(std::clamp(std::round(value), -32768.0f, 32767.0f));
    return std::uint64_t(std::uint16_t(whole)) << (16 * index);
}

}  // namespace Detail

/// `Moved.position_64`. From the lowest bits up: x and y in hundredths, yaw in fiftieths of a degree, 16 bits that
/// nobody reads.
constexpr MapPlace UnpackPlace(std::int64_t packed) {
    return {{Detail::ReadGroup(packed, 0) * 0.01f, Detail::ReadGroup(packed, 1) * 0.01f},
            Detail::ReadGroup(packed, 2) / 50.0f};
}
inline std::int64_t PackPlace(const MapPlace& place) {
    return std::int64_t(Detail::WriteGroup(place.position.x * 100, 0) | Detail::WriteGroup(place.position.y * 100, 1) |
                        Detail::WriteGroup(place.yaw * 50, 2));
}

/// `MovementInput.input`. From the lowest bits up: x and y in hundredths.
constexpr Engine::Vec2 UnpackDirection(std::int32_t packed) {
    return {Detail::ReadGroup(packed, 0) * 0.01f, Detail::ReadGroup(packed, 1) * 0.01f};
}
inline std::int32_t PackDirection(const Engine::Vec2& direction) {
    return std::int32_t(Detail::WriteGroup(direction.x * 100, 0) | Detail::WriteGroup(direction.y * 100, 1));
}

/// `Rotated.rotation`: a yaw that travels alone has all 32 bits.
constexpr float UnpackYaw(std::int32_t packed) { return packed / 50.0f; }

/// For each part of a direction that is sent: a stick at rest, seen from the other side of the map, gives -0, which
/// would travel as a value where the server expects none.
constexpr float PositiveZero(float value) { return value + 0.0f; }

}  // namespace Game

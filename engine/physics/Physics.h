// Overlap queries on the ground: which colliders lie in a circle or a turned box.
//
//     const int count = Physics::OverlapSphere(FromGround(place), range, hits, MaskOf("Object"));
//     for (Collider* hit : std::span(hits).first(count)) if (auto* unit = hit->Get<IDamageable>()) ...
//
// They are right directly after an object has moved, grown or been made. Hits come in the order in which they were
// switched on, so that equal scenes answer equally; what finds no place in the buffer is left out.
#pragma once

#include <span>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"

namespace Engine::Physics {

enum class Triggers : std::uint8_t { Include, Ignore };

/// Both answer how many hits they wrote.
int OverlapSphere(const Vec3& center, float radius, std::span<Collider*> hits, LayerMask layers = AllLayers,
                  Triggers triggers = Triggers::Include);
/// `yaw` turns the box about the vertical axis.
int OverlapBox(const Vec3& center, const Vec3& halfSize, float yaw, std::span<Collider*> hits,
               LayerMask layers = AllLayers, Triggers triggers = Triggers::Include);

}  // namespace Engine::Physics

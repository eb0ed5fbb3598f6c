// Effects that are shown once, without a pool.
//
//     ShowEffect(normalAttackHitEffect, aim, rotation, GetFaction(), 0.75f, &victim);      // moves with the victim
#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"
#include "game/Faction.h"

namespace Game {

/// The effect's `EffectVision` may hide it from the other side. Returns none when there is no template. Without
/// `seconds` the effect stays.
Engine::Ref<Engine::SceneObject> ShowEffect(const Engine::Ref<Engine::SceneObject>& source,
                                            const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction,
                                            float seconds = 0, Engine::SceneObject* parent = nullptr);

/// Tells an effect which side it belongs to.
void SetEffectFaction(const Engine::SceneObject& effect, Faction faction);

/// Makes an effect play `speed` times as fast.
void SetEffectSpeed(const Engine::SceneObject& effect, float speed);

}  // namespace Game

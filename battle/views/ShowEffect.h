// Effects that are shown once, without a pool.
//
//     ShowEffect(normalAttackHitEffect, aim, rotation, GetFaction(), 0.75f, &victim);      // moves with the victim
#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"
#include "game/Faction.h"

namespace Game {

/// Hidden from the other side as its `EffectVision` says. None when there is no such effect. Without seconds it stays.
Engine::Ref<Engine::SceneObject> ShowEffect(const Engine::Ref<Engine::SceneObject>& source,
                                            const Engine::Vec3& position, const Engine::Quat& rotation, Faction faction,
                                            float seconds = 0, Engine::SceneObject* parent = nullptr);

/// Tells an effect whose it is.
void SetEffectFaction(const Engine::SceneObject& effect, Faction faction);

/// Makes an effect's particles fly, and the effect end, so many times as fast.
void SetEffectSpeed(const Engine::SceneObject& effect, float speed);

}  // namespace Game

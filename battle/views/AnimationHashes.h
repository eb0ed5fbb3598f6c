// `AnimationHashes`: the states and parameters that the animators of all units know.
#pragma once

#include "engine/core/NameHash.h"

namespace Game::AnimationHashes {

#define ANIMATION(name) inline constexpr Engine::NameHash name = #name
// States
ANIMATION(Idle);
ANIMATION(Run);
ANIMATION(Death);
ANIMATION(ChargingRun);
ANIMATION(Charging);
ANIMATION(Skill01);
ANIMATION(Skill02);
ANIMATION(Skill03);
ANIMATION(Skill11);
ANIMATION(Skill12);
ANIMATION(Skill13);
ANIMATION(Skill21);
ANIMATION(Skill23);
ANIMATION(Atk01);
ANIMATION(Atk02);
ANIMATION(Spawn);
ANIMATION(Disabled);
// Parameters
ANIMATION(move_speed);
ANIMATION(attack_speed);
ANIMATION(moving);
#undef ANIMATION

}  // namespace Game::AnimationHashes

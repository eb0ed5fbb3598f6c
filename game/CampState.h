// What jungle camps, their creatures, temples and the mega ancient are doing.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(CampState, std::int32_t, Idle = 0, Spawned = 1, Spawning = 2, Respawning = 3);

ENGINE_ENUM(CreepAIState, std::int32_t, none = 0, camping = 1, chasing = 2, returning = 3, attacking = 4, die = 5);

/// What the bosses do, the raksasa and the yaksa.
ENGINE_ENUM(SpecialCreepAIState, std::int32_t, none = 0, camping = 1, chasing = 2, returning = 3, attacking = 4,
            skilling = 5, die = 6);

ENGINE_ENUM(TempleState, std::int32_t, Inactive = 0, Idle = 1, BeingCaptured = 2, InCooldown = 3);

ENGINE_ENUM(MegaAncientState, std::int32_t, None = 0, Spawning = 1, Moving = 2, Attacking = 3, Idle = 4);

}  // namespace Game

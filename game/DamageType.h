// Kinds of damage, and where it comes from.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(DamageType, std::int32_t, Physical = 0, Magical = 1, Pure = 2);

ENGINE_ENUM(DamageSourceType, std::int32_t, NormalAttack = 0, Combo = 1, Skill = 2, Mantra = 3, Item = 4);

}  // namespace Game

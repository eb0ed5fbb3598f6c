// The kinds of ping on the minimap.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(PingState, std::int32_t, None = 0, AttackTower = 1, Gather = 2, DefendTower = 3, DefendAncient = 4,
            AttackRaksasa = 5, AttackYaksa = 6, AttackAncient = 7, TowerUnderAttack = 8);

}  // namespace Game

// Whom an ability, an attack or a trigger concerns, and whom it prefers.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(ObjectFilterFlag, std::int32_t, None = 0, Ally = 1, Enemy = 2, Ksatriya = 4, Minion = 8, Creep = 16,
            Rakshasa = 32, Yaksha = 64, Building = 128, Alive = 256, Dead = 512, Pickup = 1024, Visible = 2048,
            FactionFilter = 3, UnitFilter = 124, TypeFilter = 252, DoAFilter = 768, AllyKsatriya = 5, AllyUnit = 125,
            AllyBuilding = 129, EnemyKsatriya = 6, EnemyUnit = 126, EnemyBuilding = 130, Attacking = 254);
ENGINE_ENUM_FLAGS(ObjectFilterFlag);

ENGINE_ENUM(TargetPriorityFlag, std::int32_t, None = 0, Health = 1, HealthPercentage = 2, Distance = 4, Low = 8,
            High = 16, LowestHealth = 9, HighestHealth = 17, LowestHealthPercentage = 10, HighestHealthPercentage = 18,
            NearestDistance = 12, FarthestDistance = 20);
ENGINE_ENUM_FLAGS(TargetPriorityFlag);

/// The attack buttons, and the kind of target that each looks for first.
ENGINE_ENUM(AttackButtonType, std::int32_t, Ksatriya = 0, MinionCreep = 1, Building = 2);

}  // namespace Game

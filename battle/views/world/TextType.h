// The kinds of text that rise above units; each has a template of its name.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(TextType, std::int32_t, PhysicalDamage = 0, MagicalDamage = 1, PureDamage = 2, Heal = 3, HealMP = 4,
            SharedBounty = 5, LastHitBounty = 6, PhysicalCriticalDamage = 7, MagicalCriticalDamage = 8, Status = 9);

}  // namespace Game

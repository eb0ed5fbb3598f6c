// Who a hero is: role in the team, sex, world of origin.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(Role, std::int32_t, Fighter = 1, Tank = 2, Mage = 3, Marksman = 4, Assassin = 5, Support = 6);

/// The roles that a player likes to play.
ENGINE_ENUM(FaveRole, std::int32_t, None = 0, Fighter = 1, Tank = 2, Mage = 4, Marksman = 8, Assassin = 16,
            Support = 32);
ENGINE_ENUM_FLAGS(FaveRole);

ENGINE_ENUM(Sex, std::int32_t, Male = 0, Female = 1);

ENGINE_ENUM(Loka, std::int32_t, Narakaloka = 0, Pretaloka = 1, Tirracanaloka = 2, Asuraloka = 3, Manusyaloka = 4,
            Svargaloka = 5);

}  // namespace Game

// What other players are doing, what they are to the player, and how lists of them are sorted.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(PlayerStatus, std::int32_t, Offline = 1, Online = 2, Lobby = 3, Finding = 4, InGame = 5, CustomMatch = 6,
            Away = 7);

ENGINE_ENUM(FriendStatus, std::int32_t, Unknown = 0, Following = 1, Follower = 2, Friend = 3, BlacklistedByPlayer = 10,
            BlacklistedByTarget = 11);

ENGINE_ENUM(Sorting, std::int32_t, NameASC = 0, NameDESC = 1, DateASC = 2, DateDESC = 3, WinASC = 4, WinDESC = 5);

ENGINE_ENUM(FriendPanelSort, std::int32_t, NameAsc = 1, NameDesc = 2, RankAsc = 3, RankDesc = 4);

}  // namespace Services

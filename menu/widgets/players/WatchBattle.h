// Lets the player watch somebody's battle. Lists of players use it; menu/match sets the function that opens the battle.
//
//     watching.Run([=] { return WatchBattleOf(userId); });      // an ActionSlot: a second tap opens nothing
#pragma once

#include "engine/core/Task.h"

namespace Menu {

/// Ends when the battle is loading, or when the player was told why he can't watch it.
Engine::Task<> WatchBattleOf(int userId);

/// Loads the battle of a room, seen from that player's side.
inline void (*openBattleToWatch)(int userId, int roomId) = nullptr;

}  // namespace Menu

// Watching somebody's battle. Any list of players offers it; the screens of the match know the way there.
//
//     watching.Run([=] { return WatchBattleOf(userId); });      // an ActionSlot: a second tap opens nothing
#pragma once

#include "engine/core/Task.h"

namespace Menu {

/// Ends when the battle is on its way, or when the player has read why there is none to watch.
Engine::Task<> WatchBattleOf(int userId);

/// Loads the battle of a room, seen from that player's side.
inline void (*openBattleToWatch)(int userId, int roomId) = nullptr;

}  // namespace Menu

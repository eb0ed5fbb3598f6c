// A room or match that is gone, or has no place for the player: he is told, and led home.
//
//     if (co_await IsRoomGone(roomId, userId)) co_return co_await LeaveInvalidRoom(roomId);
//
// If the back end still counts him in it, he would be taken back at once, again and again. So he is left alone for some
// seconds.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Match {

/// Whether an answer says that there is no such room, or no place in it for that user. A lost connection says nothing,
/// and leads nobody out of his match.
Engine::Task<bool> IsRoomGone(int roomId, int userId);

/// Ends when the menus come.
Engine::Task<> LeaveInvalidRoom(int roomId);
/// Goes home for a player who chose to go: he reads nothing.
Engine::Task<> GoHomeFrom(int roomId);

/// Whether the player has just been led out of that room.
bool IsLeftAlone(int roomId);
/// He was seen in no room, or in another one.
void EndLeavingAlone();

}  // namespace Menu::Match

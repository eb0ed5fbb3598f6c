// Leads the player to the home screen when his room or match is gone, or has no place for him, and tells him why.
//
//     if (co_await IsRoomGone(roomId, userId)) co_return co_await LeaveInvalidRoom(roomId);
//
// The back end may still count him in the room for some seconds. During this time the client doesn't take him back
// there.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Match {

/// True when the back end says that the room doesn't exist, or has no place for that user. False when the connection is
/// lost, which is no reason to leave a match.
Engine::Task<bool> IsRoomGone(int roomId, int userId);

/// Ends when the menus come.
Engine::Task<> LeaveInvalidRoom(int roomId);
/// The same without a message, for a player who chose to leave.
Engine::Task<> GoHomeFrom(int roomId);

/// Whether the player has just been led out of that room.
bool IsLeftAlone(int roomId);
/// Called when the back end has the player in no room, or in another one.
void EndLeavingAlone();

}  // namespace Menu::Match

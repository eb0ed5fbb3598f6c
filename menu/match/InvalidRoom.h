// A room or match that is gone, or can't be read: the player is told, and led home.
//
//     if (!status) co_return co_await LeaveInvalidRoom(roomId);
//
// If the back end still counts him in it, he would be taken back at once, again and again. So he is left alone for some
// seconds.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Match {

/// Ends when the menus come.
Engine::Task<> LeaveInvalidRoom(int roomId);
/// Goes home for a player who chose to go: he reads nothing.
Engine::Task<> GoHomeFrom(int roomId);

/// Whether the player has just been led out of that room.
bool IsLeftAlone(int roomId);
/// He was seen in no room, or in another one.
void EndLeavingAlone();

}  // namespace Menu::Match

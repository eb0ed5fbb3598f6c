// Checks whether a player has enough heroes for rooms with a ranked draft.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Match {

/// Whether the player may enter a room of that mode. Else he has been told why.
Engine::Task<bool> MayEnterRoom(int gameMode);

}  // namespace Menu::Match

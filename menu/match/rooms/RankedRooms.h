// Rooms with a ranked draft are for players who have enough heroes for it.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Match {

/// Whether the player may enter a room of that mode. Else he has been told why.
Engine::Task<bool> MayEnterRoom(int gameMode);

}  // namespace Menu::Match

// Asks the player whether he wants to quit, when he goes back on the lowest screen.
#pragma once

#include "engine/core/Task.h"

namespace Menu::Shell {

/// Ends the program when the player says so.
Engine::Task<> AskToQuit();

}  // namespace Menu::Shell

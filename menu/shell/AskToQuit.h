// Back on the lowest screen: does the player want to go?
#pragma once

#include "engine/core/Task.h"

namespace Menu::Shell {

/// Ends the program when the player says so.
Engine::Task<> AskToQuit();

}  // namespace Menu::Shell

// Where players find the game in the store: to rate it, and for a newer version.
#pragma once

#include <string>

namespace Menu::Shell {

/// The game's page in the store. A setting of the build: see app/BuildSettings.cpp.
inline std::string storeAddress;

}  // namespace Menu::Shell

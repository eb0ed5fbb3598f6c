// The address of the game's page in the store, where players rate it or get a newer version.
#pragma once

#include <string>

namespace Menu::Shell {

/// The game's page in the store. A setting of the build: see app/BuildSettings.cpp.
inline std::string storeAddress;

}  // namespace Menu::Shell

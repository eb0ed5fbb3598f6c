// `OpenScene`: leads the player to another scene.
//
//     if (!co_await OpenScene("scene/menu")) button->Show();      // its files are damaged; the player has read so
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Menu {

/// False when it can't be opened, and the one that stands stays.
Engine::Task<bool> OpenScene(std::string scene);

}  // namespace Menu

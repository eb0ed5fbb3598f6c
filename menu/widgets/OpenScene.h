// `OpenScene`: opens another scene.
//
//     if (!co_await OpenScene("scene/menu")) button->Show();      // its files are damaged, and the player was told
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Menu {

/// False when the scene can't be opened. Then the present one stays.
Engine::Task<bool> OpenScene(std::string scene);

}  // namespace Menu

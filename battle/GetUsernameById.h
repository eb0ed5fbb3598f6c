// `GetUsernameById`: what players are called in a battle, where the match doesn't name them.
//
//     playerName.Fill(GetUsernameById::GetUsername(player->GetUserId()));
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Game::GetUsernameById {

/// Without what a text would take for markup, and no longer than there is room. "User12" when nobody knows.
Engine::Task<std::string> GetUsername(int userId);

}  // namespace Game::GetUsernameById

// `GetUsernameById`: finds the name of a player whom the match doesn't name.
//
//     playerName.Fill(GetUsernameById::GetUsername(player->GetUserId()));
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Game::GetUsernameById {

/// The name without markup, and cut to the room that there is. "User12" when it can't be found.
Engine::Task<std::string> GetUsername(int userId);

}  // namespace Game::GetUsernameById

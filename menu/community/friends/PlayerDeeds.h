// Follows or blocks a player, or undoes that, from any list of players. Asks first, and confirms when it is done.
//
//     if (!co_await TryDeed(Deed::Block, row.GetUserId(), row.GetUserName())) co_return;
//     Reload();
//     TellDeed(Deed::Block, name);
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Menu::Community {

enum class Deed : std::uint8_t { Follow, Unfollow, Block, Unblock };

/// False when the player has cancelled, or when it failed and he was told why.
Engine::Task<bool> TryDeed(Deed deed, int playerId, std::string name);
void TellDeed(Deed deed, std::string name);

}  // namespace Menu::Community

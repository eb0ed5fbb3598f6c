// `GuildOpening`: after a player has joined or founded a guild, the screen around the page opens that guild by itself.
// Until then the page looks busy, so that nothing on it is done twice.
//
//     if (joined) co_await GuildOpening(showing);               // 5 s at most; ends what waits when the page is left
#pragma once

#include "engine/core/Wait.h"

namespace Menu::Guilds {

inline Engine::TimedWait GuildOpening(const Engine::CancelToken& showing) { return Engine::RealTime(5000, showing); }

}  // namespace Menu::Guilds

// From a match that is over to its result: the same way for the battle and for a loading screen that comes too late.
#pragma once

#include "client/session/Matches.h"
#include "game/UserRole.h"

namespace Client {

/// Spectators stay in their voice chat, players leave that of the match. The result's screen asks for whatever isn't
/// known yet.
void ShowBattleResult(Game::UserRole role, SessionData::HandOver handOver);

}  // namespace Client

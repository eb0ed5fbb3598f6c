// From a match that is over to its result: the same way for the battle and for a loading screen that comes too late.
#pragma once

#include "client/session/Matches.h"
#include "game/UserRole.h"

namespace Client {

/// Who only watched stays in his own voice chat, others leave that of the match. What isn't known yet the result's
/// screen asks for itself.
void ShowBattleResult(Game::UserRole role, SessionData::HandOver handOver);

}  // namespace Client

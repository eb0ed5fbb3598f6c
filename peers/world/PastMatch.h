// `ImagineMatch`: what ten players did in a long match that nobody has played. Its figures go together: who kills has
// somebody who dies.
//
//     BattleResult match = ImagineMatch(7, true);          // each number gives another one
//     match.mutable_players(0)->set_username("Rimba");     // who they are is up to the caller
#pragma once

#include "game/Faction.h"

namespace trivanta::game {
class BattleResult;
}

namespace Peers {

class Match;

trivanta::game::BattleResult ImagineMatch(int number, bool firstTeamWins);

/// Ends a match as if its players had fought for a quarter of an hour.
void PlayOut(Match& match, Game::Faction winner);

}  // namespace Peers

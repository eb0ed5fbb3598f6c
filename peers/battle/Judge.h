// `Judge`: gives the players of a match their scores and badges, by what they did.
#pragma once

namespace trivanta::game {
class BattleResult;
}

namespace Peers {

/// 50 points are an ordinary match. The best of each team is its most valuable player.
void Judge(trivanta::game::BattleResult& result);

}  // namespace Peers

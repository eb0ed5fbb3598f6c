// `Ladder`: how ranked matches move a player up and down.
//
//     const Ladder before = ladder;
//     const auto changes = ladder.Play({.hasWon = true, .isMostValuable = true});
#pragma once

#include <vector>

#include "game/RankLog.h"
#include "peers/world/People.h"

namespace Peers {

struct RankedMatch {
    bool hasWon = false, isMostValuable = false, withFriend = false;
};

struct RankChange {
    Game::RankLog what;
    int amount;
    Game::RankLogReason why;
};

class Ladder {
public:
    std::vector<RankChange> Play(const RankedMatch& match);

    Standing standing;
    /// The best one of this season before the present one.
    Standing highest;
    const Standing& GetHighest() const { return std::max(highest, standing); }
    int winStreak = 0;
    /// Points that save a star which would be lost, and points that add up to another star.
    int protection = 0, bonus = 0;

    void Keep(auto& keep) {
        keep("standing", standing)("winStreak", winStreak)("protection", protection)("bonus", bonus);
        keep("highest", highest);
    }

private:
    int GetMostBonus() const;
    void GainStar();
    void LoseStar();
};

}  // namespace Peers

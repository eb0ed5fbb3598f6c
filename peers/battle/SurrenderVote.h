// `SurrenderVote`: a team gives up when most of it wants to.
#pragma once

#include <map>
#include <vector>

#include "game/Faction.h"

namespace trivanta::game {
class SynchronizedData;
}

namespace Peers {

class Hero;
class Match;

class SurrenderVote {
public:
    explicit SurrenderVote(Match& match) : match(match) {}

    /// The first one begins the vote. Bots agree while their side is far behind.
    void Vote(const Hero& hero, bool value);
    void Step();
    /// For those who come while it runs.
    void Describe(trivanta::game::SynchronizedData& data) const;

private:
    void Tell() const;
    void Stop(bool isGivenUp);
    bool IsBehind(Game::Faction team) const;
    int Count(bool value) const;
    /// The users who have voted.
    std::vector<int> GetVoters() const;

    Match& match;
    bool isOpen = false;
    int openingTime = 0, startTime = 0;  // 0: nobody votes
    Game::Faction faction{};
    /// By player index.
    std::map<int, bool> votes;
};

}  // namespace Peers

// `Classic`: the mode of an ordinary match, in which a team may vote to surrender.
//
//     if (auto* surrender = Engine::As<ISurrender>(mode)) surrender->SurrenderEvent.Add(this, &VotePanel::OnVote);
#pragma once

#include <vector>

#include "game/mode/BaseGameMode.h"

namespace Game {

/// A game mode with a surrender vote.
class ISurrender {
public:
    /// How long a vote may take, in milliseconds.
    static constexpr int SurrenderWindowTime = 30000;

    /// Tells whether a vote is running, the team that votes, the votes for and against, the users who voted, and since
    /// when.
    Engine::Event<bool, Faction, int, int, const std::vector<int>&, int> SurrenderEvent;
    Engine::Event<> SurrenderSuccessfulEvent;
    Engine::Event<bool> EnableSurrenderEvent;

    virtual ~ISurrender() = default;
    virtual bool IsCurrentlyVoting() const = 0;
    virtual void VoteSurrender(Faction faction, int acceptCount, int denyCount, const std::vector<int>& votedUserIds,
                               int startSurrenderTime) = 0;
    /// With `gameEnd` the vote has been won.
    virtual void StopSurrender(bool gameEnd) = 0;
    virtual void EnableSurrender(bool value) = 0;
};

class Classic : public BaseGameMode, public virtual ISurrender {
public:
    Classic() : BaseGameMode(GameModeId::MOD001) {}

    bool IsCurrentlyVoting() const override { return currentlyVoting; }
    void VoteSurrender(Faction faction, int acceptCount, int denyCount, const std::vector<int>& votedUserIds,
                       int startSurrenderTime) override;
    void StopSurrender(bool gameEnd) override;
    void EnableSurrender(bool value) override { EnableSurrenderEvent.Raise(value); }

protected:
    void SetAdditionalSystemData(const trivanta::game::SynchronizedData& data) override;

private:
    bool currentlyVoting = false;
};

}  // namespace Game

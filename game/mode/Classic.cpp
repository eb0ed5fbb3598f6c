/*
 * Keeps whether a surrender vote is running and tells listeners of its course. News of a vote
 * comes either through direct calls or with the match data, and both ways end in the same event.
 */
#include "game/mode/Classic.h"

#include "game/protocol/MatchStateFields.h"
#include "game/protocol/SynchronizedData.pb.h"

namespace Game {

void Classic::VoteSurrender(Faction faction, int acceptCount, int denyCount, const std::vector<int>& votedUserIds,
                            int startSurrenderTime) {
    currentlyVoting = true;
    SurrenderEvent.Raise(true, faction, acceptCount, denyCount, votedUserIds, startSurrenderTime);
}

void Classic::StopSurrender(bool gameEnd) {
    if (gameEnd) {
        SurrenderSuccessfulEvent.Raise();
        return;
    }
    currentlyVoting = false;
    // Only the first argument counts when a vote stops; the rest are fillers.
    SurrenderEvent.Raise(false, Faction::Neutral, 0, 0, {}, 0);
}

void Classic::SetAdditionalSystemData(const trivanta::game::SynchronizedData& data) {
    if (const auto sent = TriState(data.can_vote_surrender())) EnableSurrender(*sent);
    if (const auto sent = TriState(data.vote_surrender())) {
        // Set before the event, so that a listener who asks IsCurrentlyVoting gets the same
        // answer.
        currentlyVoting = *sent;
        SurrenderEvent.Raise(*sent, Faction(data.surrender_faction()), data.surrender_yes_vote(),
                             data.surrender_no_vote(), {data.voted_id().begin(), data.voted_id().end()},
                             data.start_surrender_time());
    }
}

}  // namespace Game

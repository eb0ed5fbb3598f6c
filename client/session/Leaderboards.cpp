/*
 * Each query goes to LeaderboardService and comes back through Ask; the two that take a country
 * share GetBoard, which may need a second request.
 */
#include "client/session/Leaderboards.h"

#include "client/session/SessionData.h"
#include "services/clients/LeaderboardService.h"
#include "services/schemas/LeaderboardServiceModel.pb.h"

namespace Client::SessionData {

using LeaderboardModel::LeaderboardRankResult, LeaderboardModel::LeaderboardVictoryResult;

namespace {

// Asks at most twice: if country 5 is asked for and the answer's player has country 7, the caller
// gets the board of 7. `ask` is a plain function pointer, so the lambdas given for it can't
// capture anything.
template <class Board>
Task<Found<Board>> GetBoard(Task<Services::Reply<Board>> (*ask)(int country), int country) {
    auto board = co_await Ask(ask(country));
    if (!board || !board->has_player() || board->player().country() == country) co_return board;
    co_return co_await Ask(ask(board->player().country()));
}

}  // namespace

Task<Found<LeaderboardVictoryResult>> GetVictoryRank() { return Ask(LeaderboardService::Instance().Victory()); }
Task<Found<LeaderboardRankResult>> GetSeasonRank() { return Ask(LeaderboardService::Instance().Rank()); }
Task<Found<LeaderboardVictoryResult>> GetVictoryRank(int country) {
    return GetBoard<LeaderboardVictoryResult>([](int id) { return LeaderboardService::Instance().Victory(id); },
                                              country);
}
Task<Found<LeaderboardRankResult>> GetSeasonRank(int country) {
    return GetBoard<LeaderboardRankResult>([](int id) { return LeaderboardService::Instance().Rank(id); }, country);
}

}  // namespace Client::SessionData

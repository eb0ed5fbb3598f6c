/*
 * Supplies what differs between the two leaderboard pages, while the shared work stays in
 * BoardController. Each page lays out its sheet, binds its scene nodes by name, and answers the
 * base's requests for a world or a country board. Both fetch the same way: they await a session
 * query and turn its answer into a Board, so the base needn't know which ranking it shows.
 */
#include "menu/community/leaderboard/LeaderboardPages.h"

#include "client/session/Leaderboards.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/LeaderboardServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Engine::Task;

FOUNDATION_PAGE("leaderboard/rank", LeaderboardRankController);
ENGINE_SHEET(LeaderboardRankController,
             "((categoryTabGroup _) / seasonRankScrollView:1+emptyText / ownedSeasonRank):1 detailPanel:600");
FOUNDATION_PAGE("leaderboard/victory", LeaderboardVictoryController);
ENGINE_SHEET(LeaderboardVictoryController,
             "((categoryTabGroup _) / victoryRankScrollView:1+emptyText / ownedVictoryRank):1 detailPanel:600");

Task<Board> LeaderboardRankController::FetchWorld() { co_return Board::Of(co_await GetSeasonRank()); }
// The country goes to the overload with a parameter; FetchWorld calls the one without.
Task<Board> LeaderboardRankController::FetchCountry(int country) {
    co_return Board::Of(co_await GetSeasonRank(country));
}
Task<Board> LeaderboardVictoryController::FetchWorld() { co_return Board::Of(co_await GetVictoryRank()); }
Task<Board> LeaderboardVictoryController::FetchCountry(int country) {
    co_return Board::Of(co_await GetVictoryRank(country));
}

// `scrollView` belongs to the base, yet is bound here, because each page's sheet gives that node a
// name of its own.
void LeaderboardRankController::Fields(Engine::FieldList& f) {
    BoardController::Fields(f);
    f("seasonRankScrollView", scrollView)("ownedSeasonRank", ownedSeasonRank)("detailPanel", detailPanel);
    f.Template("seasonRankItem", seasonRankItem);
}

void LeaderboardVictoryController::Fields(Engine::FieldList& f) {
    BoardController::Fields(f);
    f("victoryRankScrollView", scrollView)("ownedVictoryRank", ownedVictoryRank)("detailPanel", detailPanel);
    f.Template("victoryRankItem", victoryRankItem);
}

}  // namespace Menu::Community

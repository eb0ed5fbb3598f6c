// The two leaderboards: by rank, and by victories.
#pragma once

#include "menu/community/leaderboard/BoardController.h"
#include "menu/community/leaderboard/LeaderboardPanels.h"
#include "menu/community/leaderboard/SingleSeasonRankListItem.h"
#include "menu/community/leaderboard/SingleVictoryRankListItem.h"

namespace Menu::Community {

// Plugs the rows and details of ranks into BoardController. The base sees only BoardRow and
// BoardDetailPanel, so the getters hand out the concrete widgets under those types.
class LeaderboardRankController : public BoardController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<Board> FetchWorld() override;
    Engine::Task<Board> FetchCountry(int country) override;
    Engine::Ref<BoardRow> GetRowTemplate() const override { return seasonRankItem; }
    // Dereferences the reference that Fields binds, so it mustn't be called before the binding;
    // the same holds for GetDetailPanel.
    BoardRow& GetOwnRow() const override { return *ownedSeasonRank; }
    BoardDetailPanel& GetDetailPanel() const override { return *detailPanel; }

private:
    // The first is a template bound with `f.Template`, the second a single row that is part of the
    // page itself.
    Engine::Ref<SingleSeasonRankListItem> seasonRankItem, ownedSeasonRank;
    Engine::Ref<LeaderboardRankDetailPanel> detailPanel;
};

// The twin of LeaderboardRankController for victories: the same overrides, with other row and
// panel types and another query.
class LeaderboardVictoryController : public BoardController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<Board> FetchWorld() override;
    Engine::Task<Board> FetchCountry(int country) override;
    Engine::Ref<BoardRow> GetRowTemplate() const override { return victoryRankItem; }
    BoardRow& GetOwnRow() const override { return *ownedVictoryRank; }
    BoardDetailPanel& GetDetailPanel() const override { return *detailPanel; }

private:
    Engine::Ref<SingleVictoryRankListItem> victoryRankItem, ownedVictoryRank;
    Engine::Ref<LeaderboardVictoryDetailPanel> detailPanel;
};

}  // namespace Menu::Community

// The details that the two leaderboards show for the selected player.
#pragma once

#include "menu/community/leaderboard/BoardDetailPanel.h"
#include "menu/community/watch/KsatriyaRoleIcon.h"

namespace Menu::Community {

/// Where he stands.
class LeaderboardRankDetailPanel : public BoardDetailPanel {
public:
    void UpdateDetailData(const BoardEntry& entry) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> globalRank, localRank;
};

/// What he likes to play.
class LeaderboardVictoryDetailPanel : public BoardDetailPanel {
public:
    void UpdateDetailData(const BoardEntry& entry) override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<KsatriyaRoleIcon>> faveRolesImages;
};

}  // namespace Menu::Community

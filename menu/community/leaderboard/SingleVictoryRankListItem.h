// `SingleVictoryRankListItem`: a player on the board of victories.
#pragma once

#include "menu/community/leaderboard/BoardRow.h"

namespace Menu::Community {

class SingleVictoryRankListItem : public BoardRow {
public:
    void SetData(const BoardEntry& newEntry, bool isWorld) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> totalVictoryText, winRateText;
};

}  // namespace Menu::Community

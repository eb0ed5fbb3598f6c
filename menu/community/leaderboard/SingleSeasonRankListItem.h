// `SingleSeasonRankListItem`: a player on the board of ranks: his rank, its tier, and the stars that he has in it.
#pragma once

#include "menu/community/leaderboard/BoardRow.h"

namespace Menu::Community {

class SingleSeasonRankListItem : public BoardRow {
public:
    void SetData(const BoardEntry& newEntry, bool isWorld) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> rankName, rankStarsCount;
    std::vector<Engine::Ref<Engine::Image>> rankStars;
    Engine::SpriteRef starEmpty, starFull;
};

}  // namespace Menu::Community

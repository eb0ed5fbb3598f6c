// `PlayerRank`: a player's rank in rows of people: its sign, its name, and the stars of the tier.
//
//     playerRank->SetRank({info.rank(), info.tier(), info.star()});
#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/widgets/players/RankLadder.h"

namespace Menu {

class PlayerRank : public Engine::Component {
public:
    /// Hides everything for players without a rank.
    void SetRank(RankPlace place);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> rankIcon;
    Engine::Ref<Engine::Text> rankText, rankStarsCount;
    std::vector<Engine::Ref<Engine::Image>> rankStars;
    Engine::SpriteRef starEmptySprite, starFillSprite;
};

}  // namespace Menu

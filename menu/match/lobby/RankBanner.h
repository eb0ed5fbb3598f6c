// `RankBanner`: a player's rank: its icon before a banner of its colour, its name, and the stars won in it.
#pragma once

#include <vector>

#include "client/ids/RankId.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Match {

class RankBanner : public Engine::Component {
public:
    ~RankBanner() override { tweener.Kill(); }
    /// Plays the entrance animation. Hidden for players without a rank.
    void SetRank(Client::RankId rankId, int tier, int starCount);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Enter(Client::RankId rankId, int starCount);
    void ShowStars(Client::RankId rankId, int starCount);

    std::vector<Engine::Ref<Engine::Image>> listRankStar;
    Engine::Ref<Engine::Text> rankName, multipleRankStar;
    Engine::SpriteRef starEmpty, starFull;
    Engine::Ref<Engine::SkeletonGraphic> skeletonGraphic;
    Engine::Ref<Engine::Image> rankBannerLeft, rankBannerRight, rankIcon;
    Engine::Tween tweener;
    Engine::RequestNumber requests;
};

}  // namespace Menu::Match

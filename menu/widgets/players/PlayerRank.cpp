#include "menu/widgets/players/PlayerRank.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu {

using Client::RankId;

ENGINE_COMPONENT(PlayerRank);
ENGINE_SHEET(PlayerRank,
             "rankIcon:64 (rankText / (rankStars0:30 rankStars1:30 rankStars2:30 rankStars3:30 rankStars4:30 "
             "rankStarsCount:1):30):1");

void PlayerRank::SetRank(RankPlace place) {
    const bool hasRank = place.rank != 0;
    const auto rank = RankId(place.rank);
    rankIcon->GetObject().SetActive(hasRank);
    rankText->SetText(hasRank ? fmt::format("{} {}", TextOf(rank), Client::RankResourceManager::GetRankTier(place.tier))
                              : "");
    rankText->SetColor(MenuUtility::GetRankColor(rank));
    if (hasRank) {
        rankIcon->SetSprite(
            Client::ClientResourceManager::LoadSprite("common/rankicon", fmt::format("RANK0{}", place.rank)));
    }
    const int stars = !hasRank ? 0 : place.IsHighest() ? 1 : place.GetStarsPerTier();
    for (int i = 0; i < int(rankStars.size()); ++i) {
        const auto& star = rankStars.at(std::size_t(i));
        star->GetObject().SetActive(i < stars);
        star->SetSprite(i < place.stars ? starFillSprite : starEmptySprite);
        star->SetColor(Engine::Palette::Accent);
    }
    rankStarsCount->SetText(place.IsHighest() ? fmt::format(" x {}", place.stars) : "");
}

void PlayerRank::Fields(Engine::FieldList& f) {
    constexpr int MostStars = 5;
    f("rankIcon", rankIcon)("rankText", rankText)("rankStars", rankStars, MostStars);
    f("rankStarsCount", rankStarsCount)("starEmptySprite", starEmptySprite)("starFillSprite", starFillSprite);
}

}  // namespace Menu

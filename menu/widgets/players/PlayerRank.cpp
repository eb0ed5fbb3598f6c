/*
 * Shows a rank in a row by handing the work to the functions of RankSigns, and adds the colour of
 * the stars and the count for the highest rank.
 */
#include "menu/widgets/players/PlayerRank.h"

#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu {

ENGINE_COMPONENT(PlayerRank);
ENGINE_SHEET(PlayerRank,
             "rankIcon:64 (rankText / (rankStars0:30 rankStars1:30 rankStars2:30 rankStars3:30 rankStars4:30 "
             "rankStarsCount:1):30):1");

void PlayerRank::SetRank(RankPlace place) {
    const bool hasRank = place.rank != 0;
    rankIcon->GetObject().SetActive(hasRank);
    rankText->SetText("");
    if (hasRank) {
        ShowRankName(*rankText, place);
        rankIcon->SetSprite(LoadRankIcon(place.rank));
    }
    // Also runs without a rank: rank 0 has 0 stars per tier, so this hides every star that a
    // former player left in a reused row.
    ShowRankStars(rankStars, place, starFillSprite, starEmptySprite);
    // `ShowRankStars` sets only pictures and visibility, so lit and unlit stars get the same tint
    // here.
    for (const auto& star : rankStars) star->SetColor(Engine::Palette::Accent);
    rankStarsCount->SetText(place.IsHighest() ? fmt::format(" x {}", place.stars) : "");
}

void PlayerRank::Fields(Engine::FieldList& f) {
    constexpr int MostStars = 5;
    f("rankIcon", rankIcon)("rankText", rankText)("rankStars", rankStars, MostStars);
    f("rankStarsCount", rankStarsCount)("starEmptySprite", starEmptySprite)("starFillSprite", starFillSprite);
}

}  // namespace Menu

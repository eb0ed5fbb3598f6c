/*
 * Fills a row of the rank board: BoardRow shows the player, and this class adds the name of the
 * rank and its stars. Five star images serve the ordinary ranks, and a written count is added for
 * the highest.
 */
#include "menu/community/leaderboard/SingleSeasonRankListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu::Community {

ENGINE_COMPONENT(SingleSeasonRankListItem);
ENGINE_SHEET(SingleSeasonRankListItem,
             "rankNumberIcon+rankNumberText:72 (avatar+frame):88 genderIcon:40 (userNameText / regionText):1 "
             "(rankName / (_ rankStarsCount:110 rankStars0:28 rankStars1:28 rankStars2:28 rankStars3:28 "
             "rankStars4:28):30):280 rankBadge:64");

void SingleSeasonRankListItem::SetData(const BoardEntry& newEntry, bool isWorld) {
    BoardRow::SetData(newEntry, isWorld);
    const RankPlace& rank = newEntry.rank;
    ShowRankName(*rankName, rank);
    // Must follow ShowRankName, whose text it replaces when the rank is 0.
    if (rank.rank == 0) rankName->SetText("-");
    // With 37 stars in the highest rank this gives "x 37"; in the others the text is emptied, so a
    // reused row keeps no old count.
    rankStarsCount->SetText(rank.IsHighest() ? Engine::Format("x {0}", rank.stars) : "");
    ShowRankStars(rankStars, rank, starFull, starEmpty);
}

void SingleSeasonRankListItem::Fields(Engine::FieldList& f) {
    // Matches `rankStars0` to `rankStars4` in the sheet.
    constexpr int MostStars = 5;
    BoardRow::Fields(f);
    f("rankBadge", rankIcon)("rankName", rankName)("rankStars", rankStars, MostStars);
    f("rankStarsCount", rankStarsCount)("starEmpty", starEmpty)("starFull", starFull);
}

}  // namespace Menu::Community

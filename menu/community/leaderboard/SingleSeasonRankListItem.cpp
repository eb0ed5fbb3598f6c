#include "menu/community/leaderboard/SingleSeasonRankListItem.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Community {

using Client::RankId;

ENGINE_COMPONENT(SingleSeasonRankListItem);
ENGINE_SHEET(SingleSeasonRankListItem,
             "rankNumberIcon+rankNumberText:72 (avatar+frame):88 genderIcon:40 (userNameText / regionText):1 "
             "(rankName / (_ rankStarsCount:60 rankStars0:28 rankStars1:28 rankStars2:28 rankStars3:28 "
             "rankStars4:28):30):280 rankBadge:64");

void SingleSeasonRankListItem::SetData(const BoardEntry& newEntry, bool isWorld) {
    BoardRow::SetData(newEntry, isWorld);
    const RankPlace& rank = newEntry.rank;
    const bool hasRank = rank.rank != 0;
    const auto id = RankId(rank.rank);
    rankName->SetText(
        hasRank ? Engine::Format("{0} {1}", TextOf(id), Client::RankResourceManager::GetRankTier(rank.tier)) : "-");
    rankName->SetColor(MenuUtility::GetRankColor(id));
    rankStarsCount->SetText(rank.IsHighest() ? Engine::Format("x {0}", rank.stars) : "");
    const int slots = rank.IsHighest() ? 1 : rank.GetStarsPerTier();
    for (int i = 0; i < int(rankStars.size()); ++i) {
        const auto& star = rankStars[std::size_t(i)];
        star->GetObject().SetActive(i < slots);
        star->SetSprite(i < rank.stars ? starFull : starEmpty);
    }
}

void SingleSeasonRankListItem::Fields(Engine::FieldList& f) {
    constexpr int MostStars = 5;
    BoardRow::Fields(f);
    f("rankBadge", rankIcon)("rankName", rankName)("rankStars", rankStars, MostStars);
    f("rankStarsCount", rankStarsCount)("starEmpty", starEmpty)("starFull", starFull);
}

}  // namespace Menu::Community

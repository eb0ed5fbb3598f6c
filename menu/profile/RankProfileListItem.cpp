/*
 * Draws one rank of the ladder in two separate steps: one sets its pictures, name and rewards, the
 * other shows how it compares with the player's best rank. Neither step stores the rank, so the
 * caller passes it to both, and an item reused for another rank needs both again.
 */
#include "menu/profile/RankProfileListItem.h"

#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu::Profile {

using namespace Engine;
using Client::RankId;

ENGINE_COMPONENT(RankProfileListItem);
ENGINE_SHEET(RankProfileListItem,
             "410x470 (_:44 (rankBanner+rankIcon:130):150 arrow:44) / (_ #rankName _) / "
             "(_ rankUpRewardText'@profile_rankreward' _) / (_ rewardItemsList0 rewardItemsList1 _)");

void RankProfileListItem::Fields(FieldList& f) {
    f("rankBanner", rankBanner)("rankIcon", rankIcon)("arrow", arrow)("rankName", rankName);
    f("rankUpRewardText", rankUpRewardText)("rewardItemsList", rewardItemsList, 2);
}

void RankProfileListItem::UpdateRankData(RankId rank, const std::vector<Client::QuantitativeItem>& rewards) {
    rankBanner->SetSprite(LoadRankBanner(int(rank)));
    rankIcon->SetSprite(LoadRankIcon(int(rank)));
    ShowRankName(*rankName, {int(rank)});
    rankUpRewardText->GetObject().SetActive(!rewards.empty());
    // Runs over the two boxes, not over the rewards: a single reward hides the second box, and a
    // third reward isn't shown.
    for (std::size_t i = 0; i < rewardItemsList.size(); ++i) {
        const bool isThere = i < rewards.size();
        rewardItemsList[i]->GetObject().SetActive(isThere);
        if (isThere) rewardItemsList[i]->SetData(rewards[i]);
    }
}

void RankProfileListItem::SetReached(RankId rank, RankId highest) {
    rankIcon->SetAlpha(rank <= highest ? 1 : 0.35f);
    arrow->SetSprite(FindIcon("next"));
    // Strict, unlike the icon's test: at the highest rank itself the icon is opaque, but the arrow
    // onward is still off.
    arrow->SetColor(rank < highest ? Palette::Accent : Palette::Off);
    arrow->GetObject().SetActive(rank != RankId::Mahamaharathi);
}

}  // namespace Menu::Profile

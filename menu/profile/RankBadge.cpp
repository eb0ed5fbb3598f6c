#include "menu/profile/RankBadge.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu::Profile {

ENGINE_COMPONENT(RankBadge);
ENGINE_SHEET(RankBadge, "(_ rankIcon:230 _) / (_ #rankName _)");

void RankBadge::Show(int rank, int tier) {
    rankIcon->GetObject().SetActive(rank != 0);
    rankName->SetColor(MenuUtility::GetRankColor(Client::RankId(rank)));
    rankName->SetWraps(rank == 0);  // a long name shrinks, so that its tier stays on its line
    if (rank == 0) {
        rankName->SetText(Client::LocalizedData::GetLocalizedValue("playerprofile_ranknotavailable"));
        return;
    }
    // Unlike `GetRankName`, a profile tells the tier of the highest rank, too.
    rankName->SetText(
        fmt::format("{} {}", TextOf(Client::RankId(rank)), Client::RankResourceManager::GetRankTier(tier)));
    rankIcon->SetSprite(LoadRankIcon(rank));
}

}  // namespace Menu::Profile

#include "menu/profile/RankBadge.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Profile {

using Client::RankId;

ENGINE_COMPONENT(RankBadge);
ENGINE_SHEET(RankBadge, "(_ rankIcon:230 _) / (_ #rankName _)");

void RankBadge::Show(int rank, int tier) {
    rankIcon->GetObject().SetActive(rank != 0);
    rankName->SetColor(MenuUtility::GetRankColor(RankId(rank)));
    if (rank == 0) {
        rankName->SetText(Client::LocalizedData::GetLocalizedValue("playerprofile_ranknotavailable"));
        return;
    }
    rankIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/rankicon", fmt::format("RANK0{}", rank)));
    rankName->SetText(fmt::format("{} {}", TextOf(RankId(rank)), Client::RankResourceManager::GetRankTier(tier)));
}

}  // namespace Menu::Profile

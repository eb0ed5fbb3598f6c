#include "menu/profile/RankBadge.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/RankSigns.h"

namespace Menu::Profile {

ENGINE_COMPONENT(RankBadge);
ENGINE_SHEET(RankBadge, "(_ rankIcon:230 _) / (_ #rankName _)");

void RankBadge::Show(int rank, int tier) {
    rankIcon->GetObject().SetActive(rank != 0);
    ShowRankName(*rankName, {rank, tier});
    if (rank == 0) {
        rankName->SetText(Client::LocalizedData::GetLocalizedValue("playerprofile_ranknotavailable"));
        return;
    }
    rankIcon->SetSprite(LoadRankIcon(rank));
}

}  // namespace Menu::Profile

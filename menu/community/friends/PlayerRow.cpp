/*
 * Copies one player's data into the widgets of a row, after the template in the header has picked
 * the fields from the message.
 */
#include "menu/community/friends/PlayerRow.h"

#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "menu/widgets/players/RankSigns.h"
#include "services/clients/ids/RegionId.h"

namespace Menu::Community {

using namespace Client::ClientResourceManager;

void PlayerRow::ShowPlayer(int newUserId, const std::string& name, int avatarIcon, int frameId, int rank) {
    userId = newUserId;
    userName = name;
    avatar->SetIconData(avatarIcon, userId);
    frame->SetIconData(frameId);
    playerName->SetText(Engine::Text::Plain(name));
    // A derived row may have no rank icon. Rank 0 hides the icon and loads no sprite; another rank
    // switches it on again.
    if (!rankIcon) return;
    rankIcon->GetObject().SetActive(rank != 0);
    if (rank != 0) rankIcon->SetSprite(LoadRankIcon(rank));
}

// Needs both genderIcon and region. The template checks only region before the call, so a row that
// has one must have the other.
void PlayerRow::ShowOrigin(int gender, int country) {
    genderIcon->SetSprite(LoadGenderSprite(Services::Gender(gender)));
    region->SetText(Client::WordOf(Services::RegionId(country)));
}

}  // namespace Menu::Community

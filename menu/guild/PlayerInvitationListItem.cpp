/*
 * Turns one invitation into the texts, emblem and rank sign of a row, and passes presses of its
 * buttons on as events. The row sends no answer to the back end itself: whoever listens reads the
 * invitation back from it and acts. A row can be filled again, since SetData overwrites what the
 * last invitation left.
 */
#include "menu/guild/PlayerInvitationListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildRules.h"
#include "menu/guild/GuildTimes.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/players/RankSigns.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using Client::RankId;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Text;

ENGINE_COMPONENT(PlayerInvitationListItem);
ENGINE_SHEET(PlayerInvitationListItem,
             "guildEmblem:96 (guildName / expiredTime):4 rankIcon:56 rankText:2 (level / member):1 "
             "previewButton'@guild_view':160 declineButton'@guild_decline':180 acceptButton'@guild_join':230");

void PlayerInvitationListItem::OnCreated() {
    acceptButton->ButtonUp.Add(this, [this] { AcceptPressed.Raise(); });
    declineButton->ButtonUp.Add(this, [this] { DeclinePressed.Raise(); });
    previewButton->ButtonUp.Add(this, [this] { PreviewPressed.Raise(); });
}

void PlayerInvitationListItem::SetData(Info newInvitation) {
    // From here on the member is read, because the parameter has been moved from.
    invitation = std::move(newInvitation);
    guildEmblem->SetBadge(invitation->badge());
    guildName->SetText(Text::Plain(invitation->guild_name()));
    level->SetText(fmt::format("{} {}", GetLocalizedValue("guild_level"), invitation->level()));
    member->SetText(fmt::format("{}/{}", invitation->member(), invitation->max_member()));

    // Without a requirement the rank is 0, which still sets the text and colour but hides the icon
    // and loads no sprite.
    const int rank = HasRequirement(invitation->rank_requirement()) ? invitation->rank_requirement() : 0;
    rankText->SetText(GetRequirementText(rank));
    rankText->SetColor(MenuUtility::GetRankColor(RankId(rank)));
    rankIcon->GetObject().SetActive(rank != 0);
    if (rank != 0) rankIcon->SetSprite(LoadRankIcon(rank));

    // Worked out once here, so the time left moves on when SetData is called again.
    expiredTime->SetText(GetExpiry(Engine::DateTime(invitation->expire_date())));
}

void PlayerInvitationListItem::Fields(Engine::FieldList& f) {
    f("guildEmblem", guildEmblem)("guildName", guildName)("level", level)("member", member);
    f("expiredTime", expiredTime)("rankText", rankText)("rankIcon", rankIcon);
    f("acceptButton", acceptButton)("declineButton", declineButton)("previewButton", previewButton);
}

}  // namespace Menu::Guilds

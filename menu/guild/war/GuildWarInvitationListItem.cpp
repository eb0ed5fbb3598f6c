/*
 * Fills one row from a guild member's record and raises InviteEvent with the id and name that the
 * latest SetData stored. The press handler reads both fields only when the button goes up, so a
 * row that is given another member needs no new handler.
 */
#include "menu/guild/war/GuildWarInvitationListItem.h"

#include "client/session/Cell.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/Presence.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

ENGINE_COMPONENT(GuildWarInvitationListItem);
ENGINE_SHEET(GuildWarInvitationListItem,
             "(avatar+frame):88 (memberName / (statusIcon:32 status)):1 playerRank:1 inviteButton'@guild_invite':200");

void GuildWarInvitationListItem::OnCreated() {
    inviteButton->ButtonUp.Add(this, [this] { InviteEvent.Raise(userId, username); });
}

void GuildWarInvitationListItem::SetData(const trivanta::services::guild::model::GuildPanelItem& member) {
    userId = member.user_id();
    username = member.username();
    avatar->SetIconData(member.avatar_icon(), userId);
    frame->SetIconData(member.frame());
    memberName->SetText(Engine::Text::Plain(username));
    playerRank->SetRank({member.rank(), member.tier(), member.star()});
    ShowPresence(member.status(), "friendlist_", *statusIcon, *status);
    const bool isThere = Services::PlayerStatus(member.status()) == Services::PlayerStatus::Online;
    // The invitation is offered only for a member who is online and isn't the player himself; the
    // rest of the row, with name, rank and presence, is shown for anybody.
    inviteButton->GetObject().SetActive(isThere && userId != Client::SessionData::UserId());
}

void GuildWarInvitationListItem::Fields(Engine::FieldList& f) {
    f("avatar", avatar)("frame", frame)("memberName", memberName)("playerRank", playerRank)("status", status);
    f("statusIcon", statusIcon)("inviteButton", inviteButton);
}

}  // namespace Menu::Guilds

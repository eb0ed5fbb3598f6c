/*
 * Shows one player in the friend panel and offers at most one action. The setters for friends,
 * guild mates and nearby players all lead through ShowPlayer and ShowStatus, and the latter picks
 * the button by status. The row itself neither invites nor opens a match: it raises an event, and
 * the list that owns the row acts on it.
 */
#include "menu/community/panel/PanelFriendListItem.h"

#include "client/session/Login.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/Presence.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using Services::PlayerStatus;

ENGINE_COMPONENT(PanelFriendListItem);
ENGINE_SHEET(PanelFriendListItem,
             "(avatar+frame):88 (name / (statusIcon:24 status)):1 rankIcon:52 "
             "(inviteButton'@friendlist_invitebutton'+spectateButton'@friendlist_spectatebutton'):160");

void PanelFriendListItem::OnCreated() {
    inviteButton->ButtonUp.Add(this, [this] { InviteEvent.Raise(GetUserId(), GetUserName()); });
    spectateButton->ButtonUp.Add(this, [this] { SpectateEvent.Raise(GetUserId()); });
}

template <class Data>
void PanelFriendListItem::SetData(const Data& data, bool mayInvite) {
    ShowPlayer(data);
    ShowStatus(data.status(), data.game_started_timer(), mayInvite);
}
// The header's inline setters call this template from other source files, while its body is only
// here. These instantiations let them link; another data type needs its own line.
template void PanelFriendListItem::SetData(const SocialModel::FriendPanelItem&, bool);
template void PanelFriendListItem::SetData(const GuildModel::GuildPanelItem&, bool);

void PanelFriendListItem::SetNearbyData(const SocialModel::SingleSocialInfo& data) {
    ShowPlayer(data);
    // With this status and no right to invite, neither button appears.
    ShowStatus(int(PlayerStatus::Offline), 0, false);
}

void PanelFriendListItem::ShowStatus(int newStatus, int secondsInMatch, bool mayInvite) {
    constexpr int SecretSeconds = 180;  // a match can be watched after this time
    ShowPresence(newStatus, "friendlist_", *statusIcon, *status);
    const auto now = PlayerStatus(newStatus);
    if (!IsDeclared(now)) return;
    // Both buttons share one place in the sheet; as they need different statuses, they can't show
    // together.
    inviteButton->GetObject().SetActive(now == PlayerStatus::Online && mayInvite);
    // The time must be exceeded: 180 seconds aren't enough, 181 are. Besides that, TesterAccount
    // must be set.
    spectateButton->GetObject().SetActive(now == PlayerStatus::InGame && secondsInMatch > SecretSeconds &&
                                          Client::SessionData::TesterAccount);
}

void PanelFriendListItem::Fields(Engine::FieldList& f) {
    f("avatar", avatar)("frame", frame)("rankIcon", rankIcon)("name", playerName);
    f("status", status)("statusIcon", statusIcon)("inviteButton", inviteButton)("spectateButton", spectateButton);
}

}  // namespace Menu::Community

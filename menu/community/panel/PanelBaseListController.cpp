/*
 * Runs a list of players that is read again while it is open, and decides whether they can be
 * invited. Subclasses supply the pages through LoadData; the list of people builds the rows, whose
 * events start invitations or watching. The player's whereabouts and the menu path together set
 * `isEnableInvite`, and the whereabouts also choose between party and room when an invitation is
 * sent. OnShow starts loading and following, and OnClosed ends both.
 */
#include "menu/community/panel/PanelBaseListController.h"

#include "client/ids/LobbyStatus.h"
#include "client/session/Invitations.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Wait.h"
#include "engine/ui/Look.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/players/WatchBattle.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Client::LobbyStatus;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

namespace {
constexpr double RefreshPause = 1;
}

void PanelBaseListController::OnAwake() {
    people.SetUp(
        {scrollRect, friendItemTemplate, loadingIcon, loadingIndicator, noPanelFriendIndicator},
        [this](PanelFriendListItem& row) {
            row.InviteEvent.Add(this, [this](int userId, const std::string& username) {
                // The slots are keyed by user id, so an invitation to one player is kept apart
                // from those to others.
                inviting.Run(userId, [&] { return Invite(userId, username); });
            });
            row.SpectateEvent.Add(this, [this](int userId) { spectating.Run([&] { return WatchBattleOf(userId); }); });
        },
        [this](int page, bool) { return LoadData(page); });
    scrollRect->Reload.Add(this, [this] { people.Reload(); });
    scrollRect->ValueChanged.Add(this, &PanelBaseListController::SetArrow);
    SetEmptyText("friendlist_nofriend");
}

void PanelBaseListController::SetEmptyText(const char* key) { noPanelFriendIndicator->SetText(GetLocalizedValue(key)); }

void PanelBaseListController::OnShow(const std::string&, const Foundation::ScreenData&) {
    SetArrow();
    people.Reload();
    people.KeepFresh(RefreshPause);
    // Drops an earlier subscription, so that showing the page twice without closing it doesn't
    // follow twice.
    following.Clear();
    Whereabouts::Follow(&following, [this](const Whereabouts& now) { Follow(now); });
}

void PanelBaseListController::OnClosed(const std::string&) {
    following.Clear();
    inviting = {};  // rows that are made anew show nothing of invitations
    people.Clear();
}

// A first guess from the menu alone; Follow refines it when whereabouts arrive. An empty path
// leaves the value as it was.
void PanelBaseListController::OnMenuChanged(const std::string& path) {
    if (!path.empty()) isEnableInvite = path == "lobbyclassic" || path == "lobbyranked" || path == "room";
}

// ---- Inviting ----

void PanelBaseListController::Follow(const Whereabouts& now) {
    where = now;
    // The party comes before the room, as in Invite. In a party, inviting rests while a match is
    // searched or confirmed. Without one, a room allows it and being free forbids it; in other
    // situations the last value stays.
    if (now.party > 0) {
        const auto state = LobbyStatus(now.partyDetail->lobby_state());
        isEnableInvite = state != LobbyStatus::Searching && state != LobbyStatus::Confirming;
    } else if (now.room > 0 || now.IsFree()) {
        isEnableInvite = now.room > 0;
    }
}

// `username` is taken by value, since the coroutine still needs it after its waits, when the
// caller's string may be gone.
Task<> PanelBaseListController::Invite(int userId, std::string username) {
    bool isInvited = false;
    if (where.party > 0) {
        isInvited = co_await InviteLobby(userId, username);
    } else if (where.room > 0) {
        isInvited = co_await InviteRoom(userId, username);
    }
    // Covers a failed invitation as well as having neither party nor room; ending at once spares
    // the wait below.
    if (!isInvited) co_return;
    ShowNotification(fmt::format("{} {} {}", GetLocalizedValue("friendlist_invite"), Engine::Text::Plain(username),
                                 GetLocalizedValue("friendlist_inviteSuccess")));
    constexpr double TimeToAnswer = 10;  // in seconds; his button rests until then, or until he is there
    // The task stays unfinished meanwhile, and so keeps this player's slot occupied. RealTime is
    // given milliseconds, hence the factor.
    co_await Engine::RealTime(TimeToAnswer * 1000);
}

// ---- Hints that there is more ----

void PanelBaseListController::SetArrow() {
    // `hidden` is the height that doesn't fit into the viewport. It is negative for a short list,
    // which then gets no arrows.
    const float height = scrollRect->GetContent()->GetHeight(),
                hidden = height - scrollRect->GetViewport()->GetHeight();
    const float row = friendItemTemplate->GetObject().GetRect()->GetHeight();
    // The vertical position is 1 at the top and 0 at the end. With 400 hidden, a position of 0.25
    // means that 300 lie above.
    const float above = (1 - scrollRect->GetVerticalPosition()) * hidden;
    const bool isLong = hidden >= std::max(row, 1.0f);
    const bool isNearEnd = above > hidden - row;
    // With 400 hidden and rows of 100, both arrows show at 300 above, but only this one at 320.
    // The second condition serves lists with little hidden: with 150 hidden and 60 above, the
    // lower arrow is already gone, so this one shows before a whole row has passed.
    lessArrow->GetObject().SetActive(isLong && (above >= row || (isNearEnd && above > 0)));
    moreArrow->GetObject().SetActive(isLong && !isNearEnd);
}

void PanelBaseListController::CompletePlainly() {
    constexpr float Upwards = 180;
    for (const auto& arrow : {lessArrow, moreArrow}) {
        arrow->SetSprite(Engine::FindIcon("down"));
        arrow->SetTakesTouches(false);
    }
    // Both arrows use the "down" icon; half a turn makes this one point up.
    lessArrow->GetTransform().SetLocalEuler({0, 0, Upwards});
}

void PanelBaseListController::Fields(Engine::FieldList& f) {
    WidgetSubMenuController::Fields(f);
    f("scrollRect", scrollRect)("loadingIcon", loadingIcon)("noPanelFriendIndicator", noPanelFriendIndicator);
    f("lessArrow", lessArrow)("moreArrow", moreArrow);
    f.Template("friendItemTemplate", friendItemTemplate).Template("loadingIndicator", loadingIndicator);
}

}  // namespace Menu::Community

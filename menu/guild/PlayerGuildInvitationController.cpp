/*
 * Lists the guild invitations of the player page by page and lets him accept, decline or block
 * them. Restart loads from the first page and starts a timer that reads the loaded pages again,
 * and both ways go through LoadInvitationList. Rows are keyed by invitation, so a new reading
 * updates and moves them. The timer runs only while the page is in view. The blocking switch has
 * its own slot, and loading leaves it alone while that is busy.
 */
#include "menu/guild/PlayerGuildInvitationController.h"

#include "client/session/Doubted.h"
#include "client/session/GuildSearch.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildDetailPopupController.h"
#include "menu/guild/GuildOpening.h"
#include "menu/guild/PenaltyLine.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::PageResult;
using Info = PlayerInvitationListItem::Info;

FOUNDATION_PAGE("guild/invitation", PlayerGuildInvitationController);
ENGINE_SHEET(PlayerGuildInvitationController,
             "(dropDownMenu penalty:1 invitations'@guild_receiveinvitations' disableInvitationToggle) / "
             "scrollRect:1+noInvitationIndicator'@guild_noinvitation'");

namespace {
// Must equal the number the back end puts in a full page, since both the places of rows and the
// end of the list are worked out from it.
constexpr int InvitationsPerPage = 10;
constexpr double InvitationPause = 10;  // seconds
}  // namespace

void PlayerGuildInvitationController::OnAwake() {
    dropDownMenu->ClearOptions();
    dropDownMenu->AddOptions({GetLocalizedValue("guild_filter_oldest"), GetLocalizedValue("guild_filter_newest")});
    dropDownMenu->SetValueSilently(1);
    // Option 0, oldest, gives sorting 1, and option 1, newest, gives 2. The options must therefore
    // keep the order of UserInviteSort.
    dropDownMenu->ValueChanged.Add(this, [this](int option) { Restart(UserInviteSort(option + 1)); });
    invitationItemsList.SetUp(
        invitationItemPrefab, &scrollRect->GetContent()->GetObject(), [this](PlayerInvitationListItem& item) {
            item.AcceptPressed.Add(this, [&, this] {
                // A press is dropped while the order of the rows counts as new, so that it can't
                // answer an invitation that has just moved under the finger.
                if (!order.IsNew()) answering.Run([&] { return Accept(item.GetInvitation()); });
            });
            item.DeclinePressed.Add(this, [&, this] {
                if (!order.IsNew()) answering.Run([&] { return Decline(item.GetInvitation()); });
            });
            for (const auto& button : item.GetAnswerButtons()) answering.Join(button);
            item.PreviewPressed.Add(this, [&item] { Forget(ShowGuildDetail(GuildPreview(*item.GetInvitation()))); });
        });
    pages.SetUp([this](Foundation::PageRequest page) { return LoadInvitationList(page); }, scrollRect);
    scrollRect->Reload.Add(this, [this] { Restart(currentSortingState); });
    scrollRect->LoadMore.Add(this, [this] { pages.LoadMore(); });
    Doubted.Add(this, [this] { refreshing.AskNow(); });
    disableInvitationToggle->ValueChanged.Add(
        this, [this](bool) { blocking.Run([this] { return SetInvitationsBlocked(); }); });
}

void PlayerGuildInvitationController::OnShow(const std::string&, const Foundation::ScreenData&) {
    penalty->GetObject().SetActive(false);
    ShowSwitch(false);  // until it is known how it stands
    // Set silently, because Restart below loads the list and a change event would load it twice.
    dropDownMenu->SetValueSilently(1);
    Restart(UserInviteSort::DateDesc);
}

// The rows stay, so the page can go on from them when it is unhidden.
void PlayerGuildInvitationController::OnHidden(const std::string&) { refreshing.Stop(); }

void PlayerGuildInvitationController::OnUnhidden(const std::string&) { StartRefreshing(); }

void PlayerGuildInvitationController::OnClosed(const std::string&) {
    refreshing.Stop();
    pages.Reset();
    invitationItemsList.Clear();
    order = {};
}

// ---- The list ----

void PlayerGuildInvitationController::Restart(UserInviteSort sorting) {
    currentSortingState = sorting;
    noInvitationIndicator->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    pages.Reload();
    StartRefreshing();
}

void PlayerGuildInvitationController::StartRefreshing() {
    refreshing.Start(InvitationPause, [this] { return RefreshInvitationList(); });
}

Task<PageResult> PlayerGuildInvitationController::LoadInvitationList(Foundation::PageRequest page) {
    const auto busy = loading->Begin(!page.isAgain);
    const auto invitations = co_await GetInvitationList(page.number, currentSortingState);
    // The list was restarted or closed during the wait, so these rows no longer belong in it.
    if (!page.IsWanted()) co_return PageResult::Last;
    if (!invitations.list) co_return PageResult::Failed;
    // A repeated reading or a running request must not overwrite what the player has just chosen.
    if (!page.isAgain && !blocking.IsBusy()) {
        // Set before the switch, so that if SetValue raises a change, SetInvitationsBlocked finds
        // both equal and sends nothing.
        isDisableInvitation = invitations.areBlocked;
        disableInvitationToggle->SetValue(isDisableInvitation);
        ShowSwitch(true);
    }
    // Page 3 starts at place (3 - 1) * 10 = 20.
    int place = (page.number - 1) * InvitationsPerPage;
    for (const auto& each : *invitations.list) {
        invitationItemsList.Place(each.invite_id(), place++)->SetData({invitations.list, each});
    }
    // A list of exactly 10 counts as unfinished. The next page is then empty, which ends it.
    const bool isLast = invitations.list->size() < InvitationsPerPage;
    if (isLast || page.IsEnd()) {
        // If page 3 ends with 4 entries, place is 24 and rows beyond that are removed. On earlier
        // pages this would remove rows that are still to be read.
        invitationItemsList.Trim(std::size_t(place));
        order.Note(invitationItemsList.GetKeys());
    }
    noInvitationIndicator->GetObject().SetActive(invitationItemsList.Count() == 0);
    co_return isLast ? PageResult::Last : PageResult::More;
}

Task<void> PlayerGuildInvitationController::RefreshInvitationList() {
    // The remaining time changes as well, so it is renewed with each round, without holding up the
    // list.
    Forget(ShowPenalty(penalty));
    co_await pages.ReadAgain();
}

void PlayerGuildInvitationController::ShowSwitch(bool isSeen) {
    disableInvitationToggle->GetObject().SetActive(isSeen);
    if (auto* words = GetObject().Find("invitations")) words->SetActive(isSeen);
}

// ---- Answers ----

Task<void> PlayerGuildInvitationController::Accept(Info invitation) {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    if (co_await InviteResponse(invitation->invite_id(), Response::Accept, true)) co_await GuildOpening(showing);
}

Task<void> PlayerGuildInvitationController::Decline(Info invitation) {
    const auto showing = GetShowing();
    // After a refusal, or once the page is closed, the list isn't reloaded and no success is told.
    if (!co_await InviteResponse(invitation->invite_id(), Response::Decline, false) || showing.IsCanceled()) co_return;
    Restart(currentSortingState);
    const std::string name = Engine::Text::Plain(invitation->guild_name());
    ShowNotification(Engine::Fill(GetLocalizedValue("guild_successdeclineinvitation"), {{"|GuildName|", name}}));
}

Task<void> PlayerGuildInvitationController::SetInvitationsBlocked() {
    // The player may switch again during a request, so this repeats until the switch and the known
    // state agree. After switching on and back off, a second round sends the change to false.
    while (disableInvitationToggle->GetValue() != isDisableInvitation) {
        const bool wanted = disableInvitationToggle->GetValue();
        // The request only toggles the setting. An earlier one may have succeeded without an answer, so the state is
        // read again.
        const auto now = co_await GetInvitationList(1, currentSortingState);
        // If the back end already has the wanted state, nothing is sent, as a request would undo
        // it.
        if (now.list && (now.areBlocked == wanted || co_await UpdateDisableGuildInvitation(wanted))) {
            isDisableInvitation = wanted;
        } else {
            // Puts the switch back to the known state, which also ends the loop after a failure.
            disableInvitationToggle->SetValue(isDisableInvitation);
        }
    }
}

void PlayerGuildInvitationController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("dropDownMenu", dropDownMenu)("disableInvitationToggle", disableInvitationToggle)("penalty", penalty);
    f("scrollRect", scrollRect)("noInvitationIndicator", noInvitationIndicator)("loading", loading);
    f.Child<Engine::Text>("invitations").Template("invitationItemPrefab", invitationItemPrefab);
}

}  // namespace Menu::Guilds

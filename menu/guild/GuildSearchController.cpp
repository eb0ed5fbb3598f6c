/*
 * Lists guilds page by page, by keyword or at random, and lets the player apply, join or cancel
 * from a row. A new keyword, a pull or a finished action goes through RefreshList, which drops the
 * pages and reads anew; LoadPage then fills the rows. Row actions share the slot `acting`, and
 * each ends in a refresh while the page is still the one shown.
 */
#include "menu/guild/GuildSearchController.h"

#include "client/session/GuildMembers.h"
#include "client/session/GuildSearch.h"
#include "client/session/OtherProfiles.h"
#include "engine/core/Random.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildDetailPopupController.h"
#include "menu/guild/GuildOpening.h"
#include "menu/guild/PenaltyLine.h"
#include "services/clients/Validator.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::Task;
using Foundation::PageResult;

FOUNDATION_PAGE("guild/search", GuildSearchController);
ENGINE_SHEET(
    GuildSearchController,
    "(searchInputField'@guild_searchinput':560 refreshButton _ penalty) / scrollRect:1+emptyText'@guild_notfound'");

namespace {
constexpr int GuildsPerPage = 10;
}

void GuildSearchController::OnAwake() {
    guildItemList.SetUp(guildListItemPrefab, &scrollRect->GetContent()->GetObject(), [this](GuildItem& item) {
        // The handlers are added once for each row and ask it for its guild at the tap, because a
        // row's data can be set again by a later page or refresh.
        item.Tapped.Add(this, [&item] { Forget(ShowGuildDetail(GuildPreview(*item.GetGuild()))); });
        const auto request = [this, &item] { acting.Run([&] { return Request(item.GetGuild()); }); };
        item.ApplyPressed.Add(this, request);
        item.JoinPressed.Add(this, request);
        item.CancelPressed.Add(this, [this, &item] { acting.Run([&] { return Cancel(item.GetGuild()); }); });
        acting.JoinAll(item);
    });
    pages.SetUp([this](Foundation::PageRequest page) { return LoadPage(page); }, scrollRect);
    scrollRect->Reload.Add(this, [this] { RefreshList(); });
    scrollRect->LoadMore.Add(this, [this] { pages.LoadMore(); });
    refreshButton->ButtonUp.Add(this, [this] { scrollRect->Pull(); });
    searchInputField->SetLimit(Services::Validator::LongestName);
    searchInputField->EditEnded.Add(this, [this](const std::string& keyword) {
        lastSearchValue = keyword;
        RefreshList();
    });
}

void GuildSearchController::OnShow(const std::string&, const Foundation::ScreenData&) {
    penalty->GetObject().SetActive(false);
    lastSearchValue.clear();
    searchInputField->SetText("");
    // The seed stays the same until the page is shown again, so that all pages and refreshes of
    // one visit are asked for with the same one.
    searchRandomSeed = Engine::Random::Whole(1, 10);
    RefreshList();
}

void GuildSearchController::OnClosed(const std::string&) { pages.Reset(); }

// ---- The list ----

void GuildSearchController::RefreshList() {
    emptyText->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    pages.Reset();
    Read();
}

Task<bool> GuildSearchController::ReadList() {
    Forget(ShowPenalty(penalty));
    // The penalty line loads by itself and doesn't hold up the list. ownRank is checked after the
    // pages, since LoadPage fills it.
    co_return co_await pages.ReadAgain() && ownRank;
}

Task<PageResult> GuildSearchController::LoadPage(Foundation::PageRequest page) {
    const auto busy = loading->Begin(!page.isAgain);
    auto rankTask = GetAccountRank();
    const auto guilds = co_await GetSearchGuild(searchRandomSeed, page.number, GuildsPerPage, lastSearchValue);
    const auto rank = co_await rankTask;
    if (!guilds) co_return PageResult::Failed;
    // An answer that is no longer wanted, for example after a reset, must not touch the rows.
    if (!page.IsWanted()) co_return PageResult::Last;
    if (rank) ownRank = rank->rank();
    // Page 3 starts at place 20, after two pages of ten.
    int place = (page.number - 1) * GuildsPerPage;
    for (const auto& guild : *guilds) {
        guildItemList.Place(guild.guild_id(), place++)->SetData({guilds, guild}, ownRank);
    }
    // Seven guilds make this the last page. Exactly ten do not: the next page may then come back
    // empty, which ends the list without adding rows.
    const bool isLast = guilds->size() < GuildsPerPage;
    // Otherwise rows past this page stay, as they may belong to later pages that are being read
    // again.
    if (isLast || page.IsEnd()) guildItemList.Trim(std::size_t(place));
    emptyText->GetObject().SetActive(guildItemList.Count() == 0);
    co_return isLast ? PageResult::Last : PageResult::More;
}

// ---- Its buttons ----

Task<void> GuildSearchController::Request(GuildItem::Info guild) {
    // Taken before the waits, so that it stands for the visit in which the button was pressed. If
    // the page is closed meanwhile, no refresh follows.
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const auto reply = co_await RequestToGuild(guild->guild_id());
    if (reply && !guild->private_()) co_await GuildOpening(showing);  // it accepts everybody
    if (!showing.IsCanceled()) RefreshList();  // also after a failure: the request may have got through
}

Task<void> GuildSearchController::Cancel(GuildItem::Info guild) {
    const auto showing = GetShowing();
    // The answer isn't looked at: the refresh shows whether the request still stands.
    co_await RequestResponse(guild->request_id(), Response::Cancel);
    if (!showing.IsCanceled()) RefreshList();
}

void GuildSearchController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("searchInputField", searchInputField)("refreshButton", refreshButton)("scrollRect", scrollRect);
    f("penalty", penalty)("emptyText", emptyText)("loading", loading);
    f.Template("guildListItemPrefab", guildListItemPrefab);
}

}  // namespace Menu::Guilds

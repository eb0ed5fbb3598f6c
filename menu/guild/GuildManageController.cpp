/*
 * Lists players in three categories and offers to invite, withdraw, accept or decline. A change of
 * tab, keyword or sorting leads to Restart, which has `pages` call LoadData; that fetches one page
 * for the current category and places its candidates as rows in `items`. A poll reads the list
 * again in between. The buttons of a row go through Bind to a task that tells the back end and
 * then restarts the list. OnTabChange has to set `current`, the keyword and the sorting before it
 * restarts, as Fetch reads all three.
 */
#include "menu/guild/GuildManageController.h"

#include <array>

#include "client/session/Doubted.h"
#include "client/session/GuildMembers.h"
#include "client/session/GuildSearch.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"
#include "services/clients/Validator.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::PageResult;

FOUNDATION_PAGE("guild/manage", GuildManageController);
ENGINE_SHEET(
    GuildManageController,
    "(categoryTabGroup _ declineAllButton'@guild_declineall' searchInput'@guild_playerinput':360 dropDownMenu) / "
    "scrollRect:1+emptyText");

namespace {

// Has to match the back end's page size: a shorter page is taken for the last one, and the rows'
// places are reckoned from it.
constexpr int MembersPerPage = 10;

struct Category {
    // The key is also the path of the category's tab, by which OnTabChange and CompletePlainly
    // find the entry.
    const char *key, *emptyText;
    /// By the back end's numbers, from 1.
    std::vector<const char*> sortings;
    // The name of a component class without its namespace, or null for a tab without a badge.
    const char* badge;
};
/// By `Candidates`. The last sorting is the first that one sees.
const std::array<Category, 3> Categories{{
    {"allplayer",
     "guild_noplayer",
     {"player_filter_nameaz", "player_filter_nameza", "guild_filter_lowestrank", "guild_filter_highestrank"},
     nullptr},
    {"pending", "guild_nopendingrequest", {"guild_filter_oldest", "guild_filter_newest"}, "GuildPendingNotification"},
    {"applicant", "guild_noapplicant", {"guild_filter_oldest", "guild_filter_newest"}, "GuildApplicantNotification"},
}};
const Category& CategoryOf(Candidates kind) { return Categories.at(std::size_t(kind)); }

// What the id means depends on the category: here it is the user, which InviteToGuild takes; in
// the next two it is the invitation or the request, which the responses take.
Candidate ToCandidate(const GuildModel::SearchPlayerItem& item) {
    return {.id = item.user_id(), .player = GuildPlayer::From(item), .isInGuild = item.guild()};
}
Candidate ToCandidate(const GuildModel::GuildInviteItem& item) {
    return {.id = item.invite_id(),
            .player = {item.invited_user_id(),
                       item.invited_username(),
                       item.invited_avatar_icon(),
                       item.invited_frame(),
                       item.invited_gender(),
                       {item.invited_rank(), item.invited_tier(), item.invited_star()}},
            .winRate = item.invited_win_rate(),
            .expireDate = item.expire_date()};
}
Candidate ToCandidate(const GuildModel::GuildRequestItem& item) {
    return {.id = item.request_id(),
            .player = GuildPlayer::From(item),
            .winRate = item.win_rate(),
            .expireDate = item.expire_date()};
}

template <class List>
std::optional<std::vector<Candidate>> ToCandidates(const Found<List>& list) {
    // No answer stays apart from an empty list: the first makes the page fail, the second is a
    // page without rows.
    if (!list) return std::nullopt;
    std::vector<Candidate> candidates;
    for (const auto& item : *list) candidates.push_back(ToCandidate(item));
    return candidates;
}

/// As the back end sorts those whom it finds by name; anybody comes unsorted.
void SortPlayers(std::vector<Candidate>& players, SearchPlayerSort sorting) {
    const auto name = [](const Candidate& each) { return each.player.name; };
    // A lower tier number counts as higher, hence the minus: rank 3, tier 2, 5 stars gives (3, -2,
    // 5) and sorts below rank 3, tier 1, 0 stars at (3, -1, 0). Widening to 64 bits comes first so
    // that the minus can't wrap an unsigned 32-bit tier.
    const auto rank = [](const Candidate& each) {
        const RankPlace& place = each.player.rank;
        return std::tuple(place.rank, -std::int64_t(place.tier), place.stars);
    };
    if (sorting == SearchPlayerSort::NameAsc) std::ranges::sort(players, std::less(), name);
    if (sorting == SearchPlayerSort::NameDesc) std::ranges::sort(players, std::greater(), name);
    if (sorting == SearchPlayerSort::RankAsc) std::ranges::sort(players, std::less(), rank);
    if (sorting == SearchPlayerSort::RankDesc) std::ranges::sort(players, std::greater(), rank);
}

}  // namespace

void GuildManageController::CompletePlainly() {
    std::vector<std::string> tabs;
    for (const Category& category : Categories) tabs.emplace_back(category.key);
    categoryTabGroup->AddPlainTabs(tabs, "guild_tab");
    for (auto* tab : categoryTabGroup->FindAllBelow<Foundation::TabButton>(true)) {
        // The result is dereferenced at once, so each tab below the group needs a path that is a
        // key of Categories.
        const char* const badge = std::ranges::find(Categories, tab->GetPath(), &Category::key)->badge;
        if (badge) tab->GetObject().Add(*Engine::FindClass(std::string("Menu::Guilds::") + badge));
    }
}

void GuildManageController::OnAwake() {
    items.SetUp(manageListItem, &scrollRect->GetContent()->GetObject(),
                [this](GuildManageListItem& item) { Bind(item); });
    pages.SetUp([this](Foundation::PageRequest page) { return LoadData(page); }, scrollRect);
    scrollRect->Reload.Add(this, [this] { Restart(); });
    scrollRect->LoadMore.Add(this, [this] { pages.LoadMore(); });
    categoryTabGroup->TabSelected.Add(this, &GuildManageController::OnTabChange);
    searchInput->SetLimit(Services::Validator::LongestName);
    searchInput->EditEnded.Add(this, [this](const std::string& keyword) {
        if (std::exchange(lastSearchKeyword, keyword) != keyword) Restart();
    });
    dropDownMenu->ValueChanged.Add(this, [this](int option) {
        // The menu counts from 0, the back end from 1.
        currSorting = option + 1;
        Restart();
    });
    Foundation::ActionSlot::Bind(*this, declineAllButton, &GuildManageController::OnDeclineAllPressed);
    Doubted.Add(this, [this] { refreshing.AskNow(); });
}

void GuildManageController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Drawn once for each showing, so that all pages of a search are asked for with the same seed.
    currSearchSeed = Engine::Random::Whole(1, 10);
    // Starts the first load by way of TabSelected and OnTabChange.
    categoryTabGroup->SetTab(CategoryOf(Candidates::AllPlayers).key);
}

// The poll and the pages stop before the rows go, so that neither fills the list again.
void GuildManageController::OnClosed(const std::string&) {
    refreshing.Stop();
    pages.Reset();
    items.Clear();
}

// ---- The list ----

void GuildManageController::OnTabChange(const std::string& category) {
    const auto chosen = std::ranges::find(Categories, category, &Category::key);
    if (chosen == Categories.end()) return;
    // The order of Categories has to follow the enum, as the place in the table becomes the value.
    current = Candidates(chosen - Categories.begin());
    // Rows are keyed by candidate id, and ids of different categories could coincide, so none may
    // stay.
    items.Clear();
    order = {};
    lastSearchKeyword.clear();
    searchInput->SetText("");
    std::vector<std::string> options;
    for (const char* key : chosen->sortings) options.push_back(GetLocalizedValue(key));
    dropDownMenu->ClearOptions();
    dropDownMenu->AddOptions(options);
    // Chooses the last option: four options give sorting 4 and menu entry 3. The entry is set
    // silently because ValueChanged would restart the list before the tab is ready.
    currSorting = int(options.size());
    dropDownMenu->SetValueSilently(currSorting - 1);
    emptyText->SetText(GetLocalizedValue(chosen->emptyText));
    declineAllButton->GetObject().SetActive(current == Candidates::Applicants);
    declineAllButton->DisableInput();
    Restart();
    if (chosen->badge) ManageMemberGuildChanged.Raise();  // others may have answered since it was counted
}

void GuildManageController::Restart() {
    // An action may finish after the page has closed; without this, it would start the poll again.
    if (GetShowing().IsCanceled()) return;
    emptyText->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    pages.Reload();
    StartRefreshing();
}

void GuildManageController::StartRefreshing() {
    constexpr double Pause = 10;  // seconds
    refreshing.Start(Pause, [this] { return RefreshData(); });
}

Task<std::optional<std::vector<Candidate>>> GuildManageController::Fetch(int page) {
    if (current == Candidates::Pending) {
        co_return ToCandidates(
            (co_await PendingInviteGuild(lastSearchKeyword, page, GuildInviteSort(currSorting))).first);
    }
    if (current == Candidates::Applicants) {
        co_return ToCandidates(
            (co_await GetApplicantList(lastSearchKeyword, page, GuildRequestSort(currSorting))).first);
    }
    const auto sorting = SearchPlayerSort(currSorting);
    if (!ShowsAnybody()) co_return ToCandidates(co_await SeachPlayer(lastSearchKeyword, currSearchSeed, page, sorting));
    // SearchRandom takes neither a page nor a sorting, so its players are sorted here and LoadData
    // takes them for the last page.
    auto anybody = ToCandidates(co_await SearchRandom());
    if (anybody) SortPlayers(*anybody, sorting);
    co_return anybody;
}

Task<PageResult> GuildManageController::LoadData(Foundation::PageRequest page) {
    const auto busy = loadingIcon->Begin(!page.isAgain);
    const auto found = co_await Fetch(page.number);
    // The tab, keyword or sorting may have changed during the wait; a stale answer must not touch
    // the rows.
    if (!page.IsWanted()) co_return PageResult::Last;
    if (!found) co_return PageResult::Failed;
    // Page 3 starts at place 20; with 4 candidates `place` ends at 24, the number of rows that
    // Trim keeps.
    int place = (page.number - 1) * MembersPerPage;
    for (const Candidate& candidate : *found) items.Place(candidate.id, place++)->SetData(candidate, current);
    // Twenty candidates fill two pages, and an empty third one ends the list.
    const bool isLast = ShowsAnybody() || found->size() < MembersPerPage;
    if (isLast || page.IsEnd()) {
        items.Trim(std::size_t(place));
        order.Note(items.GetKeys());
    }
    emptyText->GetObject().SetActive(items.Count() == 0);
    declineAllButton->SetTakesInput(items.Count() > 0);
    co_return isLast ? PageResult::Last : PageResult::More;
}

/// Players to invite stay as they are once they have come.
Task<void> GuildManageController::RefreshData() {
    if (current == Candidates::AllPlayers && pages.GetPage() > 0) co_return;
    const auto before = items.Count();
    // The second count is taken after the reading, so an unchanged number raises nothing.
    if (co_await pages.ReadAgain() && items.Count() != before) ManageMemberGuildChanged.Raise();
}

// ---- Its buttons ----

namespace {

void ShowOutcome(const char* key, const Candidate& candidate) {
    ShowNotification(
        Engine::Fill(GetLocalizedValue(key), {{"|PlayerName|", Engine::Text::Plain(candidate.player.name)}}));
}

}  // namespace

void GuildManageController::Bind(GuildManageListItem& item) {
    const auto bind = [&](Engine::Event<>& pressed, auto act) {
        pressed.Add(this, [this, &item, act] {
            // Drops a press while the noted order is still new, when another candidate may just
            // have moved under the finger.
            if (order.IsNew()) return;
            const Candidate& candidate = item.GetCandidate();
            acting.Run(candidate.id, [&] { return act(candidate); });
        });
    };
    bind(item.InvitePressed, [this](const Candidate& each) { return Invite(each); });
    bind(item.CancelPressed, [this](const Candidate& each) { return Withdraw(each); });
    bind(item.AcceptPressed, [this](const Candidate& each) { return Answer(each, true); });
    bind(item.DeclinePressed, [this](const Candidate& each) { return Answer(each, false); });
}

// Takes a copy, because the row may hold someone else after the wait and the notice needs the
// name. If the invitation fails, the list isn't restarted and no success is told.
Task<void> GuildManageController::Invite(Candidate candidate) {
    if (!co_await InviteToGuild(candidate.id)) co_return;
    Restart();
    ShowOutcome("guild_successinvite", candidate);
}

// Tells no outcome of its own; the restarted list shows it.
Task<void> GuildManageController::Withdraw(Candidate candidate) {
    if (co_await InviteResponse(candidate.id, Response::Cancel, false)) Restart();
}

Task<void> GuildManageController::Answer(Candidate candidate, bool isWelcome) {
    if (!co_await RequestResponse(candidate.id, isWelcome ? Response::Accept : Response::Decline)) co_return;
    Restart();
    ShowOutcome(isWelcome ? "guild_successaccept" : "guild_successdecline", candidate);
}

Task<void> GuildManageController::OnDeclineAllPressed() {
    if (co_await DeclineAllApplicant()) Restart();
}

void GuildManageController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("categoryTabGroup", categoryTabGroup)("searchInput", searchInput)("dropDownMenu", dropDownMenu);
    f("declineAllButton", declineAllButton)("scrollRect", scrollRect)("emptyText", emptyText);
    f("loadingIcon", loadingIcon).Template("manageListItem", manageListItem);
}

}  // namespace Menu::Guilds

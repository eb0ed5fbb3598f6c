/*
 * Runs a leaderboard page from the choice of a tab to the filled list. Choose and Restart end in
 * Read, which starts Load; that fetches a board through the derived page and fills the player's
 * own row and the list. Loads can overlap, so each takes a number and gives up after a wait if it
 * is no longer the latest. The selection is kept as a user id, apart from the rows, which are
 * reused for other players.
 */
#include "menu/community/leaderboard/BoardController.h"

#include "client/session/Account.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"

namespace Menu::Community {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

namespace {
constexpr const char *World = "global", *Country = "local", *Friends = "friend";
}

void BoardController::OnAwake() {
    rows.SetUp(GetRowTemplate(), &scrollView->GetContent()->GetObject(), [this](BoardRow& row) {
        // The handler holds the row, not its entry, so a reused row selects the player it shows at
        // the time of the tap.
        row.Get<Foundation::Tappable>()->Tapped.Add(this, [this, &row] { Select(row); });
    });
    categoryTabGroup->TabSelected.Add(this, &BoardController::Choose);
    scrollView->Reload.Add(this, &BoardController::Restart);
}

void BoardController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // A board that is shown again without having been closed keeps the player's place.
    currSelectedCategory.empty() ? Choose(Country) : Read();
}

void BoardController::OnClosed(const std::string&) {
    // A load still waiting is outdated from here on and can't fill the cleared list.
    loads.Drop();
    rows.Clear();
    // An empty category makes the next OnShow start with the country again.
    currSelectedCategory.clear();
    Unselect();
}

void BoardController::Choose(const std::string& category) {
    // The new category is stored before the comparison with the old one, so choosing the current
    // tab again changes nothing.
    if (std::exchange(currSelectedCategory, category) == category) return;
    categoryTabGroup->SetSelected(category);
    HideRows(0);
    GetOwnRow().GetObject().SetActive(false);
    isKnown = false;
    Restart();
}

void BoardController::Restart() {
    Unselect();
    emptyText->SetText("");
    scrollView->SetFailed(false);
    scrollView->SetVerticalPosition(1);
    Read();
}

Task<> BoardController::Load() {
    const auto request = loads.Next();
    scrollView->SetComing(true);
    // A copy, as the player may choose another tab during the waits below.
    const std::string category = currSelectedCategory;
    Board board;
    {
        // The indicator's hold ends with this block, before the rows are made.
        const auto busy = loadingIndicator->Begin(reading.IsAsked() || !isKnown);
        board = co_await Fetch(category);
    }
    // Leaves before SetComing(false), since the newer load has set that mark for itself.
    if (!request.IsLatest()) co_return;
    scrollView->SetComing(false);
    scrollView->SetFailed(!board.isKnown);
    // After a failure the rows stay as they were, and the scroll view carries the sign of it.
    if (!board.isKnown) co_return;
    reading.End();
    isKnown = true;
    GetOwnRow().SetData(board.own, category == World);
    GetOwnRow().GetObject().SetActive(true);
    // Surplus rows are hidden for later use: with 30 entries after 50, the rows 30 to 49 go.
    HideRows(int(board.entries.size()));
    const char* const whyEmpty = category == Friends ? "leaderboard_nofriends" : "leaderboard_empty";
    emptyText->SetText(board.entries.empty() ? GetLocalizedValue(whyEmpty) : "");
    for (int i = 0; i < int(board.entries.size()); ++i) {
        if (!rows.Find(i)) {
            co_await Engine::NextFrame();  // making many at once would be felt
            if (!request.IsLatest()) co_return;
        }
        const BoardEntry& entry = board.entries[std::size_t(i)];
        const auto row = rows.Place(i, i);
        row->SetData(entry, category == World);
        // Comes after SetData, which takes the mark away. Going by id, the mark follows a player
        // whose place has changed.
        row->SetSelected(entry.userId == selectedId);
        row->GetObject().SetActive(true);
    }
}

Task<Board> BoardController::Fetch(std::string category) {
    if (category == World) co_return co_await FetchWorld();
    if (category == Country) co_return co_await FetchCountry(co_await Client::SessionData::GetCountry());
    Engine::Log::Info("{} not found.", category);
    // Counts as read, so Load shows the text for an empty list and not a failure.
    co_return Board{.isKnown = true};
}

void BoardController::HideRows(int first) {
    for (const int place : rows.GetKeys()) {
        if (place >= first) rows.Find(place)->GetObject().SetActive(false);
    }
}

void BoardController::Select(BoardRow& row) {
    // Must come before the new id is stored, because it resets selectedId to 0.
    Unselect();
    selectedId = row.GetEntry().userId;
    row.SetSelected(true);
    GetDetailPanel().UpdateDetailData(row.GetEntry());
}

void BoardController::Unselect() {
    selectedId = 0;
    for (const int place : rows.GetKeys()) rows.Find(place)->SetSelected(false);
    GetDetailPanel().Hide();
}

void BoardController::CompletePlainly() {
    categoryTabGroup->AddPlainTabs({Country, World, Friends}, "leaderboard_tab");
}

void BoardController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("categoryTabGroup", categoryTabGroup)("loadingIndicator", loadingIndicator)("emptyText", emptyText);
}

}  // namespace Menu::Community

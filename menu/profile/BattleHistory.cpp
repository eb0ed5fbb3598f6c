/*
 * Lists a player's matches page by page. Load sets the player and starts the loader over, and the
 * loader calls LoadData for each page, which puts the matches into rows keyed by room id. Tapping
 * a row opens the match with the row's room and start date and the current targetUserId.
 */
#include "menu/profile/BattleHistory.h"

#include "client/session/Matches.h"
#include "foundation/MenuManager.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using Foundation::PageResult;

void BattleHistory::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect).Template("historyItemPrefab", historyItemPrefab);
    f("emptyText", emptyText)("loadingIndicator", loadingIndicator);
}

void BattleHistory::OnAwake() {
    items.SetUp(historyItemPrefab, &scrollRect->GetContent()->GetObject(), [this](BattleHistoryListItem& row) {
        row.Tapped.Add(this, [this, &row] {
            Foundation::MenuManager::Show("battlehistory", {row.GetRoomId(), row.GetStartDate(), targetUserId});
        });
    });
    loader.SetUp([this](Foundation::PageRequest page) { return LoadData(page); }, scrollRect);
    loader.LoadingChanged.Add(this, [this](bool on) { loadingIndicator->SetActive(on); });
    scrollRect->Reload.Add(this, [this] { Load(targetUserId); });
    scrollRect->LoadMore.Add(this, [this] { loader.LoadMore(); });
}

void BattleHistory::Load(int userId) {
    // std::exchange stores the new id and returns the old one, so rows are dropped only when the
    // player changes; a reload keeps them until new data takes their place.
    if (std::exchange(targetUserId, userId) != userId) items.Clear();
    emptyText->GetObject().SetActive(false);
    loader.Reset();
    Read();
}

void BattleHistory::OnClosed(const std::string&) {
    loader.Reset();
    items.Clear();
}

Task<PageResult> BattleHistory::LoadData(Foundation::PageRequest page) {
    constexpr int Count = 10;
    const auto matches = co_await Client::SessionData::GetBattleHistory(page.number, Count, targetUserId);
    if (!matches) co_return PageResult::Failed;
    // The page may have become unwanted during the wait, so this comes before any row is touched.
    if (!page.IsWanted()) co_return PageResult::Last;
    // Pages count from 1: page 3 starts at row 20.
    int index = (page.number - 1) * Count;
    for (const auto& match : *matches) items.Place(match.room_id(), index++)->SetData(match);
    const bool isLast = matches->size() < Count;
    // Rows past the end are left from an earlier load. If page 2 brings 4 matches, index ends at
    // 14 and later rows go.
    if (isLast || page.IsEnd()) items.Trim(static_cast<std::size_t>(index));
    emptyText->GetObject().SetActive(items.Count() == 0);
    co_return isLast ? PageResult::Last : PageResult::More;
}

}  // namespace Menu::Profile

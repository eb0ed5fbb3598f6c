/*
 * Fills a panel with the event's daily or weekly ranking and counts down to the end date that
 * comes with it. OnShow picks the ranking and hands LoadData to the reading; LoadData fetches the
 * board, reuses or adds one row per entry, fills the separate row of the local player and starts
 * the countdown. Every load takes a number from `loads`, and OnHide drops it, so an answer that
 * comes late doesn't refill a cleared list.
 */
#include "menu/events/collaboration/EventCollaboration1LeaderboardController.h"

#include "client/session/EventBoards.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Place = EventCollaboration1LeaderboardListItem::Place;

ENGINE_COMPONENT(EventCollaboration1LeaderboardController);
ENGINE_SHEET(EventCollaboration1LeaderboardController,
             "[#titleBanner / (timerText _ prizeListButton'@eventcollab1_prizes') / scrollRect:1 / ownData:108]:1");

void EventCollaboration1LeaderboardController::Fields(FieldList& f) {
    f("titleBanner", titleBanner)("timerText", timerText)("prizeListButton", prizeListButton);
    f("scrollRect", scrollRect)("ownData", ownData)("loadingIndicator", loadingIndicator)
        .Template("listItemPrefab", listItemPrefab);
}

void EventCollaboration1LeaderboardController::OnCreated() {
    listItems.SetUp(listItemPrefab, &scrollRect->GetContent()->GetObject());
    // The handler is added once and reads currentType when pressed, so it serves both rankings.
    // The rewards screen expects the type at 0 and the event id at 1.
    prizeListButton->ButtonUp.Add(this, [this] {
        Foundation::MenuManager::Show("eventcollaboration1leaderboardrewards", {currentType, eventId});
    });
    countdown.Ended.Add(this, [this] { timerText->SetText(""); });
}

void EventCollaboration1LeaderboardController::OnShow(const Foundation::ScreenData& data) {
    currentType = data.GetOr(0, LeaderboardType::Daily);
    titleBanner->SetText(
        GetLocalizedValue(currentType == LeaderboardType::Daily ? "eventcollab1_daily" : "eventcollab1_weekly"));
    scrollRect->SetVerticalPosition(1);
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventCollaboration1LeaderboardController::OnHide() {
    loads.Drop();
    countdown.Stop();
    listItems.Clear();
}

Task<> EventCollaboration1LeaderboardController::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || listItems.Count() == 0);
    std::vector<Place> places;
    std::optional<Place> own;
    std::int64_t end = 0;
    // Each branch's board ends with its branch, so the entries, the own entry and the end date are
    // copied into locals that outlive it.
    const auto take = [&](const auto& board, const auto& list, bool hasOwn, const Place& mine) {
        places.assign(list.begin(), list.end());
        if (hasOwn) own = mine;
        end = board->end_date();
    };
    if (currentType == LeaderboardType::Daily) {
        const auto board = co_await SessionData::GetEventDailyLeaderboard(eventId);
        if (!board) co_return;
        take(board, board->leaderboard_daily_list(), board->has_user_leaderboard_daily(),
             board->user_leaderboard_daily());
    } else {
        const auto board = co_await SessionData::GetEventWeeklyLeaderboard(eventId);
        if (!board) co_return;
        take(board, board->leaderboard_weekly_list(), board->has_user_leaderboard_weekly(),
             board->user_leaderboard_weekly());
    }
    // Checked after the last wait and before any widget is touched: a newer load or a hidden panel
    // makes this answer void.
    if (!load.IsLatest()) co_return;
    reading.End();
    int count = 0;
    // The position is also the key, so rows are refilled in place. With five rows and three new
    // entries, rows 0 to 2 get new data and Trim(3) removes the rest.
    for (const Place& place : places) listItems.Place(count, count)->SetData(place, currentType), ++count;
    listItems.Trim(std::size_t(count));
    own ? ownData->SetData(*own, currentType) : ownData->ShowMyself();
    countdown.Start(DateTime(end), Foundation::Countdown::Step::Minute, [this](TimeSpan left) {
        timerText->SetText(Fill(GetLocalizedValue("eventcollab1_leaderboard_reset"),
                                {{"[DAY]", left.Days()}, {"[HOUR]", left.Hours()}, {"[MINUTE]", left.Minutes()}}));
    });
}

}  // namespace Menu::Events

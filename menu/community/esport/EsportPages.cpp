/*
 * Fills the lists of four esport pages and leads from a tapped entry to the next screen. The
 * overview and the schedule fill their lists each time they are shown. News and leaderboard share
 * a base in which selecting a tab fills the one list, and a tap goes to the Choose of the derived
 * page along with which tab is current. Popups that offer a choice answer -1 when nothing was
 * chosen, and then the player stays where he is.
 */
#include "menu/community/esport/EsportPages.h"

#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/players/OpenProfile.h"

namespace Menu::Community {

using Engine::Task;
using Foundation::MenuManager, Foundation::ScreenData;

// ---- Overview ----

FOUNDATION_PAGE("esport/overview", EsportOverviewController);
ENGINE_SHEET(EsportOverviewController,
             "([#'@esport_news' / newsStrip:1]:1 / [#'@esport_matches' / scheduleStrip:1]:1):2 "
             "([#'@esport_ongoing' / ongoingEvent:110] / [#'@esport_recommended' / recommendedList:1]:1):1");

void EsportOverviewController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("newsStrip", newsStrip)("scheduleStrip", scheduleStrip)("ongoingEvent", ongoingEvent);
    f("recommendedList", recommendedList);
}

void EsportOverviewController::OnAwake() {
    // News, the ongoing event and the recommended ones all lead to the same event page, so one
    // handler without captures serves the three.
    const auto showEvent = [](int id) { MenuManager::Show("esporteventpage", {id}); };
    newsStrip->Chosen.Add(this, showEvent);
    ongoingEvent->Chosen.Add(this, showEvent);
    recommendedList->Chosen.Add(this, showEvent);
    scheduleStrip->Chosen.Add(this, [](int id) { MenuManager::Show("esportschedulepage", {id}); });
}

void EsportOverviewController::OnShow(const std::string&, const ScreenData&) {
    // The setting holds the language as a plain number, hence the cast. It is read at each
    // showing, so a change of language counts from the next visit.
    const bool isIndonesian = Client::PersistentLocalData::Settings().language == int(Client::LanguageId::Indonesia);
    ongoingEvent->Fill(GetOngoingEvent());
    newsStrip->Fill(GetEsportNews());
    scheduleStrip->Fill(GetTeamSchedule(isIndonesian));
    recommendedList->Fill(GetRecommendedEvents());
}

// ---- Schedule ----

FOUNDATION_PAGE("esport/schedule", EsportScheduleController);
ENGINE_SHEET(EsportScheduleController, "matchList:1 / (_ registrationScheduleButton'@esport_registrations')");

void EsportScheduleController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("matchList", matchList)("registrationScheduleButton", registrationScheduleButton);
}

void EsportScheduleController::OnAwake() {
    // The id isn't used: the same popup opens for whichever match is tapped.
    matchList->Chosen.Add(this, [](int) { MenuManager::OpenPopup("watchmatch"); });
    Foundation::ActionSlot::Bind(*this, registrationScheduleButton, &EsportScheduleController::ShowRegistrations);
}

void EsportScheduleController::OnShow(const std::string&, const ScreenData&) { matchList->Fill(GetMatches()); }

Task<void> EsportScheduleController::ShowRegistrations() {
    const int chosen = co_await MenuManager::ShowPopup<int>("registrationschedule");
    // The popup answers -1 when it is closed without a choice; any other answer is the id of the
    // tapped registration, which opens as an event.
    if (chosen != -1) MenuManager::Show("esporteventpage", {chosen});
}

// ---- Two lists that take turns ----

void EsportTurningPage::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("subTab", subTab)("list", list);
}

void EsportTurningPage::CompletePlainly() { subTab->AddPlainTabs({first, second}, "esport_list"); }

void EsportTurningPage::OnAwake() {
    // The tab is noted together with the new entries, because the same id means different things
    // in the two lists and Choose must know which list it came from.
    subTab->TabSelected.Add(this, [this](const std::string& tab) {
        currentTab = tab;
        list->Fill(GetEntries(tab == first));
    });
    // The id is copied into the inner function as well, since Choose may wait for a popup long
    // after this handler has returned.
    list->Chosen.Add(this, [this](int id) { choosing.Run([this, id] { return Choose(currentTab == first, id); }); });
}

FOUNDATION_PAGE("esport/news", EsportNewsController);
ENGINE_SHEET(EsportNewsController, "(subTab _) / list:1");

Task<void> EsportNewsController::Choose(bool isFirst, int id) {
    if (isFirst) {
        MenuManager::Show("esporteventpage", {id});
        co_return;
    }
    // The popup finds its entries at position 1 of the data, after the id of the tapped result.
    // Its answer is what the list raised: the player's id where the entry has one, else the
    // entry's own.
    const int winner = co_await MenuManager::ShowPopup<int>("winnerlist", {id, GetWinners()});
    if (winner != -1) MenuManager::Show("esportwinnerpage", {winner});
}

FOUNDATION_PAGE("esport/leaderboard", EsportLeaderboardController);
ENGINE_SHEET(EsportLeaderboardController, "(subTab _) / list:1");

Task<void> EsportLeaderboardController::Choose(bool isFirst, int id) {
    if (isFirst) {
        // The profile of a team is only a notice, so its answer is dropped and the tapped id plays
        // no part.
        co_await MenuManager::ShowPopup<int>("teamprofile");
    } else {
        // The list raises the player's id only for entries that have one. Entries of this tab need
        // it, or the entry's own id would be taken for a player's.
        OpenProfile(id);
    }
}

}  // namespace Menu::Community

// `EventCollaboration1Controller`: the shop of the guests. Its keeper leads to all that the event has.
//
//     MenuManager::Show("eventcollaboration1", {eventDetail, false});          // true plays the opening again
#pragma once

#include "client/ids/EventIds.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventTimer.h"
#include "menu/events/collaboration/EventCollaboration1Cashier.h"
#include "menu/events/collaboration/EventCollaboration1ExchangeTokenController.h"
#include "menu/events/collaboration/EventCollaboration1LeaderboardController.h"

namespace Menu::Events {

// One screen that holds the event's timer, comic and cashier, and has the exchange and leaderboard
// panels as parts of itself instead of screens of their own. The event comes in with the screen
// data, so the caller must have found it first, as the landing screen does before it enables its
// buttons.
class EventCollaboration1Controller : public Foundation::MenuController,
                                      public Foundation::IBackOverride,
                                      public Engine::IPlainScreen,
                                      public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // `data` holds the event's detail and then a bool, in the order in which `OpenShop` of the
    // landing screen packs them: true from its replay button, false from its enter button.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> CheckLeaderboards();
    Engine::Task<> CheckExchange();
    Engine::Task<> PlayComic(bool isReplay);

    void OpenExchange();
    // This and the weekly twin hand on the task of `OpenLeaderboard` and differ in nothing but the
    // type, so a change to how a leaderboard opens belongs there.
    Engine::Task<> OpenDailyLeaderboard() { return OpenLeaderboard(Client::LeaderboardType::Daily); }
    Engine::Task<> OpenWeeklyLeaderboard() { return OpenLeaderboard(Client::LeaderboardType::Weekly); }
    Engine::Task<> OpenLeaderboard(Client::LeaderboardType type);
    void ChangePanel(PanelType type, const Foundation::ScreenData& data);
    /// The keeper says goodbye to the panel.
    void HidePanel(CashierState line);

    Engine::Ref<Engine::Text> eventTimer;
    Engine::Ref<Foundation::Button> backButton, guideButton, missionGachaButton, tokenExchangeButton,
        dailyLeaderboardButton, weeklyLeaderboardButton, voucherHistoryButton, hidePanelButton;
    Engine::Ref<EventComic> comic;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<EventCollaboration1Cashier> cashier;
    Engine::Ref<EventCollaboration1ExchangeTokenController> exchangePanel;
    Engine::Ref<EventCollaboration1LeaderboardController> leaderboardPanel;

    // Shared and const: the detail stays alive as long as a holder needs it, and can't be changed
    // through this pointer.
    std::shared_ptr<const EventDetail> eventDetail;
    int eventId = 0;
    EventTimer timer;
    Foundation::ActionSlot opening;
    // Holds the panels by their common base, at most one for each `PanelType`, so two panels must
    // not report the same type.
    std::map<PanelType, Engine::Ref<EventCollaboration1Panel>> panels;
    Engine::Ref<EventCollaboration1Panel> currentPanel;
};

}  // namespace Menu::Events

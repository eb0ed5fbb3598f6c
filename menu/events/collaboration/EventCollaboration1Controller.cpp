// `EventCollaboration1Controller`: the guests' shop, from which all parts of the event are opened.
//
//     MenuManager::Show("eventcollaboration1", {eventDetail, false});          // true plays the opening again
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/ids/EventIds.h"
#include "client/session/Doubted.h"
#include "client/session/EventBoards.h"
#include "client/session/EventShops.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventTimer.h"
#include "menu/events/EventTitle.h"
#include "menu/events/Scenery.h"
#include "menu/events/collaboration/EventCollaboration1Cashier.h"
#include "menu/events/collaboration/EventCollaboration1ExchangeTokenController.h"
#include "menu/events/collaboration/EventCollaboration1LeaderboardController.h"
#include "menu/events/collaboration/VoucherHistoryNotification.h"
#include "menu/widgets/EventRewardsNotification.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;

// Runs the main screen of the event: a keeper, a column of buttons and one panel at a time beside
// her. OnShow() takes the event, prepares the panels, greets the player and starts three tasks
// that check the leaderboards, check the exchange and play the opening. Panels open through
// ChangePanel() and close through HidePanel(), which swap the column of buttons for the close
// button and back. `eventDetail` is empty until an event was passed, and FollowEvent() replaces it
// once that event is over.
class EventCollaboration1Controller : public Foundation::MenuController,
                                      public Foundation::IBackOverride,
                                      public IPlainScreen,
                                      public IPlainTemplate {
public:
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Forget(FollowEvent()); }
    void OnClosed(const std::string& path) override;

private:
    void ShowEvent(const EventDetail& event);
    /// When the event is over, another one may have begun.
    Task<> FollowEvent();
    Task<> CheckLeaderboards();
    Task<> CheckExchange();
    Task<> PlayComic(bool isReplay);

    void OpenExchange();
    Task<> OpenDailyLeaderboard() { return OpenLeaderboard(Client::LeaderboardType::Daily); }
    Task<> OpenWeeklyLeaderboard() { return OpenLeaderboard(Client::LeaderboardType::Weekly); }
    Task<> OpenLeaderboard(Client::LeaderboardType type);
    void ChangePanel(PanelType type, const Foundation::ScreenData& data);
    /// The keeper says goodbye to the panel.
    void HidePanel(CashierState line);

    Ref<Text> eventTimer;
    Ref<Foundation::Button> backButton, guideButton, missionGachaButton, tokenExchangeButton, dailyLeaderboardButton,
        weeklyLeaderboardButton, voucherHistoryButton, hidePanelButton;
    Ref<EventComic> comic;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<EventCollaboration1Cashier> cashier;
    Ref<EventCollaboration1ExchangeTokenController> exchangePanel;
    Ref<EventCollaboration1LeaderboardController> leaderboardPanel;

    // Null until the first event arrives, and whatever needs the event checks this first.
    // `eventId` is set together with it in ShowEvent().
    std::shared_ptr<const EventDetail> eventDetail;
    int eventId = 0;
    EventTimer timer;
    Foundation::ActionSlot opening;
    std::map<PanelType, Ref<EventCollaboration1Panel>> panels;
    // The open panel, or null while the buttons are showing. ChangePanel() and HidePanel() keep it
    // in step with the buttons.
    Ref<EventCollaboration1Panel> currentPanel;
};

namespace {

EventDetail MakeExample() {
    EventDetail event;
    event.set_event_id(35);
    // Three days ahead, so that the example shows a running countdown: ShowEvent() hides the timer
    // of an event that has ended.
    event.set_end_date((DateTime::UtcNow() + TimeSpan::FromDays(3)).Ticks());
    return event;
}

}  // namespace

FOUNDATION_MENU("eventcollaboration1", EventCollaboration1Controller);
// The values are those that OnShow() reads: the event at 0 and whether to play the opening again
// at 1.
FOUNDATION_EXAMPLE(EventCollaboration1Controller, MakeExample(), false);
ENGINE_SHEET(
    EventCollaboration1Controller,
    "(backButton #title'@header_eventcollaboration1' _ [eventTimer] guideButton) / "
    "(cashier:600 ((_ / (_ [missionGachaButton'@eventcollab1_missions'!:110 / "
    "tokenExchangeButton'@eventcollab1_exchange':110 / dailyLeaderboardButton'@eventcollab1_daily':110 / "
    "weeklyLeaderboardButton'@eventcollab1_weekly':110 / voucherHistoryButton'@eventcollab1_vouchers':110]:620 "
    "_) / _)+exchangePanel+leaderboardPanel):1):1 / (_ hidePanelButton'@common_close')+_:88");

void EventCollaboration1Controller::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("backButton", backButton).Child<EventTitle>("title")("eventTimer", eventTimer)("guideButton", guideButton);
    f("cashier", cashier)("missionGachaButton", missionGachaButton)("tokenExchangeButton", tokenExchangeButton);
    f("dailyLeaderboardButton", dailyLeaderboardButton)("weeklyLeaderboardButton", weeklyLeaderboardButton);
    f("voucherHistoryButton", voucherHistoryButton)("hidePanelButton", hidePanelButton);
    f("exchangePanel", exchangePanel)("leaderboardPanel", leaderboardPanel);
    f("comic", comic)("loadingIndicator", loadingIndicator);
}

void EventCollaboration1Controller::CompletePlainly() {
    constexpr float BoardHeight = 132;  // up to where the panels end
    AddScenery(GetObject(), "Counter");
    SceneObject& board = SceneObject::Create("counterBoard", &GetObject());  // the keeper stands behind it
    // Anchored to the whole bottom edge, so the board is as wide as the screen and BoardHeight
    // tall whatever the screen's shape.
    board.GetRect()->SetAnchors({0, 0}, {1, 0});
    board.GetRect()->SetOffsets({0, 0}, {0, BoardHeight});
    board.Add<Image>().SetSprite(Client::ClientResourceManager::LoadSprite("menu/eventscenery", "CounterBoard"));
    // The board covers the lower part of the screen and would otherwise catch touches meant for
    // what lies behind it.
    board.Get<Image>()->SetTakesTouches(false);
    // Later siblings are drawn on top, so the place right after the keeper lets the board hide her
    // lower part.
    board.SetSiblingIndex(cashier->GetObject().GetSiblingIndex() + 1);
    missionGachaButton->GetObject().Add<EventRewardsNotification>().SetFamily(SessionData::EventFamily::GuestMissions);
    voucherHistoryButton->GetObject().Add<VoucherHistoryNotification>();
}

void EventCollaboration1Controller::OnAwake() {
    // FollowEvent() returns at once while the event still runs, so being called often costs
    // little.
    SessionData::Doubted.Add(this, [this] { Forget(FollowEvent()); });
    // The handler copies only the pointer to the route, which outlives this function because the
    // callers pass string literals.
    const auto open = [this](const Ref<Foundation::Button>& button, const char* route) {
        button->ButtonUp.Add(this, [route] { MenuManager::Show(route); });
    };
    open(guideButton, "eventcollaboration1guide");
    open(voucherHistoryButton, "eventcollaboration1voucherhistory");
    missionGachaButton->ButtonUp.Add(this, [this] {
        // This route needs the event as its data, so the button does nothing until one is known.
        if (eventDetail) MenuManager::Show("eventcollaboration1missiongacha", {*eventDetail});
    });
    backButton->ButtonUp.Add(this, [this] { Back(GetPath()); });
    // The exchange opens at once and needs no slot. The leaderboards wait for an answer first, so
    // the two of them share `opening`.
    tokenExchangeButton->ButtonUp.Add(this, &EventCollaboration1Controller::OpenExchange);
    hidePanelButton->ButtonUp.Add(this, [this] { HidePanel(CashierState::AfterTransaction); });
    opening.Add(*this, dailyLeaderboardButton, &EventCollaboration1Controller::OpenDailyLeaderboard);
    opening.Add(*this, weeklyLeaderboardButton, &EventCollaboration1Controller::OpenWeeklyLeaderboard);
    // The panels are found by their common base and file themselves under their own type, so a new
    // one needs no line here. Two panels of the same type would replace each other in the map.
    for (auto* panel : FindAllBelow<EventCollaboration1Panel>(true)) {
        panels[panel->GetPanelType()] = panel;
        panel->Hide();
    }
}

void EventCollaboration1Controller::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Without an event in the data, the one from an earlier showing is kept. If there never was
    // one, OnShow() stops at the next line.
    if (data.Is<EventDetail>(0)) ShowEvent(data.Get<EventDetail>(0));
    if (!eventDetail) return;
    // Comes before a panel can be opened, so that each already knows which event it belongs to.
    for (const auto& [type, panel] : panels) panel->Initialize(eventId);
    // Also resets the screen: no panel, all buttons of the column back, and the greeting as the
    // keeper's line.
    HidePanel(CashierState::WelcomeToBrivamart);
    // The three tasks run independently of each other. Until the checks have their answers, the
    // buttons keep the state they had.
    Forget(CheckLeaderboards());
    Forget(CheckExchange());
    Forget(PlayComic(data.GetOr(1, false)));
}

void EventCollaboration1Controller::ShowEvent(const EventDetail& event) {
    // A copy of its own, since the caller's event may not last as long as the screen.
    eventDetail = std::make_shared<const EventDetail>(event);
    eventId = event.event_id();
    const DateTime end(event.end_date());
    // An end that has passed leaves no time to show, so the text is hidden.
    eventTimer->GetObject().SetActive(end > DateTime::UtcNow());
    timer.Start(eventTimer, end);
}

Task<> EventCollaboration1Controller::FollowEvent() {
    // Taken before the wait, so it stands for this showing even if the screen is closed and opened
    // again meanwhile.
    const auto showing = GetShowing();
    // Only an event that is over is looked up again. One that ends in a minute is left alone, and
    // one that ended a minute ago leads to the request.
    if (showing.IsCanceled() || !eventDetail || DateTime(eventDetail->end_date()) > DateTime::UtcNow()) co_return;
    const auto next = co_await FindCurrentEvent("collaboration1");
    // The result is used only if it holds a current event and the player is still here. Otherwise
    // the old event stays.
    if (IsCurrent(next) && !showing.IsCanceled()) ShowEvent(*next);
}

void EventCollaboration1Controller::OnClosed(const std::string&) {
    // The countdown and the comic would otherwise go on after the screen has closed.
    timer.Stop();
    comic->Stop();
    if (currentPanel) currentPanel->Hide();
    // Cleared so that the next showing starts without an open panel.
    currentPanel = nullptr;
}

void EventCollaboration1Controller::Back(const std::string& path) {
    // Both the screen's own button and the overridden way back end here, so neither can close the
    // screen in the middle of the comic.
    if (!comic->IsPlaying()) MenuManager::Close(path);
}

Task<> EventCollaboration1Controller::PlayComic(bool isReplay) {
    const char* const Key = "EventOpening35";
    // Asks with the same key that the comic gets below. A replay skips the question, so it plays
    // even for those who have seen it.
    if (!isReplay && EventComic::WasSeen(Key)) co_return;
    co_await comic->Play({.key = Key,
                          .sound = std::string(AudioEvent::Menu::EventCollaboration1::StoryBoard),
                          .land = "Shop",
                          .hero = ClientResourceManager::LoadSprite("menu/eventscenery", "CashierTells"),
                          .words = LocalizedData::GetLocalizedValue("event_story35")});
}

// ---- What is open ----

Task<> EventCollaboration1Controller::CheckLeaderboards() {
    // A leaderboard that couldn't be read counts as open: its panel reads it again.
    const auto isOpen = [](const auto& board) { return !board || DateTime(board->end_date()) >= DateTime::UtcNow(); };
    // Taken before the daily one is awaited, so that the two requests can overlap instead of
    // queuing.
    auto weekly = SessionData::GetEventWeeklyLeaderboard(eventId);
    // An end exactly at this moment still counts as open, and so does a failed read. A board that
    // ended a second ago turns its button off.
    dailyLeaderboardButton->SetTakesInput(isOpen(co_await SessionData::GetEventDailyLeaderboard(eventId)));
    weeklyLeaderboardButton->SetTakesInput(isOpen(co_await weekly));
}

Task<> EventCollaboration1Controller::CheckExchange() {
    const auto shops = co_await SessionData::GetEventShopItemsV2(eventId);
    // Shops that couldn't be read leave the button on. Only an answer without an open shop turns
    // it off.
    tokenExchangeButton->SetTakesInput(!shops || FindOpenShop(shops));
}

// ---- Panels ----

void EventCollaboration1Controller::OpenExchange() {
    cashier->ChangeCashierState(CashierState::ExchangeToken);
    // This panel needs no data from here, so it gets an empty set.
    ChangePanel(PanelType::ExchangeToken, {});
}

// Reads the board before the panel opens, because the keeper's line depends on the player's prize.
// The two kinds have different replies and reward tables, so each has its own branch, and both end
// in one reward id.
Task<> EventCollaboration1Controller::OpenLeaderboard(LeaderboardType type) {
    const auto showing = GetShowing();
    // Held until the function ends, so the early returns below end it as well.
    const auto busy = loadingIndicator->Begin();
    const bool isDaily = type == LeaderboardType::Daily;
    // Zero stands for no prize and chooses the line without a rank below.
    int prize = 0;
    if (isDaily) {
        const auto board = co_await SessionData::GetEventDailyLeaderboard(eventId);
        // Without the board nothing changes: no panel opens, the buttons stay and the keeper keeps
        // her line.
        if (!board) co_return;
        prize = SessionData::GetLeaderboardDailyRewardIdBasedOnPlayerRank(board->user_leaderboard_daily().rank());
    } else {
        const auto board = co_await SessionData::GetEventWeeklyLeaderboard(eventId);
        if (!board) co_return;
        prize = SessionData::GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(board->user_leaderboard_weekly().rank());
    }
    // OnClosed() has already put the panels away if the player left during the wait. Going on
    // would open one on a closed screen.
    if (showing.IsCanceled()) co_return;
    using enum CashierState;
    const auto withRank = isDaily ? LeaderboardDailyWithRank : LeaderboardWeeklyWithRank;
    const auto noRank = isDaily ? LeaderboardDailyNoRank : LeaderboardWeeklyNoRank;
    // A daily board with prize 0 gives LeaderboardDailyNoRank, and a weekly one with another id
    // gives LeaderboardWeeklyWithRank. The id's word goes along as the rank to be named.
    cashier->ChangeCashierState(prize != 0 ? withRank : noRank, Client::WordOf(EventCollab1PrizeId(prize)));
    ChangePanel(PanelType::Leaderboard, {type});
}

void EventCollaboration1Controller::ChangePanel(PanelType type, const Foundation::ScreenData& data) {
    // The old panel goes first, so two panels are never open over each other.
    if (currentPanel) currentPanel->Hide();
    // A type without a panel gives an empty entry, which is why the next line tests it.
    currentPanel = panels[type];
    if (currentPanel) currentPanel->Show(data);
    // The panel takes the place of these buttons. The back and guide buttons aren't in the list
    // and stay usable.
    for (const auto& button : {missionGachaButton, tokenExchangeButton, dailyLeaderboardButton, weeklyLeaderboardButton,
                               voucherHistoryButton}) {
        button->Hide();
    }
    hidePanelButton->Show();
}

// The counterpart of ChangePanel(), whose list of buttons must match the one here, or a button
// would stay hidden. It may be called with no panel open, as OnShow() does to set up the screen.
void EventCollaboration1Controller::HidePanel(CashierState line) {
    if (currentPanel) currentPanel->Hide();
    currentPanel = nullptr;
    for (const auto& button : {missionGachaButton, tokenExchangeButton, dailyLeaderboardButton, weeklyLeaderboardButton,
                               voucherHistoryButton}) {
        button->Show();
    }
    hidePanelButton->Hide();
    // The caller chooses the line: a welcome when the screen opens, another when the player closes
    // a panel. Both belong to the idle states, so her first picture comes back.
    cashier->ChangeCashierState(line);
}

}  // namespace Menu::Events

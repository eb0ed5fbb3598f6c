// `EventCollaboration1MissionGachaController`: the guests' missions, which give tokens, and their two machines, which
// cost tokens.
//
//     MenuManager::Show("eventcollaboration1missiongacha", {eventDetail});
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/EventMissions.h"
#include "client/session/Granted.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventTimer.h"
#include "menu/events/EventTitle.h"
#include "menu/events/Scenery.h"
#include "menu/events/collaboration/CapsuleAnimation.h"
#include "menu/events/collaboration/EventCollaboration1GachaPanel.h"
#include "menu/events/collaboration/EventCollaboration1MissionListItem.h"
#include "menu/events/collaboration/Tokens.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// Two kinds of action, claiming a mission and drawing from a machine, share one action slot and
// one reading. Each successful action ends with a new read, so the token count, missions and
// machines come from the server rather than from local arithmetic.
class EventCollaboration1MissionGachaController : public Foundation::MenuController,
                                                  public IPlainScreen,
                                                  public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Another menu may have covered this one for a while, so tokens, missions and gachas are read
    // again when it comes back.
    void OnUnhidden(const std::string& path) override {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnClosed(const std::string& path) override;

private:
    using Gachas = Client::SessionData::Found<Client::SessionData::EventModel::EventGachaResult>;

    void ShowEvent(const EventDetail& event);
    Task<> LoadData();
    void ShowMissions(const Client::SessionData::EventModel::EventMissionResult& missions,
                      const Client::SessionData::EventModel::EventMissionRewardResult& rewards);
    /// Each machine has the last gacha of its own that has begun, or else the first one.
    void ShowGachas();

    Task<> OnMissionClaimPressed(int missionId);
    Task<> OnRollGachaPressed(int gachaEventId, int count);
    Task<> OnRollTestPressed();
    Task<> RollGacha(int gachaEventId, int count, bool isTesting);

    Ref<Text> eventTimer, resourceText;
    Ref<Foundation::Button> backButton, rollTestButton;
    std::vector<Ref<EventCollaboration1GachaPanel>> gachaPanels;
    Ref<CapsuleAnimation> capsule;
    Ref<EventCollaboration1MissionListItem> missionListItemPrefab;
    Ref<ScrollRect> missionScrollrect;
    Ref<Text> noMissionText;
    Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, EventCollaboration1MissionListItem> missionListItemList;
    std::map<int, std::vector<Client::QuantitativeItem>> missionRewardsList;
    // Empty until the first successful load, which LoadData uses to tell a first load from a later
    // one. The test draw also searches it for an open gacha.
    Gachas gachas;
    int ownedResources = 0;
    EventTimer timer;
    Foundation::ActionSlot acting;
    Reading reading;
    RequestNumber loads;
    bool isEventEnded = false;
};

namespace {

// The mission, gacha and prize list requests use this constant; the EventDetail passed to the
// screen supplies only the analytics type and the end date. The stored setting read in
// OnRollGachaPressed has the same number written out in its key.
constexpr int EventId = 35;

// Sets nothing but an end date three days ahead, enough for the timer to have time left in the
// example.
EventDetail MakeRunningEvent() {
    EventDetail event;
    event.set_end_date((DateTime::UtcNow() + TimeSpan::FromDays(3)).Ticks());
    return event;
}

/// The first machine takes the odd gachas.
std::size_t MachineOf(int gachaEventId) { return gachaEventId % 2 == 0 ? 1 : 0; }

}  // namespace

FOUNDATION_MENU("eventcollaboration1missiongacha", EventCollaboration1MissionGachaController);
FOUNDATION_EXAMPLE(EventCollaboration1MissionGachaController, MakeRunningEvent());
ENGINE_SHEET(
    EventCollaboration1MissionGachaController,
    "(backButton #title'@header_eventcollaboration1missiongacha' _ rollTestButton'@eventcollab1_test' "
    "[eventTimer] [resourceText]) / "
    "([#'@eventcollab1_missionlist' / missionScrollrect:1+noMissionText'@eventcollab1_nomissionavailable']:800 "
    "((gachaPanels0 gachaPanels1)+(_ _))):1");

void EventCollaboration1MissionGachaController::Fields(FieldList& f) {
    constexpr int Machines = 2;
    MenuController::Fields(f);
    f("backButton", backButton).Child<EventTitle>("title")("eventTimer", eventTimer)("resourceText", resourceText);
    f("rollTestButton", rollTestButton)("missionScrollrect", missionScrollrect)("noMissionText", noMissionText);
    f("gachaPanels", gachaPanels, Machines).Template("missionListItemPrefab", missionListItemPrefab);
    f("capsule", capsule)("loadingIndicator", loadingIndicator);
}

// Panel indexes start at 0 and looks at 1, so the two panels get looks 1 and 2.
void EventCollaboration1MissionGachaController::CompletePlainly() {
    AddScenery(GetObject(), "Counter");
    for (std::size_t i = 0; i < gachaPanels.size(); ++i) gachaPanels[i]->SetPlainLook(int(i) + 1);
}

// Connects everything once and leaves the optional parts hidden: the machines, the test button and
// the text for an empty mission list appear only when a load or the timer calls for them.
void EventCollaboration1MissionGachaController::OnAwake() {
    resourceText->SetSprites({LoadTokenSprite(GachaToken)});
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    acting.Add(*this, rollTestButton, &EventCollaboration1MissionGachaController::OnRollTestPressed);
    for (const auto& panel : gachaPanels) {
        panel->GetObject().SetActive(false);  // until the gacha is known
        // The inner lambda refers to the handler's own gacha and count, so it must be called
        // before the handler returns. OnRollGachaPressed takes both by value and keeps its copies
        // across its waits.
        panel->RollGacha.Add(
            this, [this](int gacha, int count) { acting.Run([&] { return OnRollGachaPressed(gacha, count); }); });
        acting.JoinAll(*panel);
        panel->ShowPrizeList.Add(this, [this](int gacha) {
            // The prize list isn't tied to an action of its own, so it asks the slot itself and
            // stays shut during a claim or a draw.
            if (!acting.IsBusy()) MenuManager::Show("eventcollaboration1gacharewards", {EventId, gacha});
        });
    }
    missionListItemList.SetUp(missionListItemPrefab, &missionScrollrect->GetContent()->GetObject(),
                              [this](EventCollaboration1MissionListItem& row) {
                                  // The row passes its mission's id, so the handler depends on no
                                  // position and stays right when rows are reordered.
                                  row.ClaimClicked.Add(this, [this](int mission) {
                                      acting.Run([&] { return OnMissionClaimPressed(mission); });
                                  });
                                  acting.JoinAll(row);
                              });
    // The flag outlasts this handler: ShowMissions keeps the list hidden while it is set, and the
    // next LoadData looks for a following event.
    timer.Ended.Add(this, [this] {
        isEventEnded = true;
        missionScrollrect->GetObject().SetActive(false);
        noMissionText->GetObject().SetActive(true);
    });
    rollTestButton->Hide();
    noMissionText->GetObject().SetActive(false);
}

void EventCollaboration1MissionGachaController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Without an EventDetail the timer isn't started here, but the load still runs.
    if (data.Is<EventDetail>(0)) ShowEvent(data.Get<EventDetail>(0));
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventCollaboration1MissionGachaController::ShowEvent(const EventDetail& event) {
    DataCollection::SetEventType(GetEventParameterValue(event, "type"), "");
    // Cleared before the timer starts. The other way round, an end raised during Start, as for a
    // date already past, would be wiped out.
    isEventEnded = false;
    timer.Start(eventTimer, DateTime(event.end_date()), "event_eventtimeends");
}

void EventCollaboration1MissionGachaController::OnClosed(const std::string&) {
    // Comes first, so a load still waiting finds itself outdated and doesn't put rows back after
    // they are cleared.
    loads.Drop();
    timer.Stop();
    capsule->Stop();
    missionListItemList.Clear();
    for (const auto& panel : gachaPanels) panel->ClosePanel();
}

// ---- What there is ----

Task<> EventCollaboration1MissionGachaController::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !gachas);
    // After the timer has run out, a current event of the same kind restarts the timer and clears
    // the flag. If none is found, the flag stays and the missions remain hidden, while the rest is
    // still loaded.
    if (isEventEnded) {
        const auto next = co_await FindCurrentEvent("collaboration1");
        if (!load.IsLatest()) co_return;
        if (IsCurrent(next)) ShowEvent(*next);
    }
    // The five requests run side by side, so the wait is about as long as the slowest one rather
    // than their sum.
    const auto [owned, missions, rewards, newGachas, isTester] =
        co_await WhenAll(CountTokens(GachaToken), GetEventMissionV2(EventId, false), GetEventMissionRewardsV2(EventId),
                         GetEventGacha(EventId), GetTesterStatus());
    // All or nothing: if one of the four answers is missing or a newer load has begun, the screen
    // keeps its earlier content, and token count, missions and machines never come from different
    // reads. The tester status isn't part of the test.
    if (!owned || !missions || !rewards || !newGachas || !load.IsLatest()) co_return;
    ownedResources = *owned;
    resourceText->SetText(Format("<sprite index=0> {0}", ownedResources));
    gachas = newGachas;
    ShowMissions(*missions, *rewards);
    ShowGachas();
    reading.End();
    rollTestButton->GetObject().SetActive(isTester);
}

// Rebuilds the reward map first, because each row takes its amount from it and a later claim shows
// its reward from it.
void EventCollaboration1MissionGachaController::ShowMissions(const EventModel::EventMissionResult& missions,
                                                             const EventModel::EventMissionRewardResult& rewards) {
    missionRewardsList.clear();
    for (const auto& reward : rewards.rewards()) {
        auto items = ToItems(reward.reward_items());
        // One item per mission is kept, the first, since the row has room for a single quantity. A
        // mission listing 5 tokens and then something else keeps the 5 tokens.
        if (items.size() > 1) items.resize(1);
        missionRewardsList[reward.mission_id()] = std::move(items);
    }
    int count = 0;
    for (const auto& mission : missions.mission_list()) {
        // The lookup adds an empty list for a mission without rewards, which gives the row a
        // quantity of 0.
        const auto& reward = missionRewardsList[mission.event_mission_id()];
        // The mission's id is the key and the counter only the position, so a row stays with its
        // mission when the order changes.
        missionListItemList.Place(mission.event_mission_id(), count++)
            ->SetData(mission, reward.empty() ? 0 : reward.front().qty);
    }
    missionListItemList.Trim(std::size_t(count));
    const bool hasMissions = count > 0 && !isEventEnded;
    missionScrollrect->GetObject().SetActive(hasMissions);
    noMissionText->GetObject().SetActive(!hasMissions);
}

// Machines without a gacha are hidden; the others get the chosen gacha and the token count, so
// ownedResources must be set before this is called.
void EventCollaboration1MissionGachaController::ShowGachas() {
    // These point into `gachas`, which keeps the items alive; they aren't stored beyond this call.
    std::vector<const EventModel::EventGachaItem*> chosen(gachaPanels.size());
    for (const auto& gacha : gachas->gacha_list()) {
        const std::size_t machine = MachineOf(gacha.gacha_shop_id());
        if (machine >= chosen.size()) continue;
        // "Last" means last in the list, not latest by date. If gachas 1 and 3 have begun and 5
        // hasn't, the first machine takes 1, replaces it with 3 and passes over 5. If none has
        // begun, 1 stays.
        if (!chosen[machine] || DateTime(gacha.start_date()) <= DateTime::UtcNow()) chosen[machine] = &gacha;
    }
    for (std::size_t i = 0; i < chosen.size(); ++i) {
        gachaPanels[i]->GetObject().SetActive(chosen[i]);
        if (chosen[i]) gachaPanels[i]->SetData(*chosen[i], ownedResources);
    }
}

// A failed claim leaves without refreshing balances or showing a reward.
Task<> EventCollaboration1MissionGachaController::OnMissionClaimPressed(int missionId) {
    if (!co_await loadingIndicator->During(ClaimEventMissionV2(EventId, missionId))) {
        co_return co_await reading.Ended();
    }
    RefreshGranted(missionRewardsList[missionId], DataCollection::ClearEventMission);
    // The new read starts before the reward popup is awaited, so both go on together and the list
    // can be up to date when the popup closes. It is awaited last, which keeps this action running
    // until then.
    const auto known = reading.Again();
    co_await ShowRewards(missionRewardsList[missionId], DataCollection::ClearEventMission);
    co_await known;
}

// ---- Draws ----

Task<> EventCollaboration1MissionGachaController::OnRollGachaPressed(int gachaEventId, int count) {
    // A stored 1 skips the question. Otherwise the draw goes on only if the popup answers 1, and
    // any other answer leaves before a token is spent.
    if (StoredSettings().GetInt("EventSkipGachaConfirmation35") != 1) {
        // Both placeholders get the number of draws: for 10 draws, amount and count both read 10.
        const std::string question =
            Fill(GetLocalizedValue("eventcollab1_gacharollconfirmation"), {{"|amount|", count}, {"|count|", count}});
        if (co_await MenuManager::ShowPopup<int>("eventcollaboration1gachaconfirmation", {question}) != 1) co_return;
    }
    co_await RollGacha(gachaEventId, count, false);
}

Task<> EventCollaboration1MissionGachaController::OnRollTestPressed() {
    if (co_await AskConfirmation("Try the machine animation ?") != 1) co_return;
    // Used when nothing is loaded or no gacha is open. As 1 is odd, the first machine then plays
    // the animation.
    int gachaEventId = 1;
    if (gachas) {
        const DateTime now = DateTime::UtcNow();
        const auto open = std::ranges::find_if(gachas->gacha_list(), [now](const EventModel::EventGachaItem& gacha) {
            // The start counts as open and the end doesn't: a gacha from 10:00 to 12:00 is found
            // at 10:00 but not at 12:00.
            return DateTime(gacha.start_date()) <= now && now < DateTime(gacha.end_date());
        });
        if (open != gachas->gacha_list().end()) gachaEventId = open->gacha_shop_id();
    }
    co_await RollGacha(gachaEventId, 1, true);
}

// A real draw pays first and plays afterwards, so the animation never runs for a draw that failed.
// A test skips the request and the token count, and its result popup opens with an empty list.
Task<> EventCollaboration1MissionGachaController::RollGacha(int gachaEventId, int count, bool isTesting) {
    const char* const source = DataCollection::EventItemExchange;
    const auto showing = GetShowing();
    // Held from before the request until the capsule has played, so that balances don't give the
    // result away. Being optional, it can be released early by reset; when the draw fails, leaving
    // the function releases it.
    std::optional<HeldBalances> untilTheCapsuleIsOpen(std::in_place);
    std::vector<QuantitativeItem> rewards, bonuses;
    if (!isTesting) {
        // Lives only inside this block, so the indicator is gone before the machine starts to
        // move.
        const auto busy = loadingIndicator->Begin();
        const auto plays = co_await PlayEventGacha(EventId, gachaEventId, count);
        if (!plays) co_return co_await reading.Ended();
        // Counts the plays that came back, not the number asked for.
        DataCollection::UseToken(int(GachaToken), int(plays->size()), source);
        for (const auto& play : *plays) {
            for (const QuantitativeItem& item : ToItems(play.item())) {
                // Exchange tokens are set apart from the prizes: the others go to the result
                // popup, these to a reward popup after it. Three prizes and one exchange token
                // give both popups; without the token there is only the first.
                const bool isBonus = item.itemType == ItemType::Item && item.itemId == int(ExchangeToken);
                (isBonus ? bonuses : rewards).push_back(item);
            }
        }
    }
    const std::size_t machine = MachineOf(gachaEventId);
    // Closing the screen skips what is left of the animations but not the popups below, because
    // the prizes have already been drawn and the player still has to see them.
    if (machine < gachaPanels.size() && !showing.IsCanceled()) co_await gachaPanels[machine]->RunAnimation(showing);
    if (!showing.IsCanceled()) co_await capsule->Play(showing);
    untilTheCapsuleIsOpen.reset();
    co_await MenuManager::ShowPopup<int>("eventcollaboration1gacharesult", {rewards, source});
    if (!bonuses.empty()) co_await ShowRewards(std::move(bonuses), source);
    // The draw has changed the tokens, so the count and the machines are read again before the
    // action ends.
    co_await reading.Again();
}

}  // namespace Menu::Events

// `EventType5GachaController`: the main screen of the event with the charms. Missions give tickets, tickets draw parts,
// and a log lists what was won.
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/EventMissions.h"
#include "client/session/EventShops.h"
#include "client/session/Granted.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventTitle.h"
#include "menu/events/combination/Charms.h"
#include "menu/events/combination/EventType5Confirmations.h"
#include "menu/events/combination/EventType5KsaPartItem.h"
#include "menu/events/combination/EventType5LogListItem.h"
#include "menu/events/combination/EventType5MissionListItem.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// Runs the event's main screen, where tickets are spent on draws and missions are claimed or
// renewed. LoadData, started through reading, finds the event first, then the shop ids that later
// requests depend on, and then fills tickets, parts and log alongside the missions. A draw, claim
// or reset goes through acting and, when it succeeds, asks reading for another load. Each load
// holds a number from loads, and a load that is no longer the latest leaves the lists as they are.
class EventType5GachaController : public Foundation::MenuController,
                                  public Foundation::IBackOverride,
                                  public IPlainScreen {
public:
    void Back(const std::string& path) override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    // Drops the running load, so a late reply doesn't fill a hidden screen. OnUnhidden starts a
    // new one.
    void OnHidden(const std::string& path) override {
        loads.Drop();
        ksatriyaDisplay->Hide();
    }
    void OnClosing(const std::string& path) override { comic->Stop(); }
    void OnClosed(const std::string& path) override;

private:
    // The flag reaches only the mission request; the other requests don't get it.
    Task<> LoadData(bool forceMissions);
    /// False when there is no such event now.
    Task<bool> FindEvent();
    Task<> PlayComic(bool isReplay);

    // ---- Drawing ----
    /// False while something isn't known. What could be read is shown.
    Task<bool> UpdateEventItemData(RequestNumber::Request load);
    void ShowTickets(int count);
    Task<> OnGachaClicked();

    // ---- Missions ----
    Task<bool> UpdateEventMission(RequestNumber::Request load, bool forceUpdate);
    Task<> OnClaim(int missionId);
    Task<> OnResetClicked();

    Ref<Foundation::Button> backButton, guideButton, combineButton, gachaButton, resetButton, replayButton;
    Ref<Text> eventTimer, gachaTimer, ticketText, noMissionText, noLogText;
    Ref<Image> ticketIcon;
    Ref<KsatriyaDisplay> ksatriyaDisplay;
    std::vector<Ref<EventType5KsaPartItem>> partItems;
    Ref<ScrollRect> missionScrollRect, logScrollRect;
    Ref<EventType5MissionListItem> missionItem;
    Ref<EventType5LogListItem> logItem;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<EventComic> comic;
    // Bound in Fields like the widgets, so the layout can switch the comic off, and the replay
    // button with it.
    bool isComicAvailable = true;

    // Set by FindEvent alone. The action handlers use it unchecked, which works because their
    // buttons stay off until a load has found the event.
    Found<EventDetail> eventDetail;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    // 0 until loaded. A gachaShopId of 0 also tells LoadData that this is the first load.
    int reqCombiShopId = 0, gachaShopId = 0;
    DateTime gachaEndDate;
    Foundation::Countdown eventCountdown, gachaCountdown;
    Foundation::KeyedRows<int, EventType5MissionListItem> missionItemsList;
    Foundation::KeyedRows<int, EventType5LogListItem> logItemsList;
    // The first reward item by mission id. It is kept between loads, so a claim can show its
    // reward without another request, and a failed read doesn't lose what was known.
    std::map<int, Client::QuantitativeItem> missionRewardsList;
    /// Only one draw, claim or reset runs at a time.
    Foundation::ActionSlot acting;
    Reading reading;
    RequestNumber loads;
};

FOUNDATION_MENU("eventtype5gacha", EventType5GachaController);
ENGINE_SHEET(
    EventType5GachaController,
    "(backButton #title'@header_eventtype5gacha' _ eventTimer replayButton'@eventmission_replay' guideButton) / "
    "(((rays+ksatriyaDisplay):1 / {partItems} / (_ ticketIcon:64 ticketText gachaTimer _) / "
    "(combineButton'@eventtype5_combinescreen':1 gachaButton'0'!:1)):900 "
    "([(#'@eventtype5_missions' _ resetButton'@eventtype5_reset') / missionScrollRect:1+noMissionText"
    "'@eventtype5_nomission']:3 / [#'@eventtype5_log' / logScrollRect:1+noLogText'@eventtype5_nolog']:2):1):1");

void EventType5GachaController::Fields(FieldList& f) {
    // The number of part slots on the screen. UpdateEventItemData fills at most this many and
    // hides those without a part.
    constexpr int Parts = 4;
    MenuController::Fields(f);
    f.Child<SunRays>("rays");  // behind all others
    f("backButton", backButton).Child<EventTitle>("title")("guideButton", guideButton)("replayButton", replayButton);
    f("eventTimer", eventTimer)("gachaTimer", gachaTimer)("ticketIcon", ticketIcon)("ticketText", ticketText);
    f("ksatriyaDisplay", ksatriyaDisplay)("partItems", partItems, Parts);
    f("combineButton", combineButton)("gachaButton", gachaButton)("resetButton", resetButton);
    f("missionScrollRect", missionScrollRect)("noMissionText", noMissionText);
    f("logScrollRect", logScrollRect)("noLogText", noLogText)("loadingIndicator", loadingIndicator);
    f("comic", comic)("isComicAvailable", isComicAvailable);
    f.Template("missionItem", missionItem).Template("logItem", logItem);
}

void EventType5GachaController::OnAwake() {
    // Combine and replay come back in LoadData, the draw button in ShowTickets and the reset
    // button in UpdateEventMission.
    for (const auto& button : {combineButton, replayButton, gachaButton, resetButton}) {
        button->DisableInput();  // until the event is known
    }
    // Wraps the buttons that lead elsewhere, so the player can't leave through them in the middle
    // of a draw, claim or reset. The action is copied into the handler because it runs long after
    // OnAwake has returned.
    const auto whenFree = [this](const Ref<Foundation::Button>& button, auto act) {
        button->ButtonUp.Add(this, [this, act] {
            if (!acting.IsBusy()) act();
        });
    };
    whenFree(backButton, [this] { MenuManager::Close(GetPath()); });
    // Both values are read at the click, so the other screen gets what the latest load found.
    whenFree(combineButton, [this] { MenuManager::Show("eventtype5combine", {eventDetail, reqCombiShopId}); });
    whenFree(guideButton, [] { MenuManager::Show("eventtype5guide"); });
    whenFree(replayButton, [this] { Forget(PlayComic(true)); });
    replayButton->GetObject().SetActive(isComicAvailable);
    acting.Add(*this, gachaButton, &EventType5GachaController::OnGachaClicked);
    acting.Add(*this, resetButton, &EventType5GachaController::OnResetClicked);
    // Hidden until a load has counted the entries, as an empty list isn't known to be empty yet.
    for (const auto& claim : {noMissionText, noLogText}) claim->GetObject().SetActive(false);
    for (const auto& item : partItems) item->GetObject().SetActive(false);

    const SpriteRef ticket = ClientResourceManager::LoadItemSprite(int(DrawTicket), ItemType::Item);
    ticketIcon->SetSprite(ticket);
    if (auto* label = gachaButton->FindBelow<Text>(true)) {
        // The label gets this one sprite, which is why its tag uses index 0.
        label->SetSprites({ticket});
        label->SetText("<sprite index=0> " + GetLocalizedValue("eventtype5_rollgachabutton"));
    }
    missionItemsList.SetUp(
        missionItem, &missionScrollRect->GetContent()->GetObject(), [this](EventType5MissionListItem& row) {
            // One handler serves whichever mission the row shows, since the id comes with the
            // event.
            row.ClaimEvent.Add(this, [this](int id) { acting.Run([=, this] { return OnClaim(id); }); });
            acting.JoinAll(row);
        });
    logItemsList.SetUp(logItem, &logScrollRect->GetContent()->GetObject());
}

void EventType5GachaController::OnShow(const std::string&, const Foundation::ScreenData&) {
    for (const auto& list : {missionScrollRect, logScrollRect}) list->GetContent()->SetAnchoredPosition({});
    reading.Begin(GetShowing(), [this] { return LoadData(false); });
}

void EventType5GachaController::OnUnhidden(const std::string&) {
    ksatriyaDisplay->Unhide();
    // IsAsked is read inside the lambda, so it is decided again at each load whether the missions
    // are forced. OnShow never forces them.
    reading.Begin(GetShowing(), [this] { return LoadData(reading.IsAsked()); });
}

void EventType5GachaController::OnClosed(const std::string&) {
    loads.Drop();
    eventCountdown.Stop();
    gachaCountdown.Stop();
    ksatriyaDisplay->Close();
}

void EventType5GachaController::Back(const std::string& path) {
    // While the comic plays, going back does nothing.
    if (!comic->IsPlaying()) MenuManager::Close(path);
}

// ---- The event ----

Task<> EventType5GachaController::LoadData(bool forceMissions) {
    const auto load = loads.Next();
    // The sign appears on the first load or when the load was asked for. Other refreshes leave the
    // old content in view without it.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || gachaShopId == 0);
    const bool isOn = co_await FindEvent();
    for (const auto& button : {combineButton, replayButton}) button->SetTakesInput(isOn);
    if (!isOn || !load.IsLatest()) co_return;
    // Not awaited, so the data loads behind the comic. It returns at once when this hero's comic
    // was already seen.
    Forget(PlayComic(false));
    const int eventId = eventDetail->event_id();
    // Has to finish before the next pair of requests, because the part details are looked up by
    // reqCombiShopId.
    const auto [shop, gacha] =
        co_await WhenAll(SessionData::GetEventCombinationReqInfo(eventId), SessionData::GetEventGacha(eventId));
    if (!shop || !gacha || !load.IsLatest()) co_return;
    reqCombiShopId = shop->shoplist().empty() ? 0 : shop->shoplist(0).shopid();
    // An empty list leaves the earlier id and end date in place.
    if (!gacha->gacha_list().empty()) {
        gachaShopId = gacha->gacha_list(0).gacha_shop_id();
        gachaEndDate = DateTime(gacha->gacha_list(0).end_date());
    }
    ShowPeriod(gachaCountdown, gachaTimer, gachaEndDate, "eventtype5_gachatimelimit");
    // Both run under this load's number, so a newer load stops both from writing.
    const auto [areThingsKnown, areMissionsKnown] =
        co_await WhenAll(UpdateEventItemData(load), UpdateEventMission(load, forceMissions));
    // If either part is incomplete, what could be read stays visible, but the reading isn't marked
    // as ended.
    if (areThingsKnown && areMissionsKnown) reading.End();
}

Task<bool> EventType5GachaController::FindEvent() {
    // An event that is still current is kept, which saves the search on later loads.
    if (!IsCurrent(eventDetail)) eventDetail = co_await FindCharmsEvent();
    if (!eventDetail) {
        // Not knowing differs from knowing there is none. The first changes nothing on screen; the
        // second shows that the time is over and ends the reading, as there is nothing more to
        // load.
        if (eventDetail.IsUnknown()) co_return false;
        eventTimer->SetText(GetLocalizedValue("event_timeends"));
        reading.End();
        co_return false;
    }
    currentKsatriyaId = Game::KsatriyaId(GetEventNumber(*eventDetail, "ksatriya_id"));
    ShowPeriod(eventCountdown, eventTimer, DateTime(eventDetail->end_date()), "event_timelimit");
    TrackEvent(*eventDetail);
    ksatriyaDisplay->Show(currentKsatriyaId);
    co_return true;
}

Task<> EventType5GachaController::PlayComic(bool isReplay) {
    // The key contains the hero, so having seen one hero's comic doesn't suppress another's.
    const std::string key = "EventKsatriyaGachaEvent_" + TextOf(currentKsatriyaId);
    // A replay skips the check for having been seen, but not the one for availability.
    if (!isComicAvailable || (!isReplay && EventComic::WasSeen(key))) co_return;
    co_await comic->Play({.key = key,
                          .music = std::string(AudioEvent::Menu::EventType5::ComicBGM),
                          .sound = std::string(AudioEvent::Menu::EventType5::Comic),
                          .land = "Drought",
                          .hero = EventComic::LoadTeller(currentKsatriyaId),
                          .words = GetLocalizedValue("eventtype5_story")});
}

// ---- Drawing ----

Task<bool> EventType5GachaController::UpdateEventItemData(RequestNumber::Request load) {
    const int eventId = eventDetail->event_id();
    const auto [inventory, parts, log] =
        co_await WhenAll(SessionData::GetInventoryItemData(false),
                         SessionData::GetEventCombinationReqDetail(eventId, reqCombiShopId, false),
                         SessionData::GetEventCombinationLog(eventId));
    if (!load.IsLatest()) co_return false;

    // Both are needed together, since a part is shown with the number the player owns. The log is
    // handled apart, so it can appear even when these fail.
    if (inventory && parts) {
        const OwnedThings owned = CountThings(*inventory);
        ShowTickets(CountOf(owned, int(DrawTicket)));
        // Walks the slots and not the reply: with 4 slots and 3 parts, the last lookup finds
        // nothing and that slot is hidden.
        for (std::size_t i = 0; i < partItems.size(); ++i) {
            const auto* entry = AtOrNone(parts->shopitemlist(), int(i));
            partItems[i]->GetObject().SetActive(entry);
            if (entry) partItems[i]->SetData(*entry, CountOf(owned, entry->partid()), false);
        }
    }
    if (log) {
        int count = 0;
        for (const auto& entry : log->evenlog()) {
            // Entries are keyed by their position, so a row simply takes whatever entry now stands
            // at its place.
            logItemsList.Place(count, count)->SetData(entry, currentKsatriyaId);
            ++count;
        }
        logItemsList.Trim(std::size_t(count));
        noLogText->GetObject().SetActive(count == 0);
    }
    co_return bool(inventory) && bool(parts) && bool(log);
}

void EventType5GachaController::ShowTickets(int count) {
    ticketText->SetText(std::to_string(count));
    // Needs at least one ticket and a draw period that hasn't passed; the end moment itself still
    // counts. LoadData therefore has to set gachaEndDate before tickets are shown.
    gachaButton->SetTakesInput(count > 0 && DateTime::UtcNow() <= gachaEndDate);
}

Task<> EventType5GachaController::OnGachaClicked() {
    const auto drawn =
        co_await loadingIndicator->During(SessionData::PlayEventGacha(eventDetail->event_id(), gachaShopId, 1));
    if (!drawn) co_return co_await reading.Ended();
    // Reported only after the draw succeeded, so a failed one isn't counted as a spent ticket.
    DataCollection::UseToken(DrawTicket, 1, DataCollection::EventItemExchange);
    std::vector<QuantitativeItem> prizes;
    for (const auto& result : *drawn) {
        // Joins the items of the results into one list: results with 1 and 3 items are shown as 4
        // prizes.
        for (const QuantitativeItem& item : ToItems(result.item())) prizes.push_back(item);
    }
    co_await ShowBoxOpening(BoxAnimationType::Common);
    const auto known = reading.Again();  // the log tells what was in the box
    co_await ShowRewards(std::move(prizes), "");
    // Keeps acting busy until the reload is through, so the next draw is decided on the new ticket
    // count.
    co_await known;
}

// ---- Missions ----

Task<bool> EventType5GachaController::UpdateEventMission(RequestNumber::Request load, bool forceUpdate) {
    const int eventId = eventDetail->event_id();
    // Missions and their rewards are separate replies, joined below by mission id.
    const auto [missions, rewards] = co_await WhenAll(SessionData::GetEventMissionV2(eventId, forceUpdate),
                                                      SessionData::GetEventMissionRewardsV2(eventId));
    if (!load.IsLatest()) co_return false;
    // Stored before the missions are checked, so the rewards are kept even when the mission list
    // is missing. A mission without items gets no entry.
    if (rewards) {
        for (const auto& reward : rewards->rewards()) {
            const auto items = ToItems(reward.reward_items());
            if (!items.empty()) missionRewardsList[reward.mission_id()] = items.front();
        }
    }
    if (!missions) co_return false;
    int count = 0;
    for (const auto& mission : missions->mission_list()) {
        const int id = mission.event_mission_id();
        const auto row = missionItemsList.Place(id, count++);
        row->UpdateData(mission);
        const auto reward = missionRewardsList.find(id);
        // A mission whose reward isn't known still gets its row, just without a reward.
        if (reward != missionRewardsList.end()) row->ShowReward(reward->second.itemType, reward->second.itemId);
    }
    missionItemsList.Trim(std::size_t(count));
    noMissionText->GetObject().SetActive(count == 0);
    // New missions are offered when at most one is left: 0 or 1 turns the button on, 2 turns it
    // off.
    resetButton->SetTakesInput(count <= 1);
    // Without rewards the list is shown but counts as incomplete, so LoadData doesn't end the
    // reading.
    co_return bool(rewards);
}

Task<> EventType5GachaController::OnClaim(int missionId) {
    if (!co_await loadingIndicator->During(SessionData::ClaimEventMissionV2(eventDetail->event_id(), missionId))) {
        co_return co_await reading.Ended();
    }
    std::vector<QuantitativeItem> rewards;
    // The claim's answer is used only as success or failure, so the item comes from the map. If it
    // isn't there, the list stays empty.
    const auto reward = missionRewardsList.find(missionId);
    if (reward != missionRewardsList.end()) rewards.push_back(reward->second);
    SessionData::RefreshGranted(rewards, DataCollection::ClearEventMission);
    const auto known = reading.Again();
    co_await ShowRewards(std::move(rewards), DataCollection::ClearEventMission);
    co_await known;
}

Task<> EventType5GachaController::OnResetClicked() {
    const int eventId = eventDetail->event_id();
    // The price is fetched at each click, so the question shows the current one.
    const auto price = co_await loadingIndicator->During(SessionData::GetResetMissionInfo(eventId));
    // The question is asked only when the price is known. A refusal ends here without a reset or a
    // reload.
    if (!price || co_await AskMissionReset(Services::CurrencyType(price->currencytype()), price->currentprice()) != 1)
        co_return;
    if (!co_await loadingIndicator->During(SessionData::ResetMission(eventId))) co_return co_await reading.Ended();
    ShowNotification(GetLocalizedValue("eventtype5_resetsuccess"));
    // Awaited, so acting stays taken until the reading of the new missions is done.
    co_await reading.Again();
}

}  // namespace Menu::Events

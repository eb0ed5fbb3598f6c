// `EventType5CombineController`: the screen where the event's parts are combined into charms, and the charms into its
// hero.
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/EventShops.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/EventTitle.h"
#include "menu/events/combination/Charms.h"
#include "menu/events/combination/EventType5Confirmations.h"
#include "menu/events/combination/EventType5KsaPartItem.h"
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

// Loads the event, its shops and the inventory step by step, and lets the player combine, buy and
// claim. OnShow and OnUnhidden begin a reading that runs ReloadData, which finds the event, the
// shop ids and the hero's offer; UpdateEventItemData then fills the rows and decides about
// claimButton. The three actions run through `acting` and ask for a new reading once they succeed.
// Each load takes a number from `loads` and gives up after a wait if it is no longer the latest.
class EventType5CombineController : public Foundation::MenuController,
                                    public Foundation::IBackOverride,
                                    public IPlainScreen {
public:
    void Back(const std::string& path) override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnHidden(const std::string& path) override {
        // A load that is still waiting is no longer the latest after this, so it can't write to
        // the hidden screen. OnUnhidden begins a new one.
        loads.Drop();
        ksatriyaDisplay->Hide();
    }
    void OnClosing(const std::string& path) override { comic->Stop(); }
    void OnClosed(const std::string& path) override;

private:
    Task<> ReloadData();
    void ShowEvent();
    void ShowEnd();
    Task<> UpdateEventItemData(RequestNumber::Request load);
    /// The offer for the hero, or none.
    const EventModel::EventCombinationShopDetailItem* GetOffer() const;

    Task<> OnCombineClicked(int shopItemId);
    Task<> OnShopClicked();
    Task<> OnClaimClicked();
    Task<> Celebrate(Game::KsatriyaId won);

    Ref<Foundation::Button> backButton, guideButton, claimButton, previewButton, shareButton, exchangeButton;
    Ref<Text> eventTimer, combineTimer, descriptionText;
    Ref<KsatriyaDisplay> ksatriyaDisplay;
    std::vector<Ref<EventType5KsaPartItem>> partItems;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<EventComic> comic;

    Found<EventDetail> eventDetail;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    // reqCombiShopId is the shop whose items tell how charms are made from parts; 0 means not
    // known yet. heroShopId is the shop with the offer for the hero.
    int reqCombiShopId = 0, heroShopId = 0;
    /// The shop in which parts are combined and the last charm is sold, and its currency.
    int currencyShopId = 0, currency = 0;
    // The end of the hero's shop, which is read separately from the end of the event. It limits
    // claiming.
    DateTime combineEndDate;
    // Empty until a load has got as far as the offer. GetOffer reads from it, and ReloadData takes
    // its absence as a first load.
    Found<EventModel::EventCombinationShopDetailResult> reqKsaDetail;
    Foundation::Countdown eventCountdown, combineCountdown;
    Foundation::ActionSlot acting;
    Reading reading;
    RequestNumber loads;
};

FOUNDATION_MENU("eventtype5combine", EventType5CombineController);
ENGINE_SHEET(EventType5CombineController,
             "(backButton #title'@header_eventtype5combine' _ eventTimer guideButton) / "
             "((rays+ksatriyaDisplay):620 (_ / [descriptionText / combineTimer / _:12 / {partItems}] / _ / "
             "(previewButton'@eventtype5_preview':1 exchangeButton'@eventtype5_exchange':1 "
             "shareButton'@eventtype5_share':1) / (claimButton!+_:88)):1):1");

void EventType5CombineController::Fields(FieldList& f) {
    // The number of rows. UpdateEventItemData hides those for which the offer has no requirement.
    constexpr int Things = 5;
    MenuController::Fields(f);
    f.Child<SunRays>("rays");  // behind all others
    f("backButton", backButton).Child<EventTitle>("title")("guideButton", guideButton)("eventTimer", eventTimer);
    f("ksatriyaDisplay", ksatriyaDisplay)("partItems", partItems, Things);
    f("combineTimer", combineTimer)("descriptionText", descriptionText)("claimButton", claimButton);
    f("previewButton", previewButton)("shareButton", shareButton)("exchangeButton", exchangeButton);
    f("loadingIndicator", loadingIndicator)("comic", comic);
}

void EventType5CombineController::OnAwake() {
    const auto open = [this](const Ref<Foundation::Button>& button, const char* route) {
        // The handler dereferences eventDetail when clicked, not when added, so these buttons must
        // not take input before ShowEvent has run.
        button->ButtonUp.Add(this, [this, route] { MenuManager::Show(route, {int(eventDetail->event_id())}); });
    };
    open(guideButton, "eventtype5guide");
    open(shareButton, "eventtype5share");
    open(exchangeButton, "eventtype5exchange");
    previewButton->ButtonUp.Add(this, [this] { MenuManager::Show("ksatriyadetail", {currentKsatriyaId, true}); });
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    for (const auto& button : {guideButton, previewButton, shareButton, exchangeButton}) {
        button->DisableInput();  // until the event is known
    }
    acting.Add(*this, claimButton, &EventType5CombineController::OnClaimClicked);
    for (const auto& item : partItems) {
        item->GetObject().SetActive(false);  // until its data are loaded
        item->CombineEvent.Add(this, [this](int id) { acting.Run([=, this] { return OnCombineClicked(id); }); });
        item->ShopEvent.Add(this, [this] { acting.Run([this] { return OnShopClicked(); }); });
        // The rows join the same slot as claimButton, so combining, buying and claiming are
        // handled together.
        acting.JoinAll(*item);
    }
}

void EventType5CombineController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Both values may be missing: ReloadData looks for the event if it has none, and asks for the
    // shop if its id is 0.
    eventDetail = data.GetOr(0, Found<EventDetail>());
    reqCombiShopId = data.GetOr(1, 0);
    // Stays off until UpdateEventItemData has compared the inventory with the offer.
    claimButton->DisableInput();
    claimButton->GetObject().SetActive(bool(eventDetail));  // its text has the hero's name
    reading.Begin(GetShowing(), [this] { return ReloadData(); });
}

void EventType5CombineController::OnUnhidden(const std::string&) {
    ksatriyaDisplay->Unhide();
    reading.Begin(GetShowing(), [this] { return ReloadData(); });
}

// Hiding the screen leaves the countdowns running, so closing has to stop them.
void EventType5CombineController::OnClosed(const std::string&) {
    loads.Drop();
    eventCountdown.Stop();
    combineCountdown.Stop();
    ksatriyaDisplay->Close();
}

void EventType5CombineController::Back(const std::string& path) {
    // Going back does nothing while the comic plays.
    if (!comic->IsPlaying()) MenuManager::Close(path);
}

// ---- The event ----

Task<> EventType5CombineController::ReloadData() {
    // Makes all earlier loads outdated. IsLatest is asked again after the waits below, because a
    // newer load or Drop may have come in between.
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !reqKsaDetail);
    // An event from the caller or an earlier load is kept as long as it is current, which saves
    // the search.
    if (!IsCurrent(eventDetail)) eventDetail = co_await FindCharmsEvent();
    // Unknown means that the search gave no answer, so the screen stays as it is and the reading
    // isn't ended. A known absence of the event is a full answer and goes on to ShowEnd.
    if (eventDetail.IsUnknown() || !load.IsLatest()) co_return;
    if (!eventDetail) {
        ShowEnd();
        co_return reading.End();
    }
    ShowEvent();

    const int eventId = eventDetail->event_id();
    auto heroShopTask = SessionData::GetEventCombinationInfo(eventId);
    if (reqCombiShopId == 0) {  // the caller didn't know it yet
        const auto shop = co_await SessionData::GetEventCombinationReqInfo(eventId);
        // After a failure or an empty list the id stays 0, so the next load asks for it again.
        if (!shop || shop->shoplist().empty() || !load.IsLatest()) co_return;
        reqCombiShopId = shop->shoplist(0).shopid();
    }
    const auto heroShop = co_await heroShopTask;
    if (!heroShop || heroShop->shoplist().empty() || !load.IsLatest()) co_return;
    heroShopId = heroShop->shoplist(0).shopid();
    combineEndDate = DateTime(heroShop->shoplist(0).enddate());
    ShowPeriod(combineCountdown, combineTimer, combineEndDate, "eventtype5_combinetimelimit");
    const auto [detail, currencyShop] = co_await WhenAll(SessionData::GetEventCombinationDetail(eventId, heroShopId),
                                                         SessionData::GetEventCombinationShop(eventId));
    // The offer and the currency are replaced only when both answers have arrived; until then the
    // screen keeps the older ones.
    if (!detail || !currencyShop || !load.IsLatest()) co_return;
    reqKsaDetail = detail;
    // An empty list doesn't stop the load: the rows are still filled, and both ids keep their
    // former values.
    if (!currencyShop->shop_list().empty()) {
        currencyShopId = currencyShop->shop_list(0).event_shop_id();
        currency = currencyShop->shop_list(0).token_id();
    }
    // Hands over its own number instead of taking a new one, so the last step is outdated together
    // with the rest of this load.
    co_await UpdateEventItemData(load);
}

void EventType5CombineController::ShowEvent() {
    for (const auto& button : {guideButton, previewButton, shareButton, exchangeButton}) button->EnableInput();
    // Makes the button visible without enabling it; that is left to UpdateEventItemData.
    claimButton->Show();
    currentKsatriyaId = Game::KsatriyaId(GetEventNumber(*eventDetail, "ksatriya_id"));
    ksatriyaDisplay->Show(currentKsatriyaId);
    const std::string name = LocalizedData::GetKsatriyaString(currentKsatriyaId, LocalizedParameter::Name);
    descriptionText->SetText(Fill(GetLocalizedValue("eventtype5_exchangedescription"), {{"|ksa-name|", name}}));
    // The button's text is optional here: without a label below it, only the name is left out.
    if (auto* label = claimButton->FindBelow<Text>(true)) {
        label->SetText(Fill(GetLocalizedValue("eventtype5_claimksabutton"), {{"|ksa-name|", name}}));
    }
    ShowPeriod(eventCountdown, eventTimer, DateTime(eventDetail->end_date()), "event_timelimit");
}

void EventType5CombineController::ShowEnd() {
    // Stopped first, because a running eventCountdown would write the remaining time over the
    // closing text.
    for (Foundation::Countdown* countdown : {&eventCountdown, &combineCountdown}) countdown->Stop();
    eventTimer->SetText(GetLocalizedValue("event_timeends"));
    // ShowPeriod hides the timer when the end has passed, so it has to be shown again for this
    // text.
    eventTimer->GetObject().SetActive(true);
    combineTimer->GetObject().SetActive(false);
    for (const auto& button : {guideButton, previewButton, shareButton, exchangeButton}) button->DisableInput();
    for (const auto& item : partItems) item->GetObject().SetActive(false);
}

// The offer is the first item of the hero's shop; null before the first full load and when the
// shop is empty. The pointer leads into reqKsaDetail, so it shouldn't be kept across a wait in
// which a load may replace that.
const EventModel::EventCombinationShopDetailItem* EventType5CombineController::GetOffer() const {
    return reqKsaDetail && !reqKsaDetail->shopitemlist().empty() ? &reqKsaDetail->shopitemlist(0) : nullptr;
}

// Row i joins the offer's requirement i with item i of the parts' shop, so the two lists have to
// be in the same order. If an answer or the offer is missing, the rows stay as they are and the
// reading isn't ended.
Task<> EventType5CombineController::UpdateEventItemData(RequestNumber::Request load) {
    const auto [inventory, parts] =
        co_await WhenAll(SessionData::GetInventoryItemData(false),
                         SessionData::GetEventCombinationReqDetail(eventDetail->event_id(), reqCombiShopId, false));
    // Taken after the wait, as reqKsaDetail may have been replaced meanwhile.
    const auto* const offer = GetOffer();
    if (!load.IsLatest() || !inventory || !parts || !offer) co_return;

    const OwnedThings owned = CountThings(*inventory);
    // With maxbuy 1, bought 0 leaves the hero open and bought 1 makes him claimed.
    const bool isClaimed = offer->bought() >= offer->maxbuy();
    bool isComplete = true;
    for (std::size_t i = 0; i < partItems.size(); ++i) {
        const auto* const thing = AtOrNone(offer->requirements(), int(i));
        partItems[i]->GetObject().SetActive(thing);
        if (!thing) continue;
        const int count = CountOf(owned, thing->itemid());
        partItems[i]->SetFullItemIcon(*thing, count, isClaimed);
        // One charm short is enough: if 1 of each is needed, the counts 1, 1, 0, 1, 1 make this
        // false from the third row on.
        isComplete = isComplete && count >= thing->amountneed();
        const auto* const way = AtOrNone(parts->shopitemlist(), int(i));
        // A charm with no entry at its place in the parts' shop keeps just what SetFullItemIcon
        // has set.
        if (way) partItems[i]->SetData(*way, CountOf(owned, way->partid()), true);
    }
    claimButton->SetTakesInput(isComplete && !isClaimed && DateTime::UtcNow() <= combineEndDate);
    // The reading ends only here, when the rows and the button agree with the new data.
    reading.End();
}

// ---- What brings the hero ----

Task<> EventType5CombineController::OnCombineClicked(int shopItemId) {
    const auto made = co_await loadingIndicator->During(SessionData::CombinePartToFullItem(currencyShopId, shopItemId));
    if (!made) co_return co_await reading.Ended();
    // The new reading is asked for before the rewards are shown and awaited after them, so the
    // action isn't over until both are done.
    const auto known = reading.Again();
    co_await ShowRewards(ToItems(made->item_list()), "");
    co_await known;
}

Task<> EventType5CombineController::OnShopClicked() {
    // The offer is fetched at the click, so the question shows the price as it is now.
    const auto shop = co_await loadingIndicator->During(
        SessionData::GetEventCombinationShopDetail(eventDetail->event_id(), currencyShopId));
    if (!shop || shop->shop_item_list().empty()) co_return;
    const auto& offer = shop->shop_item_list(0);
    const QuantitativeItem thing{ItemType(offer.item().item_type()), offer.item().item_id(), offer.item().amount()};
    // Only the answer 1 buys. `offer` points into `shop`, which the coroutine keeps alive during
    // the question and the purchase.
    if (co_await AskPieceTrade(thing, offer.price(), Services::CurrencyType(currency)) != 1) co_return;
    if (!co_await loadingIndicator->During(SessionData::BuyEventCombinationShop(currencyShopId, offer.shop_id()))) {
        co_return co_await reading.Ended();
    }
    const auto known = reading.Again();
    // Shows the item as it was offered; the reply to the purchase is used only to tell success
    // from failure.
    co_await ShowRewards({thing}, "");
    co_await known;
}

Task<> EventType5CombineController::OnClaimClicked() {
    const auto* const offer = GetOffer();
    if (!offer) co_return;
    // Turned off before the request; the next UpdateEventItemData decides anew whether the hero
    // can be claimed.
    claimButton->DisableInput();
    const auto reply = co_await loadingIndicator->During(
        SessionData::CombineAllFullItem(heroShopId, offer->shopitemid(), offer->combinationid()));
    if (!reply) co_return co_await reading.Ended();
    const auto known = reading.Again();
    std::vector<QuantitativeItem> others;
    auto hero = Game::KsatriyaId::NONE;  // another one than the event's when the player had that meanwhile
    // Splits the reply, as a hero gets his own celebration and the rest go into one rewards popup.
    // With a hero and two items, `others` holds the two. If there were several heroes, the last
    // one would be celebrated.
    for (const QuantitativeItem& item : ToItems(reply->item_list())) {
        if (item.itemType == ItemType::Ksatriya) {
            hero = Game::KsatriyaId(item.itemId);
        } else {
            others.push_back(item);
        }
    }
    // Either part may be missing: without a hero only the rewards are shown, and with nothing else
    // only the celebration.
    if (hero != Game::KsatriyaId::NONE) co_await Celebrate(hero);
    if (!others.empty()) co_await ShowRewards(std::move(others), "");
    co_await known;
}

Task<> EventType5CombineController::Celebrate(Game::KsatriyaId won) {
    // The key contains the hero, so each hero's comic counts as seen separately. Changing the
    // key's text would make comics play again for players who have seen them.
    const std::string hero = TextOf(won), key = "EventKsatriyaGachaEvent_Combine_" + hero;
    // Puts the hero into an event name that contains [KSATRIYA]. It holds `hero` by reference,
    // which is fine as both live in this coroutine until it ends.
    const auto sound = [&hero](std::string_view event) { return Fill(event, {{"[KSATRIYA]", hero}}); };
    if (!EventComic::WasSeen(key)) {
        co_await comic->Play({.key = key,
                              .music = sound(AudioEvent::Menu::EventType5::ComicObtainBGM),
                              .sound = sound(AudioEvent::Menu::EventType5::ComicObtain),
                              .land = "Rain",
                              .hero = EventComic::LoadTeller(won),
                              .words = GetLocalizedValue("eventtype5_obtained")});
    }
    // Follows whether or not the comic was played, so a hero whose comic was seen before is still
    // presented.
    co_await ShowNewKsatriya(won, DataCollection::ClaimEventMission);
}

}  // namespace Menu::Events

// `EventType5ExchangeFragmentController`: where parts that the player has too many of are traded for other things.
#include "client/analytics/DataCollection.h"
#include "client/session/EventShops.h"
#include "client/session/Items.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/TradePopup.h"
#include "menu/events/combination/Charms.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.fwd.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using Client::SessionData::Found;
using Engine::Format, Engine::Task;
using Foundation::MenuManager;

namespace EventModel = trivanta::services::event::model;

// Lists an event shop's offers, each paid with a token item, and trades the one the player picks.
// Showing or unhiding the menu starts LoadExchangeList through reading, which fetches the offers
// and the inventory together and fills one row for each shop id. A clicked row raises ClaimEvent,
// and the trading slot then runs OnClaim with the offer and token count that the row holds.
// OnClaim asks for a count, buys, shows the rewards and has the list read again. The number from
// loads keeps an outdated reply from filling the rows.
class EventType5ExchangeListItem : public Engine::Component {
public:
    // Carries no data: the listener asks the row for GetOffer and GetOwned when it fires.
    Engine::Event<> ClaimEvent;

    void UpdateData(Client::SessionData::Found<EventModel::EventShopItem> exchange, const OwnedThings& owned);
    const Client::SessionData::Found<EventModel::EventShopItem>& GetOffer() const { return resultItem; }
    int GetOwned() const { return ownedReqItem; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemBox> itemBox;
    Engine::Ref<Engine::Text> reqQty, maxExchange;
    Engine::Ref<Foundation::Button> claimButton;
    Client::SessionData::Found<EventModel::EventShopItem> resultItem;
    int ownedReqItem = 0;
};

class EventType5ExchangeFragmentController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // OnShow ends here too, so first showing and return take the same way to fresh data.
    void OnUnhidden(const std::string&) override {
        reading.Begin(GetShowing(), [this] { return LoadExchangeList(); });
    }
    // A reply that comes in after closing then fails its IsLatest check and leaves the rows alone.
    void OnClosed(const std::string&) override { loads.Drop(); }

private:
    Engine::Task<> LoadExchangeList();
    Engine::Task<> OnClaim(Client::SessionData::Found<EventModel::EventShopItem> offer, int owned);

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::Text> noItemIndicator;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<EventType5ExchangeListItem> exchangeItemPrefab;
    Foundation::KeyedRows<int, EventType5ExchangeListItem> exchangeItemsList;
    // Shared by the rows, so a second trade can't start from another row while one is running.
    Foundation::ActionSlot trading;
    Reading reading;
    Engine::RequestNumber loads;
    int currentEventId = 0;
};

// ---- How often ----

class EventType5ExchangeConfirmationPopup : public TradePopup {
public:
    EventType5ExchangeConfirmationPopup()
        : TradePopup({ItemId::EVT39_01, ItemId::EVT39_02, ItemId::EVT39_03, ItemId::EVT39_04, ItemId::EVT39_05,
                      ItemId::EVT39_06, ItemId::EVT39_07, ItemId::EVT39_08, ItemId::EVT39_09}) {}
};
FOUNDATION_POPUP("eventtype5exchangeconfirmation", EventType5ExchangeConfirmationPopup);
// The values follow the order in OnClaim: tokens owned, offer, thing number. Here 12 tokens at a
// price of 3 would pay for 4 trades, which is within the offer's limit of 10.
FOUNDATION_EXAMPLE(
    EventType5ExchangeConfirmationPopup, 12,
    [] {
        EventModel::EventShopItem offer;
        offer.mutable_item()->set_item_type(int(ItemType::Box));
        offer.mutable_item()->set_item_id(302);
        offer.mutable_item()->set_amount(1);
        offer.set_price(3);
        offer.set_max_buy(10);
        return offer;
    }(),
    4);
ENGINE_SHEET(
    EventType5ExchangeConfirmationPopup,
    "#itemNameText / itemIcon:160 / itemTypeText / (_ substractButton quantityText:200 addButton _) / priceText / "
    "(backButton'@common_cancel' tradeButton'@common_exchange'!)");

// ---- One of the offers ----

ENGINE_COMPONENT(EventType5ExchangeListItem);
ENGINE_SHEET(EventType5ExchangeListItem, "260x0 itemBox / reqQty / maxExchange / claimButton'@common_exchange'");

void EventType5ExchangeListItem::OnCreated() {
    // Prepares the text for the sprite tag that UpdateData writes into it.
    ShowThings(*reqQty);
    claimButton->ButtonUp.Add(this, [this] { ClaimEvent.Raise(); });
}

void EventType5ExchangeListItem::UpdateData(Found<EventModel::EventShopItem> exchange, const OwnedThings& owned) {
    // Moved first, so what follows has to read resultItem, as exchange no longer holds the offer.
    resultItem = std::move(exchange);
    const auto& item = resultItem->item();
    ownedReqItem = CountOf(owned, resultItem->token_id());
    itemBox->SetData({ItemType(item.item_type()), item.item_id(), item.amount()});
    // A token with number 3 and a price of 5 gives "<sprite index=3> 5". A negative number is
    // raised to 0, so the tag still has a usable index.
    reqQty->SetText(
        Format("<sprite index={0}> {1}", std::max(GetThingNumber(resultItem->token_id()), 0), resultItem->price()));
    maxExchange->SetText(Format("( {0} / {1} )", resultItem->bought(), resultItem->max_buy()));
    // Looks at the purchase limit alone: 9 of 10 leaves the button on, 10 of 10 turns it off.
    // Whether the tokens suffice isn't judged here; the owned count goes to the popup instead.
    claimButton->SetTakesInput(resultItem->bought() < resultItem->max_buy());
}

void EventType5ExchangeListItem::Fields(Engine::FieldList& f) {
    f("itemBox", itemBox)("reqQty", reqQty)("maxExchange", maxExchange)("claimButton", claimButton);
}

// ---- All of them ----

FOUNDATION_MENU("eventtype5exchange", EventType5ExchangeFragmentController);
FOUNDATION_EXAMPLE(EventType5ExchangeFragmentController, 39);
ENGINE_SHEET(EventType5ExchangeFragmentController,
             "1260x640 (#'@header_eventtype5exchange' _ closeButton) / "
             "scrollRect:1+noItemIndicator'@eventtype5_noexchange'");

void EventType5ExchangeFragmentController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    // The handler keeps the row and not an offer. The offer is looked up at the click, so a row
    // that was refilled trades what it shows now.
    exchangeItemsList.SetUp(
        exchangeItemPrefab, &scrollRect->GetContent()->GetObject(), [this](EventType5ExchangeListItem& row) {
            row.ClaimEvent.Add(this,
                               [this, &row] { trading.Run([&] { return OnClaim(row.GetOffer(), row.GetOwned()); }); });
            trading.JoinAll(row);
        });
}

void EventType5ExchangeFragmentController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // Opened without an id, the menu asks for event 0.
    currentEventId = data.GetOr(0, 0);
    // Hidden until a load has counted the offers, so it doesn't claim an empty shop too early.
    noItemIndicator->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    OnUnhidden(path);
}

Task<> EventType5ExchangeFragmentController::LoadExchangeList() {
    // Taken before the first wait, so that a later call makes this one outdated.
    const auto load = loads.Next();
    // A refresh that wasn't asked for runs without the sign as long as there are rows to look at.
    // The sign lasts as long as this local does, early returns included.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || exchangeItemsList.Count() == 0);
    const auto [shop, inventory] =
        co_await WhenAll(SessionData::GetEventShop(currentEventId), SessionData::GetInventoryItemData(false));
    // On a failed read the old rows stay, and reading isn't told that it has ended.
    if (!shop || !inventory || !load.IsLatest()) co_return;
    const OwnedThings owned = CountThings(*inventory);
    int count = 0;
    for (const auto& offer : shop->shop_list()) {
        // Keyed by shop id, so an offer is matched to its own row again even when its place in the
        // list changes.
        exchangeItemsList.Place(offer.shop_id(), count++)->UpdateData({shop, offer}, owned);
    }
    // Drops what is left from a longer list: after 5 offers, a reply with 3 removes the last 2
    // rows.
    exchangeItemsList.Trim(std::size_t(count));
    noItemIndicator->GetObject().SetActive(count == 0);
    reading.End();
}

// The offer is taken by value because its row may get another one while the popup is open or the
// purchase runs.
Task<> EventType5ExchangeFragmentController::OnClaim(Found<EventModel::EventShopItem> offer, int owned) {
    const int count = co_await MenuManager::ShowPopup<int>("eventtype5exchangeconfirmation",
                                                           {owned, *offer, GetThingNumber(offer->token_id())});
    // Anything below 1 counts as a refusal, and nothing is bought.
    if (count < 1) co_return;
    const auto bought = co_await loadingIndicator->During(
        SessionData::BuyEventShopItem(currentEventId, offer->shop_id(), offer->token_id(), count));
    if (!bought) co_return co_await reading.Ended();
    // Requested before the rewards appear and awaited after them. The trade, and with it the slot,
    // thus ends only when the new counts have been dealt with.
    const auto known = reading.Again();
    co_await ShowRewards(ToItems(bought->item_list()), DataCollection::EventItemExchange);
    co_await known;
}

void EventType5ExchangeFragmentController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("closeButton", closeButton)("scrollRect", scrollRect)("noItemIndicator", noItemIndicator);
    f("loadingIndicator", loadingIndicator).Template("exchangeItemPrefab", exchangeItemPrefab);
}

}  // namespace Menu::Events

// `EventAnniversaryShopController`: the anniversary's shop, where its tokens are traded. One shelf is only for skins.
#include "client/analytics/DataCollection.h"
#include "client/session/Cell.h"
#include "client/session/EventShops.h"
#include "client/session/Events.h"
#include "client/session/Items.h"
#include "client/session/Login.h"
#include "engine/core/Format.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/EventTitle.h"
#include "menu/events/Scenery.h"
#include "menu/events/TradePopup.h"
#include "menu/events/Winnings.h"
#include "menu/events/anniversary/AnniversaryToken.h"
#include "menu/events/anniversary/EventAnniversaryShopListItem.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;

/// The two shelves.
class AnniversaryShelves : public Component {
public:
    void Fields(FieldList& f) override {
        f("specialSkinParent", specialSkinParent)("otherRewardsParent", otherRewardsParent);
    }
    Ref<ScrollRect> specialSkinParent, otherRewardsParent;
};

// Fills two shelves with offers and trades tokens for them. Showing the screen and coming back to
// it take the same path: `reading` gets LoadData() as its work, which asks for the tokens and the
// event first and for the goods after that. A pressed row raises ItemClicked, which runs Trade()
// in the `trading` slot, and a finished trade has everything read again. `loads` numbers the
// loads, so that a late answer can't overwrite a newer one.
class EventAnniversaryShopController : public Foundation::MenuController, public IPlainScreen, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { OnUnhidden(path); }
    void OnUnhidden(const std::string& path) override {
        // LoadData() is handed over as a callable and not simply called, so that Trade() can have
        // it repeated with reading.Again().
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnClosed(const std::string& path) override;

private:
    using ShopItem = EventAnniversaryShopListItem::ShopItem;

    Task<void> LoadData();
    Task<bool> IsOpen();
    Task<void> Trade(ShopItem shopItem);

    Ref<Text> resourceAmount;
    Ref<Foundation::Button> backButton;
    Ref<EventAnniversaryShopListItem> listItemPrefab;
    Ref<AnniversaryShelves> shopItemsPanel;
    Ref<Foundation::Busy> loadingIndicator;
    // Rows are keyed by shop id, one list for each shelf, so a second load updates the rows in
    // place.
    Foundation::KeyedRows<int, EventAnniversaryShopListItem> skins, others;
    Foundation::ActionSlot trading;
    Reading reading;
    RequestNumber loads;
};

// ---- How many ----

class ShopTradeConfirmationPopup : public TradePopup {
public:
    ShopTradeConfirmationPopup() : TradePopup({AnniversaryToken}) {}
};

namespace {

// `bought` isn't set, so it counts as zero and all five pieces are left.
EventAnniversaryShopListItem::ShopItem MakeExample() {
    EventAnniversaryShopListItem::ShopItem offer;
    offer.mutable_item()->set_item_type(int(ItemType::Box));
    offer.mutable_item()->set_item_id(302);
    offer.set_price(25);
    offer.set_max_buy(5);
    return offer;
}

}  // namespace

FOUNDATION_POPUP("shoptradeconfirmation", ShopTradeConfirmationPopup);
// The values have the order in which Trade() passes them: tokens first, then the offer. Here 64
// tokens pay for two pieces at 25 each, with 14 left over, although the offer would allow five.
FOUNDATION_EXAMPLE(ShopTradeConfirmationPopup, 64, MakeExample());
ENGINE_SHEET(ShopTradeConfirmationPopup,
             "(_:88 _ #itemNameText _ backButton) / itemTypeText / itemIcon:160 / "
             "(_ substractButton quantityText:160 addButton _) / priceText / tradeButton'@eventanniversary_trade'!");

// ---- The shop ----

ENGINE_COMPONENT(AnniversaryShelves);
ENGINE_SHEET(AnniversaryShelves,
             "[#'@eventanniversary_skins' / specialSkinParent:1]:2 "
             "[#'@eventanniversary_rewards' / otherRewardsParent:1]:5");
FOUNDATION_MENU("eventanniversaryshop", EventAnniversaryShopController);
ENGINE_SHEET(EventAnniversaryShopController,
             "backButton #title'@header_eventanniversaryshop' _ [resourceAmount] / shopItemsPanel:1");

void EventAnniversaryShopController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("backButton", backButton).Child<EventTitle>("title")("resourceAmount", resourceAmount);
    f("shopItemsPanel", shopItemsPanel)("loadingIndicator", loadingIndicator)
        .Template("listItemPrefab", listItemPrefab);
}

void EventAnniversaryShopController::CompletePlainly() { AddScenery(GetObject(), "Feast"); }

void EventAnniversaryShopController::OnAwake() {
    // This has to come before the first amount is written, since "<sprite index=0>" in the text
    // means the first picture of this list.
    resourceAmount->SetSprites({LoadAnniversaryToken()});
    backButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    const auto bind = [this](EventAnniversaryShopListItem& row) {
        // Trade() takes its item by value, so once it has started it no longer depends on the
        // reference that the row passed along.
        row.ItemClicked.Add(this, [this](const ShopItem& item) { trading.Run([&] { return Trade(item); }); });
        trading.JoinAll(row);
    };
    // Both lists use the same prefab and the same `bind`. Only the parent differs: the content of
    // a shelf's scroll rect, so that the rows scroll with it.
    skins.SetUp(listItemPrefab, &shopItemsPanel->specialSkinParent->GetContent()->GetObject(), bind);
    others.SetUp(listItemPrefab, &shopItemsPanel->otherRewardsParent->GetContent()->GetObject(), bind);
}

void EventAnniversaryShopController::OnClosed(const std::string&) {
    // A load that is still waiting finds itself outdated at its next check and returns, so it
    // can't put rows back on a closed screen.
    loads.Drop();
    skins.Clear();
    others.Clear();
}

Task<void> EventAnniversaryShopController::LoadData() {
    const auto load = loads.Next();
    // A repeated load with rows already on the shelves passes false, unless the reading was asked
    // for. With both lists empty there is nothing to look at, so it passes true.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || skins.Count() + others.Count() == 0);
    // Neither answer depends on the other, so both are awaited together.
    const auto [tokens, isOpen] = co_await WhenAll(CountAnniversaryTokens(), IsOpen());
    // Checked after the wait and before the first change to the screen: a newer load or OnClosed()
    // may have come in between.
    if (!load.IsLatest()) co_return;
    // If the tokens couldn't be read, the old amount stays on the screen.
    if (tokens) resourceAmount->SetText(Format("<sprite index=0> {0}", *tokens));
    shopItemsPanel->GetObject().SetActive(isOpen);
    // With the event over, the goods aren't even asked for. The shelves are hidden with their rows
    // still in them, and the reading counts as done.
    if (!isOpen) co_return reading.End();
    const auto goods = co_await SessionData::GetEventAnniversaryShopItems();
    // If the goods couldn't be read, the old rows stay and reading.End() isn't reached.
    if (!goods || !load.IsLatest()) co_return;
    int skinCount = 0, otherCount = 0;
    for (const ShopItem& item : goods->shop_list()) {
        const bool isSkin = ItemType(item.item().item_type()) == ItemType::Skin;
        // Each shelf counts its own places. A skin, a box and another skin give the skins places 0
        // and 1 and the box place 0 on the other shelf.
        const auto row = isSkin ? skins.Place(item.shop_id(), skinCount++) : others.Place(item.shop_id(), otherCount++);
        row->SetData(item);
    }
    // The counters now hold the number of rows in use, so rows of offers that are gone fall away.
    // An empty list of goods trims both shelves to zero.
    skins.Trim(static_cast<std::size_t>(skinCount));
    others.Trim(static_cast<std::size_t>(otherCount));
    // The reading is finished only when the tokens are known too. With the goods alone, the
    // shelves are filled but the reading stays open.
    if (tokens) reading.End();
}

/// Whether the event still runs, or the player is a tester.
Task<bool> EventAnniversaryShopController::IsOpen() {
    constexpr int EventsOnPage = 10;
    const auto events = co_await SessionData::GetCurrentEvents(EventsOnPage);
    // A failed request isn't taken for the end of the event: the shop counts as open and
    // LoadData() goes on to ask for the goods.
    if (!events) co_return true;
    const bool isOn = std::ranges::count(events->events(), AnniversaryEvent,
                                         [](const auto& event) { return int(event.event_id()); }) > 0;
    // Testers are asked about only when the event isn't in the list, so most players' visits
    // during the feast need no second request.
    co_return isOn || co_await SessionData::GetTesterStatus();
}

// The offer is a copy of its own, because the row may get new data while the popup is open or the
// purchase is under way.
Task<void> EventAnniversaryShopController::Trade(ShopItem shopItem) {
    const char* const source = DataCollection::EventItemExchange;
    // Counted anew for the popup and not taken from the text on the screen, which may be old.
    // Without a count no popup opens.
    const auto tokens = co_await CountAnniversaryTokens();
    if (!tokens) co_return;
    const int count = co_await MenuManager::ShowPopup<int>("shoptradeconfirmation", {*tokens, shopItem});
    // Anything below one means that nothing is bought, and no request is sent.
    if (count < 1) co_return;
    const auto reply = co_await loadingIndicator->During(
        SessionData::BuyAnniversaryShopItem(shopItem.shop_id(), shopItem.token_id(), count));
    // Done before the reply is looked at: a purchase may have gone through even though its answer
    // got lost, so the cached count can't be kept in either case.
    SessionData::CellBase::Invalidate(ItemType::Item);  // the tokens have been spent
    if (!reply) co_return co_await reading.Ended();
    // The new reading starts before the winnings are shown, so the shelves can be brought up to
    // date behind them. It is awaited last, which keeps the trade running until the bought counts
    // are known.
    const auto known = reading.Again();
    DataCollection::UseToken(int(AnniversaryToken), count, source);
    co_await ShowWinnings(ToItems(reply->item_list()), source);
    co_await known;
}

}  // namespace Menu::Events

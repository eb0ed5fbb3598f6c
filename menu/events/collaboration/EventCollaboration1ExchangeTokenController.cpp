/*
 * Lists the offers of the shop that is open now, counts down to its end, and buys an offer after a
 * popup has asked how many. `LoadData` first finds the shop, then reads its goods and the player's
 * tokens together and fills the tiles. A tile raises its offer to `Exchange`, which buys with the
 * `tokenId` of the last load and then has everything read again. Because loads can overlap or
 * outlive the panel's showing, each answer is used only if its load is still the latest.
 */
#include "menu/events/collaboration/EventCollaboration1ExchangeTokenController.h"

#include "client/analytics/DataCollection.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/TradePopup.h"
#include "menu/events/collaboration/Tokens.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Offer = EventCollaboration1ExchangeTokenListItem::Offer;

// ---- How many ----

class EventCollaboration1ExchangeConfirmationPopup : public TradePopup {
public:
    EventCollaboration1ExchangeConfirmationPopup() : TradePopup({ExchangeToken}) {}
};

namespace {

// Sample data for the popup's example below. With the 64 tokens given there and a price of 25, the
// tokens pay for two (50), so they run out before the limit of 5 is reached.
Offer MakeOffer() {
    Offer offer;
    offer.mutable_item()->set_item_type(int(ItemType::Box));
    offer.mutable_item()->set_item_id(2);
    offer.set_price(25);
    offer.set_max_buy(5);
    return offer;
}

}  // namespace

FOUNDATION_POPUP("eventcollaboration1exchangeconfirmation", EventCollaboration1ExchangeConfirmationPopup);
FOUNDATION_EXAMPLE(EventCollaboration1ExchangeConfirmationPopup, 64, MakeOffer());
ENGINE_SHEET(EventCollaboration1ExchangeConfirmationPopup,
             "(_:88 _ #itemNameText _ backButton) / itemTypeText / itemIcon:160 / "
             "(_ substractButton quantityText:160 addButton _) / priceText / tradeButton'@common_exchange'!");

// ---- The panel ----

ENGINE_COMPONENT(EventCollaboration1ExchangeTokenController);
ENGINE_SHEET(EventCollaboration1ExchangeTokenController,
             "[#'@eventcollab1_exchange' / (remainingTimeText _ resourcesText) / scrollRect:1]:1");

// Both ends of the period count as open, and the first match wins if periods overlap. The result
// points into `shops`, so the caller must keep that answer alive while it uses the shop. Null
// means that the answer is missing or that no shop is open.
const SessionData::EventModel::EventShopItem_v2* FindOpenShop(
    const SessionData::Found<SessionData::EventModel::EventShopResult_v2>& shops) {
    if (!shops) return nullptr;
    const DateTime now = DateTime::UtcNow();
    for (const auto& shop : shops->shop_list()) {
        if (DateTime(shop.start_date()) <= now && now <= DateTime(shop.end_date())) return &shop;
    }
    return nullptr;
}

void EventCollaboration1ExchangeTokenController::Fields(FieldList& f) {
    f("resourcesText", resourcesText)("remainingTimeText", remainingTimeText)("scrollRect", scrollRect);
    f("loadingIndicator", loadingIndicator).Template("listItemPrefab", listItemPrefab);
}

void EventCollaboration1ExchangeTokenController::OnCreated() {
    resourcesText->SetSprites({LoadTokenSprite(ExchangeToken)});
    listItems.SetUp(listItemPrefab, &scrollRect->GetContent()->GetObject(),
                    [this](EventCollaboration1ExchangeTokenListItem& tile) {
                        // Each tile reports to the same slot, `exchanging`, and is joined to it,
                        // so the purchases of all tiles go through one place.
                        tile.ExchangePressed.Add(
                            this, [this](const Offer& offer) { exchanging.Run([&] { return Exchange(offer); }); });
                        exchanging.JoinAll(tile);
                    });
    countdown.Ended.Add(this,
                        [this] { remainingTimeText->SetText(GetLocalizedValue("eventcollab1_exchangetoken_closed")); });
}

void EventCollaboration1ExchangeTokenController::OnHide() {
    // Goes with the `IsLatest` checks in `LoadData`: an answer that comes after hiding must not
    // fill the rows cleared here.
    loads.Drop();
    countdown.Stop();
    listItems.Clear();
}

Task<> EventCollaboration1ExchangeTokenController::LoadData() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || listItems.Count() == 0);
    const auto shops = co_await SessionData::GetEventShopItemsV2(eventId);
    if (!shops || !load.IsLatest()) co_return;
    const auto* const shop = FindOpenShop(shops);
    // Started before the goods are read, so the time left can show even if the next request fails.
    // The end of the countdown is handled in `OnCreated`, which puts the closed text in the same
    // field. The placeholders must match those in the localized text.
    countdown.Start(DateTime(shop ? shop->end_date() : 0), Foundation::Countdown::Step::Minute, [this](TimeSpan left) {
        remainingTimeText->SetText(
            Fill(GetLocalizedValue("eventcollab1_leaderboard_reset"),
                 {{"[DAY]", left.Days()}, {"[HOUR]", left.Hours()}, {"[MINUTE]", left.Minutes()}}));
    });
    if (!shop) co_return reading.End();
    tokenId = shop->token_id();
    // `shop` points into `shops`, which lives in this coroutine until it ends, so it stays valid
    // across the wait.
    const auto [goods, owned] =
        co_await WhenAll(SessionData::GetEventShopDetail(eventId, shop->event_shop_id()), CountTokens(ExchangeToken));
    // Checked again because a newer load may have started during this second wait. If either
    // answer is missing, the old tiles and token count stay as they are, and `reading.End` isn't
    // reached.
    if (!goods || !owned || !load.IsLatest()) co_return;
    ownedResource = *owned;
    resourcesText->SetText(Format("<sprite index=0> {0}", ownedResource));
    int count = 0;
    // The position serves as both key and place. Three offers fill rows 0, 1 and 2, and `count`
    // ends at 3, which is the number of rows that `Trim` is to keep.
    for (const Offer& offer : goods->shop_item_list()) listItems.Place(count, count)->SetData(offer), ++count;
    listItems.Trim(std::size_t(count));
    reading.End();
}

// Takes the offer by value: the coroutine waits for the popup and the server, and meanwhile a load
// may give the tile another offer.
Task<> EventCollaboration1ExchangeTokenController::Exchange(Offer offer) {
    const int count = co_await Foundation::MenuManager::ShowPopup<int>("eventcollaboration1exchangeconfirmation",
                                                                       {ownedResource, offer});
    // A count below 1 means that nothing is to be bought, so no request is sent.
    if (count < 1) co_return;
    const auto reply =
        co_await loadingIndicator->During(SessionData::BuyEventShopItem(eventId, offer.shop_id(), tokenId, count));
    if (!reply) co_return co_await reading.Ended();
    // The new read is asked for before the rewards are shown and awaited after them, so the
    // exchange doesn't finish before the stock and token count have been dealt with.
    const auto known = reading.Again();
    const char* const source = DataCollection::EventItemExchange;
    DataCollection::UseToken(int(ExchangeToken), count, source);
    co_await ShowRewards(ToItems(reply->item_list()), source);
    co_await known;
}

}  // namespace Menu::Events

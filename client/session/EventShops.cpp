/*
 * Reads the shops of events, the combination of heroes, the anniversary and the event map, and
 * sends what the player buys or claims there. Most reads go through a cell that keeps the answer
 * for some seconds; those without one ask the back end at each call. A purchase or claim hands Ask
 * its request together with the cells that it makes out of date and the steps that follow.
 * Combinations take their own way through Combine, which also empties cells after a failure. The
 * player's inventory cell and ClaimEventChanged are shared with other areas, so a new purchase has
 * to consider them too.
 */
#include "client/session/EventShops.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Items.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/clients/EventService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Client::SessionData {

using EventModel::EventShopBuyResult;

namespace {

/// Empties the cells that hold things like those that came in.
auto Granted(std::string actionSource) {
    // The source is moved into the lambda, because the lambda runs once the reply is there, long
    // after Granted has returned and its parameter is gone.
    return [source = std::move(actionSource)](const EventShopBuyResult& reply) {
        RefreshGranted(reply.item_list(), source);
    };
}

}  // namespace

// ---- Shops for an event's tokens ----

namespace {

// These keep one answer per key, so the shops of several events can be held side by side, for ten
// seconds.
Cells<int, Found<EventModel::EventShopResult>> cachedEventShops(10);
Cells<int, Found<EventModel::EventShopResult_v2>> cachedEventShopItemsv2(10);
// The key is the pair of event and shop, in this order, as GetEventShopDetail builds it.
Cells<std::pair<int, int>, Found<EventModel::EventShopDetailResult>> cachedEventShopDetails(10);

}  // namespace

Task<Found<EventModel::EventShopResult>> GetEventShop(int eventId) {
    return cachedEventShops[eventId].Get([eventId] { return EventService::Instance().EventShop(eventId); });
}
Task<Found<EventModel::EventShopResult_v2>> GetEventShopItemsV2(int id) {
    return cachedEventShopItemsv2[id].Get([id] { return EventService::Instance().EventShop_v2(id); });
}
Task<Found<EventModel::EventShopDetailResult>> GetEventShopDetail(int eventId, int shopId) {
    return cachedEventShopDetails[{eventId, shopId}].Get(
        [=] { return EventService::Instance().EventShopDetail(eventId, shopId); });
}
// The two lists are dropped for this event alone, the details for all events and shops at once,
// since the lambda empties the whole collection. After buying in shop 2 of event 7, the details of
// {7, 1} are read anew as well. The inventory is listed because tokens were spent, whatever came
// in.
EventPurchase BuyEventShopItem(int eventId, int shopId, int tokenId, int count) {
    return Ask(
        EventService::Instance().ShopBuy(eventId, shopId, tokenId, count), {}, cachedEventShops[eventId],
        [] { cachedEventShopDetails.Invalidate(); }, cachedEventShopItemsv2[eventId], inventoryItem,
        Granted(DataCollection::EventItemExchange));
}

// ---- Putting a hero together ----

namespace {

// Unlike the collections above, each of these holds a single answer together with its key: reading
// another event replaces it. Combine empties just the requirement's details, so the three that
// last 300 seconds may be up to five minutes behind a purchase.
Cell<Found<EventModel::EventCombinationShopResult>> cachedEventCombiInfo(300);
Cell<Found<EventModel::EventCombinationShopReqResult>> cachedEventCombiReqInfo(300);
Cell<Found<EventModel::EventCombinationShopReqDetailResult>> cachedEventCombiReqDetail(30);
Cell<Found<EventModel::EventShopResult_v2>> cachedEventCombiShopInfo(300);

/// Asks for a combination. The answer is written into the log before it is judged.
EventPurchase Combine(std::string what, Task<Services::Reply<EventShopBuyResult>> answer) {
    // Both parameters are taken by value: this coroutine goes on after its caller has returned,
    // when a reference to the caller's text or task would dangle.
    auto reply = co_await std::move(answer);
    Engine::Log::Info("{} {}", what, Engine::MessageText(reply.message));
    const bool isGood = co_await Succeeded(reply, {.codes = UpTo(1)});
    inventoryItem.Invalidate();  // parts were spent, perhaps also when nobody says so
    // Emptied before the verdict is looked at, for the same reason as the inventory: a failed
    // reply doesn't prove that nothing was spent.
    cachedEventCombiReqDetail.Invalidate();
    // An empty Found counts as unknown, not as None(), so a caller can't take a failure for a
    // definite no.
    if (!isGood) co_return {};
    // Has to stay ahead of the return, which moves the message away and its item list with it.
    RefreshGranted(reply.message.item_list(), DataCollection::EventExpenditure);
    co_return std::move(reply.message);
}

}  // namespace

Task<Found<EventModel::EventCombinationShopResult>> GetEventCombinationInfo(int eventId) {
    return cachedEventCombiInfo.Get(eventId,
                                    [eventId] { return EventService::Instance().EventCombinationShop(eventId); });
}
// Has no cell, so a screen that calls this repeatedly sends a request each time. The same goes for
// GetEventCombinationShopDetail and the log.
Task<Found<EventModel::EventCombinationShopDetailResult>> GetEventCombinationDetail(int eventId, int eventShopId) {
    return Ask(EventService::Instance().EventCombinationShopDetail(eventId, eventShopId));
}
Task<Found<EventModel::EventCombinationShopReqResult>> GetEventCombinationReqInfo(int eventId) {
    return cachedEventCombiReqInfo.Get(
        eventId, [eventId] { return EventService::Instance().EventCombinationRequirementShop(eventId); });
}
Task<Found<EventModel::EventCombinationShopReqDetailResult>> GetEventCombinationReqDetail(int eventId, int eventShopId,
                                                                                          bool forceUpdate) {
    // Emptying first leaves Get nothing to hand out, so it must ask. The cell's key is eventShopId
    // without the event, which relies on a shop number belonging to one event.
    if (forceUpdate) cachedEventCombiReqDetail.Invalidate();
    return cachedEventCombiReqDetail.Get(
        eventShopId, [=] { return EventService::Instance().EventCombinationShopReqDetail(eventId, eventShopId); });
}
// This is the shop that BuyEventCombinationShop buys from. Its answer has the type of
// GetEventShopItemsV2 but a cell of its own, which lasts five minutes instead of ten seconds.
Task<Found<EventModel::EventShopResult_v2>> GetEventCombinationShop(int eventId) {
    return cachedEventCombiShopInfo.Get(eventId,
                                        [eventId] { return EventService::Instance().EventCurrencyShop(eventId); });
}
Task<Found<EventModel::EventShopDetailResult>> GetEventCombinationShopDetail(int eventId, int eventShopId) {
    return Ask(EventService::Instance().EventCurrencyShopDetail(eventId, eventShopId));
}
// Reads page 1 with 20 entries; older ones can't be reached through this function.
Task<Found<EventModel::EventLogResult>> GetEventCombinationLog(int eventId) {
    return Ask(EventService::Instance().EventLog(eventId, 1, 20));
}
EventPurchase CombinePartToFullItem(int eventShopId, int shopItemId) {
    return Combine("combine req part", EventService::Instance().CombinationReqShopBuy(eventShopId, shopItemId));
}
EventPurchase CombineAllFullItem(int eventShopId, int shopItemId, int combinationId) {
    return Combine("combine all full",
                   EventService::Instance().CombinationShopBuy(eventShopId, shopItemId, combinationId));
}
// A coroutine of its own, unlike its two neighbours, because it has a step to do after Combine:
// this shop deals in currencies, so the balances change too.
EventPurchase BuyEventCombinationShop(int eventShopId, int shopItemId) {
    auto bought =
        co_await Combine("buy event combi", EventService::Instance().CurrencyShopBuy(eventShopId, shopItemId));
    // Not awaited, so the buyer gets the answer without waiting for the balances. They may still
    // be the old ones when this function returns.
    if (bought) Engine::Forget(GetCurrencyData(true, DataCollection::EventExpenditure));
    co_return bought;
}

// ---- The anniversary ----

namespace {

// Passed wherever the other functions take an event number. As it is fixed, the anniversary's
// cells need no key.
constexpr int Anniversary = 33;
Cell<Found<EventModel::EventMissionResult>> cachedEventAnniversaryMissions(10);
Cell<Found<EventModel::EventShopResult>> cachedEventAnniversaryShopItems(10);

}  // namespace

Task<Found<EventModel::EventMissionResult>> GetEventAnniversaryMission() {
    return cachedEventAnniversaryMissions.Get([] { return EventService::Instance().GetEventMission_v2(Anniversary); });
}
Task<Found<EventModel::EventMissionRewardResult>> GetEventAnniversaryMissionRewards() {
    return Ask(EventService::Instance().EventMissionReward_v2(Anniversary));
}
EventChange ClaimEventAnniversaryMission(int eventMissionId) {
    return Ask(
        EventService::Instance().ClaimEventMission_v2(Anniversary, eventMissionId), {},
        [eventMissionId] {
            // The mission comes first and the event second, the reverse of the request above.
            DataCollection::PlayQuestEvent(eventMissionId, Anniversary, DataCollection::QuestStatus::Clear,
                                           DataCollection::ClearEventAnniversaryMission);
        },
        cachedEventAnniversaryMissions, inventoryItem, ClaimEventChanged);
}
// A login may move missions forward, so the kept ones are dropped. Nothing is claimed here, hence
// no word to the inventory or to ClaimEventChanged.
EventChange EventAnniversaryMissionLogin() {
    return Ask(EventService::Instance().EventMissionLogin(Anniversary), {}, cachedEventAnniversaryMissions);
}
Task<Found<EventModel::EventShopResult>> GetEventAnniversaryShopItems() {
    return cachedEventAnniversaryShopItems.Get([] { return EventService::Instance().EventShop(Anniversary); });
}
// Sends the same request as BuyEventShopItem, but lists the anniversary's own cell, since
// GetEventAnniversaryShopItems reads from that one.
EventPurchase BuyAnniversaryShopItem(int shopId, int tokenId, int count) {
    return Ask(EventService::Instance().ShopBuy(Anniversary, shopId, tokenId, count), {},
               cachedEventAnniversaryShopItems, Granted(DataCollection::EventItemExchange));
}

// ---- The map and its milestones ----

namespace {
Cell<Found<EventModel::EventMapResult>> cachedEventMap(30);
}

Task<Found<EventModel::EventMapResult>> GetEventMap(int eventId) {
    return cachedEventMap.Get(eventId, [eventId] { return EventService::Instance().GetEventMap(eventId); });
}
// The two milestone numbers are not interchangeable: userMilestoneId goes to the back end,
// milestoneId just to the analytics. The reply is that of a purchase and carries an item list,
// which is why Granted can be used here. ClaimEventChanged stands last, as its listeners read
// again and should find the cells emptied.
EventPurchase ClaimEventMapMilestone(int eventId, int userMilestoneId, int milestoneId) {
    return Ask(
        EventService::Instance().ClaimEventMapMilestone(eventId, userMilestoneId), {},
        [=] {
            DataCollection::PlayQuestEvent(milestoneId, eventId, DataCollection::QuestStatus::Clear,
                                           DataCollection::ClearEventMission);
        },
        cachedEventMap, inventoryItem, Granted(DataCollection::ClearEventMission), ClaimEventChanged);
}

}  // namespace Client::SessionData

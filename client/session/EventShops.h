// The shops of events, where tokens and parts are exchanged for things; and the anniversary, an event of its own.
#pragma once

#include "client/session/EventMissions.h"

namespace Client::SessionData {

using EventPurchase = Task<Found<EventModel::EventShopBuyResult>>;

// ---- Shops for an event's tokens ----

Task<Found<EventModel::EventShopResult>> GetEventShop(int eventId);
Task<Found<EventModel::EventShopResult_v2>> GetEventShopItemsV2(int id);
Task<Found<EventModel::EventShopDetailResult>> GetEventShopDetail(int eventId, int shopId);
EventPurchase BuyEventShopItem(int eventId, int shopId, int tokenId, int count);

// ---- Putting a hero together: the shop of whole heroes, that of their parts, and one for currencies ----

Task<Found<EventModel::EventCombinationShopResult>> GetEventCombinationInfo(int eventId);
Task<Found<EventModel::EventCombinationShopDetailResult>> GetEventCombinationDetail(int eventId, int eventShopId);
Task<Found<EventModel::EventCombinationShopReqResult>> GetEventCombinationReqInfo(int eventId);
Task<Found<EventModel::EventCombinationShopReqDetailResult>> GetEventCombinationReqDetail(int eventId, int eventShopId,
                                                                                          bool forceUpdate);
Task<Found<EventModel::EventShopResult_v2>> GetEventCombinationShop(int eventId);
Task<Found<EventModel::EventShopDetailResult>> GetEventCombinationShopDetail(int eventId, int eventShopId);
Task<Found<EventModel::EventLogResult>> GetEventCombinationLog(int eventId);
// Screens have to read again what these change.
EventPurchase CombinePartToFullItem(int eventShopId, int shopItemId);
EventPurchase CombineAllFullItem(int eventShopId, int shopItemId, int combinationId);
EventPurchase BuyEventCombinationShop(int eventShopId, int shopItemId);

// ---- The anniversary ----

Task<Found<EventModel::EventMissionResult>> GetEventAnniversaryMission();
Task<Found<EventModel::EventMissionRewardResult>> GetEventAnniversaryMissionRewards();
EventChange ClaimEventAnniversaryMission(int eventMissionId);
EventChange EventAnniversaryMissionLogin();
Task<Found<EventModel::EventShopResult>> GetEventAnniversaryShopItems();
EventPurchase BuyAnniversaryShopItem(int shopId, int tokenId, int count);

// ---- The map and its milestones ----

Task<Found<EventModel::EventMapResult>> GetEventMap(int eventId);
EventPurchase ClaimEventMapMilestone(int eventId, int userMilestoneId, int milestoneId);

}  // namespace Client::SessionData

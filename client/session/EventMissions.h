// Missions of events, the energy that they give, and the event's gacha.
//
// A screen reads one event at a time: only what was read last is kept for a while.
#pragma once

#include <vector>

#include "client/ids/ItemType.h"
#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Client::SessionData {

namespace EventModel = trivanta::services::event::model;
using EventChange = Task<Found<EventModel::UpdateEventResult>>;

// ---- Missions of no event in particular ----

Task<Found<EventModel::EventMissionResult>> GetEventMission();
Task<FoundList<EventModel::EventMissionReward>> GetEventMissionRewards();
/// The answer doesn't tell what the player gets: `rewardType` says which of his possessions are asked for anew.
Task<bool> ClaimEventMission(int eventMissionId, ItemType rewardType);
/// How many of the missions read last can be claimed; 0 while there are none. Await `GetEventMission` first.
int GetUnclaimedEventMission();
/// Raised after a claim in any event, when what waits there has to be read anew.
inline Engine::Event<> ClaimEventChanged;

// ---- Missions of one event ----

Task<Found<EventModel::EventMissionResult>> GetEventMissionV2(int eventId, bool forceUpdate);
Task<Found<EventModel::EventMissionRewardResult>> GetEventMissionRewardsV2(int eventId);
EventChange ClaimEventMissionV2(int eventId, int eventMissionId);
/// The price for beginning the missions anew, and doing so.
Task<Found<EventModel::BuyMissionResult>> GetResetMissionInfo(int eventId);
EventChange ResetMission(int eventId);
/// Tells the back end that the player has shared the event.
EventChange ShareEvent(int eventId);

// ---- Energy: to be read before its rewards ----

Task<Found<EventModel::EventEnergyResult>> GetEventEnergy(int eventId);
Task<Found<EventModel::EventEnergyRewardResult>> GetEventEnergyRewards(int eventId);
EventChange ClaimEventRewards(int eventId, int rewardId);
/// Raised when the rewards have been read: is there one to claim?
inline Engine::Event<bool> EventRewardsChanged;

// ---- The gacha ----

Task<Found<EventModel::EventGachaResult>> GetEventGacha(int eventId);
Task<Found<EventModel::EventGachaDetailResult>> GetEventGachaDetail(int eventId, int gachaEventId);
/// Draws `count` times, or until a draw fails. Nothing when that was the first one.
Task<Found<std::vector<EventModel::EventGachaPlayResult>>> PlayEventGacha(int eventId, int gachaEventId, int count);

}  // namespace Client::SessionData

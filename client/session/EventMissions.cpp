/*
 * Reads an event's missions, energy and gacha through cells, and claims, buys and plays on the
 * player's behalf. A change hands Ask the cells that it puts out of date, along with what else has
 * to follow, such as analytics or reading the purse. Energy and its rewards are tied by
 * prevEnergy: GetEventEnergy sets it, and GetEventEnergyRewards measures the rewards against it.
 * So the energy has to be read first, and for the same event.
 */
#include "client/session/EventMissions.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Items.h"
#include "client/session/SessionData.h"
#include "services/clients/EventService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<EventModel::EventMissionResult>> cachedEventMissions(10);
Cells<int, Found<EventModel::EventMissionResult>> cachedEventMissionsV2(10);
Cell<Found<EventModel::EventMissionRewardResult>> cachedEventMissionRewardsV2(0);
Cell<Found<EventModel::EventEnergyResult>> cachedEventEnergy(30);
Cell<Found<EventModel::EventEnergyRewardResult>> cachedEventRewards(30);
Cell<Found<EventModel::EventGachaResult>> cachedEventGacha(10);
Cells<int, Found<EventModel::EventGachaDetailResult>> cachedEventGachaDetail(10);

/// The energy of the event whose energy was read last.
int prevEnergy = 0;
// Energy left from one player would make another's rewards look within reach.
const PlayersOwn eventMissionsMemory([] { prevEnergy = 0; });

/// Tells the analytics services that a mission of an event is done.
auto Cleared(int missionId, int eventId) {
    // Captures copies, since the callback outlives this call and runs when the claim has been
    // answered.
    return [=] {
        DataCollection::PlayQuestEvent(missionId, eventId, DataCollection::QuestStatus::Clear,
                                       DataCollection::ClearEventMission);
    };
}

}  // namespace

// ---- Missions of no event in particular ----

Task<Found<EventModel::EventMissionResult>> GetEventMission() {
    return cachedEventMissions.Get(&EventService::GetEventMission);
}
Task<FoundList<EventModel::EventMissionReward>> GetEventMissionRewards() {
    return PartOf(Ask(EventService::Instance().EventMissionReward()), &EventModel::EventMissionRewardResult::rewards);
}
Task<bool> ClaimEventMission(int eventMissionId, ItemType rewardType) {
    // The caller names the kind of reward, and RefreshGranted goes by that. ClaimEventChanged
    // stands last in each claim, after the cells, so that whoever reads again because of it isn't
    // given the old missions.
    return Done(Ask(
        EventService::Instance().ClaimEventMission(eventMissionId), Accepted, cachedEventMissions,
        [rewardType] { RefreshGranted(rewardType, DataCollection::ClaimEventMission); }, ClaimEventChanged));
}
// Looks only at what the cell holds and asks nobody, so it can answer at once. The price is that 0
// may also mean that the missions haven't been read yet.
int GetUnclaimedEventMission() {
    const auto missions = cachedEventMissions.Known();
    if (!missions) return 0;
    const auto isUnclaimed = [](const auto& mission) { return mission.done() && !mission.claim_status(); };
    return int(std::ranges::count_if(missions->mission_list(), isUnclaimed));
}

// ---- Missions of one event ----

Task<Found<EventModel::EventMissionResult>> GetEventMissionV2(int eventId, bool forceUpdate) {
    // A reference, because Invalidate and Get must work on the stored cell and not on a copy.
    // Forcing an update leaves the missions of other events as they are.
    auto& missions = cachedEventMissionsV2[eventId];
    if (forceUpdate) missions.Invalidate();
    return missions.Get([eventId] { return EventService::Instance().GetEventMission_v2(eventId); });
}
Task<Found<EventModel::EventMissionRewardResult>> GetEventMissionRewardsV2(int eventId) {
    return cachedEventMissionRewardsV2.Get(
        eventId, [eventId] { return EventService::Instance().EventMissionReward_v2(eventId); });
}
EventChange ClaimEventMissionV2(int eventId, int eventMissionId) {
    // The items won may be of any kind, so the whole inventory is read anew.
    return Ask(EventService::Instance().ClaimEventMission_v2(eventId, eventMissionId), {},
               Cleared(eventMissionId, eventId), cachedEventMissionsV2[eventId], inventoryItem, ClaimEventChanged);
}
Task<Found<EventModel::BuyMissionResult>> GetResetMissionInfo(int eventId) {
    return Ask(EventService::Instance().GetBuyMission(eventId));
}
EventChange ResetMission(int eventId) {
    // Buying costs currency, so the purse is read again and the difference goes down as event
    // expenditure. Forget lets that run by itself, without holding up the caller.
    return Ask(EventService::Instance().BuyMission(eventId), {.codes = UpTo(1)}, cachedEventMissionsV2[eventId],
               [] { Engine::Forget(GetCurrencyData(true, DataCollection::EventExpenditure)); });
}
EventChange ShareEvent(int eventId) { return Ask(EventService::Instance().ShareEvent(eventId), {.codes = UpTo(1)}); }

// ---- Energy ----

Task<Found<EventModel::EventEnergyResult>> GetEventEnergy(int eventId) {
    return cachedEventEnergy.Get(
        eventId, [eventId] { return EventService::Instance().GetEventEnergy(eventId); },
        [](const auto& reply) { prevEnergy = reply.energy(); });
}
Task<Found<EventModel::EventEnergyRewardResult>> GetEventEnergyRewards(int eventId) {
    return cachedEventRewards.Get(
        eventId, [eventId] { return EventService::Instance().EventEnergyReward(eventId); },
        [](const auto& reply) {
            // Raised with true if a reward is unclaimed and its target lies below the energy read
            // last. With an energy of 120, an unclaimed target of 100 gives true, while one of 150
            // doesn't. Before any energy has been read prevEnergy is 0, and no positive target
            // counts.
            EventRewardsChanged.Raise(std::ranges::any_of(reply.energy_rewards(), [](const auto& entry) {
                const auto& reward = entry.value();
                return !reward.claimed() && reward.target_energy() < prevEnergy;
            }));
        });
}
EventChange ClaimEventRewards(int eventId, int rewardId) {
    // Both cells go, since the claim changes the reward's state and the energy is shown beside it.
    // Cleared gets the reward's id in the place of a mission's.
    return Ask(EventService::Instance().ClaimEventEnergy(eventId, rewardId), {.codes = {0, 1}}, cachedEventRewards,
               cachedEventEnergy, Cleared(rewardId, eventId), ClaimEventChanged);
}

// ---- The gacha ----

Task<Found<EventModel::EventGachaResult>> GetEventGacha(int eventId) {
    return cachedEventGacha.Get(eventId, [eventId] { return EventService::Instance().EventGacha(eventId); });
}
Task<Found<EventModel::EventGachaDetailResult>> GetEventGachaDetail(int eventId, int gachaEventId) {
    // The cells go by gachaEventId alone, so that id has to be different for each gacha, whatever
    // its event.
    return cachedEventGachaDetail[gachaEventId].Get(
        [=] { return EventService::Instance().EventGachaDetail(eventId, gachaEventId); });
}
Task<Found<std::vector<EventModel::EventGachaPlayResult>>> PlayEventGacha(int eventId, int gachaEventId, int count) {
    std::vector<EventModel::EventGachaPlayResult> plays;
    std::vector<EventModel::Item> won;
    const auto player = UserId();
    // Counts the plays that succeeded. The player is compared before each one, so a series doesn't
    // go on in the account of somebody who logged in during the wait.
    while (int(plays.size()) < count && UserId() == player) {
        auto reply = co_await EventService::Instance().EventGachaPlay(eventId, gachaEventId);
        const bool isGood = co_await Succeeded(reply, {.isDraw = true});
        // Done before the check for failure: a play whose answer was lost may still have used up
        // an item.
        inventoryItem.Invalidate();
        if (!isGood) break;
        // Merged before the reply is moved into plays, as its items are gone from it afterwards.
        Merge(won, reply.message.item());
        plays.push_back(std::move(reply.message));
    }
    // Also reached after a failure: if the third of five plays fails, the items of the first two
    // are still refreshed, and those two plays are returned.
    RefreshGranted(won, DataCollection::EventItemExchange);
    if (plays.empty()) co_return {};
    co_return plays;
}

}  // namespace Client::SessionData

/*
 * Counts what can be claimed but hasn't been, for one family of events at a time. `Families` ties
 * a family to the words that find its event and to the function that counts in it.
 * `CountWaitingRewards` finds the event, gives 0 when it is over, and otherwise calls that
 * function with the event's id. The counters give nothing when a read fails, so that a failure
 * can't pass for 0.
 */
#include "client/session/WaitingRewards.h"

#include "client/session/EventBoards.h"
#include "client/session/EventShops.h"
#include "client/session/Missions.h"
#include "engine/core/DateTime.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Client::SessionData {

namespace {

using WaitingCount = std::optional<int>;

Task<WaitingCount> CountDays() {
    const auto week = co_await GetNewPlayerMission();
    if (!week) co_return std::nullopt;
    // After the week's end nothing counts, even what is still unclaimed; there is no later date
    // here as there is for events.
    if (Engine::DateTime(week->end_date()) <= Engine::DateTime::UtcNow()) co_return 0;
    constexpr int Days = 7;
    co_return CountWaitingDays(*week, 1, Days);
}

Task<WaitingCount> CountSteps(int eventId) {
    const auto energy = co_await GetEventEnergy(eventId);
    const auto rewards = co_await GetEventEnergyRewards(eventId);
    if (!energy || !rewards) co_return std::nullopt;
    // With 50 energy and targets of 20 (claimed), 50 and 80, the count is 1: reaching a target
    // exactly is enough.
    co_return int(std::ranges::count_if(rewards->energy_rewards(), [&](const auto& entry) {
        return !entry.value().claimed() && entry.value().target_energy() <= energy->energy();
    }));
}

Task<WaitingCount> CountMilestones(int eventId) {
    const auto map = co_await GetEventMap(eventId);
    if (!map) co_return std::nullopt;
    int count = 0;
    for (const auto& chapter : map->map_list()) {
        count += int(
            std::ranges::count_if(chapter.milestone(), [](const auto& each) { return each.done() && !each.claim(); }));
    }
    co_return count;
}

Task<WaitingCount> CountMissions(Task<Found<EventModel::EventMissionResult>> missions) {
    const auto all = co_await std::move(missions);
    if (!all) co_return std::nullopt;
    co_return int(std::ranges::count_if(all->mission_list(),
                                        [](const auto& each) { return each.done() && !each.claim_status(); }));
}

Task<WaitingCount> CountEventMissions(int eventId) { return CountMissions(GetEventMissionV2(eventId, false)); }
Task<WaitingCount> CountAnniversaryMissions(int) { return CountMissions(GetEventAnniversaryMission()); }

/// Missions and vouchers.
Task<WaitingCount> CountGifts(int eventId) {
    // Begun before the vouchers are asked for, so that both questions run side by side.
    auto missions = CountEventMissions(eventId);
    const Answer hasVoucher = co_await HasNewVoucher();
    const WaitingCount count = co_await missions;
    // The sum needs both halves, so either failure makes the whole unknown. Three missions and a
    // new voucher make 4.
    if (!count || hasVoucher == Answer::Unknown) co_return std::nullopt;
    co_return *count + int(hasVoucher == Answer::Yes);
}

// `Guests` and `GuestMissions` find the same event and differ only in whether a voucher is
// counted.
constexpr struct {
    EventFamily family;
    /// In its parameters.
    const char *word, *otherWord;
    Task<WaitingCount> (*count)(int eventId);
} Families[] = {
    {EventFamily::Hero, "ksatriyamission", "", &CountSteps},
    {EventFamily::Map, "map", "", &CountMilestones},
    {EventFamily::Anniversary, "anniversary", "", &CountAnniversaryMissions},
    {EventFamily::Guests, "collaboration1", "", &CountGifts},
    {EventFamily::GuestMissions, "collaboration1", "", &CountEventMissions},
    {EventFamily::Charms, "combination", "gacha", &CountEventMissions},
};

// The family has to be in the table, as the result of the search is used unchecked. `FirstWeek`
// has no row, so `CountWaitingRewards` deals with it beforehand.
const auto& RowOf(EventFamily family) {
    return *std::ranges::find_if(Families, [family](const auto& each) { return each.family == family; });
}

}  // namespace

Task<Found<EventModel::EventDetail>> FindEventOf(EventFamily family) {
    return FindCurrentEvent(RowOf(family).word, RowOf(family).otherWord);
}

Task<WaitingCount> CountWaitingRewards(EventFamily family) {
    if (family == EventFamily::FirstWeek) co_return co_await CountDays();
    const auto event = co_await FindEventOf(family);
    if (event.IsUnknown()) co_return std::nullopt;
    // What was won can still be claimed after the event's end.
    const bool isOver =
        !event || std::max(event->end_date(), event->expire_date()) <= Engine::DateTime::UtcNow().Ticks();
    // An event that wasn't found is over as well, so `event` holds something when its id is read.
    co_return isOver ? 0 : co_await RowOf(family).count(event->event_id());
}

}  // namespace Client::SessionData

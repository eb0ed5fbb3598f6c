#include "client/session/WaitingRewards.h"

#include "client/session/EventBoards.h"
#include "client/session/EventShops.h"
#include "client/session/Events.h"
#include "client/session/Missions.h"
#include "engine/core/DateTime.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Client::SessionData {

namespace {

using WaitingCount = std::optional<int>;

bool IsOver(std::int64_t endDate) { return Engine::DateTime(endDate) <= Engine::DateTime::UtcNow(); }

/// What the parameters of the family's events contain.
const char* GetWord(EventFamily family) {
    switch (family) {
        case EventFamily::Hero:
            return "ksatriyamission";
        case EventFamily::Map:
            return "map";
        case EventFamily::Anniversary:
            return "anniversary";
        case EventFamily::Guests:
        case EventFamily::GuestMissions:
            return "collaboration1";
        case EventFamily::Charms:
            return "combination";
        default:
            return "";
    }
}

Task<WaitingCount> CountDays() {
    const auto week = co_await GetNewPlayerMission();
    if (!week) co_return std::nullopt;
    if (IsOver(week->end_date())) co_return 0;
    co_return int(std::ranges::count_if(week->mission(),
                                        [](const auto& day) { return !day.locked() && day.done() && !day.claim(); }));
}

Task<WaitingCount> CountSteps(int eventId) {
    const auto energy = co_await GetEventEnergy(eventId);
    const auto rewards = co_await GetEventEnergyRewards(eventId);
    if (!energy || !rewards) co_return std::nullopt;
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

/// Missions and vouchers.
Task<WaitingCount> CountGifts(int eventId) {
    auto missions = CountMissions(GetEventMissionV2(eventId, false));
    const Answer hasVoucher = co_await HasNewVoucher();
    const WaitingCount count = co_await missions;
    if (!count || hasVoucher == Answer::Unknown) co_return std::nullopt;
    co_return *count + int(hasVoucher == Answer::Yes);
}

}  // namespace

Task<WaitingCount> CountWaitingRewards(EventFamily family) {
    if (family == EventFamily::FirstWeek) co_return co_await CountDays();
    const auto events = co_await GetCurrentEvents();
    if (!events) co_return std::nullopt;
    const auto& all = events->events();
    const auto event = std::ranges::find_if(all, [word = GetWord(family)](const EventModel::EventDetail& each) {
        return each.parameter().find(word) != std::string::npos;
    });
    if (event == all.end() || IsOver(event->end_date())) co_return 0;
    const int id = event->event_id();
    switch (family) {
        case EventFamily::Hero:
            co_return co_await CountSteps(id);
        case EventFamily::Map:
            co_return co_await CountMilestones(id);
        case EventFamily::Anniversary:
            co_return co_await CountMissions(GetEventAnniversaryMission());
        case EventFamily::Guests:
            co_return co_await CountGifts(id);
        default:
            co_return co_await CountMissions(GetEventMissionV2(id, false));
    }
}

}  // namespace Client::SessionData

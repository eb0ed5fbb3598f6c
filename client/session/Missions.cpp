/*
 * Reads and claims the rewards of daily missions, energy chests, beginners' milestones and new
 * players' missions. Reads mostly go through cells. A claim hands `Ask` the cells that it makes
 * outdated, along with callbacks for analytics and refreshing and, except for milestones, an event
 * for listeners. The counts of unclaimed rewards send no request: they work from answers already
 * read, so the matching reads have to be awaited first.
 */
#include "client/session/Missions.h"

#include <limits>

#include "client/analytics/DataCollection.h"
#include "client/session/EventMissions.h"
#include "client/session/SessionData.h"
#include "services/clients/MissionService.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Client::SessionData {

namespace {

/// Tells the analytics services that a mission is done.
auto Cleared(int questId, const char* actionSource) {
    // The closure runs after this function has returned and keeps the pointer, not the text, so
    // `actionSource` must outlive the claim.
    return [=] { DataCollection::PlayQuest(questId, DataCollection::QuestStatus::Clear, actionSource); };
}
/// Asks anew for what the mission's reward may have changed: it can be anything.
auto Granted(const char* actionSource) {
    return [=](const MissionModel::MissionCompleteResult& reply) { RefreshGranted(reply.reward(), actionSource); };
}
int CountUnclaimed(const auto& missions) {
    return int(
        std::ranges::count_if(missions, [](const auto& mission) { return mission.done() && !mission.claim_status(); }));
}

}  // namespace

// ---- Daily missions ----

namespace {

Cell<Found<MissionModel::MissionInfo>> cachedDailyMission(10);
// The energy table gets a far longer time than its neighbours. The energy claims still list it
// among the cells to read anew.
Cell<Found<MissionModel::MissionRewardResult>> cachedDailyMissionReward(10), cachedEnergyRewards(1000);
Cell<Found<MissionModel::EnergyResult>> cachedDailyEnergy(10), cachedWeeklyEnergy(10);

}  // namespace

Task<Found<MissionModel::Reset>> GetTimeRemaining() { return Ask(MissionService::Instance().TimeRemaining()); }
Task<Found<MissionModel::MissionInfo>> GetDailyMissionInfo() { return cachedDailyMission.Get(&MissionService::Daily); }
Task<Found<MissionModel::MissionRewardResult>> GetDailyMissionRewards() {
    // Asks the service directly, while `GetDailyMissionRewardsById` takes the same table from its
    // cell.
    return Ask(MissionService::Instance().DailyReward());
}
Task<FoundList<MissionModel::MissionRewardItem>> GetDailyMissionRewardsById(DailyMissionId missionId) {
    const auto table = co_await cachedDailyMissionReward.Get(&MissionService::DailyReward);
    // An empty result here means that there was no answer. A table without the mission ends in
    // `None` below, so callers can tell the two apart.
    if (!table) co_return {};
    for (const auto& row : table->rewards()) {
        if (row.mission_id() == int(missionId)) {
            co_return FoundList<MissionModel::MissionRewardItem>(table, row.reward_items());
        }
    }
    co_return FoundList<MissionModel::MissionRewardItem>::None();
}
MissionClaim ClaimDailyMission(int missionId) {
    // Both energy cells are listed too, since daily missions give energy and would otherwise leave
    // those totals outdated.
    return Ask(MissionService::Instance().ClaimDaily(missionId), {}, cachedDailyMission, cachedDailyMissionReward,
               cachedDailyEnergy, cachedWeeklyEnergy, Cleared(missionId, DataCollection::ClearDailyMission),
               ClaimDailyChanged);
}
int GetUnclaimedDailyMissionCount() {
    const auto missions = cachedDailyMission.Known();
    return missions ? CountUnclaimed(missions->mission_list()) : 0;
}

// ---- Energy ----

Task<Found<MissionModel::EnergyResult>> GetEnergy() { return cachedDailyEnergy.Get(&MissionService::Energy); }
Task<Found<MissionModel::EnergyResult>> GetWeeklyEnergy() {
    return cachedWeeklyEnergy.Get(&MissionService::EnergyWeekly);
}
Task<Found<MissionModel::MissionRewardResult>> GetEnergyRewards() {
    return cachedEnergyRewards.Get(&MissionService::EnergyReward);
}
MissionClaim ClaimEnergy(int energyId) {
    return Ask(MissionService::Instance().ClaimEnergy(energyId), {}, cachedDailyEnergy, cachedEnergyRewards,
               ClaimDailyChanged);
}
MissionClaim ClaimWeeklyEnergy(int energyId) {
    return Ask(MissionService::Instance().ClaimEnergyWeekly(energyId), {}, cachedEnergyRewards, cachedWeeklyEnergy,
               ClaimDailyChanged);
}
// Takes the chest's bit, not its place in the table. An unknown id needs 0 energy, which
// `CountChests` would treat as reached, so a new chest needs its own case here.
int GetActivityScore(int energyId) {
    switch (energyId) {
        case 1:
            return 10;
        case 2:
            return 35;
        case 4:
            return 50;
        case 8:
            return 75;
        case 16:
            return 250;
        case 32:
            return 500;
        default:
            return 0;
    }
}

namespace {

// Splits the reward table by position: rows 0 to 3 are the chests of a day, and those of a week
// start at row 4.
constexpr int DailyChests = 4;

/// Counts the chests that are reached and not claimed, from one place of the table to another.
int CountChests(const Found<MissionModel::EnergyResult>& energy, int from, int to) {
    const auto table = cachedEnergyRewards.Known();
    // Needs both the energy and the reward table; until both have been read the count is 0.
    if (!energy || !table) return 0;
    int count = 0;
    // `to` is excluded and capped at the table's size, so a short table is never read past its
    // end.
    for (int i = from; i < std::min(to, table->rewards_size()); ++i) {
        const int chest = table->rewards(i).mission_id();
        // `claimed_reward` holds one bit for each claimed chest. With 60 energy and a value of 5,
        // chests 1 and 4 are claimed, chest 2 needs 35 and counts, and chest 8 needs 75 and
        // doesn't: the day's count is 1.
        count += (energy->claimed_reward() & chest) == 0 && energy->energy() >= GetActivityScore(chest);
    }
    return count;
}

}  // namespace

int GetUnclaimedEnergyCount() { return CountChests(cachedDailyEnergy.Known(), 0, DailyChests); }
int GetUnclaimedWeeklyEnergyCount() {
    // The largest int means "to the end of the table", as `CountChests` cuts it to the number of
    // rows.
    return CountChests(cachedWeeklyEnergy.Known(), DailyChests, std::numeric_limits<int>::max());
}

// ---- Beginners ----

namespace {

Cell<FoundList<MissionModel::MissionItem>> cachedMilestone(10);
/// The last good answer, which stays when the cell is emptied.
FoundList<MissionModel::MissionItem> milestones;
const PlayersOwn missionsMemory([] { milestones = {}; });

}  // namespace

Task<FoundList<MissionModel::MissionItem>> GetBeginnerMilestoneInfo() {
    // The player is noted when the request is made and compared when the reply is handled, so a
    // late reply can't fill `milestones` with another player's missions.
    return cachedMilestone.Get(&MissionService::Beginner, [user = int(UserId())](MissionModel::MissionInfo& reply) {
        const Found<MissionModel::MissionInfo> whole(std::move(reply));
        // The list is made from `whole`, which has taken over the reply, and not from the
        // moved-from `reply`.
        const FoundList<MissionModel::MissionItem> list(whole, whole->mission_list());
        if (user == UserId()) milestones = list;  // else another player has signed in meanwhile
        return list;
    });
}
MissionClaim ClaimBeginnerMilestone(int missionId) {
    return Ask(MissionService::Instance().ClaimBeginner(missionId), {}, cachedMilestone,
               Cleared(missionId, DataCollection::ClearBeginnerMission), Granted(DataCollection::ClearBeginnerMission));
}
Task<Answer> BeginnerMilestoneClaimedStatusById(int missionId) {
    return Any(GetBeginnerMilestoneInfo(), [missionId](const MissionModel::MissionItem& milestone) {
        // Gives no both for a milestone that isn't claimed and for an id that isn't in the list.
        return milestone.mission_id() == missionId && milestone.claim_status();
    });
}
// Counts in the kept copy instead of the cell, so the number doesn't drop to 0 while the cell is
// empty after a claim. It changes with the next good answer.
int GetUnclaimedBeginnerMilestoneCount() { return milestones ? CountUnclaimed(*milestones) : 0; }

// ---- New players ----

namespace {

Cell<Found<MissionModel::NewPlayerMissionResult>> cachedNewPlayerMissions(10);
Cell<Found<MissionModel::NewPlayerMissionRewardResult>> cachedNewPlayerMissionRewards(10);
Cell<Found<MissionModel::NewPlayerMissionKsatriyaRewardResult>> cachedNewPlayerMissionKsatriyaRewards(10);

}  // namespace

Task<Found<MissionModel::NewPlayerMissionResult>> GetNewPlayerMission() {
    return cachedNewPlayerMissions.Get(&MissionService::GetNewPlayerMission);
}
Task<Found<MissionModel::NewPlayerMissionRewardResult>> GetNewPlayerMissionRewards() {
    return cachedNewPlayerMissionRewards.Get(&MissionService::GetNewPlayerMissionReward);
}
Task<Found<MissionModel::NewPlayerMissionKsatriyaRewardResult>> GetNewPlayerMissionKsatriyaRewards() {
    return cachedNewPlayerMissionKsatriyaRewards.Get(&MissionService::GetNewPlayerMissionKsatriyaReward);
}
int CountWaitingDays(const MissionModel::NewPlayerMissionResult& missions, int first, int last) {
    return int(std::ranges::count_if(missions.mission(), [=](const auto& day) {
        // For days 1 to 7, an unlocked day 3 that is done and unclaimed counts; the same state on
        // day 8 doesn't, nor does a locked day 3.
        return day.day() >= first && day.day() <= last && !day.locked() && day.done() && !day.claim();
    }));
}
// The service gets the mission's id alone; `day` is what the analytics are told. Listeners hear of
// it through `ClaimEventChanged`, not through the event of the daily missions.
MissionClaim ClaimNewPlayerMissionRewards(int userMissionNewPlayerId, int day) {
    return Ask(MissionService::Instance().ClaimNewPlayerMissionReward(userMissionNewPlayerId), {},
               Cleared(day, DataCollection::ClearEventNewPlayerMission), cachedNewPlayerMissions,
               cachedNewPlayerMissionRewards, Granted(DataCollection::ClearEventNewPlayerMission), ClaimEventChanged);
}
MissionClaim ClaimNewPlayerMissionKsatriyaRewards(int userMissionNewPlayerId, int ksatriyaId, int day) {
    return Ask(MissionService::Instance().ClaimNewPlayerMissionKsatriyaReward(userMissionNewPlayerId, ksatriyaId), {},
               Cleared(day, DataCollection::ClearEventNewPlayerMission), cachedNewPlayerMissions,
               cachedNewPlayerMissionRewards, cachedNewPlayerMissionKsatriyaRewards,
               Granted(DataCollection::ClearEventNewPlayerMission), ClaimEventChanged);
}

}  // namespace Client::SessionData

/*
 * Reads the guild's missions and their rewards through two cells, and sends the claims for single
 * missions and for the milestone. Both claims name the mission cell and the event, so that screens
 * read the missions anew. The reward table serves both reward getters and isn't touched by a
 * claim. The unclaimed count looks only at what the mission cell already holds.
 */
#include "client/session/GuildMissions.h"

#include "client/analytics/DataCollection.h"
#include "client/session/SessionData.h"
#include "client/tables/MissionData.h"
#include "engine/core/App.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<GuildModel::GuildMissionResult>> guildMissionInfo(10);
Cell<Found<GuildModel::GuildMissionRewardResult>> cachedMissionRewards(10);

Task<Found<GuildModel::GuildMissionRewardResult>> GetRewards() {
    return cachedMissionRewards.Get(&GuildService::GuildMissionReward);
}

}  // namespace

Task<Found<GuildModel::GuildMissionResult>> GetGuildMission() {
    return guildMissionInfo.Get(&GuildService::GuildMission);
}
Task<FoundList<GuildModel::RewardItem>> GetGuildMissionRewardById(GuildMissionId guildMissionId) {
    const auto table = co_await GetRewards();
    if (!table) co_return {};
    // Tells a table without a row for this difficulty from a table that couldn't be read, which
    // returned the empty value above.
    auto rewards = FoundList<GuildModel::RewardItem>::None();
    const auto difficulty = int(MissionData::GetGuildMissionType(guildMissionId));
    for (const auto& row : table->mission_rewards()) {
        // Rewards hang on the difficulty, not on the mission, so missions of one difficulty share
        // a row. If several rows matched, the last would win.
        if (row.difficulty_id() == difficulty) rewards = {table, row.rewards()};
    }
    co_return rewards;
}
Task<FoundList<GuildModel::RewardItem>> GetBonusMissionReward() {
    return PartOf(GetRewards(), &GuildModel::GuildMissionRewardResult::bonus_rewards);
}
GuildChange ClaimMission(GuildMissionId guildMissionId) {
    return Ask(GuildService::Instance().ClaimGuildMission(guildMissionId), Accepted, guildMissionInfo,
               ClaimGuildMissionChanged, [guildMissionId] {
                   DataCollection::PlayQuest(int(guildMissionId), DataCollection::QuestStatus::Clear,
                                             DataCollection::ClearGuildMission);
               });
}
GuildChange ClaimMilestoneReward() {
    return Ask(GuildService::Instance().ClaimGuildMissionBonus(), Accepted, guildMissionInfo, ClaimGuildMissionChanged);
}
int GetUnclaimedGuildMissionCount() {
    const Found<GuildModel::GuildMissionResult> missions = guildMissionInfo.Known();
    if (!missions) return 0;
    const auto isUnclaimed = [](const auto& mission) { return mission.done() && mission.claimed_guild_id() == 0; };
    // The guild mission stands outside the list and adds 1 if it is done and unclaimed. With three
    // listed missions done, one of them claimed, and the guild mission open to claim, the result
    // is 2 + 1 = 3.
    return int(std::ranges::count_if(missions->mission_list(), isUnclaimed)) + isUnclaimed(missions->guild_mission());
}

}  // namespace Client::SessionData

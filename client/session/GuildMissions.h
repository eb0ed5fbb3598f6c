// What a guild's members do together, and what they get for it.
#pragma once

#include "client/session/Guild.h"
#include "services/clients/ids/GuildMissionId.h"

namespace Client::SessionData {

using Services::GuildMissionId;

/// Raised after a claim, when the missions have to be read anew.
inline Engine::Event<> ClaimGuildMissionChanged;

Task<Found<GuildModel::GuildMissionResult>> GetGuildMission();
/// The rewards for the mission's difficulty. There may be none.
Task<FoundList<GuildModel::RewardItem>> GetGuildMissionRewardById(GuildMissionId guildMissionId);
/// The rewards for the milestone.
Task<FoundList<GuildModel::RewardItem>> GetBonusMissionReward();
GuildChange ClaimMission(GuildMissionId guildMissionId);
GuildChange ClaimMilestoneReward();
/// How many of the missions read last can be claimed; 0 while there are none. Await `GetGuildMission` first.
int GetUnclaimedGuildMissionCount();

}  // namespace Client::SessionData

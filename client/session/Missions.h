// Daily missions with the energy that they give, the milestones of beginners, and the missions of new players.
//
// Energy opens chests, which are named by their bit: 1, 2, 4 and 8 those of a day, 16 and 32 those of a week.
#pragma once

#include "client/ids/MissionIds.h"
#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Client::SessionData {

namespace MissionModel = trivanta::services::mission::model;
using MissionClaim = Task<Found<MissionModel::MissionCompleteResult>>;

// ---- Daily missions ----

/// Seconds until the missions of the day and those of the week begin anew.
Task<Found<MissionModel::Reset>> GetTimeRemaining();
Task<Found<MissionModel::MissionInfo>> GetDailyMissionInfo();
Task<Found<MissionModel::MissionRewardResult>> GetDailyMissionRewards();
Task<FoundList<MissionModel::MissionRewardItem>> GetDailyMissionRewardsById(DailyMissionId missionId);
MissionClaim ClaimDailyMission(int missionId);
/// Raised after a claim, when missions and energy have to be read anew.
inline Engine::Event<> ClaimDailyChanged;

// ---- Energy ----

Task<Found<MissionModel::EnergyResult>> GetEnergy();
Task<Found<MissionModel::EnergyResult>> GetWeeklyEnergy();
/// The four chests of a day, then those of a week.
Task<Found<MissionModel::MissionRewardResult>> GetEnergyRewards();
MissionClaim ClaimEnergy(int energyId);
MissionClaim ClaimWeeklyEnergy(int energyId);
/// The energy that a chest needs.
int GetActivityScore(int energyId);

// How many rewards can be claimed, by the answers read last; 0 before there are any. Await the reads first.
int GetUnclaimedDailyMissionCount();
int GetUnclaimedEnergyCount();
int GetUnclaimedWeeklyEnergyCount();

// ---- Beginners ----

Task<FoundList<MissionModel::MissionItem>> GetBeginnerMilestoneInfo();
MissionClaim ClaimBeginnerMilestone(int missionId);
Task<Answer> BeginnerMilestoneClaimedStatusById(int missionId);
int GetUnclaimedBeginnerMilestoneCount();

// ---- New players: a reward for each day, and a hero of their choice ----

Task<Found<MissionModel::NewPlayerMissionResult>> GetNewPlayerMission();
Task<Found<MissionModel::NewPlayerMissionRewardResult>> GetNewPlayerMissionRewards();
Task<Found<MissionModel::NewPlayerMissionKsatriyaRewardResult>> GetNewPlayerMissionKsatriyaRewards();
/// On how many of these days, both included, a reward can be claimed.
int CountWaitingDays(const MissionModel::NewPlayerMissionResult& missions, int first, int last);
MissionClaim ClaimNewPlayerMissionRewards(int userMissionNewPlayerId, int day);
MissionClaim ClaimNewPlayerMissionKsatriyaRewards(int userMissionNewPlayerId, int ksatriyaId, int day);

}  // namespace Client::SessionData

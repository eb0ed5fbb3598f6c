// Achievements: goals in families of three tiers, with a reward for each.
#pragma once

#include "client/session/Found.h"
#include "services/schemas/AchievementServiceModel.fwd.h"

namespace Client::SessionData {

namespace AchievementModel = trivanta::services::achievement::model;

/// The tiers of a family stand side by side.
Task<Found<AchievementModel::AchievementResult>> GetAchievementList();
Task<Found<AchievementModel::AchievementRewardResult>> GetAchievementRewardsList();
/// Doesn't ask anew for what the player owns: the screen that shows the reward does.
Task<Found<AchievementModel::AchievementClaimResult>> ClaimAchievement(int achievementId);
/// How many families have a reward waiting, as of the last `GetAchievementList`.
int GetUnclaimedAchievementCount();

}  // namespace Client::SessionData

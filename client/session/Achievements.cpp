/*
 * Keeps the player's achievements and their rewards in two cells, and counts the waiting families
 * from the kept list without asking the back end. A claim empties both cells once its reply is in,
 * even a bad one. From then on the count is 0, until the list has been read again.
 */
#include "client/session/Achievements.h"

#include "client/session/SessionData.h"
#include "services/clients/AchievementService.h"
#include "services/schemas/AchievementServiceModel.pb.h"

namespace Client::SessionData {

namespace {

constexpr int TierCount = 3;

Cell<Found<AchievementModel::AchievementResult>> cachedAchievement(10);
Cell<Found<AchievementModel::AchievementRewardResult>> cachedAchievementReward(10);

bool IsWaiting(const AchievementModel::AchievementItem& tier) {
    return tier.done() && !tier.claim() && tier.progress() >= tier.target();
}

}  // namespace

Task<Found<AchievementModel::AchievementResult>> GetAchievementList() {
    return cachedAchievement.Get([] { return AchievementService::Instance().Get(); });
}
Task<Found<AchievementModel::AchievementRewardResult>> GetAchievementRewardsList() {
    return cachedAchievementReward.Get(&AchievementService::RewardList);
}

Task<Found<AchievementModel::AchievementClaimResult>> ClaimAchievement(int achievementId) {
    return Ask(AchievementService::Instance().Claim(achievementId), {}, cachedAchievement, cachedAchievementReward);
}

int GetUnclaimedAchievementCount() {
    const auto known = cachedAchievement.Known();
    if (!known) return 0;
    const auto& tiers = known->achievements();
    int count = 0;
    // Only whole families are looked at, which keeps `first + TierCount` inside the list: of seven
    // tiers those at 0 to 2 and 3 to 5 count, and the seventh is left out.
    for (int family = 0; family + TierCount <= tiers.size(); family += TierCount) {
        const auto first = tiers.begin() + family;
        if (std::any_of(first, first + TierCount, IsWaiting)) ++count;
    }
    return count;
}

}  // namespace Client::SessionData

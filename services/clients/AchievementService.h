// Achievements: how far the player is with each, and their rewards. A refusal is told in the words of the back end
// alone.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/AchievementServiceModel.fwd.h"

namespace Services {

namespace AchievementModel = trivanta::services::achievement::model;

class AchievementService : public ServiceOf<AchievementService> {
public:
    AchievementService() : ServiceOf(ServiceConnections::Current().AchievementServiceUrl, "{2}", LogNothing) {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    /// Its name tells it from the events' `Get`: an error is told once for each read that fails.
    auto Get() { return Get<AchievementModel::AchievementResult>("api/achievement", "GetAchievements"); }
    auto Claim(int achievementId) {
        return Post<AchievementModel::AchievementClaimResult>("api/achievement", {{"achievement", achievementId}});
    }
    auto RewardList() { return Get<AchievementModel::AchievementRewardResult>("api/achievement/Reward"); }

private:
    // The rows use the base's `Get`, which the operation of that name would hide.
    using Service::Get;
};

}  // namespace Services

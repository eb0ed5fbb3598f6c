// Missions and their rewards: daily ones with the energy that they give, and those for beginners and new players.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Services {

namespace Mission = trivanta::services::mission::model;

class MissionService : public ServiceOf<MissionService> {
public:
    MissionService() : ServiceOf(ServiceConnections::Current().MissionServiceUrl, "{0}, MissionService.{1} : {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Daily missions, and the energy of a day and of a week ----
    /// Seconds until the missions of the day and those of the week begin anew.
    Engine::Task<Reply<Mission::Reset>> TimeRemaining();
    auto Daily() { return Get<Mission::MissionInfo>("api/Mission/Daily"); }
    auto DailyReward() { return Get<Mission::MissionRewardResult>("api/Mission/Daily/Reward"); }
    auto ClaimDaily(int missionId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/Daily", {{"mission", missionId}});
    }
    auto Energy() { return Get<Mission::EnergyResult>("api/Mission/Energy"); }
    auto EnergyWeekly() { return Get<Mission::EnergyResult>("api/Mission/Energy/Weekly"); }
    auto EnergyReward() { return Get<Mission::MissionRewardResult>("api/Mission/Energy/Reward"); }
    auto ClaimEnergy(int energyId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/Energy", {{"energy", energyId}});
    }
    auto ClaimEnergyWeekly(int energyId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/Energy/Weekly", {{"energy", energyId}});
    }

    // ---- Beginners ----
    auto Beginner() { return Get<Mission::MissionInfo>("api/Mission/Beginner"); }
    auto ClaimBeginner(int missionId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/Beginner", {{"mission", missionId}});
    }

    // ---- New players: a reward for each day, and a ksatriya of their choice ----
    auto GetNewPlayerMission() { return Get<Mission::NewPlayerMissionResult>("api/Mission/NewPlayer"); }
    auto GetNewPlayerMissionReward() {
        return Get<Mission::NewPlayerMissionRewardResult>("api/Mission/NewPlayer/Reward");
    }
    auto ClaimNewPlayerMissionReward(int userMissionNewPlayerId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/NewPlayer/Reward", {{"id", userMissionNewPlayerId}});
    }
    auto GetNewPlayerMissionKsatriyaReward() {
        return Get<Mission::NewPlayerMissionKsatriyaRewardResult>("api/Mission/NewPlayer/Reward/Ksatriya");
    }
    auto ClaimNewPlayerMissionKsatriyaReward(int userMissionNewPlayerId, int ksatriyaId) {
        return Post<Mission::MissionCompleteResult>("api/Mission/NewPlayer/Reward/Ksatriya",
                                                    {{"id", userMissionNewPlayerId}, {"ksa", ksatriyaId}});
    }
};

}  // namespace Services

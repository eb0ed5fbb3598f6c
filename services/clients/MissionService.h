// Missions and their rewards: daily ones with the energy that they give, and those for beginners and new players.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Services {

namespace MissionModel = trivanta::services::mission::model;

class MissionService : public ServiceOf<MissionService> {
public:
    MissionService() : ServiceOf(ServiceConnections::Current().MissionServiceUrl, "{0}, MissionService.{1} : {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Daily missions, and the energy of a day and of a week ----
    /// Seconds until the missions of the day and those of the week begin anew.
    Engine::Task<Reply<MissionModel::Reset>> TimeRemaining();
    auto Daily() { return Get<MissionModel::MissionInfo>("api/Mission/Daily"); }
    auto DailyReward() { return Get<MissionModel::MissionRewardResult>("api/Mission/Daily/Reward"); }
    auto ClaimDaily(int missionId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/Daily", {{"mission", missionId}});
    }
    auto Energy() { return Get<MissionModel::EnergyResult>("api/Mission/Energy"); }
    auto EnergyWeekly() { return Get<MissionModel::EnergyResult>("api/Mission/Energy/Weekly"); }
    auto EnergyReward() { return Get<MissionModel::MissionRewardResult>("api/Mission/Energy/Reward"); }
    auto ClaimEnergy(int energyId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/Energy", {{"energy", energyId}});
    }
    auto ClaimEnergyWeekly(int energyId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/Energy/Weekly", {{"energy", energyId}});
    }

    // ---- Beginners ----
    auto Beginner() { return Get<MissionModel::MissionInfo>("api/Mission/Beginner"); }
    auto ClaimBeginner(int missionId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/Beginner", {{"mission", missionId}});
    }

    // ---- New players: a reward for each day, and a ksatriya of their choice ----
    auto GetNewPlayerMission() { return Get<MissionModel::NewPlayerMissionResult>("api/Mission/NewPlayer"); }
    auto GetNewPlayerMissionReward() {
        return Get<MissionModel::NewPlayerMissionRewardResult>("api/Mission/NewPlayer/Reward");
    }
    auto ClaimNewPlayerMissionReward(int userMissionNewPlayerId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/NewPlayer/Reward",
                                                         {{"id", userMissionNewPlayerId}});
    }
    auto GetNewPlayerMissionKsatriyaReward() {
        return Get<MissionModel::NewPlayerMissionKsatriyaRewardResult>("api/Mission/NewPlayer/Reward/Ksatriya");
    }
    auto ClaimNewPlayerMissionKsatriyaReward(int userMissionNewPlayerId, int ksatriyaId) {
        return Post<MissionModel::MissionCompleteResult>("api/Mission/NewPlayer/Reward/Ksatriya",
                                                         {{"id", userMissionNewPlayerId}, {"ksa", ksatriyaId}});
    }
};

}  // namespace Services

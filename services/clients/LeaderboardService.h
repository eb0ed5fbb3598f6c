// The best players by victories and by rank, of the whole game or of one country.
#pragma once

#include "services/clients/ErrorCode.h"
#include "services/clients/Service.h"
#include "services/schemas/LeaderboardServiceModel.fwd.h"

namespace Services {

namespace LeaderboardModel = trivanta::services::leaderboard::model;

class LeaderboardService : public ServiceOf<LeaderboardService> {
public:
    LeaderboardService()
        : ServiceOf(ServiceConnections::Current().LeaderboardServiceUrl, "{0}, LeaderboardService.{1} : {2}") {}

    /// The service has no codes of its own.
    static std::string ParseErrorCode(int code) { return ErrorText({}, code); }

    auto Victory() { return Get<LeaderboardModel::LeaderboardVictoryResult>("api/leaderboard/Victory/Global"); }
    auto Victory(int country) {
        return Get<LeaderboardModel::LeaderboardVictoryResult>({"api/leaderboard/Victory/Country/{}", country});
    }
    auto Rank() { return Get<LeaderboardModel::LeaderboardRankResult>("api/leaderboard/Rank/Global"); }
    auto Rank(int country) {
        return Get<LeaderboardModel::LeaderboardRankResult>({"api/leaderboard/Rank/Country/{}", country});
    }
    /// Asks for the board of all ksatriyas: there is none that covers one of them in all countries.
    auto KsatriyaVictory() {
        return Get<LeaderboardModel::KsatriyaLeaderboardVictoryResult>("api/leaderboard/Victory/Global");
    }
    auto KsatriyaVictory(int ksatriyaId, int country) {
        return Get<LeaderboardModel::KsatriyaLeaderboardVictoryResult>(
            {"api/leaderboard/Ksatriya/{}/Country/{}", ksatriyaId, country});
    }
};

}  // namespace Services

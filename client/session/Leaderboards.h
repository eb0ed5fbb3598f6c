// The best players by victories and by rank, of the whole game or of one country.
#pragma once

#include "client/session/Found.h"
#include "services/schemas/LeaderboardServiceModel.fwd.h"

namespace Client::SessionData {

namespace LeaderboardModel = trivanta::services::leaderboard::model;

Task<Found<LeaderboardModel::LeaderboardVictoryResult>> GetVictoryRank();
Task<Found<LeaderboardModel::LeaderboardRankResult>> GetSeasonRank();
// When the answer places the player in another country, that one's board is given.
Task<Found<LeaderboardModel::LeaderboardVictoryResult>> GetVictoryRank(int country);
Task<Found<LeaderboardModel::LeaderboardRankResult>> GetSeasonRank(int country);

}  // namespace Client::SessionData

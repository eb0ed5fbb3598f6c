// The guild's blessing: what it gives, raising it from the treasury, and the game that it lets members play.
//
// A game: `GetMiniGame`, `StartMiniGame`, `ClaimMiniGamePrize` for each prize that is caught, `GetObtainedPrizeList`. A
// game whose screen ends early is paid by `SettleMiniGame`.
#pragma once

#include "client/session/Guild.h"

namespace Client::SessionData {

Task<Found<GuildModel::GuildBlessingResult>> GetBlessingData();
Task<Found<GuildModel::GuildBlessingBuffResult>> GetBlessingBuffData();
Task<Found<GuildModel::GuildBlessingGamePrizeResult>> GetBlessingPrize();
GuildChange BlessingLevelUp(int currencyType);

Task<Found<GuildModel::GuildBlessingGame>> GetMiniGame();
GuildChange StartMiniGame(int gameId);
/// A failure isn't shown: the game tries again.
GuildChange ClaimMiniGamePrize(int gameId, int prizeId);
/// A lost answer isn't shown: the game asks whether to try again, and what is paid already is told once more.
Task<Found<GuildModel::GuildBlessingGameReward>> GetObtainedPrizeList();
/// Claims these prizes, and has all that were caught paid. It shows nothing: the player does something else by now.
Task<void> SettleMiniGame(int gameId, std::vector<int> prizes, std::string actionSource);

}  // namespace Client::SessionData

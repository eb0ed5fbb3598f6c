// Profiles of other players, one at a time, and ranks: the player's own and theirs.
//
// A profile's single values are read from one answer, which all of them share for 10 seconds. They are 0 or empty when
// there is none.
#pragma once

#include <map>
#include <string>

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

Task<Found<AccountModel::AccountInfo>> GetOtherAccountInfo(int targetUserId);
/// The player whose profile was asked for last; 0 before any was.
int GetViewedPlayer();
extern Cell<Found<AccountModel::AccountInfo>> otherAccountInfo;

Task<int> GetOtherAvatarIcon(int targetUserId);
Task<int> GetOtherFrameIcon(int targetUserId);
Task<int> GetOtherCountry(int targetUserId);
/// The other player's country: menus call it the region.
Task<int> GetOtherRegion(int targetUserId);
Task<std::string> GetOtherUserName(int targetUserId);
Task<int> GetOtherUserId(int targetUserId);
Task<int> GetOtherGender(int targetUserId);
Task<std::int64_t> GetOtherFollowerCount(int targetUserId);
Task<int> GetOtherMatchCount(int targetUserId);
Task<int> GetOtherWinCount(int targetUserId);
Task<int> GetOtherOwnedKsatriyaCount(int targetUserId);
Task<int> GetOtherOwnedKsatriyaSkinCount(int targetUserId);
Task<int> GetOtherFaveRole(int targetUserId);
Task<int> GetOtherPlayingTime(int targetUserId);
Task<int> GetOtherRankId(int targetUserId);
Task<int> GetOtherRankTier(int targetUserId);
Task<int> GetOtherStarCount(int targetUserId);
Task<int> GetOtherKarmaPoint(int targetUserId);
Task<int> GetOtherLike(int targetUserId);
Task<int> GetOtherMvpCount(int targetUserId);
Task<std::map<int, int>> GetOtherEquippedBadges(int targetUserId);
/// None for a player without a guild.
Task<Found<AccountModel::GuildInfo>> GetOtherGuildInfo(int targetUserId);

// ---- Ranks ----

Task<Found<AccountModel::RankInfo>> GetAccountRank();
Task<Found<AccountModel::RankHighestInfo>> GetAccountHighestRank();
Task<Found<AccountModel::RankHighestInfo>> GetAccountHighestRank(int userId);
/// How the match in that room changed the player's rank.
Task<Found<AccountModel::RankChangelogResult>> GetRankChangelog(int roomId);
Task<Found<AccountModel::SeasonResult>> GetSeasonInfo();

}  // namespace Client::SessionData

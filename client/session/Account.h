// The player's own profile: what it says, and changing it.
//
// The single values are read from one answer, which all of them share for 10 seconds. They are for showing: 0 or empty
// before sign-in and when there is no answer. Who decides by one asks `GetAccountInfo`.
#pragma once

#include <map>
#include <string>

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;
namespace SocialModel = trivanta::services::social::model;

/// The player's own account; none before sign-in.
Task<Found<AccountModel::AccountInfo>> GetAccountInfo();
/// Any player's account, asked for each time. An answer without that account counts as a lost one. Who polls bears lost
/// answers for a while.
Task<Found<AccountModel::AccountInfo>> AskForAccount(int user, bool isPolled);

// ---- What it says ----

/// Slots 0 to 2 and the achievements in them.
std::map<int, int> GetBadges(const AccountModel::PublicAccountInfo& profile);
/// None for a player without a guild.
Task<Found<AccountModel::GuildInfo>> GetGuildOf(Task<Found<AccountModel::AccountInfo>> account);

Task<int> GetUserId();
Task<std::string> GetUserName();
/// 0 stands for a picture of the player's own.
Task<int> GetAvatarIcon();
Task<int> GetFrameIcon();
/// Slots 0 to 2 and the achievements in them.
Task<std::map<int, int>> GetEquippedBadges();
Task<std::int64_t> GetGender();
Task<int> GetCountry();
/// The country: menus call it the region.
Task<int> GetRegion();
Task<int> GetFaveRole();
Task<int> GetPlayingTime();
Task<int> GetKarmaPoint();
Task<int> GetLike();
Task<std::int64_t> GetFollowerCount();
/// None for a player without a guild.
Task<Found<AccountModel::GuildInfo>> GetGuildInfo();

Task<int> GetMatchCount();
Task<int> GetWinCount();
Task<int> GetMvpCount();
Task<int> GetRankId();
Task<int> GetRankTier();
Task<int> GetStarCount();
Task<int> GetOwnedKsatriyaCount();
Task<int> GetOwnedKsatriyaSkinCount();

Task<FoundList<AccountModel::KarmaChangelogItem>> GetKarmaHistory();
/// The id by which new players name this one as the friend who brought them.
Task<Found<std::string>> GetReferralId();

// ---- Changing it ----

/// Shows no error. The reply's code tells: 1005 means that another player has the name.
Task<Found<SocialModel::SocialUpdateResult>> CheckUsernameAvailable(std::string newUsername);
Task<bool> UpdateUsername(std::string newUsername);
Task<bool> UpdateAvatar(int newAvatar);
Task<bool> UpdateFrame(int frameId);
Task<bool> UpdateGender(int newGender);
Task<bool> UpdateRegion(int regionId);
Task<bool> UpdateRole(int role);
Task<bool> UpdatePlayingTime(int playingTime);
Task<bool> UpdateAchievementBadge(int slotIndex, int achievementId);
/// Sends nothing: the back end has no place for it yet.
inline Task<bool> UpdateEsportRole(int currentRoles) { return Task<bool>::Of(true); }

/// Tells the back end that the player has shown a match to friends elsewhere.
Task<Found<AccountModel::UpdateAccountInfo>> ShareSocialMedia(int roomId);

/// Emptied by every change of the profile, the guild or the tutorial.
extern Cell<Found<AccountModel::AccountInfo>> accountInfo;

}  // namespace Client::SessionData

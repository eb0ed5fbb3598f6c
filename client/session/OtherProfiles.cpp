/*
 * Reads profiles of other players and the ranks. The single values of a profile all start from
 * `GetOtherAccountInfo`, whose cell is keyed by the player, and then pick one field out of that
 * shared answer. A menu can thus ask for many values of one player without a request for each. The
 * rank functions stand apart: they use no cell and send a request at every call.
 */
#include "client/session/OtherProfiles.h"

#include "client/session/Account.h"
#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using AccountModel::AccountInfo, AccountModel::PublicAccountInfo;

// Outside the unnamed namespace because the header declares it `extern`. It has one key at a time,
// so the profile of another player takes the place of the last.
Cell<Found<AccountInfo>> otherAccountInfo(10);

namespace {

template <class Read>
auto Public(int user, Read read) {
    // Goes in two steps, from the account to its `public_info` and from there to the value. `read`
    // may be a getter of the message or a free function such as `GetBadges`.
    return FieldOf(PartOf(GetOtherAccountInfo(user), &AccountInfo::public_info), read);
}

}  // namespace

Task<Found<AccountInfo>> GetOtherAccountInfo(int targetUserId) {
    // The id is both the key and, copied into the lambda, the target of the request. The two must
    // stay the same, or one player's profile would be kept under another's id.
    return otherAccountInfo.Get(targetUserId, [targetUserId] { return AskForAccount(targetUserId, false); });
}
int GetViewedPlayer() { return otherAccountInfo.Key(); }

Task<int> GetOtherAvatarIcon(int user) { return Public(user, &PublicAccountInfo::avatar_icon); }
Task<int> GetOtherFrameIcon(int user) { return Public(user, &PublicAccountInfo::frame); }
Task<int> GetOtherCountry(int user) { return Public(user, &PublicAccountInfo::country); }
Task<int> GetOtherRegion(int user) { return GetOtherCountry(user); }
Task<std::string> GetOtherUserName(int user) { return Public(user, &PublicAccountInfo::user_name); }
Task<int> GetOtherUserId(int user) { return Public(user, &PublicAccountInfo::user_id); }
Task<int> GetOtherGender(int user) { return Public(user, &PublicAccountInfo::gender); }
Task<std::int64_t> GetOtherFollowerCount(int user) {
    // Followers, like the counts of owned heroes and skins below, lie in `AccountInfo` itself and
    // not in its public part, so `Public` can't read them.
    return FieldOf(GetOtherAccountInfo(user), &AccountInfo::follower);
}
Task<int> GetOtherMatchCount(int user) { return Public(user, &PublicAccountInfo::match); }
Task<int> GetOtherWinCount(int user) { return Public(user, &PublicAccountInfo::win); }
Task<int> GetOtherOwnedKsatriyaCount(int user) {
    return FieldOf(GetOtherAccountInfo(user), &AccountInfo::ksatriya_owned);
}
Task<int> GetOtherOwnedKsatriyaSkinCount(int user) {
    return FieldOf(GetOtherAccountInfo(user), &AccountInfo::skin_owned);
}
Task<int> GetOtherFaveRole(int user) { return Public(user, &PublicAccountInfo::role); }
Task<int> GetOtherPlayingTime(int user) { return Public(user, &PublicAccountInfo::playing_time); }
Task<int> GetOtherRankId(int user) { return Public(user, &PublicAccountInfo::rank); }
Task<int> GetOtherRankTier(int user) { return Public(user, &PublicAccountInfo::tier); }
Task<int> GetOtherStarCount(int user) { return Public(user, &PublicAccountInfo::star_count); }
Task<int> GetOtherKarmaPoint(int user) { return Public(user, &PublicAccountInfo::karma); }
Task<int> GetOtherLike(int user) { return Public(user, &PublicAccountInfo::likes); }
Task<int> GetOtherMvpCount(int user) { return Public(user, &PublicAccountInfo::mvp_count); }
Task<std::map<int, int>> GetOtherEquippedBadges(int user) { return Public(user, &GetBadges); }
Task<Found<AccountModel::GuildInfo>> GetOtherGuildInfo(int user) { return GetGuildOf(GetOtherAccountInfo(user)); }

// ---- Ranks ----

Task<Found<AccountModel::RankInfo>> GetAccountRank() {
    // `AskInTime` takes a function that makes the request, not a request already made.
    return Ask(AskInTime([] { return AccountService::Instance().GetAccountRank(); }));
}
Task<Found<AccountModel::RankHighestInfo>> GetAccountHighestRank() {
    return Ask(AccountService::Instance().GetAccountHighestRank());
}
Task<Found<AccountModel::RankHighestInfo>> GetAccountHighestRank(int userId) {
    return Ask(AccountService::Instance().GetAccountHighestRank(userId));
}
Task<Found<AccountModel::RankChangelogResult>> GetRankChangelog(int roomId) {
    // The room is captured by value, since the lambda may be called after this function has
    // returned.
    return Ask(AskInTime([roomId] { return AccountService::Instance().GetRankChangelog(roomId); }));
}
Task<Found<AccountModel::SeasonResult>> GetSeasonInfo() { return Ask(AccountService::Instance().GetSeasonReward()); }

}  // namespace Client::SessionData

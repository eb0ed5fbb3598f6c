/*
 * Reads the signed-in player's profile from the back end and sends changes to it. The single
 * getters all go through GetAccountInfo and pick one field from the answer kept in `accountInfo`.
 * The updates hand that same cell to Ask, so that a change does not leave the old profile in use.
 * Some requests go to the account service and others to the social service, whose replies are
 * judged differently.
 */
#include "client/session/Account.h"

#include "client/session/Items.h"
#include "client/session/SessionData.h"
#include "engine/core/MapEntries.h"
#include "services/clients/AccountService.h"
#include "services/clients/SocialService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Client::SessionData {

using AccountModel::AccountInfo, AccountModel::PublicAccountInfo;

// Shared beyond this file through the header, since changes of the guild and the tutorial have to
// empty it as well.
Cell<Found<AccountInfo>> accountInfo(10);

Task<Found<AccountInfo>> GetAccountInfo() {
    return accountInfo.Get(UserId(), [] { return AskForAccount(UserId(), false); });
}
Task<Found<AccountInfo>> AskForAccount(int user, bool isPolled) {
    auto asking = AccountService::Instance().GetAccountInfo(user);
    // Only a polling caller gets the time limit; others wait for the request as it is.
    if (isPolled) asking = InTime(std::move(asking), Detail::UnansweredRead);
    auto reply = co_await std::move(asking);
    const bool isGood = Judge(Hear(reply), {}) == Verdict::Good, isPublic = reply.message.has_public_info();
    if (isGood && isPublic && reply.message.public_info().user_id() != user) reply.status = noAnswer;
    co_return co_await Ask(std::move(reply), {.isPolled = isPolled});
}

// ---- What it says ----

namespace {

// `read` may be a pointer to a member or a function that takes the public part, as GetBadges does.
template <class Read>
auto Public(Read read) {
    return FieldOf(PartOf(GetAccountInfo(), &AccountInfo::public_info), read);
}

Cell<Found<std::string>> referralId(10);

}  // namespace

std::map<int, int> GetBadges(const PublicAccountInfo& profile) {
    // Kept in a variable because both iterators below must come from the same container.
    const auto badges = Engine::InArrivalOrder(profile.badges());
    return {badges.begin(), badges.end()};
}

Task<Found<AccountModel::GuildInfo>> GetGuildOf(Task<Found<AccountInfo>> answer) {
    const auto account = co_await std::move(answer);
    // Two different empty results: without an account nothing is known about the guild, while None
    // on the next line says that the player has none.
    if (!account) co_return {};
    if (!account->public_info().has_guild()) co_return Found<AccountModel::GuildInfo>::None();
    co_return Found<AccountModel::GuildInfo>(account, account->public_info().guild());
}

Task<int> GetUserId() { return Public(&PublicAccountInfo::user_id); }
Task<std::string> GetUserName() { return Public(&PublicAccountInfo::user_name); }
Task<int> GetAvatarIcon() { return Public(&PublicAccountInfo::avatar_icon); }
Task<int> GetFrameIcon() { return Public(&PublicAccountInfo::frame); }
Task<std::map<int, int>> GetEquippedBadges() { return Public(&GetBadges); }
Task<std::int64_t> GetGender() {
    // The cast yields the 64-bit number that the task promises, whatever type the message holds.
    return Public([](const PublicAccountInfo& info) { return std::int64_t(info.gender()); });
}
Task<int> GetCountry() { return Public(&PublicAccountInfo::country); }
Task<int> GetRegion() { return GetCountry(); }
Task<int> GetFaveRole() { return Public(&PublicAccountInfo::role); }
Task<int> GetPlayingTime() { return Public(&PublicAccountInfo::playing_time); }
Task<int> GetKarmaPoint() { return Public(&PublicAccountInfo::karma); }
Task<int> GetLike() { return Public(&PublicAccountInfo::likes); }
// Stands beside the public part of the account, not in it, so it is read without Public; so are
// the two counts of what is owned.
Task<std::int64_t> GetFollowerCount() { return FieldOf(GetAccountInfo(), &AccountInfo::follower); }
Task<Found<AccountModel::GuildInfo>> GetGuildInfo() { return GetGuildOf(GetAccountInfo()); }

Task<int> GetMatchCount() { return Public(&PublicAccountInfo::match); }
Task<int> GetWinCount() { return Public(&PublicAccountInfo::win); }
Task<int> GetMvpCount() { return Public(&PublicAccountInfo::mvp_count); }
Task<int> GetRankId() { return Public(&PublicAccountInfo::rank); }
Task<int> GetRankTier() { return Public(&PublicAccountInfo::tier); }
Task<int> GetStarCount() { return Public(&PublicAccountInfo::star_count); }
Task<int> GetOwnedKsatriyaCount() { return FieldOf(GetAccountInfo(), &AccountInfo::ksatriya_owned); }
Task<int> GetOwnedKsatriyaSkinCount() { return FieldOf(GetAccountInfo(), &AccountInfo::skin_owned); }

Task<FoundList<AccountModel::KarmaChangelogItem>> GetKarmaHistory() {
    return PartOf(Ask(AccountService::Instance().GetKarmaChangelog()), &AccountModel::KarmaChangelogResult::changelogs);
}
Task<Found<std::string>> GetReferralId() {
    // A cell of its own: the updates below do not name it, so they leave the id as it is kept.
    return referralId.Get(UserId(), [] { return SocialService::Instance().ReferralById(UserId()); });
}

// ---- Changing it ----

Task<Found<SocialModel::SocialUpdateResult>> CheckUsernameAvailable(std::string newUsername) {
    auto reply = co_await SocialService::Instance().UsernameAvailable(newUsername);
    // 200 says only that the question was answered. The name may still be taken, so the caller has
    // to read the message's code.
    if (reply.status == 200) co_return std::move(reply.message);
    co_await ShowError(reply.status, false);
    co_return {};
}

namespace {

// The type of the reply picks the overload: social replies are judged by `Accepted`, those of the
// account service by the defaults.
Task<bool> Update(Task<Reply<SocialModel::SocialUpdateResult>> answer) {
    return Done(Ask(std::move(answer), Accepted, accountInfo));
}
Task<bool> Update(Task<Reply<AccountModel::UpdateAccountInfo>> answer) {
    return Done(Ask(std::move(answer), {}, accountInfo));
}

}  // namespace

Task<bool> UpdateUsername(std::string newUsername) {
    // Does not use Update, because a new name also has to refresh `inventoryItem`, which Update
    // does not pass on.
    return Done(Ask(SocialService::Instance().UpdateUsername(newUsername), Accepted, accountInfo, inventoryItem));
}
Task<bool> UpdateAvatar(int newAvatar) { return Update(SocialService::Instance().UpdateAvatar(newAvatar)); }
Task<bool> UpdateFrame(int frameId) { return Update(SocialService::Instance().UpdateFrame(frameId)); }
Task<bool> UpdateGender(int newGender) { return Update(SocialService::Instance().UpdateGender(newGender)); }
// The region is the country here too, matching GetRegion.
Task<bool> UpdateRegion(int regionId) { return Update(SocialService::Instance().UpdateCountry(regionId)); }
Task<bool> UpdateRole(int role) { return Update(AccountService::Instance().UpdateRole(role)); }
Task<bool> UpdatePlayingTime(int playingTime) {
    return Update(AccountService::Instance().UpdatePlayingTime(playingTime));
}
Task<bool> UpdateAchievementBadge(int slotIndex, int achievementId) {
    return Update(AccountService::Instance().UpdateAchievementBadge(slotIndex, achievementId));
}

Task<Found<AccountModel::UpdateAccountInfo>> ShareSocialMedia(int roomId) {
    // Names no cell, so the kept account stays in use after sharing.
    return Ask(AccountService::Instance().ShareBattle(roomId), {.codes = {1}, .messageFirst = true});
}

}  // namespace Client::SessionData

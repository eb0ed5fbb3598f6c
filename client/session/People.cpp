/*
 * Asks the social service about other players and sends it what the player does about them. Names
 * pass through KeepPlainLetters before anybody gets them, and lists through PageOf, which turns an
 * answer into rows and a total. Following and blocking, and their opposites, share Change: it
 * sends the request and, without a good answer, lets the friend status decide whether the deed is
 * done.
 */
#include "client/session/People.h"

#include "client/session/OtherProfiles.h"
#include "client/session/SessionData.h"
#include "services/clients/SocialService.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Client::SessionData {

// Works byte by byte, so a letter beyond ASCII loses all its bytes: "Zoë_7 [AB]" becomes "Zo7
// [AB]". A name with nothing to keep comes out empty, which callers must expect.
std::string KeepPlainLetters(std::string name) {
    std::erase_if(name, [](char c) {
        const bool isLetter = (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
        const bool isDigit = c >= '0' && c <= '9';
        return !isLetter && !isDigit && c != ' ' && c != '[' && c != ']';
    });
    return name;
}

Task<Found<std::string>> GetUsernameById(int userId) {
    auto reply = co_await SocialService::Instance().UsernameById(userId);
    if (!co_await Succeeded(reply)) co_return {};
    co_return KeepPlainLetters(std::move(*reply.data));
}

Task<Found<std::string>> GetUsernameById() { return GetUsernameById(GetViewedPlayer()); }

// Avatar first, then frame. Both are plain ints, so no compiler notices if a caller swaps them.
Task<std::optional<std::array<int, 2>>> GetPlayerIcon(int userId) {
    const auto reply = co_await SocialService::Instance().IconById(userId);
    if (!co_await Succeeded(reply)) co_return {};
    co_return std::array{reply.data->avatar(), reply.data->frame()};
}

Task<int> CheckPlayerStatus(int playerId) {
    const auto found = co_await Ask(SocialService::Instance().GetStatus(playerId));
    co_return found ? found->friend_status() : -1;
}

Task<Found<std::string>> GetWriter(int userId) {
    auto reply = co_await InTime(SocialService::Instance().UsernameById(userId));
    // Judge only weighs the reply, where Succeeded would also show the player an error.
    if (Judge(Hear(reply), {}) != Verdict::Good || !reply.data) co_return {};
    co_return KeepPlainLetters(std::move(*reply.data));
}

Task<bool> IsBlacklisted(int targetId) {
    constexpr int Tries = 3;
    constexpr double Pause = 5;  // seconds
    std::optional<bool> mayRead;
    // The loop tests whether there is an answer, not what it says: a false ends it as well as a
    // true. Pauses come before the second and third try only, 10 seconds in all. After three lost
    // answers the result is false, so the text stays unread.
    for (int i = 0; i < Tries && !mayRead; ++i) {
        if (i > 0) co_await Foundation::RetryPause(Pause);
        mayRead = co_await SocialService::Instance().IsBlacklisted(targetId);
    }
    co_return mayRead.value_or(false);
}

// ---- Lists ----

namespace {

template <class Info>
auto PageOf(Task<Reply<Info>> answer, Rule rule = {})
    -> PeoplePage<typename std::decay_t<decltype(std::declval<Info>().social_list())>::value_type> {
    const Found<Info> found = co_await Ask(std::move(answer), std::move(rule));
    // A failed request gives a total of 0 too, so 0 alone doesn't prove that there is nobody.
    if (!found) co_return {};
    co_return {{found, found->social_list()}, found->social_count()};
}

}  // namespace

PeoplePage<SocialModel::FriendSingleSocialInfo> GetFriendlist(std::string keyword, int page, Sorting sorting,
                                                              bool isPolled) {
    return PageOf(SocialService::Instance().FriendsList2(keyword, page, sorting), {.isPolled = isPolled});
}
PeoplePage<SocialModel::SingleSocialInfo> GetFollowingList(std::string keyword, int page, Sorting sorting) {
    return PageOf(SocialService::Instance().FollowingList2(keyword, page, sorting));
}
PeoplePage<SocialModel::SingleSocialInfo> GetFollowerList(std::string keyword, int page, Sorting sorting) {
    return PageOf(SocialService::Instance().FollowerList2(keyword, page, sorting));
}
PeoplePage<SocialModel::SingleSocialInfo> GetBlacklist(std::string keyword, int page, Sorting sorting) {
    return PageOf(SocialService::Instance().GetBlacklist(keyword, page, sorting));
}
PeoplePage<SocialModel::SingleSocialInfo> GetSearchPlayer(std::string keyword, int page, int searchSeed) {
    // The seed goes before the page here, the other way round than in the parameters. Both are
    // ints, so a mix-up would compile.
    return PageOf(SocialService::Instance().SearchPeople(keyword, searchSeed, page));
}
PeoplePage<SocialModel::SingleSocialInfo> GetSearchPlayer(std::string keyword, int page) {
    return PageOf(SocialService::Instance().SearchPeople(keyword, page));
}
PeoplePage<SocialModel::SingleSocialInfo> GetRandomPeople() {
    constexpr int Count = 20;
    return PageOf(SocialService::Instance().RandomPeople(Count));
}

// ---- Deeds ----

namespace {

using Services::FriendStatus;

/// Asks without a word: the player reads of a lost connection once.
Task<Answer> IsChanged(int playerId, bool (*isDone)(FriendStatus)) {
    // Unknown is kept apart from No, so that UntilKnown can tell a status that couldn't be read
    // from a deed that wasn't done.
    const auto found = co_await Ask(SocialService::Instance().GetStatus(playerId), {.isPolled = true});
    if (!found) co_return Answer::Unknown;
    co_return isDone(FriendStatus(found->friend_status())) ? Answer::Yes : Answer::No;
}
Task<std::optional<SocialModel::SocialUpdateResult>> FindChange(int playerId, bool (*isDone)(FriendStatus)) {
    co_return GoodIf<SocialModel::SocialUpdateResult>(co_await IsChanged(playerId, isDone) == Answer::Yes);
}

/// Without a good answer it has worked if the two stand to each other as they should: it was lost, or he had done it
/// before.
SocialUpdate Change(Task<Reply<SocialModel::SocialUpdateResult>> sending, int playerId, std::string playerName,
                    bool (*isDone)(FriendStatus)) {
    const auto changed = co_await Ask(OrDone(std::move(sending), &FindChange, playerId, isDone),
                                      {.codes = UpTo(1), .parameters = {std::move(playerName)}}, otherAccountInfo);
    if (changed) co_return changed;
    // Reached after a refusal, too: following somebody whom he follows already ends as a success.
    // The result made up below has no fields set, so callers can rely only on its being there.
    if (co_await UntilKnown([=] { return IsChanged(playerId, isDone); }) != Answer::Yes) co_return {};
    co_return SocialModel::SocialUpdateResult();
}

// A friend is followed as well. Without that case, a follow that makes two players friends would
// look undone.
bool IsFollowed(FriendStatus status) { return status == FriendStatus::Following || status == FriendStatus::Friend; }
bool IsBlocked(FriendStatus status) { return status == FriendStatus::BlacklistedByPlayer; }

}  // namespace

SocialUpdate FollowPlayer(int playerId, std::string playerName) {
    return Change(SocialService::Instance().Follow(playerId), playerId, std::move(playerName), &IsFollowed);
}
SocialUpdate UnfollowPlayer(int playerId, std::string playerName) {
    // The lambda must stay without captures, since Change takes a plain function pointer.
    return Change(SocialService::Instance().Unfollow(playerId), playerId, std::move(playerName),
                  [](FriendStatus status) { return !IsFollowed(status); });
}
SocialUpdate BlacklistPlayer(int playerId) {
    return Change(SocialService::Instance().Blacklist(playerId), playerId, "", &IsBlocked);
}
SocialUpdate UnblacklistPlayer(int playerId) {
    return Change(SocialService::Instance().DeleteBlacklist(playerId), playerId, "",
                  [](FriendStatus status) { return !IsBlocked(status); });
}
// Doesn't use Change, because the friend status can't show whether a gift arrived. An amount of 0
// may thus mean that no good answer came.
Task<std::pair<Found<SocialModel::SocialSendCoinResult>, int>> SendGift(int playerId, std::string playerName) {
    const auto sent = co_await Ask(SocialService::Instance().SendCoin(playerId),
                                   {.codes = UpTo(1), .parameters = {std::move(playerName)}});
    co_return {sent, sent ? sent->amount() : 0};
}
Task<bool> ConfirmSeenNewFollower() { return Done(Ask(SocialService::Instance().ConfirmSeen(), Accepted)); }

}  // namespace Client::SessionData

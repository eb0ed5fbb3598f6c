// Other players: who they are and what they are to the player, friends, followers, blocked ones; and the player's own
// name and looks.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/SocialServiceModel.fwd.h"

namespace Services {

namespace SocialModel = trivanta::services::social::model;

/// Pages count from 1 and have ten rows.
class SocialService : public ServiceOf<SocialService> {
public:
    static constexpr int SearchCount = 10;
    static constexpr int SearchAllCount = 10000;

    SocialService();
    ~SocialService() override;

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Who somebody is ----
    /// A player's name: "User" and the id when the back end tells none.
    Engine::Task<DataReply<std::string>> UsernameById(int userId);
    Engine::Task<DataReply<std::string>> ReferralById(int userId);
    auto IconById(int userId) { return GetData<SocialModel::PlayerIcon>({"api/social/{}/Icon", userId}); }
    /// The relation of another player to this one, as a `FriendStatus`.
    auto GetStatus(int userId) { return Get<SocialModel::SocialStatusResult>({"api/social/Status?user={}", userId}); }
    auto PlayerStatus(int userId) { return Get<SocialModel::PlayerStatusInfo>({"api/social/Status/{}", userId}); }
    auto GetFollowerFollowingCount(int targetUser) {
        return Get<SocialModel::FollowerFollowingCount>({"api/social/{}", targetUser});
    }

    // ---- The player's own profile ----
    auto UsernameAvailable(const std::string& username) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Username", {{"username", username}}, "CheckUsername");
    }
    auto UpdateUsername(const std::string& newUsername) {
        return Put<SocialModel::SocialUpdateResult>("api/social/Update/Username", {{"newUsername", newUsername}});
    }
    auto UpdateAvatar(int newAvatar) {
        return Put<SocialModel::SocialUpdateResult>("api/social/Update/Avatar", {{"newAvatar", newAvatar}});
    }
    auto UpdateGender(int newGender) {
        return Put<SocialModel::SocialUpdateResult>("api/social/Update/Gender", {{"newGender", newGender}});
    }
    auto UpdateCountry(int newCountry) {
        return Put<SocialModel::SocialUpdateResult>("api/social/Update/Country", {{"newCountry", newCountry}});
    }
    auto UpdateFrame(int frameId) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Update/Frame", {{"frame", frameId}});
    }

    // ---- Kindness ----
    auto Like(int roomId, int targetUserId) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Like", {{"room", roomId}, {"target", targetUserId}});
    }
    auto SendCoin(int targetId) {
        return Post<SocialModel::SocialSendCoinResult>("api/social/Friend/Send", {{"friend_id", targetId}});
    }

    // ---- Blocked players ----
    auto Blacklist(int targetId) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Blacklist", {{"targetId", targetId}});
    }
    auto DeleteBlacklist(int targetId) {
        return Delete<SocialModel::SocialUpdateResult>("api/social/Blacklist", {{"targetId", targetId}});
    }
    auto GetBlacklist(const std::string& keyword, int page, Sorting sorting) {
        return Get<SocialModel::SocialInfo>(Page("Blacklist", keyword, page, sorting));
    }
    /// Whether the player may read what the other one writes: true when that one is not blocked. Nothing without an
    /// answer.
    Engine::Task<std::optional<bool>> IsBlacklisted(int targetId);

    // ---- Following ----
    auto Follow(int targetId) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Follow", {{"target_id", targetId}});
    }
    auto Unfollow(int targetId) {
        return Post<SocialModel::SocialUpdateResult>("api/social/Unfollow", {{"target_id", targetId}});
    }
    auto FollowerList() { return Get<SocialModel::SocialInfo>("api/social/Follower"); }
    auto FollowingList() { return Get<SocialModel::SocialInfo>("api/social/Following"); }
    auto FriendsList() { return Get<SocialModel::SocialInfo>("api/social/Friend"); }
    auto FollowerList2(const std::string& keyword, int page, Sorting sorting) {
        return Get<SocialModel::SocialInfo>(Page("v2/Follower", keyword, page, sorting));
    }
    auto FollowingList2(const std::string& keyword, int page, Sorting sorting) {
        return Get<SocialModel::SocialInfo>(Page("v2/Following", keyword, page, sorting));
    }
    auto FriendsList2(const std::string& keyword, int page, Sorting sorting) {
        return Get<SocialModel::FriendSocialInfo>(Page("v2/Friend", keyword, page, sorting));
    }
    /// The player has seen the new followers.
    auto ConfirmSeen() { return Post<SocialModel::SocialUpdateResult>("api/social/v2/Follower/Seen"); }

    // ---- Search ----
    auto SearchPeople(const std::string& keyword, int page) {
        return Get<SocialModel::SocialInfo>(Page("Search", keyword, page), "SearchResult");
    }
    /// Players whose names hold the keyword. An equal seed gives an equal order on every page.
    auto SearchPeople(const std::string& keyword, int searchSeed, int page) {
        return Get<SocialModel::SocialInfo>(Page("v2/Search", keyword, page).text + fmt::format("&seed={}", searchSeed),
                                            "SearchResult");
    }
    auto SearchFriend(const std::string& keyword, int page) {
        return Get<SocialModel::SocialInfo>(Page("Search/Friend", keyword, page));
    }
    auto SearchFollower(const std::string& keyword, int page) {
        return Get<SocialModel::SocialInfo>(Page("Search/Follower", keyword, page));
    }
    auto SearchFollowing(const std::string& keyword, int page) {
        return Get<SocialModel::SocialInfo>(Page("Search/Following", keyword, page));
    }
    auto RandomPeople(int count) { return Get<SocialModel::SocialInfo>({"api/social/Random?count={}", count}); }

    // ---- Friends at a glance ----
    auto FriendPanel(int page, FriendPanelSort sorting) {
        return Get<SocialModel::FriendPanelResult>(
            {"api/social/Panel?count={}&page={}&sort={}", SearchCount, std::max(page, 1), sorting});
    }
    /// All friends, as `RefreshAllFriendList` found them last.
    const std::vector<SocialModel::FriendSingleSocialInfo>& AllFriendList() const { return friends; }
    Engine::Task<Reply<SocialModel::FriendSocialInfo>> RefreshAllFriendList(std::string keyword, int page,
                                                                            Sorting sorting);

private:
    static Path Page(const char* list, const std::string& keyword, int page, int count = SearchCount);
    static Path Page(const char* list, const std::string& keyword, int page, Sorting sorting, int count = SearchCount);
    Engine::Task<DataReply<std::string>> AskText(Path path, Label label);

    std::vector<SocialModel::FriendSingleSocialInfo> friends;
};

}  // namespace Services

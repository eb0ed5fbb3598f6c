// Pages of the social screen that are almost the same, except for the players in them: those whom the player follows,
// those who follow him, and those whom he has blocked.
#pragma once

#include "menu/community/friends/SocialBaseController.h"

namespace Menu::Community {

class SocialFollowingController : public SocialBaseController {
public:
    SocialFollowingController()
        : SocialBaseController({"social_youarefollowing", "social_players", "social_nofollowing"}) {}

protected:
    Engine::Task<Page> LoadData(int page, bool isRefresh) override;
    void BindRow(FriendListItem& row) override { Do(row.OnDeleteFriendEvent, Deed::Unfollow); }
};

class SocialFollowerController : public SocialBaseController {
public:
    SocialFollowerController() : SocialBaseController({"social_youhave", "social_followers", "social_nofollowers"}) {}

protected:
    Engine::Task<Page> LoadData(int page, bool isRefresh) override;
    void BindRow(FriendListItem& row) override;
    /// The player has seen his new followers.
    void OnClosed(const std::string& path) override;
};

class SocialBlacklistController : public SocialBaseController {
public:
    SocialBlacklistController()
        : SocialBaseController({"social_youhave", "social_blacklistedplayers", "social_noblacklist"}) {}

protected:
    Engine::Task<Page> LoadData(int page, bool isRefresh) override;
    void BindRow(FriendListItem& row) override { Do(row.OnUnblackListFriendEvent, Deed::Unblock); }
};

}  // namespace Menu::Community

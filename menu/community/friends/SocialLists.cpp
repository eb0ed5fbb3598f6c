/*
 * Implements three list pages that differ in their request and their buttons. Each LoadData makes
 * its request from the base's keyword and sorting and passes it to Load, which waits for the
 * players and turns them into rows.
 */
#include "menu/community/friends/SocialLists.h"

#include "client/session/People.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Engine::Task;

FOUNDATION_PAGE("social/following", SocialFollowingController);
ENGINE_SHEET(SocialFollowingController, "scrollRect:1+dontHaveAny");
FOUNDATION_PAGE("social/follower", SocialFollowerController);
ENGINE_SHEET(SocialFollowerController, "scrollRect:1+dontHaveAny");
FOUNDATION_PAGE("social/blacklist", SocialBlacklistController);
ENGINE_SHEET(SocialBlacklistController, "scrollRect:1+dontHaveAny");

namespace {

// Both parameters are taken by value: LoadData returns while this coroutine may still be waiting,
// and a reference to its temporary path would then dangle.
Task<PlayerPage<FriendListItem>> Load(PeoplePage<SocialModel::SingleSocialInfo> asked, std::string path) {
    const auto [players, total] = co_await asked;
    co_return PlayerPage<FriendListItem>::Of(
        players, total, [path](FriendListItem& row, const auto& info) { row.SetData(info, path); });
}

}  // namespace

// The refresh flag is ignored in all three pages, so a refresh makes the same request as a first
// load.
Task<SocialBaseController::Page> SocialFollowingController::LoadData(int page, bool) {
    return Load(GetFollowingList(GetKeyword(), page, GetSorting()), GetPath());
}
Task<SocialBaseController::Page> SocialFollowerController::LoadData(int page, bool) {
    return Load(GetFollowerList(GetKeyword(), page, GetSorting()), GetPath());
}
Task<SocialBaseController::Page> SocialBlacklistController::LoadData(int page, bool) {
    return Load(GetBlacklist(GetKeyword(), page, GetSorting()), GetPath());
}

void SocialFollowerController::OnClosed(const std::string& path) {
    SocialBaseController::OnClosed(path);
    // Nobody waits for the confirmation, so closing does not depend on its answer.
    Forget(ConfirmSeenNewFollower());
}

// Both buttons go through the base's Do, so each asks the player first and reads the list again
// afterwards.
void SocialFollowerController::BindRow(FriendListItem& row) {
    Do(row.OnFollowFriendEvent, Deed::Follow);
    Do(row.OnBlackListFriendEvent, Deed::Block);
}

}  // namespace Menu::Community

#include "menu/community/friends/SocialFindFriendController.h"

#include "client/session/People.h"
#include "engine/core/Random.h"
#include "engine/ui/Sheet.h"
#include "menu/community/friends/PlayerDeeds.h"
#include "menu/widgets/players/OpenProfile.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Engine::Task;

FOUNDATION_PAGE("social/findfriend", SocialFindFriendController);
ENGINE_SHEET(
    SocialFindFriendController,
    "searchFriendInput'@guild_playerinput':640 refreshButton _ / scrollRect:1+dontHaveAny'@social_nobodyfound'");

void SocialFindFriendController::OnAwake() {
    people.SetUp(
        {scrollRect, findFriendItemTemplate, loadingIcon, loadingIndicator, dontHaveAny},
        [this](FindFriendListItem& row) {
            row.OnProfileSelected.Add(&OpenProfile);
            row.OnFollowPlayerEvent.Add(this, [this](int playerId, const std::string& name) {
                following.Run(playerId, [&] { return FollowPlayer(playerId, name); });
            });
        },
        [this](int page, bool) { return LoadData(page); });
    refreshButton->ButtonUp.Add(this, &SocialFindFriendController::RefreshList);
    searchFriendInput->EditEnded.Add(this, &SocialFindFriendController::OnSearchFriend);
}

void SocialFindFriendController::OnShow(const std::string&, const Foundation::ScreenData&) {
    constexpr int Seeds = 10;
    currSearchSeed = Engine::Random::Whole(1, Seeds);
    lastSearchKeyword.clear();
    searchFriendInput->SetTextSilently("");
    people.Reload();
}

void SocialFindFriendController::OnUnhidden(const std::string&) {
    if (!people.HasCome()) return people.Reload();
    if (!IsGetRandom()) people.ReadAgain();  // random players would be others then
}

Task<SocialFindFriendController::Page> SocialFindFriendController::LoadData(int page) {
    const bool isRandom = IsGetRandom();
    const auto [players, total] =
        co_await (isRandom ? GetRandomPeople() : GetSearchPlayer(lastSearchKeyword, page, currSearchSeed));
    Page found = Page::Of(players, total, [](FindFriendListItem& row, const auto& info) { row.SetData(info); });
    found.isLast = isRandom;
    co_return found;
}

void SocialFindFriendController::OnSearchFriend(const std::string& keyword) {
    if (keyword == lastSearchKeyword) return;
    lastSearchKeyword = keyword;
    people.Reload();
}

void SocialFindFriendController::RefreshList() {
    if (!people.IsLoading()) people.Reload();
}

Task<> SocialFindFriendController::FollowPlayer(int playerId, std::string name) {
    const Engine::CancelToken showing = GetShowing();
    if (!co_await TryDeed(Deed::Follow, playerId, name) || showing.IsCanceled()) co_return;
    if (const auto row = people.Find(playerId)) row->FollowSuccess();
    if (IsGetRandom()) {
        people.Reload();
    } else {
        people.LoadMore();
    }
    TellDeed(Deed::Follow, name);
}

void SocialFindFriendController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("loadingIcon", loadingIcon)("searchFriendInput", searchFriendInput);
    f("dontHaveAny", dontHaveAny)("refreshButton", refreshButton);
    f.Template("findFriendItemTemplate", findFriendItemTemplate).Template("loadingIndicator", loadingIndicator);
}

}  // namespace Menu::Community

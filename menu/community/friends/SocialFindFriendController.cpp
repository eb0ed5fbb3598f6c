/*
 * Offers players to follow in two modes, chosen by whether the keyword is empty: random people, or
 * a search that goes on page by page. Both load through LoadData. A followed player is marked in
 * his row and noted in followed, so that a refresh of the random list can put him back. Read
 * leaves a random list alone once it has come, while Reload starts either mode afresh.
 */
#include "menu/community/friends/SocialFindFriendController.h"

#include "client/session/OtherProfiles.h"
#include "client/session/People.h"
#include "engine/core/Random.h"
#include "engine/ui/Sheet.h"
#include "menu/community/friends/PlayerDeeds.h"
#include "menu/widgets/players/OpenProfile.h"
#include "services/clients/Validator.h"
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
        [this](int page, bool isRefresh) { return LoadData(page, isRefresh); });
    scrollRect->Reload.Add(this, &SocialFindFriendController::Reload);
    refreshButton->ButtonUp.Add(this, [this] { scrollRect->Pull(); });
    searchFriendInput->SetLimit(Services::Validator::LongestName);
    searchFriendInput->EditEnded.Add(this, &SocialFindFriendController::OnSearchFriend);
}

void SocialFindFriendController::OnShow(const std::string&, const Foundation::ScreenData&) {
    constexpr int Seeds = 10;
    // The seed stays the same for the whole showing, so page 2 of a search is asked for with the
    // seed of page 1. A Reload keeps it too.
    currSearchSeed = Engine::Random::Whole(1, Seeds);
    // Has to be empty before Reload, because LoadData chooses the random mode by it.
    lastSearchKeyword.clear();
    searchFriendInput->SetTextSilently("");
    Reload();
}

void SocialFindFriendController::OnUnhidden(const std::string&) {
    Read();
    if (IsGetRandom()) Forget(LookAgainAt(GetViewedPlayer()));
}

/// Random players would be others the next time: they stay, and only the one whose profile was open is looked at.
void SocialFindFriendController::Read() {
    reading.Begin(GetShowing(),
                  [this] { return IsGetRandom() && people.HasCome() ? Task<bool>::Of(true) : people.ReadAgain(); });
}

Task<> SocialFindFriendController::LookAgainAt(int playerId) {
    // A player without a row has nothing to mark, so his status is not asked for.
    if (!people.Find(playerId)) co_return;
    const auto status = Services::FriendStatus(co_await CheckPlayerStatus(playerId));
    if (status == Services::FriendStatus::Following || status == Services::FriendStatus::Friend) ShowFollowed(playerId);
}

Task<SocialFindFriendController::Page> SocialFindFriendController::LoadData(int page, bool isRefresh) {
    // Remembered from before the wait: the keyword may change meanwhile, and the answer must be
    // treated in the mode in which it was asked for.
    const bool isRandom = IsGetRandom();
    const auto [players, total] =
        co_await (isRandom ? GetRandomPeople() : GetSearchPlayer(lastSearchKeyword, page, currSearchSeed));
    Page found = Page::Of(players, total, [](FindFriendListItem& row, const auto& info) { row.SetData(info); });
    // Random people come as a single page, with no next one to ask for.
    found.isLast = isRandom;
    if (!isRefresh) followed.clear();
    if (isRandom && isRefresh) {
        // With 7 in followed and an answer of 3, 7, 9, the 7 is erased and added at the end, which
        // gives 3, 9, 7. Erasing first keeps one entry for each followed id, even if followed has
        // it twice. The new entry calls only FollowSuccess and sets no other data.
        for (const int id : followed) {
            std::erase_if(found.people, [id](const Page::Person& each) { return each.userId == id; });
            found.people.push_back({id, [](FindFriendListItem& row) { row.FollowSuccess(); }});
        }
        // Comes after the loop, so that the players put back are in the page too.
        people.KeepPlaces(found);
    }
    co_return found;
}

void SocialFindFriendController::OnSearchFriend(const std::string& keyword) {
    if (keyword == lastSearchKeyword) return;
    lastSearchKeyword = keyword;
    Reload();
}

void SocialFindFriendController::Reload() {
    people.Reload();
    Read();
}

Task<> SocialFindFriendController::FollowPlayer(int playerId, std::string name) {
    const Engine::CancelToken showing = GetShowing();
    if (!co_await TryDeed(Deed::Follow, playerId, name) || showing.IsCanceled()) co_return;
    // Must come before ReadAgain: LoadData puts back only those players who are already in
    // followed. A search loads more people instead.
    ShowFollowed(playerId);
    IsGetRandom() ? Forget(people.ReadAgain()) : people.LoadMore();
    TellDeed(Deed::Follow, name);
}

void SocialFindFriendController::ShowFollowed(int playerId) {
    const auto row = people.Find(playerId);
    // Without a row nothing is noted either, so followed gets only players who were found in the
    // list.
    if (!row) return;
    row->FollowSuccess();
    followed.push_back(playerId);
}

void SocialFindFriendController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("loadingIcon", loadingIcon)("searchFriendInput", searchFriendInput);
    f("dontHaveAny", dontHaveAny)("refreshButton", refreshButton);
    f.Template("findFriendItemTemplate", findFriendItemTemplate).Template("loadingIndicator", loadingIndicator);
}

}  // namespace Menu::Community

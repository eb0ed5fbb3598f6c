/*
 * Fills the panel with a leaderboard entry at once and settles the follow button afterwards, when
 * the player's status has arrived. Each request takes a number from shown, and Hide drops it, so a
 * late answer for an earlier player changes nothing.
 */
#include "menu/community/leaderboard/BoardDetailPanel.h"

#include "client/session/Cell.h"
#include "client/session/People.h"
#include "menu/community/friends/PlayerDeeds.h"
#include "menu/widgets/players/OpenProfile.h"
#include "services/clients/ids/PlayerStatus.h"

namespace Menu::Community {

using Services::FriendStatus;

void BoardDetailPanel::OnCreated() {
    followButton->ButtonUp.Add(this, [this] { following.Run(GetUserId(), [this] { return Follow(); }); });
    showProfileButton->ButtonUp.Add(this, [this] { OpenProfile(GetUserId()); });
    Hide();
}

void BoardDetailPanel::Hide() {
    shown.Drop();
    GetObject().SetActive(false);
}

void BoardDetailPanel::UpdateDetailData(const BoardEntry& entry) {
    ShowPlayer(entry.userId, entry.name, entry.avatar, entry.frame, entry.rank.rank);
    ShowOrigin(entry.gender, entry.country);
    GetObject().SetActive(true);
    Forget(ShowFollowButton(entry.userId));
}

Engine::Task<> BoardDetailPanel::ShowFollowButton(int userId) {
    const auto request = shown.Next();
    // Hidden until the answer is there, so the button never reflects the player shown before.
    followButton->Hide();
    if (userId == int(Client::SessionData::UserId())) co_return;
    const int status = co_await Client::SessionData::CheckPlayerStatus(userId);
    // A negative status is no answer to go by, and the button stays hidden.
    if (!request.IsLatest() || status < 0) co_return;
    const bool isFollowing =
        FriendStatus(status) == FriendStatus::Following || FriendStatus(status) == FriendStatus::Friend;
    followButton->GetObject().SetActive(!isFollowing);
}

Engine::Task<> BoardDetailPanel::Follow() {
    // Id and name are copied before the wait, during which the panel may turn to somebody else.
    // The button is then left alone, but the message still names the player who was followed.
    const int userId = GetUserId();
    const std::string name = GetUserName();
    if (!co_await Client::SessionData::FollowPlayer(userId, name)) co_return;
    if (userId == GetUserId()) followButton->Hide();
    TellDeed(Deed::Follow, name);
}

void BoardDetailPanel::Fields(Engine::FieldList& f) {
    f("avatarIcon", avatar)("borderIcon", frame)("userNameText", playerName)("regionText", region);
    f("genderIcon", genderIcon)("followButton", followButton)("showProfileButton", showProfileButton);
}

}  // namespace Menu::Community

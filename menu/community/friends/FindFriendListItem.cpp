/*
 * Fills a row with a player's roles and playing times, and raises events for following him or
 * opening his profile. SetData may be called again for the same row: it sets each text and the
 * follow button anew. The row sends no request itself; whoever listens to OnFollowPlayerEvent does
 * the work and can then call FollowSuccess.
 */
#include "menu/community/friends/FindFriendListItem.h"

#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "services/clients/ids/PlayerStatus.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Community {

using Client::PlayingTime;
using Game::FaveRole;
using Services::FriendStatus;

ENGINE_COMPONENT(FindFriendListItem);
ENGINE_SHEET(
    FindFriendListItem,
    "350x384 (rankIcon:56 (avatar+frame):116 genderIcon:56):116 / playerName / region / (_ faveRole0 faveRole1 _) "
    "/ playingTime / _ / (followButton'@social_followbutton':208+_:208 profileButton'')");

namespace {
constexpr const char* Unknown = "--";
}

void FindFriendListItem::OnCreated() {
    // The id and name are read at the press, as the row has no player yet when it is created.
    followButton->ButtonUp.Add(this, [this] { OnFollowPlayerEvent.Raise(GetUserId(), GetUserName()); });
    profileButton->ButtonUp.Add(this, [this] { OnProfileSelected.Raise(GetUserId()); });
}

void FindFriendListItem::SetData(const SocialModel::SingleSocialInfo& info) {
    ShowPlayer(info);
    ShowRoles(info.role());
    ShowPlayingTime(info.playing_time());
    const auto status = FriendStatus(info.friend_status());
    // Also switches the button on again when the row gets a player who isn't followed.
    followButton->GetObject().SetActive(status != FriendStatus::Following && status != FriendStatus::Friend);
}

void FindFriendListItem::ShowRoles(int role) {
    const auto [first, second] = MenuUtility::ConvertToFaveRole(role);
    const bool hasSecond = second != FaveRole::None;
    // Two roles need two texts, as each has its own color. The comma goes with the first: "A, "
    // then "B" for two roles, "A" and an empty text for one, "--" for none.
    faveRole[0]->SetText(first == FaveRole::None ? Unknown : Client::WordOf(first) + (hasSecond ? ", " : ""));
    faveRole[0]->SetColor(MenuUtility::GetRoleColor(first));
    faveRole[1]->SetText(hasSecond ? Client::WordOf(second) : "");
    faveRole[1]->SetColor(MenuUtility::GetRoleColor(second));
}

void FindFriendListItem::ShowPlayingTime(int time) {
    const auto [days, times] = MenuUtility::ConvertToPlayingTime(time);
    // Either part may be missing, and the comma appears only between two: both give "days, times",
    // times alone give no leading comma, and neither gives "--".
    std::string text = days == PlayingTime::None ? "" : MenuUtility::GetPlayingTimeText(days);
    if (times != PlayingTime::None) text += (text.empty() ? "" : ", ") + MenuUtility::GetPlayingTimeText(times);
    playingTime->SetText(text.empty() ? Unknown : text);
}

void FindFriendListItem::Fields(Engine::FieldList& f) {
    // Matches faveRole0 and faveRole1 in the sheet; ShowRoles indexes both.
    constexpr int Roles = 2;
    f("avatar", avatar)("frame", frame)("rankIcon", rankIcon)("playerName", playerName);
    f("genderIcon", genderIcon)("region", region);
    f("faveRole", faveRole, Roles)("playingTime", playingTime);
    f("followButton", followButton)("profileButton", profileButton);
}

}  // namespace Menu::Community

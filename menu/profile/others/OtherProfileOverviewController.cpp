/*
 * Shows another player's card and lets the viewer follow, unblock or report them, copy their name
 * or visit their room. `OnShow` stores the id, and `Load` fills the card, then the status buttons
 * and the report quota. The page can move on to another player while a request is out, so actions
 * keep a copy of the id, and late answers are checked before they change the page.
 */
#include "menu/profile/others/OtherProfileOverviewController.h"

#include "client/ClientResourceManager.h"
#include "client/session/Matches.h"
#include "client/session/OtherProfiles.h"
#include "client/session/People.h"
#include "client/session/ProfilePictures.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Wait.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/RetryPause.h"
#include "menu/profile/others/ReportProfilePopup.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Services::FriendStatus;

FOUNDATION_PAGE("otherprofile/overview", OtherProfileOverviewController);
ENGINE_SHEET(OtherProfileOverviewController,
             "[(avatarIcon+frameIcon):330 / (_ genderIcon:48 #playerName _) / (_ follower _) / _ / "
             "(_ guildEmblem:100 (guildName / guildRole) _) / _ / "
             "(copyUsernameButton'@profile_copyname' reportPlayerButton'@profile_report')]:540 "
             "([_ / (rankPanel:1 highestRankPanel:1) / (('@profile_rank'+_):1 ('@profile_highestrank'+_):1) / _]:1 / "
             "[_ listSelectedAchievement _] / "
             "(myRoomOtherButton'@profile_room' "
             "unblacklistButton'@profile_unblock'+followButton'@profile_follow'! _)):1 "
             "([_ / (((_ #winRate _) / (_ '@profile_winrate' _)):1 ((_ #match _) / (_ '@profile_matches' _)):1 "
             "((_ #mvp _) / (_ '@profile_mvp' _)):1) / _ / (((_ #ownedKsatriyaRate _) / (_ '@profile_heroes' _)):1 "
             "((_ #ownedSkin _) / (_ '@profile_skins' _)):1 ((_ #likes _) / (_ '@profile_likes' _)):1) / _]:370 / "
             "[_ / ('@profile_roles' _ faveRole01Text faveRole02Text) / _ / "
             "('@profile_time' _ playingDayText playingTimeText) / _ / ('@profile_region' _ region) / _]:1):600");

void OtherProfileOverviewController::Fields(FieldList& f) {
    ProfileCard::Fields(f);
    f("copyUsernameButton", copyUsernameButton)("myRoomOtherButton", myRoomOtherButton);
    f("reportPlayerButton", reportPlayerButton)("followButton", followButton)("unblacklistButton", unblacklistButton);
}

void OtherProfileOverviewController::OnAwake() {
    // Reads `userId` when pressed, so the room is that of the player now on the page.
    myRoomOtherButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Show("myroom", {userId}); });
    acting.Add(*this, copyUsernameButton, &OtherProfileOverviewController::CopyUsername)
        .Add(*this, reportPlayerButton, &OtherProfileOverviewController::Report)
        .Add(*this, followButton, &OtherProfileOverviewController::Follow)
        .Add(*this, unblacklistButton, &OtherProfileOverviewController::Unblacklist);
}

void OtherProfileOverviewController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // The id is set before the base's `OnShow`, so whatever that starts already finds the new
    // player.
    userId = data.Get<int>(0);
    // The buttons still show the previous player's status; this makes the next
    // `UpdateStatusButton` hide them until the new one is known.
    isStatusShown = false;
    ProfileCard::OnShow(path, data);
}

Task<void> OtherProfileOverviewController::Load() {
    auto status = CheckPlayerStatus(userId);  // comes with the card
    if (!co_await Fill()) co_return;
    // Not awaited, because it retries for as long as the status fails to come, and the quota below
    // shouldn't wait for that.
    Forget(UpdateStatusButton(std::move(status)));
    const int quota = co_await GetQuotaReport();
    // -1 leaves the earlier quota as it is. 0 is stored, and makes `Report` refuse.
    if (quota != -1) remainingQuota = quota;
}

// ---- What it shows ----

Task<ProfileCard::Account> OtherProfileOverviewController::LoadAccount() { return GetOtherAccountInfo(userId); }

Task<std::optional<ProfileCard::Rank>> OtherProfileOverviewController::LoadRank() {
    // The rank is part of the account, so without an account there is no rank either.
    const auto account = co_await LoadAccount();
    if (!account) co_return std::nullopt;
    co_return Rank{account->public_info().rank(), account->public_info().tier()};
}
Task<ProfileCard::HighestRank> OtherProfileOverviewController::LoadHighestRank() {
    return GetAccountHighestRank(userId);
}

SpriteRef OtherProfileOverviewController::LoadGenderIcon(Services::Gender gender) const {
    return Client::ClientResourceManager::LoadGenderSprite(gender);
}

// ---- What the player does ----

Task<void> OtherProfileOverviewController::UpdateStatusButton(Task<int> asking) {
    const auto showing = GetShowing();
    // Each call takes a new request, so when two overlap, the older one stops and only the latest
    // sets the buttons.
    const auto request = statuses.Next();
    // When a status is already on show, the buttons stay as they are during the wait.
    if (!isStatusShown) {
        followButton->Hide();
        unblacklistButton->Hide();
    }
    int answer = co_await asking;
    // A negative answer is no status. It asks again after a pause, until an answer comes, the
    // showing ends or a newer request takes over.
    while (answer < 0 && !showing.IsCanceled() && request.IsLatest()) {
        co_await Foundation::RetryPause(5);
        answer = co_await CheckPlayerStatus(userId);
    }
    // Checked once more, because either can change during the last wait, even when that brought a
    // valid answer.
    if (showing.IsCanceled() || !request.IsLatest()) co_return;
    isStatusShown = true;
    const auto status = FriendStatus(answer);
    // Following is offered to someone with no tie to the player or who already follows them,
    // unblocking to someone the player has blocked. The two never show together, and other
    // statuses show neither.
    const bool mayFollow = status == FriendStatus::Unknown || status == FriendStatus::Follower;
    followButton->GetObject().SetActive(mayFollow);
    unblacklistButton->GetObject().SetActive(status == FriendStatus::BlacklistedByPlayer);
}

Task<void> OtherProfileOverviewController::Follow() {
    // Copied before the first wait. If 112 is followed and the page then moves to 113, the request
    // and the message are still about 112.
    const int player = userId;
    const std::string name = co_await GetOtherUserName(player);
    // The inner wait ends before `Tell` starts, so `Tell` gets the finished result.
    co_await Tell(player, name, co_await FollowPlayer(player, name), "social_follow");
}
Task<void> OtherProfileOverviewController::Unblacklist() {
    // Copied for the same reason as in `Follow`.
    const int player = userId;
    const std::string name = co_await GetOtherUserName(player);
    co_await Tell(player, name, co_await UnblacklistPlayer(player), "social_unblacklist");
}

Task<void> OtherProfileOverviewController::Tell(int player, std::string name, Update result, std::string key) {
    // A failed change ends here, with no message and the buttons as they were.
    if (!result) co_return;
    // If the page has moved on, its buttons and follower count belong to someone else and are left
    // alone; the message still appears.
    if (player == userId) {
        // Hides both buttons at once, so the old choice can't be pressed again before the new
        // status arrives.
        isStatusShown = false;
        Forget(UpdateStatusButton(CheckPlayerStatus(userId)));
        Forget(UpdateFollowers());
    }
    ShowNotification(GetLocalizedValue(key) + " " + Text::Plain(name));
}

Task<void> OtherProfileOverviewController::UpdateFollowers() {
    const auto showing = GetShowing();
    const auto account = co_await LoadAccount();
    // Changes the follower count alone, so the rest of the card needn't be filled again.
    if (account && !showing.IsCanceled()) ShowFollowers(account->follower());
}

Task<void> OtherProfileOverviewController::Report() {
    // Kept from before the questions, so the report goes to the player it was opened for.
    const int player = userId;
    if (remainingQuota <= 0) {
        co_await ShowErrorPopup(GetLocalizedValue("reportplayer_donthavequota"));
        co_return;
    }
    const auto [choice, categories] = co_await AskProfileReport(playerName->GetText(), remainingQuota);
    // 1 is the choice that sends the report; any other ends it without using up the quota.
    if (choice != 1) co_return;
    const auto [isSent, quota] = co_await SendReportProfile(player, PlayerReportType(categories));
    if (!isSent) co_return;
    // The answer carries the new quota, so the next report is checked against it without asking
    // again.
    remainingQuota = quota;
    co_await ShowNotice(GetLocalizedValue("common_notice"), GetLocalizedValue("reportplayer_reportsuccess"));
}

// The id is read before the wait, so the name copied is that of the player shown at the press.
Task<void> OtherProfileOverviewController::CopyUsername() { CopyName(co_await GetOtherUserName(userId)); }

}  // namespace Menu::Profile

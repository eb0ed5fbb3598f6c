/*
 * Lets the player edit the card that ProfileCard fills. OnAwake ties the buttons to coroutines
 * that run through the shared editing slot. A change reads the account, opens a popup with the
 * present value, sends a different answer and, once the update has succeeded, redraws just the
 * field concerned. A refused update therefore leaves the old value on the screen. The Load methods
 * give the card the player's own session data.
 */
#include "menu/profile/ProfileOverviewController.h"

#include "client/ClientResourceManager.h"
#include "client/device/DeviceUtilities.h"
#include "client/session/Account.h"
#include "client/session/Avatars.h"
#include "client/session/OtherProfiles.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/profile/ProfileChoices.h"
#include "menu/profile/codes/ReferralCodePopupController.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using namespace Client::SessionData;
using Client::AchievementId, Client::PlayingTime, Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager, Game::FaveRole, Services::Gender;

FOUNDATION_PAGE("profile/overview", ProfileOverviewController);
ENGINE_SHEET(
    ProfileOverviewController,
    "[(avatarIcon+frameIcon):330 / (_ genderIcon:48 #playerName _) / (_ follower _) / _ / "
    "(_ guildEmblem:100 (guildName / guildRole) _) / _ / "
    "(changeAvatarButton'@profile_picture' changeUsernameButton'@profile_name') / "
    "(copyPlayerIdButton'@profile_id' copyUsernameButton'@profile_copyname')]:540 "
    "([_ / (rankPanel:1 highestRankPanel:1) / (('@profile_rank'+_):1 ('@profile_highestrank'+_):1) / _]:1 / "
    "[_ listSelectedAchievement _] / (_ rankPanelButton'@profile_season'! _)):1 "
    "([_ / (((_ #winRate _) / (_ '@profile_winrate' _)):1 ((_ #match _) / (_ '@profile_matches' _)):1 "
    "((_ #mvp _) / (_ '@profile_mvp' _)):1) / _ / (((_ #ownedKsatriyaRate _) / (_ '@profile_heroes' _)):1 "
    "((_ #ownedSkin _) / (_ '@profile_skins' _)):1 ((_ #likes _) / (_ '@profile_likes' _)):1) / _] / "
    "['@profile_roles' / (changeFaveRole01Button' '+faveRole01Text changeFaveRole02Button' '+faveRole02Text) / "
    "'@profile_time' / (changePlayingDayButton' '+playingDayText changePlayingTimeButton' '+playingTimeText) / "
    "(changeRegionButton' '+region changeGenderButton'@profile_gender') / _]:1):600");

void ProfileOverviewController::Fields(FieldList& f) {
    // These come first, because texts are above them.
    f("changeAvatarButton", changeAvatarButton)("changeGenderButton", changeGenderButton);
    f("changeUsernameButton", changeUsernameButton)("copyUsernameButton", copyUsernameButton);
    f("copyPlayerIdButton", copyPlayerIdButton)("changeFaveRole01Button", changeFaveRole01Button);
    f("changeFaveRole02Button", changeFaveRole02Button)("changePlayingDayButton", changePlayingDayButton);
    f("changePlayingTimeButton", changePlayingTimeButton)("changeRegionButton", changeRegionButton);
    f("rankPanelButton", rankPanelButton);
    ProfileCard::Fields(f);
}

void ProfileOverviewController::OnAwake() {
    // These texts lie over the buttons that change them. If they took touches, a tap on the words
    // wouldn't reach the button.
    for (const auto& text : {faveRole01Text, faveRole02Text, playingDayText, playingTimeText, region}) {
        text->SetTakesTouches(false);
    }
    if (auto* clock = changePlayingTimeButton->GetObject().Find("Icon"))
        clock->SetActive(false);  // the text shows the time already
    // The handler keeps the bare pointer to the route, which is fine for string literals. A
    // pointer into a temporary string would be dead by the time the button is pressed.
    const auto lead = [this](const Ref<Foundation::Button>& button, const char* route) {
        button->ButtonUp.Add(this, [route] { MenuManager::Show(route); });
    };
    lead(changeAvatarButton, "changeavatar");
    lead(changeUsernameButton, "changename");
    lead(rankPanelButton, "rankprofile");

    editing.Add(*this, changeGenderButton, &ProfileOverviewController::ChangeGender)
        .Add(*this, changeRegionButton, &ProfileOverviewController::ChangeRegion)
        .Add(*this, copyPlayerIdButton, &ProfileOverviewController::CopyPlayerId)
        .Add(*this, copyUsernameButton, &ProfileOverviewController::CopyUsername);
    using Change = Task<void> (ProfileOverviewController::*)(std::size_t);
    // Roles, playing times and badges share one method per kind, so the number tells which of them
    // is meant: the second role button calls ChangeRole with 1.
    const auto bind = [this](auto& event, Change change, std::size_t which) {
        event.Add(this, [this, change, which] { editing.Run([&] { return (this->*change)(which); }); });
    };
    bind(changeFaveRole01Button->ButtonUp, &ProfileOverviewController::ChangeRole, 0);
    bind(changeFaveRole02Button->ButtonUp, &ProfileOverviewController::ChangeRole, 1);
    bind(changePlayingDayButton->ButtonUp, &ProfileOverviewController::ChangePlayingTime, 0);
    bind(changePlayingTimeButton->ButtonUp, &ProfileOverviewController::ChangePlayingTime, 1);
    for (const auto& button :
         {changeFaveRole01Button, changeFaveRole02Button, changePlayingDayButton, changePlayingTimeButton}) {
        editing.Join(button);
    }
    // The index is also the slot number that ChangeBadge sends and by which ShowAccount finds the
    // box, so the order of this list has a meaning.
    for (std::size_t i = 0; i < listSelectedAchievement.size(); ++i) {
        bind(listSelectedAchievement[i]->Tapped, &ProfileOverviewController::ChangeBadge, i);
    }
}

// ---- What it shows ----

Task<ProfileCard::Account> ProfileOverviewController::LoadAccount() { return GetAccountInfo(); }

Task<std::optional<ProfileCard::Rank>> ProfileOverviewController::LoadRank() {
    const auto rank = co_await GetAccountRank();
    // No answer must stay distinct from rank 0, which is an answer and means no rank. Fill keeps
    // reading for the first and shows the second.
    if (!rank) co_return std::nullopt;
    co_return Rank{rank->rank(), rank->tier()};
}
Task<ProfileCard::HighestRank> ProfileOverviewController::LoadHighestRank() { return GetAccountHighestRank(); }

SpriteRef ProfileOverviewController::LoadGenderIcon(Gender gender) const {
    // The sprite's name is built from the gender's text in lower case: "Female" becomes
    // gender.female_icon.
    const std::string name = "gender." + Engine::LowerCase(TextOf(gender)) + "_icon";
    return Client::ClientResourceManager::LoadSprite("asset/ui/profile", name);
}

// ---- Changes by the player. They are only sent when the value is different ----

Task<void> ProfileOverviewController::ChangeGender() {
    const auto account = co_await GetAccountInfo();
    if (!account) co_return;
    const int gender = account->public_info().gender(), answer = co_await ChooseGender(gender);
    // A popup closed without a choice returns the present value, which ends here like any answer
    // outside the range from Secret to Female.
    if (answer < int(Gender::Secret) || answer > int(Gender::Female) || answer == gender) co_return;
    if (co_await UpdateGender(answer)) ShowGender(answer);
}

Task<void> ProfileOverviewController::ChangeRegion() {
    const auto account = co_await GetAccountInfo();
    if (!account) co_return;
    const int current = account->public_info().country(), answer = co_await ChooseRegion(current);
    // The order of the conditions matters: 0 or an unchanged region stops the chain before
    // UpdateRegion is called, and ShowRegion runs only after it has succeeded.
    if (answer != 0 && answer != current && co_await UpdateRegion(answer)) ShowRegion(answer);
}

Task<void> ProfileOverviewController::ChangeRole(std::size_t slot) {
    const auto account = co_await GetAccountInfo();
    if (!account) co_return;
    // ReadRoles gives the roles in the order on the card. With the plain conversion, slot 0 could
    // name the role that the player sees second.
    auto roles = ReadRoles(account->public_info());
    const FaveRole other = roles[1 - slot], answer = co_await ChooseFaveRole(other, roles[slot]);
    // Both roles travel as one sum, so values of 1 and 4 would be sent as 5 from either slot. The
    // other role has to be included or it would be lost.
    if (answer == roles[slot] || !co_await UpdateRole(int(other) + int(answer))) co_return;
    roles[slot] = answer;
    // This also stores the new order in cachedRole, so the next read of the same sum doesn't swap
    // the two roles.
    ShowRoles(roles);
}

Task<void> ProfileOverviewController::ChangePlayingTime(std::size_t part) {
    const auto account = co_await GetAccountInfo();
    if (!account) co_return;
    auto parts = MenuUtility::ConvertToPlayingTime(account->public_info().playing_time());
    const PlayingTime answer = co_await (part == 0 ? ChoosePlayingDay(parts[0]) : ChoosePlayingTime(parts[1]));
    if (answer == parts[part]) co_return;
    // Only the local copy changes here. Both parts are sent as a sum, the untouched one included,
    // and the card shows them after the update has succeeded.
    parts[part] = answer;
    if (co_await UpdatePlayingTime(int(parts[0]) + int(parts[1]))) ShowPlayingTime(parts);
}

/// A badge can be worn once.
Task<void> ProfileOverviewController::ChangeBadge(std::size_t slot) {
    const auto earned = co_await GetAchievementBadge();
    // The content of the account isn't needed here, but without one the method stops before it
    // asks for the equipped badges.
    if (!earned || !co_await GetAccountInfo()) co_return;
    std::vector<AchievementId> candidates;
    for (const int id : *earned) candidates.push_back(AchievementId(id));
    auto equipped = co_await GetEquippedBadges();
    // Indexing adds an entry when the slot has none, which is why equipped isn't const. The loop
    // below passes over that entry, since its place is this slot.
    const auto current = AchievementId(equipped[static_cast<int>(slot)]);
    for (const auto& [place, badge] : equipped) {
        const auto worn = std::ranges::find(candidates, AchievementId(badge));
        // Badges in other slots are taken out, but the one in this slot stays on offer. With 3, 5
        // and 8 earned, 3 worn in slot 0 and 5 in slot 1, a tap on slot 1 offers 5 and 8.
        if (place != static_cast<int>(slot) && worn != candidates.end()) candidates.erase(worn);
    }
    const AchievementId answer = co_await ChooseAchievementBadge(std::move(candidates), current);
    if (answer == current || !co_await UpdateAchievementBadge(static_cast<int>(slot), int(answer))) co_return;
    listSelectedAchievement[slot]->SetData(answer);
}

// ---- Copying ----

Task<void> ProfileOverviewController::CopyPlayerId() {
    const auto id = co_await GetReferralId();
    // Nothing is copied or announced unless the id is known and the offer is accepted.
    if (!id || !co_await OfferReferralCode(*id)) co_return;
    Client::ClipboardUtility::CopyToClipboard(CleanReferralCode(*id));
    ShowNotification(GetLocalizedValue("playerprofile_copyplayerid"));
}

// An unknown name needs no check, as CopyName ignores an empty one.
Task<void> ProfileOverviewController::CopyUsername() { CopyName(co_await GetUserName()); }

}  // namespace Menu::Profile

/*
 * Fills a player's card from four answers that are awaited together: the account, the released
 * heroes and both ranks. The account decides whether the page is seen at all; the other three only
 * fill their own fields. ShowAccount spreads the account over small Show methods, some of which
 * the overview page calls again after a change, so that loaded and changed values are written the
 * same way. The order of the two roles lives in cachedRole, which ShowRoles writes and ReadRoles
 * consults.
 */
#include "menu/profile/ProfileCard.h"

#include "client/device/DeviceUtilities.h"
#include "client/session/Heroes.h"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/core/MapEntries.h"
#include "engine/core/Round.h"
#include "engine/ui/Palette.h"
#include "menu/widgets/Questions.h"
#include "services/clients/ids/RegionId.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

// The share is scaled by 100 twice, rounded, then divided once, which keeps two decimals: 1 of 3
// gives 33.333, then 3333 after rounding, then 33.33. The check for 0 comes first because the
// division has no result for it, as with a player who has no matches yet.
std::string WritePercentage(int part, int whole) {
    if (whole == 0) return "0%";
    const float rate = static_cast<float>(part) / static_cast<float>(whole) * 100;
    return Format("{0}%", static_cast<float>(RoundHalfToEven(rate * 100)) / 100);
}

void ProfileCard::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("avatarIcon", avatarIcon)("frameIcon", frameIcon)("genderIcon", genderIcon)("playerName", playerName);
    f("follower", follower)("match", match)("winRate", winRate)("ownedKsatriyaRate", ownedKsatriyaRate);
    f("ownedSkin", ownedSkin)("likes", likes)("mvp", mvp);
    f("guildName", guildName)("guildRole", guildRole)("guildEmblem", guildEmblem);
    f("faveRole01Text", faveRole01Text)("faveRole02Text", faveRole02Text);
    f("playingDayText", playingDayText)("playingTimeText", playingTimeText)("region", region);
    f("rankPanel", rankPanel)("highestRankPanel", highestRankPanel);
    f("listSelectedAchievement", listSelectedAchievement, 3)("loadingIndicator", loadingIndicator);
}

void ProfileCard::OnClosed(const std::string&) {
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

// The loading indicator is left out, so that it can still be seen while the rest of the page is
// hidden. Only direct children are compared, so it has to remain a direct child of the card. Fill
// reads isSeen to tell the first answer of a showing from later ones.
void ProfileCard::SetSeen(bool seen) {
    isSeen = seen;
    for (SceneObject* child : GetObject().GetChildren()) {
        if (child != &loadingIndicator->GetObject()) child->SetActive(seen);
    }
}

Task<bool> ProfileCard::Fill() {
    // Taken before the wait. A token fetched afterwards could belong to a newer showing, and the
    // check below would let the former player's answers through.
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin();
    const auto [account, released, rank, highest] =
        co_await WhenAll(LoadAccount(), Client::SessionData::GetReleasedKsatriya(), LoadRank(), LoadHighestRank());
    // Without an account nothing is touched: a new page stays hidden, and one that is read again
    // keeps its values. The reading isn't ended either.
    if (showing.IsCanceled() || !account) co_return false;
    // The account is certain here, so the other three decide. If one is missing, the reading stays
    // open and what did come is still shown below.
    if (released && rank && highest) reading.End();
    // Done once per showing, as OnShow clears isSeen. On a later read a missing rank or rate
    // therefore leaves the earlier value standing instead of blanking it.
    if (!isSeen) {
        SetSeen(true);
        ownedKsatriyaRate->SetText("-");
        for (const auto& panel : {rankPanel, highestRankPanel}) panel->GetObject().SetActive(false);
    }
    ShowAccount(*account);
    const auto show = [](RankBadge& panel, int rank, int tier) {
        panel.GetObject().SetActive(true);
        panel.Show(rank, tier);
    };
    if (released) {
        const int count = released->size();
        // The owned count is capped at the released count, so 52 owned of 50 released counts as 50
        // of 50 and can't exceed 100%.
        ownedKsatriyaRate->SetText(WritePercentage(std::min(account->ksatriya_owned(), count), count));
    }
    if (rank) show(*rankPanel, rank->rank, rank->tier);
    if (highest) show(*highestRankPanel, highest->rank(), highest->tier());
    co_return true;
}

void ProfileCard::ShowAccount(const AccountModel::AccountInfo& account) {
    const AccountModel::PublicAccountInfo& profile = account.public_info();
    for (const auto& number : {match, winRate, ownedKsatriyaRate, ownedSkin, likes, mvp})
        number->SetColor(Palette::Text);
    ShowPicture(profile);
    ShowGender(profile.gender());
    ShowFollowers(account.follower());
    match->SetText(fmt::to_string(profile.match()));
    winRate->SetText(WritePercentage(profile.win(), profile.match()));
    ownedSkin->SetText(fmt::to_string(account.skin_owned()));
    likes->SetText(fmt::to_string(profile.likes()));
    mvp->SetText(fmt::to_string(profile.mvp_count()));
    ShowGuild(profile);
    ShowRoles(ReadRoles(profile));
    ShowPlayingTime(MenuUtility::ConvertToPlayingTime(profile.playing_time()));
    ShowRegion(profile.country());
    // All boxes are reset first, because the loop below only reaches slots that the profile lists.
    // A badge from the previous account would otherwise stay in its box.
    for (const auto& box : listSelectedAchievement) box->SetData(Client::AchievementId::ACV00);
    for (const auto& [slot, badge] : InArrivalOrder(profile.badges())) {
        // The slot comes from the account data. Fields asks for three boxes, numbered 0 to 2, so
        // slot 3 finds no box and is skipped.
        if (const auto* box = AtOrNone(listSelectedAchievement, slot)) (*box)->SetData(Client::AchievementId(badge));
    }
}

void ProfileCard::CopyName(const std::string& name) {
    if (name.empty()) return;  // nobody knows it
    Client::ClipboardUtility::CopyToClipboard(name);
    ShowNotification(
        Engine::Fill(GetLocalizedValue("playerprofile_copyplayername"), {{"|PlayerName|", Text::Plain(name)}}));
}

void ProfileCard::ShowPicture(const AccountModel::PublicAccountInfo& profile) {
    avatarIcon->SetIconData(profile.avatar_icon(), profile.user_id(), true);
    frameIcon->SetIconData(profile.frame());
    playerName->SetText(Text::Plain(profile.user_name()));
}

void ProfileCard::ShowGender(int gender) { genderIcon->SetSprite(LoadGenderIcon(Services::Gender(gender))); }
// The digits are grouped in thousands, so 12345 reads 12,345. Only the number is coloured, not the
// word before it.
void ProfileCard::ShowFollowers(std::int64_t count) {
    follower->SetText(Format("{0} <color=#fadf9f>{1:#,0}</color>", GetLocalizedValue("playerprofile_follower"), count));
}
void ProfileCard::ShowRegion(int regionId) { region->SetText(Client::WordOf(Services::RegionId(regionId))); }

// The order from the back end's sum says nothing about the player's choice. If the same two roles
// are already cached, the cached order wins: with B, A on the card, an answer read as A, B still
// gives B, A. Other roles come back as converted. The cache itself only changes in ShowRoles.
std::array<Game::FaveRole, 2> ProfileCard::ReadRoles(const AccountModel::PublicAccountInfo& profile) const {
    const auto roles = MenuUtility::ConvertToFaveRole(profile.role());
    return MenuUtility::IsSameContent(roles, cachedRole) ? cachedRole : roles;
}

void ProfileCard::ShowRoles(const std::array<Game::FaveRole, 2>& roles) {
    cachedRole = roles;
    const std::array texts{faveRole01Text, faveRole02Text};
    for (std::size_t i = 0; i < texts.size(); ++i) {
        texts[i]->SetText(roles[i] == Game::FaveRole::None ? "-" : Client::WordOf(roles[i]));
        texts[i]->SetColor(MenuUtility::GetRoleColor(roles[i]));
    }
}

// The first part is the day and the second the time. ChangePlayingTime in the overview page relies
// on the same order.
void ProfileCard::ShowPlayingTime(const std::array<Client::PlayingTime, 2>& parts) {
    for (const auto& text : {playingDayText, playingTimeText}) text->SetColor(Palette::Text);
    playingDayText->SetText(MenuUtility::GetPlayingTimeText(parts[0]));
    playingTimeText->SetText(MenuUtility::GetPlayingTimeText(parts[1]));
}

void ProfileCard::ShowGuild(const AccountModel::PublicAccountInfo& profile) {
    const AccountModel::GuildInfo& guild = profile.guild();
    guildName->SetText(guild.guild_id() == 0 ? GetLocalizedValue("playerprofile_noguild")
                                             : Text::Plain(guild.guild_name()));
    // The member rank is the index: 2 leads to the text playerprofile_guildroleviceleader, while 4
    // lies past the end and shows "--".
    constexpr const char* Ranks[] = {"", "leader", "viceleader", "member"};
    const auto* rank = AtOrNone(Ranks, guild.member_rank());
    guildRole->SetText(rank && **rank ? GetLocalizedValue(std::string("playerprofile_guildrole") + *rank) : "--");
    guildEmblem->GetObject().SetActive(guild.has_badge());
    if (guild.has_badge()) guildEmblem->SetBadge(guild.badge());
}

}  // namespace Menu::Profile

/*
 * Fills the header from two independent session requests, one for the account and one for the
 * rank. `UpdateHome` runs both and reports whether both were answered; each half writes its own
 * widgets as soon as it has its data, so one can fail without blanking the other. `RankPanel`
 * draws the icon and stars and is switched off for players without a rank. `CompletePlainly` sets
 * the colours and lays the two buttons over the finished row.
 */
#include "menu/shell/home/HomeSubHeader.h"

#include "client/ClientResourceManager.h"
#include "client/session/Account.h"
#include "client/session/OtherProfiles.h"
#include "client/session/ProfilePictures.h"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/players/RankSigns.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Text;

ENGINE_COMPONENT(RankPanel);
ENGINE_SHEET(RankPanel,
             "_ rankIcon:48 rankStarIcon0:28 rankStarIcon1:28 rankStarIcon2:28 rankStarIcon3:28 rankStarIcon4:28 "
             "rankStarsCount _");
ENGINE_COMPONENT(HomeSubHeader);
ENGINE_SHEET(HomeSubHeader,
             "avatarIcon+avatarFrame:88 (username / karmaBar:34+karma):236 (rankName / rankPanel:40):270 ''");

// ---- Rank ----

void RankPanel::Fields(Engine::FieldList& f) {
    constexpr int MostStars = 5;
    // The last argument is the number of icons: the sheet names them `rankStarIcon0` to
    // `rankStarIcon4`, so the two have to change together.
    f("rankIcon", rankIcon)("rankStarIcon", rankStarIcon, MostStars)("rankStarsCount", rankStarsCount);
    f.Optional("starEmptySprite", starEmptySprite).Optional("starFillSprite", starFillSprite);
}

void RankPanel::Show(int rank, int starCount) {
    const RankPlace place{rank, 0, starCount};
    rankIcon->SetSprite(LoadRankIcon(rank));
    rankIcon->SetEnabled(true);
    ShowRankStars(rankStarIcon, place, starFillSprite, starEmptySprite);
    // Only the highest rank writes its stars as a number, such as " x 12". Other ranks set an
    // empty text, which also clears a number left from an earlier call.
    rankStarsCount->SetText(place.IsHighest() ? Engine::Format(" x {0}", starCount) : "");
}

// ---- All ----

void HomeSubHeader::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("avatarIcon", avatarIcon)("avatarFrame", avatarFrame)("username", username);
    f("rankPanel", rankPanel)("rankName", rankName)("karmaBar", karmaBar)("karma", karma);
    f("playerProfileButton", playerProfileButton)("playerRankButton", playerRankButton);
}

void HomeSubHeader::CompletePlainly() {
    // The buttons cover what they belong to: the left part opens the profile, and the right part is the rank's.
    constexpr float RankBegins = 0.58f;
    // Anchors are fractions of the parent and the offsets are zero, so a button stretches over its
    // part at any size. In a row 600 wide, the profile gets 0 to 348 and the rank 348 to 600. The
    // image is made fully transparent to leave the contents visible.
    const auto cover = [](const Engine::Ref<Foundation::Button>& button, float from, float to) {
        Engine::RectTransform& rect = *button->GetObject().GetRect();
        rect.SetAnchors({from, 0}, {to, 1});
        rect.SetOffsets({0, 0}, {0, 0});
        button->Get<Engine::Image>()->SetColor({0, 0, 0, 0});
    };
    username->SetColor(Engine::Palette::Text);
    rankName->SetColor(Engine::Palette::Text);
    karma->SetWraps(false);
    karma->SetColor(Engine::Palette::Text);
    karma->SetOutlineColor(Engine::Palette::Ground);
    cover(playerProfileButton, 0, RankBegins);
    cover(playerRankButton, RankBegins, 1);
}

Engine::Task<bool> HomeSubHeader::UpdateHome() {
    auto account = UpdateAccount(), rank = UpdateRank();
    // Both results are stored before they are combined. Writing the awaits straight into `&&`
    // would skip waiting for the rank whenever the account fails.
    const bool isAccountKnown = co_await account, isRankKnown = co_await rank;
    co_return (isAccountKnown && isRankKnown);
}

Engine::Task<bool> HomeSubHeader::UpdateAccount() {
    const auto account = co_await SessionData::GetAccountInfo();
    if (!account) co_return false;
    // A reference into `account`, which must stay alive until the end: `player` is used again
    // around the await below.
    const auto& player = account->public_info();
    username->SetText(Text::Plain(player.user_name()));
    avatarIcon->SetIconData(player.avatar_icon(), player.user_id(), true);
    avatarFrame->SetIconData(player.frame());

    constexpr float MostKarma = 100;
    // The cast comes before the division, which would otherwise drop the fraction: karma 75 fills
    // 0.75 of the bar.
    karmaBar->SetFillAmount(static_cast<float>(player.karma()) / MostKarma);
    karmaBar->SetColor(MenuUtility::GetKarmaColor(player.karma()));
    karma->SetText(Client::Say("Karma : {0}/100", player.karma()));

    // Icon 0 needs a further request for the player's own picture. If that fails, only the file
    // name isn't stored; the account still counts as known.
    if (player.avatar_icon() == 0) {
        const auto picture = co_await SessionData::GetProfilePictureData(player.user_id());
        if (picture) NonPersistentLocalData::SetOwnedFileName(picture->file_name());
    }
    NonPersistentLocalData::CheckLocalProfilePictureFileNames(ProfilePictureFileNameType::Public);
    co_return true;
}

Engine::Task<bool> HomeSubHeader::UpdateRank() {
    const auto found = co_await SessionData::GetAccountRank();
    if (!found) co_return false;
    const int rank = found->rank();
    // Rank 0 means that there is no rank yet. The panel is hidden, as `Show` needs a rank above 0,
    // and a text takes the name's place. This is a known answer, hence true.
    rankPanel->GetObject().SetActive(rank != 0);
    if (rank == 0) {
        rankName->SetText(LocalizedData::GetLocalizedValue("playerprofile_ranknotavailable"));
        co_return true;
    }
    rankPanel->Show(rank, found->star_count());
    rankName->SetText(GetRankName({rank, found->tier()}));
    co_return true;
}

}  // namespace Menu::Shell

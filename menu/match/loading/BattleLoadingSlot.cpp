/*
 * Fills one player's card on the loading screen and keeps its percentage current. `SetData`
 * switches the card on and draws what is known at once, then leaves `ShowIcon` to wait for the
 * avatar and frame ids, so a slow or failed picture holds nothing else up. `UpdateLoading` is
 * called later for each new value and ignores cards that are switched off, so a place without a
 * player needs no check by the caller.
 */
#include "menu/match/loading/BattleLoadingSlot.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/ids/MantraId.h"
#include "game/tables/KsatriyaData.h"
#include "services/clients/Credential.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client;
using namespace Game;

ENGINE_COMPONENT(BattleLoadingSlot);
ENGINE_SHEET(BattleLoadingSlot,
             "352x430 (ksatriyaPortrait+((avatarIcon+frameIcon):80 _ skinTypeIcon:64 / _ / _ mantraIcon:72)):1 / "
             "playerName / skinName / loadingFill loadingProgress:90");

void BattleLoadingSlot::Fields(FieldList& f) {
    f("ownHighlight", ownHighlight)("ksatriyaPortrait", ksatriyaPortrait)("mantraIcon", mantraIcon);
    f("skinTypeIcon", skinTypeIcon)("avatarIcon", avatarIcon)("frameIcon", frameIcon);
    f("skinName", skinName)("playerName", playerName)("loadingProgress", loadingProgress)("loadingFill", loadingFill);
}

void BattleLoadingSlot::SetData(const trivanta::services::room::model::SingleSlotStatus& player,
                                Task<PlayerIcon> playerIcon, bool isOwnTeam) {
    const auto hero = KsatriyaId(player.ksatriya_id());
    // A skin id of 0 falls back to the hero's id times 100: hero 12 without a skin gives 1200.
    const int skin = player.ksatriya_skin_id() != 0 ? player.ksatriya_skin_id() : player.ksatriya_id() * 100;
    const bool isBot = player.user_id() == 0;

    // This has to come before `UpdateLoading` below, which returns early while the object is
    // inactive.
    GetObject().SetActive(true);
    ownHighlight->SetActive(player.user_id() == Services::Credential::Current().UserId());
    ksatriyaPortrait->SetSprite(ClientResourceManager::LoadNoBGKsatriyaSprite(KsatriyaSkinId(skin)));
    ksatriyaPortrait->SetEnabled(true);
    if (player.mantra_id() != 0) {
        mantraIcon->SetSprite(
            ClientResourceManager::LoadSprite("common/mantraicon", TextOf(MantraId(player.mantra_id()))));
        mantraIcon->SetEnabled(true);
    }
    // The last two digits tell a plain look from a skin: 1200 % 100 is 0, so there is no skin name
    // or type icon, while 1203 leaves 3 and shows both.
    const bool isPlain = skin % 100 < 1;
    skinName->SetText(isPlain ? ""
                              : LocalizedData::GetKsatriyaSkinString(KsatriyaSkinId(skin), LocalizedParameter::Name));
    playerName->SetText(
        fmt::format("<font=\"Expressway-Regular SDF\" material=\"Expressway-Regular GlowShadow\">{} {}</font> "
                    "<font=\"RussoOne-Regular SDF\" material=\"RussoOne-Regular GlowShadow\"><color=#DEEFFF><size=27>{}"
                    "</size></color></font>",
                    isBot ? "AI" : Text::Plain(player.user_name()), Translate("AS"),
                    LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name)));
    // This takes the id as sent, which may be 0; the fallback skin is plain then, so the icon is
    // disabled below.
    skinTypeIcon->SetSprite(ClientResourceManager::LoadKsatriyaSkinTypeSprite(
        SkinData::GetSkinType(KsatriyaSkinId(player.ksatriya_skin_id()))));
    skinTypeIcon->SetNativeSize();
    skinTypeIcon->SetEnabled(!isPlain);
    loadingFill->SetColor(isOwnTeam ? Palette::OwnTeam : Palette::OtherTeam);
    // Bots start as loaded, people at 0.
    UpdateLoading(isBot ? 100 : 0);
    Forget(ShowIcon(player.user_id(), std::move(playerIcon)));
}

Task<> BattleLoadingSlot::ShowIcon(int userId, Task<PlayerIcon> playerIcon) {
    // Picture and frame are reset before the wait, and the avatar stays hidden when no ids arrive.
    avatarIcon->GetObject().SetActive(false);
    frameIcon->SetIconData(0);
    const PlayerIcon icon = co_await playerIcon;
    if (!icon) co_return;
    avatarIcon->GetObject().SetActive(true);
    avatarIcon->SetIconData((*icon)[0], userId);
    frameIcon->SetIconData((*icon)[1]);
}

void BattleLoadingSlot::UpdateLoading(int progress) {
    if (!GetObject().IsActive()) return;
    // Only the upper end is capped: 130 is shown as 100% with a fill of 1.
    const int percent = std::min(progress, 100);
    loadingProgress->SetText(fmt::format("{}%", percent));
    loadingFill->SetFillAmount(static_cast<float>(percent) * 0.01f);
}

}  // namespace Menu::Match

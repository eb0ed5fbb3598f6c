/*
 * Draws one player of a draft with bans: his hero's picture, his mantra, a line with his name, and
 * a background that marks his turn. SetTeamColor chooses the pair of backgrounds and the material
 * for heroes' names, which SetPickingState and SetData use afterwards, so the team must be set
 * before either of them. SetData decides how much of the hero and the mantra may be seen, while
 * SetPickingState touches only the background and the waiting text.
 */
#include "menu/match/drafting/BanPickDraftingSlot.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"
#include "menu/match/drafting/DraftingSlot.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using Client::FontMaterialId;
using Engine::FindLook;
using Game::KsatriyaId;
namespace Pictures = Client::ClientResourceManager;

ENGINE_COMPONENT(BanPickDraftingSlot);
ENGINE_SHEET(BanPickDraftingSlot,
             "340x166 ksatriyaIcon:100 (playerNameText / playerStateText'@battledrafting_waiting' / mantraIcon:44)");

namespace {

// Works byte by byte. The lambda takes an unsigned char because std::toupper is undefined for
// negative values, which a plain char can hold for bytes above 127.
std::string ToUpper(std::string text) {
    std::ranges::transform(text, text.begin(), [](unsigned char c) { return char(std::toupper(c)); });
    return text;
}

}  // namespace

void BanPickDraftingSlot::Fields(Engine::FieldList& f) {
    f("background", background)("ksatriyaIcon", ksatriyaIcon)("mantraIcon", mantraIcon);
    f("playerNameText", playerNameText)("playerStateText", playerStateText).Optional("noMantraSprite", noMantraSprite);
    f.Optional("bluePassiveSprite", bluePassiveSprite).Optional("blueActiveSprite", blueActiveSprite);
    f.Optional("redPassiveSprite", redPassiveSprite).Optional("redActiveSprite", redActiveSprite);
}

void BanPickDraftingSlot::CompletePlainly() {
    background->GetObject().GetRect()->Stretch();
    GetObject().Add<Engine::Image>().SetColor({0, 0, 0, 0});
    // Only the passive pictures are tinted by team; both teams share one active picture.
    bluePassiveSprite = Tint(FindLook("tier"), GetTeamColor(0));
    redPassiveSprite = Tint(FindLook("tier"), GetTeamColor(1));
    blueActiveSprite = redActiveSprite = FindLook("chosen");
}

void BanPickDraftingSlot::OnCreated() {
    ksatriyaIcon->SetEnabled(false);
    mantraIcon->SetSprite(noMantraSprite);
    playerStateText->GetObject().SetActive(false);
}

void BanPickDraftingSlot::SetTeamColor(int team) {
    const bool isRed = team == 1;
    const FontMaterialId material = isRed ? FontMaterialId::HDR002 : FontMaterialId::HDR001;
    passiveSprite = isRed ? redPassiveSprite : bluePassiveSprite;
    activeSprite = isRed ? redActiveSprite : blueActiveSprite;
    // The quotes belong to the value, because SetData pastes it as it is behind "material=" in a
    // text tag.
    nameMaterial = fmt::format("\"{}\"", DescriptionOf(material));
    // The slot falls back to the passive picture here, so SetPickingState has to follow if the
    // team is set during the player's turn.
    background->SetSprite(passiveSprite);
    background->SetKeepsAspect(false);
    playerNameText->SetMaterial(Pictures::LoadTextMaterial(material));
    playerStateText->SetColor(isRed ? Engine::Palette::FromHex(0xCA7F91) : Engine::Palette::FromHex(0x86ABE7));
}

void BanPickDraftingSlot::RotateBackground(int rotation) {
    background->GetTransform().SetLocalScale(Engine::Vec3{static_cast<float>(rotation), 1, 1});
}

void BanPickDraftingSlot::SetData(const SingleSlotStatus& slot, bool shouldShow) {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    const auto mantra = Game::MantraId(slot.mantra_id());
    const bool hasHero = hero != KsatriyaId::NONE, isLocked = slot.lock_state() == 1;
    // A locked mantra is visible even if the hero is not. With lock_state 1 and shouldShow false
    // the mantra's icon appears, but the hero's picture stays disabled.
    const bool hasMantra = mantra != Game::MantraId::NONE && (shouldShow || isLocked);
    ksatriyaIcon->SetEnabled(hasHero && shouldShow);
    if (hasHero && shouldShow) ksatriyaIcon->SetSprite(Pictures::LoadNoBGKsatriyaSprite(hero));
    ksatriyaIcon->SetColor(isLocked ? Settled : Unsettled);
    mantraIcon->SetSprite(hasMantra ? LoadMantraSprite(mantra) : noMantraSprite);

    std::string name = "<size=26>" + ToUpper(GetPlayerName(slot)) + " </size>";
    // The hero is named only once he is locked, and this doesn't depend on shouldShow; before that
    // the line holds just the player's name.
    if (hasHero && isLocked) {
        name += ToUpper("<size=26>" + Client::Translate("AS") +
                        "</size> <font=\"RussoOne-Regular SDF\" material=" + nameMaterial + ">" +
                        Client::LocalizedData::GetKsatriyaString(hero, Client::LocalizedParameter::Name) + " </font>");
    }
    playerNameText->SetText(std::move(name));
}

// Waiting gives the passive background with the text, picking the active one without it, and done
// the passive one without it.
void BanPickDraftingSlot::SetPickingState(PlayerPickingState state) {
    background->SetSprite(state == PlayerPickingState::Picking ? activeSprite : passiveSprite);
    playerStateText->GetObject().SetActive(state == PlayerPickingState::WaitingToPick);
}

}  // namespace Menu::Match

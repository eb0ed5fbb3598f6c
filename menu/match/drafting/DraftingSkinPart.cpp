/*
 * Shows the texture that one slot of the skin has on, and reports a tap with that slot's index.
 */
#include "menu/match/drafting/DraftingSkinPart.h"

#include "engine/ui/Sheet.h"

namespace Menu::Match {

ENGINE_COMPONENT(DraftingSkinPart);
ENGINE_SHEET(DraftingSkinPart, "264x132 currentTextureView:64 / textureName");

void DraftingSkinPart::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("currentTextureView", currentTextureView)("textureName", textureName)("selectedIndicator", selectedIndicator);
    f.Optional("defaultSprite", defaultSprite).Optional("nodataSprite", nodataSprite);
}

void DraftingSkinPart::OnCreated() {
    // The index is read at the tap, so `SetIndex` may be called after creation.
    Tapped.Add(this, [this] { OnPartClicked.Raise(slotIndex); });
}

void DraftingSkinPart::UpdateCurrentTexture(const Game::SkinTexture& texture) {
    // Kept for `GetTextureId`, which returns 0 before the first update.
    textureId = texture.id;
    ShowTexture(*currentTextureView, texture, defaultSprite, nodataSprite);
    textureName->SetText(GetTextureName(texture));
}

}  // namespace Menu::Match

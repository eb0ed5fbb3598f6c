/*
 * Shows one buff in a row of icons. InitializeIcon gives the place its index and hides it; SetData
 * fills and shows it, and OnFrame moves the duration on from the stored copy until DeactivateIcon
 * clears that.
 */
#include "battle/hud/status/BuffUIIcon.h"

#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BuffIconButton);
ENGINE_COMPONENT(BuffUIIcon);
ENGINE_SHEET(BuffUIIcon, "buffIconButton''+skillIcon+durationImage+stackCountText");

void BuffUIIcon::Fields(FieldList& f) {
    f("buffIconButton", buffIconButton)("skillIcon", skillIcon)("durationImage", durationImage)("stackCountText",
                                                                                                stackCountText);
}

void BuffUIIcon::OnCreated() {
    // The button behind them gets the touches.
    for (const auto& picture : {skillIcon, durationImage}) picture->SetTakesTouches(false);
    stackCountText->SetTakesTouches(false);
}

void BuffUIIcon::InitializeIcon(int index) {
    buffIconButton->SetSlotIndex(index);
    DeactivateIcon();
}

void BuffUIIcon::SetData(const BuffIconClass& buff) {
    shown = buff;
    // The picture is loaded only when the id changes. DeactivateIcon leaves pictured alone, so the
    // same buff can return without another load.
    if (pictured != buff.buffId) skillIcon->SetSprite(LoadBuffIcon(buff.buffId));
    pictured = buff.buffId;
    // A count of 0 is shown as no text, while 1 is written out.
    stackCountText->SetText(buff.stackCount == 0 ? "" : std::to_string(buff.stackCount));
    durationImage->SetFillAmount(buff.GetElapsed());
    GetObject().SetActive(true);
}

void BuffUIIcon::DeactivateIcon() {
    // Without this OnFrame would still have a buff to draw.
    shown.reset();
    GetObject().SetActive(false);
}

void BuffUIIcon::OnFrame(float) {
    if (shown) durationImage->SetFillAmount(shown->GetElapsed());
}

}  // namespace Game

/*
 * Switches the button between its chosen and its plain look and covers it during the wait. If the
 * template has a qcTypeButton, its sprite is swapped and the icon hidden while chosen; otherwise
 * the button's own image gets a look by name.
 */
#include "battle/hud/chat/QuickChatButton.h"

#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(QuickChatButton);
ENGINE_SHEET(QuickChatButton, "80x80 qcTypeIcon+qcDelay");

void QuickChatButton::Fields(FieldList& f) {
    Button::Fields(f);
    f("qcTypeIcon", qcTypeIcon)("qcDelay", qcDelay).Optional("qcTypeButton", qcTypeButton);
    f.Optional("qcTypeActive", qcTypeActive).Optional("qcTypeNormal", qcTypeNormal);
}

void QuickChatButton::SetChosen(bool on) {
    if (!qcTypeButton) return Get<Image>()->SetSprite(FindLook(on ? "main disc" : "disc"));
    qcTypeIcon->SetEnabled(!on);
    qcTypeButton->SetSprite(on ? qcTypeActive : qcTypeNormal);
    qcTypeButton->SetNativeSize();
}

void QuickChatButton::SetDelay(bool state, float currCooldownTime) {
    // With 1.5 s left of 3, half is covered. SetMaxCooldown has to come first, as maxCooldownTime
    // starts at 0.
    qcDelay->SetFillAmount(currCooldownTime / maxCooldownTime);
    qcDelay->GetObject().SetActive(state);
}

}  // namespace Game

/*
 * Lets a hero's portrait be pressed like a button. A choice is raised when a press is released
 * without a drag and without having left the portrait; while the input area takes no touches, the
 * pointer is ignored.
 */
#include "menu/widgets/heroes/KsatriyaButton.h"

#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaButton);
ENGINE_SHEET(KsatriyaButton, "116x116 ksatriyaIcon");

void KsatriyaButton::Fields(Engine::FieldList& f) {
    KsatriyaIcon::Fields(f);
    f.Beside<Engine::Image>().Optional("inputArea", inputArea);
}

void KsatriyaButton::OnCreated() {
    // A template may name another input area; otherwise the image beside this component serves.
    if (!inputArea) inputArea = Get<Engine::Image>();
}

void KsatriyaButton::OnButtonUp() {
    // Clears the flag before the handlers run, so a second release without a new press raises
    // nothing.
    if (std::exchange(isPressed, false)) KsatriyaSelected.Raise(GetKsatriyaId());
}

void KsatriyaButton::OnPointerDown(const Engine::PointerEvent&) {
    if (IsActive()) OnButtonDown();
}
void KsatriyaButton::OnPointerUp(const Engine::PointerEvent& event) {
    if (IsActive() && !event.dragging) OnButtonUp();
}
void KsatriyaButton::OnPointerExited(const Engine::PointerEvent&) {
    if (IsActive()) OnButtonExit();
}

}  // namespace Menu

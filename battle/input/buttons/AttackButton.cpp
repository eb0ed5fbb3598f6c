#include "battle/input/buttons/AttackButton.h"

namespace Game {

ENGINE_COMPONENT(AttackButton);

void AttackButton::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>().Optional("attackButtonType", attackButtonType);
}

void AttackButton::OnPointerDown(const Engine::PointerEvent&) {
    pressed = true;
    ButtonDown.Raise(attackButtonType);
    OnButtonDown();
}

void AttackButton::OnPointerUp(const Engine::PointerEvent&) {
    if (!std::exchange(pressed, false)) return;
    ButtonUp.Raise(attackButtonType);
    OnButtonUp();
}

/// Called when a finger leaves the button: also after each release, and for fingers that only cross it.
void AttackButton::OnPointerExited(const Engine::PointerEvent&) {
    pressed = false;
    ButtonExit.Raise(attackButtonType);
    OnButtonExit();
}

}  // namespace Game

/*
 * Passes a tap on as ButtonUp with the button's mode, and looks disabled while an action given to
 * ShowUnderWay runs.
 */
#include "menu/shell/home/ModeButton.h"

namespace Menu::Shell {

ENGINE_COMPONENT(ModeButton);

void ModeButton::OnCreated() {
    Tapped.Add(this, [this] { ButtonUp.Raise(mode); });
    Held.Add(this, &ModeButton::Refresh);
}

void ModeButton::Refresh(bool isHeld) {
    // Reads isUnderWay, so LookDisabled sets the flag before each call.
    if (auto* view = Get<Foundation::IButtonView>()) view->SetView(!isUnderWay, isHeld);
}

Engine::Task<void> ModeButton::LookDisabled(Engine::Task<void> action) {
    isUnderWay = true;
    Refresh(false);
    co_await Ended(action);
    isUnderWay = false;
    Refresh(false);
}

void ModeButton::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f.Beside<Foundation::IButtonView>().Optional("mode", mode);
}

}  // namespace Menu::Shell

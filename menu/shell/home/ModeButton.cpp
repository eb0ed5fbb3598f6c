#include "menu/shell/home/ModeButton.h"

namespace Menu::Shell {

ENGINE_COMPONENT(ModeButton);

void ModeButton::OnCreated() {
    Tapped.Add(this, [this] { ButtonUp.Raise(mode); });
    Held.Add(this, [this](bool isHeld) {
        if (auto* view = Get<Foundation::IButtonView>()) view->SetView(true, isHeld);
    });
}

void ModeButton::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f.Beside<Foundation::IButtonView>().Optional("mode", mode);
}

}  // namespace Menu::Shell

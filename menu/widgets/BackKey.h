// `BackKey`: the phone's Back key closes a panel that lies open beside the menus, before it does anything else.
//
//     BackKey backKey;                                          // a field
//     if (backKey.WasPressed(isOpen)) Close();                  // in each frame
#pragma once

#include "engine/ui/Input.h"
#include "foundation/MenuManager.h"

namespace Menu {

class BackKey {
public:
    /// Never while a popup lies over the panel: the key closes that.
    bool WasPressed(bool isOpen) {
        using Foundation::MenuManager;
        const bool isOnTop = isOpen && MenuManager::GetPopupCount() == 0;
        hold = isOnTop ? MenuManager::DisableBackEscape() : MenuManager::BackHold();
        return isOnTop && Engine::Input::WentDown(Engine::Key::Escape);
    }

private:
    Foundation::MenuManager::BackHold hold;
};

}  // namespace Menu

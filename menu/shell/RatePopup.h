// `RatePopupManager`: asks the player after a battle to rate the game in the store, and remembers when to ask again.
#pragma once

#include "engine/scene/Component.h"
#include "menu/widgets/IRatePrompt.h"

namespace Menu::Shell {

class RatePopupManager : public Engine::Component, public IRatePrompt {
public:
    Engine::Task<> ShowRatePopup() override;
};

}  // namespace Menu::Shell

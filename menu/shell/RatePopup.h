// `RatePopupManager`: asks the player after a battle to rate the game in the store, and remembers when to ask again.
#pragma once

#include "engine/scene/Component.h"

namespace Menu::Shell {

class RatePopupManager : public Engine::Component {
public:
    /// Ends when the player has answered; at once when it isn't time to ask.
    Engine::Task<> ShowRatePopup();
};

}  // namespace Menu::Shell

// `IRatePrompt`: asks the player to rate the game. The menus' scene has one.
#pragma once

#include "engine/core/Task.h"

namespace Menu {

class IRatePrompt {
public:
    virtual ~IRatePrompt() = default;
    /// Ends when the player has answered; at once when it isn't time to ask.
    virtual Engine::Task<> ShowRatePopup() = 0;
};

}  // namespace Menu

// `ITutorialManager`: leads new players through the menus. The menus' scene has one.
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Menu {

class ITutorialManager {
public:
    virtual ~ITutorialManager() = default;
    /// False when the player has finished the tutorial. Else nothing comes up by itself until it has `Rested`.
    virtual Engine::Task<bool> Initialize() = 0;
    /// Raised on the home screen whenever no step begins there.
    Engine::Event<> Rested;
};

}  // namespace Menu

// `ITutorialManager`: leads new players through the menus. The menus' scene has one.
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Menu {

class ITutorialManager {
public:
    virtual ~ITutorialManager() = default;
    /// True when a step of the tutorial begins: nothing else comes up by itself then.
    virtual Engine::Task<bool> Initialize() = 0;
    /// Raised on the home screen whenever no step has to begin there.
    Engine::Event<> Rested;
};

}  // namespace Menu

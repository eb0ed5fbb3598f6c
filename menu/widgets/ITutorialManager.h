// `ITutorialManager`: leads new players through the menus. The menus' scene has one.
#pragma once

#include "engine/core/Task.h"

namespace Menu {

class ITutorialManager {
public:
    virtual ~ITutorialManager() = default;
    /// True when a step of the tutorial begins: nothing else comes up by itself then.
    virtual Engine::Task<bool> Initialize() = 0;
};

}  // namespace Menu

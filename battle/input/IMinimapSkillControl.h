// Lets the player choose a unit on the minimap, for skills that reach all of the map.
#pragma once

#include <functional>

#include "engine/core/Maths.h"

namespace Game {

class IMinimapSkillControl {
public:
    /// Whether somebody was found at that place of the map. Else the minimap goes on waiting.
    using Selected = std::function<bool(Engine::Vec2 position)>;

    virtual ~IMinimapSkillControl() = default;
    virtual void SelectMinimap(Selected selected, std::function<void()> canceled) = 0;
};

}  // namespace Game

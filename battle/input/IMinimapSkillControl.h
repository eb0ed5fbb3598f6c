// Lets the player choose a unit on the minimap, for skills that reach all of the map.
#pragma once

#include <functional>

#include "engine/core/Maths.h"

namespace Game {

class IMinimapSkillControl {
public:
    /// Called with the place that the player taps. Returns whether a unit was found there; if not, the minimap goes on
    /// waiting.
    using Selected = std::function<bool(Engine::Vec2 position)>;

    virtual ~IMinimapSkillControl() = default;
    virtual void SelectMinimap(Selected selected, std::function<void()> canceled) = 0;
};

}  // namespace Game

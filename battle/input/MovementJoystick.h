// `MovementJoystick`: where the player steers the own hero.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class MovementJoystick : public Engine::Component {
public:
    /// The direction on the map, at most 1 long; 0 to stand still.
    Engine::Event<float, float> JoystickMoved;
};

}  // namespace Game

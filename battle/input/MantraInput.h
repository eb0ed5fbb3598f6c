// `MantraInput`: what the player does with the mantra buttons. Aims are in units of the cast range.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class MantraInput : public Engine::Component {
public:
    // Cast: as it is, in a direction, in a direction at a target, at a target.
    Engine::Event<int> Released;
    Engine::Event<int, float, float> Directed;
    Engine::Event<int, float, float, int> DirectedTarget;
    Engine::Event<int, int> Selected;
};

}  // namespace Game

// `MinimapPingControl`: the player points something out to the team.
#pragma once

#include "engine/scene/Component.h"
#include "game/PingState.h"

namespace Game {

class MinimapPingControl : public Engine::Component {
public:
    /// The object's id (0 for a mere place), the place on the enlarged minimap, and what about it.
    Engine::Event<int, Engine::Vec2, PingState> MapPinged;
};

}  // namespace Game

// `GeneralSettingsController`: how the player leaves a battle before its end.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class GeneralSettingsController : public Engine::Component {
public:
    Engine::Event<> LeaveGameEvent;
    /// A vote for or against giving up.
    Engine::Event<bool> SurrenderGameEvent;
};

}  // namespace Game

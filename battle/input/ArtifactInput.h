// `ArtifactInput`: the player uses the artifact that the own hero took from a temple.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class ArtifactInput : public Engine::Component {
public:
    Engine::Event<int> SelectedTarget;
    Engine::Event<> Selected;
};

}  // namespace Game

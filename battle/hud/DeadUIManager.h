// `DeadUIManager`: what the player can do while the own hero is dead.
#pragma once

#include "engine/scene/Component.h"

namespace Game {

class DeadUIManager : public Engine::Component {
public:
    Engine::Event<int> BuybackEvent;  // with the hero's object id
};

}  // namespace Game

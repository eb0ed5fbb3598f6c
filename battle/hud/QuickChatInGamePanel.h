// `QuickChatInGamePanel`: the player says one of the prepared lines to the team.
#pragma once

#include "engine/scene/Component.h"
#include "game/ids/QuickChatId.h"

namespace Game {

class QuickChatInGamePanel : public Engine::Component {
public:
    Engine::Event<int, QuickChatId> ShowQuickChatEvent;  // with the own hero's object id
};

}  // namespace Game

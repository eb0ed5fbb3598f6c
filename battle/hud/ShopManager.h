// `ShopManager`: what the player buys and sells during the battle.
#pragma once

#include "engine/scene/Component.h"
#include "game/ids/EquipmentId.h"

namespace Game {

class ShopManager : public Engine::Component {
public:
    Engine::Event<EquipmentId> EquipmentBuy;
    Engine::Event<int> EquipmentSell;  // by slot
};

}  // namespace Game

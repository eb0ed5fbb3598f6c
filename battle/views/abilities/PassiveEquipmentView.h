// `PassiveEquipmentView`: an item's passive. Nothing of it is seen, unless an artist's template shows something: those
// name a class for each, "Game::EPAS0104_PoisonView".
#pragma once

#include "game/abilities/PassiveEquipment.h"
#include "game/mvc/View.h"

namespace Game {

class PassiveEquipmentView : public View<PassiveEquipmentModel> {
public:
    EquipmentPassiveId GetEquipmentPassiveId() const { return GetModel().equipmentPassiveId; }
    /// The controller of the hero that has the item, or none.
    IObject* GetOwner() const { return Application::Current()->GetController(GetModel().ownerId); }
};

}  // namespace Game

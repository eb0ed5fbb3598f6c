// `PassiveEquipmentView`: an item's passive. Nothing of it is seen, unless a derived view shows something.
#pragma once

#include "game/abilities/PassiveEquipment.h"
#include "game/mvc/View.h"

namespace Game {

class PassiveEquipmentView : public View<PassiveEquipmentModel> {
protected:
    void OnModelSet(PassiveEquipmentModel&) override {}
};

}  // namespace Game

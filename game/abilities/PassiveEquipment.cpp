#include "game/abilities/PassiveEquipment.h"

#include "game/abilities/AbilityController.h"
#include "game/mvc/StateFields.h"

namespace Game {

void PassiveEquipmentModel::Fields(StateFields& f) {
    f(GAME_FIELD(equipment_passive_id), equipmentPassiveId);
    AbilityModel::Fields(f);
    f(GAME_FIELD(equipment_slot), equipmentSlot);
}

class PassiveEquipmentController : public AbilityController<PassiveEquipmentModel> {};
ENGINE_COMPONENT(PassiveEquipmentController);

const ControllerNames<EquipmentPassiveId> passiveNames([](EquipmentPassiveId passive) {
    constexpr int unique = 100000;  // from here on they only change the hero, and are no battle objects
    return int(passive) < unique ? &Engine::GetClass<PassiveEquipmentController>() : nullptr;
});

}  // namespace Game

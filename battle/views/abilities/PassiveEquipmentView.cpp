#include "battle/views/abilities/PassiveEquipmentView.h"

#include "battle/views/TemplateFactory.h"

namespace Game {

ENGINE_COMPONENT(PassiveEquipmentView);

BATTLE_OBJECT(
    EquipmentPassive, PassiveEquipmentModel, .controller = "equipment/{id}:{id}_Controller",
    .view = "equipment/{id}:{id}_View",
    .id = [](const PassiveEquipmentModel& passive) { return TextOf(passive.equipmentPassiveId); }, .lack = Lack::Told);

}  // namespace Game

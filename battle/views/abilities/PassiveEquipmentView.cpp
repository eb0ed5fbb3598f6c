#include "battle/views/abilities/PassiveEquipmentView.h"

#include "battle/views/TemplateFactory.h"

namespace Game {

ENGINE_COMPONENT(PassiveEquipmentView);

BATTLE_OBJECT(
    EquipmentPassive, PassiveEquipmentModel, .controller = "equipment/{id}:{id}_Controller",
    .view = "equipment/{id}:{id}_View",
    .id = [](const PassiveEquipmentModel& passive) { return TextOf(passive.equipmentPassiveId); }, .lack = Lack::Told);

namespace {

const bool hasNames = [] {
    const auto& info = Engine::GetClass<PassiveEquipmentView>();
    for (const EquipmentPassiveId id : Engine::ValuesOf<EquipmentPassiveId>()) {
        Engine::AddClassAlias(fmt::format("Game::{}View", NameOf(id)), info);
    }
    Engine::AddClassAlias("Game::EPAS3101_PhysicalReductionView", info);  // of EPAS3101_U_PhysicalReduction
    return true;
}();

}  // namespace
}  // namespace Game

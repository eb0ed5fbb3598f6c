// `PassiveEquipmentView`: shows the passive effect of an item. By default nothing is seen; templates that show
// something name a class for each item, "Game::EPAS0104_PoisonView".
#include "battle/views/TemplateFactory.h"
#include "game/abilities/PassiveEquipment.h"
#include "game/mvc/View.h"

namespace Game {

class PassiveEquipmentView : public View<PassiveEquipmentModel> {
public:
    EquipmentPassiveId GetEquipmentPassiveId() const { return GetModel().equipmentPassiveId; }
    /// The controller of the hero that has the item, or none.
    IObject* GetOwner() const { return Application::Current()->GetController(GetModel().ownerId); }
};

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

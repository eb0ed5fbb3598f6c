/*
 * Keeps combos in step with the server and finds a controller class for each combo id but NONE. A
 * whole state is read through Fields. A change to one entity goes from controller to model to
 * UpdateEntity, which adds, updates or removes it by its id.
 */
#include "game/abilities/Combo.h"

#include "game/abilities/AbilityController.h"
#include "game/mvc/StateFields.h"
#include "game/protocol/Event.pb.h"

namespace Game {

void ComboModel::Fields(StateFields& f) {
    f(GAME_FIELD(combo_id), comboId);
    AbilityModel::Fields(f);
    f(GAME_FIELD(combo_entities), comboEntities);
}

void ComboModel::UpdateComboEntity(const trivanta::game::ComboEntityChanged& change) {
    // A message without an entity has to become null: the getter would give a default state, whose
    // spawn time of 0 would remove the entity with id 0.
    UpdateEntity(comboEntities, change.has_combo_entity() ? &change.combo_entity() : nullptr, GetObjectId());
}

class ComboController : public AbilityController<ComboModel>, public virtual IComboController {
public:
    void UpdateComboModel(const trivanta::game::ObjectNetworkData& data) override {
        GetModel().SetObjectNetworkData(data);
    }
    void UpdateComboEntity(const trivanta::game::ComboEntityChanged& change) override {
        GetModel().UpdateComboEntity(change);
    }
};
ENGINE_COMPONENT(ComboController);

const ControllerNames<ComboId> comboNames([](ComboId combo) -> const Engine::ClassInfo* {
    switch (combo) {
        case ComboId::NONE:
            return nullptr;
        case ComboId::CMB003:
        case ComboId::CMB028:
            return &Engine::GetClass<Shoots<ComboController, 100>>();
        default:
            return &Engine::GetClass<ComboController>();
    }
});

}  // namespace Game

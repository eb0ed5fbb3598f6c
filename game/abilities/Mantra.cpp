/*
 * Reads a mantra's state, hands its controller to the owning hero once the model is synchronized,
 * and registers that one class under the name of each mantra but NONE.
 */
#include "game/abilities/Mantra.h"

#include "game/abilities/AbilityController.h"
#include "game/mvc/StateFields.h"
#include "game/units/KsatriyaController.h"

namespace Game {

void MantraModel::Fields(StateFields& f) {
    f(GAME_FIELD(mantra_id), mantraId);
    TimeFields(f);
    AbilityModel::Fields(f);
    AimFields(f);
    f(GAME_FIELD(casting), casting);
    f(GAME_FIELD(mantra_entities), mantraEntities);
}

class MantraController : public AbilityController<MantraModel>, public virtual IMantraController {
public:
    void UpdateMantraModel(const trivanta::game::ObjectNetworkData& data) override {
        GetModel().SetObjectNetworkData(data);
    }

protected:
    void OnModelSynchronized(MantraModel& model) override {
        // The owner is looked up by the id in the model, so this needs a model that is filled in;
        // an owner of another class is passed over.
        if (auto* hero = Engine::As<KsatriyaController>(GetOwner())) hero->SetMantraReconnect(*this);
    }
};
ENGINE_COMPONENT(MantraController);

const ControllerNames<MantraId> mantraNames([](MantraId mantra) {
    return mantra == MantraId::NONE ? nullptr : &Engine::GetClass<MantraController>();
});

}  // namespace Game

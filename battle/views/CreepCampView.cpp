// Shows a camp of creeps.
#include <algorithm>

#include "battle/views/CampView.h"
#include "battle/views/TemplateFactory.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"

namespace Game {

class CreepCampView : public CampView<CreepCampModel, ICreepCampView> {
public:
    void CreepSpawned(int creepId) override {
        std::vector<int>& creeps = GetModel().creepObjectIds;
        // Keeps each id once in the model's list, even if the same creep is reported again.
        if (!std::ranges::count(creeps, creepId)) creeps.push_back(creepId);
        const auto* creep = Engine::As<CreepModel>(Application::Current()->GetModel(creepId));
        // The sound's name needs the creep's model, and `PlayRespawn` needs its view. If either is
        // missing there is no sound, but the id is already in the list.
        if (creep) PlayRespawn(creepId, fmt::format("Play_{}_Respawn", NameOf(creep->creepId)));
    }
};
ENGINE_COMPONENT(CreepCampView);

BATTLE_OBJECT(CreepCamp, CreepCampModel, .controller = "creep:Base_CreepCamp_Controller",
              .view = "creep:CreepCamp_View");

}  // namespace Game

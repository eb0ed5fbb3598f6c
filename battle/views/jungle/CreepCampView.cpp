// Shows a camp of creeps.
#include <algorithm>

#include "battle/views/TemplateFactory.h"
#include "battle/views/jungle/CampView.h"
#include "game/tables/UnitData.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"

namespace Game {

class CreepCampView : public CampView<CreepCampModel, CreepModel, ICreepCampView> {
public:
    void CreepSpawned(int creepId) override {
        // The id must be in the list before OnSpawned, which follows only monsters that IsHome
        // knows. The test keeps it from being listed twice.
        if (!IsHome(creepId)) GetModel().creepObjectIds.push_back(creepId);
        const auto* creep = Engine::As<CreepModel>(Application::Current()->GetModel(creepId));
        // The sound is named after the kind of creep, which only its model knows; without one the
        // name stays empty.
        OnSpawned(creepId, creep ? fmt::format("Play_{}_Respawn", NameOf(creep->creepId)) : "");
    }

protected:
    int GetCampRange() const override { return CreepCampData::GetInt(GetModel().creepCampId, Status::AttackRange); }
    bool IsHome(int creepId) const override { return std::ranges::count(GetModel().creepObjectIds, creepId) > 0; }
};
ENGINE_COMPONENT(CreepCampView);

BATTLE_OBJECT(CreepCamp, CreepCampModel, .controller = "creep:Base_CreepCamp_Controller",
              .view = "creep:CreepCamp_View");

}  // namespace Game

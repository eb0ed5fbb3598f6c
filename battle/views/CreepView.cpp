// Shows a creep of the jungle.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "game/units/Creep.h"

namespace Game {

class CreepView : public UnitView<CreepModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, Sinks, ShowsHp,
                                  ShowsBuffs, ShowsHits> {
public:
    // The height above the ground for overhead buff effects, lower than a tower's because a creep
    // is smaller.
    float GetOverheadBuffHeight() const override { return 2; }

protected:
    const UnitMotion& GetMotion() const override { return CreepMotion; }
};
ENGINE_COMPONENT(CreepView);

// The creep's id picks the view's template, so each kind has its own, while the controller is the
// same for all.
BATTLE_OBJECT(
    Creep, CreepModel, .controller = "creep:Base_Creep_Controller", .view = "creep:{id}_Creep_View",
    .id = [](const CreepModel& creep) { return TextOf(creep.creepId); }, .bar = {"CreepObjectInfo", 1.5f},
    .showsBuffs = true);

}  // namespace Game

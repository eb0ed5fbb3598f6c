// Shows what a skill has called onto the map.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "game/units/SummonedUnit.h"

namespace Game {

class SummonedUnitView : public UnitView<SummonedUnitModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, Sinks> {
protected:
    const UnitMotion& GetMotion() const override { return MinionMotion; }
};
ENGINE_COMPONENT(SummonedUnitView);

BATTLE_OBJECT(
    SummonedUnit, SummonedUnitModel, .controller = "summonedunit:Base_SummonedUnit_Controller",
    .view = "summonedunit:{id}_View", .id = [](const SummonedUnitModel& unit) { return TextOf(unit.summonedUnitId); },
    .showsBuffs = true);

}  // namespace Game

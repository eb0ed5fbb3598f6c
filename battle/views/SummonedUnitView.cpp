// Shows what a skill has called onto the map.
#include "battle/views/UnitView.h"
#include "game/units/SummonedUnit.h"

namespace Game {

class SummonedUnitView : public UnitView<SummonedUnitModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, Sinks> {
protected:
    const UnitMotion& GetMotion() const override { return MinionMotion; }
};
ENGINE_COMPONENT(SummonedUnitView);

}  // namespace Game

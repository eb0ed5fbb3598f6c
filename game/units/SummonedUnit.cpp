/*
 * Binds a summoned unit's id and owner to the fields of its state, looks its figures up by that
 * id, and puts its controllers together from the shared abilities.
 */
#include "game/units/SummonedUnit.h"

#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitController.h"

namespace Game {

void SummonedUnitModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(summoned_unit_id), summonedUnitId);
    f(GAME_FIELD(owner_id), ownerId);
}

// `summonedUnitId` isn't observable, so setting it anew doesn't recompute figures that are already
// cached.
float SummonedUnitModel::ReadTable(Status key, int level) const {
    return SummonedUnitData::GetFloat(summonedUnitId, key, level);
}

class SummonedUnitController : public Unit<SummonedUnitModel, Walks, Dies, ShowsState, IsSeen> {};
ENGINE_COMPONENT(SummonedUnitController);

// Templates may name a class of their own for a skill.
class SU_SKI02902Controller : public SummonedUnitController {};
ENGINE_COMPONENT(SU_SKI02902Controller);
class SU_SKI02912Controller : public SummonedUnitController {};
ENGINE_COMPONENT(SU_SKI02912Controller);

}  // namespace Game

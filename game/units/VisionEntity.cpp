/*
 * Makes a unit that has a place, a vision range and bushes but is neither dead nor destroyed, and
 * lists its range as a field that is not sent.
 */
#include "game/units/VisionEntity.h"

#include "game/mvc/StateFields.h"
#include "game/units/UnitController.h"

namespace Game {

void VisionEntityModel::OwnFields(StateFields& f) { f.Unsent(visionRange); }

/// A vision entity never counts as dead or gone.
class VisionEntityController : public Unit<VisionEntityModel, IsPlaced, IsSeen, UsesBushes>, public virtual IDeath {
public:
    bool IsDestroyed() const override { return false; }
    bool IsDead() const override { return false; }
    // Only raises the event: nothing is stored, so IsDead still answers false afterwards.
    void Die(int timeStamp, IObject* source) override { Death.Raise(*this, source, timeStamp); }
};
ENGINE_COMPONENT(VisionEntityController);

}  // namespace Game

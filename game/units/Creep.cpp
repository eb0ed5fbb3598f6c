/*
 * Defines the creeps' own state fields, their table lookup and the controller that joins walking,
 * fighting, growing and hiding in bushes. The AI state and the timer reach the model in two ways,
 * with a state or through the setters of `ICreepBehaviour`, and both end in the same observables.
 */
#include "game/units/Creep.h"

#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitController.h"

namespace Game {

void CreepModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(creep_id), creepId);
    f(GAME_FIELD(creep_state), aiState);
    f(GAME_FIELD(outside_camp_timer), outsideCampTimer, Thousandths());
}

// The value depends on `creepId`, so the id must be set before a lookup means anything.
float CreepModel::ReadTable(Status key, int level) const { return CreepData::GetFloat(creepId, key, level); }

class CreepController : public Unit<CreepModel, Walks, IsPushed, TakesBuffs, Dies, IsHurt, Attacks, ShowsState, Grows,
                                    IsSeen, UsesBushes>,
                        public virtual ICreepBehaviour {
public:
    float GetProjectileStartHeight() const override { return 0.5f; }
    Engine::Vec3 GetTargetPosition() const override { return Above(0.5f); }
    void SetCreepState(CreepAIState state) override { GetModel().aiState = state; }
    void SetCreepOutsideCampTimer(float timer) override { GetModel().outsideCampTimer = timer; }

protected:
    void OnInitialize() override {
        // The common set-up comes first, and vision is started on top of it.
        Unit::OnInitialize();
        InitializeVision();
    }
    /// States only turn it: it moves by the server's moves alone.
    void OnModelSynchronized(CreepModel&) override { Turn(); }
};
ENGINE_COMPONENT(CreepController);

}  // namespace Game

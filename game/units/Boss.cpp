/*
 * Builds the two jungle bosses from a shared model and a shared controller template. The server's
 * state fills the models through OwnFields, and the id received there selects the table row that
 * ReadTable uses for statistics. The controllers' setters write the same observable values
 * directly, so observers of the model are served by either path.
 */
#include "game/units/Boss.h"

#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitController.h"

namespace Game {

void BossModel::OwnFields(StateFields& f) { f(GAME_FIELD(outside_camp_timer), outsideCampTimer, Thousandths()); }

void RaksasaModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(raksasa_id), raksasaId);
    f(GAME_FIELD(raksasa_state), aiState);
    // The override replaces the base version, so without this call the camp timer would not be
    // read.
    BossModel::OwnFields(f);
}

void YaksaModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(yaksa_id), yaksaId);
    f(GAME_FIELD(yaksa_state), aiState);
    BossModel::OwnFields(f);
}

// The id must be set before statistics are read, because it picks the row; the level picks the
// value within it.
float RaksasaModel::ReadTable(Status key, int level) const { return RaksasaData::GetFloat(raksasaId, key, level); }
float YaksaModel::ReadTable(Status key, int level) const { return YaksaData::GetFloat(yaksaId, key, level); }

// The pack adds abilities for one boss alone. The raksasa passes TakesBuffs; the yaksa passes
// nothing, in step with hasNoBuffs in its model's rules.
template <class Model, template <class> class... Abilities>
class Boss : public Unit<Model, Walks, Dies, IsHurt, Attacks, CastsSkills, ShowsState, Grows, IsSeen, UsesBushes,
                         Abilities...> {
public:
    float GetProjectileStartHeight() const override { return 0.5f; }

protected:
    void OnInitialize() override {
        // The base sets the unit up first, and vision is started on top of it. The base depends on
        // template parameters, so InitializeVision is found only through this.
        Boss::Unit::OnInitialize();
        this->InitializeVision();
    }
};

class RaksasaController : public Boss<RaksasaModel, TakesBuffs>, public virtual IRaksasaBehaviour {
public:
    Engine::Vec3 GetTargetPosition() const override { return Above(1.5f); }
    void SetRaksasaState(SpecialCreepAIState state) override { GetModel().aiState = state; }
    void SetRaksasaOutsideCampTimer(float timer) override { GetModel().outsideCampTimer = timer; }
};
ENGINE_COMPONENT(RaksasaController);

class YaksaController : public Boss<YaksaModel>, public virtual IYaksaBehaviour {
public:
    Engine::Vec3 GetTargetPosition() const override { return Above(1); }
    void SetYaksaState(SpecialCreepAIState state) override { GetModel().aiState = state; }
    void SetYaksaOutsideCampTimer(float timer) override { GetModel().outsideCampTimer = timer; }
};
ENGINE_COMPONENT(YaksaController);

}  // namespace Game

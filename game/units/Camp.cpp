/*
 * Reads and writes the state of the three kinds of camp and gives each a controller. Every kind
 * runs the common `CampModel::Fields` first and then adds its own id, its monsters and its state.
 */
#include "game/units/Camp.h"

#include "game/mvc/StateFields.h"
#include "game/units/UnitController.h"

namespace Game {

// Only x and y are taken from a state, so `rotation` and `height` keep what the model has. Writing
// still fills the whole position from all three.
void CampModel::Fields(StateFields& f) {
    // Camps lie on the ground and face nowhere, whatever a state says.
    f.Read([this](const auto& data) { position = {data.position().position_x(), data.position().position_y()}; });
    f.Write([this](auto& data) { ProtoTool::Fill(data.mutable_position(), position, rotation, height); });
    f.Unsent(position, rotation, height);

    // The model holds seconds, as floating point, and the converter stands between these and the
    // number in the state.
    f(GAME_FIELD(next_spawn_time), nextSpawnTime, Thousandths());
    f(GAME_FIELD(level), level);
    f(GAME_FIELD(experience), experience, Thousandths());
}

void CreepCampModel::Fields(StateFields& f) {
    // Without this call the camp would lose its position, spawn time, level and experience.
    CampModel::Fields(f);
    f(GAME_FIELD(creep_camp_id), creepCampId);
    f(GAME_FIELD(creep_ids), creepObjectIds);
    f(GAME_FIELD(state), state);
}

void RaksasaCampModel::Fields(StateFields& f) {
    CampModel::Fields(f);
    f(GAME_FIELD(raksasa_camp_id), raksasaCampId);
    f(GAME_FIELD(raksasa_id), raksasaId);
    f.IfNew(GAME_FIELD(state), state);
}

void YaksaCampModel::Fields(StateFields& f) {
    CampModel::Fields(f);
    f(GAME_FIELD(yaksa_camp_id), yaksaCampId);
    f(GAME_FIELD(yaksa_id), yaksaId);
    f.IfNew(GAME_FIELD(state), state);
}

class CreepCampController : public Unit<CreepCampModel, IsPlaced> {};
ENGINE_COMPONENT(CreepCampController);

class RaksasaCampController : public Unit<RaksasaCampModel, IsPlaced>, public virtual IRaksasaCampController {
public:
    // Sets the same observable that `Fields` fills from a state, so followers have one place to
    // watch for both sources.
    void SetRaksasaCampState(CampState state) override { GetModel().state = state; }
};
ENGINE_COMPONENT(RaksasaCampController);

class YaksaCampController : public Unit<YaksaCampModel, IsPlaced>, public virtual IYaksaCampController {
public:
    void SetYaksaCampState(CampState state) override { GetModel().state = state; }
};
ENGINE_COMPONENT(YaksaCampController);

}  // namespace Game

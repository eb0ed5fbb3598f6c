/*
 * Reads skills and their entities from the server's messages, and picks a controller class for
 * each skill. States reach the model through Fields, single entities through UpdateEntity, and
 * level changes through UpdateSkillLevel. Once synchronized, a controller hands itself to the hero
 * that owns it.
 */
#include "game/abilities/Skill.h"

#include "game/abilities/AbilityController.h"
#include "game/mvc/StateFields.h"
#include "game/protocol/Event.pb.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using trivanta::game::SkillEntityState;

// The base constructor runs only the base's SetEntityState, which knows nothing of the fields
// added here, so the full one has to follow.
SkillEntity::SkillEntity(const SkillEntityState& state) : AbilityEntity(state) { SetEntityState(state); }

void SkillEntity::SetEntityState(const SkillEntityState& state) {
    AbilityEntity::SetEntityState(state);
    level = state.level();
    bool0 = state.bool0();
    int0 = state.int0();
    float0 = state.float0();
    if (state.has_vector0()) vector0 = {state.vector0().x(), state.vector0().y()};
    if (state.has_vector1()) vector1 = {state.vector1().x(), state.vector1().y()};
}

SkillEntity::operator SkillEntityState() const {
    // The cast to the base picks the base's conversion. Without it this operator would call itself
    // without end.
    auto state = static_cast<SkillEntityState>(static_cast<const AbilityEntity&>(*this));
    state.set_level(level);
    state.set_bool0(bool0);
    state.set_int0(int0);
    state.set_float0(float0);
    // `mutable_vector0` marks the field as present, so a state made here has both vectors even if
    // the one it was read from had none.
    ProtoTool::Fill(state.mutable_vector0(), vector0);
    ProtoTool::Fill(state.mutable_vector1(), vector1);
    return state;
}

void SkillModel::Fields(StateFields& f) {
    f(GAME_FIELD(skill_id), skillId);
    TimeFields(f);
    f(GAME_FIELD(special_start_timestamp), specialStartTimestamp);
    f(GAME_FIELD(special_timestamp), specialFinishedTimestamp);
    f(GAME_FIELD(current_charge_amount), currentChargeAmount);
    f(GAME_FIELD(recharge_finished_timestamp), rechargeFinishedTimestamp);
    f(GAME_FIELD(level), level);
    AbilityModel::Fields(f);
    AimFields(f);
    f.IfNew(GAME_FIELD(casting), casting);
    f(GAME_FIELD(skill_entities), skillEntities);
}

void SkillModel::UpdateSkillEntity(const trivanta::game::SkillEntityChanged& change) {
    UpdateEntity(skillEntities, change.has_skill_entity() ? &change.skill_entity() : nullptr, GetObjectId());
}

class SkillController : public AbilityController<SkillModel>, public virtual ISkillController {
public:
    SkillId GetSkillId() const override { return GetModel().skillId; }
    void UpdateSkillModel(const trivanta::game::ObjectNetworkData& data) override {
        GetModel().SetObjectNetworkData(data);
    }
    void UpdateSkillEntity(const trivanta::game::SkillEntityChanged& change) override {
        GetModel().UpdateSkillEntity(change);
    }

protected:
    void OnModelSynchronized(SkillModel& model) override {
        if (auto* hero = Engine::As<KsatriyaController>(GetOwner())) hero->SetListSkillReconnect(*this);
    }
};

// It differs from an active skill by what it lacks: without IActiveSkillController it has no
// UpdateSkillLevel, and GlobalEventSystem finds no activation or cancel events to follow.
class PassiveSkillController : public SkillController {};
ENGINE_COMPONENT(PassiveSkillController);

class ActiveSkillController : public SkillController, public virtual IActiveSkillController {
public:
    void UpdateSkillLevel(int level, int skillPoint, int limitIndex) override {
        // Handlers run before the model changes, so they still read the old level and limit there.
        // The limit is then set ahead of the level, and is already new when the level changes.
        UpdateSkillLevelEvent.Raise(skillPoint);
        GetModel().currentLimitIndex = limitIndex;
        GetModel().level = level;
    }
};
ENGINE_COMPONENT(ActiveSkillController);

const ControllerNames<SkillId> skillNames([](SkillId skill) -> const Engine::ClassInfo* {
    using Engine::GetClass;
    using enum SkillId;
    constexpr int passive = 4;  // the last digit of heroes' passive skills
    switch (skill) {
        case NONE:
            return nullptr;
        case SKI02001:
            return &GetClass<Shoots<ActiveSkillController, 100>>();
        case SKI02002:
            return &GetClass<Shoots<ActiveSkillController, 160>>();
        case SKI02703:
            return &GetClass<Shoots<ActiveSkillController, 140>>();
        // This one gets a case only for its start height, 100 / 100.0f = 1. Cases win over the
        // rule of the last digit below, so the passive class has to be named here.
        case SKI03004:
            return &GetClass<Shoots<PassiveSkillController, 100>>();
        default:
            // For a value of 1234 the remainder is 4, which makes the skill passive; 1233 leaves 3
            // and is active.
            return int(skill) % 10 == passive ? &GetClass<PassiveSkillController>()
                                              : &GetClass<ActiveSkillController>();
    }
});

}  // namespace Game

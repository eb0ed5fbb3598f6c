/*
 * Lists a ward's own fields, supplies its table figures, builds wards for the client itself and
 * takes their hits. MakeWardModel reckons the end time once, from the current time stamp, and the
 * controller then works on the model's hp.
 */
#include "game/units/Ward.h"

#include "game/mvc/StateFields.h"
#include "game/tables/SkillData.h"
#include "game/units/UnitController.h"

namespace Game {

void WardModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(expiretime), expireTime);
    f(GAME_FIELD(owner_id), ownerId);
    f.Unsent(state);
}

float WardModel::ReadTable(Status key, int level) const {
    switch (key) {
        case Status::MaxHp:
            return 2;
        case Status::VisionRange:
            return MantraData::GetFloat(MantraId::MAN010, MantraParameter::Radius, level);
        default:
            return 0;
    }
}

std::shared_ptr<WardModel> MakeWardModel(Faction faction, int duration, int ownerId) {
    auto model = MakeModel<WardModel>(faction);
    model->ownerId = ownerId;
    // An end time, not a length: at time stamp 10000 a duration of 60000 gives 70000.
    model->expireTime = GameApplication::Current()->GetCurrentTimeStamp() + duration;
    return model;
}

class WardController : public Unit<WardModel, IsPlaced, TakesBuffs, Dies, IsHurt, ShowsState, IsSeen, UsesBushes> {
public:
    Engine::Vec3 GetTargetPosition() const override { return Above(0.5f); }
    /// Harms the ward, also below 0, and once dead: what is left of it is for the server to say.
    void Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                bool isCritical, int timeStamp, int comboIndex) override {
        // Set before Damaged is raised, so that listeners read what is left. With 1 hp and a
        // damage of 2 they read -1.
        GetModel().currentHp = GetCurrentHp() - damage;
        Damaged.Raise(*this, source, damage, damageType, damageSourceType, isCritical, timeStamp, comboIndex);
    }
    // Healing changes no hp and raises no event.
    void Heal(IObject* source, float healAmount, int timeStamp) override {}
};
ENGINE_COMPONENT(WardController);

}  // namespace Game

/*
 * Gives towers, ancients, mega ancients and fountains their state fields, their table lookups and
 * their controllers. A model turns the ids of a state into table ids, and `ReadTable` uses these
 * to fetch a value for a status and level. The controllers are put together from parts of `Unit`,
 * and what they override themselves is mostly aiming heights, visibility and the refusal of
 * healing.
 */
#include "game/units/Building.h"

#include "engine/core/Log.h"
#include "game/mvc/StateFields.h"
#include "game/tables/UnitData.h"
#include "game/units/UnitController.h"

namespace Game {

void TowerModel::OwnFields(StateFields& f) {
    // The server counts the tutorials' towers on from the others: three for either side.
    f(GAME_FIELD(tower_id), towerId, [](int id) {
        // Ids 4 to 6 become the three towers from `TUT_TWR001A` on, 7 to 9 those from
        // `TUT_TWR001B` on. Id 8 gives (8 - 4) % 3 = 1, the second of the B towers. This needs
        // each three to have consecutive values in `TowerId`.
        if (id < 4 || id > 9) return id;
        return int(id < 7 ? TowerId::TUT_TWR001A : TowerId::TUT_TWR001B) + (id - 4) % 3;
    });
    f(GAME_FIELD(lanetype), laneType);
}

void AncientModel::OwnFields(StateFields& f) {
    // The tutorials' ancients have one number for both sides.
    f(GAME_FIELD(ancient_id), ancientId, [this](int id) {
        // The side is taken from the model when the id is converted, so the faction must be set by
        // then. With a neutral faction 1001 stays as it is.
        if (id != 1001 || GetFaction() == Faction::Neutral) return id;
        return int(GetFaction() == Faction::TeamA ? AncientId::TUT_ANC001A : AncientId::TUT_ANC001B);
    });
}

void MegaAncientModel::OwnFields(StateFields& f) { f(GAME_FIELD(megaancient_id), megaAncientId); }

float TowerModel::ReadTable(Status key, int level) const { return TowerData::GetFloat(towerId, key, level); }
float AncientModel::ReadTable(Status key, int level) const { return AncientData::GetFloat(ancientId, key, level); }
float MegaAncientModel::ReadTable(Status key, int level) const {
    return MegaAncientData::GetFloat(megaAncientId, key, level);
}
// Fountains have no id, so status and level alone pick the value.
float FountainModel::ReadTable(Status key, int level) const { return FountainData::GetFloat(key, level); }

/// A unit that takes damage, but no critical hits and no healing. Comes after `Dies`.
template <class Base>
class Crumbles : public IsHurt<Base> {
public:
    // Overrides healing with nothing, so neither the hit points nor any follower learns of it.
    void Heal(IObject* source, float healAmount, int timeStamp) override {}
    void Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                bool isCritical, int timeStamp, int comboIndex) override {
        // Passes `false` on in place of `isCritical`, so whatever handles the damage further down
        // sees a plain hit. The amount isn't changed here.
        IsHurt<Base>::Damage(source, damage, damageType, damageSourceType, false, timeStamp, comboIndex);
    }
};

/// A unit that both sides always see.
template <class Base>
class IsInPlainSight : public Base, public virtual IVision {
public:
    bool SeenBy(Faction faction) const override { return true; }
    // Nothing needs recording when a side gains or loses sight, since `SeenBy` doesn't depend on
    // it.
    void Seen(Faction faction) override {}
    void Unseen(Faction faction) override {}
};

// The parts that towers and ancients share. `Crumbles` has to stay behind `Dies` in this list.
template <class Model>
class Building : public Unit<Model, Stands, TakesBuffs, Dies, Crumbles, Attacks, ShowsState, IsInPlainSight> {
public:
    float GetProjectileStartHeight() const override { return 3; }
};

class TowerController : public Building<TowerModel> {
public:
    Engine::Vec3 GetTargetPosition() const override { return Above(1.35f); }
};
ENGINE_COMPONENT(TowerController);

class AncientController : public Building<AncientModel> {
public:
    Engine::Vec3 GetTargetPosition() const override { return Above(1.5f); }
};
ENGINE_COMPONENT(AncientController);

// Has its own list of parts instead of `Building`, because it turns, casts skills and uses
// `IsSeen`.
class MegaAncientController
    : public Unit<MegaAncientModel, Turns, TakesBuffs, Dies, Crumbles, Attacks, CastsSkills, ShowsState, IsSeen>,
      public virtual IMovement,
      public virtual IProjectileWidth {
public:
    float GetProjectileStartHeight() const override { return 2; }
    float GetProjectileWidth() const override { return 1; }
    /// The place that others aim at: the mega ancient leans forward.
    Engine::Vec3 GetTargetPosition() const override { return Above(2) + GetTransform().GetForward() * 1.75f; }
    // Replaces the silent `Heal` of `Crumbles`: the healing is still dropped, but leaves a line in
    // the log.
    void Heal(IObject* source, float healAmount, int timeStamp) override {
        Engine::Log::Info("MegaAncient Cannot be Healed!");
    }
    // Overrides the answer of `IsSeen`, so both sides see it at all times, as they do the other
    // buildings.
    bool SeenBy(Faction faction) const override { return true; }
};
ENGINE_COMPONENT(MegaAncientController);

// Attacks and takes buffs, but has neither `Dies` nor `Crumbles` among its parts, which matches a
// model without hit points or death time.
class FountainController : public Unit<FountainModel, Stands, TakesBuffs, Attacks, IsSeen> {
public:
    float GetProjectileStartHeight() const override { return 3; }
    /// Nobody can aim at it.
    bool SeenBy(Faction faction) const override { return false; }
};
ENGINE_COMPONENT(FountainController);

}  // namespace Game

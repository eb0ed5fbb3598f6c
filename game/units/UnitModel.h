// Units are put together from parts: a model from what the server tells of many kinds, a controller from what many
// kinds can do. A new kind says only what is its own. This is a whole one:
//
//     // Minion.h, for whoever shows minions
//     class MinionModel : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasForceMove, HasBush,
//                                          HasLevelStatistics, HasVision> {
//     public:
//         MinionId minionId{};
//         ObjectType GetObjectType() const override { return ObjectType::Minion; }
//
//     protected:
//         void OwnFields(StateFields& f) override;
//         float ReadTable(Status key, int level) const override;
//         StatisticRules GetStatisticRules() const override { return UnitRules; }
//     };
//
//     // Minion.cpp
//     void MinionModel::OwnFields(StateFields& f) { f(GAME_FIELD(minion_id), minionId); }
//     float MinionModel::ReadTable(Status key, int level) const { return MinionData::GetFloat(minionId, key, level); }
//
//     class MinionController
//         : public Unit<MinionModel, Walks, IsPushed, TakesBuffs, Dies, IsHurt, Attacks, ShowsState, IsSeen,
//                       UsesBushes> {
//     public:
//         float GetProjectileStartHeight() const override { return 0.5f; }
//         Engine::Vec3 GetTargetPosition() const override { return Above(0.5f); }
//         void Die(int timeStamp, IObject* source) override {     // differs from other units'
//             GetModel().deathTime = timeStamp;
//             Unit::Die(timeStamp, source);
//         }
//     };
//     ENGINE_COMPONENT(MinionController);
//
// Controllers need no header: templates name them, factories take them as `Controller<MinionModel>`, and everybody else
// asks for their abilities. content/game/Controllers.cpp has a row for each template, and
// tests/game/units/UnitKindsTest.cpp one for what the kind keeps and does.
//
// StateFields.h tells how fields are listed, Statistics.h how figures come about, and UnitController.h has the
// abilities. A part that only one kind has is a field of that kind.
#pragma once

#include <map>

#include "game/ObjectState.h"
#include "game/mvc/Model.h"
#include "game/units/Statistics.h"

namespace Game {

/// The parts' fields follow the kind's own, in the order in which the parts are named: statistics, with the buffs, and
/// vision belong at the end.
template <class... Parts>
class UnitModel : public ObjectModel, public Parts... {
protected:
    virtual void OwnFields(StateFields& f) {}

    void Fields(StateFields& f) final {
        ObjectModel::Fields(f);
        OwnFields(f);
        (Parts::Fields(f), ...);
    }
};

class HasState {
public:
    ObservableValue<ObjectState> state;

protected:
    void Fields(StateFields& f);
};

class HasHp {
public:
    ObservableValue<float> currentHp;

protected:
    void Fields(StateFields& f);
};

class HasAttack {
public:
    ObservableValue<float> attackPointProgress;
    ObservableValue<int> attackCooldown;
    /// 0 for none.
    ObservableValue<int> attackTargetId;

protected:
    void Fields(StateFields& f);
};

class HasDeathTime {
public:
    /// In milliseconds of server time.
    ObservableValue<int> deathTime;

protected:
    void Fields(StateFields& f);
};

/// The skills of a unit that casts them.
class HasSkills {
public:
    ObservableValue<int> castingSkillSlot;

protected:
    void Fields(StateFields& f);
};

class HasForceMove {
public:
    ObservableValue<float> forceMoveSpeed;

protected:
    void Fields(StateFields& f);
};

/// The statistics of a unit that grows.
class HasLevelStatistics : public HasStatistics {
public:
    ObservableValue<int> level = 1;

protected:
    void Fields(StateFields& f);
    /// For a kind that lists the level among its own fields, before those whose listeners ask for it.
    virtual bool HasListedLevel() const { return false; }
    int GetTableLevel() const override { return level; }
    std::vector<IObservable<>*> GetTableInputs() override { return {&level}; }
};

/// By which factions the unit is seen, as the server's changes tell it.
class HasSeenBy {
public:
    std::map<Faction, ObservableValue<bool>> seenBy;

    bool IsSeenBy(Faction faction) const {
        const auto flag = seenBy.find(faction);
        return flag != seenBy.end() && flag->second;
    }

protected:
    void Fields(StateFields& f);
};

/// Which factions see a unit, for units whose states tell it, too.
class HasVision : public HasSeenBy {
protected:
    void Fields(StateFields& f);
};

class HasBush {
public:
    ObservableValue<bool> inBush;

protected:
    void Fields(StateFields& f);
};

}  // namespace Game

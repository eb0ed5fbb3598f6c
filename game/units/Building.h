// Buildings: what either side defends, and the mega ancient, which leaves its place to attack.
#pragma once

#include "game/LaneType.h"
#include "game/ids/UnitIds.h"
#include "game/units/UnitModel.h"

namespace Game {

// The common base of towers and ancients. A subclass adds its id, the state field that fills it
// and the table that the id selects.
class BuildingModel : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasStatistics> {
protected:
    StatisticRules GetStatisticRules() const override { return BuildingRules; }
};

class TowerModel : public BuildingModel {
public:
    // Observable because the table values hang on it, while the lane is a plain value that nobody
    // can follow.
    ObservableValue<TowerId> towerId;
    /// The lane that it guards.
    LaneType laneType{};

    ObjectType GetObjectType() const override { return ObjectType::Tower; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    // Names what `ReadTable` depends on besides status and level. If the lookup comes to use
    // another observable, it belongs in this list too. The pointer leads into this model and is
    // valid only as long as the model.
    std::vector<IObservable<>*> GetTableInputs() override { return {&towerId}; }
};

class AncientModel : public BuildingModel {
public:
    ObservableValue<AncientId> ancientId;

    ObjectType GetObjectType() const override { return ObjectType::Ancient; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    std::vector<IObservable<>*> GetTableInputs() override { return {&ancientId}; }
};

// Doesn't derive from `BuildingModel`: it also needs skills and a record of who sees it, and
// follows statistic rules of its own.
class MegaAncientModel
    : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasSkills, HasStatistics, HasSeenBy> {
public:
    ObservableValue<MegaAncientId> megaAncientId;

    ObjectType GetObjectType() const override { return ObjectType::MegaAncient; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    std::vector<IObservable<>*> GetTableInputs() override { return {&megaAncientId}; }
    StatisticRules GetStatisticRules() const override { return MegaAncientRules; }
};

/// A fountain. It shoots at enemies who come near the heroes' base, and nothing hurts it.
class FountainModel : public UnitModel<HasState, HasAttack, HasStatistics, HasSeenBy> {
public:
    ObjectType GetObjectType() const override { return ObjectType::Fountain; }

protected:
    float ReadTable(Status key, int level) const override;
    // Shares the rules of the buildings, though it has no hit points and isn't a `BuildingModel`.
    StatisticRules GetStatisticRules() const override { return BuildingRules; }
};

}  // namespace Game

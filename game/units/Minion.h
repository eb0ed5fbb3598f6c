// Minions: the soldiers that walk the lanes.
#pragma once

#include "game/LaneType.h"
#include "game/ids/UnitIds.h"
#include "game/units/UnitModel.h"

namespace Game {

class MinionModel
    : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasForceMove, HasBush, HasLevelStatistics, HasVision> {
public:
    // A plain value, not an observable: changing it tells no listener, so cached statistics do not
    // follow by themselves.
    MinionId minionId{};
    LaneType laneType{};

    ObjectType GetObjectType() const override { return ObjectType::Minion; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    // Under UnitRules, buffs to max hp do not enter a minion's total.
    StatisticRules GetStatisticRules() const override { return UnitRules; }
};

}  // namespace Game

// Summoned units: what a hero's skill calls onto the map. They act for their owner, and nothing hurts them.
#pragma once

#include "game/ids/UnitIds.h"
#include "game/units/UnitModel.h"

namespace Game {

class SummonedUnitModel : public UnitModel<HasState, HasDeathTime, HasBush, HasLevelStatistics, HasVision> {
public:
    SummonedUnitId summonedUnitId{};
    int ownerId = -1;

    ObjectType GetObjectType() const override { return ObjectType::SummonedUnit; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    StatisticRules GetStatisticRules() const override { return UnitRules; }
};

}  // namespace Game

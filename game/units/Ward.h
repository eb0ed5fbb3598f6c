// Wards: what heroes put up to see an area. They end after a time, or after a few hits.
#pragma once

#include "game/units/UnitModel.h"

namespace Game {

class WardModel : public UnitModel<HasHp, HasBush, HasStatistics, HasVision> {
public:
    /// The server tells it by events alone, and not in states.
    ObservableValue<ObjectState> state;
    /// In milliseconds of server time.
    ObservableValue<int> expireTime;
    /// The hero who put it up.
    int ownerId = 0;

    ObjectType GetObjectType() const override { return ObjectType::Ward; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    StatisticRules GetStatisticRules() const override { return {.ignoresAllBuffs = true}; }
};

/// A ward of the client's own, which lasts for `duration` milliseconds.
std::shared_ptr<WardModel> MakeWardModel(Faction faction, int duration, int ownerId);

}  // namespace Game

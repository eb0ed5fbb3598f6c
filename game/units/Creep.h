// Creeps: the monsters of the jungle camps.
#pragma once

#include "game/CampState.h"
#include "game/ids/UnitIds.h"
#include "game/units/UnitModel.h"

namespace Game {

class CreepModel : public UnitModel<HasState, HasHp, HasAttack, HasForceMove, HasBush, HasLevelStatistics, HasVision> {
public:
    CreepId creepId{};
    ObservableValue<CreepAIState> aiState;
    /// The seconds that it may still stay outside its camp.
    ObservableValue<float> outsideCampTimer;

    ObjectType GetObjectType() const override { return ObjectType::Creep; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    StatisticRules GetStatisticRules() const override { return UnitRules; }
};

}  // namespace Game

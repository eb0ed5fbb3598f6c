// Bosses: the raksasa and the yaksa, the two great monsters of the jungle.
#pragma once

#include "game/CampState.h"
#include "game/ids/UnitIds.h"
#include "game/units/UnitModel.h"

namespace Game {

/// A boss, whose figures grow with its level; no buff changes them.
class BossModel
    : public UnitModel<HasState, HasHp, HasAttack, HasSkills, HasForceMove, HasBush, HasLevelStatistics, HasVision> {
public:
    ObservableValue<SpecialCreepAIState> aiState;
    /// The seconds that it may still stay outside its camp.
    ObservableValue<float> outsideCampTimer;

protected:
    void OwnFields(StateFields& f) override;
    StatisticRules GetStatisticRules() const override { return BossRules; }
};

class RaksasaModel : public BossModel {
public:
    RaksasaId raksasaId{};

    ObjectType GetObjectType() const override { return ObjectType::Raksasa; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
};

class YaksaModel : public BossModel {
public:
    YaksaId yaksaId{};

    ObjectType GetObjectType() const override { return ObjectType::Yaksa; }

protected:
    void OwnFields(StateFields& f) override;
    float ReadTable(Status key, int level) const override;
    StatisticRules GetStatisticRules() const override { return {.hasNoBuffs = true, .growsInDamage = true}; }
};

}  // namespace Game

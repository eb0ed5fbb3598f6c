// What skills, mantras, combos and item passives have in common: each is a battle object of its own that belongs to a
// unit, and what it does is the server's. Some put entities into the world, which come and go one by one.
//
//     for (const SkillEntity& trap : skill.skillEntities) Show(trap.entityID, trap.position);
//     const auto* target = Engine::As<IPosition>(skill.GetTargetUnit());
#pragma once

#include "game/abilities/AbilityEntity.h"
#include "game/mvc/Model.h"

namespace Game {

class IObject;

class AbilityModel : public Model {
public:
    /// The unit's object id.
    int ownerId = 0;

protected:
    void Fields(StateFields& f) override;
    const char* FindFault(const trivanta::game::ObjectNetworkData& data) const override;
};

/// The skills and mantras that units cast.
class CastModel : public AbilityModel {
public:
    ObservableValue<bool> casting;
    // In milliseconds of server time.
    ObservableValue<int> castTimeStamp, cooldownFinishedTimestamp;
    ObservableValue<Engine::Vec2> targetPosition, direction;
    /// The object id of the target, 0 for none. Told only when it differs.
    ObservableValue<int> targetUnitId;
    ObservableValue<float> castPointProgress;
    ObservableValue<int> currentLimitIndex;

    /// The controller of the target. None before that unit is there and once it is gone.
    IObject* GetTargetUnit() const;

protected:
    // Two, since a skill tells times of its own between them: whoever hears of the aim finds all times new.
    void TimeFields(StateFields& f);
    void AimFields(StateFields& f);
};

}  // namespace Game

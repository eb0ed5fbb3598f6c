// Skills: what heroes, bosses and the mega ancient cast, and the passive ones, which work by themselves.
#pragma once

#include "game/abilities/Ability.h"
#include "game/ids/SkillId.h"

namespace trivanta::game {
class SkillEntityChanged;
class SkillEntityState;
}  // namespace trivanta::game

namespace Game {

struct SkillEntity : AbilityEntity {
    int level = 0;
    // Each skill gives these a meaning of its own.
    bool bool0 = false;
    int int0 = 0;
    float float0 = 0;
    Engine::Vec2 vector0, vector1;

    explicit SkillEntity(const trivanta::game::SkillEntityState& state);
    /// Vectors that the state doesn't have stay as they are.
    void SetEntityState(const trivanta::game::SkillEntityState& state);
    explicit operator trivanta::game::SkillEntityState() const;
};

class SkillModel : public CastModel {
public:
    SkillId skillId{};
    ObservableValue<int> level;
    // In milliseconds of server time: a while in which the skill does something special, and the next charge.
    ObservableValue<int> specialStartTimestamp, specialFinishedTimestamp, rechargeFinishedTimestamp;
    /// How often a skill with charges can be cast at once.
    ObservableValue<int> currentChargeAmount = 1;
    std::vector<SkillEntity> skillEntities;

    ObjectType GetObjectType() const override { return ObjectType::Skill; }
    void UpdateSkillEntity(const trivanta::game::SkillEntityChanged& change);

protected:
    void Fields(StateFields& f) override;
};

}  // namespace Game

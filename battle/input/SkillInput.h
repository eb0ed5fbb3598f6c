// `SkillInput`: what the player does with skills, as the server, the ranges on the ground and the minimap want to hear
// it. Aims are on the map, and 1 long at the end of the cast range.
#pragma once

#include "battle/input/AimInput.h"

namespace Game {

class SkillButtonManager;

class SkillInput : public AimInput {
public:
    SkillInput() : AimInput(SkillTargetChanged) {}

    // With the slot first. `sendToServer` is true for skills that charge while their button is held.
    Engine::Event<int, bool> SkillInputPressed, SkillInputCanceled;
    Engine::Event<int, float, float> SkillAutoTargetActivated, SkillInputJoystickMoved;
    // Cast: as it is, in a direction, in a direction at a target, at a target.
    Engine::Event<int> SkillInputReleased;
    Engine::Event<int, float, float> SkillInputDirected;
    Engine::Event<int, float, float, int> SkillInputDirectedTarget;
    Engine::Event<int, int> SkillInputSelected;
    Engine::Event<int> SkillInputReleasedWithAbnormalities;
    Engine::Event<int> SkillLevelUp;

    Engine::Event<> SkillInputCancelEnter, SkillInputCancelExit;
    /// Whom the aim would hit, by its object id; 0 for nobody.
    Engine::Event<int> SkillTargetChanged;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<SkillButtonManager> skillButtonManager;
};

}  // namespace Game

// `SkillInput`: turns what the player does with the skill buttons into events for the server, the ranges on the ground
// and the minimap. Aims are on the map; the length 1 is the full cast range.
#pragma once

#include "battle/input/AimInput.h"

namespace Game {

class SkillButtonManager;

class SkillInput : public AimInput {
public:
    SkillInput() : AimInput(SkillTargetChanged) {}

    // The first argument of each event is the slot. `sendToServer` is true for skills that charge while their button is
    // held.
    Engine::Event<int, bool> SkillInputPressed, SkillInputCanceled;
    Engine::Event<int, float, float> SkillAutoTargetActivated, SkillInputJoystickMoved;
    // The ways to cast: without an aim, in a direction, in a direction at a unit, at a unit.
    Engine::Event<int> SkillInputReleased;
    Engine::Event<int, float, float> SkillInputDirected;
    Engine::Event<int, float, float, int> SkillInputDirectedTarget;
    Engine::Event<int, int> SkillInputSelected;
    Engine::Event<int> SkillInputReleasedWithAbnormalities;
    Engine::Event<int> SkillLevelUp;

    Engine::Event<> SkillInputCancelEnter, SkillInputCancelExit;
    /// The object id of the unit that the aim would hit; 0 for none.
    Engine::Event<int> SkillTargetChanged;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<SkillButtonManager> skillButtonManager;
};

}  // namespace Game

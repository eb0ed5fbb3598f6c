/*
 * Passes on what the skill buttons and the unit targeting report as events of this component.
 * `OnCreated` connects everything once, after the base class has run its own, and needs both
 * references bound. Casts at a target are the exception to plain forwarding: they go through
 * `CastAtTarget`, whose result decides what becomes of the button.
 */
#include "battle/input/SkillInput.h"

#include "battle/input/UnitTargeting.h"
#include "battle/input/buttons/SkillButtonManager.h"

namespace Game {

ENGINE_COMPONENT(SkillInput);

void SkillInput::Fields(Engine::FieldList& f) {
    f("skillButtonManager", skillButtonManager)("unitTargeting", unitTargeting);
}

void SkillInput::OnCreated() {
    AimInput::OnCreated();
    SkillButtonManager& buttons = *skillButtonManager;
    Pass(buttons.Pressed, SkillInputPressed);
    PassAim(buttons.AutoTargetActivated, SkillAutoTargetActivated);
    PassAim(buttons.JoystickMoved, SkillInputJoystickMoved);
    PassAim(buttons.Directed, SkillInputDirected);
    buttons.DirectedTarget.Add(this, [this](int slot, float x, float y, bool isAutoTarget) {
        const bool hits = CastAtTarget(SkillInputDirectedTarget, slot, x, y, isAutoTarget);
        // Without a unit to hit, the slot's button is enabled again. `MantraInput` ignores this
        // result.
        if (!hits) skillButtonManager->EnableCastingSkillButton(slot);
    });
    Pass(buttons.ObjectSelected, SkillInputSelected);
    PassEnd(buttons.Released, SkillInputReleased);
    PassEnd(buttons.ReleasedWithAbnormalities, SkillInputReleasedWithAbnormalities);
    PassEnd(buttons.Canceled, SkillInputCanceled);
    Pass(buttons.CancelEnter, SkillInputCancelEnter);
    Pass(buttons.CancelExit, SkillInputCancelExit);
    Pass(buttons.LevelUpReleased, SkillLevelUp);
    Pass(unitTargeting->SkillTargetChanged, SkillTargetChanged);
}

}  // namespace Game

/*
 * Passes on what the mantra buttons and the unit targeting report as events of this component. The
 * wiring is done once, in `OnCreated`, after the base class has run its own. Both references must
 * be bound by then, because they are dereferenced at once.
 */
#include "battle/input/MantraInput.h"

#include "battle/input/UnitTargeting.h"
#include "battle/input/buttons/MantraButtonManager.h"

namespace Game {

ENGINE_COMPONENT(MantraInput);

void MantraInput::Fields(Engine::FieldList& f) {
    f("mantraButtonManager", mantraButtonManager).Link("unitTargeting", unitTargeting);
}

void MantraInput::OnCreated() {
    AimInput::OnCreated();
    MantraButtonManager& buttons = *mantraButtonManager;
    Pass(buttons.Pressed, Pressed);
    PassAim(buttons.AutoTargetActivated, AutoTargetActivated);
    PassAim(buttons.JoystickMoved, JoystickMoved);
    PassAim(buttons.Directed, Directed);
    // The button gives only a flag for automatic aiming, while `DirectedTarget` carries a unit's
    // id in its place. `CastAtTarget` therefore gets the event itself.
    buttons.DirectedTarget.Add(this, [this](int slot, float x, float y, bool isAutoTarget) {
        CastAtTarget(DirectedTarget, slot, x, y, isAutoTarget);
    });
    Pass(buttons.ObjectSelected, Selected);
    PassEnd(buttons.Released, Released);
    PassEnd(buttons.Canceled, Canceled);
    Pass(buttons.CancelEnter, CancelEnter);
    Pass(buttons.CancelExit, CancelExit);
    Pass(unitTargeting->MantraTargetChanged, MantraTargetChanged);
}

}  // namespace Game

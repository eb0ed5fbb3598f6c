/*
 * Follows one finger from press to release and reports the outcome as events with the slot's
 * index. A mantra aimed by the stick is cast on release, towards the drag, the automatic aim or
 * without any direction. One that targets a unit anywhere is cast through the minimap, so there
 * the release merely frees the finger. The flag isPressed holds the aim open across these paths,
 * and Cancel closes it from wherever it is called.
 */
#include "battle/input/buttons/MantraButton.h"

#include "battle/input/IMinimapSkillControl.h"
#include "battle/views/abilities/MantraView.h"
#include "engine/scene/Scene.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/SkillData.h"
#include "game/targeting/Target.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(MantraButton);

void MantraButton::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>();
    stick.Fields(f);
}

void MantraButton::Initialize(int slot) {
    slotIndex = slot;
    GameApplication::Current()->GetGlobalEventSystem().ActivateMantraEvent.Add(this, [this](int, int mantraObjectId) {
        // The event comes for other mantras too, so the object id is compared.
        if (mantraView && mantraView->GetObjectId() == mantraObjectId) Cancel();
    });
}

void MantraButton::SetMantraView(MantraView* view) {
    // The same view may be set again during an aim; cancelling then would break off the drag.
    if (isPressed && view && view == mantraView.Get() && !IsCoolingDown()) return;  // the player goes on aiming
    mantraView = view;
    Cancel();
}

bool MantraButton::IsCoolingDown() const {
    // Needs a view: callers test mantraView first.
    return GameApplication::Current()->GetCurrentTimeStamp() < mantraView->GetCooldownFinishedTimestamp();
}

bool MantraButton::IsOnMinimap() const { return mantraView->GetTargetingShape() == MantraTargetingShape::GlobalUnit; }

// ---- A press ----

void MantraButton::OnPointerDown(const Engine::PointerEvent& event) {
    // The first finger owns the button until it is lifted; others are ignored.
    if (finger || !isActive || isKsatriyaDeath || isMantraDisabled || !mantraView || IsCoolingDown()) return;
    finger = event.finger;
    isPressed = true;
    if (!IsOnMinimap()) {
        stick.Center();
        stick.Show();
    } else if (auto* minimap = Engine::Scenes::FindFirst<IMinimapSkillControl>()) {
        // Both callbacks may run after the button is gone, so they hold a reference and test it.
        const Engine::Ref<MantraButton> self(this);
        minimap->SelectMinimap([self](Vec2 position) { return self && self->MinimapSelected(position); },
                               [self] {
                                   if (self) self->MinimapCanceled();
                               });
    }
    // Raised before the automatic aim, so that listeners have begun aiming when the direction
    // arrives.
    Pressed.Raise(slotIndex);
    if (IsOnMinimap()) return;
    autoTargetLocation = mantraView->GetTargetScaledRange();
    if (!autoTargetLocation) return;
    // The automatic aim is given for the other side and is turned by half a circle for TeamB:
    // (0.3, 0.5) becomes (-0.3, -0.5).
    if (mantraView->GetFaction() == Faction::TeamB) *autoTargetLocation *= -1;
    AutoTargetActivated.Raise(slotIndex, autoTargetLocation->x, autoTargetLocation->y);
}

void MantraButton::OnDragged(const Engine::PointerEvent& event) {
    if (finger != event.finger || !isPressed || IsOnMinimap()) return;
    // From the first drag on, the stick replaces the automatic aim, even if it returns to the
    // centre.
    isDirected = true;
    stick.MoveTo(event.position);
    const Vec2 aim = stick.GetAim();
    JoystickMoved.Raise(slotIndex, aim.x, aim.y);
}

void MantraButton::OnPointerUp(const Engine::PointerEvent& event) {
    if (finger != event.finger) return;
    // Freed before any return, or a press that was cancelled meanwhile would block the button for
    // good.
    finger.reset();
    if (!isPressed || !mantraView) return;
    if (isInCancelButton || event.cancelled || IsCoolingDown()) {  // cast while there was no connection
        Cancel();
    } else if (!IsOnMinimap()) {  // otherwise the minimap casts it
        Cast();
    }
}

void MantraButton::Cast() {
    if (isDirected || autoTargetLocation) {
        const Vec2 aim = isDirected ? stick.GetAim() : *autoTargetLocation;
        // The last argument is true when the aim is the automatic one.
        Directed.Raise(slotIndex, aim.x, aim.y, !isDirected);
    } else {
        Released.Raise(slotIndex);
    }
    isPressed = false;
    ResetJoystick();
}

// ---- The end of a press ----

void MantraButton::ResetJoystick() {
    isDirected = false;
    stick.Center();
    stick.Hide();
}

void MantraButton::Cancel() {
    // Must come while isPressed is still set, as SetCancelState does nothing without a press, and
    // the stick would stay red.
    SetCancelState(false);
    ResetJoystick();
    // Whoever hears it ends all aiming, also that of another button.
    if (std::exchange(isPressed, false)) Canceled.Raise(slotIndex);
}

void MantraButton::SetCancelState(bool isCancel) {
    if (!isPressed) return;
    isInCancelButton = isCancel;
    stick.SetRed(isCancel);
}

void MantraButton::DeactivateInput() {
    isActive = false;
    ResetJoystick();
}

void MantraButton::CheckKsatriyaDeadState(bool isDeath) {
    isKsatriyaDeath = isDeath;
    if (isDeath) Cancel();
}

void MantraButton::CheckKsatriyaDisableMantra(bool isDisable) {
    isMantraDisabled = isDisable;
    if (isDisable) Cancel();
}

bool MantraButton::MinimapSelected(Vec2 position) {
    if (!mantraView) return false;
    const auto filter = MantraData::GetEnum<ObjectFilterFlag>(mantraView->GetMantraId(), MantraParameter::TargetFilter);
    const auto range = static_cast<float>(mantraView->GetCastRange());
    // Looks for the unit nearest to the chosen place, within the cast range of that place, among
    // those the mantra's filter allows.
    const auto* unit = Target::GetNearest<IPosition>(position, range, mantraView->GetFaction(), filter, true);
    if (!unit) return false;
    // Ends the press before the event, so that a Cancel that follows from the cast doesn't raise
    // Canceled.
    isPressed = false;
    ResetJoystick();
    ObjectSelected.Raise(slotIndex, unit->GetObjectId());
    return true;
}

}  // namespace Game

/*
 * Turns one finger's touches into a direction for the hero. A touch sets the base and perhaps a
 * dead zone, drags move the knob, and both report through `UpdateJoystickPosition`, which raises
 * `JoystickMoved` and turns the hero. Letting go and deactivating both end in `ResetJoystick`,
 * which reports a zero way.
 */
#include "battle/input/MovementJoystick.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(MovementJoystick);

namespace {

/// The place of a touch on the canvas, from its lower left corner.
Vec2 ToCanvas(const Vec2& pixel) { return pixel * Canvas::GetUnitsPerPixel(); }

/// Whether a touch there moves the stick under the finger.
bool IsNearStick(const Vec2& place) { return place.x >= 96 && place.x <= 480 && place.y >= 108 && place.y <= 432; }

}  // namespace

void MovementJoystick::Fields(FieldList& f) {
    f.Beside<Image>();
    f("joystickParent", joystickParent)("joystickFront", joystickFront).Optional("joystickArrow", joystickArrow);
}

void MovementJoystick::OnCreated() {
    joystickDefaultPosition = joystickParent->GetAnchoredPosition();
    if (joystickArrow) joystickArrow->GetObject().SetActive(false);
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &MovementJoystick::OnPlayerKsatriyaChanged);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void MovementJoystick::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Without a hero the side is neutral, which `UpdateJoystickPosition` treats like team B.
    playerFaction = view ? view->GetFaction() : Faction::Neutral;
}

void MovementJoystick::DeactivateInput() {
    isActive = false;
    // The reset reports a zero way, so the hero isn't left walking. It also forgets the finger, so
    // after `ActivateInput` a new touch is needed.
    ResetJoystick();
}

void MovementJoystick::OnPointerDown(const PointerEvent& event) {
    if (!isActive || finger) return;
    finger = event.finger;
    const Vec2 place = ToCanvas(event.position);
    if (IsNearStick(place)) {
        // Nothing is reported yet: the base is now under the finger, so there is no direction
        // until a drag leaves the dead zone.
        inDeadZone = true;
        joystickParent->SetAnchoredPosition(place);
    } else {
        // The knob goes under the finger, and the base as far behind it as the knob can move.
        const Vec2 way = place - joystickDefaultPosition, direction = Normalize(way);
        Turn(way);
        joystickParent->SetAnchoredPosition(place - direction * MaxJoystickDistance);
        joystickFront->SetAnchoredPosition(direction * MaxJoystickDistance);
        UpdateJoystickPosition(way);
        JoystickBeginUse.Raise();
    }
    JoystickBeginDrag.Raise();
}

void MovementJoystick::OnDragged(const PointerEvent& event) {
    // An empty `finger` equals no number, so drags without an accepted touch end here, too.
    if (!isActive || finger != event.finger) return;
    const Vec2 way = ToCanvas(event.position) - joystickParent->GetAnchoredPosition();
    // Only the knob is held to 124.8 units. The way passed on below keeps its length: a finger 200
    // units off reports 200.
    joystickFront->SetAnchoredPosition(Normalize(way) * std::min(Length(way), MaxJoystickDistance));
    if (inDeadZone && Length(way) < DeadZoneDistance) return;
    // Once left, the dead zone stays off until the next touch, so small movements near the middle
    // still steer.
    inDeadZone = false;
    Turn(way);
    UpdateJoystickPosition(way);
}

void MovementJoystick::OnPointerUp(const PointerEvent& event) {
    if (finger == event.finger) ResetJoystick();
}

void MovementJoystick::ResetJoystick() {
    finger.reset();
    inDeadZone = false;
    if (joystickArrow) joystickArrow->GetObject().SetActive(false);
    joystickFront->SetLocalRotation({});
    joystickParent->SetAnchoredPosition(joystickDefaultPosition);
    joystickFront->SetAnchoredPosition({0, 0});
    UpdateJoystickPosition({0, 0});
}

void MovementJoystick::UpdateJoystickPosition(Vec2 deltaPos) {
    joystickPosition = deltaPos;
    // Team A's map lies as on the screen; for others it is turned by half a circle, so (30, 40)
    // becomes (-30, -40).
    const Vec2 onMap = playerFaction == Faction::TeamA ? deltaPos : deltaPos * -1;
    JoystickMoved.Raise(onMap.x, onMap.y);
    // The hero turns at once, before the server has answered.
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // A zero way has no direction, so standing still leaves the last yaw as it is.
    if (hero && deltaPos != Vec2{0, 0}) hero->extrapolateMoveInput = YawOf(onMap);
}

void MovementJoystick::Turn(Vec2 way) {
    const Quat rotation = FromEuler({0, 0, -YawOf(way)});
    joystickFront->SetLocalRotation(rotation);
    if (!joystickArrow) return;
    joystickArrow->GetObject().SetActive(true);
    joystickArrow->SetLocalRotation(rotation);
}

}  // namespace Game

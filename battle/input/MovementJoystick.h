// `MovementJoystick`: the stick in the lower left, by which the player steers the own hero.
//
// A touch near its resting place moves the stick under the finger; the hero goes once the finger has left a small dead
// zone. A touch elsewhere pulls the stick towards the finger, and the hero goes at once.
//
// The base is anchored to the canvas's lower left corner, as is the object itself: its rectangle is what can be
// touched.
#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/ui/Pointer.h"
#include "game/Faction.h"

namespace Game {

class KsatriyaView;

class MovementJoystick : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;
    static constexpr float DeadZoneDistance = 19.2f;
    /// How far the knob goes, in units of the canvas.
    static constexpr float MaxJoystickDistance = 124.8f;

    /// The way from the stick's base to the finger, turned to the map, in units of the canvas. 0 to stand still.
    Engine::Event<float, float> JoystickMoved;
    /// A touch steers at once. Nobody listens to these two yet.
    Engine::Event<> JoystickBeginUse;
    Engine::Event<> JoystickBeginDrag;

    /// The last way as the player sees it, not turned for team B. 0 while nobody steers.
    Engine::Vec2 GetJoystickPosition() const { return joystickPosition; }

    void ActivateInput() { isActive = true; }
    void DeactivateInput();
    void ResetJoystick();
    void UpdateJoystickPosition(Engine::Vec2 deltaPos);

    void OnCreated() override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    /// Points the knob and the arrow in that direction.
    void Turn(Engine::Vec2 way);

    Engine::Ref<Engine::RectTransform> joystickParent, joystickFront, joystickArrow;
    Engine::Vec2 joystickDefaultPosition, joystickPosition;
    Faction playerFaction = Faction::Neutral;
    /// The finger that holds the stick; other fingers are ignored.
    std::optional<int> finger;
    bool isActive = true;
    bool inDeadZone = false;
};

}  // namespace Game

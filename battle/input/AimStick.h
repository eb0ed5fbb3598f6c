// `AimStick`: the small stick on a button, by which the player aims a skill or a mantra. It is seen while aiming.
//
//     AimStick stick;                                           // a field: stick.Fields(f)
//     stick.MoveTo(event.position);
//     JoystickMoved.Raise(stick.GetAim());                      // each of x and y from -1 to 1
#pragma once

#include "engine/ui/Image.h"

namespace Game {

class AimStick {
public:
    /// How far the knob goes, in units of the canvas.
    static constexpr float MaxJoystickDistance = 124.8f;

    void Show() { joystickParent->GetObject().SetActive(true); }
    void Hide() { joystickParent->GetObject().SetActive(false); }
    void Center();
    /// Moves the knob towards a finger at that pixel, as far as it can go.
    void MoveTo(const Engine::Vec2& pixel);
    /// The aim as the player sees it; 1 is the full range.
    Engine::Vec2 GetAim() const;
    /// Turns the stick red while the finger is where it would cancel the cast.
    void SetRed(bool on);

    void Fields(Engine::FieldList& f);

private:
    Engine::Ref<Engine::RectTransform> joystickParent, joystickFront;
    Engine::Ref<Engine::Image> joystickParentSprite, joystickFrontSprite;
    Engine::SpriteRef joystickParentSpriteBlue, joystickFrontSpriteBlue;
    Engine::SpriteRef joystickParentSpriteRed, joystickFrontSpriteRed;
    Engine::Vec2 joystickPosition;
};

}  // namespace Game

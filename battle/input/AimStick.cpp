/*
 * Keeps the knob's place in canvas units as the one state from which the aim is read. `MoveTo` and
 * `Center` write it and move the picture along, and `GetAim` scales it to the range of a cast.
 */
#include "battle/input/AimStick.h"

#include "engine/ui/Canvas.h"

namespace Game {

using Engine::Vec2;

void AimStick::Fields(Engine::FieldList& f) {
    f("joystickParent", joystickParent)("joystickFront", joystickFront);
    f("joystickParentSprite", joystickParentSprite)("joystickFrontSprite", joystickFrontSprite);
    f.Optional("joystickParentSpriteBlue", joystickParentSpriteBlue);
    f.Optional("joystickFrontSpriteBlue", joystickFrontSpriteBlue);
    f.Optional("joystickParentSpriteRed", joystickParentSpriteRed);
    f.Optional("joystickFrontSpriteRed", joystickFrontSpriteRed);
}

void AimStick::Center() {
    joystickPosition = {0, 0};
    joystickFront->SetAnchoredPosition(joystickPosition);
}

void AimStick::MoveTo(const Vec2& pixel) {
    const Vec2 center = RectToScreen(*joystickParent, joystickParent->GetRect().Center());
    // Pixels become canvas units first, since the limit below is given in those.
    const Vec2 way = (pixel - center) * Engine::Canvas::GetUnitsPerPixel();
    // A way of (300, 400) has length 500 and is cut to 124.8, which puts the knob at (74.88,
    // 99.84).
    joystickPosition = Normalize(way) * std::min(Length(way), MaxJoystickDistance);
    joystickFront->SetAnchoredPosition(joystickPosition);
}

Vec2 AimStick::GetAim() const {
    constexpr float joystickMaxDistance = 124;  // a little less than the knob's way, so its end is the full range
    // The clamp is needed because a knob at its end gives 124.8 / 124, a little over 1.
    const auto part = [](float way) { return std::clamp(way / joystickMaxDistance, -1.0f, 1.0f); };
    return {part(joystickPosition.x), part(joystickPosition.y)};
}

void AimStick::SetRed(bool on) {
    joystickParentSprite->SetSprite(on ? joystickParentSpriteRed : joystickParentSpriteBlue);
    joystickFrontSprite->SetSprite(on ? joystickFrontSpriteRed : joystickFrontSpriteBlue);
}

}  // namespace Game

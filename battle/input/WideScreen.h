// Moves the controls on the right further in on wide screens, so that thumbs reach them.
//
//     ShiftOnWideScreen(GetObject());                           // once, when they are made
#pragma once

#include "engine/core/App.h"
#include "engine/scene/RectTransform.h"

namespace Game {

inline constexpr float WideScreenShift = -120;

/// Whether the screen is at least twice as wide as high, rounded down.
inline bool IsWideScreen() {
    const Engine::AppOptions& screen = Engine::App::Current().GetOptions();
    return screen.width / screen.height >= 2;
}

inline void ShiftOnWideScreen(Engine::SceneObject& controls) {
    Engine::RectTransform& place = *controls.GetRect();
    if (IsWideScreen()) place.SetAnchoredPosition(place.GetAnchoredPosition() + Engine::Vec2{WideScreenShift, 0});
}

}  // namespace Game

// On wide screens the controls on the right stand further in, where thumbs reach them.
//
//     ShiftOnWideScreen(GetObject());                           // once, when they are made
#pragma once

#include "engine/core/App.h"
#include "engine/scene/RectTransform.h"

namespace Game {

inline constexpr float WideScreenShift = -120;

/// At least twice as wide as high, in whole numbers.
inline bool IsWideScreen() {
    const Engine::AppOptions& screen = Engine::App::Current().GetOptions();
    return screen.width / screen.height >= 2;
}

inline void ShiftOnWideScreen(Engine::SceneObject& controls) {
    Engine::RectTransform& place = *controls.GetRect();
    if (IsWideScreen()) place.SetAnchoredPosition(place.GetAnchoredPosition() + Engine::Vec2{WideScreenShift, 0});
}

}  // namespace Game

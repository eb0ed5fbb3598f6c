/*
 * Measures a drag from where the finger went down.
 */
#include "battle/input/CameraInput.h"

#include "engine/core/App.h"

namespace Game {

ENGINE_COMPONENT(CameraInput);

void CameraInput::OnPointerDown(const Engine::PointerEvent& event) {
    active = true;
    startTouch = event.position;
}

void CameraInput::OnDragged(const Engine::PointerEvent& event) {
    // Both axes are divided by the height, so 540 pixels on a screen 1080 high give 0.5 either
    // way.
    Dragged.Raise((event.position - startTouch) / Engine::App::Current().GetScreenSize().y);
}

void CameraInput::OnPointerUp(const Engine::PointerEvent&) {
    active = false;
    Ended.Raise();
}

}  // namespace Game

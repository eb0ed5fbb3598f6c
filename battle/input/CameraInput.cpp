#include "battle/input/CameraInput.h"

#include "engine/core/App.h"

namespace Game {

ENGINE_COMPONENT(CameraInput);

void CameraInput::OnPointerDown(const Engine::PointerEvent& event) {
    active = true;
    startTouch = event.position;
}

void CameraInput::OnDragged(const Engine::PointerEvent& event) {
    const auto height = static_cast<float>(Engine::App::Current().GetOptions().height);
    Dragged.Raise((event.position - startTouch) / height);
}

void CameraInput::OnPointerUp(const Engine::PointerEvent&) {
    active = false;
    Ended.Raise();
}

}  // namespace Game

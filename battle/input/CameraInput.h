// `CameraInput`: a part of the screen by which the player drags the camera away from the hero, to look around.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace Game {

class CameraInput : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// The way from where the finger went down, as a part of the screen's height.
    Engine::Event<Engine::Vec2> Dragged;
    Engine::Event<> Ended;

    bool IsInUse() const { return active; }

    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }

private:
    Engine::Vec2 startTouch;
    bool active = false;
};

}  // namespace Game

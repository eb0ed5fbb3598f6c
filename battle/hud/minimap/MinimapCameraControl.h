// `MinimapCameraControl`: a finger on the minimap looks at the battle there, as far as the map's picture goes. The
// enlarged map is for other things.
#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/ui/Pointer.h"

namespace Game {

class Minimap;

class MinimapCameraControl : public Engine::Component {
public:
    /// The place in the battle.
    Engine::Event<Engine::Vec2> Dragged;
    /// Raised twice when a finger slides off the map and is lifted there.
    Engine::Event<> Ended;

    void OnCreated() override { ShowPointer(false); }
    void OnPointerDown(const Engine::PointerEvent& event) override { SendDrag(event); }
    void OnDragged(const Engine::PointerEvent& event) override { SendDrag(event); }
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExited(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    void SendDrag(const Engine::PointerEvent& event);
    void ShowPointer(bool on) { minimapDragPointer->GetObject().SetActive(on); }

    Engine::Ref<Minimap> minimap;
    Engine::Ref<Engine::RectTransform> minimapDragPointer;
    /// A finger has moved the camera and still lies on the screen.
    bool looksAround = false;
};

}  // namespace Game

// `CancelButton`: cancels the cast when a finger that aims is lifted over it.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace Game {

class CancelButton : public Engine::Component {
public:
    Engine::Event<> ButtonEnter, ButtonExit;

    void OnPointerEntered(const Engine::PointerEvent& event) override { ButtonEnter.Raise(); }
    void OnPointerExited(const Engine::PointerEvent& event) override { ButtonExit.Raise(); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }
};

}  // namespace Game

// `CancelButton`: a finger that carries an aim here and is lifted casts nothing.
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

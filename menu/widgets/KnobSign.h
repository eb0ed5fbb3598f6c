// `KnobSign`: a tick or a cross on a switch's knob. Some switches have their knob on the left when they are on, others on
// the right, so its side alone would mislead.
//
//     sign = &KnobSign::AddTo(knob);                            // in PlaceParts; artists' switches need none
//     if (sign) sign->Show(isOn);
#pragma once

#include "engine/ui/Image.h"

namespace Menu {

class KnobSign : public Engine::Component {
public:
    static KnobSign& AddTo(Engine::SceneObject& knob);
    void Show(bool isOn);

    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }
};

}  // namespace Menu

// How buttons, switches and tabs of plain templates show their state: by the shade of their image.
#pragma once

#include "engine/ui/Image.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"
#include "foundation/ToggleButton.h"

namespace Foundation {

class PlainView : public Engine::Component, public IButtonView, public IToggleButtonView, public ITabButtonView {
public:
    void SetView(bool active, bool pressed) override { Shade(!active ? 0.45f : pressed ? 0.75f : 1); }
    void SetView(bool value) override { Shade(value ? 1 : 0.45f); }
    void SetView(bool selected, bool active, bool pressed) override {
        Shade(selected ? 1 : !active ? 0.3f : pressed ? 0.75f : 0.55f);
    }

private:
    void Shade(float light);
    std::optional<Engine::Color> color;  // the image's own
};

}  // namespace Foundation

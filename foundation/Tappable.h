// `Tappable`: a row or tile that is chosen by a touch. A finger that dragged the list, or left the row, chooses
// nothing.
//
//     row->Tapped.Add(this, [this, id] { Select(id); });        // a row derives from Tappable, or has one beside it
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace Foundation {

class Tappable : public Engine::Component {
public:
    Engine::Event<> Tapped;
    /// Raised when the row is pressed and when it is let go: for tiles that show something while they are held.
    Engine::Event<bool> Held;

    void OnPointerDown(const Engine::PointerEvent&) override { SetHeld(true); }
    void OnPointerExited(const Engine::PointerEvent&) override { SetHeld(false); }
    void OnPointerUp(const Engine::PointerEvent& event) override {
        const bool wasHeld = held;
        SetHeld(false);
        if (wasHeld && !event.dragging) Tapped.Raise();
    }
    /// A hidden row isn't told that the finger has gone. An override calls this, too.
    void OnDisabled() override { SetHeld(false); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }

private:
    void SetHeld(bool on) {
        if (held == on) return;
        held = on;
        Held.Raise(on);
    }
    bool held = false;
};

}  // namespace Foundation

// What components hear of fingers through their pointer hooks (see Component.h).
//
// A press goes to the topmost widget that takes touches, and from there up to the first object with a component that
// overrides the hook; all such components on it get it. That object keeps the finger: it gets the release, wherever the
// finger is by then. Drags belong to the first object upwards that takes drags, which may be another one: a row's list.
// Entering and leaving concern every object under the finger, also while another one holds the press: a finger on a
// row's button is still on the row. On a release the order is: up, the drag's end, then exits.
#pragma once

#include "engine/core/Maths.h"

namespace Engine {

struct PointerEvent {
    /// 0 for the first finger on the screen.
    int finger = 0;
    /// In pixels, from the screen's lower left corner.
    Vec2 position;
    Vec2 pressPosition;
    /// How far the finger has moved since its last event.
    Vec2 delta;
    /// The finger drags something, a list perhaps. Still true in the release that ends the drag: that is no tap.
    bool dragging = false;
    /// Something else has taken the screen, a call perhaps: this release is no tap, and casts nothing that was aimed.
    bool cancelled = false;
};

}  // namespace Engine

// Fingers and keys. The window and the test driver post what happens; it takes effect in the next frame, in order.
//
//     if (Input::WentDown(Key::Space)) Jump();
//     if (Input::PointerWentDown()) CloseTooltip();      // anywhere on the screen
//
// Widgets hear of fingers through their pointer hooks (see Pointer.h); what is asked here is the whole device's.
#pragma once

#include <span>
#include <string>

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Engine {

/// The phone's Back key is `Escape`: see BackKey.h. The keys from `Space` on write something.
ENGINE_ENUM(Key, std::uint8_t, Escape, Return, Backspace, Delete, Left, Right, Up, Down, Home, End, Space, Digit0,
            Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, A, B, C, D, E, F, G, H, I, J, K, L,
            M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6,
            Keypad7, Keypad8, Keypad9);

/// A finger on the screen.
struct Touch {
    int finger;
    Vec2 position;
    /// How far the finger has moved in this frame.
    Vec2 delta;
};

struct InputEvent {
    enum class Kind : std::uint8_t {
        Press,
        Move,
        Release,
        Cancel,  // something else has taken the screen, a call perhaps: all fingers are let go, and none has tapped
        KeyDown,
        KeyUp,
        Text,
    };
    Kind kind;
    int finger = 0;  // any number, the same from press to release
    Vec2 position;   // in pixels from the screen's lower left corner
    Key key{};
    std::string text;
};

namespace Input {

void Post(InputEvent event);

/// When a finger or a key went down last, on the real clock. 0: not yet.
double GetLastPress();

// ---- This frame ----
/// A key that a focused text field used for itself doesn't count.
bool WentDown(Key key);
bool WentUp(Key key);
bool IsDown(Key key);

// The pointer is the first finger on the screen.
/// Where the pointer is, or was last. A mouse has a place without being pressed.
Vec2 GetPointerPosition();
bool PointerWentDown();
bool PointerWentUp();
bool IsPointerDown();
/// All fingers on the screen, in the order in which they came.
std::span<const Touch> GetTouches();

}  // namespace Input
}  // namespace Engine

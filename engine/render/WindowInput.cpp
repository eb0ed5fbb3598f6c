/*
 * Translates SDL's events into `Input`'s: `PostInput` sorts them by type, brings positions to the
 * screen's scale and posts touches, keys and text. Mouse and fingers share the numbers that
 * `FindFinger` keeps from press to release, so events must come in the order in which they
 * happened. The wheel goes another way: it moves a list directly and posts nothing.
 */
#include "engine/render/WindowInput.h"

#include "engine/core/App.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Input.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Seen.h"

namespace Engine {

namespace {

using Kind = InputEvent::Kind;

// What `FindKey` can't compute. The keypad's 0 stands here because SDL counts it after 9, not
// before 1.
constexpr std::pair<SDL_Keycode, Key> Keys[] = {
    {SDLK_ESCAPE, Key::Escape},   {SDLK_AC_BACK, Key::Escape},      {SDLK_RETURN, Key::Return},
    {SDLK_KP_ENTER, Key::Return}, {SDLK_BACKSPACE, Key::Backspace}, {SDLK_DELETE, Key::Delete},
    {SDLK_LEFT, Key::Left},       {SDLK_RIGHT, Key::Right},         {SDLK_UP, Key::Up},
    {SDLK_DOWN, Key::Down},       {SDLK_HOME, Key::Home},           {SDLK_END, Key::End},
    {SDLK_SPACE, Key::Space},     {SDLK_KP_0, Key::Keypad0},
};

std::optional<Key> FindKey(SDL_Keycode code) {
    // Relies on `Key` having its letters and digits in SDL's order without gaps: SDLK_c becomes A
    // + 2.
    if (code >= SDLK_a && code <= SDLK_z) return Key(int(Key::A) + code - SDLK_a);
    if (code >= SDLK_0 && code <= SDLK_9) return Key(int(Key::Digit0) + code - SDLK_0);
    if (code >= SDLK_KP_1 && code <= SDLK_KP_9) return Key(int(Key::Keypad1) + code - SDLK_KP_1);
    const auto* found = std::ranges::find(Keys, code, [](const auto& row) { return row.first; });
    return found == std::end(Keys) ? std::nullopt : std::optional(found->second);
}

/// From fractions of the window's size, counted downwards.
Vec2 ToScreen(float x, float y) { return Vec2{x, 1 - y} * App::Current().GetScreenSize(); }

Vec2 FromMouse(std::uint32_t windowId, int x, int y) {
    int width = 0, height = 0;
    SDL_GetWindowSize(SDL_GetWindowFromID(windowId), &width, &height);
    // Mouse positions and this size are both in window units, so high DPI cancels out: 300 of 1200
    // is 0.25. The divisor is at least 1, for a size that is zero or unknown.
    return ToScreen(static_cast<float>(x) / static_cast<float>(std::max(width, 1)),
                    static_cast<float>(y) / static_cast<float>(std::max(height, 1)));
}

/// The mouse and the fingers of a touch screen get the lowest number that is free.
int FindFinger(SDL_FingerID id, Kind kind) {
    // Kept between calls and sorted by number, which the search for a free one needs.
    static std::map<int, SDL_FingerID> down;
    int lowestFree = 0;
    for (const auto& [number, known] : down) {
        if (known == id) {
            // Copied first, because `number` refers into the entry that is erased.
            const int finger = number;
            if (kind == Kind::Release) down.erase(number);
            return finger;
        }
        // Stops at the first gap: with 0 and 2 down it stays at 1, which the next press gets.
        if (number == lowestFree) ++lowestFree;
    }
    if (kind != Kind::Press) return -1;
    down[lowestFree] = id;
    return lowestFree;
}

void PostTouch(Kind kind, SDL_FingerID id, Vec2 position) {
    const int finger = FindFinger(id, kind);
    // A mouse that isn't pressed points without touching.
    if (finger >= 0 || kind == Kind::Move) Input::Post({.kind = kind, .finger = finger, .position = position});
}

/// Moves the list under the mouse.
void Scroll(Vec2 pixel, float notches) {
    constexpr float UnitsPerNotch = 120;
    const SceneObject* touched = FindTouched(pixel);
    auto* list = touched ? touched->FindAbove<ScrollRect>() : nullptr;
    if (!list || !list->GetContent()) return;
    const int axis = list->IsVertical() ? 1 : 0;
    // The part of the content that the viewport can't show. It must be positive, as the step is
    // divided by it.
    const float hidden = Along(list->GetContent()->GetSize() - list->GetViewport()->GetSize(), axis);
    if (hidden <= 0) return;
    // Positions run from 0 to 1 over the hidden part: one notch with 600 units hidden moves by
    // 0.2.
    const float step = notches * UnitsPerNotch / hidden;
    if (axis == 1) {
        list->SetVerticalPosition(std::clamp(list->GetVerticalPosition() + step, 0.0f, 1.0f));
    } else {
        list->SetHorizontalPosition(std::clamp(list->GetHorizontalPosition() - step, 0.0f, 1.0f));
    }
}

bool IsPaste(const SDL_Keysym& key) { return key.sym == SDLK_v && (key.mod & (KMOD_CTRL | KMOD_GUI)) != 0; }

void PostKey(Kind kind, SDL_Keycode code) {
    if (const auto key = FindKey(code)) Input::Post({.kind = kind, .key = *key});
}

}  // namespace

void PostInput(const SDL_Event& event) {
    constexpr SDL_FingerID Mouse = -1;
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            const SDL_MouseButtonEvent& button = event.button;
            // SDL also reports touches as a mouse. They are skipped here, since the finger events
            // bring them already and each would count twice.
            if (button.which == SDL_TOUCH_MOUSEID || button.button != SDL_BUTTON_LEFT) break;
            const Kind kind = event.type == SDL_MOUSEBUTTONDOWN ? Kind::Press : Kind::Release;
            PostTouch(kind, Mouse, FromMouse(button.windowID, button.x, button.y));
            break;
        }
        case SDL_MOUSEMOTION: {
            const SDL_MouseMotionEvent& motion = event.motion;
            if (motion.which == SDL_TOUCH_MOUSEID) break;
            PostTouch(Kind::Move, Mouse, FromMouse(motion.windowID, motion.x, motion.y));
            break;
        }
        case SDL_MOUSEWHEEL: {
            const SDL_MouseWheelEvent& wheel = event.wheel;
            Scroll(FromMouse(wheel.windowID, wheel.mouseX, wheel.mouseY), wheel.preciseY);
            break;
        }
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP: {
            const Kind kind = event.type == SDL_FINGERDOWN ? Kind::Press
                              : event.type == SDL_FINGERUP ? Kind::Release
                                                           : Kind::Move;
            // SDL gives fingers as fractions of the window, so no size is needed.
            PostTouch(kind, event.tfinger.fingerId, ToScreen(event.tfinger.x, event.tfinger.y));
            break;
        }
        case SDL_KEYDOWN:
            // A held key repeats as SDL_KEYDOWN, and each repeat is posted.
            PostKey(Kind::KeyDown, event.key.keysym.sym);
            if (IsPaste(event.key.keysym)) {
                // The clipboard arrives as if typed, after the key itself.
                Input::Post({.kind = Kind::Text, .text = Device::Current().handset.GetClipboard()});
            }
            break;
        case SDL_KEYUP:
            PostKey(Kind::KeyUp, event.key.keysym.sym);
            break;
        case SDL_TEXTINPUT:
            Input::Post({.kind = Kind::Text, .text = event.text.text});
            break;
        default:
            break;
    }
}

}  // namespace Engine

// `TouchDriver`: a player's fingers and keyboard for tests and for the headless script. Its input takes the same way as
// that of a real screen. Each step plays one frame.
//
//     TouchDriver touch;
//     touch.Tap(shop->buyButton);                       // in its middle, as a player would
//     touch.Drag(list, {0, 300});                       // press, move, release
//     touch.Press(skillButton, 1);                      // a second finger
//     touch.Move({900, 500}, 1);
//     touch.Release(1);
//     touch.TypeInto(nameField, "Arjuna");
//
// What a player couldn't touch throws `Untouchable`, which says why: covered (by what), inactive, switched off.
#pragma once

#include <map>
#include <optional>
#include <stdexcept>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/ui/Input.h"

namespace Engine {

class Untouchable : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class TouchDriver {
public:
    /// A pixel of the screen, from its lower left corner, or an object.
    class Target {
    public:
        Target(const Vec2& pixel) : pixel(pixel) {}
        Target(float x, float y) : pixel(Vec2{x, y}) {}
        Target(const Owner& object) : object(&object) {}
        template <class T>
        Target(const Ref<T>& ref) : object(As<const Owner>(ref.Get())) {}

    private:
        friend TouchDriver;
        /// Where to touch it: for a press, or for a drag.
        Vec2 Find(bool forDrag) const;

        std::optional<Vec2> pixel;
        const Owner* object = nullptr;  // a scene object or a component
    };

    void Press(const Target& target, int finger = 0) { Put(target.Find(false), finger); }
    void Move(const Vec2& pixel, int finger = 0);
    void Release(int finger = 0);

    void Tap(const Target& target);
    /// Drags from there, so many pixels to the right and up.
    void Drag(const Target& from, const Vec2& way, int finger = 0);

    /// Types into the focused field.
    void Type(std::string_view text);
    /// Taps a field and replaces its text. The field keeps the focus.
    void TypeInto(const Target& field, std::string_view text);
    void Press(Key key);

private:
    void Put(const Vec2& pixel, int finger);
    void Step(InputEvent event);

    std::map<int, Vec2> fingers;
};

}  // namespace Engine

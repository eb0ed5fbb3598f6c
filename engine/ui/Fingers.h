// Follows each finger from its press to its release, and tells the components concerned (see Pointer.h for the rules).
#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/Pointer.h"

namespace Engine {

/// A list, or whatever else is dragged by what stands in it.
class IDragged {
public:
    virtual ~IDragged() = default;
    /// Whether it takes drags of that direction, or leaves them to those above it.
    virtual bool WantsDrag(const Vec2& way) const = 0;
    /// Is it still on the move? A press stops it then, and isn't meant for what passes under the finger.
    virtual bool IsGliding() const = 0;
};

class Fingers {
public:
    /// The first object upwards from a touched one that hears of such events, or none.
    static Ref<SceneObject> FindTaker(SceneObject& touched, Hook hook);

    /// How far a finger may stray before it drags, in units of the canvas: a millimetre on a phone. Nobody taps without
    /// straying a little.
    static constexpr float DragThreshold = 16;

    void Press(int id, const Vec2& position);
    void Move(int id, const Vec2& position);
    void Release(int id, const Vec2& position);
    /// Finds anew what is under each finger: widgets may have moved under one that rests.
    void Refresh();
    /// Lets all fingers go without a tap, when something else has taken the screen.
    void Cancel();

private:
    using Objects = std::vector<Ref<SceneObject>>;
    struct Finger {
        PointerEvent event;
        // The object that was pressed, and the one where the finger is now, each followed by all above it.
        Objects grasped, under;
        Ref<SceneObject> pressed, dragged;
    };

    struct Tap {
        Ref<SceneObject> object;
        Vec2 position;
        double time = 0;
    };

    /// A quick finger taps twice. When the first tap brought something else under it (the next row of a list, a
    /// window's button), the second isn't meant for that.
    bool IsMeantFor(const Ref<SceneObject>& object, const Vec2& position) const;
    Finger* Find(int id);
    static void Follow(Finger& finger, SceneObject* touched);

    std::vector<std::unique_ptr<Finger>> fingers;
    Tap lastTap;
};

}  // namespace Engine

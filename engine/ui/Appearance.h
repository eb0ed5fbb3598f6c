// `Appearance`: what a widget takes over from everything above it on its canvas: alpha, touches, what is cut off.
#pragma once

#include "engine/core/Maths.h"

namespace Engine {

/// An area near whose edges everything is seen less and less.
struct Fade {
    Rect area;           // in the world
    Vec2 before, after;  // over such lengths at the left and below, at the right and above

    bool IsOn() const { return before != Vec2{} || after != Vec2{}; }
    float AlphaAt(Vec2 place) const {
        const auto part = [](float way, float length) { return length > 0 ? std::clamp(way / length, 0.0f, 1.0f) : 1; };
        return part(place.x - area.x, before.x) * part(area.Max().x - place.x, after.x) *
               part(place.y - area.y, before.y) * part(area.Max().y - place.y, after.y);
    }
};

struct Appearance {
    float alpha = 1;
    bool blocksTouches = true;  // else fingers reach what lies below
    /// The part of the world in which it can be seen; on screen canvases only.
    Rect clip{-1e6f, -1e6f, 2e6f, 2e6f};
    Fade fade;
};

/// A component that changes how everything on its object and below appears.
class IAppearance {
public:
    virtual ~IAppearance() = default;
    /// False when nothing of it appears.
    virtual bool Shape(Appearance& appearance) const = 0;
};

}  // namespace Engine

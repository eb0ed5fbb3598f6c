// `Appearance`: what a widget has from everything above it on its canvas: alpha, touches, what is cut off.
#pragma once

#include "engine/core/Maths.h"

namespace Engine {

struct Appearance {
    float alpha = 1;
    bool blocksTouches = true;  // else fingers reach what lies below
    /// The part of the world in which it can be seen; on screen canvases only.
    Rect clip{-1e6f, -1e6f, 2e6f, 2e6f};
};

/// A component that changes how everything on its object and below appears.
class IAppearance {
public:
    virtual ~IAppearance() = default;
    /// False when nothing of it appears.
    virtual bool Shape(Appearance& appearance) const = 0;
};

}  // namespace Engine

// `PenPath`: lines and shapes of a small drawing, written as text on a sheet of 24 by 24, y down.
//
//     PenPath tick("4 12.5,9.5 18,20 6.5");
//     const float ink = penWidth / 2 - tick.DistanceTo(point);       // above 0 where the pen went
//
// "x y,x y" is a line, ";" begins the next, "f" before it fills it; "o x y r" is a ring, "d x y r" a disc, "h x y r" a
// hole in all of it; "* x y r R n" are n rays from r to R, the first downwards.
#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Maths.h"

namespace Engine {

class PenPath {
public:
    static constexpr float Sheet = 24;

    explicit PenPath(std::string_view text);
    /// How far a point lies from the middle of the nearest line; 0 or less on what is filled.
    float DistanceTo(Vec2 point) const;

private:
    struct Stroke {
        std::vector<Vec2> points;
        bool isFilled = false;
    };
    struct Circle {
        Vec2 middle;
        float radius;
    };
    void Add(std::string_view part);

    std::vector<Stroke> strokes;
    std::vector<Circle> rings, discs, holes;
};

}  // namespace Engine

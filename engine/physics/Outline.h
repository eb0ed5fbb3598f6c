// The part of a plane that a collider covers: up to four corners, widened by a radius. A circle is one corner, a
// capsule two.
#pragma once

#include <box2d/b2_collision.h>

#include <array>

#include "engine/core/Maths.h"

namespace Engine {

struct Outline {
    static Outline Circle(Vec2 center, float radius);
    static Outline Capsule(Vec2 from, Vec2 to, float radius);
    /// `aside` and `ahead` lead from the centre to the middles of two sides.
    static Outline Box(Vec2 center, Vec2 aside, Vec2 ahead);

    b2AABB GetBounds() const;
    /// Touching counts.
    bool Overlaps(const Outline& other) const;

    std::array<b2Vec2, 4> corners{};
    int count = 1;
    float radius = 0;
};

}  // namespace Engine

/*
 * Builds outlines from corners and a radius, and compares them by the distance between their
 * corner shapes. Circles, capsules and boxes thus need no cases of their own, apart from a short
 * way for two circles.
 */
#include "engine/physics/Outline.h"

#include <box2d/b2_distance.h>

namespace Engine {

namespace {

b2Vec2 ToBox2D(Vec2 v) { return {v.x, v.y}; }

}  // namespace

Outline Outline::Circle(Vec2 center, float radius) { return {{ToBox2D(center)}, 1, radius}; }

Outline Outline::Capsule(Vec2 from, Vec2 to, float radius) { return {{ToBox2D(from), ToBox2D(to)}, 2, radius}; }

Outline Outline::Box(Vec2 center, Vec2 aside, Vec2 ahead) {
    return {{ToBox2D(center - aside - ahead), ToBox2D(center + aside - ahead), ToBox2D(center + aside + ahead),
             ToBox2D(center - aside + ahead)},
            4,
            0};
}

b2AABB Outline::GetBounds() const {
    b2AABB bounds{corners[0], corners[0]};
    for (int i = 1; i < count; ++i) bounds.Combine({corners[i], corners[i]});
    // The corners alone leave out the rounding: a circle at (3, 4) with radius 1 reaches from (2,
    // 3) to (4, 5).
    return {bounds.lowerBound - b2Vec2(radius, radius), bounds.upperBound + b2Vec2(radius, radius)};
}

bool Outline::Overlaps(const Outline& other) const {
    const float reach = radius + other.radius;
    // Squares save the root: radii 1 and 2 with centres 3 apart touch, as 9 <= 9.
    if (count == 1 && other.count == 1) return b2DistanceSquared(corners[0], other.corners[0]) <= reach * reach;
    b2DistanceInput input;
    input.proxyA.Set(corners.data(), count, radius);
    input.proxyB.Set(other.corners.data(), other.count, other.radius);
    input.transformA.SetIdentity();
    input.transformB.SetIdentity();
    // The distance is to be that of the bare corner shapes, since `reach` already holds both
    // radii.
    input.useRadii = false;
    b2SimplexCache cache;
    // Box2D reads the cache as a starting point, so it must be told that there is none yet.
    cache.count = 0;
    b2DistanceOutput output;
    b2Distance(&output, &cache, &input);
    return output.distance <= reach;
}

}  // namespace Engine

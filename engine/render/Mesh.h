// The surfaces of plain bodies, as the triangles that they are drawn with.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Engine {

ENGINE_ENUM(ShapeKind, std::uint8_t, Box, Sphere, Capsule, Cylinder, Cone, Ground);

struct MeshPoint {
    Vec3 place;
    Vec3 normal;
    Vec2 texture;
    float shade = 1;  // a little lighter or darker than the rest
};

/// Seen from outside, a triangle's corners go with the clock. All bodies are convex: painting and shadows rely on it.
struct Mesh {
    std::vector<MeshPoint> points;
    std::vector<std::uint16_t> corners;
};

/// A body of that size about its middle; `Ground` is a flat piece of ground, patterned so that movement can be seen.
Mesh MakeMesh(ShapeKind kind, const Vec3& size);

}  // namespace Engine

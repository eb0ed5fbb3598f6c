// The surfaces of plain bodies, as the triangles that they are drawn with.
#pragma once

#include <cstdint>
#include <memory>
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

/// An edge where two triangles meet, with the numbers of both.
struct MeshEdge {
    std::uint16_t from, to;
    std::uint16_t left, right;
};

/// Seen from outside, a triangle's corners go with the clock. All bodies are convex: outlines and shadows rely on it.
struct Mesh {
    std::vector<MeshPoint> points;
    std::vector<std::uint16_t> corners;
    std::vector<MeshEdge> edges;  // of bodies, not of ground
    float radius = 0;             // of a ball about the middle that holds it all
};

/// A body of that size about its middle; `Ground` is a flat piece of ground, patterned so that movement can be seen.
/// Bodies of one size share theirs.
std::shared_ptr<const Mesh> GetMesh(ShapeKind kind, const Vec3& size);

}  // namespace Engine

/*
 * Builds the triangles of a body or a piece of ground from its kind and size and shares them among
 * those who ask for the same. The makers add points with normals and name the corners of quads in
 * an order that goes round the rim; `AddTriangle` settles the winding. Edges are found last, since
 * the search relies on that winding.
 */
#include "engine/render/Mesh.h"

#include <map>
#include <numbers>
#include <span>

namespace Engine {

namespace {

// The cross product of the two edges must point the way the corners' normals do, or two corners
// are swapped. So makers needn't think about winding, but their normals must be right. Corners are
// kept in 16 bits: a mesh may have at most 65536 points.
void AddTriangle(Mesh& mesh, std::size_t a, std::size_t b, std::size_t c) {
    const Vec3 edge1 = mesh.points[b].place - mesh.points[a].place, edge2 = mesh.points[c].place - mesh.points[a].place;
    const Vec3 outwards = Cross(edge1, edge2);
    if (LengthSquared(outwards) < 1e-12f) return;  // where a ring is one point
    const Vec3 normal = mesh.points[a].normal + mesh.points[b].normal + mesh.points[c].normal;
    if (Dot(outwards, normal) < 0) std::swap(b, c);
    for (const std::size_t corner : {a, b, c}) mesh.corners.push_back(static_cast<std::uint16_t>(corner));
}

void AddQuad(Mesh& mesh, std::size_t a, std::size_t b, std::size_t c, std::size_t d) {
    AddTriangle(mesh, a, b, c);
    AddTriangle(mesh, a, c, d);
}

/// A circle about the axis y, with the direction in which the surface looks there: outwards and up.
struct Ring {
    // The radius is a share of the body's width, 0.5 at its full extent; the height is in units
    // already.
    float radius, height;
    Vec2 normal;
};

/// Turns a profile, from top to bottom, about the axis y. Where two rings lie in one place, there is an edge.
Mesh Turn(std::span<const Ring> profile, const Vec3& size) {
    constexpr std::size_t Sides = 16;
    Mesh mesh;
    for (std::size_t i = 0; i < profile.size(); ++i) {
        const Ring& ring = profile[i];
        for (std::size_t side = 0; side <= Sides; ++side) {
            const float part = static_cast<float>(side) / Sides;
            // A ring's last point lies where its first one does, but has 1 instead of 0 as its
            // place in the texture. The remainder turns 16 into 0, so both places are exactly
            // equal, as `FindEdges` needs.
            const float angle = static_cast<float>(side % Sides) / Sides * 2 * std::numbers::pi_v<float>;
            const Vec3 out{std::cos(angle), 0, std::sin(angle)};
            mesh.points.push_back({Vec3{out.x * ring.radius * size.x, ring.height, out.z * ring.radius * size.z},
                                   Normalize(out * ring.normal.x + Vec3{0, ring.normal.y, 0}),
                                   {part, static_cast<float>(i) / static_cast<float>(profile.size() - 1)}});
            if (i == 0 || side == 0) continue;
            // A ring has 17 points. Point 20, the fourth of the second ring, has point 3 above it,
            // so its quad is 2, 3, 20, 19.
            const std::size_t at = mesh.points.size() - 1, above = at - Sides - 1;
            AddQuad(mesh, above - 1, above, at, at - 1);
        }
    }
    return mesh;
}

/// A ball, `height` from middle to top, whose halves are moved apart.
Mesh MakeRound(const Vec3& size, float height, float apart) {
    constexpr int Steps = 3;  // in each half
    std::vector<Ring> profile;
    for (int step = -Steps; step <= Steps; ++step) {
        for (const float half : {1.0f, -1.0f}) {
            // The middle step passes for both halves and makes two rings, `apart` from each other.
            // In a ball they coincide, and the strip between them is dropped for having no area.
            if (static_cast<float>(step) * half > 0) continue;
            const float angle = static_cast<float>(step) / Steps * std::numbers::pi_v<float> / 2;
            const Vec2 normal{std::cos(angle), -std::sin(angle)};
            profile.push_back({normal.x / 2, normal.y * height + half * apart / 2, normal});
        }
    }
    return Turn(profile, size);
}

Mesh MakeBox(const Vec3& size) {
    Mesh mesh;
    const Vec3 axes[] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
    for (int axis = 0; axis < 3; ++axis) {
        for (const float side : {-1.0f, 1.0f}) {
            const Vec3 normal = axes[axis] * side, across = axes[(axis + 1) % 3], along = axes[(axis + 2) % 3];
            const std::size_t first = mesh.points.size();
            for (const Vec2 corner : {Vec2{-1, -1}, Vec2{-1, 1}, Vec2{1, 1}, Vec2{1, -1}}) {
                const Vec3 place = (normal + across * corner.x + along * corner.y) * size / 2;
                mesh.points.push_back({place, normal, {(corner.x + 1) / 2, (1 - corner.y) / 2}});
            }
            AddQuad(mesh, first, first + 1, first + 2, first + 3);
        }
    }
    return mesh;
}

/// Cells like a chessboard's, in shades that hardly differ.
Mesh MakeGround(const Vec3& size) {
    constexpr float Cell = 2.5f, MostCells = 120;
    Mesh mesh;
    // A length of 10 gives 4 cells, and one of 1 still gives 1. At 1000 the limit makes the cells
    // larger: 120 by 120 of them with four points each are 57600 points, which 16 bits can still
    // number.
    const auto count = [=](float length) {
        return static_cast<int>(std::clamp(std::round(length / Cell), 1.0f, MostCells));
    };
    const int columns = count(size.x), rows = count(size.z);
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const std::size_t first = mesh.points.size();
            for (const auto& [x, z] : {std::pair(0, 0), std::pair(0, 1), std::pair(1, 1), std::pair(1, 0)}) {
                const Vec2 part{static_cast<float>(column + x) / static_cast<float>(columns),
                                static_cast<float>(row + z) / static_cast<float>(rows)};
                mesh.points.push_back({{(part.x - 0.5f) * size.x, 0, (part.y - 0.5f) * size.z},
                                       {0, 1, 0},
                                       {part.x, 1 - part.y},
                                       (row + column) % 2 ? 0.98f : 1.02f});
            }
            AddQuad(mesh, first, first + 1, first + 2, first + 3);
        }
    }
    return mesh;
}

Mesh MakeMesh(ShapeKind kind, const Vec3& size) {
    const float top = size.y / 2;
    switch (kind) {
        case ShapeKind::Box:
            return MakeBox(size);
        case ShapeKind::Sphere:
            return MakeRound(size, top, 0);
        case ShapeKind::Capsule: {
            const float width = std::max(size.x, size.z);
            return MakeRound(size, width / 2, std::max(size.y - width, 0.0f));
        }
        case ShapeKind::Cylinder: {
            const Ring profile[] = {{0, top, {0, 1}},     {0.5f, top, {0, 1}},   {0.5f, top, {1, 0}},
                                    {0.5f, -top, {1, 0}}, {0.5f, -top, {0, -1}}, {0, -top, {0, -1}}};
            return Turn(profile, size);
        }
        case ShapeKind::Cone: {
            // At right angles to the flank: with a size of 2, 2, 2 that goes 1 outwards and 2
            // down, and 2 * 1 - 1 * 2 is 0.
            const Vec2 slope{size.y, std::max(size.x, size.z) / 2};
            const Ring profile[] = {{0, top, slope}, {0.5f, -top, slope}, {0.5f, -top, {0, -1}}, {0, -top, {0, -1}}};
            return Turn(profile, size);
        }
        case ShapeKind::Ground:
            return MakeGround(size);
    }
    return {};
}

/// Which triangles meet where. Their corners are several points where the surface has an edge.
std::vector<MeshEdge> FindEdges(const Mesh& mesh) {
    std::map<std::array<float, 6>, MeshEdge> open;
    std::vector<MeshEdge> edges;
    for (std::size_t i = 0; i < mesh.corners.size(); ++i) {
        const std::size_t triangle = i / 3;
        const std::uint16_t from = mesh.corners[i], to = mesh.corners[triangle * 3 + (i + 1) % 3];
        const Vec3 a = mesh.points[from].place, b = mesh.points[to].place;
        // The neighbour runs along the shared edge the other way, because triangles wind alike;
        // hence the search with the ends swapped. It compares places, not point numbers, as one
        // place may have several points. An edge without a second triangle stays in `open` and
        // isn't returned.
        if (const auto other = open.find({b.x, b.y, b.z, a.x, a.y, a.z}); other != open.end()) {
            edges.push_back(other->second);
            edges.back().right = static_cast<std::uint16_t>(triangle);
        } else {
            open[{a.x, a.y, a.z, b.x, b.y, b.z}] = {from, to, static_cast<std::uint16_t>(triangle), 0};
        }
    }
    return edges;
}

}  // namespace

std::shared_ptr<const Mesh> GetMesh(ShapeKind kind, const Vec3& size) {
    // Weak pointers: a mesh lives as long as somebody holds it, and is built anew when asked for
    // after that. Sizes must match exactly.
    static std::map<std::tuple<ShapeKind, float, float, float>, std::weak_ptr<const Mesh>> known;
    std::weak_ptr<const Mesh>& place = known[{kind, size.x, size.y, size.z}];
    if (const std::shared_ptr<const Mesh> mesh = place.lock()) return mesh;
    const auto mesh = std::make_shared<Mesh>(MakeMesh(kind, size));
    if (kind != ShapeKind::Ground) mesh->edges = FindEdges(*mesh);
    for (const MeshPoint& point : mesh->points) mesh->radius = std::max(mesh->radius, Length(point.place));
    place = mesh;
    return mesh;
}

}  // namespace Engine

/*
 * Projects what stands in the world to pixels of the target and adds it to the draw list as
 * triangles. `Begin` opens a batch, in which vertices are counted from 0. `Solid` fills lists with
 * one entry for each point of the mesh, which lighting, shadow, outline and ground then read by
 * the same numbers, so its steps depend on their order. `Triangles` and `Net` reuse one of these
 * lists.
 */
#include "engine/render/Painter.h"

#include <numbers>

#include "engine/render/Mesh.h"

namespace Engine {

namespace {

SDL_BlendMode ToSdl(Blend blend) { return blend == Blend::Glow ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND; }

Color Shade(const Color& color, float brightness) { return color * Color{brightness, brightness, brightness, 1}; }

/// On the target, whose y goes down.
bool IsClockwise(Vec2 a, Vec2 b, Vec2 c) { return (b.x - a.x) * (c.y - a.y) > (b.y - a.y) * (c.x - a.x); }

/// At right angles to a way on the screen.
Vec2 Aside(Vec2 way) { return Normalize(Vec2{-way.y, way.x}); }

}  // namespace

Painter::Painter(Target& target, const Frame& frame, const View& view, const Lighting& lighting)
    : target(target), list(target.GetList()), frame(frame), view(view), lighting(lighting) {
    this->lighting.direction = Normalize(lighting.direction);
}

// A place overrides layer and distance, but not texture and blending. The ground and shadows of
// `Solid` open their batches on the list directly, so a place doesn't move them.
void Painter::Begin(float distance, SDL_Texture* texture, Blend blend, Layer layer) {
    if (place) {
        list.Begin(place->layer, place->distance, {texture, ToSdl(blend), place->clip, place->alpha});
    } else {
        list.Begin(layer, distance, {texture, ToSdl(blend), {}});
    }
}

// Compares the box around the points with the target, so a slanting thing near a corner may pass
// though nothing of it shows. Without points the box stays inside out and the answer is no.
bool Painter::IsOnTarget(std::span<const Vec2> points) const {
    Vec2 min{1e9f, 1e9f}, max{-1e9f, -1e9f};
    for (const Vec2& point : points) {
        min = {std::min(min.x, point.x), std::min(min.y, point.y)};
        max = {std::max(max.x, point.x), std::max(max.y, point.y)};
    }
    return max.x >= 0 && max.y >= 0 && min.x <= frame.target.x && min.y <= frame.target.y;
}

// ---- Flat things ----

void Painter::Sprite(const Vec3& center, const Vec2& size, const Color& color, const PictureRef& picture, float turn,
                     Blend blend) {
    const Vec3 point = view.FromWorld(center);
    if (!IsAhead(point)) return;
    const Vec2 middle = ToPixel(point), half = size * GetUnit(point) / 2;
    // The target's y goes down, hence the minus: a turn of 90 gives a `right` of 0, -1, which is
    // up on the screen, so things turn against the clock.
    const Vec2 right{std::cos(turn * RadiansPerDegree), -std::sin(turn * RadiansPerDegree)}, up{right.y, -right.x};
    const auto at = [&](float x, float y) { return middle + right * (x * half.x) + up * (y * half.y); };
    const Vec2 corners[] = {at(-1, 1), at(1, 1), at(1, -1), at(-1, -1)};
    if (!IsOnTarget(corners)) return;

    Begin(point.z, target.GetTexture(picture), blend);
    if (picture) {
        const Vec2 texture[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
        for (std::size_t i = 0; i < 4; ++i) list.AddVertex(corners[i], color, texture[i]);
        list.AddTriangle(0, 1, 2);
        list.AddTriangle(0, 2, 3);
        return;
    }
    constexpr int Sides = 10;
    list.AddVertex(middle, color);
    for (int i = 0; i < Sides; ++i) {
        const float angle = static_cast<float>(i) / Sides * 2 * std::numbers::pi_v<float>;
        list.AddVertex(at(std::cos(angle), std::sin(angle)), Faded(color, 0));
        list.AddTriangle(0, i + 1, (i + 1) % Sides + 1);
    }
}

void Painter::Band(std::span<const BandPoint> points, Blend blend) {
    std::vector<Vec2> middle;
    std::vector<float> width;
    float distance = 0;
    for (const BandPoint& point : points) {
        const Vec3 at = view.FromWorld(point.place);
        // Ends the band here instead of leaving out one point, so that `middle[i]` and `width[i]`
        // still belong to `points[i]` below.
        if (!IsAhead(at)) break;
        middle.push_back(ToPixel(at));
        width.push_back(std::max(point.width * GetUnit(at), 1.0f));
        distance += at.z / static_cast<float>(points.size());
    }
    if (middle.size() < 2 || !IsOnTarget(middle)) return;
    Begin(distance, nullptr, blend);
    for (std::size_t i = 0; i < middle.size(); ++i) {
        // At a bend the band's side is at right angles to the way from the point before to the one
        // after; an end stands in for its own missing neighbour.
        const Vec2 before = middle[i > 0 ? i - 1 : 0], after = middle[std::min(i + 1, middle.size() - 1)];
        const Vec2 side = Aside(after - before) * (width[i] / 2);
        const int left = list.AddVertex(middle[i] + side, points[i].color);
        const int right = list.AddVertex(middle[i] - side, points[i].color);
        if (i == 0) continue;
        list.AddTriangle(left - 2, right - 2, right);
        list.AddTriangle(left - 2, right, left);
    }
}

void Painter::Triangles(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners,
                        const PictureRef& picture, Blend blend) {
    pixels.clear();
    float distance = 0, height = 0;
    for (const Vertex& vertex : vertices) {
        height = std::max(height, vertex.place.y);
        const Vec3 point = view.FromWorld(vertex.place);
        if (!IsAhead(point)) return;
        pixels.push_back(ToPixel(point));
        distance += point.z / static_cast<float>(vertices.size());
    }
    if (!IsOnTarget(pixels)) return;
    // A flat thing on the ground covers what was drawn there before.
    constexpr float OnTheGround = 0.1f;
    const bool isFlat = height <= OnTheGround;
    Begin(isFlat ? 0 : distance, target.GetTexture(picture), blend, isFlat ? Layer::Flat : Layer::Body);
    for (std::size_t i = 0; i < vertices.size(); ++i) list.AddVertex(pixels[i], vertices[i].color, vertices[i].texture);
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        list.AddTriangle(corners[i], corners[i + 1], corners[i + 2]);
}

std::optional<Vec2> Painter::Find(const Vec3& where) const {
    const Vec3 point = view.FromWorld(where);
    return IsAhead(point) ? std::optional(ToPixel(point)) : std::nullopt;
}

void Painter::Quad(const std::array<Vec2, 4>& corners, const Color& color, SDL_Texture* texture, const Rect& part) {
    if (!IsOnTarget(corners)) return;
    Begin(0, texture);
    const Vec2 min = part.Min(), max = part.Max();
    // The corners start at the lower left, and a texture's y goes down: that corner takes the
    // smallest x and the largest y.
    const Vec2 places[] = {{min.x, max.y}, max, {max.x, min.y}, min};
    for (std::size_t i = 0; i < 4; ++i) list.AddVertex(corners[i], color, places[i]);
    list.AddTriangle(0, 1, 2);
    list.AddTriangle(0, 2, 3);
}

void Painter::Net(std::span<const Knot> knots, std::size_t columns, const PictureRef& picture) {
    pixels.clear();
    for (const Knot& knot : knots) pixels.push_back(knot.pixel);
    if (!IsOnTarget(pixels)) return;
    Begin(0, target.GetTexture(picture));
    for (const Knot& knot : knots) list.AddVertex(knot.pixel, knot.color, knot.texture);
    // With 3 columns and 3 rows, i runs from 0 to 4; 2 is skipped as the last of its row, and
    // piece 4 has the corners 4, 5, 8, 7. `columns` must be at least 1.
    for (std::size_t i = 0; i + columns + 1 < knots.size(); ++i) {
        if (i % columns == columns - 1) continue;
        if (knots[i].pixel == knots[i + 1].pixel || knots[i].pixel == knots[i + columns].pixel) continue;
        const int a = static_cast<int>(i), below = a + static_cast<int>(columns);
        list.AddTriangle(a, a + 1, below + 1);
        list.AddTriangle(a, below + 1, below);
    }
}

// ---- Bodies ----

bool Painter::MayBeSeen(const Vec3& middle, float radius) const {
    // A shadow may lie outside the body's ball. With the default light it falls about 1.18 times
    // the height away; twice the height is enough for lights at least 30 degrees above the
    // horizon.
    const float reach = radius + (lighting.shadows ? 2 * std::max(middle.y + radius, 0.0f) : 0);
    const Vec3 point = view.FromWorld(middle);
    // A ball that reaches the camera's plane can't be projected, as that divides by its depth. It
    // passes unless it is wholly behind.
    if (!view.orthographic && point.z < reach) return point.z > -reach;
    const Vec2 pixel = ToPixel(point);
    const float margin = 2 * reach * GetUnit(point);  // twice: at the edges perspective stretches things
    return pixel.x > -margin && pixel.y > -margin && pixel.x < frame.target.x + margin &&
           pixel.y < frame.target.y + margin;
}

void Painter::Solid(const Mesh& mesh, const Pose& pose, const Vec3& scale, const Surface& surface) {
    const float largest = std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)});
    if (!MayBeSeen(pose.position, mesh.radius * largest)) return;
    world.clear();
    seen.clear();
    pixels.clear();
    bool isAhead = true;
    for (const MeshPoint& point : mesh.points) {
        world.push_back(pose.position + pose.rotation * (scale * point.place));
        seen.push_back(view.FromWorld(world.back()));
        const bool ahead = IsAhead(seen.back());
        // The placeholder keeps the numbering equal in the lists. No triangle uses it: bodies with
        // such a point return below, and `AddGround` puts cut points in its stead.
        pixels.push_back(ahead ? ToPixel(seen.back()) : Vec2{});
        isAhead = isAhead && ahead;
    }
    if (surface.isGround) {
        Light(mesh, pose, surface);
        list.Begin(Layer::Ground, -pose.position.y, {target.GetTiles(surface.texture)});
        AddGround(mesh);
        return;
    }
    if (!isAhead) return;
    // Comes before the test for the target, as a body outside it can still throw its shadow into
    // it.
    if (lighting.shadows) AddShadow(mesh, surface.color.a);
    if (!IsOnTarget(pixels)) return;
    Light(mesh, pose, surface);
    facesUs.clear();
    for (std::size_t i = 0; i < mesh.corners.size(); i += 3) {
        facesUs.push_back(
            IsClockwise(pixels[mesh.corners[i]], pixels[mesh.corners[i + 1]], pixels[mesh.corners[i + 2]]));
    }
    const float distance = view.FromWorld(pose.position).z;
    // A see-through body gets no outline, as the inner half would show through it. Otherwise the
    // outline goes in first, for the body to cover that half.
    if (surface.color.a >= 1) {
        Begin(distance, nullptr);
        AddOutline(mesh, surface.color);
    }
    Begin(distance, target.GetTiles(surface.texture));
    for (std::size_t i = 0; i < mesh.points.size(); ++i) list.AddVertex(pixels[i], colors[i], textures[i]);
    for (std::size_t i = 0; i < facesUs.size(); ++i) {
        if (facesUs[i]) list.AddTriangle(mesh.corners[i * 3], mesh.corners[i * 3 + 1], mesh.corners[i * 3 + 2]);
    }
}

void Painter::Light(const Mesh& mesh, const Pose& pose, const Surface& surface) {
    // Keeps the fraction: -0.25 becomes 0.75. The sum below then stays under 2 and its half within
    // the texture, of which one picture takes half in each direction: 0.9 + 0.75 gives 0.825.
    const Vec2 offset{surface.textureOffset.x - std::floor(surface.textureOffset.x),
                      surface.textureOffset.y - std::floor(surface.textureOffset.y)};
    colors.clear();
    textures.clear();
    for (const MeshPoint& point : mesh.points) {
        const Vec3 normal = pose.rotation * point.normal;
        // From 0.45 on an underside turned away from the light to 1.15 on a top that is lit from
        // straight above.
        const float light = 0.6f + 0.15f * normal.y + 0.4f * std::max(0.0f, -Dot(normal, lighting.direction));
        colors.push_back(Shade(surface.color, light * point.shade));
        textures.push_back((point.texture + offset) / 2);
    }
}

void Painter::AddGround(const Mesh& mesh) {
    // The mesh's points come first, so that its corner numbers are vertex numbers as well; cut
    // points follow them.
    for (std::size_t i = 0; i < mesh.points.size(); ++i) list.AddVertex(pixels[i], colors[i], textures[i]);
    for (std::size_t i = 0; i < mesh.corners.size(); i += 3) {
        // A triangle that reaches behind the camera is cut off in front of it, and may have four corners then.
        std::array<int, 4> rest;
        std::size_t count = 0;
        for (std::size_t k = 0; k < 3; ++k) {
            const std::size_t a = mesh.corners[i + k], b = mesh.corners[i + (k + 1) % 3];
            if (IsAhead(seen[a])) rest[count++] = static_cast<int>(a);
            if (IsAhead(seen[a]) == IsAhead(seen[b])) continue;
            // One end is ahead and the other isn't, so the divisor isn't 0. From z 1.3 to -0.7 the
            // cut is at 0.5. It is made before projecting, since an end behind the camera has no
            // usable pixel.
            const float part = (Near - seen[a].z) / (seen[b].z - seen[a].z);
            rest[count++] = list.AddVertex(ToPixel(Lerp(seen[a], seen[b], part)), Lerp(colors[a], colors[b], part),
                                           Lerp(textures[a], textures[b], part));
        }
        for (std::size_t k = 2; k < count; ++k) list.AddTriangle(rest[0], rest[k - 1], rest[k]);
    }
}

void Painter::AddShadow(const Mesh& mesh, float alpha) {
    // Each point moves along the light to the ground. The lit triangles then cover the shadow once.
    shadow.clear();
    for (const Vec3& point : world) {
        // With the default light a point 2 high moves by about -0.82, -2, 0.94 and lands at height
        // 0. The light must point downwards; a `direction.y` of 0 would divide by 0.
        const Vec3 at = view.FromWorld(point - lighting.direction * (std::max(point.y, 0.0f) / lighting.direction.y));
        if (!IsAhead(at)) return;
        shadow.push_back(ToPixel(at));
    }
    if (!IsOnTarget(shadow)) return;
    list.Begin(Layer::Shadow, 0, {});
    for (const Vec2& pixel : shadow) list.AddVertex(pixel, {0, 0, 0, 0.25f * alpha});
    for (std::size_t i = 0; i < mesh.corners.size(); i += 3) {
        const std::uint16_t a = mesh.corners[i], b = mesh.corners[i + 1], c = mesh.corners[i + 2];
        // Without this test the unlit side would cover the shadow again, and twice 0.25 darkens by
        // about 0.44.
        if (IsClockwise(shadow[a], shadow[b], shadow[c])) list.AddTriangle(a, b, c);
    }
}

void Painter::AddOutline(const Mesh& mesh, const Color& color) {
    const float unit = frame.target.y / 720;
    const bool isWide = lighting.outline > 0;
    const float width = isWide ? lighting.outline * unit : unit;
    const Color dark = isWide ? lighting.outlineColor : Shade(color, 0.35f);
    for (const MeshEdge& edge : mesh.edges) {
        if (facesUs[edge.left] == facesUs[edge.right]) continue;
        // Both vectors are `width` long, so the bar is twice as wide, half of it inside the body,
        // and reaches half a width past both ends to close gaps at corners. A width of 2 gives a
        // bar 4 across.
        const Vec2 along = Normalize(pixels[edge.to] - pixels[edge.from]) * width, aside{-along.y, along.x};
        const Vec2 from = pixels[edge.from] - along / 2, to = pixels[edge.to] + along / 2;
        list.AddPolygon(std::array{from - aside, from + aside, to + aside, to - aside}, dark);
    }
}

}  // namespace Engine

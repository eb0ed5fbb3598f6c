/*
 * Turns simple shapes into triangles and gathers them in two lists, one for the ground and one for
 * the air. Ground shapes are lifted a little above the ground; air shapes are first shifted by
 * Straighten and then built against the line of sight. Both lists reach the brush only in the
 * destructor, so a sketch must end before its shapes can be seen. Covers skip the lists and go to
 * the brush at once.
 */
#include "client/figures/Sketch.h"

namespace Client {

using namespace Engine;

namespace {

constexpr float Height = 0.03f;  // above the ground

/// How many corners a circle needs to look round.
int CountCorners(float radius) { return std::clamp(static_cast<int>(14 + radius * 7), 16, 56); }

std::vector<Vec3> ToWorld(std::span<const Vec2> outline) {
    std::vector<Vec3> places;
    places.reserve(outline.size());
    for (const Vec2& corner : outline) places.push_back(FromGround(corner, Height));
    return places;
}

}  // namespace

// The ground goes first and the air second; a list without triangles is not sent.
Sketch::~Sketch() {
    if (!ground.corners.empty()) brush.Triangles(ground.vertices, ground.corners);
    if (!air.corners.empty()) brush.Overlay(air.vertices, air.corners);
}

// Makes a fan around the first corner, which fills the outline properly only if it is convex. Four
// corners on an empty list give the triangles 0, 1, 2 and 0, 2, 3. Corner numbers have 16 bits, so
// one list can address 65,536 vertices at most.
void Sketch::Triangles::Add(std::span<const Vec3> outline, const Color& color) {
    const std::size_t first = vertices.size();
    for (std::size_t i = 0; i < outline.size(); ++i) {
        vertices.push_back({outline[i], color});
        if (i < 2) continue;
        for (const std::size_t corner : {first, first + i - 1, first + i})
            corners.push_back(static_cast<std::uint16_t>(corner));
    }
}

void Sketch::Cover(std::span<const Vec2> outline, const Color& color) { brush.Cover(ToWorld(outline), color); }

void Sketch::Flat(std::span<const Vec2> outline, const Color& color) { ground.Add(ToWorld(outline), color); }

void Sketch::Arc(Vec2 center, float inner, float outer, const Color& color, float yaw, float angle) {
    if (outer <= 0) return;
    // A short arc gets its share of a whole circle's corners, but at least 3 parts. At a radius of
    // 5 a circle has 14 + 35 = 49 parts; an arc of 12.4 degrees would get 1 and is raised to 3.
    const int parts = std::max(static_cast<int>(static_cast<float>(CountCorners(outer)) * angle / 360), 3);
    Vec2 before{};
    for (int i = 0; i <= parts; ++i) {
        const Vec2 way = DirectionOf(yaw + angle * static_cast<float>(i) / static_cast<float>(parts));
        if (i > 0) {
            Flat(std::array{center + before * inner, center + before * outer, center + way * outer,
                            center + way * inner},
                 color);
        }
        before = way;
    }
}

void Sketch::Polygon(std::span<const Vec3> outline, const Color& color) {
    std::vector<Vec3> places;
    places.reserve(outline.size());
    for (const Vec3& corner : outline) places.push_back(Straighten(corner));
    air.Add(places, color);
}

void Sketch::Blade(const Vec3& foot, const Vec3& tip, float width, const Color& color) {
    const Vec3 from = Straighten(foot), to = Straighten(tip);
    // The cross product with the line of sight is at right angles to it, which turns the blade's
    // flat side to the onlooker.
    const Vec3 widest = from + (to - from) * 0.3f, aside = Normalize(Cross(to - from, sight.forward)) * (width / 2);
    air.Add(std::array{from, widest + aside, to, widest - aside}, color);
}

void Sketch::Band(const Vec3& from, const Vec3& to, float width, float otherWidth, const Color& color) {
    // `aside` is half a unit long, so multiplying it by a full width reaches from the middle line
    // to one edge.
    const Vec3 begin = Straighten(from), end = Straighten(to), aside = Normalize(Cross(end - begin, sight.forward)) / 2;
    const Vec3 right = end + aside * otherWidth, left = end - aside * otherWidth;
    if (width > 0) {
        air.Add(std::array{begin + aside * width, right, left, begin - aside * width}, color);
    } else {
        // A band that starts with no width is a triangle; four corners would put two on the same
        // spot and add an empty triangle.
        air.Add(std::array{begin, right, left}, color);
    }
}

void Sketch::Disc(const Vec3& center, float radius, const Color& color) {
    constexpr int Corners = 12;
    std::array<Vec2, Corners> outline;
    for (std::size_t i = 0; i < Corners; ++i)
        outline[i] = DirectionOf(360.0f / Corners * static_cast<float>(i)) * radius;
    Sign(center, outline, color);
}

// Only the centre is straightened. The corners are laid out along the sight's own right and up, so
// the shape keeps its form wherever the centre is.
void Sketch::Sign(const Vec3& center, std::span<const Vec2> outline, const Color& color) {
    const Vec3 up = Cross(sight.forward, sight.right);
    const Vec3 middle = Straighten(center);
    std::vector<Vec3> places;
    places.reserve(outline.size());
    for (const Vec2& corner : outline) places.push_back(middle + sight.right * corner.x + up * corner.y);
    air.Add(places, color);
}

std::vector<Vec2> MakeDisc(Vec2 center, float radius) {
    // The count stays between 16 and 56, and the upper limit is reached at a radius of 6.
    const int count = CountCorners(radius);
    std::vector<Vec2> corners;
    for (int i = 0; i < count; ++i) {
        corners.push_back(center + DirectionOf(360.0f * static_cast<float>(i) / static_cast<float>(count)) * radius);
    }
    return corners;
}

}  // namespace Client

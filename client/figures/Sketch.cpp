#include "client/figures/Sketch.h"

namespace Client {

using namespace Engine;

namespace {

constexpr float Height = 0.03f;  // above the ground

/// How many corners a circle needs to look round.
int CountCorners(float radius) { return std::clamp(static_cast<int>(14 + radius * 7), 16, 56); }

}  // namespace

void Sketch::Cover(std::span<const Vec2> outline, const Color& color) {
    std::vector<Vec3> places;
    places.reserve(outline.size());
    for (const Vec2& corner : outline) places.push_back(FromGround(corner, Height));
    brush.Cover(places, color);
}

void Sketch::Arc(Vec2 center, float inner, float outer, const Color& color, float yaw, float angle) {
    const int parts = std::max(static_cast<int>(static_cast<float>(CountCorners(outer)) * angle / 360), 3);
    for (int i = 0; i <= parts; ++i) {
        const Vec2 way = DirectionOf(yaw + angle * static_cast<float>(i) / static_cast<float>(parts));
        vertices.push_back({FromGround(center + way * inner, Height), color});
        vertices.push_back({FromGround(center + way * outer, Height), color});
        if (i == 0) continue;
        const auto last = static_cast<std::uint16_t>(vertices.size() - 1);
        const auto before = [last](int steps) { return static_cast<std::uint16_t>(last - steps); };
        corners.insert(corners.end(), {before(3), before(2), last, before(3), last, before(1)});
    }
}

void Sketch::Flat(std::span<const Vec2> outline, const Color& color) {
    std::vector<Vec3> places;
    places.reserve(outline.size());
    for (const Vec2& corner : outline) places.push_back(FromGround(corner, Height));
    Polygon(places, color);
}

void Sketch::Polygon(std::span<const Vec3> outline, const Color& color) {
    const auto first = static_cast<std::uint16_t>(vertices.size());
    for (std::size_t i = 0; i < outline.size(); ++i) {
        vertices.push_back({outline[i], color});
        if (i < 2) continue;
        const auto corner = static_cast<std::uint16_t>(first + i);
        corners.insert(corners.end(), {first, static_cast<std::uint16_t>(corner - 1), corner});
    }
}

void Sketch::Finish() {
    if (!corners.empty()) brush.Triangles(vertices, corners);
    vertices.clear();
    corners.clear();
}

std::vector<Vec2> MakeDisc(Vec2 center, float radius) {
    const int count = CountCorners(radius);
    std::vector<Vec2> corners;
    for (int i = 0; i < count; ++i) {
        corners.push_back(center + DirectionOf(360.0f * static_cast<float>(i) / static_cast<float>(count)) * radius);
    }
    return corners;
}

}  // namespace Client

/*
 * Turns a zone into a polygon on the ground and paints it as flat shapes into a sketch. GetOutline
 * makes the corners, and both the filling and the border start from them, so the two match for the
 * same place and yaw. Borders are strips between two shrunken copies of the outline, and the order
 * of the corners decides which side counts as inwards.
 */
#include "client/figures/Zone.h"

namespace Client {

using namespace Engine;

namespace {

/// A convex outline, moved inwards.
std::vector<Vec2> Shrink(const std::vector<Vec2>& outline, float distance) {
    const std::size_t count = outline.size();
    const auto inwards = [&](std::size_t i) {
        const Vec2 way = Normalize(outline[(i + 1) % count] - outline[i]);
        return Vec2{way.y, -way.x};  // to the right of a way that goes with the clock
    };
    std::vector<Vec2> smaller;
    smaller.reserve(count);
    Vec2 before = inwards(count - 1);
    for (std::size_t i = 0; i < count; ++i) {
        // Each corner moves along the sum of its two edges' normals, so that both edges end up
        // `distance` further in. At a right angle the dot product is 0 and the corner moves by
        // `distance` along each normal. A negative distance moves the outline outwards.
        const Vec2 next = inwards(i);
        // Sharp corners would go too far.
        smaller.push_back(outline[i] + (before + next) * (distance / std::max(1 + Dot(before, next), 0.3f)));
        before = next;
    }
    return smaller;
}

/// Draws the teeth that point inwards from the rim.
void DrawTeeth(Sketch& sketch, const std::vector<Vec2>& outline, const Color& color) {
    constexpr float Step = 0.55f, Width = 0.3f, Height = 0.26f;
    float next = Step / 2;  // along the outline, from the corner where we are
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const Vec2 from = outline[i], way = outline[(i + 1) % outline.size()] - from;
        const float length = Length(way);
        const Vec2 along = Normalize(way), inwards{along.y, -along.x};
        for (; next < length; next += Step) {
            const Vec2 middle = from + along * next;
            sketch.Flat(
                std::array{middle - along * (Width / 2), middle + along * (Width / 2), middle + inwards * Height},
                color);
        }
        // What is left of the step carries over the corner, so the spacing stays even along the
        // rim. On an edge of length 1 teeth stand at 0.275 and 0.825, and the next edge starts at
        // 0.375.
        next -= length;
    }
}

}  // namespace

Zone Zone::GetPart(float part) const {
    Zone grown = *this;
    grown.length *= std::clamp(part, 0.01f, 1.0f);
    return grown;
}

std::vector<Vec2> GetOutline(const Zone& zone, Vec2 place, float yaw) {
    if (zone.kind == ZoneKind::Circle) return MakeDisc(place, zone.length);
    const Vec2 ahead = DirectionOf(yaw), aside = DirectionOf(yaw + 90) * (zone.width / 2);
    if (zone.kind == ZoneKind::Line) {
        return {place - aside, place - aside + ahead * zone.length, place + aside + ahead * zone.length, place + aside};
    }
    std::vector<Vec2> corners{place};
    // About 8 degrees for each piece of the arc: 60 degrees give 7 pieces, so 8 corners on the arc
    // besides the tip.
    const int parts = std::clamp(static_cast<int>(zone.angle / 8), 3, 24);
    for (int i = 0; i <= parts; ++i) {
        const float turn = zone.angle * (static_cast<float>(i) / static_cast<float>(parts) - 0.5f);
        corners.push_back(place + DirectionOf(yaw + turn) * zone.length);
    }
    return corners;
}

void FillZone(Sketch& sketch, const Zone& zone, Vec2 place, float yaw, const Color& color) {
    sketch.Cover(GetOutline(zone, place, yaw), color);
}

void DrawEdge(Sketch& sketch, const std::vector<Vec2>& outline, float from, float to, const Color& color) {
    const std::vector<Vec2> outer = Shrink(outline, from), inner = Shrink(outline, to);
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const std::size_t next = (i + 1) % outline.size();
        sketch.Flat(std::array{outer[i], outer[next], inner[next], inner[i]}, color);
    }
}

void DrawBorder(Sketch& sketch, const Zone& zone, Vec2 place, float yaw, Side side) {
    const std::vector<Vec2> outline = GetOutline(zone, place, yaw);
    const Color rim = GetMarkColor(side);
    if (!IsTheirs(side)) {
        DrawEdge(sketch, outline, 0, 0.1f, rim);
        DrawEdge(sketch, outline, 0.28f, 0.32f, rim);
        return;
    }
    DrawEdge(sketch, outline, -0.05f, 0, {1, 1, 1, 1});
    DrawEdge(sketch, outline, 0, 0.12f, rim);
    // The teeth start at 0.1, within the rim that ends at 0.12, so no gap shows between them.
    DrawTeeth(sketch, Shrink(outline, 0.1f), rim);
}

}  // namespace Client

/*
 * Builds a flat fan or strip of triangles just above the ground and hands it to the brush in one
 * call. The colour is faint at the origin and full at the far edge.
 */
#include "battle/views/GroundLight.h"

#include "engine/render/Drawable.h"

namespace Game {

using namespace Engine;

void GroundLight::Draw(Brush& brush, const Color& color) const {
    constexpr float Height = 0.05f;
    constexpr int Parts = 24;
    const Color faint = color * Color{1, 1, 1, 0.35f};
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> corners;
    const auto add = [&](Vec2 place, const Color& shade) { vertices.push_back({FromGround(place, Height), shade}); };
    const auto addTriangle = [&](int a, int b, int c) {
        for (const int corner : {a, b, c}) corners.push_back(static_cast<std::uint16_t>(corner));
    };
    const Vec2 ahead = ToGround(FromYaw(rotation) * Vec3{0, 0, 1});
    if (width > 0) {
        const Vec2 aside = Vec2{ahead.y, -ahead.x} * (width / 2);
        // Vertices 0 and 1 lie at the near end, 2 and 3 at the far one.
        for (const float side : {-1.0f, 1.0f}) add(center + aside * side, faint);
        for (const float side : {-1.0f, 1.0f}) add(center + ahead * length + aside * side, color);
        addTriangle(0, 1, 3);
        addTriangle(0, 3, 2);
    } else {
        add(center, faint);
        for (int i = 0; i <= Parts; ++i) {
            // An angle of 60 runs from 30 degrees before the rotation to 30 after it.
            const float turn = rotation + angle * (static_cast<float>(i) / Parts - 0.5f);
            add(center + ToGround(FromYaw(turn) * Vec3{0, 0, length}), color);
            // Vertex 0 is the centre, so rim point i has index i + 1.
            if (i > 0) addTriangle(0, i, i + 1);
        }
    }
    brush.Triangles(vertices, corners);
}

}  // namespace Game

/*
 * Fills the ground that would be hit and traces its outline over that. A circle is done then,
 * while other kinds get three arrowheads that run from the place towards `yaw`. Nothing is kept
 * between calls, so the motion comes from `seconds` alone.
 */
#include "client/figures/Aim.h"

#include <numbers>

namespace Client {

using namespace Engine;

void DrawAim(Sketch& sketch, const Zone& zone, Vec2 place, float yaw, float seconds, const AimColors& colors) {
    FillZone(sketch, zone, place, yaw, colors.fill);
    DrawEdge(sketch, GetOutline(zone, place, yaw), 0, 0.08f, colors.edge);
    if (zone.kind == ZoneKind::Circle) return;
    const Vec2 ahead = DirectionOf(yaw), aside = DirectionOf(yaw + 90);
    constexpr int Heads = 3;
    for (int i = 0; i < Heads; ++i) {
        // After 1 second the first head has gone 0.6 of its way, with its tip at 0.62 of the
        // length.
        const float rounds = seconds * 0.6f + static_cast<float>(i) / Heads, way = rounds - std::floor(rounds);
        const Vec2 tip = place + ahead * (zone.length * (0.2f + 0.7f * way));
        // The sine is 0 at both ends of the way, which hides the jump back.
        const Color faint = Faded(colors.edge, 0.8f * std::sin(way * std::numbers::pi_v<float>));
        constexpr float Size = 0.28f, Thickness = 0.14f;
        for (const float side : {-1.0f, 1.0f}) {
            const Vec2 wing = tip - ahead * Size + aside * (side * Size), back = ahead * -Thickness;
            sketch.Flat(std::array{tip, wing, wing + back, tip + back}, faint);
        }
    }
}

void DrawReach(Sketch& sketch, Vec2 place, float radius, const Color& color) {
    sketch.Cover(MakeDisc(place, radius), Faded(color, 0.05f));
    sketch.Arc(place, radius - 0.07f, radius, Faded(color, 0.7f));
}

}  // namespace Client

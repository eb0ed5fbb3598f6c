/*
 * Draws a fan of fourteen triangles that share one centre vertex and fade from the accent colour
 * to nothing at their tips. The angle is worked out anew from GetBeat() at each draw, so nothing
 * is kept between draws. A strength below 1 makes the rays fainter and also lets them move in
 * steps.
 */
#include "menu/widgets/SunRays.h"

#include <numbers>

#include "engine/animation/Beat.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Palette.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(SunRays);

void SunRays::Draw(Brush& brush) const {
    constexpr int Rays = 14;
    constexpr float SecondsOfTurn = 40, Width = 0.45f;
    const Rect area = GetObject().GetRect()->GetRect();
    const float radius =
        staysInside ? std::min(area.width, area.height) / 2 : std::max(area.width, area.height) * 0.55f;
    const Color near = Faded(Palette::Accent, 0.3f * strength), far = Faded(Palette::Accent, 0);
    // Each step redraws the whole screen. Faint rays behind text need only a few steps.
    constexpr double FaintSteps = 5, Hair = 1e-6;
    // Rounds down to fifths: 3.27 gives 16.35, then 16, then 3.2. Hair keeps a product just under
    // a whole number from falling back a step.
    const double now = strength < 1 ? std::floor(GetBeat() * FaintSteps + Hair) / FaintSteps : GetBeat();
    const double turn = std::fmod(now / SecondsOfTurn, 1);
    const Vec3 middle = GetTransform().ToWorld({area.Center().x, area.Center().y, 0});
    std::vector<Vertex> vertices{{middle, near}};
    std::vector<std::uint16_t> triangles;
    for (int i = 0; i < Rays; ++i) {
        triangles.push_back(0);
        for (const float side : {0.0f, Width}) {
            // Counted in whole turns: before the rotation, ray 7 spans 7/14 to 7.45/14, which
            // leaves 55% of its share dark.
            const float angle = (static_cast<float>(i) + side) / Rays + static_cast<float>(turn);
            const float radians = angle * 2 * std::numbers::pi_v<float>;
            const Vec2 tip = area.Center() + Vec2{std::cos(radians), std::sin(radians)} * radius;
            // The size before the push is the index of the tip that is added next.
            triangles.push_back(static_cast<std::uint16_t>(vertices.size()));
            vertices.push_back({GetTransform().ToWorld({tip.x, tip.y, 0}), far});
        }
    }
    brush.Triangles(vertices, triangles);
}

}  // namespace Menu

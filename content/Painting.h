// Paints pictures point by point, and has the shapes that many of them share.
//
//     out.AddPicture("menu/eventscenery", "Glow", Paint(240, 120, [](const Vec2& p) { return ...; }));
#pragma once

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/assets/PaintPicture.h"
#include "engine/ui/Palette.h"

namespace Content {

using Engine::Color, Engine::Lerp, Engine::Picture, Engine::Smooth, Engine::Vec2;
using Engine::Palette::FromHex;

/// `colorAt` is given a point of the picture, from 0 to 1, with 1 at the top.
template <class F>
Picture Paint(int width, int height, F colorAt) {
    const Vec2 unit{1 / static_cast<float>(width), 1 / static_cast<float>(height)};
    return Engine::PaintPicture(width, height, [&](Vec2 pixel) {
        const Vec2 point = pixel * unit;
        return colorAt(Vec2{point.x, 1 - point.y});
    });
}

/// The colour that is seen when `above` lies over `below`.
inline Color Over(const Color& below, const Color& above) {
    if (above.a <= 0) return below;
    const float alpha = above.a + below.a * (1 - above.a);
    Color seen = Lerp(below, above, above.a / alpha);
    seen.a = alpha;
    return seen;
}

/// Lays a colour over what is there, where `inside` is above 0; its edge is that wide on both sides.
inline void Lay(Color& below, const Color& color, float inside, float edge) {
    below = Over(below, Faded(color, Smooth(-edge, edge, inside)));
}

/// The ridge of one of three ranges of hills, the farthest first. It goes on where the next picture begins.
inline float RidgeAt(int range, float x) {
    constexpr float Heights[] = {0.42f, 0.3f, 0.17f}, Waves[] = {0.05f, 0.045f, 0.03f};
    const float turn = x * 2 * std::numbers::pi_v<float>, shift = static_cast<float>(range) * 1.7f;
    return Heights[range] + Waves[range] * (std::sin(turn * 2 + shift) + 0.6f * std::sin(turn * 5 + 2 * shift)) +
           0.008f * std::sin(turn * 23 + shift);
}

/// A number between 0 and 1 that looks random, but is always the same for the same place.
inline float Scatter(int x, int y) {
    const auto mixed = static_cast<std::uint32_t>(x) * 73856093u ^ static_cast<std::uint32_t>(y) * 19349663u;
    return static_cast<float>((mixed ^ mixed >> 13) * 1274126177u >> 8 & 0xFFFF) / 65535;
}

inline float StarAt(const Vec2& p, float ratio) {
    constexpr float Cells = 26, Rare = 0.86f;
    const Vec2 place{p.x * Cells * ratio, p.y * Cells};
    const int x = static_cast<int>(place.x), y = static_cast<int>(place.y);
    const float chance = Scatter(x, y);
    if (chance < Rare) return 0;
    const Vec2 middle{static_cast<float>(x) + 0.2f + 0.6f * Scatter(y, x),
                      static_cast<float>(y) + 0.2f + 0.6f * Scatter(x + 7, y)};
    return Smooth(0.14f, 0.03f, Engine::Length(place - middle)) * (chance - Rare) / (1 - Rare);
}

}  // namespace Content

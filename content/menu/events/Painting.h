// Pictures painted point by point, for the places of events.
//
//     out.AddPicture("menu/eventscenery", "Glow", Paint(240, 120, [](const Vec2& p) { return ...; }));
#pragma once

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/assets/Picture.h"
#include "engine/ui/Palette.h"

namespace Content {

using Engine::Color, Engine::Picture, Engine::Vec2;
using Engine::Palette::FromHex;

/// Of those who tell an event's story, and fill the screen.
inline constexpr int TellerSide = 900;

inline Color Mix(const Color& a, const Color& b, float part) {
    return {std::lerp(a.r, b.r, part), std::lerp(a.g, b.g, part), std::lerp(a.b, b.b, part), std::lerp(a.a, b.a, part)};
}
inline float Smooth(float from, float to, float value) {
    const float part = std::clamp((value - from) / (to - from), 0.0f, 1.0f);
    return part * part * (3 - 2 * part);
}

/// `colorAt` is given a point of the picture, from 0 to 1, with 1 at the top.
template <class F>
Picture Paint(int width, int height, F colorAt) {
    Picture picture{"", width, height, {}};
    picture.pixels.reserve(std::size_t(width) * std::size_t(height) * 4);
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const Color color = colorAt(Vec2{(static_cast<float>(x) + 0.5f) / static_cast<float>(width),
                                             1 - (static_cast<float>(y) + 0.5f) / static_cast<float>(height)});
            for (const float part : {color.r, color.g, color.b, color.a}) {
                picture.pixels.push_back(static_cast<std::uint8_t>(std::lround(std::clamp(part, 0.0f, 1.0f) * 255)));
            }
        }
    }
    return picture;
}

/// The ridge of one of three ranges of hills, the farthest first. It goes on where the next picture begins.
inline float RidgeAt(int range, float x) {
    constexpr float Heights[] = {0.42f, 0.3f, 0.17f}, Waves[] = {0.05f, 0.045f, 0.03f};
    const float turn = x * 2 * std::numbers::pi_v<float>, shift = static_cast<float>(range) * 1.7f;
    return Heights[range] + Waves[range] * (std::sin(turn * 2 + shift) + 0.6f * std::sin(turn * 5 + 2 * shift)) +
           0.008f * std::sin(turn * 23 + shift);
}

/// Between 0 and 1, the same for the same place.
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

/*
 * Draws turning rays and falling confetti from nothing but a color, a size and a start time. Show
 * stores these and switches the object on; each Draw then works out the whole picture from the
 * time since. No piece keeps a state of its own, so calling Show again starts over, and the rays
 * go on until Hide.
 */
#include "menu/shop/draws/PrizeBurst.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Palette.h"

namespace Menu::Shop {

using namespace Engine;

ENGINE_COMPONENT(PrizeBurst);

void PrizeBurst::Show(const Color& newColor, bool isGreatPrize) {
    color = newColor;
    isGreat = isGreatPrize;
    start = Clock::Game();
    GetObject().SetActive(true);
}

void PrizeBurst::Draw(Brush& brush) const {
    // Subtracted as doubles first, so that a long running clock doesn't make the movement coarse.
    const auto age = static_cast<float>(Clock::Game() - start);
    DrawRays(brush, age);
    DrawSnips(brush, age);
}

/// The rays shoot out, then turn slowly.
void PrizeBurst::DrawRays(Brush& brush, float age) const {
    constexpr int Rays = 18;
    constexpr float Growth = 0.35f, TurnsPerSecond = 0.04f, Width = 0.5f;
    const Rect area = GetObject().GetRect()->GetRect();
    const float part = std::min(age / Growth, 1.0f);
    // Fast at first, then easing out: halfway through the growth the rays already have 75% of
    // their length.
    const float radius = std::max(area.width, area.height) * 0.62f * (1 - (1 - part) * (1 - part));
    const Color far = Faded(color, 0);
    const auto place = [this](Vec2 at) { return GetTransform().ToWorld({at.x, at.y, 0}); };
    // All rays share vertex 0 in the middle; each adds two at its far end, which fade to nothing.
    std::vector<Vertex> vertices{{place(area.Center()), Faded(color, 0.85f)}};
    std::vector<std::uint16_t> corners;
    for (int i = 0; i < Rays; ++i) {
        corners.push_back(0);
        for (const float side : {0.0f, Width}) {
            // Angles are in turns here. A ray fills half of its eighteenth, so 10 degrees of light
            // are followed by 10 of gap.
            const float angle = (static_cast<float>(i) + side) / Rays + age * TurnsPerSecond;
            const float radians = angle * 2 * std::numbers::pi_v<float>;
            corners.push_back(static_cast<std::uint16_t>(vertices.size()));
            vertices.push_back({place(area.Center() + Vec2{std::cos(radians), std::sin(radians)} * radius), far});
        }
    }
    brush.Triangles(vertices, corners);
}

/// The confetti is thrown up from the middle. Each snip's place is calculated from its number and the time.
void PrizeBurst::DrawSnips(Brush& brush, float age) const {
    constexpr float Life = 2.6f, Gravity = 900;
    if (age > Life) return;
    const Vec2 middle = GetObject().GetRect()->GetRect().Center();
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> corners;
    const int count = isGreat ? 130 : 45;
    for (int i = 0; i < count; ++i) {
        const auto chance = [i](float seed) {  // a random number from 0 to 1, always the same for this snip
            // Counted from 1, since the sine for 0 would give the first snip 0 for every seed.
            const float wave = std::sin(static_cast<float>(i + 1) * seed) * 4375.5f;
            return wave - std::floor(wave);
        };
        const Vec2 speed{(chance(12.99f) - 0.5f) * 1300, 350 + 750 * chance(78.23f)};
        // A snip with an upward speed of 900 is 450 above the middle after one second and back at
        // its height after two.
        const Vec2 at = middle + speed * age - Vec2{0, Gravity * age * age / 2};
        const float turn = age * (4 + 9 * chance(37.7f)) + static_cast<float>(i), half = 7 + 6 * chance(5.13f);
        // The snip turns over, so it looks thin from the side.
        const Vec2 along = Vec2{std::cos(turn), std::sin(turn)} * half;
        const Vec2 across = Vec2{-std::sin(turn), std::cos(turn)} * half * std::sin(turn * 1.7f);
        Color paper = i % 3 == 0 ? color : Palette::Tiers[static_cast<std::size_t>(i) % Palette::Tiers.size()];
        // Opaque until 2.1 seconds, half faded at 2.35, gone at 2.6.
        paper.a = std::clamp((Life - age) * 2, 0.0f, 1.0f);
        // Must be read before the four corners are added, because the two triangles count from it.
        // Even 130 snips need only 520 vertices, well within 16 bits.
        const auto first = static_cast<std::uint16_t>(vertices.size());
        for (const Vec2& corner :
             {at + along + across, at + along - across, at - along - across, at - along + across}) {
            vertices.push_back({GetTransform().ToWorld({corner.x, corner.y, 0}), paper});
        }
        for (const int corner : {0, 1, 2, 0, 2, 3}) corners.push_back(static_cast<std::uint16_t>(first + corner));
    }
    brush.Triangles(vertices, corners);
}

}  // namespace Menu::Shop

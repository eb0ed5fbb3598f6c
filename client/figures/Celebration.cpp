#include "client/figures/Celebration.h"

#include <numbers>

#include "client/figures/Chance.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(Celebration);

namespace {

constexpr float FullTurn = 2 * std::numbers::pi_v<float>;

Vec2 Toward(float angle) { return {std::cos(angle), std::sin(angle)}; }

}  // namespace

/// One picture of the celebration, in the units of its rectangle.
struct Celebration::Scene {
    Brush& brush;
    const RectTransform& rect;
    const Rect area;
    const float age;

    std::vector<Vertex> vertices = {};
    std::vector<std::uint16_t> corners = {};

    /// A convex piece; its first corner, or so many, may have a colour of their own.
    void Add(std::initializer_list<Vec2> outline, const Color& first, const Color& others, std::size_t firstOnes = 1) {
        const auto begin = static_cast<std::uint16_t>(vertices.size());
        for (const Vec2& place : outline) {
            const bool isFirst = vertices.size() - begin < firstOnes;
            vertices.push_back({rect.ToWorld({place.x, place.y, 0}), isFirst ? first : others});
        }
        for (std::uint16_t i = 2; i < outline.size(); ++i) {
            for (const int corner : {0, i - 1, int(i)}) corners.push_back(static_cast<std::uint16_t>(begin + corner));
        }
    }
    void Paint(Blend blend) {
        brush.Triangles(vertices, corners, nullptr, blend);
        vertices.clear();
        corners.clear();
    }

    /// A point at an angle from the middle; with `part` 1 it lies on the ellipse that touches the area's sides. So the
    /// light of a flat banner is flat, too, and hides nothing below it.
    Vec2 At(float angle, float part) const { return area.Center() + Toward(angle) * area.Size() * (part / 2); }

    void AddRays(const Color& color) {
        constexpr int Rays = 14;
        constexpr float Speed = 0.12f, HalfWidth = FullTurn / Rays / 4;
        const float length = std::numbers::sqrt2_v<float> * std::min(age * 2.5f, 1.0f);  // into the corners
        for (int i = 0; i < Rays; ++i) {
            const float angle = FullTurn * static_cast<float>(i) / Rays + age * Speed;
            Add({area.Center(), At(angle - HalfWidth, length), At(angle + HalfWidth, length)}, Faded(color, 0.5f),
                Faded(color, 0));
        }
    }
    /// A ring of light that runs outwards in the beginning.
    void AddBurst(const Color& color) {
        constexpr float Seconds = 0.7f;
        constexpr int Pieces = 48;
        if (age >= Seconds) return;
        const float left = 1 - age / Seconds, outer = 1 - left * left * left;
        const float inner = std::max(outer - 0.2f * left, 0.0f);
        for (int i = 0; i < Pieces; ++i) {
            const float from = FullTurn * static_cast<float>(i) / Pieces;
            const float to = FullTurn * static_cast<float>(i + 1) / Pieces;
            Add({At(to, inner), At(from, inner), At(from, outer), At(to, outer)}, Faded(color, 0), Faded(color, left),
                2);
        }
    }
    /// Petals that flutter down, or embers that sink.
    void AddFlakes(int count, float speed, std::initializer_list<Color> colors) {
        constexpr float Margin = 40;
        for (int i = 0; i < count; ++i) {
            const float pace = speed * (0.7f + 0.6f * Chance(i, 1)), height = area.height + 2 * Margin;
            const float fallen = std::fmod(Chance(i, 2) * height + age * pace, height);
            const float sway = 36 * std::sin(age * (0.8f + Chance(i, 3)) + static_cast<float>(i));
            const Vec2 place{area.x + area.width * Chance(i, 4) + sway, area.y + area.height + Margin - fallen};
            const float size = 9 + 10 * Chance(i, 5);
            const Vec2 along = Toward(age * (0.5f + Chance(i, 6)) + static_cast<float>(i)) * size;
            // The flake turns, and shows its edge now and then.
            const Vec2 across = Vec2{-along.y, along.x} * (0.55f * std::cos(age * (2 + 2 * Chance(i, 7))));
            const Color& color = colors.begin()[static_cast<std::size_t>(i) % colors.size()];
            const Color shown = Faded(color, std::min(age * 2, 1.0f));
            Add({place + along, place + across, place - along, place - across}, shown, shown);
        }
    }
};

void Celebration::OnEnabled() { start = Clock::Game(); }

void Celebration::Draw(Brush& brush) const {
    const RectTransform* rect = GetObject().GetRect();
    if (!rect) return;
    Scene scene{brush, *rect, rect->GetRect(), static_cast<float>(Clock::Game() - start)};
    if (isSad) {
        scene.AddFlakes(36, 70, {Faded(color, 0.6f), Faded(Palette::Off, 0.5f)});
        return scene.Paint(Blend::Cover);
    }
    scene.AddRays(color);
    scene.AddBurst(Palette::Text);
    scene.Paint(Blend::Glow);
    scene.AddFlakes(90, 210, {color, Palette::Text, Palette::Accent, Palette::Warning});
    scene.Paint(Blend::Cover);
}

}  // namespace Client

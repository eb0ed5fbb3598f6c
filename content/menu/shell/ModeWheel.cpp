// The wheel of the home screen that the ways to play stand on.
#include <algorithm>
#include <cmath>

#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::Vec2;
namespace Palette = Engine::Palette;

constexpr int Side = 288;

struct Piece {
    /// How far a point lies inside, in halves of the picture's width.
    float depth;
    Color color;
};

/// From behind, for a point between -1 and 1.
std::vector<Piece> CutAt(Vec2 p) {
    const float radius = std::hypot(p.x, p.y);
    const Vec2 q{std::max(std::abs(p.x), std::abs(p.y)), std::min(std::abs(p.x), std::abs(p.y))};  // an eighth of it
    const auto ring = [radius](float at, float half) { return half - std::abs(radius - at); };
    const auto gem = [q](float at, float half) { return (half - std::abs(q.x - at) - q.y) / std::sqrt(2.0f); };
    const float bead = 0.045f - std::hypot(q.x - 0.56f, q.y - 0.56f);
    const Color gold = Palette::Accent, light = Engine::Lerp(gold, Color{}, 0.5f), dark = Palette::Ground;
    Color ground = Palette::Raised;
    ground.a = 0.85f;
    return {
        {0.8f - radius, ground},  {ring(0.79f, 0.07f), dark}, {ring(0.79f, 0.045f), gold}, {ring(0.655f, 0.012f), gold},
        {gem(0.79f, 0.2f), dark}, {gem(0.79f, 0.165f), gold}, {gem(0.79f, 0.085f), light}, {bead, light}};
}

Engine::Picture DrawWheel() {
    Engine::Picture picture{"", Side, Side, {}};
    picture.pixels.reserve(std::size_t(Side) * Side * 4);
    constexpr float Half = Side / 2.0f;
    for (int y = 0; y < Side; ++y) {
        for (int x = 0; x < Side; ++x) {
            Color color{0, 0, 0, 0};
            for (const Piece& piece : CutAt({(float(x) + 0.5f) / Half - 1, (float(y) + 0.5f) / Half - 1})) {
                const float part = std::clamp(piece.depth * Half + 0.5f, 0.0f, 1.0f) * piece.color.a;
                const float alpha = part + color.a * (1 - part);
                if (part > 0) color = Engine::Lerp(color, piece.color, part / alpha);
                color.a = alpha;
            }
            for (const float value : {color.r, color.g, color.b, color.a}) {
                picture.pixels.push_back(static_cast<std::uint8_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255)));
            }
        }
    }
    return picture;
}

void PackModeWheel(Packer& out) { out.AddPicture("common/battlemodeicon", "battlemode.wheel", DrawWheel()); }
CONTENT(PackModeWheel);

}  // namespace
}  // namespace Content

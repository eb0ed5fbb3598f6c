// The wheel on the home screen with the buttons that start a match.
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

namespace Palette = Engine::Palette;

constexpr int Side = 288;

struct Piece {
    /// How deep a point is inside the piece, in halves of the picture's width.
    float depth;
    Color color;
};

/// The wheel's pieces at a point between -1 and 1, the rearmost first.
std::vector<Piece> CutAt(Vec2 p) {
    const float radius = std::hypot(p.x, p.y);
    const Vec2 q{std::max(std::abs(p.x), std::abs(p.y)), std::min(std::abs(p.x), std::abs(p.y))};  // an eighth of it
    const auto ring = [radius](float at, float half) { return half - std::abs(radius - at); };
    const auto gem = [q](float at, float half) { return (half - std::abs(q.x - at) - q.y) / std::sqrt(2.0f); };
    const float bead = 0.045f - std::hypot(q.x - 0.56f, q.y - 0.56f);
    const Color gold = Palette::Accent, light = Lerp(gold, Color{}, 0.5f), dark = Palette::Ground;
    const Color ground = Faded(Palette::Raised, 0.85f);
    return {
        {0.8f - radius, ground},  {ring(0.79f, 0.07f), dark}, {ring(0.79f, 0.045f), gold}, {ring(0.655f, 0.012f), gold},
        {gem(0.79f, 0.2f), dark}, {gem(0.79f, 0.165f), gold}, {gem(0.79f, 0.085f), light}, {bead, light}};
}

Picture DrawWheel() {
    constexpr float Half = Side / 2.0f;
    return Engine::PaintPicture(Side, Side, [](Vec2 pixel) {
        Color color{0, 0, 0, 0};
        for (const Piece& piece : CutAt(pixel / Half - Vec2{1, 1})) {
            color = Over(color, Faded(piece.color, std::clamp(piece.depth * Half + 0.5f, 0.0f, 1.0f)));
        }
        return color;
    });
}

void PackModeWheel(Packer& out) { out.AddPicture("common/battlemodeicon", "battlemode.wheel", DrawWheel()); }
CONTENT(PackModeWheel);

}  // namespace
}  // namespace Content

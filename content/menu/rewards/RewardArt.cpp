// Pictures for daily rewards: the light behind a reward, the cover that hides it, and the stamps; and for the energy of
// missions.
#include <cmath>
#include <numbers>

#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::Picture;

/// Rays that fade towards the edge, around a bright middle.
Picture DrawLight() {
    constexpr int Side = 256, Rays = 12;
    constexpr float Middle = Side / 2.0f;
    return Engine::PaintPicture(Side, Side, [](Engine::Vec2 pixel) {
        const float dx = pixel.x / Middle - 1, dy = pixel.y / Middle - 1;
        const float away = std::hypot(dx, dy), fade = std::max(0.0f, 1 - away);
        const float ray = 0.5f + 0.5f * std::sin(std::atan2(dy, dx) * Rays);
        constexpr Color Gold = Color::FromBytes(255, 226, 150);
        return Faded(Gold, fade * (0.25f + 0.75f * ray) + fade * fade * fade);
    });
}

Picture DrawStamp(const char* sign, const Color& color) {
    constexpr int Side = 192, Inner = 132;
    Picture stamp = Draw({{Shape::Disc, color}}, Side, Side);
    Place(stamp, Draw({{Shape::None, {}, sign, {}}}, Inner, Inner), (Side - Inner) / 2, (Side - Inner) / 2);
    return stamp;
}

void PackRewardArt(Packer& out) {
    constexpr const char* Bundle = "asset/ui/dailylogin";
    constexpr Color Violet{0.55f, 0.36f, 0.85f, 1}, Gold{0.95f, 0.68f, 0.2f, 1};
    constexpr Color Ink{0.2f, 0.66f, 0.38f, 1}, FadedInk{0.45f, 0.45f, 0.55f, 1};
    out.AddPicture(Bundle, "Light", DrawLight());
    out.AddPicture(Bundle, "Mystery", DrawEmblem({"gift", Violet, Plate::Disc, Edge::Gold}));
    out.AddPicture(Bundle, "Picked", DrawStamp("✔", Ink));
    out.AddPicture(Bundle, "Missed", DrawStamp("✖", FadedInk));
    out.AddPicture("common/currencyicon", "Energy", DrawEmblem({"bolt", Gold}));
}
CONTENT(PackRewardArt);

}  // namespace
}  // namespace Content

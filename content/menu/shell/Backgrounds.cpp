// What lies behind the menus: the land of the events by night, lit in a colour of the menu's own. Twice as wide as high,
// so that it covers every screen.
#include "content/Packer.h"
#include "content/Painting.h"
#include "engine/core/LowerCase.h"

namespace Content {

namespace {

namespace Palette = Engine::Palette;

struct Ground {
    const char* name;
    Color light;
};

const Ground Grounds[] = {
    {"BGHome", Palette::GroundLight},
    {"BG01", Palette::GroundLight},
    {"BGGacha", Palette::FromHex(0x5A2E6E)},
    {"BGLotto", Palette::FromHex(0x6E4A2E)},
    {"BGClassic", Palette::FromHex(0x2E4A6E)},
    {"BGRanked", Palette::FromHex(0x6E5A2E)},
    {"BGScoreboard", Palette::FromHex(0x2E3F6E)},
    {"BGGuild", Palette::FromHex(0x2E6E5E)},
    {"BGGuildBlessing", Palette::FromHex(0x2E6E48)},
    {"BGGuildBlessingMinigame", Palette::FromHex(0x3C6E2E)},
    {"BGEventMission", Palette::FromHex(0x6E2E4E)},
    {"BGEventAnniversary", Palette::FromHex(0x6E2E2E)},
    {"BGEventCollab1", Palette::FromHex(0x2E5E6E)},
    {"BGEventCollab1Landing", Palette::FromHex(0x2E6A6E)},
    {"BGEventType4Menu", Palette::FromHex(0x4E2E6E)},
    {"BGEventType4Album", Palette::FromHex(0x462E5E)},
    {"BGEventCombination", Palette::FromHex(0x6E3A2E)},
    {"BGBibliotheca", Palette::FromHex(0x4A3A2E)},
    {"BGBibliothecaLanding", Palette::FromHex(0x5E4A36)},
};

constexpr int Width = 640, Height = 320;

/// A point of the land that all menus share: how much of the menu's light falls on it, and how much of a star.
struct Point {
    float light, star;
};

Point LookAt(const Vec2& p) {
    constexpr float Edge = 0.002f, Depth = 0.34f;
    const float away = std::hypot((p.x - 0.5f) / 0.75f, (p.y - 0.42f) / 0.55f);
    Point point{1.25f * Smooth(1, 0, away), 0.12f * StarAt(p, 2) * Smooth(0.5f, 0.75f, p.y)};
    for (int range = 0; range < 3; ++range) {  // the farthest first
        const float inside = RidgeAt(range, p.x) - p.y, cover = Smooth(-Edge, Edge, inside);
        const float hill = 0.75f - 0.25f * static_cast<float>(range);
        const float light = hill * (1 - 0.75f * std::clamp(inside / Depth, 0.0f, 1.0f));
        point = {std::lerp(point.light, light, cover), point.star * (1 - cover)};
    }
    return point;
}

void PackBackgrounds(Packer& out) {
    static constexpr Color Star = Palette::FromHex(0xFFF3D0);
    std::vector<Point> land;
    for (int y = 0; y < Height; ++y) {
        for (int x = 0; x < Width; ++x) {
            land.push_back(
                LookAt({(static_cast<float>(x) + 0.5f) / Width, 1 - (static_cast<float>(y) + 0.5f) / Height}));
        }
    }
    for (const Ground& ground : Grounds) {
        const Picture picture = Engine::PaintPicture(Width, Height, [&](Vec2 pixel) {
            const auto [light, star] =
                land[static_cast<std::size_t>(pixel.y) * Width + static_cast<std::size_t>(pixel.x)];
            return Lerp(Lerp(Palette::Ground, ground.light, light), Star, star);
        });
        out.AddPicture("background/" + Engine::LowerCase(ground.name), ground.name, picture);
    }
}
CONTENT(PackBackgrounds);

}  // namespace
}  // namespace Content

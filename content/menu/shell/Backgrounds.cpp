// What lies behind the menus: the night over the arena, lit in a colour of the menu's own. Twice as wide as high, so
// that it covers every screen.
#include <algorithm>
#include <cmath>

#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Color;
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

Engine::Picture Paint(const Color& light) {
    constexpr int Width = 320, Height = 160;
    Engine::Picture picture{"", Width, Height, {}};
    picture.pixels.reserve(std::size_t(Width) * Height * 4);
    const auto mix = [](float from, float to, float part) {
        return static_cast<std::uint8_t>(std::lround(255 * (from + (to - from) * part)));
    };
    for (int y = 0; y < Height; ++y) {
        for (int x = 0; x < Width; ++x) {
            const float across = (static_cast<float>(x) / Width - 0.5f) / 0.62f;
            const float down = (static_cast<float>(y) / Height - 0.15f) / 0.8f;
            const float near = std::max(0.0f, 1 - std::hypot(across, down));
            const float part = near * near * (3 - 2 * near);
            const Color& dark = Palette::Ground;
            picture.pixels.insert(picture.pixels.end(), {mix(dark.r, light.r, part), mix(dark.g, light.g, part),
                                                         mix(dark.b, light.b, part), 255});
        }
    }
    return picture;
}

void PackBackgrounds(Packer& out) {
    for (const Ground& ground : Grounds) {
        std::string bundle = std::string("background/") + ground.name;
        std::ranges::transform(bundle, bundle.begin(),
                               [](char c) { return c >= 'A' && c <= 'Z' ? char(c | 0x20) : c; });
        out.AddPicture(bundle, ground.name, Paint(ground.light));
    }
}
CONTENT(PackBackgrounds);

}  // namespace
}  // namespace Content

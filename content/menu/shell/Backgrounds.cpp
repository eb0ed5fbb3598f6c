// What lies behind the menus: the night over the arena, lit in a colour of the menu's own. Twice as wide as high, so
// that it covers every screen.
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

Picture PaintGround(const Color& light) {
    return Paint(320, 160, [&light](const Vec2& p) {
        const float away = std::hypot((p.x - 0.5f) / 0.62f, (0.85f - p.y) / 0.8f);
        return Lerp(Engine::Palette::Ground, light, Smooth(1, 0, away));
    });
}

void PackBackgrounds(Packer& out) {
    for (const Ground& ground : Grounds) {
        out.AddPicture("background/" + Engine::LowerCase(ground.name), ground.name, PaintGround(ground.light));
    }
}
CONTENT(PackBackgrounds);

}  // namespace
}  // namespace Content

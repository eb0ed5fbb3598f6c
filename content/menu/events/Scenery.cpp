// The scenery of events: landscapes by evening and by night, the lanterns on the road, and pictures for entries and
// guides.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/client/Portrait.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "game/ids/KsatriyaId.h"

namespace Content {

namespace {

// Paints the scenery of events point by point and hands it to the Packer, each picture under the
// name it is asked for by. PaintLand does most of the work: a Land says how the light runs from
// side to side and whether there is a disc, lanterns or rain, and each point is then worked out on
// its own, one layer over another, with StarAt, RidgeAt and RainAt telling what lies there. The
// Pack functions choose the numbers and names and are registered with CONTENT. Signs, entries and
// guides are put together by DrawEmblem instead.
constexpr char Bundle[] = "menu/eventscenery";

// ---- Lands ----

struct Light {
    // `horizon` tints the farther hills as well as the low sky, which makes them look hazy.
    Color sky, horizon, hills;
};
constexpr Light Dusk{FromHex(0x4A2F6B), FromHex(0xF0925A), FromHex(0x3A2148)};
constexpr Light Midnight{FromHex(0x0C1030), FromHex(0x3C4A8C), FromHex(0x0A0D24)};

// With a `part` of 0 the result is `a`, with 1 it is `b`; PaintLand calls it anew for each point.
Light Blend(const Light& a, const Light& b, float part) {
    return {Lerp(a.sky, b.sky, part), Lerp(a.horizon, b.horizon, part), Lerp(a.hills, b.hills, part)};
}

struct Land {
    // The light at the two sides of the picture. Giving the same one twice makes it even all over.
    Light left, right;
    /// The sun or the moon; above 1 for none.
    Vec2 disc{0.5f, 2};
    // Stretches x wherever distances are measured, so that the disc and the glow of lanterns come
    // out round. A picture of 960 by 480 has 2.
    float ratio = 2;
    int lanterns = 0;
    bool rains = false;
};

/// Slanted strokes, each in a narrow cell of its own.
float RainAt(const Vec2& p, float ratio) {
    // Cells are counted along the picture's height, which is why x is multiplied by `ratio` first.
    // `Rare` is the share of cells, roughly, that stay without a stroke.
    constexpr float Columns = 70, Rows = 7, Slant = 0.12f, Rare = 0.45f, Strength = 0.5f;
    // Some of the height is added to x, so the columns lean: the higher a point is, the further
    // left its column lies.
    const float x = (p.x * ratio + p.y * Slant) * Columns;
    const int column = static_cast<int>(x);
    // Each column is shifted by an amount of its own, or the strokes would stand side by side in
    // level rows.
    const float y = p.y * Rows + Scatter(column, 5) * Rows;
    const int row = static_cast<int>(y);
    if (Scatter(column, row) < Rare) return 0;
    const float across = std::abs(x - static_cast<float>(column) - 0.5f), along = y - static_cast<float>(row);
    // Smooth also runs backwards when `from` is the greater: across, it is 1 up to 0.04 from the
    // middle of the cell and 0 from 0.16 on, so a stroke never reaches the next column. Along the
    // cell the lower end fades slowly, from 0.45 down to 0.2, and the upper one quickly, from 0.7
    // to 0.8.
    return Strength * Smooth(0.16f, 0.04f, across) * Smooth(0.2f, 0.45f, along) * Smooth(0.8f, 0.7f, along);
}

// The order of the layers matters, as each covers those before it: sky, stars, halo, disc, hills,
// rain, lanterns. Hills painted before the disc, for example, could no longer hide a setting sun.
Engine::Picture PaintLand(int width, int height, const Land& land) {
    static constexpr Color Moon = FromHex(0xFFF3D0), Flame = FromHex(0xFFC060), Drop = FromHex(0xBFD8F0);
    return Paint(width, height, [&land](const Vec2& p) {
        const Light light = Blend(land.left, land.right, Smooth(0, 1, p.x));
        // Stars come out only as far as the sky is dark, measured by red and green alone, so that
        // a deep blue still counts as night. They are full at a sum of 0.1 and gone at 0.5; Rain
        // has none whatever its sky.
        const float darkness = land.rains ? 0 : Smooth(0.5f, 0.1f, light.sky.r + light.sky.g);
        Color color = Lerp(light.horizon, light.sky, Smooth(0.3f, 0.95f, p.y));
        color = Lerp(color, Moon, StarAt(p, land.ratio) * darkness * Smooth(0.4f, 0.7f, p.y));
        const float far = Engine::Length(Vec2{(p.x - land.disc.x) * land.ratio, p.y - land.disc.y});
        // The halo reaches 0.5 around the disc. With the default height of 2 the disc is at least
        // 1 away from every point, so neither halo nor disc shows.
        color = Lerp(color, Moon, 0.4f * Smooth(0.5f, 0.08f, far));
        color = Lerp(color, Moon, Smooth(0.093f, 0.087f, far));
        for (int range = 0; range < 3; ++range) {
            const float inside = RidgeAt(range, p.x) - p.y;
            // The nearer the range, the less of the horizon is mixed in: its share of the dark
            // hill colour is 0.55, then 0.77, then 0.99.
            const Color hill = Lerp(light.horizon, light.hills, 0.55f + 0.22f * static_cast<float>(range));
            // `inside` is positive below the ridge. The narrow step around 0 softens the edge over
            // about two rows of pixels at a height of 480.
            color = Lerp(color, Lerp(hill, light.hills, Smooth(0, 0.3f, inside)), Smooth(-0.002f, 0.002f, inside));
        }
        if (land.rains) color = Lerp(color, Drop, RainAt(p, land.ratio));
        for (int i = 0; i < land.lanterns; ++i) {
            // Lanterns stand in the middles of equal parts: four are at 0.125, 0.375, 0.625 and
            // 0.875. The gap across the border of two chapters is therefore the same as within
            // one.
            const float x = (static_cast<float>(i) + 0.5f) / static_cast<float>(land.lanterns);
            // They change between the middle and the nearest range, just above the ridge. With an
            // even number the change also goes on into the next picture.
            const Vec2 lantern{x, RidgeAt(1 + i % 2, x) + 0.02f};
            const float away = Engine::Length(Vec2{(p.x - lantern.x) * land.ratio, p.y - lantern.y});
            color = Lerp(color, Flame, 0.5f * Smooth(0.07f, 0, away) + Smooth(0.011f, 0.007f, away));
        }
        return color;
    });
}

void PackLands(Packer& out) {
    constexpr int Width = 960, Height = 480;
    // The disc at 0.5 stands low, close above the far hills, for a setting sun; Night has it at
    // 0.76.
    out.AddPicture(Bundle, "Evening",
                   PaintLand(Width, Height, {.left = Dusk, .right = Dusk, .disc = {0.72f, 0.5f}, .lanterns = 9}));
    out.AddPicture(
        Bundle, "Night",
        PaintLand(Width, Height, {.left = Midnight, .right = Midnight, .disc = {0.72f, 0.76f}, .lanterns = 9}));

    constexpr Light Drought{FromHex(0xA8683A), FromHex(0xF6C46A), FromHex(0x5A2E1E)};
    constexpr Light Storm{FromHex(0x1C2A44), FromHex(0x5E7E98), FromHex(0x101C2C)};
    out.AddPicture(Bundle, "Drought", PaintLand(Width, Height, {Drought, Drought, {0.76f, 0.72f}}));
    out.AddPicture(Bundle, "Rain", PaintLand(Width, Height, {.left = Storm, .right = Storm, .rains = true}));

    // The road goes from dusk through the night to dawn.
    constexpr Light Forest{FromHex(0x0E2A30), FromHex(0x2F7064), FromHex(0x0A1F22)};
    constexpr Light Dawn{FromHex(0x6A4A8C), FromHex(0xF7B48A), FromHex(0x4A2F55)};
    constexpr Light LateNight{FromHex(0x35306E), FromHex(0x9A6AA0), FromHex(0x241C42)};
    constexpr Light Chapters[] = {Dusk, Forest, Midnight, LateNight, Dawn};
    // Five lights make four pictures, Chapter1 to Chapter4. Each ends with the light that the next
    // begins with, and RidgeAt repeats after a width of 1, so that they join without a seam. A new
    // light in the list adds a picture.
    for (std::size_t i = 0; i + 1 < std::size(Chapters); ++i) {
        const Land land{.left = Chapters[i], .right = Chapters[i + 1], .ratio = 1.6f, .lanterns = 4};
        out.AddPicture(Bundle, Engine::Format("Chapter{0}", i + 1), PaintLand(800, 480, land));
    }
}
CONTENT(PackLands);

/// The heroes who tell the events' stories.
void PackTellers(Packer& out) {
    using Game::KsatriyaId;
    for (const KsatriyaId hero : {KsatriyaId::KSA012, KsatriyaId::KSA021}) {
        out.AddPicture(Bundle, std::string(NameOf(hero)), DrawHero(static_cast<int>(hero), TellerSide, TellerSide));
    }
}
CONTENT(PackTellers);

void PackGlows(Packer& out) {
    // Distances are taken in the picture's own units, so the glow is an ellipse that fades to
    // nothing just at the middle of each side.
    out.AddPicture(Bundle, "Glow", Paint(240, 120, [](const Vec2& p) {
                       return Color{1, 1, 1, 0.5f * Smooth(0.5f, 0, Engine::Length(p - Vec2{0.5f, 0.5f}))};
                   }));
    // It changes only from left to right, from clear to the full ground colour at 0.9, so four
    // rows are enough.
    out.AddPicture(Bundle, "Fog", Paint(64, 4, [](const Vec2& p) {
                       Color night = Engine::Palette::Ground;
                       night.a = Smooth(0, 0.9f, p.x);
                       return night;
                   }));
}
CONTENT(PackGlows);

// ---- Signs ----

void PackSigns(Packer& out) {
    // The colour tells whether a milestone is done, the edge which kind it is: silver for normal,
    // gold for active.
    constexpr Color Lit = FromHex(0xE08A2E), Waiting = FromHex(0x5B4FB0), Dark = FromHex(0x3A3B52);
    out.AddPicture(Bundle, "MilestonePassive", DrawEmblem({"moon", Dark}));
    out.AddPicture(Bundle, "MilestoneNormal", DrawEmblem({"torch", Waiting, Plate::Disc, Edge::Silver}));
    out.AddPicture(Bundle, "MilestoneActive", DrawEmblem({"torch", Waiting, Plate::Disc, Edge::Gold}));
    out.AddPicture(Bundle, "MilestoneNormalDone", DrawEmblem({"torch", Lit, Plate::Disc, Edge::Silver}));
    out.AddPicture(Bundle, "MilestoneActiveDone", DrawEmblem({"torch", Lit, Plate::Disc, Edge::Gold}));

    constexpr struct {
        const char *route, *sign;
        Color color;
    } Entries[] = {{"eventnewplayermission", "star", FromHex(0x3E9E6A)},
                   {"eventmission", "flame", FromHex(0xC8452E)},
                   {"eventtype4landing", "moon", FromHex(0x4A55B8)},
                   {"eventcollaboration1landing", "gem", FromHex(0x2E8FA0)},
                   {"eventanniversarymission", "gift", FromHex(0xB0468C)}};
    // The route is also the picture's name, so an entry's route and its row here must change
    // together.
    for (const auto& [route, sign, color] : Entries) {
        out.AddPicture("menu/evententry", route, DrawEmblem({sign, color, Plate::Box, Edge::Gold}));
    }

    // Each guide has the colour of its event's entry above. Every row needs three signs, as one
    // left out would be a null pointer in the loop below.
    constexpr struct {
        const char* route;
        const char* signs[3];
        Color color;
    } Guides[] = {{"eventmissionguide", {"flame", "gift", "gift"}, FromHex(0xC8452E)},
                  {"eventnewplayermissionguide", {"sun", "rush", "crown"}, FromHex(0x3E9E6A)},
                  {"eventtype4guide", {"boot", "sword", "torch"}, FromHex(0x4A55B8)},
                  {"eventtype4mapguide", {"torch", "boot", "moon"}, FromHex(0x4A55B8)},
                  {"eventanniversarymissionguide", {"gift", "star", "gem"}, FromHex(0xB0468C)},
                  {"eventcollaboration1guide", {"target", "gem", "crown"}, FromHex(0x2E8FA0)},
                  {"eventcollaboration1missiongachaguide", {"gem", "target", "hourglass"}, FromHex(0x2E8FA0)}};
    for (const auto& [route, signs, color] : Guides) {
        for (int page = 0; page < 3; ++page) {
            // Pages count from 1 in the names: the first guide gives eventmissionguide_1 to
            // eventmissionguide_3.
            out.AddPicture("menu/guide", Engine::Format("{0}_{1}", route, page + 1),
                           DrawEmblem({signs[page], color, Plate::Disc, Edge::Gold}));
        }
    }
}
CONTENT(PackSigns);

}  // namespace
}  // namespace Content

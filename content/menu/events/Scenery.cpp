// What events look like: lands by evening and by night, the lanterns on the road through them, and pictures for entries
// and guides.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "content/Emblem.h"
#include "content/Packer.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Color, Engine::Vec2;
using Engine::Palette::FromHex;

constexpr char Bundle[] = "menu/eventscenery";

Color Mix(const Color& a, const Color& b, float part) {
    return {std::lerp(a.r, b.r, part), std::lerp(a.g, b.g, part), std::lerp(a.b, b.b, part), std::lerp(a.a, b.a, part)};
}
float Smooth(float from, float to, float value) {
    const float part = std::clamp((value - from) / (to - from), 0.0f, 1.0f);
    return part * part * (3 - 2 * part);
}

/// `colorAt` is given a point of the picture, from 0 to 1, with 1 at the top.
template <class F>
Engine::Picture Paint(int width, int height, F colorAt) {
    Engine::Picture picture{"", width, height, {}};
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

// ---- Lands ----

struct Light {
    Color sky, horizon, hills;
};
constexpr Light Dusk{FromHex(0x4A2F6B), FromHex(0xF0925A), FromHex(0x3A2148)};
constexpr Light Midnight{FromHex(0x0C1030), FromHex(0x3C4A8C), FromHex(0x0A0D24)};

Light Mix(const Light& a, const Light& b, float part) {
    return {Mix(a.sky, b.sky, part), Mix(a.horizon, b.horizon, part), Mix(a.hills, b.hills, part)};
}

struct Land {
    Light left, right;
    /// The sun or the moon; above 1 for none.
    Vec2 disc{0.5f, 2};
    float ratio = 2;
    int lanterns = 0;
};

/// The ridge of one of three ranges of hills, the farthest first. It goes on where the next picture begins.
float RidgeAt(int range, float x) {
    constexpr float Heights[] = {0.42f, 0.3f, 0.17f}, Waves[] = {0.05f, 0.045f, 0.03f};
    const float turn = x * 2 * std::numbers::pi_v<float>, shift = static_cast<float>(range) * 1.7f;
    return Heights[range] + Waves[range] * (std::sin(turn * 2 + shift) + 0.6f * std::sin(turn * 5 + 2 * shift)) +
           0.008f * std::sin(turn * 23 + shift);
}

/// Between 0 and 1, the same for the same place.
float Scatter(int x, int y) {
    const auto mixed = static_cast<std::uint32_t>(x) * 73856093u ^ static_cast<std::uint32_t>(y) * 19349663u;
    return static_cast<float>((mixed ^ mixed >> 13) * 1274126177u >> 8 & 0xFFFF) / 65535;
}

float StarAt(const Vec2& p, float ratio) {
    constexpr float Cells = 26, Rare = 0.86f;
    const Vec2 place{p.x * Cells * ratio, p.y * Cells};
    const int x = static_cast<int>(place.x), y = static_cast<int>(place.y);
    const float chance = Scatter(x, y);
    if (chance < Rare) return 0;
    const Vec2 middle{static_cast<float>(x) + 0.2f + 0.6f * Scatter(y, x),
                      static_cast<float>(y) + 0.2f + 0.6f * Scatter(x + 7, y)};
    return Smooth(0.14f, 0.03f, Engine::Length(place - middle)) * (chance - Rare) / (1 - Rare);
}

Engine::Picture PaintLand(int width, int height, const Land& land) {
    static constexpr Color Moon = FromHex(0xFFF3D0), Flame = FromHex(0xFFC060);
    return Paint(width, height, [&land](const Vec2& p) {
        const Light light = Mix(land.left, land.right, Smooth(0, 1, p.x));
        const float darkness = Smooth(0.5f, 0.1f, light.sky.r + light.sky.g);
        Color color = Mix(light.horizon, light.sky, Smooth(0.3f, 0.95f, p.y));
        color = Mix(color, Moon, StarAt(p, land.ratio) * darkness * Smooth(0.4f, 0.7f, p.y));
        const float far = Engine::Length(Vec2{(p.x - land.disc.x) * land.ratio, p.y - land.disc.y});
        color = Mix(color, Moon, 0.4f * Smooth(0.5f, 0.08f, far));
        color = Mix(color, Moon, Smooth(0.093f, 0.087f, far));
        for (int range = 0; range < 3; ++range) {
            const float inside = RidgeAt(range, p.x) - p.y;
            const Color hill = Mix(light.horizon, light.hills, 0.55f + 0.22f * static_cast<float>(range));
            color = Mix(color, Mix(hill, light.hills, Smooth(0, 0.3f, inside)), Smooth(-0.002f, 0.002f, inside));
        }
        for (int i = 0; i < land.lanterns; ++i) {
            const float x = (static_cast<float>(i) + 0.5f) / static_cast<float>(land.lanterns);
            const Vec2 lantern{x, RidgeAt(1 + i % 2, x) + 0.02f};
            const float away = Engine::Length(Vec2{(p.x - lantern.x) * land.ratio, p.y - lantern.y});
            color = Mix(color, Flame, 0.5f * Smooth(0.07f, 0, away) + Smooth(0.011f, 0.007f, away));
        }
        return color;
    });
}

void PackLands(Packer& out) {
    constexpr int Width = 960, Height = 480;
    out.AddPicture(Bundle, "Evening",
                   PaintLand(Width, Height, {.left = Dusk, .right = Dusk, .disc = {0.72f, 0.5f}, .lanterns = 9}));
    out.AddPicture(
        Bundle, "Night",
        PaintLand(Width, Height, {.left = Midnight, .right = Midnight, .disc = {0.72f, 0.76f}, .lanterns = 9}));

    // The road goes from dusk through the night to dawn.
    constexpr Light Forest{FromHex(0x0E2A30), FromHex(0x2F7064), FromHex(0x0A1F22)};
    constexpr Light Dawn{FromHex(0x6A4A8C), FromHex(0xF7B48A), FromHex(0x4A2F55)};
    constexpr Light LateNight{FromHex(0x35306E), FromHex(0x9A6AA0), FromHex(0x241C42)};
    constexpr Light Chapters[] = {Dusk, Forest, Midnight, LateNight, Dawn};
    for (std::size_t i = 0; i + 1 < std::size(Chapters); ++i) {
        const Land land{.left = Chapters[i], .right = Chapters[i + 1], .ratio = 1.6f, .lanterns = 4};
        out.AddPicture(Bundle, Engine::Format("Chapter{0}", i + 1), PaintLand(800, 480, land));
    }
}
CONTENT(PackLands);

void PackGlows(Packer& out) {
    out.AddPicture(Bundle, "Glow", Paint(240, 120, [](const Vec2& p) {
                       return Color{1, 1, 1, 0.5f * Smooth(0.5f, 0, Engine::Length(p - Vec2{0.5f, 0.5f}))};
                   }));
    out.AddPicture(Bundle, "Fog", Paint(64, 4, [](const Vec2& p) {
                       Color night = Engine::Palette::Ground;
                       night.a = Smooth(0, 0.9f, p.x);
                       return night;
                   }));
}
CONTENT(PackGlows);

// ---- Signs ----

void PackSigns(Packer& out) {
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
    for (const auto& [route, sign, color] : Entries) {
        out.AddPicture("menu/evententry", route, DrawEmblem({sign, color, Plate::Box, Edge::Gold}));
    }

    constexpr struct {
        const char* route;
        const char* signs[3];
        Color color;
    } Guides[] = {{"eventmissionguide", {"flame", "gift", "gift"}, FromHex(0xC8452E)},
                  {"eventnewplayermissionguide", {"sun", "rush", "crown"}, FromHex(0x3E9E6A)},
                  {"eventtype4guide", {"gate", "sword", "torch"}, FromHex(0x4A55B8)},
                  {"eventtype4mapguide", {"torch", "boot", "moon"}, FromHex(0x4A55B8)},
                  {"eventanniversarymissionguide", {"gift", "star", "gem"}, FromHex(0xB0468C)},
                  {"eventcollaboration1missiongachaguide", {"gem", "target", "hourglass"}, FromHex(0x2E8FA0)}};
    for (const auto& [route, signs, color] : Guides) {
        for (int page = 0; page < 3; ++page) {
            out.AddPicture("menu/eventguide", Engine::Format("{0}_{1}", route, page + 1),
                           DrawEmblem({signs[page], color, Plate::Disc, Edge::Gold}));
        }
    }
}
CONTENT(PackSigns);

}  // namespace
}  // namespace Content

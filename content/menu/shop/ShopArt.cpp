// The large pictures of the shop: what it recommends, and its boxes of runes.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/Portrait.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PenPath.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::Lerp;
using Engine::Picture;
using Engine::Vec2;
using Engine::Palette::FromHex;

void Append(Picture& picture, const Color& color) {
    const auto bytes = color.ToBytes();
    picture.pixels.insert(picture.pixels.end(), bytes.begin(), bytes.end());
}

/// Rays of light go out from behind whatever stands in the middle.
Picture DrawStage(const Color& color, int width, int height) {
    constexpr float Round = 18, Rays = 14;
    constexpr Color Night = FromHex(0x15132E);
    Picture stage{"", width, height, {}};
    const Vec2 half{static_cast<float>(width) / 2, static_cast<float>(height) / 2};
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const Vec2 p = Vec2{static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f} - half;
            const float way = Engine::Length(p) / half.y, glow = std::clamp(1.1f - 0.62f * way, 0.0f, 1.0f);
            const float wave = std::cos(std::atan2(p.y, p.x) * Rays) * way * 4 + 0.5f;
            const float light = glow * (0.62f + 0.3f * std::clamp(wave, 0.0f, 1.0f));
            const Vec2 out{std::max(std::abs(p.x) - half.x + Round, 0.0f),
                           std::max(std::abs(p.y) - half.y + Round, 0.0f)};
            Append(stage, {Lerp(Night.r, color.r, light), Lerp(Night.g, color.g, light), Lerp(Night.b, color.b, light),
                           std::clamp(Round - Engine::Length(out) + 0.5f, 0.0f, 1.0f)});
        }
    }
    return stage;
}

/// Wood and gold, from behind.
Picture DrawChest(int side) {
    struct Layer {
        Engine::PenPath path;
        float pen;
        Color color;
    };
    constexpr Color Wood = FromHex(0x8A4B2A), Dark = FromHex(0x4A2417), Gold = FromHex(0xFAC75C);
    static const std::vector<Layer> layers{
        {Engine::PenPath("f3 11.5,3.6 7.5,6.8 4.4,17.2 4.4,20.4 7.5,21 11.5,20.2 20.6,3.8 20.6"), 1.2f, Dark},
        {Engine::PenPath("f3.6 11,4.2 7.8,7 5,17 5,19.8 7.8,20.4 11"), 0, Wood},
        {Engine::PenPath("f3.7 12.2,20.3 12.2,19.7 20,4.3 20"), 0, Wood},
        {Engine::PenPath("7 5,6.6 7.5,6.6 20;17 5,17.4 7.5,17.4 20;3.6 11.6,20.4 11.6"), 1.3f, Gold},
        {Engine::PenPath("f10 10,14 10,14 14,12 15.6,10 14"), 0.8f, Gold},
        {Engine::PenPath("d 12 12 0.9"), 0, Dark},
    };
    Picture chest{"", side, side, {}};
    const float unit = Engine::PenPath::Sheet / static_cast<float>(side);
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const Vec2 p{(static_cast<float>(x) + 0.5f) * unit, (static_cast<float>(y) + 0.5f) * unit};
            const float light = 1.25f - 0.5f * p.y / Engine::PenPath::Sheet;
            Color seen{0, 0, 0, 0};
            for (const auto& [path, pen, color] : layers) {
                const float covers = std::clamp((pen / 2 - path.DistanceTo(p)) / unit + 0.5f, 0.0f, 1.0f);
                if (covers <= 0) continue;
                const float alpha = covers + seen.a * (1 - covers), part = covers / alpha;
                const auto mix = [&](float from, float to) { return Lerp(from, std::min(to * light, 1.0f), part); };
                seen = {mix(seen.r, color.r), mix(seen.g, color.g), mix(seen.b, color.b), alpha};
            }
            Append(chest, seen);
        }
    }
    return chest;
}

/// A hero with all that comes along.
Picture DrawBundle(int hero, int width, int height) {
    Picture picture = DrawStage(ColorOf(hero + 3), width, height);
    const int side = height * 9 / 10, chest = height * 2 / 5;
    Place(picture, DrawHero(hero, side, side), (width - side) / 2, height - side);
    Place(picture, DrawChest(chest), width / 2 + side / 5, height - chest);
    return picture;
}

/// Stones rise from it.
Picture DrawRuneBox(int stones) {
    constexpr int Width = 640, Height = 520, Chest = 280;
    constexpr Color Colors[] = {FromHex(0xF45F5F), FromHex(0x4FA6FF), FromHex(0x5FD68A), FromHex(0xFFCB00)};
    constexpr const char* Signs[] = {"✦", "☀", "☾", "⚡", "❄", "✿", "☘", "⚓", "☯", "♛", "★"};
    Picture picture = DrawStage(FromHex(stones > 3 ? 0xB06CF0 : 0x5A7CF0), Width, Height);
    for (int i = 0; i < stones; ++i) {
        const float angle = Engine::Lerp(-1.25f, 1.25f, stones > 1 ? float(i) / float(stones - 1) : 0.5f);
        const float radius = stones == 3 ? 225 : i % 2 == 0 ? 275 : 205;
        const int side = stones > 3 ? 84 : 104;
        const Vec2 at{Width / 2 + radius * std::sin(angle), Height - 110 - radius * std::cos(angle)};
        Place(picture, Draw({{Shape::Diamond, Colors[i % 4], Signs[i]}}, side, side), int(at.x) - side / 2,
              int(at.y) - side / 2);
    }
    Place(picture, DrawChest(Chest), (Width - Chest) / 2, Height - Chest - 12);
    return picture;
}

void PackShopArt(Packer& out) {
    for (const auto& [bundle, hero] : {std::pair("122", 10), {"123", 14}, {"124", 18}}) {
        out.AddPicture("common/featuredicon", std::string(bundle) + ".big", DrawBundle(hero, 920, 740));
        out.AddPicture("common/featuredicon", std::string(bundle) + ".small", DrawBundle(hero, 300, 240));
    }
    out.AddPicture("asset/ui/generalshop", "runebox.1", DrawRuneBox(3));
    out.AddPicture("asset/ui/generalshop", "runebox.11", DrawRuneBox(11));
}
CONTENT(PackShopArt);

}  // namespace
}  // namespace Content

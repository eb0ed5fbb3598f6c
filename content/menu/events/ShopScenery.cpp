// The guests' shop: from outside and inside, its shopkeeper, and its machines full of capsules.
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/client/Portrait.h"
#include "engine/core/Format.h"

namespace Content {

namespace {

// Paints the guests' shop and its machines into the same bundle as the other event scenery, whose
// names these must not repeat. Counter, Shop, Capsule and the rest are functions from a point to a
// colour, which Paint calls for each pixel; they build on InBox for shapes, on Lay to put a colour
// down with a soft edge, and on AddGoods for shelves. Scatter gives the same value for the same
// place, so the points of one bottle agree on its shape without anything being stored. PackGuests
// runs them all and adds the shopkeeper and the prizes.
constexpr char ShopBundle[] = "menu/eventscenery";

/// How far a point lies inside a rounded box; negative outside.
float InBox(const Vec2& p, const Vec2& middle, const Vec2& half, float round) {
    // The box is shrunk by `round` and the distance then let out again by as much, which rounds
    // the corners. In the middle of a box with halves of 0.1 and 0.05 and a `round` of 0.02,
    // `away` is (-0.08, -0.03) and the result 0.02 + 0.03 = 0.05, the way to the nearest side.
    const Vec2 away{std::abs(p.x - middle.x) - half.x + round, std::abs(p.y - middle.y) - half.y + round};
    return round - Engine::Length(Vec2{std::max(away.x, 0.0f), std::max(away.y, 0.0f)}) -
           std::min(std::max(away.x, away.y), 0.0f);
}
// Fixes the last argument for all shapes here. The call has to name Content, since this Lay hides
// the one outside and a bare call would find only itself.
void Lay(Color& below, const Color& color, float inside) { Content::Lay(below, color, inside, 0.0025f); }

constexpr Color Wood = FromHex(0x7A4A32), DarkWood = FromHex(0x4A2A24), Lamp = FromHex(0xFFD58A),
                Teal = FromHex(0x1E6E7A), Cream = FromHex(0xF6E7C8), Red = FromHex(0xC8503C);

/// Bottles, boxes and balls on the boards of a shelf.
void AddGoods(Color& color, const Vec2& p, float left, float right, float bottom, float rowHeight, int rows) {
    constexpr float Width = 0.042f;
    // Boards end here too. To the left of `left` the cast below would round towards 0 and draw the
    // first thing a second time.
    if (p.x < left || p.x > right) return;
    for (int row = 0; row < rows; ++row) {
        const float board = bottom + rowHeight * static_cast<float>(row);
        // Only the thing in the point's own column is looked at, not all of them. On the counter's
        // shelf, p.x = 0.1 gives 0.06 / 0.042 = 1.4, so place 1 with its middle at 0.103.
        const int place = static_cast<int>((p.x - left) / Width);
        const float middle = left + (static_cast<float>(place) + 0.5f) * Width;
        // At most 0.7 of the row, so that nothing touches the board above; `half` stays at or
        // below 0.38 of a column, so that nothing is cut off at the next one.
        const float height = rowHeight * (0.35f + 0.35f * Scatter(place, row));
        const float half = Width * (0.22f + 0.16f * Scatter(row + 3, place));
        const Color goods = Lerp(ColorOf(place * 7 + row * 3), DarkWood, 0.25f);
        Lay(color, goods, InBox(p, {middle, board + height / 2}, {half, height / 2}, half * Scatter(place + 9, row)));
        // The board comes after the goods and reaches 0.001 above their feet, so they stand on it
        // without a gap.
        Lay(color, DarkWood, InBox(p, {(left + right) / 2, board - 0.006f}, {(right - left) / 2, 0.007f}, 0.003f));
    }
}

// The back wall with its shelves comes first, then the lamps, whose light falls on the goods as
// well, and last the counter, which stands in front of both.
Color Counter(const Vec2& p) {
    Color color = Lerp(Teal, FromHex(0x0E3440), Smooth(0.4f, 1, p.y));
    AddGoods(color, p, 0.04f, 0.96f, 0.36f, 0.17f, 3);
    for (const float lamp : {0.2f, 0.5f, 0.8f}) {
        // Doubled across because the picture is twice as wide as it is high; otherwise the light
        // would be a flat ellipse.
        const Vec2 away{(p.x - lamp) * 2, p.y - 0.95f};
        color = Lerp(color, Lamp, 0.45f * Smooth(0.6f, 0, Engine::Length(away)));
    }
    Lay(color, Wood, 0.24f - p.y);
    Lay(color, Lerp(Wood, Lamp, 0.3f), 0.012f - std::abs(p.y - 0.24f));
    return Lerp(color, FromHex(0x0B0D1E), 0.45f);  // darker, so that the text before it can be read
}
/// The edge of a nearer one, for who stands behind it.
Color CounterBoard(const Vec2& p) { return Counter({p.x, 0.15f + p.y * 0.102f}); }

// Sky, stars, a far range of hills, the glow and the ground are painted in the picture's own
// places. The house follows in `at`, so it can be moved or resized as a whole without touching its
// parts.
Color Shop(const Vec2& p) {
    constexpr Vec2 House{0.33f, 0.33f};
    constexpr float Awning = 0.46f, Stripes = 26;
    Color color = Lerp(FromHex(0x1A2350), FromHex(0x0B0E28), Smooth(0.3f, 1, p.y));
    color = Lerp(color, Cream, StarAt(p, 2) * Smooth(0.4f, 0.7f, p.y));
    Lay(color, FromHex(0x141833), RidgeAt(0, p.x) - p.y);
    color = Lerp(color, Lamp, 0.45f * Smooth(0.5f, 0.05f, Engine::Length(Vec2{(p.x - House.x) * 2, p.y - House.y})));
    Lay(color, FromHex(0x2A2430), 0.14f - p.y);
    // The house stands so far left that the text beside it can be read, and that tablets show it whole.
    constexpr float Middle = 0.35f, Size = 0.82f, Ground = 0.13f;
    // Turns a point of the picture into one of the house, which is drawn at 0.82 of its size. p.x
    // = 0.35 becomes 0.33, the middle of the house, and p.y = 0.13 stays as it is, so the house
    // keeps its feet on the ground.
    const Vec2 at{House.x + (p.x - Middle) / Size, Ground + (p.y - Ground) / Size};
    Lay(color, Teal, InBox(at, {House.x, 0.38f}, {0.2f, 0.26f}, 0.012f));
    // Light falls out of its window and its door.
    if (InBox(at, {0.27f, 0.3f}, {0.115f, 0.12f}, 0.01f) > 0) {
        // The window is filled outright, since its goods are laid on it next. They span 0.21,
        // exactly five columns of AddGoods.
        color = Lerp(Lamp, Red, 0.25f);
        AddGoods(color, at, 0.165f, 0.375f, 0.2f, 0.085f, 2);
    }
    Lay(color, DarkWood, InBox(at, {0.455f, 0.27f}, {0.05f, 0.15f}, 0.01f));
    Lay(color, Lamp, InBox(at, {0.455f, 0.3f}, {0.036f, 0.1f}, 0.01f));
    // An awning in stripes, and the sign above it.
    const float hang = 0.012f * std::abs(std::sin(at.x * Stripes * 3.1416f));
    if (std::abs(at.x - House.x) < 0.215f && at.y > Awning - 0.03f - hang && at.y < Awning + 0.05f) {
        color = static_cast<int>(at.x * Stripes) % 2 == 0 ? Cream : Red;
    }
    Lay(color, DarkWood, InBox(at, {House.x, 0.575f}, {0.16f, 0.045f}, 0.02f));
    for (int i = 0; i < 7; ++i) {
        // The fourth of the seven bulbs is in the middle of the house; a different number needs
        // another start than -0.12.
        const Vec2 bulb{House.x - 0.12f + 0.04f * static_cast<float>(i), 0.575f};
        Lay(color, Lamp, 0.018f - Engine::Length(Vec2{(at.x - bulb.x) * 2, at.y - bulb.y}));
    }
    return color;
}

// ---- Machines ----

Color Capsule(const Vec2& p, const Color& half) {
    // `p` is in the capsule's own square, from 0 to 1. Points outside it are allowed and come out
    // clear, which AddCapsules relies on.
    const float away = Engine::Length(p - Vec2{0.5f, 0.5f});
    Color color = p.y > 0.5f ? half : Cream;
    color = Lerp(color, {1, 1, 1, 1}, 0.6f * Smooth(0.2f, 0, Engine::Length(p - Vec2{0.36f, 0.68f})));
    if (std::abs(p.y - 0.5f) < 0.025f) color = DarkWood;
    // Set last, as the lines above replace the whole colour, alpha included.
    color.a = Smooth(0.48f, 0.465f, away);
    return color;
}

/// A heap of capsules in a round glass; `middle` and `radius` are the glass's.
void AddCapsules(Color& color, const Vec2& p, const Vec2& middle, float radius) {
    constexpr int Across = 5;
    // Five capsules side by side fill the width of the glass.
    const float size = 2 * radius / Across;
    for (int row = 0; row < Across; ++row) {
        for (int i = 0; i < Across; ++i) {
            // Odd rows are shifted by 0.4 of a capsule and rows lie only 0.82 apart, so that the
            // capsules sink between each other.
            const Vec2 at{middle.x - radius + (static_cast<float>(i) + (row % 2 == 0 ? 0.5f : 0.9f)) * size,
                          middle.y - radius + (static_cast<float>(row) * 0.82f + 0.5f) * size};
            // Leaves out what would stick out at the sides and what lies too high, so that the
            // heap has a top. With a radius of 0.5 around 0.5 the fifth row lies at 0.756, above
            // the limit of 0.725, and is dropped.
            if (Engine::Length(at - middle) > radius * 0.86f || at.y > middle.y + radius * 0.45f) continue;
            // Brings the point into the square of this capsule. Later rows cover earlier ones.
            color = Over(color, Capsule((p - at) * (1 / size) + Vec2{0.5f, 0.5f}, ColorOf(row * 3 + i)));
        }
    }
}

Picture PaintMachine(const Color& body) {
    constexpr float Ratio = 0.75f;  // of width to height
    return Paint(330, 440, [&body](const Vec2& place) {
        // x runs only to 0.75, as the picture is 330 by 440; thus the same unit counts both ways
        // and the glass is round.
        const Vec2 p{place.x * Ratio, place.y}, glass{Ratio / 2, 0.7f};
        Color color{0, 0, 0, 0};
        const auto lay = [&color](const Color& over, float inside) { Lay(color, over, inside); };
        lay(body, InBox(p, {Ratio / 2, 0.23f}, {0.26f, 0.22f}, 0.04f));
        lay(Lerp(body, DarkWood, 0.5f), InBox(p, {Ratio / 2, 0.43f}, {0.3f, 0.035f}, 0.02f));
        lay(Lerp(body, DarkWood, 0.5f), InBox(p, {Ratio / 2, 0.03f}, {0.3f, 0.028f}, 0.02f));
        lay(DarkWood, InBox(p, {Ratio / 2, 0.12f}, {0.1f, 0.05f}, 0.02f));  // where capsules come out
        lay(Cream, 0.085f - Engine::Length(p - Vec2{Ratio / 2, 0.28f}));
        // A pale disc and a slightly smaller dark one over it leave a rim of 0.015. The glass is
        // empty here; the heap is the picture Capsules.
        lay(FromHex(0xBFE4EE), 0.27f - Engine::Length(p - glass));
        lay(FromHex(0x2A4E62), 0.255f - Engine::Length(p - glass));
        lay({1, 1, 1, 0.35f}, 0.07f - Engine::Length(p - glass - Vec2{-0.1f, 0.12f}));
        lay(Lerp(body, Cream, 0.3f), InBox(p, {Ratio / 2, 0.965f}, {0.09f, 0.028f}, 0.02f));
        return color;
    });
}

void PackGuests(Packer& out) {
    out.AddPicture(ShopBundle, "Counter", Paint(960, 480, Counter));
    // CounterBoard takes the strip of Counter from 0.15 to 0.252, which ends just at the upper
    // edge of the light border, so both keep the same colours.
    out.AddPicture(ShopBundle, "CounterBoard", Paint(480, 120, CounterBoard));
    out.AddPicture(ShopBundle, "Shop", Paint(960, 480, Shop));

    constexpr int Keeper = 13, Width = 480, Height = 600, Small = 200;
    Picture keeper = DrawHero(Keeper, Width, Height);
    out.AddPicture(ShopBundle, "Cashier", DrawHero(Keeper, Small, Small));
    // Has to come before Place, which paints the gem onto this same `keeper` for CashierShows.
    out.AddPicture(ShopBundle, "CashierWaits", keeper);
    out.AddPicture(ShopBundle, "CashierTells", DrawHero(Keeper, TellerSide, TellerSide));
    Place(keeper, DrawEmblem({"gem", FromHex(0x2E8FA0), Plate::Disc, Edge::Gold}), Width - 150, Height - 230);
    out.AddPicture(ShopBundle, "CashierShows", keeper);

    out.AddPicture(ShopBundle, "Machine1", PaintMachine(Red));
    out.AddPicture(ShopBundle, "Machine2", PaintMachine(Teal));
    out.AddPicture(ShopBundle, "Capsule", Paint(256, 256, [](const Vec2& p) { return Capsule(p, Red); }));
    out.AddPicture(ShopBundle, "Capsules", Paint(256, 256, [](const Vec2& p) {
                       Color color{0, 0, 0, 0};
                       AddCapsules(color, p, {0.5f, 0.5f}, 0.5f);
                       return color;
                   }));
    out.AddPicture(ShopBundle, "Lever", Paint(128, 128, [](const Vec2& p) {
                       const Vec2 from = p - Vec2{0.5f, 0.5f};
                       // The rounding equals half the bar's height, which makes its ends full half
                       // circles.
                       Color color = InBox(p, {0.5f, 0.5f}, {0.4f, 0.1f}, 0.1f) > 0 ? Red : Cream;
                       color.a = Smooth(0.48f, 0.46f, Engine::Length(from));
                       return color;
                   }));

    constexpr std::pair<const char*, Color> Prizes[] = {{"gem", FromHex(0x6FD3F2)},
                                                        {"crown", FromHex(0xB9C6DA)},
                                                        {"sun", FromHex(0xE3A93C)},
                                                        {"star", FromHex(0x98A0B4)},
                                                        {"shield", FromHex(0xB5713E)}};
    int place = 0;
    // The order of the rows gives the numbers, from Prize1 for the gem to Prize5 for the shield.
    for (const auto& [sign, color] : Prizes) {
        out.AddPicture(ShopBundle, Engine::Format("Prize{0}", ++place),
                       DrawEmblem({sign, color, Plate::Disc, Edge::Gold}));
    }
}
CONTENT(PackGuests);

}  // namespace
}  // namespace Content

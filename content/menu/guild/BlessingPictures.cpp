// What floats above the cannon of the guild's blessing, the cannon itself and who mans it, and the night around them.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "engine/core/Format.h"

namespace Content {

namespace {

// Draws the pictures of the blessing's game from formulas and hands them to the Packer under one
// bundle. Painters such as Lotus or Barrel answer one question, the colour at a point whose x and
// y run from 0 to 1 with y growing upwards, and Paint turns the answers into pixels. Shapes are
// signed measures, positive inside, and their layers are laid from back to front, mostly ink first
// and then a slightly smaller fill, so the order of the calls decides what covers what.
// PackBlessingPictures gathers the results and stamps some of them on the night sky for a poster.
constexpr char Bundle[] = "menu/guildblessingminigame";
constexpr Color Gold = FromHex(0xFFC64A), DarkGold = FromHex(0xA8651E), Light = FromHex(0xFFF3C8);
constexpr Color Bronze = FromHex(0xC07A3A), DarkBronze = FromHex(0x5A3320), Ink = FromHex(0x241A33);

using Content::Lay;
// Spares most callers the width of the soft edge. The using-declaration above keeps the version
// with four arguments in sight, which this overload would otherwise hide, and the call inside is
// qualified so that it plainly means that version.
void Lay(Color& below, const Color& color, float inside) { Content::Lay(below, color, inside, 0.008f); }

// ---- Prizes ----

/// A coin with a lotus petal on it, seen from the front.
void LayCoin(Color& color, const Vec2& p, const Vec2& middle, float radius) {
    // From here on, lengths count in radii of the coin, soft edges included, so a coin looks the
    // same at any size. With a radius of 0.22, an edge of 0.03 is 0.0066 of the picture.
    const Vec2 at = (p - middle) * (1 / radius);
    const float away = Engine::Length(at);
    // Most points of a heap lie far from a given coin. The bound stays a little above 1 so that
    // the soft edge of the ink isn't cut off.
    if (away > 1.1f) return;
    Lay(color, Ink, 1 - away, 0.03f);
    Lay(color, Lerp(DarkGold, Gold, Smooth(-1, 0.6f, at.y + 0.4f * at.x)), 0.92f - away, 0.03f);
    Lay(color, Lerp(Gold, Light, 0.5f * Smooth(-0.6f, 0.7f, at.y)), 0.72f - away, 0.03f);
    // A diamond: 0.42 high to either side of its middle, but only 0.42 / 1.8 = 0.23 wide, since x
    // counts 1.8 times.
    const float petal = 0.42f - std::abs(at.x) * 1.8f - std::abs(at.y);
    Lay(color, DarkGold, petal, 0.03f);
    Lay(color, {1, 1, 1, 0.5f}, 0.16f - Engine::Length(at - Vec2{-0.42f, 0.5f}), 0.06f);
}

// Coins are laid in the order of `places`, so a later one covers an earlier one. List the lower
// rows of a heap first, and keep each middle at least a radius away from the border, or the coin
// is cut.
Picture PaintCoins(int size, std::initializer_list<Vec2> places, float radius) {
    return Paint(size, size, [&](const Vec2& p) {
        Color color{0, 0, 0, 0};
        for (const Vec2& place : places) LayCoin(color, p, place, radius);
        return color;
    });
}

/// How far a point lies inside a petal that stands on `foot` and leans by an angle.
float InPetal(const Vec2& p, const Vec2& foot, float lean, float length, float width) {
    // `up` is the petal's own axis: a lean of 0 stands upright, and a positive one tips to the
    // right. The two products below turn the point into lengths along and across that axis.
    const Vec2 from = p - foot, up{std::sin(lean), std::cos(lean)};
    const float along = (from.x * up.x + from.y * up.y) / length, across = (from.x * up.y - from.y * up.x) / width;
    // Beyond its foot or tip there is no petal. Leaving here also keeps a negative number out of
    // the power below, which would give NaN. An outline that a caller adds must stay well under
    // 0.1, or it would fill this outside.
    if (along < 0 || along > 1) return -0.1f;
    // The power moves the widest place below the middle, to 0.5^1.25 = 0.42 of the length. For a
    // length of 0.7 and a width of 0.14, a point on the axis 0.294 above the foot gets the full
    // 0.14.
    return (std::sin(std::numbers::pi_v<float> * std::pow(along, 0.8f)) - std::abs(across)) * width;
}

Color Lotus(const Vec2& p) {
    constexpr Color Rose = FromHex(0xF27FB6), Pale = FromHex(0xFFE0F0), Leaf = FromHex(0x3E9E6A);
    Color color{0, 0, 0, 0};
    const auto leaf = Engine::Length(Vec2{(p.x - 0.5f) / 0.44f, (p.y - 0.22f) / 0.13f});
    Lay(color, Ink, 1.08f - leaf, 0.04f);
    Lay(color, Lerp(Leaf, Ink, 0.3f * Smooth(0.3f, 0.1f, p.y)), 0.98f - leaf, 0.04f);
    const auto petal = [&](float lean, float length, float width) {
        const float inside = InPetal(p, {0.5f, 0.2f}, lean, length, width);
        Lay(color, Ink, inside + 0.016f);
        // The shade follows the height in the picture and not the place in the petal, so all
        // petals pale together towards the top.
        Lay(color, Lerp(Rose, Pale, Smooth(0.25f, 0.85f, p.y)), inside);
    };
    // The petals that lean furthest lie at the back, and the upright one comes last, in front.
    // Each brings its own ink, which parts it from those already laid.
    for (const float lean : {1.15f, 0.75f}) {
        for (const float side : {-1.0f, 1.0f}) petal(side * lean, lean > 1 ? 0.46f : 0.58f, 0.13f);
    }
    for (const float lean : {-0.36f, 0.36f, 0.0f}) petal(lean, lean == 0 ? 0.7f : 0.66f, 0.14f);
    return color;
}

/// A rune in a stone that glows.
Color Rune(const Vec2& p) {
    constexpr Color Deep = FromHex(0x2B4FA8), Bright = FromHex(0x8FE0FF);
    const Vec2 at = p - Vec2{0.5f, 0.5f};
    // A hexagon with corners at the left and right: the first term makes the four slanted sides,
    // the second cuts it flat at |y| = 0.42 / 0.92 = 0.46.
    const float stone = 0.42f - std::max(std::abs(at.x) * 0.9f + std::abs(at.y) * 0.48f, std::abs(at.y) * 0.92f);
    Color color = Bright;
    // The glow is gone at 0.5 from the middle, which is where the nearest border lies, so no
    // square edge shows.
    color.a = 0.35f * Smooth(0.5f, 0.2f, Engine::Length(at));
    Lay(color, Ink, stone + 0.02f);
    Lay(color, Lerp(Deep, Bright, 0.45f * Smooth(-0.3f, 0.4f, at.y - at.x * 0.6f)), stone);
    const float stem = 0.024f - std::max(std::abs(at.x), std::abs(at.y) - 0.2f);
    // Two arms that fall from the stem like a roof, along |x| = 0.17 - y: they start at a height
    // of 0.17 and are down to 0.03 when |x| is 0.14. The inner maximum ends them there.
    const float arm = 0.024f - std::max(std::abs(std::abs(at.x) - 0.15f + (at.y - 0.02f)) * 0.7f,
                                        std::max(std::abs(at.x) - 0.14f, -0.02f - at.y));
    Lay(color, Light, std::max(stem, arm), 0.006f);
    return color;
}

// ---- Rocks ----

Picture PaintRock(int number) {
    static constexpr Color Stone = FromHex(0x8A84A8), Shadow = FromHex(0x453F66);
    return Paint(256, 256, [number](const Vec2& p) {
        const Vec2 at = p - Vec2{0.5f, 0.5f};
        const float turn = std::atan2(at.y, at.x), shift = static_cast<float>(number) * 2.1f;
        // The waves go round a whole number of times, so the outline closes where the angle jumps
        // from pi to -pi. At most the radius is 0.469, and with 0.018 of ink it still fits within
        // 0.5. A stronger wave needs a smaller base.
        const float radius = 0.4f + 0.035f * std::sin(turn * 3 + shift) + 0.022f * std::sin(turn * 5 + 2 * shift) +
                             0.012f * std::sin(turn * 9 + shift);
        const float inside = radius - Engine::Length(at);
        Color color{0, 0, 0, 0};
        Lay(color, Ink, inside + 0.018f);
        // Its faces catch the light each in its own way.
        const int face = static_cast<int>(std::floor((turn + shift) * 1.3f)) + (Engine::Length(at) > 0.2f ? 7 : 0);
        // The number of the rock goes into both the shift and the scatter, so each rock has its
        // own faces, the same at every run. The scatter can push the light past 0 or 1, hence the
        // clamp below.
        const float light = Smooth(-0.4f, 0.4f, at.y - at.x * 0.5f) + 0.3f * (Scatter(face + 20, number) - 0.5f);
        Lay(color, Lerp(Shadow, Stone, std::clamp(light, 0.0f, 1.0f)), inside);
        return color;
    });
}

// ---- The cannon ----

/// Points up; its foot is what it turns about.
Color Barrel(const Vec2& p) {
    const float across = std::abs(p.x - 0.5f), width = 0.3f + 0.06f * Smooth(0.4f, 0.1f, p.y);
    // One value both widens the barrel and gilds it: 0.09 at the muzzle, around 0.93 of the
    // height, and 0.05 at the band in the middle. Times 6, that is 0.54 and 0.3 of the way to
    // gold.
    const float rim = std::max(0.09f * Smooth(0.05f, 0.0f, std::abs(p.y - 0.93f) - 0.04f),
                               0.05f * Smooth(0.03f, 0.0f, std::abs(p.y - 0.5f) - 0.02f));
    Color color{0, 0, 0, 0};
    const float inside = std::min(width + rim - across, std::min(p.y, 0.985f - p.y) * 0.5f);
    Lay(color, Ink, inside, 0.02f);
    const Color metal = Lerp(DarkBronze, Lerp(Bronze, Gold, rim * 6), Smooth(0.5f, 0.05f, std::abs(p.x - 0.4f)));
    Lay(color, metal, inside - 0.03f, 0.02f);
    return color;
}

/// A round terrace, which floats.
Color Terrace(const Vec2& p) {
    constexpr Color Stone = FromHex(0x6E6894), Dark = FromHex(0x2A2446);
    Color color{0, 0, 0, 0};
    // Half the width of the underside, a half ellipse that grows from 0 at the bottom to 0.46 at a
    // height of 0.62. The sine below roughens its edge, and the top, laid later, covers the seam.
    const float below = 0.46f * std::sqrt(std::max(0.0f, 1 - std::pow((0.62f - p.y) / 0.62f, 2.0f)));
    if (p.y < 0.62f) Lay(color, Dark, below - std::abs(p.x - 0.5f) + 0.02f * std::sin(p.x * 40));
    const float top = Engine::Length(Vec2{(p.x - 0.5f) / 0.49f, (p.y - 0.66f) / 0.3f});
    Lay(color, Ink, 1 - top, 0.02f);
    Lay(color, Lerp(Stone, Light, 0.25f * Smooth(0.4f, 1, p.y)), 0.95f - top, 0.02f);
    Lay(color, Lerp(Stone, Dark, 0.35f), 0.04f - std::abs(top - 0.72f), 0.02f);
    return color;
}

/// A lantern spirit, which is all eyes.
Color Spirit(const Vec2& p) {
    constexpr Color Body = FromHex(0x6FE0B8), Deep = FromHex(0x2A8A7A), Leaf = FromHex(0xF0AE50);
    Color color{0, 0, 0, 0};
    // The leaves go first, because their feet at 0.74 lie under the top of the body at 0.42 + 0.36
    // = 0.78.
    for (const float lean : {-0.5f, 0.5f}) {
        const float leaf = InPetal(p, {0.5f, 0.74f}, lean, 0.26f, 0.07f);
        Lay(color, Ink, leaf + 0.015f);
        Lay(color, Leaf, leaf);
    }
    const float body = 1 - Engine::Length(Vec2{(p.x - 0.5f) / 0.37f, (p.y - 0.42f) / 0.36f});
    Lay(color, Ink, body + 0.05f, 0.02f);
    Lay(color, Lerp(Deep, Body, Smooth(0.1f, 0.6f, p.y)), body, 0.02f);
    for (const float side : {-0.14f, 0.14f}) {
        const Vec2 eye{0.5f + side, 0.48f};
        Lay(color, {1, 1, 1, 1}, 0.09f - Engine::Length(p - eye));
        // The pupil sits 0.02 higher than the white and reaches 0.075 from its middle, so it stays
        // within the 0.09. The glint after it lies within the pupil in the same way.
        Lay(color, Ink, 0.055f - Engine::Length(p - eye - Vec2{0, 0.02f}));
        Lay(color, {1, 1, 1, 1}, 0.018f - Engine::Length(p - eye - Vec2{0.02f, 0.045f}));
    }
    const Vec2 mouth = p - Vec2{0.5f, 0.36f};
    // Only the lower half of a disc counts, which makes a smile. The -1 leaves nothing to lay
    // above it.
    Lay(color, Ink, mouth.y < 0 ? 0.05f - Engine::Length(mouth) : -1.0f);
    return color;
}

Color Claw(const Vec2& p) {
    Color color{0, 0, 0, 0};
    const Vec2 at = p - Vec2{0.5f, 0.4f};
    const float ring = 0.07f - std::abs(Engine::Length(at) - 0.27f);
    // The ring is open at the top, where the jaws part. The gap gets -1, far below the 0.02 of the
    // outline, so no ink runs across it.
    const float jaws = at.y > 0.1f && std::abs(at.x) < 0.1f ? -1.0f : ring;
    Lay(color, Ink, jaws + 0.02f);
    Lay(color, Lerp(Bronze, Gold, Smooth(0.2f, 0.8f, p.y)), jaws);
    const float knob = 0.1f - Engine::Length(p - Vec2{0.5f, 0.13f});
    Lay(color, Ink, knob + 0.02f);
    Lay(color, Gold, knob);
    return color;
}

// ---- The night ----

/// Clouds lie in banks, the nearest below.
float CloudAt(const Vec2& p, int bank) {
    const auto depth = static_cast<float>(bank);
    float top = 0.34f - 0.13f * depth;
    const float turn = p.x * 2 * std::numbers::pi_v<float>;
    // Whole numbers of waves fit the width, so the clouds at the left border meet those at the
    // right.
    top += 0.03f * std::sin(turn * 2 + depth * 2) + 0.035f * std::abs(std::sin(turn * 4 + depth)) +
           0.018f * std::abs(std::sin(turn * 9 + depth * 3));
    return top - p.y;
}

Color Night(const Vec2& p) {
    constexpr Color High = FromHex(0x0E1538), Low = FromHex(0x2F7A72), Moon = FromHex(0xFFF3D0);
    Color color = Lerp(Low, High, Smooth(0.05f, 0.85f, p.y));
    color = Lerp(color, Moon, 0.9f * StarAt(p, 16.0f / 9) * Smooth(0.3f, 0.6f, p.y));
    // The width is stretched to 16:9 so that the moon is round in the sky's 960 by 540. The
    // product runs from left to right in floats; 16 / 9 in brackets would be the integer 1.
    const float away = Engine::Length(Vec2{(p.x - 0.83f) * 16 / 9, p.y - 0.8f});
    color = Lerp(color, Moon, 0.25f * Smooth(0.45f, 0.08f, away) + 0.35f * Smooth(0.082f, 0.076f, away));
    // Each bank reaches less high than the one before it and is darker, so it has to be laid later
    // to show in front.
    for (int bank = 0; bank < 3; ++bank) {
        const Color cloud = Lerp(FromHex(0x3E8F86), FromHex(0x16233F), 0.3f + 0.3f * static_cast<float>(bank));
        color = Lerp(color, cloud, Smooth(-0.004f, 0.004f, CloudAt(p, bank)) * 0.9f);
    }
    // The sky must be opaque, and Stamp leaves this alpha as it is, so the poster is opaque too.
    color.a = 1;
    return color;
}

/// A part of `above` keeps the shape of what it lies on.
Picture Stamp(Picture below, const Picture& above, int x, int y) {
    for (int row = 0; row < above.height; ++row) {
        for (int column = 0; column < above.width; ++column) {
            // Places may lie partly outside, even at negative ones: the poster's rock starts at
            // row -70. Without this check the writes would miss the picture.
            if (x + column < 0 || x + column >= below.width || y + row < 0 || y + row >= below.height) continue;
            const auto* from = &above.pixels[std::size_t(row * above.width + column) * 4];
            auto* to = &below.pixels[std::size_t((y + row) * below.width + x + column) * 4];
            // Blends by the alpha of `above`: 200 with alpha 128 on 100 gives (25600 + 12700) /
            // 255 = 150. Alpha 255 copies the colour exactly, and 0 changes nothing.
            for (int i = 0; i < 3; ++i) to[i] = std::uint8_t((from[i] * from[3] + to[i] * (255 - from[3])) / 255);
        }
    }
    return below;
}

void PackBlessingPictures(Packer& out) {
    const Picture small = PaintCoins(96, {{0.5f, 0.5f}}, 0.47f);
    const Picture medium = PaintCoins(160, {{0.32f, 0.36f}, {0.68f, 0.36f}, {0.5f, 0.65f}}, 0.3f);
    const Picture large = PaintCoins(
        224, {{0.24f, 0.25f}, {0.5f, 0.23f}, {0.76f, 0.25f}, {0.37f, 0.45f}, {0.63f, 0.45f}, {0.5f, 0.66f}}, 0.22f);
    const Picture lotus = Paint(160, 160, Lotus), rune = Paint(160, 160, Rune), spirit = Paint(192, 192, Spirit);
    out.AddPicture(Bundle, "Coin", small);
    out.AddPicture(Bundle, "Coins", medium);
    out.AddPicture(Bundle, "CoinHeap", large);
    out.AddPicture(Bundle, "LotusFlower", lotus);
    out.AddPicture(Bundle, "RuneStone", rune);
    for (int i = 1; i <= 3; ++i) out.AddPicture(Bundle, Engine::Format("Rock{0}", i), PaintRock(i));
    out.AddPicture(Bundle, "Barrel", Paint(128, 224, Barrel));
    out.AddPicture(Bundle, "Terrace", Paint(512, 192, Terrace));
    out.AddPicture(Bundle, "Spirit", spirit);
    out.AddPicture(Bundle, "Claw", Paint(96, 96, Claw));
    out.AddPicture(Bundle, "Circle", Paint(160, 160, [](const Vec2& p) {
                       const Vec2 at = p - Vec2{0.5f, 0.5f};
                       const float away = Engine::Length(at), turn = std::atan2(at.y, at.x);
                       const float dashes = Smooth(-0.2f, 0.2f, std::sin(turn * 8));
                       Color color = Light;
                       // A solid ring at 0.46 and inside it one of eight dashes at 0.4. Only the
                       // alpha varies, so the soft edges keep the colour of the light.
                       color.a = std::max(Smooth(0.018f, 0.006f, std::abs(away - 0.46f)),
                                          dashes * Smooth(0.022f, 0.01f, std::abs(away - 0.4f)));
                       return color;
                   }));
    out.AddPicture(Bundle, "Sky", Paint(960, 540, Night));

    // The blessing itself: a lotus before its own light.
    out.AddPicture(Bundle, "Blessing", Paint(480, 360, [](const Vec2& p) {
                       const Vec2 at{(p.x - 0.5f) * 4 / 3, p.y - 0.42f};
                       const float away = Engine::Length(at), ray = 0.5f + 0.5f * std::sin(std::atan2(at.y, at.x) * 16);
                       Color color = Lerp(Gold, Light, 0.4f);
                       // Sixteen rays: in a ray the light is up to 0.5 strong, between two of them
                       // 0.5 * 0.45 = 0.225.
                       color.a = 0.5f * Smooth(0.56f, 0.05f, away) * (0.45f + 0.55f * ray);
                       // Shrinks the lotus to 0.8 and puts its point (0.5, 0.47) in the middle of
                       // the light. Points outside its unit square are left to the light alone.
                       const Vec2 flower{at.x / 0.8f + 0.5f, at.y / 0.8f + 0.47f};
                       const bool isInside = flower.x > 0 && flower.x < 1 && flower.y > 0 && flower.y < 1;
                       if (const Color lotus = isInside ? Lotus(flower) : Color{0, 0, 0, 0}; lotus.a > 0) {
                           // The 1 means well inside, so the lotus's own alpha alone decides how
                           // much of the light it covers.
                           Lay(color, lotus, 1);
                       }
                       return color;
                   }));

    // Later stamps cover earlier ones, and the spirit comes last to stand in front. It is 192 high
    // and starts at 140, so its last 12 rows fall outside the 320.
    Picture poster = Paint(640, 320, Night);
    poster = Stamp(std::move(poster), PaintRock(2), 20, -70);
    poster = Stamp(std::move(poster), large, 390, 30);
    poster = Stamp(std::move(poster), medium, 210, 80);
    poster = Stamp(std::move(poster), lotus, 90, 150);
    poster = Stamp(std::move(poster), rune, 480, 160);
    out.AddPicture(Bundle, "Poster", Stamp(std::move(poster), spirit, 268, 140));
}
CONTENT(PackBlessingPictures);

}  // namespace
}  // namespace Content

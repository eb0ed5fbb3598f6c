// Runes as cut stones with their signs, the slots in which they sit, and the page that holds them all.
#include <numbers>

#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "game/ids/RuneId.h"

namespace Content {

namespace {

using Game::RuneId, Game::WhiteRuneId;

// Paints the runes, their signs and their slots from formulas and hands the pictures to a Packer.
// Apart from DrawSign, the painters go through PaintSquare, which turns a pixel into a point
// between -1 and 1 and asks a lambda for its colour. Shapes are signed depths or distances, which
// are divided by the size of a pixel to get soft edges. PackRuneStones walks the ids and adds
// stones and signs apart, so that many ids share one picture. PackRuneSlots adds sockets, glows,
// text grounds and large backgrounds, and needs nothing that PackRuneStones adds.
constexpr float Pi = std::numbers::pi_v<float>;
constexpr Color Night{0.05f, 0.04f, 0.14f, 1}, White{1, 1, 1, 1}, Gold{1, 0.8f, 0.36f, 1};
constexpr Color Red{0.93f, 0.27f, 0.3f, 1}, Blue{0.25f, 0.52f, 1, 1}, Green{0.25f, 0.78f, 0.42f, 1};
constexpr Color Yellow{0.97f, 0.72f, 0.16f, 1}, Colors[] = {Red, Blue, Green, Yellow};
constexpr const char* ColorNames[] = {"red", "blue", "green", "yellow"};

Color WithAlpha(Color color, float alpha) {
    // Callers pass raw depths and fall-offs and rely on this clamp: in the middle of a socket,
    // depth / Pixel is about 63, and outside a shape it is negative.
    color.a = std::clamp(alpha, 0.0f, 1.0f);
    return color;
}

/// Calls `colorAt` for each point between (-1, -1) and (1, 1), with y down.
template <class F>
Picture PaintSquare(int side, F colorAt) {
    return Engine::PaintPicture(side, side, [&](Vec2 pixel) {
        return colorAt(pixel / (float(side) / 2) - Vec2{1, 1});
    });
}

// ---- Stones ----

constexpr int StoneSide = 128;

/// A stone with a flat face and bevelled sides, lit from the upper left. Each colour has another cut, and stones of
/// high levels are set in gold.
Engine::Picture DrawStone(const Color& color, int corners, int level) {
    constexpr float Size = 0.94f, Face = 0.62f, Rim = 0.07f, Pixel = 2.0f / StoneSide;
    // `inner` is the distance from the middle to a side, while corners lie at Size. With 4
    // corners, `turn` is 90 degrees and `inner` is 0.94 * cos(45°), about 0.66.
    const float turn = 2 * Pi / float(corners), inner = Size * std::cos(turn / 2);
    const Color base = Lerp(Lerp(Night, color, 0.8f), color, float(level) / 10);
    // Levels 7 and up get a gold edge, 4 to 6 a pale one, and those below 4 a dark one.
    const Color edge = level >= 7 ? Gold : level >= 4 ? Lerp(color, White, 0.7f) : Lerp(Night, color, 0.4f);
    return PaintSquare(StoneSide, [=](Vec2 p) {
        // The angle is 0 at the top and grows clockwise. Rounding down and adding a half picks the
        // middle of the side that the point faces, so corners lie at multiples of `turn`, one of
        // them at the top.
        const float angle = std::atan2(p.x, -p.y), side = std::floor(angle / turn) + 0.5f;
        const Vec2 normal{std::sin(side * turn), -std::cos(side * turn)};
        const float out = Engine::Dot(p, normal), depth = inner - out;
        const float light = Engine::Dot(normal, Vec2{-0.5f, -0.85f});
        Color stone = light > 0 ? Lerp(base, White, 0.45f * light) : Lerp(base, Night, -0.55f * light);
        // The face is the same polygon at 62% of the size. Adding 0.5 centres the one-pixel blend
        // on the border: a point right on it is half face, half bevel.
        const float onFace = std::clamp((Face * inner - out) / Pixel + 0.5f, 0.0f, 1.0f);
        stone = Lerp(stone, Lerp(base, White, std::clamp(0.14f - 0.3f * p.y, 0.0f, 0.4f)), onFace);
        stone = Lerp(stone, edge, std::clamp((Rim - depth) / Pixel + 0.5f, 0.0f, 1.0f));
        return WithAlpha(stone, depth / Pixel + 0.5f);
    });
}

Engine::Picture DrawSign(const char* sign, const Color& color) {
    return Draw({{.shape = Shape::None, .text = sign, .textColor = color}}, StoneSide, StoneSide);
}

/// A stone for each colour and level, with a sign for each colour and kind on it.
void PackRuneStones(Packer& out) {
    constexpr int Corners[] = {6, 8, 5, 4}, WhiteCorners = 10, WhiteLevel = 8;
    constexpr const char* Signs[] = {"✦", "☀", "☾", "⚡", "❄", "✿", "☘", "⚓", "☯", "♨"};
    constexpr const char* WhiteSigns[] = {"⚔", "♜", "✴", "➤", "☠", "✚", "★", "♥", "☀", "☾", "♛", "⚡", "❄", "☘", "⚓"};
    const std::string bundle = "common/runeicon";
    for (const RuneId id : Engine::ValuesOf<RuneId>()) {
        if (id == RuneId::NONE) continue;
        // The digits of the id choose the look. 1203 gives colour 1 (blue, 8 corners), sign 2 and
        // level 3; thousands of 4 wrap round to red.
        const int number = int(id), color = number / 1000 % 4;
        // Both names start from the id's own. For a name such as RUN1203, the stone loses the kind
        // and becomes RUN1003, and the sign loses the level and becomes RUN1200.
        std::string stone(NameOf(id)), sign = stone;
        stone[4] = '0';
        sign.replace(5, 2, "00");
        // Ids that differ only in kind lead to the same stone, so it is drawn just for the first
        // of them. The same goes below for signs and levels.
        if (!out.Has(bundle, stone)) {
            out.AddPicture(bundle, stone, DrawStone(Colors[color], Corners[color], number % 100));
        }
        if (!out.Has(bundle, sign)) out.AddPicture(bundle, sign, DrawSign(Signs[number / 100 % 10], White));
    }
    const Engine::Picture white = DrawStone({0.86f, 0.86f, 0.96f, 1}, WhiteCorners, WhiteLevel);
    out.AddPicture(bundle, "RUN9000", white);
    for (const WhiteRuneId id : Engine::ValuesOf<WhiteRuneId>()) {
        if (id == WhiteRuneId::NONE) continue;
        const std::string name(NameOf(id));
        // The hundreds and tens of the id, read as one number, must lie between 1 and 15, the
        // length of WhiteSigns: 9010 gives index 0 and 9150 gives index 14.
        const Engine::Picture sign = DrawSign(WhiteSigns[std::size_t(int(id) / 10 % 100 - 1)], {0.3f, 0.2f, 0.55f, 1});
        out.AddPicture(bundle, name, sign);
        out.AddPicture(bundle, "BUFF_" + name, Cover(white, sign));
    }
}
CONTENT(PackRuneStones);

// ---- Where they sit ----

Engine::Picture DrawSocket(const Color& color) {
    constexpr float Rim = 0.1f, Pixel = 2.0f / StoneSide;
    return PaintSquare(StoneSide, [&](Vec2 p) {
        const float depth = 0.98f - Engine::Length(p);
        const Color well = Lerp(Lerp(Night, color, 0.28f), Night, std::clamp(depth * 1.1f, 0.0f, 1.0f));
        // The blend grows with the distance from the middle line, so the light upper half and the
        // dark lower half meet without a step.
        const Color rim = Lerp(color, p.y < 0 ? White : Night, 0.35f * std::abs(p.y));
        return WithAlpha(Lerp(well, rim, std::clamp((Rim - depth) / Pixel + 0.5f, 0.0f, 1.0f)), depth / Pixel + 0.5f);
    });
}

Engine::Picture DrawGlow(const Color& color) {
    return PaintSquare(StoneSide, [&](Vec2 p) {
        // Without the lower bound, the square below would turn negative values in the corners
        // positive and light them up.
        const float left = std::max(0.0f, 1 - Engine::Length(p));
        return WithAlpha(color, 1.7f * left * left);
    });
}

Engine::Picture DrawSelection() {
    constexpr float Middle = 0.93f;
    return PaintSquare(160, [](Vec2 p) {
        // The ring's centre is at 0.93 - 0.03 = 0.9. The glow around it ends about 0.083 away,
        // just before the picture's edge.
        const float away = std::abs(Engine::Length(p) - Middle + 0.03f);
        const float line = std::clamp((0.035f - away) * 80 + 0.5f, 0.0f, 1.0f);
        return WithAlpha(Engine::Palette::Accent, std::max(line, 0.5f - away * 6));
    });
}

/// The background of a rune page: petals, rings and lines that connect the eight slots, on a soft light.
Engine::Picture DrawPage() {
    constexpr int Side = 832;
    constexpr float Slots = 0.654f, Pixel = 2.0f / Side;
    return PaintSquare(Side, [=](Vec2 p) {
        const float away = Engine::Length(p), angle = std::atan2(p.x, -p.y);
        const auto line = [&](float distance, float width) {
            return std::clamp((width / 2 - std::abs(distance)) / Pixel + 0.5f, 0.0f, 1.0f);
        };
        Color color =
            WithAlpha(Lerp(Engine::Palette::Raised, Engine::Palette::Line, 1 - away), 0.85f * (1 - away * away));
        // Each call lays ink over what `color` holds so far, so the order of the calls below
        // decides what is on top.
        const auto draw = [&](const Color& ink, float alpha) { color = Over(color, WithAlpha(ink, alpha)); };
        const auto petals = [&](int count, float from, float height) {
            // The sine touches zero `count` times in a full turn, which makes as many petals. The
            // square root rounds their tips and leaves sharp notches between them; for 8 petals,
            // the notches point at the slots.
            const float wave = std::abs(std::sin(angle * float(count) / 2));
            return away - from - height * std::sqrt(wave);
        };
        // The nearest of the eight lines between slots that are two or three places apart.
        for (const auto& [apart, strength] : {std::pair(2, 0.34f), std::pair(3, 0.5f)}) {
            // `reach` is how far a line between two slots passes from the middle: about 0.46 for
            // slots two places apart and 0.25 for three.
            const float reach = Slots * std::cos(float(apart) * Pi / 8), turn = Pi / 4;
            // The normal of such a line points midway between its slots. For an odd distance that
            // is between two places, hence the half turn.
            const float shift = apart % 2 == 0 ? 0 : turn / 2;
            float nearest = 2;
            for (int i = 0; i < 8; ++i) {
                const float at = float(i) * turn + shift;
                nearest = std::min(nearest, std::abs(p.x * std::sin(at) - p.y * std::cos(at) - reach));
            }
            // The lines are endless in the formula; this cuts them off at the circle of slots.
            if (away < Slots) draw(Engine::Palette::Accent, strength * line(nearest, 0.006f));
        }
        if (away > Slots) draw(Engine::Palette::Line, 0.8f * line(petals(16, 0.86f, 0.09f), 0.007f));
        draw(Engine::Palette::Line, 0.7f * line(petals(8, 0.3f, 0.1f), 0.007f));
        draw(Engine::Palette::Accent, 0.55f * line(away - Slots, 0.008f));
        draw(Engine::Palette::Accent, 0.8f * line(away - 0.975f, 0.01f));
        draw(Engine::Palette::Line, 0.9f * line(away - 0.86f, 0.007f));
        return color;
    });
}

/// Tongues of light around a dark middle, where the new rune will lie.
Engine::Picture DrawFire(const Color& color, int tongues, float twist) {
    constexpr int Side = 512;
    constexpr float Well = 0.42f, Pixel = 2.0f / Side;
    return PaintSquare(Side, [=](Vec2 p) {
        // The twist turns the angle further the farther out a point is, which bends the tongues
        // into a spiral. A whole number of tongues avoids a seam where the angle jumps from pi to
        // -pi.
        const float away = Engine::Length(p), angle = std::atan2(p.x, -p.y) + twist * away;
        const float wave = 0.5f + 0.5f * std::cos(angle * float(tongues));
        const float reach = 0.62f + 0.34f * wave * wave, left = std::max(0.0f, 1 - away);
        Color fire = WithAlpha(color, 0.9f * left);
        const float heat = std::clamp((reach - away) * 5, 0.0f, 1.0f);
        fire = Over(fire, WithAlpha(Lerp(color, White, std::clamp(0.9f - away, 0.0f, 0.6f)), 0.55f * heat));
        const float ring = std::clamp((0.012f - std::abs(away - Well)) / Pixel + 0.5f, 0.0f, 1.0f);
        const float dark = std::clamp((Well - away) * 12, 0.0f, 0.8f);
        return Over(Over(fire, WithAlpha(Night, dark)), WithAlpha(Lerp(color, White, 0.6f), ring));
    });
}

/// The background of a line of text; its edges keep their size.
void PackGround(Packer& out, const std::string& bundle, const std::string& name, const Color& color) {
    // Round is half of half the side, 16 pixels, so the rounded corners fit inside the border of
    // 20.
    constexpr int Side = 64, Border = 20;
    constexpr float Round = 0.5f, Pixel = 2.0f / Side;
    out.AddPicture(
        bundle, name, PaintSquare(Side, [&](Vec2 p) {
            // How far the point lies outside the inner square, per axis. Along a straight side one
            // part is 0, so only near the corners does the length measure a curve.
            const Vec2 out{std::max(std::abs(p.x) - 1 + Round, 0.0f), std::max(std::abs(p.y) - 1 + Round, 0.0f)};
            return WithAlpha(color, (Round - Engine::Length(out)) / Pixel + 0.5f);
        }));
    const Engine::Json area = Engine::Json().Add(0).Add(0).Add(Side).Add(Side);
    out.AddSprite(bundle, name + "_base", Engine::Json().Set("picture", name).Set("area", area).Set("border", Border));
}

void PackRuneSlots(Packer& out) {
    const std::string bundle = "asset/ui/yantra";
    // Colors and ColorNames are read with one index, so their order must agree.
    for (std::size_t i = 0; i < std::size(Colors); ++i) {
        out.AddPicture(bundle, "rune." + std::string(ColorNames[i]) + "_base", DrawSocket(Colors[i]));
        out.AddPicture(bundle, "rune." + std::string(ColorNames[i]) + "_glow", DrawGlow(Colors[i]));
    }
    out.AddPicture(bundle, "rune._base", DrawSocket({0.8f, 0.8f, 0.85f, 1}));
    PackGround(out, bundle, "attribute.up", {0.16f, 0.34f, 0.27f, 1});
    PackGround(out, bundle, "attribute.down", {0.38f, 0.16f, 0.24f, 1});
    PackGround(out, bundle, "attribute.normal", {0.19f, 0.18f, 0.38f, 1});
    out.AddPicture(bundle, "page_base", DrawPage());
    out.AddPicture(bundle, "forge_base", DrawFire({1, 0.48f, 0.16f, 1}, 12, 0));
    out.AddPicture(bundle, "merge_base", DrawFire({0.3f, 0.72f, 0.95f, 1}, 5, 3));
    out.AddPicture(bundle, "slot.selected_base", DrawSelection());
}
CONTENT(PackRuneSlots);

}  // namespace
}  // namespace Content

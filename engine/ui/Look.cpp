/*
 * Paints the pictures of widgets pixel by pixel from a table of looks. `FindLook` picks a row by
 * name, has `PaintLook` compute each point of a square picture, and keeps the sprite in a map, so
 * that a look is painted once and then shared. Nearly all shapes come from `DepthIn`, how deep a
 * point lies in a rounded box, which `Cover` turns into soft coverage and `Mix` into one colour.
 * The backdrop is painted through the same `Draw` and kept likewise, while a tier is one shared
 * look tinted on its image.
 */
#include "engine/ui/Look.h"

#include <fmt/core.h>

#include <map>
#include <span>
#include <stdexcept>

#include "engine/assets/PaintPicture.h"
#include "engine/ui/Image.h"
#include "engine/ui/Palette.h"

namespace Engine {

namespace {

constexpr Color White, Black{0, 0, 0, 1}, None{0, 0, 0, 0};

// The sign chooses the goal, white above 0 and black otherwise, and the amount is the way there:
// -25 goes a quarter of the way to black. The goal takes over the colour's alpha first, so
// transparency stays as it was.
constexpr Color Lighter(const Color& color, float percent) {
    Color to = percent > 0 ? White : Black;
    to.a = color.a;
    return Lerp(color, to, percent > 0 ? percent / 100 : -percent / 100);
}
constexpr Color See(const Color& color, float percent) { return {color.r, color.g, color.b, percent / 100}; }

// `OpenBelow` has square lower corners. `Whole` is painted larger and gets no border in
// `FindLook`.
enum class Shape : std::uint8_t { Stretched, OpenBelow, Whole };

struct Edge {
    Color color = None;
    float width = 0;
};

// Lengths are pixels of the painted picture, not of the widget that shows it.
struct LookRow {
    std::string_view name;
    float radius;
    Color top, bottom;
    // Lies inside the face, along its rim. Width 0 means no edge.
    Edge edge;
    /// The edge below the face. Its width is how high it is.
    Edge foot;
    /// How much room the shadow takes around the box.
    float shadow = 0;
    Shape shape = Shape::Stretched;
};

// The rows are static because `FindLook` keeps views of their names as keys for as long as the
// program runs.
std::span<const LookRow> GetLooks() {
    using namespace Palette;
    using enum Shape;
    static const LookRow rows[] = {
        {"panel", 22, Lighter(Panel, 3), Panel, {See(Line, 45), 1.5f}},
        {"window", 26, See(Lighter(Panel, 4), 100), See(Panel, 100), {See(Line, 80), 2}, {}, 10},
        {"strip", 16, Raised, Lighter(Raised, -25), {}, {}, 0, OpenBelow},
        {"row", 16, See(Raised, 50), See(Raised, 38), {See(Line, 35), 1.5f}},
        {"tile", 18, See(Raised, 75), See(Raised, 40), {See(Line, 60), 2}},
        {"tier", 18, See(White, 12), See(White, 34), {See(White, 75), 3}},
        {"chosen", 16, See(Accent, 10), See(Accent, 6), {Accent, 4}},
        {"button", 18, Lighter(Raised, 12), Raised, {See(Line, 90), 2}, {Lighter(Raised, -45), 6}},
        {"main", 18, Lighter(Accent, 25), Accent, {Lighter(Accent, 45), 2}, {Lighter(Accent, -45), 6}},
        {"danger", 18, See(Bad, 14), See(Bad, 8), {Bad, 2.5f}},
        {"tab", 18, None, None},
        {"tab chosen", 18, See(Accent, 2), See(Accent, 25), {}, {Accent, 5}},
        {"well", 14, Well, Well, {See(Line, 60), 1.5f}},
        {"bar", 32, White, White},
        {"switch off", 32, Well, Well, {See(Line, 90), 2}},
        {"line", 0, See(Line, 60), See(Line, 60)},
        {"knob", 32, White, Lighter(White, -12), {}, {}, 5},
        {"glass", 18, Glass, Glass, {See(White, 14), 1.5f}},
        {"glass danger", 18, Glass, Glass, {Bad, 2.5f}},
        {"glass button", 18, See(Raised, 80), See(Raised, 55), {See(White, 30), 2}},
        {"disc", 80, See(Raised, 70), See(Ground, 70), {See(White, 50), 4}, {}, 0, Whole},
        {"main disc", 80, See(Accent, 95), See(Lighter(Accent, -30), 95), {Lighter(Accent, 50), 5}, {}, 0, Whole},
        {"round", 80, White, White, {}, {}, 0, Whole},
        {"dot", 32, Bad, Bad, {White, 7}},
        {"page", 8, Paper, Paper, {See(Ink, 30), 1.5f}, {Lighter(Paper, -28), 7}},
        {"cover", 14, Leather, Leather, {See(Accent, 70), 3}, {Lighter(Paper, -18), 9}},
    };
    return rows;
}

// Borders of 31 on both sides of 64 leave the 2 pixels in the middle to be stretched.
constexpr int StretchedSide = 64, WholeSide = 160;
constexpr float Border = 31;

/// How far a point lies inside a box with round corners.
float DepthIn(const Rect& box, float radius, Vec2 point, bool isOpenBelow = false) {
    // A radius beyond half the box would turn the shape inside out. So "knob", with radius 32 in a
    // box of 64 - 2 * 5 = 54, gets 27 and becomes a circle.
    radius = std::min({radius, box.width / 2, box.height / 2});
    const Vec2 middle = box.Center();
    const Vec2 half = box.Size() / 2;
    const Vec2 way{std::abs(point.x - middle.x), std::abs(point.y - middle.y)};
    // y counts downwards, so this is the lower half: there the depth is that to the nearest
    // straight side, which leaves the corners square.
    if (isOpenBelow && point.y > middle.y) return std::min(half.x - way.x, half.y - way.y);
    const Vec2 out = way - half + Vec2{radius, radius};
    // Above 0 inside, 0 on the rim, below 0 outside. In the middle of a box of 64 with radius 16,
    // `out` is -16 on both axes, which gives 16 - 0 + 16 = 32, the way to the side.
    return radius - Length(Vec2{std::max(out.x, 0.0f), std::max(out.y, 0.0f)}) - std::min(std::max(out.x, out.y), 0.0f);
}

// Softens the rim over one pixel: depth 0 covers half, half a pixel further in covers all.
float Cover(float depth) { return std::clamp(depth + 0.5f, 0.0f, 1.0f); }

/// Colours side by side in one pixel, each with the part that it covers.
Color Mix(std::initializer_list<std::pair<Color, float>> parts) {
    Color sum = None;
    for (const auto& [color, part] : parts) {
        const float weight = color.a * part;
        sum = {sum.r + color.r * weight, sum.g + color.g * weight, sum.b + color.b * weight, sum.a + weight};
    }
    // Dividing by the summed alpha keeps a half covered pixel at its full colour with half the
    // alpha, instead of darkening it. With nothing visible there is nothing to divide by.
    return sum.a > 0 ? Color{sum.r / sum.a, sum.g / sum.a, sum.b / sum.a, std::min(sum.a, 1.0f)} : None;
}

// The four parts given to `Mix` share the pixel between them: the inner face, its edge, the foot
// that shows below the face, and the shadow outside the box.
Color PaintLook(const LookRow& look, float side, Vec2 point) {
    const float inset = look.shadow;
    const Rect box{inset, inset, side - 2 * inset, side - 2 * inset};
    const Rect face{box.x, box.y, box.width, box.height - look.foot.width};
    const float inBox = DepthIn(box, look.radius, point, look.shape == Shape::OpenBelow);
    // Without a foot, face and box are the same, and the depth in the box also carries the open
    // lower side.
    const float inFace = look.foot.width > 0 ? DepthIn(face, look.radius, point) : inBox;
    const float covered = Cover(inFace), inner = look.edge.width > 0 ? Cover(inFace - look.edge.width) : covered;
    const Color color = Lerp(look.top, look.bottom, (point.y - face.y) / face.height);
    // Falls from 1 at the rim of the box to 0 at the picture's border. With a shadow of 10, a
    // point 5 pixels out has 0.5, and squared that makes 40 * 0.25 = 10 percent black.
    const float away = inset > 0 ? std::clamp(1 + inBox / inset, 0.0f, 1.0f) : 0;
    return Mix({{color, inner},
                {look.edge.color, covered - inner},
                {look.foot.color, std::max(0.0f, Cover(inBox) - covered)},
                {See(Black, 40 * away * away), 1 - Cover(inBox)}});
}

template <class Paint>
std::shared_ptr<Sprite> Draw(std::string_view name, int width, int height, Paint&& paint) {
    auto picture = std::make_shared<Picture>(PaintPicture(width, height, paint));
    picture->name = name;
    return std::make_shared<Sprite>(
        Sprite{std::string(name), picture, {0, 0, static_cast<float>(width), static_cast<float>(height)}});
}

}  // namespace

SpriteRef FindLook(std::string_view name) {
    static std::map<std::string_view, SpriteRef> drawn;
    if (const auto found = drawn.find(name); found != drawn.end()) return found->second;
    const auto looks = GetLooks();
    const auto look = std::ranges::find(looks, name, &LookRow::name);
    if (look == looks.end()) throw std::logic_error(fmt::format("There is no look \"{}\"", name));
    const int side = look->shape == Shape::Whole ? WholeSide : StretchedSide;
    const auto sprite = Draw(look->name, side, side,
                             [look, side](Vec2 point) { return PaintLook(*look, static_cast<float>(side), point); });
    if (look->shape != Shape::Whole) sprite->border = Border;
    // The key is the row's own name, since the caller's view may end before the map does.
    return drawn[look->name] = sprite;
}

SpriteRef GetBackdrop() {
    // The radius is about half the diagonal of a cell (72 * 0.707), so the circles meet in the
    // middle of each cell.
    constexpr float Cell = 72, Radius = 50.9f, Width = 2;
    static const SpriteRef backdrop = Draw("backdrop", 960, 540, [](Vec2 point) {
        // Brightest at (480, 60), and gone 620 pixels to the side or 420 below.
        const float light = std::max(0.0f, 1 - Length(Vec2{(point.x - 480) / 620, (point.y - 60) / 420}));
        const Color ground = Lerp(Palette::Ground, Palette::GroundLight, Smooth(0, 1, light));
        // Circles about the corners of the cells: those of the four nearest corners may reach here.
        float lines = 0;
        const Vec2 cell{std::floor(point.x / Cell), std::floor(point.y / Cell)};
        // Any other corner is at least 72 away, out of reach of a circle of 50.9 with its thin
        // line.
        for (const Vec2 corner : {Vec2{0, 0}, Vec2{1, 0}, Vec2{0, 1}, Vec2{1, 1}}) {
            const float distance = std::abs(Distance(point, (cell + corner) * Cell) - Radius);
            // The greatest cover counts, not the sum, so lines don't brighten where they cross.
            lines = std::max(lines, Cover(Width / 2 - distance));
        }
        return Lerp(ground, Palette::Line, 0.08f * lines);
    });
    return backdrop;
}

// Tiers outside the range take the nearest one: 0 shows as 1 and 9 as 5. The look itself is only
// white of varying alpha, so the image's colour decides what is seen.
void ShowTier(Image& image, int tier) {
    image.SetSprite(FindLook("tier"));
    image.SetColor(
        Palette::Tiers[static_cast<std::size_t>(std::clamp(tier, 1, static_cast<int>(Palette::Tiers.size())) - 1)]);
}

}  // namespace Engine

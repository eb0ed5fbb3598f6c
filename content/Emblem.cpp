/*
 * Computes emblems pixel by pixel from distances, without any image files. A sign's name leads to
 * its path in a table, `PenPath` measures how far each pixel is from that path, and the plate's
 * own depth gives its outline. `DrawEmblem` then lays the colours over each other from back to
 * front: lit plate, the sign's shadow, the sign, the rim, and last the transparency outside. Plate
 * coordinates run from -1 to 1 with y downwards, and the sign's sheet is scaled into them.
 */
#include "content/Emblem.h"

#include <algorithm>
#include <stdexcept>
#include <string>

#include "content/Painting.h"
#include "engine/ui/PenPath.h"

namespace Content {

using Engine::Color;
using Engine::PenPath;
using Engine::Vec2;

namespace {

// Names are searched from the top, so a repeated name would never reach its second entry.
// Coordinates are in units of `PenPath::Sheet`, and the sheet's middle falls on the middle of the
// plate.
constexpr struct {
    std::string_view name, path;
} Signs[] = {
    // What flies
    {"arrow", "f20.5 3.5,19 12,16.2 9.8,7 20.5,3.5 17,14.2 7.8,12 5"},
    {"comet", "d16 8.5 4.6;3 12.5,8.5 8.5;4 19.5,10.5 13.5;11 21,15.5 16.5"},
    {"spear", "3.5 20.5,14 10;f21.5 2.5,18 12,12 6"},
    // What comes down
    {"burst",
     "f12 2,14 8.5,19 5,15.5 10,22 12,15.5 14,19 19,14 15.5,12 22,10 15.5,5 19,8.5 14,2 12,8.5 10,5 5,10 8.5,12 2"},
    {"flame",
     "f12.5 2,16 7.5,18.5 11.5,19 15.5,16.5 20,12 21.5,7.5 20,5 15.5,5.5 11.5,7.8 8.5,9.2 11.5,11 8,12.5 2;h12 18 2"},
    {"bolt", "f14 2,5.5 13.5,11 13.5,9.5 22,18.5 10.5,13 10.5,15 2"},
    // What hits one
    {"claws",
     "f7 2.5,9.5 9,9.5 15,7 21.5,6 15,6 9;f12.5 2.5,15 9,15 15,12.5 21.5,11.5 15,11.5 9;f18 2.5,20.5 9,20.5 15,18 "
     "21.5,17 15,17 9"},
    {"dagger", "f12 1.5,14.8 5.5,14.2 14.5,9.8 14.5,9.2 5.5;6.5 15.8,17.5 15.8;12 16,12 21.5"},
    {"target", "o 12 12 7;12 2,12 6;12 18,12 22;2 12,6 12;18 12,22 12;d 12 12 1.4"},
    // What hits in front
    {"fan", "f12 21.5,9.3 13.5,3 8,7 4.8,12 3.6,17 4.8,21 8,14.7 13.5;h12 12 1.5"},
    {"blades", "f12 22,10.4 9,12 2,13.6 9;f9.3 21,3.5 11.5,3 4.5,7.2 9.5;f14.7 21,16.8 9.5,21 4.5,20.5 11.5"},
    {"axe", "7 21.5,13.5 6;f11.5 6.5,10.5 2.5,16 3,20.5 7,21.5 13,17.5 11.5,13 12,10 10.5"},
    // What hits around
    {"nova", "o 12 12 3.8;* 12 12 7 10.3 8"},
    {"whirl",
     "12 12,13.5 10.4,15.6 11.6,15.4 14.8,12.4 16.6,8.6 15.2,7.1 11,9.2 6.8,13.7 5.4,18.2 7.6,20 12.4,18.4 17.4,14 "
     "20.4"},
    {"quake", "2.5 14,6 8.5,9 16.5,12.5 4.5,15.5 19,18.5 10,21.5 13.5"},
    // What moves
    {"rush", "f3.5 4.5,10.5 12,3.5 19.5,8 19.5,15 12,8 4.5;f12 4.5,19 12,12 19.5,16.5 19.5,23 12,16.5 4.5"},
    {"feather", "f20.5 3,20.8 9,17 15,11 17.6,7.4 17,3.5 21,6.3 15.2,6.8 10.8,10.5 6.2,15 3.8"},
    {"horns",
     "f2.5 3.5,5 8.8,8.5 10.3,15.5 10.3,19 8.8,21.5 3.5,22 11,17.8 14.2,15.5 20,12 21.8,8.5 20,6.2 14.2,2 11;h9.6 14.2 "
     "0.9;h14.4 14.2 0.9"},
    {"hammer", "f4.5 3.5,16 3.5,20 7.5,16 11.5,4.5 11.5;f10 14,13.2 14,13.2 22,10 22"},
    // What helps
    {"shield", "f12 2.5,20 5,19.5 12,16.8 18,12 21.8,7.2 18,4.5 12,4 5;h12 11 2.4"},
    {"crown", "f3 19,2.3 7,8 12,12 4,16 12,21.7 7,21 19"},
    {"sun", "d 12 12 4;* 12 12 7 10.3 10"},
    {"dawn",
     "2.5 18.5,21.5 18.5;f6 16,7 12.5,9.3 10.6,12 10,14.7 10.6,17 12.5,18 16;12 3,12 6;4.3 7,6.4 9;19.7 7,17.6 9"},
    {"cross", "f9.4 3,14.6 3,14.6 9.4,21 9.4,21 14.6,14.6 14.6,14.6 21,9.4 21,9.4 14.6,3 14.6,3 9.4,9.4 9.4"},
    {"lotus",
     "f12 2.5,15 7.5,14.8 12.5,12 17,9.2 12.5,9 7.5;f3.5 7.5,8.2 10.5,11 17.5,6 16,3.5 12;f20.5 7.5,15.8 10.5,13 "
     "17.5,18 16,20.5 12;5 20.5,19 20.5"},
    {"heart", "f12 21,4.5 13.5,2.8 9.5,4.5 5.3,8.5 4.2,12 7.2,15.5 4.2,19.5 5.3,21.2 9.5,19.5 13.5"},
    // What is always there
    {"eye", "2 12,6.5 7,12 5.2,17.5 7,22 12,17.5 17,12 18.8,6.5 17,2 12;d 12 12 2.8"},
    {"gem", "f7 4,17 4,21.5 9.5,12 21.5,2.5 9.5;h12 9.5 1.2"},
    {"moon", "f14.5 2.5,10.2 5.8,8.8 10.5,10.2 15.5,14.5 18.6,20 18.4,15.8 21.5,10 21.5,5 18.5,2.8 13,3.7 7.5,8.5 3.5"},
    {"skull",
     "f12 2.5,17.5 4,20.5 8.8,19.8 13.8,16.8 16,16.5 21,7.5 21,7.2 16,4.2 13.8,3.5 8.8,6.5 4;h8.6 10.8 1.6;h15.4 10.8 "
     "1.6;h12 14.6 0.4"},
    {"star", "f12 2.5,14.9 8.8,21.6 9.5,16.5 14,18 20.8,12 17.2,6 20.8,7.5 14,2.4 9.5,9.1 8.8"},
    // Things
    {"sword", "f20.5 3.5,19.8 8,10.8 17,7 13.2,16 4.2;4.5 12.5,11.5 19.5;7.5 16.5,3.8 20.2"},
    {"bow",
     "7 3.5,13.5 5,18 9.5,20 17,20.5 20.5;7 3.5,20.5 20.5;3.5 20.5,15.5 8.5;3.5 20.5,3.8 16.5;3.5 20.5,7.5 20.2"},
    {"fang", "f5 3,12 5.5,19 3,18 11,13 21.5,9.5 14.5,6 9"},
    {"staff", "4 20.5,14 10.5;d 16.8 7.2 3.8;19.8 11.8,21.5 9.5;12.2 4.2,14.5 2.6"},
    {"book", "f4 6,9 5,11.5 7,11.5 19,9 17,4 18;f20 6,15 5,12.5 7,12.5 19,15 17,20 18"},
    {"goblet", "f7 4,17 4,16 11,13 13.5,13 17,16.5 19.5,7.5 19.5,11 17,11 13.5,8 11"},
    {"flask", "f10 3,14 3,14 9,19 17.5,17.8 21,6.2 21,5 17.5,10 9;h12.5 16.5 1.5;9 2.8,15 2.8"},
    {"drop", "f12 2.5,16 8.5,18.5 13.5,17.4 18,14.5 20.8,12 21.4,9.5 20.8,6.6 18,5.5 13.5,8 8.5;h13.8 15.8 1.6"},
    {"hourglass", "f6 5,18 5,13 12,18 19,6 19,11 12;5 3,19 3;5 21,19 21"},
    {"armor", "f8 3,10 6,14 6,16 3,21 6,19 11,17.5 10.5,18 20.5,12 22,6 20.5,6.5 10.5,5 11,3 6"},
    {"cloak", "f9 3,15 3,16.5 7,20 20,15.5 18.5,12 21.5,8.5 18.5,4 20,7.5 7;h12 6 1.4"},
    {"boot", "f7 3,13.5 3,13.5 12,19.5 15,21 20.5,6 20.5;h8.5 17.5 0.3"},
    {"paw", "f12 11,16 14.5,17.5 18.5,15 20.8,9 20.8,6.5 18.5,8 14.5;d 5 11 1.8;d 9 6 2;d 15 6 2;d 19 11 1.8"},
    {"coins", "o 15.5 7.8 4.8;o 8.8 14.6 5.8;8.8 12.4,8.8 16.8"},
    {"torch", "f10 12,14 12,13 22,11 22;f12 2,15 6,14.8 9.5,12 10.8,9.2 9.5,9 6"},
    {"horse", "f9 3,12 5.5,17 8,20.5 13,18.5 16,14 13.8,14.5 21.5,5.5 21.5,6 12,8 7;h13.5 9.2 0.8"},
    {"hush", "3.5 9,8 9,13 4.5,13 19.5,8 15,3.5 15,3.5 9;16.5 9.2,21.5 14.8;21.5 9.2,16.5 14.8"},
    {"stone", "f7 4,15.5 2.8,21 8.5,20.5 16.5,14.5 21.2,6 19.8,2.8 12.5;h11 9 0.6;h15 13.5 0.6"},
    {"gate", "12 3,12 13.5;7.5 9.5,12 14,16.5 9.5;4 14,4.5 18,8 20.5,16 20.5,19.5 18,20 14"},
    {"chain", "o 7.5 16.5 4;o 16.5 7.5 4;10 14,14 10"},
    {"speed", "3 7,12 7;5.5 12,14.5 12;3 17,12 17;f13.5 4.5,21.5 12,13.5 19.5,16 12"},
    {"snow", "12 2.5,12 21.5;3.8 7.2,20.2 16.8;20.2 7.2,3.8 16.8;9.5 4.5,12 7,14.5 4.5;9.5 19.5,12 17,14.5 19.5"},
    {"gift",
     "4 11,20 11,20 20.5,4 20.5,4 11;2.8 7.5,21.2 7.5,21.2 11,2.8 11,2.8 7.5;12 7.5,12 20.5;12 7,8 3,6.5 5.5,12 7,17.5 "
     "5.5,16 3,12 7"},
    {"ticket",
     "f2.5 6.5,21.5 6.5,21.5 10,19.8 12,21.5 14,21.5 17.5,2.5 17.5,2.5 14,4.2 12,2.5 10;h8 9 0.7;h8 12 0.7;h8 15 "
     "0.7;h14.5 12 1.8"},
    {"poison", "d 9 15 5.5;d 17.5 9.5 3;d 11 4.5 1.8;h7.5 13.5 1;d 18 18.5 1.4"},
};

constexpr int Side = 128;

/// Lit from the upper left, darker towards its rim.
Color LightOf(const Color& base, Vec2 p) {
    constexpr Color White{1, 1, 1, 1}, Night{0.05f, 0.04f, 0.14f, 1};
    // Light is 1 at the bright spot and 0 from a distance of 1.7 on. There only 35% of the base
    // colour is left in the night blue; at the spot the full colour gets 22% white. Squaring the
    // light keeps that gloss close to the spot.
    const float light = std::clamp(1 - Engine::Distance(p, {-0.35f, -0.5f}) / 1.7f, 0.0f, 1.0f);
    return Lerp(Lerp(Night, base, 0.35f + 0.65f * light), White, 0.22f * light * light);
}

}  // namespace

std::string_view GetSignPath(std::string_view sign) {
    const auto found = std::ranges::find(Signs, sign, [](const auto& each) { return each.name; });
    // An unknown name is a mistake in the calling code, so it throws instead of giving an empty
    // emblem.
    if (found == std::end(Signs)) throw std::logic_error("There is no sign " + std::string(sign));
    return found->path;
}

Engine::Picture DrawEmblem(const Emblem& emblem) {
    // Parsed once here, since the function below runs for each pixel.
    const PenPath path(GetSignPath(emblem.sign));
    // `Edges` follows the order of `Edge`, whose value is the index. A new kind of edge needs its
    // colour at the same place.
    constexpr Color Black{0, 0, 0, 1},
        Edges[] = {{0.08f, 0.07f, 0.18f, 1}, {0.78f, 0.82f, 0.9f, 1}, {1, 0.8f, 0.36f, 1}};
    const Color& edge = Edges[static_cast<int>(emblem.edge)];

    // In plate coordinates, where `Half` pixels make 1: the rim is 0.09 * 64, almost 6 pixels
    // wide.
    constexpr float Half = Side / 2.0f, Rim = 0.09f, Pixel = 1 / Half;
    // One unit of the sheet covers 0.062 * 64, about 4 pixels, so the pen draws lines of about 6.
    constexpr float Pen = 1.5f, Unit = 0.062f;  // a unit of the sheet, where the plate is 2 wide
    Engine::Picture picture = Engine::PaintPicture(Side, Side, [&](Vec2 pixel) {
        // Moves the origin to the centre: pixel 0 becomes -1, 64 becomes 0 and 128 becomes 1.
        const Vec2 p = pixel / Half - Vec2{1, 1};
        float depth = 1 - Engine::Length(p);
        if (emblem.plate == Plate::Box) {
            constexpr float Round = 0.3f;
            const Vec2 out{std::max(std::abs(p.x) - 1 + Round, 0.0f), std::max(std::abs(p.y) - 1 + Round, 0.0f)};
            // The first term is right near the corners but stays at 0.3 in the middle, so the
            // distances to the sides join in. The cap of 0.3 does no harm, as depth is only
            // compared with the rim and the outline, both nearer to the edge. The corner {1, 1}
            // gives 0.3 - 0.42 and stays transparent.
            depth = std::min({Round - Engine::Length(out), 1 - std::abs(p.x), 1 - std::abs(p.y)});
        }
        // Turns a depth into a share of the pixel: half on the border itself, nothing or all from
        // half a pixel away.
        const auto cover = [](float inside) { return std::clamp(inside / Pixel + 0.5f, 0.0f, 1.0f); };
        const auto inkAt = [&](Vec2 at) {
            // The way back from plate to sheet: the plate's centre lands on the sheet's centre.
            const Vec2 onSheet{at.x / Unit + PenPath::Sheet / 2, at.y / Unit + PenPath::Sheet / 2};
            // Positive within half a pen's width of the path. Multiplying by `Unit` returns to
            // plate coordinates, which `cover` and the shadow expect.
            return (Pen / 2 - path.DistanceTo(onSheet)) * Unit;
        };
        Color color = LightOf(emblem.color, p);
        // Looking up the ink a little to the upper left moves the shadow to the lower right, by
        // about 1 and 4 pixels. It is full from 0.02 inside the stroke and fades to nothing 0.08
        // outside it.
        const float shadow = std::clamp(inkAt(p - Vec2{0.02f, 0.07f}) / 0.1f + 0.8f, 0.0f, 1.0f);
        color = Lerp(color, Color{0.03f, 0.02f, 0.1f, 1}, 0.6f * shadow);
        // The sign takes on 8% of the plate's colour in its upper part, rising to 38% from p.y =
        // 0.6 downwards.
        const Color ink = Lerp(Color{}, emblem.color, 0.08f + 0.3f * std::clamp(p.y + 0.4f, 0.0f, 1.0f));
        color = Lerp(color, ink, cover(inkAt(p)));
        // Metal edges shine at the top and darken to 0.45 at the bottom; the plain one keeps its
        // colour all round.
        const float rimLight = emblem.edge == Edge::Plain ? 1 : 0.75f - 0.3f * p.y;
        // The rim comes after the sign, so strokes that reach the border disappear under it.
        color = Lerp(color, Lerp(Black, edge, std::min(rimLight, 1.0f)), cover(Rim - depth));
        // Comes last so that all the layers end at the same smooth outline.
        return Faded(color, cover(depth));
    });
    picture.name = emblem.sign;
    return picture;
}

}  // namespace Content

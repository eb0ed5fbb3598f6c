/*
 * Draws the effects of abilities and states: zones on the ground, missiles, hits and signs at a
 * unit. `DrawPiece` makes a `Drawing` for a single call, and its `Draw` picks the method for the
 * piece. Each picture follows from the moment alone: `part` drives what happens once, `seconds`
 * what goes round, and `Chance` with an index varies the bits, so nothing is stored between
 * frames. The free functions choose a piece and its colors by name or number, and tell how long it
 * lasts.
 */
#include "client/figures/Piece.h"

#include <cctype>
#include <numbers>

#include "client/figures/Aim.h"
#include "client/figures/Chance.h"
#include "engine/core/LowerCase.h"
#include "engine/core/NumberColor.h"
#include "engine/ui/Palette.h"

namespace Client {

using namespace Engine;
using Engine::Palette::FromHex;

namespace {

float Wave(float turns) { return std::sin(turns * 2 * std::numbers::pi_v<float>); }
// The fraction is never negative, as -0.25 gives 0.75. The loops below use it as an age that
// starts again at 0.
float Rest(float x) { return x - std::floor(x); }
Vec3 Above(const Vec3& place, float height) { return {place.x, place.y + height, place.z}; }

/// A blade whose inner half shines.
void DrawBlade(Sketch& sketch, const Vec3& foot, const Vec3& tip, float width, const Color& color, const Color& core) {
    // The shine comes second to lie on top, and covers the blade from 12 to 70 percent of its
    // length.
    sketch.Blade(foot, tip, width, color);
    sketch.Blade(Lerp(foot, tip, 0.12f), Lerp(foot, tip, 0.7f), width / 2, core);
}

// Keeps a reference to the moment, so it must not outlive it. The constructor prepares what the
// methods share: the place on the ground, the faded colors and whose side the piece is on.
class Drawing {
public:
    Drawing(Brush& brush, const PieceMoment& moment)
        : sketch(brush, moment.place),
          now(moment),
          ground(ToGround(moment.place)),
          core(Faded(moment.colors.core, moment.alpha)),
          mid(Faded(moment.colors.mid, moment.alpha)),
          deep(Faded(moment.colors.deep, moment.alpha)),
          isTheirs(IsTheirs(moment.side)) {}

    void Draw(Piece piece) {
        switch (piece) {
            case Piece::Aim:
                return DrawAim(sketch, now.zone, ground, now.yaw, now.seconds,
                               {{1, 1, 1, now.alpha}, {1, 1, 1, 0.16f * now.alpha}});
            case Piece::Wait:
                return DrawWait();
            case Piece::Area:
                return DrawArea();
            case Piece::Burst:
                return DrawBurst();
            case Piece::Bolt:
                return DrawBolt();
            case Piece::Hit:
                return DrawHit();
            case Piece::Beam:
                return DrawBeam();
            case Piece::Dash:
                return DrawDash();
            case Piece::Cast:
                return DrawCast();
            case Piece::Aura:
                return DrawAura();
            case Piece::Heal:
                return DrawHeal();
            case Piece::Shield:
                return DrawShield();
            case Piece::Better:
                return DrawChevrons(FromHex(0xFFD24A), FromHex(0x8A4B00), 1);
            case Piece::Worse:
                return DrawChevrons(FromHex(0xD08CFF), FromHex(0x5525A6), -1);
            case Piece::Slow:
                return DrawSlow();
            case Piece::Stun:
                return DrawStun();
            case Piece::Root:
                return DrawRoot();
            case Piece::Burn:
                return DrawBurn();
            case Piece::Silence:
                return DrawSilence();
            case Piece::Swing:
                return DrawSwing();
        }
    }

private:
    // ---- Zones ----

    void Fill(const Zone& zone, const Color& color, float alpha) {
        // Expects a color that hasn't been faded, such as those in `now.colors`, because the
        // moment's alpha is put in here.
        FillZone(sketch, zone, ground, now.yaw, Faded(color, alpha * now.alpha));
    }

    // The whole zone is filled faintly from the beginning, and a second fill grows over it with
    // `now.part`, its front marked by a bright edge. So one sees both where it will strike and how
    // soon.
    void DrawWait() {
        const Color rim = GetMarkColor(now.side);
        const Color fill = isTheirs ? rim : now.colors.mid;
        Fill(now.zone, fill, 0.3f);
        const Zone grown = now.zone.GetPart(now.part);
        Fill(grown, fill, 0.36f);
        DrawEdge(sketch, GetOutline(grown, ground, now.yaw), 0, 0.07f, core);
        DrawBorder(sketch, now.zone, ground, now.yaw, now.side);
    }

    void DrawArea() {
        const float radius = now.zone.length;
        Fill(now.zone, now.colors.deep, 0.26f);
        if (now.zone.kind == ZoneKind::Circle) {
            for (int i = 0; i < 3; ++i) {
                // Three arcs of 70 degrees, 120 apart, leave gaps of 50. At 60 degrees a second
                // they need six seconds for a round.
                sketch.Arc(ground, 0.62f * radius, 0.7f * radius, mid, now.seconds * 60 + static_cast<float>(i) * 120,
                           70);
            }
        }
        DrawBorder(sketch, now.zone, ground, now.yaw, now.side);
        // Larger zones get more blades, up to a limit: a radius of 3 gives 10, and from 6 on it
        // stays at 16.
        const int count = static_cast<int>(4 + 2 * std::min(radius, 6.0f));
        for (int i = 0; i < count; ++i) {
            const float way = Rest(now.seconds / 1.2f + Chance(i, 1));
            const Vec3 foot = Above(FindInside(i), 1.3f * way);
            // A blade keeps its full height for three quarters of its rise and then shrinks to
            // nothing, so that it doesn't jump when its age starts again. At 0.9 of the way it has
            // 0.4 of its height.
            DrawBlade(sketch, foot, Above(foot, 0.34f * std::min(1.0f, 4 * (1 - way))), 0.15f, mid, core);
        }
    }

    /// A place in the zone.
    Vec3 FindInside(int i) const {
        // The root spreads places evenly over the area of a circle or cone, which would otherwise
        // crowd at the middle: a chance of 0.25 lands at half the distance. The factor 0.85 keeps
        // them off the rim.
        const float far = std::sqrt(Chance(i, 2)) * 0.85f * now.zone.length, turn = Chance(i, 3);
        switch (now.zone.kind) {
            case ZoneKind::Line:
                // A line is equally wide everywhere, so its length takes the plain chance without
                // the root.
                return now.place + FromGround(DirectionOf(now.yaw) * (now.zone.length * Chance(i, 2)) +
                                              DirectionOf(now.yaw + 90) * (now.zone.width * 0.8f * (turn - 0.5f)));
            case ZoneKind::Cone:
                return now.place + FromGround(DirectionOf(now.yaw + now.zone.angle * 0.8f * (turn - 0.5f)) * far);
            default:
                return now.place + FromGround(DirectionOf(360 * turn) * far);
        }
    }

    void DrawBurst() {
        // The zone opens fast and then slows: halfway through the time, `reach` is 1 - 0.125 =
        // 0.875.
        const float radius = now.zone.length, left = 1 - now.part, reach = 1 - left * left * left;
        const float alpha = now.alpha * (1 - Smooth(0.5f, 1, now.part));
        const Zone grown = now.zone.GetPart(reach);
        // `Fill` brings in the moment's alpha itself, so the fade is written out here instead of
        // passing `alpha`, which contains it already.
        Fill(grown, now.colors.deep, 0.38f * (1 - Smooth(0.5f, 1, now.part)));
        if (now.zone.kind == ZoneKind::Circle) {
            const float q = grown.length;
            sketch.Arc(ground, 0.72f * q, 0.9f * q, Faded(now.colors.mid, alpha));
            sketch.Arc(ground, 0.9f * q, q, Faded(now.colors.core, alpha));
        } else {
            const std::vector<Vec2> outline = GetOutline(grown, ground, now.yaw);
            DrawEdge(sketch, outline, 0, 0.1f, Faded(now.colors.core, alpha));
            DrawEdge(sketch, outline, 0.1f, 0.25f, Faded(now.colors.mid, alpha));
        }
        // Their burst shows its full extent from the first frame, not just the part that has
        // opened.
        if (isTheirs)
            DrawEdge(sketch, GetOutline(now.zone, ground, now.yaw), 0, 0.08f, Faded(GetMarkColor(now.side), alpha));

        const int count = static_cast<int>(6 + 3 * std::min(radius, 6.0f));
        // Half a sine wave: the blades grow until the middle of the time and sink back by its end,
        // while `alpha` fades them in the second half.
        const float rise = std::sin(now.part * std::numbers::pi_v<float>);
        for (int i = 0; i < count; ++i) {
            Vec3 foot = FindInside(i);
            if (now.zone.kind == ZoneKind::Circle) {
                // In a circle the blades share the round evenly and each shifts by up to half a
                // step, which avoids both clumps and a regular look. With 12 blades a step is 30
                // degrees and the shift at most 15.
                const float turn = 360 * (static_cast<float>(i) + 0.5f * Chance(i, 4)) / static_cast<float>(count);
                foot = now.place + FromGround(DirectionOf(turn) * (radius * (0.35f + 0.5f * Chance(i, 5))));
            }
            const Vec3 outwards = Normalize(foot - now.place) * 0.45f;
            const float height = (0.7f + 0.9f * Chance(i, 6)) * rise;
            DrawBlade(sketch, foot, foot + (outwards + Vec3{0, 1, 0}) * height, 0.34f, Faded(now.colors.mid, alpha),
                      Faded(now.colors.core, alpha));
        }
    }

    // ---- What flies and strikes ----

    /// Missiles and hits are as high as a hero's chest.
    Vec3 GetChest() const { return {now.place.x, std::max(now.place.y, 1.3f), now.place.z}; }

    void DrawBolt() {
        const float s = 0.2f * now.size;
        const Vec3 head = GetChest(), back = FromGround(DirectionOf(now.yaw)) * -1.0f;
        sketch.Band(head + back * (5 * s), head, 0, 1.5f * s, Faded(deep, 0.55f));
        sketch.Band(head + back * (3.2f * s), head, 0, 0.8f * s, mid);
        // From the largest to the smallest, since each lies over the one before. Their missiles
        // are blades along the flight and others are discs, so the shape tells the sides apart as
        // well as the color.
        const std::pair<float, Color> parts[] = {{1, deep}, {0.76f, mid}, {0.44f, core}};
        for (const auto& [size, color] : parts) {
            if (isTheirs) {
                const Vec3 reach = back * (1.2f * s * size);
                sketch.Blade(head - reach, head + reach, 1.7f * s * size, color);
            } else {
                sketch.Disc(head, s * size, color);
            }
        }
    }

    void DrawHit() {
        const Vec3 middle = GetChest();
        // Quick at first: at half the time the rays have three quarters of their way behind them.
        const float fly = 1 - (1 - now.part) * (1 - now.part);
        for (int i = 0; i < 7; ++i) {
            const float reach = (i % 2 == 0 ? 1.1f : 0.75f) * now.size * (0.35f + 0.65f * fly);
            const Vec2 way = DirectionOf(360.0f / 7 * static_cast<float>(i) + 20);
            // The cross product of forward and right gives the upward direction of the view, so
            // the star of rays faces the viewer from wherever one looks.
            const Vec3 outwards =
                sketch.GetSight().right * way.x + Cross(sketch.GetSight().forward, sketch.GetSight().right) * way.y;
            // The inner end moves outwards too, from the middle to 55 percent of the reach, so the
            // rays come loose while the disc in the middle shrinks away.
            DrawBlade(sketch, middle + outwards * (reach * 0.55f * now.part), middle + outwards * reach,
                      0.3f * now.size, deep, core);
        }
        sketch.Disc(middle, 0.42f * now.size * (1 - now.part), core);
    }

    void DrawBeam() {
        const Vec3 from = GetChest(), to = from + FromGround(DirectionOf(now.yaw)) * now.zone.length;
        // Six beats a second, each making the beam up to 12 percent wider and narrower. The discs
        // use the same pulse and so keep covering its ends.
        const float pulse = (1 + 0.12f * Wave(now.seconds * 6)) * now.size;
        const std::pair<float, Color> bands[] = {{0.4f, Faded(deep, 0.6f)}, {0.24f, mid}, {0.1f, core}};
        for (const auto& [width, color] : bands) sketch.Band(from, to, width * pulse, width * pulse, color);
        for (const Vec3& end : {from, to}) {
            sketch.Disc(end, 0.32f * pulse, mid);
            sketch.Disc(end, 0.18f * pulse, core);
        }
    }

    void DrawDash() {
        const Vec3 back = FromGround(DirectionOf(now.yaw)) * -1.0f, aside = FromGround(DirectionOf(now.yaw + 90));
        for (int i = 0; i < 3; ++i) {
            const Vec3 near = now.place + back * 0.35f + Vec3{0, 0.55f + 0.34f * static_cast<float>(i), 0} +
                              aside * (0.3f * (static_cast<float>(i) - 1));
            const float length = i == 1 ? 2.5f : 1.7f;
            sketch.Band(near + back * length, near, 0, 0.26f, mid);
            sketch.Band(near + back * (length * 0.55f), near, 0, 0.13f, core);
        }
        constexpr Color Dust{0.85f, 0.82f, 0.74f, 1};
        for (int i = 0; i < 5; ++i) {
            // A puff lives for 0.3 seconds, drifting back, growing and thinning out. It is
            // invisible at the end of its age, which hides the jump to the start.
            const float age = Rest(now.seconds / 0.3f + Chance(i, 7));
            const Vec3 puff = now.place + back * (0.4f + 1.6f * age) + aside * (0.8f * (Chance(i, 8) - 0.5f));
            sketch.Disc(Above(puff, 0.15f + 0.25f * age), 0.1f + 0.16f * age,
                        Faded(Dust, 0.45f * (1 - age) * now.alpha));
        }
    }

    /// The trail of a weapon: a crescent whose tip runs across what lies ahead. It begins when the arm comes down.
    void DrawSwing() {
        constexpr float DrawnBack = 0.5f, Half = 85, Longest = 110;
        // Stretches the second half of the piece to 0 to 1: a part of 0.75 gives 0.5. Before that
        // there is nothing to draw.
        const float time = (now.part - DrawnBack) / (1 - DrawnBack);
        if (time <= 0) return;
        // The sign of the size says to which side the swing goes, and the rest of it is the
        // radius.
        const float side = now.size < 0 ? -1.0f : 1.0f, radius = std::abs(now.size);
        const float tip = std::lerp(Half, -Half, std::min(time * 1.5f, 1.0f));
        // The tail follows at most 110 degrees behind the tip but never from beyond the start, and
        // catches up after 0.6. At time 0.5 the tip is at -42.5 and the tail at 67.5.
        const float tail = std::min(Half, tip + Longest * (1 - Smooth(0.6f, 1, time)));
        const float alpha = 1 - Smooth(0.7f, 1, time);
        // The height falls with the angle: a radius of 2 begins at 1.85 and ends at 0.45.
        const auto at = [&](float angle, float reach) {
            // Down from the shoulder.
            const float height = 1.15f + 0.35f * radius * angle / Half;
            return Above(now.place, height) + FromGround(DirectionOf(now.yaw + side * angle) * (radius * reach));
        };
        constexpr int Steps = 8;
        for (const auto& [color, depth] : {std::pair{deep, 0.42f}, {mid, 0.3f}, {core, 0.14f}}) {
            for (int i = 0; i < Steps; ++i) {
                const float from = static_cast<float>(i) / Steps, to = static_cast<float>(i + 1) / Steps;
                const float near = std::lerp(tail, tip, from), far = std::lerp(tail, tip, to);
                // The outer edge is common to the three colors. The inner one leaves it gradually,
                // from no depth at the tail to the full depth at the tip, which makes the
                // crescent.
                sketch.Polygon(std::array{at(near, 1), at(far, 1), at(far, 1 - depth * to), at(near, 1 - depth * from)},
                               Faded(color, alpha));
            }
        }
    }

    // ---- At a unit ----

    void DrawCast() {
        // The ring closes from 1.7 to 0.8 of the size, where it meets the rim of the disc: it
        // shows how much of the cast is left.
        const float closing = now.part, radius = std::lerp(1.7f, 0.8f, closing) * now.size;
        sketch.Cover(MakeDisc(ground, 0.8f * now.size), Faded(mid, 0.3f));
        sketch.Arc(ground, radius - 0.09f, radius, core);
        for (int i = 0; i < 3; ++i) {
            const float turn = now.seconds * 90 + 120 * static_cast<float>(i);
            const auto at = [&](float angle, float far) { return ground + DirectionOf(turn + angle) * far; };
            const float outer = radius - 0.12f;
            // The first corner lies nearer to the middle than the other two, so the triangles
            // point inwards as they turn.
            sketch.Flat(std::array{at(0, outer - 0.36f), at(12, outer), at(-12, outer)}, mid);
        }
        for (int i = 0; i < 6; ++i) {
            const float way = Rest(now.seconds / 0.9f + static_cast<float>(i) / 6);
            const Vec2 aside = DirectionOf(60 * static_cast<float>(i)) * 0.75f;
            const Vec3 spark = now.place + FromGround(aside, 2.2f * way);
            sketch.Disc(spark, 0.07f * (1 - way) + 0.03f, core);
        }
    }

    void DrawAura() {
        const float radius = now.zone.length;
        for (int i = 0; i < 6; ++i) {
            // Arcs of 34 degrees every 60 leave gaps of 26, and a round takes nine seconds.
            sketch.Arc(ground, radius - 0.1f, radius, mid, now.seconds * 40 + 60 * static_cast<float>(i), 34);
        }
        sketch.Arc(ground, radius / 2 - 0.03f, radius / 2, Faded(mid, 0.8f));
    }

    void DrawHeal() {
        constexpr Color Green = FromHex(0x5FE08A), Edge = FromHex(0x1C7A45), White{1, 1, 1, 1};
        const float radius = std::lerp(0.5f, 1.1f, now.part);
        sketch.Arc(ground, radius - 0.1f, radius, Faded(Green, now.alpha * (1 - Smooth(0.7f, 1, now.part))));
        for (int i = 0; i < 5; ++i) {
            // Each plus sets out a little after the one before, and the factor 1.3 makes up for
            // the delay: the fifth starts at a part of about 0.18 and arrives at about 0.95, still
            // within the piece.
            const float way = std::clamp(now.part * 1.3f - 0.06f * static_cast<float>(i), 0.0f, 1.0f);
            const Vec2 aside = DirectionOf(72 * static_cast<float>(i) + 20) * 0.65f;
            const Vec3 middle = now.place + FromGround(aside, 0.3f + 2.1f * way);
            const float size = 0.2f * std::min(1.0f, 5 * (1 - way));
            // The same shape a little larger and drawn first becomes the outline.
            DrawPlus(middle, size + 0.05f, Edge);
            DrawPlus(middle, size, i % 2 == 0 ? Green : White);
        }
    }
    void DrawPlus(const Vec3& middle, float size, const Color& color) {
        const float thin = size * 0.36f;
        // The two bars are given by half their width and height; a size of 0.2 makes them 0.4 long
        // and 0.144 thick.
        for (const Vec2& half : {Vec2{size, thin}, Vec2{thin, size}}) {
            sketch.Sign(middle, std::array{Vec2{-half.x, -half.y}, Vec2{-half.x, half.y}, half, Vec2{half.x, -half.y}},
                        Faded(color, now.alpha));
        }
    }

    void DrawShield() {
        constexpr Color Face = FromHex(0xBFEBFF), Edge = FromHex(0xE6FAFF);
        constexpr float Width = 0.08f;
        const float radius = 1.12f * now.size;
        const Vec3 middle = Above(now.place, 1.05f * now.size);
        std::array<Vec2, 6> corners;
        for (std::size_t i = 0; i < 6; ++i) corners[i] = DirectionOf(60 * static_cast<float>(i)) * radius;
        sketch.Sign(middle, corners, Faded(Face, 0.2f * now.alpha));
        for (std::size_t i = 0; i < 6; ++i) {
            const Vec2 a = corners[i], b = corners[(i + 1) % 6];
            // Pulling the corners towards the middle by this factor makes a rim that measures 0.08
            // at each corner, whatever the size of the shield.
            const float inner = 1 - Width / radius;
            sketch.Sign(middle, std::array{a, b, b * inner, a * inner}, Faded(Edge, now.alpha));
        }
    }

    /// Double arrowheads that run up or down beside the body.
    void DrawChevrons(const Color& color, const Color& edge, float direction) {
        for (const float side : {-1.0f, 1.0f}) {
            for (int i = 0; i < 2; ++i) {
                // Two arrowheads on a side are half a round apart and the right side runs a
                // quarter ahead, so the four follow each other evenly.
                const float way = Rest(now.seconds / 1.1f + 0.5f * static_cast<float>(i) + (side > 0 ? 0.25f : 0));
                const float height = direction > 0 ? 0.35f + 1.5f * way : 1.85f - 1.5f * way;
                // Fades in over the first quarter of the way and out over the last, to hide the
                // jump from one end to the other.
                const float alpha = now.alpha * std::min(1.0f, 4 * std::min(way, 1 - way));
                const Vec3 middle = now.place + sketch.GetSight().right * (side * 0.85f) + Vec3{0, height, 0};
                DrawChevron(Above(middle, 0.03f * direction), direction, 0.38f, 0.24f, Faded(edge, alpha));
                DrawChevron(middle, direction, 0.34f, 0.16f, Faded(color, alpha));
            }
        }
    }
    void DrawChevron(const Vec3& middle, float direction, float size, float thickness, const Color& color) {
        for (const float side : {-1.0f, 1.0f}) {
            // `direction` turns the arrowhead over. The halves mirror each other and share the
            // edge from `tip` to `tip + down`.
            const Vec2 tip{0, direction * size / 2}, wing{side * size, -direction * size / 2},
                down{0, -direction * thickness};
            sketch.Sign(middle, std::array{tip, wing, wing + down, tip + down}, color);
        }
    }

    void DrawSlow() {
        constexpr Color Ice = FromHex(0x7FD8FF), Deep = FromHex(0x2B7FE0);
        sketch.Cover(MakeDisc(ground, 0.85f), Faded(Deep, 0.4f * now.alpha));
        sketch.Arc(ground, 0.81f, 0.87f, Faded(Ice, now.alpha));
        // These colors go in unfaded, because `DrawChevrons` applies the moment's alpha.
        DrawChevrons(Ice, Deep, -1);
    }

    /// A place above a unit's head, unless the sign has been raised already.
    Vec3 GetOverhead(float height) const { return now.place.y > 1.5f ? now.place : Above(now.place, height); }

    void DrawStun() {
        constexpr Color Yellow = FromHex(0xFFE14D), Edge = FromHex(0x8A4B00);
        for (int i = 0; i < 3; ++i) {
            const Vec2 way = DirectionOf(now.seconds * 230 + 120 * static_cast<float>(i));
            // A circle pressed flat, 0.5 to the sides and 0.16 up and down, looks like a ring
            // around the head seen from a slant.
            const Vec3 middle = Above(GetOverhead(2.9f) + sketch.GetSight().right * (0.5f * way.x), 0.16f * way.y);
            DrawStar(middle, 0.28f, Faded(Edge, now.alpha));
            DrawStar(middle, 0.22f, Faded(Yellow, now.alpha));
        }
    }
    void DrawStar(const Vec3& middle, float size, const Color& color) {
        for (int i = 0; i < 5; ++i) {
            const float turn = 72 * static_cast<float>(i);
            // Each of the five parts runs from the middle to a point, with notches 36 degrees to
            // either side. That is half of 72, so neighbors meet at the same notch.
            const Vec2 tip = DirectionOf(turn) * size, left = DirectionOf(turn - 36) * (size * 0.45f),
                       right = DirectionOf(turn + 36) * (size * 0.45f);
            sketch.Sign(middle, std::array{Vec2{0, 0}, left, tip, right}, color);
        }
    }

    void DrawRoot() {
        constexpr Color Green = FromHex(0x86E05E), Edge = FromHex(0x23854A);
        for (int i = 0; i < 7; ++i) {
            const Vec3 way = FromGround(DirectionOf(360.0f / 7 * static_cast<float>(i)));
            // The blades stand in a ring of 0.85 and lean in to 0.4 at their tips, closing around
            // the legs.
            const Vec3 foot = now.place + way * 0.85f, tip = now.place + way * 0.4f + Vec3{0, 0.85f, 0};
            sketch.Blade(foot, tip, 0.34f, Faded(Edge, now.alpha));
            sketch.Blade(Lerp(foot, tip, 0.07f), Lerp(foot, tip, 0.9f), 0.22f, Faded(Green, now.alpha));
        }
    }

    void DrawBurn() {
        // Flames look the same whoever lit them. The result is taken without a check, so `fire`
        // has to remain in the table of `FindElement`.
        const PieceColors fire = *FindElement("fire");
        for (int i = 0; i < 5; ++i) {
            const float way = Rest(now.seconds / 0.9f + static_cast<float>(i) / 5);
            const Vec3 foot =
                now.place + FromGround(DirectionOf(72 * static_cast<float>(i) + 15) * 0.6f, 0.2f + 1.5f * way);
            const float size = std::min(1.0f, 3 * (1 - way));
            sketch.Blade(foot, Above(foot, 0.5f * size), 0.3f * size, Faded(fire.deep, now.alpha));
            sketch.Blade(Above(foot, 0.04f), Above(foot, 0.4f * size), 0.2f * size, Faded(fire.mid, now.alpha));
            sketch.Blade(Above(foot, 0.07f), Above(foot, 0.26f * size), 0.1f * size, Faded(fire.core, now.alpha));
        }
    }

    void DrawSilence() {
        constexpr Color Lilac = FromHex(0xD9A8FF), Deep = FromHex(0x5525A6);
        const Vec3 middle = GetOverhead(3);
        sketch.Disc(middle, 0.35f, Faded(Deep, now.alpha));
        sketch.Disc(middle, 0.3f, Faded(Lilac, now.alpha));
        for (const float side : {-1.0f, 1.0f}) {
            // `far` is half a diagonal and `thin` stands at a right angle to it, so adding and
            // subtracting them gives the corners of a bar. The two signs of `side` cross the bars.
            const Vec2 far = Vec2{0.19f * side, 0.19f}, thin = Vec2{-0.045f * side, 0.045f};
            sketch.Sign(middle, std::array{far + thin, far - thin, -far - thin, -far + thin}, Faded(Deep, now.alpha));
        }
    }

    Sketch sketch;
    const PieceMoment& now;
    const Vec2 ground;
    // These have the moment's alpha already, while `now.colors` have not. Code that brings in
    // `now.alpha` itself must start from the latter, or it would fade twice.
    const Color core, mid, deep;
    const bool isTheirs;
};

}  // namespace

// Names must match exactly, capitals included; an unknown one gives no colors. Each row goes from
// the lightest to the darkest.
std::optional<PieceColors> FindElement(std::string_view name) {
    constexpr std::pair<std::string_view, PieceColors> Elements[] = {
        {"fire", {FromHex(0xFFF3B8), FromHex(0xFF9A2E), FromHex(0xD93A1A)}},
        {"water", {FromHex(0xEAFDFF), FromHex(0x62CBFF), FromHex(0x1F6FD8)}},
        {"wild", {FromHex(0xF4FFD0), FromHex(0x86E05E), FromHex(0x23854A)}},
        {"earth", {FromHex(0xFFEBC4), FromHex(0xDDA65A), FromHex(0x7D4F2E)}},
        {"light", {FromHex(0xFFFFFF), FromHex(0xFFE27A), FromHex(0xE89A2C)}},
        {"dark", {FromHex(0xF6DCFF), FromHex(0xB56CF7), FromHex(0x5525A6)}},
        {"storm", {FromHex(0xFFFFFF), FromHex(0xA9B4FF), FromHex(0x4B4BEB)}},
        {"steel", {FromHex(0xFFFFFF), FromHex(0xD5E0EE), FromHex(0x7F93B0)}},
    };
    for (const auto& [element, colors] : Elements) {
        if (element == name) return colors;
    }
    return std::nullopt;
}

PieceColors GetHeroColors(int number) {
    constexpr Color White{1, 1, 1, 1};
    const Color own = ColorOf(number);
    // A channel of 0.5 becomes 0.91 in the core, 0.61 in the middle tone and 0.25 in the deep one.
    return {Lerp(own, White, 0.82f), Lerp(own, White, 0.22f), {own.r / 2, own.g / 2, own.b / 2, 1}};
}

Piece FindPiece(std::string_view name) {
    // The first hit decides; capitals don't count.
    constexpr std::pair<std::string_view, Piece> Words[] = {
        {"cast", Piece::Cast},   {"activate", Piece::Cast},   {"start", Piece::Cast},      {"channel", Piece::Cast},
        {"energy", Piece::Cast}, {"projectile", Piece::Bolt}, {"feather", Piece::Bolt},    {"hook", Piece::Bolt},
        {"hit", Piece::Hit},     {"pierce", Piece::Hit},      {"explosion", Piece::Burst}, {"impact", Piece::Burst},
        {"land", Piece::Burst},  {"trigger", Piece::Burst},   {"splash", Piece::Burst},    {"arrive", Piece::Burst},
        {"end", Piece::Burst},   {"wait", Piece::Wait},       {"delay", Piece::Wait},      {"target", Piece::Wait},
        {"area", Piece::Area},   {"ground", Piece::Area},     {"trap", Piece::Area},       {"wall", Piece::Area},
        {"node", Piece::Area},   {"dash", Piece::Dash},       {"return", Piece::Dash},     {"shadow", Piece::Dash},
        {"line", Piece::Beam},   {"tether", Piece::Beam},
    };
    const std::string lower = LowerCase(name);
    // The order of the table decides, not the order within the name: `GroundImpact` is a burst,
    // because `impact` stands before `ground`. Words count inside others too, as `land` does in
    // `Island`, so a new entry can change what later ones catch.
    for (const auto& [word, piece] : Words) {
        if (lower.find(word) != lower.npos) return piece;
    }
    return Piece::Burst;
}

float GetSeconds(Piece piece) {
    using enum Piece;
    // The pieces named here are just those for which `GoesOn` is false. A new piece that happens
    // once belongs in both.
    return piece == Burst || piece == Cast || piece == Swing ? 0.45f : piece == Hit ? 0.25f : piece == Heal ? 0.9f : 1;
}

bool GoesOn(Piece piece) {
    using enum Piece;
    return piece != Burst && piece != Hit && piece != Heal && piece != Cast && piece != Swing;
}

void DrawPiece(Piece piece, Brush& brush, const PieceMoment& moment) {
    // Nothing is set up for a piece that is fully faded or whose place has no positive unit in the
    // view.
    if (brush.LookAt(moment.place).unit > 0 && moment.alpha > 0) Drawing(brush, moment).Draw(piece);
}

}  // namespace Client

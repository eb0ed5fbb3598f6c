/*
 * Paints a body into a picture by casting parallel rays at its parts, several for each pixel. The
 * constructor places the parts, turns them into solids in the axes of the picture, and measures
 * the picture from their bounds. Painting then fills two buffers, nearness and colour, solid by
 * solid, so that the nearest surface wins. Lines, rim and shadow are derived from the nearness
 * afterwards, and the samples are averaged into pixels at last. The solids refer to the parts of
 * the given looks, which have to stay alive meanwhile.
 */
#include "client/figures/BodyPainter.h"

#include <limits>

namespace Client {

using Engine::Color;
using Engine::Quat;
using Engine::Smooth;
using Engine::Vec2;
using Engine::Vec3;

namespace {

/// How far the onlooker looks down.
constexpr float Pitch = 35 * Engine::RadiansPerDegree;
const float sinPitch = std::sin(Pitch), cosPitch = std::cos(Pitch);

/// On the picture: to the right, up, and towards the onlooker. The world has right, up and away.
Vec3 ToView(Vec3 world) {
    // With a pitch of 35 degrees, a point 1 above the foot appears 0.82 up on the picture and 0.57
    // nearer to the onlooker.
    return {world.x, world.y * cosPitch + world.z * sinPitch, world.y * sinPitch - world.z * cosPitch};
}
// The same formula as in ToView, because that one mirrors and thereby is its own inverse. Whoever
// changes one has to change both.
Vec3 ToWorld(Vec3 view) {
    return {view.x, view.y * cosPitch + view.z * sinPitch, view.y * sinPitch - view.z * cosPitch};
}

/// A matrix, by its columns.
struct Matrix {
    Vec3 x, y, z;

    Vec3 operator*(Vec3 v) const { return x * v.x + y * v.y + z * v.z; }
    /// Turns a direction in which a surface looks, when this is the inverse of what was done to the surface.
    Vec3 TransposedTimes(Vec3 v) const { return {Dot(x, v), Dot(y, v), Dot(z, v)}; }
    // The cross products, divided by the determinant, are the rows of the inverse; here they are
    // sorted into columns. The three columns must not lie in one plane, or the determinant is 0.
    Matrix Invert() const {
        const Vec3 yz = Cross(y, z), zx = Cross(z, x), xy = Cross(x, y);
        const float part = 1 / Dot(x, yz);
        return {Vec3{yz.x, zx.x, xy.x} * part, Vec3{yz.y, zx.y, xy.y} * part, Vec3{yz.z, zx.z, xy.z} * part};
    }
};

/// Finds where the parts of a body are, also those of a damaged or fallen building.
class Places {
public:
    Places(const Looks& looks, const Joints& joints) : joints(joints), condition(looks.condition) {
        if (condition != Condition::Damaged) return;
        float height = 0;
        for (const Part& part : *looks.body) height = std::max({height, part.first.place.y, part.second.place.y});
        // A damaged building breaks at 0.45 of its highest place: one of height 2 leans from 0.9
        // upwards.
        breaks = {0, 0.45f * height, 0};
    }

    // Parts that begin above the stump vanish, while those that begin below it stay and are cut by
    // Find.
    bool IsLeft(const Part& part) const { return condition != Condition::Fallen || part.first.place.y < Stump; }
    Vec3 Find(const Part::Ball& ball) const {
        Vec3 place = joints[ball.joint].Find(ball.place);
        if (condition == Condition::Fallen) place.y = std::min(place.y, Stump);
        if (condition != Condition::Damaged || place.y < breaks.y) return place;
        // Turning about the break, not about the foot, keeps the upper half attached to the lower
        // one.
        return breaks + Lean * (place - breaks);
    }
    // Has to lean under the same condition as the places do, or boxes and squeezed balls would
    // stand upright in a leaning half.
    Quat GetTurn(const Part& part) const {
        const Quat turn = joints[part.first.joint].turn;
        return condition == Condition::Damaged && part.first.place.y >= breaks.y ? Lean * turn : turn;
    }
    float GetWidth(const Part& part) const { return joints[part.first.joint].width; }

private:
    /// The height at which a fallen building ends.
    static constexpr float Stump = 0.9f;
    inline static const Quat Lean = Engine::FromEuler({0, 0, 9});

    const Joints& joints;
    const Condition condition;
    Vec3 breaks;
};

/// A part as rays hit it. They are computed in its own axes, in which it isn't squeezed.
class Solid {
public:
    Solid(const Part& part, const Places& places, float size, const Quat& turn) : part(part) {
        const Vec3 from = places.Find(part.first);
        const Quat axes = part.isBox ? places.GetTurn(part) * Engine::FromYaw(part.turn) : places.GetTurn(part);
        const auto toView = [&](Vec3 along) { return ToView(turn * along) * size; };
        const bool isRound = part.squeeze == Vec3{1, 1, 1};
        // The joint's width applies to squeezed parts alone, so that plain balls stay round.
        const float width = isRound ? 1 : part.squeeze.x * places.GetWidth(part);
        // The columns hold the part's axes as they appear on the picture, with squeeze and size in
        // them. A squeeze of 0 would leave no inverse.
        own = {toView(axes * Vec3{width, 0, 0}), toView(axes * Vec3{0, part.squeeze.y, 0}),
               toView(axes * Vec3{0, 0, part.squeeze.z})};
        inverse = own.Invert();
        middle = toView(from);
        const Vec3 ray = inverse * Vec3{0, 0, -1};
        // How far a ray gets in the part's own axes for one unit of depth on the picture. For an
        // unsqueezed part of size 2 it is 0.5, so a step of 1 there means a depth of 2.
        length = Engine::Length(ray);
        direction = ray / length;
        if (part.isBox) {
            half = part.second.place;
            return;
        }
        const Vec3 apart = Inverse(axes) * (places.Find(part.second) - from);
        // Divided by the squeeze, since `own` multiplies by it again.
        way = {apart.x / width, apart.y / part.squeeze.y, apart.z / part.squeeze.z};
        radius = part.first.radius;
        otherRadius = part.second.radius;
        narrowing = radius - otherRadius;
        wayWay = Dot(way, way);
        wayRay = Dot(way, direction);
        // Positive as long as neither ball holds the other. With the middles 0.1 apart and radii
        // of 0.5 and 0.2 it is 0.01 - 0.09 = -0.08, so the larger ball is all that shows. Parts of
        // a single ball end up here, too, with 0.
        slope = wayWay - narrowing * narrowing;
        // One of the two balls lies inside the other.
        if (slope <= 1e-6f) {
            // The larger ball is the second one, so the middle moves there; this needs `way`
            // before it is cleared.
            if (otherRadius > radius) middle += own * way;
            radius = otherRadius = std::max(radius, otherRadius);
            slope = 0;
            way = {};
        }
    }

    /// Widens the bounds to what the part covers of the picture.
    void Reach(Vec2& lowest, Vec2& highest) const {
        const auto add = [&](Vec3 at, Vec2 reach) {
            lowest = {std::min(lowest.x, at.x - reach.x), std::min(lowest.y, at.y - reach.y)};
            highest = {std::max(highest.x, at.x + reach.x), std::max(highest.y, at.y + reach.y)};
        };
        if (part.isBox) {
            add(middle, {std::abs(own.x.x) * half.x + std::abs(own.y.x) * half.y + std::abs(own.z.x) * half.z,
                         std::abs(own.x.y) * half.x + std::abs(own.y.y) * half.y + std::abs(own.z.y) * half.z});
            return;
        }
        // A squeezed ball appears as an ellipse, whose reach to each side is the length of the
        // matrix's row. What lies between two balls can't reach beyond them, so it needs no bounds
        // of its own.
        const Vec2 ball{Engine::Length(Vec3{own.x.x, own.y.x, own.z.x}),
                        Engine::Length(Vec3{own.x.y, own.y.y, own.z.y})};
        add(middle, ball * radius);
        if (slope > 0) add(middle + own * way, ball * otherRadius);
    }

    /// How near the onlooker the surface lies at a place of the picture, and where it looks to; false beside it.
    bool Meet(float x, float y, float& nearness, Vec3& normal) const {
        // Rays start in the plane through the middle, not at the onlooker. Hits in front of that
        // plane therefore have a negative distance, which is valid.
        const Vec3 start = inverse * Vec3{x - middle.x, y - middle.y, 0};
        float at = std::numeric_limits<float>::max();
        Vec3 outwards;
        if (!(part.isBox ? MeetBox(start, at, outwards) : MeetBalls(start, at, outwards))) return false;
        nearness = middle.z - at / length;
        // Normals need the transposed inverse: turned by `own` itself, they would no longer stand
        // upright on a squeezed surface.
        normal = Normalize(inverse.TransposedTimes(outwards));
        return true;
    }

    const Part& part;

private:
    // The ray is inside the box from the last of its three entries to the first of its exits. The
    // side of the last entry is the one that is seen.
    bool MeetBox(Vec3 start, float& at, Vec3& outwards) const {
        float enters = -std::numeric_limits<float>::max(), leaves = -enters;
        const auto cut = [&](float from, float ray, float reach, Vec3 axis) {
            // A ray along these two faces crosses neither; it stays between them all the way or
            // misses the box.
            if (std::abs(ray) < 1e-6f) return std::abs(from) <= reach;
            const float side = ray > 0 ? -1.0f : 1.0f, in = (side * reach - from) / ray;
            if (in > enters) {
                enters = in;
                outwards = axis * side;
            }
            leaves = std::min(leaves, (-side * reach - from) / ray);
            return enters <= leaves;
        };
        at = 0;
        if (!cut(start.x, direction.x, half.x, {1, 0, 0}) || !cut(start.y, direction.y, half.y, {0, 1, 0}) ||
            !cut(start.z, direction.z, half.z, {0, 0, 1})) {
            return false;
        }
        at = enters;
        return true;
    }

    // Tries both balls and the cone between them, and keeps the smallest distance in `at`.
    // `outwards` isn't of length 1 yet, which Meet takes care of.
    bool MeetBalls(Vec3 start, float& at, Vec3& outwards) const {
        const float along = Dot(start, direction), startStart = Dot(start, start);
        bool met = false;
        const auto meetBall = [&](Vec3 from, float alongRay, float square, float size) {
            const float inside = alongRay * alongRay - square + size * size;
            if (inside < 0) return;
            const float t = -alongRay - std::sqrt(inside);
            if (t >= at) return;
            at = t;
            outwards = from + direction * t;
            met = true;
        };
        meetBall(start, along, startStart, radius);
        if (slope == 0) return met;
        const float wayStart = Dot(way, start);
        // Dot products from the second middle, derived from those that are known instead of
        // computed anew.
        meetBall(start - way, along - wayRay, startStart - 2 * wayStart + wayWay, otherRadius);

        // The cone that touches both balls.
        const float a = slope - wayRay * wayRay, b = slope * along - wayStart * wayRay + wayRay * narrowing * radius;
        // `a`, `b` and `c` form the equation a·t² + 2b·t + c = 0 for where the ray crosses the
        // endless cone.
        const float c =
            slope * startStart - wayStart * wayStart + wayStart * narrowing * radius * 2 - wayWay * radius * radius;
        const float square = b * b - a * c;
        // With `a` at 0 the division below would fail. That happens when one looks straight along
        // a part with equal balls, where the cone's side can't be seen anyway.
        if (square < 0 || a == 0) return met;
        const float root = std::sqrt(square);
        // Both roots are tried, as a negative `a` swaps their order and the nearer one may lie
        // beyond the ends of the cone.
        for (const float sign : {-1.0f, 1.0f}) {
            const float t = (sign * root - b) / a;
            const float height = wayStart - radius * narrowing + t * wayRay;
            // The cone counts between the circles where it touches the balls, at heights 0 and
            // `slope`. For equal radii these run through the two middles.
            if (height <= 0 || height >= slope || t >= at) continue;
            at = t;
            outwards = (start + direction * t) * slope - way * height;
            met = true;
        }
        return met;
    }

    Matrix own, inverse;
    Vec3 middle;     // of the first ball, on the picture
    Vec3 direction;  // of rays, of length 1
    float length = 1;

    Vec3 half;
    Vec3 way;  // to the other ball
    float radius = 0, otherRadius = 0, narrowing = 0, wayWay = 0, wayRay = 0, slope = 0;
};

// ---- Colours ----

constexpr Color LineColor = Color::FromBytes(0x12, 0x0D, 0x1F);

Color Dim(const Color& color, float light) { return {color.r * light, color.g * light, color.b * light, color.a}; }
Color Whiten(const Color& color, float much) {
    return {color.r + (1 - color.r) * much, color.g + (1 - color.g) * much, color.b + (1 - color.b) * much, color.a};
}

/// Light comes from the left, from above, and from behind the onlooker.
Color Light(const Looks& looks, const Part& part, Vec3 normal, float height) {
    static const Vec3 toLight = Normalize(Vec3{-0.5f, 0.8f, -0.45f});
    const Color color = Dim(looks.palette[static_cast<std::size_t>(part.paint)], part.light);
    // From 0 for a surface turned away to 1 for one that faces the light. One that looks straight
    // up gets about 0.88, which is fully lit with a trace of the highlight.
    const float light = (1 + Dot(normal, toLight)) / 2;
    // What shines skips shade, ground and moonlight, but in a damaged or fallen building it is
    // treated like the rest.
    if (part.shines && looks.condition == Condition::Whole) return Whiten(color, 0.45f * Smooth(0.6f, 1, light));

    // The narrow range from 0.42 to 0.62 gives two tones with a short passage between them, cool
    // in the shade and warm in the light. The red may exceed 1 here; Shrink cuts it.
    const Color lit =
        color * Lerp(Color{0.56f, 0.52f, 0.68f, 1}, Color{1.04f, 1, 0.94f, 1}, Smooth(0.42f, 0.62f, light));
    // Darkens towards the ground: a small body has 0.74 of its light at height 0 and all of it at
    // 1.1.
    const float ground = looks.isLarge ? Engine::Lerp(0.82f, 1, height / 2.5f) : Engine::Lerp(0.74f, 1, height / 1.1f);
    const float damage = looks.condition == Condition::Whole ? 1 : 0.8f;
    const Color day = Dim(Whiten(lit, (looks.isPlant ? 0.1f : 0.28f) * Smooth(0.86f, 0.97f, light)), ground * damage);
    return HasFlag(looks.finish, Finish::Moonlit) ? day * Moonlight : day;
}

// ---- The picture ----

class BodyPainting {
public:
    BodyPainting(const Looks& looks, const Joints& joints, float yaw, float unit, int fineness)
        : looks(looks), unit(unit), fineness(fineness) {
        const Quat turn = Engine::FromYaw(yaw);
        const Places places(looks, joints);
        solids.reserve(looks.body->size());
        for (const Part& part : *looks.body) {
            if (places.IsLeft(part)) solids.emplace_back(part, places, looks.size, turn);
        }
        // How wide lines are, in samples.
        constexpr float Usual = 45, Large = 100;  // pixels a unit: in a battle, and on display
        // From 100 pixels a unit on, lines grow with the root alone: at 400 they are as wide as
        // 200 would make them, not four times those at 100.
        const float pixel = (unit < Large ? unit : std::sqrt(unit * Large)) / Usual * static_cast<float>(fineness);
        line = (isOutlined ? 2 : 1.3f) * pixel;
        rim = looks.rim ? line + 1.1f * pixel : line;

        const Vec2 shadow{shadowWidth * 1.4f, shadowWidth * 1.4f * sinPitch};
        // The bounds start around the foot even without a shadow, so the foot lies in the picture
        // and an empty body still has a size.
        Vec2 lowest = shadow * -1.0f, highest = shadow;
        for (const Solid& solid : solids) solid.Reach(lowest, highest);
        // Room for the lines around the body, converted from samples to pixels, and one pixel more
        // for rounding.
        const float margin = rim / static_cast<float>(fineness) + 1;
        left = static_cast<int>(std::floor(lowest.x * unit - margin));
        top = static_cast<int>(std::ceil(highest.y * unit + margin));
        width = static_cast<int>(std::ceil(highest.x * unit + margin)) - left;
        height = top - static_cast<int>(std::floor(lowest.y * unit - margin));
    }

    // The order matters: lines need the nearness of all solids, and DrawAround borrows colours
    // from the finished body. It also gives a colour to every sample that no solid has covered.
    Engine::Cutout Paint() {
        columns = width * fineness;
        rows = height * fineness;
        nearness.assign(static_cast<std::size_t>(columns * rows), Nowhere);
        colors.resize(nearness.size());
        for (const Solid& solid : solids) Add(solid);
        DrawInnerLines();
        DrawAround();
        return {Shrink(), {static_cast<float>(-left), static_cast<float>(top)}, unit};
    }

private:
    static constexpr float Nowhere = -std::numeric_limits<float>::max();

    std::size_t At(int x, int y) const { return static_cast<std::size_t>(y * columns + x); }
    /// In units, from the foot.
    float ToX(int x) const { return (static_cast<float>(x + left * fineness) + 0.5f) / fine; }
    // Rows count downwards from the top while y points up. The half leads to the middle of the
    // sample.
    float ToY(int y) const { return (static_cast<float>(top * fineness - y) - 0.5f) / fine; }

    void Add(const Solid& solid) {
        Vec2 from{1e9f, 1e9f}, to{-1e9f, -1e9f};
        solid.Reach(from, to);
        const int x0 = std::max(static_cast<int>(std::floor(from.x * fine)) - left * fineness, 0);
        const int x1 = std::min(static_cast<int>(std::ceil(to.x * fine)) - left * fineness, columns);
        const int y0 = std::max(top * fineness - static_cast<int>(std::ceil(to.y * fine)), 0);
        const int y1 = std::min(top * fineness - static_cast<int>(std::floor(from.y * fine)), rows);
        for (int y = y0; y < y1; ++y) {
            for (int x = x0; x < x1; ++x) {
                float near;
                Vec3 normal;
                const std::size_t at = At(x, y);
                // At equal nearness the part that comes first in the list stays.
                if (!solid.Meet(ToX(x), ToY(y), near, normal) || near <= nearness[at]) continue;
                nearness[at] = near;
                // The light wants world axes, so the normal is turned back; the last argument is
                // the y that ToWorld would give.
                colors[at] = Light(looks, solid.part, ToWorld(normal), ToY(y) * cosPitch + near * sinPitch);
            }
        }
    }

    /// Draws lines where a part of the body lies in front of another.
    void DrawInnerLines() {
        constexpr float Step = 0.16f;
        for (int y = 1; y < rows - 1; ++y) {
            for (int x = 1; x < columns - 1; ++x) {
                const std::size_t at = At(x, y);
                if (nearness[at] == Nowhere) continue;
                const float nearest =
                    std::max({nearness[at - 1], nearness[at + 1], nearness[At(x, y - 1)], nearness[At(x, y + 1)]});
                // The line falls on the surface behind, not on the one in front: beside a
                // neighbour at 0.3, a sample at 0.1 is 0.2 behind and gets darkened. Samples
                // beside the body don't count, as Nowhere is the lowest number.
                if (nearest > nearness[at] + Step) colors[at] = Lerp(colors[at], LineColor, 0.6f);
            }
        }
    }

    /// Draws the lines around the body, and its shadow.
    void DrawAround() {
        // `far` lies beyond the widest line, so it can stand for "nothing found".
        const int reach = static_cast<int>(std::ceil(rim)), far = reach + 1;
        // The nearest column to the left or right of each sample in which the row shows the body.
        std::vector<int> beside(nearness.size(), -far);
        for (int y = 0; y < rows; ++y) {
            int* row = &beside[At(0, y)];
            const auto step = [&](int x, int column) {
                if (nearness[At(x, y)] != Nowhere) column = x;
                // One pass brings the nearest column from the left, the other from the right, and
                // the closer one stays. Thanks to this, the search below walks a single column
                // instead of a whole square around each sample.
                if (std::abs(column - x) < std::abs(row[x] - x)) row[x] = column;
                return row[x];
            };
            for (int x = 0, column = -far; x < columns; ++x) column = step(x, column);
            for (int x = columns - 1, column = columns + far; x >= 0; --x) column = step(x, column);
        }
        for (int y = 0; y < rows; ++y) {
            for (int x = 0; x < columns; ++x) {
                const std::size_t at = At(x, y);
                if (nearness[at] != Nowhere) continue;
                int nearest = far * far;
                std::size_t edge = at;
                for (int dy = std::max(-reach, -y); dy <= std::min(reach, rows - 1 - y); ++dy) {
                    const int column = beside[At(x, y + dy)], dx = column - x;
                    // Also drops rows without a body: their column is at least `far` away, which
                    // is no less than the start value. So `edge` can't point outside the buffers.
                    if (dx * dx + dy * dy >= nearest) continue;
                    nearest = dx * dx + dy * dy;
                    edge = At(column, y + dy);
                }
                const auto distance = static_cast<float>(nearest);
                if (distance <= line * line) {
                    // Without an outline, the line is a darker shade of the nearest spot of the
                    // body.
                    colors[at] = isOutlined ? LineColor : Dim(colors[edge], 0.45f);
                } else if (looks.rim && distance <= rim * rim) {
                    colors[at] = *looks.rim;
                } else {
                    // Dividing by the sine undoes the flattening of the ground, so the shadow is a
                    // circle there. It is shifted to the right and away, opposite to the light.
                    const Vec2 ground = Vec2{ToX(x), ToY(y) / sinPitch} - Vec2{0.1f, 0.06f};
                    // A 2 lies past the end of the fading at 1.25, so without a shadow the sample
                    // becomes fully transparent.
                    const float part = shadowWidth > 0 ? Length(ground) / shadowWidth : 2;
                    colors[at] = Faded(LineColor, 0.42f * (1 - Smooth(0.5f, 1.25f, part)));
                }
            }
        }
    }

    Engine::PictureRef Shrink() const {
        auto picture = std::make_shared<Engine::Picture>();
        picture->width = width;
        picture->height = height;
        picture->pixels.resize(static_cast<std::size_t>(width * height * 4));
        std::uint8_t* to = picture->pixels.data();
        for (int y = 0; y < rows; y += fineness) {
            for (int x = 0; x < columns; x += fineness) {
                Color sum{0, 0, 0, 0};
                for (int sample = 0; sample < fineness * fineness; ++sample) {
                    const Color& color = colors[At(x + sample % fineness, y + sample / fineness)];
                    // Colours are weighted by their alpha, or clear samples would tint the edges.
                    // Of four samples with two opaque and two clear, the pixel takes the colour of
                    // the opaque ones and an alpha of 128.
                    sum = {sum.r + std::min(color.r, 1.0f) * color.a, sum.g + std::min(color.g, 1.0f) * color.a,
                           sum.b + std::min(color.b, 1.0f) * color.a, sum.a + color.a};
                }
                const float part = sum.a > 0 ? 255 / sum.a : 0;
                *to++ = static_cast<std::uint8_t>(sum.r * part + 0.5f);
                *to++ = static_cast<std::uint8_t>(sum.g * part + 0.5f);
                *to++ = static_cast<std::uint8_t>(sum.b * part + 0.5f);
                *to++ = static_cast<std::uint8_t>(sum.a * 255 / static_cast<float>(fineness * fineness) + 0.5f);
            }
        }
        return picture;
    }

    const Looks& looks;
    const float unit;
    const int fineness;
    // This and the next two are computed from members declared above them and used in the
    // constructor's body, so their order has to stay.
    const bool isOutlined = HasFlag(looks.finish, Finish::Outlined);
    const float shadowWidth = HasFlag(looks.finish, Finish::Shadowed) ? looks.shadow : 0;
    const float fine = unit * static_cast<float>(fineness);  // samples a unit
    std::vector<Solid> solids;
    float line, rim;
    int left, top, width, height;  // in pixels, from the foot
    int columns = 0, rows = 0;
    std::vector<float> nearness;  // for each sample, to the onlooker
    std::vector<Color> colors;
};

}  // namespace

// `looks.body` must be set, and `fineness` at least 1. Work and memory grow with its square: 3
// means nine samples a pixel.
Engine::Cutout PaintBody(const Looks& looks, const Joints& joints, float yaw, float unit, int fineness) {
    return BodyPainting(looks, joints, yaw, unit, fineness).Paint();
}

}  // namespace Client

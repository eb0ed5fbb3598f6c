/*
 * Computes where plants stand and what colour the ground has at any place, from the plan of the
 * map alone. FindPlants scatters plants over a grid, the constructor of GroundColors sorts the
 * shadows of the larger ones into cells, and At finds the kind of ground at a place and mixes its
 * colour. PaintMap samples At to make a picture. Chance, a hash without state, stands behind all
 * that looks random, so the same plan gives the same plants and colours each time.
 */
#include "client/figures/Terrain.h"

#include <cmath>
#include <numbers>

#include "client/figures/Finish.h"
#include "engine/ui/Palette.h"

namespace Client {

using namespace Engine;
using Engine::Palette::FromHex;

namespace {

constexpr float LaneWidth = 6, RiverWidth = 7, CampRadius = 3.6f, BaseRadius = 18;
/// A distance longer than any on the map.
constexpr float Far = 1000;

/// A random number from 0 to 1, the same for the same arguments.
float Chance(int x, int y, int salt = 0) {
    // The sums are unsigned, so overflow wraps around as the language defines, and negative cells
    // are fine too.
    auto n = static_cast<std::uint32_t>(x) * 374761393u + static_cast<std::uint32_t>(y) * 668265263u +
             static_cast<std::uint32_t>(salt) * 2246822519u;
    n = (n ^ n >> 13) * 1274126177u;
    n = (n ^ n >> 15) * 2246822519u;
    // 24 bits are kept, which a float holds exactly; the result can be 0 but stays below 1.
    return static_cast<float>((n ^ n >> 16) >> 8) / static_cast<float>(1 << 24);
}

/// Soft hills and valleys of that length, 0 to 1.
float Noise(Vec2 place, float length, int salt) {
    const Vec2 at = place / length;
    // Rounding down instead of towards 0 keeps the cells equally large on both sides of the
    // origin: -0.5 belongs to cell -1 and lies halfway through it.
    const float left = std::floor(at.x), low = std::floor(at.y);
    const int x = static_cast<int>(left), y = static_cast<int>(low);
    const float right = Smooth(0, 1, at.x - left), up = Smooth(0, 1, at.y - low);
    // The four corners of the cell have fixed random heights, mixed first sideways and then
    // upwards. Neighbouring cells share corners, so there is no seam between them.
    const float below = std::lerp(Chance(x, y, salt), Chance(x + 1, y, salt), right);
    const float above = std::lerp(Chance(x, y + 1, salt), Chance(x + 1, y + 1, salt), right);
    return std::lerp(below, above, up);
}

float GetDistance(Vec2 point, Vec2 from, Vec2 to) {
    const Vec2 way = to - from;
    // The nearest point of the stretch, as a part of its length; the clamp keeps it between the
    // two ends. The lower limit of the divisor avoids a division by 0 when both ends are the same,
    // and the result is then the distance to that point.
    const float part = std::clamp(Dot(point - from, way) / std::max(Dot(way, way), 1e-6f), 0.0f, 1.0f);
    return Length(point - from - way * part);
}

float GetDistance(Vec2 point, const std::vector<Vec2>& line) {
    // A line of fewer than two points has no stretch and counts as 1000 away.
    float nearest = Far;
    for (std::size_t i = 1; i < line.size(); ++i) nearest = std::min(nearest, GetDistance(point, line[i - 1], line[i]));
    return nearest;
}

float GetNearest(Vec2 point, const std::vector<Vec2>& places) {
    // Squares are compared and the root is taken once, at the end. With no places at all the
    // result is again Far.
    float nearest = Far * Far;
    for (const Vec2& place : places) nearest = std::min(nearest, DistanceSquared(point, place));
    return std::sqrt(nearest);
}

/// How far a point lies outside of each kind of ground; inside it is negative.
struct Distances {
    float lane, river, camp, base;

    float GetOpen() const { return std::min({lane, river, camp, base}); }
};

Distances Measure(const MapPlan& plan, Vec2 place) {
    // Half the width, or the radius, is taken off the distance to the middle: 2 units from the
    // middle of a lane gives 2 - 3 = -1, which is inside. A plan without lanes gives 997, so code
    // that asks for a negative distance never finds one.
    float lane = Far;
    for (const MapPlan::Lane& each : plan.lanes) lane = std::min(lane, GetDistance(place, each.points));
    return {lane - LaneWidth / 2, GetDistance(place, plan.river) - RiverWidth / 2,
            GetNearest(place, plan.camps) - CampRadius, GetNearest(place, plan.bases) - BaseRadius};
}

}  // namespace

// ---- Plants ----

std::vector<Plant> FindPlants(const MapPlan& plan) {
    // The grid reaches from -76.5 to 76.5 in both directions, which makes 153 / 3 = 51 cells a
    // side.
    constexpr float Edge = 56.5f + 20, Cell = 3;
    std::vector<Plant> plants;
    for (const Vec2& bush : plan.bushes) {
        for (const Vec2& way : {Vec2{-0.9f, 0.5f}, Vec2{0.9f, 0.7f}, Vec2{0, -0.5f}}) {
            plants.push_back({"grass", bush + way, 1.15f, 0});
        }
    }
    const int cells = static_cast<int>(2 * Edge / Cell);
    for (int y = 0; y < cells; ++y) {
        for (int x = 0; x < cells; ++x) {
            int salt = 0;
            // Each call raises the salt and so brings a new number for the same cell. The order of
            // the calls decides which number goes where, so an added or moved call changes the
            // plants.
            const auto next = [&] { return Chance(x, y, ++salt); };
            const auto at = [&](float reach) {
                const float right = next(), up = next();
                return Vec2{static_cast<float>(x) * Cell + right * reach - Edge,
                            static_cast<float>(y) * Cell + up * reach - Edge};
            };
            // Using only 2.2 of a cell's 3 units keeps large plants in neighbouring cells at least
            // 0.8 apart.
            const Vec2 place = at(2.2f);
            const Distances free = Measure(plan, place);
            const float kind = next(), size = 0.75f + 0.4f * next(), yaw = 360 * next();
            // The call stands first in the condition, so it happens whatever the distances are.
            // The small plant's numbers thus don't depend on whether a large one fits here.
            const bool hasRoom = next() < 0.7f && free.lane > 1.5f && free.river > 1.7f && free.camp > 2.2f &&
                                 free.base > 3 && GetNearest(place, plan.bushes) > 3;
            if (hasRoom) {
                // An eighth become palms, an eighth shrubs and the rest trees.
                plants.push_back({kind < 0.125f ? "palm" : kind < 0.25f ? "shrub" : "tree", place, size, yaw});
            }
            // Small plants grow anywhere in a cell; on lanes there are only stones.
            const Vec2 between = at(Cell);
            const Distances room = Measure(plan, between);
            // The small plant keeps clear of the river, bases and camps with margins of its own;
            // this ends the work on the cell, as the large plant is already settled.
            if (room.river < 0.2f || room.base < 0.3f || room.camp < 0.3f) continue;
            const float what = next();
            if (room.lane < 0.3f) {
                if (what < 0.12f) plants.push_back({"stones", between, 0.8f + 0.5f * next(), 0});
            } else if (what < 0.6f) {
                // One number decides both whether something grows and what: 38 in 100 are tufts,
                // 14 flowers, 8 stones, and the other 40 stay empty.
                plants.push_back({what < 0.38f   ? "tuft"
                                  : what < 0.52f ? "flowers"
                                                 : "stones",
                                  between, 0.8f + 0.5f * next(), 0});
            }
        }
    }
    return plants;
}

// ---- Ground ----

struct GroundColors::Ways {
    // A copy, so the caller's plan need not outlive the colours.
    MapPlan plan;
    /// Trees by cells, for their shadows.
    static constexpr float Cell = 4, Edge = 80;
    // 160 / 4 = 40 cells a side, 1600 in all, which reach a little beyond the plants' grid of
    // 76.5.
    static constexpr int Cells = static_cast<int>(2 * Edge / Cell);
    std::vector<std::vector<Vec3>> shadows{static_cast<std::size_t>(Cells * Cells)};  // place and radius

    const std::vector<Vec3>* FindShadows(Vec2 place) const {
        const int x = static_cast<int>((place.x + Edge) / Cell), y = static_cast<int>((place.y + Edge) / Cell);
        // Null means that the place lies outside the cells, where no shadows are kept.
        return x < 0 || y < 0 || x >= Cells || y >= Cells ? nullptr : &shadows[static_cast<std::size_t>(y * Cells + x)];
    }
};

GroundColors::GroundColors(const MapPlan& plan, const std::vector<Plant>& plants) {
    auto made = std::make_unique<Ways>(Ways{plan});
    constexpr float Reach = 1.35f;
    for (const Plant& plant : plants) {
        if (plant.body != "tree" && plant.body != "palm" && plant.body != "shrub") continue;
        // A tree of size 1 shades a radius of 1.35; palms and shrubs get three quarters of that.
        const float radius = Reach * plant.size * (plant.body == "tree" ? 1 : 0.75f);
        const auto cell = [](float at) {
            // The clamp keeps the index inside the grid for shadows that reach over its edge.
            return std::clamp(static_cast<int>((at + Ways::Edge) / Ways::Cell), 0, Ways::Cells - 1);
        };
        // A shadow is entered in each cell that the square around it touches, so that At has to
        // look in one cell only. A radius of 1.35 around x = 11.5 runs from 10.15 to 12.85 and so
        // lands in columns 22 and 23.
        for (int y = cell(plant.place.y - radius); y <= cell(plant.place.y + radius); ++y) {
            for (int x = cell(plant.place.x - radius); x <= cell(plant.place.x + radius); ++x) {
                // The third number is the radius, not a height; At reads it as `z`.
                made->shadows[static_cast<std::size_t>(y * Ways::Cells + x)].push_back(
                    {plant.place.x, plant.place.y, radius});
            }
        }
    }
    ways = std::move(made);
}

// Defined here, where Ways is complete, as a std::unique_ptr needs for destroying what it holds.
GroundColors::~GroundColors() = default;

namespace {

Color GetGrass(Vec2 place, float toOpen) {
    constexpr Color Grass = FromHex(0x5C8A4C), Light = FromHex(0x7BA156), Patch = FromHex(0x46733F),
                    Deep = FromHex(0x3C6845);
    Color color = Lerp(Grass, Light, Smooth(0.25f, 0.75f, Noise(place, 9, 1)));
    color = Lerp(color, Patch, 0.6f * Smooth(0.55f, 0.8f, Noise(place, 4, 2)));
    // Grass darkens with the distance to the nearest open ground, so the edges of lanes and camps
    // stay lighter than the woods.
    color = Lerp(color, Deep, 0.75f * Smooth(0, 3.2f, toOpen));
    // Blades that catch the light.
    const float blades = Noise(place * Vec2{1, 2.4f}, 0.5f, 3) * (0.6f + 0.5f * Noise(place, 2.2f, 11));
    // The bounds 0.81 and 0.83 lie close together, which gives the blades sharp edges instead of a
    // soft glow.
    return Lerp(color, Light, 0.55f * Smooth(0.81f, 0.83f, blades));
}

// `toEdge` is counted inwards and is positive, so callers pass the negated distance.
Color GetEarth(Vec2 place, float toEdge) {
    constexpr Color Light = FromHex(0xC6AD80), Dark = FromHex(0xAE9468), Edge = FromHex(0x8E7750);
    const float spots = 0.6f * Noise(place, 2.6f, 4) + 0.4f * Noise(place, 0.9f, 10);
    const Color color = Lerp(Light, Dark, Smooth(0.4f, 0.62f, spots));
    return Lerp(color, Edge, 0.7f * (1 - Smooth(0, 0.7f, toEdge)));
}

/// `ford`: how much of a ford the place is, 0 to 1.
Color GetWater(Vec2 place, float toEdge, Vec2 along, float ford) {
    constexpr Color Sand = FromHex(0xD8C9A0), Foam = FromHex(0xD8F4EE), Shallow = FromHex(0x6FC3C9),
                    Deep = FromHex(0x2F86A6), Streak = FromHex(0xA9E6E6), Ford = FromHex(0x86BFB4),
                    Earth = FromHex(0xAE9468);
    constexpr float SandWidth = 0.7f, FoamWidth = 0.3f;
    // From the bank inwards come 0.7 of sand, 0.3 of foam and then water, whose depth starts at 0
    // behind the foam: 1.5 from the edge is a depth of 0.5.
    if (toEdge < SandWidth) return Lerp(Earth, Sand, Smooth(0, SandWidth, toEdge));
    if (toEdge < SandWidth + FoamWidth) return Foam;
    const float depth = toEdge - SandWidth - FoamWidth;
    Color color = Lerp(Shallow, Deep, Smooth(0, 3, depth + 0.6f * Noise(place, 3, 5)));
    // Blends the first quarter unit of water out of the foam, which would otherwise end in a hard
    // line.
    color = Lerp(Foam, color, Smooth(0, 0.25f, depth));
    color = Lerp(color, Ford, 0.6f * ford);
    // Dividing the way along the river by 9 stretches the noise, so streaks are about 5 units long
    // and half a unit wide.
    const Vec2 stream{Dot(place, along) / 9, Dot(place, Vec2{-along.y, along.x})};
    const float streak = Noise(stream, 0.55f, 6);
    return Lerp(color, Streak, 0.45f * Smooth(0.77f, 0.79f, streak));
}

/// Rings of stones around the middle.
Color GetPavement(Vec2 fromMiddle) {
    constexpr Color Dark = FromHex(0xA8A49C), Light = FromHex(0xBDB6A8), Joint = FromHex(0x7F7B78);
    constexpr float Ring = 1.9f, Stone = 2.6f, JointWidth = 0.11f;
    const float radius = Length(fromMiddle), ring = std::floor(radius / Ring), middle = (ring + 0.5f) * Ring;
    const float around = 2 * std::numbers::pi_v<float> * middle;
    // A whole number of stones closes the ring without a cut one. At a radius of 5 the ring is
    // number 2 with its middle at 4.75, 29.8 around; that makes 11 stones of 2.71 each.
    const int count = std::max(static_cast<int>(std::lround(around / Stone)), 3);
    const float turn = std::atan2(fromMiddle.x, fromMiddle.y) / (2 * std::numbers::pi_v<float>)+0.5f;
    // Each ring is turned a little further than the one inside it, so their joints don't line up.
    const float at = (turn + ring * 0.137f) * static_cast<float>(count), stone = std::floor(at);
    const float length = around / static_cast<float>(count);
    const float across = radius - ring * Ring, along = (at - stone) * length;
    // The turn pushes stone numbers past the count. The remainder gives a stone that lies across
    // the seam of the angle the same brightness on both sides.
    const float light = Chance(static_cast<int>(ring), static_cast<int>(stone) % count, 7);
    constexpr float Blur = 0.03f;  // more than half a pixel of the ground
    // Negative in the joint and positive on the stone. Both neighbours give 0.11, so a joint is
    // 0.22 wide.
    const float toJoint = std::min({across, Ring - across, along, length - along}) - JointWidth;
    return Lerp(Joint, Lerp(Dark, Light, light), Smooth(-Blur, Blur, toJoint));
}

}  // namespace

Color GetNightColor(const Color& color, Vec2 place) {
    // A lantern every five units along the river, left and right in turns.
    constexpr float Apart = 5, Aside = 1.5f;
    // These axes are turned by 45 degrees and fixed here; they don't come from the plan's river.
    const float along = (place.x - place.y) / std::numbers::sqrt2_v<float>;
    const float across = (place.x + place.y) / std::numbers::sqrt2_v<float>;
    const float number = std::round(along / Apart);
    // Even lanterns stand at -1.5 across, odd ones at 1.5. A place 12 along belongs to lantern 2,
    // which stands at 10.
    const Vec2 way{along - number * Apart, across + (std::fmod(number, 2.0f) == 0 ? Aside : -Aside)};
    // The glow is 1 at the lantern and about 0.03 two units away. Halfway to the next one it is
    // below 0.004, so counting only one lantern leaves no visible border.
    const float glow = std::exp(-0.9f * Dot(way, way));
    const auto light = [glow](float day, float moon, float lantern, float shine) {
        // The lantern both strengthens the ground's own colour and adds light of its own, more in
        // red and green than in blue, which makes it warm. The sum is capped at 1.
        return std::min(day * (moon + glow * lantern) + glow * shine, 1.0f);
    };
    return {light(color.r, Moonlight.r, 1.5f, 0.24f), light(color.g, Moonlight.g, 0.9f, 0.24f),
            light(color.b, Moonlight.b, 0.2f, 0.04f), color.a};
}

Color GroundColors::At(Vec2 place) const {
    const MapPlan& plan = ways->plan;
    const Distances straight = Measure(plan, place);
    // Edges wander.
    const float wander = 0.45f * (2 * Noise(place, 1.8f, 8) - 1);
    // The edges of lanes, river and camps shift by up to 0.45 either way; bases keep their exact
    // circle.
    const Distances to{straight.lane + wander, straight.river + wander, straight.camp + wander, straight.base};

    // The order of these tests decides what wins where kinds of ground overlap: base, camp, river,
    // lane. Where a lane crosses the river, water is painted, and the lane shows as a ford.
    if (to.base < 0) {
        // A negative distance means there is at least one base, so front() has something to
        // return.
        Vec2 middle = plan.bases.front();
        for (const Vec2& base : plan.bases) {
            if (Length(place - base) < Length(place - middle)) middle = base;
        }
        const Color moss = FromHex(0x8FA07A);
        return Lerp(GetPavement(place - middle), moss, 0.35f * Smooth(0.62f, 0.85f, Noise(place, 3, 9)));
    }
    if (to.camp < 0) return GetEarth(place, -to.camp);
    if (to.river < 0) {
        const Vec2 along = Normalize(plan.river.back() - plan.river.front());
        constexpr float Shore = 2.5f;  // in which it becomes deep
        // The ford is full 2.5 units inside the lane and fades out by 1.25 units outside it.
        return GetWater(place, -to.river, along, 1 - Smooth(-Shore, Shore / 2, to.lane));
    }
    if (to.lane < 0) return GetEarth(place, -to.lane);

    Color color = GetGrass(place, to.GetOpen());
    // The picture's edge is what is seen of all beyond it.
    constexpr float Edge = GroundSize / 2;
    // Over the last units before the picture's edge this rises to 1, so the border itself is plain
    // forest, without shadows or patches that would be drawn out beyond it.
    const float beyond = Smooth(Edge - 4, Edge - 0.5f, std::max(std::abs(place.x), std::abs(place.y)));
    if (const std::vector<Vec3>* near = ways->FindShadows(place)) {
        constexpr Color Shadow = FromHex(0x16203A);
        float dark = 0;
        for (const Vec3& tree : *near) {
            // The darkest shadow counts, not the sum, so a thick wood gets no darker than one
            // tree. A shadow is full up to 45 hundredths of its radius and ends at the radius.
            dark = std::max(dark, 1 - Smooth(0.45f, 1, Length(place - Vec2{tree.x, tree.y}) / tree.z));
        }
        color = Lerp(color, Shadow, 0.42f * dark);
    }
    constexpr Color Forest = FromHex(0x446F48);
    return Lerp(color, Forest, beyond);
}

Picture GroundColors::PaintMap(float size, int pixels) const {
    constexpr int Fineness = 3;  // samples a pixel, in both directions
    // Nine samples a pixel, three by three, are averaged to smooth the edges.
    const float step = size / static_cast<float>(pixels * Fineness);
    Picture picture{.width = pixels, .height = pixels};
    for (int y = 0; y < pixels; ++y) {
        for (int x = 0; x < pixels; ++x) {
            Color sum{0, 0, 0, 1};
            for (int i = 0; i < Fineness * Fineness; ++i) {
                // Samples lie in the middle of their small squares. Rows are counted from the top,
                // where y is greatest: for 100 units on 100 pixels, the first sample is at x =
                // -49.83 and y = 49.83.
                const Vec2 sample{static_cast<float>(x * Fineness + i % Fineness) + 0.5f,
                                  static_cast<float>((pixels - y) * Fineness - i / Fineness) - 0.5f};
                const Color color = At(sample * step - Vec2{size / 2, size / 2});
                constexpr float Part = 1.0f / (Fineness * Fineness);
                sum = {sum.r + color.r * Part, sum.g + color.g * Part, sum.b + color.b * Part, 1};
            }
            const auto bytes = sum.ToBytes();
            // Pixels are appended row by row, so the two outer loops must keep their order.
            picture.pixels.insert(picture.pixels.end(), bytes.begin(), bytes.end());
        }
    }
    return picture;
}

}  // namespace Client

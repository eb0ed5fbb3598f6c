/*
 * Paints a hero's portrait by calculation, from nothing but a number and a skin. The hero's
 * features become a list of coloured layers, the rearmost first, and each layer names a part of
 * the body or dress. For every pixel, DrawHero asks DepthIn how deep the point lies in each part
 * and turns the depth into cover and a darker edge. The parts are built from a few simple shapes,
 * joined or cut by taking the larger or smaller depth. No state is kept between calls.
 */
#include "content/client/Portrait.h"

#include <algorithm>
#include <vector>

#include "client/figures/Design.h"
#include "content/Drawing.h"
#include "content/Painting.h"
#include "engine/ui/Palette.h"

namespace Content {

using Engine::Color;
using Engine::Vec2;

namespace {

using Engine::Palette::FromHex;

// These functions return how deep a point is inside a shape. The unit is half the picture's width; x goes from -1 to 1,
// and y is 1 at the lower edge.

float Disc(Vec2 p, Vec2 middle, float radius) { return radius - Engine::Distance(p, middle); }

// An estimate that is good near the outline, where it matters: the scaled length divided by how
// fast it changes. In the very middle that rate is 0, so the shorter half axis is returned instead
// of dividing by it.
float Oval(Vec2 p, Vec2 middle, Vec2 half) {
    const Vec2 way = p - middle, scaled{way.x / half.x, way.y / half.y};
    const float length = Engine::Length(scaled);
    const float slope = Engine::Length(Vec2{scaled.x / half.x, scaled.y / half.y});
    return slope > 0 ? length * (1 - length) / slope : std::min(half.x, half.y);
}

float Box(Vec2 p, Vec2 min, Vec2 max) { return std::min({p.x - min.x, max.x - p.x, p.y - min.y, max.y - p.y}); }

/// A blade from its foot to its tip, `side` wide to each side of the foot.
float Blade(Vec2 p, Vec2 foot, Vec2 tip, float side) {
    const Vec2 way = Engine::Normalize(tip - foot), across{-way.y, way.x};
    const float length = Engine::Distance(foot, tip);
    // Folds the blade along its middle line, so one slanting edge serves for both sides.
    const Vec2 at{std::abs(Engine::Dot(p - foot, across)), Engine::Dot(p - foot, way)};
    const Vec2 edge = Engine::Normalize(Vec2{length, side});  // at right angles to the edge, outwards
    return std::min(at.y, Engine::Dot(Vec2{side, 0} - at, edge));
}

// Joins shapes: a point is as deep as in the part that holds it deepest.
template <class... Parts>
float Any(Parts... parts) {
    return std::max({parts...});
}
// Outside a hole its depth is negative, so the sign is turned to measure the distance from its
// rim.
float Without(float shape, float hole) { return std::min(shape, -hole); }

float Face(Vec2 p) { return Oval(p, {0, -0.1f}, {0.3f, 0.37f}); }

// The order here does not decide what covers what; LayersOf does.
enum class Part : std::uint8_t {
    Halo,
    Mane,
    Neck,
    Chest,
    Face,
    Collar,
    Hair,
    Visor,
    Beard,
    Eyes,
    Crown,
    Horns,
    Spire,
    Plume
};

float DepthIn(Part part, Vec2 p) {
    // With x folded, one shape at the right also appears at the left, such as the second shoulder,
    // eye or horn.
    const Vec2 q{std::abs(p.x), p.y};  // for symmetrical parts
    switch (part) {
        case Part::Halo:
            return Without(Disc(p, {0, -0.15f}, 0.72f), Disc(p, {0, -0.15f}, 0.62f));
        case Part::Mane:
            return Oval(p, {0, 0.12f}, {0.46f, 0.66f});
        case Part::Neck:
            return Box(p, {-0.13f, 0.1f}, {0.13f, 0.6f});
        case Part::Chest:
            return Any(Oval(p, {0, 1.12f}, {0.86f, 0.72f}), Disc(q, {0.62f, 0.72f}, 0.24f));
        case Part::Face:
            return Face(p);
        case Part::Collar:
            return Without(Oval(p, {0, 0.5f}, {0.5f, 0.28f}), Oval(p, {0, 0.4f}, {0.34f, 0.17f}));
        case Part::Hair:
            return Without(Oval(p, {0, -0.14f}, {0.36f, 0.42f}), Oval(p, {0, 0.06f}, {0.27f, 0.34f}));
        case Part::Visor:
            return std::min(Face(p), Box(p, {-1, -0.185f}, {1, -0.015f}));
        case Part::Beard:
            return std::min(Oval(p, {0, 0.08f}, {0.28f, 0.33f}), p.y - 0.06f - 0.25f * q.x);
        case Part::Eyes:
            // Two discs above each other overlap in a lens, here from y = -0.14 to -0.06.
            return std::min(Disc(q, {0.12f, -0.16f}, 0.1f), Disc(q, {0.12f, -0.04f}, 0.1f));
        case Part::Crown:
            return Any(Box(p, {-0.34f, -0.46f}, {0.34f, -0.34f}), Blade(p, {0, -0.42f}, {0, -0.86f}, 0.15f),
                       Blade(q, {0.24f, -0.42f}, {0.36f, -0.72f}, 0.12f));
        case Part::Horns:
            return Without(Disc(q, {0.3f, -0.62f}, 0.3f), Disc(q, {0.2f, -0.74f}, 0.27f));
        case Part::Spire:
            return Any(Oval(p, {0, -0.45f}, {0.3f, 0.13f}), Oval(p, {0, -0.62f}, {0.2f, 0.13f}),
                       Blade(p, {0, -0.62f}, {0, -0.98f}, 0.12f));
        case Part::Plume:
            return Any(Blade(p, {0.02f, -0.4f}, {0.5f, -0.92f}, 0.13f), Blade(p, {0, -0.4f}, {0.12f, -0.98f}, 0.13f),
                       Blade(p, {-0.02f, -0.4f}, {-0.28f, -0.9f}, 0.13f));
    }
    return -1;
}

struct HeroLayer {
    Part part;
    Color color;
};

/// The hero's layers, the rearmost first.
std::vector<HeroLayer> LayersOf(const Client::HeroFeatures& hero) {
    // Indexed by the hero's headdress, so the order must match those values. Bare has no entry and
    // is kept out by the check below.
    constexpr Part Headdresses[] = {Part::Crown, Part::Horns, Part::Spire, Part::Plume};
    std::vector<HeroLayer> layers;
    if (hero.hasHalo) layers.push_back({Part::Halo, hero.metal});
    if (!hero.hasBeard) layers.push_back({Part::Mane, hero.hair});
    layers.insert(layers.end(), {{Part::Neck, hero.skin},
                                 {Part::Chest, hero.cloth},
                                 {Part::Face, hero.skin},
                                 {Part::Collar, hero.metal},
                                 {Part::Hair, hero.hair}});
    if (hero.hasVisor) layers.push_back({Part::Visor, hero.cloth});
    if (hero.hasBeard) layers.push_back({Part::Beard, hero.hair});
    // Eyes come after the visor so that they stay visible on it, and are light there instead of
    // dark.
    layers.push_back({Part::Eyes, hero.hasVisor ? FromHex(0xFFF2B3) : FromHex(0x140F1F)});
    if (hero.headdress != hero.Bare) {
        layers.push_back({Headdresses[hero.headdress], hero.headdress == hero.Plume ? hero.cloth : hero.metal});
    }
    return layers;
}

}  // namespace

Engine::Picture DrawHero(int number, int width, int height, int skin) {
    constexpr float EdgeWidth = 0.022f, EdgeLight = 0.6f, Top = 1.27f, Bottom = 0.77f;
    const std::vector<HeroLayer> layers = LayersOf(Client::GetHeroFeatures(number, skin));
    const float unit = static_cast<float>(width) / 2;
    const auto high = static_cast<float>(height);
    return Engine::PaintPicture(width, height, [&](Vec2 pixel) {
        // Capped at 1, so the upper 54 percent are fully lit and the rest darkens to 0.77.
        const float light = std::min(Lerp(Top, Bottom, pixel.y / high), 1.0f);
        // Measured from the lower edge, so a taller picture gains room above the head: at 240 by
        // 300 the top is y = -1.5, in a square it is -1.
        const Vec2 p{pixel.x / unit - 1, 1 - (high - pixel.y) / unit};
        Color seen{0, 0, 0, 0};
        for (const HeroLayer& layer : layers) {
            const float depth = DepthIn(layer.part, p);
            const float covers = std::clamp(depth * unit + 0.5f, 0.0f, 1.0f);
            if (covers <= 0) continue;
            // Cover without the outermost 0.022 units, about 1.8 pixels at a width of 160. That
            // strip gets only 60 percent of the light, which outlines each part.
            const float inner = std::clamp((depth - EdgeWidth) * unit + 0.5f, 0.0f, 1.0f);
            const float shade = light * Lerp(EdgeLight, 1, inner);
            seen = Over(seen, {layer.color.r * shade, layer.color.g * shade, layer.color.b * shade, covers});
        }
        return seen;
    });
}

}  // namespace Content

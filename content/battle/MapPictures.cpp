// Views of the map for the menus: its ground with all that grows and stands on it, by day and by night.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "client/figures/Design.h"
#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/battle/MapPlan.h"

namespace Content {

namespace {

using namespace Client;
using Engine::Color;
using Engine::Picture;
using Engine::Vec2;

/// How far the onlooker looks down on bodies.
const float SinPitch = std::sin(35 * Engine::RadiansPerDegree);

// Whatever stands on the ground, plants included, so that one sorted list can hold it all.
struct Thing {
    Design design;
    Side side = Side::Nobody;
    Vec2 place;
    float size = 1, yaw = 0;
};

class MapPainter {
public:
    MapPainter() : colors(plan, plants) {
        for (const Plant& plant : plants)
            things.push_back({{plant.body}, Side::Nobody, plant.place, plant.size, plant.yaw});
        // The enemy's towers are those of the ally, mirrored through the map's middle: (-9, -9)
        // becomes (9, 9).
        for (const Vec2 place : {Vec2{-9, -9}, {-19, -19}, {-29, -29}}) {
            things.push_back({{"tower"}, Side::Ally, place, 1, 205});
            things.push_back({{"tower"}, Side::Enemy, place * -1, 1, 205});
        }
        things.push_back({{"heart"}, Side::Ally, {-42, -42}, 1, 205});
        // Three minions of each side stand in a row, each 1.6 farther back in x and y: (-3, -4.5),
        // (-4.6, -6.1), (-6.2, -7.7). The yaws 45 and 225 are half a turn apart, so the two rows
        // face opposite ways.
        for (const float step : {0.0f, 1.6f, 3.2f}) {
            things.push_back({{"swordsman"}, Side::Ally, {-3 - step, -4.5f - step}, 1, 45});
            things.push_back({{"swordsman"}, Side::Enemy, {3 + step, 4.5f + step}, 1, 225});
        }
        const auto addHero = [this](int number, Side side, Vec2 place, float yaw) {
            // The bearing follows from the number, in turns of six: heroes 1, 3 and 5 get the
            // values 0, 2 and 4.
            things.push_back({{"hero", number, Bearing((number - 1) % 6)}, side, place, 1, yaw});
        };
        addHero(1, Side::Ally, {-5.5f, -3}, 60);
        addHero(3, Side::Ally, {-8, -6}, 50);
        addHero(5, Side::Enemy, {2.5f, 1.5f}, 240);
        // Things with a larger y are farther from the onlooker and must be painted first, so that
        // nearer ones cover them. Paint relies on this order.
        std::ranges::sort(things, std::greater(), [](const Thing& thing) { return thing.place.y; });
    }

    /// Paints the map from the same angle as the bodies. `unit`: the pixels for each unit of the world.
    Picture Paint(Vec2 middle, float unit, int width, int height) const {
        // The slanted view shortens the ground's depth: at 26 pixels for each unit of width, a
        // unit of depth takes 26 * sin(35°), about 14.9.
        const float depth = unit * SinPitch;
        const Vec2 corner{static_cast<float>(width) / 2, static_cast<float>(height) / 2};
        Picture picture = Engine::PaintPicture(width, height, [&](Vec2 pixel) {
            // Goes from the pixel back to the ground. The y is turned round, because rows count
            // downwards while the world's y grows upwards in the picture. `foot` below is the
            // reverse of this, and both must agree.
            return colors.At(middle + Vec2{(pixel.x - corner.x) / unit, (corner.y - pixel.y) / depth});
        });
        for (const Thing& thing : things) {
            const Vec2 way = thing.place - middle;
            const Vec2 foot = corner + Vec2{way.x * unit, -way.y * depth};
            // A body may stand up to 7 units beyond the sides or the lower edge and still reach
            // into the picture. Bodies rise from their feet, so those with feet above the upper
            // edge are left out at once.
            const float reach = 7 * unit;
            if (foot.x < -reach || foot.x > 2 * corner.x + reach || foot.y < 0 || foot.y > 2 * corner.y + reach)
                continue;
            const Joints joints = GetJoints(thing.design.bearing, Movement::Stand, 0);
            Looks looks = GetLooks(thing.design, thing.side);
            looks.finish = Finish::Shadowed;
            // The scale never falls below one pixel for each unit, however small the thing or the
            // picture is.
            const Engine::Cutout body = PaintBody(looks, joints, thing.yaw, std::max(1.0f, unit * thing.size));
            // Moves the cutout so that its own foot lands on the place on the ground.
            Place(picture, *body.picture, static_cast<int>(foot.x - body.foot.x),
                  static_cast<int>(foot.y - body.foot.y));
        }
        return picture;
    }

    // Works on a copy of a finished day picture. `middle` and `unit` must be those that it was
    // painted with, or the night's colours would belong to other places.
    static Picture Darken(Picture picture, Vec2 middle, float unit) {
        for (int y = 0; y < picture.height; ++y) {
            for (int x = 0; x < picture.width; ++x) {
                const Vec2 way{static_cast<float>(x) - static_cast<float>(picture.width) / 2,
                               static_cast<float>(picture.height) / 2 - static_cast<float>(y)};
                std::uint8_t* pixel = &picture.pixels[static_cast<std::size_t>((y * picture.width + x) * 4)];
                const Color day = Color::FromBytes(pixel[0], pixel[1], pixel[2], pixel[3]);
                // The same step from pixel to ground as in Paint. Pixels of a body count as the
                // ground that they cover.
                const Vec2 place = middle + Vec2{way.x / unit, way.y / (unit * SinPitch)};
                std::ranges::copy(GetNightColor(day, place).ToBytes(), pixel);
            }
        }
        return picture;
    }

private:
    // The order of these members matters: they are initialised from top to bottom, and the plants
    // need the plan, while the colours need both.
    const MapPlan plan = GetMapPlan();
    const std::vector<Plant> plants = FindPlants(plan);
    const GroundColors colors;
    std::vector<Thing> things;
};

void PackMapPictures(Packer& out) {
    constexpr Vec2 Views[] = {{0, 0}, {-40, -38}, {-26, 25}};
    constexpr int Width = 800, Height = 450, Icon = 256;
    constexpr float Unit = 26;
    const MapPainter map;
    const auto pack = [&](const std::string& bundle, const std::string& ending, Vec2 middle, float unit, int width,
                          int height) {
        // The day is painted once and serves both skins; the night is made from it.
        const Picture day = map.Paint(middle, unit, width, height);
        for (const char* skin : {"00", "01"}) {
            const bool isNight = skin[1] == '1';
            // The patterns are known only at run time, hence fmt::runtime. A pattern without
            // braces, such as the previews' bundle, just ignores the skin.
            out.AddPicture(fmt::format(fmt::runtime(bundle), skin), fmt::format(fmt::runtime(ending), skin),
                           isNight ? MapPainter::Darken(day, middle, unit) : day);
        }
    };
    int number = 0;
    for (const Vec2 middle : Views) {
        // The ending is formatted twice. The doubled braces survive the first time as
        // "MAP001_{}-1", and `pack` then fills in the skin: "MAP001_00-1". A view is about 30.8
        // units wide, 800 / 26.
        pack("common/mapskinpreview", fmt::format("MAP001_{{}}-{}", ++number), middle, Unit, Width, Height);
    }
    // Half the scale lets the small icon show about 19.7 units of width, 256 / 13.
    pack("common/mapicon/map001_{}", "map001_{}", {0, 0}, Unit / 2, Icon, Icon);
}
CONTENT(PackMapPictures);

}  // namespace
}  // namespace Content

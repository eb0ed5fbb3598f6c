// What the map looks like: lanes, the river, two bases, and trees wherever nobody walks.
#include "content/game/Map.h"

#include <numbers>

#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/LaneType.h"

namespace Content {

namespace {

using namespace Engine;

constexpr const char *Grass = "#5f8d4e", *Road = "#b39a6b", *Water = "#4a91b5", *Pavement = "#8f8a83";
constexpr float LaneWidth = 6, RiverWidth = 7, Edge = 57;

struct Strip {
    Vec2 from, to;
    float width;

    float GetDistance(Vec2 point) const {
        const Vec2 way = to - from;
        const float part = std::clamp(Dot(point - from, way) / Dot(way, way), 0.0f, 1.0f);
        return Length(point - from - way * part) - width / 2;
    }
};

Vec2 ToPlace(const Json& point) { return {point["x"].ToFloat(), point["y"].ToFloat()}; }

std::vector<Strip> FindLanes(const Json& map) {
    std::vector<Strip> lanes;
    for (const auto& [name, lane] : map["Lane"].Members()) {
        Vec2 from = ToPlace(map["AncientPosition"]);
        for (const Json& point : lane["MinionPathway"].Items()) {
            lanes.push_back({from, ToPlace(point), LaneWidth});
            from = ToPlace(point);
        }
    }
    return lanes;
}

/// `height` says which of several strips lies on top.
Solid Cover(const Strip& strip, const char* color, float height) {
    const Vec2 way = strip.to - strip.from, middle = (strip.from + strip.to) / 2;
    return {Ground, FromGround(middle, height), {strip.width, 0, Length(way)}, color, {0, YawOf(way), 0}};
}

/// Everything where no tree may stand, as circles: both sides' camps, temples and bases.
std::vector<Vec2> FindClearings(const Json& map) {
    std::vector<Vec2> places;
    const auto add = [&places](const Json& point) {
        places.push_back(ToPlace(point));
        places.push_back(ToPlace(point) * -1.0f);
    };
    for (const auto& [name, place] : map["CreepCampPositions"].Members()) add(place);
    for (const auto& [name, place] : map["RakshasaCampPosition"].Members()) add(place);
    for (const Json& place : map["TemplePosition"].Items()) add(place);
    for (const Json& place : map["WhiteRunePosition"].Items()) add(place);
    return places;
}

Figure MakeTree(Vec2 place, float size) {
    return {{Cylinder, FromGround(place, 0.5f), {0.45f, 1, 0.45f}, Wood},
            {Cone, FromGround(place, 1 + 1.4f * size), {2.2f * size, 2.8f * size, 2.2f * size}, "#2f5d3a"},
            {Cone, FromGround(place, 1 + 2.4f * size), {1.6f * size, 2.2f * size, 1.6f * size}, "#3a7048"}};
}

/// Where heroes make ripples.
Json MakeWater(const Strip& river) {
    const Vec2 way = river.to - river.from, middle = (river.from + river.to) / 2;
    const Json place = Json::Parse(
        fmt::format(R"({{"position": [{}, 0, {}], "rotation": [0, {}, 0]}})", middle.x, middle.y, YawOf(way)));
    return Json::Parse(fmt::format(R"({{"name": "River", "world": true, "components": [
        {{"class": "BoxCollider", "fields": {{"size": [{}, 1, {}]}}}},
        {{"class": "Game::RiverSystem", "fields": {{"ripple_VFX": "ingame/vfx/common:VFX_COM_Ripple"}}}}]}})",
                                   river.width, Length(way)))
        .Set("place", place);
}

void PackMap(Packer& out) {
    Json map;
    AddMap(map);
    const std::vector<Strip> lanes = FindLanes(map);
    const Strip river{{-44, 44}, {44, -44}, RiverWidth};
    const Vec2 base = ToPlace(map["AncientPosition"]);

    Figure ground{{Ground, {0, 0, 0}, {Edge * 4, 0, Edge * 4}, Grass}, Cover(river, Water, 0.005f)};
    for (const Strip& lane : lanes) {
        ground.push_back(Cover(lane, Road, 0.01f));
        ground = std::move(ground) + MakeDisc(FromGround(lane.to, 0.01f), lane.width * 1.35f, Road);
    }
    for (const float side : {-1.0f, 1.0f}) {
        ground = std::move(ground) + MakeDisc(FromGround(base * side * 1.1f, 0.03f), 36, Pavement);
    }

    // A tree in most cells of a grid, each a little off its middle; the same forest each time.
    constexpr float Cell = 4.2f;
    const std::vector<Vec2> clearings = FindClearings(map);
    Figure forest;
    std::uint32_t chance = 1;
    const auto next = [&chance] {
        chance = chance * 1664525 + 1013904223;
        return static_cast<float>(chance >> 8) / static_cast<float>(1 << 24);
    };
    for (float x = -Edge - 8; x <= Edge + 8; x += Cell) {
        for (float y = -Edge - 8; y <= Edge + 8; y += Cell) {
            const Vec2 place{x + next() * 2.5f, y + next() * 2.5f};
            const float size = 0.65f + next() * 0.4f;
            const auto isNear = [&](const Strip& strip) { return strip.GetDistance(place) < 2.5f; };
            const auto isCleared = [&](Vec2 clearing) { return Length(place - clearing) < 6.5f; };
            const float toBase = std::min(Length(place - base), Length(place + base));
            if (next() < 0.2f || isNear(river) || std::ranges::any_of(lanes, isNear) || toBase < 22 ||
                std::ranges::any_of(clearings, isCleared)) {
                continue;
            }
            forest = std::move(forest) + MakeTree(place, size);
        }
    }
    const auto scene = [](const char* name, const Figure& figure) {
        const Json root = Json().Set("name", name).Set("world", true).Set("children", MakeShapes(figure));
        return Json().Add(root);
    };
    out.AddScene("scene/mod001", Json().Set("roots", scene("Ground", ground).Add(MakeWater(river))));
    out.AddDependency("scene/mod001", "ingame/vfx/common");
    out.AddScene("scene/mod001_00", Json().Set("roots", scene("Forest", forest)));
}
CONTENT(PackMap);

}  // namespace
}  // namespace Content

// What the map looks like: the plan that its ground and its forest follow from, the river, the places to hide.
#include "content/game/Map.h"

#include "content/Packer.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using namespace Engine;

constexpr float RiverWidth = 7, BushRadius = 2;
constexpr Vec2 RiverEnds[] = {{-44, 44}, {44, -44}};

Vec2 ToPlace(const Json& point) { return {point["x"].ToFloat(), point["y"].ToFloat()}; }
Json ToJson(Vec2 place) { return Json().Add(place.x).Add(place.y); }
Json ToJson(Vec3 place) { return Json().Add(place.x).Add(place.y).Add(place.z); }

/// What is told of one side is the same for the other, turned by half a turn.
void AddBoth(Json& to, Vec2 place) { to.Add(ToJson(place)).Add(ToJson(-place)); }

Json MakePlan(const Json& map) {
    const Vec2 ancient = ToPlace(map["AncientPosition"]);
    Json lanes, camps, bases, bushes;
    for (const auto& [name, lane] : map["Lane"].Members()) {
        Json points = Json().Add(ToJson(ancient));
        for (const Json& point : lane["MinionPathway"].Items()) points.Add(ToJson(ToPlace(point)));
        lanes.Add(Json().Set("points", points));
    }
    for (const char* key : {"CreepCampPositions", "RakshasaCampPosition"}) {
        for (const auto& [name, place] : map[key].Members()) AddBoth(camps, ToPlace(place));
    }
    // Temples come in pairs already.
    for (const Json& place : map["TemplePosition"].Items()) camps.Add(ToJson(ToPlace(place)));
    AddBoth(bases, ancient * 1.1f);
    for (const Json& place : map["BushPositions"].Items()) bushes.Add(ToJson(ToPlace(place)));
    Json plan = Json().Set("lanes", lanes).Set("camps", camps).Set("bases", bases).Set("bushes", bushes);
    return plan.Set("river", Json().Add(ToJson(RiverEnds[0])).Add(ToJson(RiverEnds[1])));
}

/// Where heroes make ripples.
Json MakeRiver() {
    const Vec2 way = RiverEnds[1] - RiverEnds[0], middle = (RiverEnds[0] + RiverEnds[1]) / 2;
    Json components;
    components.Add(Json::Parse(
        fmt::format(R"({{"class": "BoxCollider", "fields": {{"size": [{}, 1, {}]}}}})", RiverWidth, Length(way))));
    components.Add(
        Json::Parse(R"({"class": "Game::RiverSystem", "fields": {"ripple_VFX": "ingame/vfx/common:VFX_COM_Ripple"}})"));
    const Json place =
        Json().Set("position", ToJson(FromGround(middle))).Set("rotation", ToJson(Vec3{0, YawOf(way), 0}));
    return Json().Set("name", "River").Set("world", true).Set("place", place).Set("components", components);
}

Json MakeBush(Vec2 place) {
    Json components;
    components.Add(Json().Set("class", "SphereCollider").Set("fields", Json().Set("radius", BushRadius)));
    components.Add(Json().Set("class", "Game::Bush"));
    return Json()
        .Set("name", "Bush")
        .Set("world", true)
        .Set("layer", "Trigger")
        .Set("place", Json().Set("position", ToJson(FromGround(place))))
        .Set("components", components);
}

void PackMap(Packer& out) {
    Json map;
    AddMap(map);
    Json ground = Json().Set("name", "Ground").Set("world", true);
    ground.Set("components", Json().Add(Json().Set("class", "Client::Landscape").Set("fields", MakePlan(map))));
    Json roots = Json().Add(ground).Add(MakeRiver());
    for (const Json& place : map["BushPositions"].Items()) roots.Add(MakeBush(ToPlace(place)));
    out.AddScene("scene/mod001", Json().Set("roots", roots));
    out.AddDependency("scene/mod001", "ingame/vfx/common");
    // Skins of the map have nothing of their own to show.
    out.AddScene("scene/mod001_00", Json::Parse(R"({"roots": [{"name": "Skin", "world": true}]})"));
}
CONTENT(PackMap);

}  // namespace
}  // namespace Content

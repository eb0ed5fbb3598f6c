// What the map looks like: the plan from which its ground and its forest are made, the river, and the tall grass.
#include "content/battle/MapPlan.h"

#include "content/Packer.h"
#include "content/game/Map.h"
#include "engine/core/Maths.h"
#include "game/Faction.h"

namespace Content {

namespace {

using namespace Engine;
using Game::Faction;

// The width is used for the river's collider, and the radius for the collider of each bush.
constexpr float RiverWidth = 7, BushRadius = 2;
// The river crosses the map's middle from corner to corner. MakePlan puts these ends into the
// plan, and MakeRiver derives the collider from them, so the painted river and the area with
// ripples stay together.
constexpr Vec2 RiverEnds[] = {{-44, 44}, {44, -44}};

Vec2 ToPlace(const Json& point) { return {point["x"].ToFloat(), point["y"].ToFloat()}; }
Json Write(Vec2 place) { return Json().Add(place.x).Add(place.y); }
Json Write(Vec3 place) { return Json().Add(place.x).Add(place.y).Add(place.z); }

Json Write(const std::vector<Vec2>& places) {
    Json list;
    for (const Vec2& place : places) list.Add(Write(place));
    return list;
}
// The keys are the names of the fields that the ground and the forest both receive in PackMap. A
// new part of the plan has to be written here to reach them.
Json Write(const Client::MapPlan& plan) {
    Json lanes;
    for (const auto& lane : plan.lanes) lanes.Add(Json().Set("points", Write(lane.points)));
    Json json = Json().Set("lanes", lanes).Set("river", Write(plan.river)).Set("camps", Write(plan.camps));
    return json.Set("bases", Write(plan.bases)).Set("bushes", Write(plan.bushes));
}

Client::MapPlan MakePlan(const Json& map) {
    // The document has only the places of one side. Those of the other are the same, turned by 180 degrees.
    const auto addBoth = [](std::vector<Vec2>& to, Vec2 place) { to.insert(to.end(), {place, -place}); };
    const Vec2 ancient = ToPlace(map["AncientPosition"]);
    Client::MapPlan plan{.river = {std::begin(RiverEnds), std::end(RiverEnds)}};
    for (const auto& [name, lane] : map["Lane"].Members()) {
        // A lane starts at the ancient and then follows the minions' path in the order of the
        // document. It isn't mirrored: the points are taken as they are.
        auto& points = plan.lanes.emplace_back().points;
        points.push_back(ancient);
        for (const Json& point : lane["MinionPathway"].Items()) points.push_back(ToPlace(point));
    }
    // These camps are given for one side only, so each place counts twice: (10, -20) also gives
    // (-10, 20).
    for (const char* key : {"CreepCampPositions", "RakshasaCampPosition"}) {
        for (const auto& [name, place] : map[key].Members()) addBoth(plan.camps, ToPlace(place));
    }
    // The document has both temples and bushes of each pair.
    for (const Json& place : map["TemplePosition"].Items()) plan.camps.push_back(ToPlace(place));
    for (const Json& place : map["BushPositions"].Items()) plan.bushes.push_back(ToPlace(place));
    // The bases lie a tenth farther from the map's middle than the ancients do: an ancient at
    // (-40, -40) would give bases at (-44, -44) and (44, 44).
    addBoth(plan.bases, ancient * 1.1f);
    return plan;
}

/// The river's area, where heroes make ripples.
Json MakeRiver() {
    // With the ends above, the way is (88, -88), about 124.5 long, and the middle is (0, 0).
    const Vec2 way = RiverEnds[1] - RiverEnds[0], middle = (RiverEnds[0] + RiverEnds[1]) / 2;
    Json components;
    // The box is long in z, and the yaw below turns that axis to the river's way. Doubled braces
    // are those that fmt leaves in the JSON as single ones.
    components.Add(Json::Parse(
        fmt::format(R"({{"class": "BoxCollider", "fields": {{"size": [{}, 1, {}]}}}})", RiverWidth, Length(way))));
    components.Add(
        Json::Parse(R"({"class": "Game::RiverSystem", "fields": {"ripple_VFX": "ingame/vfx/common:VFX_COM_Ripple"}})"));
    const Json place = Json().Set("position", Write(FromGround(middle))).Set("rotation", Write(Vec3{0, YawOf(way), 0}));
    return Json().Set("name", "River").Set("place", place).Set("components", components);
}

Json MakeBush(Vec2 place) {
    Json components;
    // The collider gives Game::Bush its area; it needs no size of its own.
    components.Add(Json().Set("class", "SphereCollider").Set("fields", Json().Set("radius", BushRadius)));
    components.Add(Json().Set("class", "Game::Bush"));
    return Json()
        .Set("name", "Bush")
        .Set("layer", "Trigger")
        .Set("place", Json().Set("position", Write(FromGround(place))))
        .Set("components", components);
}

/// The floor below a tower or an ancient.
Json MakePlate(const std::string& name, Faction side, Vec2 place, float radius) {
    const Json fields =
        Json().Set("shader", "Trivanta/Unlit_Emissive_Breath").Set("faction", NameOf(side)).Set("radius", radius);
    return Json()
        .Set("name", name)
        .Set("class", "Game::FloorPlate")
        .Set("fields", fields)
        .Set("place", Json().Set("position", Write(FromGround(place))));
}
/// The plates of the towers, by lane and side, and of the ancients.
Json MakePlates(const Json& map) {
    Json towers, ancients;
    // TeamA's places are used as they are. Those of TeamB are multiplied by -1, the same half turn
    // as in MakePlan.
    for (const auto& [side, turn] : {std::pair{Faction::TeamA, 1.0f}, {Faction::TeamB, -1.0f}}) {
        ancients.Add(MakePlate(fmt::format("Ancient Plate_{}", NameOf(side)), side,
                               ToPlace(map["AncientPosition"]) * turn, 4.4f));
        for (const auto& [lane, data] : map["Lane"].Members()) {
            // The count starts anew for each lane and side, so the names follow the order of the
            // document: the first tower of a lane is "TWR001_", then the lane and the side.
            int number = 0;
            for (const Json& place : data["TowerPositions"].Items()) {
                const std::string name = fmt::format("TWR{:03}_{}_{}_PlateTower", ++number, lane, NameOf(side));
                towers.Add(MakePlate(name, side, ToPlace(place) * turn, 2.4f));
            }
        }
    }
    return Json()
        .Add(Json().Set("name", "TowerPlates").Set("children", towers))
        .Add(Json().Set("name", "AncientPlates").Set("children", ancients));
}

void PackMap(Packer& out) {
    Json map;
    AddMap(map);
    const Client::MapPlan plan = GetMapPlan();
    Json ground = Json().Set("name", "Ground");
    // The ground and the forest get the same plan, so that trees and paths are worked out from the
    // same places.
    ground.Set("components", Json().Add(Json().Set("class", "Client::Landscape").Set("fields", Write(plan))));
    Json forest = Json().Set("name", "Forest");
    forest.Set("components", Json().Add(Json().Set("class", "Client::Forest").Set("fields", Write(plan))));
    // MakePlates gives a list of two objects, "TowerPlates" and "AncientPlates"; the other parts
    // of the map become their siblings.
    Json children = MakePlates(map).Add(ground).Add(forest).Add(MakeRiver());
    // There is no mirroring here, because the document already lists the bushes of both sides. The
    // plan takes them in the same way.
    for (const Json& place : map["BushPositions"].Items()) children.Add(MakeBush(ToPlace(place)));
    // MapQuality refers to the root's children by name, so "River", "TowerPlates" and "Forest"
    // must stay as they are called above.
    const Json quality = Json().Set("class", "Game::MapQuality").Set("fields", Json::Parse(R"({"rivers": ["River"],
            "laneDecals": ["TowerPlates"], "allMeshes": ["Forest"]})"));
    const Json root = Json().Set("name", "Map").Set("world", true).Set("components", Json().Add(quality));
    out.AddScene("scene/mod001", Json().Set("roots", Json().Add(Json(root).Set("children", children))));
    // The river's ripples are an asset of this bundle.
    out.AddDependency("scene/mod001", "ingame/vfx/common");
    // The picture for the minimap shows the whole map.
    constexpr float Size = 113;
    // The picture is painted from the same plan that the scene's ground gets, so the minimap can't
    // drift away from the map.
    const Client::GroundColors colors(plan, Client::FindPlants(plan));
    out.AddPicture("ingameui/minimap", "MOD001", colors.PaintMap(Size, 320));
    // The map's skins: by day and by night. They have nothing of their own to show.
    for (const char* skin : {"scene/mod001_00", "scene/mod001_01"}) {
        out.AddScene(skin, Json::Parse(R"({"roots": [{"name": "Skin", "world": true}]})"));
    }
    out.AddText("scene/mod001_01", "night", "");
}
CONTENT(PackMap);

}  // namespace

// Builds the plan anew from the map's data at each call, so callers who need it more than once
// should keep it.
Client::MapPlan GetMapPlan() {
    Json map;
    AddMap(map);
    return MakePlan(map);
}

}  // namespace Content

#include "content/battle/Figures.h"

#include <algorithm>

namespace Content {

using Engine::Json;
using Engine::Vec3;

namespace {

Json ToJson(const Vec3& vector) { return Json().Add(vector.x).Add(vector.y).Add(vector.z); }

/// What a figure does: how long each act takes, and what it leads to.
Json States() {
    return Json::Parse(R"([
        {"name": "Idle", "length": 2, "loops": true, "motion": "Still"},
        {"name": "Run", "length": 0.6, "loops": true, "whileTrue": "moving", "next": "Idle", "speed": "move_speed", "motion": "Bob"},
        {"name": "ChargingRun", "length": 0.9, "loops": true, "whileTrue": "moving", "next": "Idle", "motion": "Bob"},
        {"name": "Charging", "length": 1, "loops": true, "motion": "Still"},
        {"name": "Atk01", "length": 0.7, "next": "Idle", "speed": "attack_speed", "motion": "Lunge"},
        {"name": "Atk02", "length": 0.7, "next": "Idle", "speed": "attack_speed", "motion": "Lunge"},
        {"name": "Skill01", "length": 0.6, "next": "Idle", "motion": "Lunge"},
        {"name": "Skill02", "length": 0.6, "next": "Idle", "motion": "Lunge"},
        {"name": "Skill03", "length": 0.8, "next": "Idle", "motion": "Lunge"},
        {"name": "Disabled", "length": 1, "loops": true, "motion": "Still"},
        {"name": "Death", "length": 1, "loops": true, "motion": "Fall"}])");
}

/// The paths of the solids in their side's colour, below an object.
Json SideParts(const Figure& figure, const std::string& path) {
    Json parts = Json::Parse("[]");
    for (std::size_t i = 0; i < figure.size(); ++i) {
        if (figure[i].color == Side) parts.Add(path + std::to_string(i));
    }
    return parts;
}

Json MakeView(const std::string& view, const Json& fields, const Figure& figure, const std::string& path) {
    Json components;
    components.Add(Json().Set("class", view).Set("fields", fields));
    const Json parts = SideParts(figure, path);
    if (!parts.Items().empty()) {
        components.Add(Json().Set("class", "Game::SideColors").Set("fields", Json().Set("parts", parts)));
    }
    return Json().Set("world", true).Set("components", components);
}

}  // namespace

Figure MakeDisc(const Vec3& place, float diameter, const char* color) {
    const float side = diameter * 0.73f;  // of three squares, each turned by a third of a right angle
    Figure disc;
    for (const float turn : {0.0f, 30.0f, 60.0f}) {
        disc.push_back({Ground, place, {side, 0, side}, color, {0, turn, 0}});
    }
    return disc;
}

Figure operator+(Figure figure, const Figure& more) {
    figure.insert(figure.end(), more.begin(), more.end());
    return figure;
}

Figure operator*(Figure figure, float size) {
    for (Solid& solid : figure) {
        solid.place *= size;
        solid.size *= size;
    }
    return figure;
}

Json MakeShapes(const Figure& figure) {
    Json children;
    for (std::size_t i = 0; i < figure.size(); ++i) {
        const Solid& solid = figure[i];
        Json fields = Json().Set("kind", NameOf(solid.kind)).Set("size", ToJson(solid.size));
        fields.Set("color", solid.color == Side ? "#ffffff" : solid.color).Set("shader", "Unlit/UnlitFade");
        children.Add(Json()
                         .Set("name", std::to_string(i))
                         .Set("place", Json().Set("position", ToJson(solid.place)).Set("rotation", ToJson(solid.turn)))
                         .Set("class", "Shape")
                         .Set("fields", fields));
    }
    return children;
}

Json MakeUnit(const std::string& view, const Figure& figure, Json fields) {
    Json unit = MakeView(view, fields.Set("animator", "Figure"), figure, "Figure/Body/");
    Json body = Json().Set("name", "Body").Set("children", MakeShapes(figure));
    Json animated = Json().Set("name", "Figure").Set("class", "Animator").Set("children", Json().Add(body));
    animated.Set("fields", Json().Set("body", "Figure/Body").Set("states", States()));
    return unit.Set("children", Json().Add(animated));
}

Json MakeThing(const std::string& view, const Figure& figure, const Json& fields) {
    return MakeView(view, fields, figure, "").Set("children", MakeShapes(figure));
}

std::string BundleOf(std::string_view kind, std::string_view id) {
    std::string bundle = fmt::format("ingame/object/{}/{}", kind, id);
    std::ranges::transform(bundle, bundle.begin(), [](unsigned char c) { return std::tolower(c); });
    return bundle;
}

Json With(Json view, const Json& child) {
    Json children = view["children"];
    return view.Set("children", children.Add(child));
}

}  // namespace Content

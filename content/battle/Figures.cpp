#include "content/battle/Figures.h"

#include <algorithm>

namespace Content {

using Engine::Json;
using Engine::Vec3;

namespace {

Json ToJson(const Vec3& vector) { return Json().Add(vector.x).Add(vector.y).Add(vector.z); }

/// What units do: how long each act takes, and what it leads to.
Json States() {
    Json states = Json::Parse(R"([
        {"name": "Idle", "length": 2, "loops": true},
        {"name": "Run", "length": 0.625, "loops": true, "whileTrue": "moving", "next": "Idle", "speed": "move_speed"},
        {"name": "ChargingRun", "length": 0.9, "loops": true, "whileTrue": "moving", "next": "Idle"},
        {"name": "Charging", "length": 1, "loops": true},
        {"name": "Spawn", "length": 1, "next": "Idle"},
        {"name": "Disabled", "length": 1, "loops": true},
        {"name": "Death", "length": 0.7}])");
    const auto add = [&states](std::string_view kind, int number, float length) {
        Json state = Json().Set("name", fmt::format("{}{:02}", kind, number)).Set("length", length).Set("next", "Idle");
        if (kind == "Atk") state.Set("speed", "attack_speed");
        states.Add(state);
    };
    for (int attack = 1; attack <= 8; ++attack) add("Atk", attack, 0.7f);
    for (const int skill : {1, 2, 3, 4, 11, 12, 13, 14, 21, 22, 23, 24}) add("Skill", skill, 0.7f);
    return states;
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

Json MakeUnit(const std::string& view, const Shown& shown, Json fields) {
    return MakeThing(view, shown, fields.Set("animator", "Figure"));
}

Json MakeThing(const std::string& view, const Shown& shown, Json fields) {
    Json figure = Json().Set("body", shown.body).Set("shader", "Unlit/UnlitFade");
    if (shown.body == "hero") {
        figure.Set("number", shown.number).Set("skin", shown.skin);
    }
    figure.Set("bearing", NameOf(shown.bearing));
    Json body =
        Json()
            .Set("name", "Figure")
            .Set("components", Json()
                                   .Add(Json().Set("class", "Animator").Set("fields", Json().Set("states", States())))
                                   .Add(Json().Set("class", "Client::Figure").Set("fields", figure)));
    if (shown.size != 1) body.Set("place", Json().Set("scale", ToJson(Vec3{1, 1, 1} * shown.size)));
    Json components;
    components.Add(Json().Set("class", view).Set("fields", fields));
    components.Add(Json().Set("class", "Game::UnitLook"));
    return Json().Set("world", true).Set("components", components).Set("children", Json().Add(body));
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

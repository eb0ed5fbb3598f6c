// What stands above units: bars, and the texts that rise from them.
#include "battle/views/TextType.h"
#include "content/Packer.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Rect;

constexpr const char* Bundle = "ingameui/spatialui";

/// `area` is about the canvas's middle.
Json Widget(const char* name, const char* type, const Rect& area, Json fields) {
    Json rect = Json().Set("anchoredPosition", Json().Add(area.Center().x).Add(area.Center().y));
    rect.Set("size", Json().Add(area.width).Add(area.height));
    return Json().Set("name", name).Set("class", type).Set("rect", rect).Set("fields", fields);
}
Json Area(const char* name, const Rect& area, const char* color) {
    return Widget(name, "Image", area, Json().Set("color", color));
}
Json Label(const char* name, const Rect& area, float fontSize, const char* color) {
    return Widget(name, "Text", area,
                  Json()
                      .Set("fontSize", fontSize)
                      .Set("bold", true)
                      .Set("wraps", false)
                      .Set("color", color)
                      .Set("outlineColor", "#000000")
                      .Set("alignment", "MiddleCenter"));
}

/// Components on an object that stands in the world, with a canvas so far above it. A hundred of the canvas's units are
/// one of the world's.
Json InWorld(float height, const Json& components, const Json& children) {
    Json place = Json().Set("scale", Json::Parse("[0.01, 0.01, 0.01]")).Set("size", Json::Parse("[200, 60]"));
    place.Set("anchoredPosition", Json().Add(0).Add(height));
    Json canvas = Json().Set("name", "Canvas").Set("class", "Canvas").Set("fields", Json().Set("inWorld", true));
    canvas.Set("rect", place).Set("children", children);
    return Json().Set("world", true).Set("components", components).Set("children", Json().Add(canvas));
}

Json Bar(float width, float height) {
    const float inner = height - 4;
    return Json()
        .Add(Area("Frame", {-width / 2, -height / 2, width, height}, "#10131ac0"))
        .Add(Area("Hp", {-width / 2 + 2, -inner / 2, width - 4, inner}, "#ffffff"));
}

void PackBars(Packer& out) {
    constexpr struct {
        const char* kind;
        float width, height;
        /// Above where the unit's maker puts it.
        float above;
    } Bars[] = {{"Tower", 230, 24, 2},    {"Ancient", 340, 30, 2.6f}, {"MegaAncient", 340, 30, 2.6f},
                {"Ward", 80, 14, 0.3f},   {"Creep", 110, 16, 1.1f},   {"Minion", 84, 14, 0.7f},
                {"Raksasa", 80, 9, 0.1f}, {"Yaksa", 90, 10, 0.6f}};
    for (const auto& [kind, width, height, above] : Bars) {
        const std::string name = std::string(kind) + "ObjectInfo";
        const Json info = Json()
                              .Set("class", "Game::" + name)
                              .Set("fields", Json().Set("canvas", "Canvas").Set("hpBar", "Canvas/Hp"));
        out.AddTemplate(Bundle, name, InWorld(above, Json().Add(info), Bar(width, height)));
    }
}
CONTENT(PackBars);

void PackHeroBars(Packer& out) {
    constexpr float Left = -60, Width = 150;
    for (const bool hasMana : {true, false}) {
        Json info =
            Json::Parse(R"({"class": "Game::KsatriyaObjectInfo", "fields": {"canvas": "Canvas", "hpBar": "Canvas/Hp",
            "shieldBar": "Canvas/Shield", "levelText": "Canvas/Level", "nameText": "Canvas/Name"}})");
        Json components = Json().Add(info);
        components.Add(Json::Parse(R"({"class": "Game::ComboInfo", "fields": {"comboBar": "Canvas/Combo"}})"));
        if (hasMana) components.Add(Json::Parse(R"({"class": "Game::MPInfo", "fields": {"mpBar": "Canvas/Mana"}})"));
        Json children;
        children.Add(Area("Frame", {Left - 34, -15, Width + 37, 30}, "#10131ad0"));
        children.Add(Area("Shield", {Left, -3, Width, 15}, "#f2f4f8"));
        children.Add(Area("Hp", {Left, -3, Width, 15}, "#ffffff"));
        if (hasMana) children.Add(Area("Mana", {Left, -9, Width, 5}, "#5aa9ff"));
        children.Add(Area("Combo", {Left, -13, Width, 3}, "#ffd166"));
        children.Add(Label("Level", {Left - 34, -15, 32, 30}, 22, "#ffe9a8"));
        children.Add(Label("Name", {-120, 14, 240, 30}, 22, "#ffffff"));
        out.AddTemplate(Bundle, hasMana ? "KsatriyaObjectInfo" : "KsatriyaObjectInfoNoPrana",
                        InWorld(0.65f, components, children));
    }
}
CONTENT(PackHeroBars);

void PackWorldTexts(Packer& out) {
    using enum Game::TextType;
    constexpr std::pair<Game::TextType, const char*> Colors[] = {{PhysicalDamage, "#ffb37a"},
                                                                 {MagicalDamage, "#c9a3ff"},
                                                                 {PureDamage, "#ffffff"},
                                                                 {Heal, "#7dff8a"},
                                                                 {SharedBounty, "#ffe066"},
                                                                 {LastHitBounty, "#ffe066"},
                                                                 {PhysicalCriticalDamage, "#ff6b35"},
                                                                 {MagicalCriticalDamage, "#b15cff"},
                                                                 {Status, "#ffe9a8"}};
    for (const auto& [type, color] : Colors) {
        Json text = Json().Set("class", "Game::BaseWorldText");
        text.Set("fields", Json().Set("worldText", "Canvas/Text").Set("kind", NameOf(type)));
        const Json label = Label("Text", {-150, -25, 300, 50}, 28, color);
        out.AddTemplate(Bundle, fmt::format("{}Text", NameOf(type)),
                        InWorld(1.5f, Json().Add(text), Json().Add(label)).Set("active", false));
    }
}
CONTENT(PackWorldTexts);

}  // namespace
}  // namespace Content

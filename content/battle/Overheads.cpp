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

constexpr const char *Ground = "#100e20", *Mana = "#6fb6ff";

/// Parts that are mirrored together.
Json Group(const char* name, const Json& parts) {
    return Json().Set("name", name).Set("rect", Json::Parse(R"({"size": [0, 0]})")).Set("children", parts);
}

void PackBars(Packer& out) {
    constexpr struct {
        const char* kind;
        float width, height;
        /// Above where the unit's maker puts it.
        float above;
    } Kinds[] = {{"Tower", 250, 20, 2.3f},  {"Ancient", 250, 20, 2.3f}, {"MegaAncient", 250, 20, 2.3f},
                 {"Ward", 90, 10, 0.5f},    {"Creep", 90, 10, 0.5f},    {"Minion", 90, 10, 1},
                 {"Raksasa", 80, 7, 0.25f}, {"Yaksa", 90, 8, 0.7f}};
    for (const auto& [kind, width, height, above] : Kinds) {
        const std::string name = std::string(kind) + "ObjectInfo";
        Json components = Json::Parse(fmt::format(
            R"([{{"class": "Game::{}", "fields": {{"canvas": "Canvas", "hpBar": "Canvas/Bars/Hp"}}}},
                {{"class": "Game::BarLook", "fields": {{"bars": "Canvas/Bars", "hpBar": "Canvas/Bars/Hp"}}}}])",
            name));
        Json parts;
        parts.Add(Area("Ground", {-width / 2 - 2, -height / 2 - 2, width + 4, height + 4}, Ground));
        parts.Add(Area("Hp", {-width / 2, -height / 2, width, height}, "#ffffff"));
        out.AddTemplate(Bundle, name, InWorld(above, components, Json().Add(Group("Bars", parts))));
    }
}
CONTENT(PackBars);

void PackHeroBars(Packer& out) {
    // Lighter above, to be tinted.
    Engine::Picture fill{.width = 4, .height = 16};
    for (int i = 0; i < 64; ++i) {
        const std::uint8_t light = i < 28 ? 255 : 205;
        fill.pixels.insert(fill.pixels.end(), {light, light, light, 255});
    }
    out.AddPicture(Bundle, "BarFill", fill);
    constexpr float Width = 190, Left = -Width / 2;
    for (const bool hasMana : {true, false}) {
        Json components = Json::Parse(
            R"([{"class": "Game::KsatriyaObjectInfo", "fields": {"canvas": "Canvas", "hpBar": "Canvas/Bars/Hp",
                  "shieldBar": "Canvas/Bars/Shield", "levelText": "Canvas/LevelBox/Level", "nameText": "Canvas/Name"}},
                {"class": "Game::ComboInfo", "fields": {"comboBar": "Canvas/Bars/Combo"}},
                {"class": "Game::BarLook", "fields": {"bars": "Canvas/Bars", "hpBar": "Canvas/Bars/Hp",
                  "levelBox": "Canvas/LevelBox"}}])");
        if (hasMana) {
            components.Add(Json::Parse(R"({"class": "Game::MPInfo", "fields": {"mpBar": "Canvas/Bars/Mana"}})"));
        }
        Json parts;
        parts.Add(Area("Ground", {Left - 2, -20, Width + 4, 40}, Ground));
        parts.Add(Area("Shield", {Left, -4, Width, 20}, "#f2f4f8"));
        parts.Add(Widget("Hp", "Image", {Left, -4, Width, 20},
                         Json().Set("color", "#ffffff").Set("sprite", std::string(Bundle) + ":BarFill")));
        if (hasMana) parts.Add(Area("Mana", {Left, -12, Width, 6}, Mana));
        parts.Add(Area("Combo", {Left, -18, Width, 4}, "#ffd166"));
        Json box = Area("LevelBox", {Left - 42, -20, 40, 40}, "#ffffff");
        box.Set("children", Json().Add(Label("Level", {-20, -20, 40, 40}, 28, "#ffffff")));
        const Json name = Label("Name", {-120, 20, 240, 26}, 20, "#ffffff");
        out.AddTemplate(Bundle, hasMana ? "KsatriyaObjectInfo" : "KsatriyaObjectInfoNoPrana",
                        InWorld(1.3f, components, Json().Add(Group("Bars", parts)).Add(box).Add(name)));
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

// The controls of the battle, where thumbs reach them: each counts from its corner of the whole screen.
#include "content/Packer.h"
#include "engine/core/Maths.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Vec2;
namespace Palette = Engine::Palette;

constexpr Vec2 LowerLeft{0, 0}, LowerRight{1, 0}, Middle{0.5f, 0.5f};

// ---- Pictures ----

constexpr const char* Pictures = "ingameui/controls";

struct PictureRow {
    const char *asset, *look, *icon;
};
constexpr PictureRow pictures[] = {
    {"Disc", "disc", nullptr},    {"MainDisc", "main disc", nullptr}, {"Round", "round", nullptr},
    {"Sword", nullptr, "attack"}, {"Tip", nullptr, "play"},           {"Minion", nullptr, "player"},
    {"Tower", nullptr, "home"},   {"Rune", nullptr, "star"},
};

std::string PictureOf(const char* asset) { return std::string(Pictures) + ":" + asset; }

Json ToJson(const Engine::Color& color) {
    const auto bytes = color.ToBytes();
    return fmt::format("#{:02x}{:02x}{:02x}{:02x}", bytes[0], bytes[1], bytes[2], bytes[3]);
}

// ---- Widgets ----

Json ToJson(const Vec2& vector) { return Json().Add(vector.x).Add(vector.y); }

/// `place` is the way from a point of what lies around it to its own middle.
Json Widget(const char* name, Vec2 corner, Vec2 place, Vec2 size) {
    return Json()
        .Set("name", name)
        .Set("rect", Json()
                         .Set("anchorMin", ToJson(corner))
                         .Set("anchorMax", ToJson(corner))
                         .Set("anchoredPosition", ToJson(place))
                         .Set("size", ToJson(size)));
}
Json With(Json widget, const char* type, const Json& fields = Json::Parse("{}")) {
    Json components = widget["components"];
    return widget.Set("components", components.Add(Json().Set("class", type).Set("fields", fields)));
}
Json Picture(const Json& widget, const char* asset, const Engine::Color& color = {}, bool takesTouches = false) {
    return With(widget, "Image",
                Json().Set("sprite", PictureOf(asset)).Set("color", ToJson(color)).Set("takesTouches", takesTouches));
}
/// It takes touches and shows nothing.
Json Area(const Json& widget) { return With(widget, "Image", Json().Set("color", "#00000000")); }
Json Holding(Json widget, std::initializer_list<Json> children) {
    Json list;
    for (const Json& child : children) list.Add(child);
    return widget.Set("children", list);
}

/// Lets each control know the widgets below it, down to those of other controls. Names in small letters are its fields.
void Connect(Json& widget, const std::string& path, Json& fieldsAbove) {
    Json components, fields, children;
    bool isControl = false;
    for (const Json& component : widget["components"].Items()) {
        isControl = isControl || component["class"].ToText().starts_with("Game::");
    }
    for (Json child : widget["children"].Items()) {
        const std::string name = child["name"].ToText(), below = path.empty() ? name : path + "/" + name;
        if (std::islower(name[0])) (isControl ? fields : fieldsAbove).Set(name, below);
        Connect(child, below, isControl ? fields : fieldsAbove);
        children.Add(child);
    }
    for (Json component : widget["components"].Items()) {
        if (component["class"].ToText().starts_with("Game::")) {
            Json own = component["fields"];
            for (const auto& [name, value] : fields.Members()) own.Set(name, value);
            component.Set("fields", own);
        }
        components.Add(component);
    }
    widget.Set("components", components).Set("children", children);
}

// ---- Controls ----

Json MakeJoystick() {
    constexpr Vec2 Size{640, 560}, Rest{288, 250};
    constexpr Engine::Color Clear{1, 1, 1, 0.55f};
    const Json tip = Picture(Widget("Tip", {0.5f, 1}, {0, 0}, {60, 60}), "Tip", Palette::Text);
    const Json arrow = Holding(Widget("joystickArrow", Middle, {0, 0}, {330, 330}), {tip});
    const Json knob = Picture(Widget("joystickFront", Middle, {0, 0}, {120, 120}), "Round", {1, 1, 1, 0.8f});
    const Json base = Picture(Widget("joystickParent", LowerLeft, Rest, {290, 290}), "Disc", Clear);
    return Holding(With(Area(Widget("MovementJoystick", LowerLeft, Size / 2, Size)), "Game::MovementJoystick"),
                   {Holding(base, {arrow, knob})});
}

/// Above the skills, where the thumb rests otherwise.
Json MakeCameraArea() {
    return With(Area(Widget("CameraInput", LowerRight, {-480, 780}, {960, 360})), "Game::CameraInput");
}

Json MakeAttackButtons() {
    const Json hero =
        Holding(With(Picture(Widget("attackKsatriyaButton", Middle, {-205, 150}, {200, 200}), "MainDisc", {}, true),
                     "Game::PrimaryAttackButton", Json().Set("attackButtonType", "Ksatriya")),
                {Picture(Widget("Icon", Middle, {0, 0}, {120, 120}), "Sword", Palette::OnAccent)});
    const auto small = [](const char* name, const char* type, Vec2 place, std::initializer_list<Json> icon) {
        const Json fields = Json()
                                .Set("attackButtonType", type)
                                .Set("buttonImage", std::string("AttackInput/") + name)
                                .Set("normalSprite", PictureOf("Disc"))
                                .Set("pressedSprite", PictureOf("MainDisc"));
        return Holding(With(Picture(Widget(name, Middle, place, {104, 104}), "Disc", {}, true),
                            "Game::SecondaryAttackButton", fields),
                       icon);
    };
    constexpr Vec2 MinionPlace{-350, 68}, TowerPlace{-75, 290}, IconSize{56, 56};
    const Json minion = Picture(Widget("Icon", Middle, {0, 0}, IconSize), "Minion", Palette::Text);
    const Json icons = Json().Set("targetTowerIcon", PictureOf("Tower")).Set("targetRuneIcon", PictureOf("Rune"));
    return Holding(With(Widget("AttackInput", LowerRight, {0, 0}, {0, 0}), "Game::AttackInput", icons),
                   {hero, small("attackMinionButton", "MinionCreep", MinionPlace, {minion}),
                    small("attackTowerButton", "Building", TowerPlace, {}),
                    Picture(Widget("iconTarget", Middle, TowerPlace, IconSize), "Tower", Palette::Text)});
}

void PackControls(Packer& out) {
    for (const auto& [asset, look, icon] : pictures) {
        const Engine::SpriteRef sprite = look ? Engine::FindLook(look) : Engine::FindIcon(icon);
        out.AddPicture(Pictures, asset, *sprite->picture);
    }
    Json root = Holding(With(Json().Set("name", "Controls"), "Canvas"),
                        {MakeCameraArea(), MakeJoystick(), MakeAttackButtons()});
    Json none;
    Connect(root, "", none);
    out.AddScene("scene/ui", Json().Set("roots", Json().Add(root)));
}
CONTENT(PackControls);

}  // namespace
}  // namespace Content

// The controls of the battle, where thumbs reach them: each counts from its corner of the whole screen.
#include "content/Packer.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Vec2;

constexpr Vec2 LowerLeft{0, 0}, LowerRight{1, 0}, Middle{0.5f, 0.5f};

Json ToJson(const Vec2& vector) { return Json().Add(vector.x).Add(vector.y); }

/// `place` is the way from a point of what lies around it to its own middle.
Json Widget(const char* name, const char* type, Vec2 corner, Vec2 place, Vec2 size, const Json& fields = {}) {
    return Json()
        .Set("name", name)
        .Set("class", type)
        .Set("fields", fields)
        .Set("rect", Json()
                         .Set("anchorMin", ToJson(corner))
                         .Set("anchorMax", ToJson(corner))
                         .Set("anchoredPosition", ToJson(place))
                         .Set("size", ToJson(size)));
}
/// A part of the screen that takes touches and shows nothing.
Json Area(const char* name, const char* type, Vec2 corner, Vec2 place, Vec2 size) {
    const Json image = Json().Set("class", "Image").Set("fields", Json().Set("color", "#00000000"));
    return Widget(name, type, corner, place, size).Set("components", Json().Add(image));
}
Json Holding(Json widget, std::initializer_list<Json> children) {
    Json list;
    for (const Json& child : children) list.Add(child);
    return widget.Set("children", list);
}

Json MakeJoystick() {
    constexpr Vec2 Size{640, 560}, Rest{288, 250};
    const Json knob = Widget("joystickFront", "Image", Middle, {0, 0}, {120, 120});
    const Json arrow = Widget("joystickArrow", "Image", Middle, {0, 0}, {330, 330});
    return Holding(Area("MovementJoystick", "Game::MovementJoystick", LowerLeft, Size / 2, Size),
                   {Holding(Widget("joystickParent", "Image", LowerLeft, Rest, {280, 280}), {arrow, knob})});
}

/// Above the skills, where the thumb rests otherwise.
Json MakeCameraArea() { return Area("CameraInput", "Game::CameraInput", LowerRight, {-480, 780}, {960, 360}); }

Json MakeAttackButtons() {
    const auto fields = [](const char* type) { return Json().Set("attackButtonType", type); };
    const auto small = [&](const char* name, const char* type, Vec2 place) {
        const Json own = fields(type).Set("buttonImage", std::string("AttackInput/") + name);
        return Widget(name, "Game::SecondaryAttackButton", Middle, place, {100, 100}, own);
    };
    return Holding(
        Widget("AttackInput", "Game::AttackInput", LowerRight, {0, 0}, {0, 0}),
        {Widget("attackKsatriyaButton", "Game::PrimaryAttackButton", Middle, {-205, 150}, {200, 200},
                fields("Ksatriya")),
         small("attackMinionButton", "MinionCreep", {-350, 68}), small("attackTowerButton", "Building", {-75, 290})});
}

/// Lets each control know the widgets below it, whose names are those of its fields, down to those of other controls.
void Connect(Json& widget, const std::string& path, Json& fields) {
    const bool isControl = widget["class"].ToText().starts_with("Game::");
    Json own = widget["fields"], children;
    for (Json child : widget["children"].Items()) {
        const std::string name = child["name"].ToText(), below = path.empty() ? name : path + "/" + name;
        (isControl ? own : fields).Set(name, below);
        Connect(child, below, isControl ? own : fields);
        children.Add(child);
    }
    widget.Set("children", children);
    if (isControl) widget.Set("fields", own);
}

void PackControls(Packer& out) {
    Json root = Holding(Json().Set("name", "Controls").Set("plain", true).Set("class", "Canvas"),
                        {MakeCameraArea(), MakeJoystick(), MakeAttackButtons()});
    Json none;
    Connect(root, "", none);
    out.AddScene("scene/ui", Json().Set("roots", Json().Add(root)));
}
CONTENT(PackControls);

}  // namespace
}  // namespace Content

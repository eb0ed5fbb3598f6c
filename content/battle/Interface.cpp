// What the battle's screen tells on a desktop, until it has panels of its own for that.
#include "content/Packer.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Rect;
using Engine::Vec2;

/// `area` counts from a point of the screen: its middle, or an edge or corner.
Json Widget(const std::string& name, const char* type, const Rect& area, Vec2 anchor, Json fields) {
    const Json at = Json().Add(anchor.x).Add(anchor.y);
    Json rect = Json().Set("anchorMin", at).Set("anchorMax", at);
    rect.Set("anchoredPosition", Json().Add(area.Center().x).Add(area.Center().y));
    rect.Set("size", Json().Add(area.width).Add(area.height));
    return Json()
        .Set("name", name)
        .Set("class", type)
        .Set("rect", rect)
        .Set("fields", fields.Set("takesTouches", false));
}
Json Area(const std::string& name, const Rect& area, Vec2 anchor, const char* color) {
    return Widget(name, "Image", area, anchor, Json().Set("color", color));
}
Json Label(const std::string& name, const Rect& area, Vec2 anchor, float size, const char* alignment) {
    return Widget(name, "Text", area, anchor,
                  Json().Set("fontSize", size).Set("alignment", alignment).Set("outlineColor", "#000000c0"));
}

void PackInterface(Packer& out) {
    constexpr Vec2 Bottom{0.5f, 0}, UpperLeft{0, 1};
    constexpr const char *Dark = "#10131ac0", *Centered = "MiddleCenter";
    Json children = Json()
                        .Add(Area("HeroFrame", {16, -380, 220, 44}, UpperLeft, Dark))
                        .Add(Label("Hero", {16, -380, 220, 44}, UpperLeft, 26, Centered))
                        .Add(Label("Hint", {-400, 280, 800, 170}, Bottom, 26, "LowerCenter"));

    Json components;
    components.Add(Json().Set("class", "Canvas"));
    components.Add(Json().Set("class", "Game::DesktopControls").Set("fields", Json().Set("hint", "Hint")));
    const Json panel = Json().Set("hero", "Hero");
    components.Add(Json().Set("class", "Game::BattlePanel").Set("fields", panel));

    const Json root = Json().Set("name", "Interface").Set("components", components).Set("children", children);
    out.AddScene("scene/ui", Json().Set("roots", Json().Add(root)));
}
CONTENT(PackInterface);

}  // namespace
}  // namespace Content

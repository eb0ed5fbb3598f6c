// The bars above units, and the texts that rise from them.
#include <algorithm>
#include <cmath>

#include "battle/views/world/TextType.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "engine/core/Maths.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Rect;

// Builds the templates for what floats over units: plain bars for buildings, creeps and minions,
// fuller bars for heroes, and the texts for damage, healing, bounty and status. Small helpers make
// one JSON object each, and InWorld wraps the result in a world object with a canvas named
// "Canvas". The components find their parts by paths such as "Canvas/Bars/Hp", so the names given
// to the helpers and the paths must change together. PackHeroBars also stores the BarFill picture
// that the bars of PackBars use.
constexpr const char* OverheadBundle = "ingameui/spatialui";

/// `area` is about the canvas's middle.
Json Widget(const char* name, const char* type, const Rect& area, Json fields) {
    // An area is given by its lower left corner and size, while the rect wants the centre. {-105,
    // -4, 210, 24} becomes position (0, 8) and size 210 by 24.
    Json rect = Json().Set("anchoredPosition", Json().Add(area.Center().x).Add(area.Center().y));
    rect.Set("size", Json().Add(area.width).Add(area.height));
    return Json().Set("name", name).Set("class", type).Set("rect", rect).Set("fields", fields);
}
// Has no sprite, so it is a plain rectangle in the given colour.
Json Area(const char* name, const Rect& area, const char* color) {
    return Widget(name, "Image", area, Json().Set("color", color));
}
/// A white bar, to be tinted.
Json Filled(const char* name, const Rect& area) {
    return Widget(name, "Image", area,
                  Json().Set("color", "#ffffff").Set("sprite", std::string(OverheadBundle) + ":BarFill"));
}
// The text does not wrap, so one that is too long runs past its area on both sides instead of
// breaking. The black outline keeps it readable over bright ground.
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

/// An object in the world with a canvas at that height. 100 units of the canvas are one of the world.
Json InWorld(float height, const Json& components, const Json& children, int order = 0) {
    // At this scale the canvas of 200 by 60 covers 2 by 0.6 units of the world, and a tower's bar
    // of 250 is 2.5 wide.
    Json place = Json().Set("scale", Json::Parse("[0.01, 0.01, 0.01]")).Set("size", Json::Parse("[200, 60]"));
    // The height is in units of the world, as the scale acts on what lies inside the canvas and
    // not on its own place.
    place.Set("anchoredPosition", Json().Add(0).Add(height));
    Json canvas = Json().Set("name", "Canvas").Set("class", "Canvas");
    canvas.Set("fields", Json().Set("inWorld", true).Set("sortingOrder", order));
    canvas.Set("rect", place).Set("children", children);
    // The components sit on the outer object, so their paths begin with "Canvas/".
    return Json().Set("world", true).Set("components", components).Set("children", Json().Add(canvas));
}

constexpr const char *Ground = "#100e20", *Mana = "#6fb6ff";

/// Parts that are mirrored together.
Json Group(const char* name, const Json& parts) {
    // The group is a point without size, so the areas of its parts are still measured from the
    // middle and mirroring turns them about that point.
    return Json().Set("name", name).Set("rect", Json::Parse(R"({"size": [0, 0]})")).Set("children", parts);
}

void PackBars(Packer& out) {
    // Values left out are 0 and false, so the three buildings and the ward have no time limit and
    // no camp timer.
    constexpr struct {
        const char* kind;
        float width, height;
        /// Added to the height that the unit's view sets.
        float above;
        /// How many seconds the bar is shown after a change; 0 for as long as the unit is hurt.
        float secondsShown = 0;
        bool isFromCamp = false;
    } Kinds[] = {{"Tower", 250, 20, 1.8f},          {"Ancient", 250, 20, 1.8f},
                 {"MegaAncient", 250, 20, 1.8f},    {"Ward", 90, 10, 0.4f},
                 {"Creep", 100, 12, 0.4f, 5, true}, {"Minion", 90, 12, 0.8f, 5},
                 {"Raksasa", 90, 9, 0.2f, 5, true}, {"Yaksa", 100, 10, 0.55f, 5, true}};
    for (const auto& [kind, width, height, above, secondsShown, isFromCamp] : Kinds) {
        // The same name serves the template and the component's class, so a new kind needs a class
        // Game::<kind>ObjectInfo.
        const std::string name = std::string(kind) + "ObjectInfo";
        Json fields = Json().Set("canvas", "Canvas").Set("bars", "Canvas/Bars").Set("hpBar", "Canvas/Bars/Hp");
        fields.Set("showsFor", secondsShown);
        Json parts;
        // The ground is 2 larger on each side and comes first, to lie under the bar. For a tower
        // it is 254 by 24 around 250 by 20.
        parts.Add(Area("Ground", {-width / 2 - 2, -height / 2 - 2, width + 4, height + 4}, Ground));
        parts.Add(Filled("Hp", {-width / 2, -height / 2, width, height}));
        if (isFromCamp) {
            // The timer is half as high as the bar and hangs right below the ground. For a creep,
            // 12 high, it reaches from -14 to -8, and -8 is where the ground ends.
            const float half = height / 2;
            fields.Set("campTimerBar", "Canvas/Bars/CampTimer");
            parts.Add(Area("CampTimer", {-width / 2, -height - 2, width, half}, "#ffb14a"));
        }
        const Json component = Json().Set("class", "Game::" + name).Set("fields", fields);
        out.AddTemplate(OverheadBundle, name, InWorld(above, Json().Add(component), Json().Add(Group("Bars", parts))));
    }
}
CONTENT(PackBars);

/// The sign of a hero who stands where enemies may not see him.
Engine::Picture DrawEye() {
    constexpr int Side = 48;
    return Engine::PaintPicture(Side, Side, [](Vec2 pixel) {
        // Moves the pixel into a square from -1 to 1 with the eye's centre at 0.
        const float x = pixel.x * 2 / Side - 1, y = pixel.y * 2 / Side - 1;
        // Two arcs, and a ball between them.
        const float lens = 1.25f - std::hypot(x, std::abs(y) + 0.75f), ball = 0.3f - std::hypot(x, y);
        // Depth is the distance to the nearest dark line. Within 0.18 of the centre it is measured
        // inwards from there, between 0.18 and 0.3 it is 0, which makes the dark ring, and farther
        // out the nearer of ball and lens edge counts.
        const float depth = ball > 0.12f ? ball - 0.12f : std::min(lens, ball > 0 ? 0 : -ball);
        // Half the side turns the depth into pixels, so the lines gain a dark rim of one pixel.
        // The centre has 0.18 * 24 = 4.3 and is light.
        const bool isInside = depth * Side / 2 > 1;
        const float light = isInside ? 1 : 0.07f;
        return Color{light, light, light, lens > 0 ? 1.0f : 0.0f};
    });
}

void PackHeroBars(Packer& out) {
    // The bar's filling: brighter at the top, white, to be tinted.
    Engine::Picture fill{.width = 4, .height = 16};
    // Counts the 4 * 16 pixels row by row. The first 28 are the upper 7 rows at full light, the
    // other 9 rows are dimmer.
    for (int i = 0; i < 64; ++i) {
        const std::uint8_t light = i < 28 ? 255 : 205;
        fill.pixels.insert(fill.pixels.end(), {light, light, light, 255});
    }
    out.AddPicture(OverheadBundle, "BarFill", fill);
    out.AddPicture(OverheadBundle, "Eye", DrawEye());
    constexpr float Width = 210, Left = -Width / 2, Box = 52;
    // Makes two templates, for heroes with and without mana. The component and the bar for mana
    // must come or go together, as the one names the other by its path.
    for (const bool hasMana : {true, false}) {
        Json components = Json::Parse(
            R"([{"class": "Game::KsatriyaObjectInfo", "fields": {"canvas": "Canvas", "bars": "Canvas/Bars",
                  "hpBar": "Canvas/Bars/Hp", "shieldBar": "Canvas/Bars/Shield", "healthSlices": ["Canvas/Bars/Slice"],
                  "levelBox": "Canvas/LevelBox", "experienceBar": "Canvas/LevelBox/Experience",
                  "levelText": "Canvas/LevelBox/Level", "nameText": "Canvas/Name", "eyeIcon": "Canvas/Eye"}},
                {"class": "Game::ComboInfo", "fields": {"comboBar": "Canvas/Bars/Combo/Bar",
                  "comboWindowBar": "Canvas/Bars/Combo/Window", "slices": ["Canvas/Bars/Combo/Slice"]}}])");
        if (hasMana) {
            components.Add(Json::Parse(R"({"class": "Game::MPInfo", "fields": {"mpBar": "Canvas/Bars/Mana"}})"));
        }
        Json parts;
        parts.Add(Area("Ground", {Left - 3, -20, Width + 6, hasMana ? 50.0f : 41.0f}, Ground));
        // The shield has the area of the hit points and lies under them, so it shows just where
        // that bar is not filled.
        parts.Add(Area("Shield", {Left, -4, Width, 24}, "#f2f4f8"));
        parts.Add(Filled("Hp", {Left, -4, Width, 24}));
        // The mark hangs from the bar's upper edge at 20 down to 6, so the lowest part of the bar
        // stays whole.
        parts.Add(Area("Slice", {-1, 6, 2, 14}, Ground));
        if (hasMana) parts.Add(Area("Mana", {Left, -15, Width, 8}, Mana));
        Json combo;
        combo.Add(Area("Ground", {Left - 3, -7, Width + 6, 14}, Ground));
        // Window and Bar share one area, and the later Bar lies on top.
        combo.Add(Area("Window", {Left, -4, Width, 8}, "#8a6d34")).Add(Area("Bar", {Left, -4, Width, 8}, "#ffd166"));
        combo.Add(Area("Slice", {-1.5f, -4, 3, 8}, Ground));
        // This replaces the rect from Group, so the size of 0 is repeated. The combo's parts are
        // measured from its own middle, 26 below that of the bars.
        parts.Add(Group("Combo", combo).Set("rect", Json::Parse(R"({"size": [0, 0], "anchoredPosition": [0, -26]})")));
        // The box reaches from -160 to -108, where the ground of the bars begins, so the two
        // touch.
        Json box = Area("LevelBox", {Left - Box - 3, -20, Box, Box}, "#ffffff");
        Json experience = Area("Experience", {-Box / 2, -Box / 2, Box, Box}, "#ffffff");
        // Replaces the fields that Area set, which is why the colour is given again.
        experience.Set("fields", Json().Set("color", "#ffffff").Set("fillMethod", "Vertical"));
        // These areas are measured from the middle of the box, their parent. The level comes
        // second, to stay readable over the experience.
        box.Set("children", Json().Add(experience).Add(Label("Level", {-Box / 2, -Box / 2, Box, Box}, 38, "#ffffff")));
        const Json name = Label("Name", {-200, 32, 400, 44}, 36, "#ffffff");
        const Json eye =
            Widget("Eye", "Image", {-24, 72, 48, 48}, Json().Set("sprite", std::string(OverheadBundle) + ":Eye"));
        // Box, name and eye stay outside the "Bars" group, so mirroring the bars does not turn
        // their letters and figures round.
        out.AddTemplate(OverheadBundle, hasMana ? "KsatriyaObjectInfo" : "KsatriyaObjectInfoNoPrana",
                        InWorld(1, components, Json().Add(Group("Bars", parts)).Add(box).Add(name).Add(eye)));
    }
}
CONTENT(PackHeroBars);

/// A star with four rays and a dark edge, before the numbers of critical hits.
Engine::Picture DrawStar(const Color& color) {
    constexpr int Side = 48;
    return Engine::PaintPicture(Side, Side, [&color](Vec2 pixel) {
        // Taking absolute values makes the four quarters alike, so one formula draws all the rays.
        const float x = std::abs(pixel.x * 2 / Side - 1), y = std::abs(pixel.y * 2 / Side - 1);
        // A power below 1 bends the edges inwards, which gives rays along the axes. The point
        // (0.5, 0) has a reach of 0.66 and lies inside, (0.5, 0.5) has 1.32 and lies outside.
        const float reach = std::pow(x, 0.6f) + std::pow(y, 0.6f);
        // Goes from 0 to 1 while the reach drops by 1/12 below the edge, which softens the
        // outline.
        const auto within = [reach](float edge) { return std::clamp((edge - reach) * 12, 0.0f, 1.0f); };
        const float inner = within(0.95f);
        // The colour ends at 0.95 but the opacity at 1.15, and black remains between them. At
        // (0.3, 0.3) the reach is 0.97: no colour, full opacity.
        return Color{color.r * inner, color.g * inner, color.b * inner, within(1.15f)};
    });
}

void PackWorldTexts(Packer& out) {
    constexpr int BelowBars = -1;  // in a crowd, numbers would hide them
    constexpr float FontSize = 34, StatusSize = 26;
    using enum Game::TextType;
    // Each row becomes one template. A text type without a row here gets none.
    constexpr std::pair<Game::TextType, const char*> Colors[] = {{PhysicalDamage, "#ffb37a"},
                                                                 {MagicalDamage, "#c9a3ff"},
                                                                 {PureDamage, "#ffffff"},
                                                                 {Heal, "#7dff8a"},
                                                                 {SharedBounty, "#ffe066"},
                                                                 {LastHitBounty, "#ffe066"},
                                                                 {PhysicalCriticalDamage, "#ff6b35"},
                                                                 {MagicalCriticalDamage, "#b15cff"},
                                                                 {Status, "#ffe9a8"}};
    out.AddPicture(OverheadBundle, "PhysicalCritical", DrawStar(FromHex(0xFFD166)));
    out.AddPicture(OverheadBundle, "MagicalCritical", DrawStar(FromHex(0xE2C4FF)));
    Json marks;
    // Both stars go to each label, whatever its type, in this order.
    for (const char* mark : {"PhysicalCritical", "MagicalCritical"})
        marks.Add(fmt::format("{}:{}", OverheadBundle, mark));
    for (const auto& [type, color] : Colors) {
        Json text = Json().Set("class", "Game::BaseWorldText");
        text.Set("fields", Json().Set("worldText", "Canvas/Text").Set("kind", NameOf(type)));
        Json label = Label("Text", {-150, -25, 300, 50}, type == Status ? StatusSize : FontSize, color);
        // Here the fields are copied and extended, since fresh ones would lose the font, colour
        // and outline from Label.
        label.Set("fields", Json(label["fields"]).Set("sprites", marks));
        // NameOf gives both the kind and the template's name, which keeps them in step. The
        // template is stored inactive, so a copy stays unseen until it is switched on.
        out.AddTemplate(OverheadBundle, fmt::format("{}Text", NameOf(type)),
                        InWorld(0.5f, Json().Add(text), Json().Add(label), BelowBars).Set("active", false));
    }
}
CONTENT(PackWorldTexts);

}  // namespace
}  // namespace Content

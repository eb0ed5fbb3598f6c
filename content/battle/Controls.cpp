// The controls of the battle. Each is placed from a corner of the screen, where thumbs reach it.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/battle/Widgets.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Json;
using Engine::Vec2;
namespace Palette = Engine::Palette;

// ---- Pictures ----

constexpr const char* Pictures = "ingameui/controls";

// One row for each sprite that the widgets below name through Pictured and PictureOf. A row sets
// either `look` or `icon` and leaves the other null; PackPicture reads the icon just when there is
// no look.
struct PictureRow {
    const char *asset, *look, *icon;
    Engine::Color tint{};
};
// Several rows may draw on the same source: "Round", "AimBlue" and "KnobRed" all come from the
// look "round" and differ in their tint, which is worked into the pixels. A name used in a widget
// needs a row here, a shape in PackShapes or a template in the same bundle.
constexpr PictureRow pictures[] = {
    {"Disc", "disc", nullptr},
    {"MainDisc", "main disc", nullptr},
    {"Round", "round", nullptr},
    {"Bar", "bar", nullptr},
    {"AimBlue", "round", nullptr, Palette::FromHex(0x4FA6FF, 0.4f)},
    {"AimRed", "round", nullptr, Palette::FromHex(0xF45F5F, 0.4f)},
    {"KnobBlue", "round", nullptr, Palette::OwnTeam},
    {"KnobRed", "round", nullptr, Palette::Bad},
    {"Sword", nullptr, "attack"},
    {"Tip", nullptr, "play"},
    {"TipOn", nullptr, "play", Palette::Accent},
    {"TipOff", nullptr, "play", Palette::FromHex(0xF4F0FC, 0.35f)},
    {"Minion", nullptr, "soldier"},
    {"Tower", nullptr, "turret"},
    {"Rune", nullptr, "star"},
    {"Plus", nullptr, "add"},
    {"Cross", nullptr, "close"},
    {"Larger", nullptr, "enlarge"},
    {"Smaller", nullptr, "reduce"},
};

// Copies the source picture, multiplies it by the row's tint and packs it twice over: as a picture
// and as a sprite that covers it.
void PackPicture(Packer& out, const PictureRow& row) {
    const Engine::SpriteRef sprite = row.look ? Engine::FindLook(row.look) : Engine::FindIcon(row.icon);
    // A copy, because other rows tint the same source and must find it unchanged.
    Engine::Picture picture = *sprite->picture;
    const float parts[] = {row.tint.r, row.tint.g, row.tint.b, row.tint.a};
    for (std::size_t i = 0; i < picture.pixels.size(); ++i) {
        // The bytes run r, g, b, a for each pixel, so `i % 4` picks the matching part of the tint.
        // With the alpha 0.4 of "AimBlue", a byte of 255 becomes 102. Parts of a tint must stay
        // between 0 and 1, or the product no longer fits in a byte.
        picture.pixels[i] = static_cast<std::uint8_t>(static_cast<float>(picture.pixels[i]) * parts[i % 4]);
    }
    // The picture gets a name of its own, "DiscPicture" for "Disc", so that the plain name is left
    // for the sprite that widgets ask for.
    const std::string name = std::string(row.asset) + "Picture";
    out.AddPicture(Pictures, name, picture);
    Json area = Json().Add(0).Add(0).Add(picture.width).Add(picture.height);
    // The picture keeps its size, so the border of the source sprite still fits and is taken over
    // as it is.
    out.AddSprite(Pictures, row.asset, Json().Set("picture", name).Set("area", area).Set("border", sprite->border));
}

/// Packs the shapes that no look of the menus has.
void PackShapes(Packer& out) {
    // Both shapes are packed as bare pictures under the names that the widgets use, without the
    // separate sprite that PackPicture adds.
    constexpr int Side = 128;
    out.AddPicture(Pictures, "Ring", Draw({{Shape::Ring}}, Side, Side));
    out.AddPicture(Pictures, "Raksatriya",
                   Draw({{Shape::Disc, Palette::FromHex(0x8E2F8F), "☠", Palette::Text}}, Side, Side));
}

// ---- Controls ----

Json MakeJoystick() {
    // The area is placed by its centre, half its size from the corner, so it covers 640 by 560
    // from the very corner. `Rest` is therefore the same point whether measured from the area or
    // from the screen. A change of `Size` keeps this true, as the position is derived from it.
    constexpr Vec2 Size{640, 560}, Rest{288, 250};
    constexpr Engine::Color Clear{1, 1, 1, 0.55f};
    // The tip hangs at the middle of the arrow's upper edge, 165 from the centre, while the base
    // ends at 145. It stays outside the rim, and turning the arrow about its centre carries the
    // tip around the base.
    const Json tip = Pictured(Widget("Tip", {0.5f, 1}, {0, 0}, {60, 60}), "Tip", Palette::Text);
    const Json arrow = Holding(Widget("joystickArrow", Middle, {0, 0}, {330, 330}), {tip});
    const Json knob = Pictured(Widget("joystickFront", Middle, {0, 0}, {120, 120}), "Round", {1, 1, 1, 0.8f});
    const Json base = Pictured(Widget("joystickParent", LowerLeft, Rest, {290, 290}), "Disc", Clear);
    return Holding(With(Area(Widget("MovementJoystick", LowerLeft, Size / 2, Size)), "Game::MovementJoystick"),
                   {Holding(base, {arrow, knob})});
}

/// The area above the skills in which the player drags the camera.
Json MakeCameraArea() {
    // Centred at (-480, 780) with a size of 960 by 360, it reaches from the right edge 960 to the
    // left, and from 600 to 960 above the lower edge.
    return With(Area(Widget("CameraInput", LowerRight, {-480, 780}, {960, 360})), "Game::CameraInput");
}

// The buttons hang below an "AttackInput" without size in the lower right corner. Their places are
// thus offsets from that corner, with negative x going left.
Json MakeAttackButtons() {
    const Json hero =
        Holding(With(Pictured(Widget("attackKsatriyaButton", Middle, {-205, 150}, {200, 200}), "MainDisc", {}, true),
                     "Game::PrimaryAttackButton", Json().Set("attackButtonType", "Ksatriya")),
                {Pictured(Widget("Icon", Middle, {0, 0}, {120, 120}), "Sword", Palette::OnAccent)});
    // Makes one of the two smaller buttons. Its component gets the path of its own picture and the
    // two sprites for its normal and pressed state; the disc that the widget starts with is the
    // normal one.
    const auto small = [](const char* name, const char* type, Vec2 place, std::initializer_list<Json> icon) {
        // The path starts with the name of the parent made below, so renaming "AttackInput" means
        // changing it here as well.
        const Json fields = Json()
                                .Set("attackButtonType", type)
                                .Set("buttonImage", std::string("AttackInput/") + name)
                                .Set("normalSprite", PictureOf("Disc"))
                                .Set("pressedSprite", PictureOf("MainDisc"));
        return Holding(With(Pictured(Widget(name, Middle, place, {104, 104}), "Disc", {}, true),
                            "Game::SecondaryAttackButton", fields),
                       icon);
    };
    // `TowerPlace` is used twice, for the button and for "iconTarget". That icon is a sibling of
    // the button and not its child, so the shared constant is what keeps it centred on the button.
    constexpr Vec2 MinionPlace{-350, 68}, TowerPlace{-75, 290}, IconSize{56, 56};
    const Json minion = Pictured(Widget("Icon", Middle, {0, 0}, IconSize), "Minion", Palette::Text);
    // The component holds both icons, tower and rune, for the one place; "iconTarget" starts with
    // the tower.
    const Json icons = Json().Set("targetTowerIcon", PictureOf("Tower")).Set("targetRuneIcon", PictureOf("Rune"));
    return Holding(With(Widget("AttackInput", LowerRight, {0, 0}, {0, 0}), "Game::AttackInput", icons),
                   {hero, small("attackMinionButton", "MinionCreep", MinionPlace, {minion}),
                    small("attackTowerButton", "Building", TowerPlace, {}),
                    Pictured(Widget("iconTarget", Middle, TowerPlace, IconSize), "Tower", Palette::Text)});
}

// ---- Skills ----

/// A layer over the picture of a skill or mantra, which can be filled in part.
Json Layer(const char* name, const Engine::Color& color, float amount = 1, float size = 146) {
    // An `amount` of 1 covers the whole disc and 0 covers nothing. The default size of 146 leaves
    // an edge of 2 around on the skill button of 150; the smaller mantra button passes its own
    // size.
    return Filled(Widget(name, Middle, {0, 0}, {size, size}), "Round", color, "Radial", amount);
}
/// The stick that aims skills and mantras, with the pictures for its states.
Json MakeAimStick() {
    // Starts hidden and in blue. The names "joystickParent" and "joystickFront" must match the
    // paths in MakeStickFields, which also hands over the red pictures.
    const Json knob = Pictured(Widget("joystickFront", Middle, {0, 0}, {96, 96}), "KnobBlue");
    return Holding(Pictured(Widget("joystickParent", Middle, {0, 0}, {290, 290}), "AimBlue"), {knob})
        .Set("active", false);
}
/// `path`: the object that has the stick, below the template's root.
Json MakeStickFields(const std::string& path = "") {
    // In a template the stick lies directly below the root and `path` stays empty. The chooser is
    // no template and passes "RaksatriyaChooserButton/", which gives
    // "RaksatriyaChooserButton/joystickParent/joystickFront". The path has to end with a slash, as
    // nothing is put between the two.
    return Json()
        .Set("joystickParentSprite", path + "joystickParent")
        .Set("joystickFrontSprite", path + "joystickParent/joystickFront")
        .Set("joystickParentSpriteBlue", PictureOf("AimBlue"))
        .Set("joystickFrontSpriteBlue", PictureOf("KnobBlue"))
        .Set("joystickParentSpriteRed", PictureOf("AimRed"))
        .Set("joystickFrontSpriteRed", PictureOf("KnobRed"));
}
/// A cast is cancelled when its finger is lifted here. Placed from the screen's lower right corner.
Json MakeCancelButton() {
    // The position holds from the corner because the parents, the button managers and the inputs
    // above them, have no size and stand in that corner. Skills and mantras each get a button of
    // their own at the same place.
    return Holding(
        With(Pictured(Widget("cancelButton", Middle, {-70, 570}, {112, 112}), "Disc", {}, true), "Game::CancelButton"),
        {Pictured(Widget("Icon", Middle, {0, 0}, {60, 60}), "Cross", Palette::Bad)});
}

/// The skill's description, shown while its button is held.
Json MakeSkillInfo() {
    // Makes a line of text that spans the width of the box. `top` counts downwards from the upper
    // edge and is negated for the rect. Of the sizes used, the 36 of the name alone is above 30.
    const auto line = [](const char* name, float top, float height, float size, const char* alignment) {
        Json label = Words(Widget(name, {0, 1}, {0, 0}, {0, 0}), size, alignment, size > 30);
        // Replaces the rect of the widget, whose single anchor can't stretch. With anchors at both
        // upper corners, the width is relative to the parent: -48 in a box of 620 gives 572, with
        // a margin of 24 on either side.
        return label.Set("rect", Json()
                                     .Set("anchorMin", ToJson(Vec2{0, 1}))
                                     .Set("anchorMax", ToJson(Vec2{1, 1}))
                                     .Set("pivot", ToJson(Vec2{0.5f, 1}))
                                     .Set("anchoredPosition", ToJson(Vec2{0, -top}))
                                     .Set("size", ToJson(Vec2{-48, height})));
    };
    // Name and level share a row, as do cooldown and cost, one aligned left and the other right.
    // The description is far taller than the box; its text starts at the top, so the spare height
    // shows nothing.
    Json box =
        Holding(With(Widget("skillInfo", Middle, {-90, 90}, {620, 400}), "Game::SkillInfo"),
                {line("nameLabel", 20, 44, 36, "UpperLeft"), line("levelLabel", 24, 40, 27, "UpperRight"),
                 line("cooldownLabel", 72, 36, 27, "UpperLeft"), line("resourceCostLabel", 72, 36, 27, "UpperRight"),
                 line("descriptionLabel", 124, 1000, 27, "UpperLeft")});
    // With the pivot at its lower right corner, the box grows up and to the left from a point 90
    // left of and 90 above the button's centre. The rect is copied first to keep its anchors and
    // size.
    box.Set("rect", Json(box["rect"]).Set("pivot", ToJson(Vec2{1, 0}))).Set("active", false);
    // The panel behind the text takes no touches, so that it can't catch the finger that holds the
    // button.
    return With(box, "Image", Json().Set("color", ToJson(Palette::Panel)).Set("takesTouches", false));
}

/// Portraits around a button; see battle/input/aiming/HeroFan.h.
struct Fan {
    // Angles are in degrees. A `halfAngle` of half the `step` makes the sectors of neighbours meet
    // without a gap; a smaller one leaves room between them. Callers fill the fields by position,
    // so their order matters.
    const char* name;
    int count;
    float firstAngle, step = 35, halfAngle = 17.5f, deadZone = 0.5f;
    bool showsLife = true;
};
// Lays out one portrait for each step of the angle, and hands the same angles to the component
// that chooses among them.
Json MakeFan(const Fan& fan) {
    // Distances count from the button's centre. With steps of 35 degrees, neighbours at 188 stand
    // about 113 apart, so discs of 88 leave about 25 between them. The pointer is a child of its
    // portrait, hence the offset of 122 - 188 = -66, back towards the button.
    constexpr float Distance = 188, PointerDistance = 122, Size = 88;
    Json portraits;
    for (int i = 0; i < fan.count; ++i) {
        // The ally fan of a skill has 4 portraits from -5, at -5, 30, 65 and 100. The enemy fan
        // has 5 from -40 and ends at 100 too.
        const float angle = fan.firstAngle + fan.step * static_cast<float>(i);
        // The angle is negated here but not in the pointer's rotation below, as the two turn in
        // opposite senses. Changing one sign alone would let the pointers look the wrong way.
        const Vec2 way = Engine::DirectionOf(-angle);
        const std::string name = "portraits" + std::to_string(i);
        // The pointer stands between the button and the portrait, and looks outwards.
        Json pointer = Pictured(Widget("thisTriangle", Middle, way * (PointerDistance - Distance), {34, 34}), "TipOff");
        // The 90 turns the tip from the way its picture points to the fan's angle 0. At the angle
        // -40 the rotation is 50.
        pointer.Set("rect", Json(pointer["rect"]).Set("rotation", Json().Add(0).Add(0).Add(90 + angle)));
        const Json face = With(Widget("portrait", Middle, {0, 0}, {Size - 26, Size - 26}), "Image",
                               Json().Set("takesTouches", false));
        // A fan without life has no "hpCircle" at all: its ring is a plain frame in the colour of
        // the other team, and not one that can be filled in part.
        const Json place = Widget(fan.showsLife ? "hpCircle" : "Frame", Middle, {0, 0}, {Size, Size});
        const Json ring = fan.showsLife ? Filled(place, "Ring", Palette::Good, "Radial", 1)
                                        : Pictured(place, "Ring", Palette::OtherTeam);
        const Json fields =
            Json().Set("activeTriangleSprite", PictureOf("TipOn")).Set("passiveTriangleSprite", PictureOf("TipOff"));
        const Json ground = Pictured(Widget(name.c_str(), Middle, way * Distance, {Size, Size}), "Disc");
        portraits.Add(Holding(With(ground, "Game::HeroPortrait", fields), {face, ring, pointer}));
    }
    // These must be the values that placed the portraits, or a drag towards a portrait would
    // choose another one.
    const Json fields = Json()
                            .Set("firstAngle", fan.firstAngle)
                            .Set("step", fan.step)
                            .Set("halfAngle", fan.halfAngle)
                            .Set("deadZone", fan.deadZone);
    // Sorted above the other buttons.
    const Json above = Json().Set("overridesSorting", true).Set("sortingOrder", 1);
    // Without size and in the middle of the button, so that the portraits' offsets count from the
    // button's centre.
    const Json holder = With(Widget(fan.name, Middle, {0, 0}, {0, 0}), "Canvas", above);
    return With(holder, "Game::HeroFan", fields).Set("children", portraits);
}

// Makes the template for a skill's button, in the state before anything is known of the skill: not
// learned, no cooldown, stick, fans and description hidden.
Json MakeSkillButton() {
    // The path follows the widgets "Face" and "skillIcon" below.
    const Json faceFields = Json().Set("skillButton", "").Set("skillIconRect", "Face/skillIcon");
    const Json button = With(With(Pictured(Widget("SkillButton", Middle, {0, 0}, {150, 150}), "Disc", {}, true),
                                  "Game::SkillButton", MakeStickFields()),
                             "Game::SkillButtonUI", faceFields);
    // The icon covers most of the button, and would keep touches from it if it took them.
    const Json icon = With(Widget("skillIcon", Middle, {0, 0}, {122, 122}), "Image", Json().Set("takesTouches", false));
    // Stands up and to the left of the button, clear of its centre, and takes touches itself.
    const Json learn =
        Holding(With(Pictured(Widget("levelUpButton", Middle, {-70, 96}, {92, 92}), "MainDisc", {}, true),
                     "Foundation::Button"),
                {Pictured(Widget("Icon", Middle, {0, 0}, {52, 52}), "Plus", Palette::OnAccent)});
    const Json trait = Holding(Widget("traitObject", Middle, {-70, 162}, {150, 38}),
                               {Pictured(Widget("traitColor", Middle, {0, 0}, {150, 38}), "Bar"),
                                Words(Widget("traitLabel", Middle, {0, 0}, {150, 38}), 27)});
    // The face comes first and the layers after it, so that they lie over the icon, with the texts
    // after the layers. Layers that fill up start at 0; those that are either on or off are full
    // and hidden, except "notLearnedLayer", which is visible from the start.
    return Holding(
        button,
        {Holding(Widget("Face", Middle, {0, 0}, {146, 146}), {icon}), Layer("rechargeLayer", {1, 1, 1, 0.25f}, 0),
         Layer("notLearnedLayer", Palette::Shade), Hidden(Layer("manaLayer", Palette::FromHex(0x1B3E9C, 0.6f))),
         Layer("cooldownLayer", Palette::Shade, 0), Hidden(Layer("stunLayer", Palette::FromHex(0xF45F5F, 0.5f))),
         Hidden(Layer("silenceLayer", Palette::FromHex(0x7A7C93, 0.7f))),
         Filled(Widget("specialBarLayer", Middle, {0, -56}, {96, 12}), "Bar", Palette::Accent, "Horizontal", 0),
         Words(Widget("cooldownText", Middle, {0, 0}, {140, 70}), 50),
         Words(Widget("chargeRemainingText", Middle, {52, -50}, {50, 44}), 34), MakeAimStick(),
         MakeFan({"allyFan", 4, -5}), MakeFan({.name = "enemyFan", .count = 5, .firstAngle = -40, .showsLife = false}),
         Json(learn).Set("active", false), Json(trait).Set("active", false), MakeSkillInfo()});
}

/// A ring around the skill's picture that shows its level.
void PackLevelBox(Packer& out, const char* asset, int count) {
    // The box is as large as the skill's face, 146, against an icon of 122. That leaves a ring 12
    // wide, in which the bar lies over the dark ground.
    Json box = Holding(With(Pictured(Widget(asset, Middle, {0, 0}, {146, 146}), "Round", Palette::Well),
                            "Game::SkillLevelBox", Json().Set("levelCount", count)),
                       {Layer("levelBar", Palette::Accent)});
    Connect(box);
    out.AddTemplate("ingameui/skillui", asset, box);
}

// The skill buttons themselves aren't in the tree: the manager gets the template that PackControls
// packs. PictureOf serves for it as well, since the template lies in the bundle of the pictures.
Json MakeSkills() {
    const Json buttons = Holding(With(Widget("skillButtonManager", Middle, {0, 0}, {0, 0}), "Game::SkillButtonManager",
                                      Json().Set("buttonTemplate", PictureOf("SkillButton"))),
                                 {MakeCancelButton()});
    // MakeMantras refers to this object by its path "SkillInput/unitTargeting", so its name and
    // place must stay in step with that.
    const Json targeting = With(Widget("unitTargeting", Middle, {0, 0}, {0, 0}), "Game::UnitTargeting");
    return Holding(With(Widget("SkillInput", LowerRight, {0, 0}, {0, 0}), "Game::SkillInput"), {buttons, targeting});
}

// ---- Mantras ----

Json MakeMantraButton() {
    // Leaves an edge of 3 around the layers on the button of 122.
    constexpr float Size = 116;
    const Json button = With(With(Pictured(Widget("MantraButton", Middle, {0, 0}, {122, 122}), "Disc", {}, true),
                                  "Game::MantraButton", MakeStickFields()),
                             "Game::MantraButtonUI");
    const Json icon = With(Widget("mantraIcon", Middle, {0, 0}, {84, 84}), "Image", Json().Set("takesTouches", false));
    // The order is as in MakeSkillButton: icon, layers, texts, stick. Mantras have neither fans
    // nor levels.
    return Holding(button, {icon, Layer("cooldownLayer", Palette::Shade, 0, Size),
                            Hidden(Layer("stunLayer", Palette::FromHex(0xF45F5F, 0.5f), 1, Size)),
                            Hidden(Layer("silenceLayer", Palette::FromHex(0x7A7C93, 0.7f), 1, Size)),
                            Words(Widget("cooldownText", Middle, {0, 0}, {120, 60}), 44),
                            Words(Widget("mantraName", Middle, {0, -76}, {148, 34}), 27), MakeAimStick()});
}

// Built like MakeSkills, but without a targeting object of its own: it borrows that of the skills.
Json MakeMantras() {
    const Json fields = Json().Set("buttonTemplate", PictureOf("MantraButton"));
    const Json buttons = Holding(With(With(Widget("mantraButtonManager", Middle, {0, 0}, {0, 0}), "Canvas"),
                                      "Game::MantraButtonManager", fields),
                                 {MakeCancelButton()});
    const Json input = Json().Set("unitTargeting", "SkillInput/unitTargeting");
    return Holding(With(Widget("MantraInput", LowerRight, {0, 0}, {0, 0}), "Game::MantraInput", input), {buttons});
}

// ---- Artifacts ----

/// The artifact's button, beside the mantras.
Json MakeArtifact() {
    // Placed from the lower right corner like the skills, through a parent without size.
    const Json button =
        With(With(Pictured(Widget("artifactButton", Middle, {-1160, 100}, {122, 122}), "Disc", {}, true),
                  "Game::ArtifactButton"),
             "Game::ArtifactButtonUI");
    const Json icon =
        With(Widget("artifactIcon", Middle, {0, 0}, {92, 92}), "Image", Json().Set("takesTouches", false));
    // The path leads to the button's UI component, so it has to follow the names of both objects.
    return Holding(With(With(Widget("ArtifactInput", LowerRight, {0, 0}, {0, 0}), "Canvas"), "Game::ArtifactInput",
                        Json().Set("artifactButtonUI", "ArtifactInput/artifactButton")),
                   {Holding(button, {icon})});
}

// ---- The raksatriya ----

/// The button that chooses the raksatriya, placed from the middle of the lower edge.
Json MakeChooser() {
    // This button is anchored to the middle of the lower edge, so on screens of another width it
    // keeps its distance to the middle and not to a corner.
    constexpr Vec2 Bottom{0.5f, 0}, Place{240, 345};
    const Json button = With(
        With(Pictured(Widget("RaksatriyaChooserButton", Bottom, Place, {132, 132}), "Raksatriya", {}, true), "Canvas"),
        "Game::RaksatriyaChooserButton", MakeStickFields("RaksatriyaChooserButton/"));
    // Wider than the button by 20, so the ring shows 10 beyond its edge.
    const Json time =
        Filled(Widget("remainingTimeUI", Middle, {0, 0}, {152, 152}), "Ring", Palette::Accent, "Radial", 1);
    const Json label = With(Words(Widget("label", Middle, {0, 96}, {240, 36}), 27), "Client::LocalizedText",
                            Json().Set("localizedString", Json().Set("key", "ingame_transform")));
    // Five portraits from -70 to 70, evenly to both sides. With a half angle of 15 in steps of 35,
    // gaps of 5 degrees stay between the sectors. The last 0 is the dead zone.
    return Holding(button, {time, label, MakeAimStick(), MakeFan({"raksatriyaAllyFan", 5, -70, 35, 15, 0})});
}

/// The objects that draw on the ground while the player aims.
Json MakeAiming() {
    // The views share one object and have no fields to set. It stands in the world, as a root
    // beside the controls and outside their canvas.
    Json components;
    for (const char* view :
         {"SkillRangeView", "MantraRangeView", "AttackRangeView", "AttackTargetView", "TargetingTargetView"}) {
        components.Add(Json().Set("class", std::string("Game::") + view));
    }
    return Json().Set("name", "Aiming").Set("world", true).Set("components", components);
}

// Packs the pictures, then the templates, then the scene that uses both. The button templates, the
// level boxes and the controls go through Connect once they are complete.
void PackControls(Packer& out) {
    for (const PictureRow& row : pictures) PackPicture(out, row);
    PackShapes(out);
    // The loop takes copies, since the elements of the list are constant and Connect needs one
    // that it can change.
    for (Json button : {MakeSkillButton(), MakeMantraButton()}) {
        Connect(button);
        // The asset is named after the root widget, "SkillButton" or "MantraButton", which is what
        // the managers ask for as `buttonTemplate`.
        out.AddTemplate(Pictures, button["name"].ToText(), button);
    }
    // The two boxes differ in nothing but their name and their number of levels.
    PackLevelBox(out, "LevelBoxA", 6);
    PackLevelBox(out, "LevelBoxB", 3);

    Json root = Holding(With(Json().Set("name", "Controls"), "Canvas"),
                        {MakeCameraArea(), MakeJoystick(), MakeAttackButtons(), MakeSkills(), MakeMantras(),
                         MakeArtifact(), MakeChooser()});
    Connect(root);
    out.AddScene("scene/ui", Json().Set("roots", Json().Add(root).Add(MakeAiming())));
}
CONTENT(PackControls);

}  // namespace
}  // namespace Content

// The minimap and its signs: those of the player's side are round and blue, those of the enemies pointed and red.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/Painting.h"
#include "content/battle/Widgets.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Color;
using Engine::Json;
using Engine::Vec2;
namespace Palette = Engine::Palette;

// Paints the signs and frames of the minimap, builds a template for each kind of icon out of them,
// and puts the map with its zoom button into three scenes. PackMinimap leads: PackSigns stores the
// pictures, then PackIcons stores the templates and returns a list that becomes a field of the
// Game::Minimap component. Pictures and templates meet by name alone, through AssetOf, so a name
// changed in one place must be changed in the others. Connect works on a finished tree, before
// that tree is handed to the packer.
constexpr const char* MinimapBundle = "ingameui/minimap";
/// The size of the map on the screen, and that of the picture on which its icons are placed.
constexpr float ScreenSize = 300, MapSize = 853;

// Ink makes the dark edges and the map's frame, Night the middle of the portrait rings. Own marks
// both the player's ring and the alert sign.
constexpr Color Ink = Palette::FromHex(0x120D1F), Night = Palette::FromHex(0x2B3358), Own = Palette::FromHex(0xFFD36A),
                Ally = Palette::FromHex(0x5CB0FF), Enemy = Palette::FromHex(0xFF4B3E),
                Boss = Palette::FromHex(0xC65BD8), Camp = Palette::FromHex(0xE8C46A);

// Gives the "bundle:name" form, so "Camp" becomes "ingameui/minimap:Camp". The name has to be the
// one under which the picture or template was added.
std::string AssetOf(const std::string& name) { return std::string(MinimapBundle) + ":" + name; }

// ---- Pictures ----

/// A smaller picture in the middle of another one.
Engine::Picture Put(Engine::Picture below, const Engine::Picture& above) {
    // The small picture is first set into an empty one of the outer size, so that Cover gets two
    // pictures of equal size.
    Engine::Picture placed = Draw({}, below.width, below.height);
    // The gap comes from the widths but also serves the rows, so both pictures must be square, and
    // the upper one no larger than the lower. A negative gap would write outside the pixels.
    const int gap = (below.width - above.width) / 2;
    for (int y = 0; y < above.height; ++y) {
        const auto from = above.pixels.begin() + y * above.width * 4;
        // A pixel has four bytes. With 52 inside 64 the gap is 6, so the first row lands at (6 *
        // 64 + 6) * 4 = byte 1560.
        std::copy(from, from + above.width * 4, placed.pixels.begin() + ((y + gap) * below.width + gap) * 4);
    }
    return Cover(std::move(below), placed);
}

/// One shape in a thick dark edge.
Engine::Picture Outlined(Shape shape, const Color& color, const std::string& sign = "", int side = 64) {
    // Leaves 3/32 of the side as edge all round: 64 gives 52 and an edge of 6 pixels, 96 gives 78
    // and an edge of 9.
    const int inner = side * 13 / 16;
    return Put(Draw({{shape, Ink}}, side, side), Draw({{shape, color, sign, Palette::Text}}, inner, inner));
}

/// The ring around a hero's portrait, in the colour of his side.
Engine::Picture Frame(Shape shape, const Color& color, int side) {
    const auto part = [&](int sixteenths, const Color& filling) {
        // Halving first and doubling last keeps the size even, so an even side leaves the same gap
        // on both sides. For 144, 15 sixteenths give 2160 / 32 = 67, hence 134, and 11 give 98.
        const int size = side * sixteenths / 32 * 2;
        return Draw({{shape, filling}}, size, size);
    };
    // The layers go from the largest to the smallest, as each covers the middle of the one before.
    // At 144 this leaves 5 pixels of ink, then 18 of the side's colour, around the dark middle.
    return Put(Put(part(16, Ink), part(15, color)), part(11, Night));
}

void PackSigns(Packer& out) {
    // A row without a last number keeps the side of 64. The three signs of 96 are those that
    // MakePing shows, and their colours are repeated in MakeMap, so change both together.
    const struct {
        const char* name;
        Shape shape;
        Color color;
        const char* sign;
        int side = 64;
    } Signs[] = {{"AllyMinion", Shape::Disc, Ally, ""},
                 {"EnemyMinion", Shape::Diamond, Enemy, ""},
                 {"AllyBuilding", Shape::Disc, Ally, "♜"},
                 {"EnemyBuilding", Shape::Diamond, Enemy, "♜"},
                 {"AllyAncient", Shape::Disc, Ally, "♛"},
                 {"EnemyAncient", Shape::Diamond, Enemy, "♛"},
                 {"Empty", Shape::Disc, Palette::Off, ""},
                 {"EmptyEnemy", Shape::Diamond, Palette::Off, ""},
                 {"Camp", Shape::Diamond, Camp, ""},
                 {"Raksasa", Shape::Disc, Boss, "☠"},
                 {"Yaksa", Shape::Disc, Palette::FromHex(0x2FA58C), "☠"},
                 {"AllyArrow", Shape::Diamond, Ally, "↑"},
                 {"EnemyArrow", Shape::Diamond, Enemy, "↑"},
                 {"Attack", Shape::Diamond, Enemy, "⚔", 96},
                 {"Alert", Shape::Disc, Own, "⚑", 96},
                 {"Danger", Shape::Shield, Palette::FromHex(0xFF8A2E), "!", 96}};
    for (const auto& [name, shape, color, sign, side] : Signs) {
        out.AddPicture(MinimapBundle, name, Outlined(shape, color, sign, side));
    }
    out.AddPicture(MinimapBundle, "PlayerFrame", Frame(Shape::Disc, Own, 144));
    out.AddPicture(MinimapBundle, "AllyFrame", Frame(Shape::Disc, Ally, 112));
    out.AddPicture(MinimapBundle, "EnemyFrame", Frame(Shape::Diamond, Enemy, 152));
    // The ray for skills that fly far. It fades with the distance.
    constexpr int Width = 32, Length = 256;
    // The opacity climbs from nothing to full over 4 pixels at either long side, and grows along y
    // up to 0.8. At x = 2 and y = 128 it is 0.8 * 0.5 * 0.5 = 0.2.
    out.AddPicture(MinimapBundle, "Ray", Engine::PaintPicture(Width, Length, [](Vec2 pixel) {
                       const float edge = std::min(std::min(pixel.x, Width - pixel.x) / 4, 1.0f);
                       return Color{1, 1, 1, 0.8f * edge * pixel.y / Length};
                   }));
}

// ---- Icons ----

/// A picture that lets touches through to what lies below it.
Json Sign(const Json& widget, const std::string& asset, Json fields = {}) {
    // Fields that the caller brings, such as the fill method of a building, stay beside the two
    // set here.
    return With(widget, "Image", fields.Set("sprite", AssetOf(asset)).Set("takesTouches", false));
}

// The root has no size and carries the component with the three frames to choose from. What is
// seen are its children: the ray, the ring and the portrait.
Json MakeHero() {
    const Json fields = Json()
                            .Set("player", AssetOf("PlayerFrame"))
                            .Set("ally", AssetOf("AllyFrame"))
                            .Set("enemy", AssetOf("EnemyFrame"));
    // The ray is held at the middle of its lower edge, so it starts at the hero's place and turns
    // about it. Held at its centre, it would stick out behind him as well.
    Json ray = Sign(About(Widget("skillShapeImage", Middle, {0, 0}, {60, 520}), {0.5f, 0}), "Ray");
    // The ray starts hidden. The portrait's 76 fits the dark middle of the ring: in the ally frame
    // that is 76 of 112 pixels, which at a size of 116 makes about 79.
    return Holding(With(Widget("KsatriyaMapIcon", Middle, {0, 0}, {0, 0}), "Game::KsatriyaMapIcon", fields),
                   {ray.Set("active", false), Sign(Widget("borderIconImage", Middle, {0, 0}, {116, 116}), "AllyFrame"),
                    Sign(Widget("ksatriyaImage", Middle, {0, 2}, {76, 76}), "AllyFrame")});
}

// Image and component sit on the same object here, unlike the icons with children. The template
// starts with the ally's sign and carries the enemy's as a field.
Json MakeUnit(const char* name, float size) {
    const Json fields =
        Json().Set("iconImage", "").Set("allyMinion", AssetOf("AllyMinion")).Set("enemyMinion", AssetOf("EnemyMinion"));
    return With(Sign(Widget(name, Middle, {0, 0}, {size, size}), "AllyMinion"), "Game::UnitMapIcon", fields);
}

/// A building's icon, filled from below as far as its hit points go.
Json MakeBuilding(const char* name, const std::string& kind, float size) {
    // The kind completes the picture names, so "Building" leads to AllyBuilding and EnemyBuilding.
    // PackSigns must have both for a new kind.
    const Json fields = Json()
                            .Set("allyFill", AssetOf("Ally" + kind))
                            .Set("enemyFill", AssetOf("Enemy" + kind))
                            .Set("allyStroke", AssetOf("Empty"))
                            .Set("enemyStroke", AssetOf("EmptyEnemy"));
    const Vec2 whole{size, size};
    // The grey picture comes first and has the same size as the coloured one, so it shows where
    // the fill has sunk: at half the hit points, in the upper half.
    return Holding(
        With(Widget(name, Middle, {0, 0}, whole), "Game::BuildingMapIcon", fields),
        {Sign(Widget("iconImageStroke", Middle, {0, 0}, whole), "Empty"),
         Sign(Widget("iconImageFill", Middle, {0, 0}, whole), "Ally" + kind, Json().Set("fillMethod", "Vertical"))});
}

Json MakeCamp(const char* name, const char* sign, float size, bool isBoss) {
    const Json icon = With(Widget(name, Middle, {0, 0}, {size, size}), "Game::CampMapIcon");
    const Json image = Sign(Widget("iconImage", Middle, {0, 0}, {size, size}), sign);
    if (!isBoss) return Holding(icon, {image});
    // Bosses alone get the countdown. Its box of 140 by 80 is larger than their icon of 76, to
    // hold figures of size 64, which the map's scale brings down to about 22 on the screen.
    return Holding(icon, {image, Words(Widget("spawnCountdownText", Middle, {0, 0}, {140, 80}), 64)});
}

Json MakeArrow() {
    const Json fields =
        Json().Set("iconImage", "").Set("allySkill", AssetOf("AllyArrow")).Set("enemySkill", AssetOf("EnemyArrow"));
    return With(Sign(Widget("SKI00303MapIcon", Middle, {0, 0}, {80, 80}), "AllyArrow"), "Game::SKI00303MapIcon",
                fields);
}

/// Returns the list of icons, for the minimap's field.
Json PackIcons(Packer& out) {
    Json list;
    const auto pack = [&](const char* type, Json icon) {
        // Connect changes the icon in place, so it has to run before the template is stored.
        Connect(icon);
        // The name is read back from the icon, so the template and the list entry that points to
        // it cannot differ.
        const std::string name = icon["name"].ToText();
        out.AddTemplate(MinimapBundle, name, icon);
        list.Add(Json().Set("type", type).Set("icon", AssetOf(name)));
    };
    pack("Ksatriya", MakeHero());
    pack("Minion", MakeUnit("MinionMapIcon", 28));
    pack("SummonedUnit", MakeUnit("SummonedUnitMapIcon", 40));
    // Ancient and MegaAncient share their pictures and differ in size alone.
    pack("Tower", MakeBuilding("TowerMapIcon", "Building", 72));
    pack("Ancient", MakeBuilding("AncientMapIcon", "Ancient", 110));
    pack("MegaAncient", MakeBuilding("MegaAncientMapIcon", "Ancient", 130));
    pack("CreepCamp", MakeCamp("CreepMapIcon", "Camp", 34, false));
    pack("RaksasaCamp", MakeCamp("RaksasaMapIcon", "Raksasa", 76, true));
    pack("YaksaCamp", MakeCamp("YaksaMapIcon", "Yaksa", 76, true));
    pack("Skill", MakeArrow());
    return list;
}

// ---- The map ----

Json MakePing(const char* name, const char* sign, const Color& color) {
    // Both colour fields get the same value, so a ping has one colour. It is set not to play by
    // itself, as it must wait for a ping.
    const Json fields = Json()
                            .Set("sign", AssetOf(sign))
                            .Set("startColor", ToJson(color))
                            .Set("otherStartColor", ToJson(color))
                            .Set("duration", 2.4f)
                            .Set("lifetime", 0.1f)
                            .Set("playsByItself", false);
    return With(Widget(name, Middle, {0, 0}, {0, 0}), "Game::MapPing", fields);
}

Json MakeMap() {
    constexpr Vec2 Whole{MapSize, MapSize}, None{0, 0};
    const Json picture =
        With(Widget("mapImage", Middle, None, Whole), "Image", Json().Set("sprite", AssetOf("MOD001")));
    const Json pointer = Pictured(Widget("minimapDragPointer", Middle, None, {110, 110}), "Disc");
    Json map = Widget("minimapRect", Middle, None, Whole);
    Json place = map["rect"];
    const float scale = ScreenSize / MapSize;
    // The rect is extended and put back, since a new one would lose the size and place from
    // Widget. The scale is 300 / 853, about 0.35, so a minion's icon of 28 takes about 10 on the
    // screen.
    map.Set("rect", place.Set("scale", Json().Add(scale).Add(scale).Add(1)));
    // The three controls are components of the map object itself, so they share its area. With
    // returns the widened object, hence the assignment in each round.
    for (const char* control : {"MinimapPingControl", "MinimapSkillControl", "MinimapCameraControl"}) {
        map = With(map, (std::string("Game::") + control).c_str(), Json().Set("minimap", ""));
    }
    // The order is that of the layers: the picture lies lowest, then buildings, minions and other
    // icons, then the pings, with the drag pointer on top. The empty parents keep icons that are
    // added later in their layer.
    return Holding(map, {picture, Widget("buildingIconParent", Middle, None, None),
                         Widget("minionIconParent", Middle, None, None), Widget("mapIconParent", Middle, None, None),
                         MakePing("onPingAttackVFX", "Attack", Enemy), MakePing("onPingAlertVFX", "Alert", Own),
                         MakePing("onPingDangerVFX", "Danger", Palette::FromHex(0xFF8A2E)), pointer});
}

/// The button beside the lower end of the map that enlarges it.
Json MakeZoomButton() {
    const Json icon = Pictured(Widget("zoomIcon", Middle, {0, 0}, {38, 38}), "Larger", Palette::Text);
    const Json delay = Filled(Widget("zoomInDelay", Middle, {0, 0}, {62, 62}), "Round", Palette::Shade, "Radial", 1);
    // The holder is a point at the map's lower right corner. From there the button reaches from 10
    // to 78 to the right and from 0 to 68 upwards, so it stands clear of the map and level with
    // its lower edge.
    return Holding(Widget("settingObject", LowerRight, {0, 0}, {0, 0}),
                   {Holding(With(Pictured(Widget("zoomMapButton", Middle, {44, 34}, {68, 68}), "Disc", {}, true),
                                 "Foundation::Button"),
                            {icon, delay})});
}

void PackMinimap(Packer& out) {
    PackSigns(out);
    // PackIcons does two things here: it stores the templates in the packer and gives the list for
    // this field.
    const Json fields = Json()
                            .Set("iconTemplates", PackIcons(out))
                            .Set("zoomInMap", PictureOf("Larger"))
                            .Set("zoomOutMap", PictureOf("Smaller"));
    // Eight more than the map makes an edge of 4 on each side. The frame is the first child, so
    // the map lies over it.
    const Json frame = With(Widget("Frame", Middle, {0, 0}, {ScreenSize + 8, ScreenSize + 8}), "Image",
                            Json().Set("color", ToJson(Ink)).Set("takesTouches", false));
    // Held by its upper left corner, the map keeps its distance of 16 from the screen's edges even
    // if its size changes.
    const Json map = Holding(About(Widget("mapObject", UpperLeft, {16, -16}, {ScreenSize, ScreenSize}), UpperLeft),
                             {frame, MakeMap(), MakeZoomButton()});
    Json root = Holding(With(With(Json().Set("name", "Minimap"), "Canvas"), "Game::Minimap", fields), {map});
    // This waits until the root holds the map and the button, and comes before the scenes receive
    // it.
    Connect(root);
    for (const char* scene : {"scene/ui", "scene/uispectate", "scene/uireferee"}) {
        out.AddScene(scene, Json().Set("roots", Json().Add(root)));
    }
}
CONTENT(PackMinimap);

}  // namespace
}  // namespace Content

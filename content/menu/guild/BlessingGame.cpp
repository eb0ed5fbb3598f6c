// The board of the blessing's game: a cannon below the night sky, templates for what floats above it, and the boards
// that the back end chooses from.
#include "content/Packer.h"
#include "content/battle/Widgets.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "foundation/CanvasOrder.h"

namespace Content {

namespace {

using Engine::Json, Engine::Vec2;
namespace Palette = Engine::Palette;

// Builds the blessing's game as data: templates for prizes and rocks, three boards that say where
// they lie, and a canvas with the machine, the countdown and the retry popup. Small helpers each
// take a widget's Json and give it back with something added, so they are nested from the inside
// out; the finished tree goes through Connect and then to the Packer. Names tie the parts
// together: boards use the names of the templates, and some components find others by a path of
// widget names, so a renamed widget must be followed through those strings.
constexpr const char* GameBundle = "menu/guildblessingminigame";

// Gives the form bundle:asset, as in menu/guildblessingminigame:Claw.
std::string Own(const std::string& asset) { return std::string(GameBundle) + ":" + asset; }
// Touches go through by default, so a picture laid over a button does not take them; what should
// catch them passes true.
Json Show(const Json& widget, const std::string& asset, const Engine::Color& color = {}, bool takesTouches = false) {
    return With(widget, "Image",
                Json().Set("sprite", Own(asset)).Set("color", ToJson(color)).Set("takesTouches", takesTouches));
}
// The anchors lie in opposite corners and the size adds nothing to them, so the widget fills its
// parent whatever the screen.
Json Stretched(const char* name) {
    const Json rect = Json()
                          .Set("anchorMin", ToJson(Vec2{0, 0}))
                          .Set("anchorMax", ToJson(Vec2{1, 1}))
                          .Set("size", ToJson(Vec2{0, 0}));
    return Json().Set("name", name).Set("rect", rect);
}
Json Inactive(Json widget) { return widget.Set("active", false); }
// Keeps the rest of the rect and adds a scale to it; the third axis stays at 1.
Json Scaled(Json widget, float scale) {
    return widget.Set("rect", Json(widget["rect"]).Set("scale", Json().Add(scale).Add(scale).Add(1)));
}
/// What a text shows at first.
Json Say(Json words, const char* text) {
    // Takes the first component to be the text and then makes it the only one. It must therefore
    // come before anything else is added with With, which is why Saying goes around Say and not
    // the other way round.
    Json component = words["components"].Items().front();
    component.Set("fields", Json(component["fields"]).Set("text", text));
    return words.Set("components", Json().Add(component));
}
Json Saying(const Json& words, const char* key) {
    return With(words, "Client::LocalizedText", Json().Set("localizedString", Json().Set("key", key)));
}
/// Sparks that fly up once, each time that they are switched on.
Json Sparks(const Json& widget, const char* color, float speed, float spread) {
    // With a rate of 0 the burst is all there is: 16 sparks at once, gone after half a second.
    return With(widget, "ParticleEffect",
                Json()
                    .Set("duration", 0.1)
                    .Set("rate", 0)
                    .Set("burst", 16)
                    .Set("lifetime", 0.5)
                    .Set("size", 0.28)
                    .Set("startSpeed", speed)
                    .Set("spread", spread)
                    .Set("startColor", color)
                    .Set("otherStartColor", "#ffffff"));
}

// ---- What floats ----

/// Called like the kind of prize that it is.
struct Thing {
    // `name` is the template's name and also the type that its component gets, `picture` the asset
    // that is shown, and `size` a word handed on to the component. Only `side` decides how large
    // it is on the screen.
    const char *name, *picture, *size;
    float side;
};
constexpr Thing Prizes[] = {{"SmallORI", "Coin", "Small", 84},
                            {"MediumORI", "Coins", "Medium", 138},
                            {"LargeORI", "CoinHeap", "Large", 200},
                            {"Lotus", "LotusFlower", "Medium", 136},
                            {"Rune", "RuneStone", "Small", 116}};
constexpr Thing Rocks[] = {
    {"SmallRock", "Rock1", "Small", 96}, {"MediumRock", "Rock2", "Medium", 156}, {"LargeRock", "Rock3", "Large", 220}};

/// What is touched is a little smaller than what is seen.
Json WithCollider(const Json& widget, float side) {
    // The collider is smaller along each side: a SmallORI of 84 is caught within 67.2.
    constexpr float Part = 0.8f;
    return With(widget, "Collider2D", Json().Set("size", ToJson(Vec2{side * Part, side * Part})));
}

// Each thing is a root with collider and behaviour, and a child that holds only the picture.
// Prizes get the FloatEffect on the root, rocks the RotateEffect.
void PackThings(Packer& out) {
    for (const auto& [name, picture, size, side] : Prizes) {
        Json prize = WithCollider(Widget(name, Middle, {0, 0}, {side, side}), side);
        prize = With(prize, "Menu::Guilds::Blessing::Prize", Json().Set("prizeType", name).Set("size", size));
        prize = Holding(With(prize, "Menu::Guilds::Blessing::FloatEffect"),
                        {Show(Widget("child0", Middle, {0, 0}, {side, side}), picture)});
        // Here and below, Connect is called once the tree is complete and before it is handed
        // over.
        Connect(prize);
        out.AddTemplate(GameBundle, name, prize);
    }
    Json looks;
    // Gathered before the rocks are built, since every rock gets all three pictures, whatever its
    // size. Its own one is what the child shows at first.
    for (const Thing& rock : Rocks) looks.Add(Own(rock.picture));
    for (const auto& [name, picture, size, side] : Rocks) {
        Json rock = WithCollider(Widget(name, Middle, {0, 0}, {side, side}), side);
        rock = With(rock, "Menu::Guilds::Blessing::Obstacle",
                    Json().Set("type", name).Set("size", size).Set("sprites", looks));
        rock = Holding(With(rock, "Menu::Guilds::Blessing::RotateEffect"),
                       {Show(Widget("image", Middle, {0, 0}, {side, side}), picture)});
        Connect(rock);
        out.AddTemplate(GameBundle, name, rock);
    }
}
CONTENT(PackThings);

// ---- The boards ----

struct Placed {
    // One of the names in Prizes or Rocks above. It is plain text that nothing here compares with
    // them, so a misspelt one would still be packed.
    const char* name;
    int x, y;
};

void PackBoard(Packer& out, int number, std::initializer_list<Placed> things) {
    Json objects;
    for (const auto& [name, x, y] : things) {
        // The capitals in the keys belong to the stored form: Name and Position have them, x and y
        // do not.
        objects.Add(Json().Set("Name", name).Set("Position", Json().Set("x", x).Set("y", y)));
    }
    // Numbers are filled up to three digits, so board 1 is Preset001.
    out.AddJson("data/guildminigame", Engine::Format("Preset{0:000}", number), Json().Set("Objects", objects));
}

/// Small things lie near, precious ones far away and behind rocks.
void PackBoards(Packer& out) {
    // All three boards hold the same ten prizes, three small, three medium, two large, a lotus and
    // a rune, so none is worth more than another; only the places and the rocks differ. Things
    // keep between -840 and 820 across and -90 and 410 in height, well within the walls in
    // MakeMachine.
    PackBoard(out, 1,
              {{"SmallORI", -270, -70},
               {"SmallORI", 130, -20},
               {"SmallORI", 610, 90},
               {"MediumORI", -570, 80},
               {"MediumORI", 350, 150},
               {"MediumORI", -110, 200},
               {"LargeORI", -790, 330},
               {"LargeORI", 570, 350},
               {"Lotus", 70, 400},
               {"Rune", -430, 390},
               {"SmallRock", -50, -40},
               {"SmallRock", 440, -50},
               {"MediumRock", -340, 190},
               {"MediumRock", 820, 230},
               {"LargeRock", 290, 360}});
    PackBoard(out, 2,
              {{"SmallORI", 0, -50},
               {"SmallORI", -420, -30},
               {"SmallORI", 300, 60},
               {"MediumORI", 520, 60},
               {"MediumORI", -230, 140},
               {"MediumORI", 760, 330},
               {"LargeORI", -600, 370},
               {"LargeORI", 200, 390},
               {"Lotus", -840, 230},
               {"Rune", 480, 400},
               {"SmallRock", 180, -90},
               {"SmallRock", -180, -70},
               {"MediumRock", 60, 170},
               {"MediumRock", 620, 210},
               {"LargeRock", -320, 340},
               {"SmallRock", -620, 130}});
    PackBoard(out, 3,
              {{"SmallORI", 250, -70},
               {"SmallORI", -120, 40},
               {"SmallORI", -560, 60},
               {"MediumORI", 130, 110},
               {"MediumORI", 600, 130},
               {"MediumORI", -390, 220},
               {"LargeORI", 0, 370},
               {"LargeORI", 800, 350},
               {"Lotus", -650, 400},
               {"Rune", 330, 410},
               {"SmallRock", -290, -60},
               {"SmallRock", 60, -80},
               {"MediumRock", 400, 60},
               {"MediumRock", -820, 270},
               {"LargeRock", -240, 400},
               {"SmallRock", 470, 280}});
}
CONTENT(PackBoards);

// ---- The cannon and all around it ----

constexpr Vec2 Pivot{0, -395};
// `Mouth` is measured from the cannon's pivot in units of the screen, `RodRest` in those of the
// rod: -24 there is -1440 on the screen.
constexpr float Mouth = 176, RodScale = 60, RodRest = -24;

/// The rod's own units are `RodScale` times those of the screen: its speeds are in them. What hangs on it has the
/// screen's again.
Json MakeRod() {
    // Makes up for the rod's rest, so that the hook waits 30 before the mouth: 176 + 30 + 1440 =
    // 1646 on the rod, and 1646 - 1440 = 206 from the pivot.
    constexpr float HookPlace = Mouth + 30 - RodRest * RodScale;
    // Leads from the canvas through the widgets down to the mouth. Each step is the name of a
    // widget made here or in MakeMachine and must change with it.
    const std::string mouth = "machine/menuParent/gameMachineRect/rod/parentTransform/cannonMouthTransform";
    // Switched off until it is needed, like the sparks of the hook and of the cannon.
    const Json circle = Inactive(With(Show(Widget("magicCircleVFX", Middle, {0, 0}, {250, 250}), "Circle"),
                                      "Menu::Guilds::Blessing::RotateEffect"));
    const Json hook = Holding(With(Widget("hook", Middle, {0, HookPlace}, {90, 90}), "Menu::Guilds::Blessing::Hook",
                                   Json().Set("cannonMouthTransform", mouth)),
                              {circle, Show(Widget("Claw", Middle, {0, 0}, {90, 90}), "Claw"),
                               Inactive(Sparks(Widget("getItemVFX", Middle, {0, 0}, {10, 10}), "#ffc64a", 3.4f, 180))});
    // Has no length of its own yet, and begins 36 below the hook, which at rest is 170 and so
    // still inside the barrel.
    const Json rope = With(About(Widget("rope", Middle, {0, HookPlace - 36}, {10, 0}), {0.5f, 1}), "Image",
                           Json().Set("color", "#c07a3a").Set("takesTouches", false));
    // Undoes the scale of Track: 60 times 1/60 is 1, so hook and rope are given in units of the
    // screen although the rod moves in its own.
    const Json rod = Holding(Scaled(Widget("rodTransform", Middle, {0, RodRest}, {0, 0}), 1 / RodScale), {rope, hook});
    // Barrel, rod and mouth share this parent at the pivot, so turning it turns them all and the
    // rod still leaves through the mouth.
    const Json turning =
        Holding(Widget("parentTransform", Middle, Pivot, {0, 0}),
                {Holding(Scaled(Widget("Track", Middle, {0, 0}, {0, 0}), RodScale), {rod}),
                 Show(About(Widget("Barrel", Middle, {0, -24}, {128, 224}), {0.5f, 0}), "Barrel"),
                 Widget("cannonMouthTransform", Middle, {0, Mouth}, {0, 0}),
                 Inactive(Sparks(Widget("cannonVFX0", Middle, {0, Mouth}, {10, 10}), "#cfe8ff", 2.6f, 50))});
    return Holding(With(Stretched("rod"), "Menu::Guilds::Blessing::Rod"), {turning});
}

/// Nothing flies on for ever: what misses all comes back from the edge.
Json Wall(const char* name, Vec2 place, Vec2 size) { return With(Widget(name, Middle, place, size), "Collider2D"); }

// Puts together the playing field, the clock, the grid of what was caught and the button. The
// names given here are steps in the paths of MakeRod and of the button's view.
Json MakeMachine() {
    const Json animations = Json::Parse(R"([{"name": "Idle", "length": 2.4}, {"name": "Shoot", "length": 0.4}])");
    const Json minion =
        With(Widget("minion", Middle, {-196, -352}, {170, 170}), "SkeletonGraphic",
             Json().Set("picture", Own("Spirit")).Set("animations", animations).Set("takesTouches", false));
    // The side walls begin at 960 from the middle and the upper one at 540, just outside the board
    // of 1920 by 1080. The upper is 2040 wide and so reaches over both sides, leaving no gap in
    // the corners. Below there is none.
    const Json board = Holding(
        Widget("gameMachineRect", Middle, {0, 0}, {1920, 1080}),
        {Wall("Left", {-990, 0}, {60, 1200}), Wall("Right", {990, 0}, {60, 1200}), Wall("Top", {0, 570}, {2040, 60}),
         Show(Widget("Terrace", Middle, {0, -458}, {640, 240}), "Terrace"), MakeRod(), minion});

    const Json disc = Holding(Pictured(Widget("Disc", LowerRight, {-190, 190}, {250, 250}), "MainDisc"),
                              {Show(Widget("Sign", Middle, {0, 6}, {130, 130}), "Claw")});
    // The view changes the picture of Disc, not of the button itself, and finds it by this path.
    const Json view = Json()
                          .Set("image", "machine/fetchButton/Disc")
                          .Set("normalSprite", PictureOf("MainDisc"))
                          .Set("pressedSprite", PictureOf("Disc"));
    // The button is stretched over the whole machine, so it is not bound to the disc, which only
    // shows its state.
    const Json fetch = Holding(
        With(With(Area(Stretched("fetchButton")), "Foundation::ButtonView", view), "Foundation::Button"), {disc});
    const Json clock = Holding(Pictured(Widget("Clock", LowerLeft, {190, 190}, {200, 200}), "Disc"),
                               {Say(Words(Widget("timerText", Middle, {0, 0}, {180, 110}), 80), "60")});
    // Five cells of 58 with gaps of 6 are 314 wide, and two rows 122 high. The grid's 320 by 130
    // thus has room for ten, as many as a board has prizes.
    const Json grid = Json()
                          .Set("cellSize", ToJson(Vec2{58, 58}))
                          .Set("spacing", ToJson(Vec2{6, 6}))
                          .Set("columns", 5)
                          .Set("alignment", "MiddleLeft");
    const Json caught = With(Widget("caughtGrid", LowerLeft, {474, 180}, {320, 130}), "GridLayout", grid);
    // objectsParent has the same middle and size as gameMachineRect, so a place means the same
    // point in both.
    return Holding(With(Stretched("machine"), "Menu::Guilds::Blessing::GuildBlessingMiniGameMachine"),
                   {Holding(Stretched("menuParent"), {Widget("objectsParent", Middle, {0, 0}, {1920, 1080}), board}),
                    clock, caught, fetch});
}

// `look` is a sprite made by PackLook. Both buttons share height and size; at -190 and 190 with a
// width of 350 they leave 30 between them.
Json MakeButton(const char* name, const char* look, const char* key, float x, const Engine::Color& color) {
    const Json label = Saying(With(Widget("Label", Middle, {0, 3}, {330, 60}), "Text",
                                   Json()
                                       .Set("fontSize", 34)
                                       .Set("bold", true)
                                       .Set("alignment", "MiddleCenter")
                                       .Set("color", ToJson(color))
                                       .Set("takesTouches", false)),
                              key);
    // The picture behind takes the touches, while the label lets them through.
    return Holding(With(With(Show(Widget(name, Middle, {x, -90}, {350, 100}), look, {}, true), "Foundation::PlainView"),
                        "Foundation::Button"),
                   {label});
}

// The shade lies behind the window and covers everything else. The popup has a Canvas of its own
// and starts switched off.
Json MakeRetryPopup() {
    const Json question =
        Saying(Words(Widget("Question", Middle, {0, 70}, {760, 160}), 34, "MiddleCenter", false), "guild_gameretry");
    const Json shade = With(Stretched("Shade"), "Image", Json().Set("color", ToJson(Palette::Shade)));
    const Json window = Holding(Show(Widget("Window", Middle, {0, 0}, {880, 400}), "Window", {}, true),
                                {question, MakeButton("exitButton", "Button", "guild_gameleave", -190, Palette::Text),
                                 MakeButton("okButton", "MainButton", "guild_gameagain", 190, Palette::OnAccent)});
    return Inactive(Holding(With(With(Stretched("retryPopup"), "Canvas"), "Menu::Guilds::Blessing::MiniGameRetryPopup"),
                            {shade, window}));
}

// Brings a look of the interface into this bundle as a sprite of its own. The picture gets a
// longer name, WindowPicture for Window, to keep the two apart. `look` must be one that FindLook
// knows, as the result is used at once.
void PackLook(Packer& out, const char* asset, const char* look) {
    const Engine::SpriteRef sprite = Engine::FindLook(look);
    const std::string name = std::string(asset) + "Picture";
    out.AddPicture(GameBundle, name, *sprite->picture);
    // The sprite takes in the whole picture; the border is carried over from the look, so that it
    // stretches as it does elsewhere.
    const Json area = Json().Add(0).Add(0).Add(sprite->picture->width).Add(sprite->picture->height);
    out.AddSprite(GameBundle, asset, Json().Set("picture", name).Set("area", area).Set("border", sprite->border));
}

void PackBlessingGame(Packer& out) {
    // Above what stands around the menus, and below a match that was found.
    constexpr int Order = Foundation::CanvasOrder::Mascot + 2;
    // Stops the build if someone moves the orders so close together that this canvas would no
    // longer be below.
    static_assert(Order < Foundation::CanvasOrder::MenuOverOthers);
    // The first pair is written out to give the list its type; the braces after it take theirs
    // from it.
    for (const auto& [asset, look] : {std::pair("Window", "window"), {"Button", "button"}, {"MainButton", "main"}}) {
        PackLook(out, asset, look);
    }
    // All signs share one place and start switched off, so only one of them should be switched on
    // at a time.
    const auto sign = [](const char* name, float size, const char* text = "") {
        return Inactive(Say(Words(Widget(name, Middle, {0, 60}, {1400, 320}), size), text));
    };
    // The digit in a timerImage's name is the number it shows, with 0 for the word at the start.
    // That word and the one for the end come from localized keys, the digits are plain text.
    Json canvas = Holding(
        With(With(Stretched("guildblessingminigamecanvas"), "Canvas", Json().Set("sortingOrder", Order)),
             "Menu::Guilds::Blessing::GuildBlessingMiniGameController"),
        {With(Stretched("background"), "Image", Json().Set("sprite", Own("Sky")).Set("covers", true)), MakeMachine(),
         Saying(sign("timerImage0", 170), "guild_gamego"), sign("timerImage1", 260, "1"), sign("timerImage2", 260, "2"),
         sign("timerImage3", 260, "3"), Saying(sign("timesUpImage", 150), "guild_gametimeup"), MakeRetryPopup()});
    Connect(canvas);
    out.AddTemplate(GameBundle, "guildblessingminigamecanvas", canvas);
    out.AddDependency(GameBundle, "ingameui/controls");
}
CONTENT(PackBlessingGame);

}  // namespace
}  // namespace Content

// Sheets of all that the battle is drawn from: heroes and their movements, creatures and things, effects; and the map.
#include "app/pictures/FigureSheet.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/render/Camera.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/ResourceManager.h"

namespace {

using namespace Engine;
using namespace Client;

// The bearing follows from the number, which counts from 1: six bearings repeat, so heroes 1, 7
// and 13 share the first one and hero 6 has the last, with value 5. A number of 0 would give the
// value -1.
Design Hero(int number) { return {"hero", number, Bearing((number - 1) % 6)}; }

// Draws two tables on one sheet. On the left each row is a bearing and each column a moment of a
// movement; on the right stand heroes 1 to 30 with their numbers. The columns give a pixel, a
// movement, the time in it and a yaw.
Task<> ShowFigures() {
    using enum Movement;
    FigureSheet sheet(36, {1280, 720});
    constexpr struct {
        float x;
        Movement movement;
        float time, yaw;
    } Columns[] = {{50, Stand, 0, 165},    {131, Stand, 0, 22},       {215, Walk, 0.1f, 135},
                   {297, Walk, 0.6f, 135}, {376, Strike, 0.35f, 135}, {462, Strike, 0.5f, 165},
                   {540, Cast, 0.5f, 165}, {622, Hurt, 0, 165},       {704, Fall, 1, 180}};
    for (int row = 0; row < 6; ++row) {
        // Row 0 shows hero 13 in place of hero 1. Both have bearing 0, so the rows still go
        // through the six bearings in order, with heroes 2 to 6 below.
        const Design design = Hero(row == 0 ? 13 : row + 1);
        for (const auto& [x, movement, time, yaw] : Columns) {
            sheet.AddFigure({x, 127 + 113 * static_cast<float>(row)}, yaw, design).Hold(movement, time);
        }
        sheet.AddLabel({48, 137 + 113 * static_cast<float>(row)}, std::string(NameOf(design.bearing)));
    }
    for (int i = 0; i < 30; ++i) {
        // Six to a row, 85 pixels apart, with rows 138 pixels apart. The division is meant to drop
        // the remainder: i = 7 is column 1 of row 1, at pixel (896, 268).
        const float x = 811 + 85 * static_cast<float>(i % 6), y = 130 + 138 * static_cast<float>(i / 6);
        // Sides change from row to row: rows 0, 2 and 4 are allies, rows 1 and 3 enemies.
        sheet.AddFigure({x, y}, 165, Hero(i + 1), i / 6 % 2 == 0 ? Side::Ally : Side::Enemy);
        sheet.AddLabel({x, y + 11}, std::to_string(i + 1));
    }
    co_await TakePicture("battle, heroes");
}
ENGINE_PICTURES(61, ShowFigures);

/// Heroes as menus show them.
Task<> ShowDisplays() {
    // There is no `FigureSheet` here to set the size of the screen, so it is set by hand before
    // the canvas is made.
    App::Current().SetScreenSize(1280, 720);
    SceneObject& made = SceneObject::CreateTemplate("canvas", true);
    made.Add<Canvas>();
    const Ref<SceneObject> canvas = Instantiate(Ref<SceneObject>(&made));
    for (int i = 0; i < 5; ++i) {
        SceneObject& object = SceneObject::Create("hero", canvas.Get());
        // These are canvas units, not pixels of a sheet. The five heroes stand 370 apart from -740
        // to 740, so the third is in the middle.
        object.GetRect()->SetAnchoredPosition({-740 + 370 * static_cast<float>(i), -230});
        object.GetTransform().SetLocalScale(2);
        // The yaw goes from 160 to 200 in steps of 10, so the row fans out evenly around 180,
        // which the middle hero has.
        object.GetTransform().SetLocalEuler({0, 160 + 10 * static_cast<float>(i), 0});
        // Heroes 6 to 10 have the bearings 5, 0, 1, 2 and 3, so no two on display share one.
        object.Add<Figure>().SetDesign(Hero(6 + i));
    }
    co_await TakePicture("heroes on display");
}
ENGINE_PICTURES(61, ShowDisplays);

Task<> ShowThings() {
    FigureSheet sheet(45, {1280, 720});
    // Places a figure at yaw 165 and, unless `label` is null, its words 45 pixels below. It
    // returns the figure so that the caller can turn it or change its condition afterwards.
    const auto add = [&](float x, float y, const char* body, const char* label, Side side = Side::Ally,
                         Bearing bearing = Bearing::Tank) -> Figure& {
        if (label) sheet.AddLabel({x, y + 45}, label);
        return sheet.AddFigure({x, y}, 165, {.body = body, .bearing = bearing}, side);
    };
    float x = 48;
    for (const Side side : {Side::Ally, Side::Enemy}) {
        for (const char* body : {"swordsman", "wizard", "ram"}) {
            // One side is a `string_view` so that the letters are compared; two `const char*`
            // would only compare addresses.
            const Bearing bearing = body == std::string_view("wizard") ? Bearing::Mage : Bearing::Fighter;
            add(x, 92, body, nullptr, side, bearing);
            // The second of each pair is the same body from another angle: this replaces the yaw
            // of 165 that `add` has given it.
            add(x + 72, 92, body, nullptr, side, bearing).GetTransform().SetEuler({0, 22, 0});
            x += 144;
        }
    }
    x = 80;
    for (const char* body : {"beast", "bird", "small beast", "fire golem", "ice golem", "ogre", "spirit"}) {
        // The two widest bodies stand 115 pixels from their second view, the others 82. A narrow
        // pair then takes 2 * 82 - 6 = 158 pixels, so the ogre starts at 80 + 5 * 158 = 870 and
        // the spirit at 1100, with its second view at 1215, still inside the 1280.
        const float apart = body == std::string_view("ogre") || body == std::string_view("spirit") ? 115 : 82;
        add(x, 262, body, nullptr, Side::Nobody);
        add(x + apart, 262, body, nullptr, Side::Nobody).GetTransform().SetEuler({0, 112, 0});
        // One label serves both views, so it is centred between them and `add` gets none.
        sheet.AddLabel({x + apart / 2, 284}, body);
        x += 2 * apart - (apart > 100 ? 0 : 6);
    }
    add(75, 460, "tower", "tower");
    add(215, 460, "tower", "enemy's tower", Side::Enemy);
    add(355, 460, "tower", "damaged", Side::Enemy).SetCondition(Condition::Damaged);
    add(500, 460, "tower", "fallen", Side::Enemy).SetCondition(Condition::Fallen);
    add(688, 460, "heart", "heart of the base");
    add(914, 460, "heart", "damaged", Side::Enemy).SetCondition(Condition::Damaged);
    add(1105, 460, "fountain", "fountain");
    add(1224, 460, "ward", "ward");
    x = 69;
    for (const char* body :
         {"tree", "palm", "shrub", "grass", "temple", "rune", "tuft", "flowers", "stones", "giant"}) {
        // The label is placed by hand because `add` would put it at 675 + 45 = 720, on the lower
        // edge of the picture.
        sheet.AddLabel({x, 705}, body);
        add(x, 675, body, nullptr);
        x += 122;
    }
    co_await TakePicture("battle, things");
}
ENGINE_PICTURES(62, ShowThings);

// An effect starts when it is added, so the waits below decide how old each one is in the picture.
// What goes in first is about 0.72 seconds old, the cast and the heal 0.42, the bursts 0.24, most
// hits 0.14 and the steel hit on the left 0.04. A changed wait also ages everything added before
// it.
Task<> ShowEffects() {
    FigureSheet sheet(45, {1280, 720});
    // Lengths and widths are in units of the ground, at 45 pixels each: 2.5 units reach about 112
    // pixels to the right.
    const Zone line{.kind = ZoneKind::Line, .length = 2.5f, .width = 0.7f},
        cone{.kind = ZoneKind::Cone, .length = 2.5f, .angle = 56}, circle{.length = 1.45f}, small{.length = 0.93f};
    const auto label = [&](float x, float y, const char* words) { sheet.AddLabel({x, y}, words); };
    sheet.AddEffect({91, 80}, "aim", Side::Ally, circle);
    sheet.AddEffect({217, 78}, "aim", Side::Ally, line);
    sheet.AddEffect({405, 78}, "aim", Side::Ally, cone);
    // The circle has its words right below it, but line and cone begin at their pixel and reach to
    // the right, so their words stand about half a length further: 217 + 56 is close to 274. The
    // first pair names its type, and the others take it over.
    for (const auto& [x, words] : {std::pair{91.0f, "aim: circle"}, {274.0f, "aim: line"}, {457.0f, "aim: cone"}})
        label(x, 135, words);
    sheet.AddEffect({593, 78}, "wait", Side::Ally, small, 5);
    sheet.AddEffect({685, 78}, "wait", Side::Enemy, small, 5);
    label(640, 135, "wait");
    sheet.AddEffect({776, 78}, "area wild", Side::Ally, small);
    sheet.AddEffect({868, 78}, "area wild", Side::Enemy, small);
    label(822, 135, "area");
    sheet.AddEffect({1155, 100}, "bolt water");
    sheet.AddEffect({1248, 100}, "bolt fire", Side::Enemy);
    label(1188, 135, "bolt");
    label(1005, 135, "burst");

    // Shows an effect on a hero: both get the same pixel, and the hero is held half a second into
    // the movement. The hero is on nobody's side while the effect has an ally's.
    const auto at = [&](float x, float y, int hero, const char* looks, Movement movement = Movement::Stand) {
        sheet.AddFigure({x, y}, 165, Hero(hero), Side::Nobody).Hold(movement, 0.5f);
        sheet.AddEffect({x, y}, looks, Side::Ally, {.length = 1.25f}, 1);
    };
    // The beam is 2.7 * 45, about 122 pixels long, and starts at 212, so its middle lies near its
    // label at 278.
    sheet.AddEffect({212, 320}, "beam storm", Side::Ally, {.length = 2.7f});
    sheet.AddFigure({668, 305}, 90, Hero(5), Side::Nobody).Hold(Movement::Strike, 0.5f);
    sheet.AddEffect({660, 305}, "dash dark");
    at(822, 305, 13, "aura light");
    at(1188, 305, 13, "shield");
    at(91, 498, 4, "better");
    at(274, 498, 13, "worse");
    at(457, 498, 4, "stun", Movement::Hurt);
    at(640, 498, 13, "slow");
    at(822, 498, 4, "root");
    at(1005, 498, 13, "silence");
    at(1188, 498, 4, "burn");
    float x = 95;
    // `exchange` hands over the old x and moves x on, so the words stand at 95, 278, 461 and so
    // on. Those for cast and heal are written now although their figures come only after the first
    // wait.
    for (const char* words : {"hit", "beam", "cast", "dash", "aura", "heal", "shield"})
        label(std::exchange(x, x + 183), 365, words);
    x = 91;
    for (const char* words : {"better", "worse", "stun", "slow", "root", "silence", "burn"})
        label(std::exchange(x, x + 183), 558, words);
    const char* elements[] = {"fire", "water", "wild", "earth", "light", "dark", "storm", "steel"};
    x = 80;
    for (const char* element : elements) {
        // The bolt is 20 pixels left of its word; the right side is kept free for the hit of the
        // same element, which is added later.
        sheet.AddEffect({x - 20, 670}, fmt::format("bolt {}", element));
        label(std::exchange(x, x + 160), 699, element);
    }
    // From here on come the short effects, the longer ones first. Added at the start, they would
    // be much further along when the picture is taken.
    co_await GameSeconds(0.3);
    at(457, 305, 3, "cast light", Movement::Cast);
    at(1005, 305, 4, "heal");
    co_await GameSeconds(0.18);
    sheet.AddEffect({960, 88}, "burst water", Side::Ally, {.length = 0.9f});
    sheet.AddEffect({1052, 88}, "burst water", Side::Enemy, {.length = 0.9f});
    co_await GameSeconds(0.1);
    sheet.AddEffect({48, 300}, "hit fire");
    x = 80;
    // Goes through the same columns as the bolts, so x had to be set back to 80. Fire has its bolt
    // at 60, its word at 80 and its hit at 112.
    for (const char* element : elements)
        sheet.AddEffect({std::exchange(x, x + 160) + 32, 670}, fmt::format("hit {}", element));
    co_await GameSeconds(0.1);
    // A second hit beside the fire one, 0.1 seconds younger, so that the label between them covers
    // two stages of a hit.
    sheet.AddEffect({140, 300}, "hit steel");
    co_await GameSeconds(0.04);
    co_await TakePicture("battle, effects");
}
ENGINE_PICTURES(63, ShowEffects);

Task<> ShowMap() {
    App::Current().SetScreenSize(1280, 720);
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/mod001");
    auto& camera = SceneObject::Create("camera").Add<Camera>();
    camera.SetFieldOfView(50);
    SceneObject& made = SceneObject::CreateTemplate("minimap", true);
    made.Add<Canvas>();
    SceneObject& map = SceneObject::Create("map", Instantiate(Ref<SceneObject>(&made)).Get());
    map.GetRect()->SetSizeDelta({450, 450});
    map.GetRect()->SetAnchoredPosition({-725, 305});
    map.Add<Image>().SetSprite(
        Foundation::ResourceManager::Load<Sprite>(Foundation::AssetSource::AssetBundle, "ingameui/minimap", "MOD001"));
    // Puts the camera 14 units up and 14 back from the place. At a pitch of 45 degrees that brings
    // the place to the middle of the picture: for (-42, -40) the camera is above (-42, -54).
    // Turned, it stands on the other side and looks back.
    const auto look = [&](Vec2 place, bool isTurned = false) {
        camera.GetTransform().SetPosition(FromGround(place + Vec2{0, isTurned ? 14.0f : -14.0f}, 14));
        camera.GetTransform().SetEuler({45, isTurned ? 180.0f : 0.0f, 0});
    };
    for (const auto& [place, name] :
         {std::pair{Vec2{-2, 2}, "river"}, {Vec2{-42, -40}, "base"}, {Vec2{-31, -3}, "camps"}}) {
        look(place);
        co_await TakePicture(fmt::format("battle, map, {}", name));
    }
    // The river's place with both signs changed, seen from the opposite side, to compare the two
    // halves of the map.
    look({2, -2}, true);
    co_await TakePicture("battle, map, the other side");
    // This scene is added to the one already loaded, so the pictures by day have to come first.
    // The camera must outlast the loading, as `look` still refers to it.
    co_await Foundation::ResourceManager::LoadSceneAdditive(Foundation::AssetSource::AssetBundle, "scene/mod001_01")
        .scene;
    look({-2, 2});
    co_await TakePicture("battle, map, by night");
}
ENGINE_PICTURES(64, ShowMap);

/// The middle of a fight at a ford, with all kinds of effects at once.
Task<> ShowFordFight() {
    App::Current().SetScreenSize(1280, 720);
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/mod001");
    auto& camera = SceneObject::Create("camera").Add<Camera>();
    camera.SetFieldOfView(50);
    // The same height and distance as `look` uses in `ShowMap`, so the origin is in the middle of
    // the picture.
    camera.GetTransform().SetPosition({0, 14, -14});
    camera.GetTransform().SetEuler({45, 0, 0});

    const auto stand = [](Vec2 place, float yaw, const Design& design, Side side, Movement movement, float time) {
        SceneObject& object = SceneObject::Create("unit");
        object.GetTransform().SetPose({FromGround(place), FromYaw(yaw)});
        Figure& figure = object.Add<Figure>();
        figure.SetDesign(design);
        figure.SetSide(side);
        figure.Hold(movement, time);
    };
    // Looks and side are set before `Play`. The effect is an object of its own and isn't tied to a
    // unit, even where it is shown on one.
    const auto show = [](Vec2 place, float yaw, const char* looks, Side side, const Zone& zone = {}, int hero = 1) {
        SceneObject& object = SceneObject::Create("effect");
        object.GetTransform().SetPose({FromGround(place), FromYaw(yaw)});
        Effect& effect = object.Add<Effect>();
        effect.SetLooks(looks, zone, hero);
        effect.SetSide(side);
        effect.Play();
    };
    using enum Movement;
    using enum Side;
    stand({-1.4f, -0.7f}, 80, Hero(13), Own, Strike, 0.5f);
    stand({0.2f, 1.7f}, 60, Hero(2), Ally, Cast, 0.5f);
    stand({-4.2f, 1.7f}, 100, Hero(10), Ally, Strike, 0.35f);
    stand({-7.3f, 0.7f}, 90, Hero(9), Ally, Cast, 0.5f);
    stand({-5.4f, -1}, 90, Hero(6), Ally, Walk, 0.2f);
    stand({0.3f, -0.8f}, 260, Hero(5), Enemy, Strike, 0.5f);
    stand({3.3f, 2}, 250, Hero(20), Enemy, Hurt, 0);
    stand({4.6f, 4}, 230, Hero(27), Enemy, Cast, 0.5f);
    stand({7, 1.7f}, 240, Hero(4), Enemy, Strike, 0.35f);
    stand({7.3f, 3.6f}, 240, Hero(24), Enemy, Stand, 0);
    for (int i = 0; i < 4; ++i) {
        const float x = static_cast<float>(i);
        // The times differ by 0.3 seconds from one swordsman to the next, so that the four don't
        // walk in step; the wizards are 0.2 apart.
        stand({-8.4f + x, -3.6f - 0.3f * x}, 60, {"swordsman", 0, Bearing::Fighter}, Ally, Walk, 0.3f * x);
        stand({3.2f + 0.7f * x, 5.6f}, 240, {"wizard", 0, Bearing::Mage}, Enemy, Strike, 0.2f * x);
    }
    stand({-9, -5}, 60, {"ram", 0, Bearing::Fighter}, Ally, Walk, 0.2f);
    stand({-14.5f, -8.6f}, 0, {"tower"}, Ally, Stand, 0);
    stand({7.5f, 7}, 0, {"tower"}, Enemy, Stand, 0);

    show({-3, 0.3f}, 0, "wait 2", Enemy, {}, 5);
    // This and the next two repeat the places of heroes 4, 20 and 2 above. Whoever moves a unit
    // must move its effects too, here and after the waits.
    show({7, 1.7f}, 0, "slow", Ally);
    show({3.3f, 2}, 0, "stun", Ally);
    show({0.2f, 1.7f}, 0, "shield", Ally);
    show({-1.5f, 2}, 60, "bolt wild", Ally);
    show({5, 1.4f}, 250, "bolt storm", Enemy);
    show({0.3f, -0.8f}, 260, "dash dark", Enemy);
    co_await GameSeconds(0.3);
    show({-7.3f, 0.7f}, 0, "cast water", Ally);
    show({4.6f, 4}, 0, "cast light", Enemy);
    show({-5.4f, -1}, 0, "heal", Ally);
    co_await GameSeconds(0.2);
    show({3.6f, -1.9f}, 0, "burst 1.6 water", Ally);
    co_await GameSeconds(0.15);
    show({-0.5f, -1}, 0, "hit steel", Ally);
    co_await GameSeconds(0.08);
    // The two pictures show one fight under opposite settings: first without outlines, then with
    // outlines and without shadows. No time is waited for between them, so the effects hardly
    // change.
    PersistentLocalData::SetOutline(false);
    co_await TakePicture("battle, a fight at the ford");
    PersistentLocalData::SetOutline(true);
    PersistentLocalData::SetShadow(false);
    co_await TakePicture("battle, with outlines, without shadows");
}
ENGINE_PICTURES(65, ShowFordFight);

}  // namespace

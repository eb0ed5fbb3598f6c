// The minimap: where its icons stand, whom it shows, and what fingers do to it.
#include "battle/hud/minimap/Minimap.h"

#include <gmock/gmock.h>

#include "battle/hud/minimap/MinimapCameraControl.h"
#include "battle/hud/minimap/MinimapPingControl.h"
#include "battle/hud/minimap/MinimapSkillControl.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

using Engine::Vec2;

// The three signals are written down as text under these words, and Heard() hands over what has
// gathered since it was last called. Tests therefore also call it just to drop what they don't
// care about.
struct Map : Hands {
    explicit Map(int faction = 1) : Hands(faction) {
        Hear(Get<MinimapCameraControl>().Dragged, "look at");
        Hear(Get<MinimapCameraControl>().Ended, "ended");
        Hear(Get<MinimapPingControl>().MapPinged, "ping");
    }
    /// Makes an object at a place of the battle's ground.
    void Make(int id, Vec2 place, const std::string& rest) {
        Tell(fmt::format("object_created {{ object_id: {} position {{ position_x: {} position_y: {} }} {} }}", id,
                         place.x, place.y, rest));
    }
    // Icons are kept by object type, so each type is searched. Icons without a target are skipped,
    // since a pool may hold idle ones; null means that no icon stands for the object.
    const MinimapIcon* Find(int id) const {
        for (const ObjectType type : Engine::ValuesOf<ObjectType>()) {
            for (const MinimapIcon* icon : map.GetIcons(type)) {
                if (icon->GetTarget() && icon->GetTarget()->GetObjectId() == id) return icon;
            }
        }
        return nullptr;
    }
    // An icon can be hidden by its object or by its picture alone, so both have to be on. An
    // object without an icon counts as not shown.
    bool Shows(int id) const {
        const MinimapIcon* icon = Find(id);
        return icon && icon->GetObject().IsActive() && icon->FindBelow<Engine::Image>()->IsEnabled();
    }
    /// The pixel of a place on the map's picture.
    Vec2 At(Vec2 place) const { return RectToScreen(*map.GetObject().Find("mapObject/minimapRect")->GetRect(), place); }

    // Initialized after the Hands base has been built and before the constructor's body, so the
    // battle's screen is there to be asked.
    Minimap& map = Get<Minimap>();
};

constexpr const char* OwnTower = "object_type: 7 tower_id: 1 faction: 1 current_hp: 100";
constexpr const char* TheirTower = "object_type: 7 tower_id: 1 faction: 2 current_hp: 100";

// The map is turned by half a circle for faction 2, which flips both signs. One unit of ground is
// 7.547 units of the map: 10 becomes 75.47 and -20 becomes -150.94.
TEST(MinimapTest, EachSideSeesItsOwnBaseInTheSameCorner) {
    for (const int faction : {1, 2}) {
        Map player(faction);
        const float side = faction == 1 ? 1 : -1;
        player.Make(5, {10, -20}, OwnTower);
        const Vec2 place = player.Find(5)->GetIconPos();
        EXPECT_NEAR(place.x, 75.47f * side, 0.01f);
        EXPECT_NEAR(place.y, -150.94f * side, 0.01f);
        // The way back has to undo the same turn: for either faction the finger on the icon must
        // give the ground's (10, -20) again, not the mirrored place.
        player.touch.Press(player.At(place));
        float x = 0, y = 0;
        // Two numbers read means that the text had the expected form; otherwise x and y would keep
        // their zeros.
        EXPECT_EQ(std::sscanf(player.Heard().c_str(), "look at (%f, %f)", &x, &y), 2);
        EXPECT_NEAR(x, 10, 0.2f) << "a finger on the icon looks at the tower";
        EXPECT_NEAR(y, -20, 0.2f);
        player.touch.Release();
        EXPECT_THAT(player.Heard(), testing::StartsWith("ended"));
    }
}

// An enemy needs an entry in seen_by for the player's faction, here key 1, whereas an own tower is
// shown without one. State 4 hides both kinds.
TEST(MinimapTest, ShowsWhoLivesAndIsSeen) {
    Map player;
    const std::string minion = "object_type: 2 minion_id: 1 faction: 2 current_hp: 9";
    player.Make(5, {3, 0}, minion);
    EXPECT_FALSE(player.Shows(5));
    player.Make(6, {4, 0}, minion + " seen_by { key: 1 value: true }");
    EXPECT_TRUE(player.Shows(6));
    player.Make(7, {5, 0}, OwnTower);
    EXPECT_TRUE(player.Shows(7));
    player.Tell("stateChanged { object_id: 6 new_state: 4 }");
    player.Tell("stateChanged { object_id: 7 new_state: 4 }");
    EXPECT_FALSE(player.Shows(6));
    EXPECT_FALSE(player.Shows(7));
    // Counted while the dead minion's icon still exists, so that the next minion can be seen to
    // reuse it instead of adding another.
    const std::size_t count = player.map.GetIcons(ObjectType::Minion).size();
    player.Make(8, {6, 0}, minion + " seen_by { key: 1 value: true }");
    EXPECT_TRUE(player.Shows(8));
    EXPECT_EQ(player.map.GetIcons(ObjectType::Minion).size(), count) << "the dead one's icon is taken";
    // Removal and creation arrive in one frame, so the icon is given up and taken again without a
    // frame between them.
    player.TellFrame("event { object_removed { object_id: 8 } } event { object_created { object_id: 10 position {} " +
                     minion + " } }");
    EXPECT_EQ(player.map.GetIcons(ObjectType::Minion).size(), count) << "the same view shows another one at once";
    player.Make(9, {7, 0}, OwnTower);
    EXPECT_TRUE(player.Shows(9));
    EXPECT_EQ(player.map.GetIcons(ObjectType::Tower).size(), 1u) << "the ruin's, too";
}

TEST(MinimapTest, ATapOnTheLargeMapCallsTheTeamForWhatLiesThere) {
    Map player;
    player.Make(5, {-20, 0}, OwnTower);
    player.Make(6, {20, 0}, TheirTower);
    player.Make(7, {0, 20}, std::string(TheirTower) + " buffs { buff_id: 3 }");
    // The reach is measured along each axis, not as a circle: an offset of (39, 39) is about 55
    // away and still hits the tower, while (42, 0) misses it and only gathers the team.
    const float reach = 40;
    const Vec2 own = player.Find(5)->GetIconPos(), theirs = player.Find(6)->GetIconPos(),
               safe = player.Find(7)->GetIconPos();

    player.touch.Tap(player.At(own));
    EXPECT_THAT(player.Heard(), testing::Not(testing::HasSubstr("ping"))) << "the small map is for looking around";
    const struct {
        Vec2 place;
        const char* kind;
    } taps[] = {{own, "DefendTower"},
                {theirs + Vec2{reach - 1, reach - 1}, "AttackTower"},
                {theirs + Vec2{reach + 2, 0}, "Gather"},
                {safe, ""}};
    // The map is enlarged before each tap, because on the small one a tap only moves the camera.
    for (const auto& [place, kind] : taps) {
        player.map.ZoomMap(true);
        player.touch.Tap(player.At(place));
        EXPECT_THAT(player.Heard(), testing::EndsWith(kind));
    }
    // A finger that travels 60 pixels is a drag. On the large map it neither calls the team nor
    // moves the camera, so nothing at all is heard.
    player.touch.Drag(player.At({0, 0}), {60, 0});
    EXPECT_EQ(player.Heard(), "") << "no tap";

    auto& zoom = *player.map.GetObject().Find("mapObject/settingObject/zoomMapButton");
    // The button is deaf for a moment after a call, which keeps a quick second tap from closing
    // the map. Three seconds later it works again.
    player.touch.Tap(zoom);
    EXPECT_TRUE(player.map.IsZoomInMap()) << "right after a call it keeps its size";
    player.app.Run(3);
    player.touch.Tap(zoom);
    EXPECT_FALSE(player.map.IsZoomInMap());
}

// The drag begins on the small map, and the map grows under the finger. The release must still end
// the drag, or the camera would stay held at the place last looked at.
TEST(MinimapTest, TheCameraIsLetGoAlthoughTheOtherHandEnlargedTheMap) {
    Map player;
    player.touch.Press(player.At({30, 30}));
    player.touch.Move(player.At({90, 90}));
    player.map.ZoomMap(true);
    // Drops the "look at" lines of the drag, so that only the release is judged below.
    player.Heard();
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "ended");
}

TEST(MinimapTest, CallsOfTheTeamCloseTheLargeMap) {
    Map player;
    player.Make(2, {1, 1}, "object_type: 1 original_id: 8 ksatriya_id: 8 faction: 2 current_hp: 9");
    player.map.ZoomMap(true);
    // Object 2 is an enemy and 99 doesn't exist. Neither call may close the map, and the unknown
    // id must not break anything.
    player.Tell("map_pinged { object_id: 2 pos_x: 10 ping_state: 2 }");
    player.Tell("map_pinged { object_id: 99 pos_x: 10 ping_state: 2 }");
    EXPECT_TRUE(player.map.IsZoomInMap()) << "those of the others, and of nobody";
    player.Tell("map_pinged { object_id: 1 pos_x: 10 ping_state: 2 }");
    EXPECT_FALSE(player.map.IsZoomInMap());
    EXPECT_TRUE(player.map.GetObject()
                    .Find("mapObject/minimapRect/onPingAlertVFX")
                    ->Get<Engine::ParticleEffect>()
                    ->IsPlaying());
}

// SelectMinimap takes two callbacks: the first judges a chosen place and returns whether a target
// was found there, the second is told when the choice is given up. The map stays large until one
// of them settles the matter.
TEST(MinimapTest, ATargetIsChosenOnItUntilOneIsFoundOrTheMapIsClosed) {
    for (const int faction : {1, 2}) {
        Map player(faction);
        auto& control = Hands::Get<MinimapSkillControl>();
        int cancelled = 0;
        Vec2 chosen;
        const auto choose = [&] {
            control.SelectMinimap(
                [&](Vec2 place) {
                    chosen = place;
                    // Stands in for a search for targets: the half of the ground with positive x
                    // has somebody, the other half nobody.
                    return place.x > 0;
                },
                [&] { ++cancelled; });
        };
        // Taps are mirrored for faction 2, so both factions choose the same ground: 100 / 7.547 =
        // 13.25.
        const float side = faction == 1 ? 1 : -1;
        choose();
        player.touch.Tap(player.At({-100 * side, 0}));
        EXPECT_TRUE(player.map.IsZoomInMap()) << "nobody there: it waits on";
        player.touch.Tap(player.At({100 * side, 0}));
        EXPECT_NEAR(chosen.x, 13.25f, 0.05f);
        EXPECT_FALSE(player.map.IsZoomInMap());
        EXPECT_EQ(cancelled, 0);
        // Two choices are begun and the map is closed once. Both count into the same variable, so
        // a total of 1 shows that they don't both report a cancellation.
        choose();
        choose();
        player.map.ZoomMap(false);
        EXPECT_EQ(cancelled, 1) << "the first was replaced, the second one given up";
        EXPECT_THAT(player.Heard(), testing::Not(testing::HasSubstr("ping")));
    }
}

}  // namespace
}  // namespace Game

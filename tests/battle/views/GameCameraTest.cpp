/*
 * Checks where the camera looks as the hero, the minimap, drags and the end of the match compete
 * for it. The tests raise the events of the input controls directly and compare the point on the
 * ground in the middle of the view with the place that should win. Some moves must be done at
 * once, others are given time by LookAfter.
 */
#include "battle/views/world/GameCamera.h"

#include <gmock/gmock.h>

#include "battle/hud/minimap/MinimapCameraControl.h"
#include "battle/input/AttackInput.h"
#include "battle/input/CameraInput.h"
#include "battle/input/MovementJoystick.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using Engine::Vec2;

/// The own hero of a side, at a place.
std::string Hero(int faction, int x, int state = 0) {
    // Player and hero share the faction {0}. Object 9 is an ancient of faction 2 at (42, 42), off
    // the x-axis on which the heroes stand.
    return fmt::format(R"(
        synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: {0} }} }}
        object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: {0} vision: 6
                               state: {2} position {{ position_x: {1} }} }}
        object_network_data {{ object_id: 9 object_type: 9 ancient_id: 1 faction: 2
                               position {{ position_x: 42 position_y: 42 }} }})",
                       faction, x, state);
}

class GameCameraTest : public testing::Test {
protected:
    /// The point that it looks at.
    static Vec2 Look() {
        // Follows the forward ray down to y = 0: from height 10 with ahead.y = -0.5 it takes 20
        // lengths of ahead. The camera must look downwards; at ahead.y = 0 there is no such point.
        const auto& camera = GameCamera::Current()->GetTransform();
        const Engine::Vec3 ahead = camera.GetForward();
        return ToGround(camera.GetPosition() + ahead * (camera.GetPosition().y / -ahead.y));
    }
    template <class Control>
    static Control& Find() {
        // The result is dereferenced unchecked, so a battle with this control must be there
        // already.
        return *Engine::Scenes::FindFirst<Control>();
    }
    Vec2 LookAfter(double seconds) {
        battle.Play(seconds);
        return Look();
    }
    static void ExpectNear(Vec2 a, Vec2 b, const char* why = "") { EXPECT_LT(Distance(a, b), 0.1f) << why; }

    ScriptedBattle battle;
};

TEST_F(GameCameraTest, TheMinimapHoldsItUntilTheHeroActs) {
    battle.Show(Hero(1, 10));
    ExpectNear(LookAfter(2), {10, 0});
    auto& minimap = Find<MinimapCameraControl>();
    minimap.Dragged.Raise({-20, 5});
    ExpectNear(Look(), {-20, 5}, "at once");
    Find<MovementJoystick>().JoystickMoved.Raise(1, 0);
    ExpectNear(LookAfter(1), {-20, 5}, "while the finger is there");
    minimap.Ended.Raise();
    ExpectNear(LookAfter(1), {-20, 5});
    // Lifting the finger didn't bring the camera back. An attack does, and without any time
    // passing.
    Find<AttackInput>().AttackInputStart.Raise(AttackButtonType::Ksatriya);
    ExpectNear(Look(), {10, 0});
}

TEST_F(GameCameraTest, ADragLooksTheWayOfTheFingerFromEitherSide) {
    for (const int faction : {1, 2}) {
        battle.Show("");
        battle.Show(Hero(faction, 0));
        battle.Play(2);
        auto& area = Find<CameraInput>();
        area.Dragged.Raise({0.3f, 0});
        const float way = LookAfter(1).x;
        // The same drag leads to larger x for side 1 and to smaller x for side 2, by more than 3
        // within a second.
        EXPECT_TRUE(faction == 1 ? way > 3 : way < -3) << way;
        area.Ended.Raise();
        ExpectNear(Look(), {0, 0});
    }
}

TEST_F(GameCameraTest, JumpsToAHeroWhoIsBackAndStaysAtAFallenAncient) {
    battle.Show(Hero(1, 40));
    battle.Play(2);
    battle.Show(Hero(1, 40, 4));  // he died while there was no connection
    auto& minimap = Find<MinimapCameraControl>();
    minimap.Dragged.Raise({-20, 5});
    minimap.Ended.Raise();
    // The hero goes from state 4 to 0 by a snapshot, without an event. The camera rests at (-20,
    // 5) and has only 0.06 s to reach him, so it must jump.
    battle.Show(Hero(1, -40));
    ExpectNear(LookAfter(0.06), {-40, 0});
    battle.Tell("death { object_id: 9 source_id: 1 }");
    ExpectNear(LookAfter(3), {42, 42});
    auto& area = Find<CameraInput>();
    // Both ways of taking the camera back are tried, a finished drag and a move of the hero.
    area.Dragged.Raise({0.3f, 0});
    battle.Play(1);
    area.Ended.Raise();
    Find<MovementJoystick>().JoystickMoved.Raise(1, 0);
    ExpectNear(LookAfter(1), {42, 42}, "nothing else matters any more");
}

}  // namespace
}  // namespace Game

// What towers, ancients and fountains show: whom they aim at, and how they fall.
#include <gmock/gmock.h>

#include "battle/views/ViewCapabilities.h"
#include "client/figures/RangeCircle.h"
#include "engine/audio/Sound.h"
#include "engine/render/LineRenderer.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using Client::RangeCircle, Client::RangeLook;
using Engine::SceneObject, Engine::Vec3;
using testing::IsEmpty, testing::SizeIs;

/// The own hero (1) and a friend (2), far from whatever else there is; `building` is number 9 and theirs.
std::string Battlefield(const std::string& building, const std::string& place = "position_x: 30") {
    // `place` goes into the position of the own hero and `building` into the fields of object 9.
    // By default the hero is about 23 from a building at (9, 9), well outside a tower's range.
    // Doubled braces are literal ones for fmt.
    return fmt::format(R"(
        synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: 1 }} }}
        object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6
                               position {{ {} }} }}
        object_network_data {{ object_id: 2 object_type: 2 minion_id: 1 faction: 1 vision: 6
                               position {{ position_x: 35 }} }}
        object_network_data {{ object_id: 9 faction: 2 {} }})",
                       place, building);
}
// Fields of a message as text, so a test can append more of them, such as current_hp.
const std::string Tower = "object_type: 7 tower_id: 1 LaneType: 2 position { position_x: 9 position_y: 9 }",
                  Ancient = "object_type: 9 ancient_id: 1 position { position_x: 9 position_y: 9 }",
                  Fountain = "object_type: 8 position { position_x: 9 position_y: 9 }";

// Looks the view up anew at each call, since a battle that is shown again may have another one. It
// must exist, as nothing is checked for null.
SceneObject& Building() { return ClientGameManager::Current()->GetView(9)->GetTransform().GetObject(); }
template <class T>
T& Part() {
    // Inactive objects are searched too; the aiming line is one until the building has a target.
    return *Building().FindBelow<T>(true);
}
// An id of 0 means that it aims at nobody.
std::string TargetOf(int id) { return fmt::format("targetChanged {{ object_id: 9 target_id: {} }}", id); }

TEST(TargetingDisplayTest, TellsWhomABuildingAimsAtAndWarnsThePlayer) {
    // The number of warnings expected by the end of the same series of messages: a tower warns
    // again after it has let go, an ancient once, a fountain not at all.
    const struct {
        const std::string& building;
        int warnings;
    } Cases[] = {{Tower, 2}, {Ancient, 1}, {Fountain, 0}};
    for (const auto& [building, warnings] : Cases) {
        ScriptedBattle battle;
        battle.Show(Battlefield(building));
        const auto& circle = Part<RangeCircle>();
        const auto& line = Part<Engine::LineRenderer>();
        EXPECT_FALSE(line.GetObject().IsActive());
        EXPECT_EQ(circle.GetLook(), RangeLook::Warning);

        const Engine::Sound::Capture sounds;
        // Counts afresh at each call, over what has been captured since the battle was shown.
        const auto countWarnings = [&] { return std::ranges::count(sounds.Events(), "Play_Tower_Warning"); };
        battle.Tell(TargetOf(2));
        EXPECT_EQ(circle.GetLook(), RangeLook::Safe);
        EXPECT_TRUE(line.GetObject().IsActive());
        // The line starts 3 above the building's foot and ends at the friend at x 35, at a height
        // of 0.4. For the hero the end is at 1.2.
        EXPECT_EQ(line.GetPoints()[0], (Vec3{9, 3, 9}));
        EXPECT_EQ(line.GetPoints()[1], (Vec3{35, 0.4f, 0}));
        EXPECT_EQ(countWarnings(), 0);
        battle.Tell(TargetOf(1));
        EXPECT_EQ(circle.GetLook(), RangeLook::Danger);
        EXPECT_EQ(line.GetPoints()[1].y, 1.2f);
        // Turning to the friend and back isn't a new threat, so it must not add a warning.
        battle.Tell(TargetOf(2));
        battle.Tell(TargetOf(1));
        EXPECT_LE(countWarnings(), 1) << "it is the same hero";
        // Aiming at nobody ends the threat. The next aim at the hero may warn again, which is how
        // a tower gets to 2 though at most 1 was allowed before.
        battle.Tell(TargetOf(0));
        EXPECT_FALSE(line.GetObject().IsActive());
        battle.Tell(TargetOf(1));
        EXPECT_EQ(countWarnings(), warnings) << building;
        battle.Tell("stateChanged { object_id: 1 new_state: 4 }");
        // The line follows the hero's state with the next frame, not with the message itself.
        battle.app.RunFrames(1);
        EXPECT_FALSE(line.GetObject().IsActive()) << "nobody aims at the dead";
    }
}

TEST(TargetingDisplayTest, TheRangeIsSeenFromWhereItIsDangerous) {
    for (const UserRole role : {UserRole::Player, UserRole::Referee}) {
        ScriptedBattle battle(role);
        // Shows the whole battlefield again with the hero at another place. A few frames let the
        // circle take note of him.
        const auto isSeenFrom = [&](const char* place) {
            battle.Show(Battlefield(Tower, place));
            battle.app.RunFrames(3);
            return Part<RangeCircle>().GetObject().IsActive();
        };
        EXPECT_FALSE(isSeenFrom("position_x: 30"));
        EXPECT_EQ(Part<RangeCircle>().GetRadius(), 7.5f);
        // At (17, 9) the hero is 8 from the tower, just beyond its radius of 7.5, so a player is
        // shown the circle before he steps into it. A referee isn't shown it from there.
        EXPECT_EQ(isSeenFrom("position_x: 17 position_y: 9"), role == UserRole::Player);
        EXPECT_FALSE(isSeenFrom("position_x: 30"));
    }
}

TEST(TowerViewTest, LeavesARuinThatSinks) {
    ScriptedBattle battle;
    battle.Show(Battlefield(Tower));
    const SceneObject &standing = *Building().Find("Figure"), &ruin = *Building().Find("Ruin");
    // The plate belongs to the scene and not to the tower's view, so it is found by name. It is
    // used after the fall, hence the assertion.
    const SceneObject* plate = Engine::Scenes::Find("TWR001_Middle_TeamB_PlateTower");
    ASSERT_TRUE(plate);
    int deaths = 0;
    const Engine::Owner listener;
    // Counts how often the death is announced; the owner stands for this listener.
    Engine::As<IDeathView>(battle.manager->GetView(9))->Death.Add(&listener, [&](int) { ++deaths; });

    const Engine::Sound::Capture sounds;
    battle.Tell("stateChanged { object_id: 9 new_state: 4 }");
    // The same state told twice must bring one death and one sound, not two.
    battle.Tell("stateChanged { object_id: 9 new_state: 4 }");
    EXPECT_EQ(deaths, 1);
    EXPECT_EQ(std::ranges::count(sounds.Events(), "Play_Tower_Destroyed"), 1);
    EXPECT_FALSE(standing.IsActive());
    EXPECT_TRUE(ruin.IsActive());
    EXPECT_THAT(FindShown("towerDestroyedEffect"), SizeIs(1));
    EXPECT_THAT(FindShown("energyToMegaAncientVFX"), IsEmpty());
    // The plate stays in place but its glow goes out.
    EXPECT_EQ(plate->Get<Engine::Renderer>()->GetMaterial()->numbers["_Intensity"], 0);
    // A fallen tower may still be given a target, but must not draw a line to it.
    battle.Tell(TargetOf(1));
    EXPECT_FALSE(Part<Engine::LineRenderer>().GetObject().IsActive());
}

TEST(TowerViewTest, AShieldIsSeenWhileItHoldsAgainstAttacksFromBehind) {
    constexpr const char* Hit = "damaged { object_id: 9 source_id: 1 value: 5 }";
    ScriptedBattle battle;
    battle.Show(Battlefield(Tower + " current_hp: 3000"));
    battle.app.RunFrames(2);
    // The same hit is told before and after the buff, so that the effect can come from nothing but
    // the buff.
    battle.Tell(Hit);
    EXPECT_THAT(FindShown("backDoorProtectionVFX"), IsEmpty()) << "it has none";
    battle.Tell(fmt::format("buff_applied {{ buffable: 9 buff {{ buff_id: {} target_id: 9 }} }}",
                            int(BuffId::TWR_DamageReduction)));
    battle.Tell(Hit);
    EXPECT_THAT(FindShown("backDoorProtectionVFX"), SizeIs(1));
}

TEST(AncientViewTest, BreaksWhenTheMegaAncientArises) {
    ScriptedBattle battle;
    battle.Show(Battlefield(Ancient));
    EXPECT_TRUE(Engine::As<IHpView>(battle.manager->GetView(9))->ShowsBar());
    // State 9 breaks the ancient without killing it: the ruin stands there and the bar is gone,
    // but it isn't dead. State 4 then brings the death and its effect.
    battle.Tell("stateChanged { object_id: 9 new_state: 9 }");
    EXPECT_FALSE(Engine::As<IHpView>(battle.manager->GetView(9))->ShowsBar());
    EXPECT_FALSE(Building().Find("Figure")->IsActive());
    EXPECT_TRUE(Building().Find("Ruin")->IsActive());
    EXPECT_FALSE(Engine::As<IDeathView>(battle.manager->GetView(9))->IsDead());
    battle.Tell("stateChanged { object_id: 9 new_state: 4 }");
    EXPECT_THAT(FindShown("ancientDestroyedEffect"), SizeIs(1));
}

TEST(MegaAncientViewTest, StonesCircleItTheMoreTheStrongerItIs) {
    ScriptedBattle battle;
    battle.Show(Battlefield("object_type: 18 megaAncient_id: 1 position { position_x: 42 position_y: 42 }"));
    const SceneObject& ring = *Building().Find("Stones");
    // Tells the buff again with another level, which replaces the number of stones rather than
    // adding to it.
    const auto strengthen = [&](int level) {
        battle.Tell(fmt::format("buff_applied {{ buffable: 9 buff {{ buff_id: {} buff_level: {} target_id: 9 }} }}",
                                int(BuffId::MEGA_AttackDamage_Buff), level));
    };
    strengthen(3);
    ASSERT_EQ(ring.GetChildCount(), 3);
    for (const SceneObject* stone : ring.GetChildren()) {
        // The stones are to stand on a circle of radius 1 around the ring's own centre; a small
        // tolerance allows for rounding.
        EXPECT_NEAR(Engine::Length(stone->GetTransform().GetLocalPosition()), 1, 1e-4f);
    }
    // One stone for each level would make a million objects here, so the view has to set a limit
    // of its own.
    strengthen(1'000'000);
    EXPECT_LT(ring.GetChildCount(), 30) << "whatever the server says";

    const Engine::Sound::Capture sounds;
    battle.Tell("stateChanged { object_id: 9 new_state: 9 }");
    EXPECT_THAT(sounds.Events(), testing::Contains("Play_Ancient_Megazord_Respawn"));
    // The floor breaks some time after the state has changed, not at once, so the battle runs on
    // for a little over four seconds.
    battle.app.Run(4.1);
    EXPECT_FALSE(Engine::Scenes::Find("Ancient Plate_TeamB")) << "the floor has broken";
    EXPECT_THAT(FindShown("AncientPlateBroken"), SizeIs(1));
}

}  // namespace
}  // namespace Game

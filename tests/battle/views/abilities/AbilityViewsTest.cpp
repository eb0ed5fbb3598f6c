// What single abilities show and sound like.
#include <gmock/gmock.h>

#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/SkillView.h"
#include "client/figures/Figure.h"
#include "engine/render/LineRenderer.h"
#include "game/ids/ComboId.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using namespace Engine;
using testing::Contains, testing::IsEmpty, testing::SizeIs;

// Returns the names of all ids without a view class that can be created. An id named SKI00701
// needs a class Game::SKI00701View, so a new id without its class fails the test and is listed by
// name.
template <class Id>
std::vector<std::string> FindNameless() {
    std::vector<std::string> nameless;
    for (const Id id : ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        // The hero's number follows a prefix of three letters, so 991 counts only at index 3:
        // SKI99101 is skipped, SKI09910 would not be.
        if (name.find("991") == 3) continue;  // a hero that nobody plays
        const ClassInfo* view = FindClass("Game::" + name + "View");
        // A class that is found but has no create is as useless to a template as a missing one.
        if (name != "NONE" && (!view || !view->create)) nameless.push_back(name);
    }
    return nameless;
}

TEST(AbilityViewsTest, TemplatesFindAClassForEachAbility) {
    EXPECT_THAT(FindNameless<SkillId>(), IsEmpty());
    EXPECT_THAT(FindNameless<ComboId>(), IsEmpty());
    EXPECT_THAT(FindNameless<MantraId>(), IsEmpty());
}

/// The own hero with an ability as object 3, and an enemy two units beside him.
class AbilitiesTest : public testing::Test {
protected:
    // The ability's text is put into object 3 as it stands and has to bring the object_type. The
    // hero's number goes into both ids of object 1, while the enemy stays hero 7.
    void Show(const std::string& ability, int hero = 7) {
        battle.Show(fmt::format(R"(
            synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: 1 }} }}
            object_network_data {{ object_id: 1 object_type: 1 original_id: {0} ksatriya_id: {0} faction: 1 vision: 6
                                   position {{}} }}
            object_network_data {{ object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 6
                                   current_hp: 100 position {{ position_x: 2 }} }}
            object_network_data {{ object_id: 3 owner_id: 1 faction: 1 {1} }})",
                                hero, ability));
    }
    void ShowSkill(SkillId id, const std::string& more = {}) {
        Show(fmt::format("object_type: 5 level: 1 skill_id: {} {}", int(id), more));
    }
    // Adds or changes an entity of object 3. The y of the place becomes z in the scene; the height
    // is up to the view. Further fields land inside the skill_entity.
    void SetEntity(int type, int id, Vec2 place, const std::string& more = {}) {
        battle.Tell(
            fmt::format("skill_entity_changed {{ object_id: 3 skill_entity {{ type: {} id: {} spawn_time_stamp: 1 "
                        "position {{ x: {} y: {} }} {} }} }}",
                        type, id, place.x, place.y, more));
    }
    // Returns the sounds that start while the message is handled. Those of earlier messages are
    // left out, as the capture begins here, and so are those that start after Tell has returned.
    std::vector<std::string> Hear(const std::string& event) {
        const Sound::Capture sounds;
        battle.Tell(event);
        std::vector<std::string> events;
        for (const auto& entry : sounds.Entries()) events.push_back(entry.event);
        return events;
    }

    // Each test has a battle of its own, since gtest makes a new fixture for every TEST_F.
    ScriptedBattle battle;
};

/// Fog and grass hide an enemy's shadow as they hide her.
TEST_F(AbilitiesTest, AShadowTellsNoMoreThanItsHero) {
    ShowSkill(SkillId::SKI00701);
    battle.Tell("object_created { object_id: 4 object_type: 5 level: 1 skill_id: 1701 owner_id: 2 faction: 2 }");
    // The own hero stands at 0, so a shadow at 1 is close to him and one at 40 is out of his
    // sight. Both messages name entity 9, so the same shadow moves and there is never a second
    // one.
    for (const auto& [x, isSeen] : {std::pair{1, true}, {40, false}}) {
        battle.Tell(
            fmt::format("skill_entity_changed {{ object_id: 4 skill_entity {{ id: 9 spawn_time_stamp: 1 "
                        "position {{ x: {} }} }} }}",
                        x));
        battle.app.Run(0.1);
        // A shadow out of sight stays active and is still found; only its figure is switched off.
        const auto shadows = FindShown("shadowEffect");
        ASSERT_THAT(shadows, SizeIs(1));
        const auto* figure = shadows[0]->Get<Client::Figure>();
        EXPECT_EQ(figure->GetSide(), Client::Side::Enemy);
        EXPECT_EQ(figure->IsEnabled(), isSeen) << x;
    }
}

TEST_F(AbilitiesTest, TheNextBulletFollowsFromTheMarksOnTheTarget) {
    ShowSkill(SkillId::SKI02001, "target_id: 2");
    constexpr const char* Shoot = "skill_activated { caster_object_id: 1 skill_object_id: 3 }";
    constexpr const char* Hit = "damaged { object_id: 2 source_id: 3 }";
    EXPECT_THAT(Hear(Shoot), Contains("Play_KSA020_Skill_01_FlashBullet_Shot"));
    EXPECT_THAT(FindShown("castEffect1"), SizeIs(1));
    // The mark arrives before the hit, yet the hit must sound like the FlashBullet that was shot.
    // Only the next shot becomes a BlastBullet.
    battle.Tell("buff_applied { buffable: 2 buff { buff_id: 20011 target_id: 2 stack_count: 1 } }");
    EXPECT_THAT(Hear(Hit), Contains("Play_KSA020_Skill01_FlashBullet_OnHit"));
    EXPECT_THAT(Hear(Shoot), Contains("Play_KSA020_Skill_01_BlastBullet_Shot"));
}

TEST_F(AbilitiesTest, ABondLastsUntilItIsOverstretched) {
    ShowSkill(SkillId::SKI00802);
    // The line is there even without a target and is only switched on and off, so this pointer
    // serves for the whole test.
    const auto* bond = As<SkillView>(battle.manager->GetView(3))->FindBelow<LineRenderer>(true);
    ASSERT_TRUE(bond);
    EXPECT_FALSE(bond->IsEnabled());
    // Shows the same ids again, which updates skill 3 in place and gives it a target instead of
    // making a new view.
    ShowSkill(SkillId::SKI00802, "target_id: 2");
    battle.app.RunFrames(1);
    EXPECT_TRUE(bond->IsEnabled());
    // The second point is the target's end: enemy 2 stands at x 2, and the bond meets her one unit
    // above the ground.
    EXPECT_EQ(bond->GetPoints()[1], (Vec3{2, 1, 0}));
    battle.Tell("blinked { object_id: 2 x: 40 }");
    // The effect of the break may be gone again before the loop ends, so each step looks for it
    // and a single find is enough. The 30 steps of 0.2 seconds cover six seconds.
    bool isBroken = false;
    for (int step = 0; step < 30; ++step) {  // the view doesn't look at it in every frame
        battle.TellFrame("");
        battle.app.Run(0.2);
        isBroken = isBroken || !FindShown("breakTetherEffect").empty();
    }
    EXPECT_FALSE(bond->IsEnabled());
    EXPECT_TRUE(isBroken);
}

TEST_F(AbilitiesTest, ATrapIsThrownFromTheHero) {
    ShowSkill(SkillId::SKI02302);
    SetEntity(0, 1, {6, 0}, "float0: 10 int0: 100000000");
    const auto traps = FindShown("trapEffectAlly");
    ASSERT_THAT(traps, SizeIs(1)) << "the own side's look";
    // The entity's place is 6 from the start, but its effect sets out from the hero at 0, is about
    // half way after 0.3 seconds and lies exactly on its place after a full second.
    EXPECT_LT(traps[0]->GetTransform().GetPosition().x, 1);
    battle.app.Run(0.3);
    EXPECT_NEAR(traps[0]->GetTransform().GetPosition().x, 3, 0.5f);
    battle.app.Run(0.7);
    EXPECT_EQ(traps[0]->GetTransform().GetPosition(), (Vec3{6, 0, 0}));
}

TEST_F(AbilitiesTest, ThreeNodesMakeATriangle) {
    ShowSkill(SkillId::SKI90103);
    const auto* line = As<SkillView>(battle.manager->GetView(3))->FindBelow<LineRenderer>(true);
    SetEntity(0, 1, {1, 0});
    SetEntity(0, 2, {3, 0});
    // The line has four points, as a closed triangle must come back to its first node. While there
    // are only two nodes, the second fills the remaining points, so nothing is drawn beyond it.
    EXPECT_EQ(line->GetPoints(), (std::vector<Vec3>{{1, 0.5f, 0}, {3, 0.5f, 0}, {3, 0.5f, 0}, {3, 0.5f, 0}}));
    SetEntity(0, 3, {2, 2});
    // The third node takes its place and the first one is repeated at the end. Its {2, 2} has
    // become x 2 and z 2, at the height of 0.5.
    EXPECT_EQ(line->GetPoints(), (std::vector<Vec3>{{1, 0.5f, 0}, {3, 0.5f, 0}, {2, 0.5f, 2}, {1, 0.5f, 0}}));
    // An entity of type 2 is no further corner: it puts out the line by the next frame.
    SetEntity(2, 4, {0, 0});
    battle.app.RunFrames(1);
    EXPECT_FALSE(line->IsEnabled());
}

TEST_F(AbilitiesTest, WhatAnAbilityDoesToOthersIsHeard) {
    constexpr struct {
        const char *ability, *event, *sound;
        // With heroes 27 and 6 the event names object 1, and the sound goes by the hero's number,
        // not by the combo's. The combo in object 3 is merely present there.
        int hero = 7;
    } cases[] = {
        {"object_type: 4 combo_id: 4", "buff_applied { buffable: 2 buff { buff_id: 4091 source_id: 1 } }",
         "Play_KSA004_BasicAttack_Combo"},
        {"object_type: 4 combo_id: 13", "buff_applied { buffable: 1 buff { buff_id: 13091 source_id: 2 } }",
         "Play_KSA013_BasicAttack_Combo"},
        {"object_type: 4 combo_id: 24", "specialskill_event { object_id: 3 target_id: 2 specialskill_eventid: 24091 }",
         "Play_KSA024_BasicAttack_Combo"},
        {"object_type: 4 combo_id: 3", "damaged { object_id: 2 source_id: 3 }", "Play_KSA003_BasicAttack_OnHit"},
        {"object_type: 10 mantra_id: 4", "mantra_activated { caster_object_id: 1 mantra_object_id: 3 }",
         "Play_Mantra_MAN004"},
        {"object_type: 5 level: 1 skill_id: 1003",
         "specialskill_event { object_id: 3 target_id: 2 specialskill_eventid: 10031 }", "Play_KSA010_Skill_03_Dash"},
        {"object_type: 5 level: 1 skill_id: 701", "damaged { object_id: 2 source_id: 3 }", "Play_KSA007_Skill01_OnHit"},
        {"object_type: 4 combo_id: 1", "specialskill_event { object_id: 1 target_id: 2 specialskill_eventid: 27011 }",
         "Play_KSA027_Skill01_OnHit01", 27},
        {"object_type: 4 combo_id: 1", "stateChanged { object_id: 1 new_state: 10 }", "Play_KSA006_Skill_01_Loop", 6},
    };
    for (const auto& [ability, event, sound, hero] : cases) {
        Show(ability, hero);
        EXPECT_THAT(Hear(event), Contains(sound)) << ability;
        // Removes everything, so that the next ability starts as a new object 3 and isn't taken
        // for an update of one that may have another type.
        battle.Show("");
    }
}

}  // namespace
}  // namespace Game

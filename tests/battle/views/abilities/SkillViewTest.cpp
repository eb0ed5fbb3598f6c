/*
 * Feeds a scripted battle with messages in text form, then asks the skill's view, or the effects
 * shown in the scene, what came of them. Show sends a whole snapshot with hero 1, enemy 2 and
 * skill 3, while SetEntity and Tell add single events, so a snapshot has to come first. An empty
 * snapshot takes the objects away again, effects included. Flight and expiry are judged after
 * running the app for a stretch of time.
 */
#include "battle/views/abilities/SkillView.h"

#include <gmock/gmock.h>

#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using namespace Engine;
using testing::IsEmpty, testing::SizeIs;

/// The own hero with a skill, and an enemy beside him.
class SkillViewTest : public testing::Test {
protected:
    // Doubled braces are fmt's escapes; the three plain pairs take hero, id and skill, which isn't
    // the order of the parameters.
    void Show(SkillId id, const std::string& skill = "level: 1", const std::string& hero = "current_mana: 500") {
        battle.Show(fmt::format(
            R"(synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: 1 }} }}
               object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6
                                      position {{}} {} }}
               object_network_data {{ object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 6
                                      current_hp: 100 position {{ position_x: 3 }} }}
               object_network_data {{ object_id: 3 object_type: 5 skill_id: {} owner_id: 1 faction: 1 {} }})",
            hero, int(id), skill));
    }
    // Object 3 is the skill in Show, so Show has to run before this.
    static SkillView& GetView() { return *As<SkillView>(ClientGameManager::Current()->GetView(3)); }
    // A spawn time of 0 takes the entity with this type and id away.
    void SetEntity(int type, int id, float x, float yaw, int spawnTime = 1) {
        battle.Tell(
            fmt::format("skill_entity_changed {{ object_id: 3 skill_entity {{ type: {} id: {} position {{ x: {} }} "
                        "rotation: {} spawn_time_stamp: {} }} }}",
                        type, id, x, yaw, spawnTime));
    }

    ScriptedBattle battle;
};

TEST_F(SkillViewTest, SaysWhyItCantBeCast) {
    using enum SkillUsageState;
    // Several rows carry more than one hindrance and so fix which is named first: level 0 wins
    // over cooling down, and cooling down over a dead owner (state 4).
    constexpr struct {
        const char *skill, *hero;
        SkillUsageState state;
    } cases[] = {
        {"level: 1 current_charge_amount: 1", "current_mana: 500", NoAbnormalities},
        {"level: 0 cooldown_timestamp: 99999999", "current_mana: 500 state: 4", Level0},
        {"level: 1 cooldown_timestamp: 99999999", "current_mana: 500 state: 4", CoolingDown},
        {"level: 1", "current_mana: 500 state: 4", OwnerDead},
        {"level: 1", "current_mana: 1", ResourceInsufficient},
        {"level: 1", "current_mana: 500 buffs { buff_id: 3031 }", OwnerDisabled},
    };
    for (const auto& [skill, hero, state] : cases) {
        Show(SkillId::SKI00302, skill, hero);
        EXPECT_EQ(GetView().CanCast(false), state) << skill << ", " << hero;
        // Clears the three objects, so that nothing of this case carries over to the next.
        battle.Show("");
    }
}

TEST_F(SkillViewTest, ATapAimsAtTheBestTarget) {
    Show(SkillId::SKI00302);
    battle.app.RunFrames(2);
    const auto aim = GetView().GetTargetScaledRange();
    ASSERT_TRUE(aim);
    EXPECT_NEAR(aim->x, 3 / 8.0f, 1e-4f) << "farther than 8 units nobody aims";
    EXPECT_NEAR(aim->y, 0, 1e-4f);
}

TEST_F(SkillViewTest, MissilesFlyOnByThemselvesUntilTheirEntityGoes) {
    Show(SkillId::SKI00102);
    // A yaw of 90 points along x, so the way flown can be read from x alone.
    SetEntity(0, 1, 5, 90);
    const auto missiles = FindShown("projectileEffect");
    ASSERT_THAT(missiles, SizeIs(1));
    const float start = missiles[0]->GetTransform().GetPosition().x;
    battle.app.Run(0.1);
    const float speed = SkillData::GetFloat(SkillId::SKI00102, SkillParameter::ProjectileSpeed, 1);
    EXPECT_NEAR(missiles[0]->GetTransform().GetPosition().x - start, speed * 0.1f, speed * 0.021f);

    // Both stand at the same place and differ only in id, yet each gets an effect of its own.
    SetEntity(1, 2, 9, 0);
    SetEntity(1, 3, 9, 0);
    EXPECT_THAT(FindShown("explosionEffect"), SizeIs(2));
    SetEntity(0, 1, 0, 0, 0);
    EXPECT_THAT(FindShown("projectileEffect"), IsEmpty());
    battle.Show("");
    battle.app.RunFrames(1);
    EXPECT_THAT(FindShown("explosionEffect"), IsEmpty()) << "they go with their skill";
}

TEST_F(SkillViewTest, ShowsWhenItIsCastAndWhatItHits) {
    Show(SkillId::SKI00302);
    Show(SkillId::SKI00302, "level: 1 casting: true");
    EXPECT_THAT(FindShown("castEffect"), SizeIs(1));
    battle.Tell("damaged { object_id: 2 source_id: 3 value: 5 }");
    const auto hits = FindShown("hitEffect");
    ASSERT_THAT(hits, SizeIs(1));
    // The effect appears where object 2 stands, x = 3, not at the hero who struck.
    EXPECT_EQ(hits[0]->GetTransform().GetPosition(), (Vec3{3, 0, 0}));
    battle.app.Run(3.1);
    EXPECT_THAT(FindShown("hitEffect"), IsEmpty());
}

}  // namespace
}  // namespace Game

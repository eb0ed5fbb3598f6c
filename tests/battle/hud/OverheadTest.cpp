// What stands above units: how long bars are seen, and what those of heroes tell.
#include <gtest/gtest.h>

#include "battle/views/overhead/ComboInfo.h"
#include "battle/views/overhead/KsatriyaObjectInfo.h"
#include "battle/views/world/GameCamera.h"
#include "engine/scene/Scene.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

// Two heroes and a minion stand at the same point: 1 is the player's own, 3 and 5 are enemies.
// Half a second is played first so that their views and bars exist before a test looks for them.
struct OverheadTest : testing::Test {
    OverheadTest() {
        battle.Show(R"(synchronized_data { game_state: 10
                players { player_index: 0 ksatriya_object_id: 1 faction: 1 username: "Rimba" } }
            object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6 level: 3 current_hp: 500 position {} }
            object_network_data { object_id: 3 object_type: 1 original_id: 9 ksatriya_id: 9 faction: 2 vision: 6 current_hp: 500 position {} }
            object_network_data { object_id: 5 object_type: 2 minion_id: 1 faction: 2 vision: 6 current_hp: 50 position {} })");
        battle.Play(0.5);
    }
    // Goes from the unit's view down to its bars. Nothing is checked for null on the way, so the
    // unit must have a view already.
    static const Engine::SceneObject& Above(int unit) {
        return Application::Current()
            ->GetView(unit)
            ->GetTransform()
            .GetObject()
            .FindBelow<ObjectInfo>(true)
            ->GetObject();
    }
    static KsatriyaView& Hero() { return *Engine::As<KsatriyaView>(Application::Current()->GetView(1)); }
    static const Engine::Image& Part(int unit, const std::string& path) {
        return *Above(unit).Find("Canvas/" + path)->Get<Engine::Image>();
    }
    // Bars are hidden by switching off their canvas, not by removing them, so they can be found
    // even when unseen.
    static bool IsSeen(int unit) { return Above(unit).FindBelow<Engine::Canvas>(true)->IsEnabled(); }

    ScriptedBattle battle;
};

// After a hit the bars are still there at 4 seconds and gone at 6. The first wait adds up to 6 as
// well: 0.5 in the fixture and 5.5 here. A hero's bars stay.
TEST_F(OverheadTest, MinionsShowTheirsForAWhileAfterAHit) {
    EXPECT_TRUE(IsSeen(5)) << "it comes into sight hurt";
    battle.Play(5.5);
    EXPECT_FALSE(IsSeen(5));
    EXPECT_TRUE(IsSeen(1));
    battle.Tell("hp_changed { object_id: 5 current_hp: 40 }");
    battle.Play(4);
    EXPECT_TRUE(IsSeen(5));
    battle.Play(2);
    EXPECT_FALSE(IsSeen(5));
}

// Marks follow the greatest health plus the shield, in full thousands: a sum of 3000 gives 3, 2999
// gives 2. With only 500 health left the marks don't change, and a negative shield counts as none.
TEST_F(OverheadTest, HeroesHaveAMarkForEveryThousandOfHealthAndShield) {
    auto& hero = Hero().GetModel();
    const float most = hero.Get(Statistic::TotalMaxHp);
    // The cases fill up to 3000 with a shield, which would turn negative if the hero had more
    // health than that.
    ASSERT_LT(most, 3000);
    const struct {
        float hp, shield;
        int marks;
    } cases[] = {{most, 3000 - most, 3}, {most, 2999 - most, 2}, {500, -100, int(most / 1000)}};
    for (const auto& [hp, shield, marks] : cases) {
        hero.currentHp = hp;
        hero.shield = shield;
        battle.app.RunFrames(2);
        int seen = 0;
        // Slices that aren't needed may remain as inactive children, so only the active ones
        // count.
        for (const Engine::SceneObject* part : Above(1).Find("Canvas/Bars")->GetChildren()) {
            seen += part->GetName().starts_with("Slice") && part->IsSelfActive();
        }
        EXPECT_EQ(seen, marks) << hp << " and " << shield;
        EXPECT_NEAR(Part(1, "Bars/Shield").GetFillAmount(), shield > 0 ? 1 : 0, 0.001f);
    }
}

// Heroes 1 and 3 share a place, so the enemy's bars are lifted by more than 0.7 and the own ones
// keep their height.
TEST_F(OverheadTest, HeroesInOnePlaceHaveTheirsAboveEachOther) {
    const auto heightOf = [](int unit) { return Above(unit).Find("Canvas")->GetRect()->GetAnchoredPosition().y; };
    battle.Play(1);
    const float usual = heightOf(1);
    EXPECT_GT(heightOf(3), usual + 0.7f) << "the player's own stays where it is";
    // Once the enemy is elsewhere his bars must sink back to the usual height, and they must have
    // followed him: the camera sees them at the same x as his view.
    battle.Tell("blinked { object_id: 3 x: 9 y: 9 }");
    battle.Play(1);
    EXPECT_FLOAT_EQ(heightOf(1), usual);
    EXPECT_NEAR(heightOf(3), usual, 0.001f);
    const auto seenAt = [](const Engine::Transform& place) {
        return GameCamera::Current()->See(place.GetPosition()).x;
    };
    EXPECT_NEAR(seenAt(Above(3).GetTransform()), seenAt(Application::Current()->GetView(3)->GetTransform()), 0.01f);
}

// The second hit of a combo fills one step of the bar, since the count less 1 is shown.
TEST_F(OverheadTest, AComboHasToGoOnInTime) {
    auto& hero = Hero().GetModel();
    const auto steps = static_cast<float>(Hero().GetComboCount());
    ASSERT_GT(steps, 1);
    hero.currentComboCount = 2;
    // The window closes in 1000 ms. After half a second half of it is left, so the mark stands at
    // 1 + 0.5 = 1.5 steps.
    hero.comboWindowTime = static_cast<float>(GameApplication::Current()->GetCurrentTimeStamp() + 1000);
    battle.app.Run(0.5);
    EXPECT_NEAR(Part(1, "Bars/Combo/Bar").GetFillAmount() * steps, 1, 0.01f);
    EXPECT_NEAR(Part(1, "Bars/Combo/Window").GetFillAmount() * steps, 1.5f, 0.1f);
    // During the rest the bar shows the share that remains: after 1 of 4 seconds that is 3 / 4 =
    // 0.75.
    hero.comboCooldown = 4;
    battle.app.Run(1);
    EXPECT_NEAR(Part(1, "Bars/Combo/Bar").GetFillAmount(), 0.75f, 0.05f) << "the rest after it runs out";
    // Five seconds have passed by now, more than the rest of 4. The model still says 2, but that
    // count is spent and must not fill the bar again.
    battle.app.Run(4);
    EXPECT_EQ(Part(1, "Bars/Combo/Bar").GetFillAmount(), 0) << "the old combo doesn't come back";
    // The first hit of a new combo gives 1 - 1 = 0 steps.
    hero.currentComboCount = 1;
    battle.app.RunFrames(2);
    EXPECT_EQ(Part(1, "Bars/Combo/Bar").GetFillAmount(), 0) << "a new one has begun";
    EXPECT_FALSE(Above(3).Find("Canvas/Bars/Combo")->IsSelfActive()) << "nobody is told how far enemies are";
}

}  // namespace
}  // namespace Game

/*
 * Sends scripted blows, health and state changes to a battle and reads the alpha and the sprite of
 * the vignette's image after them. Blows make it flash and fade, while low health keeps it
 * beating. The steps share one battle, so time is played between them to let an earlier flash die
 * out before the next check.
 */
#include "battle/hud/Vignette.h"

#include <gmock/gmock.h>

#include "engine/scene/Scene.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

TEST(VignetteTest, WarnsOfHeavyBlowsAndOfLittleLife) {
    ScriptedBattle battle;
    battle.Show(R"(
        synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 level: 1 vision: 6
                              current_hp: 100000 position {} }
        object_network_data { object_id: 9 object_type: 7 tower_id: 1 LaneType: 2 faction: 2
                              position { position_x: 40 } })");
    const auto& image = *Engine::Scenes::FindFirst<Vignette>()->FindBelow<Engine::Image>();
    const auto alpha = [&] { return image.GetColor().a; };
    const auto picture = [&] { return image.GetSprite()->name; };
    // Blows and health are given as parts of the hero's real maximum, so the test doesn't depend
    // on his numbers.
    const float all = Engine::As<IHp>(battle.manager->GetController(1))->GetTotalMaxHp();
    const auto setHp = [&](float part) {
        battle.Tell(fmt::format("hp_changed {{ object_id: 1 current_hp: {} }}", all * part));
    };
    const auto hit = [&](int source, float part) {
        battle.Tell(fmt::format("damaged {{ object_id: 1 source_id: {} value: {} }}", source, all * part));
    };
    battle.Play(0.1);
    EXPECT_EQ(alpha(), 0);
    // A fifth of the full health is too small a blow to show, and 0.35 of it is enough.
    hit(0, 0.2f);
    EXPECT_EQ(alpha(), 0);
    hit(0, 0.35f);
    EXPECT_GT(alpha(), 0.9f);
    battle.Play(2);
    EXPECT_EQ(alpha(), 0) << "it fades";
    // Object 9 is the tower. Its shot shows at a hundredth of the health, far below what a blow
    // from source 0 needs.
    hit(9, 0.01f);
    EXPECT_GT(alpha(), 0.9f) << "a tower's shot";
    battle.Play(2);

    setHp(0.4f);
    EXPECT_EQ(picture(), "Normal");
    // Four seconds are twice the time in which a blow's flash was gone.
    battle.Play(4);
    EXPECT_GE(alpha(), 0.45f) << "it beats for as long as the hero is weak";
    setHp(0.2f);
    EXPECT_EQ(picture(), "Intense");
    setHp(0.8f);
    battle.Play(4);
    EXPECT_LE(alpha(), 0);
    // The health is low again, so the picture would go on beating if state 4 didn't end it.
    setHp(0.2f);
    battle.Tell("stateChanged { object_id: 1 new_state: 4 }");
    EXPECT_EQ(alpha(), 0);
}

}  // namespace
}  // namespace Game

// What the player sees of an aim: the ground that would be hit, and the heroes that can be chosen.
#include <gmock/gmock.h>

#include "battle/input/RaksatriyaChooserButton.h"
#include "battle/input/aiming/AimReach.h"
#include "battle/input/aiming/HeroFan.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

using Engine::Vec2;
using testing::HasSubstr;

TEST(AimingTest, ASkillThatChargesReachesFartherUntilItIsFull) {
    const Hands battle;
    const auto reach = FindReach(SkillId::SKI00602, 1);  // 5 units, and 10 after 1.5 s
    ASSERT_TRUE(reach);
    EXPECT_FLOAT_EQ(reach->GetCharged(0).zone.length, 5);
    EXPECT_FLOAT_EQ(reach->GetCharged(0.75f).zone.length, 7.5f);
    EXPECT_FLOAT_EQ(reach->GetCharged(9).zone.length, 10);
}

TEST(AimingTest, TheHolderOfTheStoneChoosesAFriendWhoLives) {
    Hands player;
    const auto hero = [](int id, int index) {
        return fmt::format(
            "object_network_data {{ object_id: {} object_type: 1 original_id: {} ksatriya_id: {} faction: 1 "
            "current_hp: 9 level: 1 position {{}} seen_by {{ key: 1 value: true }} }}",
            id, index + 7, index + 7);
    };
    player.Show(
        "synchronized_data { game_state: 10 raksasa_killer_id: 1"
        "  players { ksatriya_object_id: 1 faction: 1 } players { player_index: 1 ksatriya_object_id: 2 faction: 1 }"
        "  players { player_index: 2 ksatriya_object_id: 3 faction: 1 } }" +
        hero(1, 0) + hero(2, 1) + hero(3, 2));
    auto& button = Hands::Get<RaksatriyaChooserButton>();
    player.Hear(button.RaksatriyaChooseEvent, "chose");
    const auto choose = [&](const char* portrait) {
        const auto& to = *button.GetObject().Find(std::string("raksatriyaAllyFan/") + portrait)->GetRect();
        player.touch.Press(button);
        player.touch.Move(RectToScreen(to, to.GetRect().Center()));
        player.touch.Release();
        return player.Heard();
    };
    EXPECT_EQ(choose("portraits0"), "chose 1 1") << "himself";
    EXPECT_EQ(choose("portraits2"), "chose 1 3");
    EXPECT_EQ(choose("portraits3"), "") << "there is nobody";
    player.Tell("stateChanged { object_id: 3 new_state: 4 }");
    EXPECT_EQ(choose("portraits2"), "") << "dead";
}

}  // namespace
}  // namespace Game

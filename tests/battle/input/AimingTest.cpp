// What the player sees of an aim: the ground that would be hit, and the heroes that can be chosen.
#include <gmock/gmock.h>

#include "battle/input/SkillInput.h"
#include "battle/input/aiming/AimReach.h"
#include "battle/input/aiming/HeroFan.h"
#include "battle/input/buttons/RaksatriyaChooserButton.h"
#include "battle/input/buttons/SkillButtonManager.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

// The length grows evenly with the time held: 0.75 s is half of 1.5 s, which gives 5 + 0.5 * 5 =
// 7.5. Beyond the full charge it stays at 10, even after 9 s.
TEST(AimingTest, ASkillThatChargesReachesFartherUntilItIsFull) {
    const Hands battle;
    const auto reach = FindReach(SkillId::SKI00602, 1);  // 5 units, and 10 after 1.5 s
    ASSERT_TRUE(reach);
    EXPECT_FLOAT_EQ(reach->GetCharged(0).zone.length, 5);
    EXPECT_FLOAT_EQ(reach->GetCharged(0.75f).zone.length, 7.5f);
    EXPECT_FLOAT_EQ(reach->GetCharged(9).zone.length, 10);
}

// Two fans of portraits are tried in one battle of three friends. The stone's fan counts the hero
// himself, the skill's fan leaves him out.
TEST(AimingTest, FriendsAreChosenOnTheirPortraits) {
    constexpr int Rescue = 1403;  // the skill reaches any of them
    Hands player(1, {Rescue});
    // The hero's ids follow from the object's: objects 1, 2 and 3 get 7, 8 and 9. The rest is for
    // what hero 1 alone has, his skill slot.
    const auto hero = [](int id, const std::string& rest = "") {
        return fmt::format(
            "object_network_data {{ object_id: {0} object_type: 1 original_id: {1} ksatriya_id: {1} faction: 1 "
            "current_hp: 9 current_mana: 500 level: 12 position {{}} seen_by {{ key: 1 value: true }} {2} }}",
            id, id + 6, rest);
    };
    // The skill keeps the number 10, the first that Hands gives to a skill, so this state
    // describes the same object again.
    player.Show(fmt::format(
        "synchronized_data {{ game_state: 10 raksasa_killer_id: 1"
        "  players {{ ksatriya_object_id: 1 faction: 1 }} players {{ player_index: 1 ksatriya_object_id: 2 faction: 1 "
        "}}"
        "  players {{ player_index: 2 ksatriya_object_id: 3 faction: 1 }} }} {} {} {}"
        "object_network_data {{ object_id: 10 object_type: 5 skill_id: {} owner_id: 1 faction: 1 level: 1 }}",
        hero(1, "skill_slot: 10 skill_list: 10"), hero(2), hero(3), Rescue));
    auto& stone = Hands::Get<RaksatriyaChooserButton>();
    player.Hear(stone.RaksatriyaChooseEvent, "chose");
    player.Hear(Hands::Get<SkillInput>().SkillInputSelected, "helped");
    // Drags from the button to the middle of a portrait and lets go there. The portrait is looked
    // up before the press and must exist even if it stands for nobody, as the result is
    // dereferenced. Heard empties the notes, so an answer holds the events of one drag.
    const auto choose = [&](const Engine::Component& button, const char* portrait) {
        const auto& to = *button.GetObject().Find(portrait)->GetRect();
        player.touch.Press(button);
        player.touch.Move(RectToScreen(to, to.GetRect().Center()));
        player.touch.Release();
        return player.Heard();
    };
    EXPECT_EQ(choose(stone, "raksatriyaAllyFan/portraits0"), "chose 1 1") << "himself";
    EXPECT_EQ(choose(stone, "raksatriyaAllyFan/portraits2"), "chose 1 3");
    EXPECT_EQ(choose(stone, "raksatriyaAllyFan/portraits3"), "") << "there is nobody";
    auto& skill = *Hands::Get<SkillButtonManager>().FindBelow<SkillButton>();
    // Without the hero himself, portrait 0 is hero 2 and portrait 1 is hero 3. The same hero was
    // portrait 2 in the stone's fan.
    EXPECT_EQ(choose(skill, "allyFan/portraits1"), "helped 0 3");
    // Hero 3 could be chosen on both buttons a moment ago, so the silence that follows comes from
    // his new state.
    player.Tell("stateChanged { object_id: 3 new_state: 4 }");
    EXPECT_EQ(choose(stone, "raksatriyaAllyFan/portraits2"), "") << "dead";
    EXPECT_EQ(choose(skill, "allyFan/portraits1"), "");
}

}  // namespace
}  // namespace Game

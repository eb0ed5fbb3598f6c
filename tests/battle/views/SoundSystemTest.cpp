/*
 * Checks which buffs play the rune sound: those with ids from 1100000 to 1199999, both ends
 * included, if they land on the player's own hero 1. Hero 2 is of the same faction and gets a
 * fitting buff, but must stay silent.
 */
#include <gmock/gmock.h>

#include "engine/audio/Sound.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

TEST(SoundSystemTest, ARuneOfTheOwnHeroIsHeard) {
    ScriptedBattle battle;
    battle.Show(R"(
        synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} }
        object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} })");
    constexpr struct {
        int hero, buff;
        bool isHeard;
    } cases[] = {{1, 1100000, true}, {1, 1199999, true}, {1, 1200000, false}, {1, 1099999, false}, {2, 1100001, false}};
    for (const auto& [hero, buff, isHeard] : cases) {
        // Made anew for each case and before the message, so that a sound is counted for its own
        // buff alone.
        const Engine::Sound::Capture sounds;
        battle.Tell(fmt::format("buff_applied {{ buffable: {0} buff {{ buff_id: {1} target_id: {0} }} }}", hero, buff));
        EXPECT_EQ(std::ranges::count(sounds.Events(), "Play_Rune_Picked_Up"), isHeard ? 1 : 0) << hero << ' ' << buff;
    }
}

}  // namespace
}  // namespace Game

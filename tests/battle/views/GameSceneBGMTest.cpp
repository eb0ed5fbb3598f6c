/*
 * Checks which music state is set during a match, from fights and deaths to the result. Scripted
 * messages tell who hits whom, and the tests read the state back from the sound engine. A fight's
 * music runs out some time after its last hit; death outranks fights, and after the result a new
 * fight changes nothing.
 */
#include "battle/views/world/GameSceneBGM.h"

#include <gmock/gmock.h>

#include "engine/scene/Scene.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

/// The own hero (1), his four friends, an enemy (6) next to him and one far away (7), and monsters.
std::string Battlefield() {
    std::string text = "synchronized_data { game_state: 10 start_time: 1 ";
    for (int i = 1; i <= 7; ++i) {
        // Player indices start at 0 and object ids at 1. Ids 1 to 5 are the own side, 6 and 7 the
        // enemy's.
        text +=
            fmt::format("players {{ player_index: {} ksatriya_object_id: {} faction: {} }} ", i - 1, i, i <= 5 ? 1 : 2);
    }
    text += "} ";
    const auto add = [&text](int id, const std::string& what, int x) {
        text += fmt::format("object_network_data {{ object_id: {} {} vision: 6 position {{ position_x: {} }} }} ", id,
                            what, x);
    };
    for (int i = 1; i <= 7; ++i) {
        // Unit i stands at x = i, except 7 at 20: from the hero at 1, enemy 6 is 5 away and enemy
        // 7 is 19.
        add(i, fmt::format("object_type: 1 original_id: 7 ksatriya_id: 7 faction: {}", i <= 5 ? 1 : 2),
            i == 7 ? 20 : i);
    }
    add(12, "object_type: 12 creep_id: 1", 3);
    add(16, "object_type: 16 raksasa_id: 1 current_hp: 5000", 3);
    return text;
}

struct GameSceneBGMTest : testing::Test {
    GameSceneBGMTest() {
        battle.Show(Battlefield());
        battle.Play(0.1);
    }
    static std::string Hear() { return Engine::Sound::GetState("BGM_InGame"); }
    void Hit(int unit, int source, float damage = 1) {
        battle.Tell(fmt::format("damaged {{ object_id: {} source_id: {} value: {} }}", unit, source, damage));
    }
    // A death comes as two messages, the event with its killer and the change to state 4.
    void Kill(int unit) {
        battle.Tell(fmt::format("death {{ object_id: {} source_id: 6 }}", unit));
        battle.Tell(fmt::format("stateChanged {{ object_id: {} new_state: 4 }}", unit));
    }
    ScriptedBattle battle;
};

TEST_F(GameSceneBGMTest, FollowsTheFightsThatThePlayerBegins) {
    EXPECT_EQ(Hear(), "Default");
    Hit(1, 6);
    EXPECT_EQ(Hear(), "Default") << "who is only hit begins no fight";
    Hit(7, 1);
    EXPECT_EQ(Hear(), "Default") << "too far away";
    Hit(12, 1);
    EXPECT_EQ(Hear(), "Jungle");
    Hit(6, 1);
    EXPECT_EQ(Hear(), "Battle");
    battle.Play(3);
    // Being hit starts no fight but prolongs one. After the next 3 s the hero's own hit is 6 s old
    // and this one 3 s, so the music holds; at 4.5 s it has ended.
    Hit(1, 6);  // goes on
    battle.Play(3);
    EXPECT_EQ(Hear(), "Battle");
    battle.Play(1.5);
    EXPECT_EQ(Hear(), "Default") << "the jungle's time has passed, too";
    Hit(16, 1);
    EXPECT_EQ(Hear(), "Rakshasa_Battle");
    // The hits add up to 4951 of 5000. No death is told, so the music changes ahead of it.
    Hit(16, 1, 4950);
    EXPECT_EQ(Hear(), "Rakshasa_Death");
}

TEST_F(GameSceneBGMTest, DeathComesBeforeAllElse) {
    Hit(6, 1);
    Kill(1);
    EXPECT_EQ(Hear(), "Death");
    Hit(6, 1);
    EXPECT_EQ(Hear(), "Death");
    // With the hero dead already, these four complete the side.
    for (int friendly = 2; friendly <= 5; ++friendly) Kill(friendly);
    EXPECT_EQ(Hear(), "Wiped_All_Lose");
    // The buyback counts although the four friends are still dead.
    battle.Tell("buyback_notif { object_id: 1 }");
    EXPECT_EQ(Hear(), "Respawn");
    battle.Play(5.5);
    EXPECT_EQ(Hear(), "Default");
}

TEST_F(GameSceneBGMTest, EndsWithTheResult) {
    battle.TellFrame("synchronized_data { players { ksatriya_object_id: 1 faction: 1 win_match: 1 } }");
    EXPECT_EQ(Hear(), "Winning");
    Hit(6, 1);
    EXPECT_EQ(Hear(), "Winning");
}

}  // namespace
}  // namespace Game

// What a spectator sees of the match, and of the hero that he watches.
#include <gmock/gmock.h>

#include "peers/stage/Player.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game::Spectate {
namespace {

/// Numbers of players are sent with 1 added.
constexpr const char* battlefield = R"(synchronized_data { game_state: 10
        players { player_index: 0 ksatriya_object_id: 1 faction: 1 buybackcount: 3 user_id: 8 username: "Rina" }
        players { player_index: 5 ksatriya_object_id: 2 faction: 2 buybackcount: 1 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {}
                          current_hp: 50 level: 1 skill_list: 3 skill_slot: 3 }
    object_network_data { object_id: 3 object_type: 5 skill_id: 701 level: 1 owner_id: 1 faction: 1 }
    object_network_data { object_id: 2 object_type: 1 original_id: 8 ksatriya_id: 8 faction: 2 position {} })";

// Both members are built before the constructor's body shows the battlefield, so the message finds
// the whole stage ready.
struct SpectatorTest : testing::Test {
    SpectatorTest() { battle.Show(battlefield); }
    std::size_t Count(const char* field) { return Peers::Player::Find(field).size(); }
    ScriptedBattle battle{UserRole::Spectator};
    Peers::Player player;
};

TEST_F(SpectatorTest, WatchesWhomHePresses) {
    EXPECT_EQ(Count("button"), 2u) << "a portrait for each player";
    EXPECT_EQ(player.Read("ksatriyaName"), "Basalt");
    EXPECT_EQ(player.Read("playerName"), "Rina");
    // The snapshot holds a single skill object, 3, and its owner is hero 1, hence one bar.
    EXPECT_EQ(Count("levelBar"), 1u);
    // The second portrait belongs to hero 2. The view changes on the press itself, as the checks
    // come before the finger lifts. That player has no username in the snapshot and is shown as
    // "AI", and his hero owns no skill, so the bar goes away.
    player.touch.Press(*Peers::Player::Find("button").at(1));
    EXPECT_EQ(player.Read("ksatriyaName"), "Willow");
    EXPECT_EQ(player.Read("playerName"), "AI");
    EXPECT_EQ(Count("levelBar"), 0u);
    player.touch.Release();
}

TEST_F(SpectatorTest, ReadsHealthByTheThousand) {
    // A mark stands for a full thousand: 2999 gives 2, 3000 gives 3 and 900 none. The first pair
    // names the type, and the braced ones after it are converted to it.
    for (const auto& [hp, marks] : {std::pair(2999, 2u), {3000, 3u}, {900, 0u}}) {
        battle.Tell(fmt::format("hp_changed {{ object_id: 1 current_hp: {} }}", hp));
        battle.app.RunFrames(2);
        EXPECT_EQ(Count("healthSlices"), marks) << hp;
    }
}

}  // namespace
}  // namespace Game::Spectate

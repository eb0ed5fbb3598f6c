// What a player reads about others: the scoreboard, and the health of his target.
#include <gmock/gmock.h>

#include "client/settings/PersistentLocalData.h"
#include "peers/stage/Player.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

using testing::HasSubstr;
using testing::IsEmpty;

/// The player of object 1, and an enemy. Numbers of players are sent with 1 added.
std::string Battlefield(int ownFaction) {
    // Index 0 is the player's faction and 1 the other: 3 - 1 = 2 and 3 - 2 = 1. Doubled braces
    // come out of fmt as single ones. The enemy has no username and user_id 1, which means 0, so
    // the scoreboard calls him a bot.
    return fmt::format(R"(synchronized_data {{ game_state: 10
            players {{ player_index: 0 ksatriya_object_id: 1 faction: {0} user_id: 8 username: "Rina" gold_net_worth: 700 }}
            players {{ player_index: 5 ksatriya_object_id: 2 faction: {1} user_id: 1 gold_net_worth: 900 kill: 4 }} }}
        object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: {0} position {{}}
                               level: 1 }}
        object_network_data {{ object_id: 2 object_type: 1 original_id: 8 ksatriya_id: 8 faction: {1} position {{}}
                               level: 6 current_hp: 250 }}
        object_network_data {{ object_id: 3 object_type: 2 minion_id: 1 faction: {1} position {{}} current_hp: 9 }})",
                       ownFaction, 3 - ownFaction);
}

// The panel named blue holds the player's own side whatever his faction is, so both factions must
// read the same. Gold is sent as it is, without the added 1.
TEST(Scoreboard, ThePlayersOwnSideStandsAtTheLeft) {
    for (const int faction : {1, 2}) {
        ScriptedBattle battle;
        battle.Show(Battlefield(faction));
        Peers::Player player;
        player.Tap("rankingButton");
        EXPECT_THAT(player.Read("blueTeamParent"), HasSubstr("Rina"));
        EXPECT_THAT(player.Read("redTeamParent"), HasSubstr("Bot"));
        EXPECT_EQ(player.Read("blueTeamTotalGold"), "700");
        EXPECT_EQ(player.Read("redTeamTotalGold"), "900");
    }
}

TEST(Scoreboard, AnItemThatIsHeldTellsWhatItDoes) {
    ScriptedBattle battle;
    battle.Show(Battlefield(1));
    battle.Tell("equipment_changed { object_id: 2 equipment_id: 101 }");
    Peers::Player player;
    player.Tap("rankingButton");
    // Presses without letting go, because the description lasts only as long as the finger does.
    // Each row has a box of this name, the player's own hero first; at() throws if a row is
    // missing.
    const auto hold = [&player](int row, const char* box) {
        player.touch.Press(*Peers::Player::Find(box).at(std::size_t(row)));
        player.Run(0.1);
    };
    // An empty box must stay silent. The finger is lifted before the next box is pressed, so that
    // each hold is a new touch.
    hold(0, "equipmentBoxList0");
    EXPECT_FALSE(player.Sees("Attack damage")) << "the player's own hero has none";
    player.touch.Release();
    hold(1, "equipmentBoxList0");
    EXPECT_TRUE(player.Sees("War Axe"));
    EXPECT_TRUE(player.Sees("Attack damage +32"));
    player.touch.Release();
    // The description is closed by the release, and gets a moment to go before it is looked for.
    player.Run(0.1);
    EXPECT_FALSE(player.Sees("War Axe"));
    player.Tap("closeButton");
    EXPECT_THAT(Peers::Player::Find("blueTeamParent"), IsEmpty());
}

// The target and its health go on being followed while the display is off, so switching it on
// needs no new message.
TEST(TargetHealthTracker, FollowsTheTargetWhileItIsSwitchedOn) {
    ScriptedBattle battle;
    battle.Show(Battlefield(1));
    Peers::Player player;
    const auto aim = [&battle](int target) {
        battle.Tell(
            fmt::format("targettracker_targetid_changed {{ object_id: 1 targettracker_targetid: {} }}", target));
    };
    // A reference into the settings themselves: writing to it works like the player's switch, at
    // once and in the middle of a battle.
    auto& isOn = Client::PersistentLocalData::Settings().targetInfo;
    isOn = false;
    aim(2);
    EXPECT_THAT(Peers::Player::Find("healthText"), IsEmpty());
    // Health falls from 250 to 199.5 unseen. The text must show the new value, rounded to 200, and
    // not the one from when the target was chosen.
    battle.Tell("hp_changed { object_id: 2 current_hp: 199.5 }");
    isOn = true;
    EXPECT_THAT(player.Read("healthText"), testing::StartsWith("200 / ")) << "as it is now";
    battle.Tell("hp_changed { object_id: 2 current_hp: 100 }");
    EXPECT_THAT(player.Read("healthText"), testing::StartsWith("100 / "));
    // Changing to a minion clears the text, although the minion has health too.
    aim(3);
    EXPECT_THAT(Peers::Player::Find("healthText"), IsEmpty()) << "minions don't matter";
    // The hero is aimed at again first, so that it is the switch and not the minion that empties
    // the screen.
    aim(2);
    isOn = false;
    EXPECT_THAT(Peers::Player::Find("healthText"), IsEmpty());
}

}  // namespace
}  // namespace Game

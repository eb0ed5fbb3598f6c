// What the battle's screen tells of the player's hero, and of all ten.
#include <gmock/gmock.h>

#include "game/units/KsatriyaModel.h"
#include "peers/stage/Player.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

using testing::IsEmpty;
using testing::SizeIs;

/// Numbers of players are sent with 1 added.
constexpr const char* twoHeroes = R"(synchronized_data { game_state: 10
        players { player_index: 0 ksatriya_object_id: 1 faction: 1 buybackcount: 3 kill: 5 }
        players { player_index: 5 ksatriya_object_id: 2 faction: 2 buybackcount: 2 kill: 3 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {}
                          current_hp: 50 level: 1 respawn_time: 9000 skill_list: 3 skill_slot: 3 }
    object_network_data { object_id: 3 object_type: 5 skill_id: 701 level: 1 owner_id: 1 faction: 1 }
    object_network_data { object_id: 2 object_type: 1 original_id: 8 ksatriya_id: 8 faction: 2 position {} })";

// GoogleTest builds this fixture anew for each test, so the tests may write straight into a model
// without disturbing the next one. The constructor's body runs after both members exist, hence the
// heroes are shown before a test begins.
struct HeroStatusTest : testing::Test {
    HeroStatusTest() { battle.Show(twoHeroes); }
    ScriptedBattle battle;
    Peers::Player player;
};

TEST_F(HeroStatusTest, WhoIsDeadSeesHowLongAndCanComeBack) {
    EXPECT_THAT(Peers::Player::Find("buybackButton"), IsEmpty());
    auto& hero = *Engine::As<KsatriyaModel>(battle.manager->GetModel(1));
    // Stamps count milliseconds, and the text shows whole seconds with the rest cut off: 900 ms
    // left reads as "0".
    hero.respawnTime = battle.manager->GetCurrentTimeStamp() + 900;
    battle.Tell("stateChanged { object_id: 1 new_state: 4 }");
    EXPECT_EQ(player.Read("respawnTimeText"), "0");
    // The button is already there but refuses the finger, and the stage reports that by throwing.
    EXPECT_THROW(player.touch.Tap(*Peers::Player::Find("buybackButton").front()), Engine::Untouchable)
        << "he is back before the server hears of it";
    // The model is changed behind the screen's back, so a frame has to run before the button and
    // its text follow. The count of 3 was sent with 1 added, which leaves 2 revives.
    hero.respawnTime = battle.manager->GetCurrentTimeStamp() + 9000;
    battle.app.RunFrames(1);
    EXPECT_TRUE(player.Sees("Revives × 2"));
    player.Tap("buybackButton");
    ASSERT_FALSE(battle.line->sent.empty());
    // A packet's first byte is its type. Other packets may have been sent as well, so only those
    // asking for a buyback are counted.
    const auto isBuyback = [](const std::string& packet) { return PacketType(packet[0]) == PacketType::InputBuyback; };
    EXPECT_EQ(std::ranges::count_if(battle.line->sent, isBuyback), 1);

    // A count of 1 stands for 0 revives, and that takes the button away while the hero is still
    // dead.
    battle.TellFrame(
        "synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 buybackcount: 1 } }");
    battle.app.RunFrames(2);
    EXPECT_THAT(Peers::Player::Find("buybackButton"), IsEmpty()) << "none is left";
    battle.Tell("stateChanged { object_id: 1 new_state: 0 }");
    EXPECT_FALSE(player.Sees("Revives"));
}

// Buff 201 comes twice with different start times and 202 once: three messages, but two icons,
// because equal ids share one.
TEST_F(HeroStatusTest, ARowHasOneIconForEachBuffThatIsShown) {
    const auto apply = [this](int buff, int start) {
        battle.Tell(fmt::format(
            "buff_applied {{ buffable: 1 buff {{ buff_id: {} start_time: {} stack_count: 2 target_id: 1 }} }}", buff,
            start));
    };
    EXPECT_THAT(Peers::Player::Find("buffIconButton"), IsEmpty());
    apply(201, 10);
    apply(201, 20);
    apply(202, 5);
    battle.app.RunFrames(2);
    EXPECT_THAT(Peers::Player::Find("buffIconButton"), SizeIs(2));
    // The removal repeats both the id and the start time that 202 was applied with.
    battle.Tell("buff_removed { buffable: 1 buff { buff_id: 202 start_time: 5 } }");
    battle.app.RunFrames(2);
    EXPECT_THAT(Peers::Player::Find("buffIconButton"), SizeIs(1));
}

// Kills were sent as 5 and 3, so the two players read 4 and 2.
TEST_F(HeroStatusTest, CountersFollowWhomeverIsWatched) {
    EXPECT_EQ(player.Read("killCount"), "4");
    battle.manager->SetCurrentPlayer(*battle.manager->GetGameMode()->GetPlayer(5));
    EXPECT_EQ(player.Read("killCount"), "2");
    // Player 0 now has 10 - 1 = 9 kills. The own counter keeps the 2 of player 5, who is watched,
    // while the 9 goes to the total of the opposing side.
    battle.TellFrame("synchronized_data { players { player_index: 0 ksatriya_object_id: 1 faction: 1 kill: 10 } }");
    EXPECT_EQ(player.Read("killCount"), "2");
    EXPECT_EQ(player.Read("redTeamTotal"), "9") << "the watched hero's side is blue";
}

TEST_F(HeroStatusTest, APageTellsWhatTheHeroCan) {
    player.Tap("infoButton");
    EXPECT_TRUE(player.Sees("Attack damage"));
    EXPECT_TRUE(player.Sees("(Lvl.1)"));
    player.Tap("hideButtonRight");
    EXPECT_FALSE(player.Sees("Attack damage"));
}

}  // namespace
}  // namespace Game

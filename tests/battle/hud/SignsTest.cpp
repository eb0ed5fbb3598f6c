/*
 * Drives the small signs of the battle's screen and reads back their icons, texts and colors. A
 * scripted phone supplies battery and signal, which the signs poll, while pings, lost connections
 * and the end of the game are raised directly on the battle's manager and its server object.
 * Pauses and votes arrive as messages, and votes cast by tapping are read from the packets sent.
 * Since signs change only as the app runs, a change is followed by some frames or seconds before
 * most checks.
 */
#include <gmock/gmock.h>

#include "battle/hud/signs/BatteryIndicator.h"
#include "battle/hud/signs/NetworkIndicator.h"
#include "battle/hud/signs/PingStatus.h"
#include "battle/hud/signs/SurrenderInput.h"
#include "client/session/Login.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"
#include "peers/stage/Player.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

using namespace Engine;

// Looks below the first panel of the type, so equal names in other panels don't interfere. Panel,
// child and widget must all exist, as nothing is checked for null.
template <class Panel, class Widget = Image>
const Widget& Find(const std::string& name) {
    return *Scenes::FindFirst<Panel>()->GetObject().Find(name)->template Get<Widget>();
}

// The phone is declared first, so it is there before the battle's screen is built and outlives it.
struct SignsTest : testing::Test {
    ScriptedDevice phone;
    ScriptedBattle battle;
    Peers::Player player;
};

// Battery icons change at the quarters themselves: 0.24 is still battery25, 0.25 is already
// battery50. An unknown level of -1 shows a full battery. Full counts as charging, NotCharging
// doesn't.
TEST_F(SignsTest, ThePhoneIsAskedEachSecond) {
    const struct {
        BatteryState state;
        float level;
        const char* sign;
        bool isCharging;
    } batteries[] = {
        {BatteryState::Discharging, 0.24f, "battery25", false}, {BatteryState::Charging, 0.25f, "battery50", true},
        {BatteryState::NotCharging, 0.5f, "battery75", false},  {BatteryState::Full, 1, "battery100", true},
        {BatteryState::Unknown, -1, "battery100", false},
    };
    for (const auto& [state, level, sign, isCharging] : batteries) {
        phone.batteryState = state;
        phone.batteryLevel = level;
        // The phone is asked once a second, so a little more than that makes sure the new values
        // were read.
        battle.app.Run(1.1);
        EXPECT_EQ(Find<BatteryIndicator>("batteryIcon").GetSprite(), FindIcon(sign)) << level;
        EXPECT_EQ(Find<BatteryIndicator>("chargeIcon").IsEnabled(), isCharging) << level;
    }

    // Both signals stay at 2 throughout. Without a connection the sign still shows data0, so the
    // way of reaching the net decides before the strength does.
    phone.wifiSignal = phone.carrierSignal = 2;
    const struct {
        Reachability way;
        const char *sign, *base;
    } networks[] = {{Reachability::Local, "wifi2", "wifi4"},
                    {Reachability::Carrier, "data2", "data4"},
                    {Reachability::None, "data0", "data4"}};
    for (const auto& [way, sign, base] : networks) {
        phone.reachability = way;
        battle.app.Run(1.1);
        EXPECT_EQ(Find<NetworkIndicator>("networkIcon").GetSprite(), FindIcon(sign)) << sign;
        EXPECT_EQ(Find<NetworkIndicator>("networkBaseIcon").GetSprite(), FindIcon(base)) << sign;
    }
}

// The color is chosen from the exact value and the text from the rounded one: 100.4 reads "100 ms"
// like 100 does, but already warns. The text is kept between 0 and 999.
TEST_F(SignsTest, APingIsRoundedAfterItWasJudged) {
    const struct {
        float ping;
        const char* text;
        Color color;
    } cases[] = {{-5, "0 ms", Palette::Text},
                 {100, "100 ms", Palette::Text},
                 {100.4f, "100 ms", Palette::Warning},
                 {1500, "999 ms", Palette::Bad}};
    for (const auto& [ping, text, color] : cases) {
        battle.manager->PingUpdated.Raise(ping);
        battle.app.RunFrames(1);
        EXPECT_EQ(player.Read("pingText"), text);
        // The extra parentheses keep the macro from taking the comma between the template's
        // arguments for one of its own.
        EXPECT_EQ((Find<PingStatus, Text>("pingText").GetColor()), color) << ping;
    }
}

TEST_F(SignsTest, NothingOfThemIsLeftAfterTheEnd) {
    // The ping's text has to be there first, or finding none at the end would prove nothing.
    battle.manager->PingUpdated.Raise(20);
    battle.app.RunFrames(1);
    EXPECT_FALSE(player.Find("pingText").empty());
    battle.manager->GameFinished.Raise();
    battle.app.RunFrames(1);
    for (const char* sign : {"pingText", "batteryIcon", "networkIcon", "buffList"}) {
        EXPECT_THAT(player.Find(sign), testing::IsEmpty()) << sign;
    }
}

TEST_F(SignsTest, OnlyALostConnectionAndAPauseAreTold) {
    battle.Show("synchronized_data { paused: 1 }");
    EXPECT_TRUE(player.Sees("paused"));
    // Here 2 ends the pause that 1 began; it isn't a second kind of pause.
    battle.TellFrame("synchronized_data { paused: 2 }");
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("paused"));
    EXPECT_FALSE(player.Sees("Reconnecting"));

    // The page is opened before the connection is lost, to see that the message still comes out on
    // top: the last of the texts is the uppermost.
    player.Tap("settingsButton");
    battle.manager->server.Disconnected.Raise();
    battle.app.Run(1);
    EXPECT_EQ(player.Read("animationMessage"), "Reconnecting...");
    EXPECT_EQ(Peers::Player::GetTexts().back(), "Reconnecting...") << "above an open page";
    // The dots are animated: three of them after 1 second, none 0.3 seconds later.
    battle.app.Run(0.3);
    EXPECT_EQ(player.Read("animationMessage"), "Reconnecting");
    battle.manager->server.Synchronized.Raise();
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("Reconnecting"));
}

// The player's user is sent as 8 and therefore is 7. A voted_id of 8 is somebody else, and only 7
// means that he has voted himself.
TEST_F(SignsTest, ATeamSeesItsVoteAndVotesOnce) {
    // Users are sent with 1 added, but not those who voted.
    battle.Show(R"(synchronized_data { game_state: 10
            players { player_index: 0 user_id: 8 ksatriya_object_id: 1 faction: 1 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} })");
    // The vote starts at the present time, so its full 30 seconds are left when the text is read.
    const auto vote = [this](int faction, const std::string& voters) {
        battle.Tell(
            fmt::format("vote_surrender {{ faction: {} surrender_yes_count: 2 surrener_no_count: 1 {} "
                        "start_surrender_time: {} }}",
                        faction, voters, battle.manager->GetCurrentTimeStamp()));
        battle.app.RunFrames(2);
    };
    // The other team's vote must not be shown to this one.
    vote(2, "");
    EXPECT_FALSE(player.Sees("Give up?"));
    vote(1, "voted_id: 8");
    EXPECT_EQ(player.Read("surrenderDurationText"), "30");
    // Five icons for five players: 2 votes for, 1 against, and the other two haven't voted.
    const char* const signs[] = {"greenVote", "greenVote", "redVote", "golputVote", "golputVote"};
    for (std::size_t i = 0; i < std::size(signs); ++i) {
        const Image& icon = Find<SurrenderInput>("voteListsIcons" + std::to_string(i));
        EXPECT_EQ(icon.GetSprite(), FindIcon(signs[i])) << i;
    }
    player.Tap("shopButton");
    // Tapping something covered would throw, so this shows that the vote's panel lets touches
    // through to the shop.
    player.touch.Tap(*Peers::Player::Find("prioritizeButton").front());  // the vote leaves it free
    // Forgets what was sent up to now, so that the votes below come from the two taps alone.
    battle.line->sent.clear();
    // Both taps are sent, because the buttons go only when the server lists the user among the
    // voters. The "no" arrives as "{}", since a false value is left out of the text.
    player.Tap("yesButton");  // above the open page
    player.Tap("noButton");
    std::vector<std::string> votes;
    for (const std::string& packet : battle.line->sent) {
        if (PacketType(packet[0]) == PacketType::InputSurrender) votes.push_back(Command(packet).Text());
    }
    EXPECT_THAT(votes, testing::ElementsAre(R"({"voteValue":true})", "{}"));
    // With 7 on the list the vote stays visible, but its buttons are gone.
    vote(1, "voted_id: 8 voted_id: 7");
    EXPECT_TRUE(player.Sees("Give up?"));
    EXPECT_TRUE(Peers::Player::Find("noButton").empty());
    battle.Tell("stop_surrender {}");
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("Give up?"));
    // A vote that was stopped must not keep a later one from showing. The end of the game closes
    // this one without a stop_surrender.
    vote(1, "");
    EXPECT_TRUE(player.Sees("Give up?"));
    battle.manager->GameFinished.Raise();
    battle.app.RunFrames(2);
    EXPECT_FALSE(player.Sees("Give up?"));
}

TEST(FPSIndicatorTest, OnlyTestersSeeHowLongAFrameTakes) {
    // The flag is static and would leak into other tests. The guard resets it however this test is
    // left.
    const ScopeGuard reset([] { Client::SessionData::TesterAccount = false; });
    for (const bool isTester : {false, true}) {
        Client::SessionData::TesterAccount = isTester;
        // The battle is made after the flag is set, anew for each kind of account. Its frames last
        // 20 ms, and 1000 / 20 = 50 fps.
        ScriptedBattle battle;
        battle.app.Run(5);
        EXPECT_EQ(Peers::Player().Sees("20.0 ms (50 fps)"), isTester);
    }
}

}  // namespace
}  // namespace Game

// The quick chat, the settings and the slides of the first battle, through a player's fingers.
#include <gmock/gmock.h>

#include "battle/hud/chat/QuickChatInGamePanel.h"
#include "battle/hud/settings/GeneralSettingsController.h"
#include "client/ids/TutorialState.h"
#include "engine/net/SimulatedNetwork.h"
#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "peers/world/Me.h"
#include "services/clients/Credential.h"
#include "tests/battle/input/Hands.h"
#include "tests/battle/net/Commands.h"
#include "tests/client/DataFolder.h"

namespace Game {
namespace {

using testing::IsEmpty;
using testing::SizeIs;

// The lines open by subject, and saying one closes the list and starts a wait. A tap during the
// wait opens nothing. After it, the same button opens the eight lines with one tap and closes them
// with the next.
TEST(QuickChat, SaysALineAndThenWaits) {
    Hands hands;
    Peers::Player player;
    hands.Hear(Hands::Get<QuickChatInGamePanel>().ShowQuickChatEvent, "says");
    player.Tap("qcAttackButton");
    player.Tap("qcDefenseButton");
    // The text is read before the tap, because the list is gone afterwards and the check needs to
    // know what to look for.
    const std::string line = player.Read("inGameChatList1");
    player.Tap("inGameChatList1");
    EXPECT_EQ(hands.Heard(), "says 1 QC303");
    EXPECT_FALSE(player.Sees(line));
    player.Tap("qcBasicButton");
    EXPECT_THAT(Peers::Player::Find("inGameChatList"), IsEmpty()) << "not so fast";
    player.Run(3);
    player.Tap("qcBasicButton");
    EXPECT_THAT(Peers::Player::Find("inGameChatList"), SizeIs(8));
    player.Tap("qcBasicButton");
    EXPECT_THAT(Peers::Player::Find("inGameChatList"), IsEmpty());
}

// Portraits 0 and 1 are of faction 1 and portrait 2 is of faction 2. The own portrait opens
// nothing, while the other two do, whichever side they are on.
TEST(CommandChat, OpensBelowOneOtherPlayerAtATime) {
    ScriptedBattle battle;
    battle.Show(R"(synchronized_data { game_state: 10
            players { player_index: 0 ksatriya_object_id: 1 faction: 1 }
            players { player_index: 1 ksatriya_object_id: 2 faction: 1 }
            players { player_index: 5 ksatriya_object_id: 3 faction: 2 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} }
        object_network_data { object_id: 2 object_type: 1 original_id: 8 ksatriya_id: 8 faction: 1 position {} }
        object_network_data { object_id: 3 object_type: 1 original_id: 9 ksatriya_id: 9 faction: 2 position {} })");
    Peers::Player player;
    player.Tap("commandChatButton", 0);
    EXPECT_THAT(Peers::Player::Find("commands"), IsEmpty()) << "he doesn't command himself";
    player.Tap("commandChatButton", 1);
    // The second tap comes while the commands of player 1 are open. Four commands rather than
    // eight show that the new list replaces the old one.
    player.Tap("commandChatButton", 2);
    EXPECT_THAT(Peers::Player::Find("commands"), SizeIs(4));
    // Packets from the opening of the battle are dropped here, so that a chat found below can come
    // from nothing but the tap.
    battle.line->sent.clear();
    player.Tap("commands1");
    // The first byte of a packet tells its type.
    const auto isChat = [](const std::string& packet) { return PacketType(packet[0]) == PacketType::InputQuickChat; };
    EXPECT_TRUE(std::ranges::any_of(battle.line->sent, isChat));
    EXPECT_THAT(Peers::Player::Find("commands"), IsEmpty());
    // The command went to player 2, and the list is now opened at player 1. Four cooldown pictures
    // there show that the wait is shared between the players and not kept for the one addressed.
    player.Tap("commandChatButton", 1);
    EXPECT_THAT(Peers::Player::Find("cooldownImg"), SizeIs(4)) << "all of them wait";
    player.Tap("zoomMapButton");
    EXPECT_THAT(Peers::Player::Find("commands"), IsEmpty()) << "a touch elsewhere closes it";
}

// The settings are held by reference, so the checks read the live values right after the touch,
// with no saving or closing of the panel between. The folder is declared first and thus outlives
// the battle and the player.
TEST(BattleSettings, HoldAtOnce) {
    const Client::DataFolder folder;
    Hands hands;
    Peers::Player player;
    const auto& settings = Client::PersistentLocalData::Settings();
    player.Tap("settingsButton");
    // The switch is compared with its earlier value, so the test holds whichever way it stood at
    // the start.
    const bool before = settings.damageText;
    player.Tap("damageTextSwitchToggleButton");
    EXPECT_NE(settings.damageText, before);
    player.TapText("Near");
    EXPECT_EQ(settings.cameraDistance, 0);
    // Target priority and sound lie on pages of their own, which have to be opened before their
    // controls can be touched.
    player.TapText("Controls");
    player.TapText("Nearest");
    EXPECT_EQ(settings.targetPriority, 2);
    player.TapText("Sound");
    player.Drag("bgmVolumeSlider", {-200, 0});
    EXPECT_LT(settings.bgmVolume, 100);
    EXPECT_FALSE(player.Sees("Tester"));
}

// Leaving is offered from the start, surrender after the server's message. Both buttons just raise
// events, which the test hears in the order of the taps.
TEST(BattleSettings, LeadOutOfTheMatch) {
    Hands hands;
    Peers::Player player;
    auto& general = Hands::Get<GeneralSettingsController>();
    hands.Hear(general.SurrenderGameEvent, "gives up");
    hands.Hear(general.LeaveGameEvent, "leaves");
    player.Tap("settingsButton");
    EXPECT_THAT(Peers::Player::Find("surrenderGameButton"), IsEmpty()) << "until the server lets him";
    hands.Tell("enable_surrender { value: true }");
    player.Tap("leaveGameButton");
    player.Tap("surrenderGameButton");
    EXPECT_EQ(hands.Heard(), "leaves, gives up true");
    // The surrender closes the panel, and the button for leaving goes with it.
    EXPECT_THAT(Peers::Player::Find("leaveGameButton"), IsEmpty());
}

// The order of the members matters: the back end is built on the network, and the account is
// fetched from the back end. The constructor's body comes last and gives the account the Basic
// flag alone, so that a Battle flag found later was added by the test.
struct BattleTutorial : testing::Test {
    BattleTutorial() {
        Services::Credential::New(7, 11);
        me.tutorial = int(Client::TutorialState::Basic);
    }

    Engine::SimulatedNetwork network;
    ScriptedBattle battle{UserRole::Player, GameModeId::TUTORIAL002};
    Peers::BackEnd backEnd{network};
    Peers::Me& me = backEnd.Know<Peers::Me>();
};

// The first request for the tutorial state fails with status 500, and just once. The Battle flag
// must still be added to Basic, not put in its place.
TEST_F(BattleTutorial, IsRememberedWhenThePlayerLeaves) {
    backEnd.Fail("GET api/account/Tutorial", {.status = 500, .times = 1});
    // The event is raised directly, which spares the way through the settings panel.
    Hands::Get<GeneralSettingsController>().LeaveGameEvent.Raise();
    Peers::Player().Run(3);  // the lost answer is asked for again
    EXPECT_EQ(me.tutorial, int(Client::TutorialState::Basic | Client::TutorialState::Battle));
}

// The first slide has no way back, and the last has no way on. Going forward and back must lead to
// the first slide again, from which four taps reach the point where the next button is gone.
TEST_F(BattleTutorial, IsRememberedWhenTheBattleIsOver) {
    Peers::Player player;
    EXPECT_TRUE(player.Sees("left thumb"));
    EXPECT_THAT(Peers::Player::Find("slidePreviousButton"), IsEmpty());
    player.Tap("slideNextButton");
    player.Tap("slidePreviousButton");
    EXPECT_TRUE(player.Sees("left thumb"));
    for (int slide = 0; slide < 4; ++slide) player.Tap("slideNextButton");
    EXPECT_THAT(Peers::Player::Find("slideNextButton"), IsEmpty());
    // The end is told twice in a row, and the account must still hold exactly Basic and Battle.
    battle.manager->GameFinished.Raise();
    battle.manager->GameFinished.Raise();
    player.Run(1);
    EXPECT_EQ(me.tutorial, int(Client::TutorialState::Basic | Client::TutorialState::Battle));
}

}  // namespace
}  // namespace Game

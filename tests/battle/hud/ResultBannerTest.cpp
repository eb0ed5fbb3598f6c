/*
 * Checks that the end of a battle is told to the player and that a tap leads on with the right
 * room, even while the back end refuses to give the match's result.
 */
#include <gmock/gmock.h>

#include "battle/hud/result/ResultUIManager.h"
#include "client/session/Matches.h"
#include "engine/scene/Scene.h"
#include "game/mode/GameRoomData.h"
#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "services/clients/Credential.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

TEST(ResultBanner, TellsWhoHasWonAndLeadsOnWithoutAnAnswer) {
    ScriptedBattle battle;
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd(network);
    backEnd.Fail("GET api/room/MatchResult/{}", {.status = 503, .times = 9});
    Peers::Player player;
    GameRoomData::currentRoomId = 1001;
    // The banner isn't there at once: it needs some of the five seconds run below.
    battle.Show("synchronized_data { game_state: 20 players { player_index: 0 faction: 2 win_match: 1 } }");
    EXPECT_FALSE(player.Sees("Victory"));
    player.Run(5);
    EXPECT_TRUE(player.Sees("Victory"));
    EXPECT_TRUE(Engine::Scenes::Find("VictoryBLooping"));
    EXPECT_TRUE(player.Sees("Tap to continue"));
    player.Tap("tapToContinueButton");
    EXPECT_EQ(Client::SessionData::GetHandOver().roomId, 1001);
}

}  // namespace
}  // namespace Game

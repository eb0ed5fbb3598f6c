// The mode wheel of the home screen, and what stands in its place while the player has a party or a room.
#include <gtest/gtest.h>

#include "client/session/Account.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"

namespace Menu::Shell {
namespace {

using Foundation::MenuManager;
using Peers::Stage;

struct WayIntoMatch : testing::Test {
    void Open() {
        Peers::OpenScene("scene/menu");
        stage.Run(2);
    }
    Stage stage;
    // Initialized from the stage, so it has to be declared after it. The tests use it to change
    // the party on the server's side, behind the client's back.
    Peers::Party& party = stage.backEnd.Know<Peers::Party>();
};

TEST_F(WayIntoMatch, BeginsAtTheWheelAndCanBeLeft) {
    Open();
    EXPECT_FALSE(stage.Sees("You're in a lobby"));
    stage.TapText("Play classic");
    stage.Run(4);
    EXPECT_EQ(party.mode, 1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyclassic");
    stage.Tap("minimizeButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("You're in a lobby"));
    EXPECT_FALSE(stage.Sees("Play classic"));
    stage.TapText("Go back");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyclassic");
    stage.Tap("minimizeButton");
    stage.Run(2);
    stage.TapText("Leave");
    stage.Run(3);
    // -1 means that the back end no longer has a party.
    EXPECT_EQ(party.id, -1);
    EXPECT_FALSE(stage.Sees("You're in a lobby"));
    EXPECT_FALSE(stage.Sees("removed")) << "he knows";
    EXPECT_TRUE(stage.Sees("Play classic"));
}

TEST_F(WayIntoMatch, TheWheelTurnsBothWays) {
    // Each tap is a quarter turn, but there are three modes. The wheel therefore shows ranked at
    // 90 degrees and, three taps later, at 0.
    const struct {
        const char* button;
        const char* mode;
        float angle;
    } steps[] = {
        {"nextMode", "Play ranked", 90}, {"nextMode", "Custom rooms", 180}, {"nextMode", "Play classic", 270},
        {"nextMode", "Play ranked", 0},  {"prevMode", "Play classic", 270}, {"prevMode", "Custom rooms", 180},
    };
    Open();
    for (const auto& [button, mode, angle] : steps) {
        stage.Tap(button);
        stage.Run(0.5);
        EXPECT_TRUE(stage.Sees(mode));
        const auto* wheel = Engine::As<const Engine::SceneObject>(stage.Find("wheel").at(0));
        EXPECT_NEAR(wheel->GetTransform().GetLocalEuler().z, angle, 0.01f) << mode;
        // The first letter is left out so that both spellings match; the happy hour may be seen
        // only with the ranked mode.
        EXPECT_EQ(stage.Sees("appy hour"), stage.Sees("Play ranked"));
    }
    stage.TapText("Custom rooms");
    // A second tap right after the first mustn't lead anywhere else.
    stage.TapText("Custom rooms");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "roomlist");
}

TEST_F(WayIntoMatch, TellsWhoWasRemoved) {
    party.Create(2, Stage::UserId);
    Open();
    stage.Run(1);
    ASSERT_EQ(MenuManager::GetCurrentPath(), "lobbyranked") << "a party that there is already";
    stage.Tap("minimizeButton");
    stage.Run(2);
    // One failed answer to the lobby request isn't a removal; only a later answer without the
    // party is.
    stage.backEnd.Fail("GET api/lobby", {.status = 410, .times = 1});
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("You're in a lobby")) << "nobody was removed because an answer lacks";
    stage.backEnd.Fail("POST api/lobby/v3/Leave", {.status = 500, .times = 1});
    stage.TapText("Leave");
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("You're in a lobby")) << "he couldn't leave";
    // The back end ends the membership without a request by the client, which is why he is told,
    // unlike after his own Leave.
    party.Leave();
    stage.Run(4);
    EXPECT_TRUE(stage.Sees("You were removed"));
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Play classic"));
}

TEST_F(WayIntoMatch, WhoMissesAMatchAtHomeComesToHisLobby) {
    party.Create(1, Stage::UserId);
    // The search is still shown after 2 seconds, the match is found at 5 and shown by 7, and by 12
    // the time to accept is over.
    party.timeToFind = 5;
    party.timeToAccept = 5;
    Open();
    stage.Run(1);
    stage.Tap("startButton");
    stage.Tap("minimizeButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Looking for a match"));
    // Raises an error popup that is still open when the match is found, and has to go by itself.
    stage.backEnd.Fail("PUT", {.status = 502, .times = 1});
    Engine::Forget(Client::SessionData::UpdateGender(1));
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("OK"));
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "confirmmatch");
    EXPECT_FALSE(stage.Sees("OK")) << "no error may lie over the button";
    stage.Run(5);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyclassic");
    // Between 4:50 and 4:59 of the wait are left.
    EXPECT_TRUE(stage.Sees("04:5")) << "he has to wait";
}

TEST_F(WayIntoMatch, AMatchThatIsFoundRightAfterAnotherCanBeAccepted) {
    party.Create(1, Stage::UserId);
    party.timeToFind = 3;
    Open();
    stage.Run(1);
    stage.Tap("startButton");
    stage.Tap("minimizeButton");
    stage.Run(4);
    // The last of the ten accepts far too late, so the match stays at 9 of 10.
    party.accepting.back().at = 1e9;  // somebody else doesn't accept
    stage.Tap("readyButton");
    stage.Run(9);
    ASSERT_EQ(stage.Read("playerReadyTotal"), "9 / 10");
    // Goes straight from one found match to the next, so the client never sees the search in
    // between. The readyButton must work again all the same.
    party.state = Peers::Party::State::Searching;
    party.Continue();  // finds the next one before the client has asked
    stage.Run(3);
    stage.Tap("readyButton");
    stage.Run(8);
    EXPECT_EQ(party.state, Peers::Party::State::InMatch);
}

TEST_F(WayIntoMatch, WhatWasKnownBeforeTheConnectionWentLeadsNobodyAnywhere) {
    party.Create(1, Stage::UserId);
    party.timeToFind = 0;
    Open();
    stage.Run(1);
    stage.Tap("startButton");
    stage.Run(2);
    ASSERT_EQ(MenuManager::GetCurrentPath(), "confirmmatch");
    // From here on no answer comes, so the client knows only the match it had been told of. That
    // mustn't bring the player back to confirmmatch or the lobby.
    stage.backEnd.Fail("", {.isDropped = true});
    stage.Run(11);
    while (MenuManager::GetPopupCount() > 0) stage.Back();
    stage.Back();
    stage.Tap("minimizeButton");
    stage.Run(3);
    while (MenuManager::GetPopupCount() > 0) stage.Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

}  // namespace
}  // namespace Menu::Shell

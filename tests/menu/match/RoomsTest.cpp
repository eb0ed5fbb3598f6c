// Custom rooms as a player goes through them, and where the back end's word leads him.
#include <gtest/gtest.h>

#include "foundation/MenuManager.h"
#include "menu/widgets/IPartyFinder.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"

namespace Menu::Match {
namespace {

using Foundation::MenuManager;
using Game::ServerGameMode;
using Peers::Room;

// Opens the main menu with a back end whose rooms the tests may change directly. The members are
// ready before the constructor's body runs, so the scene finds them.
struct RoomsTest : testing::Test {
    RoomsTest() { Peers::OpenScene("scene/menu"); }
    // Only for a player who sits in a room, as the pointer is null otherwise.
    Room& MyRoom() { return *rooms.FindRoomOf(Peers::People::MyId); }
    /// Puts the player into a room that he leads.
    void OpenMine(ServerGameMode mode) {
        // The room is opened at the back end without a tap. The client finds out by asking and
        // enters it within the 3 seconds.
        Peers::Rooms::Sit(rooms.Open({.name = "Mine", .master = Peers::People::MyId, .mode = mode}),
                          Peers::People::MyId);
        stage.Run(3);
    }
    Peers::Stage stage;
    Peers::Rooms& rooms = stage.backEnd.Know<Peers::Rooms>();
};

TEST_F(RoomsTest, TheListFollowsTheRooms) {
    stage.Open("roomlist");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Santai aja"));
    // The id is copied, because removing the room also ends the reference to it.
    const int gone = rooms.GetAll().front().id;
    std::erase_if(rooms.GetAll(), [=](const Room& room) { return room.id == gone; });
    // The client's list still shows the removed room. No time passes between this tap and the
    // check, so the next refresh can't be what removes it.
    stage.Tap("joinButton");
    EXPECT_FALSE(stage.Sees("Santai aja")) << "whoever taps a room that is gone sees that at once";
    EXPECT_TRUE(stage.Sees("5v5 no bots"));
    stage.backEnd.Fail("GET api/room/{}/{}", {.status = 500});
    // Every refresh of these 12 seconds fails. The rooms already shown must outlast that; only an
    // answer that really holds none may empty the list.
    stage.Run(12);
    EXPECT_TRUE(stage.Sees("5v5 no bots")) << "a failure removes nothing";
    stage.backEnd.Recover();
    rooms.GetAll().clear();
    stage.Run(6);
    EXPECT_TRUE(stage.Sees("No room is open"));
}

TEST_F(RoomsTest, ALockedRoomWantsItsPassword) {
    stage.Open("roomlist");
    stage.Tap("joinWithLockButton");
    EXPECT_TRUE(stage.Sees("Room name : Mabar malam"));
    stage.Type("roomPassInput", "wrong");
    stage.Tap("joinButton");
    EXPECT_TRUE(stage.Sees("Wrong password"));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "joinroom");
    // The refused password must not have seated him at the back end either.
    EXPECT_FALSE(rooms.FindRoomOf(Peers::People::MyId));
    stage.Type("roomPassInput", "1234");
    stage.Tap("joinButton");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "room");
    EXPECT_TRUE(stage.Find("startButton").empty()) << "it is somebody else's";
}

TEST_F(RoomsTest, ItsMasterFillsAndStartsIt) {
    stage.Open("roomlist");
    stage.Tap("createButton");
    // Two characters, one too few; the message goes once a longer name is typed.
    stage.Type("roomNameInput", "ab");
    EXPECT_TRUE(stage.Sees("3 to 30"));
    stage.Type("roomNameInput", "Teman-teman");
    EXPECT_FALSE(stage.Sees("3 to 30"));
    stage.Tap("createButton");
    stage.Run(1);
    ASSERT_EQ(MenuManager::GetCurrentPath(), "room");
    EXPECT_EQ(MyRoom().name, "Teman-teman");

    stage.Tap("addBotLeftButton");
    stage.Tap("addBotRightButton");
    // The master and two bots.
    EXPECT_EQ(MyRoom().CountTaken(), 3);
    stage.Tap("kickButton");
    EXPECT_EQ(MyRoom().CountTaken(), 2);
    stage.Tap("changeSlotButton");
    EXPECT_EQ(MyRoom().seats.at(1).userId, Peers::People::MyId);

    stage.Tap("minimizeButton");
    // Long enough for the client to hear again that he is in a room, which must not open it by
    // itself.
    stage.Run(3);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "") << "it stays small until he wants it back";
    stage.TapText("Go back");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "room");
    stage.Back();
    stage.Run(4);
    EXPECT_FALSE(rooms.FindRoomOf(Peers::People::MyId));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    // He left on his own, so he isn't told that he was removed.
    EXPECT_FALSE(stage.Sees("removed"));
}

TEST_F(RoomsTest, ADraftWithBansNeedsTenPeople) {
    OpenMine(ServerGameMode::TOURNAMENT_DRAFTING);
    ASSERT_EQ(MenuManager::GetCurrentPath(), "room");
    // He is alone in the room, so the start is refused.
    stage.Tap("startButton");
    EXPECT_TRUE(stage.Sees("All 10 places"));
    stage.Tap("okButton");
    // With the master these three bots fill four of his team's five places. The fifth is kept for
    // a person, so the next bot is refused and the count stays 4.
    for (int i = 0; i < 3; ++i) stage.Tap("addBotLeftButton");
    EXPECT_EQ(MyRoom().CountTaken(), 4);
    stage.Tap("addBotLeftButton");
    EXPECT_TRUE(stage.Sees("can't take a team's last place"));
    EXPECT_EQ(MyRoom().CountTaken(), 4);
}

TEST_F(RoomsTest, TellsWhoIsThrownOut) {
    OpenMine(ServerGameMode::CLASSIC_CUSTOM);
    // Changed at the back end only, so to the client it looks like being thrown out.
    rooms.Leave(Peers::People::MyId);
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    EXPECT_TRUE(stage.Sees("no longer in this group"));
}

TEST_F(RoomsTest, ARoomThatWasLeftStaysClosed) {
    OpenMine(ServerGameMode::CLASSIC_CUSTOM);
    stage.backEnd.Fail("GET api/room/CurrentRoom", {.delay = 1.5, .times = 1});  // by then the answer is out of date
    // The client asks within this time, and the answer is held back for 1.5 seconds. It was true
    // when asked but reaches him after he has left, and must not lead him into the room again.
    stage.Run(1.2);
    stage.Back();
    stage.Run(0.5);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    // Outlasts the late answer and gives the client time to ask anew.
    stage.Run(3);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    EXPECT_FALSE(stage.Sees("group"));
}

TEST_F(RoomsTest, WhoLeavesInAHurryIsNotToldThatHeIsOut) {
    OpenMine(ServerGameMode::CLASSIC_CUSTOM);
    stage.backEnd.Fail("PUT api/room/v2/LeaveRoom", {.delay = 3});
    // The second Back comes while the first one's request is still on its way. It must neither
    // close the main menu nor let the client take the missing room for a removal.
    stage.Back();
    stage.Back();
    stage.Run(6);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    EXPECT_FALSE(stage.Sees("group"));
    EXPECT_TRUE(stage.Sees("Play classic"));
}

TEST_F(RoomsTest, NobodyIsLedAnywhereWhileTheSearchIsOff) {
    auto* const finder = Engine::Scenes::FindFirst<IPartyFinder>(true);
    finder->SetSearching(false);
    // The party exists from here on, but the client may not act on it until the search is on
    // again; then it has to find it without further help.
    stage.backEnd.Know<Peers::Party>().Create(1, Peers::Stage::UserId);
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    finder->SetSearching(true);
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyclassic");
}

TEST_F(RoomsTest, InvitationsLeadToTheirLobbyOrRoom) {
    auto& party = stage.backEnd.Know<Peers::Party>();
    const int friendId = stage.backEnd.Know<Peers::People>().GetAll()[3].id;
    party.Invite(friendId, 2);
    stage.Run(3);
    stage.Tap("declineButton");
    // Time enough to ask for invitations again; the declined one must not return.
    stage.Run(3);
    EXPECT_TRUE(stage.Find("declineButton").empty());
    rooms.Invite(friendId);
    stage.Run(3);
    stage.Tap("acceptButton");
    stage.Run(3);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "room");
    // He leaves the room before the next invitation, which leads to a party.
    stage.Back();
    stage.Run(3);
    // Invited with 2 he ends in the ranked lobby, while the party created with 1 in the test above
    // led to the classic one.
    party.Invite(friendId, 2);
    stage.Run(3);
    stage.Tap("acceptButton");
    stage.Run(4);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "lobbyranked");
}

}  // namespace
}  // namespace Menu::Match

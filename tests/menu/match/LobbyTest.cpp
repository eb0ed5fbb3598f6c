/*
 * Plays the party lobby and the search for a match by taps, against a simulated back end in the
 * same process. The fixture puts the player into a party and opens the screen. The tests then
 * alter the back end's party directly, let time pass with Run, and look at what the client shows
 * or sends. Run counts in seconds, so many checks depend on how a delay, a countdown and the time
 * that has run lie to each other. The last test needs no screen: it calls the rank text's function
 * directly.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/ui/Focus.h"
#include "foundation/MenuManager.h"
#include "menu/match/lobby/BaseLobbyController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Match {
namespace {

using Client::RankId;
using Peers::Stage;

struct Lobby : Stage {
    /// The player and two others.
    explicit Lobby(int leader = UserId, const char* route = "lobbyclassic") {
        // The party has to exist before the screen opens, because its id is part of what the route
        // is given.
        party.Create(1, leader);
        party.Gather(2);
        // Somebody else's party does not hold the player yet, so he is added as a member.
        if (leader != UserId) party.members.push_back(UserId);
        Open(route, {0, party.id});
        Run(1);
    }
    // Refers to the back end's own object: whatever a test writes here is what the client hears
    // next. It is bound before the constructor's body runs, though it is declared below it.
    Peers::Party& party = backEnd.Know<Peers::Party>();
};

TEST(Lobby, FindsAMatchThatAllAccept) {
    Lobby lobby;
    // One button for each of the two others; the player can't kick himself.
    EXPECT_EQ(lobby.Find("kickButton").size(), 2u);
    lobby.Tap("startButton");
    lobby.Run(1.5);
    EXPECT_TRUE(lobby.Sees("Finding a match..."));
    EXPECT_TRUE(lobby.Find("startButton").empty());
    EXPECT_TRUE(lobby.Find("kickButton").empty()) << "the party stays as it is while it searches";
    lobby.Run(14);  // he is the last one, and the match goes on before he hears that he has accepted
    lobby.backEnd.Fail("POST api/lobby/Match/Accept", {.delay = 4});
    lobby.backEnd.Fail("GET", {.status = 502, .times = 1, .isForEach = true});  // no error may lie over the button
    lobby.Run(1.5);
    lobby.Tap("readyButton");
    // The answer takes 4 seconds, so after 1.5 the button can only have gone because of the tap.
    lobby.Run(1.5);
    EXPECT_TRUE(lobby.Find("readyButton").empty());
    // Outlasts the rest of the 4 seconds, so the late answer has arrived when the total is read.
    lobby.Run(10);
    EXPECT_EQ(lobby.Read("playerReadyTotal"), "10 / 10");
    EXPECT_FALSE(lobby.Sees("OK")) << testing::PrintToString(lobby.GetTexts());
}

TEST(Lobby, AMatchThatWasFoundStaysUntilItIsOver) {
    Lobby lobby;
    lobby.party.timeToFind = 0;
    lobby.party.timeToAccept = 5;
    lobby.Tap("startButton");
    lobby.Run(3);
    // Back must not put the found match away: readyButton is still needed below.
    lobby.Back();
    lobby.Run(1);
    // The answer comes after the time to accept has run out.
    lobby.backEnd.Fail("POST api/lobby/Match/Accept", {.code = 110, .delay = 8});
    lobby.Tap("readyButton");
    // Lands between the two limits: the 5 seconds to accept are over, the answer after 8 is still
    // to come.
    lobby.Run(7);
    EXPECT_TRUE(lobby.Find("readyButton").empty());
    lobby.Open("happyhourguide");
    // The refusal arrives about a second into this run and must not lead him away from the screen
    // he has opened since.
    lobby.Run(10);
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "happyhourguide");
}

TEST(Lobby, NothingHidesThatAMatchWasFound) {
    using Foundation::MenuManager;
    const char* const menus[] = {"settings", "newksatriya", "dailymission"};
    const char* const popups[] = {"battlereward", "rate", "itemreward", "purchaseconfirmation", "confirmation"};
    for (const bool isOpenBefore : {true, false}) {
        Lobby lobby;
        const auto open = [&] {
            for (const char* const route : menus) lobby.Open(route);
            for (const char* const route : popups) lobby.Open(route);
        };
        // With 12 seconds to search, the eight screens are open before the match is found; with 0
        // they come on top of it afterwards. Both orders must end alike.
        lobby.party.timeToFind = isOpenBefore ? 12 : 0;
        lobby.Tap("startButton");
        if (isOpenBefore) open();
        while (MenuManager::GetCurrentPath() != "confirmmatch") lobby.Run(0.1);
        if (!isOpenBefore) open();
        // The popups are held back, not lost: the count is 0 while he has to answer, and all five
        // are there again once he has accepted.
        EXPECT_EQ(MenuManager::GetPopupCount(), 0);
        lobby.Tap("readyButton");
        lobby.Run(1);
        EXPECT_EQ(MenuManager::GetPopupCount(), int(std::size(popups)));
        // Close tells whether the route was open, so this proves that the three menus have
        // survived underneath.
        for (const char* const route : menus) EXPECT_TRUE(MenuManager::Close(route)) << route;
    }
}

TEST(Lobby, NoKeyboardLiesOverAMatchThatWasFound) {
    Lobby lobby;
    lobby.Tap("startButton");
    lobby.Type("chatInput", "Good lu");
    // Without this the check further down would also pass if the field had never had the focus.
    ASSERT_TRUE(Engine::Focus::Get());
    lobby.Run(8);
    ASSERT_EQ(Foundation::MenuManager::GetCurrentPath(), "confirmmatch");
    EXPECT_FALSE(Engine::Focus::Get());
    EXPECT_TRUE(lobby.Sees("Good lu")) << "what he has typed stays";
}

TEST(Lobby, AMatchThatWasFoundKeepsNobodyWithoutAConnection) {
    Lobby lobby;
    lobby.party.timeToFind = 0;
    lobby.Tap("startButton");
    lobby.Run(3);
    ASSERT_EQ(Foundation::MenuManager::GetCurrentPath(), "confirmmatch");
    lobby.backEnd.Fail("", {.isDropped = true});
    lobby.Run(31);
    // No answer gets through any more, so the client has to count down to 0 by itself.
    EXPECT_EQ(lobby.Read("countdown"), "0");
    while (Foundation::MenuManager::GetPopupCount() > 0) lobby.Back();  // that the connection is lost
    // While there was time to accept, Back was refused; at 0 it has to work, or he would be stuck
    // here.
    lobby.Back();
    EXPECT_NE(Foundation::MenuManager::GetCurrentPath(), "confirmmatch");
}

TEST(Lobby, TellsWhoMissedAMatchThatHeHasToWait) {
    for (const bool isLeader : {true, false}) {
        Lobby lobby;
        lobby.party.timeToFind = 0;
        lobby.party.timeToAccept = 4;
        if (!isLeader) lobby.party.leader = lobby.party.members.back();  // who begins the search after a while
        if (isLeader) lobby.Tap("startButton");
        // Nobody taps readyButton, so the 4 seconds to accept run out. The leader searches at once
        // and needs 8 seconds for all of it; as a member he first waits until the new leader
        // begins, hence 16.
        lobby.Run(isLeader ? 8 : 16);
        EXPECT_TRUE(lobby.Sees("04min")) << isLeader;
    }
}

TEST(Lobby, TellsWhoWasAwayWhenAMatchWasFoundThatHeHasToWait) {
    for (const bool isMinimized : {false, true}) {
        Lobby lobby;
        lobby.Tap("startButton");
        lobby.Run(2);
        if (isMinimized) lobby.Tap("minimizeButton");
        // The party is changed at the back end alone, as if a match had been found and missed
        // meanwhile. The client learns of it from its next answer.
        lobby.party.state = Client::LobbyStatus::Penalty;
        lobby.party.penalties[Stage::UserId] = Engine::Clock::UtcTicks() + 300 * Engine::Clock::TicksPerSecond;
        // A minimized lobby has no screen to tell him on, so it is opened again before the text is
        // looked for.
        if (isMinimized) lobby.Open("lobbyclassic", {0, lobby.party.id});
        lobby.Run(3);
        // Of 300 seconds about 297 are left after the run: 4 whole minutes and 57 seconds, written
        // as 04min.
        EXPECT_TRUE(lobby.Sees("04min")) << isMinimized;
    }
}

TEST(Lobby, TellsForHowLongAMemberHasToWait) {
    Lobby lobby;
    // The penalty is another member's, yet it is the leader who has to be told when he tries to
    // start.
    lobby.party.penalties[lobby.party.members.back()] = Engine::Clock::UtcTicks() + 300 * Engine::Clock::TicksPerSecond;
    lobby.Tap("startButton");
    EXPECT_TRUE(lobby.Sees("04min"));
}

TEST(Lobby, LetsTheLeaderDecideWhoStays) {
    Lobby lobby;
    lobby.Tap("kickButton");
    lobby.Run(1.5);
    EXPECT_EQ(lobby.party.members.size(), 2u);
    // One other member is left after the kick, and the leadership goes to him. With it the player
    // loses the buttons to start and to choose.
    lobby.Tap("chooseRMButton");
    lobby.Run(1.5);
    EXPECT_NE(lobby.party.leader, Stage::UserId);
    EXPECT_TRUE(lobby.Find("startButton").empty());
    EXPECT_TRUE(lobby.Find("chooseRMButton").empty());
}

TEST(Lobby, EndsALongSearchAndTellsSo) {
    Lobby lobby;
    lobby.party.timeToFind = 1e9;
    lobby.Tap("startButton");
    // Makes the search look 237 seconds older. One more second gives about 238, still below the
    // limit of 240; four more give about 242 and end it.
    lobby.party.since -= 237;
    lobby.Run(1);
    EXPECT_EQ(lobby.party.state, Client::LobbyStatus::Searching);
    lobby.Run(4);
    EXPECT_EQ(lobby.party.state, Client::LobbyStatus::InParty);
    EXPECT_TRUE(lobby.Sees("within 4 minutes"));
}

TEST(Lobby, TellsWhoWasRemovedButNotWhoLeaves) {
    Lobby leaving;
    leaving.Back();
    leaving.Run(2);
    EXPECT_EQ(leaving.party.id, -1);
    EXPECT_TRUE(leaving.Find("startButton").empty());
    // He has left by his own wish, so no message may speak of the group.
    EXPECT_FALSE(leaving.Sees("group"));
    leaving.party.Create(1, Stage::UserId);
    leaving.Open("lobbyclassic", {0, leaving.party.id});
    // This time he is taken out at the back end without the client having asked, which it has to
    // notice and tell.
    leaving.party.Leave();
    leaving.Run(3);
    EXPECT_TRUE(leaving.Sees("group"));
}

TEST(Lobby, WhoLeavesLooksForNoMatchAnyMore) {
    using namespace testing;
    Lobby lobby;
    lobby.backEnd.Fail("GET api/lobby", {.delay = 3});
    lobby.Run(6.5);  // the client is asking which party he is in
    lobby.Tap("startButton");
    lobby.Back();
    // Longer than the 3 seconds that a read may take, so a search that was only waiting for that
    // answer would have been sent by now.
    lobby.Run(8);
    EXPECT_THAT(lobby.TakeRequests(), Not(Contains(HasSubstr("Queue"))));
}

TEST(Lobby, SaysWhichRanksFitTheParty) {
    // The expected texts fit one rule: a member can play with his own rank and the ones next to
    // it, and the party gets what they share. With Atirathi as 4, members of 3 and 5 allow 2 to 4
    // and 4 to 6, which leaves 4 alone.
    const struct {
        RankId leader;
        std::vector<int> others;
        std::string ranks;
    } cases[] = {
        {RankId::Ardharathi, {2}, "Ardharathi, Rathi"},
        {RankId::Atirathi, {3, 5}, "Atirathi"},
        {RankId::Atirathi, {5}, "Atirathi, Maharathi"},
        {RankId::Atirathi, {}, "Ekarathi, Atirathi, Maharathi"},
        {RankId::Mahamaharathi, {}, "Atimaharathi, Mahamaharathi"},
        {RankId::None, {}, "Ardharathi"},
    };
    Stage stage;
    for (const auto& each : cases) {
        LobbyModel::LobbyDetailResult detail;
        // The leader's rank is passed separately; the members in the list have another id than
        // his, so they count as the others.
        detail.set_lobby_leader(1);
        for (const int rank : each.others) {
            auto& member = *detail.add_lobby_members();
            member.set_user_id(2);
            member.set_rank(rank);
        }
        // The tag's brackets on both sides demand the whole list. Without them "Atirathi" would
        // also be found in "Atirathi, Maharathi".
        EXPECT_NE(GetCompatibleRank(each.leader, detail).find(">" + each.ranks + "<"), std::string::npos)
            << GetCompatibleRank(each.leader, detail);
    }
}

}  // namespace
}  // namespace Menu::Match

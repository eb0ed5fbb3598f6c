// The drawer with friends beside the home screen and the lobbies.
#include <gmock/gmock.h>

#include "client/session/Login.h"
#include "engine/core/ScopeGuard.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"

namespace Menu::Community {
namespace {

using Services::PlayerStatus;

// Three friends, each with a different status, are in place before the home screen opens. The
// tests change people and the party directly in the back end, and look in the drawer for what
// comes of it.
struct FriendPanel : testing::Test {
    FriendPanel() {
        for (const char* name : {"Sagara", "Kelana", "Mentari"}) people.Befriend(people.Find(name)->id);
        people.Find("Sagara")->status = PlayerStatus::Online;
        people.Find("Kelana")->status = PlayerStatus::InGame;
        people.Find("Mentari")->status = PlayerStatus::Offline;
        Peers::OpenScene("scene/menu");
        stage.Run(1);
    }
    Peers::Stage stage;
    Peers::People& people = stage.backEnd.Know<Peers::People>();
};

TEST_F(FriendPanel, InvitesIntoThePartyThatThereIs) {
    stage.Tap("showButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Sagara"));
    EXPECT_TRUE(stage.Find("inviteButton").empty()) << "there is nothing to invite him into";
    stage.Tap("hideButton");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Sagara"));
    stage.Tap("showButton");
    // The drawer takes Back for itself while it is open, so no popup may appear.
    stage.Back();
    EXPECT_FALSE(stage.Sees("Sagara"));
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0) << "it only closes the panel";

    stage.TapText("Play classic");
    stage.Run(4);
    // What follows makes sense only in the lobby, where there is a party to invite into, so the
    // test stops here if it isn't reached.
    ASSERT_EQ(Foundation::MenuManager::GetCurrentPath(), "lobbyclassic");
    stage.Tap("showButton");
    stage.Run(1);
    // Of the three only Sagara is Online; Kelana is in a match and Mentari is offline, so neither
    // gets a button.
    ASSERT_EQ(stage.Find("inviteButton").size(), 1u) << "the others aren't free";
    stage.Tap("inviteButton");
    EXPECT_TRUE(stage.Sees("Your invitation to Sagara is on its way."));
    stage.Run(0.5);
    EXPECT_FALSE(stage.Find("hideButton").empty()) << "the next friend can be invited";

    // Time for the invitation to be accepted in the back end.
    stage.Run(3);
    auto& party = stage.backEnd.Know<Peers::Party>();
    // Ends the test if nobody has joined, since the next line needs a second member to remove.
    ASSERT_EQ(party.members.size(), 2u);
    party.Remove(1);
    // Closes the drawer and opens it again, so that the second invitation starts from a newly
    // shown list.
    stage.Tap("hideButton");
    stage.Run(1);
    stage.Tap("showButton");
    stage.Run(1);
    stage.Tap("inviteButton");
    stage.Run(3);
    EXPECT_EQ(party.members.size(), 2u) << "whoever was removed can be invited again";
}

TEST_F(FriendPanel, FollowsWhatFriendsDo) {
    stage.Tap("showButton");
    stage.Run(1);
    people.Find("Mentari")->status = PlayerStatus::Finding;
    // The drawer stays open meanwhile: the new status must show up without the player doing
    // anything.
    stage.Run(2.5);
    EXPECT_TRUE(stage.Sees("Finding a match"));
    stage.TapText("Guild");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Mentari"));
    EXPECT_TRUE(stage.Sees("You aren't in a guild yet."));
    stage.Open("social");
    stage.Run(1);
    EXPECT_TRUE(stage.Find("showButton").empty());
    stage.Clear();
    // Looked for twice, soon after the return and a second later, so that a button that comes and
    // then vanishes again is noticed too.
    stage.Run(0.2);
    EXPECT_FALSE(stage.Find("showButton").empty()) << "it is there again at once";
    stage.Run(1);
    EXPECT_FALSE(stage.Find("showButton").empty());
}

TEST_F(FriendPanel, OpensAMatchToTestersOnceItHasBegunInEarnest) {
    // The flag is static and outlives the fixture. The guard resets it however the test ends, so
    // that later tests don't run as testers.
    const Engine::ScopeGuard reset([] { Client::SessionData::TesterAccount = false; });
    Client::SessionData::TesterAccount = true;
    people.Find("TukangSate")->status = PlayerStatus::InGame;
    people.Befriend(people.Find("TukangSate")->id);
    stage.Tap("showButton");
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("TukangSate"));
    // Kelana is in a match as well, from the constructor, but gets no button: being InGame isn't
    // enough.
    EXPECT_EQ(stage.Find("spectateButton").size(), 1u) << "TukangSate's match is a minute old";
    // Discards the requests made so far, so that the one found below comes from the tap.
    stage.TakeRequests();
    stage.Tap("spectateButton");
    stage.Run(0.5);
    EXPECT_THAT(stage.TakeRequests(), testing::Contains(testing::HasSubstr("GET api/room/Spectate")));
}

}  // namespace
}  // namespace Menu::Community

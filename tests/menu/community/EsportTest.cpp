// The pages about competitions, and the player's card for them.
#include <gmock/gmock.h>

#include "engine/device/ScriptedDevice.h"
#include "peers/stage/Stage.h"

namespace Menu::Community {
namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

// These tests open the competition pages by their routes and check what can be seen, or which
// calls reach the phone. The rooms and their message board are tested on the same stage further
// down.
struct Esport : testing::Test {
    /// Types into a field of the card, and looks at what is kept when the editing ends.
    std::string Enter(const char* field, int place, const char* text) {
        stage.Type(field, text);
        // Expects the card to be in editing mode. The first toggle ends it, so that the value read
        // is the one that was kept; the second starts it again, so that calls can follow each
        // other.
        stage.Tap("editToggle");
        const std::string kept = stage.Read("valueTexts", place);
        stage.Tap("editToggle");
        return kept;
    }
    Peers::Stage stage;
};

TEST_F(Esport, ShowsFourBannersAtATimeAndOpensTheirPages) {
    stage.Open("esport");
    stage.Run(1);
    EXPECT_EQ(stage.Find("eventImage").size(), 4u);
    stage.Tap("nextButton");
    // Five banners in all: four on the first page and one on the second. The first place here is
    // therefore the fifth banner, and the next place is empty.
    EXPECT_EQ(stage.Find("eventImage").size(), 1u);
    EXPECT_TRUE(stage.Find("nextButton").empty());
    stage.Tap("simpleNewsItemList", 0);
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("OpenUrl https://example.com/cup/5"));
    stage.Tap("simpleNewsItemList", 1);
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Not(Contains(HasSubstr("OpenUrl")))) << "there is nothing";
}

TEST_F(Esport, ShowsTournamentsWhoseBannersCannotBeHad) {
    // Only the request for the banners fails; the tournaments must still fill their four places
    // instead of giving way to the notice that there are none.
    stage.backEnd.Fail("GET TournamentNews", {.status = 404});
    stage.Open("esport");
    stage.Run(1);
    EXPECT_EQ(stage.Find("eventImage").size(), 4u);
    EXPECT_FALSE(stage.Sees("No event here for now"));
}

TEST_F(Esport, LeadsFromListsToWhatTheyTellOf) {
    stage.Open("esport/news");
    stage.TapText("Open Cup 3");
    stage.Tap("closeButton");
    stage.Open("esport/overview");
    // Drags the row to the left, to bring the news within reach of the tap.
    stage.Drag("scrollRectSnap", {-900, 0});
    stage.TapText("News 1");
    stage.Tap("closeButton");
    stage.Open("esport/schedule");
    stage.Tap("registrationScheduleButton");
    stage.Tap("closeButton");
    EXPECT_TRUE(stage.Sees("Match B"));
    stage.TapText("Match B");
    EXPECT_TRUE(stage.Sees("Watch the match"));
    stage.Tap("okButton");
    stage.Open("esport/leaderboard");
    stage.TapText("Players");
    EXPECT_TRUE(stage.Sees("KopiTubruk")) << "players have their names";
    stage.TapText("Teams");
    EXPECT_FALSE(stage.Sees("KopiTubruk"));
}

TEST_F(Esport, KeepsOnlyWhatIsRightOnTheCard) {
    stage.Open("esport/mydata");
    // Enter needs the card in editing mode from the start.
    stage.Tap("editToggle");
    EXPECT_EQ(Enter("nameInput", 0, "Sri Ayu"), "Sri Ayu");
    // One letter is refused, and the name from the line before stays.
    EXPECT_EQ(Enter("nameInput", 0, "x"), "Sri Ayu");
    stage.Tap("faveRole01Button");
    stage.TapText("Mage");
    stage.Tap("changeButton");
    stage.Tap("faveRole02Button");
    EXPECT_THROW(stage.TapText("Mage"), Engine::Untouchable) << "the first place has it";
    // Leaves the choice without having made one, so the second role stays "-".
    stage.Tap("changeButton");
    EXPECT_EQ(stage.Read("faveRoleTexts", 0), "Mage");
    EXPECT_EQ(stage.Read("faveRoleTexts", 1), "-");
    // Going to another tab and back builds the page anew, and the name entered above is gone.
    stage.TapText("Overview");
    stage.TapText("My data");
    EXPECT_EQ(stage.Read("valueTexts", 0), "-") << "it lasts as long as the page";
}

// A suite of its own that takes nothing but the stage from Esport.
struct Rooms : Esport {};

TEST_F(Rooms, BelongToWhomTheyWereOpenedFor) {
    stage.Open("myroom", {101});
    EXPECT_TRUE(stage.Sees("KopiTubruk's Base"));
    // The reception room is opened from within the base and must keep its owner, although nobody
    // is named again. Opened by its route without an argument, as below, it is the player's own.
    stage.Tap("receptionRoomButton");
    stage.TapText("Trophy");
    EXPECT_TRUE(stage.Sees("KopiTubruk's Trophy"));
    stage.Clear();
    stage.Open("receptionroom");
    EXPECT_TRUE(stage.Sees("Rimba's Reception Room"));
}

TEST_F(Rooms, HaveABoardWhereOthersLeaveMessages) {
    stage.Open("bulletinboard", {101});
    // On someone else's board the player can post but not delete; on his own it is the other way
    // round.
    EXPECT_TRUE(stage.Find("deleteButton").empty());
    stage.Tap("postButton");
    stage.Type("messageInput", "See you tonight");
    stage.Tap("sendButton");
    EXPECT_TRUE(stage.Sees("See you tonight"));
    stage.Clear();
    stage.Open("bulletinboard");
    EXPECT_TRUE(stage.Find("postButton").empty());
    // The second button belongs to "Hai"; the other message has to survive.
    stage.Tap("deleteButton", 1);
    EXPECT_FALSE(stage.Sees("Hai"));
    EXPECT_TRUE(stage.Sees("Apa Kabar"));
}

}  // namespace
}  // namespace Menu::Community

// The leaderboards, and a match of the past.
#include <gmock/gmock.h>

#include "menu/community/leaderboard/BoardRow.h"
#include "menu/community/watch/SpectateSamples.h"
#include "peers/stage/Stage.h"
#include "peers/world/People.h"

namespace Menu::Community {
namespace {

// The player and Badranaya hold the same rank and tier, and 12 stars against 11 set the player
// just ahead. That's why Badranaya later reads 2 in the world and still 1 at home.
struct Leaderboard : testing::Test {
    Leaderboard() {
        people.GetMe().wins = 10'000;
        people.GetMe().matches = 20'000;
        people.GetMe().standing = {.rank = 7, .tier = 0, .stars = 12};
        people.GetMe().country = 196;
        people.Find("Badranaya")->standing = {.rank = 7, .tier = 0, .stars = 11};
    }
    Peers::Stage stage;
    // Bound to the people inside the stage's back end, so it must be declared after stage. The
    // constructor body runs once both exist.
    Peers::People& people = stage.backEnd.Know<Peers::People>();
};

TEST_F(Leaderboard, ShowsTheWorldTheCountryAndThePlayer) {
    stage.Open("leaderboard");
    stage.Run(2);
    EXPECT_EQ(stage.Read("regionText"), "Singapore") << "it begins with the player's country";
    EXPECT_EQ(stage.Read("rankStarsCount"), "x 12");

    // The answer for World takes 2 seconds, and the player is back on Country long before. Running
    // 3 seconds lets it arrive, and it must not replace the list that is now chosen.
    stage.backEnd.Fail("GET api/leaderboard/Rank/Global", {.delay = 2});
    stage.TapText("World");
    stage.TapText("Country");
    stage.Run(3);
    EXPECT_EQ(stage.Read("regionText"), "Singapore") << "a late answer isn't wanted any more";
    // Without this the next World list would be late as well, and 2 seconds might not be enough
    // for it.
    stage.backEnd.Recover();
    stage.TapText("World");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Indonesia"));
    stage.TapText("Badranaya");
    EXPECT_EQ(stage.Read("globalRank"), "2");
    EXPECT_EQ(stage.Read("localRank"), "1");
    stage.TapText("Friends");
    EXPECT_TRUE(stage.Sees("no ranking among friends"));
    EXPECT_FALSE(stage.Sees("Indonesia"));

    stage.TapText("Victories");
    stage.Run(1);
    // 10,000 wins in 20,000 matches make the 50.00 %.
    EXPECT_TRUE(stage.Sees("Victories : 10,000"));
    EXPECT_TRUE(stage.Sees("Win rate : 50.00 %"));
}

TEST_F(Leaderboard, KeepsItsListWhenItCannotBeHadAnew) {
    stage.Open("leaderboard");
    stage.Run(11);  // for so long the client believes that it knows
    // The failure stays on to the end of the test, so both the pull and the later change to World
    // run into it.
    stage.backEnd.Fail("", {.status = 500});
    stage.Drag("seasonRankScrollView", {0, -500});
    stage.Run(1);
    EXPECT_FALSE(stage.TakeErrors().empty());
    EXPECT_EQ(stage.Read("regionText"), "Singapore");
    EXPECT_EQ(stage.Read("rankStarsCount"), "x 12");
    // The country's list was loaded before and can be kept, but there is none to fall back on for
    // World. A failure then has to be told apart from a list that is truly empty.
    stage.TapText("World");
    EXPECT_TRUE(stage.Sees("The list couldn't be loaded. Pull it down to try again."));
    EXPECT_FALSE(stage.Sees("Nobody is on this list yet"));
}

TEST_F(Leaderboard, OffersToFollowWhomThePlayerDoesnt) {
    stage.Open("leaderboard/victory");
    stage.Run(1);
    stage.TapText("World");
    stage.Run(2);
    EXPECT_TRUE(stage.Find("showProfileButton").empty());
    const std::string name = "Badranaya";
    stage.TapText(name);
    stage.Tap("followButton");
    EXPECT_TRUE(stage.Sees("You follow " + name));
    // Compares the whole list, so the player must follow nobody at the start and exactly this one
    // afterwards.
    EXPECT_EQ(people.following, std::vector{people.Find(name)->id});
    stage.Run(2);
    EXPECT_TRUE(stage.Find("followButton").empty());
    stage.TapText("Telaga");
    EXPECT_FALSE(stage.Find("followButton").empty());
    stage.Tap("userNameText");
    EXPECT_TRUE(stage.Find("followButton").empty()) << "nobody follows himself";
}

TEST(Watch, ShowsWhatThereIsToBeSeen) {
    Peers::Stage stage;
    stage.Open("watch");
    EXPECT_TRUE(stage.Sees("Popular H"));
    EXPECT_EQ(stage.Read("players9"), "Player J");
    stage.TapText("By hero");
    // The answer about heroes comes after the player has moved on to Videos, where it must not
    // open the choice of heroes.
    stage.backEnd.Fail("GET api/account/Ksatriya/Release", {.delay = 2});
    stage.Tap("ksatriyaSelectButton");
    stage.TapText("Videos");
    stage.Run(3);
    EXPECT_TRUE(stage.Find("selectButton").empty()) << "nobody wants to choose a hero there";
    stage.TapText("Matches");
    stage.TapText("By hero");
    stage.Tap("ksatriyaSelectButton");
    stage.TapText("Heron");
    stage.Tap("selectButton");
    EXPECT_EQ(stage.Read("ksatriyaSelect"), "Heron");
    // Tapping a hero just marks him, and selectButton makes it count. Closing instead drops Lark
    // and keeps Heron.
    stage.Tap("ksatriyaSelectButton");
    stage.TapText("Lark");
    stage.Tap("closeButton");
    EXPECT_EQ(stage.Read("ksatriyaSelect"), "Heron") << "the player thought better of it";
    stage.TapText("Videos");
    stage.TapText("Broadcast");
    stage.TapText("Videos");
    // Leaving Videos and coming back must not put a second set of entries beside the first.
    EXPECT_EQ(stage.Find("videoDuration").size(), 18u);

    // The age is told in its largest whole unit and the rest is dropped: 25 hours are 1d, 90
    // minutes are 1h. The 59.0 keeps the division from being one of integers, which would give 0.
    const auto ago = [](double minutes) {
        return DescribeAge(Engine::DateTime::UtcNow() - Engine::TimeSpan::FromMinutes(minutes));
    };
    EXPECT_EQ(ago(25 * 60), "1d ago.");
    EXPECT_EQ(ago(90), "1h ago.");
    EXPECT_EQ(ago(1), "1m ago.");
    EXPECT_EQ(ago(59.0 / 60), "59s ago.");
}

}  // namespace
}  // namespace Menu::Community

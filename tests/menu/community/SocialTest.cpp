// The social screen as a player goes through it: lists that come page by page, and what he does about those in them.
#include <gmock/gmock.h>

#include "engine/core/Random.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/People.h"

namespace Menu::Community {
namespace {

using testing::Contains, testing::HasSubstr, testing::Not;

struct Social : testing::Test {
    // Runs after stage and people are built, and before a test opens a screen, so the lists are
    // read from a world that is already full.
    Social() { stage.PlayForAYear(); }
    void Open(const char* route) {
        stage.Open(route);
        stage.Run(1);
    }
    // A positive way moves on towards the end of the list, where the next page is asked for. The
    // second afterwards leaves time for the answer.
    void Pull(float way) {
        stage.Drag("scrollRect", {0, way});
        stage.Run(1);
    }
    // Typing alone isn't relied on: Return sends the search, and the second lets its answer come
    // in.
    void Search(const char* name) {
        stage.Type("searchFriendInput", name);
        stage.touch.Press(Engine::Key::Return);
        stage.Run(1);
    }
    /// The requests of one operation since the last call.
    std::vector<std::string> Asked(const std::string& operation) {
        // Taking the requests empties the record, so those of other operations are lost too.
        // Whoever needs two operations must get them from one call.
        auto lines = stage.TakeRequests();
        std::erase_if(lines, [&](const auto& line) { return line.find(operation) == line.npos; });
        return lines;
    }
    Peers::Stage stage;
    Peers::People& people = stage.backEnd.Know<Peers::People>();
};

TEST_F(Social, FriendsComePageByPageAndStayTrue) {
    Open("social");
    EXPECT_THAT(stage.Read("count"), HasSubstr(">23<"));
    EXPECT_TRUE(stage.Sees("Arunika"));
    EXPECT_FALSE(stage.Sees("TukangSate"));
    // The name sought is far down, so the list is dragged and given time to load in turns until
    // its last page is there.
    for (int i = 0; i < 3; ++i) {
        stage.Drag("scrollRect", {0, 900});
        stage.Drag("scrollRect", {0, 900});
        stage.Run(1);
    }
    EXPECT_TRUE(stage.Sees("TukangSate")) << "the last one by name";

    const auto left = std::ranges::find(people.following, people.Find("TukangSate")->id);
    // This changes the world behind the client's back. No longer following him is enough to end
    // the friendship. The erase needs a valid position, so he must be among the followed until
    // here.
    people.following.erase(left);
    // The client asks for its friends again on its own. Two of these requests fail, and a failed
    // one must not take a name off the list.
    stage.backEnd.Fail("GET api/social/v2/Friend", {.status = 500, .times = 2});
    stage.Run(2.5);
    EXPECT_TRUE(stage.Sees("TukangSate")) << "what can't be read may still be there";
    stage.backEnd.Recover();
    stage.Run(5);
    EXPECT_FALSE(stage.Sees("TukangSate"));
    // The refresh takes out the one who left and keeps the others that were loaded.
    EXPECT_TRUE(stage.Sees("Senandung"));
}

TEST_F(Social, SortsAndSearchesFromTheFirstPageOn) {
    Open("social/following");
    stage.Tap("dropDownMenu");
    EXPECT_FALSE(stage.Sees("win rate")) << "for friends alone";
    stage.TapText("Name Z to A");
    stage.Run(1);
    // Clears what opening and sorting have asked, so that the search is looked at alone.
    stage.TakeRequests();
    Search("an");
    // ElementsAre wants exactly one request. It must start at page 1 again and still carry the
    // order chosen before, which is sort=1.
    EXPECT_THAT(Asked("Following"), testing::ElementsAre(testing::AllOf(HasSubstr("keyword=an"), HasSubstr("page=1"),
                                                                        HasSubstr("sort=1"))));
    stage.TapText("Friends");
    stage.Run(1);
    EXPECT_EQ(stage.Read("searchFriendInput"), "Name of a player") << "each page begins anew";
    EXPECT_TRUE(stage.Sees("Name A to Z"));
    Search("nobody at all, however long he types");
    // What is left of the long text is 16 characters, counting spaces and the comma.
    EXPECT_EQ(stage.Read("searchFriendInput"), "nobody at all, h") << "no name is longer";
    EXPECT_TRUE(stage.Sees("Nobody has a name like that."));
    // This would also match a sentence beginning with "You haven't". The text for a search without
    // a result must not be mixed up with the one for an empty list.
    EXPECT_FALSE(stage.Sees("You have")) << "he has friends";
}

TEST_F(Social, SendsEachFriendOriOnceADay) {
    Open("social");
    stage.TakeRequests();
    stage.Tap("giftButton");
    EXPECT_TRUE(stage.Sees("You sent 10 ORI to Arunika"));
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Sent today"));
    EXPECT_EQ(people.gifts.size(), 1u);
    // Arunika's button has given way to the note by now, so the first button found belongs to the
    // next friend.
    stage.Tap("giftButton");
    EXPECT_EQ(people.gifts.size(), 2u) << "the next friend's";
}

TEST_F(Social, SendsWhatHastyFingersGive) {
    Open("social");
    // With a second's delay the three taps are done before the first answer is in. Until then the
    // buttons keep their places, which is what lets the index 0, 1, 2 reach three different
    // friends.
    stage.backEnd.Fail("", {.delay = 1});
    for (int friendOf = 0; friendOf < 3; ++friendOf) stage.Tap("giftButton", friendOf);
    stage.Run(2);
    EXPECT_EQ(people.gifts.size(), 3u);
    EXPECT_EQ(stage.Find("lockGiftButton").size(), 3u);
}

TEST_F(Social, AsksBeforeItChangesWhoIsWho) {
    Open("social/follower");
    const std::string name = "Anggrek";
    const int id = people.Find(name)->id;
    // Taps the first row's button, so Anggrek has to be the newest or otherwise first follower on
    // the list.
    stage.Tap("blackListButton");
    EXPECT_TRUE(stage.Sees("Are you sure you want to block <"));
    stage.Tap("cancelButton");
    EXPECT_THAT(people.blocked, Not(Contains(id)));
    stage.Tap("blackListButton");
    stage.Tap("confirmButton");
    EXPECT_TRUE(stage.Sees("You blocked Anggrek"));
    EXPECT_THAT(people.blocked, Contains(id));
    stage.Run(2);
    EXPECT_FALSE(stage.Sees(name));

    // Having the followers on screen doesn't yet count as seen. Leaving them for another page
    // does.
    EXPECT_FALSE(people.newFollowers.empty());
    stage.TapText("Blocked");
    stage.Run(1);
    EXPECT_TRUE(people.newFollowers.empty()) << "he has seen them";
    // Goes by the world's own list, so it doesn't matter how many were blocked at the start. Each
    // round must take one away, and with one left the text has to say "player" and not "players".
    while (!people.blocked.empty()) {
        stage.Tap("unblacklistButton");
        EXPECT_TRUE(stage.Sees("</color> from your blocked players?"));
        stage.Tap("confirmButton");
        stage.Run(2);
        if (people.blocked.size() == 1)
            EXPECT_THAT(stage.Read("count"), testing::EndsWith(">1</color> blocked player"));
    }
    EXPECT_TRUE(stage.Sees("You haven't blocked anybody."));
    EXPECT_THAT(stage.Read("count"), HasSubstr(">0<"));
}

TEST_F(Social, KnowsWhatWasDoneOnAProfile) {
    Open("social/follower");
    // Counted rather than compared with a fixed number, since some followers are followed already.
    const std::size_t before = stage.Find("followButton").size();
    stage.Tap("profileButton", 0);
    stage.Run(1);
    stage.TapText("Follow");
    stage.Run(2);
    stage.Back();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Anggrek"));
    // Anggrek stays on the list as a follower, but the button to follow is gone from one row: what
    // was done on the profile has reached the list underneath.
    EXPECT_EQ(stage.Find("followButton").size(), before - 1);
}

TEST_F(Social, FindsPlayersToFollow) {
    // Has to stand before the page is opened, because a seed is drawn at random. With 0.35 it
    // comes out as 4, and the request for page 2 must carry it.
    const Engine::Random::Source source([] { return 0.35; });
    Open("social/findfriend");
    EXPECT_TRUE(stage.Find("dropDownMenu").empty());
    Search("a");
    stage.TakeRequests();
    Pull(900);
    Pull(900);
    // Contains is enough here, as two pulls may ask for more than one page.
    EXPECT_THAT(Asked("v2/Search"), Contains(testing::AllOf(HasSubstr("page=2"), HasSubstr("seed=4"))));
    Search("xyz");
    EXPECT_TRUE(stage.Sees("Nobody has a name like that."));

    Search("");
    const auto readNames = [this] {
        std::vector<std::string> names;
        for (int i = 0; i < 5; ++i) names.push_back(stage.Read("playerName", i));
        return names;
    };
    const std::size_t before = people.following.size();
    const auto names = readNames();
    // The row of someone just followed stays but loses its button, so the second round's first
    // button is the next player's. The names must read the same after both rounds, and the final
    // count shows that two different players were followed.
    for (int i = 0; i < 2; ++i) {
        stage.Tap("followButton");
        stage.Tap("confirmButton");
        EXPECT_TRUE(stage.Sees("You follow"));
        stage.Run(1);
        EXPECT_EQ(readNames(), names) << "nobody moves under the finger";
    }
    EXPECT_EQ(people.following.size(), before + 2);
}

}  // namespace
}  // namespace Menu::Community

/*
 * Checks the news: one story opens in place of the list and leads back to it, and longer lists are
 * split into pages. The second test answers the news request itself, so that the number of stories
 * is known. It then tells apart page changes served from what the client already holds and those
 * that need a new request, also when the answer is late.
 */
#include <gmock/gmock.h>

#include "peers/stage/Stage.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {
namespace {

using testing::IsEmpty;
using NewsResult = trivanta::services::event::model::NewsResult2;

TEST(News, AreReadInPlaceOfTheList) {
    Peers::Stage stage;
    stage.Open("news/update");
    EXPECT_FALSE(stage.Sees("The anniversary has begun"));
    stage.TapText("New prices on Mondays");
    EXPECT_TRUE(stage.Sees("the Lotus shop has everything again"));
    EXPECT_FALSE(stage.Sees("How a star is saved"));
    stage.Tap("backButton");
    EXPECT_TRUE(stage.Sees("How a star is saved"));
    stage.TapText("All");
    EXPECT_EQ(stage.Find("featuredScrollRect").size(), 1u);
}

/// 55 of them: five full pages, and one more behind them.
TEST(News, HaveTenOnAPage) {
    Peers::Stage stage;
    // The back end gives 50 stories for each request, while the screen shows ten. Page 1 holds
    // stories 1 to 50; for page 2 first is 51 and the loop ends at 55.
    stage.backEnd.Answer("GET api/news/v2", [](const Peers::BackEnd::Request& request) {
        NewsResult result;
        const int page = std::stoi(request["page"]), first = (page - 1) * 50 + 1;
        for (int i = first; i <= std::min(55, first + 49); ++i) {
            auto& news = *result.add_news();
            news.set_news_title("Story " + std::to_string(i) + ".");
            news.set_news_type(1);
        }
        return result;
    });
    stage.Open("news");
    EXPECT_EQ(stage.Find("pageButtons").size(), 5u);
    stage.TakeRequests();
    // Index 2 is the third button, whose page begins with story 21.
    stage.Tap("pageButtons", 2);
    EXPECT_TRUE(stage.Sees("Story 21."));
    EXPECT_FALSE(stage.Sees("Story 1."));
    // The stories of all five buttons came with one answer, so turning among them asks for
    // nothing.
    EXPECT_THAT(stage.TakeRequests(), IsEmpty());
    // Goes on to the next group of buttons, not to the next page: from page 3 to page 6. Going
    // back likewise lands on page 1, not on page 5.
    stage.Tap("nextButton");
    EXPECT_TRUE(stage.Sees("Story 51."));
    EXPECT_EQ(stage.Read("pageButtons"), "6");
    EXPECT_THAT(stage.Find("nextButton"), IsEmpty());
    stage.Tap("prevButton");
    EXPECT_TRUE(stage.Sees("Story 1."));
    EXPECT_THAT(stage.Find("prevButton"), IsEmpty());

    stage.Run(31);  // the client forgets its answers
    stage.backEnd.Fail("GET api/news/v2", {.delay = 2});
    // The old buttons are still there for 2 seconds. A tap on one of them must not keep the late
    // answer from showing story 51.
    stage.Tap("nextButton");
    stage.Tap("pageButtons", 1);  // of the pages that were there before
    stage.Run(5);
    EXPECT_TRUE(stage.Sees("Story 51."));
}

}  // namespace
}  // namespace Menu::Rewards

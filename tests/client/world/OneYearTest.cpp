#include "tests/peers/world/OneYear.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "tests/peers/BackEnd.h"

namespace Peers {
namespace {

/// No screen that is opened with it is empty.
TEST(OneYear, LeavesSomethingEverywhere) {
    Engine::App app;
    BackEnd backEnd;
    PlayForAYear(backEnd);
    for (const char* path : {
             "account/7",
             "account/Inventory/Ksatriya",
             "account/Inventory/Skin",
             "account/Inventory/Rune",
             "account/Inventory/Item",
             "account/Inventory/Box",
             "account/LastPlayed?page=2&count=10",
             "account/Karma/Changelog",
             "account/v2/Yantra",
             "room/1/10",
             "social/v2/Friend?keyword=&count=10&page=3&sort=0",
             "social/v2/Follower?keyword=&count=10&page=4&sort=2",
             "social/Panel?count=10&page=1&sort=1",
         }) {
        const auto answer =
            app.Await(backEnd.Handle({.verb = Engine::HttpVerb::Get, .path = fmt::format("/api/{}", path)}));
        EXPECT_EQ(answer.status, 200) << path;
        EXPECT_GT(answer.body.size(), 20) << path;
    }
    EXPECT_THAT(backEnd.contested, testing::IsEmpty());
}

}  // namespace
}  // namespace Peers

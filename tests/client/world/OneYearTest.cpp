/*
 * Lets a back end live through a year and then sends it one GET after another, each of which has
 * to bring status 200 and a body of some length. PlayForAYear runs before the requests because
 * they are meant to show what it leaves behind.
 */
#include "peers/world/OneYear.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "peers/BackEnd.h"

namespace Peers {
namespace {

/// No screen that is opened with it is empty.
TEST(OneYear, LeavesSomethingEverywhere) {
    // Built first, since the answers are awaited through it, and so it outlives the back end.
    Engine::App app;
    BackEnd backEnd;
    PlayForAYear(backEnd);
    // Some ask for a later page: page 3 of friends at ten a page shows somebody only if there are
    // more than 20.
    for (const char* path : {
             "account/7",
             "Guild?keyword=&count=10&page=1&sort=1",
             "Guild/1",
             "Guild/1/Log?count=20&page=1",
             "Guild/1/Member",
             "Guild/Mission",
             "Guild/Request?count=10&page=1&sort=1&keyword=",
             "Mission/Beginner",
             "Mission/Daily",
             "Mission/Energy/Reward",
             "Mission/NewPlayer",
             "achievement",
             "account/Inventory/Ksatriya",
             "account/Inventory/Skin",
             "account/Inventory/Rune",
             "account/Inventory/Item",
             "account/Inventory/Box",
             "account/LastPlayed?page=2&count=10",
             "account/LastPlayed?page=2&count=10&target_id=150",
             "account/Karma/Changelog",
             "account/v2/Yantra",
             "daily/Weekly",
             "event/31/Map",
             "event/33/Mission",
             "event/35/Leaderboard/Daily?count=10&page=2",
             "event/39/Shop/Combination/390",
             "event/All?page=1&count=10",
             "gacha",
             "leaderboard/Rank/Country/102",
             "lotto",
             "news/v2?type=0&lang=en&page=1&count=10",
             "room/1/10",
             "shop/Lotus",
             "shop/Rent/Skin",
             "shop/v2",
             "shop/v2/Featured",
             "shop/v2/Sale",
             "social/v2/Friend?keyword=&count=10&page=3&sort=0",
             "social/v2/Follower?keyword=&count=10&page=4&sort=2",
             "social/Panel?count=10&page=1&sort=1",
         }) {
        const auto answer =
            app.Await(backEnd.Handle({.verb = Engine::HttpVerb::Get, .path = fmt::format("/api/{}", path)}));
        EXPECT_EQ(answer.status, 200) << path;
        // No body at all or a bare pair of braces stays below ten characters. The path tells which
        // request fell short, and the loop goes on to the others.
        EXPECT_GE(answer.body.size(), 10) << path;
    }
}

}  // namespace
}  // namespace Peers

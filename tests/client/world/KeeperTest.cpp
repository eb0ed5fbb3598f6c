// What the player has is there again after the next start, whatever became of its file.
#include "peers/world/Keeper.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "peers/world/Calendar.h"
#include "peers/world/Draws.h"
#include "peers/world/Events.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/OneYear.h"
#include "peers/world/Purse.h"
#include "peers/world/Rooms.h"
#include "peers/world/Runes.h"

namespace Peers {
namespace {

// Two separate back ends in one App: before is the one that was played in, and after gets nothing
// of it but the text that Keeper::Write returns.
struct KeeperTest : testing::Test {
    // Hands back the body alone, so comparing two results does not compare their status.
    std::string Ask(BackEnd& backEnd, const std::string& path) {
        return app.Await(backEnd.Handle({.verb = Engine::HttpVerb::Get, .path = "/api/" + path})).body;
    }
    // Declared first, so it is built before the back ends and outlives them.
    Engine::App app;
    BackEnd before, after;
};

TEST_F(KeeperTest, FindsAgainWhatAYearHasBrought) {
    PlayForAYear(before);
    before.Know<Draws>().lotto.front().won = 1;
    ASSERT_TRUE(Keeper::Read(after, Keeper::Write(before)));
    // Whole answers are compared, not single fields: whatever one of these requests shows and the
    // keeper drops makes the two bodies differ.
    for (const char* path : {"account/7",
                             "account/Currency",
                             "account/Inventory/Ksatriya",
                             "account/Inventory/Ksatriya/3",
                             "account/Inventory/Skin",
                             "account/Inventory/Vahana",
                             "account/Inventory/Rune",
                             "account/Inventory/Item",
                             "account/v2/Yantra",
                             "account/Tutorial",
                             "account/Rank",
                             "account/Karma/Changelog",
                             "account/LastPlayed?page=1&count=30",
                             "achievement",
                             "daily/User",
                             "event/31/Map",
                             "event/33/Mission",
                             "event/29/Energy",
                             "inbox",
                             "lotto/History",
                             "Guild/1/Member",
                             "Guild/1/Log?count=20&page=1",
                             "Guild/Mission",
                             "Guild/User/Invite?sort=1&page=1&count=10",
                             "Mission/Beginner",
                             "Mission/Daily",
                             "Mission/NewPlayer",
                             "Mission/Energy",
                             "social/v2/Friend?keyword=&count=50&page=1&sort=0",
                             "social/v2/Follower?keyword=&count=50&page=1&sort=2",
                             "social/Blacklist?keyword=&count=10&page=1&sort=2"}) {
        EXPECT_EQ(Ask(after, path), Ask(before, path)) << path;
    }
    // The first room after the start needs a higher id than the last one before it, so that an old
    // room's id does not come up again for another.
    const int latestRoom = before.Know<Rooms>().GetAll().back().id;
    EXPECT_GT(after.Know<Rooms>().GetAll().front().id, latestRoom);
}

TEST_F(KeeperTest, TimeGoesOnMeanwhile) {
    PlayForAYear(before);
    const std::string kept = Keeper::Write(before);
    Engine::Clock::SetUtcTicks(Engine::Clock::UtcTicks() + 20 * OneDay);
    // Built after the clock has moved, so it begins on the new day and gets a text that is 20 days
    // old.
    BackEnd later;
    ASSERT_TRUE(Keeper::Read(later, kept));
    constexpr int Lent = 10, Event = 33;
    // Asked for its effect, as the answer is dropped: the checks below look into the state itself.
    Ask(later, "Mission/Daily");
    EXPECT_FALSE(later.Know<Purse>().Has(ItemType::Ksatriya, Lent));
    EXPECT_EQ(later.Know<Events>().Find(Event)->missions.front().progress, 0);
    EXPECT_FALSE(later.Know<Missions>().daily.front().IsDone());
}

TEST_F(KeeperTest, WhatWasClaimedIsJustDoneThoughMoreOrLessIsAskedForNow) {
    constexpr int Lanterns = 31;
    // The return type is spelled out because a lambda would otherwise return a copy and not the
    // mission that the back end holds.
    const auto lit = [](BackEnd& backEnd) -> Mission& {
        return backEnd.Know<Events>().Find(Lanterns)->milestones.at(1);
    };
    lit(before).isClaimed = true;
    // With a target of 10, a claimed mission kept at 9 or at 11 comes back at 10 both times.
    for (const int more : {-1, 1}) {
        lit(before).progress = lit(before).target + more;
        ASSERT_TRUE(Keeper::Read(after, Keeper::Write(before)));
        EXPECT_EQ(lit(after).progress, lit(after).target);
    }
}

TEST_F(KeeperTest, AClockThatWasSetBackBringsNoDayAgain) {
    const auto getDay = [this](BackEnd& backEnd) {
        return Ask(backEnd, "Mission/Daily") + Ask(backEnd, "Report/Quota") + Ask(backEnd, "Guild/Activity");
    };
    // Marks of a day that is partly used up: a claimed mission, two reports left and a check-in. A
    // fresh day would show in the answers.
    Mission& mission = before.Know<Missions>().daily.front();
    mission.progress = mission.target;
    mission.isClaimed = true;
    before.Know<Me>().reportsLeft = 2;
    before.Know<GuildHall>().hasCheckedIn = true;
    const std::string day = getDay(before), kept = Keeper::Write(before);
    // Neither the back end that went on running nor the one that reads the text may begin a new
    // day here, or the claimed mission could be claimed again.
    Engine::Clock::SetUtcTicks(Engine::Clock::UtcTicks() - OneDay);
    EXPECT_EQ(getDay(before), day);
    ASSERT_TRUE(Keeper::Read(after, kept));
    EXPECT_EQ(getDay(after), day);
}

TEST_F(KeeperTest, KeepsWhatCanBeRead) {
    const Engine::Log::Capture log;
    const std::string whole = Keeper::Write(before);
    // Nothing at all, half a text and a hundred zero bytes are each refused as a whole, and the
    // same back end still has to take the next text.
    for (const std::string& damaged : {std::string(), whole.substr(0, whole.size() / 2), std::string(100, '\0')}) {
        EXPECT_FALSE(Keeper::Read(after, damaged));
    }
    // Here the text as a whole can be read, so its parts are judged one by one: "none" is no list
    // of things and 5 is no page, but the page beside it is kept.
    EXPECT_TRUE(Keeper::Read(after, R"({"purse": {"things": "none", "latestRune": 70}, "unknown": {},
        "runes": {"pages": [{"name": "Mine", "slots": [0, 3], "unknown": 1}, 5]}})"));
    EXPECT_EQ(log.Lines().size(), 2);
    // The text names no balance, so the 3000 are the back end's own and survive the unreadable
    // things.
    EXPECT_EQ(after.Know<Purse>().GetBalance(CurrencyType::ORI), 3000);
    const auto& pages = after.Know<Runes>().pages;
    ASSERT_EQ(pages.size(), 1);
    EXPECT_EQ(pages.front().name, "Mine");
    // Two slots were given and nine come back, the other seven filled with 0.
    EXPECT_EQ(pages.front().slots, (std::vector{0, 3, 0, 0, 0, 0, 0, 0, 0}));
}

}  // namespace
}  // namespace Peers

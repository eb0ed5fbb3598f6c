// Events, missions and daily rewards: which reads ask anew after a change, and what can be claimed.
#include "client/session/Events.h"

#include <gmock/gmock.h>

#include "client/communication/PushNotifications.h"
#include "client/session/Currencies.h"
#include "client/session/DailyLogin.h"
#include "client/session/EventBoards.h"
#include "client/session/EventMissions.h"
#include "client/session/EventShops.h"
#include "client/session/Heroes.h"
#include "client/session/Items.h"
#include "client/session/Missions.h"
#include "engine/core/Clock.h"
#include "services/schemas/DailyServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using Engine::DateTime;

// Collects happy hours in one schedule that grows with each Offer(), for the tests of happy hours
// and reminders. The other tests here need only what the session fixture gives.
struct EventsTest : SessionTest {
    /// At 10:00 UTC of a Wednesday.
    void Offer(int weekday, std::vector<std::pair<const char*, const char*>> windows) {
        auto& day = *schedule.add_happy_hour_list();
        day.set_weekday(weekday);
        for (const auto& [start, end] : windows) {
            auto& window = *day.add_happy_hour();
            // Both sizes already count the entries just added, so ids start at 11: the first day
            // offered has 11 and 12, the second day 21.
            window.set_happy_hour_id(schedule.happy_hour_list_size() * 10 + day.happy_hour_size());
            window.set_start_time(start);
            window.set_end_time(end);
        }
        // The whole schedule is sent again, so days offered earlier stay in the answer.
        backEnd.Answer("GET api/event/HappyHour", schedule);
    }
    EventModel::HappyHourResult schedule;
};

TEST_F(EventsTest, HappyHourIsThatOfTheUtcDay) {
    EXPECT_EQ(Await(IsInsideHappyHour()), std::pair(Answer::No, 0));
    // Weekday 3 is the Wednesday on which the test starts, and its first window is open for just
    // one minute from the start.
    Offer(3, {{"10:00", "10:01"}, {"20:00", "21:00"}});
    // Sunday's window covers nearly the whole day, so the last check would fail if the weekday
    // were ignored.
    Offer(0, {{"00:00", "23:59"}});
    // The first call has already read an empty schedule; the wait makes the next one ask again.
    app.Run(11);
    EXPECT_EQ(Await(IsInsideHappyHour()), std::pair(Answer::Yes, 11));
    // It is now past 10:01 on Wednesday, between that day's two windows.
    app.Run(60);
    EXPECT_EQ(Await(IsInsideHappyHour()), std::pair(Answer::No, 0));
}

TEST_F(EventsTest, RemindersComeWhileTheGameIsLeft) {
    Offer(0, {{"09:00", "10:00"}});
    Offer(3, {{"12:00", "13:00"}});
    Engine::SceneObject::Create("reminders").Add<AndroidPushNotificationController>();
    app.Run(0.5);
    app.Pause(true);
    const auto& scheduled = phone.scheduled;
    // The entries checked below fit a key of 3 plus the weekday: 3 for Sunday, 5 for Tuesday and 6
    // for Wednesday. Key 1 is a reminder at seven, which moves to the next day because it is
    // already ten.
    ASSERT_EQ(scheduled.size(), 8u);
    EXPECT_EQ(scheduled.at(1).time, DateTime(2024, 5, 16, 7)) << "seven o'clock has passed today";
    // Wednesday's window opens at noon, which is still ahead, so the reminder is for today and not
    // for next week.
    EXPECT_EQ(scheduled.at(6).time, DateTime(2024, 5, 15, 12));
    // No window was offered for Tuesday, yet its reminder is set, at noon.
    EXPECT_EQ(scheduled.at(5).time, DateTime(2024, 5, 21, 12));
    EXPECT_EQ(scheduled.at(3).time, DateTime(2024, 5, 19, 9));
    // Coming back to the game withdraws every reminder, so none shows up while it is being played.
    app.Pause(false);
    EXPECT_TRUE(scheduled.empty());
}

TEST_F(EventsTest, LoginCountsOncePerDay) {
    DailyModel::DailyLoginInfo login;
    login.set_server_time(DateTime::UtcNow().Ticks());
    // The streak is a mask of days, not a count. Both masks in this test have two bits set, yet
    // only this one counts as claimed today.
    login.set_login_streak(0b101);
    backEnd.Answer("GET api/daily/User", login);
    EXPECT_EQ(Await(IsDailyLoginClaimed()), Answer::Yes);
    EXPECT_TRUE(TodayLoginInfo);
    login.set_login_streak(0b011);
    backEnd.Answer("GET api/daily/User", login);
    // No time has passed since the first call, so this one must have asked the back end again
    // instead of using a kept answer.
    EXPECT_EQ(Await(IsDailyLoginClaimed()), Answer::No);
}

TEST_F(EventsTest, ChestsOpenByEnergyOnce) {
    MissionModel::MissionRewardResult table;
    // Chest ids are single bits, so the claimed chests of a reply add up to one number: 5 stands
    // for chests 1 and 4.
    for (const int chest : {1, 2, 4, 8, 16, 32}) table.add_rewards()->set_mission_id(chest);
    backEnd.Answer("GET api/Mission/Energy/Reward", table);
    // Sets one of the two energy answers and returns both counts, daily first. The counts aren't
    // awaited and work from what was read before, so all three reads have to finish first.
    const auto count = [&](const char* operation, int energy, int claimed) {
        MissionModel::EnergyResult reply;
        reply.set_energy(energy);
        reply.set_claimed_reward(claimed);
        backEnd.Answer(operation, reply);
        app.Run(11);
        Await(GetEnergyRewards());
        Await(GetEnergy());
        Await(GetWeeklyEnergy());
        return std::pair(GetUnclaimedEnergyCount(), GetUnclaimedWeeklyEnergyCount());
    };
    // Only chests 1, 2, 4 and 8 are daily. With 100 energy and 21 claimed (1 + 4 + 16), chests 2
    // and 8 remain, and the 16 makes no difference.
    const struct {
        int energy, claimed, daily;
    } days[] = {{35, 0, 2}, {100, 5, 2}, {100, 15, 0}, {100, 21, 2}, {9, 0, 0}};
    for (const auto& [energy, claimed, daily] : days) {
        EXPECT_EQ(count("GET api/Mission/Energy", energy, claimed).first, daily) << claimed;
    }
    // Chests 16 and 32 are the weekly ones: 48 claims both, and 64 claims neither. At 250 energy
    // with 32 claimed, chest 16 alone is left.
    const struct {
        int energy, claimed, weekly;
    } weeks[] = {{500, 0, 2}, {500, 16, 1}, {500, 48, 0}, {250, 32, 1}, {500, 64, 2}};
    for (const auto& [energy, claimed, weekly] : weeks) {
        EXPECT_EQ(count("GET api/Mission/Energy/Weekly", energy, claimed).second, weekly) << claimed;
    }
}

TEST_F(EventsTest, ClaimsAreReadAnew) {
    const std::string items = ", GET api/account/Inventory/Item", money = ", GET api/account/Currency";
    // The requests expected below mostly follow the order of this list, so moving an entry can
    // change the expected text.
    reads = {Asks(GetDailyMissionInfo),
             Asks(GetEnergy),
             Asks(GetWeeklyEnergy),
             Asks(GetEnergyRewards),
             Asks(GetEventMission),
             Asks([] { return GetEventShop(7); }),
             Asks([] { return GetEventMap(7); }),
             Asks([] { return GetInventoryItemData(false); }),
             Asks([] { return GetCurrencyData(false, ""); }),
             Asks(GetOwnedKsatriya)};
    EventModel::EventShopBuyResult bought;
    // Money among the goods is what makes the balances be read anew. That request comes before the
    // others, although balances stand near the end of the reads, so the claim itself asks for it.
    bought.add_item_list()->set_item_type(int(ItemType::Currency));
    backEnd.Answer("POST api/event/{}/Shop", bought);
    backEnd.Answer("POST api/event/{}/Map", bought);
    MissionModel::MissionCompleteResult chosen;
    chosen.add_reward()->set_item_type(int(ItemType::Ksatriya));
    backEnd.Answer("POST api/Mission/NewPlayer/Reward/Ksatriya", chosen);
    const struct {
        const char* name;
        std::function<Task<>()> change;
        std::string anew;
    } cases[] = {
        {"mission", []() -> Task<> { co_await ClaimDailyMission(101); },
         ", GET api/Mission/Daily, GET api/Mission/Energy, GET api/Mission/Energy/Weekly"},
        {"chest", []() -> Task<> { co_await ClaimEnergy(1); },
         ", GET api/Mission/Energy, GET api/Mission/Energy/Reward"},
        {"event", []() -> Task<> { co_await ClaimEventMission(1, ItemType::Currency); },
         money + ", GET api/event/Mission"},
        {"shop", []() -> Task<> { co_await BuyEventShopItem(7, 1, 2, 3); }, money + ", GET api/event/7/Shop" + items},
        {"map", []() -> Task<> { co_await ClaimEventMapMilestone(7, 1, 2); }, money + ", GET api/event/7/Map" + items},
        {"hero", []() -> Task<> { co_await ClaimNewPlayerMissionKsatriyaRewards(1, 9, 7); },
         ", GET api/account/Inventory/Ksatriya"},
    };
    for (const auto& [name, change, anew] : cases) {
        app.Run(31);
        const std::string requests = After(change);
        // Cuts off the request of the change itself and keeps the rest, separator included: "POST
        // a, GET b" becomes ", GET b". If nothing was read anew there is no separator, and the
        // minimum turns the missing position into an empty text.
        EXPECT_EQ(requests.substr(std::min(requests.find(", "), requests.size())), anew) << name;
    }
}

TEST_F(EventsTest, GachaEndsWithTheFirstDrawThatFails) {
    int draws = 0;
    backEnd.Answer("POST api/event/{}/Gacha/{}", [&draws](const auto&) {
        EventModel::EventGachaPlayResult result;
        // A reply with a message counts as a refusal; the first two draws have none.
        if (++draws > 2) result.set_message("Not now");
        return result;
    });
    // Ten draws are asked for. The third is refused, so the two before it are returned and the
    // other seven are never sent.
    EXPECT_EQ(Told(PlayEventGacha(7, 1, 10)).size(), 2u);
    EXPECT_EQ(draws, 3);
    EXPECT_EQ(TakeErrors(), "Service Error\nNot now");
    // When the very first draw is refused there is nothing to return, so the whole play fails.
    EXPECT_FALSE(Await(PlayEventGacha(7, 1, 10)));
    EXPECT_EQ(draws, 4);
}

TEST_F(EventsTest, PrizesGoByRank) {
    // Ranks 19 and 20 stand on either side of the end of the daily prizes, 79 and 80 on either
    // side of the end of the weekly ones. Rank 0 wins nothing.
    const struct {
        int rank, daily, weekly;
    } cases[] = {{0, 0, 0}, {2, 1, 1}, {9, 3, 2}, {19, 4, 3}, {20, 0, 4}, {79, 0, 5}, {80, 0, 0}};
    for (const auto& [rank, daily, weekly] : cases) {
        EXPECT_EQ(GetLeaderboardDailyRewardIdBasedOnPlayerRank(rank), daily) << rank;
        EXPECT_EQ(GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(rank), weekly) << rank;
    }
}

}  // namespace
}  // namespace Client::SessionData

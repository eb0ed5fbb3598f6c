// The shop of the guests: exchanging tokens, the machines, the best players and their vouchers.
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "client/session/Doubted.h"
#include "client/session/EventBoards.h"
#include "engine/audio/Sound.h"
#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"
#include "foundation/MenuManager.h"
#include "menu/events/collaboration/Tokens.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "peers/world/Items.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {
namespace {

using Client::ItemType;
using Engine::Clock, Engine::DateTime, Engine::TimeSpan;
using Foundation::MenuManager;
using testing::Contains;
namespace EventModel = trivanta::services::event::model;

struct Guests : testing::Test {
    // Gives the same number of both kinds, so a test can see which of the two a screen takes.
    void GiveTokens(int count) {
        for (const auto token : {GachaToken, ExchangeToken}) purse.Give({ItemType::Item, int(token), count});
    }
    int CountOf(Client::ItemId token) { return purse.Count(ItemType::Item, int(token)); }
    // Stores that the opening of event 35 was seen. It has to be set before the shop is entered,
    // or the buttons come after the opening.
    void SkipOpening() { Engine::StoredSettings().SetInt("EventOpening35", 1); }
    void OpenShop() {
        SkipOpening();
        stage.Open("eventcollaboration1landing");
        stage.Tap("goToDestinationButton");
    }
    // The machines' screen is handed its event when it opens. Choosing the days left here lets a
    // test decide how soon that event ends.
    EventModel::EventDetail GetEvent(double days) {
        EventModel::EventDetail event;
        event.set_event_id(35);
        event.set_end_date((DateTime::UtcNow() + TimeSpan::FromDays(days)).Ticks());
        return event;
    }

    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

TEST_F(Guests, PlayTheirOpeningOnceWithTheMusicLow) {
    stage.Open("eventcollaboration1landing");
    stage.Tap("goToDestinationButton");
    // Two seconds in, the opening is still playing: Back must do nothing, and the music is held
    // down at 40. Five more seconds bring it back to 100.
    stage.Run(2);
    stage.Back();
    EXPECT_TRUE(MenuManager::IsOpen("eventcollaboration1"));
    EXPECT_EQ(Engine::Sound::GetParameter("BGM"), 40);
    stage.Run(5);
    EXPECT_EQ(Engine::Sound::GetParameter("BGM"), 100);
    EXPECT_TRUE(stage.Sees("Welcome to Brivamart! What can I do for you?"));
    stage.Back();
    // On the second visit no time is given for an opening, so the button behind it must work at
    // once.
    stage.Tap("goToDestinationButton");
    stage.Tap("missionGachaButton");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "eventcollaboration1missiongacha");
}

TEST_F(Guests, TradeForTheirTokens) {
    GiveTokens(40);
    OpenShop();
    stage.Tap("tokenExchangeButton");
    EXPECT_EQ(stage.Read("resourcesText"), "<sprite index=0> 40");
    // Four would cost 48 of his 40 tokens. Three cost 36, which leaves 4 and counts as 3 of the 10
    // allowed.
    stage.Tap("exchangeButton", 2);  // 12 each
    stage.Type("quantityText", "4");
    EXPECT_EQ(stage.Read("priceText"), "<sprite index=0> 48");
    EXPECT_THROW(stage.Tap("tradeButton"), std::exception) << "he has 40";
    stage.Tap("substractButton");
    stage.Tap("tradeButton");
    stage.Tap("okButton");
    EXPECT_EQ(CountOf(ExchangeToken), 4);
    EXPECT_EQ(stage.Read("resourcesText"), "<sprite index=0> 4");
    EXPECT_EQ(stage.Read("itemQty", 2), "(3/10)");
    stage.Tap("hidePanelButton");
    EXPECT_TRUE(stage.Find("exchangeButton").empty());
    EXPECT_FALSE(stage.Find("missionGachaButton").empty());
}

TEST_F(Guests, ShowWhoIsBestAndWhatItIsWorth) {
    EventModel::EventLeaderboardWeeklyResult weekly;
    EventModel::EventLeaderboardDailyResult daily;
    const std::int64_t end = (DateTime::UtcNow() + TimeSpan::FromDays(2)).Ticks();
    weekly.set_end_date(end);
    // The 25th place is one that earns the silver prize.
    weekly.mutable_user_leaderboard_weekly()->set_rank(25);
    // A name may contain what looks like a tag. The row adds something of its own in front, so the
    // check looks at the end of the text.
    weekly.add_leaderboard_weekly_list()->set_username("<b>Rina");
    // The daily answer has an end but no place for the player, which the screen must show as a
    // dash and not as a number.
    daily.set_end_date(end);
    stage.backEnd.Answer("GET api/event/{}/Leaderboard/Weekly", weekly);
    stage.backEnd.Answer("GET api/event/{}/Leaderboard/Daily", daily);
    OpenShop();
    stage.Tap("weeklyLeaderboardButton");
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("Silver Prize"));
    EXPECT_THAT(stage.Read("username", 0), testing::EndsWith(">Rina"));
    stage.Tap("prizeListButton");
    EXPECT_TRUE(stage.Sees("for 7 players"));
    stage.Back();
    stage.Tap("hidePanelButton");
    stage.Tap("dailyLeaderboardButton");
    EXPECT_EQ(stage.Read("rank"), "-") << "he isn't among them";
}

TEST_F(Guests, GiveACapsuleForAToken) {
    // One fewer than the ten a multiple roll needs, but enough for single ones.
    GiveTokens(9);
    stage.Open("eventcollaboration1missiongacha", {GetEvent(3)});
    EXPECT_THROW(stage.Tap("rollMultipleButton"), std::exception) << "ten need ten";
    stage.Tap("rollOnceButton");
    stage.Tap("cancelButton");
    // Cancelling the question must not cost a token.
    EXPECT_EQ(CountOf(GachaToken), 9);
    stage.Tap("rollOnceButton");
    // The wish not to be asked again takes effect once the roll is confirmed. It lasts beyond this
    // visit, as the roll at the end of the test shows.
    stage.Tap("skipConfirmationToggle");
    stage.Tap("confirmButton");
    // Leaves while the capsule is still on its way. The token is spent already, so the result has
    // to appear although the screen is gone.
    stage.Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "") << "nobody has to wait for the capsule";
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Look what came out!"));
    stage.Tap("okButton");
    EXPECT_EQ(stage.Find("okButton").size(), 1u) << "the other tokens come apart";
    stage.Tap("okButton");
    EXPECT_EQ(CountOf(GachaToken), 8);
    // He had 9 and the roll added 5. They are shown on their own after the capsule, which is why
    // okButton is tapped twice.
    EXPECT_EQ(CountOf(ExchangeToken), 14);
    stage.Open("eventcollaboration1missiongacha", {GetEvent(3)});
    // Uses the second machine, so the choice to skip the question holds for more than the one
    // where it was made.
    stage.Tap("rollOnceButton", 1);
    stage.Run(6);
    EXPECT_TRUE(stage.Sees("Look what came out!")) << "nobody asks again";
}

TEST_F(Guests, HaveMachinesThatOpenAndClose) {
    EventModel::EventGachaResult gachas;
    // Start and end are in hours from now. The .01 in the calls is 36 seconds to spare, so that
    // the moments the test takes don't turn 2h 0m into 1h 59m.
    const auto add = [&](int id, double start, double end) {
        EventModel::EventGachaItem& gacha = *gachas.add_gacha_list();
        gacha.set_gacha_shop_id(id);
        gacha.set_start_date((DateTime::UtcNow() + TimeSpan::FromHours(start)).Ticks());
        gacha.set_end_date((DateTime::UtcNow() + TimeSpan::FromHours(end)).Ticks());
    };
    add(351, -1, 2.01);
    add(353, 1, 5);  // comes later to the first machine
    add(352, 26.01, 50.01);
    stage.backEnd.Answer("GET api/event/{}/Gacha", gachas);
    stage.Open("eventcollaboration1missiongacha", {GetEvent(3)});
    const auto timers = [&] { return std::pair(stage.Read("eventTimer", 1), stage.Read("eventTimer", 2)); };
    // The second machine is still locked. It has no time left to show, just the 26 hours until it
    // opens, written as 1d 2h 0m.
    EXPECT_EQ(timers(), std::pair(std::string("0d 2h 0m"), std::string("-")));
    EXPECT_EQ(stage.Read("eventOpenDuration", 1), "Opens in 1d 2h 0m");
    EXPECT_EQ(stage.Find("eventLockedIndicator").size(), 1u);
    // After 27 hours the first machine's two turns, up to 2 and up to 5 hours, are both past. The
    // second opened an hour ago and closes at 50, which leaves 23.
    Clock::SetUtcTicks(Clock::UtcTicks() + 27 * TimeSpan::TicksPerHour);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("eventOpenDuration"), "This machine is closed.");
    EXPECT_EQ(timers(), std::pair(std::string("-"), std::string("0d 23h 0m")));

    // Index 2 is the item added last, number 352, which was to run for 23 more hours.
    gachas.mutable_gacha_list(2)->set_end_date(DateTime::UtcNow().Ticks());
    stage.backEnd.Answer("GET api/event/{}/Gacha", gachas);
    // What the client holds must be doubted before the signal is raised, as the signal has it read
    // again. Without this the timer would keep running towards the old end.
    Client::SessionData::CellBase::DoubtAll();
    Client::SessionData::Doubted.Raise();
    stage.Run(1);
    Clock::SetUtcTicks(Clock::UtcTicks() + TimeSpan::TicksPerMinute);
    stage.Run(0.5);
    EXPECT_EQ(timers().second, "-") << "it was closed early";
}

TEST_F(Guests, PayForMissionsUntilTheyLeave) {
    auto& missions = stage.backEnd.Know<Peers::Events>().Find(35)->missions;
    // Far enough to finish missions, so that there are rewards to claim.
    Peers::Missions::Advance(missions, 1000);
    stage.Open("eventcollaboration1missiongacha", {GetEvent(1)});
    const auto claimable = stage.Find("claimButton").size();
    stage.Tap("claimButton");
    stage.Tap("okButton");
    EXPECT_EQ(CountOf(GachaToken), 6);
    EXPECT_EQ(stage.Find("claimButton").size(), claimable - 1);
    // Passes the end of the event that the screen was given, which had one day left. Missions that
    // could still be claimed a moment ago must vanish while the screen is open.
    Clock::SetUtcTicks(Clock::UtcTicks() + TimeSpan::TicksPerDay);
    stage.Run(0.5);
    EXPECT_TRUE(stage.Find("claimButton").empty());
    EXPECT_TRUE(stage.Sees("There are no missions right now."));
}

TEST_F(Guests, TellOfNewVouchersUntilTheyWereSeen) {
    auto& vouchers = stage.backEnd.Know<Peers::Items>().won;
    const auto win = [&](const std::string& code) {
        // Puts the newest in front, the order in which the history shows them.
        vouchers.insert(vouchers.begin(), {code, {Peers::Coins(100)}, false, Clock::UtcTicks()});
    };
    // Eight are one more than a page holds, so the second page has a single entry and no further
    // button.
    for (int i = 0; i < 8; ++i) win("AB-1" + std::to_string(i) + " c");
    // A last look so long ago makes the eight vouchers new ones, and the dot must be there.
    Engine::StoredSettings().SetText("eventcollab1voucherhistory_lastcheck", "2001-01-01");
    OpenShop();
    EXPECT_EQ(stage.Find("notificationObject").size(), 1u);
    stage.Tap("voucherHistoryButton");
    EXPECT_EQ(stage.Find("codeText").size(), 7u);
    stage.Tap("copyButton", 1);
    // AB-17 came last and stands first, so index 1 is "AB-16 c". It is copied without its dash and
    // space.
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("SetClipboard AB16c"));
    stage.Tap("nextButton");
    EXPECT_EQ(stage.Find("codeText").size(), 1u);
    EXPECT_TRUE(stage.Find("nextButton").empty());
    stage.Tap("closeButton");
    EXPECT_TRUE(stage.Find("notificationObject").empty());

    stage.Back();
    // Lets a minute pass, so the next voucher is clearly later than the look that closing the
    // history has stored.
    stage.Run(60);
    win("NEW1");
    stage.Tap("goToDestinationButton");
    EXPECT_EQ(stage.Find("notificationObject").size(), 1u) << "another one came in since";
}

}  // namespace
}  // namespace Menu::Events

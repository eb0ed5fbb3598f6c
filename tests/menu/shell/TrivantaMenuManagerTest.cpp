/*
 * Plays the main menu against a simulated back end, phone and clock, above all what it does
 * unasked: sending players to the login, offering rewards and news, reading pages anew at
 * midnight, asking for a rating. A test first puts the back end and the session into a state,
 * opens the scene, lets time pass with Run and then reads the texts, the menu path or the
 * requests. Session data and stored settings outlive a scene, so the tests erase or set back what
 * would disturb the next opening.
 */
#include "menu/shell/TrivantaMenuManager.h"

#include <gmock/gmock.h>

#include "client/session/Login.h"
#include "client/session/Matches.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/Scene.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Calendar.h"
#include "peers/world/Days.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/PastMatch.h"
#include "services/schemas/DailyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Shell {
namespace {

using namespace Client;

struct MainMenu : testing::Test {
    MainMenu() { storeAddress = "https://store.example"; }
    void Open() {
        Peers::OpenScene("scene/menu");
        stage.Run(1);
    }
    // The time passes while the program is paused; the last half second gives the menu room to
    // react to its return.
    void StayAway(double minutes) {
        Engine::App::Current().Pause(true);
        stage.Run(minutes * 60);
        Engine::App::Current().Pause(false);
        stage.Run(0.5);
    }
    Peers::Stage stage;
    const Engine::Log::Capture log;
};

TEST_F(MainMenu, SendsPlayersWhoWereAwayToTheLogin) {
    Open();
    // Frames of a second keep the long stays short: 62 minutes are 3720 frames.
    Engine::App::Current().SetFrameLength(1);
    StayAway(4.9);
    EXPECT_FALSE(stage.Sees("You were away"));
    StayAway(62);
    EXPECT_TRUE(stage.Sees("You were away"));
    stage.Back();
    EXPECT_FALSE(Engine::Scenes::FindFirst<LoginController>());
    StayAway(5);
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_TRUE(Engine::Scenes::FindFirst<LoginController>());
}

TEST_F(MainMenu, OffersTodaysRewardAndNewsByItself) {
    // Makes the news count as unseen. With hasCome false today's reward is unclaimed too, and the
    // two must come one after the other.
    Engine::StoredSettings().Erase("LastOpenNews");
    stage.backEnd.Know<Peers::Days>().hasCome = false;
    Open();
    EXPECT_TRUE(stage.Sees("Claim today's reward"));
    stage.TakeRequests();
    stage.Run(5);
    EXPECT_THAT(stage.TakeRequests(), testing::Not(testing::Contains(testing::HasSubstr("daily"))));
    stage.Back();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Eight heroes to try"));
    stage.Tap("exitButton");
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
    Open();  // as after a match: the news have been seen
    EXPECT_TRUE(stage.Sees("Claim today's reward"));
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
}

struct FirstDay : MainMenu, testing::WithParamInterface<int> {};
constexpr int UntilTraining = 3, AllButTheGuild = 255;  // where the tutorial stands
INSTANTIATE_TEST_SUITE_P(Tutorial, FirstDay, testing::Values(UntilTraining, AllButTheGuild));

TEST_P(FirstDay, LeadsToTheFirstMatchBeforeTheDailyMenus) {
    auto& me = stage.backEnd.Know<Peers::Me>();
    me.tutorial = GetParam();
    stage.backEnd.Know<Peers::Days>().hasCome = false;
    Open();
    // In either state of the tutorial nothing may open by itself, although the reward is waiting.
    stage.Run(3);
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
    me.tutorial = AllButTheGuild;
    auto match = Peers::ImagineMatch(1, true);
    match.mutable_players(0)->set_user_id(Peers::Stage::UserId);
    stage.backEnd.Know<Peers::Matches>().Settle(match);
    // Keeps the question for a rating from coming between the match and the daily menus.
    SessionData::RemindToRate(Engine::DateTime::UtcNow() + Engine::TimeSpan::FromDays(1));
    SessionData::SetBattleDone();
    // Drops the first request for the match's reward; it has to be asked for again before the
    // okButton below can appear.
    stage.backEnd.Fail("POST api/room/Battle/Reward", {.isDropped = true, .times = 1});
    Open();
    stage.Tap("okButton");  // of what the match gave
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("Claim today's reward"));
}

TEST_F(MainMenu, ReadsOpenPagesAnewAtMidnight) {
    Open();
    Foundation::MenuManager::Show("eventnewplayermission");
    stage.Run(1);
    while (!stage.Sees("This day is still to come.")) stage.Tap("dateAfterButton");
    // The shown day begins while its page stays open, so the page has to be read again without a
    // tap.
    Engine::Clock::SetUtcTicks(Peers::Period::Now(1).end);
    stage.Run(3);
    EXPECT_FALSE(stage.Sees("This day is still to come."));
}

TEST_F(MainMenu, NoticesMidnightByTheBackEndsClock) {
    constexpr std::int64_t Ahead = 600 * Engine::Clock::TicksPerSecond;
    Open();
    Engine::Clock::HearServer(Engine::Clock::UtcTicks() + Ahead);
    Foundation::MenuManager::Show("dailymission");
    stage.Run(1);
    stage.TakeRequests();
    // The phone's own clock is ten minutes short of midnight, and only with the 600 seconds that
    // the server is ahead has the day ended.
    Engine::Clock::SetUtcTicks(Peers::Period::Now(1).end - Ahead);
    stage.Run(3);
    EXPECT_THAT(stage.TakeRequests(), testing::Contains(testing::HasSubstr("Mission")));
}

TEST_F(MainMenu, AsksBeforeItEnds) {
    Open();
    stage.Back();
    EXPECT_TRUE(stage.Sees("Do you want to quit"));
    stage.Tap("confirmButton");
    EXPECT_TRUE(Engine::App::Current().IsQuitting());
}

TEST_F(MainMenu, AsksForARatingAfterABattle) {
    constexpr const char* RateRemindTime = "RateRemindTime";
    // Rating puts the next question off by three months, remind by 7 days and no by 30, from 15
    // May to 14 June. For testers it is about an hour, ten and twenty minutes. Only the beginning
    // of the stored time is compared because the clock goes on during the test.
    const struct {
        const char* button;
        bool isTester;
        const char* next;
    } cases[] = {
        // it is 15 May 2024, 10:00
        {"rateNowButton", false, "2024-08-15T10"}, {"remindButton", false, "2024-05-22T10"},
        {"noButton", false, "2024-06-14T10"},      {"rateNowButton", true, "2024-05-15T11"},
        {"remindButton", true, "2024-05-15T10:1"}, {"noButton", true, "2024-05-15T10:2"},
    };
    for (const auto& [button, isTester, next] : cases) {
        SCOPED_TRACE(testing::Message() << button << isTester);
        Engine::StoredSettings().Erase(RateRemindTime);
        SessionData::SetBattleDone();
        Open();
        SessionData::TesterAccount = isTester;
        stage.Tap(button);
        EXPECT_THAT(Engine::StoredSettings().GetText(RateRemindTime), testing::StartsWith(next));
        if (stage.Sees("Thank you")) stage.Tap("okButton");
    }
    EXPECT_THAT(stage.GetPhone().TakeCalls(), testing::Contains(testing::HasSubstr("https://store.example")));
    Open();
    EXPECT_FALSE(stage.Sees("enjoy the game"));  // the time to ask hasn't come yet
    // This is static and would reach the tests that follow.
    SessionData::TesterAccount = false;
}

}  // namespace
}  // namespace Menu::Shell

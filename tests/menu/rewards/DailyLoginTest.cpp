/*
 * Checks the daily login calendar by moving the clock from day to day and claiming. The Days of
 * the simulated back end hold which days are stamped, the page draws them as icons, and the Purse
 * shows what a claim really paid. Each test sets up its Days before the page opens. Later days are
 * reached by setting the clock to the end of the present one, after which the page has to notice
 * the change.
 */
#include <gmock/gmock.h>

#include "client/session/Doubted.h"
#include "engine/audio/Sound.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Calendar.h"
#include "peers/world/Days.h"
#include "peers/world/Purse.h"

namespace Menu::Rewards {
namespace {

using testing::Contains;

/// It is Wednesday, 15 May.
TEST(DailyLogin, StampsTodaysReward) {
    Peers::Stage stage;
    auto& days = stage.backEnd.Know<Peers::Days>();
    days.hasCome = false;
    // The lowest bit is Monday. It alone is set, so on Wednesday one stamp is picked and one,
    // Tuesday's, is missed; claiming today makes two picked.
    days.week = 0b0001;
    days.month = 0b1111'0000'0000;
    Peers::OpenScene("scene/menu");  // which opens it by itself
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("13 May 2024 - 19 May 2024"));
    EXPECT_TRUE(stage.Sees("(5 days)"));
    EXPECT_EQ(stage.Find("stampIconPicked").size(), 1u);
    EXPECT_EQ(stage.Find("stampIconMissed").size(), 1u);
    EXPECT_EQ(stage.Find("mysteryIconSkeleton").size(), 6u);

    // The capture starts before the claim, so that it holds the sounds of both the page and the
    // stamp.
    const Engine::Sound::Capture sounds;
    const auto& purse = stage.backEnd.Know<Peers::Purse>();
    const int before = purse.GetBalance(Peers::CurrencyType::ORI);
    stage.Tap("claimButton");
    stage.Run(2);
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_EQ(purse.GetBalance(Peers::CurrencyType::ORI), before + 200);
    EXPECT_THAT(sounds.Events(), Contains("Play_Daily_Login"));
    EXPECT_THAT(sounds.Events(), Contains("Play_Daily_Login_Stamp"));
    EXPECT_EQ(stage.Find("stampIconPicked").size(), 2u);
    EXPECT_TRUE(stage.Sees("(10 days)"));
    EXPECT_TRUE(stage.Sees("Come back tomorrow"));
    Engine::Clock::SetUtcTicks(Peers::Period::Now(1).end);
    stage.Run(3);
    EXPECT_FALSE(stage.Sees("Come back tomorrow")) << "it is tomorrow";
    stage.Back();
    EXPECT_NE(Foundation::MenuManager::GetCurrentPath(), "dailylogin");
}

TEST(DailyLogin, LetsANewPlayerFillHisFirstWeek) {
    Peers::Stage stage;
    const auto& purse = stage.backEnd.Know<Peers::Purse>();
    const int before = purse.GetBalance(Peers::CurrencyType::Citrine);
    stage.backEnd.Know<Peers::Days>().Welcome();
    // The first claim therefore happens on Thursday, the fourth day, though nothing was claimed
    // before it.
    Engine::Clock::SetUtcTicks(Peers::Period::Now(1).end);  // he has only played on his first evening
    stage.Open("dailylogin");
    EXPECT_TRUE(stage.Find("stampIconMissed").empty());
    for (int day = 4; day <= 7; ++day) {
        stage.Tap("claimButton");
        stage.Run(2);
        if (day == 4) EXPECT_TRUE(stage.Sees("300")) << "of Monday and Wednesday";
        stage.Tap("okButton");
        stage.Run(2);
        // The count equals the day even after the first claim: Thursday's brings four stamps, so
        // the three days before it are filled too.
        EXPECT_EQ(stage.Find("stampIconPicked").size(), std::size_t(day));
        // Leaves before the clock passes Sunday, so that the stamps and the purse are judged
        // within the same week.
        if (day == 7) break;
        Engine::Clock::SetUtcTicks(Peers::Period::Now(1).end);
        Client::SessionData::Doubted.Raise();  // as the menus do at midnight
        stage.Run(1);
    }
    constexpr int OfSunday = 5, OfWeek = 3;
    // Sunday gives 5 and the full week 3 more, so four claims must add 8 Citrine in all.
    EXPECT_EQ(purse.GetBalance(Peers::CurrencyType::Citrine), before + OfSunday + OfWeek);
}

TEST(DailyLogin, KeepsNobodyWhoseAnswerIsLate) {
    Peers::Stage stage;
    stage.backEnd.Know<Peers::Days>().hasCome = false;
    stage.Open("dailylogin");
    // The answer comes after 5 seconds. The player leaves after 1, and the 5 seconds run
    // afterwards are enough to bring the reward to wherever he is.
    stage.backEnd.Fail("POST api/daily/v2", {.delay = 5, .times = 1});
    stage.Tap("claimButton");
    stage.Run(1);
    stage.Back();
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
    stage.Run(5);
    stage.Tap("okButton");  // the reward comes all the same
}

}  // namespace
}  // namespace Menu::Rewards

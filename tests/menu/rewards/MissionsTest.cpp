// What is claimed for playing: daily missions, their chests, and the first steps of new players.
#include <gmock/gmock.h>

#include "engine/core/DateTime.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/daily/ActivityPanel.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Calendar.h"
#include "peers/world/Missions.h"

namespace Menu::Rewards {
namespace {

using namespace Peers;
using Foundation::MenuManager;
using testing::ElementsAre;

// The missions are those of the back end, so a change made after a page has opened shows when the
// client reads them again. CountOri likewise asks the back end's purse and not the screen.
struct MissionsTest : testing::Test {
    Stage stage;
    Missions& missions = stage.backEnd.Know<Missions>();
    int CountOri() { return stage.backEnd.Know<Purse>().GetBalance(CurrencyType::ORI); }
};

TEST_F(MissionsTest, WhatCanBeClaimedStandsFirst) {
    missions.daily.clear();
    // The id is also the amount of the reward, so the quantities read from the rows tell which
    // mission stands where. The target is 3 for all of them.
    const auto add = [this](int id, int progress, bool isClaimed) {
        missions.daily.push_back({id, Feat::Match, 3, {{ItemType::Currency, 1, id}}, progress, isClaimed});
    };
    add(203, 3, false);
    add(301, 3, true);
    add(401, 1, false);
    add(503, 3, false);
    stage.Open("dailymission");
    const auto rewards = [this] {
        std::vector<std::string> numbers;
        for (int i = 0; i < 4; ++i) numbers.push_back(stage.Read("quantity", i));
        return numbers;
    };
    // Finished and unclaimed ones come first (203, 503), then the unfinished 401, and the claimed
    // 301 last. Within a group the order of the list is kept, so 203 stands before 301 once it is
    // claimed.
    EXPECT_THAT(rewards(), ElementsAre("203", "503", "401", "301"));

    const int before = CountOri();
    stage.Tap("claimButton");
    EXPECT_EQ(CountOri(), before + 203);
    EXPECT_TRUE(stage.Sees("Congratulations!"));
    stage.Tap("okButton");
    EXPECT_THAT(rewards(), ElementsAre("503", "401", "203", "301"));

    // The claim itself goes through, but the list can't be read afterwards. When the back end has
    // recovered, the client must still ask again until 503 has moved to the claimed ones.
    stage.backEnd.Fail("GET api/Mission/Daily", {.status = 500});
    stage.Tap("claimButton");
    stage.Run(1);
    while (MenuManager::GetPopupCount() > 0) stage.Back();
    stage.backEnd.Recover();
    stage.Run(7);
    EXPECT_THAT(rewards(), ElementsAre("401", "203", "301", "503")) << "what was claimed is read until it is known";
}

TEST_F(MissionsTest, ChestsOpenOnceForWhoeverIsActive) {
    for (Mission& chest : missions.dailyChests) chest.progress = 40;
    // 300 is enough for the weekly chest at 250 and not for the one at 500, so one can be opened.
    for (Mission& chest : missions.weeklyChests) chest.progress = 300;
    missions.dailyChests.front().isClaimed = true;
    stage.Open("dailymission");
    EXPECT_TRUE(stage.Sees("<color=#FFD973>300</color> / 250"));
    EXPECT_TRUE(stage.Sees("300 / 500"));
    // Counts the chests that can be opened now; one that is claimed or not yet reached has no such
    // button.
    const auto countOpen = [this] { return stage.Find("rewardObjectButton").size(); };
    EXPECT_EQ(countOpen(), 2u) << "one of the day, one of the week";

    const int before = CountOri();
    stage.Tap("rewardObjectButton", 0);
    stage.Tap("okButton");
    EXPECT_EQ(CountOri(), before + 140);
    EXPECT_EQ(countOpen(), 1u);
    // The daily chest has lost its button, so index 0 now means the weekly one.
    stage.Tap("rewardObjectButton", 0);
    stage.Run(1);  // the chest opens first
    stage.Tap("okButton");
    EXPECT_EQ(CountOri(), before + 140 + 500);
    EXPECT_EQ(countOpen(), 0u);
}

TEST_F(MissionsTest, AnOpenPageNoticesMidnight) {
    for (Mission& chest : missions.dailyChests) chest.progress = 40;
    OpenScene("scene/menu");
    stage.Open("dailymission");
    EXPECT_TRUE(stage.Sees("40 / 75"));
    // One second before the day ends, so that the 4 seconds run next cross midnight with the page
    // open. Progress falls to 0 and the time left starts again just below 24 hours.
    Engine::Clock::SetUtcTicks(Period::Now(1).end - Engine::Clock::TicksPerSecond);
    stage.Run(4);
    EXPECT_TRUE(stage.Sees("0 / 75"));
    EXPECT_TRUE(stage.Sees("23h 59m"));
}

TEST_F(MissionsTest, TimeLeftIsToldInDaysOrToTheSecond) {
    // From a day on, just whole days are told: 27 hours are 1 d, and the other 3 hours are
    // dropped.
    EXPECT_EQ(TellTimeLeft(Engine::TimeSpan::FromHours(27)), "Refreshes in <color=#F5D27F>1 d</color>");
    EXPECT_EQ(TellTimeLeft(Engine::TimeSpan::FromSeconds(3 * 3600 + 4 * 60 + 5)),
              "Refreshes in <color=#F5D27F>3h 4m 5s</color>");
}

TEST_F(MissionsTest, AStepThatIsClaimedOpensAFeature) {
    for (std::size_t i = 0; i < 4; ++i) missions.beginner.at(i).progress = missions.beginner.at(i).target;
    for (std::size_t i = 0; i < 3; ++i) missions.beginner.at(i).isClaimed = true;
    stage.Open("beginnermilestone");
    // The percentage counts claimed steps, not finished ones: four are finished here, but three
    // claimed make 30%, and the fourth brings it to 40%.
    EXPECT_EQ(stage.Read("progressText"), "30% complete");
    stage.Tap("claimButton", 3);
    EXPECT_TRUE(stage.Sees("You have unlocked: Rune slot 3"));
    stage.Tap("okButton");
    EXPECT_EQ(stage.Read("progressText"), "40% complete");
    EXPECT_EQ(stage.Read("claimButton", 3), "Claimed");
    // The fifth step isn't finished, so its button can't be tapped and the Stage throws.
    EXPECT_THROW(stage.Tap("claimButton", 4), std::exception);

    stage.Clear();
    stage.Open("beginnermilestone");  // all is known before its rows are seen
    EXPECT_EQ(stage.Read("claimButton", 3), "Claimed");
}

}  // namespace
}  // namespace Menu::Rewards

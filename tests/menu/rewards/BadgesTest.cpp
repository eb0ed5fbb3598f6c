// What the home screen says of rewards that wait.
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Letters.h"
#include "peers/world/Missions.h"

namespace Menu::Rewards {
namespace {

using namespace Peers;
using testing::SizeIs;

// Tests change the missions first and call Open last, so that the first answers of the back end
// already hold the changes. The reference is taken from stage, which therefore has to be declared
// before it.
struct HomeBadges : testing::Test {
    Stage stage;
    Missions& missions = stage.backEnd.Know<Missions>();
    void Open() {
        Peers::OpenScene("scene/menu");
        stage.Run(1);
    }
};

TEST_F(HomeBadges, CountMissionsAndChestsThatCanBeClaimed) {
    for (std::size_t i = 0; i < 2; ++i) missions.daily.at(i).progress = missions.daily.at(i).target;
    // A progress of 12 is enough for one chest, which with the two finished missions makes the 3
    // on the button. Claiming one mission leaves 2.
    for (Mission& chest : missions.dailyChests) chest.progress = 12;
    Open();
    EXPECT_EQ(stage.Read("expandButton"), "Activities\n3");
    // Other notifications may be on the screen as well, so the check below counts one more than
    // before.
    const std::size_t outside = stage.Find("notificationObject").size();
    stage.Tap("expandButton");
    EXPECT_THAT(stage.Find("notificationObject"), SizeIs(outside + 1)) << "the missions tell it, too";
    stage.Open("dailymission");
    stage.Tap("claimButton");
    stage.Tap("okButton");
    stage.Back();
    EXPECT_EQ(stage.Read("expandButton"), "Activities\n2");
}

TEST_F(HomeBadges, ComeThoughTheFirstAnswersWereLost) {
    missions.daily.front().progress = missions.daily.front().target;
    stage.backEnd.Fail("GET api/Mission/Daily", {.status = 500, .times = 1});
    Open();
    while (Foundation::MenuManager::GetPopupCount() > 0) stage.Back();
    // The first request failed and no later one does; within these seconds the client asks again
    // and the badge appears without any tap.
    stage.Run(7);
    EXPECT_EQ(stage.Read("expandButton"), "Activities\n1");
}

TEST_F(HomeBadges, TheFirstStepsAreGoneWhenAllAreClaimed) {
    for (const bool isClaimed : {false, true}) {
        // The comma joins both assignments into the one statement of the loop, so each step gets
        // its progress and its claimed state.
        for (Mission& step : missions.beginner) step.progress = step.target, step.isClaimed = isClaimed;
        // The second round must not see what the client kept from the first, or the steps would
        // still count as unclaimed.
        Client::SessionData::CellBase::ForgetAll();
        Open();
        stage.Tap("expandButton");
        EXPECT_EQ(stage.Sees("First steps"), !isClaimed);
    }
}

}  // namespace
}  // namespace Menu::Rewards

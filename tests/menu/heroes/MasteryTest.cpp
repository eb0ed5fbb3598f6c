/*
 * Opens the mastery screen on a simulated stage and checks the level, the experience and the texts
 * and marks of its five missions.
 */
#include <gmock/gmock.h>

#include "menu/heroes/MasteryMissionListItem.h"
#include "peers/stage/Stage.h"

namespace Menu::Heroes {
namespace {

using testing::ElementsAre;

TEST(Mastery, TellsHowFarEachMissionIs) {
    Peers::Stage stage;
    stage.Open("ksatriyamastery");
    EXPECT_EQ(stage.Read("currentLevel"), "Level 1");
    EXPECT_EQ(stage.Read("exp"), "45/100");
    std::vector<std::string> missions;
    for (int i = 0; i < 5; ++i) missions.push_back(stage.Read("missionContent", i));
    EXPECT_THAT(missions, ElementsAre("Play 10 matches with this hero", "Get 10 assists in one match",
                                      "Defeat 10 heroes in one match", "Destroy 10 towers with this hero",
                                      "Win 10 matches with this hero"));
    // One mission is claimed, one can be claimed and one is under way, which leaves 5 - 3 = 2 for
    // the lock below.
    for (const char* once : {"claimed", "claimButton", "onProgress"}) EXPECT_EQ(stage.Find(once).size(), 1u) << once;
    EXPECT_EQ(stage.Find("lockImage").size(), 2u);
}

}  // namespace
}  // namespace Menu::Heroes

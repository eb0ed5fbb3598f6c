// Events and rewards on a bad connection: what they show comes by itself, though the first answer to each question was
// lost.
#include <gtest/gtest.h>

#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"

namespace Menu {
namespace {

// Each screen gets a stage of its own. After Open the test does nothing but close popups and let
// time pass, so the widget beside the route can be found at the end just when the screen has asked
// again by itself.
TEST(LostAnswers, AreAskedForAgain) {
    constexpr struct {
        const char *route, *widget;
    } screens[] = {{"dailylogin", "periodText"},
                   {"dailymission", "scoreText"},
                   {"eventanniversarymission", "missionText"},
                   {"eventanniversaryshop", "itemPrice"},
                   {"eventcollaboration1gacharewards", "itemChance"},
                   {"eventcollaboration1missiongacha", "taskText"},
                   {"eventcollaboration1voucherhistory", "emptyText"},
                   {"eventtype5combine", "countText"},
                   {"eventtype5exchange", "reqQty"},
                   {"eventtype5share", "heroNameText"},
                   {"news", "newsImage"}};
    for (const auto& [route, widget] : screens) {
        SCOPED_TRACE(route);
        Peers::Stage stage;
        // This comes before Open, or the screen's first requests would already have been answered.
        stage.backEnd.Fail("", {.status = 500, .times = 1, .isForEach = true});
        stage.Open(route);
        constexpr int Patience = 25;  // seconds
        // Popups are closed with Back rather than by their buttons, so that no button does the
        // asking for the screen.
        for (int i = 0; i < Patience; ++i) {
            while (Foundation::MenuManager::GetPopupCount() > 0) stage.Back();
            stage.Run(1);
        }
        EXPECT_FALSE(stage.Find(widget).empty());
    }
}

}  // namespace
}  // namespace Menu

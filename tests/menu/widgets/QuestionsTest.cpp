/*
 * Checks that confirmations and notices answer 1 for their button and -1 when the player goes
 * back, and that a notification leaves by itself.
 */
#include "menu/widgets/Questions.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"

namespace Menu {
namespace {

TEST(Questions, AreAnsweredByTheirButtonsOrGoByThemselves) {
    Peers::Stage stage;
    auto answer = AskConfirmation("Leave the party?");
    stage.Tap("confirmButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), 1);
    answer = AskConfirmation("Leave the party?", "Party", "The search ends.");
    EXPECT_TRUE(stage.Sees("The search ends."));
    stage.Back();
    EXPECT_EQ(Engine::App::Current().Await(answer), -1);

    answer = ShowNotice("News", "There are some");
    ShowNotification("Copied");
    // The notification is still there after 1.4 seconds and gone after 1.6, while the notice it
    // came with stays open and can be answered.
    stage.Run(1.4);
    EXPECT_TRUE(stage.Sees("Copied"));
    stage.Run(0.2);
    EXPECT_FALSE(stage.Sees("Copied"));
    stage.Tap("okButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), 1);
}

}  // namespace
}  // namespace Menu

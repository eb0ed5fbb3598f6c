/*
 * Checks how winnings are shown: merged, with one sound for each kind, and only while the player
 * is in the menu scene. Several tests change the scene under an open popup to see that it comes
 * back, keeps its turn or is dropped. Their outcome depends on the exact times the stage runs
 * between these steps.
 */
#include "menu/widgets/trade/Rewards.h"

#include <gmock/gmock.h>

#include "client/analytics/DataCollection.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/device/ScriptedDevice.h"
#include "menu/events/Winnings.h"
#include "menu/widgets/Questions.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "services/clients/Credential.h"

namespace Menu {
namespace {

using Client::ItemType;
using testing::ElementsAre;

TEST(Rewards, AreMergedAndHeardOnce) {
    Peers::Stage stage;
    Engine::Sound::Capture sounds;
    // The two piles of currency 1 become a single entry of 100 + 50 = 150 in the first place, and
    // so make one sound.
    auto answer = ShowRewards({{ItemType::Currency, 1, 100}, {ItemType::Yantra, 1203, 1}, {ItemType::Currency, 1, 50}},
                              Client::DataCollection::ClaimMail);
    EXPECT_TRUE(stage.Sees("Congratulations!"));
    EXPECT_EQ(stage.Read("quantity", 0), "150");
    EXPECT_EQ(stage.Read("quantity", 1), "1");
    EXPECT_THAT(sounds.Events(), ElementsAre("Play_Using_Yantra", "Play_Get_Currency_1"));
    stage.Tap("okButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), 1);

    // An empty list still opens the popup, with the given text and title.
    answer = ShowRewards({}, Client::DataCollection::ClaimMail, "Nothing this time", "Sorry");
    EXPECT_TRUE(stage.Sees("Sorry"));
    stage.Back();
    EXPECT_EQ(Engine::App::Current().Await(answer), -1);
}

TEST(Rewards, WaitUntilThePlayerIsHome) {
    Peers::Stage stage;
    Peers::OpenScene("scene/menu");
    // This popup is open when the scene changes. It must stay unanswered while the player is away
    // and show again once he is back.
    const auto torn = ShowRewards({{ItemType::Box, 1, 1}}, Client::DataCollection::ClaimMail);
    stage.Run(1);
    const auto chest = ShowBoxOpening(Client::BoxAnimationType::Common);
    stage.Run(0.5);
    Peers::OpenScene("scene/blindpick");
    // Asked for away from the menu, this one waits behind the rewards and appears after they have
    // been answered.
    const auto late = ShowNewKsatriya(Game::KsatriyaId::KSA003, Client::DataCollection::ClaimMail);
    stage.Run(2);
    EXPECT_FALSE(torn.IsDone() || late.IsDone());
    EXPECT_FALSE(stage.Sees("Congratulations!") || stage.Sees("New hero!"));
    Peers::OpenScene("scene/menu");
    stage.Run(1.2);
    EXPECT_TRUE(chest.IsDone()) << "it doesn't open twice";
    stage.Run(0.8);
    stage.Tap("okButton");
    EXPECT_EQ(torn.Get(), 1);
    EXPECT_TRUE(stage.Sees("New hero!"));
    const auto calls = stage.GetPhone().TakeCalls();
    // The rewards with the box were shown twice, but the event may be sent just once.
    EXPECT_EQ(std::ranges::count_if(calls,
                                    [](const std::string& call) { return call.starts_with("SendEvent GetRandomBox"); }),
              1);
}

TEST(Rewards, AreNotForWhoSignsInNext) {
    Peers::Stage stage;
    Peers::OpenScene("scene/menu");
    Forget(Events::ShowWinnings({{ItemType::Box, 1, 1}, {ItemType::Ksatriya, 3, 1}}, ""));
    stage.Run(1);
    // Another user signs in while the winnings are on show. The next menu scene must not bring
    // them back for him.
    Services::Credential::New(Peers::Stage::UserId + 1, 1);
    Peers::OpenScene("scene/menu");
    stage.Run(2);
    EXPECT_FALSE(stage.Sees("Congratulations!") || stage.Sees("New hero!"));
}

TEST(Rewards, ChestsOpenAndGoOrAreSkipped) {
    Peers::Stage stage;
    const auto below = ShowNotice("Boxes", "There are three of them.");
    for (const auto type : {Client::BoxAnimationType::NONE, Client::BoxAnimationType::Common}) {
        const auto opening = ShowBoxOpening(type);
        // Both kinds of opening end by themselves within 1.8 seconds.
        stage.Run(1.8);
        EXPECT_TRUE(opening.IsDone());
    }
    const auto opening = ShowBoxOpening(Client::BoxAnimationType::Rune);
    // The tap cuts the opening short, and must not reach the notice below it.
    stage.touch.Tap(*stage.Find("closeButton").front());
    stage.Run(0.1);
    EXPECT_TRUE(opening.IsDone());
    EXPECT_FALSE(below.IsDone());
}

}  // namespace
}  // namespace Menu

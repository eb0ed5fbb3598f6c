// The mascot beside the home screen: what it says by itself, what when it is touched, and what makes it wave.
#include <gmock/gmock.h>

#include "client/session/Matches.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/Scene.h"
#include "foundation/CanvasOrder.h"
#include "foundation/MenuManager.h"
#include "menu/tutorial/mascot/MascotController.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Tutorial {
namespace {

using Engine::Clock;
using Foundation::MenuManager;

// Loads the home screen and finds the mascot on it. Tests set their answers and FirstShowMascot
// before Open(), because the mascot may act on them as soon as the scene runs, and they use mascot
// only afterwards. Each Open() looks it up again, since a new scene brings a new one.
struct Mascot : testing::Test {
    void Open() {
        Peers::OpenScene("scene/menu");
        mascot = Engine::Scenes::FindFirst<MascotController>(true);
        ASSERT_TRUE(mascot);
    }
    int GetOrder() { return mascot->Get<Engine::Canvas>()->GetSortingOrder(); }

    Peers::Stage stage;
    Engine::Random::Source plain{[] { return 0; }};  // the mascot only idles between its notices
    Engine::Ref<MascotController> mascot;
};

TEST_F(Mascot, GreetsOnceAndPointsAtASale) {
    // This flag belongs to the whole session and not to the fixture, so each test sets it for
    // itself.
    Client::SessionData::FirstShowMascot = true;
    trivanta::services::shop::model::ShopSaleResult sale;
    // One sale without any details is enough to make the mascot speak of it.
    sale.add_sales();
    stage.backEnd.Answer("GET api/shop/v2/Sale", sale);
    Open();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Hello! Good to see you. Ready for a match?"));
    // Another page hides the mascot. When it returns, the greeting must not be repeated, and the
    // sale takes its turn.
    MenuManager::Show("ksatriya");
    stage.Run(1);
    EXPECT_TRUE(stage.Find("mascotButton").empty());
    MenuManager::Close("ksatriya");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Hello! Good to see you. Ready for a match?"));
    EXPECT_TRUE(stage.Sees("There is a sale in the shop! Shall we have a look?"));
    stage.Tap("confirmButton");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "generalshop/featured");
}

TEST_F(Mascot, SaysTheMostUsefulThingWhenTouched) {
    Client::SessionData::FirstShowMascot = false;
    Open();
    stage.Run(1);
    stage.Tap("mascotButton");
    EXPECT_EQ(stage.Read("balloon"), "A reward is waiting in your mail. Shall we get it?");
    // Leaving closes the question, and the next touch is heard.
    MenuManager::Show("ksatriya");
    stage.Run(1);
    MenuManager::Close("ksatriya");
    stage.Run(1);
    stage.Tap("mascotButton");
    // The button can only be tapped if the second touch has opened a question again. Declining it
    // leaves the player on the home screen.
    stage.Tap("cancelButton01");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

TEST_F(Mascot, HasAnOpinionOnKarma) {
    // The values lie at the borders: 80 still earns the best line, 79 no longer does, and 69 is
    // already called low.
    for (const auto& [karma, line] : {std::pair(80, "What good karma! Everybody likes to play with you."),
                                      {79, "Your karma is all right. Play fair, and it will be great!"},
                                      {69, "Your karma is low. Play fair and help your team, and it will rise."}}) {
        stage.backEnd.Know<Peers::Me>().profile.karma = karma;
        Client::SessionData::FirstShowMascot = false;
        Open();
        stage.Run(1);
        // Reports the popup as closed directly, which spares the test a whole match and its
        // rewards.
        mascot->OnPopupClosed("battlereward");
        stage.Run(1.5);
        EXPECT_TRUE(stage.Sees(line)) << karma;
        // After five seconds the line has to be gone, and the figure must have changed back from
        // charStatistic to charIdle.
        stage.Run(5);
        EXPECT_FALSE(stage.Sees(line));
        EXPECT_EQ(stage.Find("charIdle").size(), 1u);
        EXPECT_TRUE(stage.Find("charStatistic").empty());
        stage.Run(11);  // the client forgets what it knows of the player
    }
}

TEST_F(Mascot, EndsWhatItSaysOfKarmaWhenTheRatingIsAnswered) {
    Client::SessionData::FirstShowMascot = false;
    Open();
    stage.Run(1);
    mascot->OnPopupClosed("battlereward");
    stage.Run(1);
    // The rating is closed while the mascot is still busy with karma. The line may stay for a
    // moment, but this second notice must not leave it or its figure standing.
    mascot->OnPopupClosed("rate");
    stage.Run(0.5);
    EXPECT_TRUE(stage.Sees("What good karma!"));
    stage.Run(5);
    EXPECT_FALSE(stage.Sees("What good karma!"));
    EXPECT_EQ(stage.Find("charIdle").size(), 1u);
    EXPECT_EQ(stage.Find("charStatistic").size(), 0u);
}

TEST_F(Mascot, WavesBesideAnInvitation) {
    Client::SessionData::FirstShowMascot = false;
    Open();
    stage.Run(2);
    EXPECT_EQ(GetOrder(), Foundation::CanvasOrder::Mascot);
    // Opens the balloon first, so that there is something for the invitation to clear away.
    stage.Tap("mascotButton");
    EXPECT_FALSE(stage.Find("balloon").empty());
    trivanta::services::lobby::model::LobbyInvitationResult invitation;
    invitation.set_invitation_id(5);
    stage.backEnd.Answer("GET api/lobby/Invitation", invitation);
    // Gives the client time to ask for invitations and find this one.
    stage.Run(3);
    EXPECT_EQ(GetOrder(), Foundation::CanvasOrder::MascotInFront);
    EXPECT_TRUE(stage.Find("balloon").empty()) << "it would cover the invitation";
    // An empty result means that there is no invitation any more. Without it the client would go
    // on finding the old one.
    stage.backEnd.Answer("GET api/lobby/Invitation", trivanta::services::lobby::model::LobbyInvitationResult());
    stage.Run(12);
    mascot->OnPopupClosed("invitation");
    stage.Run(0.1);
    // Back in its usual layer, the mascot no longer stands in front of other things.
    EXPECT_EQ(GetOrder(), Foundation::CanvasOrder::Mascot);
}

TEST_F(Mascot, SleepsAfterFiveMinutes) {
    Client::SessionData::FirstShowMascot = false;
    Open();
    stage.Run(1);
    // One second short of five minutes keeps it awake, and exactly 300 seconds send it to sleep.
    for (const auto& [seconds, sleeps] : {std::pair(299, false), {300, true}}) {
        Engine::App::Current().Pause(true);
        // The clock is moved while the app is paused, so the mascot has to work out from the time
        // how long the player was away. Nothing has to run for five minutes.
        Clock::SetUtcTicks(Clock::UtcTicks() + seconds * Clock::TicksPerSecond);
        Engine::App::Current().Pause(false);
        stage.Run(0.1);
        EXPECT_EQ(stage.Find("charSleep").size(), sleeps ? 1u : 0u) << seconds;
    }
}

}  // namespace
}  // namespace Menu::Tutorial

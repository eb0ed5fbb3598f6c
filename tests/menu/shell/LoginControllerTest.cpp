/*
 * Plays the way from the login scene to the menus as a player would: as a guest, with a session
 * from before, and with a back end or a phone that fails. Each test first prepares the credential,
 * the phone or the failures, then opens the scene and lets time run, because the scene acts on
 * what it finds when it starts. Results are read from the screen, from the requests sent and from
 * the calls made to the phone. The credential, the stored settings and the attribution tokens are
 * reached from outside the stage, so the fixture or the test itself sets them.
 */
#include "menu/shell/LoginController.h"

#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/Scene.h"
#include "menu/shell/TrivantaMenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"
#include "services/clients/Credential.h"

namespace Menu::Shell {
namespace {

using testing::Contains;
using testing::HasSubstr;

struct Login : testing::Test {
    // Without a credential the scene offers its login buttons. One left by an earlier test would
    // make it resume that session instead.
    Login() { Services::Credential::Clear(); }
    void Open() {
        Peers::OpenScene("scene/login");
        stage.Run(1);
    }
    void SignInAsGuest() {
        stage.Tap("guestLoginButton");
        stage.Tap("enterButton");  // the terms
        stage.Tap("enterButton");  // the explanation of guest accounts
        stage.Run(2);
    }
    Peers::Stage stage;
    const Engine::Log::Capture log;
};

TEST_F(Login, LeadsAGuestToTheMenus) {
    // The token has to be there before the sign-in, which reports the one for its kind of account
    // to the phone as "Track g1".
    attributionTokens = {{Services::AccountType::Guest, "g1"}};
    Open();
    SignInAsGuest();
    EXPECT_TRUE(stage.Sees("Welcome,")) << testing::PrintToString(stage.GetTexts());
    EXPECT_THAT(stage.TakeRequests(), Contains(HasSubstr("POST api/login acc=Guest")));
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("Track g1"));
    EXPECT_EQ(Engine::StoredSettings().GetInt("last_user_id"), Services::Credential::Current().UserId());

    // Logging out takes back the consent to the terms, so the next sign-in has to pass both
    // windows again.
    stage.Tap("logoutButton");
    EXPECT_FALSE(stage.Sees("Welcome,"));
    stage.Tap("guestLoginButton");  // the terms are asked about again
    EXPECT_TRUE(stage.Sees("accept our Terms"));
    stage.Tap("enterButton");
    stage.Tap("enterButton");
    stage.Run(2);
    stage.Tap("startButton");
    stage.Run(1.5);
    EXPECT_TRUE(Engine::Scenes::FindFirst<TrivantaMenuManager>());
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Good to see you")) << testing::PrintToString(stage.GetTexts());
    // The tokens are shared by the whole program and would otherwise reach the tests that follow.
    attributionTokens.clear();
}

TEST_F(Login, ResumesTheLastSession) {
    // Must come before Open. With a credential at hand the scene asks for a new session by itself,
    // and no button is tapped.
    Services::Credential::New(Peers::Stage::UserId, 11);
    Open();
    stage.Run(1.5);
    EXPECT_TRUE(stage.Sees("Welcome,")) << testing::PrintToString(stage.GetTexts());
    EXPECT_THAT(stage.TakeRequests(), Contains("GET api/login/newsession"));
}

TEST_F(Login, WhoHasAnAccountIsAskedToTryAgain) {
    Services::Credential::New(Peers::Stage::UserId, 11);
    stage.backEnd.Fail("", {.status = 502});
    Open();
    stage.Run(5);
    // Trying again while the back end still fails must lead to the question again, not to a dead
    // end.
    stage.Tap("retryButton");
    stage.Run(5);
    stage.backEnd.Recover();
    // Back on this question tries again too, and as the back end has recovered, the player gets
    // in.
    stage.Back();
    stage.Run(1.5);
    EXPECT_TRUE(stage.Sees("Welcome,")) << testing::PrintToString(stage.GetTexts());
}

TEST_F(Login, NobodyWaitsForHisNameForEver) {
    Services::Credential::New(Peers::Stage::UserId, 11);
    // So long a delay means that the name doesn't arrive within the test. The start button has to
    // appear without it.
    stage.backEnd.Fail("GET api/account/{}", {.delay = 1e6});
    Open();
    stage.Run(10);
    EXPECT_TRUE(stage.Sees("Start")) << testing::PrintToString(stage.GetTexts());
    const Engine::Transform& start =
        Engine::Scenes::FindFirst<WelcomeCanvas>()->startButton->GetObject().GetTransform();
    // A copy of the place, taken before the name arrives. When "Rimba" appears later, the button
    // must not move away under the player's finger.
    const Engine::Vec3 place = start.GetPosition();
    stage.backEnd.Recover();
    stage.Run(10);
    EXPECT_TRUE(stage.Sees("Rimba")) << testing::PrintToString(stage.GetTexts());
    EXPECT_EQ(start.GetPosition(), place);
}

TEST_F(Login, AsksTenTimesForANameThatIsntThere) {
    Services::Credential::New(Peers::Stage::UserId, 11);
    stage.backEnd.Know<Peers::Me>().profile.name = "";
    // Two failed requests come on top of the ten that were answered without a name, which makes
    // the twelve counted below.
    stage.backEnd.Fail("GET api/account/{}", {.status = 502, .times = 2});  // these don't count
    Open();
    stage.Run(30);
    EXPECT_THAT(stage.TakeRequests(), Contains("GET api/account/7").Times(12));
    EXPECT_TRUE(stage.Sees("Start"));
}

TEST_F(Login, StaysWhereItIsWhenSigningInFails) {
    auto& phone = stage.GetPhone();
    // Two ways to fail: with Facebook the phone itself gives no token, with Google it does, but
    // the back end refuses the login.
    phone.accounts[Engine::SignInProvider::Facebook] = {.reason = "The player closed the page"};
    phone.accounts[Engine::SignInProvider::Google] = {.succeeded = true, .token = "g"};
    Open();
    stage.Tap("facebookLoginButton");
    stage.Tap("closeButton");  // without the terms nothing happens
    EXPECT_TRUE(stage.TakeRequests().empty());
    stage.Tap("facebookLoginButton");
    stage.Tap("enterButton");
    EXPECT_TRUE(stage.Sees("Login Facebook failed. The player closed the page"));
    stage.Tap("okButton");
    stage.backEnd.Fail("POST api/login", {.code = 6, .message = "Not today"});
    // No terms this time: they were accepted on the way to Facebook, and that holds although the
    // sign-in failed. The guest login below likewise goes straight to its explanation.
    stage.Tap("googleLoginButton");
    EXPECT_TRUE(stage.Sees("Not today")) << testing::PrintToString(stage.GetTexts());
    stage.Tap("okButton");
    stage.Tap("guestLoginButton");
    EXPECT_TRUE(stage.Sees("lives on this phone"));
}

}  // namespace
}  // namespace Menu::Shell

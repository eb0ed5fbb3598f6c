// The settings in the menus, through a player's fingers.
#include <gmock/gmock.h>

#include "client/settings/PersistentLocalData.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Slider.h"
#include "foundation/MenuController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"

namespace Menu::Shell {
namespace {

using Client::PersistentLocalData::Settings;
using Services::AccountType;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// A stage that opens one page of the settings as it is built. What a test changes afterwards, such
// as a failure in the back end, the page doesn't see in its first reading.
struct SettingsScreen : Peers::Stage {
    explicit SettingsScreen(const char* page) { Open(std::string("settings/") + page); }
    Peers::Me& me = backEnd.Know<Peers::Me>();
};

TEST(Settings, AreStoredAndShownAgain) {
    Peers::Stage stage;
    // Set before the screen opens, to prove that the switch starts from the stored value and not
    // from a default.
    Client::PersistentLocalData::SetShadow(false);
    stage.Open("settings");
    EXPECT_EQ(stage.Read("shadowSwitchToggleButton"), "Off");
    stage.Tap("shadowSwitchToggleButton");
    stage.TapText("Low");
    stage.TapText("Indonesia");
    EXPECT_EQ(stage.Read("shadowSwitchToggleButton"), "On");
    stage.TapText("Controls");
    stage.TapText("Nearest");
    // The choices must outlive this call, which shows that they were really stored. They are kept
    // as numbers: "Low" as 0, "Indonesia" as 1, "Nearest" as 2.
    Client::PersistentLocalData::ClearData();
    EXPECT_TRUE(Settings().shadow);
    EXPECT_EQ(Settings().graphic, 0);
    EXPECT_EQ(Settings().language, 1);
    EXPECT_EQ(Settings().targetPriority, 2);
}

TEST(Settings, StoreASliderWhenTheFingerRests) {
    Peers::Stage stage;
    // Only an artist's page has this slider.
    const auto page = Engine::Instantiate(Engine::ReadTemplate("page", Engine::Json::Parse(R"({
        "plain": true, "components": [{"class": "Menu::Shell::ControlSettingsController",
                                       "fields": {"skillWheelSensivitySlider": "slider"}}],
        "children": [{"name": "slider", "components": [{"class": "Engine::Slider"}]}]})")));
    // Taken through its interface, so that the test can tell the page that it is closing without a
    // menu around it.
    auto& controls = *page->Get<Foundation::ISubMenuController>();
    // Static, because the listener is a plain function pointer (hence the plus before the lambda)
    // and can't capture a local variable.
    static int stored = 0;
    Settings().skillWheelSensitivity.Changed.Add(+[](float) { ++stored; });
    auto& slider = *Engine::Scenes::FindFirst<Engine::Slider>();
    // Every new value starts the wait anew. With steps of 0.1 seconds nothing is stored during the
    // ten of them; 0.3 seconds after the last one, it is stored once.
    for (int i = 0; i < 10; ++i) {
        slider.SetValue(float(10 + i));
        stage.Run(0.1);
    }
    EXPECT_EQ(stored, 0);
    stage.Run(0.2);
    EXPECT_EQ(stored, 1);
    slider.SetValue(80);
    // Closing doesn't wait for the finger to rest: the 80 is stored at once and isn't lost with
    // the page.
    controls.Closing("settings/control");
    EXPECT_EQ(Settings().skillWheelSensitivity, 80);
}

TEST(Settings, BindAndUnbindAccounts) {
    SettingsScreen stage("general");
    stage.GetPhone().accounts[Engine::SignInProvider::Facebook] = {.succeeded = true, .token = "a token"};
    // This phone offers no sign-in with Apple, so its button isn't there.
    EXPECT_THAT(stage.Find("appleButton"), IsEmpty());
    stage.Tap("facebookButton");
    EXPECT_THAT(stage.me.accounts, Contains(AccountType::Facebook));
    EXPECT_EQ(stage.Read("facebookButton"), "Unbind");
    EXPECT_EQ(stage.Read("googleButton"), "Google");
    // The same button now does the opposite, as its "Unbind" says, and gets its old name back
    // afterwards.
    stage.Tap("facebookButton");
    EXPECT_THAT(stage.me.accounts, Not(Contains(AccountType::Facebook)));
    EXPECT_EQ(stage.Read("facebookButton"), "Facebook");
}

TEST(Settings, LetThePlayerTryAgainWhenNobodyKnowsWhatIsBound) {
    SettingsScreen stage("general");
    stage.backEnd.Fail("GET api/login/bind", {.status = 500});
    // The page read the bindings when it opened, before the failure was set. Once that answer is
    // too old, the tap has to ask again and meets the failure.
    stage.Run(11);  // the client forgets its answers
    stage.Tap("googleButton");
    EXPECT_EQ(stage.Read("googleButton"), "Google");
    // Without knowing what is bound, the tap must neither bind nor unbind. The button keeps its
    // name and the loading sign goes, so that the player can tap again.
    EXPECT_THAT(stage.TakeRequests(), Not(Contains(HasSubstr("bind acc"))));
    EXPECT_THAT(stage.Find("googleLoading"), IsEmpty());
}

TEST(Settings, EndTheMicrophoneTestWithThePage) {
    SettingsScreen stage("sound");
    stage.Tap("startTestMicButton");
    // While the test runs, its start button is hidden. That it is back after a visit to another
    // tab shows that leaving the page ended the test.
    EXPECT_THAT(stage.Find("startTestMicButton"), IsEmpty());
    stage.TapText("Network");
    EXPECT_TRUE(stage.Sees("Network Type: WiFi"));
    // Changed while the page is open: the new kind of network shows after the tap on the test
    // button.
    stage.GetPhone().reachability = Engine::Reachability::Carrier;
    stage.Tap("networkTestButton");
    EXPECT_TRUE(stage.Sees("Network Type: MobileData"));
    stage.TapText("Sound");
    EXPECT_EQ(stage.Find("startTestMicButton").size(), 1u);
}

}  // namespace
}  // namespace Menu::Shell

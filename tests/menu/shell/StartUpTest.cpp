// From a cold start to the login scene, whatever goes wrong on the way.
#include <gmock/gmock.h>

#include <filesystem>
#include <random>

#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "menu/shell/AssetBundleManager.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/SplashScreenController.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/ContentServer.h"
#include "services/schemas/LoginServiceModel.pb.h"
#include "tests/support/TempFolder.h"

namespace Menu::Shell {
namespace {

using namespace Foundation;

// The simulated back end serves two bundles from a temporary folder. Nothing starts until Begin,
// so a test can first change the content, the phone or the answers.
struct StartUp : testing::Test {
    StartUp() {
        Content::Packer content;
        // Both assets are called Title; the text is the bundle's name and so tells which bundle it
        // was loaded from.
        for (const char* name : {"background/hill", "background/lake"}) content.AddText(name, "Title", name);
        content.Write(server.path);
        stage.backEnd.Know<Peers::ContentServer>().folder = server.path;
    }
    // One start of the program. Called again, it opens the splash scene anew while downloaded
    // files stay, which is how the tests play a second start.
    void Begin() {
        Peers::OpenScene("scene/splash");
        stage.Run(13);
        stage.TakeRequests();
    }
    static bool IsAtLogin() { return Engine::Scenes::FindFirst<LoginController>(); }
    static std::string Downloaded(const std::string& bundle) {
        return Engine::GetFolders().data + "/AssetBundle/" + bundle + ".bundle";
    }

    // Declared before the stage, so it is destroyed after it and the folder outlives the back end
    // that serves from it.
    TempFolder server;
    Peers::Stage stage;
    const Engine::Log::Capture log;
};

TEST_F(StartUp, FetchesWhatIsMissingAndOpensTheLogin) {
    Begin();
    ASSERT_TRUE(IsAtLogin()) << testing::PrintToString(stage.GetTexts());
    EXPECT_TRUE(Engine::Files::Exists(Downloaded("background/hill")));
    EXPECT_TRUE(Engine::Files::Exists(Downloaded("background/lake")));
    const auto text = ResourceManager::Load<Engine::TextAsset>(AssetSource::AssetBundle, "background/lake", "Title");
    EXPECT_EQ(text->text, "background/lake");
}

TEST_F(StartUp, GoesOnWhenThePlayerTriesAgain) {
    constexpr const char* Info = "GET Android/{}/AssetBundleInfo.json";
    constexpr const char* Lake = "GET Android/{}/background/lake.bundle";
    struct Case {
        const char* what;
        std::function<void()> prepare;
        const char* told;
        const char* button;
    };
    // Only makes the function that sets the failure, for the loop to call in its turn. It captures
    // by value because the arguments are gone by then.
    const auto fail = [this](const char* operation, Peers::BackEnd::Failure failure) {
        return [this, operation, failure] { stage.backEnd.Fail(operation, failure); };
    };
    // A failure that lasts for three requests is used up when the message appears, so the second
    // try succeeds without Recover.
    const Case cases[] = {
        {"the version isn't told", fail("GET api/version/{}", {.status = 503, .times = 3}), "Poor internet", "Retry"},
        {"nor the maintenance", fail("GET api/login/Maintenance", {.status = 503, .times = 3}), "ServiceUnavailable",
         "Retry"},
        {"nor which bundles belong to it", fail("GET api/version/asset/{}", {.status = 404, .times = 1}),
         "Asset info versioning failed. NotFound", "Retry"},
        {"the list of bundles doesn't come", fail(Info, {.status = 502, .times = 3}), "Download asset info failed",
         "Retry"},
        {"a bundle doesn't come", fail(Lake, {.status = 404, .times = 3}), "Download asset failed", "Retry"},
        {"a maintenance is announced",
         [this] {
             // These are ticks of 100 nanoseconds since the year 1. The end lies 36,000,000,000
             // after the start, one hour. As ongoing isn't set, the maintenance is only announced
             // and OK leads to the login.
             trivanta::services::login::model::MaintenanceInfo info;
             info.set_start(638513640000000000);
             info.set_end(638513676000000000);
             stage.backEnd.Answer("GET api/login/Maintenance", info);
         },
         "from <color=yellow>Wednesday, 15 May 2024 10:00 AM", "OK"},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.what);
        // Otherwise the bundles of the case before would still be there and the failing downloads
        // would never be asked for.
        std::filesystem::remove_all(Engine::GetFolders().data);
        each.prepare();
        Begin();
        EXPECT_FALSE(IsAtLogin());
        EXPECT_TRUE(stage.Sees(each.told)) << testing::PrintToString(stage.GetTexts());
        stage.TapText(each.button);
        stage.Run(2);
        EXPECT_TRUE(IsAtLogin()) << testing::PrintToString(stage.GetTexts());
        stage.backEnd.Recover();
    }
}

TEST_F(StartUp, ASilentServerKeepsNobodyWaiting) {
    // No answer comes within the test, so the client has to give up by itself. It has 13 + 15 = 28
    // seconds for three attempts; Retry then gets a normal answer.
    stage.backEnd.Fail("GET api/version/{}", {.delay = 1e6, .times = 3});
    Begin();
    stage.Run(15);
    EXPECT_TRUE(stage.Sees("Poor internet"));
    stage.TapText("Retry");
    stage.Run(2);
    EXPECT_TRUE(IsAtLogin());
}

TEST_F(StartUp, SpeaksThePlayersLanguage) {
    Client::PersistentLocalData::SetLanguage(int(Client::LanguageId::Indonesia));
    stage.backEnd.Fail("GET api/version/{}", {.status = 503, .times = 3});
    Begin();
    EXPECT_TRUE(stage.Sees("Koneksi internet buruk")) << testing::PrintToString(stage.GetTexts());
    stage.TapText("Coba lagi");
    stage.Run(2);
    EXPECT_TRUE(IsAtLogin());
}

TEST_F(StartUp, WaitsForTheNetwork) {
    auto& phone = stage.GetPhone();
    phone.reachability = Engine::Reachability::None;
    Begin();
    EXPECT_TRUE(stage.Sees("No internet connection"));
    // Reconnect opens the Wi-Fi settings, but the start also goes on if mobile data is what came
    // back.
    phone.reachability = Engine::Reachability::Carrier;
    stage.TapText("Reconnect");
    stage.Run(3);
    EXPECT_THAT(phone.TakeCalls(), testing::Contains("OpenWifiSettings"));
    EXPECT_TRUE(IsAtLogin());  // little enough for mobile data
}

TEST_F(StartUp, AsksBeforeALargeDownloadOverMobileData) {
    Content::Packer content;
    // 6 << 20 is 6,291,456 bytes, which are shown as 6.0 MB. The generator has its default seed,
    // so the bytes are the same in every run.
    std::string large(6 << 20, ' ');
    std::mt19937 numbers;
    for (char& letter : large) letter = static_cast<char>(numbers());  // bytes that can't be compressed
    content.AddText("background/hill", "Title", large);
    content.Write(server.path);
    auto& phone = stage.GetPhone();
    phone.reachability = Engine::Reachability::Carrier;
    Begin();
    EXPECT_TRUE(stage.Sees("The game requires 6.0 MB of update")) << testing::PrintToString(stage.GetTexts());
    stage.TapText("Setting");
    stage.Run(2);
    stage.TapText("Continue");  // there was no other network
    stage.Run(2);
    EXPECT_TRUE(IsAtLogin());
}

TEST_F(StartUp, WaitsForRoomOnTheDisk) {
    // A plain file stands where the bundles need a folder, so storing them fails with the system's
    // own message until it is removed.
    const std::string inTheWay = Engine::GetFolders().data + "/AssetBundle/background";
    Engine::Files::Write(inTheWay, "no folder");
    Begin();
    EXPECT_TRUE(stage.Sees("Not a directory")) << testing::PrintToString(stage.GetTexts());
    std::filesystem::remove(inTheWay);
    stage.TapText("Retry");
    stage.Run(2);
    EXPECT_TRUE(IsAtLogin());
}

TEST_F(StartUp, DamagedBundlesAreFetchedAgain) {
    Begin();
    Engine::Files::Write(Downloaded("background/hill"), "scratched");
    Begin();
    EXPECT_TRUE(stage.Sees("Invalid assets detected"));
    // Set only now, so that it hits the repair and not the first download: OK asks for the bundle
    // and fails, Retry asks again.
    stage.backEnd.Fail("GET Android/{}/background/hill.bundle", {.status = 502, .times = 3});
    stage.TapText("OK");
    stage.TapText("Retry");  // the bundle counts as downloaded, and is asked for all the same
    stage.Run(2);
    EXPECT_TRUE(IsAtLogin()) << testing::PrintToString(stage.GetTexts());

    // The list now names a hash that the served file doesn't have, so fetching it again can't
    // help. The first OK starts another download; the second one, after that has failed the check
    // too, ends the program.
    stage.backEnd.Answer("GET Android/{}/AssetBundleInfo.json",
                         std::string(R"({"background/hill": {"FileHash": "of another file", "Size": 5}})"));
    Begin();
    stage.TapText("OK");
    EXPECT_TRUE(stage.Sees("Please contact our support"));  // the bundle came damaged twice
    stage.TapText("OK");
    EXPECT_TRUE(Engine::App::Current().IsQuitting());
}

TEST_F(StartUp, ABrokenDownloadGoesOnAtTheNextStart) {
    // The first start uses up these failures after storing hill; the second has only lake to
    // fetch.
    stage.backEnd.Fail("GET Android/{}/background/lake.bundle", {.status = 502, .times = 3});
    Begin();
    Begin();
    EXPECT_TRUE(IsAtLogin());
    const auto isHill = [](const auto& request) { return request.line.find("hill") != std::string::npos; };
    EXPECT_EQ(std::ranges::count_if(stage.backEnd.requests, isHill), 0);
}

TEST_F(StartUp, SeveralBundlesComeAtOnceAndCountInTheirOrder) {
    Content::Packer content;
    // The numbers start at 10 so that all names have two digits and their order as text is the
    // order as numbers.
    for (int i = 0; i < 40; ++i) content.AddText(fmt::format("background/{}", 10 + i), "Title", "a");
    content.Write(server.path);
    stage.backEnd.Fail("GET Android/{}/background/{}", {.delay = 1});
    stage.backEnd.Fail("GET Android/{}/background/21.bundle", {.status = 404, .times = 3});
    Begin();
    EXPECT_TRUE(stage.Sees("Download asset failed")) << testing::PrintToString(stage.GetTexts());
    const auto known = Engine::Json::Parse(*Engine::Files::Read(AssetBundleManager::GetCurrentInfoPath(), 1 << 20));
    // Bundles count only up to the first one that is missing: 10 to 20 come before 21, which makes
    // 11, even if later ones have arrived as well. Retry then has 40 - 11 = 29 left.
    EXPECT_EQ(known.Members().size(), 11u);
    stage.TapText("Retry");
    stage.Run(8);  // one after the other they would take 29 s
    EXPECT_TRUE(IsAtLogin()) << testing::PrintToString(stage.GetTexts());
}

TEST(StartUpEnd, SomeThingsEndTheProgram) {
    const Engine::Log::Capture log;
    constexpr const char* Foreign = R"({"../../evil": {"FileHash": "0", "Size": 5}})";
    trivanta::services::login::model::MaintenanceInfo ongoing;
    ongoing.set_ongoing(true);
    // A reply is given as a text, a message or a bare status such as 503. An ongoing maintenance
    // ends the program, while one that is only announced lets the player in.
    const std::tuple<const char*, const char*, Peers::BackEnd::Reply, const char*, const char*> cases[] = {
        {"an old program", "GET api/version/{}", std::string("1.10.0"), "The app is outdated", "OK"},
        {"a maintenance", "GET api/login/Maintenance", ongoing, "currently we are doing system maintenance", "OK"},
        {"the player", "GET api/version/{}", 503, "Poor internet", "Quit"},
        {"a foreign bundle", "GET Android/{}/AssetBundleInfo.json", std::string(Foreign), "can't be the name", "Quit"},
        {"a page in place of the list", "GET Android/{}/AssetBundleInfo.json", std::string("<html>"),
         "Download asset info failed", "Quit"},
    };
    for (const auto& [what, operation, reply, told, button] : cases) {
        SCOPED_TRACE(what);
        // A stage for each case, so that none begins in a program that the case before has already
        // told to quit.
        Peers::Stage own;
        own.backEnd.Answer(operation, reply);
        Peers::OpenScene("scene/splash");
        own.Run(13);
        EXPECT_TRUE(own.Sees(told)) << testing::PrintToString(own.GetTexts());
        own.TapText(button);
        EXPECT_TRUE(Engine::App::Current().IsQuitting());
    }
}

TEST(SplashScreenController, TellsSizesNamesAndVersions) {
    using Splash = SplashScreenController;
    EXPECT_EQ(Splash::BytesToString(1023), "1023 bytes");
    EXPECT_EQ(Splash::BytesToString(1536), "1.5 kB");
    EXPECT_EQ(Splash::BytesToString(5 << 20), "5.0 MB");
    // 0.8 of 1 << 30 is about 819 MB, yet it is told in GB: the larger unit begins before a whole
    // one is reached, and it has two decimals.
    EXPECT_EQ(Splash::BytesToString(0.8f * (1 << 30)), "0.80 GB");
    const std::pair<const char*, const char*> names[] = {
        {"display/ksatriya/ksa001", "ksatriya 001"},
        {"localizeddata/en/skill", "data object"},
        {"display/vahana", "vahana"},
        {"scene/login", "scene"},
        {"common/roleicon", "icon"},
        {"sounds", "sounds"},
    };
    for (const auto& [bundle, name] : names) EXPECT_EQ(Splash::DisplayName(bundle), name);
    // Versions are compared number by number: 9 is less than 10, though as text 1.10.0 would come
    // before 1.9.0.
    EXPECT_TRUE(Splash::IsOlder("1.9.0", "1.10.0"));
    EXPECT_FALSE(Splash::IsOlder("1.10.0", "1.9.0"));
    EXPECT_TRUE(Splash::IsOlder("1.0", "beta"));
}

}  // namespace
}  // namespace Menu::Shell

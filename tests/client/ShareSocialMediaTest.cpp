/*
 * Checks what the client asks of the device: keeping and sharing screenshots, opening the
 * settings, and reading marker files that choose a server. A scripted phone records the calls and
 * can refuse permissions, lack apps or lose its connection. Files go to a data folder made for the
 * test, with the gallery as a folder inside it.
 */
#include "client/device/ShareSocialMedia.h"

#include <gmock/gmock.h>

#include "client/device/DeviceUtilities.h"
#include "client/device/TrivantaUtility.h"
#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

struct DeviceTest : testing::Test {
    DeviceTest() { Engine::GetFolders().gallery = folder.path + "/gallery"; }

    const DataFolder folder;
    Engine::ScriptedDevice phone;
    Engine::App app;
};

TEST_F(DeviceTest, PicturesAreKeptAndShared) {
    using namespace ShareSocialMedia;
    const std::string file = "Trivanta-Mvp_20240515100000.png";
    // This fails before any permission is asked for, as the list of calls below shows.
    EXPECT_FALSE(app.Await(SavePicture()).succeeded) << "there is none yet";
    app.Await(TakeScreenshot(ScreenshotState::Mvp));
    EXPECT_THAT(Engine::Files::List(folder.path), Contains(file));
    EXPECT_EQ(GetPictureResult()->GetSize(), (Engine::Vec2{1920, 1080}));

    EXPECT_THAT(ShareToLine().message, HasSubstr(" Line "));
    phone.apps = {"jp.naver.line.android"};
    EXPECT_TRUE(ShareToLine().succeeded);
    // The phone refuses three times and then agrees. The first save uses up refusals and fails;
    // the second gets the permission at the fourth request. The third save neither asks nor copies
    // again.
    phone.refusals["android.permission.WRITE_EXTERNAL_STORAGE"] = 3;
    EXPECT_FALSE(app.Await(SavePicture()).succeeded);
    EXPECT_TRUE(app.Await(SavePicture()).succeeded) << "at the fourth request";
    EXPECT_TRUE(app.Await(SavePicture()).succeeded) << "it is there already";
    EXPECT_TRUE(ShareToLine().succeeded);
    const std::string request = "RequestPermission android.permission.WRITE_EXTERNAL_STORAGE";
    const std::string saved = folder.path + "/gallery/" + file;
    // The first share hands over the file in the data folder, the second the copy in the gallery,
    // because by then the picture has been saved.
    EXPECT_THAT(phone.TakeCalls(), ElementsAre("ShareFile " + folder.path + "/" + file + " jp.naver.line.android",
                                               request, request, request, request, "AddToGallery " + saved,
                                               "ShareFile " + saved + " jp.naver.line.android"));

    app.Await(TakeScreenshot(ScreenshotState::None));
    // Deleting clears the pictures of the data folder but leaves the player's saved copy in the
    // gallery.
    DeleteAllPicture();
    EXPECT_FALSE(ShareToLine().succeeded);
    EXPECT_THAT(Engine::Files::List(folder.path), Not(Contains(HasSubstr(".png"))));
    EXPECT_THAT(Engine::Files::List(folder.path + "/gallery"), ElementsAre(file));
    phone.reachability = Engine::Reachability::None;
    // There is still no picture to share, yet the message is about the connection.
    EXPECT_THAT(ShareToLine().message, HasSubstr("internet"));
}

TEST_F(DeviceTest, WaitsWhileThePlayerIsInTheSettings) {
    // The task is kept rather than awaited, because it ends only after the app was paused and came
    // back, which the test has to play itself.
    const Engine::Task<> task = AndroidSetting::OpenWifiSettingAsync();
    EXPECT_THAT(phone.TakeCalls(), ElementsAre("OpenWifiSettings"));
    app.Run(0.5);
    app.Pause(true);
    app.Run(3);
    EXPECT_FALSE(task.IsDone());
    app.Pause(false);
    app.RunFrames(2);
    EXPECT_TRUE(task.IsDone());
}

TEST_F(DeviceTest, TestersMarkTheirDevicesWithFiles) {
    using namespace TrivantaUtility;
    Engine::Files::Write(folder.path + "/b staging", "");
    Engine::Files::Write(folder.path + "/c developer", "");
    Engine::Files::Write(folder.path + "/below/a secure", "");
    EXPECT_FALSE(IsDeveloperMode());
    EXPECT_EQ(CheckSelectedServer(), Services::Server::Production);

    // Markers are digests of file names, and their position gives the meaning: the first is for
    // developers, the second for Stage, the fourth for StageSSL. The file in "below" does not
    // count, so Stage is chosen at first.
    markers = {Engine::Md5("c developer"), Engine::Md5("b staging"), "", Engine::Md5("a secure")};
    EXPECT_TRUE(IsDeveloperMode());
    EXPECT_EQ(CheckSelectedServer(), Services::Server::Stage);
    Engine::Files::Write(folder.path + "/a secure", "");
    EXPECT_EQ(CheckSelectedServer(), Services::Server::StageSSL) << "the first file decides";
    // The markers are shared by the whole program, so they are emptied again for the tests that
    // follow.
    markers = {};
}

}  // namespace
}  // namespace Client

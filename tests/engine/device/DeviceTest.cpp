#include <gmock/gmock.h>

#include <cstdlib>
#include <filesystem>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"

namespace Engine {
namespace {

using testing::ElementsAre;

struct DeviceTest : testing::Test {
    DeviceTest() { std::filesystem::remove_all(folder); }
    ~DeviceTest() override { std::filesystem::remove_all(folder); }
    const std::string folder = testing::TempDir() + "engine_device";
};

TEST_F(DeviceTest, OpensPagesOnly) {
    const Log::Capture log;
    EXPECT_FALSE(Device::Current().handset.OpenUrl("https://there.is/no/device"));
    ScriptedDevice phone;
    EXPECT_TRUE(Device::Current().handset.OpenUrl("HTTPS://news.example/a?b=c&d#e"));
    EXPECT_TRUE(Device::Current().handset.OpenUrl("http://news.example/ü"));
    for (const char* refused : {"", "https://", "file:///etc/passwd", "javascript:alert(1)", "/bin/sh", "-h",
                                "https://a b", "https://a\nb", " https://a"}) {
        EXPECT_FALSE(Device::Current().handset.OpenUrl(refused)) << refused;
    }
    EXPECT_THAT(phone.TakeCalls(),
                ElementsAre("OpenUrl HTTPS://news.example/a?b=c&d#e", "OpenUrl http://news.example/ü"));
    EXPECT_THAT(log.Lines(), testing::SizeIs(9));
}

/// With small programs of its own in the place of the desktop's.
TEST_F(DeviceTest, TheDesktopsProgramsGetTheirWordsUntouched) {
    const auto put = [this](const char* name, const std::string& script) {
        Files::Write(folder + "/" + name, "#!/bin/sh\n" + script, 0777);
    };
    put("xdg-open",
        "printf '%s' \"$1\" > '" + folder + "/page.new' && mv '" + folder + "/page.new' '" + folder + "/page'");
    put("zenity", "sleep 0.1; echo \"/home/$2\"");
    const std::string path = std::getenv("PATH");
    setenv("PATH", (folder + ":" + path).c_str(), 1);

    App app({.realTime = true});
    DesktopDevice desktop;
    const std::string page = "https://a.example/$(id)`id`;id&'\"";
    EXPECT_TRUE(desktop.OpenUrl(page));
    app.RunUntil([this] { return Files::Exists(folder + "/page"); }, 5);
    EXPECT_EQ(Files::Read(folder + "/page", 100), page);
    EXPECT_EQ(app.Await(desktop.PickFile({"image/png", "image/jpeg"})), "/home/--file-filter=*.png *.jpeg ");

    setenv("PATH", folder.c_str(), 1);
    std::filesystem::remove(folder + "/zenity");
    const Log::Capture log;
    EXPECT_EQ(app.Await(desktop.PickFile({"image/png"})), "");
    EXPECT_THAT(log.Lines(), testing::SizeIs(1));
    setenv("PATH", path.c_str(), 1);
}

TEST_F(DeviceTest, StoredValuesOutliveTheProgram) {
    {
        const App app;
        KeepStoredValuesIn(folder);
        StoredSettings().SetInt("user_id", -5);
        StoredSettings().SetText("name", "\"Rama\"\n\xC3\xBC");
        EXPECT_TRUE(StoredSettings().Save());
        ProtectedStorage().SetText("session_key", "secret");
        EXPECT_TRUE(ProtectedStorage().Save());
    }
    EXPECT_FALSE(StoredSettings().Has("user_id"));
    const App app;
    KeepStoredValuesIn(folder);
    EXPECT_EQ(StoredSettings().GetInt("user_id"), -5);
    EXPECT_EQ(StoredSettings().GetText("name"), "\"Rama\"\n\xC3\xBC");
    EXPECT_EQ(StoredSettings().GetInt("name", 3), 3);
    EXPECT_EQ(ProtectedStorage().GetText("session_key"), "secret");
    EXPECT_EQ(std::filesystem::status(folder + "/protected.json").permissions(), std::filesystem::perms(0600));
    EXPECT_THAT(Files::Read(folder + "/settings.json", 1000).value(), testing::Not(testing::HasSubstr("secret")));

    Files::Write(folder + "/settings.json", "{\"user_id\":");  // damaged
    const Log::Capture log;
    KeepStoredValuesIn(folder);
    EXPECT_EQ(StoredSettings().GetInt("user_id"), 0);
    EXPECT_THAT(log.Lines(), testing::SizeIs(1));
}

}  // namespace
}  // namespace Engine

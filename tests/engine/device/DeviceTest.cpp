/*
 * Tries the device services: opening pages, choosing folders, running the desktop's programs, and
 * voice chat. What a test asks of the device goes through Device::Current(), which a
 * ScriptedDevice replaces and records, or straight to a DesktopDevice. Environment variables and
 * folders belong to the whole process, so the tests that change them put them back at their end.
 */
#include <gmock/gmock.h>

#include <cstdlib>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/UserFolders.h"
#include "tests/support/TempFolder.h"

namespace Engine {
namespace {

using testing::ElementsAre;

TEST(Device, OpensPagesOnly) {
    const Log::Capture log;
    EXPECT_FALSE(Device::Current().handset.OpenUrl("https://there.is/no/device"));
    ScriptedDevice phone;
    // The scheme may be in capitals, and the address is handed on as it was written.
    EXPECT_TRUE(Device::Current().handset.OpenUrl("HTTPS://news.example/a?b=c&d#e"));
    EXPECT_TRUE(Device::Current().handset.OpenUrl("http://news.example/ü"));
    for (const char* refused : {"", "https://", "file:///etc/passwd", "javascript:alert(1)", "/bin/sh", "-h",
                                "https://a b", "https://a\nb", " https://a"}) {
        EXPECT_FALSE(Device::Current().handset.OpenUrl(refused)) << refused;
    }
    EXPECT_THAT(phone.TakeCalls(),
                ElementsAre("OpenUrl HTTPS://news.example/a?b=c&d#e", "OpenUrl http://news.example/ü"));
    // One line for each of the nine addresses refused in the loop.
    EXPECT_THAT(log.Lines(), testing::SizeIs(9));
}

TEST(Device, KeepsFilesWhereTheUsersDesktopHasThem) {
    constexpr const char* Names[] = {"HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME", "TRIVANTA_FILES"};
    const Folders before = GetFolders();
    std::vector<std::optional<std::string>> values;
    for (const char* name : Names) {
        const char* value = std::getenv(name);
        // Unset is kept apart from empty, so that restoring can unset the variable again.
        values.push_back(value ? std::optional<std::string>(value) : std::nullopt);
    }
    const auto set = [](const char* name, const std::optional<std::string>& value) {
        value ? setenv(name, value->c_str(), 1) : unsetenv(name);
    };
    // Set up before the first change, so the old values return even if something below throws.
    const ScopeGuard restore([&] {
        for (std::size_t i = 0; i < values.size(); ++i) set(Names[i], values[i]);
        GetFolders() = before;
    });
    // Takes one value per name, in the order of Names; the pointer isn't checked, so the list must
    // have four.
    const auto find = [&](std::initializer_list<const char*> wanted) {
        const char* const* value = wanted.begin();
        for (const char* name : Names) set(name, *value++);
        UseFoldersOfUser("game");
        return std::vector{GetFolders().data, GetFolders().cache, GetFolders().gallery};
    };
    // Empty variables count as unset, and the folders fall back to their places below HOME.
    EXPECT_THAT(find({"/home/ann", "", "", ""}),
                ElementsAre("/home/ann/.local/share/game", "/home/ann/.cache/game", "/home/ann/Pictures/game"));
    // A relative cache path is ignored, while the absolute data path beside it is used.
    EXPECT_THAT(find({"/home/ann", "/disk", "no/whole/path", ""}),
                ElementsAre("/disk/game", "/home/ann/.cache/game", "/home/ann/Pictures/game"));
    // The fourth variable overrules the others, may be relative, and gets no game name added.
    EXPECT_THAT(find({"/home/ann", "/disk", "/fast", "here"}), ElementsAre("here/data", "here/cache", "here/gallery"));
}

/// With small programs of its own in the place of the desktop's.
TEST(Device, TheDesktopsProgramsGetTheirWordsUntouched) {
    const TempFolder temp;
    const std::string& folder = temp.path;
    const auto put = [&folder](const char* name, const std::string& script) {
        Files::Write(folder + "/" + name, "#!/bin/sh\n" + script, 0777);
    };
    // The page is written under another name and then moved, so whoever waits for it never reads
    // half of it.
    put("xdg-open",
        "printf '%s' \"$1\" > '" + folder + "/page.new' && mv '" + folder + "/page.new' '" + folder + "/page'");
    // Answers with its second argument, so the result shows what it was given. The sleep makes the
    // task really wait.
    put("zenity", "sleep 0.1; echo \"/home/$2\"");
    const std::string path = std::getenv("PATH");
    // Put in front, so that these scripts are found first; the rest stays because they call sleep
    // and mv themselves.
    setenv("PATH", (folder + ":" + path).c_str(), 1);

    // Other programs take real time, which game time wouldn't wait for.
    App app({.realTime = true});
    DesktopDevice desktop;
    // Each of these signs means something to a shell; arriving unchanged shows that none has read
    // them.
    const std::string page = "https://a.example/$(id)`id`;id&'\"";
    EXPECT_TRUE(desktop.OpenUrl(page));
    app.RunUntil([&folder] { return Files::Exists(folder + "/page"); }, 5);
    EXPECT_EQ(Files::Read(folder + "/page", 100), page);
    EXPECT_EQ(app.Await(desktop.PickFile({"image/png", "image/jpeg"})), "/home/--file-filter=*.png *.jpeg ");

    // Without the other folders, a zenity installed on the machine can't step in for the removed
    // one.
    setenv("PATH", folder.c_str(), 1);
    std::filesystem::remove(folder + "/zenity");
    const Log::Capture log;
    EXPECT_EQ(app.Await(desktop.PickFile({"image/png"})), "");
    EXPECT_THAT(log.Lines(), testing::SizeIs(1));
    setenv("PATH", path.c_str(), 1);
}

/// One player of the chat, who leaves the channel when he is told to.
struct ChatPlayer : Owner {
    ChatPlayer(App& app, const std::string& id, const std::string& name) {
        login = &chat->GetLogin({"game", id, "example", name});
        app.Await(login->LogIn("", ""));
        channel = &login->GetChannel(Room);
        app.Await(channel->Connect({.audio = true}, ""));
        channel->MessageArrived.Add(this, [this] {
            for (const ChatMessage& message : channel->TakeMessages()) {
                heard += message.sender + ":" + message.text + " ";
                // Returns at once, because the channel whose messages are being handled is gone
                // after this.
                if (message.text == "leave") return login->DeleteChannel(Room);
            }
        });
        channel->ParticipantLeaving.Add(this,
                                        [this](ChatParticipant& other) { heard += "-" + other.GetAccount().name; });
    }

    inline static const ChatChannelId Room{"game", "room7", "example"};
    // Opened before the constructor's body runs, which takes the login from it; the login and the
    // channel are only referred to.
    std::unique_ptr<ChatClient> chat = Device::Current().voiceChat.OpenChat();
    Ref<ChatLogin> login;
    Ref<ChatChannel> channel;
    std::string heard;
};

TEST(Device, PlayersOfOneProgramCanWriteToEachOther) {
    App app;
    ChatPlayer first(app, "5", "Arjuna");
    ChatPlayer second(app, "6", "Bima");
    // The name is put together from the login's game, id and domain.
    const Ref<ChatParticipant> other = first.channel->FindParticipant("game.6@example");
    ASSERT_TRUE(other);
    EXPECT_TRUE(other->inAudio);
    EXPECT_EQ(second.channel->GetParticipants().size(), 2u);
    app.Await(second.channel->SendText("hi"));
    EXPECT_EQ(first.heard, "Bima:hi ");
    // Not awaited, since the channel it is sent through ends on its arrival.
    Forget(second.channel->SendText("leave"));
    app.RunFrames(2);
    EXPECT_FALSE(first.channel || second.channel);
    // Senders hear themselves too. The first player leaves on the message, so the second notes -5
    // before reading it and leaving as well.
    EXPECT_EQ(second.heard, "Bima:hi -5Bima:leave ");
}

}  // namespace
}  // namespace Engine

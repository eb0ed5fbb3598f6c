// The client against servers that are another program, over real sockets: from the splash screen into a battle, and
// back into it after the client has ended.
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"
#include "foundation/ResourceManager.h"
#include "peers/stage/Player.h"
#include "services/clients/ServiceConnections.h"
#include "tests/support/ProgramBeside.h"
#include "tests/support/TempFolder.h"

namespace {

/// Starts the client once, and plays up to the battle's minimap.
void Play(const std::string& scene, const std::vector<const char*>& buttons) {
    using namespace Foundation;
    const Engine::ScriptedDevice phone;
    // Another program answers over sockets, so time has to pass as it does for that program.
    Engine::App app({.realTime = true});
    // Both starts use one folder: what the first one has stored is there for the second.
    Engine::KeepStoredValuesIn(Engine::GetFolders().data);
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, scene));
    Peers::Player player;
    const auto waitFor = [&](const char* field) {
        app.RunUntil([field] { return !Peers::Player::Find(field).empty(); });
    };
    for (const char* button : buttons) {
        waitFor(button);
        player.Tap(button);
    }
    waitFor("zoomMapButton");
}

TEST(RealServers, LeadIntoABattleAndBackIntoIt) {
    const Engine::Log::Capture log;
    const TempFolder folder;
    const Engine::Folders before = Engine::GetFolders();
    // Declared after `folder`, so it runs earlier at the end: the old folders are back before the
    // temporary one goes.
    const Engine::ScopeGuard restore([&before] { Engine::GetFolders() = before; });
    Engine::GetFolders().data = folder.path;
    const std::string file = folder.path + "/servers.json";
    // Lives until the end of the test, over both starts, so the battle can go on while there is no
    // client. The file it is given is read next, for the connections.
    const ProgramBeside servers("play", {"--serve", file, "battle"});
    Services::ServiceConnections::Configure(Engine::Files::Read(file, 1 << 20).value_or(""));

    Play("scene/splash", {"guestLoginButton", "enterButton", "enterButton", "startButton"});
    // The stored guest needs no new login, and one tap leads back into the battle.
    Play("scene/login", {"startButton"});
}

TEST(ShippedClient, SaysWhatIsWrongWithItsServers) {
    const std::string program = std::filesystem::read_symlink("/proc/self/exe").replace_filename("shipped/client");
    // popen gives only the standard output, so errors are sent there too.
    FILE* const client = popen(("TRIVANTA_SERVERS=nowhere.json " + program + " 2>&1").c_str(), "r");
    std::array<char, 200> line{};
    EXPECT_TRUE(fgets(line.data(), line.size(), client));
    EXPECT_STREQ(line.data(), "nowhere.json: There is no such file\n");
    EXPECT_EQ(WEXITSTATUS(pclose(client)), 1);
}

}  // namespace

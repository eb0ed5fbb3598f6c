/*
 * Runs the back end in one of two ways. In the game it belongs to a scene object that outlives
 * scene changes, and is reached over a simulated network. For other clients it is put behind a
 * server, whose address goes into a file, and runs until the program is ended. Where there is an
 * account, it is saved again and again while time goes on. Packing content stands apart from this.
 */
#include "app/Servers.h"

#include <fmt/format.h>

#include <filesystem>
#include <limits>

#include "app/Account.h"
#include "app/Client.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/device/Folders.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "peers/LocalServer.h"
#include "peers/world/Draft.h"
#include "peers/world/Talk.h"

using namespace Engine;

namespace {

/// Exists until the program ends, also when scenes change.
class LocalBackEnd : public Component {
public:
    // The account is there only after `OpenGame`; with `StartBackEnd` alone nothing is saved.
    void OnFrame(float) override {
        if (account) account->Save();
    }

    // The order counts: the back end is built with the network, and the account with the back end,
    // so they also have to go in reverse.
    SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
    std::optional<Account> account;
};
ENGINE_COMPONENT(LocalBackEnd);

LocalBackEnd& StartLocal() {
    SceneObject& object = SceneObject::Create("back end");
    Scenes::KeepAcrossScenes(object);
    return object.Add<LocalBackEnd>();
}

}  // namespace

Peers::BackEnd& StartBackEnd() { return StartLocal().backEnd; }

Task<> OpenGame() {
    LocalBackEnd& local = StartLocal();
    local.account.emplace(local.backEnd, GetFolders().data + "/account.json");
    co_await OpenStart();
}

void Serve(const std::string& file, bool isInMatch) {
    App app({.realTime = true, .frameLength = 0.01});
    Peers::BackEnd backEnd;
    // `servers.json` gets `servers.account.json` beside it.
    Account account(backEnd, std::filesystem::path(file).replace_extension(".account.json"));
    if (isInMatch) backEnd.Know<Peers::Draft>().Skip(Game::ServerGameMode::CLASSIC_CUSTOM);
    Forget(backEnd.Know<Peers::Talk>().GoOn());
    const Peers::LocalServer server(backEnd);
    Json addresses;
    addresses.Set("server", server.Address());
    addresses.Set("overrides", Json().Set("TextChatService", Peers::Talk::GetHost()));
    Files::Write(file, addresses.Write());
    fmt::print("The servers are up. TRIVANTA_SERVERS={} leads a client to them.\n", file);
    // The run below doesn't return, and output into a pipe would wait in the buffer.
    std::fflush(stdout);
    // One run, not one for each frame: what happens between runs takes no time.
    app.RunUntil(
        [&account] {
            // Saving rides on the check whether to stop, which always says no; with no time limit
            // either, the run goes on until the program is ended.
            account.Save();
            return false;
        },
        std::numeric_limits<double>::infinity());
}

void Pack(const std::string& folder, bool isShipped) {
    namespace fs = std::filesystem;
    Content::PackAll().Write(folder);
    if (isShipped) return;
    std::vector<fs::path> bundles;
    // Paths are gathered first and renamed afterwards, as renaming during the walk could make it
    // skip files or meet them twice. Files that have an extension keep their names.
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        const fs::path& path = entry.path();
        if (entry.is_regular_file() && !path.has_extension()) bundles.push_back(path);
    }
    for (const fs::path& path : bundles) fs::rename(path, path.string() + ".bundle");
}

#include "app/Servers.h"

#include <fmt/format.h>

#include <cstdlib>
#include <filesystem>

#include "app/Account.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "peers/LocalServer.h"
#include "peers/world/Draft.h"
#include "peers/world/Talk.h"
#include "services/clients/ServiceConnections.h"

using namespace Engine;

void FindServers() {
    const char* const named = std::getenv("TRIVANTA_SERVERS");
    const std::string file = named ? named : "";
    const auto read = file.empty() ? std::string(gameServers) : Files::Read(file, 1 << 20);
    try {
        if (!read) throw std::runtime_error("There is no such file");
        if (!read->empty() || !file.empty()) Services::ServiceConnections::Configure(*read);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.empty() ? "BuildSettings.cpp" : file, error.what()));
    }
}

void Serve(const std::string& file, bool isInMatch) {
    App app({.realTime = true, .frameLength = 0.01});
    Peers::BackEnd backEnd;
    Account account(backEnd, std::filesystem::path(file).replace_extension(".account.json"));
    if (isInMatch) backEnd.Know<Peers::Draft>().Skip(Game::ServerGameMode::CLASSIC_CUSTOM);
    Forget(backEnd.Know<Peers::Talk>().GoOn());
    const Peers::LocalServer server(backEnd);
    Json addresses;
    addresses.Set("server", server.Address());
    addresses.Set("overrides", Json().Set("TextChatService", Peers::Talk::GetHost()));
    Files::Write(file, addresses.Write());
    fmt::print("The servers are up. TRIVANTA_SERVERS={} leads a client to them.\n", file);
    std::fflush(stdout);
    while (!app.IsQuitting()) {
        app.RunFrames(1);
        account.Save();
    }
}

void PackForServer(const std::string& folder) {
    namespace fs = std::filesystem;
    Content::PackAll().Write(folder);
    std::vector<fs::path> bundles;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        const fs::path& path = entry.path();
        if (entry.is_regular_file() && !path.has_extension()) bundles.push_back(path);
    }
    for (const fs::path& path : bundles) fs::rename(path, path.string() + ".bundle");
}

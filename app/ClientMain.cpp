// The program that the game's makers ship: the client alone. It knows no servers but real ones, and its content lies
// beside it.
#include <fmt/format.h>

#include <filesystem>

#include "app/Client.h"
#include "engine/core/Files.h"
#include "engine/device/Folders.h"
#include "engine/device/UserFolders.h"

int main() {
    try {
        const std::string content = std::filesystem::read_symlink("/proc/self/exe").replace_filename("content");
        Engine::GetFolders().shipped = content;
        Engine::UseFoldersOfUser("trivanta");
        if (!FindServers()) {
            throw std::runtime_error("No servers are named, neither in app/BuildSettings.cpp nor by TRIVANTA_SERVERS");
        }
        if (!Engine::Files::Exists(content + "/AssetBundleInfo.json")) {
            throw std::runtime_error("The game's content isn't in " + content);
        }
        return PlayAlone(&OpenClient);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}

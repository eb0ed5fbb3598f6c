// How long a player waits before the first screen.
#include <openssl/evp.h>

#include <fstream>

#include "client/device/TrivantaUtility.h"
#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/Folders.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "menu/shell/AssetBundleManager.h"
#include "menu/shell/LoginController.h"
#include "services/clients/Credential.h"
#include "tests/bench/Goal.h"
#include "tests/peers/BackEnd.h"

namespace {

using namespace Engine;

/// On the machine's clock, as it is for a player. Developers see no logos.
void TheLoginIsReached(benchmark::State& state) {
    const Folders before = GetFolders();
    GetFolders().data = GetFolders().cache + "/start";
    Files::Write(GetFolders().data + "/developer", "");
    Client::TrivantaUtility::markers.devModeCode = Md5("developer");
    for (auto _ : state) {
        DesktopDevice device;
        App app({.realTime = true});
        Services::Credential::Clear();
        SimulatedNetwork network;
        Peers::BackEnd backEnd(network);
        Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash"));
        app.RunUntil([] { return Scenes::FindFirst<Menu::Shell::LoginController>() != nullptr; });
    }
    Client::TrivantaUtility::markers = {};
    GetFolders() = before;
}
GOAL(TheLoginIsReached, 1s);

/// The digest of a file against the library's work alone.
void ABundleIsChecked(benchmark::State& state) {
    const std::string bytes(50 << 20, 'x'), path = GetFolders().cache + "/bundle";
    Files::Write(path, bytes);
    const auto measure = [](const auto& work) {
        const auto start = std::chrono::steady_clock::now();
        benchmark::DoNotOptimize(work());
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    };
    double own = 0, library = 0;
    for (auto _ : state) {
        own += measure([&] { return Menu::Shell::AssetBundleManager::CalculateHash(path); });
        library += measure([&] {
            unsigned char digest[EVP_MAX_MD_SIZE];
            unsigned int size = 0;
            return EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr);
        });
    }
    state.counters["ratio"] = own / library;
}
GOAL(ABundleIsChecked, 1.1);

}  // namespace

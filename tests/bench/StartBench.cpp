// How long a player waits for the first screens.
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
#include "peers/BackEnd.h"
#include "peers/stage/Stage.h"
#include "services/clients/Credential.h"
#include "tests/bench/Goal.h"

namespace {

using namespace Engine;

/// The program as it comes up on the machine's clock, as it does for a player. Developers see no logos.
class Start {
public:
    Start() {
        GetFolders().data = GetFolders().cache + "/start";
        Files::Write(GetFolders().data + "/developer", "");
        Client::TrivantaUtility::markers.devModeCode = Md5("developer");
    }
    ~Start() {
        Services::Credential::Clear();
        Client::TrivantaUtility::markers = {};
        GetFolders() = before;
    }

    /// Plays until the player gets there; `goOn` may do something then.
    static void RunUntil(
        const std::function<bool()>& isThere, const std::function<void(App&)>& goOn = [](App&) {}) {
        DesktopDevice device;
        App app({.realTime = true});
        SimulatedNetwork network;
        Peers::BackEnd backEnd(network);
        Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash"));
        app.RunUntil(isThere);
        goOn(app);
    }

private:
    const Folders before = GetFolders();
};

void TheLoginIsReached(benchmark::State& state) {
    const Start start;
    Services::Credential::Clear();
    for (auto _ : state) {
        Start::RunUntil([] { return Scenes::FindFirst<Menu::Shell::LoginController>() != nullptr; });
    }
}
GOAL(TheLoginIsReached, 1s);

/// For a player who is signed in, without the greeting after his tap.
void TheHomeScreenIsReached(benchmark::State& state) {
    constexpr double Greeting = 1.3;
    const Start start;
    const auto sees = [](const char* field) { return [field] { return !Peers::Player::Find(field).empty(); }; };
    for (auto _ : state) {
        Services::Credential::New(Peers::Stage::UserId, 11);
        const auto begin = std::chrono::steady_clock::now();
        Start::RunUntil(sees("startButton"), [&](App& app) {
            TouchDriver().Tap(*Peers::Player::Find("startButton").front());
            app.RunUntil(sees("modeIcon"));
            const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
            state.SetIterationTime(passed.count() - Greeting);
        });
    }
}
GOAL(TheHomeScreenIsReached, 1500ms)->UseManualTime();

/// The digest of a file against the library's work alone.
void ABundleIsChecked(benchmark::State& state) {
    const std::string bytes(50 << 20, 'x'), path = GetFolders().cache + "/bundle";
    Files::Write(path, bytes);
    const auto library = [&] {
        unsigned char digest[EVP_MAX_MD_SIZE];
        unsigned int size = 0;
        benchmark::DoNotOptimize(EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr));
    };
    Bench::Compare(
        state, [&] { benchmark::DoNotOptimize(Menu::Shell::AssetBundleManager::CalculateHash(path)); }, library);
}
GOAL(ABundleIsChecked, 1.1);

}  // namespace

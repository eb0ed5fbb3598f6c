// What a player who is signed in waits for, and what his way through the menus leaves in memory.
#include <malloc.h>

#include "client/device/TrivantaUtility.h"
#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/Folders.h"
#include "foundation/ResourceManager.h"
#include "foundation/ScreenRegistry.h"
#include "services/clients/Credential.h"
#include "tests/bench/Goal.h"
#include "tests/peers/BackEnd.h"
#include "tests/stage/Stage.h"

namespace {

using namespace Engine;

double SecondsOf(const auto& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

/// On the machine's clock, as it is for a player, but for the greeting after his tap. Developers see no logos.
void TheHomeScreenIsReached(benchmark::State& state) {
    constexpr double Greeting = 1.3;
    const Folders before = GetFolders();
    GetFolders().data = GetFolders().cache + "/start";
    Files::Write(GetFolders().data + "/developer", "");
    Client::TrivantaUtility::markers.devModeCode = Md5("developer");
    for (auto _ : state) {
        DesktopDevice device;
        App app({.realTime = true});
        Services::Credential::New(Peers::Stage::UserId, 11);
        SimulatedNetwork network;
        Peers::BackEnd backEnd(network);
        const auto sees = [](const char* field) { return [field] { return !Peers::Player::Find(field).empty(); }; };
        double seconds = SecondsOf([&] {
            Forget(Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash"));
            app.RunUntil(sees("startButton"));
        });
        TouchDriver().Tap(*Peers::Player::Find("startButton").front());
        seconds += SecondsOf([&] { app.RunUntil(sees("modeIcon")); });
        state.SetIterationTime(seconds - Greeting);
    }
    Services::Credential::Clear();
    Client::TrivantaUtility::markers = {};
    GetFolders() = before;
}
GOAL(TheHomeScreenIsReached, 1500ms)->UseManualTime();

/// The heap after fifty menus that were opened and left, against the heap after they were seen for the first time:
/// what is shown once stays loaded.
void FiftyMenusAreLeft(benchmark::State& state) {
    const Folders before = GetFolders();
    GetFolders().data = GetFolders().cache + "/menus";
    App app({.frameLength = 0.05});
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    std::vector<std::string> routes;
    for (const Foundation::ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        if (screen.kind == Foundation::ScreenKind::Menu && routes.size() < 50) routes.push_back(screen.route);
    }
    const auto visit = [&] {
        for (const std::string& route : routes) {
            stage.Visit(route);
            stage.Clear();
            stage.TakeRequests();
        }
        stage.backEnd.answered.clear();
        return static_cast<double>(mallinfo2().uordblks);
    };
    for (auto _ : state) {
        const double first = visit();
        state.counters["ratio"] = visit() / first;
    }
    GetFolders() = before;
}
GOAL(FiftyMenusAreLeft, 1.1)->Iterations(1);

}  // namespace

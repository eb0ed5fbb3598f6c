// Half an hour of battles against the loopback server leaves no memory behind.
#include <malloc.h>

#include "battle/ClientGameManager.h"
#include "engine/core/App.h"
#include "engine/net/SimulatedNetwork.h"
#include "foundation/ResourceManager.h"
#include "peers/battle/BattleServer.h"
#include "tests/bench/Goal.h"

namespace Game {
namespace {

/// Plays one match from its beginning, in a program that goes on. Answers with the heap's size in bytes afterwards.
double PlayFor(double seconds, benchmark::State& state) {
    using namespace Foundation;
    {
        Engine::App app({.frameLength = 0.02});
        Engine::SimulatedNetwork network;
        Peers::BattleServer server({"10.0.0.1", 7000}, {.pace = 0.2f});
        app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
        const auto battle = ClientGameManager::Current();
        battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
        battle->SetCredential(5, 99);
        app.Run(seconds);
        if (server.match->IsOver()) state.SkipWithError("it was over too soon");
    }
    return static_cast<double>(mallinfo2().uordblks);
}

void HalfAnHourOfBattles(benchmark::State& state) {
    for (auto _ : state) {
        const double before = PlayFor(60, state);
        for (int i = 0; i < 3; ++i) state.counters["ratio"] = PlayFor(600, state) / before;
    }
}
GOAL(HalfAnHourOfBattles, 1.05)->Iterations(1);

}  // namespace
}  // namespace Game

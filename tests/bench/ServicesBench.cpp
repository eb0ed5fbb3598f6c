#include <benchmark/benchmark.h>

#include "engine/core/App.h"
#include "engine/net/SimulatedNetwork.h"
#include "services/clients/DataService.h"

namespace Services {
namespace {

/// What requests cost the main thread, from the call to the reply: 200 at once, each with an empty answer.
void ManyRequestsAtOnce(benchmark::State& state) {
    Engine::App app;
    Engine::SimulatedNetwork network;
    const auto server =
        network.Serve("http://server", [](const Engine::HttpCall&) { return Engine::HttpResponse{200}; });
    ServiceConnections::Configure(R"({"server": "http://server"})");
    for (auto _ : state) {
        std::vector<Engine::Task<Reply<Data::FeatureDevResult>>> replies;
        for (int i = 0; i < state.range(0); ++i) replies.push_back(DataService::Instance().Feature("path"));
        app.Await(Engine::WhenAll(std::move(replies)));
    }
    state.SetItemsProcessed(state.iterations() * state.range(0));
}
BENCHMARK(ManyRequestsAtOnce)->Arg(200)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Services

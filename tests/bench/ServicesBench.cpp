#include "engine/core/App.h"
#include "engine/net/SimulatedNetwork.h"
#include "services/clients/DataService.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "tests/bench/Goal.h"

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
        std::vector<Engine::Task<Reply<DataModel::FeatureDevResult>>> replies;
        for (int i = 0; i < state.range(0); ++i) replies.push_back(DataService::Instance().Feature("path"));
        app.Await(Engine::WhenAll(std::move(replies)));
    }
    state.SetItemsProcessed(state.iterations() * state.range(0));
}
GOAL(ManyRequestsAtOnce, 10ms)->Arg(200);

}  // namespace
}  // namespace Services

// How much memory a way through the menus leaves behind.
#include <malloc.h>

#include "engine/core/App.h"
#include "engine/device/Folders.h"
#include "foundation/ScreenRegistry.h"
#include "peers/stage/Stage.h"
#include "tests/bench/Goal.h"

namespace {

using namespace Engine;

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

#include "foundation/PagedLoader.h"

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/core/Wait.h"

namespace Foundation {

namespace {
constexpr double ShortestIndicator = 0.2;
}

void PagedLoader::Reset() {
    page = 0;
    more = true;
    Cancel();
}

void PagedLoader::Cancel() {
    requests.Drop();
    if (std::exchange(wanted, 0) != 0) LoadingChanged.Raise(false);
}

void PagedLoader::Reload() {
    Reset();
    Forget(Run(1));
}

void PagedLoader::LoadMore() {
    if (!IsLoading() && more) Forget(Run(page + 1));
}

Engine::Task<void> PagedLoader::Run(int next) {
    const auto request = requests.Next();
    wanted = next;
    const double start = Engine::Clock::Real();
    PageResult result = PageResult::Failed;
    try {
        if (list) list->SetFailed(false);
        LoadingChanged.Raise(true);
        result = co_await load({next, request});
    } catch (...) {
        Engine::Loop::LogError("a page of a list");
    }
    const double rest = ShortestIndicator - (Engine::Clock::Real() - start);
    if (rest > 0) co_await Engine::RealTime(rest * 1000);
    if (!request.IsLatest()) co_return;
    wanted = 0;
    if (result != PageResult::Failed) {
        page = next;
        more = result == PageResult::More;
    }
    if (list) list->SetFailed(result == PageResult::Failed);
    LoadingChanged.Raise(false);
}

}  // namespace Foundation

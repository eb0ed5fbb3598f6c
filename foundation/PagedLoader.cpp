/*
 * Loads a list page by page and reads it anew on demand. `Run` fetches one further page under a
 * loading sign, `RunAgain` goes through those already there without one, and both ask through
 * `Ask`. Each takes a new number from `requests`, which makes the answers to earlier ones stale.
 * `ReadAgain` joins whatever runs by way of `coming`.
 */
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
    if (list) list->SetFailed(false);
    Cancel();
}

void PagedLoader::Cancel() {
    requests.Drop();
    isReadingAgain = false;
    if (IsLoading()) SetWanted(0);
}

void PagedLoader::SetWanted(int number) {
    wanted = number;
    if (list) list->SetComing(number == 1);
    LoadingChanged.Raise(IsLoading());
}

void PagedLoader::Reload() {
    Reset();
    coming = Run(1);
}

void PagedLoader::LoadMore() {
    if (!IsLoading() && more) coming = Run(page + 1);
}

Engine::Task<bool> PagedLoader::Run(int next) {
    const auto request = requests.Next();
    isReadingAgain = false;
    const double start = comingSince = Engine::Clock::Real();
    SetWanted(next);
    const PageResult result = co_await Ask({next, request});
    // An answer after 0.05 s still waits 150 ms, so that the indicator doesn't flicker.
    const double rest = ShortestIndicator - (Engine::Clock::Real() - start);
    if (rest > 0) co_await Engine::RealTime(rest * 1000);
    // Tested after both waits, since either leaves time for a `Reset` or a newer run. The page and
    // the sign belong to that one then.
    if (!request.IsLatest()) co_return false;
    if (result != PageResult::Failed) {
        page = next;
        more = result == PageResult::More;
    }
    if (list) list->SetFailed(result == PageResult::Failed);
    SetWanted(0);
    co_return result != PageResult::Failed;
}

// Turns an exception into `Failed`, so that `Run` still gets to take its loading sign down.
Engine::Task<PageResult> PagedLoader::Ask(PageRequest asked) {
    try {
        co_return co_await load(asked);
    } catch (...) {
        Engine::Loop::LogError("a page of a list");
    }
    co_return PageResult::Failed;
}

Engine::Task<bool> PagedLoader::ReadAgain() {
    const double now = Engine::Clock::Real();
    while (IsLoading() || isReadingAgain) {
        if (!coming.IsRunning()) {  // somebody asks while it is only beginning
            co_await Engine::NextFrame();
            continue;
        }
        const bool hasCome = co_await coming;
        // A request begun at 10.0 is new enough for a call made at 9.8, but not for one at 10.2,
        // which reads again after the loop. A failure is answered at once.
        const bool isEnough = !hasCome || comingSince >= now;
        if (!IsLoading() && !isReadingAgain && isEnough) co_return hasCome;
    }
    co_return co_await (coming = page == 0 ? Run(1) : RunAgain());
}

Engine::Task<bool> PagedLoader::RunAgain() {
    const auto request = requests.Next();
    comingSince = Engine::Clock::Real();
    isReadingAgain = true;
    PageResult result = PageResult::More;
    int number = 0;
    // Ends early when the list has shrunk: if it had three pages and the second now answers
    // `Last`, `page` becomes 2. A failure leaves `page` and `more` as they were.
    while (result == PageResult::More && number < page) {
        ++number;
        result = co_await Ask({number, request, true, page});
        if (!request.IsLatest()) co_return false;
    }
    isReadingAgain = false;
    if (result == PageResult::Failed) co_return false;
    page = number;
    more = result == PageResult::More;
    co_return true;
}

}  // namespace Foundation

/*
 * Checks how an App treats waiting tasks and background work when it ends, quits, forks or is
 * paused. Destroying it must end its coroutines where they stand and drop jobs that have not
 * begun. The outcomes are noted in variables that outlive the app's block, so they can be read
 * afterwards.
 */
#include "engine/core/App.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <future>

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"

namespace Engine {
namespace {

Task<void> WaitForever() { co_await GameSeconds(1e9); }

TEST(App, EndsWhatWaitsWhereItWaits) {
    const auto log = std::make_shared<std::string>();
    const auto wait = [](std::shared_ptr<std::string> log, Task<void> task) -> Task<void> {
        // The guard writes when the coroutine's frame is destroyed. "went on" would appear only if
        // the wait were resumed.
        const ScopeGuard end([log] { *log += "ended "; });
        co_await Ended(task);
        *log += "went on ";
    };
    {
        App app;
        Forget(wait(log, WaitForever()));
        Forget(wait(log, OnWorker([] { std::this_thread::sleep_for(std::chrono::milliseconds(20)); })));
        Forget(wait(log, app.Quit()));
    }
    // A second app runs a frame to show that nothing left from the first is resumed there.
    App next;
    next.RunFrames(1);
    EXPECT_EQ(*log, "ended ended ended ");
}

TEST(App, DropsWorkThatHasNotBegun) {
    bool hasRun = false;
    {
        App app;
        // The last job owns the promise. When it is dropped, the promise is destroyed with it,
        // which makes the future ready and releases the busy threads before their five seconds are
        // over.
        std::promise<void> last;
        const std::shared_future<void> dropped = last.get_future();
        for (int i = 0; i < 10; ++i)
            Workers::Run([dropped] { dropped.wait_for(std::chrono::seconds(5)); });  // keep all threads busy
        Workers::Run([last = std::move(last), &hasRun] { hasRun = true; });
    }
    EXPECT_FALSE(hasRun);
}

/// A copy has none of the threads of the program that it was made of.
TEST(App, WorkGoesOnInAForkedCopy) {
    App app;
    const auto work = [&app] { return app.Await(OnWorker([] { return 7; })); };
    EXPECT_EQ(work(), 7);
    // Work has already run, so the parent has its threads, but fork copies only the calling one.
    // The copy has to start its own, or its await would never return.
    const pid_t copy = fork();
    if (copy == 0) {
        // The alarm ends a copy that hangs, and _exit leaves without running the rest of the tests
        // a second time.
        alarm(20);
        _exit(work());
    }
    int status = 0;
    waitpid(copy, &status, 0);
    EXPECT_EQ(WEXITSTATUS(status), 7);
    EXPECT_EQ(work(), 7);
}

TEST(App, AnAwaitedTaskIsCanceledWhenTheProgramQuits) {
    App app;
    Forget([]() -> Task<void> {
        co_await NextFrame();
        co_await App::Current().Quit();
    }());
    // The task would wait almost forever. Quitting a frame later must make Await throw, as there
    // is no result to return.
    EXPECT_THROW(app.Await([]() -> Task<std::string> {
        co_await WaitForever();
        co_return "late";
    }()),
                 Canceled);
}

TEST(App, TimeAwayCountsOnce) {
    App app({.realTime = true, .frameLength = 0.002});
    const std::int64_t before = Clock::UtcTicks();
    const double start = Clock::Real();
    double away = 0;
    const Owner listener;
    app.Paused.Add(&listener, [&](bool paused) {
        // Reads the clock inside the callback: it must already include the 0.3 seconds away when
        // listeners hear of the return.
        if (!paused) away = static_cast<double>(Clock::UtcTicks() - before) / Clock::TicksPerSecond;
    });
    Loop::Post([&app] {  // the system keeps a program waiting inside a frame
        app.Pause(true);
        std::this_thread::sleep_for(std::chrono::milliseconds(300));
        app.Pause(false);
    });
    app.RunFrames(3);
    EXPECT_GE(away, 0.3) << "who comes back can be told at once";
    // Counting the pause twice, or in only one of the clocks, would set them 0.3 seconds apart,
    // more than the 0.1 allowed.
    EXPECT_NEAR(static_cast<double>(Clock::UtcTicks() - before) / Clock::TicksPerSecond, Clock::Real() - start, 0.1);
}

}  // namespace
}  // namespace Engine

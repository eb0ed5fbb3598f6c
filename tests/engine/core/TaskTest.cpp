/*
 * Exercises coroutines under an App, which moves frames and game time on only when told to. Tasks
 * are started with Forget and leave their traces in a shared string, so the order of results,
 * errors, cancellations and cleanups can be read from it. A central rule is that a member
 * coroutine ends with its Owner, whatever it was waiting for, and that those awaiting it see it as
 * canceled.
 */
#include "engine/core/Task.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Ref.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"

namespace Engine {
namespace {

using Notes = std::shared_ptr<std::string>;

Task<int> After(double seconds, int value) {
    co_await GameSeconds(seconds);
    if (value < 0) throw std::runtime_error("negative");
    co_return value;
}

// Turns each way a task can end into text. The parameters are taken by value because the coroutine
// outlives the call that started it, and references could dangle.
Task<void> Note(Notes log, Task<int> task, std::string name) {
    try {
        *log += name + std::to_string(co_await task) + " ";
    } catch (const Canceled&) {
        *log += name + "canceled ";
    } catch (const std::exception& error) {
        *log += name + error.what() + " ";
    }
}

TEST(Task, IsSharedByManyAwaitersThatGoOnInOrderAfterTheHandler) {
    App app;
    auto log = std::make_shared<std::string>();
    TaskSource<int> source;
    Forget(Note(log, source.GetTask(), "a"));
    Forget(Note(log, source.GetTask(), "b"));
    // Inside the call the answer is set but nobody has gone on yet; the awaiters run once the
    // handler has returned.
    Loop::Call("test", [&] {
        EXPECT_TRUE(source.TrySet(1));
        EXPECT_FALSE(source.TrySet(2));
        EXPECT_EQ(*log, "");
    });
    EXPECT_EQ(*log, "a1 b1 ");
    // The task is already answered, so its awaiter goes on without waiting for a frame.
    Forget(Note(log, source.GetTask(), "late"));
    EXPECT_EQ(*log, "a1 b1 late1 ");
}

TEST(Task, GivesValuesErrorsAndCancellation) {
    App app;
    auto log = std::make_shared<std::string>();
    Forget(Note(log, After(1, 5), "value "));
    Forget(Note(log, After(0.5, -1), "error "));
    { Forget(Note(log, TaskSource<int>().GetTask(), "unanswered ")); }
    { Forget(Note(log, TaskSource<int>(-1).GetTask(), "default ")); }
    // Long enough for both waits. The error comes before the value although it was started later,
    // because it waits only half a second.
    app.Run(1.1);
    EXPECT_EQ(*log, "unanswered canceled default -1 error negative value 5 ");
    EXPECT_THROW(app.Await(After(0.1, -1)), std::runtime_error);
}

struct OwnedScreen : Owner {
    explicit OwnedScreen(Notes log) : log(std::move(log)) {}
    ~OwnedScreen() override { *log += "gone "; }
    Task<int> Load(int value) {
        // Writes through the object, so the coroutine must be taken down before the members are.
        const ScopeGuard note([this] { *log += "guard "; });  // still uses the object
        co_await GameSeconds(1);
        *log += "never ";
        co_return value;
    }
    /// Nothing is left to wait for, but the coroutine ends there.
    Task<void> EndMyself(std::function<void()> end, int way) {
        // Canceled beforehand, so that waiting for a frame with its token has nothing to wait for
        // either.
        CancelSource canceled;
        canceled.Cancel();
        // Destroys the object in whose coroutine this runs. Each wait below could go on at once,
        // so it has to notice the owner's end by itself, or the abort is reached.
        end();
        if (way == 0) co_await Task<void>::Of();
        if (way == 1) co_await Ended(Task<void>::Of());
        if (way == 2) co_await NextFrame(canceled.GetToken());
        std::abort();
    }
    Task<void> Fail() {
        co_await NextFrame();
        throw std::runtime_error("no answer");
    }
    Notes log;
};

TEST(Task, AnErrorThatNobodySeesNamesWhoseItWas) {
    App app;
    const Engine::Log::Capture lines;
    const auto screen = Make<OwnedScreen>(std::make_shared<std::string>());
    Forget(screen->Fail());
    app.RunFrames(2);
    ASSERT_EQ(lines.Lines().size(), 1u);
    EXPECT_NE(lines.Lines()[0].find("Screen"), std::string::npos) << lines.Lines()[0];
}

TEST(Task, AMemberCoroutineEndsBeforeItsOwner) {
    App app;
    auto log = std::make_shared<std::string>();
    auto screen = Make<OwnedScreen>(log);
    Forget(Note(log, screen->Load(3), ""));
    app.Run(0.5);
    screen.reset();
    // Runs past the moment when the wait would have ended, to show that the rest of Load doesn't
    // run.
    app.Run(1);
    EXPECT_EQ(*log, "guard gone canceled ");

    for (int way = 0; way < 3; ++way) {
        screen = Make<OwnedScreen>(log);
        Forget(screen->EndMyself([&screen] { screen.reset(); }, way));
        app.Run(0.1);
    }
}

TEST(Wait, FramesSecondsAndCancellation) {
    App app;
    auto log = std::make_shared<std::string>();
    // The log comes in as a parameter and not as a capture: parameters are copied into the
    // coroutine, captures stay in the lambda.
    const auto wait = [](Notes log, std::string name, double seconds, CancelToken token) -> Task<void> {
        // Runs on cancellation too, while the plus is written only after a full wait: a alone was
        // canceled, and +b and +c came through.
        const ScopeGuard note([log, name] { *log += name; });
        co_await GameSeconds(seconds, token);
        *log += "+";
    };
    CancelSource source;
    Forget(wait(log, "a", 2, source.GetToken()));
    Forget(wait(log, "b", 1, {}));
    Forget(wait(log, "c", 1, {}));
    app.Run(0.5);
    Loop::Call("test", [&] { source.Cancel(); });
    EXPECT_EQ(*log, "a");
    app.Run(0.6);
    EXPECT_EQ(*log, "a+b+c");

    const auto frames = [](std::shared_ptr<std::vector<std::int64_t>> seen) -> Task<void> {
        co_await NextFrame();
        seen->push_back(Clock::Frame());
        co_await NextFrame();
        seen->push_back(Clock::Frame());
        // Still the same frame, which is why now + 2 is expected twice.
        co_await EndOfFrame();
        seen->push_back(Clock::Frame());
    };
    auto seen = std::make_shared<std::vector<std::int64_t>>();
    const std::int64_t now = Clock::Frame();
    Forget(frames(seen));
    app.RunFrames(3);
    EXPECT_EQ(*seen, (std::vector<std::int64_t>{now + 1, now + 2, now + 2}));
}

TEST(Task, WaitsForAllAndForOtherThreads) {
    App app;
    const auto [one, two] = app.Await(WhenAll(After(1, 1), OnWorker([] { return std::string("two"); })));
    EXPECT_EQ(one, 1);
    EXPECT_EQ(two, "two");
    // Results follow the order of the tasks, not of their ends: the second is done first.
    EXPECT_EQ(app.Await(WhenAll(std::vector{After(0.2, 1), After(0.1, 2)})), (std::vector{1, 2}));
}

TEST(Ref, TestsAsNoneAfterTheEnd) {
    auto log = std::make_shared<std::string>();
    auto screen = std::make_unique<OwnedScreen>(log);
    Ref<OwnedScreen> ref = screen.get();
    EXPECT_TRUE(ref);
    EXPECT_EQ(ref, screen.get());
    screen.reset();
    EXPECT_FALSE(ref);
    EXPECT_EQ(ref, nullptr);
    // The access itself throws, before the dead object is touched.
    EXPECT_THROW(ref->log.reset(), EmptyRef);
}

}  // namespace
}  // namespace Engine

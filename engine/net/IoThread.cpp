#include "engine/net/IoThread.h"

#include <asio/executor_work_guard.hpp>

#include <mutex>
#include <thread>

#include "engine/core/App.h"

namespace Engine::IoThread {

namespace {

struct State {
    asio::io_context context{1};
    std::mutex mutex;
    std::thread thread;
    bool mayStart = false;
};

/// Never destroyed: a socket that outlives everything else may still be closed.
State& Get() {
    static State& state = *new State;
    return state;
}

thread_local bool isCurrent = false;

void Begin() { Get().mayStart = true; }
ENGINE_PHASE(Phase::Setup, Begin);

void End() {
    State& state = Get();
    std::thread thread;
    {
        const std::lock_guard lock(state.mutex);  // not while joining: what runs there may ask for the context
        state.mayStart = false;
        thread.swap(state.thread);
    }
    if (!thread.joinable()) return;
    asio::post(state.context, [&state] { state.context.stop(); });  // what was sent before still goes out
    thread.join();
}
ENGINE_PHASE(Phase::Teardown, End, 1000);  // after all who close their sockets

}  // namespace

asio::io_context& Context() {
    State& state = Get();
    const std::lock_guard lock(state.mutex);
    if (state.mayStart && !state.thread.joinable()) {
        state.context.restart();
        state.thread = std::thread([&state] {
            isCurrent = true;
            const auto work = asio::make_work_guard(state.context);
            state.context.run();
        });
    }
    return state.context;
}

bool IsCurrent() { return isCurrent; }

}  // namespace Engine::IoThread

#include "foundation/PollLoop.h"

#include "engine/core/Loop.h"

namespace Foundation {

Engine::Task<void> PollLoop::Loop(double pause, Run run, Engine::CancelToken token) {
    while (!token.IsCanceled()) {
        const Engine::Task<void> cycle = run();
        co_await Engine::Ended(cycle);
        try {
            cycle.Get();
        } catch (const Engine::Canceled&) {
            // An ended request is no reason to stop asking.
        } catch (...) {
            Engine::Loop::LogError("a polling run");
        }
        co_await Engine::RealTime(pause * 1000, token);
    }
}

}  // namespace Foundation

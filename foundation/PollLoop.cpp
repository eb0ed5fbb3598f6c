#include "foundation/PollLoop.h"

#include "engine/core/Loop.h"

namespace Foundation {

Engine::Task<void> PollLoop::Loop(double pause, Run run, Engine::CancelToken token) {
    while (!token.IsCanceled()) {
        try {
            co_await run();
        } catch (...) {  // no reason to stop asking
            Engine::Loop::LogError("a polling run");
        }
        co_await Engine::RealTime(pause * 1000, token);
    }
}

}  // namespace Foundation

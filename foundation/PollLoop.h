// `PollLoop`: asks again and again while its screen is open. The next run starts one pause after the last has ended,
// however that ended, and never beside it.
//
//     PollLoop badge;                                      // a field of the component that polls, and ends with it
//     badge.Start(30, [this] { return Refresh(); });       // seconds of real time between the runs
//     badge.Stop();
//
// One that has to rest while its object is inactive starts in `OnEnabled` and stops in `OnDisabled`. A run that waited
// may be late by then:
//
//     const CancelToken token = badge.GetToken();
//     const auto reply = co_await service.Get();
//     if (token.IsCanceled()) co_return;
#pragma once

#include <functional>

#include "engine/core/Task.h"
#include "engine/core/Wait.h"

namespace Foundation {

class PollLoop final : public Engine::Owner {
public:
    using Run = std::function<Engine::Task<void>()>;

    ~PollLoop() override { EndTasks(); }

    /// The first run starts at once. Starting again stops what ran before.
    void Start(double pause, Run run) {
        Stop();
        canceling = {};
        loop = Loop(pause, std::move(run), canceling.GetToken());
    }
    /// A run that is under way goes to its end; no other follows.
    void Stop() { canceling.Cancel(); }
    /// For a run that has just begun: canceled by `Stop`, and by another start.
    Engine::CancelToken GetToken() const { return canceling.GetToken(); }
    bool IsRunning() const { return loop && !loop.IsDone() && !canceling.IsCanceled(); }

private:
    Engine::Task<void> Loop(double pause, Run run, Engine::CancelToken token);

    Engine::CancelSource canceling;
    Engine::Task<void> loop;
};

}  // namespace Foundation

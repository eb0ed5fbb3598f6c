// `PollLoop`: asks again and again while its screen is open. The next run starts one pause after the last has ended,
// however that ended, and never beside it.
//
//     PollLoop badge;                                      // a field of the component that polls, and ends with it
//     badge.Start(30, [this] { return Refresh(); });       // seconds of real time between the runs
//     badge.Stop();
//
// After an action, ask at once what has come of it. The screen may be gone by then:
//
//     co_await SessionData::Kick(slot);
//     badge.AskNow();                                      // nothing, when it was stopped
//
// While nothing works it asks less and less, unless what may come can't wait, as a found match:
//
//     poll.SetUrgent(true);
//
// When a late answer starts the loop, it passes the token of its screen: a closed screen starts none.
//
//     const auto showing = GetShowing();
//     if (co_await SessionData::Accept()) badge.Start(showing, 1, [this] { return Refresh(); });
//
// A loop that has to rest while its object is inactive starts in `OnEnabled` and stops in `OnDisabled`. A run that
// waited may be late by then:
//
//     const CancelToken token = badge.GetToken();
//     const auto reply = co_await service.Get();
//     if (token.IsCanceled()) co_return;
#pragma once

#include <functional>

#include "engine/core/Cancel.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"

namespace Foundation {

class PollLoop final : public Engine::Owner {
public:
    using Run = std::function<Engine::Task<void>()>;

    ~PollLoop() override { EndTasks(); }

    /// The first run starts at once. Starting again stops what ran before.
    void Start(double pause, Run run);
    /// Starts the loop until that token is canceled; not at all when it is already.
    void Start(const Engine::CancelToken& during, double pause, Run run);
    /// A run that is under way goes to its end; no other follows.
    void Stop();
    /// The next run comes without a pause: now, or when the one that is under way has ended.
    void AskNow();
    void SetUrgent(bool on) { isUrgent = on; }
    /// For a run that has just begun: canceled by `Stop`, and by another start.
    Engine::CancelToken GetToken() const { return canceling.GetToken(); }
    bool IsRunning() const { return isStarted && !canceling.IsCanceled(); }

private:
    void Begin(double pause, Run run);
    Engine::Task<void> Loop(double pause, Run run, Engine::CancelToken token);

    Engine::CancelSource canceling, pausing;
    Engine::CancelHandler ending;
    bool isStarted = false, isAsked = false, isUrgent = false;
};

}  // namespace Foundation

// Waits for time and frames: `co_await NextFrame();`, `co_await GameSeconds(0.5f);`, `co_await RealTime(1300);`
//
// They belong to the clock, not to an object: an inactive object's coroutines go on. With a token, a wait that is
// canceled throws `Canceled`.
#pragma once

#include "engine/core/Cancel.h"
#include "engine/core/Coroutine.h"

namespace Engine {

enum class Until : std::uint8_t { NextFrame, EndOfFrame, NextStep, GameTime, RealTime };

class TimedWait {
public:
    TimedWait(Until until, double after, CancelToken token);

    bool await_ready() const { return token.IsCanceled(); }
    template <class P>
    void await_suspend(std::coroutine_handle<P> waiting) {
        Enter();
        waiter.Suspend(waiting);
    }
    void await_resume() const { token.Check(); }

private:
    friend class CancelSource;
    friend struct Lines;
    struct Timed : Waiter {
        double due = 0;
    };
    struct CancelLink : Detail::Link {
        Waiter* waiter = nullptr;
    };
    void Enter();

    Until until;
    CancelToken token;
    Timed waiter;
    CancelLink cancelLink;
};

/// Goes on in the next frame, after the frame hooks.
inline TimedWait NextFrame(CancelToken token = {}) { return {Until::NextFrame, 1, std::move(token)}; }
/// Goes on when this frame has been laid out and drawn, before destroyed objects go.
inline TimedWait EndOfFrame(CancelToken token = {}) { return {Until::EndOfFrame, 0, std::move(token)}; }
/// Goes on after the next physics step.
inline TimedWait NextStep(CancelToken token = {}) { return {Until::NextStep, 0, std::move(token)}; }
inline TimedWait GameSeconds(double seconds, CancelToken token = {}) {
    return {Until::GameTime, seconds, std::move(token)};
}
inline TimedWait RealTime(double milliseconds, CancelToken token = {}) {
    return {Until::RealTime, milliseconds / 1000, std::move(token)};
}

/// Wakes the coroutines whose time has come. The frame loop calls this.
void WakeWaiting(Until line);
/// Ends all waits, as the program ends.
void DropWaiting();

}  // namespace Engine

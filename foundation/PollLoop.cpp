/*
 * Runs a task again and again with a pause between. `canceling` ends a whole loop, `pausing` only
 * the wait between two runs, and `Stop` cancels both so that a resting loop ends at once.
 */
#include "foundation/PollLoop.h"

#include "engine/core/Loop.h"
#include "foundation/RetryPause.h"

namespace Foundation {

void PollLoop::Start(double pause, Run run) {
    Stop();
    Begin(pause, std::move(run));
}

void PollLoop::Start(const Engine::CancelToken& during, double pause, Run run) {
    Stop();
    if (during.IsCanceled()) return;
    ending = Engine::CancelHandler(during, this, [this] { Stop(); });
    Begin(pause, std::move(run));
}

void PollLoop::Begin(double pause, Run run) {
    // A new source for each loop: the one before keeps its canceled token and can't come to life
    // again.
    canceling = {};
    isStarted = true;  // the first run, which begins in here, may ask
    Forget(Loop(pause, std::move(run), canceling.GetToken()));
}

void PollLoop::Stop() {
    ending = {};
    canceling.Cancel();
    pausing.Cancel();
}

void PollLoop::AskNow() {
    // Remembered for a run that is under way, when there is no pause to cut short.
    isAsked = true;
    pausing.Cancel();
}

Engine::Task<void> PollLoop::Loop(double pause, Run run, Engine::CancelToken token) {
    while (!token.IsCanceled()) {
        isAsked = false;
        try {
            co_await run();
        } catch (...) {  // no reason to stop asking
            Engine::Loop::LogError("a polling run");
        }
        if (token.IsCanceled()) co_return;
        if (isAsked) continue;
        // Without this, an earlier `AskNow` would end the coming pause, too.
        pausing.Renew();
        try {
            if (isUrgent) {
                co_await Engine::RealTime(pause * 1000, pausing.GetToken());
            } else {
                co_await RetryPause(pause, pausing.GetToken());
            }
        } catch (const Engine::Canceled&) {  // by AskNow, or at its end
        }
    }
}

}  // namespace Foundation

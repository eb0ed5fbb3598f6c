#include "engine/core/Wait.h"

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"

namespace Engine {

/// The waiting coroutines, in one line for each kind of wait. Timed lines are in the order of their times, and of their
/// addition among equals.
struct Lines {
    Detail::Link line[5];

    static Lines& Get() {
        static Lines lines;
        return lines;
    }
    static double Now(Until until) {
        switch (until) {
            case Until::NextFrame:
                return static_cast<double>(Clock::Frame());
            case Until::GameTime:
                return Clock::Game();
            case Until::RealTime:
                return Clock::Real();
            default:
                return 0;
        }
    }

    void Enter(Until until, TimedWait::Timed& waiter) {
        Detail::Link& head = line[static_cast<int>(until)];
        Detail::Link* place = &head;
        if (until >= Until::GameTime) {
            while (place->previous != &head && static_cast<TimedWait::Timed*>(place->previous)->due > waiter.due) {
                place = place->previous;
            }
        }
        waiter.LinkBefore(*place);
    }

    void Wake(Until until) {
        Detail::Link& head = line[static_cast<int>(until)];
        const double now = Now(until);
        while (head.IsLinked()) {
            auto* waiter = static_cast<TimedWait::Timed*>(head.next);
            if (waiter->due > now) break;
            waiter->WakeUp();
        }
    }
};

TimedWait::TimedWait(Until until, double after, CancelToken token) : until(until), token(std::move(token)) {
    // Half a microsecond of grace: the sum of many frames' lengths may fall just short of a round time.
    waiter.due = Lines::Now(until) + after - (until >= Until::GameTime ? 5e-7 : 0);
}

void TimedWait::Enter() {
    Lines::Get().Enter(until, waiter);
    if (token.state) {
        cancelLink.waiter = &waiter;
        cancelLink.LinkBefore(token.state->waits);
    }
}

void WakeWaiting(Until line) {
    // In one go: a coroutine that waits for the next frame again must not be woken a second time in this one.
    Loop::Call("waits", [line] { Lines::Get().Wake(line); });
}

void DropWaiting() {
    for (Detail::Link& head : Lines::Get().line) {
        while (head.IsLinked()) static_cast<Waiter*>(head.next)->Drop();
    }
}

void CancelSource::Cancel() {
    if (state->canceled) return;
    const auto held = state;  // a handler may renew this source
    held->canceled = true;
    while (held->waits.IsLinked()) {
        auto* link = static_cast<TimedWait::CancelLink*>(held->waits.next);
        link->Unlink();
        link->waiter->WakeUp();
    }
    held->raised.Raise();
}

void CancelToken::Check() const {
    if (IsCanceled()) throw Canceled{};
}

}  // namespace Engine

// `PlaybackPace`: plays a recorded battle at its original speed.
//
//     if (const double wait = pace.Next(milliseconds); wait > 0) co_await RealTime(wait);
#pragma once

#include <algorithm>

#include "engine/core/Clock.h"

namespace Game {

class PlaybackPace {
public:
    /// What comes next is due now.
    void Restart() { due = Now(); }
    /// How long to wait for what happened so many milliseconds after the last one, or 0.
    double Next(double gap) {
        due = std::max(due, Now() - MostCaughtUp) + std::max(gap, 0.0);
        const double wait = due - Now();
        return wait < 1 ? 0 : wait;
    }

private:
    /// A wait always ends a little late, with the next frame. Up to this many milliseconds are made up for, so that the
    /// battle doesn't fall behind.
    static constexpr double MostCaughtUp = 100;
    static double Now() { return Engine::Clock::Real() * 1000; }

    double due = Now();
};

}  // namespace Game

// The beat of menus at rest: everything that moves in them only to look alive moves at the same moments, 15 times a
// second. The frames in between are equal, and equal frames aren't drawn, which saves half the work on devices where
// the processor draws.
//
//     const double now = GetBeat();      // in place of Clock::Game()
//
// Not for what reacts to a finger, and not in battles.
#pragma once

#include <cmath>

#include "engine/core/Clock.h"

namespace Engine {

/// The game time of the last beat.
inline double GetBeat() {
    constexpr double BeatsPerSecond = 15;
    return std::floor(Clock::Game() * BeatsPerSecond) / BeatsPerSecond;
}

}  // namespace Engine

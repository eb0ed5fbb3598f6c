// The beat of menus at rest: what only breathes there, all of it, moves at the same moments. Frames between them are
// equal, and equal frames aren't drawn, which spares half the work where the processor draws.
//
//     const double now = GetBeat();      // in place of Clock::Game()
//
// Never for what answers a finger, and never in battles.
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

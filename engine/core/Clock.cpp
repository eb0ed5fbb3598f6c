#include "engine/core/Clock.h"

#include <algorithm>
#include <ctime>

namespace Engine {

namespace {

/// They go on while the machine sleeps, as a phone does in a pocket; the standard library's clocks stand still then.
double MachineSeconds() {
    std::timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

}  // namespace

void Clock::Reset(std::int64_t utc, std::int64_t offset, bool realTime) {
    delta = unscaledDelta = 0;
    scale = 1;
    game = 0;
    real = 1;
    frame = 0;
    utcTicks = utc;
    localOffset = offset;
    serversAhead.reset();
    followsMachine = realTime;
    aheadOfMachine = real - (followsMachine ? MachineSeconds() : 0);
}

void Clock::HearServer(std::int64_t utc) {
    // Each answer was on its way for a while: the one that came soonest is right.
    constexpr std::int64_t LongestWay = 10 * TicksPerSecond;
    const std::int64_t ahead = utc - utcTicks;
    if (!serversAhead || ahead > *serversAhead || ahead < *serversAhead - LongestWay) serversAhead = ahead;
}

double Clock::Now() { return aheadOfMachine + (followsMachine ? MachineSeconds() : 0); }

void Clock::Advance(double seconds) {
    ++frame;
    real += seconds;
    aheadOfMachine = real - (followsMachine ? MachineSeconds() : 0);
    utcTicks += static_cast<std::int64_t>(seconds * static_cast<double>(TicksPerSecond) + 0.5);
    const double step = std::min(seconds, 1.0 / 3);
    unscaledDelta = static_cast<float>(seconds);
    delta = static_cast<float>(step * scale);
    game += step * scale;
}

}  // namespace Engine

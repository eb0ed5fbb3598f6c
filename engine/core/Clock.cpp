#include "engine/core/Clock.h"

#include <algorithm>
#include <chrono>

namespace Engine {

namespace {

double MachineSeconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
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
    followsMachine = realTime;
    aheadOfMachine = real - (followsMachine ? MachineSeconds() : 0);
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

#include "engine/core/Clock.h"

#include <algorithm>

namespace Engine {

void Clock::Reset(std::int64_t utc, std::int64_t offset) {
    delta = unscaledDelta = 0;
    scale = 1;
    game = 0;
    real = 1;
    frame = 0;
    utcTicks = utc;
    localOffset = offset;
}

void Clock::Advance(double seconds) {
    ++frame;
    real += seconds;
    utcTicks += static_cast<std::int64_t>(seconds * static_cast<double>(TicksPerSecond) + 0.5);
    const double step = std::min(seconds, 1.0 / 3);
    unscaledDelta = static_cast<float>(seconds);
    delta = static_cast<float>(step * scale);
    game += step * scale;
}

}  // namespace Engine

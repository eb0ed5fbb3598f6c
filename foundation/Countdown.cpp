#include "foundation/Countdown.h"

#include "engine/core/Wait.h"

namespace Foundation {

using Engine::DateTime;
using Engine::TimeSpan;

void Countdown::Start(DateTime end, Step step, Show show) {
    Stop();
    Forget(Run(end, step, std::move(show)));
}

Engine::Task<void> Countdown::Run(DateTime end, Step step, Show show) {
    const std::int64_t unit = step == Step::Minute ? TimeSpan::TicksPerMinute : TimeSpan::TicksPerSecond;
    // "0h 0m" stands for a whole minute, and whoever shows it may have other words for the end.
    const bool showsEnd = step == Step::Minute;
    const int mine = number;
    std::int64_t shown = -1;
    while (mine == number) {
        const TimeSpan left = std::max(end - DateTime::UtcNow(), TimeSpan());
        if (left.Ticks() / unit != shown || (showsEnd && left == TimeSpan())) show(left);
        shown = left.Ticks() / unit;
        if (mine != number) break;  // `show` has started the countdown again
        if (left == TimeSpan()) {
            Ended.Raise();
            break;
        }
        co_await Engine::NextFrame();
    }
}

}  // namespace Foundation

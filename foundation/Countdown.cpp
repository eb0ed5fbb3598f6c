#include "foundation/Countdown.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Wait.h"

namespace Foundation {

TimeLeft TimeLeft::FromSeconds(std::int64_t seconds) {
    seconds = std::max<std::int64_t>(seconds, 0);
    return {seconds / 86400, static_cast<int>(seconds / 3600 % 24), static_cast<int>(seconds / 60 % 60),
            static_cast<int>(seconds % 60)};
}

TimeLeft TimeLeft::Until(std::int64_t endTicks) {
    return FromSeconds((endTicks - Engine::Clock::UtcTicks()) / Engine::Clock::TicksPerSecond);
}

void Countdown::Start(std::int64_t endTicks, Step step, Show show) {
    Stop();
    Forget(Run(endTicks, step, std::move(show)));
}

Engine::Task<void> Countdown::Run(std::int64_t endTicks, Step step, Show show) {
    const int mine = number;
    std::int64_t shown = -1;
    while (mine == number) {
        const std::int64_t seconds = (endTicks - Engine::Clock::UtcTicks()) / Engine::Clock::TicksPerSecond;
        const std::int64_t now = std::max<std::int64_t>(seconds, 0) / (step == Step::Minute ? 60 : 1);
        if (now != shown) show(TimeLeft::FromSeconds(seconds));
        shown = now;
        if (mine != number) break;  // the text's owner started it anew
        if (seconds <= 0) {
            Ended.Raise();
            break;
        }
        co_await Engine::NextFrame();
    }
}

}  // namespace Foundation

// `Countdown`: keeps a text of the time that is left until a moment. The text is built again only when it would change.
//
//     countdown.Start(endTicks, Countdown::Step::Minute, [this](const TimeLeft& left) { timer->SetText(...left.days...); });
//     countdown.Ended.Add(this, &EventPanel::OnEnded);         // once; also when the moment has passed already
#pragma once

#include <cstdint>
#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Foundation {

/// A span as a countdown shows it; never negative.
struct TimeLeft {
    std::int64_t days = 0;
    int hours = 0, minutes = 0, seconds = 0;

    static TimeLeft FromSeconds(std::int64_t seconds);
    static TimeLeft Until(std::int64_t endTicks);
    bool IsZero() const { return days == 0 && hours == 0 && minutes == 0 && seconds == 0; }
};

class Countdown final : public Engine::Owner {
public:
    enum class Step : std::uint8_t { Second, Minute };
    using Show = std::function<void(const TimeLeft& left)>;

    ~Countdown() override { EndTasks(); }

    Engine::Event<> Ended;

    /// `endTicks` is UTC, in ticks of 100 nanoseconds since the year 1.
    void Start(std::int64_t endTicks, Step step, Show show);
    void Stop() { ++number; }

private:
    Engine::Task<void> Run(std::int64_t endTicks, Step step, Show show);

    int number = 0;  // of the latest start: an earlier one ends when it wakes
};

}  // namespace Foundation

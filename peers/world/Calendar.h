// The back end's calendar: days in UTC, numbered from midnight to midnight, and what comes round every so many of them.
// Weeks begin on Monday, as the calendar itself does.
//
//     reply.set_end_date(Period::Now(7).end);
//     backEnd.Know<Calendar>().DayBegan.Add(this, [this](const NewDay& day) {
//         if (day.Begins(7)) bought.clear();
//     });
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "engine/core/Event.h"

namespace Peers {

inline constexpr std::int64_t OneDay = Engine::TimeSpan::TicksPerDay;

inline std::int64_t Today() { return Engine::Clock::UtcTicks() / OneDay; }

/// One of the stretches of equal length that follow each other from a first day on, which is the calendar's own unless
/// somebody names another.
struct Period {
    static constexpr Period On(std::int64_t day, int days, std::int64_t firstDay = 0) {
        const std::int64_t number = day < firstDay ? 0 : (day - firstDay) / days, begin = firstDay + number * days;
        return {number, begin * OneDay, (begin + days) * OneDay};
    }
    static Period Now(int days, std::int64_t firstDay = 0) { return On(Today(), days, firstDay); }

    std::int64_t number;
    /// In UTC ticks.
    std::int64_t begin, end;
};

struct NewDay {
    /// When somebody was here last.
    std::int64_t before;
    std::int64_t today;

    /// Whether a new period has begun, too.
    constexpr bool Begins(int days, std::int64_t firstDay = 0) const {
        return Period::On(before, days, firstDay).number != Period::On(today, days, firstDay).number;
    }
};

class Calendar {
public:
    /// Raised before the first answer of a day.
    Engine::Event<const NewDay&> DayBegan;

    /// The back end looks at it with each request.
    void Look() {
        constexpr int Doubt = 7;
        const std::int64_t now = Today();
        // Nobody gets a day twice by setting his clock back. One that had been wrong for longer is believed again.
        if (now <= today && now > today - Doubt) return;
        const NewDay day{std::min(today, now - 1), now};
        today = now;
        DayBegan.Raise(day);
    }

    void Keep(auto& keep) { keep("today", today); }

private:
    std::int64_t today = Today();
};

}  // namespace Peers

// Days as the back end counts them: in UTC, from midnight to midnight.
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"

namespace Peers {

inline constexpr std::int64_t OneDay = Engine::TimeSpan::TicksPerDay;

/// The last midnight for 0, the next one for 1.
inline std::int64_t Midnight(int days) { return (Engine::Clock::UtcTicks() / OneDay + days) * OneDay; }

}  // namespace Peers

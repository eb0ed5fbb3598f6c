// Days as the back end counts them: in UTC, from midnight to midnight.
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"

namespace Peers {

inline constexpr std::int64_t OneDay = Engine::TimeSpan::TicksPerDay;

/// The midnight so many days after the last one.
inline std::int64_t Midnight(int days) { return (Engine::Clock::UtcTicks() / OneDay + days) * OneDay; }

}  // namespace Peers

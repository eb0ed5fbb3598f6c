// The ground that a skill, a combo or a mantra reaches, as its table has it.
#pragma once

#include <optional>
#include <string_view>

#include "client/figures/Zone.h"

namespace Client {

/// The ground that an ability reaches; none for one that reaches no ground. `id`: "SKI00102", "COM001", "MAN004".
std::optional<Zone> FindZone(std::string_view id);
/// How long a skill lies on the ground before it hits, in seconds. 0 for all that work at once, and for traps.
float FindDelay(std::string_view id);

}  // namespace Client

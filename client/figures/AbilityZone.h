// The ground that a skill, a combo or a mantra reaches, as its table has it.
#pragma once

#include <optional>
#include <string_view>

#include "client/figures/Zone.h"

namespace Client {

/// None for what has no such reach. `id`: "SKI00102", "COM001", "MAN004".
std::optional<Zone> FindZone(std::string_view id);

}  // namespace Client

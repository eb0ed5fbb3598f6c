// How guild screens write how long something will last.
#pragma once

#include <string>

#include "engine/core/DateTime.h"

namespace Menu::Guilds {

/// Until invitations and requests are gone.
std::string GetExpiry(Engine::DateTime end);

}  // namespace Menu::Guilds

// Texts for the time until something ends, for guild screens.
#pragma once

#include <string>

#include "engine/core/DateTime.h"

namespace Menu::Guilds {

/// For invitations and applications.
std::string GetExpiry(Engine::DateTime end);

}  // namespace Menu::Guilds

// How guild screens write dates, and how long something will last.
#pragma once

#include <string>

#include "engine/core/DateTime.h"

namespace Menu::Guilds {

/// "05 March 2026", in the player's language.
std::string GetDateText(Engine::DateTime date);
/// Until invitations and requests are gone.
std::string GetExpiry(Engine::DateTime end);

}  // namespace Menu::Guilds

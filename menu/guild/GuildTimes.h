// How guild screens say how long ago something was, and how long it will last.
#pragma once

#include <string>

#include "engine/core/DateTime.h"

namespace Menu::Guilds {

/// "2h ago". What is vague says no more than that it was over a month, or a year.
std::string GetTimeAgo(Engine::DateTime then, bool isVague = false);
/// "05 March 2026", in the player's language.
std::string GetDateText(Engine::DateTime date);
/// Until invitations and requests are gone.
std::string GetExpiry(Engine::DateTime end);

}  // namespace Menu::Guilds

/*
 * Turns the time from now until an end into a localized text, using one text while time is left
 * and another once the end is reached.
 */
#include "menu/guild/GuildTimes.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime, Engine::TimeSpan;

std::string GetExpiry(DateTime end) {
    const TimeSpan left = end - DateTime::UtcNow();
    return Engine::Fill(GetLocalizedValue(left > TimeSpan() ? "guild_expiredtime0" : "guild_expiredtime1"),
                        {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}});
}

}  // namespace Menu::Guilds

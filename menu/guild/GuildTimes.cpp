#include "menu/guild/GuildTimes.h"

#include "client/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime, Engine::TimeSpan;

std::string GetTimeAgo(DateTime then, bool isVague) {
    constexpr int Month = 31, Year = 366;
    const TimeSpan ago = DateTime::UtcNow() - then;
    const char* const key = isVague && ago.Days() >= Year    ? "guild_morethanoneyear"
                            : isVague && ago.Days() >= Month ? "guild_morethanonemonth"
                            : ago.Days() > 0                 ? "guild_daysago"
                            : ago.Hours() > 0                ? "guild_hoursago"
                            : ago.Minutes() > 0              ? "guild_minutesago"
                                                             : "guild_momentago";
    return Engine::Fill(GetLocalizedValue(key),
                        {{"|day|", ago.Days()}, {"|hour|", ago.Hours()}, {"|minute|", ago.Minutes()}});
}

std::string GetDateText(DateTime date) {
    const std::string month = GetLocalizedValue("common_month" + Engine::LowerCase(date.ToText("MMMM")));
    return fmt::format("{} {} {}", date.ToText("dd"), month, date.ToText("yyyy"));
}

std::string GetExpiry(DateTime end) {
    const TimeSpan left = end - DateTime::UtcNow();
    return Engine::Fill(GetLocalizedValue(left > TimeSpan() ? "guild_expiredtime0" : "guild_expiredtime1"),
                        {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}});
}

}  // namespace Menu::Guilds

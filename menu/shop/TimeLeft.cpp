/*
 * Writes the time until a date as days, hours and minutes, and leaves out units that are zero: 2
 * days, 0 hours and 5 minutes give only days and minutes.
 */
#include "menu/shop/TimeLeft.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"

namespace Menu::Shop {

using namespace Engine;

std::string WriteTimeLeft(std::int64_t date, TimeUnits units) {
    // A date in the past counts as no time left, which gives 0 seconds.
    const TimeSpan left = std::max(TimeSpan(), DateTime(date) - DateTime::UtcNow());
    std::string time;
    const auto add = [&](int count, const char* unit) {
        const std::string& word = Client::LocalizedData::GetLocalizedValue(unit);
        const bool isShort = units == TimeUnits::Letters;
        time += isShort ? Format("{0}{1} ", count, LowerCase(word.substr(0, 1))) : Format("{0} {1} ", count, word);
    };
    if (left.Days() > 0) add(left.Days(), "generalshop_timeday");
    if (left.Hours() > 0) add(left.Hours(), "generalshop_timehour");
    if (left.Minutes() > 0) add(left.Minutes(), "generalshop_timeminute");
    // Seconds appear only when less than a minute is left.
    if (time.empty()) add(left.Seconds(), "generalshop_timeseconds");
    return time;
}

}  // namespace Menu::Shop

// How long something still lasts: "2 d 5 min", in the words of the player's language, or "2d 5m" by their first
// letters.
#pragma once

#include <cstdint>
#include <string>

namespace Menu::Shop {

enum class TimeUnits : std::uint8_t { Words, Letters };

/// `date` in UTC ticks. A blank follows each unit.
std::string WriteTimeLeft(std::int64_t date, TimeUnits units);

}  // namespace Menu::Shop

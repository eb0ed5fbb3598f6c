// `TimeConverter`: lengths of time and times of day, as players read them.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/DateTime.h"

namespace Client::TimeConverter {

/// "1h 2m 5s"
std::string ConvertTime(int seconds);

struct TimeParts {
    int days, hours, minutes, seconds;
    friend bool operator==(const TimeParts&, const TimeParts&) = default;
};
constexpr TimeParts ConvertSecondToTimeAsNumber(int seconds) {
    return {seconds / 86400, seconds % 86400 / 3600, seconds % 3600 / 60, seconds % 60};
}

/// "02:05", with hours "01:02:05".
std::string WriteLength(int seconds);
/// "05 March 2026", in the player's language.
std::string WriteDay(Engine::DateTime date);

/// "20:00" of UTC as the time here: "03:00". "Wrong Format" for anything else.
std::string ConvertUTCTimetoLocal(std::string_view time);

}  // namespace Client::TimeConverter

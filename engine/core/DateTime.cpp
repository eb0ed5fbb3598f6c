/*
 * Turns tick counts into calendar dates and text, and text back into ticks. Both ToText methods
 * hand their pattern to FillPattern, which splits it into runs of one letter and asks a callback
 * to write each. Both Parse methods move a Scanner along the text and accept it only if nothing is
 * left over. Calendar work goes through std::chrono, with CalendarOf and TicksOf as the bridge
 * between ticks and year, month and day. The clock supplies the present time and the local offset.
 */
#include "engine/core/DateTime.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>

#include "engine/core/Clock.h"
#include "engine/core/Round.h"

namespace Engine {

namespace {

/// Calls `write` with each letter and how often it repeats; what it doesn't know stands for itself.
template <class F>
std::string FillPattern(std::string_view pattern, F write) {
    std::string text;
    while (!pattern.empty()) {
        const char letter = pattern.front();
        if (letter == '\'') {
            // A quote that is never closed runs to the end of the pattern, which is why both the
            // end and the removal below are capped at the pattern's size.
            const std::size_t end = std::min(pattern.find('\'', 1), pattern.size());
            text += pattern.substr(1, end - 1);
            pattern.remove_prefix(std::min(end + 1, pattern.size()));
            continue;
        }
        // The length of the run decides the form: "dd/MM" arrives as d twice, / once and M twice.
        // The slash is refused by the callback and so copied as it is.
        const std::size_t count = std::min(pattern.find_first_not_of(letter), pattern.size());
        if (!write(text, letter, int(count))) text += pattern.substr(0, count);
        pattern.remove_prefix(count);
    }
    return text;
}

// The digits are a minimum, filled up with zeros: 7 in two digits gives "07", while 123 stays
// "123".
bool WriteNumber(std::string& text, int number, int digits) {
    fmt::format_to(std::back_inserter(text), "{:0{}}", number, digits);
    return true;
}

/// Reads a text from its beginning, piece by piece.
struct Scanner {
    std::string_view rest;

    // Leaves the text untouched when the character doesn't match, so callers can try one after
    // another.
    bool Take(char c) {
        if (!rest.starts_with(c)) return false;
        rest.remove_prefix(1);
        return true;
    }
    /// Reads a number of at most so many digits; none when there is no digit.
    std::optional<int> Number(std::size_t most) {
        // Stops at the limit even if more digits follow; they stay in `rest` for the caller. The
        // limit also keeps the number within an int, as callers ask for seven digits at most.
        std::size_t size = 0;
        int number = 0;
        while (size < std::min(most, rest.size()) && rest[size] >= '0' && rest[size] <= '9') {
            number = number * 10 + (rest[size++] - '0');
        }
        rest.remove_prefix(size);
        return size ? std::optional(number) : std::nullopt;
    }
    /// "10:00", "10:00:30", "10:00:30.125"
    std::optional<TimeSpan> TimeOfDay() {
        const auto hour = Number(2);
        const auto minute = Take(':') ? Number(2) : std::nullopt;
        // Seconds may be missing and then count as 0, but a colon without digits after it gives
        // none and fails the check below.
        const auto second = Take(':') ? Number(2) : 0;
        if (!hour || !minute || !second || *hour > 23 || *minute > 59 || *second > 59) return {};
        std::int64_t ticks = ((*hour * 60 + *minute) * 60 + *second) * TimeSpan::TicksPerSecond;
        if (Take('.')) {
            const std::size_t before = rest.size();
            const auto fraction = Number(7);
            if (!fraction) return {};
            std::int64_t unit = TimeSpan::TicksPerSecond;
            // Each digit read makes the unit ten times smaller: ".125" has three, so the unit
            // falls from 10,000,000 to 10,000 ticks and the fraction adds 1,250,000. Seven digits
            // reach a unit of one tick.
            for (std::size_t i = rest.size(); i < before; ++i) unit /= 10;
            ticks += *fraction * unit;
        }
        return TimeSpan(ticks);
    }
};

// The division drops the time of day. It rounds towards zero, which is right only because a
// DateTime never holds negative ticks.
std::chrono::year_month_day CalendarOf(std::int64_t ticks) {
    constexpr std::chrono::sys_days First = std::chrono::year(1) / 1 / 1;
    return First + std::chrono::days(ticks / TimeSpan::TicksPerDay);
}

// The inverse of CalendarOf for a midnight. Dates before the year 1 give negative ticks, which the
// DateTime constructor raises to 0.
std::int64_t TicksOf(std::chrono::year_month_day date) {
    constexpr std::chrono::sys_days First = std::chrono::year(1) / 1 / 1;
    return (std::chrono::sys_days(date) - First).count() * TimeSpan::TicksPerDay;
}

struct Names {
    std::string_view days[7], months[12];
};
// The rows follow the order of DateLanguage, whose value is the index in ToText. The days begin
// with Sunday, as DayOfWeek counts them.
constexpr Names NamesOf[] = {
    {{"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"},
     {"January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November",
      "December"}},
    {{"Minggu", "Senin", "Selasa", "Rabu", "Kamis", "Jumat", "Sabtu"},
     {"Januari", "Februari", "Maret", "April", "Mei", "Juni", "Juli", "Agustus", "September", "Oktober", "November",
      "Desember"}},
};

}  // namespace

// ---- Spans ----

TimeSpan TimeSpan::FromSeconds(double seconds) {
    return TimeSpan(RoundHalfAway<std::int64_t>(seconds * TicksPerSecond));
}

// Parts of a negative span are negative, hence the absolute values. Hours are those left after
// whole days: 26 hours give "02" for "hh", so a pattern without d loses the day.
std::string TimeSpan::ToText(std::string_view pattern) const {
    return FillPattern(pattern, [this](std::string& text, char letter, int count) {
        switch (letter) {
            case 'd':
                return WriteNumber(text, std::abs(Days()), count);
            case 'h':
                return WriteNumber(text, std::abs(Hours()), count);
            case 'm':
                return WriteNumber(text, std::abs(Minutes()), count);
            case 's':
                return WriteNumber(text, std::abs(Seconds()), count);
            default:
                return false;
        }
    });
}

std::optional<TimeSpan> TimeSpan::Parse(std::string_view text) {
    Scanner scanner{text};
    const bool isNegative = scanner.Take('-');
    // A copy reads ahead, because only the dot tells days from hours. In "7:30" the 7 is followed
    // by a colon, so the copy is dropped and the 7 is read again as the hour; in "1.02:00" the
    // copy's position is kept.
    Scanner days = scanner;
    TimeSpan whole;
    if (const auto count = days.Number(7); count && days.Take('.')) {
        // Seven digits are the most that fit: 9,999,999 days are about 8.64e18 ticks, just below
        // the 64-bit limit of 9.22e18.
        whole = TimeSpan(*count * TicksPerDay);
        scanner = days;
    }
    const auto time = scanner.TimeOfDay();
    if (!time || !scanner.rest.empty()) return {};
    // The sign covers days and time together: "-1.02:00" is minus 26 hours.
    return isNegative ? -(whole + *time) : whole + *time;
}

// ---- Dates ----

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second)
    : DateTime(TicksOf(std::chrono::year(year) / month / day) +
               ((hour * 60 + minute) * 60 + second) * TimeSpan::TicksPerSecond) {}

DateTime DateTime::UtcNow() { return DateTime(Clock::TrueUtcTicks()); }
DateTime DateTime::ToLocal() const { return *this + TimeSpan(Clock::LocalOffset()); }
DateTime DateTime::ToUtc() const { return *this - TimeSpan(Clock::LocalOffset()); }

int DateTime::Year() const { return int(CalendarOf(ticks).year()); }
int DateTime::Month() const { return int(unsigned(CalendarOf(ticks).month())); }
int DateTime::Day() const { return int(unsigned(CalendarOf(ticks).day())); }

DateTime DateTime::AddMonths(int months) const {
    const auto date = CalendarOf(ticks);
    // Adding to a year and month without a day carries over into other years: November and three
    // months give February of the next year. The day is then cut to that month's length, and the
    // time of day is added back.
    const auto month = date.year() / date.month() + std::chrono::months(months);
    const auto day = std::min(date.day(), (month / std::chrono::last).day());
    return DateTime(TicksOf(month / day)) + TimeOfDay();
}

std::string DateTime::ToText(std::string_view pattern, DateLanguage language) const {
    const Names& names = NamesOf[int(language)];
    const auto name = [](std::string& text, std::string_view whole, int count) {
        // Only a run of exactly three shortens the name: "ddd" gives "Wed", "dddd" gives
        // "Wednesday". AM and PM pass through here too and come out whole for "tt".
        text += count == 3 ? whole.substr(0, 3) : whole;
        return true;
    };
    return FillPattern(pattern, [&](std::string& text, char letter, int count) {
        switch (letter) {
            case 'd':
                return count > 2 ? name(text, names.days[DayOfWeek()], count) : WriteNumber(text, Day(), count);
            case 'M':
                return count > 2 ? name(text, names.months[Month() - 1], count) : WriteNumber(text, Month(), count);
            case 'y':
                return WriteNumber(text, count > 2 ? Year() : Year() % 100, count);
            case 'H':
                return WriteNumber(text, Hour(), count);
            case 'h':
                // Hours 0 and 12 must both read 12: 0 gives 11 % 12 + 1 = 12, and 13 gives 24 % 12
                // + 1 = 1.
                return WriteNumber(text, (Hour() + 11) % 12 + 1, count);
            case 'm':
                return WriteNumber(text, Minute(), count);
            case 's':
                return WriteNumber(text, Second(), count);
            case 't':
                return name(text, Hour() < 12 ? "AM" : "PM", count);
            default:
                return false;
        }
    });
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    Scanner scanner{text};
    const auto year = scanner.Number(4);
    const auto month = scanner.Take('-') ? scanner.Number(2) : std::nullopt;
    const auto day = scanner.Take('-') ? scanner.Number(2) : std::nullopt;
    // The calendar knows a year 0, but ticks begin with the year 1, so it has to be refused here.
    if (!year || !month || !day || *year < 1) return {};
    const std::chrono::year_month_day date = std::chrono::year(*year) / *month / *day;
    // Refuses days that the month doesn't have, such as 30 February, before they are turned into
    // ticks.
    if (!date.ok()) return {};
    DateTime result(TicksOf(date));
    if (scanner.rest.empty()) return result;

    const auto time = scanner.Take('T') || scanner.Take(' ') ? scanner.TimeOfDay() : std::nullopt;
    if (!time) return {};
    result = result + *time;
    // The sign must be noted before Take removes it from the text.
    const bool isBehind = scanner.rest.starts_with('-');
    if (scanner.Take('+') || scanner.Take('-')) {
        const auto offset = scanner.TimeOfDay();
        if (!offset) return {};
        // A zone ahead of UTC is subtracted to get back to UTC: 10:00+07:00 becomes 03:00.
        result = isBehind ? result + *offset : result - *offset;
    } else {
        // The Z is optional: without any zone the time is kept as it was read.
        scanner.Take('Z');
    }
    return scanner.rest.empty() ? std::optional(result) : std::nullopt;
}

}  // namespace Engine

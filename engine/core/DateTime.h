// Dates and lengths of time, counted in ticks of 100 nanoseconds as the back end does.
//
//     const TimeSpan left = DateTime(event.end_date()) - DateTime::UtcNow();
//     if (left > TimeSpan()) text = Format("{0}d {1}h {2}m", left.Days(), left.Hours(), left.Minutes());
//     date.ToLocal().ToText("dddd, dd MMM yyyy hh:mm tt")        // Wednesday, 15 May 2024 05:00 PM
//
// A date doesn't know its zone: messages carry UTC, players read local time, and code turns one into the other where it
// shows or reads them. Both come from the clock, so tests set them.
//
// Patterns repeat a letter for the form of its value: d dd ddd dddd, M MM MMM MMMM, yy yyyy, H HH (of 24), h hh (of
// 12), m mm, s ss, tt. Other characters stand for themselves, and so do letters between ' and '.
#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

class TimeSpan {
public:
    static constexpr std::int64_t TicksPerSecond = 10'000'000;
    static constexpr std::int64_t TicksPerMinute = TicksPerSecond * 60;
    static constexpr std::int64_t TicksPerHour = TicksPerMinute * 60;
    static constexpr std::int64_t TicksPerDay = TicksPerHour * 24;

    constexpr TimeSpan() = default;
    constexpr explicit TimeSpan(std::int64_t ticks) : ticks(ticks) {}
    static TimeSpan FromSeconds(double seconds);
    static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
    static TimeSpan FromHours(double hours) { return FromSeconds(hours * 3600); }
    static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }

    constexpr std::int64_t Ticks() const { return ticks; }
    // The parts of "3 days, 4 hours, 5 minutes and 6 seconds". All are negative, or 0, in a negative span.
    constexpr int Days() const { return int(ticks / TicksPerDay); }
    constexpr int Hours() const { return int(ticks / TicksPerHour % 24); }
    constexpr int Minutes() const { return int(ticks / TicksPerMinute % 60); }
    constexpr int Seconds() const { return int(ticks / TicksPerSecond % 60); }
    // The whole span in one unit.
    constexpr double TotalDays() const { return double(ticks) / TicksPerDay; }
    constexpr double TotalHours() const { return double(ticks) / TicksPerHour; }
    constexpr double TotalMinutes() const { return double(ticks) / TicksPerMinute; }
    constexpr double TotalSeconds() const { return double(ticks) / TicksPerSecond; }

    /// With the letters d, h, m and s; without a sign.
    std::string ToText(std::string_view pattern = "hh:mm:ss") const;
    /// "20:00", "7:30", "7:30:15", "1.02:00" (a day and two hours), "-0:30".
    static std::optional<TimeSpan> Parse(std::string_view text);

    friend constexpr auto operator<=>(const TimeSpan&, const TimeSpan&) = default;
    friend constexpr TimeSpan operator+(TimeSpan a, TimeSpan b) { return TimeSpan(a.ticks + b.ticks); }
    friend constexpr TimeSpan operator-(TimeSpan a, TimeSpan b) { return TimeSpan(a.ticks - b.ticks); }
    friend constexpr TimeSpan operator-(TimeSpan a) { return TimeSpan(-a.ticks); }

private:
    std::int64_t ticks = 0;
};

enum class DateLanguage : std::uint8_t { English, Indonesian };

class DateTime {
public:
    /// Day, month and year first, as players read them.
    static constexpr std::string_view General = "dd/MM/yyyy HH:mm:ss";
    /// For stored texts of UTC dates; `Parse` reads it, whatever the language.
    static constexpr std::string_view Iso = "yyyy-MM-dd'T'HH:mm:ss'Z'";

    /// The first moment of the year 1: what an unset date of a message says.
    constexpr DateTime() = default;
    /// Ticks since then; what lies before it or after the year 9999 gives the nearest end.
    constexpr explicit DateTime(std::int64_t ticks) : ticks(ticks < 0 ? 0 : ticks > Last ? Last : ticks) {}
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    /// By the servers' clock, which decides when something begins and ends.
    static DateTime UtcNow();
    static DateTime Now() { return UtcNow().ToLocal(); }
    DateTime ToLocal() const;
    DateTime ToUtc() const;

    constexpr std::int64_t Ticks() const { return ticks; }
    int Year() const;
    int Month() const;
    int Day() const;
    constexpr int Hour() const { return TimeOfDay().Hours(); }
    constexpr int Minute() const { return TimeOfDay().Minutes(); }
    constexpr int Second() const { return TimeOfDay().Seconds(); }
    /// Sunday is 0.
    constexpr int DayOfWeek() const { return int((ticks / TimeSpan::TicksPerDay + 1) % 7); }
    /// The day's midnight.
    constexpr DateTime Date() const { return DateTime(ticks - TimeOfDay().Ticks()); }
    constexpr TimeSpan TimeOfDay() const { return TimeSpan(ticks % TimeSpan::TicksPerDay); }

    /// The day with the same number in another month, or its last one: a month after 31 January is 28 or 29 February.
    DateTime AddMonths(int months) const;

    std::string ToText(std::string_view pattern = General, DateLanguage language = DateLanguage::English) const;
    /// "2024-05-15", "2024-05-15 10:00", "2024-05-15T10:00:30.5Z". A text with a zone ("Z", "+07:00") gives UTC.
    static std::optional<DateTime> Parse(std::string_view text);

    friend constexpr auto operator<=>(const DateTime&, const DateTime&) = default;
    friend constexpr TimeSpan operator-(DateTime a, DateTime b) { return TimeSpan(a.ticks - b.ticks); }
    friend constexpr DateTime operator+(DateTime a, TimeSpan b) {
        std::int64_t sum = 0;
        return __builtin_add_overflow(a.ticks, b.Ticks(), &sum) ? DateTime(Last) : DateTime(sum);
    }
    friend constexpr DateTime operator-(DateTime a, TimeSpan b) {
        std::int64_t rest = 0;
        return __builtin_sub_overflow(a.ticks, b.Ticks(), &rest) ? DateTime(Last) : DateTime(rest);
    }

private:
    static constexpr std::int64_t Last = 3155378975999999999;

    std::int64_t ticks = 0;
};

}  // namespace Engine

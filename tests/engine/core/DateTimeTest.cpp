/*
 * Compares dates and time spans with known texts and tick counts: writing by patterns, reading ISO
 * texts, adding months and clamping values out of range. Two tests set the Clock by hand, because
 * the current time comes from it, with a zone offset and with corrections from a server. Texts
 * that cannot be read give an empty optional.
 */
#include "engine/core/DateTime.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"

namespace Engine {
namespace {

TEST(DateTime, IsWrittenByPatterns) {
    const DateTime date(2021, 2, 2, 17, 5, 9);
    // Repeated letters choose the form, and hh counts to twelve, so 17 becomes 05. Quoted letters
    // are copied as they are, up to the end if the quote is not closed.
    const std::pair<const char*, const char*> cases[] = {
        {"dddd, dd MMM yyyy hh:mm tt", "Tuesday, 02 Feb 2021 05:05 PM"},
        {"yyyy, MMM d", "2021, Feb 2"},
        {"HH : mm", "17 : 05"},
        {"dd/MM/yy", "02/02/21"},
        {"MM/dd", "02/02"},
        {"yyyyMMddhhmmss", "20210202050509"},
        {"MMMM", "February"},
        {"d 'day' h'h'", "2 day 5h"},
        {"'open", "open"},
    };
    for (const auto& [pattern, text] : cases) EXPECT_EQ(date.ToText(pattern), text) << pattern;
    EXPECT_EQ(date.ToText("dddd, dd MMMM yyyy", DateLanguage::Indonesian), "Selasa, 02 Februari 2021");
    // Midnight is hour 0, which the twelve-hour form writes as 12.
    EXPECT_EQ(date.Date().ToText("hh tt"), "12 AM");
}

TEST(DateTime, CountsTicksSinceTheYearOne) {
    EXPECT_EQ(DateTime(2024, 5, 15, 10).Ticks(), 638513640000000000);
    EXPECT_EQ(DateTime().ToText(DateTime::Iso), "0001-01-01T00:00:00Z");
    // Days of the week count from Sunday as 0, so the first day of the year 1 is a Monday.
    EXPECT_EQ(DateTime().DayOfWeek(), 1);
    EXPECT_EQ(DateTime(2024, 5, 19).DayOfWeek(), 0);
    // Whatever a message says
    EXPECT_EQ(DateTime(std::numeric_limits<std::int64_t>::min()), DateTime());
    // Ticks out of range become the nearest date there is, the start of the year 1 or the end of
    // 9999. Sums are held to the same limits and must not overflow.
    EXPECT_EQ(DateTime(std::numeric_limits<std::int64_t>::max()).ToText(), "31/12/9999 23:59:59");
    EXPECT_EQ(DateTime(2024, 1, 1) + TimeSpan(std::numeric_limits<std::int64_t>::max()),
              DateTime(std::numeric_limits<std::int64_t>::max()));
    EXPECT_EQ(DateTime() - TimeSpan::FromDays(1), DateTime());
}

TEST(DateTime, AddsMonthsUpToTheirEnd) {
    // A day that the target month lacks becomes its last one: 31 January gives 29 February in
    // 2024. Thirteen months back from March 2024 is February 2023, which has only 28.
    EXPECT_EQ(DateTime(2024, 1, 31, 8).AddMonths(1), DateTime(2024, 2, 29, 8));
    EXPECT_EQ(DateTime(2023, 12, 31).AddMonths(2), DateTime(2024, 2, 29));
    EXPECT_EQ(DateTime(2024, 3, 31).AddMonths(-13), DateTime(2023, 2, 28));
}

TEST(DateTime, FollowsTheClocksZone) {
    // Takes the time in UTC and the offset of the zone, both in ticks. 20:00 plus seven hours is
    // 3:00 on the next day.
    Clock::Reset(DateTime(2024, 5, 15, 20).Ticks(), TimeSpan::FromHours(7).Ticks());
    EXPECT_EQ(DateTime::UtcNow(), DateTime(2024, 5, 15, 20));
    EXPECT_EQ(DateTime::Now(), DateTime(2024, 5, 16, 3));
    EXPECT_EQ(DateTime::Now().ToUtc(), DateTime::UtcNow());
}

TEST(DateTime, FollowsTheServersClock) {
    Clock::Reset(DateTime(2024, 5, 15, 20).Ticks(), 0);
    const DateTime real = DateTime::UtcNow() - TimeSpan::FromSeconds(6);
    // The first answer is taken although it is 6 seconds behind. After that, one that is 5 seconds
    // behind is ignored, while two hours are too much for a slow answer and move the clock back.
    Clock::HearServer(real.Ticks());
    EXPECT_EQ(DateTime::UtcNow(), real);
    Clock::HearServer((real - TimeSpan::FromSeconds(5)).Ticks());  // an answer that was long on its way
    EXPECT_EQ(DateTime::UtcNow(), real);
    Clock::HearServer((real - TimeSpan::FromHours(2)).Ticks());  // the player has set his clock
    EXPECT_EQ(DateTime::UtcNow(), real - TimeSpan::FromHours(2));
}

TEST(DateTime, ReadsIsoTexts) {
    // The offset is subtracted to get UTC: 01:00+07:00 is 18:00 the day before, and 01:00-03:30 is
    // 04:30. Impossible dates and anything left over at the end are refused.
    const struct {
        const char* text;
        std::optional<DateTime> date;
    } cases[] = {
        {"2024-05-15", DateTime(2024, 5, 15)},
        {"2024-05-15 10:20", DateTime(2024, 5, 15, 10, 20)},
        {"2024-05-15T10:20:30Z", DateTime(2024, 5, 15, 10, 20, 30)},
        {"2024-05-15T10:20:30.25", DateTime(2024, 5, 15, 10, 20, 30) + TimeSpan::FromSeconds(0.25)},
        {"2024-05-15T01:00:00+07:00", DateTime(2024, 5, 14, 18)},
        {"2024-05-15T01:00:00-03:30", DateTime(2024, 5, 15, 4, 30)},
        {"2023-02-29", {}},
        {"2024-13-01", {}},
        {"0000-01-01", {}},
        {"2024-05-15T25:00", {}},
        {"2024-05-15T10:00x", {}},
        {"", {}},
        {"soon", {}},
    };
    for (const auto& [text, date] : cases) EXPECT_EQ(DateTime::Parse(text), date) << text;
}

TEST(TimeSpan, HasPartsAndTexts) {
    const TimeSpan span =
        TimeSpan::FromDays(2) + TimeSpan::FromHours(3) + TimeSpan::FromMinutes(4) + TimeSpan::FromSeconds(5.9);
    // Fractions are cut off, not rounded: 5.9 seconds are written as 05. In a negative span the
    // parts are negative too.
    EXPECT_EQ(span.ToText("d hh':'mm':'ss"), "2 03:04:05");
    EXPECT_EQ((-span).Hours(), -3);
    // Two numbers are hours and minutes, and days stand before a dot: 1.02:00:01 is 26 hours and a
    // second. Hours end at 23 and minutes at 59, so a full day cannot be written as 24:00.
    const struct {
        const char* text;
        std::optional<TimeSpan> span;
    } cases[] = {
        {"20:00", TimeSpan::FromHours(20)},
        {"7:30", TimeSpan::FromHours(7.5)},
        {"1.02:00:01", TimeSpan::FromHours(26) + TimeSpan::FromSeconds(1)},
        {"-0:30", TimeSpan::FromMinutes(-30)},
        {"24:00", {}},
        {"7:60", {}},
        {"7", {}},
        {"7:", {}},
        {"abc", {}},
        {"7:30 ", {}},
    };
    for (const auto& [text, result] : cases) EXPECT_EQ(TimeSpan::Parse(text), result) << text;
}

}  // namespace
}  // namespace Engine

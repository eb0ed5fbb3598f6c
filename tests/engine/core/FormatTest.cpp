/*
 * Compares formatted numbers, dates and enums with the exact text expected, and the rounding
 * functions with one another. Most checks are rows of a table: a pattern, a number and its text.
 * Format works with numbered places and optional formats after a colon, while Fill replaces freely
 * chosen marks.
 */
#include "engine/core/Format.h"

#include <gtest/gtest.h>

#include "engine/core/DateTime.h"
#include "engine/core/Enum.h"
#include "engine/core/Round.h"

namespace FormatTest {
ENGINE_ENUM(Sport, int, Chess = 1);
}

namespace Engine {
namespace {

TEST(Format, WritesNumbersAsPlayersReadThem) {
    // Rounding follows the decimal digits, with halves away from zero. The double 1.005 lies
    // slightly below its name, yet F2 gives 1.01. A negative number that rounds to zero loses its
    // sign: -0.04 becomes 0.0.
    const struct {
        const char* pattern;
        double number;
        const char* text;
    } cases[] = {
        {"{0}", 0.5, "0.5"},
        {"{0}", 120, "120"},
        {"{0}", -25.25, "-25.25"},
        {"{0}", 0.1 + 0.2, "0.3"},
        {"{0}", 0.00001234, "0.00001234"},
        {"{0}", 1e20, "100000000000000000000"},
        {"{0:F0}", 3.6, "4"},
        {"{0:F0}", 0.5, "1"},
        {"{0:F0}", 0.49, "0"},
        {"{0:F1}", 0.96, "1.0"},
        {"{0:F1}", 0.04, "0.0"},
        {"{0:F0}", 0.04, "0"},
        {"{0:F1}", 0.004, "0.0"},
        {"{0:0.##}", 1.001, "1"},
        {"{0:F0}", 1000.4, "1000"},
        {"{0:F0}", 9.96, "10"},
        {"{0:F1}", 9.96, "10.0"},
        {"{0:F1}", -0.04, "0.0"},
        {"{0:F1}", 1.25, "1.3"},
        {"{0:F1}", -1.25, "-1.3"},
        {"{0:F2}", 1.005, "1.01"},
        {"{0:F2}", 99.999, "100.00"},
        {"{0:F1}", 0.05, "0.1"},
        {"{0:0.00}", 200.0 / 3, "66.67"},
        {"{0:0.00}", 0, "0.00"},
        {"{0:0.##}", 12.50, "12.5"},
        {"{0:0.}", 59.6, "60"},
        {"{0:#,#}", 1234567.2, "1,234,567"},
        {"{0:00}", 7.5, "08"},
        {"{0:0}", 1234.5, "1235"},
    };
    for (const auto& [pattern, number, text] : cases)
        EXPECT_EQ(Format(pattern, number), text) << pattern << " " << number;

    // As floats, the sum is 3.3000002 and the product below 15.000001; the error in the last digit
    // must not show.
    EXPECT_EQ(Format("{0}", 1.1f + 2.2f), "3.3");
    EXPECT_EQ(Format("{0}", 0.15f * 100), "15");
    // This float is slightly less than 0.35, so rounding its exact value would give 0.3.
    EXPECT_EQ(Format("{0:F1}", 0.35f), "0.4");
    // Eight digits, all kept: cutting a float to seven would spoil whole numbers.
    EXPECT_EQ(Format("{0}", 16777216.0f), "16777216");
}

TEST(Format, WritesWholeNumbers) {
    // The smallest int64 has no positive counterpart, so flipping its sign first would overflow. D
    // counts digits without the sign, and #,# writes nothing for zero.
    const struct {
        const char* pattern;
        std::int64_t number;
        const char* text;
    } cases[] = {
        {"{0}", 0, "0"},         {"{0}", std::numeric_limits<std::int64_t>::min(), "-9223372036854775808"},
        {"{0:D2}", 5, "05"},     {"{0:D3}", -5, "-005"},
        {"{0:D2}", 123, "123"},  {"{0:00}", 0, "00"},
        {"{0:#,#}", 0, ""},      {"{0:#,0}", 0, "0"},
        {"{0:#,#}", 999, "999"}, {"{0:#,#}", -1000, "-1,000"},
        {"{0:F1}", 10, "10.0"},
    };
    for (const auto& [pattern, number, text] : cases)
        EXPECT_EQ(Format(pattern, number), text) << pattern << " " << number;
}

TEST(Format, PutsValuesInTheirPlaces) {
    EXPECT_EQ(Format("{1} {0} {1}", "a", std::string("b")), "b a b");
    EXPECT_EQ(Format("{0} {1}", true, FormatTest::Sport::Chess), "True Chess");
    // Only the first colon ends the place number; the later ones belong to the format.
    EXPECT_EQ(Format("{0:HH:mm}, {1:hh':'mm}", DateTime(2024, 5, 15, 17, 30), TimeSpan::FromHours(1.5)),
              "17:30, 01:30");
    // Places without a value, names and unclosed braces stay as they are, and doubled braces
    // become single ones.
    EXPECT_EQ(Format("{{0}} {item} {1} {0:D2", 5), "{0} {item} {1} {0:D2");
    EXPECT_EQ(Format("{", 5), "{");
    EXPECT_EQ(Format("}0}", 5), "}0}");
}

TEST(Format, FillsPlaceholdersOnce) {
    // The name is itself a mark, |DAY|, and stays so: text that was put in isn't searched again.
    EXPECT_EQ(Fill("[NAME]: |DAY| d |HOUR| h, |DAY|", {{"|DAY|", 1}, {"|HOUR|", 2.5f}, {"[NAME]", "|DAY|"}}),
              "|DAY|: 1 d 2.5 h, 1");
}

TEST(Round, HasThreeRules) {
    // Columns differ at halves: 2.5 gives 2, 2 and 3, but 3.5 gives 3, 4 and 4. Numbers beyond int
    // stop at its limit, and NaN becomes 0.
    const struct {
        double number;
        int cut, even, away;
    } cases[] = {
        {2.5, 2, 2, 3},
        {3.5, 3, 4, 4},
        {-2.5, -2, -2, -3},
        {2.9, 2, 3, 3},
        {677.5, 677, 678, 678},
        {1e10, std::numeric_limits<int>::max(), std::numeric_limits<int>::max(), std::numeric_limits<int>::max()},
        {std::nan(""), 0, 0, 0},
    };
    for (const auto& [number, cut, even, away] : cases) {
        EXPECT_EQ(Truncate(number), cut) << number;
        EXPECT_EQ(RoundHalfToEven(number), even) << number;
        EXPECT_EQ(RoundHalfAway(number), away) << number;
    }
    EXPECT_EQ(Truncate<std::int64_t>(1e30), std::numeric_limits<std::int64_t>::max());
    // 0.125 is exact in binary, so this is a true half; the even digit wins, where rounding away
    // would give 0.13.
    EXPECT_EQ(RoundDecimals(0.125, 2), 0.12);
}

}  // namespace
}  // namespace Engine

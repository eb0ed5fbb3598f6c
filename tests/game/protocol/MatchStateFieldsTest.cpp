// The three forms of match state, for any number that may arrive.
#include "game/protocol/MatchStateFields.h"

#include <gtest/gtest.h>

#include <limits>

namespace {

using namespace Game;

TEST(MatchStateFields, ZeroSaysNothing) {
    // One number read in three ways. OffsetByOne takes 1 away, so 1 stands for index 0; TriState
    // takes 1 for true and the other numbers here, even negative ones, for false.
    struct Case {
        std::int32_t sent;
        std::optional<std::int32_t> offsetByOne;
        std::optional<bool> triState;
        std::optional<std::int32_t> asIs;
    };
    // One less than the lowest number must wrap to the highest; plain signed subtraction would be
    // undefined here.
    constexpr auto lowest = std::numeric_limits<std::int32_t>::min();
    const Case cases[] = {
        {0, {}, {}, {}},
        {1, 0, true, 1},
        {2, 1, false, 2},
        {-1, -2, false, -1},
        {lowest, std::numeric_limits<std::int32_t>::max(), false, lowest},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.sent);
        EXPECT_EQ(OffsetByOne(c.sent), c.offsetByOne);
        EXPECT_EQ(TriState(c.sent), c.triState);
        EXPECT_EQ(AsIs(c.sent), c.asIs);
    }
}

}  // namespace

/*
 * Checks that blanks become %20 in one encoding and a plus in the other.
 */
#include "engine/core/Percent.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(Percent, WritesBlanksInTwoWays) {
    EXPECT_EQ(PercentEncode("a b&c/é~-_."), "a%20b%26c%2F%C3%A9~-_.");
    EXPECT_EQ(FormEncode("a b+c"), "a+b%2Bc");
}

}  // namespace
}  // namespace Engine

/*
 * Pins both escapings: a blank becomes %20 in a URL but + in a form.
 */
#include "engine/net/UrlText.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(UrlText, WritesBlanksInTwoWays) {
    EXPECT_EQ(EscapeUrl("a b&c/é~-_."), "a%20b%26c%2F%C3%A9~-_.");
    EXPECT_EQ(WriteForm({{"a b", "a b+c"}, {"d", ""}}), "a+b=a+b%2Bc&d=");
}

}  // namespace
}  // namespace Engine

// What no single area can see of itself: that the files of all areas agree with each other.
#include <gtest/gtest.h>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "tests/peers/BackEnd.h"

namespace {

TEST(SharedGround, EachWordHasOneTextAndEachOperationOneAnswer) {
    const Engine::App app;
    EXPECT_NO_THROW(Content::PackAll());
    EXPECT_NO_THROW(Peers::BackEnd());
}

}  // namespace

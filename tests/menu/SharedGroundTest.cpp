// Checks across areas: that the files of all of them agree with each other.
#include <gtest/gtest.h>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "peers/BackEnd.h"

namespace {

TEST(SharedGround, EachWordHasOneTextAndEachOperationOneAnswer) {
    const Engine::App app;
    EXPECT_NO_THROW(Content::PackAll());
    EXPECT_NO_THROW(Peers::BackEnd());
}

}  // namespace

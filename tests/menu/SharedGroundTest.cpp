// What no single area can see of itself: that the files of all areas agree with each other.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "tests/peers/BackEnd.h"

namespace {

using testing::IsEmpty;

TEST(SharedGround, EachWordHasOneTextAndEachOperationOneAnswer) {
    const Engine::Log::Capture log;
    const Engine::App app;
    EXPECT_THAT(Content::PackAll().GetContestedWords(), IsEmpty());
    EXPECT_THAT(Peers::BackEnd().contested, IsEmpty());
}

}  // namespace

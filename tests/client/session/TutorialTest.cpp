/*
 * Sets what the back end answers for the tutorial, then checks how steps are read from the bits of
 * that number and which requests an update sends. Complete comes first in both tests, and both
 * build on its 5, binary 101: bits 0 and 2 are set, bit 1 is not.
 */
#include "client/session/Tutorial.h"

#include <gmock/gmock.h>

#include "client/session/Account.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using enum TutorialState;

struct TutorialTest : SessionTest {
    void Complete(int state) {
        AccountModel::TutorialResult result;
        result.set_tutorial(state);
        backEnd.Answer("GET api/account/Tutorial", result);
    }
};

TEST_F(TutorialTest, StepsAreBits) {
    Complete(5);
    EXPECT_EQ(Await(CheckCompletedState(Battle)), 1);
    EXPECT_EQ(Await(CheckCompletedState(None)), 1);
    EXPECT_EQ(Await(CheckCompletedState(Yantra)), 0);
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
    EXPECT_EQ(Await(CheckCompletedState(BasicReward)), 0);
    EXPECT_THAT(log.Lines(), testing::ElementsAre("value 0 at index 1"));
    EXPECT_EQ(GetTotalValueByState(GuildReward), 1023);
}

TEST_F(TutorialTest, CompletedStepsAreNeverLost) {
    Complete(5);
    reads = {Asks(GetAccountInfo), Asks([] { return GetTutorialState(false); })};
    const std::string read = "GET api/account/Tutorial, ";
    const auto sent = [&](int state) {
        return read + "POST api/account/Tutorial tutorial=" + std::to_string(state) + ", GET api/account/7";
    };
    // BasicReward is bit 1, so 5 | 2 makes 7. A step that is already in the 5 changes nothing.
    EXPECT_EQ(After([] { return UpdateTutorial(BasicReward, false); }), sent(7));
    EXPECT_EQ(After([] { return UpdateTutorial(Battle, false); }), sent(5));
    EXPECT_EQ(After([] { return UpdateTutorial(Undefined, true); }), sent(1024).substr(read.size()));
    // The read is tried three times and no POST follows: Shop's bit sent alone would wipe out the
    // steps that could not be read.
    backEnd.Fail("GET api/account/Tutorial", {.status = 500});
    EXPECT_EQ(After([] { return UpdateTutorial(Shop, false); }), read + read + "GET api/account/Tutorial");
    EXPECT_EQ(Await(CheckCompletedState(Shop)), -1);
}

}  // namespace
}  // namespace Client::SessionData

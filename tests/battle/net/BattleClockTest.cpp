// The battle's time, and when the player's hero may run ahead of the server.
#include "battle/net/BattleClock.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "game/protocol/Command.pb.h"

namespace Game {
namespace {

TEST(BattleClock, IsTheServersTimeAndHalfTheWay) {
    Engine::App app{{.frameLength = 0.001}};
    const Engine::Log::Capture log;
    BattleClock clock;
    app.RunFrames(1000);
    trivanta::game::SendTime reply = clock.MakePing();
    EXPECT_EQ(reply.time(), 1000);

    app.RunFrames(101);
    reply.set_server_time(50000);
    ASSERT_TRUE(clock.PingReceived(reply));
    EXPECT_EQ(clock.GetPing(), 50.5f);
    clock.ProcessPing(reply);
    EXPECT_EQ(clock.GetTimeStamp(), 50050);  // halves go to the even one
    app.RunFrames(2);
    clock.ProcessPing(reply);
    EXPECT_EQ(clock.GetTimeStamp(), 50052);
    EXPECT_EQ(clock.GetPing(), 50.5f);  // measured where it arrived

    for (int frame = 0; frame < 64; ++frame) clock.Advance(1.0f / 64);
    EXPECT_EQ(clock.GetTimeStamp(), 50052 + 1000);  // no frame loses its part of a millisecond

    reply.set_time(5000);
    EXPECT_FALSE(clock.PingReceived(reply)) << "an answer from the future";
    EXPECT_TRUE(log.Lines().empty());
}

TEST(ExtrapolationRule, NeedsASteadyConnection) {
    struct Sample {
        float ping;
        bool shouldExtrapolate;
    };
    const Sample samples[] = {
        {90, false},                                                             // the average is too high
        {9, true},   {9, true},  {9, true},  {9, true},  {9, true},  {9, true},  // one spike of seven
        {51, true},  {51, true}, {51, true},                                     // four of ten: as it was
        {51, true},                                                              // the first one has gone
        {51, false},                                                             // five
        {9, false},  {9, false}, {9, false}, {9, false}, {9, false},             // still five
        {9, false},                                                              // four: as it was
        {9, true},                                                               // three
    };
    ExtrapolationRule rule;
    int number = 0;
    for (const Sample& sample : samples) {
        SCOPED_TRACE(number++);
        rule.Add(sample.ping, 60, 50);
        EXPECT_EQ(rule.ShouldExtrapolate(), sample.shouldExtrapolate);
    }
}

}  // namespace
}  // namespace Game

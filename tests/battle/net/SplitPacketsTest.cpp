// Packets that arrive in parts, in any order and with false numbers in them.
#include "battle/net/SplitPackets.h"

#include <gtest/gtest.h>

#include "engine/core/Log.h"

namespace Game {
namespace {

TEST(SplitPackets, WholeOnceEveryPartIsThere) {
    struct Part {
        double time;
        int id, count, index;
        const char* content;
        const char* whole = nullptr;
    };
    const Part parts[] = {
        {0, 300, 3, 2, "ccc"},
        {0, 300, 3, 0, "a"},
        {0, 44, 1, 0, "alone", "alone"},  // an id that differs in the second byte only
        {0, 300, 3, 0, "other"},          // the same packet again
        {1, 300, 3, 3, "beyond"},
        {1, 300, 0, 0, "of none"},
        {4.9, 300, 3, 1, "", "accc"},
        {10, 7, 2, 0, "old"},
        {15.1, 7, 2, 1, "new"},  // the id serves again
        {15.2, 7, 2, 0, "a ", "a new"},
        {16, 8, 3, 0, "of three"},
        {16, 8, 2, 0, "of "},  // another packet, then
        {16, 8, 2, 1, "two", "of two"},
    };
    const Engine::Log::Capture log;
    SplitPackets packets;
    for (const Part& part : parts) {
        SCOPED_TRACE(part.content);
        const std::string header{7, char(part.id), char(part.id >> 8), char(part.count), char(part.index)};
        const auto whole = packets.Add(header + part.content, part.time);
        EXPECT_EQ(whole.value_or("nothing"), part.whole ? part.whole : "nothing");
    }
    EXPECT_FALSE(packets.Add("\x07", 0));
    EXPECT_EQ(log.Lines().size(), 3);
}

}  // namespace
}  // namespace Game

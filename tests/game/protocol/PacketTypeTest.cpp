// The table of packet types fits together.
#include "game/protocol/PacketType.h"

#include <gtest/gtest.h>

namespace {

using namespace Game;

// Types are unique, and an answer belongs to one request only and travels the opposite way. A
// repeated packet needs an answer, as nothing else would end the repeating. The total is fixed, so
// marking another packet as repeated means changing it here.
TEST(PacketType, AnswersComeFromTheOtherSide) {
    int repeated = 0;
    for (const PacketTraits& row : packetTraits) {
        SCOPED_TRACE(int(row.type));
        EXPECT_EQ(std::ranges::count(packetTraits, row.type, &PacketTraits::type), 1);
        repeated += row.isRepeated;
        if (row.answer == PacketType::None) {
            EXPECT_FALSE(row.isRepeated) << "would go out for ever";
            continue;
        }
        const PacketTraits answer = TraitsOf(row.answer);
        EXPECT_TRUE(row.IsFromClient() ? answer.IsFromServer() : answer.IsFromClient());
        EXPECT_EQ(std::ranges::count(packetTraits, row.answer, &PacketTraits::answer), 1);
    }
    EXPECT_EQ(repeated, 9);
}

// Codes without a row still get traits, with Nobody as the sender, so a lookup by a received byte
// needs no check beforehand.
TEST(PacketType, UnknownBytesHaveNoSender) {
    for (const int code : {0, 9, 57, 65, 255})
        EXPECT_EQ(TraitsOf(PacketType(code)).sender, PacketSender::Nobody) << code;
}

}  // namespace

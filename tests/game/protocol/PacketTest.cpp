// Packets from the battle server: read when they are what they say, refused when they would take the phone down.
#include "game/protocol/Packet.h"

#include <gtest/gtest.h>

#include "engine/core/Deflate.h"
#include "game/protocol/GameState.pb.h"

namespace {

using namespace Game;
using trivanta::game::GameState;

TEST(Packet, ReadOnlyWhenWholeAndOfABattlesSize) {
    GameState state;
    state.set_incremental_id(7);
    for (int i = 0; i < 1000; ++i) state.add_object_network_data()->set_object_id(i);
    const std::string packet = ConvertToCompressedPacket(PacketType::GameState, state);
    const auto read = DecodePacket<GameState>(packet);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->SerializeAsString(), state.SerializeAsString());
    EXPECT_TRUE(DecodePacket<GameState>("\x01"));  // nothing but the type: all fields are 0

    const auto bomb = [](std::string_view piece, int count) {
        std::string many;
        while (count-- > 0) many += piece;
        return '\x01' + Engine::Deflate(many);
    };
    const std::pair<const char*, std::string> refused[] = {
        {"nothing", ""},
        {"cut", packet.substr(0, packet.size() / 2)},
        {"not compressed", ConvertToPacket(PacketType::GameState, state)},
        {"too long", bomb("\x20\x01", 2 << 20)},
        {"a million empty objects", bomb(std::string_view("\x12\x00", 2), 1 << 20)},
    };
    for (const auto& [name, bytes] : refused) EXPECT_FALSE(DecodePacket<GameState>(bytes)) << name;
}

}  // namespace

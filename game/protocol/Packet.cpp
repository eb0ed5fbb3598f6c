/*
 * Puts a type byte before a serialized message, and turns a received packet back into a message by
 * inflating what follows that byte.
 */
#include "game/protocol/Packet.h"

#include <google/protobuf/message.h>

#include "engine/core/Deflate.h"
#include "engine/core/Message.h"

namespace Game {

namespace {

/// A snapshot of 250 objects has about 100 KiB, and takes ten times as much in memory.
constexpr std::size_t LargestMessage = 2 << 20;
constexpr std::size_t MostMemory = 16 << 20;

}  // namespace

std::string ConvertToPacket(PacketType type, const google::protobuf::Message& message) {
    std::string packet(1, char(type));
    message.AppendToString(&packet);
    return packet;
}

std::string ConvertToCompressedPacket(PacketType type, const google::protobuf::Message& message) {
    return char(type) + Engine::Deflate(message.SerializeAsString());
}

std::shared_ptr<const google::protobuf::Message> DecodePacket(std::string_view packet,
                                                              const google::protobuf::Message& type) {
    // Without this, `substr(1)` would throw `std::out_of_range` for an empty packet. A lone type
    // byte goes on with an empty body.
    if (packet.empty()) return nullptr;
    // One for each thread, so packets decoded on several threads share no inflating state.
    thread_local Engine::Inflater inflater;
    const auto bytes = inflater.Inflate(packet.substr(1), LargestMessage);
    return bytes ? Engine::ParseMessage(*bytes, type, MostMemory) : nullptr;
}

}  // namespace Game

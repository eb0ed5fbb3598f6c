// Packets between client and battle server, as bytes: the type, then a message. The server's are compressed.
//
//     socket->Send(ConvertToPacket(PacketType::Authentication, login));
//     if (const auto state = DecodePacket<trivanta::game::GameState>(packet)) ...
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "game/protocol/PacketType.h"

namespace google::protobuf {
class Message;
}

namespace Game {

/// Makes a packet as clients send it.
std::string ConvertToPacket(PacketType type, const google::protobuf::Message& message);
/// Makes a packet as the server sends it, and as recordings keep it.
std::string ConvertToCompressedPacket(PacketType type, const google::protobuf::Message& message);

/// Reads a server's packet as a message of that type. None when it is broken, or larger than any battle's.
std::shared_ptr<const google::protobuf::Message> DecodePacket(std::string_view packet,
                                                              const google::protobuf::Message& type);
template <class T>
std::shared_ptr<const T> DecodePacket(std::string_view packet) {
    return std::static_pointer_cast<const T>(DecodePacket(packet, T::default_instance()));
}

}  // namespace Game

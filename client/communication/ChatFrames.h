// What the global chat's client and server send each other over a stream: frames of a length, a type and a message.
//
//     connection->Send(WriteChatFrame(ChatPacketType::Join, join));
//
//     ChatFrameReader reader;                                   // one for each connection
//     reader.Read(bytes, [](ChatPacketType type, std::string_view message) { ... });     // false: the peer is broken
//
// A frame begins with its length in 2 bytes, the lowest first. The length counts these two and the byte of the type,
// too.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Enum.h"

namespace google::protobuf {
class MessageLite;
}

namespace Client {

ENGINE_ENUM(ChatPacketType, std::uint8_t, Join = 0, Chat = 1, ChatHistory = 2);

std::string WriteChatFrame(ChatPacketType type, const google::protobuf::MessageLite& message);

class ChatFrameReader {
public:
    using Handler = std::function<void(ChatPacketType type, std::string_view message)>;

    /// Takes what has come, in pieces of any size, and hands on what is complete. False when a length is impossible:
    /// nothing that follows could be understood.
    [[nodiscard]] bool Read(std::string_view bytes, const Handler& handle);

private:
    std::string rest;
};

}  // namespace Client

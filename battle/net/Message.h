// `Message`: a packet from the battle server on its way to the main thread, and its contents after it has been parsed.
//
//     if (const auto* update = message.Read<trivanta::game::IncrementalUpdate>()) ...    // none when it is broken
#pragma once

#include <memory>
#include <string>

#include "game/protocol/Packet.h"

namespace Game {

class Message {
public:
    /// `packet` must not be empty.
    explicit Message(std::string packet) : packet(std::move(packet)) {}
    Message(PacketType type, std::shared_ptr<const google::protobuf::Message> decoded)
        : packet(1, char(type)), decoded(std::move(decoded)) {}

    PacketType GetType() const { return PacketType(packet[0]); }
    const std::string& GetPacket() const { return packet; }

    /// Parses the packet the first time. `T` must be the message class for the packet's type.
    template <class T>
    const T* Read() {
        if (!decoded) decoded = DecodePacket<T>(packet);
        return static_cast<const T*>(decoded.get());
    }

private:
    std::string packet;
    std::shared_ptr<const google::protobuf::Message> decoded;
};

}  // namespace Game

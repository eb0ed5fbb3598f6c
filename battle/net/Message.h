// `Message`: a packet from the battle server on its way to the main thread, and what it says once somebody has read it.
//
//     if (const auto* update = message.Read<trivanta::game::IncrementalUpdate>()) ...    // none when it is broken
#pragma once

#include <memory>
#include <string>

#include "game/protocol/Packet.h"

namespace Game {

class Message {
public:
    /// The packet isn't empty.
    explicit Message(std::string packet) : packet(std::move(packet)) {}
    Message(PacketType type, std::shared_ptr<const google::protobuf::Message> decoded)
        : packet(1, char(type)), decoded(std::move(decoded)) {}

    PacketType GetType() const { return PacketType(packet[0]); }
    const std::string& GetPacket() const { return packet; }

    /// Reads it the first time; for the message class that its type names.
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

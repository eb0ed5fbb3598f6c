// Packets as a bad line, a faulty server or an enemy would send them: recorded ones, damaged.
//
//     PacketMutator mutator(recording);                  // packets as a server sends them; any recording will do
//     for (int id = latestId + 1; id < 200'000; ++id) client.Receive(mutator.Next(id));
//
// Snapshots and updates get the given id before they are damaged: a client leaves old ones unread.
// The same seed gives the same packets. There is no refusal among them: nobody could tell a false one from a true one,
// which a client has to accept.
#pragma once

#include <algorithm>
#include <random>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Deflate.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/Packet.h"

namespace Game {

class PacketMutator {
public:
    explicit PacketMutator(std::vector<std::string> recording, std::uint32_t seed = 1)
        : recording(std::move(recording)), random(seed) {}

    std::string Next(int id) {
        std::string packet = Damaged(id);
        if (PacketType(packet[0]) == PacketType::NotAuthorized) packet[0] = 0;
        return packet;
    }

private:
    static std::string WithId(const std::string& packet, int id) {
        const auto type = PacketType(packet[0]);
        if (type == PacketType::GameState) {
            auto state = *DecodePacket<trivanta::game::GameState>(packet);
            state.set_incremental_id(id);
            return ConvertToCompressedPacket(type, state);
        }
        if (type != PacketType::Incremental) return packet;
        auto update = *DecodePacket<trivanta::game::IncrementalUpdate>(packet);
        update.set_incremental_id(id);
        for (auto& frame : *update.mutable_incremental_frames()) frame.set_incremental_id(id);
        return ConvertToCompressedPacket(type, update);
    }
    std::string Damaged(int id) {
        const std::string packet = WithId(recording[Below(recording.size())], id);
        if (Below(4000) == 0) return packet[0] + Bomb(Content(packet));
        switch (Below(8)) {
            case 0:  // another type than its content's
                return char(Below(2) ? Below(66) : Below(256)) + packet.substr(1);
            case 1:
                return AsPart(packet);
            case 2:
            case 3:  // the datagram itself
                return Damage(packet);
            default:  // its content
                return packet[0] + Engine::Deflate(Damage(Content(packet)));
        }
    }
    std::size_t Below(std::size_t end) { return end == 0 ? 0 : random() % end; }

    std::string Content(const std::string& packet) {
        return Engine::Inflate(std::string_view(packet).substr(1), 1 << 24).value_or("");
    }
    /// A small packet that unfolds into a large one.
    std::string Bomb(const std::string& content) {
        const std::string piece = content.substr(0, 1 + Below(8));
        std::string many;
        for (std::size_t i = Below(1 << 19); i > 0; --i) many += piece;
        return Engine::Deflate(many);
    }
    /// Sends a part of the packet, as if it were split. Only few of these parts make a whole.
    std::string AsPart(const std::string& packet) {
        const char count = char(Below(4));
        const std::size_t length = count > 0 ? packet.size() / std::size_t(count) + 1 : 0;
        const std::size_t index = Below(5);
        std::string part{char(PacketType::UdpPart), char(Below(3)), 0, count, char(index)};
        if (index * length < packet.size()) part += packet.substr(index * length, length);
        return Below(8) ? part : Damage(part);
    }
    std::string Damage(std::string bytes) {
        constexpr unsigned char telling[] = {0, 1, 0x7F, 0x80, 0xFF};
        for (std::size_t wounds = 1 + Below(4); wounds > 0; --wounds) {
            const std::size_t at = Below(bytes.size()),
                              length = Below(std::min<std::size_t>(bytes.size() - at, 16) + 1);
            switch (Below(6)) {
                case 0:
                    bytes.resize(at);
                    break;
                case 1:
                    bytes.erase(at, length);
                    break;
                case 2:
                    bytes.insert(at, bytes.substr(at, length));
                    break;
                case 3:
                    if (at < bytes.size()) bytes[at] = char(telling[Below(std::size(telling))]);
                    break;
                default:
                    if (at < bytes.size()) bytes[at] = char(bytes[at] ^ (1 << Below(8)));
            }
        }
        return bytes.empty() ? std::string(1, '\0') : bytes;
    }

    const std::vector<std::string> recording;
    std::mt19937 random;
};

}  // namespace Game

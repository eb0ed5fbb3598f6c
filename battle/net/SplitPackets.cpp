/*
 * Collects the parts of split packets by id until one is complete, and returns it joined in the
 * order of the indices. Parts may arrive in any order. Each call also clears out packets that have
 * waited too long, and the oldest go first when there are too many or they hold too many bytes.
 */
#include "battle/net/SplitPackets.h"

#include "engine/core/Log.h"

namespace Game {

namespace {

constexpr std::size_t HeaderSize = 5;
/// In seconds. If a part is still missing then, the client gets the next snapshot instead, and the id can be used
/// again.
constexpr double Expiry = 5;
constexpr std::size_t MostPackets = 64;
constexpr std::size_t MostBytes = 4 << 20;

}  // namespace

std::optional<std::string> SplitPackets::Add(std::string_view datagram, double now) {
    if (datagram.size() < HeaderSize) {
        Engine::Log::Error("A part of a packet has {} bytes", datagram.size());
        return {};
    }
    const auto byte = [datagram](int i) { return std::uint8_t(datagram[i]); };
    // The low byte comes first: 0x34 and 0x12 give 0x1234.
    const auto id = std::uint16_t(byte(1) | byte(2) << 8);
    const std::size_t count = byte(3), index = byte(4);
    if (index >= count) {
        Engine::Log::Error("Part {} of a packet that has {}", index, count);
        return {};
    }

    std::erase_if(packets, [&](const UdpPart& packet) {
        // The same id with another number of parts belongs to a new packet. The old entry must go,
        // or `index` could lie outside its `parts`.
        return now - packet.firstReceived > Expiry || (packet.id == id && packet.parts.size() != count);
    });
    auto packet = std::ranges::find(packets, id, &UdpPart::id);
    if (packet == packets.end()) {
        packet = packets.insert(packet, {id, now, std::vector<std::optional<std::string>>(count)});
    }
    auto& part = packet->parts[index];
    // A duplicate must not be counted, or the packet would seem complete with a part still empty.
    if (part) return {};
    part = datagram.substr(HeaderSize);
    packet->totalLength += part->size();
    if (++packet->receivedParts == count) {
        std::string whole;
        whole.reserve(packet->totalLength);
        for (const auto& each : packet->parts) whole += *each;
        packets.erase(packet);
        return whole;
    }

    const auto length = [this] {
        std::size_t sum = 0;
        for (const UdpPart& each : packets) sum += each.totalLength;
        return sum;
    };
    while (packets.size() > MostPackets || length() > MostBytes) packets.erase(packets.begin());
    return {};
}

}  // namespace Game

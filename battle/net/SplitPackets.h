// `SplitPackets`: puts together again what the server had to split because it was too long for one datagram.
//
//     if (const auto packet = splitPackets.Add(part, Clock::Now())) Process(*packet);
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Game {

class SplitPackets {
public:
    /// A part as it arrived: type, id in two bytes, number of parts, index, content. Gives the whole packet with the
    /// part that completes it. What can't be one is logged, and the others of its packet stay.
    std::optional<std::string> Add(std::string_view datagram, double now);

private:
    struct UdpPart {
        std::uint16_t id;
        double firstReceived;
        std::vector<std::optional<std::string>> parts;
        std::size_t receivedParts = 0, totalLength = 0;
    };

    std::vector<UdpPart> packets;  // the oldest first
};

}  // namespace Game

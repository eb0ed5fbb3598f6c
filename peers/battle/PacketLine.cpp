/*
 * Puts a server's packets on a UDP socket, and spoils the traffic on request. Both directions go
 * through Carry, which drops, doubles or delays them by faults. Send cuts a long packet first, so
 * its parts are lost or late one by one. isSilent is looked at on arrival, so it also stops what
 * is already under way.
 */
#include "peers/battle/PacketLine.h"

#include "engine/core/Wait.h"
#include "game/protocol/PacketType.h"

namespace Peers {

PacketLine::PacketLine(const Engine::NetAddress& at, Received received) : address(at), received(std::move(received)) {
    Open();
}

void PacketLine::Open() {
    socket = Engine::UdpSocket::Bind(address);
    // Port 0 has become a real one by now; keeping it lets Open take the same port after Close.
    address = socket->GetAddress();
    socket->Start({.received = [this](const Engine::Datagram& datagram) {
        Carry([this, datagram] {
            if (!isSilent) received(datagram);
        });
    }});
}

void PacketLine::Send(const Engine::NetAddress& to, const std::string& packet) {
    if (sent) sent(to, packet);
    const auto send = [this, &to](const std::string& datagram) {
        // Address and datagram are copied, as a late arrival comes after Send has returned.
        Carry([this, to, datagram] {
            if (socket && !isSilent) socket->SendTo(to, datagram);
        });
    };
    if (packet.size() <= longest) return send(packet);
    // Type, number of the packet, number of parts and which one this is, then the part.
    ++latestSplitId;
    // The count goes into one byte, so parts grow when 255 would not do: with longest at 60, 20000
    // bytes make parts of 79 and a count of 254.
    const std::size_t partSize = std::max(longest, packet.size() / 255 + 1), count = (packet.size() - 1) / partSize + 1;
    for (std::size_t i = 0; i < count; ++i) {
        const char head[] = {char(Game::PacketType::UdpPart), char(latestSplitId), char(latestSplitId >> 8),
                             char(count), char(i)};
        send(std::string(head, sizeof(head)) + packet.substr(i * partSize, partSize));
    }
}

void PacketLine::Carry(std::function<void()> arrive) {
    const auto draw = [this] { return std::uniform_real_distribution()(random); };
    // Doubling is drawn only for what isn't lost: with 0.2 and 0.05, 4 % of all packets come
    // twice.
    const int copies = draw() < faults.loss ? 0 : draw() < faults.doubling ? 2 : 1;
    for (int i = 0; i < copies; ++i) {
        // Each copy draws its own delay, so packets can overtake one another.
        const double seconds = faults.delay + draw() * faults.jitter;
        if (seconds > 0) {
            Engine::Forget(CarryLater(seconds, arrive));
        } else {
            arrive();
        }
    }
}

Engine::Task<> PacketLine::CarryLater(double seconds, std::function<void()> arrive) {
    co_await Engine::RealTime(seconds * 1000);
    arrive();
}

}  // namespace Peers

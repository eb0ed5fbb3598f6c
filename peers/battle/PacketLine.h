// `PacketLine`: a server's end of all lines to its clients. It splits what is too long for one datagram, and is as bad
// as somebody wants it to be.
//
//     line.faults = {.delay = 0.05, .jitter = 0.1, .loss = 0.2, .doubling = 0.05};       // in both directions
//     line.longest = 60;                                                                 // nearly all is split
#pragma once

#include <functional>
#include <memory>
#include <random>
#include <string>

#include "engine/core/Task.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/net/Udp.h"

namespace Peers {

class PacketLine : public Engine::Owner {
public:
    using Received = std::function<void(const Engine::Datagram&)>;

    /// Port 0 takes a free one.
    PacketLine(const Engine::NetAddress& at, Received received);
    ~PacketLine() override { EndTasks(); }

    const Engine::NetAddress& GetAddress() const { return address; }
    void Send(const Engine::NetAddress& to, const std::string& packet);
    /// Hears every packet that is sent, whole.
    std::function<void(const Engine::NetAddress& to, const std::string& packet)> sent;

    Engine::SimulatedNetwork::Conditions faults;
    /// Bytes in a datagram.
    std::size_t longest = 1200;
    /// Whether all packets are lost, in both directions.
    bool isSilent = false;
    /// Closes the socket, so that clients who send something learn that nobody listens.
    void Close() { socket.reset(); }
    void Open();
    /// At another free port.
    void OpenElsewhere() {
        address.port = 0;
        Open();
    }

private:
    /// Lets a packet arrive: not at all, once or twice, now or later.
    void Carry(std::function<void()> arrive);
    Engine::Task<> CarryLater(double seconds, std::function<void()> arrive);

    Engine::NetAddress address;
    const Received received;
    std::unique_ptr<Engine::UdpSocket> socket;
    std::mt19937 random;
    std::uint16_t latestSplitId = 0;
};

}  // namespace Peers

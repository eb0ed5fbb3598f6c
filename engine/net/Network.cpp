/*
 * Sends each socket call to a simulated network while one stands, else to the real one. Outgoing
 * calls choose by the peer's address, listening ones only by whether a simulation stands.
 */
#include "engine/net/Network.h"

#include "engine/net/RealNetwork.h"
#include "engine/net/SimulatedNetwork.h"

namespace Engine {

namespace {

Network& Outside() {
    // Made at the first call that needs it.
    static RealNetwork network;
    return network;
}

}  // namespace

Network& Network::To(std::string_view address) {
    SimulatedNetwork* const simulated = SimulatedNetwork::Standing();
    // An address that the simulation doesn't reach goes to the real network, so both can be in use
    // at once.
    return simulated && simulated->Reaches(address) ? *simulated : Outside();
}

Network& Network::Here() {
    SimulatedNetwork* const simulated = SimulatedNetwork::Standing();
    return simulated ? *simulated : Outside();
}

std::unique_ptr<UdpSocket> UdpSocket::Connect(const NetAddress& peer) {
    return Network::To(peer.Text()).ConnectUdp(peer);
}
std::unique_ptr<UdpSocket> UdpSocket::Bind(const NetAddress& at) { return Network::Here().BindUdp(at); }

Task<std::unique_ptr<TcpConnection>> TcpConnection::Connect(const NetAddress& peer, const CancelToken& token) {
    return Network::To(peer.Text()).ConnectTcp(peer, token);
}
std::unique_ptr<TcpListener> TcpListener::Listen(const NetAddress& at, Accepted accepted) {
    return Network::Here().ListenTcp(at, std::move(accepted));
}

}  // namespace Engine

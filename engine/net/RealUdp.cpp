// Datagrams over the real network.
#include <asio/ip/udp.hpp>

#include "engine/net/HandlerGate.h"
#include "engine/net/RealNetwork.h"

namespace Engine {

namespace {

using asio::ip::udp;

/// More than a second's worth of any battle. A main thread that stands still for longer loses the rest.
constexpr int MostWaiting = 1000;

udp::endpoint EndpointOf(const NetAddress& address) {
    std::error_code error;
    const auto host = asio::ip::make_address(address.host, error);
    if (error) throw NetError(NetFailure::Other, address.Text() + " isn't given by digits");
    return {host, address.port};
}

NetAddress AddressOf(const udp::endpoint& endpoint) { return {endpoint.address().to_string(), endpoint.port()}; }

struct UdpEnd : HandlerGate {
    explicit UdpEnd(udp::socket opened) : socket(std::move(opened)), address(AddressOf(socket.local_endpoint())) {}

    // An error doesn't end the receiving, unlike with a stream: a refusal concerns one datagram,
    // and the next may get through. The loop stops when open is false.
    void Receive() {
        socket.async_receive_from(asio::buffer(buffer), from,
                                  [self = Hold(this)](const std::error_code& error, std::size_t size) {
                                      self->Report(error);
                                      if (!error) self->Deliver(size);
                                      if (self->open) self->Receive();
                                  });
    }
    void Deliver(std::size_t size) {
        // Beyond the limit datagrams are dropped before anything is queued for them, so a reader
        // that stands still can't fill the memory.
        if (!handlers.received || CountWaiting() >= MostWaiting) return;
        Run(handlers.thread, [this, datagram = Datagram{{buffer.data(), size}, AddressOf(from)}]() mutable {
            if (open) handlers.received(std::move(datagram));
        });
    }
    void Report(const std::error_code& error) {
        // would_block means that the system had no room for a datagram, which counts as an
        // ordinary loss. After closing, the broken-off receive stays unreported.
        if (!error || error == asio::error::would_block || !open || !handlers.failed) return;
        Run(handlers.thread, [this, why = FailureOf(error)] {
            // Asked again, since the socket may have been closed while this call waited for its
            // thread.
            if (open) handlers.failed(why);
        });
    }
    void Close() {
        std::error_code error;
        socket.close(error);
    }

    udp::socket socket;
    // Must stay below socket, from which it is initialized. Being const, it can be read from other
    // threads.
    const NetAddress address;
    std::atomic<bool> open = true;
    UdpSocket::Handlers handlers;
    udp::endpoint from;
    std::array<char, 65536> buffer;
};

class RealUdp final : public RealSocket<UdpSocket, UdpEnd> {
public:
    using RealSocket::RealSocket;

    // Needs a socket from ConnectUdp. A bound one has no peer, so the system answers EDESTADDRREQ
    // and the failure is Lost.
    void Send(std::string bytes) override {
        IoThread::Post([end = end, bytes = std::move(bytes)] {
            std::error_code error;
            end->socket.send(asio::buffer(bytes), 0, error);
            end->Report(error);
        });
    }
    void SendTo(const NetAddress& peer, std::string bytes) override {
        // EndpointOf runs while the capture is made, so a bad address throws to the caller of
        // SendTo and not on the I/O thread.
        IoThread::Post([end = end, to = EndpointOf(peer), bytes = std::move(bytes)] {
            std::error_code error;
            end->socket.send_to(asio::buffer(bytes), to, 0, error);
            end->Report(error);
        });
    }
    NetAddress GetAddress() const override { return end->address; }
};

template <class Attach>
std::unique_ptr<UdpSocket> Open(const NetAddress& address, Attach attach) {
    const udp::endpoint endpoint = EndpointOf(address);
    try {
        udp::socket socket(IoThread::Context(), endpoint.protocol());
        socket.non_blocking(true);  // datagrams for which the system has no room are lost, as others on the way
        // Has to come before RealUdp is made: UdpEnd reads the local address, which is settled by
        // connecting or binding.
        attach(socket, endpoint);
        return std::make_unique<RealUdp>(std::move(socket));
    } catch (const std::system_error& error) {
        throw ErrorOf(error.code(), address);
    }
}

}  // namespace

std::unique_ptr<UdpSocket> RealNetwork::ConnectUdp(const NetAddress& peer) {
    // Connecting a datagram socket sends nothing. It succeeds even if nobody listens there, and a
    // refusal arrives later through the failed handler.
    return Open(peer, [](udp::socket& socket, const udp::endpoint& to) { socket.connect(to); });
}

std::unique_ptr<UdpSocket> RealNetwork::BindUdp(const NetAddress& at) {
    return Open(at, [](udp::socket& socket, const udp::endpoint& here) { socket.bind(here); });
}

}  // namespace Engine

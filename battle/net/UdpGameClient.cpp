/*
 * Carries packets over a UDP socket whose handlers run on the I/O thread. `Receive` offers each
 * datagram to the processor first and queues only what that leaves to the main thread. The mutex
 * guards `socket` and `isWanted`, which `Send`, `Open` and `Disconnect` share. The number in
 * `connection` tells a failure of the present socket from one of an earlier socket.
 */
#include "battle/net/UdpGameClient.h"

#include <asio/ip/address.hpp>

#include "engine/core/Log.h"

namespace Game {

using Engine::NetFailure;

UdpGameClient::UdpGameClient(Engine::NetAddress server, ImmediateProcessor processor)
    : server(std::move(server)), processor(std::move(processor)) {
    std::error_code error;
    // Only checks that the host is a numeric address, so a name fails here and not at the first
    // attempt to connect.
    asio::ip::make_address(this->server.host, error);
    if (error) throw Engine::NetError(NetFailure::Other, "No battle server can be at " + this->server.Text());
}

UdpGameClient::~UdpGameClient() {
    UdpGameClient::Disconnect();
    gate->Shut();
}

Engine::Task<bool> UdpGameClient::Connect() { return Engine::Task<bool>::Of(Open()); }

bool UdpGameClient::Open() {
    Disconnect();
    std::unique_ptr<Engine::UdpSocket> opened;
    try {
        opened = Engine::UdpSocket::Connect(server);
    } catch (const Engine::NetError& error) {
        if (error.failure != NetFailure::Lost) Engine::Log::Exception(error);
    }
    const std::lock_guard lock(mutex);
    // Set even when opening has failed: a later `Send` then reports a loss instead of dropping the
    // packet silently.
    isWanted = true;
    if (!opened) return false;
    socket = std::move(opened);
    socket->Start({.received = [this](Engine::Datagram datagram) { Receive(std::move(datagram.bytes)); },
                   .failed = [this, number = connection.load()](NetFailure why) { Fail(why, number); },
                   .thread = Engine::HandlerThread::Io});
    return true;
}

void UdpGameClient::Disconnect() {
    std::unique_ptr<Engine::UdpSocket> closed;
    {
        const std::lock_guard lock(mutex);
        closed = std::move(socket);
        isWanted = false;
    }
    closed.reset();  // outside the lock: a datagram that is being processed may send an answer
    ++connection;
}

void UdpGameClient::Send(std::string packet) {
    const std::lock_guard lock(mutex);
    if (socket) {
        socket->Send(std::move(packet));
    } else if (isWanted) {
        Fail(NetFailure::Lost, connection);
    }
}

void UdpGameClient::Receive(std::string packet) {
    if (packet.empty()) return;
    Message message(std::move(packet));
    if (!processor || !processor(message)) pendingMessages.Add(std::move(message));
}

void UdpGameClient::Fail(NetFailure why, int failed) {
    if (why == NetFailure::Other) return Engine::Log::Error("The battle server's socket has failed");
    // The loss is raised on the main thread, possibly after a `Disconnect`. If socket 3 failed and
    // the number is 4 by then, nothing is raised.
    gate->Run(Engine::HandlerThread::Main, [this, failed] {
        if (failed == connection) ConnectionLoss.Raise();  // else there is a newer one already
    });
}

}  // namespace Game

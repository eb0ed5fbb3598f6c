// Datagrams, for a client and for a server.
//
//     socket = UdpSocket::Connect({"10.0.0.5", 7000});
//     socket->Start({.received = [this](Datagram datagram) { ... }, .failed = [this](NetFailure why) { ... }});
//     socket->Send(bytes);                                      // from any thread, and never a failure to the caller
//
// With `.thread = HandlerThread::Io` the handlers run where packets arrive, without waiting for a frame. When a socket
// has been destroyed, none of them runs any more: destroying it waits for one that is at work on that thread, so don't
// do it under a lock that the handler takes.
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/net/HandlerThread.h"
#include "engine/net/NetAddress.h"
#include "engine/net/NetError.h"

namespace Engine {

struct Datagram {
    std::string bytes;
    NetAddress from;
};

class UdpSocket {
public:
    struct Handlers {
        std::function<void(Datagram)> received;
        /// Called when something that was sent came back or can't go out; `Refused` when nobody listens there. The
        /// socket goes on.
        std::function<void(NetFailure)> failed;
        HandlerThread thread = HandlerThread::Main;
    };

    /// A socket to one peer, given by digits. Sends nothing yet. Throws `NetError`: `Lost` when there is no way to it.
    static std::unique_ptr<UdpSocket> Connect(const NetAddress& peer);
    /// A socket that anybody can send to. Port 0 takes a free one.
    static std::unique_ptr<UdpSocket> Bind(const NetAddress& at);

    virtual ~UdpSocket() = default;

    /// Begins to receive. Once for each socket.
    virtual void Start(Handlers handlers) = 0;
    /// Sends to the peer of a connected socket.
    virtual void Send(std::string bytes) = 0;
    virtual void SendTo(const NetAddress& peer, std::string bytes) = 0;
    /// Nothing is received after this, and what is sent goes nowhere.
    virtual void Close() = 0;

    virtual NetAddress GetAddress() const = 0;
};

}  // namespace Engine

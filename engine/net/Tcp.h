// Streams, for a client and for a server.
//
//     connection = co_await TcpConnection::Connect({"chat.example", 50700}, token);     // throws `NetError`
//     connection->Start({.received = [this](std::string_view bytes) { ... }, .ended = [this](NetFailure why) { ... }});
//     connection->Send(bytes);                                                          // all of it, from any thread
//
// Bytes come in order, in pieces of any size: a reader keeps what is incomplete, and checks the lengths that it reads.
// Nothing more is read from the network while `received` runs, on either thread. For the thread and for destroying a
// connection see Udp.h.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Cancel.h"
#include "engine/core/Task.h"
#include "engine/net/HandlerThread.h"
#include "engine/net/NetAddress.h"
#include "engine/net/NetError.h"

namespace Engine {

class TcpConnection {
public:
    struct Handlers {
        std::function<void(std::string_view bytes)> received;
        /// Called once, however the connection ends: `Closed` by the peer, `Canceled` by this side's `Close`.
        std::function<void(NetFailure why)> ended;
        HandlerThread thread = HandlerThread::Main;
    };

    /// Gives up after 20 seconds.
    static Task<std::unique_ptr<TcpConnection>> Connect(const NetAddress& peer, const CancelToken& token = {});

    virtual ~TcpConnection() = default;

    /// Begins to receive. Once for each connection.
    virtual void Start(Handlers handlers) = 0;
    virtual void Send(std::string bytes) = 0;
    /// Closes the connection after sending all that was given to `Send`.
    virtual void Close() = 0;
    virtual bool IsOpen() const = 0;
};

class TcpListener {
public:
    using Accepted = std::function<void(std::unique_ptr<TcpConnection>)>;

    /// Takes connections, on the main thread, for as long as it lives. Port 0 takes a free one. Throws `NetError`.
    static std::unique_ptr<TcpListener> Listen(const NetAddress& at, Accepted accepted);

    virtual ~TcpListener() = default;
    virtual NetAddress GetAddress() const = 0;
};

}  // namespace Engine

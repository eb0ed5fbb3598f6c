// Streams over the real network.
#include <asio/connect.hpp>
#include <asio/ip/tcp.hpp>
#include <asio/steady_timer.hpp>
#include <asio/write.hpp>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/net/HandlerGate.h"
#include "engine/net/PendingTasks.h"
#include "engine/net/RealNetwork.h"

namespace Engine {

namespace {

using asio::ip::tcp;

// One limit for looking up the name and trying its addresses together, since Connecting::Start
// sets the timer before the lookup begins.
constexpr std::chrono::seconds ConnectLimit(20);

// The half of a stream that lives on the I/O thread. The handlers run on the thread they ask for,
// and pending operations hold this object, so that the buffers they point to outlast them.
struct TcpEnd : HandlerGate {
    explicit TcpEnd(tcp::socket connected) : socket(std::move(connected)) {}

    // One read is under way at a time, because buffer is the only place for its bytes. Deliver
    // asks for the next one once the handler is through with them.
    void Receive() {
        socket.async_read_some(asio::buffer(buffer),
                               [self = Hold(this)](const std::error_code& error, std::size_t size) {
                                   error ? self->End(error) : self->Deliver(size);
                               });
    }
    void Deliver(std::size_t size) {
        Run(handlers.thread, [this, size] {
            // Only then comes the next piece: a slow reader slows the sender down, and nothing piles up here.
            const ScopeGuard next([this] { IoThread::Post([self = Hold(this)] { self->Receive(); }); });
            // The handler gets a view into buffer, so it must copy what it wants to keep. A closed
            // stream skips the handler but still reads again: that read fails and brings End.
            if (open && handlers.received) handlers.received({buffer.data(), size});
        });
    }
    // Whoever sets open to false first decides the reason. If the other side hangs up, open is
    // still true here and eof becomes Closed. If this side had closed before, the reason is
    // Canceled, whatever error the read came back with.
    void End(const std::error_code& error) {
        const NetFailure why = open.exchange(false) ? FailureOf(error) : NetFailure::Canceled;
        Close();
        Run(handlers.thread, [this, why] {
            if (handlers.ended) handlers.ended(why);
        });
    }
    // Two writes at once could mix their bytes, so there is one at a time. If "b" and "c" are sent
    // while "a" is on its way, they gather in unsent and go out together as "bc".
    void Write() {
        if (!sending.empty() || unsent.empty()) return;
        // asio::buffer merely points into sending, so that string must stay untouched until the
        // write is done. New bytes go to unsent, which is empty after the swap.
        sending.swap(unsent);
        asio::async_write(socket, asio::buffer(sending),
                          [self = Hold(this)](const std::error_code& error, std::size_t) {
                              self->sending.clear();
                              if (error) self->unsent.clear();  // the reader learns of it, too
                              self->Write();
                              // Write comes first. If it has found more to send, sending is full
                              // again and Close leaves the socket open; after the last piece
                              // sending is empty and the socket goes.
                              if (!self->open) self->Close();
                          });
    }
    /// Wakes the reader; the socket itself goes when all is sent.
    void Close() {
        std::error_code error;
        if (sending.empty()) {
            socket.close(error);
        } else {
            // Closing here would break off the write in progress. Its handler calls Close once
            // more.
            socket.shutdown(tcp::socket::shutdown_receive, error);
        }
    }

    tcp::socket socket;
    // Atomic because Send and IsOpen read it on the caller's thread while End changes it on the
    // I/O thread.
    std::atomic<bool> open = true;
    TcpConnection::Handlers handlers;
    std::string sending, unsent;
    std::array<char, 65536> buffer;
};

class RealTcp final : public RealSocket<TcpConnection, TcpEnd> {
public:
    using RealSocket::RealSocket;

    void Send(std::string bytes) override {
        if (!end->open) return;
        IoThread::Post([end = end, bytes = std::move(bytes)] {
            end->unsent += bytes;
            end->Write();
        });
    }
    bool IsOpen() const override { return end->open; }
};

// Without no_delay the system may hold back small pieces to join them with later ones. A refusal
// of that option is ignored, since the stream works without it.
std::unique_ptr<TcpConnection> MakeConnection(tcp::socket socket) {
    std::error_code ignored;
    socket.set_option(tcp::no_delay(true), ignored);
    NoticeLoss(socket.native_handle());
    return std::make_unique<RealTcp>(std::move(socket));
}

// The I/O thread doesn't touch these tasks itself: Finish and Fail go through Loop::Post.
PendingTasks<std::unique_ptr<TcpConnection>> connections;
void EndConnecting() { connections.Clear(); }
ENGINE_PHASE(Phase::Teardown, EndConnecting);

/// A connection that is being made.
struct Connecting : std::enable_shared_from_this<Connecting> {
    // Lookup and connecting follow one another, and their handlers share ownership of this object.
    // Whichever step fails calls Fail and starts nothing further, so the task gets one result.
    void Start(std::uint64_t id, const NetAddress& peer) {
        timer.expires_after(ConnectLimit);
        timer.async_wait([self = shared_from_this()](const std::error_code& error) {
            if (!error) self->Stop(asio::error::timed_out);
        });
        resolver.async_resolve(
            peer.host, std::to_string(peer.port),
            [self = shared_from_this(), id, peer](const std::error_code& error,
                                                  const tcp::resolver::results_type& found) {
                if (error || self->stopped) return self->Fail(id, peer, error);
                asio::async_connect(
                    self->socket, found, [self, id, peer](const std::error_code& error, const tcp::endpoint&) {
                        // stopped counts even without an error: the success may have been waiting
                        // in the queue already when Stop came.
                        if (error || self->stopped) return self->Fail(id, peer, error);
                        self->timer.cancel();
                        Loop::Post([id, connection = MakeConnection(std::move(self->socket))]() mutable {
                            connections.Finish(id, std::move(connection));
                        });
                    });
            });
    }
    // Keeps the reason, because the operations broken off here report just that they were aborted.
    // After the time limit stopped holds timed_out, Fail prefers it, and the task fails with
    // TimedOut instead of Canceled.
    void Stop(const std::error_code& why) {
        stopped = why;
        std::error_code ignored;
        resolver.cancel();
        socket.close(ignored);
        timer.cancel();
    }
    void Fail(std::uint64_t id, const NetAddress& peer, const std::error_code& error) {
        timer.cancel();
        Loop::Post([id, failure = ErrorOf(stopped ? stopped : error, peer)] { connections.Fail(id, failure); });
    }

    tcp::resolver resolver{IoThread::Context()};
    tcp::socket socket{IoThread::Context()};
    asio::steady_timer timer{IoThread::Context()};
    std::error_code stopped;
};

struct AcceptingEnd : HandlerGate {
    AcceptingEnd(tcp::acceptor listening, TcpListener::Accepted accepted)
        : acceptor(std::move(listening)), accepted(std::move(accepted)) {
        // Asked from the acceptor because the system picks the port when 0 was given. A failure
        // throws, and ListenTcp turns it into a NetError.
        const tcp::endpoint here = acceptor.local_endpoint();
        address = {here.address().to_string(), here.port()};
    }
    void Accept() {
        acceptor.async_accept([self = Hold(this)](const std::error_code& error, tcp::socket socket) {
            if (!self->acceptor.is_open()) return;
            // A client that gave up before it was accepted doesn't matter to the others. Any other
            // error ends the accepting for good.
            if (error && error != asio::error::connection_aborted) {
                return Log::Error("{} takes no more connections: {}", self->address.Text(), error.message());
            }
            if (!error) self->Deliver(MakeConnection(std::move(socket)));
            self->Accept();
        });
    }
    void Deliver(std::unique_ptr<TcpConnection> connection) {
        Run(HandlerThread::Main,
            [this, connection = std::move(connection)]() mutable { accepted(std::move(connection)); });
    }

    tcp::acceptor acceptor;
    NetAddress address;
    TcpListener::Accepted accepted;
};

class RealListener final : public TcpListener {
public:
    RealListener(tcp::acceptor acceptor, Accepted accepted)
        : end(std::make_shared<AcceptingEnd>(std::move(acceptor), std::move(accepted))) {
        IoThread::Post([end = end] { end->Accept(); });
    }
    ~RealListener() override {
        // Shut takes effect on this thread at once. The acceptor is in use on the I/O thread, so
        // its closing is posted there, and the posted call keeps the end alive until then.
        end->Shut();
        IoThread::Post([end = end] {
            std::error_code error;
            end->acceptor.close(error);
        });
    }
    NetAddress GetAddress() const override { return end->address; }

private:
    std::shared_ptr<AcceptingEnd> end;
};

}  // namespace

Task<std::unique_ptr<TcpConnection>> RealNetwork::ConnectTcp(const NetAddress& peer, const CancelToken& token) {
    if (token.IsCanceled()) return FailedTask<std::unique_ptr<TcpConnection>>(canceledError);
    const auto connecting = std::make_shared<Connecting>();
    auto [id, task] = connections.Add(token, [connecting](std::uint64_t) {
        IoThread::Post([connecting] { connecting->Stop(asio::error::operation_aborted); });
    });
    IoThread::Post([connecting, id, peer] { connecting->Start(id, peer); });
    return task;
}

std::unique_ptr<TcpListener> RealNetwork::ListenTcp(const NetAddress& at, TcpListener::Accepted accepted) {
    try {
        // Takes digits, not names: make_address throws for "localhost", and the caller gets a
        // NetError as for a port that is taken.
        const tcp::endpoint here(asio::ip::make_address(at.host), at.port);
        return std::make_unique<RealListener>(tcp::acceptor(IoThread::Context(), here), std::move(accepted));
    } catch (const std::system_error& error) {
        throw ErrorOf(error.code(), at);
    }
}

}  // namespace Engine

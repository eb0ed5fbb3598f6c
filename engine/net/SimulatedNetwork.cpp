/*
 * Plays HTTP, UDP and TCP inside the process, with delay, jitter, loss, doubling and changes of
 * network. What is sent becomes a call that At files under its time of arrival, and Deliver makes
 * the calls that are due, once in its phase of the loop. Receivers are looked up by the text of
 * their address on arrival, not on sending, so what happens in between counts. The calls capture
 * the network as a plain pointer and must not run after its end. The counter changes tells
 * connections of the present network from those of earlier ones: whatever noted an older value is
 * cut off.
 */
#include "engine/net/SimulatedNetwork.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Loop.h"

namespace Engine {

namespace {

void DeliverSimulated() {
    if (SimulatedNetwork* const network = SimulatedNetwork::Standing()) network->Deliver();
}
ENGINE_PHASE(Phase::Deliver, DeliverSimulated);

// An entry whose owner is gone counts as missing. So a closed socket frees its address although
// nobody removes its entry.
template <class Map>
auto FindIn(const Map& map, const std::string& address) {
    const auto found = map.find(address);
    return found == map.end() ? nullptr : found->second.lock();
}

}  // namespace

// ---- Time and chance ----

SimulatedNetwork::SimulatedNetwork(std::uint32_t seed) : random(seed) {
    if (standing) throw std::logic_error("There is a simulated network already");
    standing = this;
}

SimulatedNetwork::~SimulatedNetwork() {
    SetDying();  // messages on their way still hold sockets
    EndTasks();
    standing = nullptr;
}

// Calls with equal times have to stay in the order in which they were filed: streams rely on it.
void SimulatedNetwork::At(double time, UniqueFunction<void()> call) { coming.emplace(time, std::move(call)); }

void SimulatedNetwork::Deliver() {
    std::vector<UniqueFunction<void()>> due;  // what these calls send arrives in a later frame
    // Half a microsecond of tolerance for rounding: in a frame at 1.0 a call due at 1.0000003
    // still runs, instead of waiting for the next frame.
    const double now = Clock::Real() + 5e-7;
    while (!coming.empty() && coming.begin()->first <= now) {
        due.push_back(std::move(coming.extract(coming.begin()).mapped()));
    }
    // A call may destroy the network. The remaining ones point to it, so they are dropped then.
    const Ref<SimulatedNetwork> self = this;
    for (auto& call : due) {
        if (self) Loop::Call("the simulated network", call);
    }
}

// With a delay of 0.1 and a jitter of 0.05 something arrives 0.1 to 0.15 seconds from now. The
// jitter is drawn anew for each call, so a later datagram can overtake an earlier one.
double SimulatedNetwork::Arrival() {
    const double extra = conditions.jitter > 0 ? std::uniform_real_distribution(0.0, conditions.jitter)(random) : 0;
    return Clock::Real() + conditions.delay + extra;
}

// The number drawn is below 1, so a likelihood of 1 always hits. For 0 nothing is drawn, and the
// random sequence stays where it was.
bool SimulatedNetwork::Draw(double likelihood) {
    return likelihood > 0 && std::uniform_real_distribution(0.0, 1.0)(random) < likelihood;
}

// While isOpen is false, this claims every address, even one where nobody listens. Otherwise an
// entry suffices, though its owner may be gone.
bool SimulatedNetwork::Reaches(std::string_view address) const {
    return !isOpen || servers.contains(address) || sockets.contains(address) || listeners.contains(address);
}

NetAddress SimulatedNetwork::FreeAddress(std::string host) { return {std::move(host), ++lastPort}; }

// ---- HTTP ----

Task<HttpResponse> SimulatedNetwork::Send(HttpTransfer transfer, const CancelToken& token) {
    // Canceling doesn't withdraw the calls already filed, nor does an answer withdraw the timeouts
    // below. They come later with an id that is settled, and requests has to ignore them.
    auto [id, task] = requests.Add(token, [](std::uint64_t) {});
    const auto fail = [this, id](NetFailure why) {
        return [this, id, why] { requests.Fail(id, NetError(why, "Simulated: " + TextOf(why))); };
    };
    if (!connected) {
        // Goes through At, so that the failure comes with a Deliver and not before the caller
        // holds the task.
        At(Clock::Real(), fail(NetFailure::Lost));
        return task;
    }
    if (transfer.timeout > 0) At(Clock::Real() + transfer.timeout, fail(NetFailure::TimedOut));
    At(Clock::Real() + HttpTransfer::Silent, fail(NetFailure::TimedOut));
    Ask(id, std::move(transfer));
    return task;
}

/// Sends a request for the first time, or once more.
void SimulatedNetwork::Ask(std::uint64_t id, HttpTransfer transfer) {
    // kept notes for an address the value of changes at its last answer. If that was 3 and
    // ChangeNetwork has made it 4, the request goes out on a dead connection.
    const auto line = kept.find(transfer.call.address);
    if (line != kept.end() && line->second != changes) return AskInVain(id, std::move(transfer));
    At(Arrival(), [this, id, transfer = std::move(transfer)]() mutable {
        if (HttpServer server = FindIn(servers, transfer.call.address)) {
            Forget(Answer(id, std::move(transfer), std::move(server)));
        } else {
            // A second Arrival, since the refusal has to travel back as well.
            At(Arrival(), [this, id] { requests.Fail(id, NetError(NetFailure::Refused, "Simulated: Refused")); });
        }
    });
}

/// Nobody hears what goes out on a connection of the network before.
void SimulatedNetwork::AskInVain(std::uint64_t id, HttpTransfer transfer) {
    At(Clock::Real() + HttpTransfer::Doubtful, [this, id, transfer = std::move(transfer)]() mutable {
        // One silent connection puts all of them in doubt. With kept empty, Ask takes a new
        // connection instead of coming back here.
        kept.clear();
        // A request that may be sent just once isn't repeated, as the server may have acted on it
        // already; it runs into its timeout. Has leaves out requests that were settled during the
        // wait.
        if (!transfer.isSentOnce && requests.Has(id)) Ask(id, std::move(transfer));
    });
}

Task<void> SimulatedNetwork::Answer(std::uint64_t id, HttpTransfer transfer, HttpServer server) {
    const auto fail = [this, id](const NetError& error) {
        At(Arrival(), [this, id, error] { requests.Fail(id, error); });
    };
    const std::string address = transfer.call.address;
    // Noted before the server is asked, because other requests may change kept, and ChangeNetwork
    // the counter, while this one waits for its answer.
    const bool wasUsed = kept.contains(address);
    const int before = changes;
    HttpResponse response;
    try {
        Task<HttpResponse> answer = (*server)(transfer.call);
        server.reset();  // it may be taken away before it has answered
        response = co_await std::move(answer);
        // The answer went to a network that is no longer there. On a kept connection the client
        // comes to doubt it and asks again; on a new one it hears nothing until the timeout.
        if (changes != before) {
            if (wasUsed) AskInVain(id, std::move(transfer));
            co_return;
        }
        kept[address] = changes;
    } catch (const NetError& error) {
        // A server plays the closing of a connection by throwing Closed. On a kept connection that
        // may merely mean it had grown old, so the request is repeated. Its entry is erased first,
        // so that the repetition counts as a new connection, where another Closed fails as Lost.
        if (error.failure != NetFailure::Closed) co_return fail(error);
        kept.erase(address);
        if (!wasUsed || transfer.isSentOnce) co_return fail({NetFailure::Lost, error.what()});
        co_return Ask(id, std::move(transfer));
    } catch (const std::exception& error) {
        // Any other exception is a fault within the server, which a client sees as status 500 and
        // not as a failure of the network.
        Loop::LogError("a simulated server");
        response = {500, error.what()};
    }
    try {
        HttpBodySink sink(transfer);
        sink.Take(response.status, response.body);
        response.body = sink.Finish(response.status).body;
    } catch (const NetError& error) {
        co_return fail(error);
    } catch (const std::exception& error) {  // the disk refuses, which is none of the server's business
        co_return fail(NetError(NetFailure::Other, error.what()));
    }
    At(Arrival(), [this, id, response = std::move(response)]() mutable { requests.Finish(id, std::move(response)); });
}

// ---- UDP ----

struct SimulatedNetwork::UdpEnd {
    /// A client's socket belongs to the network in which it was opened.
    bool IsIn(int network) const { return !peer || openedIn == network; }

    NetAddress address;
    std::optional<NetAddress> peer;
    // The value of changes at the opening. After ChangeNetwork a socket with a peer neither sends
    // nor receives, while a bound one goes on.
    int openedIn;
    UdpSocket::Handlers handlers;
};

class SimulatedNetwork::Udp final : public UdpSocket {
public:
    // Reads this->end because the parameter of that name has been moved from by then. The copy of
    // the address lets GetAddress work after Close.
    Udp(SimulatedNetwork* network, std::shared_ptr<UdpEnd> end)
        : network(network), end(std::move(end)), address(this->end->address) {}

    void Start(Handlers handlers) override {
        if (end) end->handlers = std::move(handlers);
    }
    void Send(std::string bytes) override {
        if (end && end->peer) SendTo(*end->peer, std::move(bytes));
    }
    void SendTo(const NetAddress& peer, std::string bytes) override {
        if (end && network) network->Carry(end, peer, std::move(bytes));
    }
    void Close() override { end.reset(); }
    NetAddress GetAddress() const override { return address; }

private:
    Ref<SimulatedNetwork> network;
    std::shared_ptr<UdpEnd> end;
    NetAddress address;
};

std::unique_ptr<UdpSocket> SimulatedNetwork::OpenUdp(const NetAddress& at, std::optional<NetAddress> peer) {
    if (FindIn(sockets, at.Text())) throw NetError(NetFailure::Other, at.Text() + " is taken");
    const auto end = std::make_shared<UdpEnd>(at, std::move(peer), changes);
    sockets[at.Text()] = end;
    return std::make_unique<Udp>(this, end);
}

std::unique_ptr<UdpSocket> SimulatedNetwork::ConnectUdp(const NetAddress& peer) {
    if (!connected) throw NetError(NetFailure::Lost, "Simulated: Lost");
    return OpenUdp(FreeAddress("127.0.0.1"), peer);
}

std::unique_ptr<UdpSocket> SimulatedNetwork::BindUdp(const NetAddress& at) {
    return OpenUdp(at.port == 0 ? FreeAddress(at.host) : at, {});
}

void SimulatedNetwork::Carry(const std::shared_ptr<UdpEnd>& from, const NetAddress& to, std::string bytes) {
    if (!connected) return Report(from, NetFailure::Lost);
    // Silent on purpose: a sender isn't told of datagrams that get lost on the way.
    if (!from->IsIn(changes) || Draw(conditions.loss)) return;
    // Both copies of a doubled datagram draw their own Arrival, so they can come apart and in
    // either order.
    for (int copies = Draw(conditions.doubling) ? 2 : 1; copies > 0; --copies) {
        At(Arrival(), [this, sender = std::weak_ptr(from), datagram = Datagram{bytes, from->address}, to]() mutable {
            if (!connected) return;
            const auto end = FindIn(sockets, to.Text());
            if (!end) {
                Report(sender, NetFailure::Refused);
            } else if (end->handlers.received && end->IsIn(changes) && (!end->peer || *end->peer == datagram.from)) {
                end->handlers.received(std::move(datagram));
            }
        });
    }
}

// The report takes its time to travel, too, and a socket closed meanwhile doesn't hear it.
void SimulatedNetwork::Report(const std::weak_ptr<UdpEnd>& to, NetFailure why) {
    At(Arrival(), [to, why] {
        if (const auto end = to.lock(); end && end->handlers.failed) end->handlers.failed(why);
    });
}

// ---- TCP ----

struct SimulatedNetwork::TcpEnd {
    // Until Start has taken effect there is no handler to call, so the bytes gather in early.
    void Receive(std::string_view bytes) {
        if (!open) return;
        if (!started) {
            early += bytes;
        } else if (handlers.received) {
            handlers.received(bytes);
        }
    }
    // The first reason stays, and ended is called once at most. If the stream ends before it has
    // started, the reason waits in end until the call filed by Start passes it on.
    void End(NetFailure why) {
        open = false;
        if (!end) end = why;
        if (started && !std::exchange(told, true) && handlers.ended) handlers.ended(*end);
    }

    std::weak_ptr<TcpEnd> peer;
    TcpConnection::Handlers handlers;
    bool open = true, started = false, told = false;
    std::optional<NetFailure> end;
    std::string early;
    double lastArrival = 0;  // of what this end has sent
};

class SimulatedNetwork::Tcp final : public TcpConnection {
public:
    Tcp(SimulatedNetwork* network, std::shared_ptr<TcpEnd> end) : network(network), end(std::move(end)) {}
    ~Tcp() override {
        Close();
        // Close has just filed a call that keeps the end alive. Without this it would call ended
        // after the owner is gone.
        end->told = true;
    }

    void Start(Handlers handlers) override {
        end->handlers = std::move(handlers);
        if (!network) return;
        // Filed instead of done at once, so that no handler runs within Start. The weak pointer
        // lets the call lapse if the stream is dropped first.
        network->At(Clock::Real(), [end = std::weak_ptr(end)] {
            const auto self = end.lock();
            if (!self) return;
            self->started = true;
            if (!self->early.empty()) self->Receive(std::exchange(self->early, {}));
            if (self->end) self->End(*self->end);
        });
    }
    void Send(std::string bytes) override {
        if (end->open) ToPeer([bytes = std::move(bytes)](TcpEnd& peer) { peer.Receive(bytes); });
    }
    void Close() override {
        // Closing twice, or after the stream has ended, does nothing. The other side hears Closed
        // after all that was sent before, and the reader on this side hears Canceled with a coming
        // Deliver.
        if (!std::exchange(end->open, false) || !network) return;
        ToPeer([](TcpEnd& peer) { peer.End(NetFailure::Closed); });
        network->At(Clock::Real(), [end = end] { end->End(NetFailure::Canceled); });
    }
    bool IsOpen() const override { return end->open; }

private:
    template <class F>
    void ToPeer(F call) {
        if (!network) return;
        // If the first piece arrives at 1.3 and the second draws 1.2, the second is put at 1.3 as
        // well and comes after the first by the order of filing.
        end->lastArrival = std::max(end->lastArrival, network->Arrival());  // nothing overtakes in a stream
        network->At(end->lastArrival, [peer = end->peer, call = std::move(call)] {
            if (const auto reached = peer.lock()) call(*reached);
        });
    }

    Ref<SimulatedNetwork> network;
    std::shared_ptr<TcpEnd> end;
};

class SimulatedNetwork::Listener final : public TcpListener, public Owner {
public:
    Listener(SimulatedNetwork* network, NetAddress address, Accepted accepted)
        : accepted(std::move(accepted)), network(network), address(std::move(address)) {}
    ~Listener() override {
        if (network) network->listeners.erase(address.Text());
    }
    NetAddress GetAddress() const override { return address; }

    const Accepted accepted;

private:
    Ref<SimulatedNetwork> network;
    NetAddress address;
};

Task<std::unique_ptr<TcpConnection>> SimulatedNetwork::ConnectTcp(const NetAddress& peer, const CancelToken& token) {
    if (token.IsCanceled()) return FailedTask<std::unique_ptr<TcpConnection>>(canceledError);
    auto [id, task] = connecting.Add(token, [](std::uint64_t) {});
    At(Arrival(), [this, id, peer] {
        const auto listener = listeners.find(peer.Text());
        if (!connected || listener == listeners.end()) {
            const NetFailure why = connected ? NetFailure::Refused : NetFailure::Lost;
            return At(Arrival(), [this, id, why] { connecting.Fail(id, NetError(why, "Simulated: " + TextOf(why))); });
        }
        const auto here = std::make_shared<TcpEnd>(), there = std::make_shared<TcpEnd>();
        here->peer = there;
        there->peer = here;
        // Streams whose owners are gone are cleared out here, so the list doesn't grow with every
        // connection ever made.
        std::erase_if(streams, [](const auto& stream) { return stream.expired(); });
        streams.insert(streams.end(), {here, there});
        // The server may send from within accepted, before the client has its connection. If the
        // client gets it at 2.1, nothing from the server arrives earlier, and Finish is filed
        // first for that same time.
        there->lastArrival = Arrival();
        At(there->lastArrival, [this, id, client = std::make_unique<Tcp>(this, here)]() mutable {
            connecting.Finish(id, std::move(client));
        });
        listener->second->accepted(std::make_unique<Tcp>(this, there));
    });
    return task;
}

std::unique_ptr<TcpListener> SimulatedNetwork::ListenTcp(const NetAddress& at, TcpListener::Accepted accepted) {
    const NetAddress address = at.port == 0 ? FreeAddress(at.host) : at;
    if (listeners.contains(address.Text())) throw NetError(NetFailure::Other, address.Text() + " is taken");
    auto listener = std::make_unique<Listener>(this, address, std::move(accepted));
    // A plain pointer, which ~Listener takes out again.
    listeners[address.Text()] = listener.get();
    return listener;
}

// Requests and connections being made fail at once, streams with a coming Deliver, and datagrams
// on their way are dropped when they arrive. Switching on again revives none of them.
void SimulatedNetwork::SetConnected(bool on) {
    connected = on;
    if (on) return;
    const NetError lost(NetFailure::Lost, "Simulated: Lost");
    requests.FailAll(lost);
    connecting.FailAll(lost);
    EndStreams(0);
}

void SimulatedNetwork::ChangeNetwork() {
    ++changes;
    for (const auto& stream : streams) {
        // Bytes on their way hold their own pointer to the peer and still arrive. What is sent
        // from now on reaches nobody, and the sender isn't told.
        if (const auto end = stream.lock()) end->peer.reset();
    }
    EndStreams(10);  // so long a real one waits for the other side
}

void SimulatedNetwork::EndStreams(double after) {
    // Takes the list away, so a stream is put down for its end once. Those waiting out the 10
    // seconds of ChangeNetwork don't end sooner through a later SetConnected(false).
    for (const auto& stream : std::exchange(streams, {})) {
        At(Clock::Real() + after, [stream] {
            if (const auto end = stream.lock()) end->End(NetFailure::Lost);
        });
    }
}

}  // namespace Engine

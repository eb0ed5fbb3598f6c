// A network inside the program, for tests: clients and servers stand in one process, on the clock that tests step.
//
//     SimulatedNetwork network;                                     // while it stands, nothing reaches the real one
//     const HttpServer backEnd = network.Serve("http://back.end", [](const HttpCall& call) {
//         return HttpResponse{200, call.path};
//     });
//     const auto battle = UdpSocket::Bind({"10.0.0.1", 7000});      // servers and clients are the ordinary ones
//     network.conditions = {.delay = 0.05, .jitter = 0.03, .loss = 0.1};
//     app.Run(10);
//
// An address where nobody listens refuses. Times are real time as `Clock` tells it; whatever is sent arrives in a later
// frame. The same seed gives the same run. Sockets are for the main thread here.
//
// Connections have the habits of real ones. HTTP uses them again: a request that gets no answer there goes out a second
// time, unless it mustn't. And after a change of networks the old ones are silent.
#pragma once

#include <functional>
#include <map>
#include <random>
#include <string>
#include <type_traits>

#include "engine/core/Ref.h"
#include "engine/core/UniqueFunction.h"
#include "engine/net/Network.h"
#include "engine/net/PendingTasks.h"

namespace Engine {

/// Answers a request as a server. A `NetError` that it throws is what the client sees, `Closed` a connection that ended
/// without an answer; when the server stays silent the request times out.
using HttpHandler = std::function<Task<HttpResponse>(HttpCall)>;
/// A server stands for as long as somebody holds it.
using HttpServer = std::shared_ptr<const HttpHandler>;

class SimulatedNetwork final : public Network, public Owner {
public:
    struct Conditions {
        /// Seconds from one end to the other.
        double delay = 0;
        /// The most that is added to the delay, drawn anew each time: datagrams overtake each other, streams don't.
        double jitter = 0;
        /// How likely it is for a datagram to get lost, and to arrive twice.
        double loss = 0, doubling = 0;
    };

    explicit SimulatedNetwork(std::uint32_t seed = 1);
    ~SimulatedNetwork() override;
    static SimulatedNetwork* Standing() { return standing; }

    Conditions conditions;
    /// Whether requests to addresses where nobody here listens go out to the real network.
    bool isOpen = false;

    /// Without a connection all fails as `Lost`, and what was under way breaks off.
    void SetConnected(bool on);
    /// The device leaves one network for another: on what is open, nobody answers any more.
    void ChangeNetwork();

    /// The handler answers at once, or with a task.
    template <class F>
    [[nodiscard]] HttpServer Serve(const std::string& address, F handler) {
        if constexpr (std::is_same_v<std::invoke_result_t<F&, HttpCall>, HttpResponse>) {
            return Serve(address, [handler = std::move(handler)](HttpCall call) mutable {
                return Task<HttpResponse>::Of(handler(std::move(call)));
            });
        } else {
            auto server = std::make_shared<const HttpHandler>(std::move(handler));
            servers[address] = server;
            return server;
        }
    }

    bool Reaches(std::string_view address) const;
    /// Delivers all that is due. The frame loop calls this.
    void Deliver();

    Task<HttpResponse> Send(HttpTransfer transfer, const CancelToken& token) override;
    std::unique_ptr<UdpSocket> ConnectUdp(const NetAddress& peer) override;
    std::unique_ptr<UdpSocket> BindUdp(const NetAddress& at) override;
    Task<std::unique_ptr<TcpConnection>> ConnectTcp(const NetAddress& peer, const CancelToken& token) override;
    std::unique_ptr<TcpListener> ListenTcp(const NetAddress& at, TcpListener::Accepted accepted) override;

private:
    class Udp;
    class Tcp;
    class Listener;
    struct UdpEnd;
    struct TcpEnd;

    /// Makes the call at that time, in the next frame at the earliest.
    void At(double time, UniqueFunction<void()> call);
    /// The time at which something sent now arrives.
    double Arrival();
    bool Draw(double likelihood);
    void Carry(const std::shared_ptr<UdpEnd>& from, const NetAddress& to, std::string bytes);
    void Report(const std::weak_ptr<UdpEnd>& to, NetFailure why);
    std::unique_ptr<UdpSocket> OpenUdp(const NetAddress& at, std::optional<NetAddress> peer);
    NetAddress FreeAddress(std::string host);
    void Ask(std::uint64_t id, HttpTransfer transfer);
    void AskInVain(std::uint64_t id, HttpTransfer transfer);
    void EndStreams(double after);
    Task<void> Answer(std::uint64_t id, HttpTransfer transfer, HttpServer server);

    inline static SimulatedNetwork* standing = nullptr;
    std::mt19937 random;
    bool connected = true;
    int changes = 0;
    /// The connections that wait for the next request, by server: after how many changes of the network each was made.
    std::map<std::string, int> kept;
    std::uint16_t lastPort = 49151;
    std::multimap<double, UniqueFunction<void()>> coming;
    std::map<std::string, std::weak_ptr<const HttpHandler>, std::less<>> servers;
    std::map<std::string, std::weak_ptr<UdpEnd>, std::less<>> sockets;
    std::map<std::string, Ref<Listener>, std::less<>> listeners;
    std::vector<std::weak_ptr<TcpEnd>> streams;
    PendingTasks<HttpResponse> requests;
    PendingTasks<std::unique_ptr<TcpConnection>> connecting;
};

}  // namespace Engine

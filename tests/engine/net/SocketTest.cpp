// Sockets behave the same on the real network, in real time, and on a simulated one.
#include <gmock/gmock.h>

#include <thread>

#include "engine/core/App.h"
#include "engine/net/Http.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/net/Tcp.h"
#include "engine/net/Udp.h"

namespace Engine {
namespace {

// Runs each test twice, with true for the system's sockets and false for a simulated network.
struct SocketTest : testing::TestWithParam<bool> {
    // Gives up after 5 seconds, and the checks that follow then show what is missing.
    void Until(const std::function<bool()>& condition) { app.RunUntil(condition, 5); }
    const bool isReal = GetParam();
    App app{{.realTime = isReal, .frameLength = 0.002}};
    // With no simulated network the sockets use the system's. It comes after isReal, on which it
    // depends.
    std::optional<SimulatedNetwork> network = isReal ? std::nullopt : std::optional<SimulatedNetwork>(std::in_place);
};
INSTANTIATE_TEST_SUITE_P(, SocketTest, testing::Bool(),
                         [](const auto& test) { return test.param ? "Real" : "Simulated"; });

TEST_P(SocketTest, DatagramsGoBothWaysAndAMissingServerIsNoticed) {
    auto server = UdpSocket::Bind({"127.0.0.1", 0});
    server->Start({.received = [&](Datagram datagram) { server->SendTo(datagram.from, datagram.bytes + "!"); }});

    auto client = UdpSocket::Connect(server->GetAddress());
    // Atomic because the handlers may run on another thread. The plain thread id is written before
    // the count goes up and read after the count was seen, which keeps the two threads apart.
    std::atomic<int> answers = 0, refusals = 0;
    std::thread::id thread;
    client->Start({.received =
                       [&](Datagram datagram) {
                           EXPECT_EQ(datagram.bytes, "hello!");
                           thread = std::this_thread::get_id();
                           ++answers;
                       },
                   .failed =
                       [&](NetFailure why) {
                           EXPECT_EQ(why, NetFailure::Refused);
                           ++refusals;
                       },
                   .thread = HandlerThread::Io});
    client->Send("hello");
    Until([&] { return answers == 1; });
    // With HandlerThread::Io the handler leaves this thread on the real network, but not on the
    // simulated one.
    EXPECT_EQ(thread != std::this_thread::get_id(), isReal);
    EXPECT_EQ(refusals, 0);

    server.reset();
    // A datagram is sent without knowing whether anybody listens, and the refusal comes back
    // later, so this sends again until one is noticed.
    Until([&] {
        client->Send("hello");
        return refusals > 0;
    });
    client->Close();
    // Sending on a closed socket must do nothing, not even fail.
    client->Send("nobody hears this");
}

TEST_P(SocketTest, StreamsArriveWholeAndEndOnce) {
    std::vector<std::unique_ptr<TcpConnection>> clients;
    std::string received, ends;
    auto server = TcpListener::Listen({"127.0.0.1", 0}, [&](std::unique_ptr<TcpConnection> client) {
        // The handlers keep this reference, which stays valid as the vector grows, since the
        // connection is on the heap.
        auto& connection = *clients.emplace_back(std::move(client));
        connection.Start({.received = [&](std::string_view bytes) { connection.Send(std::string(bytes)); },
                          .ended = [&](NetFailure why) { ends += "server " + TextOf(why) + " "; }});
    });

    const std::string large(3'000'000, 'x');  // more than any buffer takes at once
    auto connection = app.Await(TcpConnection::Connect(server->GetAddress()));
    connection->Start({.received = [&](std::string_view bytes) { received += bytes; },
                       .ended = [&](NetFailure why) { ends += "client " + TextOf(why) + " "; }});
    connection->Send(large);
    connection->Send("end");
    Until([&] { return received.size() >= large.size() + 3; });
    // Compared as a bool, so that a failure doesn't print three million characters.
    EXPECT_TRUE(received == large + "end");

    connection->Send(large);
    connection->Close();  // sent bytes still arrive, and this side receives no more
    EXPECT_FALSE(connection->IsOpen());
    // The closing side is told Canceled; for the server just the fact of an end counts, not its
    // reason.
    Until([&] { return ends.find("client Canceled ") != ends.npos && ends.find("server ") != ends.npos; });
    // The echo of the second large text must not reach the closed side.
    EXPECT_EQ(received.size(), large.size() + 3);

    connection = app.Await(TcpConnection::Connect(server->GetAddress()));
    // Cleared after the old connection was replaced, so nothing of its end is left in the text.
    ends.clear();
    connection->Start({.ended = [&](NetFailure why) {
        ends += TextOf(why);
        // A handler may destroy the very connection that is calling it.
        connection.reset();
    }});
    // The first client is still in the vector, so the new one makes two.
    Until([&] { return clients.size() == 2; });
    clients.back()->Send("bye");
    // Destroying the server's end is an orderly close, and the other side hears Closed, not Lost.
    clients.pop_back();
    Until([&] { return !connection; });
    EXPECT_EQ(ends, "Closed");

    // Read before the listener goes, as its port was chosen by the system.
    const NetAddress gone = server->GetAddress();
    server.reset();
    try {
        app.Await(TcpConnection::Connect(gone));
        ADD_FAILURE();
    } catch (const NetError& error) {
        EXPECT_EQ(error.failure, NetFailure::Refused);
    }
}

}  // namespace
}  // namespace Engine

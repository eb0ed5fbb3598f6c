/*
 * Checks that HTTP, datagrams and streams meet on a simulated network what they would meet on a
 * real one: delay, loss, refusal, timeouts and broken connections. While the fixture's network
 * exists, clients and sockets reach each other through it by address. A request goes from the
 * client through the network's conditions to the handler given to Serve(), and the handler's task
 * brings the answer or the failure back. The tests change conditions or cut the network between
 * requests, and compare results together with the time they took.
 */
#include "engine/net/SimulatedNetwork.h"

#include <gmock/gmock.h>

#include <filesystem>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"

namespace Engine {
namespace {

struct SimulatedNetworkTest : testing::Test {
    App app;
    std::optional<SimulatedNetwork> network{std::in_place};
    HttpClient client{"http://back.end"};

    /// The answer, and after how many seconds it came.
    using Result = std::pair<std::string, long>;
    // Runs the app until the request ends and gives "status body", or the name of the failure,
    // with the time rounded to whole seconds. The limit of 200 is far above the client's own
    // timeout, so a TimedOut comes from the client.
    Result Send(HttpRequest request, const CancelToken& token = {}) {
        const double start = Clock::Real();
        std::string result;
        try {
            const HttpResponse answer = app.Await(client.Send(std::move(request), token), 200);
            result = std::to_string(answer.status) + " " + answer.body;
        } catch (const NetError& error) {
            result = TextOf(error.failure);
        }
        return {result, std::lround(Clock::Real() - start)};
    }
};

// A server whose path chooses the fate of the request. The call is taken by value because the
// coroutine goes on using it after its waits.
struct BackEnd : Owner {
    Task<HttpResponse> Answer(HttpCall call) {
        if (call.path == "/never") co_await GameSeconds(1e9);
        // A NetError reaches the client as that failure, while any other exception, as on the next
        // line, becomes a status of 500 with its text.
        if (call.path == "/broken") throw NetError(NetFailure::Lost, "cable");
        if (call.path == "/faulty") throw std::runtime_error("a fault");
        // One byte more than the client accepts.
        if (call.path == "/large") co_return HttpResponse{200, std::string(HttpClient::LargestBody + 1, 'x')};
        co_await GameSeconds(0.5);
        // Finds the client's "id", as case doesn't count in the names of headers.
        std::string text = TextOf(call.verb) + call.headers["ID"];
        for (const auto& [name, value] : ReadForm(call.body)) text += "," + name + "=" + value;
        co_return HttpResponse{201, text};
    }
};

TEST_F(SimulatedNetworkTest, RequestsMeetWhatTheyMeetOutside) {
    const auto backEnd = Make<BackEnd>();
    auto server = network->Serve("http://back.end", [&](HttpCall call) { return backEnd->Answer(std::move(call)); });
    network->conditions.delay = 0.25;
    client.headers["id"] = "7";

    const Log::Capture log;
    // The form must survive writing and reading: signs with a meaning of their own, an empty name
    // with an empty value, and "%4", which looks like a broken escape. The second is made of 0.25
    // there, 0.5 in the handler and 0.25 back.
    EXPECT_EQ(Send({HttpVerb::Put, "guild", HttpForm{{"a b", "ü&=+%"}, {"", ""}, {"c", "%4"}}}),
              Result("201 Put7,a b=ü&=+%,=,c=%4", 1));
    EXPECT_EQ(Send({HttpVerb::Get, "broken"}).first, "Lost");
    EXPECT_EQ(Send({HttpVerb::Get, "large"}).first, "Other");
    // Failures of the network are ordinary and leave no line in the log; a fault in the handler,
    // tried next, leaves one.
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
    EXPECT_EQ(Send({HttpVerb::Get, "faulty"}).first, "500 a fault");
    EXPECT_THAT(log.Lines(), testing::SizeIs(1));
    // The client's timeout wasn't set, so 20 seconds is what it has by itself.
    EXPECT_EQ(Send({HttpVerb::Get, "never"}), Result("TimedOut", 20));

    CancelSource source;
    const Task<HttpResponse> canceled = client.Send({HttpVerb::Get, "never"}, source.GetToken());
    app.Run(1);
    source.Cancel();
    EXPECT_TRUE(canceled.IsDone());
    // The token was canceled before the request began, so it fails without any delay.
    EXPECT_EQ(Send({HttpVerb::Get, "never"}, source.GetToken()), Result("Canceled", 0));

    // Letting go of the handle ends the serving. The address is then refused, whereas a missing
    // network, tested next, loses the request.
    server.reset();
    EXPECT_EQ(Send({}).first, "Refused");
    network->SetConnected(false);
    EXPECT_EQ(Send({}).first, "Lost");
}

TEST_F(SimulatedNetworkTest, ConnectionsHaveTheHabitsOfRealOnes) {
    std::string seen;
    const auto server = network->Serve("http://back.end", [&](HttpCall call) {
        seen += TextOf(call.verb) + " ";
        if (call.path == "/cut") return FailedTask<HttpResponse>(NetError(NetFailure::Closed, "cut"));
        return Task<HttpResponse>::Of(HttpResponse{200, "ok"});
    });
    // On a new connection a cut request isn't repeated. The second cut below comes over the
    // connection kept from the answer before it, so that GET is sent once more; the POST isn't,
    // though it finds a kept connection as well.
    EXPECT_EQ(Send({HttpVerb::Get, "cut"}).first, "Lost");
    EXPECT_EQ(Send({}).first, "200 ok");
    EXPECT_EQ(Send({HttpVerb::Get, "cut"}).first, "Lost");
    EXPECT_EQ(Send({}).first, "200 ok");
    EXPECT_EQ(Send({HttpVerb::Post, "cut"}).first, "Lost");
    // The five GETs are 1 for the first cut, 1 answered, 2 for the repeated cut and 1 answered.
    // The exchange empties the text for the second half.
    EXPECT_EQ(std::exchange(seen, ""), "Get Get Get Get Get Post ");

    for (const auto& [verb, result] :
         {std::pair(HttpVerb::Get, Result("200 ok", 3)), {HttpVerb::Put, {"TimedOut", 20}}}) {
        EXPECT_EQ(Send({}), Result("200 ok", 0));
        // The kept connection falls silent without closing. A GET is asked again and answered
        // after 3 seconds, but a PUT might already have had its effect, so it waits for the
        // timeout.
        network->ChangeNetwork();
        EXPECT_EQ(Send({verb, "buy"}), result);
    }
    // One GET opens each round, and the third is the repeat; what was sent over the silent
    // connection never arrived.
    EXPECT_EQ(seen, "Get Get Get ");
}

TEST_F(SimulatedNetworkTest, DatagramsGetLostDoubledAndShuffledTheSameWayEachTime) {
    const auto play = [this](SimulatedNetwork::Conditions conditions) {
        network.reset();
        // Each play begins a new network with the same number, so equal conditions must give equal
        // results, as the two jittered plays show.
        network.emplace(5).conditions = conditions;
        std::vector<int> received;
        const auto server = UdpSocket::Bind({"10.0.0.1", 7000});
        server->Start({.received = [&](const Datagram& datagram) { received.push_back(std::stoi(datagram.bytes)); }});
        const auto client = UdpSocket::Connect({"10.0.0.1", 7000});
        for (int i = 0; i < 1000; ++i) {
            client->Send(std::to_string(i));
            app.RunFrames(1);
        }
        // Gives the last datagrams, still delayed, time to arrive.
        app.Run(1);
        return received;
    };
    std::vector<int> all(1000);
    std::iota(all.begin(), all.end(), 0);
    EXPECT_EQ(play({.delay = 0.1}), all);

    const std::vector<int> lossy = play({.loss = 0.1});
    // Loss alone leaves gaps but changes no order.
    EXPECT_TRUE(std::ranges::is_sorted(lossy));
    // The spread of such a count is about 9.5, so 40 leaves more than four times that.
    EXPECT_NEAR(double(lossy.size()), 900, 40);
    EXPECT_NEAR(double(play({.doubling = 0.1}).size()), 1100, 40);

    // Datagrams leave one frame apart, so a jitter of 0.1 s lets later ones overtake. Sorted again
    // they must be complete, with none lost or doubled.
    std::vector<int> shuffled = play({.jitter = 0.1});
    EXPECT_NE(shuffled, all);
    EXPECT_EQ(shuffled, play({.jitter = 0.1}));
    std::ranges::sort(shuffled);
    EXPECT_EQ(shuffled, all);
}

TEST_F(SimulatedNetworkTest, StreamsKeepTheirOrderAndBreakWithTheConnection) {
    // Harsh enough to shuffle and lose datagrams, yet a stream must deliver each byte once and in
    // order.
    network->conditions = {.delay = 0.05, .jitter = 0.2, .loss = 0.5};
    std::unique_ptr<TcpConnection> there;
    const auto server = TcpListener::Listen({"chat", 50700}, [&](auto client) {
        there = std::move(client);
        for (int i = 0; i < 10; ++i) there->Send(std::to_string(i));
    });
    const auto here = app.Await(TcpConnection::Connect({"chat", 50700}));
    app.Run(1);  // bytes that come before anybody reads aren't lost
    std::string received;
    here->Start({.received = [&](std::string_view bytes) { received += bytes; },
                 .ended = [&](NetFailure why) { received += TextOf(why); }});
    app.Run(1);
    network->SetConnected(false);
    app.Run(1);
    // All ten digits in order, then one word for the end, told once.
    EXPECT_EQ(received, "0123456789Lost");
    EXPECT_FALSE(there->IsOpen());
}

}  // namespace
}  // namespace Engine

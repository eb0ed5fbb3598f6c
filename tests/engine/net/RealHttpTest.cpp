// HTTP over real sockets and in real time.
#include <dlfcn.h>
#include <gmock/gmock.h>
#include <netdb.h>

#include <asio/ip/tcp.hpp>
#include <thread>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Wait.h"
#include "engine/net/Http.h"
#include "engine/net/Tcp.h"
#include "peers/HttpServer.h"
#include "tests/support/TempFolder.h"

/// The system's look-up of names, which here knows a server with two addresses.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* wish, addrinfo** found) {
    // The next definition in search order is the system's own; calling getaddrinfo by name here
    // would come back to this function. The static keeps the pointer after the first look-up.
    static const auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    // Callers may pass a null name, and a string_view can't be made from null, so that is checked
    // first. Any other name goes on to the system unchanged.
    if (!name || std::string_view(name) != "two.addresses") return ask(name, service, wish, found);
    // A numeric address needs no name server, so the result doesn't depend on the machine's
    // network.
    const int error = ask("127.0.0.2", service, wish, found);
    return error ? error : ask("127.0.0.3", service, wish, &(*found)->ai_next);
}

namespace Engine {
namespace {

// The server answers on a thread of its own while the test drives the app on this one. Tests may
// add routes and change the client's headers or timeout, as each test gets a new fixture.
struct RealHttpTest : testing::Test {
    RealHttpTest() {
        // The length matters: the download tests set limits of 99'999 and 50'000 bytes, which this
        // body exceeds.
        server.Get("/large",
                   [](const auto&, auto& answer) { answer.set_content(std::string(100'000, 'x'), "text/plain"); });
        server.Get("/missing", [](const auto&, auto& answer) {
            answer.status = 404;
            answer.set_content("no such thing", "text/plain");
        });
        // 300 ms is long enough for a timeout of 50 ms to strike first, and for a cancel after 10
        // ms to meet a request still under way.
        server.Get("/slow", [](const auto&, auto&) { std::this_thread::sleep_for(std::chrono::milliseconds(300)); });
        // A redirect within the same server, which the client follows to /empty.
        server.Get("/here", [](const auto&, auto& answer) { answer.set_redirect("/empty"); });
        server.Get("/empty",
                   [](const auto&, auto& answer) { answer.set_header("Date", "Wed, 15 May 2024 10:00:30 GMT"); });
        // The other server is bound just to have a different port; nothing makes it answer. A
        // client that followed this redirect wouldn't get the 302 which the test expects.
        server.Get("/away", [this](const auto&, auto& answer) {
            answer.set_redirect("http://127.0.0.1:" + std::to_string(other.bind_to_any_port("127.0.0.1")) + "/empty");
        });
        // Writes back what arrived: verb, raw target, then those of the listed headers that are
        // present, in this fixed order, and the body. A header that shouldn't be sent, such as
        // Expect, would thus show up in the text and break the comparison. With no body the text
        // ends in a blank, as in "GET /echo? id=7 ".
        const auto echo = [](const httplib::Request& request, httplib::Response& answer) {
            std::string seen = request.method + " " + request.target;
            for (const char* name : {"id", "Accept", "Content-Type", "Content-Length", "Expect"}) {
                if (request.has_header(name)) seen += fmt::format(" {}={}", name, request.get_header_value(name));
            }
            answer.set_content(seen + " " + request.body, "text/plain");
        };
        server.Get("/echo", echo).Post("/echo", echo).Put("/echo", echo).Delete("/echo", echo);
        // Bound here and not on the thread, since the client below needs the port.
        const int port = server.bind_to_any_port("127.0.0.1");
        client.emplace("http://127.0.0.1:" + std::to_string(port));
        // This call blocks until stop(), hence the thread.
        thread = std::thread([this] { server.listen_after_bind(); });
    }
    ~RealHttpTest() override {
        app.reset();  // closes the connections, on which the server would wait
        // Makes listen_after_bind() return; joining before that would wait forever.
        server.stop();
        // A std::thread destroyed while still joinable ends the whole program.
        thread.join();
    }
    // Runs the app until the answer is there. A failure comes out as a NetError, which fails a
    // test that didn't expect it.
    HttpResponse Send(HttpRequest request) { return app->Await(client->Send(std::move(request))); }
    // Turns the NetError of a task into its class. A task that brings an answer instead fails the
    // test, so callers that ignore the result still demand a failure. Just the waiting is inside
    // the try: what is thrown while the task is being made escapes to the test.
    NetFailure FailureOf(const Task<HttpResponse>& task) {
        try {
            const HttpResponse answer = app->Await(task);
            // Cut to 100 characters, as /large would flood the report.
            ADD_FAILURE() << answer.status << " " << answer.body.substr(0, 100);
        } catch (const NetError& error) {
            EXPECT_STRNE(error.what(), "");
            return error.failure;
        }
        return {};
    }

    // Optional so that the destructor can end it ahead of the server. Frames of 2 ms keep the
    // waiting in real time short.
    std::optional<App> app{std::in_place, AppOptions{.realTime = true, .frameLength = 0.002}};
    httplib::Server server, other;
    std::thread thread;
    // Filled in the constructor's body, once the port is known.
    std::optional<HttpClient> client;
};

TEST_F(RealHttpTest, RequestsArriveAsTheyWereMeant) {
    // Goes along with each request, unless the request brings the same header itself: in the
    // second case "ID" 8 replaces "id" 7, so case doesn't count in names.
    client->headers["id"] = "7";
    // Targets must arrive untouched, with an empty query or "%2e/.." left as they are. A POST or
    // PUT without a body still states a length of 0, which a GET doesn't. The form shows the
    // escaping: "a b" becomes a+b, ü its two UTF-8 bytes %C3%BC, and &= becomes %26%3D, which with
    // "&c=" makes 19 bytes.
    const std::pair<HttpRequest, std::string> cases[] = {
        {{HttpVerb::Get, "echo?"}, "GET /echo? id=7 "},
        {{HttpVerb::Get, "echo?a=%2e/../b", {}, {{"ID", "8"}, {"Accept", "text/plain"}}},
         "GET /echo?a=%2e/../b id=8 Accept=text/plain "},
        {{HttpVerb::Post, "echo"}, "POST /echo id=7 Content-Length=0 "},
        {{HttpVerb::Put, "echo"}, "PUT /echo id=7 Content-Length=0 "},
        {{HttpVerb::Delete, "echo", HttpForm{{"a b", "ü&="}, {"c", ""}}},
         "DELETE /echo id=7 Content-Type=application/x-www-form-urlencoded Content-Length=19 a+b=%C3%BC%26%3D&c="},
        {{HttpVerb::Put, "echo", HttpText{"application/json", "{}"}},
         "PUT /echo id=7 Content-Type=application/json Content-Length=2 {}"},
    };
    for (const auto& [request, seen] : cases) EXPECT_EQ(Send(request).body, seen);

    server.Post("/parts", [](const httplib::Request& request, httplib::Response& answer) {
        const auto picture = request.get_file_value("file"), name = request.get_file_value("name");
        answer.set_content(picture.filename + picture.content_type + picture.content + name.content, "text/plain");
    });
    // The content holds dashes and a line break, much like the line between two parts, and must
    // still come back whole. The second part has neither type nor file name.
    EXPECT_EQ(Send({HttpVerb::Post, "parts",
                    std::vector<HttpPart>{{"file", "a----part\r\n", "image/jpg", "me.jpg"}, {"name", "Rama"}}})
                  .body,
              "me.jpgimage/jpga----part\r\nRama");
}

// A status such as 404 is an answer and not a failure: Send() would throw if the client made a
// NetError of it.
TEST_F(RealHttpTest, EveryAnswerIsAResponse) {
    EXPECT_EQ(Send({HttpVerb::Get, "empty"}).status, 200);
    EXPECT_EQ(Send({HttpVerb::Get, "empty"}).body, "");
    EXPECT_EQ(Send({HttpVerb::Get, "empty"}).date, DateTime(2024, 5, 15, 10, 0, 30));
    EXPECT_EQ(Send({HttpVerb::Get, "missing"}).status, 404);
    EXPECT_EQ(Send({HttpVerb::Get, "missing"}).body, "no such thing");
    // The status is that of /empty, where the redirect led, and not the 302 itself.
    EXPECT_EQ(Send({HttpVerb::Get, "here"}).status, 200);
    EXPECT_EQ(Send({HttpVerb::Get, "away"}).status, 302);  // the headers are for this server
}

TEST_F(RealHttpTest, FailuresHaveTheirClass) {
    // Relies on nobody listening on port 1 of this machine.
    EXPECT_EQ(FailureOf(HttpClient("http://127.0.0.1:1").Send({})), NetFailure::Refused);
    // A bad address has to be reported through the task. If the constructor or Send() threw,
    // FailureOf() wouldn't catch it.
    EXPECT_EQ(FailureOf(HttpClient("nonsense").Send({})), NetFailure::Other);
    // The line break would end the header and begin a second one named "key", so the whole request
    // has to fail.
    EXPECT_EQ(FailureOf(client->Send({.headers = {{"ip", "1.2.3.4\r\nkey: 5"}}})), NetFailure::Other);
    // One byte less than the body has.
    EXPECT_EQ(FailureOf(Download(client->GetAddress() + "/large", {.limit = 99'999}).response), NetFailure::Other);
    client->timeout = 0.05;
    EXPECT_EQ(FailureOf(client->Send({HttpVerb::Get, "slow"})), NetFailure::TimedOut);
    // Far longer than the test, so that what ends the next request is the cancel.
    client->timeout = 100;

    CancelSource source;
    const Task<HttpResponse> canceled = client->Send({HttpVerb::Get, "slow"}, source.GetToken());
    // Lets the request get on its way, well before the 300 ms of /slow are over.
    app->Run(0.01);
    source.Cancel();
    // Checked with no frame in between: Cancel() itself completes the task.
    EXPECT_TRUE(canceled.IsDone());
    EXPECT_EQ(FailureOf(canceled), NetFailure::Canceled);
}

TEST_F(RealHttpTest, AFileIsDownloadedWholeOrNotAtAll) {
    const TempFolder temp;
    // Nothing here makes the folder "sub", so the download has to.
    const std::string path = temp.path + "/sub/file";
    const HttpDownload download = Download(client->GetAddress() + "/large", {.file = path, .timeout = 5});
    // The app hasn't run since the download began.
    EXPECT_EQ(download.GetProgress(), 0);
    // The bytes went to the file, so the body stays empty.
    EXPECT_EQ(app->Await(download.response).body, "");
    EXPECT_EQ(download.GetProgress(), 1);
    EXPECT_EQ(Files::Read(path, 200'000), std::string(100'000, 'x'));

    // The text of a 404 belongs in the response; written to the path, it would replace the good
    // file.
    EXPECT_EQ(app->Await(Download(client->GetAddress() + "/missing", {.file = path}).response).body, "no such thing");
    // This one breaks off after 50'000 of 100'000 bytes; which failure it gives doesn't matter
    // here.
    FailureOf(Download(client->GetAddress() + "/large", {.file = path, .limit = 50'000}).response);
    // No half-written file may stay beside the old one, whose content is checked next.
    EXPECT_THAT(Files::List(temp.path + "/sub"), testing::ElementsAre("file"));
    EXPECT_EQ(Files::Read(path, 200'000), std::string(100'000, 'x'));
}

TEST_F(RealHttpTest, TwoHundredRequestsAtOnce) {
    constexpr std::size_t Count = 200;
    // Declared before the listener whose handler fills it, so that it is destroyed after it.
    std::vector<std::unique_ptr<TcpConnection>> waiting;
    // Answers nobody until all 200 connections are open at once. A client that queued requests
    // behind a smaller number of connections would wait here in vain.
    const auto crowded = TcpListener::Listen({"127.0.0.1", 0}, [&](std::unique_ptr<TcpConnection> connection) {
        waiting.push_back(std::move(connection));
        if (waiting.size() < Count) return;
        waiting.pop_back();  // one request is dropped, all others get their answer
        for (const auto& one : waiting) one->Send("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
    });
    const HttpClient impatient("http://" + crowded->GetAddress().Text());
    std::vector<Task<HttpResponse>> answers;
    for (std::size_t i = 0; i < Count; ++i) answers.push_back(impatient.Send({HttpVerb::Get, "poll"}));
    std::size_t answered = 0, lost = 0;
    for (const auto& answer : answers) {
        // HasValue() tells an answer from a failure just once the task is done.
        app->RunUntil([&] { return answer.IsDone(); });
        // FailureOf() gives the class of the failed task, and the comparison adds 1 for Lost and 0
        // for others.
        answer.HasValue() ? ++answered : lost += FailureOf(answer) == NetFailure::Lost;
    }
    EXPECT_EQ(answered, Count - 1);
    EXPECT_EQ(lost, 1u);
}

/// A server that does as the test says with each request, and remembers them.
struct MoodyServer {
    using Request = std::pair<TcpConnection&, int>;  // the connection and its number

    // Connections are numbered from 1 in the order they come, and the answer function gets that
    // number with each request. Port 0 lets the system choose a free one. The handlers keep this
    // object's address, so it must stay where it was made.
    explicit MoodyServer(std::function<void(TcpConnection& connection, std::size_t number)> answer,
                         const char* address = "127.0.0.1")
        : listener(TcpListener::Listen({address, 0}, [this, answer](std::unique_ptr<TcpConnection> connection) {
              // The reference outlasts growth of the vector, since the connection itself lives on
              // the heap and is never taken out.
              TcpConnection& each = *connections.emplace_back(std::move(connection));
              each.Start({.received = [this, answer, &each, number = connections.size()](std::string_view bytes) {
                  // Keeps the verb and target, as in "GET /price". It is noted before the answer,
                  // so requests that are dropped or ignored count too.
                  seen.emplace_back(bytes.substr(0, bytes.find(" HTTP")));
                  answer(each, number);
              }});
          })) {}
    // With its length stated, the answer is complete without closing, so the client can keep the
    // connection for its next request.
    static void Answer(TcpConnection& connection) { connection.Send("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok"); }

    std::vector<std::string> seen;
    std::vector<std::unique_ptr<TcpConnection>> connections;
    // The order of these members matters: the handlers use the two above, and the client below
    // reads this one's address.
    std::unique_ptr<TcpListener> listener;
    HttpClient client{"http://" + listener->GetAddress().Text()};
};

TEST_F(RealHttpTest, AnAnswerThatBreaksOffIsNone) {
    std::string part;
    MoodyServer server([&](TcpConnection& connection, std::size_t) {
        connection.Send(part);
        connection.Close();
    });
    const std::string answer = "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok";
    // From nothing at all up to 39 of the 40 bytes, where one of the two bytes of the body is
    // missing. Each request is over before the next part is set, as the handler reads it by
    // reference.
    for (std::size_t size = 0; size < answer.size(); ++size) {
        part = answer.substr(0, size);
        SCOPED_TRACE(part);
        FailureOf(server.client.Send({HttpVerb::Post, "buy"}));
    }
    part = answer;
    // The same closing right after a complete answer does no harm.
    EXPECT_EQ(app->Await(server.client.Send({HttpVerb::Post, "buy"})).body, "ok");
}

TEST_F(RealHttpTest, WhatChangesSomethingIsSentOnce) {
    int answers = 1;
    MoodyServer server([&](TcpConnection& connection, std::size_t) {
        // Answers as many requests as the counter says and closes the connection on the later
        // ones.
        answers-- > 0 ? MoodyServer::Answer(connection) : connection.Close();
    });
    EXPECT_EQ(app->Await(server.client.Send({HttpVerb::Get, "price"})).body, "ok");
    EXPECT_EQ(FailureOf(server.client.Send({HttpVerb::Post, "buy"})), NetFailure::Lost);
    answers = 1;
    EXPECT_EQ(app->Await(server.client.Send({HttpVerb::Get, "price"})).body, "ok");
    // The last field marks a GET that mustn't be repeated, so like the POST it is lost when its
    // connection closes.
    EXPECT_EQ(FailureOf(server.client.Send({HttpVerb::Get, "draw", {}, {}, true})), NetFailure::Lost);
    // "POST /buy" and "GET /draw" stand here once each: neither was sent again after its loss.
    EXPECT_THAT(server.seen, testing::ElementsAre("GET /price", "POST /buy", "GET /price", "GET /draw"));
}

TEST_F(RealHttpTest, AfterAChangeOfNetworksTheNextQuestionsAreAnswered) {
    constexpr std::size_t Before = 5;
    std::size_t dead = 0;  // connections up to this one have fallen silent
    std::vector<TcpConnection*> waiting;
    MoodyServer server([&](TcpConnection& connection, std::size_t number) {
        // Old connections take the bytes and say nothing, as after a change of networks, where no
        // end notices that the other is gone.
        if (number <= dead) return;
        waiting.push_back(&connection);
        // The first five requests are held until all of them wait, which makes the client open
        // five connections. Once some are dead, requests on new ones are answered one by one.
        if (waiting.size() < Before && !dead) return;  // so that each has a connection of its own
        for (TcpConnection* const each : std::exchange(waiting, {})) MoodyServer::Answer(*each);
    });
    std::vector<Task<HttpResponse>> answers;
    for (std::size_t i = 0; i < Before; ++i) answers.push_back(server.client.Send({}));
    for (const auto& answer : answers) app->Await(answer);

    // From here on an answer can come just over a connection numbered 6 or higher.
    dead = server.connections.size();
    EXPECT_EQ(app->Await(server.client.Send({HttpVerb::Post, "buy"}), 1).body, "ok");  // at once
    // A GET may first try a silent connection and ask again elsewhere, hence the longer limit.
    EXPECT_EQ(app->Await(server.client.Send({}), 5).body, "ok");
    // With 1 second each there is no time to find out the dead connections one after another: the
    // first silence has to be enough for all of them.
    for (std::size_t i = 0; i < Before; ++i) EXPECT_EQ(app->Await(server.client.Send({}), 1).body, "ok");
}

TEST_F(RealHttpTest, ASlowServerIsAskedOneThingTwice) {
    constexpr std::size_t Count = 3;
    bool isSlow = false;
    std::vector<TcpConnection*> waiting;
    MoodyServer server([&](TcpConnection& connection, std::size_t number) {
        if (number <= Count) waiting.push_back(&connection);
        // In a quick round the answers go out when all three requests wait. In the slow round the
        // first three connections stay silent until a repeated request arrives on a fourth, which
        // sets off the answers to the three and gets none itself.
        if (isSlow ? number <= Count : waiting.size() < Count) return;
        for (TcpConnection* const each : std::exchange(waiting, {})) MoodyServer::Answer(*each);
    });
    // The quick first round opens three connections, the slow one needs a repeat, and the last
    // shows that the three are still in use.
    for (const bool slow : {false, true, false}) {
        isSlow = slow;
        std::vector<Task<HttpResponse>> answers;
        for (std::size_t i = 0; i < Count; ++i) answers.push_back(server.client.Send({}));
        for (const auto& answer : answers) EXPECT_EQ(app->Await(answer, 5).body, "ok");
    }
    // Three requests in each of three rounds and a single repeat make 10, although three requests
    // were waiting.
    EXPECT_EQ(server.seen.size(), 3 * Count + 1);
    EXPECT_EQ(server.connections.size(), Count + 1) << "those that wait for a slow server are as good as before";
}

TEST_F(RealHttpTest, WhereOneAddressFailsTheNextIsTried) {
    using asio::ip::tcp;
    // Never run, as the calls below all block.
    asio::io_context context;
    for (const bool isSilent : {false, true}) {
        SCOPED_TRACE(isSilent ? "silent" : "refusing");
        MoodyServer server([](TcpConnection& connection, std::size_t) { MoodyServer::Answer(connection); },
                           "127.0.0.3");
        // The name stands for both addresses with one port, so the silent socket has to take the
        // same.
        const std::uint16_t port = server.listener->GetAddress().port;
        std::optional<tcp::acceptor> full;  // takes no more connections, and doesn't say so
        std::vector<tcp::socket> waiting;
        if (isSilent) {
            const tcp::endpoint first(asio::ip::make_address("127.0.0.2"), port);
            full.emplace(context, first);
            // A queue of length 0 is filled by the one connection made next, which nobody accepts.
            full->listen(0);
            waiting.emplace_back(context).connect(first);
        }
        const HttpClient client("http://two.addresses:" + std::to_string(port));
        // A refusal is known at once, but silence has to be waited out before the second address
        // gets its turn.
        EXPECT_EQ(app->Await(client.Send({HttpVerb::Post, "buy"}), isSilent ? 5 : 2).body, "ok");
        // Trying two addresses mustn't send the POST twice.
        EXPECT_EQ(server.seen.size(), 1u);
    }
}

}  // namespace
}  // namespace Engine

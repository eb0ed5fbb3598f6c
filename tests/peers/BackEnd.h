// The back end of all services, as far as tests and a first run need it: it answers every request.
//
//     SimulatedNetwork network;
//     BackEnd backEnd(network);                                           // every service of the client is here now
//     backEnd.Answer("GET api/Guild/{}", preview);                        // a message, a text or a status
//     backEnd.Answer("POST api/Guild", [&](const BackEnd::Request& request) { return Create(request["name"]); });
//     backEnd.Fail("POST api/Guild/Kick", {.status = 500, .text = "boom"});
//     backEnd.Fail("", {.isDropped = true, .times = 3});                  // whatever is asked next
//     EXPECT_EQ(backEnd.requests.back().line, "POST api/Guild/Kick target=5");
//
// What nobody gave an answer for is as a contented server would have it: a read gives an empty message, a change the
// response code 1. DefaultAnswers.cpp holds those that need more. LocalServer.h lends it a real port.
#pragma once

#include <functional>
#include <limits>
#include <string>
#include <vector>

#include "engine/net/SimulatedNetwork.h"

namespace google::protobuf {
class Descriptor;
class Message;
}  // namespace google::protobuf

namespace Peers {

class BackEnd : public Engine::Owner {
public:
    struct Request {
        /// A field of the query or of the form; empty when there is none.
        std::string operator[](std::string_view name) const;

        /// Verb, path, query and form: "POST api/Guild/Kick target=5".
        std::string line;
        /// What stood in the place of each {}.
        std::vector<std::string> parts;
        Engine::HttpForm fields;
        Engine::HttpHeaders headers;
    };

    struct Reply {
        Reply(const google::protobuf::Message& message);                                      // NOLINT
        Reply(std::string text, int status = 200) : body(std::move(text)), status(status) {}  // NOLINT
        Reply(int status) : status(status) {}                                                 // NOLINT

        std::string body;
        int status = 200;
        const google::protobuf::Descriptor* type = nullptr;
    };
    using Handler = std::function<Reply(const Request&)>;

    /// What goes wrong with a request. The service itself refuses it with `code` and `message`, its host with the rest.
    struct Failure {
        int code = 0;
        std::string message = {};
        int status = 200;
        std::string text = {};
        /// In seconds, on top of everything else.
        double delay = 0;
        /// The connection breaks off instead of an answer.
        bool isDropped = false;
        /// How many requests it meets.
        int times = std::numeric_limits<int>::max();
    };

    BackEnd();
    explicit BackEnd(Engine::SimulatedNetwork& network);
    ~BackEnd() override { EndTasks(); }

    /// `operation` is a verb and a path, in which {} stands for any one part. The latest answer counts; one with a part
    /// spelled out goes before one with {}.
    void Answer(const std::string& operation, Handler handler);
    void Answer(const std::string& operation, const Reply& reply);

    /// An empty operation means all. The latest failure counts.
    void Fail(const std::string& operation, Failure failure);
    void Recover() { faults.clear(); }

    /// What the network calls.
    Engine::Task<Engine::HttpResponse> Handle(Engine::HttpCall call);

    std::vector<Request> requests;

private:
    using Parts = std::vector<std::string>;
    struct Route {
        Parts pattern;
        Handler handler;
        /// What it answers, where that is known beforehand.
        const google::protobuf::Descriptor* type = nullptr;
    };
    struct Fault {
        Parts pattern;
        Failure failure;
    };

    void AddDefaultAnswers();
    const Route* Find(const Parts& parts) const;
    Failure TakeFailure(const Parts& parts);

    std::vector<Route> routes;
    std::vector<Fault> faults;
    Engine::HttpServer server;
};

}  // namespace Peers

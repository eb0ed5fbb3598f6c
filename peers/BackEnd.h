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
// An operation without an answer of its own succeeds: a read gives an empty message, a change the response code 1.
// DefaultAnswers.cpp holds rows for those that need more. LocalServer.h lends it a real port.
//
// What it remembers stands in world/, a struct and its answers for each matter:
//
//     void ServeLetters(BackEnd& backEnd) {
//         auto& mail = backEnd.Know<Letters>();                           // made when first asked for
//         backEnd.Answer("POST api/inbox/Claim", [&](const BackEnd::Request& request) { ... });
//     }
//     PEERS_SERVE(ServeLetters);                                          // in the .cpp, inside the namespace
//
// A test changes that world by hand: backEnd.Know<Letters>().Send(...). An operation has one answer there: whoever
// replaces a row of DefaultAnswers.cpp deletes it.
#pragma once

#include <functional>
#include <limits>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <typeindex>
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
        /// The parts of the path that stood in the places of {}.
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
        /// Whether `times` counts for each operation, and not for all together.
        bool isForEach = false;
    };

    BackEnd();
    explicit BackEnd(Engine::SimulatedNetwork& network);
    ~BackEnd() override { EndTasks(); }

    /// `operation` is a verb and a path, in which {} stands for any one part. The latest answer counts; one with a part
    /// spelled out goes before one with {}.
    void Answer(const std::string& operation, const Reply& reply);
    template <class F>
        requires std::invocable<F&, const Request&>
    void Answer(const std::string& operation, F handler) {
        using Answered = std::invoke_result_t<F&, const Request&>;
        const google::protobuf::Descriptor* type = nullptr;
        if constexpr (requires { Answered::descriptor(); }) type = Answered::descriptor();
        AnswerWith(type, operation, std::move(handler));
    }

    /// A part of what the back end remembers. It may ask for others while it is made.
    template <class T>
    T& Know() {
        std::shared_ptr<void>& known = world[typeid(T)];
        if (!known) {
            if constexpr (std::is_constructible_v<T, BackEnd&>) {
                known = Make<T>(*this);
            } else {
                known = Make<T>();
            }
        }
        return *static_cast<T*>(known.get());
    }

    /// An empty operation means all, a verb alone all that begin with it. The latest failure counts.
    void Fail(const std::string& operation, Failure failure);
    void Recover() { faults.clear(); }

    /// Writes down what the player has, now: for what has to last and wasn't asked for. False when the disk refuses.
    /// Does nothing where nobody keeps it.
    std::function<bool()> save = [] { return true; };

    /// The network calls this with each request.
    Engine::Task<Engine::HttpResponse> Handle(Engine::HttpCall call);

    /// Whether it refuses nothing by itself: for tests of what follows a change that was made.
    bool agrees = false;

    std::vector<Request> requests;
    /// The bodies of all its answers.
    std::set<std::string> answered;

    struct Registration {
        Registration(const char* name, void (*serve)(BackEnd&));
    };

private:
    template <class T, class... Args>
    static std::shared_ptr<T> Make(Args&... args) {
        if constexpr (std::derived_from<T, Engine::Owner>) {
            return Engine::Make<T>(args...);
        } else {
            return std::make_shared<T>(args...);
        }
    }

    using Parts = std::vector<std::string>;
    struct Route {
        Parts pattern;
        Handler handler;
        /// The type of its answers, where it is known beforehand.
        const google::protobuf::Descriptor* type = nullptr;
        /// The function that registered it, for answers of the back end itself.
        std::string source = {};
    };
    struct Fault {
        Parts pattern;
        Failure failure;
        std::map<Parts, int> met = {};  // by operation
    };

    void AnswerWith(const google::protobuf::Descriptor* type, const std::string& operation, Handler handler);
    void Add(Route route);
    const Route* Find(const Parts& parts) const;
    Failure TakeFailure(const Parts& parts);

    std::string serving;
    std::map<std::type_index, std::shared_ptr<void>> world;
    std::vector<Route> routes;
    std::vector<Fault> faults;
    Engine::HttpServer server;
};

#define PEERS_SERVE(function) static const ::Peers::BackEnd::Registration served_##function(#function, function)

}  // namespace Peers

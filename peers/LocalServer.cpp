// Lends the back end a real port. Its answers are made on the main thread, between two frames, as in any other test.
#include "peers/LocalServer.h"

#include <atomic>
#include <future>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "peers/HttpServer.h"

namespace Peers {

struct LocalServer::Listener : Engine::Owner, std::enable_shared_from_this<Listener> {
    explicit Listener(BackEnd& backEnd) : backEnd(backEnd) {
        const auto answer = [this](const httplib::Request& request, httplib::Response& response) {
            Answer(request, response);
        };
        server.Get(".*", answer).Post(".*", answer).Put(".*", answer).Delete(".*", answer);
        // A client keeps a connection to each service open, and a thread waits at each.
        server.new_task_queue = [] { return new httplib::ThreadPool(64); };
        server.set_tcp_nodelay(true);
        server.set_keep_alive_max_count(1000);  // the library would end each connection after 5 requests
        server.set_socket_options([this](int made) {
            const int yes = 1;
            setsockopt(made, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);  // not the port, which two would share
            socket = made;
        });
    }

    void Answer(const httplib::Request& request, httplib::Response& response) {
        Engine::HttpCall call{.path = request.target, .body = request.body};
        call.verb = Engine::ParseEnum<Engine::HttpVerb>(request.method).value_or(Engine::HttpVerb::Get);
        for (const auto& [name, value] : request.headers) call.headers[name] = value;

        std::promise<Engine::HttpResponse> promise;
        std::future<Engine::HttpResponse> future = promise.get_future();
        Engine::Loop::Post([self = weak_from_this(), call = std::move(call), promise = std::move(promise)]() mutable {
            if (const auto listener = self.lock()) Engine::Forget(listener->Ask(std::move(call), std::move(promise)));
        });
        while (future.wait_for(std::chrono::milliseconds(5)) != std::future_status::ready) {
            if (isEnding) return;
        }
        try {
            const Engine::HttpResponse answer = future.get();
            response.status = answer.status;
            response.set_header("Date", answer.date.ToText("ddd, dd MMM yyyy HH:mm:ss 'GMT'"));
            response.set_content(answer.body, "application/x-protobuf");
        } catch (const std::exception&) {  // half an answer, and the connection ends
            response.set_content_provider(1, "text/plain",
                                          [](std::size_t, std::size_t, httplib::DataSink&) { return false; });
        }
    }

    Engine::Task<> Ask(Engine::HttpCall call, std::promise<Engine::HttpResponse> promise) {
        try {
            Engine::HttpResponse answer = co_await backEnd.Handle(std::move(call));
            answer.date = Engine::DateTime(Engine::Clock::UtcTicks());
            backEnd.save();  // nobody hears of what could still be lost
            promise.set_value(std::move(answer));
        } catch (const std::exception&) {
            promise.set_exception(std::current_exception());
        }
    }

    BackEnd& backEnd;
    httplib::Server server;
    int socket = -1;
    std::atomic<bool> isEnding = false;
    std::thread thread;
};

LocalServer::LocalServer(BackEnd& backEnd, int port) : listener(Engine::Make<Listener>(backEnd)) {
    httplib::Server& server = listener->server;
    const int bound = port == 0                                ? server.bind_to_any_port("127.0.0.1")
                      : server.bind_to_port("127.0.0.1", port) ? port
                                                               : -1;
    if (bound < 0) throw std::runtime_error(fmt::format("Port {} isn't free", port));
    listen(listener->socket, 128);  // as many may wait; the library has room for 5
    address = fmt::format("http://127.0.0.1:{}", bound);
    listener->thread = std::thread([&server] { server.listen_after_bind(); });
}

LocalServer::~LocalServer() {
    listener->isEnding = true;
    listener->server.stop();
    listener->thread.join();
}

}  // namespace Peers

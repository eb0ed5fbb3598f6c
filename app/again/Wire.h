// `Wire`: between the client and its back end: counts what is asked, and tells of the first change. Who asks the same
// twice draws the same lots.
//
//     const auto wire = Engine::Make<Wire>(stage);
//     wire->changed = [&] { stage.backEnd.Fail("GET", {.status = 500}); };      // what is read after it fails
#pragma once

#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "peers/stage/Stage.h"

class Wire : public Engine::Owner {
public:
    explicit Wire(Peers::Stage& stage);
    ~Wire() override { EndTasks(); }

    /// Called once, when the next change has been asked for and not yet made.
    std::function<void()> changed;

    void Clear() { asked.clear(); }
    /// By operation ("GET api/Guild/{}"): the most that was asked within ten seconds.
    std::map<std::string, int> CountRequests() const;

private:
    Engine::Task<Engine::HttpResponse> Handle(Engine::HttpCall call);

    Peers::Stage& stage;
    /// When, and which operation.
    std::vector<std::pair<double, std::string>> asked;
    Engine::HttpServer server;
};

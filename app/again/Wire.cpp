/*
 * Notes the time and operation of each request on its way to the back end, and calls `changed`
 * before the first one that isn't a GET is handled. The counts are worked out from these notes
 * only when asked for.
 */
#include "app/again/Wire.h"

#include <regex>

#include "engine/core/Clock.h"
#include "peers/world/Luck.h"

using namespace Engine;

namespace {

// Drops the leading slash and the query, and makes numbers alike: a GET of
// "/api/Guild/12/members?page=2" becomes "GET api/Guild/{}/members".
std::string OperationOf(const HttpCall& call) {
    static const std::regex Number("/[0-9]+(?=/|$)");
    std::string verb(NameOf(call.verb));
    std::ranges::transform(verb, verb.begin(), [](unsigned char sign) { return char(std::toupper(sign)); });
    const std::string path = call.path.substr(1, std::min(call.path.find('?'), call.path.size()) - 1);
    return verb + " " + std::regex_replace(path, Number, "/{}");
}

}  // namespace

Wire::Wire(Peers::Stage& stage) : stage(stage) {
    server = stage.network.Serve("http://back.end", [this](HttpCall call) { return Handle(std::move(call)); });
}

Task<HttpResponse> Wire::Handle(HttpCall call) {
    asked.emplace_back(Clock::Real(), OperationOf(call));
    stage.backEnd.Know<Peers::Luck>().Begin(1);
    // Emptied before it is called, so it runs once and may set a new one itself.
    if (changed && call.verb != HttpVerb::Get) std::exchange(changed, nullptr)();
    return stage.backEnd.Handle(std::move(call));
}

std::map<std::string, int> Wire::CountRequests() const {
    constexpr double Span = 10;
    std::map<std::string, std::vector<double>> times;
    for (const auto& [time, operation] : asked) times[operation].push_back(time);
    std::map<std::string, int> most;
    for (const auto& [operation, all] : times) {
        // A window slides over the times, which are in order: for 0, 4, 9 and 12 s, the request at
        // 12 drops the one at 0, and the most stays 3.
        for (std::size_t first = 0, last = 0; last < all.size(); ++last) {
            while (all[last] - all[first] > Span) ++first;
            most[operation] = std::max(most[operation], int(last - first) + 1);
        }
    }
    return most;
}

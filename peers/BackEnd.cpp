// Finds the answer to a request, and what shall go wrong with it.
#include "peers/BackEnd.h"

#include <fmt/ranges.h>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>
#include <google/protobuf/unknown_field_set.h>

#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "peers/world/Calendar.h"
#include "services/clients/ServiceConnections.h"

namespace Peers {

namespace {

using google::protobuf::Descriptor;
using google::protobuf::FieldDescriptor;

/// "GET api/Guild/{}" → "GET", "api", "Guild", "{}"
std::vector<std::string> PartsOf(std::string_view operation) {
    // A space and a slash both end a part and empty parts are dropped, so "POST api/Guild" and
    // "POST/api/Guild" give the same three.
    std::vector<std::string> parts;
    while (!operation.empty()) {
        const std::size_t end = std::min(operation.find_first_of(" /"), operation.size());
        if (end > 0) parts.emplace_back(operation.substr(0, end));
        // Behind the last part there is no separator; without the min, the view would be cut past
        // its end.
        operation.remove_prefix(std::min(end + 1, operation.size()));
    }
    return parts;
}

bool Matches(const std::vector<std::string>& pattern, const std::vector<std::string>& parts) {
    if (pattern.size() != parts.size()) return false;
    for (std::size_t i = parts.size(); i-- > 0;) {  // the last ones differ most
        if (pattern[i] != parts[i] && pattern[i] != "{}") return false;
    }
    return true;
}

/// Whether a failure of this pattern meets the operation.
bool Meets(const std::vector<std::string>& pattern, const std::vector<std::string>& parts) {
    // An empty pattern is a prefix of everything, and a lone verb is compared with the first part,
    // which is the verb. Longer patterns must match to the end: "POST api/Guild" doesn't meet
    // "POST api/Guild/Kick".
    const bool isWhole = pattern.size() > 1;
    return isWhole ? Matches(pattern, parts) : std::equal(pattern.begin(), pattern.end(), parts.begin());
}

/// A reply's text and code as they travel: whatever its type, these two fields are all that it holds.
std::string Verdict(const Descriptor* type, const std::string& message, int code) {
    // Without a type, or without such a field in it, the usual number is taken: Verdict(nullptr,
    // "", 1) gives the bytes 10 01, field 2 as a varint of 1.
    const auto numberOf = [type](const char* name, int usual) {
        const FieldDescriptor* field = type ? type->FindFieldByName(name) : nullptr;
        return field ? field->number() : usual;
    };
    google::protobuf::UnknownFieldSet fields;
    if (!message.empty()) fields.AddLengthDelimited(numberOf("message", 1), message);
    if (code != 0) fields.AddVarint(numberOf("response_code", 2), std::uint64_t(code));
    std::string bytes;
    fields.SerializeToString(&bytes);
    return bytes;
}

struct Server {
    const char* name;
    void (*serve)(BackEnd&);
};
// Registrations run while the statics of other .cpp files are made, in no fixed order. A static
// inside the function exists by the time the first of them asks.
std::vector<Server>& Servers() {
    static std::vector<Server> servers;
    return servers;
}

/// Codes above 1 tell why not.
bool IsRefusal(const BackEnd::Reply& reply) {
    const FieldDescriptor* code = reply.type ? reply.type->FindFieldByName("response_code") : nullptr;
    if (!code) return false;
    google::protobuf::UnknownFieldSet fields;
    // Parsed without the message's class, so the code is found by its number. A field that is
    // absent means 0, which is no refusal.
    fields.ParseFromString(reply.body);
    for (int i = 0; i < fields.field_count(); ++i) {
        const auto& field = fields.field(i);
        if (field.number() == code->number()) return field.varint() > 1;
    }
    return false;
}

}  // namespace

std::string BackEnd::Request::operator[](std::string_view name) const {
    // The first field of a name counts. Handle puts those of the query before those of the form.
    for (const auto& [field, value] : fields) {
        if (field == name) return value;
    }
    return {};
}

BackEnd::Reply::Reply(const google::protobuf::Message& message)
    : body(message.SerializeAsString()), type(message.GetDescriptor()) {}

BackEnd::Registration::Registration(const char* name, void (*serve)(BackEnd&)) { Servers().push_back({name, serve}); }

BackEnd::BackEnd() {
    // While `serving` has a name, Add marks each route with it and refuses doubles. Cleared
    // afterwards, it lets a test replace any answer.
    for (const Server& server : Servers()) {
        serving = server.name;
        server.serve(*this);
    }
    serving.clear();
}

BackEnd::BackEnd(Engine::SimulatedNetwork& network) : BackEnd() {
    server = network.Serve("http://back.end", [this](Engine::HttpCall call) { return Handle(std::move(call)); });
    // The content server and the chat of all players are here as well.
    Services::ServiceConnections::Configure(R"({"server": "http://back.end", "overrides": {
        "AssetBundleServerUrl": "http://back.end", "TextChatService": "back.end"}})");
}

void BackEnd::Answer(const std::string& operation, const Reply& reply) {
    // The type is handed over beside the handler, so that a failure can find its field numbers
    // without running the handler.
    Add({PartsOf(operation), [reply](const Request&) { return reply; }, reply.type});
}

void BackEnd::AnswerWith(const Descriptor* type, const std::string& operation, Handler handler) {
    Add({PartsOf(operation), std::move(handler), type});
}

void BackEnd::Add(Route route) {
    route.source = serving;
    // Only equal patterns collide: "GET a/{}" and "GET a/b" may stand side by side, and Find
    // chooses between them.
    const auto same = std::ranges::find(routes, route.pattern, &Route::pattern);
    if (!serving.empty() && same != routes.end()) {
        throw std::logic_error(fmt::format("The back end has two answers for {}: {} and {}",
                                           fmt::join(route.pattern, "/"), same->source, serving));
    }
    routes.push_back(std::move(route));
}

void BackEnd::Fail(const std::string& operation, Failure failure) {
    faults.push_back({PartsOf(operation), std::move(failure)});
}

const BackEnd::Route* BackEnd::Find(const Parts& parts) const {
    const Route* best = nullptr;
    const auto openParts = [](const Route& route) { return std::ranges::count(route.pattern, "{}"); };
    for (const Route& route : routes) {
        // Fewer {} win, and <= lets the later of two equals win. The result points into `routes`,
        // so it holds only until the next Add.
        if (Matches(route.pattern, parts) && (!best || openParts(route) <= openParts(*best))) best = &route;
    }
    return best;
}

BackEnd::Failure BackEnd::TakeFailure(const Parts& parts) {
    // Searched from the back, for the latest failure. One that has met its `times` is passed over,
    // and an older one gets its turn. With `isForEach` the count is kept by the actual parts, so
    // "GET a/1" and "GET a/2" are counted apart.
    const auto fault = std::find_if(faults.rbegin(), faults.rend(), [&parts](Fault& each) {
        int& met = each.met[each.failure.isForEach ? parts : Parts()];
        return met < each.failure.times && Meets(each.pattern, parts);
    });
    if (fault == faults.rend()) return {};
    ++fault->met[fault->failure.isForEach ? parts : Parts()];
    return fault->failure;
}

Engine::Task<Engine::HttpResponse> BackEnd::Handle(Engine::HttpCall call) {
    std::string verb(NameOf(call.verb));
    std::ranges::transform(verb, verb.begin(), [](unsigned char c) { return char(std::toupper(c)); });
    const std::size_t query = std::min(call.path.find('?'), call.path.size());
    // No space is needed between verb and path, as the path's leading slash parts them too.
    const Parts parts = PartsOf(verb + call.path.substr(0, query));

    Request request{verb + " " + call.path.substr(1)};
    if (!call.body.empty()) request.line += " " + call.body;
    if (query < call.path.size()) request.fields = Engine::ReadForm(call.path.substr(query + 1));
    std::ranges::move(Engine::ReadForm(call.body), std::back_inserter(request.fields));
    request.headers = std::move(call.headers);
    // Noted before anything can go wrong, so failed requests are listed as well. The copy is taken
    // before `parts` is filled.
    requests.push_back(request);
    Know<Calendar>().Look();

    const Route* const route = Find(parts);
    // Called once for each request, since it counts what it returns.
    const Failure failure = TakeFailure(parts);
    Reply reply(200);
    // A refusal or a bad status keeps the handler from running, so nothing it would change is
    // changed. A failure with only a delay or a break falls through to the usual answer.
    if (failure.code != 0 || !failure.message.empty()) {
        reply.body = Verdict(route ? route->type : nullptr, failure.message, failure.code);
    } else if (failure.status != 200) {
        reply = {failure.text, failure.status};
    } else if (route) {
        for (std::size_t i = 0; i < parts.size(); ++i) {
            if (route->pattern[i] == "{}") request.parts.push_back(parts[i]);
        }
        reply = route->handler(request);
        // Only answers of the back end itself are turned into consent; a test's own refusals have
        // no source and stay.
        if (agrees && !route->source.empty() && IsRefusal(reply)) reply.body = Verdict(reply.type, "", 1);
    } else if (call.verb != Engine::HttpVerb::Get) {
        reply.body = Verdict(nullptr, "", 1);
    }
    answered.insert(reply.body);
    if (failure.delay > 0) co_await Engine::RealTime(failure.delay * 1000);
    // The handler has run by now: the client loses the answer, but what the request changed stays
    // changed.
    if (failure.isDropped) throw Engine::NetError(Engine::NetFailure::Closed, "The connection broke off");
    co_return Engine::HttpResponse{reply.status, std::move(reply.body)};
}

}  // namespace Peers

// One exchange with the back end, from the request to the answer or the text of its failure.
#include "services/clients/Service.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/LowerCase.h"
#include "engine/core/Message.h"
#include "engine/core/Trim.h"
#include "engine/net/Outage.h"
#include "services/clients/Credential.h"
#include "services/clients/ids/HttpStatusCode.h"

namespace Services {

namespace {

constexpr const char* unreadable = "The answer of the back end can't be read";

/// A hotspot in which nobody has signed in answers everything with its page.
bool IsWebPage(std::string_view text) {
    text = Engine::Trim(text);
    constexpr std::string_view Starts[] = {"<!doctype", "<html", "<head"};
    return std::ranges::any_of(
        Starts, [&](std::string_view start) { return Engine::IsSameWord(text.substr(0, start.size()), start); });
}

std::vector<void (*)()> madeClients;

/// Each client keeps the address and the credential of its first use: a new run of the program begins without any.
void EndClients() {
    for (void (*end)() : std::exchange(madeClients, {})) end();
}
ENGINE_PHASE(Engine::Phase::Teardown, EndClients);

}  // namespace

void Service::AtEnd(void (*end)()) { madeClients.push_back(end); }

Service::Service(const std::string& address, const char* refusal, Logged logged)
    : clientProto(address), clientString(address), clientUpload(address), refusal(refusal), logged(logged) {
    clientProto.headers["Accept"] = clientUpload.headers["Accept"] = "application/x-protobuf";
    Credential::CredentialChanged.Add(this, &Service::UpdateCredential);
    UpdateCredential(Credential::Current());
}

/// Without a credential the headers stay: the request that signs the player out may still be under way.
void Service::UpdateCredential(const Credential& credential) {
    if (!credential) return;
    for (Engine::HttpClient* client : {&clientProto, &clientString, &clientUpload}) {
        client->headers["id"] = std::to_string(credential.UserId());
        client->headers["key"] = std::to_string(credential.SessionKey());
    }
}

/// What was lost in an outage is asked again if that has ended meanwhile: nobody needs to read of it then.
static Engine::Task<Engine::HttpResponse> SendRead(Engine::HttpClient client, Engine::HttpRequest request,
                                                   Engine::CancelToken token) {
    const double sent = Engine::Clock::Real();
    try {
        co_return co_await client.Send(request, token);
    } catch (const Engine::NetError&) {
        if (token.IsCanceled() || Engine::Outage::GetEnd() <= sent) throw;
    }
    co_return co_await client.Send(request, token);
}

Engine::Task<Engine::HttpResponse> Service::Send(const Engine::HttpClient& client, Engine::HttpVerb verb,
                                                 const Path& path, const Form& form, const Engine::CancelToken& token,
                                                 bool isChange) {
    Engine::HttpRequest request{.verb = verb, .path = path.text, .isChange = isChange};
    if (!form.empty()) request.body = Engine::HttpForm(form.begin(), form.end());
    if (verb == Engine::HttpVerb::Get && !isChange) return SendRead(client, std::move(request), token);
    return client.Send(std::move(request), token);
}

Engine::Task<Answer> Service::Exchange(Engine::Task<Engine::HttpResponse> response, Label label) {
    try {
        Engine::HttpResponse received = co_await std::move(response);
        Answer answer{std::move(received.body), received.status, received.IsSuccess()};
        if (answer.succeeded && IsWebPage(answer.text)) throw std::runtime_error(unreadable);
        Engine::Outage::Note(answer.status < 500);
        if (!answer.succeeded) {
            Refuse(answer, label);
        } else if (received.date != Engine::DateTime()) {
            Engine::Clock::HearServer(received.date.Ticks());
        }
        co_return answer;
    } catch (const std::exception& error) {
        const auto* lost = dynamic_cast<const Engine::NetError*>(&error);
        if (!lost || lost->failure != Engine::NetFailure::Canceled) {  // else nobody waits for the answer any more
            Engine::Outage::Note(false);
            RaiseError(error);
        }
        co_return Answer{.text = lost && lost->IsUnreachable() ? "Network Unavailable" : error.what(),
                         .error = error.what()};
    }
}

void Service::Refuse(Answer& answer, const Label& label) const {
    const bool isWhole = std::strchr(label.operation, '{');
    std::string text = fmt::format(fmt::runtime(isWhole ? label.operation : refusal), Credential::StoredUserId(),
                                   label.operation, answer.text, TextOf(HttpStatusCode(answer.status)));
    switch (label.logged == Logged::AsService ? logged : label.logged) {
        case Logged::Body:
            Engine::Log::Info("{}", answer.text);
            break;
        case Logged::Nothing:
            break;
        default:
            Engine::Log::Info("{}", text);
    }
    answer.text = std::move(text);
}

bool Service::Parse(Answer& answer, google::protobuf::Message& message) {
    if (!answer.succeeded) return false;
    if (Engine::ParseMessage(answer.text, message)) return true;
    const std::runtime_error error(unreadable);
    RaiseError(error);
    answer = {.text = error.what(), .error = error.what()};
    return false;
}

void Service::RaiseError(const std::exception& error) {
    Engine::Log::Exception(error);
    Engine::Loop::Call("a service's error handler", [&] { Error.Raise(error); });
}

}  // namespace Services

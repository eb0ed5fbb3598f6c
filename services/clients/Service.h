// What every client of the back end derives from. A client is a class with one row for each operation:
//
//     namespace GuildModel = trivanta::services::guild::model;
//
//     class GuildService : public ServiceOf<GuildService> {
//     public:
//         GuildService() : ServiceOf(ServiceConnections::Current().GuildServiceUrl, "{0}, GuildService.{1} : {2}") {}
//
//         auto GuildPreview(int guildId) { return Get<GuildModel::GuildPreviewResult>({"api/Guild/{}", guildId}); }
//         auto Kick(int userId) { return Post<GuildModel::UpdateGuildResult>("api/Guild/Kick", {{"target", userId}}); }
//     };
//
// It is used on the main thread. What comes back is always a value, whatever happened:
//
//     const auto reply = co_await GuildService::Instance().Kick(userId);
//     if (reply.status == 200) Show(reply.message);
//
// Whoever reads the reply includes its messages ("services/schemas/GuildServiceModel.pb.h").
//
// How to write a client (DataService.h is a short one, AccountService.h a long one):
// - The header needs the messages' names alone (GuildServiceModel.fwd.h), so that it costs its readers next to nothing.
//   The client's source file includes the messages and ReadReply.h: that compiles what stands behind the rows.
// - The constructor tells where the service is and how a refusal reads: {0} is the user, {1} the operation, {2} the
//   body of the answer, {3} the name of its status. The log gets that text; with `LogBody` behind it, the body alone.
// - A row is verb (`Get`, `Post`, `Put`, `Delete`), reply, path, form. Request.h tells how values are written. All but
//   `Get` are changes, which are never sent twice.
// - A refusal calls the operation like its method. If it has another name there, that comes last in the row; a name
//   with braces is the whole text. `LogBody` or `LogNothing` come last where one operation logs otherwise:
//       Put<AccountModel::UpdateAccountInfo>("api/account/Badge", {{"slot", slot}}, "UpdateBadge")
//       Get<AccountModel::YantraInfo>("api/account/Yantra", LogBody)
// - `Get<std::string>` asks for a plain text, `GetData<T>` for a message that has no room for a failure's text.
// - What fits none of these becomes a method in the client's source file, made of `Exchange`, `Parse` and a few lines:
//   see AccountService.cpp.
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "engine/net/Http.h"
#include "services/clients/Reply.h"
#include "services/clients/Request.h"
#include "services/clients/ServiceConnections.h"

namespace google::protobuf {
class Message;
}

namespace Services {

/// What a refused request writes into the log.
enum class Logged : std::uint8_t { AsService, Text, Body, Nothing };
inline constexpr Logged LogBody = Logged::Body;
inline constexpr Logged LogNothing = Logged::Nothing;

/// How the log tells that an operation was refused: under its method's name, unless a name is given.
struct Label {
    Label(const char* operation) : operation(operation) {}  // NOLINT: a name is enough
    Label(Logged logged, const char* caller = __builtin_FUNCTION()) : operation(caller), logged(logged) {}  // NOLINT
    Label(const char* operation, Logged logged) : operation(operation), logged(logged) {}

    const char* operation;
    Logged logged = Logged::AsService;
    /// See `Reply::read`.
    bool isRead = false;
};

/// The body of an answer, or what went wrong.
struct Answer {
    std::string text;
    int status = noAnswer;
    bool succeeded = false;
    /// Why there is no usable answer, in the words of the error. Empty when there is one, also for a refusal.
    std::string error = {};
};

class Credential;

class Service : public Engine::Owner {
public:
    /// Raised with every failure that isn't an answer of the back end.
    Engine::Event<const std::exception&> Error;

protected:
    Service(const std::string& address, const char* refusal, Logged logged = Logged::Text);

    template <class T>
    auto Get(const Path& path, Label label = __builtin_FUNCTION(), const Engine::CancelToken& token = {}) {
        label.isRead = true;
        return Call<T>(Engine::HttpVerb::Get, path, {}, label, token);
    }
    /// For changes that the back end wants with the verb of a read.
    template <class T>
    auto GetOnce(const Path& path, Label label = __builtin_FUNCTION()) {
        return Call<T>(Engine::HttpVerb::Get, path, {}, label);
    }
    template <class T>
    auto Post(const Path& path, const Form& form = {}, Label label = __builtin_FUNCTION()) {
        return Call<T>(Engine::HttpVerb::Post, path, form, label);
    }
    template <class T>
    auto Put(const Path& path, const Form& form = {}, Label label = __builtin_FUNCTION()) {
        return Call<T>(Engine::HttpVerb::Put, path, form, label);
    }
    template <class T>
    auto Delete(const Path& path, const Form& form = {}, Label label = __builtin_FUNCTION()) {
        return Call<T>(Engine::HttpVerb::Delete, path, form, label);
    }

    template <class T>
    auto GetData(const Path& path, Label label = __builtin_FUNCTION()) {
        return ReadData<T>(Send(clientProto, Engine::HttpVerb::Get, path), label);
    }

    static Engine::Task<Engine::HttpResponse> Send(const Engine::HttpClient& client, Engine::HttpVerb verb,
                                                   const Path& path, const Form& form = {},
                                                   const Engine::CancelToken& token = {}, bool isChange = false);

    /// Makes a reply of the answer to a request that was sent: a message, or a plain text. It is compiled for all rows
    /// of a client where ReadReply.h is included, though nobody there calls them.
    template <class T>
    [[gnu::used]] Engine::Task<Reply<T>> Read(Engine::Task<Engine::HttpResponse> response, Label label);
    template <class T>
    [[gnu::used]] Engine::Task<DataReply<T>> ReadData(Engine::Task<Engine::HttpResponse> response, Label label);
    /// Waits for the answer and logs what went wrong with it. Throws nothing.
    Engine::Task<Answer> Exchange(Engine::Task<Engine::HttpResponse> response, Label label);
    /// Reads the answer into `message`. If it can't, `answer` tells what went wrong.
    bool Parse(Answer& answer, google::protobuf::Message& message);
    /// Puts into `answer` which operation was refused, and logs it.
    void Refuse(Answer& answer, const Label& label) const;
    /// Logs a failure and raises `Error`.
    void RaiseError(const std::exception& error);

    Engine::HttpClient clientProto, clientString, clientUpload;

    static void AtEnd(void (*end)());

private:
    template <class T>
    auto Call(Engine::HttpVerb verb, const Path& path, const Form& form, Label label,
              const Engine::CancelToken& token = {}) {
        const auto& client = std::is_same_v<T, std::string> ? clientString : clientProto;
        return Read<T>(Send(client, verb, path, form, token, !label.isRead), label);
    }
    void UpdateCredential(const Credential& credential);

    const char* refusal;
    Logged logged;
};

/// Gives a client its one instance, made on first use. It keeps the address that is current then.
template <class T>
class ServiceOf : public Service {
public:
    static T& Instance() {
        if (!instance) {
            instance = Engine::Make<T>();
            AtEnd([] { instance.reset(); });
        }
        return *instance;
    }

protected:
    using Service::Service;

private:
    inline static std::shared_ptr<T> instance;
};

}  // namespace Services

// Sends entries to the back end's log. Nothing uses this yet.
#pragma once

#include "services/clients/Service.h"

namespace Services {

class LogService : public ServiceOf<LogService> {
public:
    LogService() : ServiceOf(ServiceConnections::Current().LogServiceUrl, "") {}

    Engine::Task<> Log(std::string message, std::string trace) { return Send("api/log", message, trace); }
    Engine::Task<> LogError(std::string message, std::string trace) { return Send("api/log/error", message, trace); }

private:
    /// Ends when the entry has been sent or is lost. Nobody reads the answer.
    Engine::Task<> Send(std::string path, std::string message, std::string trace) {
        Engine::HttpRequest request{Engine::HttpVerb::Post, path,
                                    Engine::HttpText{"text/plain", message + "\n" + trace}};
        co_await Exchange(clientProto.Send(std::move(request)), LogNothing);
    }
};

}  // namespace Services

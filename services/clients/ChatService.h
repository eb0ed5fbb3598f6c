// The tokens that let the player into the voice and text chat. It has the address of the account service.
#pragma once

#include "services/clients/Service.h"

namespace Services {

class ChatService : public ServiceOf<ChatService> {
public:
    ChatService() : ServiceOf(ServiceConnections::Current().AccountServiceUrl, "{0}, ChatService.{1} : {2}") {}

    /// The text is a token only with status 200.
    auto GetChatLoginToken() { return Get<std::string>("api/chat/LoginLive"); }
    Engine::Task<Reply<std::string>> GetChatJoinToken(const std::string& channelId);
};

}  // namespace Services

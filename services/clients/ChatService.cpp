// Asks for a channel's token. The channel's id travels as it stands.
#include "services/clients/ChatService.h"

#include "services/clients/ReadReply.h"

namespace Services {

Engine::Task<Reply<std::string>> ChatService::GetChatJoinToken(const std::string& channelId) {
    const auto breaksQuery = [](unsigned char c) { return c <= ' ' || c == 0x7F || c == '&' || c == '#'; };
    if (std::ranges::any_of(channelId, breaksQuery)) {
        const std::invalid_argument error("No chat channel has such an id");
        RaiseError(error);
        return Engine::Task<Reply<std::string>>::Of(Reply<std::string>{error.what(), noAnswer});
    }
    return Get<std::string>("api/chat/JoinLive?channel=" + channelId);
}

}  // namespace Services

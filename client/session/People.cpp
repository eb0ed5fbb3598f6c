#include "client/session/People.h"

#include "client/session/SessionData.h"
#include "services/clients/SocialService.h"

namespace Client::SessionData {

Task<Found<std::string>> GetUsernameById(int userId) {
    auto reply = co_await SocialService::Instance().UsernameById(userId);
    if (!co_await Succeeded(reply)) co_return {};
    std::string name = std::move(*reply.data);
    std::erase_if(name, [](char c) {
        const bool isLetter = (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
        const bool isDigit = c >= '0' && c <= '9';
        return !isLetter && !isDigit && c != ' ' && c != '[' && c != ']';
    });
    co_return name;
}

}  // namespace Client::SessionData

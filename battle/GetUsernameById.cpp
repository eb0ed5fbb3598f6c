/*
 * Fetches a user's name from the social service; the filter runs before the cut, so what it drops
 * doesn't use up the 16 bytes.
 */
#include "battle/GetUsernameById.h"

#include "client/session/People.h"
#include "services/clients/SocialService.h"

namespace Game {

Engine::Task<std::string> GetUsernameById::GetUsername(int userId) {
    constexpr std::size_t Longest = 16;
    const auto reply = co_await Services::SocialService::Instance().UsernameById(userId);
    co_return Client::SessionData::KeepPlainLetters(reply.data.value_or("")).substr(0, Longest);
}

}  // namespace Game

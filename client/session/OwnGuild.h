// `AskGuild`: asks the back end something about the player's own guild. None for a player without one.
//
//     return AskGuild([](int guild) { return GuildService::Instance().GuildBlessing(guild); });
#pragma once

#include "client/session/Account.h"
#include "client/session/Guild.h"
#include "client/session/SessionData.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

/// Who withdraws what was answered just now sees what came of it.
inline Rule RuleOf(Response response) {
    constexpr int NoLongerOpen = 301;
    return response == Response::Cancel ? Rule{.codes = {1, NoLongerOpen}} : Accepted;
}

namespace Detail {

template <class M>
Task<Found<M>> AskAboutGuild(std::function<Task<Services::Reply<M>>(int)> ask, Rule rule) {
    const auto own = co_await GetGuildInfo();
    if (!own) co_return own.IsUnknown() ? Found<M>() : Found<M>::None();
    co_return co_await Ask(ask(own->guild_id()), rule);
}

}  // namespace Detail

template <class F>
auto AskGuild(F ask, Rule rule = {}) {
    using Message = decltype(std::invoke_result_t<F&, int>::Result::message);
    return Detail::AskAboutGuild<Message>(std::move(ask), std::move(rule));
}

}  // namespace Client::SessionData

// Founding a guild: whether its name is free, and the settings that follow.
#include "services/clients/GuildService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Services {

std::string GuildService::ParseErrorCode(int code) {
    // Code 1 is the only one with a text here; 7, for example, gives "Unknown error 7".
    static constexpr ErrorCode texts[] = {{1, "Success"}};
    return ErrorText(texts, code);
}

// The name is taken by value, so the coroutine has its own copy while it waits.
Engine::Task<DataReply<bool>> GuildService::CheckGuildName(std::string guildName) {
    Answer answer = co_await Exchange(
        Send(clientProto, Engine::HttpVerb::Post, "api/Guild/GuildName", {{"name", guildName}}), "CheckGuildName");
    GuildModel::CreateGuildResult holder;
    // When the answer can't be parsed, the data is false, the same as for a taken name. Look at
    // the status and text before trusting it.
    if (!Parse(answer, holder)) co_return DataReply<bool>{std::move(answer.text), {}, answer.status};
    // A guild id of 0 means that no guild has the name, so the data is true when it is free.
    co_return DataReply<bool>{{}, holder.guild_id() == 0, answer.status};
}

Engine::Task<Reply<GuildModel::CreateGuildResult>> GuildService::Create(std::string guildName, std::string guildInitial,
                                                                        Settings settings) {
    Reply<GuildModel::CreateGuildResult> created = co_await Create(guildName, guildInitial);
    // The settings are sent only after status 200 and response code 1.
    if (created.status != 200 || created.message.response_code() != 1) co_return created;
    // The caller gets the reply of the founding alone; the replies to the settings don't change
    // it.
    co_await Furnish(std::move(settings));
    co_return created;
}

Engine::Task<> GuildService::Furnish(Settings settings) {
    // Each update waits for the one before it, and a refused one doesn't stop the rest.
    co_await UpdateMotto(settings.motto);
    co_await UpdateBadge(settings.badges);
    co_await UpdateTag(settings.tag);
    co_await UpdatePlayingTime(settings.playingTime);
    co_await UpdateRequirement(settings.rankRequirement);
    if (!settings.isPrivate) co_await Public();
}

}  // namespace Services

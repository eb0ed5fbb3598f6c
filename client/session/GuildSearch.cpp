/*
 * Covers the way into a guild: checking a name, founding, searching, applying and answering
 * invitations. Founding has a second path for a lost answer, which looks into the account for a
 * guild and completes it. Steps that may change the player's membership name accountInfo, which
 * the membership checks elsewhere depend on. Lists are requested at each call.
 */
#include "client/session/GuildSearch.h"

#include "client/session/Account.h"
#include "client/session/Guild.h"
#include "client/session/Items.h"
#include "client/session/OwnGuild.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Client::SessionData {

Task<Answer> CheckGuildNameAvailability(std::string name) {
    const auto reply = co_await GuildService::Instance().CheckGuildName(name);
    // A failed request or a reply without data gives Unknown, so that a lost connection is never
    // read as a name that is taken.
    if (!co_await Succeeded(reply) || !reply.data) co_return Answer::Unknown;
    co_return *reply.data ? Answer::Yes : Answer::No;
}
static Task<std::optional<GuildModel::CreateGuildResult>> FindFoundedGuild(GuildSettings settings) {
    const auto found = co_await GetGuildOf(AskForAccount(UserId(), true));
    const int guild = found ? found->guild_id() : 0;
    // No guild, or no answer about the account, means that the founding can't be confirmed, and
    // the empty result says so.
    if (guild == 0) co_return {};
    // The guild exists, but its settings may not have been applied when the answer got lost, so
    // they are sent again. The outcome isn't checked: the founding counts as done either way.
    co_await GuildService::Instance().Furnish(std::move(settings));
    auto founded = GoodIf<GuildModel::CreateGuildResult>(true);
    // The id is the only field filled in here; callers can't count on others after a recovered
    // founding.
    founded->set_guild_id(guild);
    co_return founded;
}
Task<Found<GuildModel::CreateGuildResult>> CreateGuild(std::string guildName, std::string guildInitial,
                                                       GuildSettings settings) {
    // The settings are given twice: once for the request, once for FindFoundedGuild, should it be
    // needed.
    return Ask(OrDone(GuildService::Instance().Create(guildName, guildInitial, settings), &FindFoundedGuild, settings),
               Accepted, accountInfo, inventoryItem);
}

Task<FoundList<GuildModel::GuildListItem>> GetSearchGuild(int seed, int page, int count, std::string keyword) {
    return PartOf(Ask(GuildService::Instance().GuildList(seed, page, count, keyword, GuildListSort::RequirementDesc)),
                  &GuildModel::GuildListResult::guild_list);
}
Task<Found<GuildModel::GuildPreviewResult>> GetGuildDetail(int guildId) {
    return Ask(GuildService::Instance().GuildPreview(guildId));
}

GuildChange RequestToGuild(int guildId) {
    return Ask(GuildService::Instance().Request(guildId), Accepted, accountInfo);
}
Task<FoundList<GuildModel::UserRequestItem>> RequestedApplyGuild() {
    return PartOf(Ask(GuildService::Instance().UserRequest()), &GuildModel::UserRequestResult::request_list);
}

Task<GuildInvitations> GetInvitationList(int page, UserInviteSort sorting) {
    const auto reply = co_await Ask(GuildService::Instance().UserInvite(10, page, sorting));
    // A failure leaves `areBlocked` false and the count 0, so these two don't show that the answer
    // is missing.
    if (!reply) co_return GuildInvitations{};
    co_return GuildInvitations{{reply, reply->invite_list()}, reply->block_invite(), int(reply->count())};
}
GuildChange InviteResponse(int inviteId, Response response, bool isUserNotInGuild) {
    return Ask(GuildService::Instance().InviteResponse(inviteId, response), RuleOf(response), [=] {
        // The account is invalidated before the event is raised, so a listener that checks
        // membership at once doesn't get the old state. Cancel is the guild's withdrawal and
        // concerns its member screens; other responses concern the player's invitations.
        if (isUserNotInGuild) accountInfo.Invalidate();
        (response == Response::Cancel ? ManageMemberGuildChanged : InvitationGuildChanged).Raise();
    });
}
GuildChange UpdateDisableGuildInvitation(bool) {
    auto reply = co_await GuildService::Instance().BlockInvite();
    Engine::Log::Info("disable invitation {}", Engine::MessageText(reply.message));
    // The reply is logged before it is judged, and its message is moved out only after the last
    // look at it.
    if (!co_await Succeeded(reply, Accepted)) co_return {};
    co_return std::move(reply.message);
}

}  // namespace Client::SessionData

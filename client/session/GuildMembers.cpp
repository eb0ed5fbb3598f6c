/*
 * Lists guild members, players, invitations and applicants, and sends the requests that bring
 * members in, change their rank or remove them. Lists come either bare or, through PageOf,
 * together with a total count. Nothing is cached here: a list is requested at each call, and a
 * change instead names the shared cells or events that it affects. LeaveGuild also stores its task
 * in a variable that Guild.cpp clears.
 */
#include "client/session/GuildMembers.h"

#include "client/session/Account.h"
#include "client/session/Guild.h"
#include "client/session/OwnGuild.h"
#include "client/session/SessionData.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Client::SessionData {

namespace {

// The page size of the lists below that are asked for by page. The total doesn't depend on it: of
// 23 entries page 3 holds 3, with a count of 23.
constexpr int Rows = 10;

// Splits one answer into the list, picked by the member pointer, and the count. A failure gives an
// empty Found and 0, so the count alone can't tell it from a list without entries; the first half
// of the pair can.
template <class M, class List>
Task<std::pair<Found<List>, int>> PageOf(Task<Found<M>> answer, const List& (M::*list)() const) {
    const Found<M> page = co_await std::move(answer);
    if (!page) co_return std::pair(Found<List>(), 0);
    co_return std::pair(Found<List>(page, ((*page).*list)()), int(page->count()));
}

}  // namespace

// Takes the guild's id instead of looking up the player's own, so it serves other guilds as well.
// GetGuildJoinDate searches this list for the player.
Task<FoundList<GuildModel::GuildMember>> GetGuildMemberList(int guildId) {
    return PartOf(Ask(GuildService::Instance().GuildMember(guildId)), &GuildModel::GuildMemberResult::member_list);
}
Task<FoundList<GuildModel::GuildPanelItem>> GetGuildMemberStatus(int page, GuildPanelSort sorting) {
    return PartOf(AskGuild([=](int guild) { return GuildService::Instance().GuildPanel(guild, page, Rows, sorting); }),
                  &GuildModel::GuildPanelResult::member_list);
}
GuildMemberDetailDummy GetGuildMemberDetail(int, int citrineContri, int oriContri) {
    // The values are matched to the fields by position, so reordering the struct would shift them.
    // With 300 and 50 as arguments the list holds Citrine 300, then ORI 50.
    return {10, 3, {{int(CurrencyType::Citrine), citrineContri}, {int(CurrencyType::ORI), oriContri}}, 99, 5};
}

// ---- Coming in ----

Task<FoundList<GuildModel::SearchPlayerItem>> SeachPlayer(std::string searchKeyword, int searchSeed, int page,
                                                          SearchPlayerSort sorting) {
    return PartOf(Ask(GuildService::Instance().SearchPlayer(searchKeyword, searchSeed, Rows, page, sorting)),
                  &GuildModel::SearchPlayerResult::member_list);
}
Task<FoundList<GuildModel::SearchPlayerItem>> SearchRandom() {
    return PartOf(Ask(GuildService::Instance().SearchRandom(20)), &GuildModel::SearchPlayerResult::member_list);
}
GuildChange InviteToGuild(int playerId) {
    return Ask(GuildService::Instance().Invite(playerId), Accepted, ManageMemberGuildChanged);
}
GuildPage<GuildModel::GuildInviteItem> PendingInviteGuild(std::string searchKeyword, int page,
                                                          GuildInviteSort sorting) {
    return PageOf(Ask(GuildService::Instance().GuildInvite(searchKeyword, Rows, page, sorting)),
                  &GuildModel::GuildInviteResult::invite_list);
}
GuildPage<GuildModel::GuildRequestItem> GetApplicantList(std::string searchKeyword, int page,
                                                         GuildRequestSort sortingState) {
    return PageOf(Ask(GuildService::Instance().GuildRequest(searchKeyword, Rows, page, sortingState)),
                  &GuildModel::GuildRequestResult::request_list);
}
GuildChange RequestResponse(int requestId, Response response) {
    return Ask(GuildService::Instance().RequestResponse(requestId, response), RuleOf(response), [response] {
        // Cancel comes from the applicant himself, so his own account is what may be out of date.
        // Other responses come from the guild's side and change its list of applicants.
        if (response == Response::Cancel) {
            accountInfo.Invalidate();  // he may be in that guild by now
        } else {
            ManageMemberGuildChanged.Raise();
        }
    });
}
GuildChange DeclineAllApplicant() {
    return Ask(GuildService::Instance().RequestResponseAll(Response::Decline), Accepted, ManageMemberGuildChanged);
}

// ---- Rising and going ----

GuildChange ChangeRole(int memberId, MemberRank newRole) {
    // The player's own rank is read from the account's guild info, and a change of roles may alter
    // it, too; hence accountInfo beside the guild.
    return Ask(GuildService::Instance().MemberRank(memberId, newRole), Accepted, accountInfo, currentGuildInfo);
}
GuildChange KickGuildMember(int memberId) {
    return Ask(GuildService::Instance().Kick(memberId), Accepted, currentGuildInfo);
}
// The task is stored before its answer is known, so whoever finds it there must await it to learn
// whether leaving worked.
GuildChange LeaveGuild() { return LeaveGuildTask = Ask(GuildService::Instance().Leave(), Accepted, accountInfo); }

}  // namespace Client::SessionData

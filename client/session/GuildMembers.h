// The members of guilds: who they are, how they come in, rise and go.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "client/session/Guild.h"

namespace Client::SessionData {

using Services::GuildInviteSort, Services::GuildPanelSort, Services::GuildRequestSort, Services::MemberRank;
using Services::SearchPlayerSort;
/// One page of a list, and how many entries the whole list has.
template <class T>
using GuildPage = Task<std::pair<FoundList<T>, int>>;

Task<FoundList<GuildModel::GuildMember>> GetGuildMemberList(int guildId);
/// The members of the player's guild, ten at a time, each with whether he is online.
Task<FoundList<GuildModel::GuildPanelItem>> GetGuildMemberStatus(int page, GuildPanelSort sorting);

struct ResourceContribution {
    int currencyType, amount;
};
struct GuildMemberDetailDummy {
    int missionContribution, expContribution;
    std::vector<ResourceContribution> resourceContribution;
    int reputation, guildWarParticipation;
};
/// The amounts are those that the caller gives. The back end doesn't tell the other values yet: they are the same for
/// all.
GuildMemberDetailDummy GetGuildMemberDetail(int memberId, int citrineContri, int oriContri);

// ---- Coming in ----

Task<FoundList<GuildModel::SearchPlayerItem>> SeachPlayer(std::string searchKeyword, int searchSeed, int page,
                                                          SearchPlayerSort sorting);
Task<FoundList<GuildModel::SearchPlayerItem>> SearchRandom();
GuildChange InviteToGuild(int playerId);
GuildPage<GuildModel::GuildInviteItem> PendingInviteGuild(std::string searchKeyword, int page, GuildInviteSort sorting);
GuildPage<GuildModel::GuildRequestItem> GetApplicantList(std::string searchKeyword, int page,
                                                         GuildRequestSort sortingState);
GuildChange RequestResponse(int requestId, Response response);
GuildChange DeclineAllApplicant();

// ---- Rising and going ----

GuildChange ChangeRole(int memberId, MemberRank newRole);
GuildChange KickGuildMember(int memberId);
/// `LeaveGuildTask` (Guild.h) remembers it.
GuildChange LeaveGuild();

}  // namespace Client::SessionData

// The player's own guild: what it is and has, its settings, and what a member does there each day.
//
// Guilds that one isn't in: GuildSearch.h. Members: GuildMembers.h. Also GuildMissions.h, GuildBlessing.h, GuildWar.h.
#pragma once

#include <string>
#include <vector>

#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/clients/GuildService.h"

namespace Client::SessionData {

using Services::Response;
namespace GuildModel = trivanta::services::guild::model;
using GuildChange = Task<Found<GuildModel::UpdateGuildResult>>;
/// The emblem's three layers, each with its picture and its colour.
using GuildBadge = Services::GuildService::Badge;
using GuildSettings = Services::GuildService::Settings;

// ---- Membership ----

/// The id of the player's guild; 0 when there is none, or when nobody knows.
Task<int> GetGuildId();
Task<Answer> IsInGuild();
Task<Answer> IsGuildLeader(bool forceUpdate);
Task<Answer> IsGuildViceLeader(bool forceUpdate);
/// The time until which the player may join no guild.
Task<Found<GuildModel::UserPenaltyResult>> GetPenaltyGuild();
/// In ticks; 0 when nobody knows.
Task<std::int64_t> GetGuildJoinDate();

// ---- The guild ----

Task<Found<GuildModel::GuildOverviewResult>> GetCurrentGuildInfo();
/// The names of its vice leaders, the earliest first.
Task<FoundList<std::string>> GetGuildVice();
Task<FoundList<GuildModel::GuildLogItem>> GetGuildLogList();
Task<Found<GuildModel::GuildQuotaResult>> GetGuildQuota();
/// Raised when the guild has got or lost members or applicants, and when the player's invitations have changed.
inline Engine::Event<> ManageMemberGuildChanged, InvitationGuildChanged;

// ---- Its treasury ----

/// Raised with the new amount, before anybody else who asked has it.
inline Engine::Event<int> ORIGuildChanged, CitrineGuildChanged;
// The last known amount when there is no answer.
Task<int> GetORIGuild();
Task<int> GetCitrineGuild();

// ---- Its settings ----

Task<bool> ChangeGuildName(std::string name);
GuildChange UpdateGuildInitial(std::string initial);
GuildChange ChangeGuildDescription(std::string description);
GuildChange ChangeGuildEmblem(GuildBadge badge);
GuildChange UpdateGuildRequirement(int rank);
GuildChange UpdateGuildPlayingTime(int playingTime);
GuildChange UpdateGuildTag(int tag);
/// Switches from yes to no or back, whatever the argument says: call it only when the setting has to change.
GuildChange UpdateAutoAcceptApplicant(bool isAutoAccept);

// ---- Each day ----

/// Which `GuildActivity` the player may still do.
Task<Found<GuildModel::ActivityResult>> GetEligibleActivity();
Task<FoundList<GuildModel::RewardItem>> CheckIn();
GuildChange Donate(int citrine);

extern Cell<Found<GuildModel::GuildOverviewResult>> currentGuildInfo;
/// The latest `LeaveGuild`, until the player is seen in a guild again. A player who is out without one was removed.
extern GuildChange LeaveGuildTask;

}  // namespace Client::SessionData

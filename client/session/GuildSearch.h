// Finding a guild: founding one, looking at others, applying, and being invited.
#pragma once

#include <string>

#include "client/session/Guild.h"

namespace Client::SessionData {

using Services::UserInviteSort;

/// Whether no guild has the name.
Task<Answer> CheckGuildNameAvailability(std::string name);
Task<Found<GuildModel::CreateGuildResult>> CreateGuild(std::string guildName, std::string guildInitial,
                                                       GuildSettings settings);

/// Guilds whose names hold the keyword, those with the highest requirements first. Pages count from 1.
Task<FoundList<GuildModel::GuildListItem>> GetSearchGuild(int seed, int page, int count, std::string keyword);
Task<Found<GuildModel::GuildPreviewResult>> GetGuildDetail(int guildId);

GuildChange RequestToGuild(int guildId);
/// The guilds to which the player has applied.
Task<FoundList<GuildModel::UserRequestItem>> RequestedApplyGuild();

struct GuildInvitations {
    FoundList<GuildModel::UserInviteItem> list;
    /// Does the player allow no invitations?
    bool areBlocked = false;
    int count = 0;
};
Task<GuildInvitations> GetInvitationList(int page, UserInviteSort sorting);
/// The player's answer, or the guild's withdrawal.
GuildChange InviteResponse(int inviteId, Response response, bool isUserNotInGuild);
/// Switches from yes to no or back, whatever the argument says: call it only when the setting has to change.
GuildChange UpdateDisableGuildInvitation(bool isDisableInvitation);

}  // namespace Client::SessionData

// Members, requests and activities of guilds, and how lists of them are sorted.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(MemberRank, std::int32_t, GuildMaster = 1, Officer = 2, Member = 3);

/// By the time since a member joined.
ENGINE_ENUM(MemberTier, std::int32_t, Member = 1, Rookie = 2, Elite = 3, Veteran = 4);

/// To invitations and requests.
ENGINE_ENUM(Response, std::int32_t, Accept = 1, Decline = 2, Cancel = 3);

ENGINE_ENUM(GuildActivity, std::int32_t, CheckIn = 0, Donate = 1);

ENGINE_ENUM(BlessingBuffType, std::int32_t, ORI = 1, EXP = 2);

ENGINE_ENUM(GuildListSort, std::int32_t, RequirementAsc = 1, RequirementDesc = 2);

ENGINE_ENUM(GuildDetailSort, std::int32_t, MemberRankAsc = 1, MemberRankDesc = 2, Status = 3);

ENGINE_ENUM(GuildViceSort, std::int32_t, NameAsc = 1, NameDesc = 2, JoinDateAsc = 3, JoinDateDesc = 4);

ENGINE_ENUM(GuildPanelSort, std::int32_t, NameAsc = 1, NameDesc = 2, RankAsc = 3, RankDesc = 4);

ENGINE_ENUM(GuildRequestSort, std::int32_t, DateAsc = 1, DateDesc = 2);

ENGINE_ENUM(GuildInviteSort, std::int32_t, DateAsc = 1, DateDesc = 2);

ENGINE_ENUM(UserInviteSort, std::int32_t, DateAsc = 1, DateDesc = 2);

ENGINE_ENUM(SearchPlayerSort, std::int32_t, NameAsc = 1, NameDesc = 2, RankAsc = 3, RankDesc = 4);

}  // namespace Services

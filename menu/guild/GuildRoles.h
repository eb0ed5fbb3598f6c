// What the members of a guild are called by their rank in it.
#pragma once

#include <string>

#include "client/texts/LocalizedData.h"
#include "services/clients/ids/Guild.h"

namespace Menu::Guilds {

/// Empty for what is no rank.
inline std::string GetRoleText(Services::MemberRank rank) {
    using enum Services::MemberRank;
    const char* const key = rank == GuildMaster ? "guild_leader"
                            : rank == Officer   ? "guild_viceleader"
                            : rank == Member    ? "guild_member"
                                                : nullptr;
    return key ? Client::LocalizedData::GetLocalizedValue(key) : "";
}

}  // namespace Menu::Guilds

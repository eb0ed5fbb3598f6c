// What all answers about guilds have in common.
#pragma once

#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/GuildHall.h"
#include "peers/world/People.h"

namespace Peers {

/// The things that answers about guilds look at.
struct GuildWorld {
    enum Refusal : std::uint16_t {
        CantCome = 115,
        IsFull = 203,
        NoSuchGuild = 301,
        NotAllowed = 402,
        NotNow = 753,
        NameIsTaken = 1005
    };

    /// None when the player is in no guild.
    Guild* GetMine() const { return hall.FindGuildOf(People::MyId); }
    bool HasRank(Services::MemberRank lowest) const {
        return GetMine() && GetMine()->Find(People::MyId)->rank <= lowest;
    }
    bool IsLeader() const { return HasRank(Services::MemberRank::GuildMaster); }
    /// The master, or one of his vice leaders.
    bool Manages() const { return HasRank(Services::MemberRank::Officer); }

    BackEnd& backEnd;
    GuildHall& hall = backEnd.Know<GuildHall>();
    People& people = backEnd.Know<People>();
    Purse& purse = backEnd.Know<Purse>();
};

/// Fills in an entry of a list of guilds.
template <class Item>
void Describe(const Guild& guild, Item& item) {
    item.set_guild_id(guild.id);
    item.set_guild_name(guild.name);
    item.set_member(int(guild.members.size()));
    item.set_max_member(GuildHall::MostMembers);
    item.set_rank_requirement(guild.requirement);
    if constexpr (requires { item.set_private_(true); }) item.set_private_(guild.isPrivate);
    if constexpr (std::is_same_v<decltype(item.level()), std::int32_t>) item.set_level(guild.level);
    WriteBadge(guild, *item.mutable_badge());
}

}  // namespace Peers

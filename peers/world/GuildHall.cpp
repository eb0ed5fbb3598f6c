#include "peers/world/GuildHall.h"

#include "client/tables/MissionData.h"
#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "peers/BackEnd.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Matches.h"
#include "peers/world/Others.h"

namespace Peers {

using Engine::Clock;
using Services::MemberRank;

namespace {

constexpr double TimeToAnswer = 4;

/// The other members play, too. Missions of even groups are for each alone.
void HelpWith(Mission& mission) {
    const bool isShared = mission.id / 100 % 2 == 1;
    if (isShared) Missions::Advance(std::span(&mission, 1), Feats{{mission.feat, 1}});
}

}  // namespace

Guild::Member* Guild::Find(int userId) {
    const auto member = std::ranges::find(members, userId, &Member::userId);
    return member == members.end() ? nullptr : &*member;
}

int Guild::GetLeader() const {
    const auto leader = std::ranges::find(members, MemberRank::GuildMaster, &Member::rank);
    return leader == members.end() ? 0 : leader->userId;
}

void Guild::GainExperience(int amount) {
    experience += int(float(amount) * GetBonus(blessing));
    while (experience >= GetNextLevel()) {
        experience -= GetNextLevel();
        ++level;
    }
}

GuildHall::GuildHall(BackEnd& backEnd) : backEnd(backEnd), people(backEnd.Know<People>()) {
    constexpr struct {
        const char *name, *initial, *motto;
    } known[] = {{"Rimba Raya", "RMB", "Slow is smooth, smooth is fast."},
                 {"Ombak Selatan", "OMB", "One team, one heart."},
                 {"Kopi Pagi", "KPI", "No match before the first cup."},
                 {"Garuda Muda", "GMD", "Young, but not for long."},
                 {"Lentera", "LNT", "We play at night."},
                 {"Tapak Suci", "TPS", "Respect first, rank later."},
                 {"Badai Timur", "BDT", "Push, push, push."},
                 {"Sawah Hijau", "SWH", "Farmers of gold."},
                 {"Anak Gunung", "AGN", "Higher."},
                 {"Santai Club", "SNT", "Nobody shouts here."},
                 {"Pasar Malam", "PSM", "Something for everybody."},
                 {"Nusantara", "NSA", "From west to east."}};
    // One guild has a list of members that goes on below the screen.
    constexpr int LargeGuild = 10;
    const auto strangers = people.PickStrangers(60);
    std::size_t next = 0;
    for (const auto& [name, initial, motto] : known) {
        const int id = int(guilds.size()) + 1;
        Guild& guild = guilds.emplace_back();
        guild.id = id;
        guild.name = name;
        guild.initial = initial;
        guild.motto = motto;
        guild.badge = {{{101 + id % 7, 1 + id % 5}, {201 + id % 3, 1 + id % 4}, {301 + id % 7, 1 + id % 6}}};
        guild.tag = (1 + id % 2) | 4 << id % 3;
        guild.playingTime = (1 + id % 3) | (id % 4 == 3 ? 28 : 4 << id % 4);
        guild.requirement = id % 4;
        guild.isPrivate = id % 3 == 0;
        guild.level = 1 + id % 6;
        guild.blessing = 1 + id % 3;
        guild.treasury = {{CurrencyType::ORI, guild.level * 4000}, {CurrencyType::Citrine, guild.level * 150}};
        const std::size_t count = id == LargeGuild ? 12 : id < 4 ? 4 : 3;
        for (std::size_t i = 0; i < count; ++i) {
            const MemberRank rank = i == 0   ? MemberRank::GuildMaster
                                    : i == 1 ? MemberRank::Officer
                                             : MemberRank::Member;
            const int member = strangers.at(next++)->id;
            Join(guild, member, rank);
            guild.members.back().since -= (500 - id * 20 - int(i) * 15) * OneDay;
            guild.log.front().date = guild.members.back().since;
            guild.members.back().earned = member % 7 * 2500;
        }
    }
    constexpr std::pair<int, Feat> Wanted[] = {
        {10101, Feat::MatchWithGuild}, {10202, Feat::Match}, {20102, Feat::Win},
        {20203, Feat::Kill},           {30101, Feat::Giant}, {30202, Feat::BestOfTeam}};
    for (const auto& [mission, feat] : Wanted) {
        const auto id = Services::GuildMissionId(mission);
        const int difficulty = mission / 10000;
        missions.push_back({mission,
                            feat,
                            std::max(1, Client::MissionData::GetMaxObjectiveCount(id)),
                            {Money(CurrencyType::ORI, difficulty * 300), Money(CurrencyType::Lotus, difficulty * 2)}});
    }
    backEnd.Know<Missions>().Counted.Add(this, [this](const Feats& feats) {
        if (FindGuildOf(People::MyId)) Missions::Advance(missions, feats);
    });
    backEnd.Know<Matches>().Ended.Add(this, &GuildHall::Earn);
    backEnd.Know<Calendar>().DayBegan.Add(this, [this](const NewDay& day) {
        hasCheckedIn = hasDonated = hasPlayed = false;
        if (day.Begins(7)) {
            for (Mission& mission : missions) mission.progress = 0, mission.isClaimed = false;
            claimedIn.clear();
        } else if (FindGuildOf(People::MyId)) {
            for (Mission& mission : missions) HelpWith(mission);
        }
    });
}

/// His match brings the guild's treasury a share.
void GuildHall::Earn() {
    constexpr int Share = 100;
    Guild* const mine = FindGuildOf(People::MyId);
    if (!mine) return;
    const int share = int(Share * Guild::GetBonus(mine->blessing));
    mine->treasury[CurrencyType::ORI] += share;
    mine->Find(People::MyId)->earned += share;
}

Guild* GuildHall::Find(int guildId) {
    const auto guild = std::ranges::find(guilds, guildId, &Guild::id);
    return guild == guilds.end() ? nullptr : &*guild;
}

Guild* GuildHall::FindGuildOf(int userId) {
    const auto guild = std::ranges::find_if(guilds, [=](Guild& each) { return each.Find(userId); });
    return guild == guilds.end() ? nullptr : &*guild;
}

void GuildHall::Write(Guild& guild, int text, const std::string& parameters) {
    guild.log.push_front({text, parameters, Clock::UtcTicks()});
}

void GuildHall::Join(Guild& guild, int userId, MemberRank rank) {
    Leave(userId);
    // What was between him and other guilds is settled.
    for (auto* wishes : {&requests, &invitations}) {
        std::erase_if(*wishes, [=](const Wish& wish) { return wish.userId == userId; });
    }
    guild.members.push_back({userId, rank, Clock::UtcTicks()});
    Write(guild, Joined, fmt::format(R"({{"user_id": {}}})", userId));
}

void GuildHall::Leave(int userId) {
    Guild* const guild = FindGuildOf(userId);
    if (!guild) return;
    std::erase_if(guild->members, [=](const Guild::Member& each) { return each.userId == userId; });
    Write(*guild, Left, fmt::format(R"({{"user_id": {}}})", userId));
    if (!guild->members.empty() && guild->GetLeader() == 0) guild->members.front().rank = MemberRank::GuildMaster;
}

void GuildHall::AddWish(std::vector<Wish>& wishes, int guildId, int userId) {
    constexpr std::int64_t Lasts = 3 * OneDay;
    wishes.push_back({++latestWish, guildId, userId, Now() + TimeToAnswer, Clock::UtcTicks() + Lasts});
}
void GuildHall::Invite(const Guild& guild) { AddWish(invitations, guild.id, People::MyId); }
void GuildHall::Request(int userId) {
    if (const Guild* guild = FindGuildOf(People::MyId)) AddWish(requests, guild->id, userId);
}

void GuildHall::Continue() {
    const Guild* const mine = FindGuildOf(People::MyId);
    const auto settle = [&](std::vector<Wish>& wishes, auto isForOthers) {
        std::vector<Wish> settled;
        std::erase_if(wishes, [](const Wish& wish) { return wish.until <= Clock::UtcTicks(); });
        std::ranges::copy_if(wishes, std::back_inserter(settled),
                             [&](const Wish& wish) { return isForOthers(wish) && wish.answeredAt <= Now(); });
        for (const Wish& wish : settled) {
            std::erase_if(wishes, [&](const Wish& each) { return each.id == wish.id; });
            Join(*Find(wish.guildId), wish.userId);
        }
    };
    settle(requests, [&](const Wish& wish) { return !mine || wish.guildId != mine->id; });
    settle(invitations, [](const Wish& wish) { return wish.userId != People::MyId; });
}

std::vector<Thing> GuildHall::TakeCaught() {
    std::vector<Thing> things;
    if (!std::exchange(game.isRunning, false)) return things;
    for (const int place : game.caught) things.push_back(game.prizes.at(std::size_t(place)).second);
    return things;
}

Engine::Task<> GuildHall::CatchUp() {
    co_await Engine::NextFrame();  // then the back end has read the letters, too
    backEnd.Know<Letters>().SendRest(TakeCaught());
    backEnd.save();
}

PEERS_KEEP("guilds", GuildHall);

}  // namespace Peers

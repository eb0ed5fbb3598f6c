/*
 * Sets up a dozen guilds of strangers with their missions, and keeps them moving whether or not
 * the player is in one. The constructor builds them and subscribes to what missions, matches and
 * new days report; Continue settles the open wishes each time it is called, and may start a new
 * one. Join and Leave move people: together they hold a person to one guild at a time, log the
 * change and clear wishes that have lost their point. Both can erase from requests and
 * invitations, so no iterator or reference into those lists may be held across them.
 */
#include "peers/world/GuildHall.h"

#include "client/tables/MissionData.h"
#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "peers/BackEnd.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Luck.h"
#include "peers/world/Matches.h"
#include "peers/world/Others.h"

namespace Peers {

using Engine::Clock;
using Services::MemberRank;

namespace {

constexpr double TimeToAnswer = 4;
// Three minutes in ticks: the pause after the player joins a guild, and the step that
// AddWishOfOthers multiplies.
constexpr std::int64_t SoonestWish = 3 * Engine::TimeSpan::TicksPerMinute;

/// The other members play, too. Missions of even groups are for each alone.
void HelpWith(Mission& mission) {
    // The parity of the id without its last two digits decides: 10101 gives 101, which is odd and
    // shared, and 10202 gives 102, which is not.
    const bool isShared = mission.id / 100 % 2 == 1;
    if (isShared) Missions::Advance(std::span(&mission, 1), Feats{{mission.feat, 1}});
}

}  // namespace

// The pointer leads into the vector, so it holds only until somebody joins or leaves this guild.
Guild::Member* Guild::Find(int userId) {
    const auto member = std::ranges::find(members, userId, &Member::userId);
    return member == members.end() ? nullptr : &*member;
}

// 0 means that nobody leads, and FindLeader relies on it.
int Guild::GetLeader() const {
    const auto leader = std::ranges::find(members, MemberRank::GuildMaster, &Member::rank);
    return leader == members.end() ? 0 : leader->userId;
}

void Guild::FindLeader() {
    // Join appends, so the front is the one who has been here longest. With a leader in place
    // nothing changes, and an empty guild stays without one.
    if (!members.empty() && GetLeader() == 0) members.front().rank = MemberRank::GuildMaster;
}

void Guild::GainExperience(int amount) {
    // The bonus is applied first and the fraction dropped. With blessing 2, 2000 become 2200; a
    // guild of level 1 with 900 then has 3100.
    experience += int(float(amount) * GetBonus(blessing));
    // One gain can bring several levels, and the threshold grows with each. From 3100 at level 1,
    // 1000 go, then 2000 at level 2, which leaves level 3 with 100.
    while (experience >= GetNextLevel()) {
        experience -= GetNextLevel();
        ++level;
    }
}

bool Guild::RaiseBlessing(CurrencyType currency) {
    const int price = GetBlessingPrice(currency);
    // A currency that the treasury has never held is created here with 0, so it counts as too
    // little. At blessing 2 the price is 400 in Citrine or 10000 in ORI. Nothing is paid unless
    // the level rises.
    if (blessing >= GuildHall::HighestBlessing || treasury[currency] < price) return false;
    treasury[currency] -= price;
    ++blessing;
    return true;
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
    // The guilds below take 48 of them: 12 for the large one, 4 for each of the first three and 3
    // for each of the other eight. More members need more strangers, or at() throws.
    const auto strangers = people.PickStrangers(60);
    std::size_t next = 0;
    for (const auto& [name, initial, motto] : known) {
        // Ids run from 1, so 0 is never a guild, and all that follows is derived from the id and
        // comes out the same for every new account.
        const int id = int(guilds.size()) + 1;
        Guild& guild = guilds.emplace_back();
        guild.id = id;
        guild.name = name;
        guild.initial = initial;
        guild.motto = motto;
        guild.badge = {{{101 + id % 7, 1 + id % 5}, {201 + id % 3, 1 + id % 4}, {301 + id % 7, 1 + id % 6}}};
        // The shift binds tighter than the bitwise or: id 5 gives 2 | 16, which is 18.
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
            // Join has stamped the present moment, so it is moved back by days: 480 for the leader
            // of guild 1, 135 for the last member of guild 10. The result must stay above 0, or
            // somebody would have joined in the future.
            guild.members.back().since -= (500 - id * 20 - int(i) * 15) * OneDay;
            // Join has just put its entry at the front of the log, and that must tell the same
            // date as the member.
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
        // The leading digit sets the reward: 30101 pays 900 ORI and 6 Lotus. The objective is at
        // least 1, even if the table gives less.
        missions.push_back({mission,
                            feat,
                            std::max(1, Client::MissionData::GetMaxObjectiveCount(id)),
                            {Money(CurrencyType::ORI, difficulty * 300), Money(CurrencyType::Lotus, difficulty * 2)}});
    }
    backEnd.Know<Missions>().Counted.Add(this, [this](const Feats& feats) {
        // What the player does without a guild doesn't count towards these missions.
        if (FindGuildOf(People::MyId)) Missions::Advance(missions, feats);
    });
    backEnd.Know<Matches>().Ended.Add(this, &GuildHall::Earn);
    backEnd.Know<Calendar>().DayBegan.Add(this, &GuildHall::Begin);
}

void GuildHall::Begin(const NewDay& day) {
    const Guild* const mine = FindGuildOf(People::MyId);
    hasCheckedIn = hasDonated = hasPlayed = false;
    // A new week wipes the missions instead of helping with them, so the others' first step comes
    // on the day after.
    if (day.Begins(7)) {
        for (Mission& mission : missions) mission.progress = 0, mission.isClaimed = false;
        claimedIn.clear();
        initialsLeft = InitialsAWeek;
    } else if (mine) {
        for (Mission& mission : missions) HelpWith(mission);
    }
    for (Guild& guild : guilds) {
        const bool isTheirs = guild.GetLeader() != People::MyId;
        // Guilds that the player doesn't lead buy at most one level a day, and touch Citrine only
        // if ORI didn't do. In his own guild the treasury is left to him.
        if (isTheirs && !guild.RaiseBlessing(CurrencyType::ORI)) guild.RaiseBlessing(CurrencyType::Citrine);
    }
    LetSomeGo();
}

// Each pass lets one member go and counts again, until eight people are free or no guild is above
// its minimum. The player's guild keeps 25, the others 2.
void GuildHall::LetSomeGo() {
    constexpr std::size_t FewestFree = 8, SmallGuild = 2, LargeGuild = 25;
    while (FindFree().size() < FewestFree) {
        Guild* largest = nullptr;
        for (Guild& guild : guilds) {
            const std::size_t kept = guild.Find(People::MyId) ? LargeGuild : SmallGuild;
            // Strictly larger, so among equals the first guild stays chosen.
            const bool isLarger = !largest || guild.members.size() > largest->members.size();
            if (guild.members.size() > kept && isLarger) largest = &guild;
        }
        if (!largest) return;
        // Searched from the back, because the latest to join stand there. A chosen guild has at
        // least three members, so somebody other than the player is always found.
        const auto latest = std::find_if(largest->members.rbegin(), largest->members.rend(),
                                         [](const Guild::Member& each) { return each.userId != People::MyId; });
        Leave(latest->userId);
    }
}

/// His match brings the guild's treasury a share.
void GuildHall::Earn() {
    constexpr int Share = 100;
    Guild* const mine = FindGuildOf(People::MyId);
    if (!mine) return;
    // With blessing 2 the share is 110. The treasury and the member's own record get the same
    // amount.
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
    // The newest event stands first; the constructor counts on that when it changes the date.
    guild.log.push_front({text, parameters, Clock::UtcTicks()});
}

void GuildHall::Join(Guild& guild, int userId, MemberRank rank) {
    // Leaving comes first, so that nobody is ever a member twice. It does nothing for somebody
    // without a guild.
    Leave(userId);
    // What was between him and other guilds is settled.
    for (auto* wishes : {&requests, &invitations}) {
        std::erase_if(*wishes, [=](const Wish& wish) { return wish.userId == userId; });
    }
    // Gives the player some quiet after he has come in, whatever time was set before.
    if (userId == People::MyId) nextWish = Clock::UtcTicks() + SoonestWish;
    guild.members.push_back({userId, rank, Clock::UtcTicks()});
    Write(guild, Joined, fmt::format(R"({{"user_id": {}}})", userId));
}

void GuildHall::Leave(int userId) {
    Guild* const guild = FindGuildOf(userId);
    if (!guild) return;
    std::erase_if(guild->members, [=](const Guild::Member& each) { return each.userId == userId; });
    Write(*guild, Left, fmt::format(R"({{"user_id": {}}})", userId));
    // If the leader has gone, the rank passes on at once, before anybody can ask for the leader.
    guild->FindLeader();
    // An empty guild stays in the list, so ids and pointers to guilds remain good; only its wishes
    // go.
    if (!guild->members.empty()) return;
    for (auto* wishes : {&requests, &invitations}) {  // nobody is left to answer, or to come to
        std::erase_if(*wishes, [=](const Wish& wish) { return wish.guildId == guild->id; });
    }
}

void GuildHall::AddWish(std::vector<Wish>& wishes, int guildId, int userId) {
    constexpr std::int64_t Lasts = 3 * OneDay;
    // Both lists share one counter, so an id is unique across them. New wishes go to the end,
    // which keeps each list oldest first, and sorting by date builds on that.
    wishes.push_back({++latestWish, guildId, userId, Now() + TimeToAnswer, Clock::UtcTicks() + Lasts});
}
void GuildHall::Invite(const Guild& guild) { AddWish(invitations, guild.id, People::MyId); }
void GuildHall::Request(int userId) {
    if (Guild* const guild = FindGuildOf(People::MyId)) Apply(*guild, userId);
}
void GuildHall::Apply(Guild& guild, int userId) {
    // Only a private guild makes a wish of it. The size of the guild isn't looked at here, so that
    // is for the caller to check.
    guild.isPrivate ? AddWish(requests, guild.id, userId) : Join(guild, userId);
}

std::vector<int> GuildHall::FindFree() {
    std::vector<int> free;
    for (const Person& person : people.GetAll()) {
        const auto isHis = [&](const Wish& wish) { return wish.userId == person.id; };
        // An open wish counts as taken, so nobody is picked for a second guild while the first
        // still has to answer.
        const bool isTaken = person.id == People::MyId || FindGuildOf(person.id) ||
                             std::ranges::any_of(requests, isHis) || std::ranges::any_of(invitations, isHis);
        if (!isTaken) free.push_back(person.id);
    }
    return free;
}

void GuildHall::AddWishOfOthers() {
    constexpr int MostOpen = 3, Latest = 20, StepWithGuilds = 10;
    auto& luck = backEnd.Know<Luck>();
    // Set before any of the returns below, so a call that finds nothing to do also waits. A throw
    // of 7 means 21 minutes.
    nextWish = Clock::UtcTicks() + SoonestWish * luck.Throw(1, Latest);
    if (Guild* const mine = FindGuildOf(People::MyId)) {
        if (mine->Find(People::MyId)->rank == MemberRank::Member) return;  // he has nobody to answer
        std::vector<int> free = FindFree();
        std::erase_if(free, [&](int user) { return people.Find(user)->standing.rank < mine->requirement; });
        // With three requests open, no more come until the player has answered some or they run
        // out.
        const bool hasRoom =
            mine->members.size() < MostMembers && std::ranges::count(requests, mine->id, &Wish::guildId) < MostOpen;
        if (hasRoom && !free.empty()) Apply(*mine, luck.Pick(free));
        return;
    }
    // Before his first steps have opened the guilds to him, he can't answer.
    if (!Missions::Find(backEnd.Know<Missions>().beginner, StepWithGuilds)->isClaimed) return;
    std::vector<const Guild*> wanting;
    for (const Guild& guild : guilds) {
        // A guild with an open invitation is passed over, so it doesn't ask twice.
        const bool isKnown =
            std::ranges::any_of(invitations, [&](const Wish& wish) { return wish.guildId == guild.id; });
        if (!isKnown && !guild.members.empty() && guild.requirement <= people.GetMe().standing.rank)
            wanting.push_back(&guild);
    }
    const bool isOpen = !blocksInvitations && std::ranges::count(invitations, People::MyId, &Wish::userId) < MostOpen;
    if (isOpen && !wanting.empty()) Invite(*luck.Pick(wanting));
}

void GuildHall::Continue() {
    const auto settle = [this](std::vector<Wish>& wishes, auto isForOthers) {
        // Expired wishes go first, so that one which is both due and expired brings nobody in.
        std::erase_if(wishes, [](const Wish& wish) { return wish.until <= Clock::UtcTicks(); });
        const auto isDue = [&](const Wish& wish) { return wish.answeredAt <= Now() && isForOthers(wish); };
        // Who has come into one guild wants into no other any more.
        for (auto due = wishes.begin(); (due = std::ranges::find_if(wishes, isDue)) != wishes.end();) {
            // Copied, because the erasure and Join would destroy the original. If the guild is
            // full by now, the wish is dropped without an answer.
            const Wish wish = *due;
            wishes.erase(due);
            Guild& guild = *Find(wish.guildId);
            if (guild.members.size() < MostMembers) Join(guild, wish.userId);
        }
    };
    settle(requests, [this](const Wish& wish) {
        Guild& guild = *Find(wish.guildId);
        const Guild::Member* const me = guild.Find(People::MyId);
        // A guild that has opened its doors since lets the waiting ones in, too. The player
        // decides only where he is in the guild and ranks above a plain member.
        return !guild.isPrivate || !me || me->rank == MemberRank::Member;  // else he answers
    });
    // Invitations to the player wait for his own answer until they expire.
    settle(invitations, [](const Wish& wish) { return wish.userId != People::MyId; });
    if (Clock::UtcTicks() >= nextWish) AddWishOfOthers();
}

std::vector<Thing> GuildHall::TakeCaught() {
    std::vector<Thing> things;
    // The flag is cleared in the same step as it is read, so a second call gives nothing and no
    // prize is handed out twice.
    if (!std::exchange(game.isRunning, false)) return things;
    for (const int place : game.caught) things.push_back(game.prizes.at(std::size_t(place)).second);
    return things;
}

Engine::Task<> GuildHall::CatchUp() {
    co_await Engine::NextFrame();  // then the back end has read the letters, too
    backEnd.Know<Letters>().SendRest(TakeCaught());
    // Writes down that the game has ended, so that the next start doesn't find it running again.
    backEnd.save();
}

PEERS_KEEP("guilds", GuildHall);

}  // namespace Peers

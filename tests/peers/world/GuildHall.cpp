/*
 * Keeps the guilds of the world and answers the requests about them. GuildHall holds the state:
 * guilds with their members and logs, pending wishes (requests to join and invitations), and what
 * the player did today and this week. The Serve functions put answers on top of it, which reach it
 * through Hall. Time moves on only when it is asked for: Continue() lets other people settle
 * wishes that are due, and Refresh() resets the daily and weekly state, so handlers that depend on
 * either call it first. Membership changes through Join and Leave, which keep the log and the
 * leadership in order.
 */
#include "tests/peers/world/GuildHall.h"

#include "client/tables/MissionData.h"
#include "engine/core/Clock.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "tests/peers/world/Answers.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/Others.h"
#include "tests/peers/world/People.h"

namespace Peers {

namespace Model = trivanta::services::guild::model;
using Engine::Clock;
using Services::MemberRank;
using Services::Response;
using Req = BackEnd::Request;

namespace {

constexpr std::int64_t OneDay = 86400 * Clock::TicksPerSecond;
// Added to Now() when a wish is made. Until then Continue() leaves the wish alone, so a client can
// see it pending and cancel it.
constexpr double TimeToAnswer = 4;

// Kinds of log entries. The number goes to the client as it is, beside the parameters that belong
// to it.
enum Text : std::uint8_t { Joined = 1, Left = 2, NewRank = 3, Donated = 4 };
// Response codes for what is refused; Done is the one for success.
enum Refusal : std::uint16_t { IsFull = 203, NoSuchGuild = 301, NotAllowed = 402, NotNow = 753, NameIsTaken = 1005 };

Thing Coins(int amount) { return {ItemType::Currency, int(CurrencyType::ORI), amount}; }

// Days are counted in sevens, and the result is the start of the next seven. Day 739000 is in week
// 105571, so the answer is day 105572 * 7 = 739004. On the first day of a week it is seven days
// ahead, never today. Refresh() divides in the same way, so missions start anew at the very date
// that is announced here.
std::int64_t NextMonday() { return (Clock::UtcTicks() / OneDay / 7 + 1) * 7 * OneDay; }

}  // namespace

// Null if he is no member. The pointer leads into `members`, so do not keep it across a Join or
// Leave.
Guild::Member* Guild::Find(int userId) {
    const auto member = std::ranges::find(members, userId, &Member::userId);
    return member == members.end() ? nullptr : &*member;
}

// 0 means that nobody leads, which is how Leave finds out that it has to name a successor.
int Guild::GetLeader() const {
    const auto leader = std::ranges::find(members, MemberRank::GuildMaster, &Member::rank);
    return leader == members.end() ? 0 : leader->userId;
}

// Founds the known guilds with four members each, sets up the weekly missions and starts to listen
// for ended matches. What varies between the guilds is computed from their ids, so it comes out
// the same in each run.
GuildHall::GuildHall(BackEnd& backEnd) {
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
    // Twelve guilds of four take 48 of these. The rest stay without a guild from here, so there is
    // somebody left to invite.
    const auto people = backEnd.Know<People>().PickStrangers(60);
    for (const auto& [name, initial, motto] : known) {
        // Ids count from 1 in the order of the list. Founding a guild later goes on from the last
        // one.
        const int id = int(guilds.size()) + 1;
        Guild& guild = guilds.emplace_back();
        guild.id = id;
        guild.name = name;
        guild.initial = initial;
        guild.motto = motto;
        // Three layers, each a shape and its colour. Guild 7 gets shape 101 in colour 3, 202 in
        // colour 4 and 301 in colour 2.
        guild.badge = {{{101 + id % 7, 1 + id % 5}, {201 + id % 3, 1 + id % 4}, {301 + id % 7, 1 + id % 6}}};
        // Bit flags: one of the two lowest bits, joined with one of the next three. Guild 1 gets 2
        // | 8 = 10, guild 2 gets 1 | 16 = 17.
        guild.tag = (1 + id % 2) | 4 << id % 3;
        // Flags again. 28 is 4 | 8 | 16, so each fourth guild, beginning with the third, has all
        // three of the upper bits and the others have one: guild 1 gets 2 | 8 = 10, guild 3 gets 1
        // | 28 = 29.
        guild.playingTime = (1 + id % 3) | (id % 4 == 3 ? 28 : 4 << id % 4);
        guild.requirement = id % 4;
        guild.isPrivate = id % 3 == 0;
        guild.level = 1 + id % 6;
        guild.blessing = id % 4;
        for (std::size_t i = 0; i < 4; ++i) {
            const MemberRank rank = i == 0   ? MemberRank::GuildMaster
                                    : i == 1 ? MemberRank::Officer
                                             : MemberRank::Member;
            // Guild 1 takes the people 0 to 3, guild 2 those from 4 to 7, and guild 12 ends at 47.
            // No two guilds share a person this way, which matters because Join would take him out
            // of the earlier one.
            Join(guild, people.at((std::size_t(id) - 1) * 4 + i)->id, rank);
        }
    }
    // The first digit is the difficulty. It also sets the reward: 300, 600 and 900 coins.
    for (const int mission : {10101, 20101, 30101}) {
        const auto id = Services::GuildMissionId(mission);
        missions.push_back(
            {mission, 0, std::max(1, Client::MissionData::GetMaxObjectiveCount(id)), {Coins(mission / 10000 * 300)}});
    }
    // Sets `today`, so that the first request of the same day finds nothing to reset.
    Refresh();
    backEnd.Know<Matches>().Ended.Add(this, &GuildHall::OnMatchEnded);
}

// Starts a new day, and a new week if one has begun, by comparing the current day with the one
// seen last. It is cheap to call often, since on the same day it returns at once. Days without a
// call are no problem: however many have passed, one reset is enough.
void GuildHall::Refresh() {
    const std::int64_t now = Clock::UtcTicks() / OneDay;
    if (now == today) return;
    hasCheckedIn = hasDonated = hasPlayed = false;
    // Weeks are compared by number and not by counting seven days since the last reset. From day
    // 20 to day 21 the week goes from 2 to 3 and the missions begin anew; from 21 to 22 it stays 3
    // and they go on.
    if (now / 7 != today / 7) {
        for (Mission& mission : missions) mission.progress = 0, mission.isClaimed = false;
        hasClaimedBonus = false;
    }
    today = now;
}

void GuildHall::OnMatchEnded() {
    // Before counting, or a match that ends after the turn of the week would add to the old
    // progress and then be wiped by the next request.
    Refresh();
    // Matches count for the missions only while the player is in a guild. One match moves all of
    // them on by one.
    if (FindGuildOf(People::MyId)) Missions::Advance(missions, 1);
}

Guild* GuildHall::Find(int guildId) {
    const auto guild = std::ranges::find(guilds, guildId, &Guild::id);
    return guild == guilds.end() ? nullptr : &*guild;
}

// Looks through the members of the guilds, as a person does not know his guild. Join keeps him
// from being in two, so the first hit is the answer.
Guild* GuildHall::FindGuildOf(int userId) {
    const auto guild = std::ranges::find_if(guilds, [=](Guild& each) { return each.Find(userId); });
    return guild == guilds.end() ? nullptr : &*guild;
}

// Goes to the front, so the log reads from newest to oldest without sorting. The parameters are
// JSON text that belongs to the kind of entry.
void GuildHall::Write(Guild& guild, int text, const std::string& parameters) {
    guild.log.push_front({text, parameters, Clock::UtcTicks()});
}

// Moves a person into the guild. He leaves his old one first, with all that follows there: an
// entry in its log and perhaps a new leader. A person who joins the guild that he is already in
// therefore starts again at the end of the list, with a new date and nothing donated.
void GuildHall::Join(Guild& guild, int userId, MemberRank rank) {
    Leave(userId);
    guild.members.push_back({userId, rank, Clock::UtcTicks()});
    // Doubled braces are how fmt writes a single one: user 7 gives {"user_id": 7}.
    Write(guild, Joined, fmt::format(R"({{"user_id": {}}})", userId));
}

// Does nothing for somebody without a guild, which lets Join call it for everybody.
void GuildHall::Leave(int userId) {
    Guild* const guild = FindGuildOf(userId);
    if (!guild) return;
    std::erase_if(guild->members, [=](const Guild::Member& each) { return each.userId == userId; });
    Write(*guild, Left, fmt::format(R"({{"user_id": {}}})", userId));
    // If the leader was the one who left, the first in the list takes over, which is the one who
    // has been there longest. A guild that loses its last member stays in `guilds` without a
    // leader, so ids in pending wishes still lead to it.
    if (!guild->members.empty() && guild->GetLeader() == 0) guild->members.front().rank = MemberRank::GuildMaster;
}

// Requests and invitations draw their ids from one counter, so no id appears in both lists. New
// ones go to the end, which keeps each list in the order of age.
void GuildHall::AddWish(std::vector<Wish>& wishes, int guildId, int userId) {
    wishes.push_back({++latestWish, guildId, userId, Now() + TimeToAnswer});
}
// Invites the player himself. Continue() does not touch such a wish, as the answer is his to give.
void GuildHall::Invite(const Guild& guild) { AddWish(invitations, guild.id, People::MyId); }
// Somebody asks to join the player's guild; without one nothing happens. The id must belong to a
// person in People, because the lists look him up and use what they find unchecked.
void GuildHall::Request(int userId) {
    if (const Guild* guild = FindGuildOf(People::MyId)) AddWish(requests, guild->id, userId);
}

// Lets the others answer: requests to guilds that are not the player's, and invitations to people
// other than him. They accept all that is due. What waits for the player stays until he answers.
void GuildHall::Continue() {
    const Guild* const mine = FindGuildOf(People::MyId);
    const auto settle = [&](std::vector<Wish>& wishes, auto isForOthers) {
        std::vector<Wish> settled;
        // Due wishes are copied out first, because the loop below erases from the list that would
        // otherwise be walked.
        std::ranges::copy_if(wishes, std::back_inserter(settled),
                             [&](const Wish& wish) { return isForOthers(wish) && wish.answeredAt <= Now(); });
        for (const Wish& wish : settled) {
            // Erased by id and not by position, since positions shift with each wish that goes.
            std::erase_if(wishes, [&](const Wish& each) { return each.id == wish.id; });
            // Find cannot fail here: wishes are made for existing guilds, and guilds are not
            // removed.
            Join(*Find(wish.guildId), wish.userId);
        }
    };
    // Without a guild of his own the player has no request to decide on, so all of them are for
    // others.
    settle(requests, [&](const Wish& wish) { return !mine || wish.guildId != mine->id; });
    settle(invitations, [](const Wish& wish) { return wish.userId != People::MyId; });
}

// ---- Answers ----

namespace {

// What the answers need, gathered once for each Serve function. It holds nothing but references,
// so lambdas can copy it and still work on the one world, and a const Hall still allows changes to
// it. `backEnd` has to be declared first, since the other members are initialized from it in
// order.
struct Hall {
    BackEnd& backEnd;
    GuildHall& hall = backEnd.Know<GuildHall>();
    People& people = backEnd.Know<People>();
    Purse& purse = backEnd.Know<Purse>();

    Guild* GetMine() const { return hall.FindGuildOf(People::MyId); }
    // False without a guild, so after a true result GetMine() can be used without a check.
    bool IsLeader() const { return GetMine() && GetMine()->GetLeader() == People::MyId; }
};

/// What lists of guilds show.
template <class Item>
void Describe(const Guild& guild, Item& item) {
    item.set_guild_id(guild.id);
    item.set_guild_name(guild.name);
    item.set_member(int(guild.members.size()));
    item.set_max_member(GuildHall::MostMembers);
    item.set_rank_requirement(guild.requirement);
    // Some of the messages have no such field, and the line is left out for them.
    if constexpr (requires { item.set_private_(true); }) item.set_private_(guild.isPrivate);
    // In lists the level is a number. In the overview it is a message with experience in it, which
    // that answer fills in itself.
    if constexpr (std::is_same_v<decltype(item.level()), std::int32_t>) item.set_level(guild.level);
    WriteBadge(guild, *item.mutable_badge());
}

// Leaves the fields unset when there is nobody to describe, as in a guild whose members have all
// left.
template <class Message>
void DescribeLeader(const Hall& known, const Guild& guild, Message& message) {
    const Person* const leader = known.people.Find(guild.GetLeader());
    if (!leader) return;
    message.set_leader_user_id(leader->id);
    message.set_leader_username(leader->name);
    message.set_leader_avatar_icon(leader->avatar);
    message.set_leader_frame(leader->frame);
}

// Answers that show guilds without changing them. An unknown id gets an empty message and not an
// error.
void ServeGuilds(BackEnd& backEnd) {
    const Hall known{backEnd};
    auto& hall = known.hall;
    backEnd.Answer("GET api/Guild", [=, &hall](const Req& request) {
        // First, so that member counts and pending requests include what the others have decided
        // in the meantime.
        hall.Continue();
        std::vector<const Guild*> found;
        for (const Guild& guild : hall.guilds) {
            // Guilds that everybody has left are hidden. The search is for a part of the name and
            // minds upper and lower case; an empty keyword fits all names.
            if (!guild.members.empty() && guild.name.find(request["keyword"]) != std::string::npos) {
                found.push_back(&guild);
            }
        }
        std::ranges::stable_sort(found, {}, &Guild::requirement);
        // Turning the list round also turns ties round. As the guilds are set up, ascending order
        // begins with 4, 8, 12 and descending order with 11, 7, 3.
        if (Number(request, "sort") == int(Services::GuildListSort::RequirementDesc)) std::ranges::reverse(found);
        Model::GuildListResult list;
        for (const Guild* guild : PageOf(found, request)) {
            Model::GuildListItem& item = *list.add_guild_list();
            Describe(*guild, item);
            for (const auto& wish : hall.requests) {
                // Marks a guild that the player has already asked, with the id that he needs to
                // cancel the request.
                if (wish.guildId == guild->id && wish.userId == People::MyId) item.set_request_id(wish.id);
            }
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/{}", [=, &hall](const Req& request) {
        Model::GuildOverviewResult overview;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return overview;
        Describe(*guild, overview);
        overview.set_guild_initial(guild->initial);
        overview.set_motto(guild->motto);
        overview.set_guild_tag(guild->tag);
        overview.set_playing_time(guild->playingTime);
        overview.set_country(102);
        DescribeLeader(known, *guild, overview);
        overview.mutable_level()->set_level(guild->level);
        overview.mutable_level()->set_current_exp(guild->experience);
        // Grows with the level: a guild of level 3 shows 3000 as its target.
        overview.mutable_level()->set_target_exp(guild->level * 1000);
        for (const auto currency : {CurrencyType::ORI, CurrencyType::Citrine}) {
            Model::GuildResource& resource = *overview.add_resources();
            resource.set_currency_type(int(currency));
            // Not a real store but a figure made from the level: 12000 and 450 at level 3.
            resource.set_amount(currency == CurrencyType::ORI ? guild->level * 4000 : guild->level * 150);
        }
        return overview;
    });
    backEnd.Answer("GET api/Guild/{}/Preview", [=, &hall](const Req& request) {
        Model::GuildPreviewResult preview;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return preview;
        preview.set_motto(guild->motto);
        preview.set_initial(guild->initial);
        preview.set_guild_tag(guild->tag);
        preview.set_playing_time(guild->playingTime);
        DescribeLeader(known, *guild, preview);
        return preview;
    });
    backEnd.Answer("GET api/Guild/{}/Member", [=, &hall](const Req& request) {
        hall.Continue();
        Model::GuildMemberResult list;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return list;
        for (const auto& [userId, rank, since, donated] : guild->members) {
            Model::GuildMember& member = *list.add_member_list();
            Introduce(*known.people.Find(userId), member);
            member.set_member_rank(int(rank));
            member.set_join_date(since);
            // Made up from the id, so it stays the same number of days back: user 13 was last here
            // three days ago.
            member.set_last_check_in(Clock::UtcTicks() - userId % 5 * OneDay);
            // The first amount is made up from the id, 6 * 2500 = 15000 for user 13. The second is
            // what the member has really donated.
            for (const auto& [currency, amount] :
                 {std::pair(CurrencyType::ORI, userId % 7 * 2500), {CurrencyType::Citrine, donated}}) {
                Model::GuildMemberContribution& contribution = *member.add_contribution();
                contribution.set_currency_type(int(currency));
                contribution.set_amount(amount);
            }
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/{}/Vice", [=, &hall](const Req& request) {
        Model::GuildViceResult list;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return list;
        for (const Guild::Member& member : guild->members) {
            if (member.rank == MemberRank::Officer) list.add_vice_list(known.people.Find(member.userId)->name);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/{}/Panel", [=, &hall](const Req& request) {
        Model::GuildPanelResult panel;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return panel;
        for (const Guild::Member& member : PageOf(guild->members, request)) {
            const Person& person = *known.people.Find(member.userId);
            Model::GuildPanelItem& item = *panel.add_member_list();
            Introduce(person, item);
            item.set_member_rank(int(member.rank));
            item.set_status(int(person.status));
        }
        return panel;
    });
    backEnd.Answer("GET api/Guild/{}/Log", [=, &hall](const Req& request) {
        Model::GuildLogResult log;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return log;
        // Copied into a vector for PageOf. The newest entries are on the first page, as Write puts
        // them in front.
        for (const auto& [text, parameters, date] :
             PageOf(std::vector(guild->log.begin(), guild->log.end()), request)) {
            Model::GuildLogItem& item = *log.add_guild_log();
            item.set_log(text);
            item.set_parameter(parameters);
            item.set_timestamp(date);
        }
        return log;
    });
    backEnd.Answer("GET api/Guild/{}/Quota", [](const Req&) {
        Model::GuildQuotaResult quotas;
        for (const char* name : {"Initial", "Name", "Invite"}) {
            auto& entry = *quotas.add_quota_list();
            entry.set_key(name);
            entry.mutable_value()->set_remaining(3);
            entry.mutable_value()->set_max(3);
            entry.mutable_value()->set_reset_date(NextMonday());
        }
        return quotas;
    });
}
PEERS_SERVE(ServeGuilds);

// ---- Founding and settings ----

void ServeGuildSettings(BackEnd& backEnd) {
    const Hall known{backEnd};
    auto& hall = known.hall;
    // Compares whole names, case included. Guilds without members still hold theirs.
    const auto isTaken = [&hall](const std::string& name) {
        return std::ranges::find(hall.guilds, name, &Guild::name) != hall.guilds.end();
    };
    backEnd.Answer("POST api/Guild/GuildName", [=](const Req& request) {
        Model::CreateGuildResult result;  // 0 is nobody's
        // The bool becomes the id: 1 for a taken name, which is not the id of the guild that has
        // it.
        result.set_guild_id(isTaken(request["name"]));
        return result;
    });
    backEnd.Answer("POST api/Guild", [=, &hall](const Req& request) {
        constexpr int NoDeed = 951;
        Model::CreateGuildResult result;
        const Thing deed{ItemType::Item, int(Client::ItemId::CONS104_01), 1};
        // The order matters: Take removes the deed as it checks for it, so the name has to be
        // looked at first. Otherwise a taken name would cost the player his deed.
        result.set_response_code(isTaken(request["name"]) ? int(NameIsTaken) : !known.purse.Take(deed) ? NoDeed : Done);
        if (result.response_code() != Done) return result;
        // Read before the new guild is added, when the last one is still the one with the highest
        // id. The first guild founded here gets 13.
        const int id = hall.guilds.back().id + 1;
        Guild& guild = hall.guilds.emplace_back();
        guild.id = id;
        guild.name = request["name"];
        guild.initial = request["initial"];
        guild.isPrivate = true;
        // Takes the player out of his former guild, if he has one, and enters him as the master of
        // this one.
        hall.Join(guild, People::MyId, MemberRank::GuildMaster);
        result.set_guild_id(id);
        return result;
    });
    // Makes one setting: checks that the player leads, then hands his guild to `change`. The inner
    // lambda copies `known` and `change`, because both are local here and the answer is given
    // after this function has returned.
    const auto set = [&](const char* operation, auto change) {
        backEnd.Answer(fmt::format("PUT api/Guild/{}", operation), [=](const Req& request) {
            if (!known.IsLeader()) return Code<Model::UpdateGuildResult>(NotAllowed);
            change(*known.GetMine(), request);
            return Code<Model::UpdateGuildResult>(Done);
        });
    };
    set("Description", [](Guild& guild, const Req& request) { guild.motto = request["description"]; });
    set("Initial", [](Guild& guild, const Req& request) { guild.initial = request["initial"]; });
    set("Name", [](Guild& guild, const Req& request) { guild.name = request["name"]; });
    set("Tag", [](Guild& guild, const Req& request) { guild.tag = Number(request, "tag"); });
    set("PlayingTime", [](Guild& guild, const Req& request) { guild.playingTime = Number(request, "playing_time"); });
    set("Requirement", [](Guild& guild, const Req& request) { guild.requirement = Number(request, "requirement"); });
    set("Private", [](Guild& guild, const Req&) { guild.isPrivate = !guild.isPrivate; });
    set("Badge", [](Guild& guild, const Req& request) {
        // The fields of the request count from 1: badge_1 and color_1 up to badge_3 and color_3.
        for (std::size_t i = 0; i < guild.badge.size(); ++i) {
            guild.badge.at(i) = {Number(request, fmt::format("badge_{}", i + 1)),
                                 Number(request, fmt::format("color_{}", i + 1))};
        }
    });
}
PEERS_SERVE(ServeGuildSettings);

// ---- Coming and going ----

void ServeMembers(BackEnd& backEnd) {
    const Hall known{backEnd};
    auto& hall = known.hall;
    // Wraps an operation whose answer is just a code. Continue() runs before it, so the operation
    // sees members and wishes as they are by now; a wish that came due is settled before the
    // player can cancel it.
    const auto change = [&](const char* operation, auto apply) {
        backEnd.Answer(operation, [=, &hall](const Req& request) {
            hall.Continue();
            return Code<Model::UpdateGuildResult>(int(apply(request)));
        });
    };
    change("POST api/Guild/Request", [=, &hall](const Req& request) {
        Guild* const guild = hall.Find(Number(request, "guild"));
        // The casts give all returns the type of Done, which a lambda without a declared return
        // type requires.
        if (!guild) return int(NoSuchGuild);
        if (guild->members.size() >= GuildHall::MostMembers) return int(IsFull);
        // A private guild gets a wish, which Continue() grants when its time has come. An open one
        // takes the player at once.
        if (guild->isPrivate) {
            hall.AddWish(hall.requests, guild->id, People::MyId);
        } else {
            hall.Join(*guild, People::MyId);
        }
        return Done;
    });
    // Who sent a wish cancels it, the other one accepts or declines it.
    const auto answer = [&hall](std::vector<GuildHall::Wish>& wishes, int id, Response response) {
        const auto wish = std::ranges::find(wishes, id, &GuildHall::Wish::id);
        // Also the result for a wish that was there a moment ago but has been settled in the
        // meantime.
        if (wish == wishes.end()) return int(NoSuchGuild);
        // A copy, since erasing ends the life of the element that is needed for the Join below.
        const GuildHall::Wish answered = *wish;
        wishes.erase(wish);
        if (response == Response::Accept) hall.Join(*hall.Find(answered.guildId), answered.userId);
        return Done;
    };
    // Serves the same two operations for requests and for invitations: POST with an id answers one
    // wish, PUT answers all those that `isMine` picks. `kind` says which list of the hall is
    // meant.
    const auto serveAnswers = [&](const std::string& path, std::vector<GuildHall::Wish> GuildHall::*kind, auto isMine) {
        change(("POST " + path + "/{}").c_str(), [=, &hall](const Req& request) {
            return answer(hall.*kind, Id(request), Response(Number(request, "response")));
        });
        change(("PUT " + path).c_str(), [=, &hall](const Req& request) {
            // Walks over a copy, because each answer erases from the list itself.
            for (const GuildHall::Wish& wish : std::vector(hall.*kind)) {
                if (isMine(wish)) answer(hall.*kind, wish.id, Response(Number(request, "response")));
            }
            return Done;
        });
    };
    // Looks up the guild anew at each call, so it follows the player when he changes guilds. For
    // requests it means those that reached his guild, for invitations those that his guild sent.
    const auto isOfMyGuild = [=](const GuildHall::Wish& wish) {
        return known.GetMine() && wish.guildId == known.GetMine()->id;
    };
    serveAnswers("api/Guild/Request", &GuildHall::requests, isOfMyGuild);
    serveAnswers("api/Guild/Invite", &GuildHall::invitations,
                 [](const GuildHall::Wish& wish) { return wish.userId == People::MyId; });

    backEnd.Answer("GET api/Guild/Request", [=, &hall](const Req& request) {
        Model::GuildRequestResult list;
        std::vector<GuildHall::Wish> wishes;
        std::ranges::copy_if(hall.requests, std::back_inserter(wishes), isOfMyGuild);
        list.set_count(int(wishes.size()));
        list.set_max_count(50);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            const Person& person = *known.people.Find(wish.userId);
            Model::GuildRequestItem& item = *list.add_request_list();
            Introduce(person, item);
            item.set_request_id(wish.id);
            // Somebody without a match gets 0 / 1 = 0 and no division by zero. 45 wins in 60
            // matches give 0.75.
            item.set_win_rate(float(person.wins) / float(std::max(person.matches, 1)));
            // Counted from the moment of the request, not from when the wish was made, so it is
            // three days ahead each time.
            item.set_expire_date(Clock::UtcTicks() + 3 * OneDay);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/Invite", [=, &hall](const Req& request) {
        // Strangers who have accepted by now are members and must no longer be listed as invited.
        hall.Continue();
        Model::GuildInviteResult list;
        std::vector<GuildHall::Wish> wishes;
        std::ranges::copy_if(hall.invitations, std::back_inserter(wishes), isOfMyGuild);
        list.set_count(int(wishes.size()));
        list.set_max_count(50);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            const Person& person = *known.people.Find(wish.userId);
            Model::GuildInviteItem& item = *list.add_invite_list();
            item.set_invite_id(wish.id);
            // A wish does not record who sent it, so the invitations of the guild are shown as the
            // player's own.
            item.set_inviter(known.people.GetMe().name);
            item.set_invited_user_id(person.id);
            item.set_invited_username(person.name);
            item.set_invited_avatar_icon(person.avatar);
            item.set_invited_frame(person.frame);
            item.set_invited_rank(person.standing.rank);
            item.set_invited_tier(person.standing.tier);
            item.set_invited_star(person.standing.stars);
            item.set_invited_gender(person.gender);
            item.set_invited_win_rate(float(person.wins) / float(std::max(person.matches, 1)));
            item.set_expire_date(Clock::UtcTicks() + 3 * OneDay);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/User/Invite", [=, &hall](const Req& request) {
        Model::UserInviteResult list;
        list.set_block_invite(hall.blocksInvitations);
        list.set_max_count(50);
        std::vector<GuildHall::Wish> wishes;
        std::ranges::copy_if(hall.invitations, std::back_inserter(wishes),
                             [](const GuildHall::Wish& wish) { return wish.userId == People::MyId; });
        list.set_count(int(wishes.size()));
        // The list is in order of age, so reversing it puts the newest first without a date to
        // compare.
        if (Number(request, "sort") == int(Services::UserInviteSort::DateDesc)) std::ranges::reverse(wishes);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            Model::UserInviteItem& item = *list.add_invite_list();
            Describe(*hall.Find(wish.guildId), item);
            item.set_invite_id(wish.id);
            item.set_expire_date(Clock::UtcTicks() + 3 * OneDay);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/User/Request", [=, &hall](const Req&) {
        Model::UserRequestResult list;
        for (const GuildHall::Wish& wish : hall.requests) {
            if (wish.userId != People::MyId) continue;
            Model::UserRequestItem& item = *list.add_request_list();
            item.set_request_id(wish.id);
            item.set_guild_id(wish.guildId);
            item.set_expire_date(Clock::UtcTicks() + 3 * OneDay);
        }
        return list;
    });
    change("POST api/Guild/User/Invite/Block", [&hall](const Req&) {
        hall.blocksInvitations = !hall.blocksInvitations;
        return Done;
    });
    change("POST api/Guild/Invite", [=, &hall](const Req& request) {
        const Person* const person = known.people.Find(Number(request, "target"));
        // Checked before the wish is made, because the lists and Continue() rely on its guild and
        // its person being there.
        if (!known.GetMine() || !person) return int(NotAllowed);
        hall.AddWish(hall.invitations, known.GetMine()->id, person->id);
        return Done;
    });
    // Serves both the search and the random suggestions; what the request carries makes the
    // difference. The keyword narrows down the sixty who were picked, so fewer can be left.
    const auto search = [=, &hall](const Req& request) {
        Model::SearchPlayerResult list;
        std::vector<Person*> found = known.people.PickStrangers(60, Number(request, "seed"));
        std::erase_if(found,
                      [&](const Person* each) { return each->name.find(request["keyword"]) == std::string::npos; });
        for (const Person* person : PageOf(found, request)) {
            Model::SearchPlayerItem& item = *list.add_member_list();
            Introduce(*person, item);
            // The pointer turns into a bool: the client learns whether the person has a guild, not
            // which one.
            item.set_guild(hall.FindGuildOf(person->id));
        }
        return list;
    };
    backEnd.Answer("GET api/Guild/User/Search", search);
    backEnd.Answer("GET api/Guild/User/Search/Random", search);

    change("POST api/Guild/Leave", [&hall](const Req&) {
        hall.Leave(People::MyId);
        return Done;
    });
    change("POST api/Guild/Kick", [=, &hall](const Req& request) {
        const int target = Number(request, "target");
        // IsLeader() comes first, as it assures that there is a guild to look in. The player
        // cannot throw himself out; Leave is there for that.
        if (!known.IsLeader() || !known.GetMine()->Find(target) || target == People::MyId) return int(NotAllowed);
        hall.Leave(target);
        return Done;
    });
    change("POST api/Guild/MemberRank", [=, &hall](const Req& request) {
        Guild::Member* const member = known.IsLeader() ? known.GetMine()->Find(Number(request, "target")) : nullptr;
        if (!member) return int(NotAllowed);
        member->rank = MemberRank(Number(request, "rank"));
        // When another member is made master, the player steps down in the same request.
        // GetLeader() takes the first master in the list, so two of them would leave the new one
        // without his rights if he came later.
        if (member->rank == MemberRank::GuildMaster) known.GetMine()->Find(People::MyId)->rank = MemberRank::Officer;
        hall.Write(*known.GetMine(), NewRank,
                   fmt::format(R"({{"user_id": {}, "after_rank": {}}})", member->userId, int(member->rank)));
        return Done;
    });
}
PEERS_SERVE(ServeMembers);

// ---- What members do ----

void ServeActivities(BackEnd& backEnd) {
    const Hall known{backEnd};
    auto& hall = known.hall;
    const Thing missionBonus{ItemType::Box, 2, 1};
    // Refresh() runs before each of these, so the flags that they read belong to today even if the
    // last request came yesterday.
    const auto answer = [&](const char* operation, auto make) {
        backEnd.Answer(operation, [&hall, make](const Req& request) {
            hall.Refresh();
            return make(request);
        });
    };
    answer("GET api/Guild/Activity", [&hall](const Req&) {
        Model::ActivityResult result;
        // Activity 0 is the check-in and 1 the donation. Each is open until it has been done
        // today.
        for (const auto& [activity, isOpen] : {std::pair(0, !hall.hasCheckedIn), {1, !hall.hasDonated}}) {
            auto& entry = *result.add_eligible_activity();
            entry.set_key(activity);
            entry.set_value(isOpen);
        }
        return result;
    });
    answer("POST api/Guild/CheckIn", [=, &hall](const Req&) {
        Model::CheckInResult result;
        // exchange reads the flag and sets it in one step, so a second check-in is refused.
        // Without a guild it is not reached, and the player can still check in on the same day
        // after he has joined one.
        const bool isDone = !known.GetMine() || std::exchange(hall.hasCheckedIn, true);
        result.set_response_code(isDone ? int(NotNow) : Done);
        if (isDone) return result;
        known.purse.Give(Coins(80));
        Peers::Describe(Coins(80), *result.add_reward());
        return result;
    });
    answer("POST api/Guild/Donate", [=, &hall](const Req& request) {
        const int amount = Number(request, "citrine");
        Guild* const guild = known.GetMine();
        const bool isClosed = !guild || hall.hasDonated || amount <= 0;
        // Payment is tried only if nothing else speaks against it, and a failed one returns the
        // code of the purse.
        const int code = isClosed ? int(NotNow) : known.purse.Pay(CurrencyType::Citrine, amount);
        if (code != Done) return Code<Model::UpdateGuildResult>(code);
        // Set after the payment, so somebody who could not pay may try again today.
        hall.hasDonated = true;
        guild->Find(People::MyId)->donated += amount;
        // A donation of 20 adds 20 to the member's sum and 200 to the guild's experience.
        guild->experience += amount * 10;
        hall.Write(*guild, Donated, fmt::format(R"({{"user_id": {}}})", People::MyId));
        return Code<Model::UpdateGuildResult>(Done);
    });

    // ---- Missions ----
    answer("GET api/Guild/Mission", [&hall](const Req&) {
        Model::GuildMissionResult result;
        result.mutable_guild_mission()->set_end_date(NextMonday());
        result.mutable_guild_mission()->set_done(std::ranges::all_of(hall.missions, &Mission::IsDone));
        // A bool again in place of an id: 1 once the bonus has been claimed, otherwise 0. The
        // missions below do the same.
        result.mutable_guild_mission()->set_claimed_guild_id(hall.hasClaimedBonus);
        for (const Mission& mission : hall.missions) {
            Model::GuildMissionItem& item = *result.add_mission_list();
            item.set_mission_id(mission.id);
            item.set_progress(mission.progress);
            item.set_target(mission.target);
            item.set_done(mission.IsDone());
            item.set_claimed_guild_id(mission.isClaimed);
        }
        return result;
    });
    answer("GET api/Guild/Mission/Reward", [=, &hall](const Req&) {
        Model::GuildMissionRewardResult result;
        Peers::Describe(missionBonus, *result.add_bonus_rewards());
        for (const Mission& mission : hall.missions) {
            Model::GuildMissionReward& reward = *result.add_mission_rewards();
            // 20101 / 10000 = 2, the same digit that set the reward.
            reward.set_difficulty_id(mission.id / 10000);
            for (const Thing& thing : mission.rewards) Peers::Describe(thing, *reward.add_rewards());
        }
        return result;
    });
    answer("POST api/Guild/Mission", [=, &hall](const Req& request) {
        std::vector<Thing> given;
        const int code =
            known.backEnd.Know<Missions>().Claim(Missions::Find(hall.missions, Number(request, "mission")), given);
        return Code<Model::UpdateGuildResult>(code);
    });

    answer("POST api/Guild/Mission/Bonus", [=, &hall](const Req&) {
        const bool isDone = std::ranges::all_of(hall.missions, &Mission::IsDone);
        // The flag is touched only when all missions are done, so asking too early does not use up
        // the bonus.
        if (!isDone || std::exchange(hall.hasClaimedBonus, true)) return Code<Model::UpdateGuildResult>(NotNow);
        known.purse.Give(missionBonus);
        return Code<Model::UpdateGuildResult>(Done);
    });

    // ---- The blessing and its game ----
    answer("GET api/Guild/{}/Blessing", [&hall](const Req& request) {
        Model::GuildBlessingResult result;
        const Guild* const guild = hall.Find(Id(request));
        result.set_level(guild ? guild->blessing : 0);
        result.set_reset_date(NextMonday());
        result.set_can_play(!hall.hasPlayed);
        for (const auto& [currency, price] : {std::pair(1, 5000), {2, 200}}) {
            auto& entry = *result.add_next_level_price();
            entry.set_key(currency);
            // The price of the next level, in either currency: with a blessing of 2 it is 15000 or
            // 600.
            entry.set_value(price * (result.level() + 1));
        }
        return result;
    });
    answer("POST api/Guild/{}/Blessing", [=, &hall](const Req& request) {
        Guild* const guild = hall.Find(Id(request));
        if (!guild || guild != known.GetMine()) return Code<Model::UpdateGuildResult>(NotAllowed);
        const auto currency = CurrencyType(Number(request, "currency"));
        // Has to be the same sum as in the price list above, or the player pays something else
        // than he was shown.
        const int price = (currency == CurrencyType::ORI ? 5000 : 200) * (guild->blessing + 1);
        const int code = known.purse.Pay(currency, price);
        // Rises only when the purse has paid, and the next price with it.
        if (code == Done) ++guild->blessing;
        return Code<Model::UpdateGuildResult>(code);
    });
    answer("GET api/Guild/Blessing/Buff", [](const Req&) {
        Model::GuildBlessingBuffResult result;
        for (int level = 1; level <= 5; ++level) {
            Model::GuildBlessingBuff& buffs = *result.add_buff_list();
            buffs.set_level(level);
            for (const auto type : Engine::ValuesOf<Services::BlessingBuffType>()) {
                Model::GuildBlessingBuffItem& buff = *buffs.add_buff();
                buff.set_buff_type(int(type));
                // The same for all kinds of buff, and 0.05 more with each level: 0.15 at level 3.
                buff.set_amount(0.05f * float(level));
            }
        }
        return result;
    });
    // Types 1 to 3 are 40, 80 and 120 coins, 4 and 5 are things of other kinds. PrizeTypes must
    // follow when a type is added.
    const auto getPrize = [](int type) {
        return type == 4   ? Thing{ItemType::Currency, int(CurrencyType::Lotus), 5}
               : type == 5 ? Thing{ItemType::Yantra, 1102, 1}
                           : Coins(40 * type);
    };
    constexpr int PrizeTypes = 5;
    answer("GET api/Guild/Blessing/Game/Prize", [=](const Req&) {
        Model::GuildBlessingGamePrizeResult result;
        // Level 0 is a guild without a blessing. The prizes are the same at all levels.
        for (int level = 0; level <= 5; ++level) {
            Model::GuildBlessingGamePrize& prizes = *result.add_prize_list();
            prizes.set_level(level);
            for (int type = 1; type <= PrizeTypes; ++type) {
                Model::GuildBlessingGamePrizeItem& prize = *prizes.add_prize();
                prize.set_prize_type(type);
                Peers::Describe(getPrize(type), *prize.mutable_item());
            }
        }
        return result;
    });
    // Shows the board without using up the game of the day; that happens in the POST with an id.
    // Then come one PUT for each prize and at last the reward.
    answer("POST api/Guild/Blessing/Game", [&hall](const Req&) {
        Model::GuildBlessingGame game;
        game.set_response_code(hall.hasPlayed ? int(NotNow) : Done);
        if (hall.hasPlayed) return game;
        game.set_game_id(1);
        game.set_game_template_id(1);
        for (int i = 0; i < 8; ++i) {
            Model::GuildBlessingGameItem& prize = *game.add_prize_list();
            prize.set_prize_id(i + 1);
            // Eight prizes over five types, so the types start again: 1, 2, 3, 4, 5, 1, 2, 3.
            prize.set_prize_type(1 + i % PrizeTypes);
        }
        return game;
    });
    answer("POST api/Guild/Blessing/Game/{}", [&hall](const Req&) {
        const bool isOver = std::exchange(hall.hasPlayed, true);
        // What was collected in an earlier game but not fetched is dropped, so it cannot be paid
        // out with this one.
        hall.prizes.clear();
        return Code<Model::UpdateGuildResult>(isOver ? int(NotNow) : Done);
    });
    answer("PUT api/Guild/Blessing/Game/{}", [=, &hall](const Req& request) {
        // Turns the id of a prize back into its type, and has to match how the board was filled:
        // prize 7 is 1 + 6 % 5 = type 2. Nothing is given yet, only noted.
        hall.prizes.push_back(getPrize(1 + (Number(request, "prize") - 1) % PrizeTypes));
        return Code<Model::UpdateGuildResult>(Done);
    });
    answer("POST api/Guild/Blessing/Game/Reward", [=, &hall](const Req&) {
        Model::GuildBlessingGameReward reward;
        // Takes the list and leaves an empty one behind, so a repeated request gives nothing more.
        for (const Thing& prize : std::exchange(hall.prizes, {})) {
            known.purse.Give(prize);
            Peers::Describe(prize, *reward.add_rewards());
        }
        return reward;
    });
}
PEERS_SERVE(ServeActivities);

}  // namespace
}  // namespace Peers

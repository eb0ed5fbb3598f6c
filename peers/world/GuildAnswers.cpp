// Answers about guilds: finding and founding one, what everybody may know of it, and its settings.
#include "peers/world/GuildAnswers.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Peers {

namespace GuildModel = trivanta::services::guild::model;
using Engine::Clock;
using Services::MemberRank;
using Req = BackEnd::Request;

namespace {

// A template, because the overview and the preview are different message types with the same
// leader fields. If the leader isn't among the people, these fields stay unset.
template <class Message>
void DescribeLeader(const GuildWorld& known, const Guild& guild, Message& message) {
    const Person* const leader = known.people.Find(guild.GetLeader());
    if (!leader) return;
    message.set_leader_user_id(leader->id);
    message.set_leader_username(leader->name);
    message.set_leader_avatar_icon(leader->avatar);
    message.set_leader_frame(leader->frame);
}

void ServeGuildList(BackEnd& backEnd) {
    auto& hall = backEnd.Know<GuildHall>();
    backEnd.Answer("GET api/Guild", [=, &hall](const Req& request) {
        hall.Continue();
        std::vector<const Guild*> found;
        for (const Guild& guild : hall.guilds) {
            // A guild that everybody has left stays in the hall but is not listed.
            if (!guild.members.empty() && Contains(guild.name, request["keyword"])) {
                found.push_back(&guild);
            }
        }
        std::ranges::stable_sort(found, {}, &Guild::requirement);
        // The list is always sorted upwards first, and every other value of sort leaves it so.
        // Reversing turns round equal ones as well: A with 3, B with 1 and C with 3 become B, A, C
        // and then C, A, B.
        if (Number(request, "sort") == int(Services::GuildListSort::RequirementDesc)) std::ranges::reverse(found);
        GuildModel::GuildListResult list;
        // Pages are cut after sorting, so that they continue one another.
        for (const Guild* guild : PageOf(found, request)) {
            GuildModel::GuildListItem& item = *list.add_guild_list();
            Describe(*guild, item);
            // The player's own open request to this guild, if he has one, is told with it;
            // otherwise the field stays unset.
            for (const auto& wish : hall.requests) {
                if (wish.guildId == guild->id && wish.userId == People::MyId) item.set_request_id(wish.id);
            }
        }
        return list;
    });
}
PEERS_SERVE(ServeGuildList);

void ServeGuild(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    backEnd.Answer("GET api/Guild/{}", [=, &hall](const Req& request) {
        GuildModel::GuildOverviewResult overview;
        const Guild* const guild = hall.Find(Id(request));
        // An unknown guild gets an empty message, here and in the other answers that look one up
        // by the id in the path.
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
        overview.mutable_level()->set_target_exp(guild->GetNextLevel());
        for (const auto currency : {CurrencyType::ORI, CurrencyType::Citrine}) {
            GuildModel::GuildResource& resource = *overview.add_resources();
            resource.set_currency_type(int(currency));
            // Both currencies are always listed, with 0 for one that the treasury has no entry
            // for. The guild is const here, so [] can't be used to read it.
            resource.set_amount(guild->treasury.contains(currency) ? guild->treasury.at(currency) : 0);
        }
        return overview;
    });
    backEnd.Answer("GET api/Guild/{}/Preview", [=, &hall](const Req& request) {
        GuildModel::GuildPreviewResult preview;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return preview;
        preview.set_motto(guild->motto);
        preview.set_initial(guild->initial);
        preview.set_guild_tag(guild->tag);
        preview.set_playing_time(guild->playingTime);
        DescribeLeader(known, *guild, preview);
        return preview;
    });
    backEnd.Answer("GET api/Guild/{}/Log", [=, &hall](const Req& request) {
        GuildModel::GuildLogResult log;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return log;
        // The log is copied into a vector for PageOf. Its entries are taken apart by position, so
        // text, parameters and date must keep this order in their type.
        for (const auto& [text, parameters, date] :
             PageOf(std::vector(guild->log.begin(), guild->log.end()), request)) {
            GuildModel::GuildLogItem& item = *log.add_guild_log();
            item.set_log(text);
            item.set_parameter(parameters);
            item.set_timestamp(date);
        }
        return log;
    });
    // The guild in the path isn't looked at: the quota is counted in the hall, and changing the
    // initial uses it up. The reset date is the end of the current period of seven days.
    backEnd.Answer("GET api/Guild/{}/Quota", [&hall](const Req&) {
        GuildModel::GuildQuotaResult quotas;
        auto& entry = *quotas.add_quota_list();
        entry.set_key("Initial");
        entry.mutable_value()->set_remaining(hall.initialsLeft);
        entry.mutable_value()->set_max(GuildHall::InitialsAWeek);
        entry.mutable_value()->set_reset_date(Period::Now(7).end);
        return quotas;
    });
}
PEERS_SERVE(ServeGuild);

void ServeMemberLists(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    backEnd.Answer("GET api/Guild/{}/Member", [=, &hall](const Req& request) {
        hall.Continue();
        GuildModel::GuildMemberResult list;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return list;
        for (const Guild::Member& each : guild->members) {
            GuildModel::GuildMember& member = *list.add_member_list();
            // Each member must be someone whom People knows, since the result of Find is used at
            // once. The same holds for the vice leaders and the panel below.
            Introduce(*known.people.Find(each.userId), member);
            member.set_member_rank(int(each.rank));
            member.set_join_date(each.since);
            // The others come every few days.
            const std::int64_t latest = std::max(Clock::UtcTicks() - (Today() + each.userId) % 5 * OneDay, each.since);
            // Only the player's check-in is recorded. For the others it is made up from day and
            // user id, 0 to 4 days back: a sum of 107 leaves 2, so two days ago. It is never
            // earlier than the day they joined.
            member.set_last_check_in(each.userId == People::MyId ? each.checkedIn : latest);
            // Contributions are what the member has earned for ORI and what he has donated for
            // Citrine.
            for (const auto& [currency, amount] :
                 {std::pair(CurrencyType::ORI, each.earned), {CurrencyType::Citrine, each.donated}}) {
                GuildModel::GuildMemberContribution& contribution = *member.add_contribution();
                contribution.set_currency_type(int(currency));
                contribution.set_amount(amount);
            }
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/{}/Vice", [=, &hall](const Req& request) {
        GuildModel::GuildViceResult list;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return list;
        for (const Guild::Member& member : guild->members) {
            // Vice leaders are the members with the rank of Officer, and only their names are
            // told.
            if (member.rank == MemberRank::Officer) list.add_vice_list(known.people.Find(member.userId)->name);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/{}/Panel", [=, &hall](const Req& request) {
        known.people.Continue();
        GuildModel::GuildPanelResult panel;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return panel;
        // A copy, so that sorting for one request doesn't reorder the guild's own members.
        std::vector<Guild::Member> members = guild->members;
        using enum Services::GuildPanelSort;
        const auto sorting = Services::GuildPanelSort(Number(request, "sort"));
        const bool isByName = sorting == NameAsc || sorting == NameDesc;
        // The name counts only when sorting by name; otherwise the first part of the key is the
        // same for all, and rank, tier and stars decide in this order. They also decide between
        // equal names.
        std::ranges::stable_sort(members, {}, [&](const Guild::Member& each) {
            const Person& person = *known.people.Find(each.userId);
            const auto& [rank, tier, stars] = person.standing;
            return std::tuple(isByName ? person.name : "", rank, tier, stars);
        });
        // The order is upwards unless one of these two is asked for, and it is turned round before
        // the page is cut.
        if (sorting == NameDesc || sorting == RankDesc) std::ranges::reverse(members);
        for (const Guild::Member& member : PageOf(members, request)) {
            const Person& person = *known.people.Find(member.userId);
            GuildModel::GuildPanelItem& item = *panel.add_member_list();
            Introduce(person, item);
            item.set_member_rank(int(member.rank));
            item.set_status(int(StatusOf(known.backEnd, person)));
        }
        return panel;
    });
}
PEERS_SERVE(ServeMemberLists);

// ---- Founding and settings ----

void ServeGuildSettings(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    // Names are compared exactly, capitals included. A guild without members no longer holds its
    // name, so it can be used again.
    const auto isTaken = [&hall](const std::string& name) {
        return std::ranges::any_of(hall.guilds,
                                   [&](const Guild& each) { return each.name == name && !each.members.empty(); });
    };
    backEnd.Answer("POST api/Guild/GuildName", [=](const Req& request) {
        GuildModel::CreateGuildResult result;  // 0 is nobody's
        // The bool becomes 0 or 1: 1 only says that the name is taken and is not the id of the
        // guild that has it.
        result.set_guild_id(isTaken(request["name"]));
        return result;
    });
    backEnd.Answer("POST api/Guild", [=, &hall](const Req& request) {
        constexpr int NoDeed = 951;
        GuildModel::CreateGuildResult result;
        const Thing deed{ItemType::Item, int(Client::ItemId::CONS104_01), 1};
        // The order matters, because Take already removes the deed: with a taken name it is never
        // reached, and the player keeps his deed.
        result.set_response_code(isTaken(request["name"])  ? int(GuildWorld::NameIsTaken)
                                 : !known.purse.Take(deed) ? NoDeed
                                                           : Done);
        if (result.response_code() != Done) return result;
        // Read before emplace_back, after which back() would be the new guild itself. New guilds
        // go to the end with the last id plus one, 13 after 12, so the list must not be empty and
        // its last guild must have the highest id.
        const int id = hall.guilds.back().id + 1;
        Guild& guild = hall.guilds.emplace_back();
        guild.id = id;
        guild.name = request["name"];
        guild.initial = request["initial"];
        guild.isPrivate = true;
        // Makes the player a member and the master, which the settings below ask for.
        hall.Join(guild, People::MyId, MemberRank::GuildMaster);
        result.set_guild_id(id);
        return result;
    });
    // Registers a setting that needs no answer but a code: it tests the rank, then applies change
    // to the player's guild. Who passes HasRank has a guild, so GetMine can be dereferenced. The
    // master alone may change a setting unless a lower rank is given, as for the description.
    const auto set = [&](const char* operation, auto change, MemberRank lowest = MemberRank::GuildMaster) {
        // The inner handler copies change and lowest, which are gone when requests come in; the
        // outer one is used only during this call and may refer to everything.
        backEnd.Answer(fmt::format("PUT api/Guild/{}", operation), [=](const Req& request) {
            if (!known.HasRank(lowest)) return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotAllowed);
            change(*known.GetMine(), request);
            return Code<GuildModel::UpdateGuildResult>(Done);
        });
    };
    set(
        "Description", [](Guild& guild, const Req& request) { guild.motto = request["description"]; },
        MemberRank::Officer);
    // Not made with set, because it can also be refused when the week's changes are used up.
    backEnd.Answer("PUT api/Guild/Initial", [=, &hall](const Req& request) {
        if (!known.IsLeader()) return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotAllowed);
        std::string& initial = known.GetMine()->initial;
        // Compared before the assignment below, as initial refers to the guild's own string.
        // Sending the same initial again costs nothing and is accepted even with no changes left.
        const bool isNew = initial != request["initial"];
        if (isNew && hall.initialsLeft == 0) return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotNow);
        initial = request["initial"];
        // isNew counts as 1 or 0: with one change left, a new initial leaves 0, and the next
        // different one is refused.
        hall.initialsLeft -= isNew;
        return Code<GuildModel::UpdateGuildResult>(Done);
    });
    set("Name", [=](Guild& guild, const Req& request) {
        guild.name = request["name"];
        known.purse.Take({ItemType::Item, int(Client::ItemId::CONS103_01), 1});
    });
    set("Tag", [](Guild& guild, const Req& request) { guild.tag = Number(request, "tag"); });
    set("PlayingTime", [](Guild& guild, const Req& request) { guild.playingTime = Number(request, "playing_time"); });
    set("Requirement", [](Guild& guild, const Req& request) { guild.requirement = Number(request, "requirement"); });
    set("Private", [](Guild& guild, const Req&) { guild.isPrivate = !guild.isPrivate; });
    set("Badge", [](Guild& guild, const Req& request) {
        for (std::size_t i = 0; i < guild.badge.size(); ++i) {
            // The request counts the badge's parts from 1, the array from 0: badge_1 and color_1
            // go to the first element.
            guild.badge.at(i) = {Number(request, fmt::format("badge_{}", i + 1)),
                                 Number(request, fmt::format("color_{}", i + 1))};
        }
    });
}
PEERS_SERVE(ServeGuildSettings);

}  // namespace
}  // namespace Peers

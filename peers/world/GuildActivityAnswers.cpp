// Answers about what the members of a guild do together: checking in, donations, missions.
#include "peers/world/GuildAnswers.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Peers {

namespace GuildModel = trivanta::services::guild::model;
using Req = BackEnd::Request;

namespace {

void ServeActivities(BackEnd& backEnd) {
    // The handlers copy known, but its members are references, so every copy reaches the same hall
    // and purse. hall is captured by reference explicitly, since = would copy the whole GuildHall.
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    const Thing coins = Money(CurrencyType::ORI, 80);
    // Once a day, and not in a member's first week.
    const auto mayDonate = [=, &hall] {
        Guild* const guild = known.GetMine();
        if (!guild || hall.hasDonated) return false;
        // The week counts from the moment of joining, not from midnight: who joined on a Monday at
        // noon may donate from the next Monday at noon.
        return Engine::Clock::UtcTicks() >= guild->Find(People::MyId)->since + 7 * OneDay;
    };
    backEnd.Answer("GET api/Guild/Activity", [=, &hall](const Req&) {
        GuildModel::ActivityResult result;
        // Key 0 stands for checking in and key 1 for donating; the value tells whether it is still
        // open.
        for (const auto& [activity, isOpen] : {std::pair(0, !hall.hasCheckedIn), {1, mayDonate()}}) {
            auto& entry = *result.add_eligible_activity();
            entry.set_key(activity);
            entry.set_value(isOpen);
        }
        return result;
    });
    backEnd.Answer("POST api/Guild/CheckIn", [=, &hall](const Req&) {
        GuildModel::CheckInResult result;
        // The guild is tested first, so without one the flag stays as it was. exchange sets the
        // flag and returns its old value: the first call gets false and goes on, the next gets
        // true and is refused, with no second reward.
        const bool isDone = !known.GetMine() || std::exchange(hall.hasCheckedIn, true);
        result.set_response_code(isDone ? int(GuildWorld::NotNow) : Done);
        if (isDone) return result;
        // The member list shows this time as the player's last check-in.
        known.GetMine()->Find(People::MyId)->checkedIn = Engine::Clock::UtcTicks();
        known.purse.Give(coins);
        Describe(coins, *result.add_reward());
        return result;
    });
    backEnd.Answer("POST api/Guild/Donate", [=, &hall](const Req& request) {
        const int amount = Number(request, "citrine");
        // Zero and negative amounts are refused here, before they can reach the purse.
        const bool isOpen = mayDonate() && amount > 0;
        const int code = isOpen ? known.purse.Pay(CurrencyType::Citrine, amount) : int(GuildWorld::NotNow);
        // Paying comes before all changes, so a donation that fails leaves flag, member and guild
        // untouched.
        if (code != Done) return Code<GuildModel::UpdateGuildResult>(code);
        Guild* const guild = known.GetMine();
        hall.hasDonated = true;
        guild->Find(People::MyId)->donated += amount;
        // Each Citrine is worth ten experience: a gift of 5 adds 50 experience to the guild and 5
        // Citrine to its treasury.
        guild->GainExperience(amount * 10);
        guild->treasury[CurrencyType::Citrine] += amount;
        // Doubled braces are how fmt writes a single one, so the parameters are a small JSON
        // object with the user's id.
        hall.Write(*guild, Donated, fmt::format(R"({{"user_id": {}}})", People::MyId));
        return Code<GuildModel::UpdateGuildResult>(Done);
    });
}
PEERS_SERVE(ServeActivities);

void ServeGuildMissions(BackEnd& backEnd) {
    // The bonus for all missions is noted in claimedIn beside the single missions, under key 0, so
    // no mission may have that id.
    constexpr int AllMissions = 0;
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    const Thing missionBonus{ItemType::Box, 2, 1};
    // Tells in which guild the player claimed a mission, or 0 if he hasn't. It uses find, because
    // [] would add an entry for each mission that is merely asked about.
    const auto claimedIn = [&hall](int mission) {
        const auto guild = hall.claimedIn.find(mission);
        return guild == hall.claimedIn.end() ? 0 : guild->second;
    };
    backEnd.Answer("GET api/Guild/Mission", [=, &hall](const Req&) {
        GuildModel::GuildMissionResult result;
        result.mutable_guild_mission()->set_end_date(Period::Now(7).end);
        result.mutable_guild_mission()->set_done(std::ranges::all_of(hall.missions, &Mission::IsDone));
        result.mutable_guild_mission()->set_claimed_guild_id(claimedIn(AllMissions));
        for (const Mission& mission : hall.missions) {
            GuildModel::GuildMissionItem& item = *result.add_mission_list();
            item.set_mission_id(mission.id);
            item.set_progress(mission.progress);
            item.set_target(mission.target);
            item.set_done(mission.IsDone());
            item.set_claimed_guild_id(claimedIn(mission.id));
        }
        return result;
    });
    backEnd.Answer("GET api/Guild/Mission/Reward", [=, &hall](const Req&) {
        GuildModel::GuildMissionRewardResult result;
        Describe(missionBonus, *result.add_bonus_rewards());
        for (const Mission& mission : hall.missions) {
            // The difficulty is what stands before the last four digits of the id: 20003 gives 2.
            // Only the entry told last is compared, so missions of one difficulty must stand
            // together in the list. Ids 10001, 10002 and 20001 give two entries, with the rewards
            // of 10001 and 20001.
            const int difficulty = mission.id / 10000;
            const auto& told = result.mission_rewards();
            if (!told.empty() && told.rbegin()->difficulty_id() == difficulty) continue;
            GuildModel::GuildMissionReward& reward = *result.add_mission_rewards();
            reward.set_difficulty_id(difficulty);
            for (const Thing& thing : mission.rewards) Describe(thing, *reward.add_rewards());
        }
        return result;
    });
    backEnd.Answer("POST api/Guild/Mission", [=, &hall](const Req& request) {
        const Guild* const guild = known.GetMine();
        const int mission = Number(request, "mission");
        std::vector<Thing> given;
        const int code = guild ? known.backEnd.Know<Missions>().Claim(Missions::Find(hall.missions, mission), given)
                               : int(GuildWorld::NotAllowed);
        // Noted only after a successful claim, and with the guild's id, so it is still known where
        // the claim was made if the player changes guilds.
        if (code == Done) hall.claimedIn[mission] = guild->id;
        return Code<GuildModel::UpdateGuildResult>(code);
    });
    backEnd.Answer("POST api/Guild/Mission/Bonus", [=, &hall](const Req&) {
        const Guild* const guild = known.GetMine();
        const bool isDone = std::ranges::all_of(hall.missions, &Mission::IsDone);
        // Needs a guild, all missions done and no earlier claim. The claim is noted before the
        // bonus is given, and from then on this test refuses another.
        if (!guild || !isDone || claimedIn(AllMissions) != 0)
            return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotNow);
        hall.claimedIn[AllMissions] = guild->id;
        known.purse.Give(missionBonus);
        return Code<GuildModel::UpdateGuildResult>(Done);
    });
}
PEERS_SERVE(ServeGuildMissions);

}  // namespace
}  // namespace Peers

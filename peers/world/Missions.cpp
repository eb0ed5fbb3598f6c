#include "peers/world/Missions.h"

#include "client/ids/AchievementId.h"
#include "client/tables/MissionData.h"
#include "engine/core/Clock.h"
#include "game/Role.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/tables/KsatriyaData.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Matches.h"
#include "peers/world/People.h"
#include "peers/world/Runes.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Peers {

namespace Achievement = trivanta::services::achievement::model;
namespace Model = trivanta::services::mission::model;
using Engine::Clock;
using trivanta::game::PlayerResult;
using Request = BackEnd::Request;

namespace {

constexpr int EnergyOfMission = 15;
enum Refusal : std::uint16_t { NoSuchMission = 801, NotClaimable = 802 };

std::int64_t DayOf(std::int64_t ticks) { return ticks / OneDay; }
/// Weeks begin on Monday, as the calendar itself does.
std::int64_t WeekOf(std::int64_t day) { return day / 7; }

template <class Id>
int TargetOf(Id mission) {
    return std::max(1, Client::MissionData::GetMaxObjectiveCount(mission));
}

Deed DeedOfDaily(int mission) {
    constexpr int Kindness = 16, Treasures = 17;
    const int group = mission / 100;
    return group == Kindness ? Deed::Like : group == Treasures ? Deed::OpenBox : Deed::Match;
}

Deed DeedOfFirstWeek(int mission) {
    using enum Client::NewPlayerMissionId;
    constexpr std::pair<Client::NewPlayerMissionId, Deed> Others[] = {{NPM003, Deed::Follow},  {NPM004, Deed::Forge},
                                                                      {NPM007, Deed::BuyHero}, {NPM011, Deed::BuyRune},
                                                                      {NPM013, Deed::Forge},   {NPM017, Deed::Draw}};
    for (const auto& [id, deed] : Others) {
        if (int(id) == mission) return deed;
    }
    return Deed::Match;
}

/// What a match's result tells of the player. The groups of daily missions are numbered so.
enum Feat : std::uint8_t {
    Played = 0,
    Victory = 2,
    Kills = 4,
    Assists = 5,
    Towers = 6,
    Creeps = 7,
    Minions = 8,
    AsTank = 10,
    AsMage = 11,
    AsMarksman = 12,
    AsAssassin = 13,
    AsFighter = 14,
    AsSupport = 15,
    FullBag = 19,
    TripleKills = 20,
    Unbeaten = 21,
    FirstBlood = 22,
    Best = 23,
    Gold = 100
};

/// How often. What the result doesn't tell counts as done.
int Measure(Feat feat, const PlayerResult& mine) {
    using Game::Role;
    const auto plays = [&](Role role) {
        return Game::KsatriyaData::GetEnum<Role>(Game::KsatriyaId(mine.ksatriya_id()), Game::Flavor::Role) == role;
    };
    constexpr int Slots = 6, MostValuable = 4;
    switch (feat) {
        case Victory:
            return mine.win() == 1;
        case Kills:
            return mine.kill();
        case Assists:
            return mine.assist();
        case Towers:
            return mine.tower_destroyed();
        case Creeps:
            return mine.creep_kill();
        case Minions:
            return mine.minion_kill();
        case AsTank:
            return plays(Role::Tank);
        case AsMage:
            return plays(Role::Mage);
        case AsMarksman:
            return plays(Role::Marksman);
        case AsAssassin:
            return plays(Role::Assassin);
        case AsFighter:
            return plays(Role::Fighter);
        case AsSupport:
            return plays(Role::Support);
        case FullBag:
            return std::ranges::count_if(mine.equipments(), [](int item) { return item > 0; }) >= Slots;
        case TripleKills:
            return mine.triple_kill();
        case Unbeaten:
            return mine.win() == 1 && mine.death() == 0;
        case FirstBlood:
            return mine.first_blood();
        case Best:
            return mine.mvp_badge() == MostValuable;
        case Gold:
            return mine.gold();
        default:
            return 1;
    }
}

/// What the other missions count; those that aren't listed want a match.
constexpr std::pair<int, Feat> OfBeginners[] = {{3, Kills}, {4, Towers},  {6, Assists},
                                                {7, Kills}, {8, Victory}, {9, Victory}},
                               OfFirstWeek[] = {{2, Kills},   {5, Victory}, {6, Towers},   {8, Assists},
                                                {9, Minions}, {12, Creeps}, {14, Victory}, {15, Gold},
                                                {18, Kills},  {19, Towers}, {20, Assists}, {21, Victory}};

Feat FindFeat(std::span<const std::pair<int, Feat>> feats, int mission) {
    const auto found = std::ranges::find(feats, mission, &std::pair<int, Feat>::first);
    return found == feats.end() ? Played : found->second;
}

/// Advances the missions that count such a deed.
template <class F>
void Advance(std::vector<Mission>& missions, Deed deed, int times, F deedOf) {
    for (Mission& mission : missions) {
        if (deedOf(mission.id) == deed) mission.progress = std::min(mission.progress + times, mission.target);
    }
}

/// The days of the first week that have opened so far.
std::span<Missions::Day> OpenDays(std::vector<Missions::Day>& week, std::int64_t age) {
    return std::span(week).first(std::size_t(std::clamp<std::int64_t>(age + 1, 0, std::int64_t(week.size()))));
}

}  // namespace

bool Missions::Day::IsDone() const { return std::ranges::all_of(missions, &Mission::IsDone); }

Missions::Missions(BackEnd& backEnd) : purse(backEnd.Know<Purse>()) {
    for (const auto id : Engine::ValuesOf<Client::BeginnerMilestoneId>()) {
        beginner.push_back({int(id), 0, TargetOf(id), {Coins(100 * int(id)), {ItemType::Box, 1 + int(id) % 3, 1}}});
    }
    for (const auto id : Engine::ValuesOf<Client::AchievementId>()) {
        const int tier = int(id) % 100;
        if (tier == 0) continue;
        constexpr std::array targets{10, 50, 200};
        achievements.push_back({int(id), 0, targets.at(std::size_t(tier) - 1), {Coins(250 * tier)}});
    }
    int mission = 0;
    const auto& newPlayers = Engine::ValuesOf<Client::NewPlayerMissionId>();
    firstWeek.resize(7);
    for (std::size_t day = 0; day < firstWeek.size(); ++day) {
        for (int i = 0; i < 3; ++i) {
            const auto id = newPlayers.at(std::size_t(mission++));
            firstWeek.at(day).missions.push_back({int(id), 0, TargetOf(id)});
        }
        firstWeek.at(day).rewards = {Coins(200 * int(day + 1)), {ItemType::Item, 10101, 1}};
    }
    firstWeek.back().rewards = {{ItemType::Ksatriya, 0, 1}};  // of his choice
    firstDay = DayOf(Clock::UtcTicks());
    for (const auto& [id, energy] : {std::pair(1, 10), {2, 35}, {4, 50}, {8, 75}}) {
        dailyChests.push_back({id, 0, energy, {Coins(energy * 4)}});
    }
    weeklyChests = {{16, 0, 250, {{ItemType::Box, 2, 1}, Coins(500)}},
                    {32, 0, 500, {{ItemType::Box, 302, 1}, Money(CurrencyType::Citrine, 10)}}};
    Refresh();
    backEnd.Know<Matches>().Ended.Add(this, [this](const trivanta::game::BattleResult& result) {
        Count(Deed::Match);
        const auto mine = std::ranges::find(result.players(), People::MyId, &PlayerResult::user_id);
        const auto advance = [&mine](Mission& each, Feat feat) {
            each.progress = std::min(each.progress + Measure(feat, *mine), each.target);
        };
        for (Mission& each : daily) {
            if (DeedOfDaily(each.id) == Deed::Match) advance(each, Feat(each.id / 100));
        }
        for (Mission& each : beginner) advance(each, FindFeat(OfBeginners, each.id));
        for (Day& day : OpenDays(firstWeek, today - firstDay)) {
            for (Mission& each : day.missions) {
                if (DeedOfFirstWeek(each.id) == Deed::Match) advance(each, FindFeat(OfFirstWeek, each.id));
            }
        }
    });
}

void Missions::Refresh() {
    const std::int64_t now = DayOf(Clock::UtcTicks());
    if (today == now) return;
    if (WeekOf(today) != WeekOf(now)) {
        for (Mission& chest : weeklyChests) chest.progress = 0, chest.isClaimed = false;
    }
    for (Mission& chest : dailyChests) chest.progress = 0, chest.isClaimed = false;
    today = now;
    daily.clear();
    constexpr int Groups = 25, Count = 6;
    for (int i = 0; i < Count; ++i) {
        const int group = 1 + int((now * Count + i) % Groups);
        const auto id = Client::DailyMissionId(group * 100 + 1);
        daily.push_back({int(id), 0, TargetOf(id), {{ItemType::Energy, 0, EnergyOfMission}, Coins(60)}});
    }
}

void Missions::Advance(std::vector<Mission>& missions, int steps) {
    for (Mission& mission : missions) mission.progress = std::min(mission.progress + steps, mission.target);
}

void Missions::OpenEverything() {
    for (Mission& step : beginner) step.progress = step.target, step.isClaimed = true;
}

void Missions::Count(Deed deed, int times) {
    Refresh();
    if (deed == Deed::Match) return Advance(achievements, times);
    Peers::Advance(daily, deed, times, DeedOfDaily);
    for (Day& day : OpenDays(firstWeek, today - firstDay)) {
        Peers::Advance(day.missions, deed, times, DeedOfFirstWeek);
    }
}

Mission* Missions::Find(std::vector<Mission>& missions, int id) {
    const auto mission = std::ranges::find(missions, id, &Mission::id);
    return mission == missions.end() ? nullptr : &*mission;
}

int Missions::Claim(Mission* mission, std::vector<Thing>& given) {
    if (!mission) return NoSuchMission;
    if (!mission->IsDone() || mission->isClaimed) return NotClaimable;
    mission->isClaimed = true;
    given = mission->rewards;
    for (Thing& thing : given) {
        if (thing.itemType == ItemType::Energy) {
            for (auto* chests : {&dailyChests, &weeklyChests}) {
                for (Mission& chest : *chests) chest.progress += thing.qty;
            }
        } else {
            thing = purse.Give(thing);
        }
    }
    return Done;
}

// ---- Answers ----

namespace {

Model::MissionInfo List(const std::vector<Mission>& missions) {
    Model::MissionInfo info;
    for (const Mission& mission : missions) {
        Model::MissionItem& item = *info.add_mission_list();
        item.set_mission_id(mission.id);
        item.set_progress(mission.progress);
        item.set_target(mission.target);
        item.set_done(mission.IsDone());
        item.set_claim_status(mission.isClaimed);
    }
    return info;
}

void AddRewards(const std::vector<Mission>& missions, Model::MissionRewardResult& result) {
    for (const Mission& mission : missions) {
        Model::MissionReward& reward = *result.add_rewards();
        reward.set_mission_id(mission.id);
        for (const Thing& thing : mission.rewards) Describe(thing, *reward.add_reward_items());
    }
}

Model::EnergyResult DescribeEnergy(const std::vector<Mission>& chests) {
    Model::EnergyResult result;
    result.set_energy(chests.front().progress);
    for (const Mission& chest : chests) {
        if (chest.isClaimed) result.set_claimed_reward(result.claimed_reward() | chest.id);
    }
    return result;
}

Model::MissionCompleteResult Complete(int code, const std::vector<Thing>& given) {
    auto result = Tell<Model::MissionCompleteResult>(code, "This mission can't be claimed now");
    for (const Thing& thing : given) Describe(thing, *result.add_reward());
    return result;
}

void ServeMissions(BackEnd& backEnd) {
    auto& missions = backEnd.Know<Missions>();
    const auto answer = [&](const char* operation, auto make) {
        backEnd.Answer(fmt::format("GET api/Mission/{}", operation), [&missions, make](const Request&) {
            missions.Refresh();
            return make(missions);
        });
    };
    answer("Daily", [](const Missions& all) { return List(all.daily); });
    answer("Beginner", [](const Missions& all) { return List(all.beginner); });
    answer("Energy", [](const Missions& all) { return DescribeEnergy(all.dailyChests); });
    answer("Energy/Weekly", [](const Missions& all) { return DescribeEnergy(all.weeklyChests); });
    answer("Daily/Reward", [](const Missions& all) {
        Model::MissionRewardResult result;
        AddRewards(all.daily, result);
        return result;
    });
    answer("Energy/Reward", [](const Missions& all) {
        Model::MissionRewardResult result;
        AddRewards(all.dailyChests, result);
        AddRewards(all.weeklyChests, result);
        return result;
    });
    answer("Reset", [](const Missions&) {
        Model::Reset reset;
        const std::int64_t now = Clock::UtcTicks(), day = DayOf(now);
        reset.set_daily(int(((day + 1) * OneDay - now) / Clock::TicksPerSecond));
        reset.set_weekly(int(((WeekOf(day) + 1) * 7 * OneDay - now) / Clock::TicksPerSecond));
        return reset;
    });

    const auto claim = [&](const char* operation, const char* field, std::vector<Mission> Missions::*kind) {
        backEnd.Answer(fmt::format("POST api/Mission/{}", operation), [&, field, kind](const Request& request) {
            constexpr int StepWithRunePage = 9;
            std::vector<Thing> given;
            const int id = Number(request, field), code = missions.Claim(Missions::Find(missions.*kind, id), given);
            const bool isFirstStep = kind == &Missions::beginner;
            if (isFirstStep && code == Done && id == StepWithRunePage) backEnd.Know<Runes>().AddPage();
            return Complete(code, given);
        });
    };
    claim("Daily", "mission", &Missions::daily);
    claim("Beginner", "mission", &Missions::beginner);
    claim("Energy", "energy", &Missions::dailyChests);
    claim("Energy/Weekly", "energy", &Missions::weeklyChests);
}
PEERS_SERVE(ServeMissions);
PEERS_KEEP("missions", Missions);

void ServeFirstWeek(BackEnd& backEnd) {
    auto& missions = backEnd.Know<Missions>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/Mission/NewPlayer", [&](const Request&) {
        missions.Refresh();
        Model::NewPlayerMissionResult result;
        result.set_start_date(missions.firstDay * OneDay);
        result.set_end_date((missions.firstDay + 14) * OneDay);
        const std::int64_t today = DayOf(Clock::UtcTicks()) - missions.firstDay;
        for (std::size_t i = 0; i < missions.firstWeek.size(); ++i) {
            const Missions::Day& day = missions.firstWeek.at(i);
            Model::NewPlayerMission& info = *result.add_mission();
            info.set_user_mission_new_player_id(int(i) + 1);
            info.set_day(int(i) + 1);
            info.set_locked(std::int64_t(i) > today);
            info.set_done(day.IsDone());
            info.set_claim(day.isClaimed);
            for (const Mission& mission : day.missions) {
                Model::NewPlayerMissionItem& item = *info.add_mission_list();
                item.set_mission_id(mission.id);
                item.set_progress(mission.progress);
                item.set_target(mission.target);
                item.set_done(mission.IsDone());
            }
        }
        return result;
    });
    backEnd.Answer("GET api/Mission/NewPlayer/Reward", [&](const Request&) {
        Model::NewPlayerMissionRewardResult result;
        for (std::size_t i = 0; i < missions.firstWeek.size(); ++i) {
            Model::NewPlayerMissionRewardItem& reward = *result.add_rewards();
            reward.set_day(int(i) + 1);
            for (const Thing& thing : missions.firstWeek.at(i).rewards) Describe(thing, *reward.add_reward_list());
        }
        return result;
    });
    backEnd.Answer("POST api/Mission/NewPlayer/Reward", [&](const Request& request) {
        const auto index = std::size_t(Number(request, "id") - 1);
        if (index >= missions.firstWeek.size()) return Complete(NoSuchMission, {});
        Missions::Day& day = missions.firstWeek.at(index);
        const bool isChoice = index + 1 == missions.firstWeek.size();
        if (isChoice || !day.IsDone() || std::exchange(day.isClaimed, true)) return Complete(NotClaimable, {});
        std::vector<Thing> given = day.rewards;
        for (Thing& thing : given) thing = purse.Give(thing);
        return Complete(Done, given);
    });

    // The last day gives a hero of his choice.
    const std::vector heroes{9, 13, 21};
    backEnd.Answer("GET api/Mission/NewPlayer/Reward/Ksatriya", [=, &purse](const Request&) {
        Model::NewPlayerMissionKsatriyaRewardResult result;
        for (const int hero : heroes) {
            auto& entry = *result.add_ksatriya_list();
            entry.set_key(hero);
            entry.set_value(!purse.Has(ItemType::Ksatriya, hero));
        }
        return result;
    });
    backEnd.Answer("POST api/Mission/NewPlayer/Reward/Ksatriya", [=, &missions, &purse](const Request& request) {
        Missions::Day& last = missions.firstWeek.back();
        const int hero = Number(request, "ksa");
        const bool isOffered = std::ranges::count(heroes, hero) > 0;
        if (!last.IsDone() || !isOffered || std::exchange(last.isClaimed, true)) return Complete(NotClaimable, {});
        return Complete(Done, {purse.Give({ItemType::Ksatriya, hero, 1})});
    });
}
PEERS_SERVE(ServeFirstWeek);

void ServeAchievements(BackEnd& backEnd) {
    auto& missions = backEnd.Know<Missions>();
    backEnd.Answer("GET api/achievement", [&](const Request&) {
        Achievement::AchievementResult result;
        for (const Mission& each : missions.achievements) {
            Achievement::AchievementItem& item = *result.add_achievements();
            item.set_achievement_id(each.id);
            item.set_progress(each.progress);
            item.set_target(each.target);
            item.set_done(each.IsDone());
            item.set_claim(each.isClaimed);
            if (each.IsDone()) item.set_done_date(Clock::UtcTicks() - OneDay);
        }
        return result;
    });
    backEnd.Answer("GET api/achievement/Reward", [&](const Request&) {
        Achievement::AchievementRewardResult result;
        for (const Mission& each : missions.achievements) {
            Achievement::AchievementRewardItem& item = *result.add_achievement_rewards();
            item.set_achievement_id(each.id);
            Describe(each.rewards.front(), item);
        }
        return result;
    });
    backEnd.Answer("POST api/achievement", [&](const Request& request) {
        constexpr int NotFound = 1100, TooEarly = 1101, ClaimedAlready = 1104;
        Mission* const achievement = Missions::Find(missions.achievements, Number(request, "achievement"));
        std::vector<Thing> given;
        const int code = !achievement             ? NotFound
                         : achievement->isClaimed ? ClaimedAlready
                         : !achievement->IsDone() ? TooEarly
                                                  : missions.Claim(achievement, given);
        return Tell<Achievement::AchievementClaimResult>(code, "This achievement can't be claimed now");
    });
}
PEERS_SERVE(ServeAchievements);

}  // namespace
}  // namespace Peers

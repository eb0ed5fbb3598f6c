/*
 * Turns what the player does into progress, and progress into rewards, for daily missions, first
 * steps, the first week and achievements. Feats come in through Count, from finished matches, a
 * new day or other callers; it advances the lists and then raises an event for listeners. The
 * answers further down show those lists or claim from them, and a claim pays into the purse, or
 * into the chests if it is energy. The constructor fills the lists once, but the daily one is made
 * anew from `today`, which therefore has to be set first, both on a new day and when a save is
 * read.
 */
#include "peers/world/Missions.h"

#include "client/ids/AchievementId.h"
#include "client/tables/MissionData.h"
#include "content/client/Goals.h"
#include "engine/core/Clock.h"
#include "game/protocol/BattleResult.pb.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Matches.h"
#include "peers/world/People.h"
#include "peers/world/Runes.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Peers {

namespace Achievement = trivanta::services::achievement::model;
namespace MissionModel = trivanta::services::mission::model;
using Engine::Clock;
using trivanta::game::PlayerResult;
using Request = BackEnd::Request;

namespace {

// Five claimed daily missions make 75 energy, just what the dearest daily chest needs. Six a day
// for a week make 630, and the dearest weekly chest needs 500, so 34 claims open it.
constexpr int EnergyOfMission = 15;
enum MissionsRefusal : std::uint16_t { NoSuchMission = 801, NothingToClaim = 802 };

// At least 1, since a mission with target 0 would be done at progress 0, before the player did
// anything.
template <class Id>
int TargetOf(Id mission) {
    return std::max(1, Client::MissionData::GetMaxObjectiveCount(mission));
}

// ---- What missions count, in their order ----

struct Counted {
    using enum Feat;

    /// By group. Without a feat a group isn't asked for: nobody sees who uses his mantra, and not everybody is in a guild.
    static constexpr Feat OfDaily[] = {
        Match,          Win,         MatchWithFriend, Kill,        Assist,          Tower,           Creep,
        Minion,         RankedMatch, MatchAsTank,     MatchAsMage, MatchAsMarksman, MatchAsAssassin, MatchAsFighter,
        MatchAsSupport, Like,        OpenBox,         None,        FullBag,         TripleKill,      WinUnbeaten,
        FirstBlood,     BestOfTeam,  MatchAsNewHero,  None};
    // Matched by position with the values of BeginnerMilestoneId. The constructor reads it without
    // a bounds check, so a new milestone needs its entry here, at the same place.
    static constexpr Feat OfBeginners[] = {
        Match, Match, Kill, Tower, Match, Assist, Kill, RankedWin, WinWithAnotherHero, MatchWithFriend};
    // Three for each day in turn: entries 0 to 2 are the first day, 18 to 20 the seventh.
    static constexpr Feat OfFirstWeek[] = {Match,  Kill,   Follow, Forge,   Win,   Tower, BuyHero,
                                           Assist, Minion, Match,  BuyRune, Creep, Forge, Win,
                                           Assist, Match,  Draw,   Kill,    Tower, Gold,  Win};
    // Group g is at g - 1, and its tiers share the feat: 201 and 202 both count Win. The order is
    // therefore tied to the ids.
    static constexpr Feat OfAchievements[] = {
        Match,          Win,        Kill,      Assist,      Tower,         Creep,         MinionOfDay,
        BestOfTeam,     RankedWin,  WinAsTank, WinAsMage,   WinAsMarksman, WinAsAssassin, WinAsFighter,
        WinAsSupport,   TripleKill, PentaKill, WinUnbeaten, GetLike,       Like,          MatchWithFriend,
        MatchWithGuild, OpenBox,    Forge,     Come,        DailyMission};
};

/// The days of the first week that can be played, so many days after it began.
std::span<Missions::Day> OpenDays(std::vector<Missions::Day>& week, std::int64_t age) {
    // Age 0 opens one day and age 6 all seven. From then to age 13 `min` keeps it at seven, so
    // days can be caught up on. At age 14 none is open, and nothing in the week advances any more.
    const auto open = age < Missions::LengthOfFirstWeek ? std::size_t(age + 1) : 0;
    return std::span(week).first(std::min(open, week.size()));
}

/// The last day of the first week gives one of these, or something else to who has them all.
constexpr std::array HeroesOfFirstWeek{9, 13, 21};
const Thing InsteadOfHero = Money(CurrencyType::Citrine, 200);

/// Who has only borrowed him lacks him.
bool Lacks(const Purse& purse, int hero) { return !purse.HasEnoughOf({ItemType::Ksatriya, hero, 1}); }

// The first hero in the order of the list that he lacks: with 9 owned and 13 not, it is 13. The
// answer to his own choice uses this only to learn whether a hero is still due, and then puts in
// the id he named.
Thing ChooseFor(const Purse& purse) {
    const auto hero = std::ranges::find_if(HeroesOfFirstWeek, [&](int id) { return Lacks(purse, id); });
    return hero == HeroesOfFirstWeek.end() ? InsteadOfHero : Thing{ItemType::Ksatriya, *hero, 1};
}

}  // namespace

// A day without missions would count as done, so its three have to be added before anybody asks.
bool Missions::Day::IsDone() const { return std::ranges::all_of(missions, &Mission::IsDone); }

// `today` can be copied from `firstDay` because that member is declared earlier in the class and
// is set by then.
Missions::Missions(BackEnd& backEnd)
    : firstDay(Today()), backEnd(backEnd), purse(backEnd.Know<Purse>()), today(firstDay) {
    // Their rewards are what they open.
    for (std::size_t i = 0; const auto id : Engine::ValuesOf<Client::BeginnerMilestoneId>()) {
        // Before `::` the language looks only for types and namespaces, so this is the table
        // above, although in members of this class the plain name `Counted` is the event.
        beginner.push_back({int(id), Counted::OfBeginners[i++], TargetOf(id)});
    }
    for (const auto id : Engine::ValuesOf<Client::AchievementId>()) {
        // An id is group * 100 + tier. 203 is tier 3 of group 2: it counts Win, takes the third
        // goal and gives 750 coins. Tier 0 has to be skipped, or `tier - 1` would wrap around; the
        // goals are the same for each group.
        const auto group = std::size_t(id) / 100, tier = std::size_t(id) % 100;
        if (tier == 0) continue;
        achievements.push_back({int(id),
                                Counted::OfAchievements[group - 1],
                                Content::GoalsOfAchievements.at(tier - 1),
                                {Coins(250 * int(tier))}});
    }
    const auto& newPlayers = Engine::ValuesOf<Client::NewPlayerMissionId>();
    // The hero with id 0 only stands in the list of rewards. Claiming the last day goes through
    // ChooseFor, and the ordinary claim refuses that day, so id 0 doesn't reach the purse.
    const Thing gifts[] = {Coins(500),
                           {ItemType::Item, 10101, 2},
                           Coins(1000),
                           {ItemType::Item, 10101, 3},
                           Coins(1500),
                           {ItemType::Item, 10101, 5},
                           {ItemType::Ksatriya, 0, 1}};  // the last one is of his choice
    // `mission` runs on over the days, so the third day takes ids 6, 7 and 8 of the list. `at`
    // throws if there are fewer than 21.
    for (std::size_t mission = 0; const Thing& gift : gifts) {
        Day& day = firstWeek.emplace_back();
        day.rewards = {gift};
        for (int i = 0; i < 3; ++i, ++mission) {
            const auto id = newPlayers.at(mission);
            day.missions.push_back({int(id), Counted::OfFirstWeek[mission], TargetOf(id)});
        }
    }
    // The ids are single bits, because DescribeEnergy joins the claimed ones into one number. With
    // Feat::None no feat advances a chest, and reading a save doesn't cut its energy down to the
    // target. The coins are 40, 140, 200 and 300.
    for (const auto& [id, energy] : {std::pair(1, 10), {2, 35}, {4, 50}, {8, 75}}) {
        dailyChests.push_back({id, Feat::None, energy, {Coins(energy * 4)}});
    }
    // The ids go on with the next two bits, so they differ from those of the daily chests.
    weeklyChests = {{16, Feat::None, 250, {{ItemType::Box, 2, 1}, Coins(500)}},
                    {32, Feat::None, 500, {{ItemType::Box, 302, 1}, Money(CurrencyType::Citrine, 10)}}};
    ListDaily();
    // The day on which the account is made counts as a visit too; Begin counts the later ones.
    Count(Feat::Come);
    backEnd.Know<Calendar>().DayBegan.Add(this, &Missions::Begin);
    // The parameter `backEnd` hides the member here and isn't captured, so the member is reached
    // through `this`. Likes also go to the profile, since Count only moves missions.
    backEnd.Know<Matches>().Ended.Add(this, [this](const trivanta::game::BattleResult& result) {
        const Feats feats = ReadFeats(this->backEnd, result);
        for (const auto& [feat, times] : feats) {
            if (feat == Feat::GetLike) this->backEnd.Know<People>().GetMe().likes += times;
        }
        Count(feats);
    });
}

// Depends on `today` alone, so reading a save gets the same six ids again and can put their
// progress back. The old list is dropped with its progress, and pointers from Find into it are no
// longer valid.
void Missions::ListDaily() {
    constexpr int Wanted = 6, Stride = 7;  // neighbours are alike, so a day has at most two of them
    std::vector<std::size_t> groups;
    for (std::size_t group = 0; group < std::size(Counted::OfDaily); ++group) {
        if (Counted::OfDaily[group] != Feat::None) groups.push_back(group);
    }
    daily.clear();
    for (int place = 0; place < Wanted; ++place) {
        // There are 23 groups with a feat, and 7 shares no divisor with 23, so six places in a row
        // never meet the same group. Day 0 takes 0, 7, 14, 21, 5, 12 and day 1 goes on with 19, 3,
        // 10, 17, 1, 8. Another number of groups must not be a multiple of 7.
        const std::size_t group = groups.at(std::size_t((today * Wanted + place) * Stride) % groups.size());
        // Made from the place in the whole table, not among the groups asked for, so leaving one
        // out doesn't shift the others: index 21 is group 22, BestOfTeam, with id 2301.
        const auto id = Client::DailyMissionId((int(group) + 1) * 100 + 1);
        daily.push_back(
            {int(id), Counted::OfDaily[group], TargetOf(id), {{ItemType::Energy, 0, EnergyOfMission}, Coins(60)}});
    }
}

// `today` has to be set before ListDaily, which picks by it, and before Count, which opens the
// days of the first week by it.
void Missions::Begin(const NewDay& day) {
    const auto empty = [](std::vector<Mission>& chests) {
        for (Mission& chest : chests) chest.progress = 0, chest.isClaimed = false;
    };
    empty(dailyChests);
    if (day.Begins(7)) empty(weeklyChests);
    // These want the number within one day. With a target of 100, 60 today and 60 tomorrow don't
    // add up, but a tier once reached stays done.
    for (Mission& each : achievements) {
        if (each.feat == Feat::MinionOfDay && !each.IsDone()) each.progress = 0;
    }
    today = day.today;
    ListDaily();
    Count(Feat::Come);
    // With `firstDay` 100 this holds from day 114 on, and on each new day after it. Repeating it
    // gives nothing twice, because closing marks what it sends as claimed.
    if (today >= firstDay + LengthOfFirstWeek) CloseFirstWeek();
}

/// What he has earned and not claimed comes by letter.
void Missions::CloseFirstWeek() {
    std::vector<Thing> rest;
    for (Day& day : firstWeek) {
        // `exchange` is reached only for a day that is done, so an unfinished one isn't marked. It
        // tells whether the day was claimed before, and marks it in the same step.
        if (!day.IsDone() || std::exchange(day.isClaimed, true)) continue;
        // He can't choose any more, so the last day gives the first hero he lacks, or the Citrine.
        rest.push_back(&day == &firstWeek.back() ? ChooseFor(purse) : day.rewards.front());
    }
    backEnd.Know<Letters>().SendRest(std::move(rest));
}

// A mission that is done is passed over, so it is told as done only once, even if a feat is listed
// twice. At 8 of 10, five more make 10, and the rest is lost.
int Missions::Advance(std::span<Mission> missions, const Feats& feats) {
    int done = 0;
    for (Mission& mission : missions) {
        for (const auto& [feat, times] : feats) {
            if (feat == Feat::None || mission.feat != feat || mission.IsDone()) continue;
            mission.progress = std::min(mission.progress + times, mission.target);
            done += mission.IsDone();
        }
    }
    return done;
}

// Not for chests: their energy may exceed the target, and `min` would take a chest with 90 energy
// and target 10 down to 10.
void Missions::Advance(std::vector<Mission>& missions, int steps) {
    for (Mission& mission : missions) mission.progress = std::min(mission.progress + steps, mission.target);
}

// Goes past Claim and Count: nothing is given, and no listener hears of it.
void Missions::OpenEverything() {
    for (Mission& step : beginner) step.progress = step.target, step.isClaimed = true;
}

// Finishing a daily mission is a feat itself, counted on reaching the target and not on claiming.
// The second call ends there, because no daily mission counts DailyMission. Listeners get it as an
// event of its own, after the first.
void Missions::Count(const Feats& feats) {
    const int done = Advance(daily, feats);
    for (auto* missions : {&beginner, &achievements}) Advance(*missions, feats);
    for (Day& day : OpenDays(firstWeek, today - firstDay)) Advance(day.missions, feats);
    Counted.Raise(feats);
    if (done > 0) Count(Feat::DailyMission, done);
}

// The pointer leads into the vector and holds only until that list is refilled.
Mission* Missions::Find(std::vector<Mission>& missions, int id) {
    const auto mission = std::ranges::find(missions, id, &Mission::id);
    return mission == missions.end() ? nullptr : &*mission;
}

// On a refusal `given` is left as it was; otherwise it is overwritten. The mission is marked
// before anything is given, so it can't pay twice.
int Missions::Claim(Mission* mission, std::vector<Thing>& given) {
    if (!mission) return NoSuchMission;
    if (!mission->IsDone() || mission->isClaimed) return NothingToClaim;
    mission->isClaimed = true;
    given = mission->rewards;
    for (Thing& thing : given) {
        if (thing.itemType == ItemType::Energy) {
            for (auto* chests : {&dailyChests, &weeklyChests}) {
                // Each chest of both kinds gets the full amount, without a cap: one mission puts
                // 15 into all six. Opening a chest takes nothing away, so 75 energy opens all four
                // daily ones.
                for (Mission& chest : *chests) chest.progress += thing.qty;
            }
        } else {
            // What the purse returns replaces the reward, so the answer tells what he got, which
            // need not be what was promised.
            thing = purse.Give(thing);
        }
    }
    return Done;
}

// Only collects: nothing goes to the purse or the chests here, so the caller has to hand it over.
// A second call returns nothing, as the missions are marked by the first.
std::vector<Thing> Missions::TakeRest(std::vector<Mission>& missions) {
    std::vector<Thing> rest;
    for (Mission& mission : missions) {
        if (mission.IsDone() && !std::exchange(mission.isClaimed, true)) {
            std::ranges::copy(mission.rewards, std::back_inserter(rest));
        }
    }
    return rest;
}

// ---- Answers ----

namespace {

MissionModel::MissionInfo List(const std::vector<Mission>& missions) {
    MissionModel::MissionInfo info;
    for (const Mission& mission : missions) {
        MissionModel::MissionItem& item = *info.add_mission_list();
        item.set_mission_id(mission.id);
        item.set_progress(mission.progress);
        item.set_target(mission.target);
        item.set_done(mission.IsDone());
        item.set_claim_status(mission.isClaimed);
    }
    return info;
}

// Adds to what is there already, so daily and weekly chests can go into one result.
void AddRewards(const std::vector<Mission>& missions, MissionModel::MissionRewardResult& result) {
    for (const Mission& mission : missions) {
        MissionModel::MissionReward& reward = *result.add_rewards();
        reward.set_mission_id(mission.id);
        for (const Thing& thing : mission.rewards) Describe(thing, *reward.add_reward_items());
    }
}

MissionModel::EnergyResult DescribeEnergy(const std::vector<Mission>& chests) {
    MissionModel::EnergyResult result;
    // A claim adds the same energy to each chest and a new period empties them together, so the
    // first speaks for all. The list must not be empty.
    result.set_energy(chests.front().progress);
    for (const Mission& chest : chests) {
        // With chests 1 and 4 claimed the number is 5.
        if (chest.isClaimed) result.set_claimed_reward(result.claimed_reward() | chest.id);
    }
    return result;
}

MissionModel::MissionCompleteResult Complete(int code, const std::vector<Thing>& given) {
    auto result = Tell<MissionModel::MissionCompleteResult>(code, "This mission can't be claimed now");
    for (const Thing& thing : given) Describe(thing, *result.add_reward());
    return result;
}

void ServeMissions(BackEnd& backEnd) {
    auto& missions = backEnd.Know<Missions>();
    const auto answer = [&](const char* operation, auto make) {
        backEnd.Answer(fmt::format("GET api/Mission/{}", operation),
                       [&missions, make](const Request&) { return make(missions); });
    };
    answer("Daily", [](const Missions& all) { return List(all.daily); });
    answer("Beginner", [](const Missions& all) { return List(all.beginner); });
    answer("Energy", [](const Missions& all) { return DescribeEnergy(all.dailyChests); });
    answer("Energy/Weekly", [](const Missions& all) { return DescribeEnergy(all.weeklyChests); });
    answer("Daily/Reward", [](const Missions& all) {
        MissionModel::MissionRewardResult result;
        AddRewards(all.daily, result);
        return result;
    });
    answer("Energy/Reward", [](const Missions& all) {
        MissionModel::MissionRewardResult result;
        AddRewards(all.dailyChests, result);
        AddRewards(all.weeklyChests, result);
        return result;
    });
    answer("Reset", [](const Missions&) {
        MissionModel::Reset reset;
        const auto secondsTo = [](std::int64_t date) {
            // Both are in ticks, and the division drops the part of a second that is left over.
            return int((date - Clock::UtcTicks()) / Clock::TicksPerSecond);
        };
        reset.set_daily(secondsTo(Period::Now(1).end));
        reset.set_weekly(secondsTo(Period::Now(7).end));
        return reset;
    });

    // `kind` is a pointer to a member and picks the list to search, so one handler does for the
    // four kinds.
    const auto claim = [&](const char* operation, const char* field, std::vector<Mission> Missions::*kind) {
        // `field` and `kind` end with the call of `claim`, so the handler keeps copies of them.
        // What it holds by reference lives outside this function.
        backEnd.Answer(fmt::format("POST api/Mission/{}", operation), [&, field, kind](const Request& request) {
            constexpr int StepWithRunePage = 2;
            std::vector<Thing> given;
            const int id = Number(request, field), code = missions.Claim(Missions::Find(missions.*kind, id), given);
            // The list has to be checked as well as the id, because a daily chest has id 2 too.
            // With Done required, the page is added once.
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
        MissionModel::NewPlayerMissionResult result;
        result.set_start_date(missions.firstDay * OneDay);
        // The end is the first day that no longer counts: a week begun on day 100 ends as day 114
        // begins, which is when Begin closes it.
        result.set_end_date((missions.firstDay + Missions::LengthOfFirstWeek) * OneDay);
        const std::int64_t today = Today() - missions.firstDay;
        for (std::size_t i = 0; i < missions.firstWeek.size(); ++i) {
            const Missions::Day& day = missions.firstWeek.at(i);
            MissionModel::NewPlayerMission& info = *result.add_mission();
            info.set_user_mission_new_player_id(int(i) + 1);
            info.set_day(int(i) + 1);
            // On the first day only index 0 is unlocked, on the next 0 and 1. After the week
            // nothing shows as locked, though nothing advances either.
            info.set_locked(std::int64_t(i) > today);
            info.set_done(day.IsDone());
            info.set_claim(day.isClaimed);
            for (const Mission& mission : day.missions) {
                MissionModel::NewPlayerMissionItem& item = *info.add_mission_list();
                item.set_mission_id(mission.id);
                item.set_progress(mission.progress);
                item.set_target(mission.target);
                item.set_done(mission.IsDone());
            }
        }
        return result;
    });
    backEnd.Answer("GET api/Mission/NewPlayer/Reward", [&](const Request&) {
        MissionModel::NewPlayerMissionRewardResult result;
        for (std::size_t i = 0; i < missions.firstWeek.size(); ++i) {
            MissionModel::NewPlayerMissionRewardItem& reward = *result.add_rewards();
            reward.set_day(int(i) + 1);
            for (const Thing& thing : missions.firstWeek.at(i).rewards) Describe(thing, *reward.add_reward_list());
        }
        return result;
    });
    backEnd.Answer("POST api/Mission/NewPlayer/Reward", [&](const Request& request) {
        // Days are numbered from 1. An id of 0 or less wraps to a huge unsigned number, so the one
        // comparison below refuses it too.
        const auto index = std::size_t(Number(request, "id")) - 1;
        if (index >= missions.firstWeek.size()) return Complete(NoSuchMission, {});
        Missions::Day& day = missions.firstWeek.at(index);
        const bool isChoice = index + 1 == missions.firstWeek.size();
        // The order matters: the last day and unfinished ones are refused before `exchange` could
        // mark them as claimed.
        if (isChoice || !day.IsDone() || std::exchange(day.isClaimed, true)) return Complete(NothingToClaim, {});
        // A copy, since the results of Give are written into it and the day's own list is still
        // shown by the answer above.
        std::vector<Thing> given = day.rewards;
        for (Thing& thing : given) thing = purse.Give(thing);
        return Complete(Done, given);
    });

    backEnd.Answer("GET api/Mission/NewPlayer/Reward/Ksatriya", [&](const Request&) {
        MissionModel::NewPlayerMissionKsatriyaRewardResult result;
        for (const int hero : HeroesOfFirstWeek) {
            auto& entry = *result.add_ksatriya_list();
            entry.set_key(hero);
            // True means that he can still choose this hero.
            entry.set_value(Lacks(purse, hero));
        }
        return result;
    });
    // Who has all of them names any hero.
    backEnd.Answer("POST api/Mission/NewPlayer/Reward/Ksatriya", [&](const Request& request) {
        Missions::Day& last = missions.firstWeek.back();
        // Asked before anything is given, as it depends on what he owns now. If it is the Citrine,
        // the hero he names plays no part.
        Thing chosen = ChooseFor(purse);
        const int hero = Number(request, "ksa");
        const bool isOffered = std::ranges::count(HeroesOfFirstWeek, hero) > 0 && Lacks(purse, hero);
        const bool isHero = chosen.itemType == ItemType::Ksatriya;
        // Marked last, so a wrong choice costs nothing: who names 13 and owns it already, but
        // lacks 9, is refused and can ask again.
        if (!last.IsDone() || (isHero && !isOffered) || std::exchange(last.isClaimed, true)) {
            return Complete(NothingToClaim, {});
        }
        if (isHero) chosen.itemId = hero;
        return Complete(Done, {purse.Give(chosen)});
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
        // The cases are told apart here because the client gets a code for each. Claim is reached
        // only when it will succeed, so its own refusals don't turn up. What it gave isn't in this
        // answer; the list of rewards tells it.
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

/*
 * Answers what the menus ask about the player, from signing in to rank and reports, and about the
 * profiles of others. Each Serve function registers handlers that outlive it, so they hold
 * references to the back end's own objects and copies of small values. There is one player, so his
 * requests read and change `Me` directly. Two handlers wait for the calendar's new day: one ends a
 * season and sends its rewards by letter, the other renews the number of reports.
 */
#include "peers/world/Me.h"

#include "client/ids/TutorialState.h"
#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Luck.h"
#include "peers/world/Missions.h"
#include "peers/world/Released.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LoginServiceModel.pb.h"
#include "services/schemas/PlayerReportServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Peers {

namespace Account = trivanta::services::account::model;
namespace Login = trivanta::services::login::model;
namespace Report = trivanta::services::PlayerReport::model;
namespace Social = trivanta::services::social::model;
using Engine::Clock;
using Request = BackEnd::Request;

// The ladder is the source of the standing, and the profile repeats it. Matches::Settle() brings
// the two together again after a ranked match.
Me::Me(BackEnd& backEnd) : profile(backEnd.Know<People>().GetMe()) { profile.standing = ladder.standing; }

// Steps set as completed here bring no reward later, since ServeTutorial() looks for flags that
// are new. Each call gives the 6000 again.
void Me::BeginTutorial(BackEnd& backEnd, int completed) {
    constexpr int Gift = 6000;
    backEnd.Know<Me>().tutorial = completed;
    backEnd.Know<Purse>().Give(Money(CurrencyType::ORI, Gift));
}

void Me::ChangeKarma(int amount, const std::string& reason) {
    profile.karma = std::clamp(profile.karma + amount, 0, MostKarma);
    // The newest comes first. The row has the amount asked for, not what the limits left of it: 2
    // karma and a change of -5 give a row with -5 and 0.
    karmaChanges.insert(karmaChanges.begin(), {reason, amount, profile.karma, Clock::UtcTicks()});
}

namespace {

// ---- Signing in ----

void ServeLogin(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    // All three ways to sign in lead to the same player, so nothing in the request is looked at.
    const auto signIn = [](const Request&) {
        Login::SessionInfo session;
        session.set_user_id(People::MyId);
        session.set_session_key(Me::SessionKey);
        session.set_response_code(Done);
        return session;
    };
    for (const char* way : {"POST api/login", "POST api/login/GameCenter", "GET api/login/newsession"}) {
        backEnd.Answer(way, signIn);
    }
    // Reads the account type from `acc` and answers with the code that `apply` returns. For an
    // unknown type `apply` isn't called, and the code is 6.
    const auto change = [&](const char* operation, auto apply) {
        backEnd.Answer(operation, [&me, apply](const Request& request) {
            constexpr int InvalidType = 6;
            const auto type = Engine::ParseEnum<Services::AccountType>(request["acc"]);
            return Code<Login::BindInfo>(type ? apply(me, *type) : InvalidType);
        });
    };
    change("POST api/login/bind", [](Me& player, Services::AccountType type) {
        constexpr int BoundAlready = 7;
        // insert() tells whether the type was new. Binding it a second time leaves the set as it
        // is and gets code 7.
        return player.accounts.insert(type).second ? Done : BoundAlready;
    });
    change("POST api/login/unbind", [](Me& player, Services::AccountType type) {
        // Erasing a type that isn't bound changes nothing and is Done as well.
        player.accounts.erase(type);
        return Done;
    });
    backEnd.Answer("GET api/login/bind", [&me](const Request&) {
        Login::BindStatus status;
        for (const Services::AccountType type : me.accounts) status.add_bind_accounts(int(type));
        return status;
    });
}
PEERS_SERVE(ServeLogin);

// ---- Profiles ----

Account::AccountInfo DescribeAccount(const Person& person, const People& people) {
    Account::AccountInfo info;
    Account::PublicAccountInfo& profile = *info.mutable_public_info();
    Introduce(person, profile);
    profile.set_match(person.matches);
    profile.set_win(person.wins);
    profile.set_karma(person.karma);
    profile.set_likes(person.likes);
    profile.set_mvp_count(person.mvps);
    const bool isFollowed = std::ranges::count(people.following, person.id) > 0;
    // For others the number is made up from their likes: 41 likes give 20, and 21 if the player
    // follows them.
    info.set_follower(person.id == People::MyId ? std::int64_t(people.followers.size())
                                                : person.likes / 2 + int(isFollowed));
    return info;
}

/// Players who have played much own much, and have badges to show for it.
std::array<int, 3> GuessPossessions(const Person& person, Account::AccountInfo& info) {
    // With 350 matches, 250 wins and 12 times best: 3 + 8 = 11 heroes, 7 skins, and the badges
    // 102, 202 and 801. Heroes stop at 28, reached with 1000 matches; the first two badges stop at
    // 103 and 203.
    constexpr int Veteran = 100, Victor = 200, Star = 800;
    info.set_ksatriya_owned(std::min(3 + person.matches / 40, 28));
    info.set_skin_owned(person.matches / 50);
    return {Veteran + std::min(3, 1 + person.matches / 300), Victor + std::min(3, 1 + person.wins / 200),
            person.mvps < 10 ? 0 : Star + 1};
}

/// Every player who is asked for has a name: the menus wait for one. Other texts at such a path are no players.
Account::AccountInfo AnswerAccount(BackEnd& backEnd, const Request& request) {
    auto& people = backEnd.Know<People>();
    const int id = Id(request);
    if (id == 0) return Account::AccountInfo();
    const Person* person = people.Find(id);
    Account::AccountInfo info = DescribeAccount(person ? *person : Person{.id = id, .name = "Player"}, people);
    auto& hall = backEnd.Know<GuildHall>();
    if (const Guild* guild = hall.FindGuildOf(id)) {
        Account::GuildInfo& about = *info.mutable_public_info()->mutable_guild();
        about.set_guild_id(guild->id);
        about.set_guild_name(guild->name);
        // The guild was found by this member, so Find(id) isn't checked for null.
        about.set_member_rank(int(hall.FindGuildOf(id)->Find(id)->rank));
        WriteBadge(*guild, *about.mutable_badge());
    }
    // For somebody unknown the zeros stay, and every slot is sent all the same.
    std::array<int, 3> badges{};
    // The player's own counts come from his purse, his badges from what he chose. For others both
    // are guessed.
    if (id == People::MyId) {
        const auto& purse = backEnd.Know<Purse>();
        info.set_ksatriya_owned(int(purse.GetAll(ItemType::Ksatriya).size()));
        info.set_skin_owned(int(purse.GetAll(ItemType::Skin).size()));
        badges = backEnd.Know<Me>().badges;
    } else if (person) {
        badges = GuessPossessions(*person, info);
    }
    for (int slot = 0; slot < int(badges.size()); ++slot) {
        auto& entry = *info.mutable_public_info()->add_badges();
        entry.set_key(slot);
        entry.set_value(badges.at(std::size_t(slot)));
    }
    return info;
}

void ServeAccount(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/account/{}",
                   [&backEnd](const Request& request) { return AnswerAccount(backEnd, request); });
    backEnd.Answer("GET api/account/Tester", [&me](const Request&) { return BackEnd::Reply(me.isTester ? 200 : 404); });
    backEnd.Answer("POST api/account/Rate", [&me, &purse](const Request&) {
        const Thing thanks = Money(CurrencyType::ORI, 300);
        auto result = Code<Account::RateUsResult>(Done);
        // The first rating sets the mark and is paid. Later ones are Done too, but bring no
        // reward.
        if (std::exchange(me.hasRated, true)) return result;
        purse.Give(thanks);
        Describe(thanks, *result.mutable_reward());
        return result;
    });
    backEnd.Answer("GET api/account/Karma/Changelog", [&me](const Request&) {
        Account::KarmaChangelogResult log;
        // These names are bound by position, so they have to follow the order of the fields that
        // ChangeKarma() fills.
        for (const auto& [reason, amount, karma, date] : me.karmaChanges) {
            Account::KarmaChangelogItem& row = *log.add_changelogs();
            row.set_reason(reason);
            row.set_amount(amount);
            row.set_karma(karma);
            row.set_date(date);
        }
        return log;
    });
}
PEERS_SERVE(ServeAccount);
PEERS_KEEP("me", Me);

/// The parts of the profile that the player chooses himself.
void ServeProfile(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    auto& purse = backEnd.Know<Purse>();
    // The member pointer says which field of the profile the request sets. It is copied into the
    // handler, as this function is over when requests come.
    const auto account = [&](const char* operation, const char* field, int Person::*value) {
        backEnd.Answer(operation, [&me, field, value](const Request& request) {
            me.profile.*value = Number(request, field);
            return Code<Account::UpdateAccountInfo>(Done);
        });
    };
    account("PUT api/account/Role", "role", &Person::role);
    account("PUT api/account/PlayingTime", "time", &Person::playingTime);
    // Like `account`, but asks the purse first whether he owns what he wishes. ItemType::NONE
    // skips that, and the refusal code then goes unused.
    const auto social = [&](const char* operation, const char* field, int Person::*value, ItemType owned, int refusal) {
        backEnd.Answer(operation, [&me, &purse, field, value, owned, refusal](const Request& request) {
            const int wish = Number(request, field);
            if (owned != ItemType::NONE && !purse.Has(owned, wish)) return Code<Social::SocialUpdateResult>(refusal);
            me.profile.*value = wish;
            return Code<Social::SocialUpdateResult>(Done);
        });
    };
    social("PUT api/social/Update/Gender", "newGender", &Person::gender, ItemType::NONE, 0);
    social("PUT api/social/Update/Country", "newCountry", &Person::country, ItemType::NONE, 0);
    social("PUT api/social/Update/Avatar", "newAvatar", &Person::avatar, ItemType::Avatar, 902);
    social("POST api/social/Update/Frame", "frame", &Person::frame, ItemType::Frame, 900);
    backEnd.Answer("PUT api/account/Badge", [&me](const Request& request) {
        // A negative slot becomes a huge number here, so the one comparison with the size keeps it
        // out too. The answer is Done either way.
        const auto slot = std::size_t(Number(request, "slot"));
        if (slot < me.badges.size()) me.badges.at(slot) = Number(request, "achievement");
        return Code<Account::UpdateAccountInfo>(Done);
    });
    backEnd.Answer("GET api/account/Badge", [&backEnd](const Request&) {
        Account::AchievementBadgeResult badges;
        for (const Mission& each : backEnd.Know<Missions>().achievements) {
            if (each.IsDone()) badges.add_achievement(each.id);
        }
        return badges;
    });
}
PEERS_SERVE(ServeProfile);

// Three letters and a number from 100 to 999, such as QXB407.
std::string DrawPlayerId(Luck& luck) {
    std::string id;
    for (int i = 0; i < 3; ++i) id += char(luck.Throw('A', 'Z'));
    return id + std::to_string(luck.Throw(100, 999));
}

void ServeNames(BackEnd& backEnd) {
    constexpr int NameIsTaken = 1005, ItemNotOwned = 951;
    auto& me = backEnd.Know<Me>();
    auto& people = backEnd.Know<People>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/social/{}/Referral", [&me, &luck = backEnd.Know<Luck>()](const Request&) {
        // Drawn when it is first asked for, and the same from then on.
        if (me.playerId.empty()) me.playerId = DrawPlayerId(luck);
        return BackEnd::Reply(me.playerId);
    });
    backEnd.Answer("POST api/social/Username", [&people](const Request& request) {
        // Tells whether a name is free, and neither changes nor reserves anything.
        return Code<Social::SocialUpdateResult>(people.Find(request["username"]) ? NameIsTaken : Done);
    });
    backEnd.Answer("PUT api/social/Update/Username", [&me, &people, &purse](const Request& request) {
        const std::string name = request["newUsername"];
        // Tested before the item is taken, so a name in use doesn't cost him one.
        if (people.Find(name)) return Code<Social::SocialUpdateResult>(NameIsTaken);
        if (!purse.Take({ItemType::Item, int(Client::ItemId::CONS102_01), 1})) {
            return Code<Social::SocialUpdateResult>(ItemNotOwned);
        }
        me.profile.name = name;
        return Code<Social::SocialUpdateResult>(Done);
    });
}
PEERS_SERVE(ServeNames);

/// The gifts that come with milestones of the tutorial.
constexpr struct {
    // A flag within the number that holds the tutorial's progress.
    Client::TutorialState state;
    ItemType type;
    // What the id means depends on the type: the number of a hero, or of a currency.
    int id, amount;
} TutorialRewards[] = {{Client::TutorialState::BasicReward, ItemType::Ksatriya, 3, 1},
                       {Client::TutorialState::BattleReward, ItemType::Ksatriya, 7, 1},
                       {Client::TutorialState::MissionReward, ItemType::Currency, int(CurrencyType::ORI), 5000},
                       {Client::TutorialState::GuildReward, ItemType::Currency, int(CurrencyType::ORI), 4000}};

void ServeTutorial(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/account/Tutorial", [&me](const Request&) {
        Account::TutorialResult result;
        result.set_tutorial(me.tutorial);
        return result;
    });
    for (const char* version : {"POST api/account/Tutorial", "POST api/account/Tutorial/V2"}) {
        backEnd.Answer(version, [&me, &purse](const Request& request) {
            // The new state replaces the old one whole. The old one is needed below to see what
            // has been added.
            const int before = std::exchange(me.tutorial, Number(request, "tutorial"));
            for (const auto& [state, type, id, amount] : TutorialRewards) {
                // True for flags that are set now and weren't before. From 0011 to 0111 that is
                // 0100; sending the same state again finds nothing new.
                const bool isNew = (me.tutorial & ~before & int(state)) != 0;
                if (isNew && !purse.HasEnoughOf({type, id, 1})) purse.Give({type, id, amount});
            }
            return Code<Account::UpdateTutorialResult>(Done);
        });
    }
}
PEERS_SERVE(ServeTutorial);

// ---- Rank ----

template <class Message>
Message DescribeRank(const Ladder& ladder) {
    Message rank;
    rank.set_rank(ladder.standing.rank);
    rank.set_tier(ladder.standing.tier);
    rank.set_star_count(ladder.standing.stars);
    rank.set_win_streak(ladder.winStreak);
    // Decided when compiling: a message without set_protection_grace() leaves out both lines, so
    // one template serves both kinds.
    if constexpr (requires { rank.set_protection_grace(0); }) {
        rank.set_protection_grace(ladder.protection);
        rank.set_star_bonus(ladder.bonus);
    }
    return rank;
}

// A season lasts four weeks. The first one began in January 2024.

constexpr int SeasonLength = 28, FirstSeason = 738'892;

// The period with number 0 is season 1.
int NumberOf(const Period& season) { return int(season.number) + 1; }

/// For who has reached the third rank: a skin that he lacks.
Thing GetSeasonReward(const Purse& purse, const Period& season) {
    std::vector<int> skins = GetReleasedSkins();
    // Drops numbers such as 700, a hero's number times 100, which ShowMatchOf() gives to each
    // seat. 701 stays.
    std::erase_if(skins, [](int skin) { return skin % 100 == 0; });
    // 0 means that no new skin was found. The first of the list is taken then, so the list must
    // not be empty.
    const int skin = purse.FindNew(ItemType::Skin, skins, season.number);
    return purse.Promise({ItemType::Skin, skin == 0 ? skins.front() : skin, 1});
}

/// Prizes grow with the rank. Each frame comes once.
std::vector<Thing> GetRankRewards(const Purse& purse, int rank) {
    // Rank 3 brings 3000 coins and frame 10003. The frame has to stay the last entry, since
    // pop_back() removes it if he has it already.
    std::vector<Thing> rewards{Coins(rank * 1000), {ItemType::Frame, 10000 + rank, 1}};
    if (purse.HasEnoughOf(rewards.back())) rewards.pop_back();
    return rewards;
}

// Uses the same two functions as EndSeason(), so what is shown follows the same rules as what is
// sent. All seven ranks are listed, whatever his own is.
Account::SeasonResult DescribeSeason(const Purse& purse) {
    constexpr int Highest = 7;
    const Period now = Period::Now(SeasonLength, FirstSeason);
    Account::SeasonResult season;
    season.set_season(NumberOf(now));
    season.set_end_time(now.end);
    Describe(GetSeasonReward(purse, now), *season.add_season_reward());
    for (int rank = 1; rank <= Highest; ++rank) {
        Account::SeasonRankReward& reward = *season.add_season_rank_reward();
        reward.set_rank(rank);
        for (const Thing& thing : GetRankRewards(purse, rank)) Describe(thing, *reward.add_reward());
    }
    return season;
}

/// Sends what he has reached in a season.
void EndSeason(BackEnd& backEnd, const Period& season) {
    constexpr int NeededForReward = 3;
    Ladder& ladder = backEnd.Know<Me>().ladder;
    const auto& purse = backEnd.Know<Purse>();
    std::vector<Thing> rewards;
    // Rewards add up over the ranks: with 3 as the highest he gets 1000 + 2000 + 3000 coins, those
    // of the frames 10001 to 10003 that he lacks, and the skin. With 2 there is no skin.
    for (int rank = 1; rank <= ladder.GetHighest().rank; ++rank) {
        std::ranges::copy(GetRankRewards(purse, rank), std::back_inserter(rewards));
    }
    if (ladder.GetHighest().rank >= NeededForReward) rewards.push_back(GetSeasonReward(purse, season));
    // The doubled braces stand for single ones in fmt, so the parameters of season 5 read
    // {"season": "5"}.
    backEnd.Know<Letters>().Send({.sender = "Trivanta",
                                  .subject = "The season is over",
                                  .things = std::move(rewards),
                                  .text = 10,
                                  .parameters = fmt::format(R"({{"season": "{}"}})", NumberOf(season))});
    // Last, as the rewards above depend on it. The standing isn't touched here.
    ladder.highest = {};
}

void ServeRank(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    auto& people = backEnd.Know<People>();
    backEnd.Answer("GET api/account/Rank",
                   [&me](const Request&) { return DescribeRank<Account::RankInfo>(me.ladder); });
    backEnd.Answer("GET api/account/Rank/Highest", [&me](const Request&) {
        // The ladder made here has a standing and nothing else, so the win streak is the default
        // one.
        return DescribeRank<Account::RankHighestInfo>({.standing = me.ladder.GetHighest()});
    });
    backEnd.Answer("GET api/account/Rank/Highest/{}", [&people](const Request& request) {
        const Person* person = people.Find(Id(request));
        // For others the present standing serves as the highest. Somebody unknown gets an empty
        // one.
        return DescribeRank<Account::RankHighestInfo>({.standing = person ? person->standing : Standing()});
    });
    backEnd.Answer("GET api/account/Season",
                   [&purse = backEnd.Know<Purse>()](const Request&) { return DescribeSeason(purse); });
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&backEnd](const NewDay& day) {
        if (!day.Begins(SeasonLength, FirstSeason)) return;
        // The new day already belongs to the next season, so the one to reward is found by the day
        // before.
        EndSeason(backEnd, Period::On(day.before, SeasonLength, FirstSeason));
    });
}
PEERS_SERVE(ServeRank);

// ---- Reports of others ----

void ServeReports(BackEnd& backEnd) {
    auto& me = backEnd.Know<Me>();
    // Reads the number when it is called, so the answer to a report has the lowered one. Handlers
    // keep a copy of this lambda, since the local one ends with the function.
    const auto tell = [&me](int code) {
        Report::PlayerReportResult result;
        result.set_response_code(code);
        result.set_remaining_quota(me.reportsLeft);
        return result;
    };
    // Reports that weren't used are not carried over: a new day sets the number afresh.
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&me] { me.reportsLeft = Me::ReportsADay; });
    backEnd.Answer("GET api/Report/Quota", [tell](const Request&) { return tell(Done); });
    for (const char* report : {"POST api/Report", "POST api/Report/Profile"}) {
        backEnd.Answer(report, [&me, tell](const Request&) {
            constexpr int NotNow = 753;
            // Both kinds of report draw on the same number. With none left the code is 753, and
            // the number stays at 0 instead of falling below.
            if (me.reportsLeft == 0) return tell(NotNow);
            --me.reportsLeft;
            return tell(Done);
        });
    }
}
PEERS_SERVE(ServeReports);

}  // namespace
}  // namespace Peers

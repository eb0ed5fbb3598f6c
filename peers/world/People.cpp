/*
 * Keeps a made-up crowd of players, lets them go about their day, and answers the client's
 * requests about friends, followers, blocked players and searches. `Stir` starts the crowd's
 * random habits; after that `Continue` moves on whoever is due and brings in those who follow the
 * player back. There is no timer in here: the requests that depend on such changes call `Continue`
 * before they read anything. Who is whose friend follows from the lists `following`, `followers`
 * and `blocked`, which the handlers change and `GetStatus` reads. A room somebody sits in
 * outweighs the status his habits give him.
 */
#include "peers/world/People.h"

#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Luck.h"
#include "peers/world/Missions.h"
#include "peers/world/Purse.h"
#include "peers/world/Rooms.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Peers {

namespace SocialModel = trivanta::services::social::model;
using Services::FriendStatus;
using Services::PlayerStatus;
using Services::Sorting;

namespace {

// A player's id and all his figures come from his place in this list, the first being 101. New
// names belong at the end, or everybody behind them turns into somebody else.
constexpr const char* Names[] = {
    "KopiTubruk", "Sagara",     "NadiraPlays", "Ombak7",      "BangJali",    "Lintang",    "RawitKing", "Kelana",
    "Mentari",    "TukangSate", "Arunika",     "GerimisSore", "Pendekar88",  "Senandung",  "Wulandari", "BayuAngkasa",
    "Jejak",      "RumputLaut", "Cendrawasih", "MasBrewok",   "Halilintar",  "Pelangi",    "Sandekala", "TehManis",
    "Rinjani",    "Gulali",     "KucingHutan", "Samudra",     "Dandelion",   "Batavia12",  "Kunang",    "OjekMalam",
    "Merapi",     "SiJempol",   "Anggrek",     "Badranaya",   "LautSelatan", "Tempe4Life", "Kemuning",  "Nusa",
    "PakLurah",   "Seruling",   "Bintang3",    "HujanDeras",  "Kerikil",     "MbakYuni",   "Purnama",   "Rotan",
    "Telaga",     "Elok",       "CakNur",      "Matahari",    "Salak",       "Jingga",     "Gurita",    "Randu",
    "AnakRantau", "Melati",     "Tugu",        "Fajar2000",
};

/// What players do, and what comes after it: mostly the first, at times the second.
struct Habit {
    // The status this row is about; `HabitOf` takes the first row that has it.
    PlayerStatus status;
    // The time spent in it is drawn from the least up to, but not including, the most. The two
    // must differ, as `TurnTo` divides by their difference.
    int leastSeconds, mostSeconds;
    PlayerStatus next, atTimes;
};
// Most paths lead in a circle: online, lobby, finding, in game and online again. Where both
// followers are the same, the draw in `Continue` makes no difference.
constexpr Habit Habits[] = {
    {PlayerStatus::Offline, 900, 3600, PlayerStatus::Online, PlayerStatus::Online},
    {PlayerStatus::Online, 120, 900, PlayerStatus::Lobby, PlayerStatus::Away},
    {PlayerStatus::Lobby, 15, 75, PlayerStatus::Finding, PlayerStatus::Online},
    {PlayerStatus::Finding, 10, 40, PlayerStatus::InGame, PlayerStatus::InGame},
    {PlayerStatus::InGame, 300, 600, PlayerStatus::Online, PlayerStatus::Online},
    {PlayerStatus::CustomMatch, 300, 600, PlayerStatus::Online, PlayerStatus::Online},
    {PlayerStatus::Away, 120, 600, PlayerStatus::Online, PlayerStatus::Offline},
};
// The result of the search is used unchecked, so each status that `TurnTo` gets after `Stir` needs
// a row in `Habits`.
const Habit& HabitOf(PlayerStatus status) { return *std::ranges::find(Habits, status, &Habit::status); }

// An id that isn't in the list is no error: nothing changes then.
void Remove(std::vector<int>& list, int id) { std::erase(list, id); }
bool Has(const std::vector<int>& list, int id) { return std::ranges::find(list, id) != list.end(); }

}  // namespace

// The player himself has to come first: `PickStrangers` leaves him out by his place, not by his
// id.
People::People() {
    people.push_back({.id = MyId, .name = "Rimba"});
    int id = 100;
    for (const char* name : Names) {
        ++id;
        // No two are alike, and they are the same every time.
        const int chance = id * 7919 % 1000;
        // All traits are reckoned from `chance`. Id 101 gives 799819 % 1000 = 819, hence 859
        // matches, of which 42 + 819 % 17 = 45 percent are won: 386. As 7919 and 1000 have no
        // common factor, ids less than 1000 apart get different chances. Only `since` depends on
        // the present: it lies 60 to 699 seconds back.
        people.push_back({.id = id,
                          .name = name,
                          .avatar = std::array{1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 14}.at(std::size_t(chance / 6) % 12),
                          .frame = chance % 7,
                          .gender = 1 + chance / 7 % 3,
                          .country = chance % 4 == 0   ? 134
                                     : chance % 9 == 0 ? 196
                                                       : 102,
                          .role = 1 << id * 5 % 6,
                          .playingTime = 3 + (4 << id % 3),
                          .standing = {1 + chance % 6, 1 + chance % 3, chance % 4},
                          .matches = 40 + chance,
                          .wins = (40 + chance) * (42 + chance % 17) / 100,
                          .karma = 80 + chance % 21,
                          .likes = chance / 3,
                          .mvps = chance / 12,
                          .status = PlayerStatus(1 + chance % 7),
                          .since = Engine::Clock::UtcTicks() - (60 + id % 10 * 71) * Engine::Clock::TicksPerSecond});
    }
    // These are the teams of the guild war, which is played out in the client.
    people.push_back({.id = 10, .name = "Kesatria", .avatar = 5, .role = 8, .playingTime = 7});
    // Both are in the list like everybody else, so searches and `PickStrangers` can come upon
    // them. Their ids keep clear of 101 to 160, which the names above take up.
    people.push_back({.id = 69, .name = "Gemintang", .avatar = 9, .role = 4, .playingTime = 11});
}

// The pointer leads into the list itself, so changes made through it last. It is null for an
// unknown id.
Person* People::Find(int id) {
    const auto found = std::ranges::find(people, id, &Person::id);
    return found == people.end() ? nullptr : &*found;
}

Person* People::Find(const std::string& name) {
    const auto found = std::ranges::find(people, name, &Person::name);
    return found == people.end() ? nullptr : &*found;
}

// Goes around the list once from the place that `skip` gives, so nobody is picked twice, and
// returns fewer than `count` if there aren't enough strangers.
std::vector<Person*> People::PickStrangers(int count, int skip) {
    std::vector<Person*> picked;
    const std::size_t others = people.size() - 1;
    for (std::size_t i = 0; i < others && int(picked.size()) < count; ++i) {
        // The 1 steps over the player. With 62 others, a skip of 60 starts at place 61, goes on to
        // 62 and then wraps around to 1.
        Person& person = people[1 + (i + std::size_t(std::abs(skip))) % others];
        if (GetStatus(person.id) == FriendStatus::Unknown) picked.push_back(&person);
    }
    return picked;
}

// ---- What they do ----

int Person::GetSecondsInMatch() const {
    // `since` is when the present status began, so this is the time in a match only while he is in
    // one.
    return int((Engine::Clock::UtcTicks() - since) / Engine::Clock::TicksPerSecond);
}

void People::Stir(std::uint32_t seed) {
    using enum PlayerStatus;
    // Each status is as likely as it is often in here: four in ten are online, two in ten are in a
    // match.
    constexpr std::array Usual{Online, Online, Online, Online, Lobby, Finding, InGame, InGame, Away, Offline};
    // This has to come before the first `TurnTo`, which sets no end to a status as long as there
    // are no whims.
    whims.emplace(seed);
    for (Person& person : people) {
        if (person.id == MyId) continue;
        TurnTo(person, Usual.at((*whims)() % Usual.size()));
        // Nobody has only just begun.
        const std::int64_t passed = std::int64_t((*whims)() % 100) * (person.until - person.since) / 100;
        // Both ends move back by the same time, so the length stays as drawn. Of 600 seconds, a
        // draw of 25 puts 150 behind him and leaves 450. At most 99 percent pass, so nobody is due
        // at once.
        person.since -= passed;
        person.until -= passed;
    }
}

void People::TurnTo(Person& person, PlayerStatus status) {
    person.status = status;
    person.since = Engine::Clock::UtcTicks();
    // Before `Stir`, and for the player at any time, only the status and its beginning change: no
    // end is drawn.
    if (!whims || person.id == MyId) return;
    const Habit& habit = HabitOf(status);
    // For the lobby this gives 15 to 74 seconds.
    const int seconds = habit.leastSeconds + int((*whims)() % unsigned(habit.mostSeconds - habit.leastSeconds));
    person.until = person.since + seconds * Engine::Clock::TicksPerSecond;
}

// Puts somebody into a status outside his habits. `LetGo` takes him back to them.
void People::Hold(int id, PlayerStatus status) {
    Person* const person = Find(id);
    if (!person) return;
    TurnTo(*person, status);
    // `TurnTo` may just have drawn an end for the status, so this has to come after it. It puts
    // back the value that a new `Person` has.
    person->until = Person().until;
}

void People::LetGo(int id) {
    // Going online draws a new end, from which `Continue` leads him on as usual.
    if (Person* const person = Find(id)) TurnTo(*person, PlayerStatus::Online);
}

// ---- What they are to the player ----

FriendStatus People::GetStatus(int id) const {
    // Blocking outweighs whatever the other lists say.
    if (Has(blocked, id)) return FriendStatus::BlacklistedByPlayer;
    // The sum is 0 for strangers, 1 if the player follows him, 2 if he follows the player and 3
    // for both, so the values of `FriendStatus` must keep to that.
    return FriendStatus(int(Has(following, id)) + 2 * int(Has(followers, id)));
}

// Makes both follow each other at once, without the wait of `Follow` and without marking a new
// follower.
void People::Befriend(int id) {
    if (!Has(following, id)) following.push_back(id);
    if (!Has(followers, id)) followers.push_back(id);
}

void People::Follow(int id) {
    // There is no check for duplicates here: the request to follow asks `Has` first.
    following.push_back(id);
    // The wait is 10, 17, 24, 31 or 38 seconds; for id 103 it is 10 + 3 * 7 = 31. Following
    // somebody again starts it anew.
    const int seconds = 10 + id % 5 * 7;  // everybody has his own pace
    followingBack[id] = Engine::Clock::UtcTicks() + seconds * Engine::Clock::TicksPerSecond;
}

void People::AddFollower(int id) {
    if (Has(followers, id)) return;
    followers.push_back(id);
    // He counts as new until the client reports that the followers were seen.
    newFollowers.insert(id);
}

std::vector<int> People::GetFriends() const {
    std::vector<int> friends;
    // A friend is in both lists. The result keeps the order in which the player followed them.
    std::ranges::copy_if(following, std::back_inserter(friends), [this](int id) { return Has(followers, id); });
    return friends;
}

void People::Continue() {
    constexpr unsigned Rarely = 6;
    for (Person& person : people) {
        // Without whims nobody moves. However long the last call is ago, a person takes one step
        // per call, as `TurnTo` counts from now and not from when he was due.
        if (!whims || person.until > Engine::Clock::UtcTicks()) continue;
        const Habit& habit = HabitOf(person.status);
        // One time in six it is the rarer follower.
        TurnTo(person, (*whims)() % Rarely == 0 ? habit.atTimes : habit.next);
    }
    std::erase_if(followingBack, [this](const auto& each) {
        const auto& [id, when] = each;
        if (when > Engine::Clock::UtcTicks()) return false;
        // Whoever was unfollowed or blocked during the wait is no longer in `following`, so his
        // entry goes without any effect.
        Person* const person = Has(following, id) ? Find(id) : nullptr;
        if (!person) return true;
        AddFollower(id);
        // He shows up online, whatever he was doing before.
        LetGo(id);
        return true;
    });
}

PlayerStatus StatusOf(BackEnd& backEnd, const Person& person) {
    // The room comes first because his own status knows nothing of it and goes on changing by
    // habit.
    const Room* const room = backEnd.Know<Rooms>().FindRoomOf(person.id);
    if (!room) return person.status;
    return room->status == Services::RoomStatus::InGame ? PlayerStatus::InGame : PlayerStatus::CustomMatch;
}

bool CanCome(BackEnd& backEnd, const Person& person) {
    const PlayerStatus status = StatusOf(backEnd, person);
    // Those who are away or sit in a room that hasn't started can still come.
    return status != PlayerStatus::Offline && status != PlayerStatus::InGame;
}

namespace {

// What the handlers put into a reply in place of `Done` when they refuse.
constexpr int NoSuchUser = 1000, FollowedAlready = 1001, NotFollowed = 1002, NotFriends = 1006, NoMoreGifts = 1008;

/// In hundredths, as the client shows it.
float GetWinRate(const Person* person) {
    // 386 wins in 859 matches are 0.449 and become 0.45. Whoever has played none gets 0.
    return person->matches > 0 ? std::round(100 * float(person->wins) / float(person->matches)) / 100 : 0;
}

/// The players whose names have the keyword, as the request wants them sorted.
std::vector<Person*> Choose(People& people, const std::vector<int>& ids, const BackEnd::Request& request) {
    std::vector<Person*> chosen;
    for (const int id : ids) {
        Person* const person = people.Find(id);
        // Ids that nobody has are left out, so the callers get no null pointers.
        if (person && Contains(person->name, request["keyword"])) chosen.push_back(person);
    }
    // Equals stay in the order of `ids`, at least until a descending order turns the whole list
    // around.
    const auto by = [&chosen](auto measure) { std::ranges::stable_sort(chosen, {}, measure); };
    if (request["sort"].empty()) return chosen;
    const auto sorting = Sorting(Number(request, "sort"));
    if (sorting == Sorting::NameASC || sorting == Sorting::NameDESC) by(&Person::name);
    if (sorting == Sorting::WinASC || sorting == Sorting::WinDESC) by(&GetWinRate);
    // The descending orders have odd numbers. An odd number that names neither of the two measures
    // still reverses the list.
    const bool isDescending = int(sorting) % 2 == 1;
    if (isDescending) std::ranges::reverse(chosen);
    return chosen;
}

SocialModel::SocialInfo List(People& people, const std::vector<int>& ids, const BackEnd::Request& request) {
    const std::vector<Person*> all = Choose(people, ids, request);
    SocialModel::SocialInfo list;
    // The count is that of all who were chosen, not of the page that is sent.
    list.set_social_count(int(all.size()));
    for (const Person* person : PageOf(all, request)) {
        SocialModel::SingleSocialInfo& row = *list.add_social_list();
        Introduce(*person, row);
        row.set_friend_status(int(people.GetStatus(person->id)));
        // 0 marks a follower the player hasn't seen yet.
        row.set_last_seen(people.newFollowers.contains(person->id) ? 0 : 1);
    }
    return list;
}

SocialModel::FriendSocialInfo ListFriends(BackEnd& backEnd, const BackEnd::Request& request) {
    People& people = backEnd.Know<People>();
    people.Continue();
    const std::vector<Person*> all = Choose(people, people.GetFriends(), request);
    SocialModel::FriendSocialInfo list;
    list.set_social_count(int(all.size()));
    // Gifts sent since the day began, as `gifts` is emptied then.
    list.set_send_count(int(people.gifts.size()));
    for (const Person* person : PageOf(all, request)) {
        SocialModel::FriendSingleSocialInfo& row = *list.add_social_list();
        Introduce(*person, row);
        row.set_status(int(StatusOf(backEnd, *person)));
        row.set_friend_poin(person->likes);
        row.set_win_rate(GetWinRate(person));
        row.set_send_coin(people.gifts.contains(person->id));
    }
    return list;
}

SocialModel::FriendPanelResult ListPanel(BackEnd& backEnd, const BackEnd::Request& request) {
    People& people = backEnd.Know<People>();
    people.Continue();
    std::vector<Person*> all;
    for (const int id : people.GetFriends()) all.push_back(people.Find(id));
    const auto sorting = Services::FriendPanelSort(Number(request, "sort"));
    using enum Services::FriendPanelSort;
    if (sorting == NameAsc || sorting == NameDesc) {
        std::ranges::sort(all, {}, &Person::name);
    } else {
        // Any other sorting goes by rank; the tier decides between equal ranks, and the stars
        // between equal tiers.
        std::ranges::stable_sort(all, {}, [](const Person* each) {
            return std::tuple(each->standing.rank, each->standing.tier, each->standing.stars);
        });
    }
    if (sorting == NameDesc || sorting == RankDesc) std::ranges::reverse(all);
    // If nobody has asked for this long, the panel counts as closed.
    constexpr std::int64_t Closed = 5 * Engine::Clock::TicksPerSecond;
    const std::int64_t now = Engine::Clock::UtcTicks();
    // Each request renews `lookedAt`, so while they come at most five seconds apart, the set of
    // those who are there stays as it is and the rows don't jump. Requests at 0, 4 and 8 seconds
    // share one set; the next at 14 makes a new one.
    if (std::exchange(people.drawer.lookedAt, now) + Closed < now) {
        people.drawer.there.clear();
        for (const Person* each : all) {
            const PlayerStatus status = StatusOf(backEnd, *each);
            if (status != PlayerStatus::Offline && status != PlayerStatus::Away) people.drawer.there.insert(each->id);
        }
    }
    // Those who were there come first, and both groups keep the order from above. The status in
    // each row is still the present one, so somebody who has left meanwhile keeps his place until
    // the set is made anew.
    std::ranges::stable_partition(all, [&](const Person* each) { return people.drawer.there.contains(each->id); });
    SocialModel::FriendPanelResult panel;
    for (const Person* person : PageOf(all, request)) {
        SocialModel::FriendPanelItem& row = *panel.add_social_list();
        Introduce(*person, row);
        const PlayerStatus status = StatusOf(backEnd, *person);
        row.set_status(int(status));
        if (status == PlayerStatus::InGame) row.set_game_started_timer(person->GetSecondsInMatch());
    }
    return panel;
}

SocialModel::SocialSendCoinResult SendCoins(People& people, Purse& purse, int target) {
    constexpr int MostGifts = 10, Coins = 10;
    SocialModel::SocialSendCoinResult result;
    // Friendship is checked first. After that a tenth gift still goes through, but not an
    // eleventh, nor a second one to the same friend.
    result.set_response_code(people.GetStatus(target) != FriendStatus::Friend                    ? NotFriends
                             : people.gifts.size() >= MostGifts || people.gifts.contains(target) ? NoMoreGifts
                                                                                                 : Done);
    if (result.response_code() == Done) {
        people.gifts.insert(target);
        purse.Give(Money(CurrencyType::ORI, Coins));  // kindness pays
        result.set_amount(Coins);
    }
    return result;
}

using Request = BackEnd::Request;

void ServeFriendships(BackEnd& backEnd) {
    auto& people = backEnd.Know<People>();
    auto& purse = backEnd.Know<Purse>();
    // What the four changes have in common: the id must belong to somebody other than the player,
    // and the code that `apply` returns becomes the answer.
    const auto change = [&](const char* operation, const char* field, auto apply) {
        backEnd.Answer(operation, [&people, field, apply](const Request& request) {
            const int id = Number(request, field);
            return Code<SocialModel::SocialUpdateResult>(people.Find(id) && id != People::MyId ? apply(id)
                                                                                               : NoSuchUser);
        });
    };
    change("POST api/social/Follow", "target_id", [&](int id) {
        if (Has(people.following, id)) return FollowedAlready;
        people.Follow(id);
        backEnd.Know<Missions>().Count(Feat::Follow);
        return Done;
    });
    change("POST api/social/Unfollow", "target_id", [&people](int id) {
        if (!Has(people.following, id)) return NotFollowed;
        // An entry in `followingBack` may remain; `Continue` drops it when it is due.
        Remove(people.following, id);
        return Done;
    });
    // The blacklist requests call their field `targetId`, unlike the two above.
    change("POST api/social/Blacklist", "targetId", [&people](int id) {
        // Blocking ends the following on both sides, so he is gone from the friends too.
        // Unblocking doesn't bring it back.
        Remove(people.following, id);
        Remove(people.followers, id);
        if (!Has(people.blocked, id)) people.blocked.push_back(id);
        return Done;
    });
    change("DELETE api/social/Blacklist", "targetId", [&people](int id) {
        Remove(people.blocked, id);
        return Done;
    });
    backEnd.Answer("POST api/social/v2/Follower/Seen", [&people](const Request&) {
        people.newFollowers.clear();
        return Code<SocialModel::SocialUpdateResult>(Done);
    });
    backEnd.Answer("POST api/social/Friend/Send", [&people, &purse](const Request& request) {
        return SendCoins(people, purse, Number(request, "friend_id"));
    });
    // This makes the limit in `SendCoins` one for each day.
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&people] { people.gifts.clear(); });
}
PEERS_SERVE(ServeFriendships);

void ServeListsOfPeople(BackEnd& backEnd) {
    auto& people = backEnd.Know<People>();
    // `choose` only names the ids. Keyword, order and page are the same for all these lists and
    // are left to `List`.
    const auto list = [&](const char* operation, auto choose) {
        backEnd.Answer(std::string("GET api/social/") + operation, [&people, choose](const Request& request) {
            people.Continue();
            return List(people, choose(people, request), request);
        });
    };
    list("v2/Follower", [](const People& all, const Request&) { return all.followers; });
    list("v2/Following", [](const People& all, const Request&) { return all.following; });
    list("Blacklist", [](const People& all, const Request&) { return all.blocked; });
    // Returns everybody but the player, blocked ones included; the keyword is applied later in
    // `Choose`.
    const auto search = [](const People& all, const Request&) {
        std::vector<int> ids;
        for (const Person& person : all.GetAll()) {
            if (person.id != People::MyId) ids.push_back(person.id);
        }
        return ids;
    };
    list("Search", search);
    list("v2/Search", search);
    list("Random", [&luck = backEnd.Know<Luck>()](People& all, const Request& request) {
        std::vector<int> ids;
        // The count is larger than the number of others, so this takes all strangers. They are
        // shuffled before the cut, or the same few at the front would come each time.
        for (const Person* each : all.PickStrangers(int(all.GetAll().size()))) ids.push_back(each->id);
        luck.Shuffle(ids);
        return PageOf(ids, 1, Number(request, "count"));
    });
    backEnd.Answer("GET api/social/v2/Friend",
                   [&backEnd](const Request& request) { return ListFriends(backEnd, request); });
    backEnd.Answer("GET api/social/Panel", [&backEnd](const Request& request) { return ListPanel(backEnd, request); });
}
PEERS_SERVE(ServeListsOfPeople);

/// Answers who somebody is.
void ServePeople(BackEnd& backEnd) {
    auto& people = backEnd.Know<People>();
    backEnd.Answer("GET api/social/{}/Username", [&people](const Request& request) -> BackEnd::Reply {
        const Person* person = people.Find(Id(request));
        // An unknown id gets a bare 404 instead of an empty name.
        return person ? BackEnd::Reply(person->name) : BackEnd::Reply(404);
    });
    backEnd.Answer("GET api/social/{}/Icon", [&people](const Request& request) {
        SocialModel::PlayerIcon icon;  // computers have none
        if (const Person* person = people.Find(Id(request))) Introduce(*person, icon);
        return icon;
    });
    backEnd.Answer("GET api/social/Status", [&people](const Request& request) {
        // A follow-back that has come due already shows in this answer.
        people.Continue();
        SocialModel::SocialStatusResult status;
        status.set_friend_status(int(people.GetStatus(Number(request, "user"))));
        return status;
    });
    backEnd.Answer("GET api/social/Status/{}", [&backEnd, &people](const Request& request) {
        SocialModel::PlayerStatusInfo status;
        status.set_user_id(Id(request));
        const Person* person = people.Find(Id(request));
        // Somebody unknown is reported as offline under the id that was asked for, not as an
        // error.
        status.set_status(int(person ? StatusOf(backEnd, *person) : PlayerStatus::Offline));
        return status;
    });
    // Here a success of any kind means "yes".
    backEnd.Answer("GET api/social/Blacklist/{}", [&people](const Request& request) {
        return BackEnd::Reply(Has(people.blocked, Id(request)) ? 200 : 404);
    });
}
PEERS_SERVE(ServePeople);
PEERS_KEEP("people", People);

}  // namespace
}  // namespace Peers

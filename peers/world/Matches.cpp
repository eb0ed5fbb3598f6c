/*
 * Runs the player's battles and those he watches, each on a server of its own, and books what
 * comes of them. Begin() starts a battle and listens to its server; when the match is over,
 * Continue() hands its result to Settle(), which updates profile, ladder, karma and rewards. If
 * the player leaves, or the program ends first, MakeForfeit() turns the match as it stands into a
 * defeat that is settled instead. `endedAt` and `wasLeft` keep a battle from being settled twice.
 * The answers further down read the results, records and ladder moves that Settle() has left
 * behind.
 */
#include "peers/world/Matches.h"

#include <ranges>

#include "engine/core/Base64.h"
#include "engine/core/Wait.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "peers/world/Answers.h"
#include "peers/world/Items.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/PastMatch.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Peers {

namespace Account = trivanta::services::account::model;
namespace RoomModel = trivanta::services::room::model;

using Game::ServerGameMode;
using Services::RoomStatus;
using trivanta::game::BattleResult;
using trivanta::game::BattleSetup;
using trivanta::game::PlayerResult;
using Request = BackEnd::Request;

namespace {

// Port 0 lets the system choose a free port, so several battles can run side by side. Rooms take
// the true address from GetAddress().
const Engine::NetAddress anyPort{"127.0.0.1", 0};
constexpr int Won = 1, MostValuable = 4;

const PlayerResult* FindPlayer(const BattleResult& result, int userId) {
    const auto& players = result.players();
    const auto player = std::ranges::find(players, userId, &PlayerResult::user_id);
    return player == players.end() ? nullptr : &*player;
}

}  // namespace

namespace {

// Works on a copy, so the match itself goes on unchanged. Null if the player isn't in it or if it
// is the training, so callers have to check.
Matches::Result MakeForfeit(const Match& match) {
    BattleResult result = match.GetResult();
    const PlayerResult* const mine = FindPlayer(result, People::MyId);
    if (!mine || ServerGameMode(result.game_mode()) == ServerGameMode::TUTORIAL002) return nullptr;
    // Slots 0 to 4 are one team. With the player in slot 7, slots 5 and up lose and 0 to 4 win,
    // whatever the score.
    const bool isFirstTeam = mine->slot_index() < 5;
    for (PlayerResult& player : *result.mutable_players()) {
        const bool isOfHis = (player.slot_index() < 5) == isFirstTeam;
        player.set_win(int(isOfHis ? Game::MatchResultType::Lose : Game::MatchResultType::Win));
        player.set_mvp_badge(0);
        // Settle() reads this mark: it takes karma and stops before the rewards.
        player.set_afk(player.user_id() == People::MyId);
    }
    return std::make_shared<BattleResult>(std::move(result));
}

}  // namespace

bool IsRanked(const BattleResult& result) {
    const auto mode = ServerGameMode(result.game_mode());
    return result.match_id() > 0 && (mode == ServerGameMode::RANK_BLIND_PICK || mode == ServerGameMode::RANK_DRAFTING);
}

// ---- Battles ----

void Matches::Begin(Room& room, const BattleSetup& setup) {
    // The more of his latest matches he has won, the fewer of his enemies go easy on him. The training is no match.
    constexpr int Latest = 6;
    const std::vector<Result> past = FindResultsOf(People::MyId);
    const auto hasWon = [](const Result& each) {
        const bool isTraining = ServerGameMode(each->game_mode()) == ServerGameMode::TUTORIAL002;
        return !isTraining && FindPlayer(*each, People::MyId)->win() == Won;
    };
    // A training among the six takes up a place but isn't counted. Three wins leave 2, none leaves
    // 5.
    options.gentleBots = 5 - int(std::ranges::count_if(past | std::views::take(Latest), hasWon));
    auto server = std::make_unique<BattleServer>(anyPort, setup, options);
    ++options.seed;
    server->waitsForPlayers = true;
    // The id is copied, since the room may be closed before the battle is over.
    server->PlayerLeft.Add(this, [this, id = room.id](int userId) { Leave(id, userId); });
    server->Ended.Add(this, [this] {
        Continue();
        backEnd.save();
    });
    room.server = server->GetAddress();
    room.status = RoomStatus::InGame;
    // Taken at the start, so that Keep() has a defeat to write from the first moment. Null for the
    // training.
    const Result forfeit = MakeForfeit(*server->match);
    battles.push_back({room.id, std::move(server), forfeit});
}

// Comes from the server's PlayerLeft event. The battle must still be in the list, as the search
// isn't checked. Others just give up their seat; for the player the match is settled as lost.
void Matches::Leave(int roomId, int userId) {
    backEnd.Know<Rooms>().Leave(userId);
    Battle& battle = *std::ranges::find(battles, roomId, &Battle::roomId);
    // std::exchange runs last and tells whether he had left before, so a second call settles
    // nothing.
    if (userId != People::MyId || battle.endedAt > 0 || std::exchange(battle.wasLeft, true)) return;
    // Else Keep() would go on writing the battle as running, and the next start would have him
    // lose it again.
    battle.forfeit = nullptr;
    if (const Result lost = MakeForfeit(*battle.server->match)) Settle(*lost);
    battle.server->waitsForPlayers = false;  // the others play on
    const bool isAnybodyThere = backEnd.Know<Rooms>().Find(roomId);
    if (!isAnybodyThere) battle.endedAt = Now();
    backEnd.save();
}

// The person must be known to People: his time in the match is read without a check for null. If
// his room already has a server, it is returned and no other is made.
Room& Matches::ShowMatchOf(int userId) {
    auto& rooms = backEnd.Know<Rooms>();
    if (Room* room = rooms.FindRoomOf(userId); room && room->server) return *room;
    rooms.Leave(userId);
    BattleSetup setup = MakeBotSetup();
    Room& room = rooms.Open({.matchId = 5000 + userId, .status = RoomStatus::InGame});
    setup.set_room_id(room.id);
    setup.set_match_id(room.matchId);
    auto& people = backEnd.Know<People>();
    // The watched person takes place 0, so others[0] is passed over and place 3 gets others[3].
    // Where strangers run out, the bot from the setup stays.
    const auto others = people.PickStrangers(10, userId);
    for (std::size_t place = 0; place < room.seats.size(); ++place) {
        trivanta::game::PlayerSetup& player = *setup.mutable_players(int(place));
        const Person* const person = place == 0 ? people.Find(userId) : place < others.size() ? others[place] : nullptr;
        if (person) {  // else a bot: the player knows nearly everybody
            player.set_user_id(person->id);
            player.set_username(person->name);
        }
        room.seats.at(place) = {.userId = player.user_id(),
                                .isBot = !person,
                                .hero = player.ksatriya_id(),
                                .skin = player.ksatriya_id() * 100,
                                .mantra = player.mantra_id(),
                                .isLocked = true,
                                .loading = 100};
    }
    MatchOptions running = options;
    running.age = people.Find(userId)->GetSecondsInMatch();
    auto server = std::make_unique<BattleServer>(anyPort, setup, running);
    room.server = server->GetAddress();
    // Without a forfeit, Keep() passes this battle over. Nothing listens to the server, so its end
    // is noticed when Continue() is next called.
    battles.push_back({room.id, std::move(server)});
    return room;
}

void Matches::Continue() {
    // Players who were in the battle still hear how it ended.
    constexpr double Goodbye = 30;
    // A battle that ended at 100 goes, with its server, once the clock is past 130. Pointers from
    // FindServer() must not be used after that.
    std::erase_if(battles, [](const Battle& battle) { return battle.endedAt > 0 && Now() > battle.endedAt + Goodbye; });
    for (Battle& battle : battles) {
        if (battle.endedAt > 0 || !battle.server->match->IsOver()) continue;
        // Set before Settle() raises Ended: a listener that calls Continue() again finds this
        // battle done.
        battle.endedAt = Now();
        if (Room* room = backEnd.Know<Rooms>().Find(battle.roomId)) room->status = RoomStatus::Finish;
        if (battle.wasLeft) continue;
        const BattleResult result = battle.server->match->GetResult();
        const PlayerResult* const mine = FindPlayer(result, People::MyId);
        // If he is marked as away at the end, he loses even if his team has won. In the training
        // MakeForfeit() gives null, and the true result counts.
        const Result forfeit = mine && mine->afk() ? MakeForfeit(*battle.server->match) : nullptr;
        Settle(forfeit ? *forfeit : result);
    }
}

BattleServer* Matches::FindServer(int roomId) {
    const auto battle = std::ranges::find(battles, roomId, &Battle::roomId);
    return battle == battles.end() ? nullptr : battle->server.get();
}

// Imagines nothing itself: a match from somebody's past is found after FindResultsOf() has been
// asked for that person.
Matches::Result Matches::FindResult(int roomId) const {
    const auto findIn = [roomId](const auto& all) {
        const auto result = std::ranges::find(all, roomId, [](const Result& each) { return each->room_id(); });
        return result == all.end() ? nullptr : *result;
    };
    Result found = findIn(results);
    for (auto past = pasts.begin(); !found && past != pasts.end(); ++past) found = findIn(past->second);
    return found;
}

// Joins matches settled here with an imagined past, which the player himself doesn't get. Sorting
// by start date mixes the two; equal dates keep their order.
std::vector<Matches::Result> Matches::FindResultsOf(int userId) {
    std::vector<Result> found;
    std::ranges::copy_if(results, std::back_inserter(found),
                         [=](const Result& each) { return FindPlayer(*each, userId); });
    const Person* const person = backEnd.Know<People>().Find(userId);
    if (person && userId != People::MyId) std::ranges::copy(ImaginePast(*person), std::back_inserter(found));
    std::ranges::stable_sort(found, std::ranges::greater(), [](const Result& each) { return each->start_date(); });
    return found;
}

const std::vector<Matches::Result>& Matches::ImaginePast(const Person& person) {
    constexpr int Most = 20, FirstRoom = 100'000, HoursBetween = 17;
    std::vector<Result>& past = pasts[person.id];
    const auto& all = backEnd.Know<People>().GetAll();
    const std::int64_t today = Engine::DateTime(Engine::Clock::UtcTicks()).Date().Ticks();
    // Goes on where the list ends: with 3 entries and a fourth match played, just the fourth is
    // added. Without matches the loop doesn't run, so the division below meets no zero.
    for (int ago = int(past.size()) + 1; ago <= std::min(person.matches, Most); ++ago) {
        // No two matches share a number: a person has 20, from id * 20 + 1 on. Person 12, third
        // match: 243, so 8991 % 900 = 891 minutes later and 8991 % 100 = 91. With 30 wins in 50
        // matches the limit is 60, so it is lost.
        const int number = person.id * Most + ago, minutesLater = number * 37 % 900;
        const bool hasWon = number * 37 % 100 < 100 * person.wins / person.matches;
        BattleResult result = ImagineMatch(number, hasWon);
        result.set_room_id(FirstRoom + number);
        result.set_match_id(FirstRoom + number);
        result.set_game_mode(int(number % 3 == 0 ? ServerGameMode::RANK_DRAFTING : ServerGameMode::CLASSIC_CUSTOM));
        // Matches lie 17 hours apart and are shifted by less than 15, so they keep their order,
        // and the latest begins before today.
        result.set_start_date(today - ago * HoursBetween * Engine::TimeSpan::TicksPerHour +
                              minutesLater * Engine::TimeSpan::TicksPerMinute);
        auto other = std::size_t(number) * result.players_size();  // others each time
        for (PlayerResult& player : *result.mutable_players()) {
            const Person* who = player.slot_index() == 0 ? &person : nullptr;
            // Goes on from the last one taken, so nobody comes twice while there are enough
            // people. The list must have somebody besides this person and the player, or the loop
            // has no end.
            while (!who) {
                const Person& next = all[++other % all.size()];
                if (next.id != person.id && next.id != People::MyId) who = &next;
            }
            player.set_user_id(who->id);
            player.set_username(who->name);
        }
        past.push_back(std::make_shared<BattleResult>(std::move(result)));
    }
    return past;
}

void Matches::CountMatch(int hero, bool hasWon) {
    ++withHeroes[hero].matches;
    withHeroes[hero].wins += hasWon;
}

// Counts whatever it is given, so it must be called once for each match. One without the player is
// just added to the results, where it can be asked for.
void Matches::Settle(const BattleResult& result) {
    results.push_front(std::make_shared<BattleResult>(result));
    const PlayerResult* const mine = FindPlayer(result, People::MyId);
    if (!mine) return;
    auto& me = backEnd.Know<Me>();
    const bool hasWon = mine->win() == Won, isBest = mine->mvp_badge() == MostValuable;
    ++me.profile.matches;
    me.profile.wins += hasWon;
    me.profile.mvps += isBest;
    CountMatch(mine->ksatriya_id(), hasWon);
    backEnd.Know<Purse>().Play(ItemType::Ksatriya, mine->ksatriya_id(), result.start_date());
    if (IsRanked(result)) {
        const Ladder before = me.ladder;
        moves[result.room_id()] = {before, me.ladder.Play({.hasWon = hasWon, .isMostValuable = isBest})};
        me.profile.standing = me.ladder.standing;
    }
    // A match he left counts in profile and ladder, but earns nothing and doesn't raise Ended.
    if (mine->afk()) return me.ChangeKarma(-5, "Left a match");
    // At the top ChangeKarma() would still write a line into the log.
    if (me.profile.karma < Me::MostKarma) me.ChangeKarma(1, "Played to the end");
    const int boost = backEnd.Know<Items>().IsBoosted() ? 2 : 1;
    // A loss earns 100, a win 160, a win as the best 200, and with a boost 400.
    rewards.push_back(Coins(boost * (100 + 60 * hasWon + 40 * isBest)));
    if (hasWon) rewards.push_back({ItemType::Box, 1, 1});
    // Last, so that listeners find profile, ladder and rewards up to date.
    Ended.Raise(result);
}

// Writes or reads, as the keeper wants. The order counts when reading: withHeroes may be counted
// from the results, so those come first.
void Matches::Keep(Keeper& keep) {
    constexpr std::size_t Most = 50;
    const auto keepAll = [&keep](const char* name, std::list<Result>& all) {
        // Serialized results are bytes, hence the Base64. The 50 latest are written, as Settle()
        // adds at the front; the list in memory keeps all.
        std::vector<std::string> texts;
        for (const Result& result : all) {
            if (texts.size() < Most) texts.push_back(Engine::ToBase64(result->SerializeAsString()));
        }
        keep(name, texts);
        if (!keep.IsReading()) return;
        all.clear();
        for (const std::string& text : texts) {
            const auto result = std::make_shared<BattleResult>();
            // A text that can't be parsed is left out.
            if (result->ParseFromString(Engine::FromBase64(text))) all.push_back(result);
        }
    };
    std::list<Result> running;
    for (Battle& battle : battles) {
        // A battle that he left has no forfeit any more, and one that ended has been settled.
        if (!battle.forfeit || battle.endedAt > 0) continue;
        constexpr double Pause = 30;  // else all would be written anew with each request
        if (Now() >= battle.forfeitAt + Pause) {
            battle.forfeit = MakeForfeit(*battle.server->match);
            battle.forfeitAt = Now();
        }
        running.push_back(battle.forfeit);
    }
    keep("rewards", rewards);
    keepAll("results", results);
    keep("withHeroes", withHeroes);
    if (keep.IsReading() && withHeroes.empty()) {  // an older version counted none
        for (const Result& result : results) {
            const PlayerResult* const mine = FindPlayer(*result, People::MyId);
            if (mine) CountMatch(mine->ksatriya_id(), mine->win() == Won);
        }
    }
    keepAll("running", running);
    // What was running when it was written is lost now. The list is moved into the task, since the
    // local one ends with this method.
    if (keep.IsReading() && !running.empty()) Engine::Forget(Forfeit(std::move(running)));
}

Engine::Task<> Matches::Forfeit(std::list<Result> unfinished) {
    co_await Engine::NextFrame();  // then the back end has read all that the player has
    for (const Result& result : unfinished) {
        Settle(*result);
        backEnd.Know<Letters>().Send({.sender = "Trivanta", .subject = "You lost your match", .text = 11});
    }
    // Until this is written, the defeats are still stored as running, and the next start would
    // count them again.
    backEnd.save();
}
PEERS_KEEP("matches", Matches);

// ---- Answers ----

namespace {

RoomModel::RoomLoadingStatus DescribeLoading(const Room* room) {
    RoomModel::RoomLoadingStatus status;
    if (!room) return status;
    status.set_room_id(room->id);
    for (std::size_t place = 0; place < room->seats.size(); ++place) {
        const Seat& seat = room->seats.at(place);
        RoomModel::PlayerLoadingStatus& player = *status.add_playerloading();
        player.set_slot_index(int(place));
        player.set_user_id(seat.userId);
        player.set_loading_status(seat.isBot ? 100 : seat.loading);  // it has nothing to load
    }
    return status;
}

/// Others are never done long before the player is, nor long after.
void Load(Room& room, int percent) {
    for (std::size_t place = 0; place < room.seats.size(); ++place) {
        Seat& seat = room.seats.at(place);
        // Others load at 80 to 129 percent of his pace, fixed for each place. When he is at 50,
        // place 1 runs at 117 percent and has 58, place 3 at 91 percent and has 45. The old value
        // is the lower bound, so nobody's loading goes back.
        const int pace = 80 + int(place) * 37 % 50;
        seat.loading = seat.userId == People::MyId ? percent : std::clamp(percent * pace / 100, seat.loading, 100);
    }
}

void ServeBattles(BackEnd& backEnd) {
    auto& matches = backEnd.Know<Matches>();
    auto& rooms = backEnd.Know<Rooms>();
    backEnd.Answer("GET api/room/Loading",
                   [&](const Request&) { return DescribeLoading(rooms.FindRoomOf(People::MyId)); });
    backEnd.Answer("POST api/room/Loading", [&](const Request& request) {
        if (Room* room = rooms.FindRoomOf(People::MyId))
            Load(*room, std::clamp(Number(request, "load_status"), 0, 100));
        return Code<RoomModel::SendLoadResult>(Done);
    });
    backEnd.Answer("GET api/room/Spectate", [&](const Request& request) {
        RoomModel::SpectateResult result;
        backEnd.Know<People>().Continue();  // else a match that was over long ago would be played to its end now
        const Person* const friendly = backEnd.Know<People>().Find(Number(request, "target"));
        if (!friendly || StatusOf(backEnd, *friendly) != Services::PlayerStatus::InGame) {
            result.set_message("The player is in no battle");
            return result;
        }
        // The person is known here, as ShowMatchOf() needs, and the room it returns has a server
        // in either case.
        Room& room = matches.ShowMatchOf(friendly->id);
        result.set_room_id(room.id);
        result.set_game_mode(int(room.mode));
        result.set_slot_index(int(room.FindSeat(friendly->id) - room.seats.data()));
        result.mutable_server_info()->set_ip(room.server->host);
        result.mutable_server_info()->set_port(room.server->port);
        return result;
    });
}
PEERS_SERVE(ServeBattles);

void ServeResults(BackEnd& backEnd) {
    auto& matches = backEnd.Know<Matches>();
    auto& people = backEnd.Know<People>();
    backEnd.Answer("GET api/room/MatchResult/{}", [&](const Request& request) {
        LetOthersAct(backEnd);
        if (const auto result = matches.FindResult(Id(request))) return *result;
        BattleResult result;
        result.set_message("The match isn't over");
        return result;
    });
    backEnd.Answer("GET api/room/MatchResult/{}/Following", [&](const Request& request) {
        RoomModel::ResultFollowingStatus status;
        const auto result = matches.FindResult(Id(request));
        if (!result) return status;
        for (const PlayerResult& player : result->players()) {
            auto& entry = *status.add_followingstatus();
            entry.set_key(player.slot_index());
            entry.set_value(std::ranges::count(people.following, player.user_id()) > 0);
        }
        return status;
    });
    struct Payment {
        std::vector<Thing> things;
        double at = 0;
    };
    // The lambda is mutable and keeps the last payment between requests. Waiting rewards are taken
    // out and given to the purse once; for 30 seconds the same list is told again without paying.
    // After that the answer is empty.
    backEnd.Answer("POST api/room/Battle/Reward", [&, latest = Payment()](const Request&) mutable {
        constexpr double Patience = 30;  // seconds in which it is told again: the answer may have been lost
        if (!matches.rewards.empty()) {
            latest = {std::exchange(matches.rewards, {}), Now()};
            for (const Thing& reward : latest.things) backEnd.Know<Purse>().Give(reward);
        }
        RoomModel::ResultBattleReward result;
        if (Now() > latest.at + Patience) return result;
        for (const Thing& reward : latest.things) Describe(reward, *result.add_rewards());
        return result;
    });
    backEnd.Answer("POST api/social/Like", [&](const Request& request) {
        constexpr int NoSuchUser = 1000;
        // An unknown target gets code 1000 and doesn't count for the missions.
        Person* const person = people.Find(Number(request, "target"));
        if (person) {
            ++person->likes;
            backEnd.Know<Missions>().Count(Feat::Like);
        }
        return Code<trivanta::services::social::model::SocialUpdateResult>(person ? Done : NoSuchUser);
    });
}
PEERS_SERVE(ServeResults);

void DescribeMatch(const BattleResult& result, const PlayerResult& player, Account::MatchInfo& match) {
    match.set_room_id(result.room_id());
    match.set_match_id(result.match_id());
    match.set_start_date(result.start_date());
    match.set_game_duration(result.game_duration());
    match.set_game_mode(result.game_mode());
    Account::PlayerMatchInfo& info = *match.add_playerinfo();
    info.set_slot_index(player.slot_index());
    info.set_win(player.win());
    info.set_ksatriya_id(player.ksatriya_id());
    info.set_level(player.level());
    info.set_mantra_id(player.mantra_id());
    info.set_kill(player.kill());
    info.set_death(player.death());
    info.set_assist(player.assist());
    info.mutable_equipment_id()->CopyFrom(player.equipments());
}

void ServeHistory(BackEnd& backEnd) {
    auto& matches = backEnd.Know<Matches>();
    backEnd.Answer("GET api/account/LastPlayed", [&](const Request& request) {
        const int target = request["target_id"].empty() ? People::MyId : Number(request, "target_id");
        Account::MatchHistoryResult history;
        for (const auto& result : PageOf(matches.FindResultsOf(target), request)) {
            // FindResultsOf() returns matches with the target in them, so the pointer isn't
            // checked.
            DescribeMatch(*result, *FindPlayer(*result, target), *history.add_matchhistory());
        }
        return history;
    });
    backEnd.Answer("GET api/account/Inventory/Ksatriya/{}", [&](const Request& request) {
        Account::KsatriyaStatisticResult statistic;
        const auto record = matches.withHeroes.find(Id(request));
        if (record == matches.withHeroes.end()) return statistic;
        statistic.set_match(record->second.matches);
        statistic.set_win(record->second.wins);
        return statistic;
    });
    backEnd.Answer("GET api/account/Rank/Changelog", [&](const Request& request) {
        Account::RankChangelogResult log;
        // Settle() makes moves for ranked matches, and Keep() doesn't write them. After a new
        // start, or for another room, the answer is the present ladder without changes.
        const auto move = matches.moves.find(Number(request, "room"));
        const Ladder& before = move == matches.moves.end() ? backEnd.Know<Me>().ladder : move->second.before;
        log.set_rank(before.standing.rank);
        log.set_tier(before.standing.tier);
        log.set_star_count(before.standing.stars);
        log.set_win_streak(before.winStreak);
        log.set_protection_grace(before.protection);
        log.set_star_bonus(before.bonus);
        if (move == matches.moves.end()) return log;
        for (const auto& [what, amount, why] : move->second.changes) {
            Account::RankChangelogItem& change = *log.add_changelogs();
            change.set_changelog(int(what));
            change.set_amount(amount);
            change.set_reason(int(why));
        }
        return log;
    });
}
PEERS_SERVE(ServeHistory);

}  // namespace
}  // namespace Peers

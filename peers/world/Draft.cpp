/*
 * Runs the choice of heroes before a match, for the player and for the nine others. Begin sets up
 * a table for a room, either with one deadline for all or with a list of turns that starts with
 * two bans. Continue moves each table on by the clock: it acts for the others, ends turns, and
 * starts the match when time is up. The request handlers call LetOthersAct before they look at a
 * room, then read or change its seats. A seat holds what is chosen; the table holds turns, bans
 * and deadlines.
 */
#include "peers/world/Draft.h"

#include "client/texts/LocalizedData.h"
#include "game/Role.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/tables/KsatriyaData.h"
#include "peers/world/Answers.h"
#include "peers/world/Matches.h"
#include "peers/world/Others.h"
#include "peers/world/People.h"
#include "peers/world/Released.h"
#include "peers/world/Runes.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Peers {

namespace RoomModel = trivanta::services::room::model;

using Game::ServerGameMode;
using Request = BackEnd::Request;

namespace {

constexpr int Countdown = 10;

// Places 0 to 4 are one team, 5 to 9 the other.
bool IsSameTeam(std::size_t a, std::size_t b) { return (a < 5) == (b < 5); }

/// The name of a bot: that of its hero.
std::string NameOfHero(int hero) {
    return Client::LocalizedData::GetKsatriyaString(Game::KsatriyaId(hero), Client::LocalizedParameter::Name);
}

/// How long a player thinks: everybody of a team has his own pace.
double TimeToThink(std::size_t place) { return 2 + double((place + 4) % 5) * 1.2; }

}  // namespace

// Without turns everybody is at it all the time. The closing turn has no places, so then nobody
// is.
bool Draft::Table::IsAtIt(std::size_t place) const {
    return !HasTurns() || std::ranges::count(GetTurn().places, place) > 0;
}

// With turns the clock isn't asked: a turn stays open until EndTurn moves on, and ActFor locks for
// whoever is late.
bool Draft::Table::IsOpenFor(std::size_t place) const { return HasTurns() ? IsAtIt(place) : Now() < ends; }

// Ten less than what is really left: with 35.7 seconds to go it says 25, and in the last ten it is
// below zero.
int Draft::Table::GetTimeLeft() const { return int(std::floor(ends - Now())) - Countdown; }

void Draft::Begin(Room& room) {
    for (Seat& seat : room.seats) {
        if (seat.IsFree()) seat.isBot = true;
    }
    room.status = Services::RoomStatus::BattlePreparation;
    Table& table = tables.emplace_back();
    table.roomId = room.id;
    table.since = Now();
    table.ends = table.since + timeToChoose;
    // Each table gets a sequence of its own, started from one throw of the shared Luck.
    table.luck.Begin(std::uint32_t(backEnd.Know<Luck>().Throw(1, 1'000'000'000)));
    const bool hasBans = room.mode == ServerGameMode::RANK_DRAFTING || room.mode == ServerGameMode::TOURNAMENT_DRAFTING;
    if (!hasBans) return;
    // A phase, then the places that act in it. In phases 1 and 2 places 0 and 9 ban; from 3 to 8
    // each of the ten places picks once. The closing phase 0 has no places: it is never ended by
    // EndTurn, so the turn index stays within the list, and its time is what remains for
    // preparing.
    table.turns = {{1, {0}}, {2, {9}}, {3, {0}}, {4, {5, 6}}, {5, {1, 2}}, {6, {7, 8}}, {7, {3, 4}}, {8, {9}}, {0, {}}};
    table.ends = table.since + timeOfTurn;
}

Room& Draft::Gather(ServerGameMode mode, std::size_t place) {
    Room& room = backEnd.Know<Rooms>().Open({.matchId = 9001, .mode = mode});
    const auto others = backEnd.Know<People>().PickStrangers(int(room.seats.size()), 1);
    for (std::size_t i = 0; i < room.seats.size(); ++i) {
        // The stranger at the player's own place is left out, which is why as many are picked as
        // there are seats.
        room.seats[i].userId = i == place ? People::MyId : others.at(i)->id;
    }
    Begin(room);
    return room;
}

Room& Draft::Skip(ServerGameMode mode, std::size_t place) {
    Room& room = Gather(mode, place);
    // Relies on Gather having put its table last. Without turns and with the deadline at now, a
    // single Continue chooses and locks for all, the player included, and starts the match.
    tables.back().turns.clear();
    tables.back().ends = Now();
    Continue();
    return room;
}

// The pointer is good only as long as the table stays in the list; Continue removes those that
// have ended.
Draft::Table* Draft::Find(int roomId) {
    const auto table = std::ranges::find(tables, roomId, &Table::roomId);
    return table == tables.end() ? nullptr : &*table;
}

// Not meant for hero 0, which would equal the empty ban of a turn that hasn't banned yet. With
// turns a hero is taken once for both teams; without them only the own team counts, so both may
// have the same one. The seat's own hero is no obstacle, and can be chosen again.
bool Draft::CanTake(const Room& room, const Table& table, std::size_t place, int hero) const {
    for (const Turn& turn : table.turns) {
        if (turn.banned == hero) return false;
    }
    for (std::size_t other = 0; other < room.seats.size(); ++other) {
        const bool isRival = other != place && (table.HasTurns() || IsSameTeam(place, other));
        if (isRival && room.seats.at(other).hero == hero) return false;
    }
    return true;
}

int Draft::ChooseHero(const Room& room, Table& table, std::size_t place) {
    using Game::Role;
    const auto roleOf = [](int hero) {
        return Game::KsatriyaData::GetEnum<Role>(Game::KsatriyaId(hero), Game::Flavor::Role);
    };
    std::vector<Role> there;
    for (std::size_t other = 0; other < room.seats.size(); ++other) {
        const int hero = room.seats.at(other).hero;
        if (other != place && hero != 0 && IsSameTeam(place, other)) there.push_back(roleOf(hero));
    }
    // Roles that every team needs come first, then others that it hasn't got. Its last player will hunt in the jungle.
    const auto rank = [&](int hero) {
        // Lower is better. With a tank in the team, marksmen rank 1, supports 2, roles not on this
        // list 3, and further tanks 4. For places 4 and 9, fighters and assassins rank 0 and all
        // others 1.
        constexpr std::array Needed{Role::Tank, Role::Marksman, Role::Support};
        const Role role = roleOf(hero);
        if (place % 5 == 4) return int(role != Role::Fighter && role != Role::Assassin);
        if (std::ranges::count(there, role) > 0) return int(Needed.size()) + 1;
        return int(std::ranges::find(Needed, role) - Needed.begin());
    };
    std::vector<int> heroes = GetReleasedHeroes();
    // Shuffled before a stable sort, so heroes of equal rank stay in random order and the first
    // one is a random one of the best.
    table.luck.Shuffle(heroes);
    std::ranges::stable_sort(heroes, {}, rank);
    std::erase_if(heroes, [&](int hero) { return !CanTake(room, table, place, hero); });
    // The player should get a hero that he owns when time runs out for him, but anything can be
    // banned. If he owns none of those left, he gets the first. At least one hero has to be left
    // here.
    const bool isForPlayer = room.seats.at(place).userId == People::MyId && !table.IsBanning();
    const auto owned = std::ranges::find_if(
        heroes, [&](int hero) { return !isForPlayer || backEnd.Know<Purse>().Has(ItemType::Ksatriya, hero); });
    return owned == heroes.end() ? heroes.front() : *owned;
}

void Draft::Lock(Room& room, Table& table, std::size_t place) {
    Seat& seat = room.seats.at(place);
    if (table.IsBanning()) {
        // The hero moves from the seat to the turn, and the seat stays unlocked: places 0 and 9
        // pick later on, and a locked seat would be passed over by ActFor.
        table.turns.at(table.turn).banned = std::exchange(seat.hero, 0);
    } else {
        seat.isLocked = true;
    }
}

// Acts for one seat, as far as the clock allows. Others choose after their time to think and lock
// after twice that: place 1 at 2 and 4 seconds, place 0 at 6.8 and 13.6. If the last call was long
// ago, both happen in one. For the player nothing is done until the deadline; then a hero he has
// already chosen is kept and locked.
void Draft::ActFor(Room& room, Table& table, std::size_t place) {
    Seat& seat = room.seats.at(place);
    const bool isOver = Now() >= table.ends;
    const bool isMine = seat.userId == People::MyId;
    const double thinking = TimeToThink(place);
    const double spent = Now() - table.since;
    if (seat.isLocked || !table.IsAtIt(place) || (isMine && !isOver)) return;
    if (seat.hero == 0 && (isOver || spent >= thinking)) {
        seat.hero = ChooseHero(room, table, place);
        // The first skin of a hero has the hero's number times 100.
        seat.skin = seat.hero * 100;
        // Multiplies first: place 4 gives 12, then 2, then 3. As 3 and 10 share no divisor, the
        // ten places get ten different mantras from 1 to 10. The player's own choice is left
        // alone.
        if (!isMine) seat.mantra = 1 + int(place) * 3 % 10;
    }
    if (isOver || spent >= 2 * thinking) Lock(room, table, place);
}

void Draft::EndTurn(Room& room, Table& table) {
    const Turn& turn = table.GetTurn();
    // A ban is done once a hero stands in the turn, a pick once all its places are locked.
    const bool isDone = table.IsBanning() ? turn.banned != 0
                                          : turn.phase != 0 && std::ranges::all_of(turn.places, [&](std::size_t place) {
                                                return room.seats.at(place).isLocked;
                                            });
    if (!isDone) return;
    ++table.turn;
    // Counted from now and not from the old deadline, so the next turn has its full time even if
    // this one ended early.
    table.since = Now();
    table.ends = table.since + timeOfTurn;
}

// Moves every table on by at most one turn per call. Seats act in order of their places, so each
// sees what those before it have just taken. A table whose room is gone is dropped without a
// match.
void Draft::Continue() {
    // Collected here and erased after the loop, as erasing inside it would disturb the iteration.
    std::vector<int> ended;
    for (Table& table : tables) {
        Room* const room = backEnd.Know<Rooms>().Find(table.roomId);
        if (!room) {
            ended.push_back(table.roomId);
            continue;
        }
        for (std::size_t place = 0; place < room->seats.size(); ++place) ActFor(*room, table, place);
        if (table.HasTurns() && table.GetTurn().phase != 0) {
            EndTurn(*room, table);
            continue;
        }
        // Nobody waits for long once all have chosen: they still look after items, mantras and runes.
        constexpr double TimeToPrepare = 15;
        const bool areReady = !table.HasTurns() && std::ranges::all_of(room->seats, &Seat::isLocked);
        // The minimum keeps repeated calls from pushing the deadline away: ready at 20 with the
        // end at 60 makes it 35, and a call at 25 compares 35 with 40 and leaves it.
        if (areReady) table.ends = std::min(table.ends, Now() + TimeToPrepare);
        if (Now() < table.ends) continue;
        ended.push_back(table.roomId);
        End(*room);
    }
    std::erase_if(tables, [&](const Table& table) { return std::ranges::count(ended, table.roomId) > 0; });
}

void Draft::End(Room& room) { backEnd.Know<Matches>().Begin(room, MakeSetup(room)); }

namespace {

/// The rune in a slot of the page that a seat's player has chosen. Others than the player have a white one only.
int GetRune(BackEnd& backEnd, const Seat& seat, int slot) {
    constexpr int usual = 9010;
    if (seat.userId == People::MyId) return backEnd.Know<Runes>().GetRune(seat.runePage, slot);
    return slot == 0 ? usual : 0;
}

}  // namespace

trivanta::game::BattleSetup Draft::MakeSetup(const Room& room) {
    auto& people = backEnd.Know<People>();
    const auto& purse = backEnd.Know<Purse>();
    trivanta::game::BattleSetup setup;
    setup.set_room_id(room.id);
    setup.set_match_id(room.matchId);
    setup.set_game_mode(int(room.mode));
    for (std::size_t place = 0; place < room.seats.size(); ++place) {
        const Seat& seat = room.seats.at(place);
        const Person* const person = people.Find(seat.userId);
        trivanta::game::PlayerSetup& player = *setup.add_players();
        player.set_player_index(int(place));
        player.set_user_id(seat.userId);
        // A seat without a known person goes by the name of its hero.
        player.set_username(person ? person->name : NameOfHero(seat.hero));
        player.set_bot(seat.userId != People::MyId);  // the server plays for all others
        player.set_ksatriya_id(seat.hero);
        player.set_ksatriya_skin(seat.skin);
        player.set_mantra_id(seat.mantra);
        player.set_yantra_page(seat.runePage);
        player.set_vahana_skin_id(seat.mount);
        // All nine slots are sent, the empty ones as 0.
        for (int slot = 0; slot <= 8; ++slot) {
            auto& entry = *player.add_yantra_rune_slot();
            entry.set_key(slot);
            entry.set_value(GetRune(backEnd, seat, slot));
        }
        if (seat.userId != People::MyId) continue;
        // Worn parts are kept by skin, so only those of the skin chosen now go along.
        const auto parts = purse.wornParts.find(seat.skin);
        if (parts == purse.wornParts.end()) continue;
        for (const int part : parts->second) player.add_ksatriya_skin_part(part);
    }
    return setup;
}

namespace {

// Answer puts a text beside those below 400, and only the number for the rest.
enum DraftRefusal : std::uint16_t {
    TooLate = 215,
    NothingChosen = 303,
    TakenHero = 304,
    NotThere = 501,
    NotOwnedSkin = 602,
    NotOwnedHero = 605,
    InvalidPage = 608,
};

RoomModel::LobbyRefresh DescribeDraft(BackEnd& backEnd, Room& room) {
    auto& people = backEnd.Know<People>();
    const Draft::Table* const table = backEnd.Know<Draft>().Find(room.id);
    const Seat* const mine = room.FindSeat(People::MyId);
    // The place is the distance from the first seat. If the player has no seat here, he sees what
    // place 0 would see.
    const auto myPlace = std::size_t(mine ? mine - room.seats.data() : 0);
    RoomModel::LobbyRefresh status;
    for (std::size_t place = 0; place < room.seats.size(); ++place) {
        const Seat& seat = room.seats.at(place);
        RoomModel::SingleSlotStatus& slot = *status.add_slots();
        slot.set_slot_index(int(place));
        slot.set_bot(seat.isBot);
        if (const Person* person = people.Find(seat.userId)) Introduce(*person, slot);
        // While all choose at once, nobody sees what the other team does.
        const bool isHidden = table && !table->HasTurns() && !IsSameTeam(place, myPlace);
        // Index, bot flag and person have been filled in by now; the choices stay unset. Once the
        // table is gone, nothing is hidden any more.
        if (isHidden) continue;
        slot.set_ksatriya_id(seat.hero);
        slot.set_ksatriya_skin_id(seat.skin);
        slot.set_mantra_id(seat.mantra);
        slot.set_yantra_page(seat.runePage);
        slot.set_vahana_skin_id(seat.mount);
        slot.set_lock_state(seat.isLocked);
        slot.set_white_rune_id(GetRune(backEnd, seat, 0));
    }
    status.set_response_code(Done);
    status.set_game_mode(int(room.mode));
    status.set_match_id(room.matchId);
    status.set_time_left(table ? table->GetTimeLeft() : 0);
    if (room.server) {
        status.mutable_server_info()->set_ip(room.server->host);
        status.mutable_server_info()->set_port(room.server->port);
    }
    return status;
}

RoomModel::ResultDraftingMode DescribeTurns(const Room& room, const Draft::Table* table) {
    RoomModel::ResultDraftingMode mode;
    if (!table || !table->HasTurns()) return mode;
    mode.set_current_phase_index(table->GetTurn().phase);
    // Goes up to the current turn and no further, so turns to come aren't listed. A turn of two
    // places gives two items with the same phase.
    for (std::size_t i = 0; i <= table->turn; ++i) {
        const Draft::Turn& turn = table->turns.at(i);
        for (const std::size_t place : turn.places) {
            RoomModel::DraftingModeItem& item = *mode.add_draft();
            item.set_phase_index(turn.phase);
            item.set_slot_index(int(place));
            const bool isBan = turn.phase <= 2;
            // A ban is read from the turn, because Lock has emptied the seat, which may hold a
            // later pick by now. A pick is read from the seat, so it shows even before it is
            // locked.
            item.set_ksatriya_id(isBan ? turn.banned : room.seats.at(place).hero);
        }
    }
    return mode;
}

// Hero 0 takes the choice back and passes both checks. Otherwise he needs a hero that he owns or
// that is free at present; for bans and in tournaments any released one will do. The skin is set
// anew, since the old one belongs to the hero before.
int TakeHero(BackEnd& backEnd, Room& room, Draft::Table& table, std::size_t place, int hero) {
    const auto& purse = backEnd.Know<Purse>();
    Seat& seat = room.seats.at(place);
    if (seat.isLocked) return TooLate;
    const bool isOwned = purse.Has(ItemType::Ksatriya, hero) || std::ranges::count(GetFreeHeroes(), hero) > 0;
    const bool isOpenToAll = (table.IsBanning() || room.mode == ServerGameMode::TOURNAMENT_DRAFTING) &&
                             std::ranges::count(GetReleasedHeroes(), hero) > 0;
    if (hero != 0 && !isOwned && !isOpenToAll) return NotOwnedHero;
    if (hero != 0 && !backEnd.Know<Draft>().CanTake(room, table, place, hero)) return TakenHero;
    seat.hero = hero;
    seat.skin = hero * 100;
    return Done;
}

/// Codes below 400 are no errors for the drafting screens, which read them in the text, too.
template <class Result>
Result Answer(int code) {
    Result result;
    result.set_response_code(code);
    if (code != Done && code < 400) result.set_message(fmt::format("Error code: {}", code));
    return result;
}

void ServeDraft(BackEnd& backEnd) {
    auto& rooms = backEnd.Know<Rooms>();
    auto& draft = backEnd.Know<Draft>();
    for (const char* version : {"GET api/room/RefreshLobby/{}", "GET api/room/v2/RefreshLobby/{}"}) {
        backEnd.Answer(version, [&](const Request& request) {
            // Comes before the room is looked up, so the answer tells the state after the others
            // have acted.
            LetOthersAct(backEnd);
            Room* const room = rooms.Find(Id(request));
            if (!room) return Answer<RoomModel::LobbyRefresh>(NotThere);
            return DescribeDraft(backEnd, *room);
        });
    }
    backEnd.Answer("GET api/room/Drafting/{}", [&](const Request& request) {
        LetOthersAct(backEnd);
        Room* const room = rooms.Find(Id(request));
        return room ? DescribeTurns(*room, draft.Find(room->id)) : RoomModel::ResultDraftingMode();
    });
}
PEERS_SERVE(ServeDraft);

void ServeChoices(BackEnd& backEnd) {
    auto& rooms = backEnd.Know<Rooms>();
    auto& draft = backEnd.Know<Draft>();
    /// Answers a choice of the player at his place; `isInTurn`: only when it is his turn.
    const auto choose = [&]<class Result>(const char* operation, Result, bool isInTurn, auto apply) {
        // isInTurn and apply are copied, because they are gone when a request comes; what is
        // captured by reference belongs to the back end and stays. The Result argument serves only
        // to name the type. Without a room or a seat the answer is NotThere, without a table or
        // out of turn TooLate. Choices with isInTurn false stay open as long as the table exists,
        // even for a locked seat.
        backEnd.Answer(operation, [&, isInTurn, apply](const Request& request) {
            LetOthersAct(backEnd);
            Room* const room = rooms.Find(Number(request, "room_id"));
            Seat* const seat = room ? room->FindSeat(People::MyId) : nullptr;
            Draft::Table* const table = room ? draft.Find(room->id) : nullptr;
            if (!seat) return Answer<Result>(NotThere);
            const auto place = std::size_t(seat - room->seats.data());
            if (!table || (isInTurn && !table->IsOpenFor(place))) return Answer<Result>(TooLate);
            return Answer<Result>(int(apply(*room, *table, place, request)));
        });
    };
    using Table = Draft::Table;
    for (const char* version : {"PUT api/room/SelectKsatriya", "PUT api/room/v2/SelectKsatriya"}) {
        choose(version, RoomModel::SelectKsatriyaResult(), true,
               [&](Room& room, Table& table, std::size_t place, const Request& request) {
                   return TakeHero(backEnd, room, table, place, Number(request, "ksatriya_id"));
               });
    }
    for (const char* version : {"PUT api/room/KsatriyaLock", "PUT api/room/v2/KsatriyaLock"}) {
        choose(version, RoomModel::LockingResult(), true,
               [](Room& room, Table& table, std::size_t place, const Request&) {
                   // The cast gives both returns of the lambda the same type, int, which its
                   // deduced return type needs.
                   if (room.seats.at(place).hero == 0) return int(NothingChosen);
                   Draft::Lock(room, table, place);
                   return Done;
               });
    }
    choose("PUT api/room/KsatriyaUnlock", RoomModel::LockingResult(), true,
           [](Room& room, Table&, std::size_t place, const Request&) {
               // Works while his turn is open; after EndTurn has moved on, choose answers TooLate.
               room.seats.at(place).isLocked = false;
               return Done;
           });
    choose("PUT api/room/SelectKsatriyaSkin", RoomModel::SelectKsatriyaSkinResult(), false,
           [&](Room& room, Table&, std::size_t place, const Request& request) {
               const int skin = Number(request, "ksatriya_skin_id");
               Seat& seat = room.seats.at(place);
               // Whole division gives the hero: 1203 belongs to 12. The answer is Done, though the
               // seat keeps the skin it has.
               if (skin / 100 != seat.hero) return int(Done);  // he has taken another hero meanwhile
               // Comes with the hero and isn't looked up in the purse.
               const bool isFirst = skin == seat.hero * 100;
               if (!isFirst && !backEnd.Know<Purse>().Has(ItemType::Skin, skin)) return int(NotOwnedSkin);
               seat.skin = skin;
               return Done;
           });
    choose("PUT api/room/SelectYantra", RoomModel::SelectYantraResult(), false,
           [&](Room& room, Table&, std::size_t place, const Request& request) {
               const int page = Number(request, "yantra_page");
               if (!backEnd.Know<Runes>().Find(page)) return int(InvalidPage);
               room.seats.at(place).runePage = page;
               return Done;
           });
    const auto set = [&]<class Result>(const char* operation, Result result, const char* field, int Seat::*value) {
        // The handler copies only the pointer field, so the text has to outlive this call, as
        // literals do.
        choose(operation, result, false, [field, value](Room& room, Table&, std::size_t place, const Request& request) {
            room.seats.at(place).*value = Number(request, field);
            return Done;
        });
    };
    set("PUT api/room/SelectMantra", RoomModel::SelectMantraResult(), "mantra_id", &Seat::mantra);
    set("PUT api/room/SelectVahanaSkin", RoomModel::ResultUpdateRoom(), "vahana", &Seat::mount);
}
PEERS_SERVE(ServeChoices);

}  // namespace
}  // namespace Peers

/*
 * Runs the rooms in which players gather before a match, and answers the room service's requests
 * about them. A request finds the player's room, checks its state and changes its seats; once the
 * match is to start, the room is handed to Draft. The others don't act on a timer of their own:
 * Continue compares the time with what is due, fills the room in which the player is a guest and
 * seats those whom he has invited. A user sits in one unfinished room at most, which the callers
 * of Sit must see to.
 */
#include "peers/world/Rooms.h"

#include "peers/world/Answers.h"
#include "peers/world/Draft.h"
#include "peers/world/Keeper.h"
#include "peers/world/Others.h"
#include "peers/world/People.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Peers {

namespace RoomModel = trivanta::services::room::model;

using Game::ServerGameMode;
using Services::RoomStatus;

Seat* Room::FindSeat(int userId) {
    const auto seat = std::ranges::find(seats, userId, &Seat::userId);
    // 0 is the id in free seats and in those of computers, so it stands for nobody. Without this
    // check, looking for 0 would find one of them.
    return userId == 0 || seat == seats.end() ? nullptr : &*seat;
}

int Room::CountTaken() const { return int(std::ranges::count(seats, false, &Seat::IsFree)); }

// Opens twelve rooms, so that the list isn't empty at the start. The first twelve strangers are
// the masters, and the 18 guests are taken from those after them, so 30 of the 60 are used.
Rooms::Rooms(BackEnd& backEnd) : backEnd(backEnd) {
    constexpr const char* names[] = {"Santai aja",     "Mabar malam",     "5v5 no bots", "Pemula welcome",
                                     "Try new heroes", "Turnamen kampus", "Latihan tim", "Weekend fun",
                                     "Ranked warmup",  "Ayo gabung",      "Bantu misi",  "Just one more"};
    const auto masters = backEnd.Know<People>().PickStrangers(60, 20);
    std::size_t next = std::size(names);
    for (std::size_t i = 0; i < std::size(names); ++i) {
        Room& room = Open({.name = names[i],
                           .password = i % 4 == 1 ? "1234" : "",
                           .master = masters.at(i)->id,
                           .mode = i % 5 == 2 ? ServerGameMode::TOURNAMENT_DRAFTING : ServerGameMode::CLASSIC_CUSTOM});
        // Open seats nobody, not even the master, so whoever opens a room has to do this.
        Sit(room, room.master);
        // The rooms get 0, 1, 2 and 3 guests in turn.
        for (std::size_t guest = 0; guest < i % 4; ++guest) Sit(room, masters.at(next++)->id);
    }
}

// The id is given here, and one that the caller has set is overwritten. The returned reference
// stays good while other rooms come and go, because the rooms are in a list.
Room& Rooms::Open(Room room) {
    room.id = ++latestId;
    return rooms.emplace_back(std::move(room));
}

Room* Rooms::Find(int id) {
    const auto room = std::ranges::find(rooms, id, &Room::id);
    return room == rooms.end() ? nullptr : &*room;
}

// Passes over finished rooms, in which the seats may still be taken. Otherwise nobody could enter
// another room after his match.
Room* Rooms::FindRoomOf(int userId) {
    const auto room = std::ranges::find_if(
        rooms, [=](Room& each) { return each.status != RoomStatus::Finish && each.FindSeat(userId); });
    return room == rooms.end() ? nullptr : &*room;
}

// Takes the first free seat and returns false when there is none. It doesn't check whether the
// user sits somewhere already.
bool Rooms::Sit(Room& room, int userId, int team, bool isBot) {
    for (std::size_t i = 0; i < room.seats.size(); ++i) {
        // Team 1 has the seats 0 to 4, any other number but 0 the seats 5 to 9, and 0 means that
        // either will do.
        const bool isInTeam = team == 0 || (team == 1) == (i < 5);
        if (!isInTeam || !room.seats.at(i).IsFree()) continue;
        room.seats.at(i) = {.userId = userId, .isBot = isBot};
        return true;
    }
    return false;
}

void Rooms::Leave(int userId) {
    Room* const room = FindRoomOf(userId);
    if (!room) return;
    *room->FindSeat(userId) = {};
    if (room->master != userId) return;
    // Another one takes over, or nobody is left.
    const auto next = std::ranges::find_if(room->seats, [](const Seat& seat) { return seat.userId != 0; });
    // Computers have no user id and can't take over: a room with nobody else in it is closed.
    // `room` is gone after that, as is any other pointer to it.
    if (next == room->seats.end()) {
        rooms.remove_if([room](const Room& each) { return &each == room; });
    } else {
        room->master = next->userId;
    }
}

// The user must be one of People, as the answer that tells of the invitation introduces him
// without checking.
void Rooms::Invite(int userId) {
    Room* room = FindRoomOf(userId);
    if (!room) {
        room = &Open({.name = "Friends", .master = userId});
        Sit(*room, userId);
    }
    // There is one invitation at a time, and a new one replaces the last. Its number grows, so
    // that a late answer to the old one can be told apart.
    invitation = {++latestInvitation, userId, room->id};
}

// Takes at most one step per pause. If the first call comes at 10.0, it only sets the next step to
// 12.5; a call at 13.0 brings one stranger and sets 15.5. A long gap between calls isn't made up
// for.
void Rooms::Fill(Room& room) {
    constexpr double Pause = 2.5;
    const bool isDue = room.nextStep > 0 && Now() >= room.nextStep;
    if (room.nextStep == 0 || isDue) room.nextStep = Now() + Pause;
    if (!isDue) return;
    // Checked before anybody is added, so the draft begins one pause after the last seat was
    // taken.
    if (room.CountTaken() == int(room.seats.size())) return backEnd.Know<Draft>().Begin(room);
    // The room's id shifts the choice, so that different rooms draw different strangers. Those who
    // sit in another room are passed over.
    for (const Person* stranger : backEnd.Know<People>().PickStrangers(60, room.id)) {
        if (!FindRoomOf(stranger->id)) return void(Sit(room, stranger->id));
    }
    // None of them is free, so a computer takes the seat; otherwise the room might never fill up.
    Sit(room, 0, 0, true);
}

void Rooms::Continue() {
    Room* const mine = FindRoomOf(People::MyId);
    // Where the player is the master, he invites, adds computers and starts by himself, so nobody
    // comes unasked.
    if (mine && mine->status == RoomStatus::Join && mine->master != People::MyId) Fill(*mine);
    // True takes the guest off the list, whether he got a seat or not; false means that he is
    // still on his way. The seating happens within this check.
    std::erase_if(guests, [this](const Guest& guest) {
        if (guest.comesAt > Now()) return false;
        Room* const room = Find(guest.roomId);
        // He has come for nothing if the room is closed or has started, or if he sits there
        // already because he was invited twice.
        if (!room || room->status != RoomStatus::Join || room->FindSeat(guest.userId)) return true;
        // With bans no computer takes a team's last place, and the master can't move anybody there.
        constexpr std::array LastPlaces{4, 9};
        // Place 4 is tried before 9. In other modes, or when both are taken, he gets the first
        // free seat; if the room is full, he is dropped.
        const auto last = std::ranges::find_if(LastPlaces, [&](int place) { return room->seats.at(place).IsFree(); });
        if (room->mode == ServerGameMode::TOURNAMENT_DRAFTING && last != LastPlaces.end()) {
            room->seats.at(*last) = {.userId = guest.userId};
        } else {
            Sit(*room, guest.userId);
        }
        return true;
    });
}

namespace {

// These numbers go out as response codes, so they are part of what the client understands and must
// not be renumbered.
enum RoomsRefusal : std::uint16_t {
    NoSuchRoom = 201,
    WrongPassword = 202,
    NoFreePlace = 203,
    InRoomAlready = 204,
    PlaceIsGone = 212,
    NotInRoom = 301,
    InvalidPlace = 302,
    TakenPlace = 303,
    FreePlace = 304,
    NotMaster = 402,
    InvalidRoomState = 403,
    PlayerNotAvailable = 115,
};

void DescribeRoom(const Room& room, People& people, RoomModel::RoomInfo& info) {
    info.set_room_id(room.id);
    info.set_room_name(room.name);
    // Tells only that there is a password, not which one.
    info.set_password_protected(!room.password.empty());
    info.set_participant_count(room.CountTaken());
    info.set_game_started(room.status == RoomStatus::InGame);
    info.set_room_status(int(room.status));
    info.set_game_mode(int(room.mode));
    const Person* const master = people.Find(room.master);
    // The fields of the master stay unset if he isn't among the people; all others have been
    // written by then.
    if (!master) return;
    info.set_room_master(master->id);
    info.set_room_master_name(master->name);
    info.set_room_master_avatar(master->avatar);
    info.set_room_master_frame(master->frame);
}

RoomModel::GetRoomStatusResult DescribeRoom(const Room* room, People& people) {
    RoomModel::GetRoomStatusResult result;
    // Without a room the message stays empty, with no room data in it at all.
    if (!room) return result;
    RoomModel::RoomData& data = *result.mutable_room_data();
    DescribeRoom(*room, people, *data.mutable_room_info());
    // Free seats are written too, so the client gets a slot for each place. Those without a
    // person, free or with a computer, carry no name.
    for (std::size_t i = 0; i < room->seats.size(); ++i) {
        const Seat& seat = room->seats.at(i);
        RoomModel::SlotInfo& slot = *data.add_slot_info();
        slot.set_slot_index(int(i));
        slot.set_bot(seat.isBot);
        if (const Person* person = people.Find(seat.userId)) Introduce(*person, slot);
    }
    if (room->server) {
        data.mutable_server_info()->set_ip(room->server->host);
        data.mutable_server_info()->set_port(room->server->port);
    }
    return result;
}

// Shared by joining and by accepting an invitation. Being in a room already is checked first,
// because Sit would give him a second seat.
int Enter(Rooms& rooms, Room* room, const std::string& password) {
    if (rooms.FindRoomOf(People::MyId)) return InRoomAlready;
    if (!room || room->status != RoomStatus::Join) return NoSuchRoom;
    if (!room->password.empty() && room->password != password) return WrongPassword;
    return Rooms::Sit(*room, People::MyId) ? Done : int(NoFreePlace);
}

int ChangePlace(Room& room, std::size_t place) {
    // A negative number from the request has become a huge one in the cast to size_t, so this one
    // comparison covers both ends.
    if (place >= room.seats.size()) return InvalidPlace;
    if (!room.seats.at(place).IsFree()) return PlaceIsGone;
    // The free seat goes to his old place. He must be sitting in this room, which ChangeRoom has
    // made sure of.
    std::swap(room.seats.at(place), *room.FindSeat(People::MyId));
    return Done;
}

int Kick(Room& room, std::size_t place) {
    if (room.master != People::MyId) return NotMaster;
    if (place >= room.seats.size()) return InvalidPlace;
    if (room.seats.at(place).IsFree()) return FreePlace;
    // The master can't throw himself out: only Leave passes the room on to another one.
    if (room.seats.at(place).userId == People::MyId) return InvalidPlace;
    room.seats.at(place) = {};
    return Done;
}

using Request = BackEnd::Request;

void ServeRooms(BackEnd& backEnd) {
    auto& rooms = backEnd.Know<Rooms>();
    auto& people = backEnd.Know<People>();
    backEnd.Answer("GET api/room/{}/{}", [&](const Request& request) {
        // Sorted out before the pages are cut, so that a page isn't short because of rooms that
        // nobody can join.
        std::vector<const Room*> open;
        for (const Room& room : rooms.GetAll()) {
            if (room.status == RoomStatus::Join) open.push_back(&room);
        }
        RoomModel::ListRoomResult list;
        for (const Room* room : PageOf(open, Id(request), ToNumber(request.parts.at(1)))) {
            DescribeRoom(*room, people, *list.add_room_list());
        }
        return list;
    });
    backEnd.Answer("GET api/room/{}", [&](const Request& request) {
        // The others act first and the room is looked up after that, so the answer already shows
        // what they did.
        LetOthersAct(backEnd);
        return DescribeRoom(rooms.Find(Id(request)), people);
    });
    backEnd.Answer("GET api/room/CurrentRoom", [&](const Request&) {
        LetOthersAct(backEnd);
        return DescribeRoom(rooms.FindRoomOf(People::MyId), people);
    });
}
PEERS_SERVE(ServeRooms);
PEERS_KEEP("rooms", Rooms);

void ServeEntrance(BackEnd& backEnd) {
    auto& rooms = backEnd.Know<Rooms>();
    auto& people = backEnd.Know<People>();
    for (const char* version : {"POST api/room", "POST api/room/v2", "POST api/room/v3", "POST api/room/Tutorial"}) {
        backEnd.Answer(version, [&](const Request& request) {
            RoomModel::CreateRoomResult result;
            // All four operations share this handler, so only the request line tells which one it
            // was. The tutorial ignores the mode in the request.
            const bool isTutorial = request.line.find("Tutorial") != std::string::npos;
            const auto mode = isTutorial ? ServerGameMode::TUTORIAL002 : ServerGameMode(Number(request, "game_mode"));
            // The mode is a bare number from the request, so it may be none that the enum
            // declares. This refusal comes before the one for sitting in a room already.
            if (!IsDeclared(mode) || rooms.FindRoomOf(People::MyId)) {
                result.set_response_code(IsDeclared(mode) ? InRoomAlready : InvalidRoomState);
                return result;
            }
            Room& room = rooms.Open(
                {.name = request["roomname"], .password = request["password"], .master = People::MyId, .mode = mode});
            if (room.name.empty()) room.name = people.GetMe().name;
            Rooms::Sit(room, People::MyId);
            // The tutorial waits for nobody: it begins as soon as the player has his seat.
            if (isTutorial) backEnd.Know<Draft>().Begin(room);
            result.set_room_id(room.id);
            result.set_response_code(Done);
            return result;
        });
    }
    backEnd.Answer("POST api/room/JoinRoom", [&](const Request& request) {
        Room* const room = rooms.Find(Number(request, "room_id"));
        return Code<RoomModel::JoinRoomResult>(Enter(rooms, room, request["password"]));
    });
    backEnd.Answer("PUT api/room/v2/LeaveRoom", [&](const Request&) {
        // Has to be asked before Leave, after which he is in no room in any case.
        const bool isThere = rooms.FindRoomOf(People::MyId);
        rooms.Leave(People::MyId);
        return Code<RoomModel::LeaveRoomResult>(isThere ? Done : int(NotInRoom));
    });
}
PEERS_SERVE(ServeEntrance);

/// Changes the player's room, as long as the match hasn't begun; `change` returns the code.
template <class Result>
void ChangeRoom(BackEnd& backEnd, const char* operation, auto change) {
    // `change` can rely on three things: there is a room, the player sits in it, and it is still
    // open to join. It is copied, because the handler stays after this call.
    backEnd.Answer(operation, [&rooms = backEnd.Know<Rooms>(), change](const Request& request) {
        Room* const room = rooms.FindRoomOf(People::MyId);
        const int refusal = !room ? NotInRoom : room->status != RoomStatus::Join ? InvalidRoomState : Done;
        return Code<Result>(refusal == Done ? int(change(*room, request)) : refusal);
    });
}

void ServeOwnRoom(BackEnd& backEnd) {
    ChangeRoom<RoomModel::ChangeSlotResult>(backEnd, "PUT api/room/v2/ChangeSlot",
                                            [](Room& room, const Request& request) {
                                                return ChangePlace(room, std::size_t(Number(request, "slot_index")));
                                            });
    ChangeRoom<RoomModel::KickPlayerResult>(
        backEnd, "PUT api/room/v2/KickPlayer",
        [](Room& room, const Request& request) { return Kick(room, std::size_t(Number(request, "slot_index"))); });
    ChangeRoom<RoomModel::AddBotResult>(backEnd, "POST api/room/v2/Bot", [](Room& room, const Request& request) {
        if (room.master != People::MyId) return int(NotMaster);
        // The first argument is 0, as a computer has no user id. A full team is refused even if
        // the other one has room.
        return Rooms::Sit(room, 0, Number(request, "team"), true) ? Done : int(NoFreePlace);
    });
    ChangeRoom<RoomModel::StartBattleResult>(backEnd, "GET api/room/StartBattle",
                                             [&backEnd](Room& room, const Request&) {
                                                 if (room.master != People::MyId) return int(NotMaster);
                                                 // Doesn't ask for a full room: the master may start
                                                 // with whoever is there.
                                                 backEnd.Know<Draft>().Begin(room);
                                                 return Done;
                                             });
}
PEERS_SERVE(ServeOwnRoom);

void ServeRoomInvitations(BackEnd& backEnd) {
    auto& rooms = backEnd.Know<Rooms>();
    auto& people = backEnd.Know<People>();
    ChangeRoom<RoomModel::ResultUpdateRoom>(backEnd, "POST api/room/Custom/Invite",
                                            [&](Room& room, const Request& request) {
                                                constexpr double TimeToCome = 2;
                                                const Person* const person = people.Find(Number(request, "target"));
                                                // Inviting somebody who sits here already counts as
                                                // done and puts no second guest on the way.
                                                if (person && room.FindSeat(person->id)) return Done;
                                                if (!person || !CanCome(backEnd, *person))
                                                    return int(PlayerNotAvailable);
                                                // He only sets out now. Continue gives him a seat
                                                // once the two seconds are over, if the room is
                                                // still open then.
                                                rooms.guests.push_back({person->id, room.id, Now() + TimeToCome});
                                                return Done;
                                            });
    backEnd.Answer("GET api/room/Custom/Invite", [&](const Request&) {
        RoomModel::ResultInviteRoom invitation;
        const Room* const room = rooms.Find(rooms.invitation.roomId);
        // The invitation isn't used up by reading, so each request gets the same one until it is
        // answered. With none, or when its room has been closed, the message is empty.
        if (!room || rooms.invitation.id == 0) return invitation;
        invitation.set_invite_id(rooms.invitation.id);
        invitation.set_room_id(room->id);
        invitation.set_room_name(room->name);
        invitation.set_game_mode(int(room->mode));
        invitation.set_userid(rooms.invitation.userId);
        Introduce(*people.Find(rooms.invitation.userId), invitation);
        return invitation;
    });
    backEnd.Answer("POST api/room/Custom/Invite/{}", [&](const Request& request) {
        // Any answer uses the invitation up, whether he accepts or declines.
        const auto answered = std::exchange(rooms.invitation, {});
        const bool isAccepted = Number(request, "response") == int(Services::InviteRoomResponse::Accept);
        // Declining is done with that. Accepting an invitation with another number changes no room
        // and isn't reported as a failure.
        if (!isAccepted || answered.id != Id(request)) return Code<RoomModel::ResultUpdateRoom>(Done);
        Room* const room = rooms.Find(answered.roomId);
        // Hands in the room's own password, since whoever is invited needn't know it. If the room
        // is gone, Enter takes the null and refuses.
        return Code<RoomModel::ResultUpdateRoom>(Enter(rooms, room, room ? room->password : ""));
    });
}
PEERS_SERVE(ServeRoomInvitations);

}  // namespace
}  // namespace Peers

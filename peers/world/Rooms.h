// `Rooms`: where ten players come together for a match: custom rooms, those of matches that were found, and those of
// other people.
//
//     auto& rooms = backEnd.Know<Rooms>();
//     Room& room = rooms.Open({.name = "Friends only", .master = People::MyId});
//     rooms.Sit(room, People::MyId);
//     rooms.Invite(person);                                   // the player, into that one's room
#pragma once

#include <array>
#include <list>
#include <optional>
#include <string>
#include <vector>

#include "engine/net/NetAddress.h"
#include "game/ids/GameModeId.h"
#include "services/clients/ids/RoomStatus.h"

namespace Peers {

class BackEnd;

struct Seat {
    bool IsFree() const { return userId == 0 && !isBot; }

    /// Sits there and has chosen nothing yet.
    int userId = 0;
    bool isBot = false;
    int hero = 0, skin = 0, mantra = 1, runePage = 1, mount = 0;
    bool isLocked = false;
    /// In percent.
    int loading = 0;
};

struct Room {
    int id = 0;
    std::string name, password;
    /// 0 for a match that was found.
    int master = 0, matchId = 0;
    Game::ServerGameMode mode = Game::ServerGameMode::CLASSIC_CUSTOM;
    Services::RoomStatus status = Services::RoomStatus::Join;
    std::array<Seat, 10> seats{};
    /// None before the battle.
    std::optional<Engine::NetAddress> server;
    /// When the next one comes into somebody else's room, or when that one starts it: in seconds of the clock.
    double nextStep = 0;

    Seat* FindSeat(int userId);
    int CountTaken() const;
};

class Rooms {
public:
    explicit Rooms(BackEnd& backEnd);

    Room& Open(Room room);
    /// None when there is no such room any more.
    Room* Find(int id);
    /// The room in which somebody is; none after the match.
    Room* FindRoomOf(int userId);
    /// Takes the first free place of that team, or of any for 0. False when there is none.
    static bool Sit(Room& room, int userId, int team = 0, bool isBot = false);
    void Leave(int userId);
    std::list<Room>& GetAll() { return rooms; }

    struct Invitation {
        int id = 0, userId = 0;
        int roomId = 0;
    };
    /// Lets somebody with a room of his own invite the player into it.
    void Invite(int userId);
    /// None is pending while its id is 0.
    Invitation invitation;

    /// A player who was invited, and when he will come.
    struct Guest {
        int userId, roomId;
        double comesAt;
    };
    std::vector<Guest> guests;
    /// Seats the players who were invited. Others' rooms fill while the player waits there, and then they begin.
    void Continue();

    /// Results are known by the numbers of their rooms: none comes twice.
    void Keep(auto& keep) {
        keep("latestId", latestId);
        if (!keep.IsReading()) return;
        for (Room& room : rooms) room.id = ++latestId;
    }

private:
    void Fill(Room& room);

    BackEnd& backEnd;
    std::list<Room> rooms;
    int latestId = 1000, latestInvitation = 0;
};

}  // namespace Peers

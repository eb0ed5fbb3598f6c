// `Whereabouts`: where the player is: in a party, in a room or its match, or in neither; and who invites him. The back
// end tells nothing by itself, so this asks it every second, for as long as somebody follows, and tells all who do.
//
//     Engine::Subscriptions following;                                          // a field; Clear() lets go
//     Whereabouts::Follow(&following, [this](const Whereabouts& now) { ... });  // at once if known, then each second
//     const Whereabouts now = co_await Whereabouts::Ask();                      // for who needs it just now
//     if (now.IsFree()) ...
//
// A question that fails changes nothing: the last answer stands. What was asked before the player left or entered is
// dropped. The operations of Party.h, Rooms.h and Invitations.h see to that.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "client/session/Found.h"
#include "services/schemas/LobbyServiceModel.fwd.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Engine {
class Owner;
}

namespace Client::SessionData {

/// An invitation into a party, or without a mode into a custom room.
struct Invitation {
    int id = 0, avatar = 0, userId = 0;
    std::string username;
    std::optional<int> gameMode;

    bool operator==(const Invitation&) const = default;
};

struct Whereabouts {
    using Party = trivanta::services::lobby::model::LobbyDetailResult;
    using Room = trivanta::services::room::model::RoomData;

    /// The ids of party and room. Negative: he is in none; 0: nobody knows.
    int party = 0, room = 0;
    Found<Party> partyDetail;
    Found<Room> roomData;

    /// False also when nobody knows.
    bool IsFree() const { return party < 0 && room < 0; }
    /// The party's members may lack him just after he was removed, and just before he is in.
    bool IsAmongMembers() const;

    using Told = std::function<void(const Whereabouts& now)>;
    using Invited = std::function<void(const Invitation& invitation)>;
    static void Follow(const Engine::Owner* follower, Told told);
    /// Calls `invited` every second for as long as an invitation waits and the player is in no party and no room.
    static void FollowInvitations(const Engine::Owner* follower, Invited invited);

    /// Where the player is now, by answers that are a second old at most.
    static Task<Whereabouts> Ask();
    /// Where the player was when handlers were told last.
    static const Whereabouts& Known();

    // ---- What the player has done himself ----
    static void LeaveParty();
    /// Forgets the room with that id. The player may be in another one by now.
    static void LeaveRoom(int id);
    /// Asks the back end again, after the player has changed or entered something, or has answered an invitation.
    static void AskAnew();
};

}  // namespace Client::SessionData

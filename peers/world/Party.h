// `Party`: the players who look for a match together, from its making to the room of the match that was found.
//
//     auto& party = backEnd.Know<Party>();
//     party.Invite(person);                             // that one asks the player into his party
//     party.timeToFind = 0;
#pragma once

#include <algorithm>
#include <map>
#include <vector>

#include "client/ids/LobbyStatus.h"

namespace Peers {

class BackEnd;
class People;

class Party {
public:
    using State = Client::LobbyStatus;

    explicit Party(BackEnd& backEnd);

    /// Lets the others join and accept, and finds the match.
    void Continue();

    /// Lets somebody invite the player into his party of that mode.
    void Invite(int userId, int inMode = 1);

    /// How long a search takes, in seconds, how long everybody has to accept, and how long those wait who didn't.
    double timeToFind = 6, timeToAccept = 30, penalty = 300;

    // ---- How it stands; the id is -1 while the player is in none ----
    int id = -1, mode = 1, leader = 0;
    /// Users, in the order of their places.
    std::vector<int> members;
    State state = State::InParty;
    /// Since when it has been in that state.
    double since = 0;
    int matchId = 0;

    /// When each of the ten accepts the match; the first five are the player's team.
    struct Accepting {
        int userId;
        double at;
    };
    std::vector<Accepting> accepting;
    /// The players who have to wait before they look for a match again, and until when, in UTC ticks.
    std::map<int, std::int64_t> penalties;
    /// Invited players, who come one by one.
    std::vector<Accepting> guests;

    struct Invitation {
        int id = 0, userId = 0, mode = 1;
    };
    Invitation invitation;

    // ---- What the player does ----
    void Create(int newMode, int newLeader);
    /// Brings in that many strangers at once, who may play its mode together.
    void Gather(std::size_t strangers);
    void Leave();
    int Queue();
    int Cancel();
    int Accept();
    int AcceptInvitation(int invitationId);
    /// Asks somebody to join, who comes a little later.
    int AskToJoin(int userId);
    int Remove(std::size_t place);

    /// Matches are known by their numbers: none comes twice.
    void Keep(auto& keep) { keep("latestMatch", latestMatch)("penalties", penalties); }

private:
    void SetState(State newState);
    bool Has(int userId) const { return std::ranges::count(members, userId) > 0; }
    /// Only neighbours by rank play ranked matches together.
    bool AreRanksNear(const std::vector<int>& players) const;
    void FindMatch();
    void EnterRoom();
    /// From a match. Who left it early comes alone: the others are still in it.
    void Return();

    BackEnd& backEnd;
    People& people;
    int latestId = 100, latestMatch = 9000, latestInvitation = 0;
    double canceledAt = -10;
};

}  // namespace Peers

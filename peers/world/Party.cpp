/*
 * Leads the player's party through its states: gathering, searching, confirming, the match and
 * back again, or a penalty when he doesn't confirm in time. Requests change it through methods
 * that return Done or a refusal, and Continue does what time brings about. Both measure waiting
 * from the moment at which the state began, on the clock of Now, which may lie in the past while
 * the others catch up. Requests registered with Change first let the others act, so they meet the
 * state as it is at present.
 */
#include "peers/world/Party.h"

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "peers/world/Answers.h"
#include "peers/world/Draft.h"
#include "peers/world/Keeper.h"
#include "peers/world/Matches.h"
#include "peers/world/Others.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Peers {

namespace LobbyModel = trivanta::services::lobby::model;
using Engine::Clock;
using Services::PlayerStatus;
using Request = BackEnd::Request;

namespace {

// Guests on their way count too. Two full parties make the ten players of a match.
constexpr std::size_t MostMembers = 5;
constexpr int Classic = 1, Ranked = 2;
// Later than any moment, so a player with this time counts as not having accepted.
constexpr double Never = std::numeric_limits<double>::infinity();

// These numbers go to the client as the answer's code, in the place of Done.
enum PartyRefusal : std::uint16_t {
    InvalidState = 102,
    IsFull = 103,
    HasPenalty = 104,
    InvalidInvitation = 110,
    NotAvailable = 115,
    EmptyPlace = 116,
    NotLeader = 117,
    CannotKickSelf = 118,
    NoMatch = 121,
    CanceledTooSoon = 132,
    QueuedTooSoon = 133,
    RanksFarApart = 150,
};

}  // namespace

Party::Party(BackEnd& backEnd) : backEnd(backEnd), people(backEnd.Know<People>()) {}

// Restarts the waiting time as well, so the state should be changed through here and not by
// assignment.
void Party::SetState(State newState) {
    state = newState;
    since = Now();
}

// Leaves the former party first, so that its members are let go. Just the player himself is held
// here; whoever passes another leader must hold him, as AcceptInvitation does.
void Party::Create(int newMode, int newLeader) {
    Leave();
    id = ++latestId;
    mode = newMode;
    leader = newLeader;
    members = {newLeader};
    people.Hold(People::MyId, PlayerStatus::Lobby);
    // A penalty outlasts the party in which it was earned, so a new party may have to begin with
    // it.
    SetState(penalties.empty() ? State::InParty : State::Penalty);
}

// Adds up to this many strangers. In ranked mode each is tried and taken out again if the ranks
// would lie too far apart, so the party stays smaller when too few fit.
void Party::Gather(std::size_t strangers) {
    constexpr int Everybody = 100;
    const std::size_t size = members.size() + strangers;
    for (const Person* person : people.PickStrangers(Everybody, 1)) {
        if (members.size() == size) return;
        members.push_back(person->id);
        if (mode == Ranked && !AreRanksNear(members)) members.pop_back();
    }
}

// Lets the members go before the list is cleared. The id of -1 marks that there is no party, which
// stops Continue and Queue whatever the state says. Penalties and an open invitation remain.
void Party::Leave() {
    for (const int member : members) people.LetGo(member);
    id = -1;
    members.clear();
    guests.clear();
}

// There is one invitation at a time, and a new one replaces the last.
void Party::Invite(int userId, int inMode) { invitation = {++latestInvitation, userId, inMode}; }

int Party::AcceptInvitation(int invitationId) {
    // Taken out before it is checked, so an answer with the wrong id uses it up too.
    const Invitation accepted = std::exchange(invitation, {});
    // Without the second test a request with id 0 would match the empty invitation.
    if (accepted.id != invitationId || accepted.id == 0) return InvalidInvitation;
    // The one who invited leads the party and has the first place; the player comes second.
    Create(accepted.mode, accepted.userId);
    people.Hold(accepted.userId, PlayerStatus::Lobby);
    members.push_back(People::MyId);
    return Done;
}

// Doesn't add the person at once: he becomes a guest, and Continue lets him in two seconds later.
// Asking again for somebody who is there or on his way gives Done and changes nothing.
int Party::AskToJoin(int userId) {
    constexpr double TimeToCome = 2;
    // Guests are counted with the members, so four members and one guest leave no place to
    // promise.
    std::vector<int> all = members;
    std::ranges::transform(guests, std::back_inserter(all), &Accepting::userId);
    if (std::ranges::count(all, userId) > 0) return Done;
    const Person* const person = people.Find(userId);
    if (!person || !CanCome(backEnd, *person)) return NotAvailable;
    if (all.size() >= MostMembers) return IsFull;
    all.push_back(userId);
    if (mode == Ranked && !AreRanksNear(all)) return RanksFarApart;
    guests.push_back({userId, Now() + TimeToCome});
    return Done;
}

// The highest and the lowest may differ by one: ranks 3 and 4 can play together, but 3, 4 and 5
// can't. The list must not be empty, and People must know everybody in it.
bool Party::AreRanksNear(const std::vector<int>& players) const {
    const auto rankOf = [this](int player) { return people.Find(player)->standing.rank; };
    // These are players, not ranks, so their ranks are looked up again below.
    const auto [lowest, highest] = std::ranges::minmax(players, {}, rankOf);
    return rankOf(highest) - rankOf(lowest) <= 1;
}

// The place must exist; ChangeMember tests that before it calls.
int Party::Remove(std::size_t place) {
    if (members.at(place) == People::MyId) return CannotKickSelf;
    people.LetGo(members.at(place));
    members.erase(members.begin() + std::ptrdiff_t(place));
    return Done;
}

// ---- The search ----

int Party::Queue() {
    // The order of the tests decides which refusal is told when several apply. A penalty of any
    // member stops the whole party, and after a cancellation it must wait a second.
    constexpr double Patience = 1;
    if (id < 1) return InvalidState;
    if (leader != People::MyId) return NotLeader;
    for (const int member : members) {
        if (penalties.contains(member)) return HasPenalty;
    }
    if (state != State::InParty) return InvalidState;
    if (mode == Ranked && !AreRanksNear(members)) return RanksFarApart;
    if (Now() < canceledAt + Patience) return QueuedTooSoon;
    SetState(State::Searching);
    return Done;
}

int Party::Cancel() {
    constexpr double Patience = 1;
    if (state != State::Searching) return InvalidState;
    // A search must have run for a second before it can be canceled. The moment noted below is
    // what Queue waits for in turn.
    if (Now() < since + Patience) return CanceledTooSoon;
    canceledAt = Now();
    SetState(State::InParty);
    return Done;
}

void Party::FindMatch() {
    matchId = ++latestMatch;
    accepting.clear();
    std::vector<int> players = members;
    constexpr int Players = 10, Everybody = 100;
    // Far more than needed, since some may be in the party or sit in a room.
    auto strangers = people.PickStrangers(Everybody, matchId * Players);  // others each time
    auto& rooms = backEnd.Know<Rooms>();
    // Moves those who sit in no room to the front, so the others are taken just when the free ones
    // run out.
    std::ranges::stable_partition(strangers, [&](const Person* each) { return !rooms.FindRoomOf(each->id); });
    for (const Person* stranger : strangers) {
        // The party stands first in the list, which puts it together into the first team.
        if (players.size() < Players && !Has(stranger->id)) players.push_back(stranger->id);
    }
    for (std::size_t i = 0; i < players.size(); ++i) {
        // From 1 to 7.3 seconds. The first three take 1, 5.9 and 3.8, and since 7 and 10 have no
        // common divisor, no two of the ten take equally long.
        const double thinking = 1 + double(i * 7 % 10) * 0.7;
        // The player's own time stays open until Accept sets it.
        accepting.push_back({players.at(i), players.at(i) == People::MyId ? Never : Now() + thinking});
    }
    SetState(State::Confirming);
}

int Party::Accept() {
    if (state != State::Confirming) return NoMatch;
    // He is always found: FindMatch takes in all members, and Remove refuses to take him out. The
    // room opens at the next Continue at which all have accepted.
    std::ranges::find(accepting, People::MyId, &Accepting::userId)->at = Now();
    return Done;
}

void Party::EnterRoom() {
    using Game::ServerGameMode;
    // Players of higher ranks choose in turns.
    constexpr int RankWithBans = 3;
    // His own rank decides for the whole room, and just in ranked mode.
    const bool hasBans = people.GetMe().standing.rank >= RankWithBans;
    const ServerGameMode ranked = hasBans ? ServerGameMode::RANK_DRAFTING : ServerGameMode::RANK_BLIND_PICK;
    backEnd.Know<Rooms>().Leave(People::MyId);  // he may have sat down somewhere else meanwhile
    Room& room = backEnd.Know<Rooms>().Open(
        {.matchId = matchId, .mode = mode == Classic ? ServerGameMode::CLASSIC_CUSTOM : ranked});
    // Seats are taken in the order of the list, so the party sits down first.
    for (const Accepting& player : accepting) Rooms::Sit(room, player.userId);
    backEnd.Know<Draft>().Begin(room);
    SetState(State::InMatch);
}

void Party::Continue() {
    // Penalties end by the real clock, not by the moment that the others have come to.
    std::erase_if(penalties, [](const auto& each) { return Clock::UtcTicks() >= each.second; });
    if (id < 1) return;
    // Lets in the guests whose time has come. Returning true takes a guest off the list, also when
    // he finds the party searching, full or already with him in it; he is then dropped without a
    // word.
    std::erase_if(guests, [this](const Accepting& guest) {
        if (guest.at > Now()) return false;
        const bool isOpen = state == State::InParty || state == State::Penalty;
        if (!isOpen || members.size() >= MostMembers || Has(guest.userId)) return true;
        members.push_back(guest.userId);
        people.Hold(guest.userId, PlayerStatus::Lobby);
        return true;
    });
    const double passed = Now() - since;
    switch (state) {
        case State::InParty: {
            constexpr double OthersPatience = 8;
            // The others wait for the player: he fetches his rewards when he has read how the last match ended.
            if (!backEnd.Know<Matches>().rewards.empty()) since = Now();
            // Reads the start again instead of using the time computed above, because the line
            // before may have moved it.
            if (leader != People::MyId && Now() >= since + OthersPatience) SetState(State::Searching);
            break;
        }
        case State::Searching:
            if (passed >= timeToFind) FindMatch();
            break;
        case State::Confirming:
            // Tested before the time limit, so an acceptance at the last moment still counts.
            if (std::ranges::all_of(accepting, [](const Accepting& each) { return each.at <= Now(); })) {
                EnterRoom();
            } else if (passed >= timeToAccept) {
                // The penalty runs from the missed moment, not from when this is noticed. If it
                // were 60 seconds and the time had run out 20 seconds ago, 40 would be left. A
                // negative rest gives an end in the past, and the next Continue removes it.
                const double left = Now() + penalty - Clock::Real();
                penalties[People::MyId] = Clock::UtcTicks() + Engine::TimeSpan::FromSeconds(left).Ticks();
                SetState(State::Penalty);
            }
            break;
        case State::InMatch:
            // Having no seat in any room any more is the sign that the match is over for him.
            if (!backEnd.Know<Rooms>().FindRoomOf(People::MyId)) Return();
            break;
        case State::Penalty:
            if (penalties.empty()) SetState(State::InParty);
            break;
        default:
            break;
    }
}

// Brings the party back together after a match. Members who still have a seat in it while it runs
// are let go and leave the party; if the room is gone or finished, all stay.
void Party::Return() {
    auto& rooms = backEnd.Know<Rooms>().GetAll();
    const auto match = std::ranges::find(rooms, matchId, &Room::matchId);
    const bool isRunning = match != rooms.end() && match->status != Services::RoomStatus::Finish;
    std::erase_if(members, [&](int member) {
        const bool playsOn = isRunning && match->FindSeat(member);
        if (playsOn) people.LetGo(member);
        return playsOn;
    });
    // The leader may be one of those who play on, and a party can't search without one.
    if (!Has(leader)) leader = People::MyId;
    SetState(State::InParty);
}

// ---- Answers ----

namespace {

// Without a party the answer stays empty.
LobbyModel::LobbyDetailResult DescribeParty(const Party& party, People& people) {
    LobbyModel::LobbyDetailResult detail;
    if (party.id < 1) return detail;
    detail.set_lobby_leader(party.leader);
    detail.set_game_mode(party.mode);
    detail.set_lobby_state(int(party.state));
    // The party keeps the number of its last match, so it is told just while players have to
    // accept.
    detail.set_match_id(party.state == Party::State::Confirming ? party.matchId : 0);
    if (party.state == Party::State::Searching) detail.set_search_time(int(Now() - party.since));
    for (std::size_t place = 0; place < party.members.size(); ++place) {
        LobbyModel::LobbyMember& member = *detail.add_lobby_members();
        // The place in the list is the slot that the client sends back to remove a member or make
        // him leader.
        member.set_slot_index(int(place));
        Introduce(*people.Find(party.members.at(place)), member);
    }
    return detail;
}

LobbyModel::MatchAcceptResult DescribeAccepting(const Party& party, People& people) {
    LobbyModel::MatchAcceptResult result;
    result.set_match_id(party.matchId);
    // In thousandths of a second, while the party counts in seconds.
    result.set_time_left(int((party.since + party.timeToAccept - Now()) * 1000));
    for (std::size_t i = 0; i < party.accepting.size(); ++i) {
        LobbyModel::MatchAcceptData& player = *result.add_accept_data();
        Introduce(*people.Find(party.accepting.at(i).userId), player);
        player.set_accept(party.accepting.at(i).at <= Now());
        // The first five of the ten are one team, the party among them.
        player.set_team(i < 5 ? 1 : 2);
    }
    return result;
}

/// Removes a member, or makes him the leader: only the leader may do that.
int ChangeMember(Party& party, std::size_t place, bool isKick) {
    if (party.leader != People::MyId) return NotLeader;
    // A negative slot has become a huge number by its conversion, so this test catches it as well.
    if (place >= party.members.size()) return EmptyPlace;
    if (isKick) return party.Remove(place);
    party.leader = party.members.at(place);
    party.since = Now();  // he takes his time, as any leader
    return Done;
}

/// Answers with the code that `apply` returns.
void Change(BackEnd& backEnd, const char* operation, auto apply) {
    // The function is copied into the answer, because it is called long after Change has returned.
    backEnd.Answer(operation, [&backEnd, apply](const Request& request) {
        LetOthersAct(backEnd);
        return Code<LobbyModel::UpdateLobbyResult>(int(apply(request)));
    });
}

void ServeParty(BackEnd& backEnd) {
    auto& party = backEnd.Know<Party>();
    auto& people = backEnd.Know<People>();
    for (const char* version : {"POST api/lobby/Create", "POST api/lobby/v2/Create"}) {
        backEnd.Answer(version, [&](const Request& request) {
            LobbyModel::CreateLobbyResult result;
            party.Create(Number(request, "mode"), People::MyId);
            result.set_lobby_id(party.id);
            result.set_response_code(Done);
            return result;
        });
    }
    backEnd.Answer("GET api/lobby", [&](const Request&) {
        LetOthersAct(backEnd);
        LobbyModel::CurrentLobbyResult current;
        // The id is -1 when he is in no party.
        current.set_lobby_id(party.id);
        return current;
    });
    // The id in the path isn't looked at, as there is just one party to describe.
    backEnd.Answer("GET api/lobby/{}", [&](const Request&) {
        LetOthersAct(backEnd);
        return DescribeParty(party, people);
    });
    for (const char* version : {"POST api/lobby/Leave", "POST api/lobby/v2/Leave", "POST api/lobby/v3/Leave"}) {
        Change(backEnd, version, [&](const Request&) {
            party.Leave();
            return Done;
        });
    }
    Change(backEnd, "PUT api/lobby/v2/{}",
           [&](const Request& request) { return ChangeMember(party, std::size_t(Number(request, "slot")), true); });
    Change(backEnd, "PUT api/lobby/{}/Leader",
           [&](const Request& request) { return ChangeMember(party, std::size_t(Number(request, "slot")), false); });
}
PEERS_SERVE(ServeParty);
PEERS_KEEP("party", Party);

void ServeMatchmaking(BackEnd& backEnd) {
    auto& party = backEnd.Know<Party>();
    auto& people = backEnd.Know<People>();
    Change(backEnd, "POST api/lobby/Match/Queue", [&](const Request&) { return party.Queue(); });
    // Both requests do the same, since the party knows its mode since it was created.
    Change(backEnd, "POST api/lobby/Match/Queue/Ranked", [&](const Request&) { return party.Queue(); });
    Change(backEnd, "POST api/lobby/Match/Cancel", [&](const Request&) { return party.Cancel(); });
    Change(backEnd, "POST api/lobby/Match/Accept", [&](const Request&) { return party.Accept(); });
    for (const char* kind : {"GET api/lobby/Match/Accept", "GET api/lobby/Match/Ranked/Accept"}) {
        backEnd.Answer(kind, [&](const Request&) { return DescribeAccepting(party, people); });
    }
    backEnd.Answer("GET api/lobby/v2/{}/Penalty", [&](const Request&) {
        LobbyModel::PenaltyResultV2 result;
        // Ends are in ticks of the real clock, and Continue takes out those that have passed.
        for (const auto& [userId, until] : party.penalties) {
            LobbyModel::PenaltyUser& user = *result.add_penalty_user();
            user.set_user_id(userId);
            user.set_end_time(until);
        }
        return result;
    });
}
PEERS_SERVE(ServeMatchmaking);

void ServePartyInvitations(BackEnd& backEnd) {
    auto& party = backEnd.Know<Party>();
    auto& people = backEnd.Know<People>();
    Change(backEnd, "POST api/lobby/v2/Invite",
           [&](const Request& request) { return party.AskToJoin(Number(request, "target")); });
    backEnd.Answer("GET api/lobby/Invitation", [&](const Request&) {
        LobbyModel::LobbyInvitationResult invitation;
        if (party.invitation.id == 0) return invitation;
        invitation.set_invitation_id(party.invitation.id);
        // The party doesn't exist before he accepts, so the invitation's id stands in for it.
        invitation.set_lobby_id(party.invitation.id);
        invitation.set_game_mode(party.invitation.mode);
        Introduce(*people.Find(party.invitation.userId), invitation);
        return invitation;
    });
    Change(backEnd, "POST api/lobby/v3/Accept",
           [&](const Request& request) { return party.AcceptInvitation(Number(request, "invite")); });
    Change(backEnd, "POST api/lobby/Decline", [&](const Request&) {
        party.invitation = {};
        return Done;
    });
}
PEERS_SERVE(ServePartyInvitations);

}  // namespace
}  // namespace Peers

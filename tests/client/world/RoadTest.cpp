// The way from a party into a battle and back, as the loopback back end has it: what the screens on that way rely on.
#include "engine/core/Log.h"
#include "game/Faction.h"
#include "game/protocol/BattleResult.pb.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/Party.h"
#include "services/clients/AccountService.h"
#include "services/clients/LobbyService.h"
#include "services/clients/RoomService.h"
#include "services/clients/SocialService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "tests/client/world/WorldFixture.h"

namespace Peers {
namespace {

using namespace Services;
using Client::LobbyStatus;
using Game::ServerGameMode;

// The tests act as the client does, through the services, and reach into the back end only to
// prepare a state or to look behind an answer. Between requests, app.Run lets time pass so that
// the others can accept, choose and answer. Most tests begin with FindMatch, which leaves partyId
// set and the player in a room; the match itself is ended by hand on its server.
struct RoadTest : WorldTest {
    // Reads the party that partyId names, so a test that doesn't go through FindMatch has to set
    // it first.
    LobbyStatus GetPartyState() { return LobbyStatus(Ask(lobby.Detail(partyId)).lobby_state()); }
    // 0 means that he is in no room.
    int GetRoomId() { return Ask(rooms.GetCurrentRoomStatus()).room_data().room_info().room_id(); }

    /// Until all ten have accepted.
    int FindMatch(int mode) {
        // Creates the party, queues it, waits until a match is found, accepts and waits for the
        // others. The state is checked at each stop, so a failure shows where the way broke off.
        // Mode 1 leads to the plain choice of heroes, mode 2 to the draft in turns.
        partyId = Ask(lobby.Create2(mode)).lobby_id();
        EXPECT_EQ(Ask(lobby.QueueMatch(partyId)).response_code(), Done);
        app.Run(7);
        EXPECT_EQ(GetPartyState(), LobbyStatus::Confirming);
        const int matchId = Ask(lobby.Detail(partyId)).match_id();
        EXPECT_EQ(Ask(lobby.GetAllAccept(matchId)).accept_data_size(), 10);
        EXPECT_EQ(Ask(lobby.AcceptMatch()).response_code(), Done);
        app.Run(9);
        EXPECT_EQ(GetPartyState(), LobbyStatus::InMatch);
        return GetRoomId();
    }

    LobbyService& lobby = LobbyService::Instance();
    RoomService& rooms = RoomService::Instance();
    // The party created last. It outlives the match, which is how the tests see the party return
    // from it.
    int partyId = 0;
};

// Walks the whole way once: choice of heroes, server, result, reward and history.
TEST_F(RoadTest, LeadsFromThePartyToTheRewards) {
    constexpr int mage = 6;  // the others of his team leave mages to him
    // Without this his choice would be refused with 605, just as hero 25 is below.
    backEnd.Know<Purse>().Give({ItemType::Ksatriya, mage, 1});
    const int room = FindMatch(1);
    EXPECT_EQ(Ask(rooms.SelectKsatriya(room, 25)).response_code(), 605) << "not his";
    EXPECT_EQ(Ask(rooms.SelectKsatriya(room, mage)).response_code(), Done);
    EXPECT_EQ(Ask(rooms.Locking(room)).response_code(), Done);
    EXPECT_GT(Ask(rooms.LobbyStatus_v2(room)).time_left(), 0);
    app.Run(32);  // the others are ready, too, and nobody waits for long
    const auto status = Ask(rooms.LobbyStatus_v2(room));
    EXPECT_EQ(status.slots_size(), 10);
    EXPECT_EQ(status.slots(0).ksatriya_id(), mage);

    auto& matches = backEnd.Know<Matches>();
    BattleServer& server = *matches.FindServer(room);
    EXPECT_EQ(server.GetAddress(),
              (Engine::NetAddress{status.server_info().ip(), std::uint16_t(status.server_info().port())}));
    EXPECT_EQ(server.match->GetHeroes()[0]->GetUserId(), People::MyId);
    // While the match is still going on, the answer carries a message instead of a result; after
    // the end the message is empty.
    EXPECT_NE(Ask(rooms.GetMatchResult(room)).message(), "");

    server.match->End(Game::Faction::TeamA);
    const auto result = Ask(rooms.GetMatchResult(room));
    EXPECT_EQ(result.message(), "");
    EXPECT_EQ(result.players_size(), 10);
    // Once the result is in, the room is left behind and the same party stands ready again.
    EXPECT_EQ(GetRoomId(), 0);
    EXPECT_EQ(GetPartyState(), LobbyStatus::InParty);

    const auto getBalance = [&] { return backEnd.Know<Purse>().GetBalance(CurrencyType::ORI); };
    const int before = getBalance();
    // Asking pays out. The second request gets the same two rewards, but the balance must not
    // move; after a further 31 there is nothing left to fetch.
    EXPECT_EQ(Ask(rooms.GetBattleReward()).rewards_size(), 2);
    const int after = getBalance();
    EXPECT_GT(after, before);
    EXPECT_EQ(Ask(rooms.GetBattleReward()).rewards_size(), 2) << "the first answer may be lost";
    EXPECT_EQ(getBalance(), after) << "paid once";
    app.Run(31);
    EXPECT_EQ(Ask(rooms.GetBattleReward()).rewards_size(), 0);
    EXPECT_EQ(Ask(AccountService::Instance().MatchHistory(1, 10, 0)).matchhistory_size(), 1);
}

TEST_F(RoadTest, DraftsWithBansGoInTurns) {
    // His rank is set before the party is made; the draft that follows begins with bans.
    backEnd.Know<Me>().profile.standing.rank = 4;
    const int room = FindMatch(2);
    const auto getTurns = [&] { return Ask(rooms.DraftingMode(room)); };
    EXPECT_EQ(getTurns().current_phase_index(), 1);
    // Hero 25 isn't his, which doesn't matter for a ban. When he tries to pick the same hero two
    // phases later, he gets 605.
    EXPECT_EQ(Ask(rooms.SelectKsatriya_v2(room, 25)).response_code(), Done) << "anybody can be banned";
    Ask(rooms.Locking_v2(room));
    EXPECT_EQ(getTurns().draft(0).ksatriya_id(), 25);
    // Locking has passed the turn on, so even a hero he could otherwise take is refused.
    EXPECT_EQ(Ask(rooms.SelectKsatriya_v2(room, 7)).response_code(), 215) << "another one's turn";
    while (getTurns().current_phase_index() < 3) app.Run(1);
    EXPECT_EQ(Ask(rooms.SelectKsatriya_v2(room, 25)).response_code(), 605);
    Ask(rooms.SelectKsatriya_v2(room, 7));
    Ask(rooms.Locking_v2(room));
    while (getTurns().current_phase_index() != 0) app.Run(1);
    // A phase index of 0 means that the draft is over, but the server is there only after a last
    // countdown.
    app.Run(31);

    std::set<int> heroes;
    const auto status = Ask(rooms.LobbyStatus_v2(room));
    for (const auto& slot : status.slots()) heroes.insert(slot.ksatriya_id());
    // Ten different heroes for ten places: no hero was taken twice. 0 would be a place without a
    // choice, and 25 is banned.
    EXPECT_EQ(heroes.size(), 10);
    EXPECT_FALSE(heroes.contains(0) || heroes.contains(25));
    EXPECT_NE(status.server_info().port(), 0);

    backEnd.Know<Matches>().FindServer(room)->match->End(Game::Faction::TeamB);
    Ask(rooms.GetMatchResult(room));
    EXPECT_GT(Ask(AccountService::Instance().GetRankChangelog(room)).changelogs_size(), 0);
}

// Saves the back end in mid-match and loads it again. The match can't be resumed, so it has to be
// settled as a defeat, with all that belongs to it: the count, the karma, the result, a letter and
// no reward.
TEST_F(RoadTest, WhoClosesTheProgramInAMatchHasLostIt) {
    FindMatch(1);
    app.Run(70);
    BattleServer* const server = backEnd.Know<Matches>().FindServer(GetRoomId());
    ASSERT_TRUE(server);
    // Changed on the running server, then given time before saving, so that the saved state
    // includes it. The settled result has to show these 2 deaths and not an empty score.
    server->match->GetHeroes()[0]->deaths = 2;
    app.Run(31);
    ASSERT_TRUE(Keeper::Read(backEnd, Keeper::Write(backEnd)));  // as with the next start
    // The defeat is settled by the running back end after loading, not by the loading itself.
    app.RunFrames(2);
    const Person& me = backEnd.Know<People>().GetMe();
    EXPECT_EQ(std::pair(me.matches, me.wins), std::pair(1, 0));
    EXPECT_LT(me.karma, 100);
    EXPECT_EQ(backEnd.Know<Matches>().GetResults().front()->players(0).death(), 2) << "as it stood then";
    EXPECT_EQ(Ask(rooms.GetBattleReward()).rewards_size(), 0);
    EXPECT_EQ(backEnd.Know<Letters>().GetAll().front().subject, "You lost your match");
}

TEST_F(RoadTest, WhoLeavesAMatchHasLostItAndComesBackAlone) {
    FindMatch(2);
    auto& party = backEnd.Know<Party>();
    // One of the ten who accepted is put into the party directly, so that there is somebody in the
    // match who stays behind when the player goes.
    const int friendId = party.accepting.at(1).userId;
    party.members.push_back(friendId);
    app.Run(70);
    BattleServer& server = *backEnd.Know<Matches>().FindServer(GetRoomId());
    const auto isPlaying = [&] {
        return Ask(SocialService::Instance().PlayerStatus(friendId)).status() == int(Services::PlayerStatus::InGame);
    };
    // Raised by hand in place of a player who really disconnects.
    server.PlayerLeft.Raise(People::MyId);
    const Person& me = backEnd.Know<People>().GetMe();
    EXPECT_EQ(me.karma, 95) << "at once";
    EXPECT_EQ(GetPartyState(), LobbyStatus::InParty);
    // He comes back alone: the friend is no longer in the party and is still shown as playing
    // until the match ends.
    EXPECT_THAT(party.members, testing::ElementsAre(People::MyId));
    EXPECT_TRUE(isPlaying());

    server.match->End(Game::Faction::TeamA);
    app.Run(1);
    EXPECT_FALSE(isPlaying());
    // The 5 karma went when he left and must not go a second time at the end. The match counts as
    // played and not won, whoever wins it.
    EXPECT_EQ(std::tuple(me.matches, me.wins, me.karma), std::tuple(1, 0, 95)) << "though his team has won";
    EXPECT_EQ(Ask(rooms.GetBattleReward()).rewards_size(), 0);
    EXPECT_EQ(backEnd.Know<Missions>().beginner.front().progress, 0);
}

// Invites people of ranks 3, 1, 2 and 1 into a ranked party. The first is too far from him and
// gets 150, the others are accepted as guests.
TEST_F(RoadTest, RankedPartiesAreOfNeighboursByRank) {
    auto& party = backEnd.Know<Party>();
    party.Create(2, People::MyId);
    const auto people = backEnd.Know<People>().PickStrangers(4);
    std::vector<int> codes;
    for (const int rank : {3, 1, 2, 1}) {
        // The number of codes so far serves as the index: one is added in each round, so the ranks
        // go to the people in order.
        Person& person = *people.at(codes.size());
        person.status = PlayerStatus::Online;
        person.standing.rank = rank;
        codes.push_back(Ask(lobby.Invite2(person.id)).response_code());
    }
    EXPECT_EQ(codes, (std::vector{150, 1, 1, 1}));
    EXPECT_EQ(Ask(lobby.Invite2(people.back()->id)).response_code(), Done) << "he is on his way";
    // Inviting the last one again is answered with Done but doesn't add him twice.
    EXPECT_EQ(party.guests.size(), 3u);
}

// Requests that cross on the line or make no sense must get their code and leave the back end
// usable; the test goes on with the same one after each refusal.
TEST_F(RoadTest, RequestsThatComeTooLateOrAreOddAreRefused) {
    partyId = Ask(lobby.Create2(2)).lobby_id();
    Ask(lobby.Leave3());
    EXPECT_EQ(Ask(lobby.QueueRanked(partyId)).response_code(), 102) << "on a slow line the search comes last";
    EXPECT_EQ(Ask(rooms.CreateRoom3R("Ours", "", 9, 0)).response_code(), 403) << "there is no such mode";
    const int room = Ask(rooms.CreateRoom3R("Ours", "", int(ServerGameMode::TOURNAMENT_DRAFTING), 0)).room_id();
    // Place 0 is his own, since he created the room.
    EXPECT_EQ(Ask(rooms.KickPlayer(0)).response_code(), 302) << "its master would be gone";
    Ask(rooms.StartBattle());
    EXPECT_EQ(Ask(rooms.SelectKsatriya(room, 99)).response_code(), 605) << "nobody has this hero";
    // He joins a party meanwhile, which finds a match.
    FindMatch(1);
    // The match takes him out of the room he had opened himself, though that one was already
    // starting.
    EXPECT_NE(GetRoomId(), room);
}

TEST_F(RoadTest, WhoDoesNotAcceptHasToWait) {
    partyId = Ask(lobby.Create2(1)).lobby_id();
    Ask(lobby.QueueMatch(partyId));
    EXPECT_EQ(Ask(lobby.CancelMatch(partyId)).response_code(), 132) << "too soon";
    app.Run(7);
    EXPECT_EQ(GetPartyState(), LobbyStatus::Confirming);
    // He lets the time for accepting run out. Then the party shows the penalty, and he is named as
    // the one who caused it.
    app.Run(31);
    EXPECT_EQ(GetPartyState(), LobbyStatus::Penalty);
    EXPECT_EQ(Ask(lobby.PenaltyUser2(partyId)).penalty_user(0).user_id(), People::MyId);
    const std::string kept = Keeper::Write(backEnd);
    // Cleared between saving and loading, so that the penalty found afterwards can only come from
    // what was saved.
    backEnd.Know<Party>().penalties.clear();
    ASSERT_TRUE(Keeper::Read(backEnd, kept));  // as with the next start
    partyId = Ask(lobby.Create2(1)).lobby_id();
    EXPECT_EQ(GetPartyState(), LobbyStatus::Penalty);
    // The penalty also covers the new party, and it is over once these 301 have passed.
    app.Run(301);
    EXPECT_EQ(GetPartyState(), LobbyStatus::InParty);
}

// He joins somebody else's party while rewards of his last match are still unclaimed. The party
// doesn't search as long as they wait, however long that is, and begins soon after he has fetched
// them.
TEST_F(RoadTest, WhoReadsHowHisMatchEndedIsWaitedFor) {
    auto& party = backEnd.Know<Party>();
    party.Invite(backEnd.Know<People>().PickStrangers(1).front()->id);
    ASSERT_EQ(party.AcceptInvitation(party.invitation.id), Done);
    partyId = party.id;
    backEnd.Know<Matches>().rewards = {Coins(5)};
    app.Run(60);
    EXPECT_EQ(GetPartyState(), LobbyStatus::InParty);
    Ask(rooms.GetBattleReward());
    app.Run(9);
    EXPECT_EQ(GetPartyState(), LobbyStatus::Searching);
}

TEST_F(RoadTest, OthersFillTheirRoomsAndStartThem) {
    // A reference to the room itself, so that its status can be read at the end without asking
    // again.
    const Room& room = backEnd.Know<Rooms>().GetAll().front();
    EXPECT_EQ(Ask(rooms.JoinRoom(room.id, "")).response_code(), Done);
    const auto countTaken = [&] {
        return Ask(rooms.GetCurrentRoomStatus()).room_data().room_info().participant_count();
    };
    // Its master and he himself.
    EXPECT_EQ(countTaken(), 2);
    app.Run(8);
    EXPECT_GT(countTaken(), 3);
    app.Run(30);
    // The number isn't needed, only the request: the room is asked for once more before its status
    // is read.
    countTaken();
    EXPECT_EQ(room.status, RoomStatus::BattlePreparation);
}

TEST_F(RoadTest, GuestsTakeTheLastPlacesOfARoomWithBans) {
    const int room = Ask(rooms.CreateRoom3R("Ours", "", int(ServerGameMode::TOURNAMENT_DRAFTING), 0)).room_id();
    for (Person* guest : backEnd.Know<People>().PickStrangers(3, 50)) {
        // They have to be online to take the invitation.
        guest->status = PlayerStatus::Online;
        Ask(rooms.InviteCustom(guest->id));
    }
    app.Run(3);
    std::vector<int> taken;
    for (const auto status = Ask(rooms.GetRoomStatus(room)); const auto& slot : status.room_data().slot_info()) {
        if (slot.user_id() != 0) taken.push_back(slot.slot_index());
    }
    // He has place 0 and the guests get 1, 4 and 9. With five places for each team, 4 and 9 are
    // the last of either one.
    EXPECT_EQ(taken, (std::vector{0, 1, 4, 9}));
}

TEST_F(RoadTest, CustomRoomsFillWithGuestsAndComputers) {
    const int room = Ask(rooms.CreateRoom3R("Ours", "", int(ServerGameMode::CLASSIC_CUSTOM), 0)).room_id();
    const auto countTaken = [&] { return Ask(rooms.GetRoomStatus(room)).room_data().room_info().participant_count(); };
    auto& people = backEnd.Know<People>();
    Person& guest = *people.PickStrangers(1, 50).front();
    guest.status = PlayerStatus::Online;
    EXPECT_EQ(Ask(rooms.InviteCustom(guest.id)).response_code(), Done);
    EXPECT_EQ(Ask(rooms.AddBot(2)).response_code(), Done);
    // He and the computer. The guest has only been invited and is counted after the wait, as the
    // third.
    EXPECT_EQ(countTaken(), 2);
    app.Run(3);
    EXPECT_EQ(countTaken(), 3);
    // A taken place is refused, a free one such as 9 is given.
    EXPECT_EQ(Ask(rooms.ChangeSlot(5)).response_code(), 212) << "somebody was faster";
    EXPECT_EQ(Ask(rooms.ChangeSlot(9)).response_code(), Done);
    // Frees a place again, so the count goes from 3 back to 2. The battle starts all the same: a
    // room of this mode needn't be full.
    EXPECT_EQ(Ask(rooms.KickPlayer(1)).response_code(), Done);
    EXPECT_EQ(countTaken(), 2);
    EXPECT_EQ(Ask(rooms.StartBattle()).response_code(), Done);
    app.Run(61);
    EXPECT_NE(Ask(rooms.LobbyStatus_v2(room)).server_info().port(), 0);
}

}  // namespace
}  // namespace Peers

// Parties, rooms, drafts and matches: which answers are good, and which reads ask anew after a change.
#include "client/session/Matches.h"

#include <gmock/gmock.h>

#include "client/ids/LobbyStatus.h"
#include "client/session/Drafting.h"
#include "client/session/Invitations.h"
#include "client/session/Leaderboards.h"
#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "client/session/Whereabouts.h"
#include "engine/core/Clock.h"
#include "game/protocol/BattleResult.pb.h"
#include "services/schemas/LeaderboardServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

// The player is in party 5. `After` runs both reads around a change, so a request for the party or
// its detail shows up only if the change made that read stale.
struct PartyTest : SessionTest {
    PartyTest() {
        LobbyModel::CurrentLobbyResult current;
        current.set_lobby_id(5);
        backEnd.Answer("GET api/lobby", current);
        reads = {Asks([] { return GetCurrentParty(false); }), Asks([] { return GetPartyDetail(5); })};
    }
};

TEST_F(SessionTest, AllWhoAskWhereThePlayerIsHearIt) {
    // An id of -1 stands for no party. The second question is put before the first is answered,
    // and both have to get their answer.
    LobbyModel::CurrentLobbyResult none;
    none.set_lobby_id(-1);
    backEnd.Answer("GET api/lobby", none);
    const auto first = Whereabouts::Ask(), second = Whereabouts::Ask();
    EXPECT_TRUE(Await(first).IsFree());
    EXPECT_TRUE(Await(second).IsFree());
}

TEST_F(PartyTest, ChangesAreReadAnew) {
    const std::string both = ", GET api/lobby, GET api/lobby/5", detail = ", GET api/lobby/5";
    // Codes are judged per call: 104, 116, 117, 132 and 102 show no error here, just like 1. They
    // differ in what is read anew, from the party and its detail, or the detail alone, to nothing.
    const struct {
        Task<Found<LobbyModel::UpdateLobbyResult>> (*change)();
        const char* request;
        int code;
        std::string anew;
    } cases[] = {
        {LeaveLobby, "POST api/lobby/v3/Leave", 1, both},
        {QueueClassic, "POST api/lobby/Match/Queue party=5", 1, both},
        {QueueRank, "POST api/lobby/Match/Queue/Ranked party=5", 104, ""},
        {[] { return KickLobby(2); }, "PUT api/lobby/v2/5 slot=2", 116, both},
        {[] { return ChangeRoomMaster(2); }, "PUT api/lobby/5/Leader slot=2", 117, both},
        {CancelMatch, "POST api/lobby/Match/Cancel party=5", 1, detail},
        {CancelMatch, "POST api/lobby/Match/Cancel party=5", 132, ""},
        {CancelMatch, "POST api/lobby/Match/Cancel party=5", 102, ""},
        {[] { return AcceptLobbyInvitation(3); }, "POST api/lobby/v3/Accept invite=3", 1, both},
    };
    for (const auto& [change, request, code, anew] : cases) {
        app.Run(3);
        LobbyModel::UpdateLobbyResult reply;
        reply.set_response_code(code);
        const std::string line(request);
        // Cuts the parameters off, since the answer is set for the path alone. In `PUT
        // api/lobby/v2/5 slot=2` the last space comes after `api`, so the text is cut there. In
        // `POST api/lobby/v3/Leave` the last space is the one before `api`, and the whole line is
        // kept.
        backEnd.Answer(line.substr(0, line.rfind(' ') < line.find("api") ? line.npos : line.rfind(' ')), reply);
        EXPECT_EQ(After(change), request + anew) << code;
        EXPECT_EQ(TakeErrors(), "");
    }
}

TEST_F(PartyTest, NewPartyIsKnownAtOnce) {
    LobbyModel::CreateLobbyResult created;
    created.set_lobby_id(9);
    created.set_response_code(1);
    backEnd.Answer("POST api/lobby/v2/Create", created);
    EXPECT_EQ(Await(CreateClassicParty()), 9);
    TakeRequests();
    // The id from the answer is used without a request. With `true` the back end is asked, and it
    // still answers 5.
    EXPECT_EQ(Await(GetCurrentParty(false)), 9);
    EXPECT_EQ(TakeRequests(), "");
    EXPECT_EQ(Await(GetCurrentParty(true)), 5);

    // A refusal gives the id 0 and shows the message of the back end.
    created.set_response_code(100);
    created.set_message("Too many parties");
    backEnd.Answer("POST api/lobby/v2/Create", created);
    EXPECT_EQ(Await(CreateClassicParty()), 0);
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("Too many parties"));

    // When the answer is lost, the current party is looked up, and its id 5 is returned as that of
    // the new one.
    backEnd.Fail("POST api/lobby/v2/Create", {.isDropped = true});
    EXPECT_EQ(Await(CreateClassicParty()), 5) << "it was made, though nobody answered";
    EXPECT_EQ(TakeErrors(), "");
}

TEST_F(PartyTest, WhatHappenedWithoutAnAnswerIsNoFailure) {
    // The join loses its answer, so the current room decides. It is room 3, which proves the join
    // of 3 and disproves that of 4.
    backEnd.Fail("POST api/room/JoinRoom", {.isDropped = true});
    RoomModel::GetRoomStatusResult room;
    room.mutable_room_data()->mutable_room_info()->set_room_id(3);
    backEnd.Answer("GET api/room/CurrentRoom", room);
    EXPECT_TRUE(Await(JoinRoom(3, "")));
    EXPECT_EQ(TakeErrors(), "");
    EXPECT_FALSE(Await(JoinRoom(4, "")));
    EXPECT_NE(TakeErrors(), "");

    for (const char* change : {"Match/Queue", "Match/Cancel", "v3/Leave"}) {
        backEnd.Fail(std::string("POST api/lobby/") + change, {.isDropped = true});
    }
    LobbyModel::LobbyDetailResult party;
    // All three changes have lost their answers, and the state of the party tells what happened.
    // While it is Searching, queueing has worked and cancelling hasn't; InParty means the reverse.
    // An error is shown just for the one that hasn't worked.
    for (const auto state : {LobbyStatus::Searching, LobbyStatus::InParty}) {
        party.set_lobby_state(int(state));
        backEnd.Answer("GET api/lobby/5", party);
        const bool isQueued = state == LobbyStatus::Searching;
        EXPECT_EQ(bool(Await(QueueClassic())), isQueued);
        EXPECT_EQ(TakeErrors().empty(), isQueued);
        EXPECT_EQ(bool(Await(CancelMatch())), !isQueued);
        EXPECT_EQ(TakeErrors().empty(), !isQueued);
    }
    // Leaving is judged by the current party: as long as it is 5, he hasn't left. An answer
    // without an id shows that he has.
    EXPECT_FALSE(Await(LeaveLobby()));
    backEnd.Answer("GET api/lobby", LobbyModel::CurrentLobbyResult());
    EXPECT_TRUE(Await(LeaveLobby()));
}

TEST_F(PartyTest, WithoutAnIdHeIsInNone) {
    // The reply bears no id at all, which has to come out as -1, the same as being in no party.
    backEnd.Answer("GET api/lobby", LobbyModel::CurrentLobbyResult());
    EXPECT_EQ(Await(GetCurrentParty(true)), -1);
    EXPECT_TRUE(Await(HasNoParty()));
}

TEST_F(PartyTest, CancelIsKnownWhileItRuns) {
    // The task is empty before the first cancel, and it stays set after the end, so being set
    // doesn't mean that a cancel is running. Ask `IsRunning` for that.
    EXPECT_FALSE(CancelMatchingTask);
    const auto cancel = CancelMatch();
    EXPECT_TRUE(CancelMatchingTask.IsRunning());
    Await(cancel);
    EXPECT_TRUE(CancelMatchingTask.IsDone());
}

struct MatchesTest : SessionTest {};

TEST_F(MatchesTest, DraftsBearWhatTheScreenExplains) {
    RoomModel::LockingResult reply;
    // Code 303 on a lock reaches the caller as an answer, without an error shown, so that the
    // screen can explain it. Code 304 on a mantra is a refusal: the caller gets nothing and the
    // player reads an error.
    reply.set_response_code(303);
    reply.set_message("Error code: 303");
    backEnd.Answer("PUT api/room/KsatriyaLock", reply);
    EXPECT_EQ(Told(Lock(1)).response_code(), 303);
    EXPECT_EQ(TakeErrors(), "");
    RoomModel::SelectMantraResult refusal;
    refusal.set_response_code(304);
    backEnd.Answer("PUT api/room/SelectMantra", refusal);
    EXPECT_FALSE(Await(Select(1, Game::MantraId(4))));
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(MatchesTest, LeavingARoomIsNoFailure) {
    // A poll that the screen cancels reports a failure to its caller but doesn't count towards
    // `networkUnstableCount`. A dropped connection reports the same and does count.
    Engine::CancelSource screen;
    const auto poll = GetRoomData(3, screen.GetToken());
    screen.Cancel();
    EXPECT_TRUE(Await(poll).hasFailed);
    EXPECT_EQ(networkUnstableCount, 0);
    backEnd.Fail("GET api/room/3", {.isDropped = true});
    EXPECT_TRUE(Await(GetRoomData(3, {})).hasFailed);
    EXPECT_EQ(networkUnstableCount, 1);
}

TEST_F(MatchesTest, BoardIsThatOfThePlayersCountry) {
    LeaderboardModel::LeaderboardRankResult board;
    // Asked for country 0, the back end names the player's own country, 62, and the board is then
    // asked for again with it. Where 62 is given from the start, the answer fits and one request
    // is enough.
    board.mutable_player()->set_country(62);
    backEnd.Answer("GET api/leaderboard/Rank/Country/{}", board);
    Await(GetSeasonRank(0));
    EXPECT_EQ(TakeRequests(), "GET api/leaderboard/Rank/Country/0, GET api/leaderboard/Rank/Country/62");
    Await(GetSeasonRank(62));
    EXPECT_EQ(TakeRequests(), "GET api/leaderboard/Rank/Country/62");
}

TEST_F(MatchesTest, RatingWaitsForItsTimeAndForTheBattlesEnd) {
    EXPECT_TRUE(Await(CheckShowRatePopup()));
    // The reminder is a minute ahead, so 61 seconds of simulated time pass it.
    RemindToRate(Engine::DateTime::UtcNow() + Engine::TimeSpan::FromMinutes(1));
    EXPECT_FALSE(Await(CheckShowRatePopup()));
    app.Run(61);
    EXPECT_TRUE(Await(CheckShowRatePopup()));
    RoomModel::GetRoomStatusResult room;
    // The time for rating has come, yet a current room with status 2 still holds the popup back.
    room.mutable_room_data()->mutable_room_info()->set_room_status(2);
    backEnd.Answer("GET api/room/CurrentRoom", room);
    EXPECT_FALSE(Await(CheckShowRatePopup()));
}

}  // namespace
}  // namespace Client::SessionData

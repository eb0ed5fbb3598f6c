/*
 * Asks the back end about party, room and invitations, and tells those who follow. One `Watch`,
 * made on first use, serves everybody: its poll begins the questions, answers about party and room
 * go into `now`, and handlers are told from there. Each question carries a request number, so an
 * answer that was dropped during a wait is thrown away. The poll stops at a turn without handlers,
 * and `now` is cleared before it starts again.
 */
#include "client/session/Whereabouts.h"

#include <algorithm>

#include "client/ids/LobbyStatus.h"
#include "client/session/Invitations.h"
#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "client/session/SessionData.h"
#include "engine/core/App.h"
#include "engine/core/RequestNumber.h"
#include "foundation/PollLoop.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Client::SessionData {

namespace {

constexpr double Pause = 1;  // seconds

/// One question to the back end: one at a time, unless its answer isn't wanted any more.
struct Question {
    bool IsBusy() const { return asking.IsRunning(); }
    // After this the question can be asked at once, and an answer still on its way is no longer
    // the latest. `-Pause` lets `Begin` through even when the clock shows 0, as 0 isn't less than
    // -1 + 0.9.
    void Drop() {
        answers.Drop();
        asking = {};
        asked = -Pause;
    }

    Engine::RequestNumber answers;
    Task<> asking;
    double asked = -Pause;
};

class Watch final : public Engine::Owner {
public:
    ~Watch() override { EndTasks(); }

    void Start() {
        if (poll.IsRunning()) return;
        // `now` may have grown old while the poll stood still, and new followers mustn't be told
        // that.
        Clear();
        poll.Start(Pause, [this] { return Run(); });
    }
    Task<Whereabouts> Ask() {
        if (!poll.IsRunning() && !party.IsBusy() && !room.IsBusy()) Clear();  // else others wait for these answers
        Begin(party, &Watch::AskParty);
        Begin(room, &Watch::AskRoom);
        // Copies, because `Drop` may replace the members during the waits. If the last answer is
        // recent, `Begin` has asked nothing new.
        const Task<> askingParty = party.asking, askingRoom = room.asking;
        co_await askingParty;
        co_await askingRoom;
        co_return now;
    }
    void AskAnew() {
        // What was asked before the change must not come in after it. `now` stays as it is until
        // new answers arrive.
        Drop();
        if (!poll.IsRunning()) return;
        Begin(party, &Watch::AskParty);
        Begin(room, &Watch::AskRoom);
    }
    void SetParty(int id, Found<Whereabouts::Party> detail) {
        now.party = id;
        now.partyDetail = std::move(detail);
        const auto state = now.partyDetail ? LobbyStatus(now.partyDetail->lobby_state()) : LobbyStatus{};
        // A match that is found has to be accepted in time.
        poll.SetUrgent(state == LobbyStatus::Searching || state == LobbyStatus::Confirming);
        Tell();
    }
    void SetRoom(int id, Found<Whereabouts::Room> data) {
        now.room = id;
        now.roomData = std::move(data);
        Tell();
    }

    /// Forgets everything: nobody has asked for a while, or another player has signed in.
    void Clear() {
        now = {};
        Drop();
    }

    Whereabouts now;
    Engine::Event<const Whereabouts&> told;
    Engine::Event<const Invitation&> invited;
    Question party, room, invitation;

private:
    void Drop() {
        for (Question* question : {&party, &room, &invitation}) question->Drop();
    }
    Task<> Run() {
        if (told.HasHandlers() || invited.HasHandlers()) {
            Begin(party, &Watch::AskParty);
            Begin(room, &Watch::AskRoom);
            if (invited.HasHandlers() && now.party <= 0 && now.room <= 0) Begin(invitation, &Watch::AskInvitation);
        } else {
            poll.Stop();
        }
        return Task<>::Of();
    }
    /// Asks, unless the same question is running or was asked just now.
    void Begin(Question& question, Task<> (Watch::*ask)()) {
        // Asked at 10.0, a question is held back at 10.5 and goes out again at 10.9. So `Ask` can
        // share the answers of the poll.
        constexpr double Recent = 0.9 * Pause;  // the poll's own pause is a little longer
        const double time = Engine::Clock::Real();
        if (question.IsBusy() || time < question.asked + Recent) return;
        question.asked = time;
        question.asking = (this->*ask)();
    }
    void Tell() {
        const Whereabouts heard = now;  // a handler may change it
        told.Raise(heard);
    }

    Task<> AskParty() {
        const auto answer = party.answers.Next();
        const int id = co_await GetCurrentParty(false);
        // 0 means that nobody knows, and the last answer stands. A negative id is an answer: he is
        // in no party.
        if (id == 0 || !answer.IsLatest()) co_return;
        if (id < 0) co_return SetParty(-1, {});
        lobbyDetail.Invalidate();
        auto detail = co_await GetPartyDetail(id);
        // Checked again after the second wait, since the player may have left the party during it.
        if (!detail || !answer.IsLatest()) co_return;
        StayInLobby();
        SetParty(id, std::move(detail));
    }
    Task<> AskRoom() {
        const auto request = room.answers.Next();
        PolledRoom answer = co_await PollCurrentRoom(true);
        if (answer.hasFailed || !request.IsLatest()) co_return;
        // A missing room ends as -1 below, since 0 in `now` stands for unknown.
        const int id = answer.room ? answer.room->room_info().room_id() : 0;
        if (id > 0) {
            StayInRoom();
            SetRoom(id, std::move(answer.room));
        } else {
            SetRoom(-1, {});
        }
    }
    Task<> AskInvitation() {
        const auto answer = invitation.answers.Next();
        const auto toParty = co_await CheckLobbyInvitation();
        if (!answer.IsLatest()) co_return;
        // An invitation into a party goes first; rooms are asked about only when there is none.
        if (toParty && toParty->invitation_id() > 0) {
            const Invitation found{toParty->invitation_id(), toParty->avatar_icon(), toParty->user_id(),
                                   toParty->username(), toParty->game_mode()};
            co_return invited.Raise(found);
        }
        const auto toRoom = co_await CheckRoomInvitation();
        if (!toRoom || toRoom->invite_id() < 1 || !answer.IsLatest()) co_return;
        const Invitation found{toRoom->invite_id(), toRoom->avatar_icon(), toRoom->userid(), toRoom->username(), {}};
        invited.Raise(found);
    }

    Foundation::PollLoop poll;
};

std::unique_ptr<Watch> watch;
Watch& GetWatch() {
    if (!watch) watch = std::make_unique<Watch>();
    return *watch;
}

void EndWatch() { watch.reset(); }
ENGINE_PHASE(Engine::Phase::Teardown, EndWatch);
const PlayersOwn whereaboutsMemory([] {
    // Looks at `watch` itself, since `GetWatch` would make one just to clear it. The handlers
    // stay.
    if (watch) watch->Clear();
});

}  // namespace

bool Whereabouts::IsAmongMembers() const {
    return partyDetail &&
           std::ranges::any_of(partyDetail->lobby_members(), With(&LobbyModel::LobbyMember::user_id, int(UserId())));
}

void Whereabouts::Follow(const Engine::Owner* follower, Told told) {
    Watch& watch = GetWatch();
    // Added before the start, since a poll that finds no handlers stops.
    watch.told.Add(follower, told);
    watch.Start();
    const Whereabouts now = watch.now;
    if (now.party != 0 || now.room != 0) told(now);
}
void Whereabouts::FollowInvitations(const Engine::Owner* follower, Invited invited) {
    GetWatch().invited.Add(follower, std::move(invited));
    GetWatch().Start();
}

Task<Whereabouts> Whereabouts::Ask() { return GetWatch().Ask(); }

// Refers to the living state, which changes with the next answer, so copy it before a wait.
const Whereabouts& Whereabouts::Known() { return GetWatch().now; }

void Whereabouts::LeaveParty() {
    // Dropped first, so that an answer from before he left can't put him back into the party.
    GetWatch().party.Drop();
    GetWatch().SetParty(-1, {});
}
void Whereabouts::LeaveRoom(int id) {
    if (GetWatch().now.room != id) return;
    GetWatch().room.Drop();
    GetWatch().SetRoom(-1, {});
}
void Whereabouts::AskAnew() { GetWatch().AskAnew(); }

}  // namespace Client::SessionData

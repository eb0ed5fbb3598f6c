/*
 * Sends the room requests and turns their replies into `Found` values. The current room is read
 * through one cell, which `PollCurrentRoom` fills and `GetCurrentRoomData` shares; lists and
 * single rooms are asked for directly. Making, joining and leaving a room each bring a check that
 * reads the current room anew, to tell from there whether a change without an answer has happened.
 * The last leave is kept in `leavingRoom`, so that screens can ask about it after the call.
 */
#include "client/session/Rooms.h"

#include "client/session/SessionData.h"
#include "client/session/Whereabouts.h"
#include "services/clients/RoomService.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Client::SessionData {

using RoomModel::RoomData;

bool TestServer = false;

namespace {

Task<Found<RoomModel::LeaveRoomResult>> leavingRoom;

const PlayersOwn roomsMemory([] {
    TestServer = false;
    leavingRoom = {};
});

// A failure is kept as no room with `hasFailed` set, so that `FindLeftRoom` doesn't take a lost
// answer for an empty room.
Cell<PolledRoom> cachedCurrentRoom(1, {.failure = {{}, true}, .isPolled = true});

/// None when the answer has no room.
Found<RoomData> RoomOf(const RoomModel::GetRoomStatusResult& reply) {
    return reply.has_room_data() ? Found<RoomData>(reply.room_data()) : Found<RoomData>();
}

}  // namespace

// ---- Reading ----

Task<Found<RoomModel::ListRoomResult>> GetRooms(int page, int count) {
    return Ask(RoomService::Instance().GetRoomList(page, count), {.isPolled = true});
}
Task<Found<RoomData>> GetRoomData(int roomId) {
    const auto reply = co_await Ask(RoomService::Instance().GetRoomStatus(roomId));
    co_return reply ? RoomOf(*reply) : Found<RoomData>();
}
// A canceled poll comes back as failed too. The token is looked at first, so a canceled one never
// gets to `Succeeded`.
Task<PolledRoom> GetRoomData(int roomId, Engine::CancelToken cancellationToken) {
    const auto reply = co_await InTime(RoomService::Instance().GetRoomStatus(roomId, cancellationToken));
    // A player who has left the room needn't read of a lost connection.
    if (cancellationToken.IsCanceled() || !co_await Succeeded(reply, {.isPolled = true}))
        co_return PolledRoom{{}, true};
    co_return PolledRoom{RoomOf(reply.message)};
}
Task<PolledRoom> PollCurrentRoom(bool forceUpdate) {
    if (forceUpdate) cachedCurrentRoom.Invalidate();
    return cachedCurrentRoom.Get(UserId(), &RoomService::GetCurrentRoomStatus,
                                 [](const auto& reply) { return PolledRoom{RoomOf(reply)}; });
}
Task<Found<RoomData>> GetCurrentRoomData(bool forceUpdate) {
    const auto answer = PollCurrentRoom(forceUpdate);
    co_return (co_await answer).room;
}

// ---- Changing ----

static Task<std::optional<RoomModel::CreateRoomResult>> FindMadeRoom() {
    // Forced, because the cached room may be from before the request.
    const auto room = co_await GetCurrentRoomData(true);
    auto made = GoodIf<RoomModel::CreateRoomResult>(room && room->room_info().room_id() > 0);
    // The id is all that is filled in from the room; the other fields of the result keep their
    // defaults.
    if (made) made->set_room_id(room->room_info().room_id());
    co_return made;
}
static Task<std::optional<RoomModel::JoinRoomResult>> FindJoinedRoom(int roomId) {
    const auto room = co_await GetCurrentRoomData(true);
    // Being in some room isn't enough: with 12 asked for and 7 found, the player hasn't joined.
    co_return GoodIf<RoomModel::JoinRoomResult>(room && room->room_info().room_id() == roomId);
}

Task<Found<RoomModel::CreateRoomResult>> CreateRoom(std::string roomName, std::string password, int gameMode,
                                                    int testServer) {
    return Ask(
        OrDone(InTime(RoomService::Instance().CreateRoom3R(roomName, password, gameMode, testServer)), &FindMadeRoom),
        Accepted, [testServer] { TestServer = testServer != 0; }, &Whereabouts::AskAnew);
}
Task<Found<RoomModel::JoinRoomResult>> JoinRoom(int roomId, std::string password) {
    return Ask(OrDone(InTime(RoomService::Instance().JoinRoom(roomId, password)), &FindJoinedRoom, roomId),
               {.codes = {1}, .silent = {WrongPassword}}, &Whereabouts::AskAnew);
}
Task<Found<RoomModel::StartBattleResult>> StartRoom() {
    return Ask(RoomService::Instance().StartBattle(), AcceptedInTime);
}
Task<Found<RoomModel::AddBotResult>> AddBot(int team) {
    return Ask(RoomService::Instance().AddBot(team), {.codes = UpTo(1), .isUrgent = true});
}
Task<Found<RoomModel::KickPlayerResult>> Kick(int slot) {
    // The cast wraps, so that 256 would kick slot 0: pass 0 to 9.
    return Ask(RoomService::Instance().KickPlayer(static_cast<std::uint8_t>(slot)), AcceptedInTime);
}
Task<Found<RoomModel::ChangeSlotResult>> ChangeSlot(int slot) {
    return Ask(RoomService::Instance().ChangeSlot(static_cast<std::uint8_t>(slot)),
               {.codes = {1}, .silent = {212}, .isUrgent = true});
}
static Task<std::optional<RoomModel::LeaveRoomResult>> FindLeftRoom() {
    const auto current = co_await PollCurrentRoom(true);
    const bool isInRoom = current.room && current.room->room_info().room_id() > 0;
    // A failed poll has no room either, so `hasFailed` has to be ruled out before the player
    // counts as gone.
    co_return GoodIf<RoomModel::LeaveRoomResult>(!current.hasFailed && !isInRoom);
}
Task<Found<RoomModel::LeaveRoomResult>> LeaveRoom() {
    // The room is captured when the leave is sent, since another may be known by the time the
    // lambda runs.
    return leavingRoom = Ask(OrDone(InTime(RoomService::Instance().LeaveRoom()), &FindLeftRoom), Accepted,
                             [room = Whereabouts::Known().room] { Whereabouts::LeaveRoom(room); });
}
bool IsLeavingRoom() { return leavingRoom && !(leavingRoom.HasValue() && leavingRoom.Get()); }
void StayInRoom() {
    // A leave that is still under way is kept.
    if (leavingRoom.IsDone()) leavingRoom = {};
}

}  // namespace Client::SessionData

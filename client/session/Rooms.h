// Custom rooms, and the room that the player is in. A room has ten slots: 0 to 4 for the left team, 5 to 9 for the
// right one.
#pragma once

#include <string>

#include "client/session/Found.h"
#include "engine/core/Cancel.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Client::SessionData {

namespace RoomModel = trivanta::services::room::model;

/// Whether the room that this client made last is on the test server. Its drafting offers heroes that are being tried.
extern bool TestServer;

// ---- Reading ----

/// Pages count from 1.
Task<Found<RoomModel::ListRoomResult>> GetRooms(int page, int count);
Task<Found<RoomModel::RoomData>> GetRoomData(int roomId);
struct PolledRoom {
    Found<RoomModel::RoomData> room;
    bool hasFailed = false;
};
/// For screens that ask again and again until the player leaves them.
Task<PolledRoom> GetRoomData(int roomId, Engine::CancelToken cancellationToken);
/// None when the player is in no room.
Task<Found<RoomModel::RoomData>> GetCurrentRoomData(bool forceUpdate);
/// Like `GetCurrentRoomData`, but tells "no room" from "no answer".
Task<PolledRoom> PollCurrentRoom(bool forceUpdate);

// ---- Changing ----

Task<Found<RoomModel::CreateRoomResult>> CreateRoom(std::string roomName, std::string password, int gameMode,
                                                    int testServer);
/// The refusal of which the screen tells the player.
inline constexpr int WrongPassword = 202;
Task<Found<RoomModel::JoinRoomResult>> JoinRoom(int roomId, std::string password);
Task<Found<RoomModel::StartBattleResult>> StartRoom();
/// Team 1 is the left one, 2 the right one.
Task<Found<RoomModel::AddBotResult>> AddBot(int team);
Task<Found<RoomModel::KickPlayerResult>> Kick(int slot);
/// The screen tells the player about one refusal: 212, somebody else was faster.
Task<Found<RoomModel::ChangeSlotResult>> ChangeSlot(int slot);
Task<Found<RoomModel::LeaveRoomResult>> LeaveRoom();
/// See `IsLeavingLobby` and `StayInLobby`.
bool IsLeavingRoom();
void StayInRoom();

}  // namespace Client::SessionData

// Rooms, from their making over drafting and loading to the result of the battle.
#pragma once

#include "game/protocol/BattleResult.fwd.h"
#include "services/clients/Service.h"
#include "services/clients/ids/RoomStatus.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Services {

namespace RoomModel = trivanta::services::room::model;

class RoomService : public ServiceOf<RoomService> {
public:
    static constexpr int RefreshCount = 10;

    /// The result of asking for a new room.
    struct NewRoom {
        /// The room, whose `message` tells what went wrong. None when the back end has no data for the room.
        std::shared_ptr<RoomModel::RoomData> room;
        int status = 0;
        /// The back end's code for the creation; -1 when it gives none. A refused room is loaded all the same.
        int responseCode = -1;
    };

    RoomService();
    ~RoomService() override;

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Custom rooms ----
    /// The rooms that `Refresh` found: the first page.
    const std::vector<RoomModel::RoomInfo>& Rooms() const { return rooms; }
    Engine::Task<> Refresh();
    auto GetRoomList(int page, int count) {
        return Get<RoomModel::ListRoomResult>({"api/room/{}/{}", page, count}, "{0}, RoomService.GetRoomList : {2}");
    }
    /// Makes a room and loads its data; `currentRoom` has them then.
    auto CreateRoom(const std::string& roomName, const std::string& password, int gameMode) {
        return CreateAndLoad("api/room", {{"roomname", roomName}, {"password", password}, {"game_mode", gameMode}});
    }
    auto CreateRoom2(const std::string& roomName, const std::string& password, int gameMode, bool testServer) {
        return CreateAndLoad(
            "api/room/v2",
            {{"roomname", roomName}, {"password", password}, {"game_mode", gameMode}, {"test_server", testServer}});
    }
    /// Makes a room and leaves the loading to the caller.
    auto CreateRoom2R(const std::string& roomName, const std::string& password, int gameMode, bool testServer) {
        return Post<RoomModel::CreateRoomResult>(
            "api/room/v2",
            {{"roomname", roomName}, {"password", password}, {"game_mode", gameMode}, {"test_server", testServer}},
            {"CreateRoom", LogNothing});
    }
    auto CreateRoom3R(const std::string& roomName, const std::string& password, int gameMode, int testServer) {
        return Post<RoomModel::CreateRoomResult>(
            "api/room/v3",
            {{"roomname", roomName}, {"password", password}, {"game_mode", gameMode}, {"test_server", testServer}},
            {"CreateRoom", LogNothing});
    }
    auto JoinRoom(int roomId, const std::string& password) {
        return Post<RoomModel::JoinRoomResult>("api/room/JoinRoom", {{"room_id", roomId}, {"password", password}});
    }
    /// Team 1 is the left one, 2 the right one.
    auto AddBot(int team) { return Post<RoomModel::AddBotResult>("api/room/v2/Bot", {{"team", team}}); }
    auto ChangeSlot(int slotIndex) {
        return Put<RoomModel::ChangeSlotResult>("api/room/v2/ChangeSlot", {{"slot_index", slotIndex}});
    }
    auto KickPlayer(std::uint8_t slotIndex) {
        return Put<RoomModel::KickPlayerResult>("api/room/v2/KickPlayer", {{"slot_index", slotIndex}});
    }
    auto LeaveRoom() { return Put<RoomModel::LeaveRoomResult>("api/room/v2/LeaveRoom"); }
    auto UpdateStatus(std::uint8_t status) {
        return Put<RoomModel::UpdateStatusResult>("api/room/UpdateStatus", {{"status", status}});
    }
    auto StartBattle() { return GetOnce<RoomModel::StartBattleResult>("api/room/StartBattle"); }

    // ---- What a room is at ----
    /// The room that was made last, none before that. Nothing else changes it.
    std::shared_ptr<RoomModel::RoomData> currentRoom;
    /// The room's data alone, as `NewRoom` has them.
    Engine::Task<Reply<std::shared_ptr<RoomModel::RoomData>>> GetRoomData(int roomId);
    auto GetRoomStatus(int roomId, const Engine::CancelToken& token = {}) {
        return Get<RoomModel::GetRoomStatusResult>({"api/room/{}", roomId}, "{0}, RoomService.GetRoomStatus : {2}",
                                                   token);
    }
    /// A room below 1 means that the player is in none.
    auto GetCurrentRoomStatus() {
        return Get<RoomModel::GetRoomStatusResult>("api/room/CurrentRoom",
                                                   "{0}, RoomService.GetCurrentRoomStatus : {2}");
    }
    auto Spectate(int targetId) {
        return GetOnce<RoomModel::SpectateResult>({"api/room/Spectate?target={}", targetId},
                                                  "{0}, RoomService.Spectate : {2}");
    }
    /// Makes the player's tutorial room and loads its data.
    auto Tutorial() { return CreateAndLoad("api/room/Tutorial", {}, "Tutorial"); }

    // ---- Invitations into a custom room ----
    auto InviteCustom(int userId) {
        return Post<RoomModel::ResultUpdateRoom>("api/room/Custom/Invite", {{"target", userId}});
    }
    /// An invitation below 1 means that there is none.
    auto GetInviteCustom() { return Get<RoomModel::ResultInviteRoom>("api/room/Custom/Invite"); }
    auto ResponseInviteCustom(int inviteId, InviteRoomResponse response) {
        return Post<RoomModel::ResultUpdateRoom>({"api/room/Custom/Invite/{}", inviteId}, {{"response", response}});
    }

    // ---- Drafting: the second versions are for matches with bans ----
    auto LobbyStatus(int roomId) { return Get<RoomModel::LobbyRefresh>({"api/room/RefreshLobby/{}", roomId}); }
    auto LobbyStatus_v2(int roomId) {
        return Get<RoomModel::LobbyRefresh>({"api/room/v2/RefreshLobby/{}", roomId}, "LobbyStatus");
    }
    auto DraftingMode(int roomId) { return Get<RoomModel::ResultDraftingMode>({"api/room/Drafting/{}", roomId}); }
    auto SelectKsatriya(int roomId, int ksatriyaId) {
        return Put<RoomModel::SelectKsatriyaResult>("api/room/SelectKsatriya",
                                                    {{"room_id", roomId}, {"ksatriya_id", ksatriyaId}});
    }
    auto SelectKsatriya_v2(int roomId, int ksatriyaId) {
        return Put<RoomModel::SelectKsatriyaResult>(
            "api/room/v2/SelectKsatriya", {{"room_id", roomId}, {"ksatriya_id", ksatriyaId}}, "SelectKsatriya");
    }
    auto SelectKsatriyaSkin(int roomId, int ksatriyaSkinId) {
        return Put<RoomModel::SelectKsatriyaSkinResult>("api/room/SelectKsatriyaSkin",
                                                        {{"room_id", roomId}, {"ksatriya_skin_id", ksatriyaSkinId}});
    }
    auto SelectVahanaSkin(int roomId, int vahanaSkinId) {
        return Put<RoomModel::ResultUpdateRoom>("api/room/SelectVahanaSkin",
                                                {{"room_id", roomId}, {"vahana", vahanaSkinId}});
    }
    auto SelectMantra(int roomId, int mantraId) {
        return Put<RoomModel::SelectMantraResult>("api/room/SelectMantra",
                                                  {{"room_id", roomId}, {"mantra_id", mantraId}});
    }
    /// Rune pages count from 1 here.
    auto SelectYantra(int roomId, int page) {
        return Put<RoomModel::SelectYantraResult>("api/room/SelectYantra",
                                                  {{"room_id", roomId}, {"yantra_page", page}});
    }
    auto Locking(int roomId) { return Put<RoomModel::LockingResult>("api/room/KsatriyaLock", {{"room_id", roomId}}); }
    auto Locking_v2(int roomId) {
        return Put<RoomModel::LockingResult>("api/room/v2/KsatriyaLock", {{"room_id", roomId}}, "Locking");
    }
    auto Unlocking(int roomId) {
        return Put<RoomModel::LockingResult>("api/room/KsatriyaUnlock", {{"room_id", roomId}});
    }

    // ---- Loading and results ----
    auto GetRoomLoadingStatus() { return Get<RoomModel::RoomLoadingStatus>("api/room/Loading"); }
    /// In percent.
    auto SendLoadingStatus(int loadStatus) {
        return Post<RoomModel::SendLoadResult>("api/room/Loading", {{"load_status", loadStatus}});
    }
    /// An answer with status 200 and no `message` means that the battle is over.
    auto GetMatchResult(int roomId) {
        return Get<trivanta::game::BattleResult>({"api/room/MatchResult/{}", roomId},
                                                 "{0}, RoomService.GetMatchResult : {2}");
    }
    auto GetFollowingStatus(int roomId) {
        return Get<RoomModel::ResultFollowingStatus>({"api/room/MatchResult/{}/Following", roomId});
    }
    /// The rewards of battles that the player hasn't taken yet.
    auto GetBattleReward() {
        return Post<RoomModel::ResultBattleReward>("api/room/Battle/Reward", {},
                                                   "{0}, RoomService.GetBattleReward : {2}");
    }

private:
    Engine::Task<NewRoom> CreateAndLoad(const char* path, const Form& form, const char* label = "CreateRoom");
    Engine::Task<NewRoom> Load(Engine::Task<Engine::HttpResponse> created, const char* label);

    std::vector<RoomModel::RoomInfo> rooms;
};

}  // namespace Services

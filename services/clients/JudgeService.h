// What referees do with the rooms of a tournament: make them, fill them, start the battle and follow the drafting.
// Unlike those of other services its answers come without a status, and a request that fails throws. Nothing uses this
// yet.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/JudgeServiceModel.fwd.h"

namespace Services {

namespace JudgeModel = trivanta::services::judge::model;

class JudgeService : public ServiceOf<JudgeService> {
public:
    JudgeService() : ServiceOf(ServiceConnections::Current().JudgeServiceUrl, "") {}

    /// The device's address, as the internet sees it. Empty until `GetIp` has found it.
    std::string ip;
    /// The room that the referee works on. Set it after making or choosing one.
    int roomId = 0;
    /// For the caller to keep.
    int roomStatus = 0;

    /// Finds the device's public address, once. All later requests tell it.
    Engine::Task<> GetIp();
    /// Signs the referee in, and finds the device's address.
    Engine::Task<JudgeModel::LoginResult> Login(std::string username, std::string password);

    // ---- Rooms ----
    auto CreateRoom(const std::string& description, int gameMode) {
        return Ask<JudgeModel::CreateRoomResult>(Engine::HttpVerb::Post, "api/judge/Room",
                                                 {{"description", description}, {"game_mode", gameMode}});
    }
    auto DeleteRoom(int room, bool force) {
        return Ask<JudgeModel::UpdateRoomResult>(Engine::HttpVerb::Post, {"api/judge/Room/{}/Delete/v2", room},
                                                 {{"force", force}});
    }
    Engine::Task<JudgeModel::RoomListResult> RoomList();

    // ---- The referee's room ----
    auto RoomDetail() {
        return Ask<JudgeModel::RoomDetailResult>(Engine::HttpVerb::Get, {"api/judge/Room/{}", roomId});
    }
    auto InvitePlayer(int team, const std::string& referral) {
        return Ask<JudgeModel::UpdateRoomResult>(Engine::HttpVerb::Post, {"api/judge/Room/{}/Invite", roomId},
                                                 {{"team", team}, {"referral", referral}});
    }
    auto RemovePlayer(int slot) {
        return Ask<JudgeModel::UpdateRoomResult>(Engine::HttpVerb::Post, {"api/judge/Room/{}/Remove", roomId},
                                                 {{"slot", slot}});
    }
    auto ChangeTeamName(int team, const std::string& name) {
        return Ask<JudgeModel::UpdateRoomResult>(Engine::HttpVerb::Post, {"api/judge/Room/{}/Team", roomId},
                                                 {{"team", team}, {"name", name}});
    }
    /// Only after the login: the device's address has to be known.
    Engine::Task<JudgeModel::UpdateRoomResult> StartGame();
    auto GetBattleDrafting() {
        return Ask<JudgeModel::BattleDraftingResult>(Engine::HttpVerb::Get, {"api/judge/Room/{}/Drafting", roomId});
    }
    auto GetDraftingPhase() {
        return Ask<JudgeModel::DraftingPhaseResult>(Engine::HttpVerb::Get, {"api/judge/Room/{}/Phase", roomId});
    }

private:
    template <class T>
    Engine::Task<T> Ask(Engine::HttpVerb verb, const Path& path, const Form& form = {}) {
        return Take<T>(Send(clientProto, verb, path, form));
    }
    /// Reads the answer, whatever its status.
    template <class T>
    [[gnu::used]] Engine::Task<T> Take(Engine::Task<Engine::HttpResponse> response);
};

}  // namespace Services

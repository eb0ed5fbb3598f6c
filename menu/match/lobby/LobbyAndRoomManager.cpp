#include "menu/match/lobby/LobbyAndRoomManager.h"

#include <algorithm>

#include "client/communication/VoiceCommunicator.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Cell.h"
#include "client/session/Drafting.h"
#include "client/session/Guild.h"
#include "client/session/GuildWar.h"
#include "client/session/Invitations.h"
#include "client/session/OtherProfiles.h"
#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/ids/GameModeId.h"
#include "menu/match/drafting/BanPickDraftingController.h"
#include "menu/match/drafting/BlindPickDraftingController.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "menu/match/lobby/InvitationPopup.h"
#include "services/clients/ids/RoomStatus.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Client::LobbyStatus;
using Client::VoiceCommunicator;
using Engine::Task;
using Foundation::MenuManager;
using Game::ServerGameMode;
using Services::RoomStatus;

ENGINE_COMPONENT(LobbyAndRoomManager);
ENGINE_SHEET(LobbyAndRoomManager, "@none");

namespace {

constexpr double RefreshRate = 1;  // seconds

void CloseMenus(std::initializer_list<const char*> paths) {
    for (const char* path : paths) MenuManager::Close(path);
}

void ForgetRoom() { LobbyAndRoomManager::ForgetRoom(); }
ENGINE_PHASE(Engine::Phase::Teardown, ForgetRoom);

}  // namespace

void LobbyAndRoomManager::Fields(Engine::FieldList& f) {
    f.Optional("isGetTeamInvitation", isGetTeamInvitation).Optional("draftingToken", draftingToken);
    f.Optional("customDraftingToken", customDraftingToken).Optional("classicDraftingToken", classicDraftingToken);
    f.Optional("rankedDraftingToken", rankedDraftingToken);
}

void LobbyAndRoomManager::OnStarted() {
    hasStarted = true;
    if (isSearching) StartPolls();
    Forget(FollowGuildWar());
}

void LobbyAndRoomManager::SetSearching(bool on) {
    if (std::exchange(isSearching, on) == on || !hasStarted) return;
    if (on) {
        StartPolls();
    } else {
        for (Foundation::PollLoop* poll : {&updateLobbyStatus, &updateRoomStatus, &checkInvitations}) poll->Stop();
    }
}

void LobbyAndRoomManager::StartPolls() {
    updateLobbyStatus.Start(RefreshRate, [this] { return UpdateLobbyStatus(); });
    updateRoomStatus.Start(RefreshRate, [this] { return UpdateRoomStatus(); });
    checkInvitations.Start(RefreshRate, [this] { return CheckInvitations(); });
}

void LobbyAndRoomManager::OpenDraft(int roomId) { BlindPickDraftingController::Draft(roomId); }

// ---- The party ----

Task<void> LobbyAndRoomManager::UpdateLobbyStatus() {
    const Engine::CancelToken token = updateLobbyStatus.GetToken();
    const int party = co_await GetCurrentParty(false);
    // Nobody searches any more, nobody knows, or nothing is new.
    if (token.IsCanceled() || party == 0 || party == currentLobbyId) co_return;
    currentLobbyId = party;
    if (party < 1) {
        VoiceCommunicator::Instance().Leave();
        co_return;
    }
    const auto detail = co_await GetPartyDetail(party);
    const auto isPlayer = [](const auto& member) { return member.user_id() == int(UserId()); };
    if (token.IsCanceled() || !detail || std::ranges::none_of(detail->lobby_members(), isPlayer)) {
        currentLobbyId = 0;  // it is looked at again
        co_return;
    }
    const auto state = LobbyStatus(detail->lobby_state());
    if (state != LobbyStatus::InParty && state != LobbyStatus::Penalty) co_return;
    CloseMenus({"joinroom", "createroom", "roomlist"});
    MenuManager::Show(detail->game_mode() == 1 ? "lobbyclassic" : "lobbyranked", {detail, party});
}

// ---- The room ----

Task<void> LobbyAndRoomManager::UpdateRoomStatus() {
    const Engine::CancelToken token = updateRoomStatus.GetToken();
    const PolledRoom answer = co_await PollCurrentRoom(true);
    if (token.IsCanceled() || answer.hasFailed) co_return;
    const int id = answer.room ? answer.room->room_info().room_id() : 0;
    if (id < 1) {
        currentRoomId = 0;
        co_return;
    }
    const auto status = RoomStatus(answer.room->room_info().room_status());
    switch (status) {
        case RoomStatus::Join:
            JoinRoom(answer.room);
            break;
        case RoomStatus::BattlePreparation:
        case RoomStatus::CountdownDrafting:
            EnterDrafting(*answer.room);
            break;
        case RoomStatus::InGame:
            BattleLoadingController::Load(id, GetDraftingStatus(id));
            break;
        case RoomStatus::Finish:
            break;
        default:
            Engine::Log::Error("RoomStatus {}, not handled yet", int(status));
    }
}

void LobbyAndRoomManager::JoinRoom(Found<RoomData> room) {
    const int id = room->room_info().room_id();
    if (std::exchange(currentRoomId, id) == id) return;
    CloseMenus({"joinroom", "createroom"});
    MenuManager::Show("room", {room});
}

void LobbyAndRoomManager::EnterDrafting(const RoomData& room) {
    const auto& info = room.room_info();
    const auto mode = ServerGameMode(info.game_mode());
    Track(draftingToken);
    if (mode == ServerGameMode::CLASSIC_CUSTOM) {
        Track(info.room_master() != 0 ? customDraftingToken : classicDraftingToken);
    } else if (mode != ServerGameMode::TUTORIAL002) {
        Track(rankedDraftingToken);
    }
    switch (mode) {
        case ServerGameMode::CLASSIC_CUSTOM:
        case ServerGameMode::RANK_BLIND_PICK:
        case ServerGameMode::TUTORIAL002:
            BlindPickDraftingController::Draft(info.room_id());
            break;
        default:
            BanPickDraftingController::Draft(info.room_id());
    }
}

void LobbyAndRoomManager::Track(const std::string& token) {
    if (!token.empty()) Engine::Device::Current().analytics.Track(token);
}

// ---- Invitations ----

Task<void> LobbyAndRoomManager::CheckInvitations() {
    if (currentLobbyId > 0 || currentRoomId > 0) co_return;
    const Engine::CancelToken token = checkInvitations.GetToken();
    if (!co_await CheckLobbyInvitationStatus() && !token.IsCanceled()) co_await CheckRoomInvitationStatus();
}

Task<bool> LobbyAndRoomManager::CheckLobbyInvitationStatus() {
    const Engine::CancelToken token = checkInvitations.GetToken();
    const auto invitation = co_await CheckLobbyInvitation();
    if (token.IsCanceled() || !invitation || invitation->invitation_id() < 1) co_return false;
    const int answer = co_await AskInvitation(invitation->avatar_icon(), invitation->username(), invitation->user_id(),
                                              invitation->game_mode());
    if (answer == 1) {
        co_await AcceptLobbyInvitation(invitation->invitation_id());
    } else {
        co_await DeclineLobbyInvitation(invitation->invitation_id());
    }
    co_return true;
}

Task<bool> LobbyAndRoomManager::CheckRoomInvitationStatus() {
    const Engine::CancelToken token = checkInvitations.GetToken();
    const auto invitation = co_await CheckRoomInvitation();
    if (token.IsCanceled() || !invitation || invitation->invite_id() < 1) co_return false;
    const int answer = co_await AskInvitation(invitation->avatar_icon(), invitation->username(), invitation->userid());
    co_await CustomInvitationResponse(invitation->invite_id(),
                                      answer == 1 ? InviteRoomResponse::Accept : InviteRoomResponse::Decline);
    co_return true;
}

// ---- The guild war ----

Task<void> LobbyAndRoomManager::FollowGuildWar() {
    if (isGetTeamInvitation) Forget(CheckGuildWarTeamInvitationStatus());
    if (co_await IsInGuild() != Answer::Yes) co_return;
    const GuildWarInfoDummy war = co_await GetGuildWarInfo();
    if (Engine::DateTime::Now() <= war.regisTime) co_return;
    updateGuildWarTeamStatus.Start(RefreshRate, [this] { return UpdateGuildWarTeamStatus(); });
}

Task<void> LobbyAndRoomManager::UpdateGuildWarTeamStatus() { currentGuildWarTeamId = co_await GetCurrentTeam(false); }

Task<void> LobbyAndRoomManager::CheckGuildWarTeamInvitationStatus() {
    constexpr int Sender = 69, GuildWar = 5, Invitation = 1;
    const int avatar = co_await GetOtherAvatarIcon(Sender);
    const std::string name = co_await GetOtherUserName(Sender);
    if (currentGuildWarTeamId > 0) co_return;
    if (co_await AskInvitation(avatar, name, Sender, GuildWar) != 1) {
        co_await DeclineGuildWarTeamInvitation(Invitation);
        co_return;
    }
    co_await AcceptGuildWarTeamInvitation(Invitation);
    MenuManager::Show("guild/empty", {"guild/guildwar"});
}

}  // namespace Menu::Match

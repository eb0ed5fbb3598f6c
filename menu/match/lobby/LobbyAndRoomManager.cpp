/*
 * Turns what the back end says about the player into open screens. While searching is on, each
 * word about his whereabouts goes first to the party and then to the room, and invitations go to
 * Answer. Remembered ids keep a repeated word from opening the same screen twice. For both party
 * and room, 0 means that the back end couldn't tell and a negative number that he is in none.
 */
#include "menu/match/lobby/LobbyAndRoomManager.h"

#include "client/communication/VoiceCommunicator.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Cell.h"
#include "client/session/Drafting.h"
#include "client/session/Invitations.h"
#include "client/session/Search.h"
#include "engine/core/Log.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/ids/GameModeId.h"
#include "menu/match/Attribution.h"
#include "menu/match/InvalidRoom.h"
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

void CloseMenus(std::initializer_list<const char*> paths) {
    for (const char* path : paths) MenuManager::Close(path);
}

void Track(const std::string& token) {
    if (!token.empty()) Engine::Device::Current().analytics.Track(token);
}

// The room id is static and outlives the component, so it has to be forgotten separately.
const PlayersOwn memory(&LobbyAndRoomManager::ForgetRoom);

}  // namespace

// SetSearching may be called earlier. It only stores the wish then, and it is carried out here.
void LobbyAndRoomManager::OnStarted() {
    hasStarted = true;
    if (isSearching) Follow();
}

void LobbyAndRoomManager::SetSearching(bool on) {
    // Does nothing if the value is the same, so that a second call with true doesn't subscribe
    // twice.
    if (std::exchange(isSearching, on) == on || !hasStarted) return;
    on ? Follow() : following.Clear();
}

void LobbyAndRoomManager::Follow() {
    Whereabouts::Follow(&following, [this](const Whereabouts& now) {
        UpdateLobbyStatus(now);
        UpdateRoomStatus(now);
    });
    Whereabouts::FollowInvitations(
        &following, [this](const Invitation& invitation) { answering.Run([&] { return Answer(invitation); }); });
}

void LobbyAndRoomManager::OpenDraft(int roomId) { BlindPickDraftingController::Draft(roomId); }

// ---- The party ----

void LobbyAndRoomManager::UpdateLobbyStatus(const Whereabouts& now) {
    if (now.party > 0 && !now.IsAmongMembers()) {
        // With 0 remembered, the same party counts as new once he is among its members, and its
        // screen opens then.
        currentLobbyId = 0;  // the back end will add him soon, or the party is an old one
        return;
    }
    if (now.party == 0 || now.party == currentLobbyId) return;  // the back end can't tell, or it is the same party
    if (now.party < 0) {
        currentLobbyId = now.party;
        // The voice channel may belong to a room, so it is left only if no room is known.
        if (now.room < 1) VoiceCommunicator::Instance().Leave();
        return;
    }
    currentLobbyId = now.party;
    const auto state = LobbyStatus(now.partyDetail->lobby_state());
    // The id is stored already, so a party first seen in another state, such as a running search,
    // doesn't open its screen later either, unless the id changes in between.
    if (state != LobbyStatus::InParty && state != LobbyStatus::Penalty) return;
    CloseMenus({"joinroom", "createroom", "roomlist"});
    MenuManager::Show(LobbyOf(now.partyDetail->game_mode()), {now.partyDetail, now.party});
}

// ---- The room ----

void LobbyAndRoomManager::UpdateRoomStatus(const Whereabouts& now) {
    // Leaves the voice channel if he was in a room at the last clear answer and is free now. The
    // check for 0 comes first, so that an unclear answer doesn't overwrite isInRoom.
    if (now.room != 0 && std::exchange(isInRoom, now.room > 0) && now.IsFree()) VoiceCommunicator::Instance().Leave();
    if (now.room < 0) {
        // Lets JoinRoom open the same room again if he comes back to it.
        currentRoomId = 0;
        EndLeavingAlone();
    }
    if (now.room < 1 || IsLeftAlone(now.room)) return;
    const auto status = RoomStatus(now.roomData->room_info().room_status());
    switch (status) {
        case RoomStatus::Join:
            JoinRoom(now.roomData);
            break;
        case RoomStatus::BattlePreparation:
        case RoomStatus::CountdownDrafting:
            // Both states belong to one draft. The first to be seen opens it, and the other finds
            // the id stored and does nothing.
            if (std::exchange(enteredRoomId, now.room) != now.room) EnterDrafting(*now.roomData);
            break;
        case RoomStatus::InGame:
            // Reached with a new id only if the draft wasn't opened from here, for example when
            // the game was started during a battle. If room 12 was entered for its draft, nothing
            // is opened when its battle begins.
            if (std::exchange(enteredRoomId, now.room) != now.room) {
                BattleLoadingController::Load(now.room, GetDraftingStatus(now.room));
            }
            break;
        case RoomStatus::Finish:
            break;
        default:
            Engine::Log::Error("RoomStatus {}, not handled yet", int(status));
    }
}

void LobbyAndRoomManager::JoinRoom(Room room) {
    const int id = room->room_info().room_id();
    // The id is stored before the screen is opened, so a direct call and the next poll together
    // open it just once.
    if (std::exchange(currentRoomId, id) == id) return;
    CloseMenus({"joinroom", "createroom"});
    MenuManager::Show("room", {room});
}

void LobbyAndRoomManager::ForgetRoom() { currentRoomId = 0; }

void LobbyAndRoomManager::EnterDrafting(const Whereabouts::Room& room) {
    const auto& info = room.room_info();
    const auto mode = ServerGameMode(info.game_mode());
    Track(attributionTokens.drafting);
    if (mode == ServerGameMode::CLASSIC_CUSTOM) {
        // Custom and classic games share one mode. A room master tells them apart: only a custom
        // room has one.
        Track(info.room_master() != 0 ? attributionTokens.customDrafting : attributionTokens.classicDrafting);
    } else if (mode != ServerGameMode::TUTORIAL002) {
        Track(attributionTokens.rankedDrafting);
    }
    // Tutorial and blind pick use the same screen as classic and custom. Any other mode, also an
    // unknown one, gets the draft with bans.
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

// ---- Invitations ----

Task<void> LobbyAndRoomManager::Answer(Invitation invitation) {
    const bool isAccepted =
        co_await AskInvitation(invitation.avatar, invitation.username, invitation.userId, invitation.gameMode) == 1;
    // Without a mode it is about a custom room, where one call carries either answer. A party has
    // separate calls for yes and no. Any result other than 1 declines, so the sender gets an
    // answer in each case.
    if (!invitation.gameMode) {
        co_await CustomInvitationResponse(invitation.id,
                                          isAccepted ? InviteRoomResponse::Accept : InviteRoomResponse::Decline);
    } else if (isAccepted) {
        co_await AcceptLobbyInvitation(invitation.id);
    } else {
        co_await DeclineLobbyInvitation(invitation.id);
    }
}

}  // namespace Menu::Match

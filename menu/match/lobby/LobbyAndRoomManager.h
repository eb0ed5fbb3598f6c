// `LobbyAndRoomManager`: takes the player to where the back end says that he belongs: the lobby of his party, the
// custom room that he is in, the draft, the battle. It also asks him about invitations. The back end tells nothing by
// itself, so all of this is asked every second, for as long as the menus are open.
//
//     LobbyAndRoomManager::JoinRoom(room);                      // a screen that has entered a room needn't wait for it
#pragma once

#include "client/session/Found.h"
#include "engine/scene/Component.h"
#include "foundation/PollLoop.h"
#include "menu/widgets/IPartyFinder.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

class LobbyAndRoomManager : public Engine::Component, public IPartyFinder {
public:
    using RoomData = trivanta::services::room::model::RoomData;

    /// Opens the screen of a room, once for each that the player enters.
    static void JoinRoom(Client::SessionData::Found<RoomData> room);
    /// The player has left it, and may enter the same one again.
    static void ForgetRoom() { currentRoomId = 0; }

    void SetSearching(bool on) override;
    void OpenDraft(int roomId) override;

    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

private:
    void StartPolls();
    Engine::Task<void> UpdateLobbyStatus();
    Engine::Task<void> UpdateRoomStatus();
    void EnterDrafting(const RoomData& room);
    void Track(const std::string& token);

    Engine::Task<void> CheckInvitations();
    // Whether there was one.
    Engine::Task<bool> CheckLobbyInvitationStatus();
    Engine::Task<bool> CheckRoomInvitationStatus();

    // The guild war's teams are played out on this side, for testers.
    Engine::Task<void> FollowGuildWar();
    Engine::Task<void> UpdateGuildWarTeamStatus();
    Engine::Task<void> CheckGuildWarTeamInvitationStatus();

    /// The room whose screen was opened last, also before a match; 0 after the player was seen in none.
    inline static int currentRoomId = 0;
    int currentLobbyId = 0, currentGuildWarTeamId = 0;
    bool isSearching = true, hasStarted = false;
    /// Shows a made-up invitation, once.
    bool isGetTeamInvitation = false;
    /// What the attribution service calls the beginning of a draft: any; that of a custom room; of a match that was
    /// found; of a ranked one. Empty ones aren't sent.
    std::string draftingToken, customDraftingToken, classicDraftingToken, rankedDraftingToken;

    Foundation::PollLoop updateLobbyStatus, updateRoomStatus, checkInvitations, updateGuildWarTeamStatus;
};

}  // namespace Menu::Match

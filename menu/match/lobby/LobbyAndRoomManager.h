// `LobbyAndRoomManager`: takes the player to where the back end says that he belongs: the lobby of his party, the
// custom room that he is in, the draft, the battle. It also asks him about invitations.
//
//     LobbyAndRoomManager::JoinRoom(room);                      // a screen that has entered a room needn't wait for it
#pragma once

#include "client/session/Whereabouts.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "foundation/ActionSlot.h"
#include "menu/widgets/IPartyFinder.h"

namespace Menu::Match {

class LobbyAndRoomManager : public Engine::Component, public IPartyFinder {
public:
    using Whereabouts = Client::SessionData::Whereabouts;
    using Room = Client::SessionData::Found<Whereabouts::Room>;

    /// Opens the screen of a room, once for each that the player enters.
    static void JoinRoom(Room room);
    /// The player isn't in it any more, and may enter the same one again.
    static void ForgetRoom();

    void SetSearching(bool on) override;
    void OpenDraft(int roomId) override;

    void OnStarted() override;

private:
    void Follow();
    void UpdateLobbyStatus(const Whereabouts& now);
    void UpdateRoomStatus(const Whereabouts& now);
    static void EnterDrafting(const Whereabouts::Room& room);
    static Engine::Task<void> Answer(Client::SessionData::Invitation invitation);

    /// The room whose screen was opened last, also before a match; 0 after the player was seen in none.
    inline static int currentRoomId = 0;
    int currentLobbyId = 0;
    /// The draft or battle that is being opened.
    int enteredRoomId = 0;
    bool isInRoom = false;
    bool isSearching = true, hasStarted = false;

    Engine::Subscriptions following;
    Foundation::ActionSlot answering;
};

}  // namespace Menu::Match

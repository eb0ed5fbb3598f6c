// `LobbyAndRoomManager`: opens the screen of the party, the custom room, the draft or the battle in which the back end
// has the player. It also asks him about invitations.
//
//     LobbyAndRoomManager::JoinRoom(room);                      // at once, without waiting for the next poll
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

    /// Opens the screen of a room. Does nothing if it was opened already.
    static void JoinRoom(Room room);
    /// Forgets the player's room, so that he can enter the same one again.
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

    /// The room whose screen was opened last, before or in a match. It becomes 0 when the back end has the player in
    /// none.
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

// `IPartyFinder`: opens the screens of the player's party, room and match. The menus' scene has one. The tutorial
// switches it off while it guides the player, and opens the draft of its own match with it.
//
//     if (auto* finder = Engine::Scenes::FindFirst<IPartyFinder>(true)) finder->SetSearching(false);
#pragma once

namespace Menu {

class IPartyFinder {
public:
    virtual ~IPartyFinder() = default;
    /// When off, it doesn't poll the back end, opens no party or room by itself, and shows no invitations.
    virtual void SetSearching(bool on) = 0;
    /// Opens the draft of the tutorial's match.
    virtual void OpenDraft(int roomId) = 0;
};

}  // namespace Menu

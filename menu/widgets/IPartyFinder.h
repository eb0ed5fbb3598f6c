// `IPartyFinder`: what takes the player to his party, his room and his match. The menus' scene has one. The tutorial
// keeps it still while it leads the player, and opens its own draft.
//
//     if (auto* finder = Engine::Scenes::FindFirst<IPartyFinder>(true)) finder->SetSearching(false);
#pragma once

namespace Menu {

class IPartyFinder {
public:
    virtual ~IPartyFinder() = default;
    /// Off: nothing is asked any more, no party or room opens by itself, no invitation is shown.
    virtual void SetSearching(bool on) = 0;
    /// Opens the draft of the tutorial's match.
    virtual void OpenDraft(int roomId) = 0;
};

}  // namespace Menu

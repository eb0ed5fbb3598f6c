// `LobbyMemberSelection`: all ten players of a draft with bans, the own team first, and the heroes that were banned.
#pragma once

#include "menu/match/Places.h"
#include "menu/match/drafting/BanPickDraftingSlot.h"
#include "menu/widgets/heroes/KsatriyaIcon.h"

namespace Menu::Match {

class LobbyMemberSelection : public Engine::Component {
public:
    /// Tells the player's team: 0 or 1.
    void SetPlayerTeam(int team);
    /// Whose turn it is, who waits, who is banned.
    void UpdateBanPickData(const trivanta::services::room::model::ResultDraftingMode& draft);
    /// `isRevealed`: may the other team know his hero?
    void SetPlayerData(const trivanta::services::room::model::SingleSlotStatus& slot, bool isRevealed);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Where somebody is shown: the own team at 0 to 4.
    int GetShownPlace(int place) const { return currentTeam == 0 ? place : (place + TeamSize) % Places; }

    std::vector<Engine::Ref<KsatriyaIcon>> bannedKsatriya;
    std::vector<Engine::Ref<BanPickDraftingSlot>> lobbyMembers;
    int currentTeam = 0;
};

}  // namespace Menu::Match

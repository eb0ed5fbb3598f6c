// `LobbyMemberSelection`: all ten players of a draft with bans, the own team first, and the heroes that were banned.
#pragma once

#include "menu/match/Places.h"
#include "menu/match/drafting/BanPickDraftingSlot.h"
#include "menu/widgets/heroes/KsatriyaIcon.h"

namespace Menu::Match {

class LobbyMemberSelection : public Engine::Component {
public:
    /// 0 or 1.
    void SetPlayerTeam(int team);
    /// Shows whose turn it is, who has to wait, and which heroes are banned.
    void UpdateBanPickData(const trivanta::services::room::model::ResultDraftingMode& draft);
    /// `isRevealed`: whether the other team may see the hero.
    void SetPlayerData(const trivanta::services::room::model::SingleSlotStatus& slot, bool isRevealed);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// The slot in which a place is shown: the player's team is at 0 to 4.
    int GetShownPlace(int place) const { return currentTeam == 0 ? place : (place + TeamSize) % Places; }

    std::vector<Engine::Ref<KsatriyaIcon>> bannedKsatriya;
    std::vector<Engine::Ref<BanPickDraftingSlot>> lobbyMembers;
    int currentTeam = 0;
};

}  // namespace Menu::Match

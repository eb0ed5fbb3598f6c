// `BanPickKsatriyaListController`: the list of heroes in a draft with bans. All can be banned, but only available ones
// can be picked.
#pragma once

#include "menu/match/drafting/DraftingKsatriyaList.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

class BanPickKsatriyaListController : public DraftingKsatriyaList {
public:
    Engine::Task<void> LoadKsatriya(int gameMode, int matchId);
    void SetBanPickState(DraftingPhase phase);
    void SetKsatriyaBanned(Game::KsatriyaId hero);
    void UpdateUsedKsatriya(const trivanta::services::room::model::SingleSlotStatus& slot);

private:
    DraftingPhase currentPhase;
};

}  // namespace Menu::Match

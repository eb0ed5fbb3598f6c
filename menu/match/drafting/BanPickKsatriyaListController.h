// `BanPickKsatriyaListController`: the heroes in a draft with bans: to ban any, or to pick one that can be had.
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

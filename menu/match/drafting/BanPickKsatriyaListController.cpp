/*
 * Fills the hero list of a draft with bans and keeps its entries in step with the phase, the bans
 * and the picks. LoadKsatriya needs the released, owned and free heroes before it can add entries,
 * so the phase may be set while it waits; currentPhase keeps it until then.
 */
#include "menu/match/drafting/BanPickKsatriyaListController.h"

#include "client/session/Cell.h"
#include "client/session/Heroes.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Game::KsatriyaId, Game::ServerGameMode;

ENGINE_COMPONENT(BanPickKsatriyaListController);
ENGINE_SHEET(BanPickKsatriyaListController, "scrollRect:1");

Task<void> BanPickKsatriyaListController::LoadKsatriya(int gameMode, int matchId) {
    const auto askReleased = UntilFound(&GetReleasedKsatriya);
    const auto askOwned = UntilFound(&GetOwnedKsatriya);
    const auto askFree = UntilFound(&GetFreeRotationKsatriya);
    const auto released = co_await askReleased;
    const auto owned = co_await askOwned;
    const auto free = co_await askFree;
    // In a tournament each released hero counts as owned, whatever the account holds. Otherwise
    // StateOf decides, and is told whether this is a ranked draft with match id 0.
    const bool isTournament = gameMode == int(ServerGameMode::TOURNAMENT_DRAFTING);
    const bool isForFun = gameMode == int(ServerGameMode::RANK_DRAFTING) && matchId == 0;
    for (const auto& hero : *released) {
        Add(KsatriyaId(hero.ksatriya_id()),
            isTournament ? KsatriyaState::Owned : StateOf(hero.ksatriya_id(), isForFun, *owned, *free));
    }
    // SetBanPickState reaches only entries that exist when it runs, so new ones get the stored
    // phase here.
    for (const auto& [hero, item] : ksatriyaList) item->SetPhase(currentPhase);
    ScrollToTop();
}

void BanPickKsatriyaListController::SetBanPickState(DraftingPhase phase) {
    currentPhase = phase;
    for (const auto& [hero, item] : ksatriyaList) item->SetPhase(phase);
}

void BanPickKsatriyaListController::SetKsatriyaBanned(KsatriyaId hero) {
    if (Item* item = Find(hero)) item->SetOwnedState(KsatriyaState::Banned);
}

void BanPickKsatriyaListController::UpdateUsedKsatriya(const trivanta::services::room::model::SingleSlotStatus& slot) {
    Item* const item = Find(KsatriyaId(slot.ksatriya_id()));
    // The player's own slot moves the mark even before he locks. If his slot is locked, both steps
    // run, the mark first.
    if (slot.user_id() == int(UserId())) Mark(item);
    if (item && slot.lock_state() == 1) item->SetSelection(KsatriyaTaker::Other);
}

}  // namespace Menu::Match

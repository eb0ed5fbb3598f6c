// `BanPickDraftingController`: the draft in turns: two heroes are banned, then the teams pick one after the other, and
// all see it.
//
//     BanPickDraftingController::Draft(roomId);
#pragma once

#include "menu/match/drafting/BanPickKsatriyaListController.h"
#include "menu/match/drafting/BanPickPartyComposition.h"
#include "menu/match/drafting/BanPickTopPanel.h"
#include "menu/match/drafting/BattleDraftingYantraDetail.h"
#include "menu/match/drafting/DraftingController.h"
#include "menu/match/drafting/LobbyMemberSelection.h"
#include "menu/match/drafting/SkinListController.h"
#include "menu/widgets/heroes/KsatriyaCombo.h"
#include "menu/widgets/heroes/KsatriyaSkills.h"

namespace Menu::Match {

class BanPickDraftingController : public DraftingController {
public:
    static void Draft(int roomId) { Open(roomId, "scene/banpick"); }

    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<Status> Ask() override;
    void Begin(const RoomModel::LobbyRefresh& status) override;
    void Apply(const RoomModel::LobbyRefresh& status) override;
    DraftingKsatriyaList& GetKsatriyaList() override { return *ksatriyaList; }
    Engine::Task<bool> SendKsatriya(Game::KsatriyaId hero) override;
    bool IsBanning() const override { return currentPhase.IsBan(); }

private:
    using Item = RoomModel::DraftingModeItem;

    /// The last ban or pick of that place, done or still to do; or none.
    const Item* FindItem(int place) const;
    bool IsRevealed(const Item* item) const;
    void UpdatePlayerSelection(const Slot& slot);
    void UpdatePlayerState(const Slot& slot, const Item* item);
    /// Confirms the player's pick or ban, whichever is due.
    Engine::Task<void> Lock();

    Engine::Ref<LobbyMemberSelection> lobbySelection;
    Engine::Ref<BanPickTopPanel> topPanel;
    Engine::Ref<BanPickKsatriyaListController> ksatriyaList;
    Engine::Ref<SkinListController> skinList;
    Engine::Ref<KsatriyaSkills> ksatriyaSkills;
    Engine::Ref<KsatriyaCombo> ksatriyaCombo;
    Engine::Ref<BanPickPartyComposition> partyComposition;
    Engine::Ref<BattleDraftingYantraDetail> yantraDetail;
    Engine::Ref<Foundation::Button> banButton;

    Client::SessionData::Found<RoomModel::ResultDraftingMode> draft;
    DraftingPhase currentPhase;
    Game::KsatriyaSkinId currentSkinId = Game::KsatriyaSkinId::NONE;
};

}  // namespace Menu::Match

// `BlindPickDraftingController`: the draft in which all choose at once and nobody sees the other team.
//
//     BlindPickDraftingController::Draft(roomId);
#pragma once

#include "menu/match/drafting/DraftingController.h"
#include "menu/match/drafting/DraftingCustomizationController.h"
#include "menu/match/drafting/KsatriyaListController.h"
#include "menu/match/drafting/PartyComposition.h"
#include "menu/match/drafting/PartyMemberSelection.h"
#include "menu/match/drafting/PreparationController.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Match {

/// Shows only the details for which there is room below the hero's model.
class PickDetails : public KsatriyaDetails {
public:
    void Fields(Engine::FieldList& f) override;
};

class BlindPickDraftingController : public DraftingController {
public:
    static void Draft(int roomId) { Open(roomId, "scene/blindpick"); }

    void OnDestroyed() override;
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void Begin(const RoomModel::LobbyRefresh& status) override;
    void Apply(const RoomModel::LobbyRefresh& status) override;
    DraftingKsatriyaList& GetKsatriyaList() override { return *ksatriyaList; }
    Engine::Task<bool> SendKsatriya(Game::KsatriyaId hero) override;
    void OnEquipmentChosen(int index) override { preparation->ShowEquipment(currentKsatriyaId, index); }

private:
    Engine::Task<void> UpdatePlayerSelection(Slot slot);
    void ChangeButtonsState(const Slot& slot, int timeLeft);
    Engine::Task<void> Lock();
    Engine::Task<void> Unlock();
    Engine::Task<void> SelectTexture(int id);

    void ShowKsatriyaList();
    void ShowCustomization();
    void ShowPreparationButtons(bool on);
    void ShowLiteParty();
    void ShowExtendedParty();

    Engine::Ref<PartyMemberSelectionLite> partyMemberSelectionLite;
    Engine::Ref<PartyMemberSelectionExtended> partyMemberSelectionExtended;
    Engine::Ref<PartyComposition> partyComposition;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    Engine::Ref<PickDetails> ksatriyaDetails;
    /// Shown in place of the hero until one is chosen.
    Engine::Ref<Engine::Text> chooseText;
    Engine::Ref<KsatriyaListController> ksatriyaList;
    Engine::Ref<DraftingCustomizationController> customizationController;
    Engine::Ref<Foundation::Button> unlockButton, customizeButton, ksatriyaListButton;
    Engine::Ref<Foundation::Button> extendedPartyButton, litePartyButton;
    // Found among the pages below the controller.
    Engine::Ref<ISkinCustomizationController> skinCustomization;
    Engine::Ref<IPreparationController> preparation;

    Game::KsatriyaSkinId displayedSkin = Game::KsatriyaSkinId::NONE;
    /// A part of the skin has changed, so the model must be updated even if the skin is the same.
    bool textureChanged = false;
    Engine::RequestNumber displays;
};

}  // namespace Menu::Match

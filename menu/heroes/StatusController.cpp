/*
 * Shows a hero's statistics and the build of items chosen for that hero. Show turns the skin into
 * its hero and keeps it in currentKsatriyaId, from which the build is looked up. The choice itself
 * lives in the local data: ShowEquipmentPopup writes it there, and UpdateEquipment reads it back
 * to redraw the buttons.
 */
#include "menu/heroes/StatusController.h"

#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "game/ids/SkinNumbers.h"
#include "menu/widgets/Questions.h"

namespace Menu::Heroes {

using namespace Client;
using Engine::Task;

ENGINE_COMPONENT(StatusController);
// The table is marked as what leads on, so that no button is: the screen around it may have one to buy the hero.
ENGINE_SHEET(StatusController,
             "[statusTable!] / [(#'@ksatriya_build' _ changeButton'@ksatriya_change') / {equipments}] / _");

void StatusController::Fields(Engine::FieldList& f) {
    constexpr int PlacesOfABuild = 6;
    KsatriyaSubPanel::Fields(f);
    f("statusTable", statusTable)("equipments", equipments, PlacesOfABuild)("equipmentDetail", equipmentDetail);
    f("changeButton", changeButton);
}

void StatusController::OnAwake() {
    for (const auto& button : equipments) equipmentDetail->Follow(*button);
    Foundation::ActionSlot::Bind(*this, changeButton, &StatusController::ShowEquipmentPopup);
}

void StatusController::Show(Game::KsatriyaSkinId skin) {
    KsatriyaSubPanel::Show(skin);
    currentKsatriyaId = HeroOf(skin);
    statusTable->Show(currentKsatriyaId);
    UpdateEquipment();
}

void StatusController::UpdateEquipment() {
    const int chosen = PersistentLocalData::GetEquipmentBuildSelectedIndex(currentKsatriyaId);
    const auto& build = PersistentLocalData::GetEquipmentBuild(currentKsatriyaId, chosen).build;
    for (std::size_t i = 0; i < equipments.size(); ++i) {
        // Places past the end of the build are set to NONE, which clears what another hero left
        // there: a build of four items fills places 0 to 3 and empties 4 and 5.
        equipments[i]->SetData(i < build.size() ? build[i] : Game::EquipmentId::NONE, int(i));
    }
}

Task<void> StatusController::ShowEquipmentPopup() {
    // Copied before the wait, because Show may change the current hero meanwhile; the choice must
    // be stored for the hero it was made for.
    const Game::KsatriyaId hero = currentKsatriyaId;
    const int chosen = co_await ChooseEquipmentBuild(hero);
    // -1 means that no build was chosen, so the stored one stays.
    if (chosen == -1) co_return;
    PersistentLocalData::SetEquipmentBuildSelectedIndex(hero, chosen);
    UpdateEquipment();
}

}  // namespace Menu::Heroes

/*
 * Connects the parts of the item page, which report to it by events. A type's tab fills the list,
 * and an item tapped there goes to the build panel, not to the details. The details open only when
 * the build panel raises its own `EquipmentSelected`. When it reports the end of a selection, the
 * list loses its mark, while the details stay open. A change of hero reaches the icon and the
 * build panel together.
 */
#include "menu/heroes/preparation/PreparationEquipmentController.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Game::EquipmentId, Game::KsatriyaId;

FOUNDATION_PAGE("preparation/equipment", PreparationEquipmentController);
ENGINE_SHEET(PreparationEquipmentController,
             "[(ksatriyaIcon:128 / button'@preparation_changehero'):280 buildPanel:1] / "
             "equipmentTypes / (listPanel:1 [detailPanel+detailHint'@preparation_chooseitem']:440):1");

void PreparationEquipmentController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("button", button);
    f("buildPanel", buildPanel)("equipmentTypes", equipmentTypes)("listPanel", listPanel)("detailPanel", detailPanel)(
        "detailHint", detailHint);
}

void PreparationEquipmentController::CompletePlainly() {
    std::vector<std::string> types;
    for (const Game::EquipmentType type : ValuesOf<Game::EquipmentType>()) {
        // Values below 0 get no tab. The tabs carry the enum's names, which `LoadEquipmentList`
        // parses back into a type.
        if (static_cast<int>(type) >= 0) types.emplace_back(NameOf(type));
    }
    equipmentTypes->AddPlainTabs(types, "equipmenttype_");
}

void PreparationEquipmentController::OnAwake() {
    equipmentTypes->TabSelected.Add(this, [this](const std::string& type) { listPanel->LoadEquipmentList(type); });
    Foundation::ActionSlot::Bind(*this, button, &PreparationEquipmentController::ChangeKsatriya);
    listPanel->EquipmentSelected.Add(this, [this](EquipmentId item) { buildPanel->EquipmentSelectedFromList(item); });
    buildPanel->EquipmentSelected.Add(this, &PreparationEquipmentController::ShowEquipmentDetail);
    buildPanel->SelectionEnded.Add(this, [this] { listPanel->ResetSelection(); });
}

void PreparationEquipmentController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    equipmentTypes->SetTab("Attack");
    SetDetailShown(false);
    // Without a hero in the page's data, the page opens with KSA001.
    KsatriyaChanged(data.GetOr<KsatriyaId>(0, KsatriyaId::KSA001));
}

void PreparationEquipmentController::KsatriyaChanged(KsatriyaId hero) {
    ksatriyaIcon->SetData(hero);
    buildPanel->UpdateKsatriya(hero);
}

Task<void> PreparationEquipmentController::ChangeKsatriya() {
    const KsatriyaId hero = co_await ChooseKsatriya();
    // `NONE` or the hero already shown changes nothing, so the build panel isn't updated without
    // need.
    if (hero != KsatriyaId::NONE && hero != ksatriyaIcon->GetKsatriyaId()) KsatriyaChanged(hero);
}

void PreparationEquipmentController::ShowEquipmentDetail(EquipmentId item) {
    detailPanel->UpdateEquipmentData(item);
    SetDetailShown(true);
}

void PreparationEquipmentController::SetDetailShown(bool isShown) {
    detailPanel->GetObject().SetActive(isShown);
    // Only the hint is tested for null, so a template has to supply the detail panel.
    if (detailHint) detailHint->SetActive(!isShown);
}

}  // namespace Menu::Heroes::Preparation

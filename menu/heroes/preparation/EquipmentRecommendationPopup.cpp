/*
 * Shows a hero's recommended builds in a popup and hands the index of the chosen one to whoever
 * awaits ChooseRecommendedBuild. A row raises its index, DefaultBuildController passes it on, and
 * the popup finishes with it. The exit button finishes without an index, which gives the caller
 * -1.
 */
#include "menu/heroes/preparation/EquipmentRecommendationPopup.h"

#include "client/tables/EquipmentBuildData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::EquipmentBuildData, Client::EquipmentBuildParameter;
using Game::EquipmentId, Game::KsatriyaId;

ENGINE_COMPONENT(DefaultBuildController);
ENGINE_SHEET(DefaultBuildController, "builds0 / builds1 / builds2");
FOUNDATION_POPUP("buildrecommendation", EquipmentRecommendationPopup);
FOUNDATION_EXAMPLE(EquipmentRecommendationPopup, KsatriyaId::KSA001);
ENGINE_SHEET(EquipmentRecommendationPopup, "1240x0 (#'@preparation_suggestions' _ exitButton) / defaultRecommendation");

Task<int> ChooseRecommendedBuild(KsatriyaId hero) {
    return Foundation::MenuManager::ShowPopup<int>("buildrecommendation", {hero});
}

void DefaultBuildController::Fields(FieldList& f) {
    // Matches builds0 to builds2 in the sheet. The loops below take their count from the list
    // instead.
    constexpr int Builds = 3;
    f("builds", builds, Builds);
}

void DefaultBuildController::OnCreated() {
    for (std::size_t i = 0; i < builds.size(); ++i) {
        // This index travels through the event and becomes the popup's result, so it must be the
        // same position that Show uses to look up the build in the table.
        builds[i]->SetIndex(static_cast<int>(i));
        builds[i]->OnEquipmentBuildUsed.Add(this, [this](int index) { OnEquipmentBuildUsed.Raise(index); });
    }
}

void DefaultBuildController::Show(KsatriyaId hero) {
    for (int i = 0; i < static_cast<int>(builds.size()); ++i) {
        std::vector<EquipmentId> items;
        for (const int item : EquipmentBuildData::GetIntArray(hero, EquipmentBuildParameter::Equipments, i)) {
            items.push_back(EquipmentId(item));
        }
        EquipmentBuildListItem& row = *builds[static_cast<std::size_t>(i)];
        row.SetData(Client::Translate(EquipmentBuildData::GetName(hero, i)), items);
        row.SetButtonState(false);
    }
}

void EquipmentRecommendationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("exitButton", exitButton)("defaultRecommendation", defaultRecommendation);
}

void EquipmentRecommendationPopup::OnShow(const Foundation::ScreenData& data) {
    defaultRecommendation->Show(data.Get<KsatriyaId>(0));
    // The index is passed on unchanged: the second row finishes with 1.
    defaultRecommendation->OnEquipmentBuildUsed.Add(this, [this](int index) { Finish(index); });
    exitButton->ButtonUp.Add(this, [this] { Finish(); });
}

}  // namespace Menu::Heroes::Preparation

#include "menu/heroes/preparation/EquipmentRecommendationPopup.h"

#include "client/tables/EquipmentBuildData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::EquipmentBuildData, Client::EquipmentBuildParameter;
using Game::EquipmentId, Game::KsatriyaId;

FOUNDATION_POPUP("buildrecommendation", EquipmentRecommendationPopup);
FOUNDATION_EXAMPLE(EquipmentRecommendationPopup, KsatriyaId::KSA001);
ENGINE_SHEET(EquipmentRecommendationPopup,
             "1240x0 (#'@preparation_suggestions' _ exitButton) / builds0 / builds1 / builds2!");

Task<int> ChooseRecommendedBuild(KsatriyaId hero) {
    return Foundation::MenuManager::ShowPopup<int>("buildrecommendation", {hero});
}

void EquipmentRecommendationPopup::Fields(FieldList& f) {
    constexpr int Builds = 3;
    Popup::Fields(f);
    f("exitButton", exitButton)("builds", builds, Builds);
}

void EquipmentRecommendationPopup::OnShow(const Foundation::ScreenData& data) {
    const KsatriyaId hero = data.Get<KsatriyaId>(0);
    for (int i = 0; i < static_cast<int>(builds.size()); ++i) {
        std::vector<EquipmentId> items;
        for (const int item : EquipmentBuildData::GetIntArray(hero, EquipmentBuildParameter::Equipments, i)) {
            items.push_back(EquipmentId(item));
        }
        EquipmentBuildListItem& row = *builds[static_cast<std::size_t>(i)];
        row.SetIndex(i);
        row.SetData(Client::Translate(EquipmentBuildData::GetName(hero, i)), items);
        row.SetButtonState(false);
        row.OnEquipmentBuildUsed.Add(this, [this](int index) { Finish(index); });
    }
    exitButton->ButtonUp.Add(this, [this] { Finish(); });
}

}  // namespace Menu::Heroes::Preparation

// `EquipmentRecommendationPopup`: lets the player choose one of the builds that are recommended for a hero.
//
//     const int index = co_await ChooseRecommendedBuild(hero);                // -1 for none of them
#pragma once

#include "foundation/Popup.h"
#include "game/ids/KsatriyaId.h"
#include "menu/widgets/items/EquipmentBuildListItem.h"

namespace Menu::Heroes::Preparation {

Engine::Task<int> ChooseRecommendedBuild(Game::KsatriyaId hero);

class EquipmentRecommendationPopup : public Foundation::Popup<int> {
public:
    EquipmentRecommendationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Foundation::Button> exitButton;
    std::vector<Engine::Ref<EquipmentBuildListItem>> builds;
};

}  // namespace Menu::Heroes::Preparation

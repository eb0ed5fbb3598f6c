// `EquipmentRecommendationPopup`: lets the player choose one of the builds that are recommended for a hero.
//
//     const int index = co_await ChooseRecommendedBuild(hero);                // -1 for none of them
#pragma once

#include "foundation/Popup.h"
#include "game/ids/KsatriyaId.h"
#include "menu/widgets/items/EquipmentBuildListItem.h"

namespace Menu::Heroes::Preparation {

Engine::Task<int> ChooseRecommendedBuild(Game::KsatriyaId hero);

/// The builds that the game brings for each hero.
class DefaultBuildController : public Engine::Component {
public:
    Engine::Event<int> OnEquipmentBuildUsed;

    void Show(Game::KsatriyaId hero);

    void OnCreated() override;
    void OnDestroyed() override { OnEquipmentBuildUsed.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<EquipmentBuildListItem>> builds;
};

class EquipmentRecommendationPopup : public Foundation::Popup<int> {
public:
    EquipmentRecommendationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Foundation::Button> exitButton;
    Engine::Ref<DefaultBuildController> defaultRecommendation;
};

}  // namespace Menu::Heroes::Preparation

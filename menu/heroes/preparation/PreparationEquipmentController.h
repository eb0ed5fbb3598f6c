// `PreparationEquipmentController`: the page where players choose the items that they will buy in a battle.
#pragma once

#include "foundation/MenuController.h"
#include "menu/heroes/preparation/EquipmentDetailPanel.h"
#include "menu/heroes/preparation/PreparationEquipmentBuildPanel.h"
#include "menu/heroes/preparation/PreparationEquipmentListPanel.h"
#include "menu/widgets/heroes/KsatriyaIcon.h"

namespace Menu::Heroes::Preparation {

// Keeps no hero or item of its own: the current hero is read back from `ksatriyaIcon`.
class PreparationEquipmentController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // Has to update both the icon and the build panel, or the next `ChangeKsatriya` would compare
    // the choice with a hero whose build isn't shown.
    void KsatriyaChanged(Game::KsatriyaId hero);
    Engine::Task<void> ChangeKsatriya();
    void ShowEquipmentDetail(Game::EquipmentId item);
    // Switches the details and the hint in opposite directions, so that one takes the other's
    // place.
    void SetDetailShown(bool isShown);

    Engine::Ref<KsatriyaIcon> ksatriyaIcon;
    Engine::Ref<Foundation::Button> button;
    Engine::Ref<PreparationEquipmentBuildPanel> buildPanel;
    // Its tabs are added by `CompletePlainly`; their names have to be those of `EquipmentType`.
    Engine::Ref<Foundation::TabGroup> equipmentTypes;
    Engine::Ref<PreparationEquipmentListPanel> listPanel;
    Engine::Ref<PreparationEquipmentDetailPanel> detailPanel;
    /// Shown while no item is selected.
    Engine::Ref<Engine::SceneObject> detailHint;
};

}  // namespace Menu::Heroes::Preparation

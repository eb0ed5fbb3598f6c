// `EquipmentBuildPopup`: which of a hero's builds the next match begins with. Opened by `ChooseEquipmentBuild`
// (Questions.h), which stores nothing.
#pragma once

#include "foundation/Popup.h"
#include "menu/widgets/items/EquipmentBuildListItem.h"

namespace Menu {

class EquipmentBuildPopup : public Foundation::Popup<int> {
public:
    EquipmentBuildPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void SetBuild(int index);

    std::vector<Engine::Ref<EquipmentBuildListItem>> equipmentBuild;
    Engine::Ref<Foundation::Button> confirmButton;
};

}  // namespace Menu

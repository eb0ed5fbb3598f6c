// Items that can be selected: `EquipmentButton` has the picture and the full price, `EquipmentListItem` the name, too.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu::Heroes::Preparation {

class EquipmentButton : public Foundation::Tappable {
public:
    virtual void SetData(Game::EquipmentId item);
    Game::EquipmentId GetEquipmentId() const { return equipment->GetEquipmentId(); }
    /// Marks the item that is selected.
    void SetImageState(bool isSelected) { selectedIndicator->SetActive(isSelected); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<EquipmentIcon> equipment;
    Engine::Ref<Engine::Text> equipmentPriceText;
    Engine::Ref<Engine::SceneObject> selectedIndicator;
};

class EquipmentListItem : public EquipmentButton {
public:
    void SetData(Game::EquipmentId item) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> equipmentNameText;
};

/// The price of the item with all the parts that it is made from.
int GetFullPrice(Game::EquipmentId item);

}  // namespace Menu::Heroes::Preparation

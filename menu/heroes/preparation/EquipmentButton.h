// Items that can be picked: `EquipmentButton` with its picture and what it costs in all, `EquipmentListItem` with its
// name as well.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu::Heroes::Preparation {

class EquipmentButton : public Foundation::Tappable {
public:
    virtual void SetData(Game::EquipmentId item);
    Game::EquipmentId GetEquipmentId() const { return equipment->GetEquipmentId(); }
    /// Marks it as the one that is looked at.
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

/// What it costs with its parts, and with what those are made from.
int GetFullPrice(Game::EquipmentId item);

}  // namespace Menu::Heroes::Preparation

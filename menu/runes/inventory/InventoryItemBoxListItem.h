// `InventoryItemBoxListItem`: something in the inventory, and how many of it.
#pragma once

#include "client/tables/ItemData.h"
#include "foundation/LateText.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu::Runes {

class InventoryItemBoxListItem : public Foundation::Tappable {
public:
    void SetupInventoryItems(const Client::QuantitativeItem& item);
    const Client::QuantitativeItem& CurrentData() const { return currentData; }
    void SetSlotBorder(bool on) { selectedFrame->SetActive(on); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText itemName;
    Engine::Ref<Engine::Text> itemQuantity;
    /// On things that are only lent.
    Engine::Ref<Engine::Image> trialStatus;
    Engine::Ref<Engine::SceneObject> selectedFrame;
    Client::QuantitativeItem currentData;
};

}  // namespace Menu::Runes

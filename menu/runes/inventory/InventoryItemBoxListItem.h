// `InventoryItemBoxListItem`: an item of the inventory, with its quantity.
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
    /// The mark for items that the player only has on trial.
    Engine::Ref<Engine::Image> trialStatus;
    Engine::Ref<Engine::SceneObject> selectedFrame;
    Client::QuantitativeItem currentData;
};

}  // namespace Menu::Runes

// `InventoryDetailPanel`: describes an item of the inventory, with a button to use it.
#pragma once

#include "client/tables/ItemData.h"
#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu::Runes {

class InventoryDetailPanel : public Engine::Component {
public:
    /// Each button is named after its action. Only one of them is shown at a time.
    const std::vector<Engine::Ref<Foundation::Button>>& GetUseButtons() const { return useButtons; }

    void SetItemDetails(const Client::QuantitativeItem& item);
    /// Shows a hint in place of an item.
    void Hide();

    void Fields(Engine::FieldList& f) override;

private:
    void ShowButton(int index);

    Engine::Ref<Engine::SceneObject> bagSign;
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText itemName, itemDescription;
    Engine::Ref<Engine::Text> hintText, itemType, itemQuantityOrRole;
    std::vector<Engine::Ref<Foundation::Button>> useButtons;
};

}  // namespace Menu::Runes

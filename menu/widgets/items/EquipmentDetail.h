// `EquipmentDetail`: the card that describes an item.
#pragma once

#include "engine/ui/Text.h"
#include "menu/widgets/items/DetailCard.h"
#include "menu/widgets/items/EquipmentButton.h"
#include "menu/widgets/items/EquipmentRow.h"

namespace Menu {

class EquipmentDetail : public DetailCard {
public:
    /// Does nothing when there is no item.
    void Show(Game::EquipmentId equipment);
    /// Shows the button's item beside it while it is held.
    void Follow(EquipmentButton& button);
    void Follow(EquipmentRow& row);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> equipmentName, equipmentCategory, equipmentStats;
};

}  // namespace Menu

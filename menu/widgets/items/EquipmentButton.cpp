/*
 * Adds to the equipment picture a place in the build, which goes out with the item when a finger
 * is held on it.
 */
#include "menu/widgets/items/EquipmentButton.h"

#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(EquipmentButton);
ENGINE_SHEET(EquipmentButton, "100x100 icon+overlay");

void EquipmentButton::Fields(Engine::FieldList& f) {
    EquipmentIcon::Fields(f);
    f.Beside<Engine::Image>();
}

void EquipmentButton::SetData(Game::EquipmentId id, int index) {
    SetData(id);
    slotIndex = index;
    GetObject().SetActive(true);
}

}  // namespace Menu

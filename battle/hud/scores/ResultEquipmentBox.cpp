/*
 * Refines the base's display of an item for the scoreboard: an empty slot gets its own sprite and
 * loses its border, where the template has them.
 */
#include "battle/hud/scores/ResultEquipmentBox.h"

#include "engine/ui/Sheet.h"

namespace Game {

SHOP_PLACE(ResultEquipmentBox, "60x60");

void ResultEquipmentBox::Fields(Engine::FieldList& f) {
    EquipmentPlace::Fields(f);
    f.Optional("equipNone", equipNone).Optional("equipBorder", equipBorder);
}

void ResultEquipmentBox::SetData(EquipmentId item) {
    EquipmentPlace::SetData(item);
    const bool isEmpty = item == EquipmentId::NONE;
    // Comes after the base call, so that this sprite is set last.
    if (isEmpty && equipNone) equipmentIcon->SetSprite(equipNone);
    if (equipBorder) equipBorder->SetEnabled(!isEmpty);
}

}  // namespace Game

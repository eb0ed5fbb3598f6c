/*
 * Shows an item's picture under a frame, or just a frame when the place is empty.
 */
#include "menu/widgets/items/EquipmentIcon.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(EquipmentIcon);
ENGINE_SHEET(EquipmentIcon, "(icon+overlay):1");

void EquipmentIcon::Fields(Engine::FieldList& f) {
    f("icon", icon)("overlay", overlay);
    // Either border may be missing; `SetData` copes with that.
    f.Optional("noEquipmentBorder", noEquipmentBorder).Optional("equipmentBorder", equipmentBorder);
}

void EquipmentIcon::SetData(Game::EquipmentId id) {
    equipmentId = id;
    const bool isEmpty = id == Game::EquipmentId::NONE;
    icon->SetSprite(isEmpty ? nullptr : Client::ClientResourceManager::LoadSprite("common/equipmenticon", NameOf(id)));
    icon->SetEnabled(!isEmpty);
    const Engine::SpriteRef& border = isEmpty ? noEquipmentBorder : equipmentBorder;
    // The plain look steps in just for an empty place without a border of its own. An item without
    // one gets no frame, as its picture fills the place.
    overlay->SetSprite(border || !isEmpty ? border : Engine::FindLook("well"));
}

}  // namespace Menu

/*
 * Mirrors the hero's items in a row of boxes and tells listeners which filled slot was pressed. A
 * box reports its index, the panel checks that something is in it, raises its own event and then
 * moves the mark. `Initialize` hands out the indexes and subscribes to the assistant, whose
 * changes refill the whole row.
 */
#include "battle/hud/shop/OwnedEquipmentPanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"

namespace Game {

SHOP_PLACE(OwnedEquipmentBox, "92x92");
ENGINE_COMPONENT(OwnedEquipmentPanel);
ENGINE_SHEET(OwnedEquipmentPanel, "equipmentBoxes");

// ---- One slot ----

void OwnedEquipmentBox::Fields(Engine::FieldList& f) {
    EquipmentPlace::Fields(f);
    f("selectedFrame", selectedFrame);
}

void OwnedEquipmentBox::Initialize(int index) {
    // The index is what a press reports, so it has to match the box's place in the list.
    slotIndex = index;
    SetSelected(false);
    ResetData();
}

void OwnedEquipmentBox::SetSelected(bool isSelected) { selectedFrame->SetActive(isSelected); }

// ---- All of them ----

void OwnedEquipmentPanel::Fields(Engine::FieldList& f) {
    f("equipmentBoxes", equipmentBoxes, ShopAssistant::MaxEquipmentSlot);
}

void OwnedEquipmentPanel::Initialize(ClientShopAssistant& assistant) {
    shopAssistant = &assistant;
    // A hero who is new here may carry something already.
    assistant.TargetChanged.Add(this, &OwnedEquipmentPanel::UpdateOwnedBoxes);
    assistant.EquipmentChanged.Add(this, &OwnedEquipmentPanel::UpdateOwnedBoxes);
    for (int i = 0; const auto& box : equipmentBoxes) {
        box->Initialize(i++);
        box->ButtonDown.Add(this, &OwnedEquipmentPanel::OnOwnedEquipmentPressed);
    }
}

void OwnedEquipmentPanel::UpdateOwnedBoxes() {
    for (int i = 0; const auto& box : equipmentBoxes) box->SetData(shopAssistant->GetKsatriyaEquipment(i++));
    // After a change a slot may hold another item, so an old mark could point at the wrong one.
    SetSelected(-1);
}

void OwnedEquipmentPanel::SetSelected(int slot) {
    for (int i = 0; const auto& box : equipmentBoxes) box->SetSelected(i++ == slot);
}

void OwnedEquipmentPanel::OnOwnedEquipmentPressed(int slot) {
    const auto* box = Engine::AtOrNone(equipmentBoxes, slot);
    // A slot out of range or without an item raises nothing and leaves the mark where it was.
    if (!box || (*box)->GetEquipmentId() == EquipmentId::NONE) return;
    OwnedEquipmentPressed.Raise(slot);
    SetSelected(slot);
}

}  // namespace Game

/*
 * Forwards the presses of three child buttons as events of the slot itself, and shows at most one
 * of those buttons at a time. A listener hears only which button was pressed: the slot doesn't
 * know its place in the build, and a press changes neither its item nor its state.
 */
#include "menu/heroes/preparation/EquipmentPageItem.h"

#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;

ENGINE_COMPONENT(EquipmentPageItem);
ENGINE_SHEET(EquipmentPageItem, "128x164 equipment:1 / ((swapButton'':1)+(removeButton'':1)+(addButton'':1)):64");

void EquipmentPageItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("equipment", equipment)("swapButton", swapButton)("removeButton", removeButton)("addButton", addButton);
}

void EquipmentPageItem::OnCreated() {
    swapButton->ButtonUp.Add(this, [this] { SwapButtonPressed.Raise(); });
    removeButton->ButtonUp.Add(this, [this] { RemoveButtonPressed.Raise(); });
    addButton->ButtonUp.Add(this, [this] { AddButtonPressed.Raise(); });
    SetButtonState(PageItemState::Normal);
}

void EquipmentPageItem::OnDestroyed() {
    for (auto* event : {&SwapButtonPressed, &RemoveButtonPressed, &AddButtonPressed}) event->Clear();
}

// Normal matches none of the comparisons, so it hides all three.
void EquipmentPageItem::SetButtonState(PageItemState state) {
    swapButton->GetObject().SetActive(state == PageItemState::Swap);
    removeButton->GetObject().SetActive(state == PageItemState::Remove);
    addButton->GetObject().SetActive(state == PageItemState::Add);
}

}  // namespace Menu::Heroes::Preparation

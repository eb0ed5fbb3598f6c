#include "menu/heroes/preparation/EquipmentPageItem.h"

#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;

ENGINE_COMPONENT(EquipmentPageItem);
ENGINE_SHEET(EquipmentPageItem, "128x128 equipment+swapButton''+removeButton''+addButton''");

void EquipmentPageItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("equipment", equipment)("swapButton", swapButton)("removeButton", removeButton)("addButton", addButton);
}

void EquipmentPageItem::CompletePlainly() {
    // Half transparent, so that the item can be seen.
    for (const auto& button : {swapButton, removeButton, addButton}) button->Get<Image>()->SetColor(Palette::Well);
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

void EquipmentPageItem::SetButtonState(PageItemState state) {
    swapButton->GetObject().SetActive(state == PageItemState::Swap);
    removeButton->GetObject().SetActive(state == PageItemState::Remove);
    addButton->GetObject().SetActive(state == PageItemState::Add);
}

}  // namespace Menu::Heroes::Preparation

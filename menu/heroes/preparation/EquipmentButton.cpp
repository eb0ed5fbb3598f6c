/*
 * Fills selectable entries for items with picture and price, and in the list also with the name.
 * `SetData` is virtual, so code that holds an `EquipmentButton` fills either kind correctly.
 */
#include "menu/heroes/preparation/EquipmentButton.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/abilities/ShopAssistant.h"

namespace Menu::Heroes::Preparation {

using Game::EquipmentId;

ENGINE_COMPONENT(EquipmentButton);
ENGINE_SHEET(EquipmentButton, "104x124 equipment / equipmentPriceText");
ENGINE_COMPONENT(EquipmentListItem);
ENGINE_SHEET(EquipmentListItem, "284x100 equipment:68 (equipmentNameText / equipmentPriceText):1");

// The empty list stands for owning nothing, so the remaining price is the full one.
int GetFullPrice(EquipmentId item) { return Game::ShopAssistant::CalculateRemainingPrice({}, item); }

void EquipmentButton::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("equipment", equipment)("equipmentPriceText", equipmentPriceText)("selectedIndicator", selectedIndicator);
}

void EquipmentButton::SetData(EquipmentId item) {
    equipment->SetData(item);
    equipmentPriceText->SetText(std::to_string(GetFullPrice(item)));
    // New data clears the mark; whoever selects the item must call `SetImageState` after
    // `SetData`.
    SetImageState(false);
}

void EquipmentListItem::Fields(Engine::FieldList& f) {
    EquipmentButton::Fields(f);
    f("equipmentNameText", equipmentNameText);
}

void EquipmentListItem::SetData(EquipmentId item) {
    // The base class fills in picture and price and clears the mark.
    EquipmentButton::SetData(item);
    equipmentNameText->SetText(Client::LocalizedData::GetEquipmentString(item, Client::LocalizedParameter::Name));
}

}  // namespace Menu::Heroes::Preparation

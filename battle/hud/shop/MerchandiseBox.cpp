/*
 * Fills a tile with an item and its remaining price, and recolours that price as the player's gold
 * changes. `SetData` stores the number as well as its text, because `OnFrame` compares it with the
 * gold in each frame. The simple tile builds on the same steps and adds the name.
 */
#include "battle/hud/shop/MerchandiseBox.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(MerchandiseBox);
ENGINE_SHEET(MerchandiseBox, "150x150 equipmentIcon / price");
ENGINE_COMPONENT(SimpleMerchandiseBox);
ENGINE_SHEET(SimpleMerchandiseBox, "284x150 equipmentIcon:96 (name / price):1");

void MerchandiseBox::Fields(FieldList& f) {
    EquipmentBox::Fields(f);
    f("price", price)("selectedFrame", selectedFrame);
}

void MerchandiseBox::SetData(EquipmentId item, int newRemainingPrice) {
    SetData(item);
    remainingPrice = newRemainingPrice;
    price->SetText(std::to_string(remainingPrice));
}

void MerchandiseBox::SetSelected(bool isSelected) {
    // The frame may be absent; such a tile simply shows no mark.
    if (selectedFrame) selectedFrame->SetActive(isSelected);
}

/// Highlights the price when the player has enough gold.
void MerchandiseBox::OnFrame(float) {
    // Exactly enough counts: a price of 950 is highlighted at 950 gold, but not at 949.
    price->SetColor(remainingPrice <= ClientShopAssistant::GetGold() ? Palette::Warning : Palette::Off);
}

void SimpleMerchandiseBox::Fields(FieldList& f) {
    MerchandiseBox::Fields(f);
    f("name", name)("type", type);
}

void SimpleMerchandiseBox::SetData(EquipmentId item, int remainingPrice) {
    MerchandiseBox::SetData(item, remainingPrice);
    name->SetText(Client::LocalizedData::GetEquipmentString(item, Client::LocalizedParameter::Name));
}

}  // namespace Game

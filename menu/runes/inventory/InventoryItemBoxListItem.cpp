/*
 * Fills a tile of the inventory. The quantity is written each time, but the icon, the trial mark
 * and the name only when the tile gets another item, so a reload of the same list costs little.
 */
#include "menu/runes/inventory/InventoryItemBoxListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu::Runes {

ENGINE_COMPONENT(InventoryItemBoxListItem);
ENGINE_SHEET(InventoryItemBoxListItem, "215x272 (itemIcon+((_ trialStatus:48) / _)):1 / itemName:64 / itemQuantity");

void InventoryItemBoxListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemQuantity", itemQuantity)("selectedFrame", selectedFrame);
    f("trialStatus", trialStatus);
}

void InventoryItemBoxListItem::SetupInventoryItems(const Client::QuantitativeItem& item) {
    // Must be worked out before `currentData` is overwritten on the next line.
    const bool isSame = item.itemType == currentData.itemType && item.itemId == currentData.itemId;
    currentData = item;
    // Stands before the early return, because the quantity can change while the item stays the
    // same.
    itemQuantity->SetText(Engine::Format("x{0}", item.qty));
    if (isSame) return;
    itemIcon->SetData(item.itemType, item.itemId);
    // The type is tested first, since the number of a box or fragment must not be looked up among
    // the items.
    const bool isTrial = item.itemType == Client::ItemType::Item &&
                         Client::InventoryItemCategory(Client::ItemData::GetInt(
                             item.itemId, Client::ItemParameter::Category)) == Client::InventoryItemCategory::Trial;
    trialStatus->GetObject().SetActive(isTrial);
    if (isTrial) trialStatus->SetSprite(Engine::FindIcon("clock"));
    itemName.Fill(GetItemName(item));
}

}  // namespace Menu::Runes

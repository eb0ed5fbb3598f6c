/*
 * Sorts inventory items into tabs, first by their type and then, for plain items, by the category
 * in the item table.
 */
#include "menu/runes/inventory/InventoryCategory.h"

namespace Menu::Runes {

using namespace Client;

const std::vector<std::string>& GetInventoryCategories() {
    static const std::vector<std::string> categories{"all", "package", "items", "trial", "fragment", "event"};
    return categories;
}

bool IsInCategory(const QuantitativeItem& item, std::string_view category) {
    const bool isFragment = item.itemType == ItemType::KsaFragment || item.itemType == ItemType::SkinFragment;
    // Must stay the first test, so that items unknown to this client are still listed under "all".
    if (category == "all") return true;
    if (category == "package") return item.itemType == ItemType::Box;
    if (category == "fragment") return isFragment;
    // For items that this client doesn't know, the content has no data.
    const bool isUnknown = ItemData::IsConsumableItem(item.itemId) && !IsDeclared(ItemId(item.itemId));
    if (item.itemType != ItemType::Item || isUnknown) return false;
    const auto kind = InventoryItemCategory(ItemData::GetInt(item.itemId, ItemParameter::Category));
    if (category == "items") return kind == InventoryItemCategory::Items;
    // All other words end here, so a new tab without a test of its own would list the event items.
    return kind == (category == "trial" ? InventoryItemCategory::Trial : InventoryItemCategory::Event);
}

}  // namespace Menu::Runes

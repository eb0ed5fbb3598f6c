// The tabs of the inventory, and the items that each one shows.
//
//     const bool isSeen = IsInCategory({ItemType::Box, 2, 1}, "package");
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "client/tables/ItemData.h"

namespace Menu::Runes {

/// The first tab shows all items.
const std::vector<std::string>& GetInventoryCategories();
bool IsInCategory(const Client::QuantitativeItem& item, std::string_view category);

}  // namespace Menu::Runes

// What things of any kind are called, and what there is to tell of them.
//
//     nameText.Fill(GetItemName(item));               // a LateText: names of items and boxes may come later
#pragma once

#include <string>

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"

namespace Menu {

/// Empty for what has none.
Engine::Task<std::string> GetItemName(Client::QuantitativeItem item);
Engine::Task<std::string> GetItemDescription(Client::QuantitativeItem item);
std::string GetItemCategory(Client::ItemType type);

}  // namespace Menu

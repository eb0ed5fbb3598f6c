// Names and descriptions of all things that can be owned.
//
//     nameText.Fill(GetItemName(item));               // a LateText: names of items and boxes may come later
#pragma once

#include <string>

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"

namespace Menu {

/// Empty when it has no name.
Engine::Task<std::string> GetItemName(Client::QuantitativeItem item);
Engine::Task<std::string> GetItemDescription(Client::QuantitativeItem item);
std::string GetItemCategory(Client::ItemType type);

}  // namespace Menu

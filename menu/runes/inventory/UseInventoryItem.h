// Uses an item of the inventory. Asks the player to confirm, and shows the result.
//
//     if (co_await UseInventoryItem(item, loadingIndicator)) co_await Reload();
#pragma once

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"
#include "foundation/Busy.h"

namespace Menu::Runes {

/// True when the inventory may have changed: also when the back end has given no good answer.
Engine::Task<bool> UseInventoryItem(Client::QuantitativeItem item, Engine::Ref<Foundation::Busy> loading);

/// Asks how many to use; -1 when the player cancels.
Engine::Task<int> AskHowMany(Client::QuantitativeItem item);

}  // namespace Menu::Runes

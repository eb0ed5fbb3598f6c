// Uses something of the inventory: from the question whether the player means it to what came of it.
//
//     if (co_await UseInventoryItem(item, loadingIndicator)) co_await Reload();
#pragma once

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"
#include "foundation/Busy.h"

namespace Menu::Runes {

/// True when the player has something less or more than before.
Engine::Task<bool> UseInventoryItem(Client::QuantitativeItem item, Engine::Ref<Foundation::Busy> loading);

/// How many of them: -1 when none after all.
Engine::Task<int> AskHowMany(Client::QuantitativeItem item);

}  // namespace Menu::Runes

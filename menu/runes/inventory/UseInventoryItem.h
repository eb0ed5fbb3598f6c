// Uses an item of the inventory. Asks the player to confirm, and shows the result.
//
//     co_await UseInventoryItem(
//         item, loadingIndicator, [self = Engine::Ref(this), item] { return self && self->IsSelected(item); },
//         [self = Engine::Ref(this)] {
//             if (self) Forget(self->Reload());                 // the screen may end before the answer comes
//         });
#pragma once

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"
#include "foundation/Busy.h"

namespace Menu::Runes {

/// Asks the player nothing when he has left the screen or selected another item. `onUsed` is called when the inventory
/// may have changed, before he sees what he has got: also when the back end has given no good answer.
Engine::Task<void> UseInventoryItem(Client::QuantitativeItem item, Engine::Ref<Foundation::Busy> loading,
                                    std::function<bool()> isSelected, std::function<void()> onUsed);

/// Asks how many to use; -1 when the player cancels.
Engine::Task<int> AskHowMany(Client::QuantitativeItem item);

}  // namespace Menu::Runes

/*
 * Finds a token's stack in the player's inventory; a failed read gives nothing, while an inventory
 * without that stack gives 0, so callers can tell the two apart.
 */
#include "menu/events/Tokens.h"

#include "client/session/Items.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Events {

using namespace Client::SessionData;

Engine::Task<std::optional<int>> CountTokens(Client::ItemId token) {
    const auto items = co_await GetInventoryItemData(false);
    if (!items) co_return std::nullopt;
    const auto stack = std::ranges::find(*items, int(token), &AccountModel::ItemSingle::item_id);
    co_return stack == items->end() ? 0 : int(stack->qty());
}

}  // namespace Menu::Events

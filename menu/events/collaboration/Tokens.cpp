/*
 * Tells how many of a token the player has, from the first inventory entry with its id; an
 * unreadable inventory counts as 0, just like one without the token.
 */
#include "menu/events/collaboration/Tokens.h"

#include "client/session/Items.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Events {

using namespace Client::SessionData;

Engine::Task<int> CountTokens(Client::ItemId token) {
    const auto items = co_await GetInventoryItemData(false);
    if (!items) co_return 0;
    const auto stack = std::ranges::find(*items, int(token), &AccountModel::ItemSingle::item_id);
    co_return stack == items->end() ? 0 : int(stack->qty());
}

}  // namespace Menu::Events

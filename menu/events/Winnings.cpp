/*
 * Splits winnings into ordinary things, shown together first, and heroes and skins, which follow
 * one by one in their original order, each screen awaited before the next.
 */
#include "menu/events/Winnings.h"

#include <algorithm>
#include <iterator>

#include "menu/widgets/trade/Rewards.h"

namespace Menu::Events {

using Client::ItemType, Client::QuantitativeItem;

Engine::Task<> ShowWinnings(std::vector<QuantitativeItem> items, std::string actionSource) {
    const auto isCelebrated = [](const QuantitativeItem& item) {
        return item.itemType == ItemType::Ksatriya || item.itemType == ItemType::Skin;
    };
    std::vector<QuantitativeItem> things;
    // Copies rather than moves, so that the loop below still finds the heroes and skins in the
    // full list.
    std::ranges::remove_copy_if(items, std::back_inserter(things), isCelebrated);
    if (!things.empty()) co_await ShowRewards(std::move(things), actionSource);
    for (const QuantitativeItem& item : items) {
        if (item.itemType == ItemType::Ksatriya) {
            co_await ShowNewKsatriya(Game::KsatriyaId(item.itemId), actionSource);
        } else if (item.itemType == ItemType::Skin) {
            co_await ShowNewSkin(Game::KsatriyaSkinId(item.itemId), actionSource);
        }
    }
}

}  // namespace Menu::Events

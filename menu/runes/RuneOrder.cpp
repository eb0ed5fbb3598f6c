/*
 * Names four sort orders and applies them by their index. The two functions share no table, so the
 * order of the names and the arithmetic in SortRunes must change together.
 */
#include "menu/runes/RuneOrder.h"

#include "client/texts/LocalizedData.h"
#include "game/tables/YantraData.h"

namespace Menu::Runes {

std::vector<std::string> GetRuneOrders() {
    using Client::LocalizedData::GetLocalizedValue;
    std::vector<std::string> orders;
    for (const char* key : {"yantra_sorttype", "yantra_sortlevel"}) {
        for (const char* way : {"yantra_sortascending", "yantra_sortdescending"}) {
            orders.push_back(GetLocalizedValue(key) + " " + GetLocalizedValue(way));
        }
    }
    return orders;
}

void SortRunes(std::vector<int>& runes, int order) {
    using Game::YantraData;
    if (order < 0 || order > 3) return;
    // Order 3, for example, compares levels, and being odd it runs downwards.
    const auto keyOf = [order](int rune) { return order < 2 ? rune : YantraData::GetRuneLevel(rune); };
    const bool isAscending = order % 2 == 0;
    // Swapping the operands, rather than reversing the result, keeps equal runes in their order
    // when descending.
    std::ranges::stable_sort(runes,
                             [&](int a, int b) { return isAscending ? keyOf(a) < keyOf(b) : keyOf(b) < keyOf(a); });
}

}  // namespace Menu::Runes

// Sorts runes in the orders that players can choose from a dropdown.
//
//     sorter->AddOptions(GetRuneOrders());
//     SortRunes(runes, sorter->GetValue());
#pragma once

#include <string>
#include <vector>

namespace Menu::Runes {

/// The names of the orders: by kind, up and down, then by level.
std::vector<std::string> GetRuneOrders();
/// Runes with the same level keep their order. An invalid `order` changes nothing.
void SortRunes(std::vector<int>& runes, int order);

}  // namespace Menu::Runes

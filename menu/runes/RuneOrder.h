// The orders in which players sort their runes, as they stand in a dropdown.
//
//     sorter->AddOptions(GetRuneOrders());
//     SortRunes(runes, sorter->GetValue());
#pragma once

#include <string>
#include <vector>

namespace Menu::Runes {

/// By kind upwards and downwards, then by level.
std::vector<std::string> GetRuneOrders();
/// Runes of one level stay as they stood. An order that there isn't changes nothing.
void SortRunes(std::vector<int>& runes, int order);

}  // namespace Menu::Runes

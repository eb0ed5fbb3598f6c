/*
 * Merges quantities by searching what is already merged for the same type and id, so the order of
 * first appearance remains.
 */
#include "client/tables/ItemData.h"

#include "engine/core/NearestInt.h"

namespace Client {

std::vector<QuantitativeItem> MergeItems(const std::vector<QuantitativeItem>& given) {
    std::vector<QuantitativeItem> merged;
    for (const QuantitativeItem& item : given) {
        const auto same = std::ranges::find_if(merged, [&item](const QuantitativeItem& other) {
            return other.itemType == item.itemType && other.itemId == item.itemId;
        });
        if (same == merged.end()) {
            merged.push_back(item);
        } else {
            // Added in 64 bits, as two stacks of 2,000,000,000 would overflow an int.
            same->qty = Engine::NearestInt(std::int64_t(same->qty) + item.qty);
        }
    }
    return merged;
}

}  // namespace Client

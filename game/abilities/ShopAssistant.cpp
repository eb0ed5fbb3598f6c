/*
 * Works out which parts of an item a hero still has to buy, what they cost, and whether his gold
 * and slots suffice. Split compares the tree of parts with the held items: the remaining price
 * comes from its missing list, the slot check from its held list. Nothing is kept between calls.
 */
#include "game/abilities/ShopAssistant.h"

#include <algorithm>

#include "game/Capabilities.h"
#include "game/mode/Player.h"
#include "game/tables/EquipmentData.h"

namespace Game {

namespace {

void Append(std::vector<EquipmentId>& items, const std::vector<EquipmentId>& more) {
    items.insert(items.end(), more.begin(), more.end());
}

struct Recipe {
    std::vector<EquipmentId> missing, held;
};

/// Splits all parts of an item, at any depth, into what is missing and what is held. What is held needs no parts.
Recipe Split(std::vector<EquipmentId> owned, EquipmentId item) {
    Recipe recipe;
    std::vector<EquipmentId> parts = EquipmentData::GetRequirement(item);
    // The list grows inside the loop, so it is walked by index: an insert can make iterators
    // invalid. New parts join at the end, which gives the order level by level.
    for (std::size_t i = 0; i < parts.size(); ++i) {
        const EquipmentId part = parts[i];
        if (const auto held = std::ranges::find(owned, part); held != owned.end()) {
            // A held item counts for one part only. If an item needs the same part twice and one
            // is held, the first goes to `held` and the second to `missing`.
            owned.erase(held);
            recipe.held.push_back(part);
        } else {
            recipe.missing.push_back(part);
            Append(parts, EquipmentData::GetRequirement(part));
        }
    }
    return recipe;
}

// Prices are added up, so each must be that of the item alone, without its parts. With an item at
// 500, a held part at 300 and a missing one at 200, the remaining price is 500 + 200 = 700.
int PriceOf(const std::vector<EquipmentId>& items) {
    int price = 0;
    for (const EquipmentId item : items) price += EquipmentData::GetInt(item, EquipmentParameter::Price);
    return price;
}

}  // namespace

bool ShopAssistant::IsEquipmentBuyable(const Player& player, EquipmentId item) {
    return IsGoldSufficient(player, item) && IsSlotSufficient(player, item);
}

bool ShopAssistant::IsGoldSufficient(const Player& player, EquipmentId item) {
    auto* hero = player.GetKsatriya<IEquipable>();
    return hero && player.goldCount >= CalculateRemainingPrice(hero->GetEquipmentList().GetItems(), item);
}

bool ShopAssistant::IsSlotSufficient(const Player& player, EquipmentId item) {
    auto* hero = player.GetKsatriya<IEquipable>();
    if (!hero) return false;
    const ObservableList<EquipmentId>& held = hero->GetEquipmentList();
    // A free slot is either one that the list doesn't reach yet or an entry of NONE within it.
    if (held.Count() < MaxEquipmentSlot || held.Contains(EquipmentId::NONE)) return true;
    return !GetEquipmentOwnedRequirement(held.GetItems(), item).empty();  // the purchase frees a slot
}

std::vector<EquipmentId> ShopAssistant::GetEquipmentRemainingRequirement(const std::vector<EquipmentId>& owned,
                                                                         EquipmentId item) {
    std::vector<EquipmentId> items{item};
    // Split begins with the parts and not with the item, so a copy that the hero already holds
    // doesn't make another one cheaper.
    Append(items, Split(owned, item).missing);
    return items;
}

std::vector<EquipmentId> ShopAssistant::GetEquipmentOwnedRequirement(const std::vector<EquipmentId>& owned,
                                                                     EquipmentId item) {
    return Split(owned, item).held;
}

int ShopAssistant::CalculateRemainingPrice(const std::vector<EquipmentId>& owned, EquipmentId item) {
    return PriceOf(GetEquipmentRemainingRequirement(owned, item));
}

std::vector<EquipmentId> ShopAssistant::GetEquipmentTotalRequirement(EquipmentId item) {
    // The total price of NONE is therefore 0, the sum of an empty list.
    if (item == EquipmentId::NONE) return {};
    std::vector<EquipmentId> items{item};
    for (const EquipmentId part : EquipmentData::GetRequirement(item)) {
        items.push_back(part);
        Append(items, EquipmentData::GetRequirement(part));
    }
    return items;
}

int ShopAssistant::CalculateTotalPrice(EquipmentId item) { return PriceOf(GetEquipmentTotalRequirement(item)); }

}  // namespace Game

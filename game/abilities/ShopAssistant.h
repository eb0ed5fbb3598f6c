// `ShopAssistant`: what an item of the battle's shop costs a hero who holds some of its parts already, and whether the
// player can buy it. The server decides every purchase; this answers before it is asked.
//
//     const int price = ShopAssistant::CalculateRemainingPrice(held, item);
//     if (ShopAssistant::IsEquipmentBuyable(player, item)) Offer(item, price);
#pragma once

#include <vector>

#include "game/ids/EquipmentId.h"

namespace Game {

class Player;

class ShopAssistant {
public:
    /// How many items a hero carries.
    static constexpr int MaxEquipmentSlot = 6;
    /// The part of its total price for which an item is sold.
    static constexpr float SellPriceCut = 0.5f;

    // False for a player without a hero.
    static bool IsEquipmentBuyable(const Player& player, EquipmentId item);
    static bool IsGoldSufficient(const Player& player, EquipmentId item);
    static bool IsSlotSufficient(const Player& player, EquipmentId item);

    /// What has to be bought to get the item: the item itself, then its missing parts, then the missing parts of those.
    static std::vector<EquipmentId> GetEquipmentRemainingRequirement(const std::vector<EquipmentId>& owned,
                                                                     EquipmentId item);
    /// The held parts that the item would use up.
    static std::vector<EquipmentId> GetEquipmentOwnedRequirement(const std::vector<EquipmentId>& owned,
                                                                 EquipmentId item);
    static int CalculateRemainingPrice(const std::vector<EquipmentId>& owned, EquipmentId item);

    /// The item with its parts and with theirs, but no further.
    static std::vector<EquipmentId> GetEquipmentTotalRequirement(EquipmentId item);
    static int CalculateTotalPrice(EquipmentId item);
};

}  // namespace Game

// `Prize`: what can be won in a game of chance, and `PrizeGroup`: several that the list of prizes shows together.
#pragma once

#include <vector>

#include "client/tables/ItemData.h"

namespace Menu::Shop {

struct Prize {
    /// The prize's number in its game.
    int id = 0;
    Client::QuantitativeItem item;
    /// In percent; 0 when only the tier has a chance.
    float chance = 0;
    /// 1 to 5, the higher the better; 0 in games without.
    int tier = 0;
    /// How often it can be won, and how often it was; 0 and 0 where it never runs out.
    int most = 0, won = 0;
    /// 1 for the first prize, 2 for the second; 0 for all others.
    int rank = 0;
};

/// Whether tapping the prize opens a screen about it.
constexpr bool IsHeroOrSkin(Client::ItemType type) {
    return type == Client::ItemType::Ksatriya || type == Client::ItemType::Skin;
}

struct PrizeGroup {
    std::string title, note;
    std::vector<Prize> prizes;
};

}  // namespace Menu::Shop

// `Offer`: something that the shop sells: the shop's entry, and its sale if there is one. Also finds out which of the
// shop's goods the player already has.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <vector>

#include "client/session/Found.h"
#include "client/tables/ItemData.h"
#include "engine/core/DateTime.h"
#include "menu/widgets/trade/Purchases.h"

namespace Menu::Shop {

struct Offer {
    Client::SessionData::Found<ShopModel::ShopItemSingle> item;
    Client::SessionData::Found<ShopModel::ShopSaleItem> sale;

    /// The thing that is sold, and its quantity.
    Client::QuantitativeItem GetThing() const;
    /// The offer's number in the shop.
    int GetShopId() const;
};

/// Nothing when the shop can't be read.
using Offers = std::optional<std::vector<Offer>>;

/// Which sale to use when there are several for one thing.
enum class SaleRule : std::uint8_t { First, Latest };

/// The offers of the general shop for which `isMeant` is true, in the shop's order.
Engine::Task<Offers> FindOffers(std::function<bool(const ShopModel::ShopItemSingle&)> isMeant,
                                SaleRule rule = SaleRule::First);

// ---- What the player has ----

struct Possession {
    Client::SessionData::Answer isForGood = Client::SessionData::Answer::Unknown;
    /// When the rental ends.
    Engine::DateTime rentEnd;
};
/// What the player has, by type and id. Includes what he only rents.
using Possessions = std::map<std::pair<Client::ItemType, int>, Possession>;

/// The player's heroes, skins or mounts. Nothing when one of the kinds couldn't be read.
Engine::Task<std::optional<Possessions>> FindPossessions(std::vector<Client::ItemType> kinds);

}  // namespace Menu::Shop

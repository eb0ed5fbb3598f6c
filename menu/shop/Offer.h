// `Offer`: something that the shop sells, as its pages and tiles hand it on: the shop's entry and its sale, if any.
// And what of the goods is the player's already.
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

    /// What is sold, and how many of it.
    Client::QuantitativeItem GetThing() const;
    /// The shop's own number of it.
    int GetShopId() const;
};

/// A shop that can't be read has no list at all.
using Offers = std::optional<std::vector<Offer>>;

/// Which of several sales of one thing counts.
enum class SaleRule : std::uint8_t { First, Latest };

/// What the general shop has of a kind, in its order.
Engine::Task<Offers> FindOffers(std::function<bool(const ShopModel::ShopItemSingle&)> isMeant,
                                SaleRule rule = SaleRule::First);

// ---- What the player has ----

struct Possession {
    Client::SessionData::Answer isForGood = Client::SessionData::Answer::Unknown;
    /// Until when a rented thing stays his.
    Engine::DateTime rentEnd;
};
/// What the player has, by kind and id, also for a while only.
using Possessions = std::map<std::pair<Client::ItemType, int>, Possession>;

/// What the player has of heroes, skins or mounts. Nothing when nobody could tell, be it of one kind only.
Engine::Task<std::optional<Possessions>> FindPossessions(std::vector<Client::ItemType> kinds);

}  // namespace Menu::Shop

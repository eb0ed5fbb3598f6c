// Buying heroes, skins, their parts, mounts and maps from the general shop. The screens themselves show what was
// bought.
//
//     const auto bought = co_await Purchase(ItemType::Skin, int(skin), DataCollection::KsatriyaDetailPurchase);
//     if (bought) co_await ShowNewSkin(skin, DataCollection::KsatriyaDetailPurchase);
#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/ids/KsatriyaSkinId.h"
#include "menu/widgets/trade/Purchases.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Heroes {

/// The number of fragments that a hero or a skin costs.
inline constexpr int FragmentsForExchange = 100;

struct Bought {
    Services::CurrencyType currency;
    std::vector<Client::QuantitativeItem> items;
};

/// Asks the player how to pay, and buys it. Returns nothing when he refuses, or when the purchase failed.
Engine::Task<std::optional<Bought>> Purchase(Client::ItemType type, int id, std::string actionSource);

/// What is in the three slots of a skin; 0 for none.
using SkinParts = std::array<int, 3>;

/// Asks once, buys one after the other for Citrine, and puts each on. Yields those that were bought: fewer than wanted
/// when one failed.
Engine::Task<std::vector<int>> PurchaseParts(Game::KsatriyaSkinId skin, SkinParts parts, const char* actionSource);

/// "A / B": the price in each currency, with the currencies' signs. Empty for free offers.
std::string WritePrice(const ShopModel::ShopItemSingle& goods, const ShopModel::ShopSaleItem* sale);
std::string WriteCitrine(int price);

}  // namespace Menu::Heroes

// Buying heroes, skins, their parts, mounts and maps from the general shop. The screens show what is new themselves.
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

/// How many fragments make a hero, or a skin.
inline constexpr int FragmentsForExchange = 100;

struct Bought {
    Services::CurrencyType currency;
    std::vector<Client::QuantitativeItem> items;
};

/// Lets the player choose how to pay, and buys it. Nothing when he doesn't want it, or when it failed.
Engine::Task<std::optional<Bought>> Purchase(Client::ItemType type, int id, std::string actionSource);

/// What is in the three slots of a skin; 0 for none.
using SkinParts = std::array<int, 3>;

/// Asks once, buys one after the other for Citrine, and puts each on. Yields those that were bought: fewer than wanted
/// when one failed.
Engine::Task<std::vector<int>> PurchaseParts(Game::KsatriyaSkinId skin, SkinParts parts, const char* actionSource);

/// "A / B": what it costs in each currency, with the signs of those. Empty for what is given away.
std::string WritePrice(const ShopModel::ShopItemSingle& goods, const ShopModel::ShopSaleItem* sale);
std::string WriteCitrine(int price);

}  // namespace Menu::Heroes

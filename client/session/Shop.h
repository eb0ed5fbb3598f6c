// The general shop: what it sells, what is featured or on sale, and buying it with the game's currencies.
#pragma once

#include <string>
#include <vector>

#include "client/ids/ItemType.h"
#include "client/session/Found.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/IAPServiceModel.fwd.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Client::SessionData {

using Services::CurrencyType;
namespace AccountModel = trivanta::services::account::model;
namespace ShopModel = trivanta::services::shop::model;

// ---- The catalogue ----

Task<FoundList<ShopModel::ShopItemSingle>> GetShopData();
Task<Found<ShopModel::ShopItemSingle>> GetShopItemData(int shopId);
/// The first entry of the shop that sells this item.
Task<Found<ShopModel::ShopItemSingle>> GetShopItemData(int itemId, ItemType itemType);
/// The name of a hero, a skin, an item or a box. Empty for other entries.
Task<std::string> GetItemName(int shopId);

/// The featured entries, by their ids in the shop.
Task<FoundList<int>> GetFeaturedData();
void InvalidateFeaturedData();

Task<FoundList<ShopModel::ShopSaleItem>> GetSaleData();
Task<Found<ShopModel::ShopSaleItem>> GetSaleItemData(int shopId);
/// In that currency, with the sale that was last known for it: there may be one for each. -1 when it isn't sold for it.
int PriceOf(const ShopModel::ShopItemSingle& entry, CurrencyType currency);

/// The packs that are sold for real money.
Task<Found<AccountModel::IAPResult>> GetProducts();
/// The bonuses on currency that is bought for real money.
Task<Found<AccountModel::IAPBonusResult>> GetBonusResult();

extern Cell<FoundList<ShopModel::ShopSaleItem>> saleData;

// ---- Buying ----
// The action source tells the analytics services where the player bought it.

/// When the answer was lost, but the player has the thing now, or has paid for the item, it counts as bought.
Task<Found<ShopModel::ShopBuyInfo>> BuyItem(int shopId, CurrencyType currency, std::string actionSource);
/// Buys one after the other, and lists all that came in, each thing once. A refusal ends it; there is no list when it
/// was the first one.
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleItem(int shopId, CurrencyType currency, int quantity,
                                                          std::string actionSource);

}  // namespace Client::SessionData

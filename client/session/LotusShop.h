// Two shops of their own: what is sold for Lotus, and skins for rent.
#pragma once

#include <vector>

#include "client/ids/ItemType.h"
#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Client::SessionData {

namespace ShopModel = trivanta::services::shop::model;

// ---- For Lotus ----

Task<Found<ShopModel::ShopLotusList>> GetLotusShopData();
/// The entry of the Lotus shop that sells this item.
Task<Found<ShopModel::ShopLotusSingle>> GetLotusShopItemData(int itemId, ItemType itemType);
inline Task<Engine::DateTime> GetLotusShopRefreshTime() {
    return Task<Engine::DateTime>::Of(Engine::DateTime(2020, 8, 30));
}
Task<Found<ShopModel::ShopBuyInfo>> BuyLotusItem(int shopId);
/// Buys one after the other, as `BuyMultipleItem` does.
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleLotusItem(int shopId, int quantity);

// ---- For rent ----

Task<Found<ShopModel::SkinRentResult>> GetRentalShopData();
Task<Found<ShopModel::ShopBuyInfo>> RentSkin(int skinId, int days);

}  // namespace Client::SessionData

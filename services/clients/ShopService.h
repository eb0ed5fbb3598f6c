// The shop: what it sells, buying with the game's currencies, renting skins, and the two games of chance.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Services {

namespace Shop = trivanta::services::shop::model;

class ShopService : public ServiceOf<ShopService> {
public:
    ShopService() : ServiceOf(ServiceConnections::Current().ShopServiceUrl, "{0} ShopService.{1} {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- The catalogue ----
    auto ShopList() { return Get<Shop::ShopItemList>("api/shop"); }
    auto ShopList_v2() { return Get<Shop::ShopItemList>("api/shop/v2", "ShopList v2"); }
    auto GetOnSale() { return Get<Shop::ShopSaleResult>("api/shop/Sale"); }
    auto GetOnSaleV2() { return Get<Shop::ShopSaleResult>("api/shop/v2/Sale", "GetOnSale"); }
    auto FeaturedList() { return Get<Shop::ShopFeaturedInfo>("api/shop/Featured"); }
    auto FeaturedList_v2() { return Get<Shop::ShopFeaturedInfo>("api/shop/v2/Featured"); }
    auto CanPurchaseKsatriyaList() { return Get<Shop::ShopKsatriyaInfo>("api/shop/Ksatriya"); }
    /// Buys one.
    auto Buy(int shopId, CurrencyType currencyType) {
        return Post<Shop::ShopBuyInfo>("api/shop/Buy", {{"shop_id", shopId}, {"currency_type", currencyType}});
    }
    auto PurchasedHistory() { return Get<Shop::ShopHistoryList>("api/shop/History"); }

    // ---- The Lotus shop, and skins for rent ----
    auto ShopLotus() { return Get<Shop::ShopLotusList>("api/shop/Lotus"); }
    auto ShopLotusBuy(int shopLotusItemId) {
        return Post<Shop::ShopBuyInfo>("api/shop/Lotus", {{"shop", shopLotusItemId}});
    }
    auto SkinRentShop() { return Get<Shop::SkinRentResult>("api/shop/Rent/Skin"); }
    auto RentSkin(int ksatriyaSkinId, int day) {
        return Post<Shop::ShopBuyInfo>("api/shop/Rent/Skin", {{"skin", ksatriyaSkinId}, {"day", day}}, "SkinRentShop");
    }

    // ---- Gacha and lotto: one play, one draw for each request ----
    auto GachaTable() { return Get<Shop::GachaLootTable>("api/gacha"); }
    auto PlayGacha() { return Post<Shop::GachaResult>("api/gacha"); }
    auto GachaFeature() { return Get<Shop::GachaFeatureResult>("api/gacha/Feature"); }
    auto LottoTable() { return Get<Shop::LottoLootTable>("api/lotto", "LottoLootTable"); }
    auto DrawLotto() { return Post<Shop::LottoResult>("api/lotto"); }
    auto ResetLotto() { return Post<Shop::ResetLottoResult>("api/lotto/Reset"); }
    auto LottoHistory() { return Get<Shop::LottoHistoryResult>("api/lotto/History"); }
    auto LottoChance() { return Get<Shop::LottoLootTableChance>("api/lotto/Chance"); }
    auto LottoFeature() { return Get<Shop::LottoFeatureResult>("api/lotto/Feature"); }
};

}  // namespace Services

// The shop: what it sells, buying with the game's currencies, renting skins, and the two games of chance.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/ShopServiceModel.fwd.h"

namespace Services {

namespace ShopModel = trivanta::services::shop::model;

class ShopService : public ServiceOf<ShopService> {
public:
    // Runs at the first `Instance()`, so the target and the settings must be in place by then. A
    // refusal reads as the user, the operation and the body of the answer.
    ShopService() : ServiceOf(ServiceConnections::Current().ShopServiceUrl, "{0} ShopService.{1} {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- The catalogue ----
    auto ShopList() { return Get<ShopModel::ShopItemList>("api/shop"); }
    // Without the name at the end, the log would call this ShopList_v2, like the method.
    auto ShopList_v2() { return Get<ShopModel::ShopItemList>("api/shop/v2", "ShopList v2"); }
    auto GetOnSale() { return Get<ShopModel::ShopSaleResult>("api/shop/Sale"); }
    // Refusals of both versions are logged as GetOnSale, so the log alone doesn't tell which path
    // was asked.
    auto GetOnSaleV2() { return Get<ShopModel::ShopSaleResult>("api/shop/v2/Sale", "GetOnSale"); }
    auto FeaturedList() { return Get<ShopModel::ShopFeaturedInfo>("api/shop/Featured"); }
    // Has no name at the end, so a refusal is logged under the method's own name, suffix included.
    auto FeaturedList_v2() { return Get<ShopModel::ShopFeaturedInfo>("api/shop/v2/Featured"); }
    auto CanPurchaseKsatriyaList() { return Get<ShopModel::ShopKsatriyaInfo>("api/shop/Ksatriya"); }
    /// Buys one.
    auto Buy(int shopId, CurrencyType currencyType) {
        return Post<ShopModel::ShopBuyInfo>("api/shop/Buy", {{"shop_id", shopId}, {"currency_type", currencyType}});
    }
    auto PurchasedHistory() { return Get<ShopModel::ShopHistoryList>("api/shop/History"); }

    // ---- The Lotus shop, and skins for rent ----
    auto ShopLotus() { return Get<ShopModel::ShopLotusList>("api/shop/Lotus"); }
    // Posts to the path that `ShopLotus` reads: the verb alone makes it a purchase. The item's id
    // travels as "shop", not "shop_id" as in `Buy`.
    auto ShopLotusBuy(int shopLotusItemId) {
        return Post<ShopModel::ShopBuyInfo>("api/shop/Lotus", {{"shop", shopLotusItemId}});
    }
    auto SkinRentShop() { return Get<ShopModel::SkinRentResult>("api/shop/Rent/Skin"); }
    // Shares its path with `SkinRentShop` and also its name in the log, so a refused rental and a
    // refused look at the list read alike there.
    auto RentSkin(int ksatriyaSkinId, int day) {
        return Post<ShopModel::ShopBuyInfo>("api/shop/Rent/Skin", {{"skin", ksatriyaSkinId}, {"day", day}},
                                            "SkinRentShop");
    }

    // ---- Gacha and lotto: one play, one draw for each request ----
    auto GachaTable() { return Get<ShopModel::GachaLootTable>("api/gacha"); }
    // Must stay a `Post`, though it sends no form: a `Get` is marked as a read, which may be sent
    // again, and each request is a play of its own.
    auto PlayGacha() { return Post<ShopModel::GachaResult>("api/gacha"); }
    auto GachaFeature() { return Get<ShopModel::GachaFeatureResult>("api/gacha/Feature"); }
    // Logged as LottoLootTable, which is the name to search the log for.
    auto LottoTable() { return Get<ShopModel::LottoLootTable>("api/lotto", "LottoLootTable"); }
    auto DrawLotto() { return Post<ShopModel::LottoResult>("api/lotto"); }
    auto ResetLotto() { return Post<ShopModel::ResetLottoResult>("api/lotto/Reset"); }
    auto LottoHistory() { return Get<ShopModel::LottoHistoryResult>("api/lotto/History"); }
    auto LottoChance() { return Get<ShopModel::LottoLootTableChance>("api/lotto/Chance"); }
    auto LottoFeature() { return Get<ShopModel::LottoFeatureResult>("api/lotto/Feature"); }
};

}  // namespace Services

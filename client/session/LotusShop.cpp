/*
 * Both shops keep their lists in cells under the player's id and sell through an Order, which says
 * how to send the purchase and what to refresh after it. A Lotus order takes its price and
 * contents from the list already at hand; a rental gives only its currency. Refreshing drops the
 * shop's list, so that it isn't shown as it was before the purchase.
 */
#include "client/session/LotusShop.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/session/Purchases.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<ShopModel::ShopLotusList>> lotusShopData(10);
Cell<Found<ShopModel::SkinRentResult>> rentalShopData(10);

// The request names no quantity, so several pieces take several requests; the order carries the
// number for BuyAll.
Order OrderLotusItem(int shopId, int quantity) {
    Order order{.send = [=] { return ShopService::Instance().ShopLotusBuy(shopId); },
                .refresh =
                    [](const auto& bought) {
                        lotusShopData.Invalidate();
                        RefreshBought(bought, DataCollection::LotusShop);
                    },
                .currency = CurrencyType::Lotus,
                .quantity = quantity};
    // Looks only at the list that the client has, without asking for it. If there is none, or
    // shopId isn't in it, the order is still returned, but without price or contents.
    const auto shop = lotusShopData.Known();
    if (!shop) return order;
    for (const ShopModel::ShopLotusSingle& each : shop->shop_list()) {
        if (each.shop_lotus_item_id() != shopId) continue;
        // The price of one entry: for 3 pieces at 50 each it is 50, not 150.
        order.price = each.price();
        order.Bring(each.item_type(), each.item_id(), each.amount());
        order.isBox = ItemType(each.item_type()) == ItemType::Box;
    }
    return order;
}

}  // namespace

Task<Found<ShopModel::ShopLotusList>> GetLotusShopData() {
    return lotusShopData.Get(UserId(), &ShopService::ShopLotus);
}
// itemId is compared with the entry's own id, the one that BuyLotusItem takes, not with the
// item_id of what it brings. The type must fit as well.
Task<Found<ShopModel::ShopLotusSingle>> GetLotusShopItemData(int itemId, ItemType itemType) {
    return First(PartOf(GetLotusShopData(), &ShopModel::ShopLotusList::shop_list),
                 [=](const ShopModel::ShopLotusSingle& each) {
                     return each.shop_lotus_item_id() == itemId && ItemType(each.item_type()) == itemType;
                 });
}

Task<Found<ShopModel::ShopBuyInfo>> BuyLotusItem(int shopId) { return BuyOne(OrderLotusItem(shopId, 1)); }
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleLotusItem(int shopId, int quantity) {
    return BuyAll(OrderLotusItem(shopId, quantity));
}

Task<Found<ShopModel::SkinRentResult>> GetRentalShopData() {
    return rentalShopData.Get(UserId(), &ShopService::SkinRentShop);
}
// The answer itself isn't read: the rental list, the owned skins and the balances are all
// refreshed instead.
Task<Found<ShopModel::ShopBuyInfo>> RentSkin(int skinId, int days) {
    return BuyOne({.send = [=] { return ShopService::Instance().RentSkin(skinId, days); },
                   .refresh =
                       [](const auto&) {
                           rentalShopData.Invalidate();
                           ownedKsatriyaSkin.Invalidate();
                           RefreshBalances(DataCollection::RentSkinShop);
                       },
                   .currency = CurrencyType::Citrine,
                   .rule = {}});
}

}  // namespace Client::SessionData

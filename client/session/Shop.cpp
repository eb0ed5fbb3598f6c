/*
 * Keeps the shop's entries, featured ids, sales and real-money packs in cells, and turns a
 * purchase into an order. Lookups by shop id or by item search the whole list instead of asking
 * for a single entry. An order is filled in from what the cells hold at that moment, so its price
 * and contents are set only if the shop was read before. Once something is bought, the voucher,
 * sale and shop cells are emptied.
 */
#include "client/session/Shop.h"

#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "client/session/MapsAndMounts.h"
#include "client/session/Purchases.h"
#include "client/session/SessionData.h"
#include "client/session/Vouchers.h"
#include "client/texts/LocalizedData.h"
#include "services/clients/IAPService.h"
#include "services/clients/ShopService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/IAPServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

using ShopModel::ShopItemSingle, ShopModel::ShopSaleItem;

// Declared `extern` in the header, so other files can empty it; the cells below are reached only
// through the functions here.
Cell<FoundList<ShopSaleItem>> saleData(10);

namespace {

Cell<FoundList<ShopItemSingle>> shopData(10);
Cell<FoundList<int>> featuredData(10);
Cell<Found<AccountModel::IAPResult>> products(10);

}  // namespace

Task<FoundList<ShopItemSingle>> GetShopData() {
    return shopData.Get(UserId(), &ShopService::ShopList_v2, &ShopModel::ShopItemList::shoplist);
}
Task<Found<ShopItemSingle>> GetShopItemData(int shopId) {
    return First(GetShopData(), With(&ShopItemSingle::shop_id, shopId));
}
Task<Found<ShopItemSingle>> GetShopItemData(int itemId, ItemType itemType) {
    // The number alone isn't enough: `GetItemName` reads the same field as a hero, a skin, an item
    // or a box, depending on the type.
    return First(GetShopData(), [=](const ShopItemSingle& each) {
        return each.shop_item_id() == itemId && ItemType(each.shop_item_type()) == itemType;
    });
}

Task<std::string> GetItemName(int shopId) {
    return FieldOf(GetShopItemData(shopId), [](const ShopItemSingle& entry) -> std::string {
        using namespace LocalizedData;
        using enum LocalizedParameter;
        switch (const int id = entry.shop_item_id(); ItemType(entry.shop_item_type())) {
            case ItemType::Ksatriya:
                return GetKsatriyaString(Game::KsatriyaId(id), Name);
            case ItemType::Skin:
                return GetKsatriyaSkinString(Game::KsatriyaSkinId(id), Name);
            case ItemType::Item:
                return GetInventoryItemString(ItemId(id), Name);
            case ItemType::Box:
                return GetBoxItemString(BoxItemId(id), Name);
            default:
                return "";
        }
    });
}

Task<FoundList<int>> GetFeaturedData() {
    return featuredData.Get(UserId(), &ShopService::FeaturedList_v2, &ShopModel::ShopFeaturedInfo::featured_list);
}
void InvalidateFeaturedData() { featuredData.Invalidate(); }

Task<FoundList<ShopSaleItem>> GetSaleData() {
    return saleData.Get(UserId(), &ShopService::GetOnSaleV2, &ShopModel::ShopSaleResult::sales);
}
Task<Found<ShopSaleItem>> GetSaleItemData(int shopId) {
    return First(GetSaleData(), With(&ShopSaleItem::shop_id, shopId));
}
// Works without waiting, from the sales that the cell holds; with none held, the regular price
// stands. A sale has to match both the shop id and the currency, and the first match wins. If an
// entry costs 300 and its sale in that currency says 200, the result is 200; a sale in another
// currency leaves 300.
int PriceOf(const ShopItemSingle& entry, CurrencyType currency) {
    const int price = AmountOf(currency, entry);
    const auto sales = saleData.Known();
    // A negative price leaves before the sales are looked at, so a sale can't offer the entry in a
    // currency it isn't sold for.
    if (price < 0 || !sales) return price;
    for (const ShopSaleItem& sale : *sales) {
        if (sale.shop_id() == entry.shop_id() && CurrencyType(sale.currency_id()) == currency) return sale.price();
    }
    return price;
}

Task<Found<AccountModel::IAPResult>> GetProducts() {
    return products.Get([] { return IAPService::Instance().GetIAPList(Platform::GooglePlay); });
}
Task<Found<AccountModel::IAPBonusResult>> GetBonusResult() { return Ask(IAPService::Instance().GetIAPBonus()); }

namespace {

Order OrderItem(int shopId, CurrencyType currency, int quantity, std::string actionSource) {
    // Sends a purchase of one piece; the quantity goes into the order separately. The values are
    // copied because the lambda runs after this function has returned.
    Order order{.send = [=] { return ShopService::Instance().Buy(shopId, currency); },
                .refresh =
                    [source = std::move(actionSource)](const auto& bought) {
                        RefreshBought(bought, source);
                        voucherResult.Invalidate();
                        saleData.Invalidate();
                        shopData.Invalidate();  // the shop's data say how many are left
                    },
                .currency = currency,
                .quantity = quantity};
    const auto shop = shopData.Known();
    if (!shop) return order;
    for (const ShopItemSingle& entry : *shop) {
        if (entry.shop_id() != shopId) continue;
        // The price of one piece: three at 200 give a price of 200 and a quantity of 3.
        order.price = PriceOf(entry, currency);
        // A bundle is entered by its contents, and only an entry with an empty bundle by its own
        // item. So a bundle of two things calls `Bring` twice, not three times.
        for (const auto& thing : entry.bundle()) order.Bring(thing.item_type(), thing.item_id(), thing.amount());
        if (entry.bundle().empty()) order.Bring(entry.shop_item_type(), entry.shop_item_id(), entry.amount());
        order.isBox = ItemType(entry.shop_item_type()) == ItemType::Box;
    }
    return order;
}

}  // namespace

Task<Found<ShopModel::ShopBuyInfo>> BuyItem(int shopId, CurrencyType currency, std::string actionSource) {
    return BuyOne(OrderItem(shopId, currency, 1, std::move(actionSource)));
}
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleItem(int shopId, CurrencyType currency, int quantity,
                                                          std::string actionSource) {
    return BuyAll(OrderItem(shopId, currency, quantity, std::move(actionSource)));
}

}  // namespace Client::SessionData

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

Cell<FoundList<ShopSaleItem>> saleData(10);

namespace {

Cell<FoundList<ShopItemSingle>> shopData(10);
Cell<FoundList<int>> featuredData(10);
Cell<Found<AccountModel::IAPResult>> products(10);

void Refresh(const auto& bought, const std::string& actionSource) {
    RefreshBought(bought, actionSource);
    voucherResult.Invalidate();
    saleData.Invalidate();
    shopData.Invalidate();  // the shop's data say how many are left
}

}  // namespace

Task<FoundList<ShopItemSingle>> GetShopData() {
    return shopData.Get(UserId(), &ShopService::ShopList_v2, &ShopModel::ShopItemList::shoplist);
}
Task<Found<ShopItemSingle>> GetShopItemData(int shopId) {
    return First(GetShopData(), With(&ShopItemSingle::shop_id, shopId));
}
Task<Found<ShopItemSingle>> GetShopItemData(int itemId, ItemType itemType) {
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

Task<Found<AccountModel::IAPResult>> GetProducts() {
    return products.Get([] { return IAPService::Instance().GetIAPList(Platform::GooglePlay); });
}
Task<Found<AccountModel::IAPBonusResult>> GetBonusResult() { return Ask(IAPService::Instance().GetIAPBonus()); }

namespace {

/// Whether the player has a thing for good that nobody has twice.
Task<Answer> IsOwned(ItemType type, int id) {
    switch (type) {
        case ItemType::Ksatriya:
            return IsKsatriyaOwned(KsatriyaId(id));
        case ItemType::Skin:
            return IsKsatriyaSkinOwned(KsatriyaSkinId(id));
        case ItemType::SkinPart:
            return IsSkinPartOwned(id);
        case ItemType::Vahana:
            return IsVahanaOwned(id);
        default:
            return Task<Answer>::Of(Answer::Unknown);
    }
}

/// Whether the purse holds less than before.
Task<bool> HasPaid(Found<AccountModel::CurrencyInfo> before, CurrencyType currency) {
    const auto now = co_await GetCurrencyData(false, "");
    if (!before || !now) co_return false;
    const auto balance = currency == CurrencyType::ORI       ? &AccountModel::CurrencyInfo::coin
                         : currency == CurrencyType::Citrine ? &AccountModel::CurrencyInfo::citrine
                                                             : &AccountModel::CurrencyInfo::lotus;
    co_return ((*now).*balance)() < ((*before).*balance)();
}

/// The entry as it was read last.
Found<ShopItemSingle> FindKnown(int shopId) {
    const auto shop = shopData.Known();
    if (!shop) return {};
    const auto entry = std::ranges::find(*shop, shopId, &ShopItemSingle::shop_id);
    return entry == shop->end() ? Found<ShopItemSingle>::None() : Found<ShopItemSingle>(shop, *entry);
}

}  // namespace

Task<Found<ShopModel::ShopBuyInfo>> BuyItem(int shopId, CurrencyType currency, std::string actionSource) {
    const auto buyer = UserId();
    const auto entry = FindKnown(shopId);
    const auto purse = currencyInfo.Known();
    auto reply = co_await ShopService::Instance().Buy(shopId, currency);
    const bool isLost = reply.status != 200;
    const auto refresh = [&](const auto& items) { Refresh(items, actionSource); };
    const auto bought = co_await BuyOne(Task<Reply<ShopModel::ShopBuyInfo>>::Of(std::move(reply)), refresh);
    if (bought || !entry || UserId() != buyer) co_return bought;
    const auto type = ItemType(entry->shop_item_type());
    RefreshGranted(type, "");  // he may have it, whatever was answered
    if (!isLost) co_return bought;
    const Answer owned = co_await IsOwned(type, entry->shop_item_id());
    const bool hasIt = owned == Answer::Unknown ? co_await HasPaid(purse, currency) : owned == Answer::Yes;
    if (!hasIt) co_return bought;
    ShopModel::ShopBuyInfo found;
    const auto add = [&found](int itemType, int id, int amount) {
        auto& item = *found.add_shop_item();
        item.set_item_type(itemType);
        item.set_item_id(id);
        item.set_amount(amount);
    };
    for (const auto& thing : entry->bundle()) add(thing.item_type(), thing.item_id(), thing.amount());
    if (entry->bundle().empty()) add(entry->shop_item_type(), entry->shop_item_id(), entry->amount());
    refresh(found.shop_item());
    co_return found;
}
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleItem(int shopId, CurrencyType currency, int quantity,
                                                          std::string actionSource) {
    return BuyAll(
        quantity, [=] { return ShopService::Instance().Buy(shopId, currency); },
        [actionSource](const auto& items) { Refresh(items, actionSource); });
}

}  // namespace Client::SessionData

#include "menu/shop/Offer.h"

#include "client/session/Heroes.h"
#include "client/session/MapsAndMounts.h"
#include "client/session/Shop.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Client::SessionData;
using Client::ItemType;
using ShopModel::ShopItemSingle, ShopModel::ShopSaleItem;

Client::QuantitativeItem Offer::GetThing() const {
    return {ItemType(item->shop_item_type()), item->shop_item_id(), item->amount()};
}
int Offer::GetShopId() const { return item->shop_id(); }

Task<Offers> FindOffers(std::function<bool(const ShopItemSingle&)> isMeant, SaleRule rule) {
    auto shopTask = GetShopData();
    auto salesTask = GetSaleData();
    const auto shop = co_await shopTask;
    const auto sales = co_await salesTask;
    if (!shop) co_return std::nullopt;
    std::map<int, Found<ShopSaleItem>> saleOf;
    if (sales) {
        for (const ShopSaleItem& sale : *sales) {
            Found<ShopSaleItem>& known = saleOf[sale.shop_id()];
            if (!known || rule == SaleRule::Latest) known = {sales, sale};
        }
    }
    std::vector<Offer> offers;
    for (const ShopItemSingle& item : *shop) {
        if (isMeant(item)) offers.push_back({{shop, item}, saleOf[item.shop_id()]});
    }
    co_return offers;
}

namespace {

Answer AnswerOf(bool isSo) { return isSo ? Answer::Yes : Answer::No; }

Task<std::optional<Possessions>> FindPossessions(ItemType kind) {
    Possessions all;
    if (kind == ItemType::Ksatriya) {
        const auto owned = co_await GetOwnedKsatriya();
        if (!owned) co_return std::nullopt;
        for (const auto& hero : *owned) all[{kind, hero.ksatriya_id()}] = {AnswerOf(hero.trial() < 1)};
    } else if (kind == ItemType::Skin) {
        const auto owned = co_await GetOwnedKsatriyaSkin();
        if (!owned) co_return std::nullopt;
        for (const auto& skin : *owned) {
            Possession& own = all[{kind, skin.skin_id()}];
            const SkinOwnage ownage = GetOwnage(skin);
            own.isForGood = AnswerOf(ownage == SkinOwnage::Permanent);
            if (ownage != SkinOwnage::Rental) continue;
            own.rentEnd = Engine::DateTime::UtcNow() + Engine::TimeSpan::FromSeconds(skin.duration());
        }
    } else if (kind == ItemType::Vahana) {
        const auto owned = co_await GetOwnedVahana();
        if (!owned) co_return std::nullopt;
        for (const auto& mount : *owned) all[{kind, mount.vahana_skin_id()}] = {AnswerOf(mount.duration() < 1)};
    }
    co_return all;
}

}  // namespace

Task<std::optional<Possessions>> FindPossessions(std::vector<ItemType> kinds) {
    Possessions all;
    for (const ItemType kind : kinds) {
        const auto own = co_await FindPossessions(kind);
        if (!own) co_return std::nullopt;
        all.insert(own->begin(), own->end());
    }
    co_return all;
}

}  // namespace Menu::Shop

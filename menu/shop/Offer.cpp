/*
 * Joins the shop's entries with their sales, and reads what the player has into one map keyed by
 * type and id. FindOffers fails only when the shop can't be read; without the sales it still
 * returns the offers, at their normal prices. FindPossessions is stricter: one kind that can't be
 * read makes the whole answer empty. No state is kept here between calls.
 */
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

// Both reads are requested before either is awaited, so that they can overlap.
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
            // The first sale found for a shop number stays, unless the rule is Latest: then each
            // later one replaces it, and the last in the list wins.
            if (!known || rule == SaleRule::Latest) known = {sales, sale};
        }
    }
    std::vector<Offer> offers;
    for (const ShopItemSingle& item : *shop) {
        // For a number without a sale, the lookup adds an empty entry, so the offer's sale tests
        // as false.
        if (isMeant(item)) offers.push_back({{shop, item}, saleOf[item.shop_id()]});
    }
    co_return offers;
}

namespace {

/// Things may be listed twice, as on trial and as bought.
void Add(Possession& own, bool isForGood) {
    // Yes is final, so the order of the entries doesn't matter: trial then bought goes from No to
    // Yes, and bought then trial stays at Yes.
    if (own.isForGood != Answer::Yes) own.isForGood = isForGood ? Answer::Yes : Answer::No;
}

// Kinds other than heroes, skins and mounts give an empty map, which means that nothing is owned,
// not that the read failed.
Task<std::optional<Possessions>> ListPossessions(ItemType kind) {
    Possessions all;
    if (kind == ItemType::Ksatriya) {
        const auto owned = co_await GetOwnedKsatriya();
        if (!owned) co_return std::nullopt;
        for (const auto& hero : *owned) Add(all[{kind, hero.ksatriya_id()}], hero.trial() < 1);
    } else if (kind == ItemType::Skin) {
        const auto owned = co_await GetOwnedKsatriyaSkin();
        if (!owned) co_return std::nullopt;
        for (const auto& skin : *owned) {
            Possession& own = all[{kind, skin.skin_id()}];
            const SkinOwnage ownage = GetOwnage(skin);
            Add(own, ownage == SkinOwnage::Permanent);
            if (ownage != SkinOwnage::Rental) continue;
            // The duration in seconds becomes a fixed end, which a countdown can use: 86400 gives
            // this time tomorrow.
            own.rentEnd = Engine::DateTime::UtcNow() + Engine::TimeSpan::FromSeconds(skin.duration());
        }
    } else if (kind == ItemType::Vahana) {
        const auto owned = co_await GetOwnedVahana();
        if (!owned) co_return std::nullopt;
        for (const auto& mount : *owned) Add(all[{kind, mount.vahana_skin_id()}], mount.duration() < 1);
    }
    co_return all;
}

}  // namespace

Task<std::optional<Possessions>> FindPossessions(std::vector<ItemType> kinds) {
    Possessions all;
    std::vector<Task<std::optional<Possessions>>> reads;
    for (const ItemType kind : kinds) reads.push_back(ListPossessions(kind));
    for (const auto& read : reads) {
        const auto own = co_await read;
        if (!own) co_return std::nullopt;
        // The keys contain the kind, so a hero and a skin with the same id don't collide.
        all.insert(own->begin(), own->end());
    }
    co_return all;
}

}  // namespace Menu::Shop

// `Shop`: what players can buy, with what, and how often: heroes, skins and their parts, items, boxes, mounts; the
// Lotus shop; skins for rent.
//
//     auto& shop = backEnd.Know<Shop>();
//     shop.Find(ItemType::Ksatriya, 12)->price[CurrencyType::ORI] = 1;
//     shop.sales.push_back({shop.Find(ItemType::Skin, 101)->id, 30, CurrencyType::Citrine});
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "peers/world/Calendar.h"
#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;
class Items;

class Shop {
public:
    explicit Shop(BackEnd& backEnd);

    struct Offer {
        int id = 0;
        /// The thing that it sells; -1 for a bundle.
        ItemType type = ItemType::NONE;
        int itemId = 0;
        std::vector<Thing> things;
        /// In each currency that it can be had for.
        std::map<CurrencyType, int> price;
        /// 0 for as often as one likes.
        int mostOften = 0;
        int bought = 0;

        void Keep(auto& keep) { keep("id", id)("bought", bought); }
    };
    Offer* Find(int id);
    Offer* Find(ItemType type, int itemId);
    /// A code, and the things that it gave.
    int Buy(Offer* offer, CurrencyType currency, std::vector<Thing>& bought);

    struct Sale {
        int offerId;
        /// In percent.
        int discount;
        CurrencyType currency;
        const char* name = "Sale of the week";
        /// In UTC ticks.
        std::int64_t end = Period::Now(7).end;
        /// The player's ticket that brings it; 0 for the shop's own.
        int ticket = 0;
    };
    /// The shop's own, and what the player's tickets make cheaper still.
    std::vector<Sale> GetSales() const;
    /// Each week others are cheaper, and all limits are lifted.
    void BeginWeek();
    /// Each week another hero can be tried, one whom the player lacks and who isn't free.
    void RenewTrial();
    /// What an offer costs now.
    int GetPrice(const Offer& offer, CurrencyType currency) const;
    /// Does the player own any of it already, where one is enough?
    bool IsOwned(const Offer& offer) const;

    std::vector<Offer> offers, lotusOffers;
    std::vector<Sale> sales;
    std::vector<int> featured;

    void Keep(auto& keep) { keep("offers", offers, &Offer::id)("lotusOffers", lotusOffers, &Offer::id); }

private:
    Offer& Add(ItemType type, int itemId, int coins, int citrine, int amount = 1);
    std::optional<Sale> FindSale(const Offer& offer, CurrencyType currency) const;

    BackEnd& backEnd;
    Purse& purse;
    Items& items;
};

}  // namespace Peers

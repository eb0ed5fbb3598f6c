/*
 * Builds the shop's offers, sells them and lends skins for some days. The constructor fills the
 * list of offers and a separate one for lotus, and `BeginWeek` then picks the sales; it runs again
 * when a week begins. Prices pass through `GetSales`, which joins the week's sales with the
 * discounts of the player's tickets. Both ways of buying end in `Buy`, which makes its checks,
 * takes the payment and hands the things to the purse. Rent has its own price table and goes
 * straight to the purse.
 */
#include "peers/world/Shop.h"

#include "content/client/Goods.h"
#include "engine/core/Clock.h"
#include "game/ids/VahanaSkinId.h"
#include "game/tables/KsatriyaData.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Items.h"
#include "peers/world/Keeper.h"
#include "peers/world/Missions.h"
#include "peers/world/Released.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Peers {

namespace ShopModel = trivanta::services::shop::model;
using Request = BackEnd::Request;

namespace {

// Marks an offer of several different things. The client gets it as the type -1, followed by the
// list of what is inside.
constexpr auto Bundle = ItemType(-1);

// `OwnedHero` is for offers whose first thing is a hero; `OwnedSkin` answers for whatever else is
// owned already.
enum ShopRefusal : std::uint16_t { OwnedHero = 101, OwnedSkin = 201, InvalidOffer = 500, InvalidCurrency = 504 };

/// The currency in which a ticket makes a hero or a skin cheaper: the first that it is sold for.
std::optional<CurrencyType> FindCurrency(const Items::Voucher& ticket, const Shop::Offer& offer) {
    namespace Tickets = Client::ItemData;
    // A ticket for heroes fits every hero on offer, and one for skins every skin. The price is
    // read only when the ticket fits, and such an offer must have one: `begin` of an empty price
    // can't be dereferenced.
    const bool fits = (offer.type == ItemType::Ksatriya && Tickets::IsDiscountKsatriyaTicket(ticket.item)) ||
                      (offer.type == ItemType::Skin && Tickets::IsDiscountKsatriyaSkinTicket(ticket.item));
    return fits ? std::optional(offer.price.begin()->first) : std::nullopt;
}

}  // namespace

// Enters an offer of one kind of thing and returns it, so that the caller can change its number,
// contents or limit. A price of 0 means that the currency isn't accepted at all, not that the
// thing is free.
Shop::Offer& Shop::Add(ItemType type, int itemId, int coins, int citrine, int amount) {
    Offer& offer = offers.emplace_back();
    constexpr int FirstId = 1000;  // bundles are known by smaller ones
    // The size already includes this offer, so the first gets 1001. Numbers follow the order of
    // the calls: an `Add` put in between shifts all later ones that aren't set by hand.
    offer.id = FirstId + int(offers.size());
    offer.type = type;
    offer.itemId = itemId;
    offer.things = {{type, itemId, amount}};
    if (coins > 0) offer.price[CurrencyType::ORI] = coins;
    if (citrine > 0) offer.price[CurrencyType::Citrine] = citrine;
    return offer;
}

Shop::Shop(BackEnd& backEnd) : backEnd(backEnd), purse(backEnd.Know<Purse>()), items(backEnd.Know<Items>()) {
    for (const int hero : GetReleasedHeroes()) {
        // The hero's number decides among three price levels: hero 7 has tier 1 and costs 6300
        // coins or 350 citrine.
        const int tier = hero % 3;
        Add(ItemType::Ksatriya, hero, 3200 + 3100 * tier, 200 + 150 * tier);
    }
    // The first that a new player buys: the tutorial knows this number and this price.
    constexpr int FirstHero = 6, FirstHeroId = 10, FirstHeroPrice = 8800;
    // Hero 6 has to be among the released ones, or there is no offer to change. Only the number
    // and the price in coins are replaced; the citrine price from the loop stays.
    Offer& first = *Find(ItemType::Ksatriya, FirstHero);
    first.id = FirstHeroId;
    first.price[CurrencyType::ORI] = FirstHeroPrice;
    for (const int skin : GetReleasedSkins()) {
        // Numbers that end in 00 aren't sold as skins, but the parts of such a skin are still
        // offered below. Skin 101 costs 400 + 1 * 150 = 550 citrine.
        if (skin % 100 != 0) Add(ItemType::Skin, skin, 0, 400 + skin % 4 * 150);
        for (const Game::SkinPart& part : Game::SkinData::GetSkinParts(Game::KsatriyaSkinId(skin))) {
            for (const Game::SkinTexture& look : part.textures) {
                if (look.id % 100 != 0) Add(ItemType::SkinPart, look.id, 900, 60);
            }
        }
    }
    for (const Game::VahanaSkinId mount : Engine::ValuesOf<Game::VahanaSkinId>()) {
        if (int(mount) != 0) Add(ItemType::Vahana, int(mount), 0, 550);
    }
    // The guild's founding asks for the price of its deed under this number.
    constexpr int DeedId = 475;
    Add(ItemType::Item, int(Client::ItemId::CONS104_01), 0, 300).id = DeedId;
    constexpr struct {
        int item, coins, citrine;
    } items[] = {{101, 400, 20}, {102, 900, 45},  {103, 1800, 90}, {10101, 1200, 60},
                 {90101, 0, 50}, {10201, 0, 150}, {10301, 0, 200}};
    for (const auto& [item, coins, citrine] : items) Add(ItemType::Item, item, coins, citrine);
    // Box 1 costs 1100 coins or 60 citrine and box 2 costs 1500 or 80. 301 and 302 cost the same
    // as these, since only the last two digits count.
    for (const int box : {1, 2, 3, 301, 302}) Add(ItemType::Box, box, 700 + box % 100 * 400, 40 + box % 100 * 20);

    // A second offer for box 1, with several at once. `Find` by type and item stops at the
    // earlier, single one, so this one is reached by its number.
    Add(ItemType::Box, 1, 10'000, 0, Content::FindBox(Client::BoxItemId::BOX0001_11).things);

    for (const Content::Bundle& each : Content::Bundles()) {
        // `Add` enters the bundle as a single thing, which is then replaced by its real contents.
        // These mustn't be empty, because `AmountOf` and `Buy` look at the first of them.
        Offer& bundle = Add(Bundle, int(each.id), 0, 650);
        bundle.id = int(each.id);
        bundle.things = each.things;
        bundle.mostOften = 1;
        featured.push_back(bundle.id);
    }
    featured.push_back(Find(ItemType::Skin, 101)->id);
    constexpr struct {
        ItemType type;
        int item, amount, price, mostOften;
    } lotus[] = {{ItemType::Ksatriya, 22, 1, 400, 1}, {ItemType::Skin, 301, 1, 600, 1},
                 {ItemType::Item, 10101, 1, 15, 10},  {ItemType::Box, 301, 1, 40, 5},
                 {ItemType::Item, 100'601, 1, 20, 3}, {ItemType::Item, 101, 1, 12, 0}};
    for (const auto& [type, item, amount, price, mostOften] : lotus) {
        // Lotus offers have a list and numbers of their own, from 1 to 6, and `Find` doesn't see
        // them. A `mostOften` of 0 sets no limit.
        lotusOffers.push_back({.id = int(lotusOffers.size()) + 1,
                               .type = type,
                               .itemId = item,
                               .things = {{type, item, amount}},
                               .price = {{CurrencyType::Lotus, price}},
                               .mostOften = mostOften});
    }
    // Comes last, as it looks up offers for the sales and resets those for lotus.
    BeginWeek();
}

void Shop::BeginWeek() {
    // Last week's sales leave the featured list while `sales` still names them. After the new ones
    // are assigned, the old numbers would be lost and would stay featured.
    for (const Sale& sale : sales) std::erase(featured, sale.offerId);
    constexpr int FirstHero = 6;  // its price is a lesson
    std::vector<int> heroes = GetReleasedHeroes();
    std::erase(heroes, FirstHero);
    const std::array items{101, 102, 10101};
    const auto week = std::size_t(Period::Now(7).number);
    // Two neighbours in the list of heroes, moving on by two each week: with 5 heroes, week 3
    // takes places 1 and 2, week 4 places 3 and 4. Each discount is for one currency only, in
    // which the offer must have a price, as `GetPrice` reads it with `at`. Besides hero 6 at least
    // one hero must be released, or the remainder would be by zero.
    sales = {{Find(ItemType::Ksatriya, heroes[week * 2 % heroes.size()])->id, 30, CurrencyType::ORI},
             {Find(ItemType::Ksatriya, heroes[(week * 2 + 1) % heroes.size()])->id, 50, CurrencyType::Citrine},
             {Find(ItemType::Item, items[week % items.size()])->id, 20, CurrencyType::ORI}};
    for (const Sale& sale : sales) {
        if (IsUnique(Find(sale.offerId)->type)) featured.push_back(sale.offerId);  // things of use have their own page
    }
    // Limits in the lotus shop count by the week. The other offers keep their counts here, so a
    // bundle that was bought isn't on sale again.
    for (Offer& offer : lotusOffers) offer.bought = 0;
    RenewTrial();
}

// Turns the trial in the lotus shop into one for another hero, leaving out those who are free to
// play anyway. It runs again whenever the list is asked for, because the result depends on the
// purse and on the free heroes of the moment.
void Shop::RenewTrial() {
    std::vector<int> heroes = GetReleasedHeroes();
    std::erase_if(heroes, [free = GetFreeHeroes()](int hero) { return std::ranges::count(free, hero) > 0; });
    for (Offer& offer : lotusOffers) {
        if (!Client::ItemData::IsKsatriyaTrial(offer.itemId)) continue;
        const int hero = purse.FindNew(ItemType::Ksatriya, heroes, Period::Now(7).number);
        // Keeps the last two digits and changes the hero: 100'601 becomes 100'901 for hero 9. The
        // number stands in the offer and in its contents, and both must change, since the one is
        // used for recognising the trial and the other is what the player gets. When no hero is
        // found, the old trial stays.
        if (hero != 0) offer.itemId = offer.things.front().itemId = 100'000 + hero * 100 + offer.itemId % 100;
    }
}

Shop::Offer* Shop::Find(int id) {
    const auto offer = std::ranges::find(offers, id, &Offer::id);
    return offer == offers.end() ? nullptr : &*offer;
}

// Gives the first that was added, where several offers have the same type and item.
Shop::Offer* Shop::Find(ItemType type, int itemId) {
    const auto offer =
        std::ranges::find_if(offers, [=](const Offer& each) { return each.type == type && each.itemId == itemId; });
    return offer == offers.end() ? nullptr : &*offer;
}

// Works on a copy, so tickets never get into the week's own sales. For one offer and currency a
// single sale remains, that with the higher discount; on a tie the earlier one stays.
std::vector<Shop::Sale> Shop::GetSales() const {
    std::vector<Sale> all = sales;
    for (const Items::Voucher& ticket : items.GetVouchers()) {
        for (const Offer& offer : offers) {
            const auto currency = FindCurrency(ticket, offer);
            if (!currency) continue;
            // The ticket's last digit gives the discount in tens: a number ending in 3 takes off
            // 30 percent.
            const Sale his{offer.id, ticket.item % 10 * 10, *currency, "Your ticket", ticket.until, ticket.item};
            const auto same = std::ranges::find_if(
                all, [&](const Sale& each) { return each.offerId == offer.id && each.currency == currency; });
            if (same == all.end()) {
                all.push_back(his);
            } else if (same->discount < his.discount) {
                *same = his;
            }
        }
    }
    return all;
}

std::optional<Shop::Sale> Shop::FindSale(const Offer& offer, CurrencyType currency) const {
    for (const Sale& sale : GetSales()) {
        if (sale.offerId == offer.id && sale.currency == currency) return sale;
    }
    return std::nullopt;
}

// The offer must be sold for this currency, or `at` throws; `Buy` makes sure of that first.
// Multiplying comes before dividing: 350 at 50 percent off is 350 * 50 / 100 = 175, while 50 / 100
// in whole numbers would be 0.
int Shop::GetPrice(const Offer& offer, CurrencyType currency) const {
    const auto sale = FindSale(offer, currency);
    const int price = offer.price.at(currency);
    return sale ? price * (100 - sale->discount) / 100 : price;
}

bool Shop::IsOwned(const Offer& offer) const {
    // One thing that the purse has enough of is sufficient, so a bundle can't be bought when a
    // single part of it is owned.
    return std::ranges::any_of(offer.things, [this](const Thing& thing) { return purse.HasEnoughOf(thing); });
}

// Takes null for an offer that wasn't found. All refusals come before anything is given, and they
// leave `bought` as the caller passed it.
int Shop::Buy(Offer* offer, CurrencyType currency, std::vector<Thing>& bought) {
    const bool isSoldOut = offer && offer->mostOften > 0 && offer->bought >= offer->mostOften;
    if (!offer || isSoldOut) return InvalidOffer;
    if (!offer->price.contains(currency)) return InvalidCurrency;
    if (IsOwned(*offer)) return offer->things.front().itemType == ItemType::Ksatriya ? OwnedHero : OwnedSkin;
    // Fetched before the ticket is removed below, since the sale exists only as long as its ticket
    // does. It is a copy and can still be read afterwards.
    const auto sale = FindSale(*offer, currency);
    if (const int refusal = purse.Pay(currency, GetPrice(*offer, currency)); refusal != Done) return refusal;
    ++offer->bought;
    if (sale) std::erase_if(items.GetVouchers(), [&](const auto& each) { return each.item == sale->ticket; });
    bought.clear();
    // Boxes are opened at once, unless they come in a bundle.
    const int boxes = offer->type == ItemType::Box ? offer->things.front().qty : 0;
    // Each box is opened separately, so a pack of several yields several sets of contents, all in
    // one list.
    for (int i = 0; i < boxes; ++i) std::ranges::copy(items.OpenBox(offer->itemId), std::back_inserter(bought));
    if (boxes == 0) bought = offer->things;
    // What the purse returns replaces the list, so the answer to the client and the missions go by
    // what it reports. A hero that came out of a box counts for the mission just like one bought
    // directly.
    bought = purse.GiveAll(bought);
    for (const Thing& thing : bought) {
        if (thing.itemType == ItemType::Ksatriya) backEnd.Know<Missions>().Count(Feat::BuyHero);
        if (thing.itemType == ItemType::Yantra) backEnd.Know<Missions>().Count(Feat::BuyRune, thing.qty);
    }
    return Done;
}

namespace {

ShopModel::ShopBuyInfo DescribePurchase(int code, const std::vector<Thing>& bought) {
    ShopModel::ShopBuyInfo info;
    info.set_response_code(code);
    for (const Thing& thing : bought) Describe(thing, *info.add_shop_item());
    return info;
}

/// -1 where it isn't sold for that currency.
int PriceIn(const Shop::Offer& offer, CurrencyType currency) {
    // The full price, without any sale: the client learns of discounts by a request of their own.
    const auto price = offer.price.find(currency);
    return price == offer.price.end() ? -1 : price->second;
}

/// -1 for what there is only one of.
int AmountOf(const Shop::Offer& offer) { return IsUnique(offer.type) ? -1 : offer.things.front().qty; }

// A template because the lists of the two shops have different message types with the same fields.
template <class Message>
void DescribeLimit(const Shop& shop, const Shop::Offer& offer, Message& message) {
    constexpr int AsOftenAsOneLikes = -1, Many = 99;
    const bool isLimited = offer.mostOften > 0;
    message.set_max_buy(isLimited ? offer.mostOften : AsOftenAsOneLikes);
    // Owning comes first and gives 0 whatever the limit says. Otherwise an offer with a limit of
    // 10 that was bought 4 times has 6 left.
    message.set_remaining_buy(shop.IsOwned(offer)    ? 0
                              : isLimited            ? offer.mostOften - offer.bought
                              : IsUnique(offer.type) ? 1
                                                     : Many);
}

void ServeShop(BackEnd& backEnd) {
    auto& shop = backEnd.Know<Shop>();
    // The constructor has chosen the sales for the current week; this renews them while the world
    // goes on running.
    backEnd.Know<Calendar>().DayBegan.Add(&backEnd, [&shop](const NewDay& day) {
        if (day.Begins(7)) shop.BeginWeek();
    });
    backEnd.Answer("GET api/shop/v2", [&](const Request&) {
        ShopModel::ShopItemList list;
        for (const Shop::Offer& offer : shop.offers) {
            ShopModel::ShopItemSingle& item = *list.add_shoplist();
            item.set_shop_id(offer.id);
            item.set_shop_item_id(offer.itemId);
            item.set_shop_item_type(int(offer.type));
            item.set_coin(PriceIn(offer, CurrencyType::ORI));
            item.set_citrine(PriceIn(offer, CurrencyType::Citrine));
            item.set_lotus(PriceIn(offer, CurrencyType::Lotus));
            item.set_amount(AmountOf(offer));
            DescribeLimit(shop, offer, item);
            if (offer.type != Bundle) continue;
            for (const Thing& thing : offer.things) Describe(thing, *item.add_bundle());
        }
        return list;
    });
    backEnd.Answer("GET api/shop/v2/Featured", [&](const Request&) {
        ShopModel::ShopFeaturedInfo list;
        for (const int id : shop.featured) list.add_featured_list(id);
        return list;
    });
    backEnd.Answer("GET api/shop/v2/Sale", [&](const Request&) {
        ShopModel::ShopSaleResult list;
        for (const auto& [offerId, discount, currency, name, end, ticket] : shop.GetSales()) {
            ShopModel::ShopSaleItem& sale = *list.add_sales();
            sale.set_shop_id(offerId);
            sale.set_discount(discount);
            // Here the price is the reduced one. The offer is sure to be found, as sales are made
            // only from entries of `offers`.
            sale.set_price(shop.GetPrice(*shop.Find(offerId), currency));
            sale.set_currency_id(int(currency));
            sale.set_end_date(end);
            sale.set_sale_name(name);
        }
        return list;
    });
    backEnd.Answer("POST api/shop/Buy", [&](const Request& request) {
        std::vector<Thing> bought;
        // Any number may come here. One that isn't a currency of the offer is refused in `Buy`,
        // and an unknown offer arrives there as null.
        const auto currency = CurrencyType(Number(request, "currency_type"));
        const int code = shop.Buy(shop.Find(Number(request, "shop_id")), currency, bought);
        return DescribePurchase(code, bought);
    });

    backEnd.Answer("GET api/shop/Lotus", [&](const Request&) {
        // Before the list is built, so that the trial shown is the one which `Buy` will then give.
        shop.RenewTrial();
        ShopModel::ShopLotusList list;
        list.set_reset_date(Period::Now(7).end);
        for (const Shop::Offer& offer : shop.lotusOffers) {
            ShopModel::ShopLotusSingle& item = *list.add_shop_list();
            item.set_shop_lotus_item_id(offer.id);
            Describe(offer.things.front(), item);
            item.set_amount(AmountOf(offer));
            item.set_price(PriceIn(offer, CurrencyType::Lotus));
            DescribeLimit(shop, offer, item);
        }
        return list;
    });
    backEnd.Answer("POST api/shop/Lotus", [&](const Request& request) {
        std::vector<Thing> bought;
        // Searched in the lotus list, because the same number could mean something else among the
        // other offers. The currency is fixed and isn't taken from the request.
        const auto offer = std::ranges::find(shop.lotusOffers, Number(request, "shop"), &Shop::Offer::id);
        const int code = shop.Buy(offer == shop.lotusOffers.end() ? nullptr : &*offer, CurrencyType::Lotus, bought);
        return DescribePurchase(code, bought);
    });
}
PEERS_SERVE(ServeShop);
PEERS_KEEP("shop", Shop);

// ---- Skins for rent ----

constexpr struct {
    // The whole price in citrine for that many days, the same for every skin; only these three
    // lengths can be rented.
    int days, price;
} Rents[] = {{7, 60}, {15, 110}, {30, 190}};

std::vector<int> GetSkinsForRent() {
    std::vector<int> skins = GetReleasedSkins();
    // Leaves skins whose number gives 1 when divided by 4: 101 and 105 can be rented, 102 and 103
    // can't.
    std::erase_if(skins, [](int skin) { return skin % 100 == 0 || skin % 4 != 1; });
    return skins;
}

void ServeRent(BackEnd& backEnd) {
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/shop/Rent/Skin", [](const Request&) {
        ShopModel::SkinRentResult list;
        for (const int skin : GetSkinsForRent()) {
            ShopModel::SkinRentItem& item = *list.add_skin_rent_list();
            item.set_ksatriya_skin_id(skin);
            for (const auto& [days, cost] : Rents) {
                ShopModel::SkinRentPrice& price = *item.add_price_list();
                price.set_day(days);
                price.set_currency_id(int(CurrencyType::Citrine));
                price.set_price(cost);
            }
        }
        return list;
    });
    // Here only a text tells of a refusal.
    backEnd.Answer("POST api/shop/Rent/Skin", [&](const Request& request) {
        ShopModel::ShopBuyInfo info;
        const int skin = Number(request, "skin"), days = Number(request, "day");
        const auto rent = std::ranges::find_if(Rents, [=](const auto& each) { return each.days == days; });
        // Both the length and the skin are looked up again, as the request may name others than
        // were listed. The refusal below also keeps `rent` from being read when it points past the
        // table.
        const bool isOffered = rent != std::end(Rents) && std::ranges::count(GetSkinsForRent(), skin) > 0;
        if (!isOffered || purse.HasEnoughOf({ItemType::Skin, skin, 1})) {
            info.set_message("This skin can't be rented");
        } else if (purse.Pay(CurrencyType::Citrine, rent->price) != Done) {
            info.set_message("Not enough citrine");
        } else {
            // Only after the payment went through. The response code is set on this path alone; a
            // refusal leaves it unset and fills the message.
            purse.Lend(Purse::Loan::Rental, ItemType::Skin, skin, days);
            info.set_response_code(Done);
            Describe(Thing{ItemType::Skin, skin, 1}, *info.add_shop_item());
        }
        return info;
    });
}
PEERS_SERVE(ServeRent);

}  // namespace
}  // namespace Peers

// What is bought, rented, drawn and redeemed, and which reads ask anew after it.
#include "client/session/Shop.h"

#include <gmock/gmock.h>

#include "client/session/Currencies.h"
#include "client/session/Draws.h"
#include "client/session/EventMissions.h"
#include "client/session/Heroes.h"
#include "client/session/Items.h"
#include "client/session/LotusShop.h"
#include "client/session/Vouchers.h"
#include "peers/world/Events.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

// The five reads cover what a purchase can change. `After` then shows which of them ask again.
struct ShopTest : SessionTest {
    ShopTest() {
        reads = {Asks([] { return GetCurrencyData(false, ""); }), Asks(GetShopData), Asks(GetFeaturedData),
                 Asks(GetSaleData), Asks([] { return GetActiveVoucher(false); })};
    }
};

TEST_F(ShopTest, PurchaseIsReadAnew) {
    // The featured offers are missing from this list: a purchase that works leaves them as they
    // are.
    const std::string buy = "POST api/shop/Buy shop_id=5&currency_type=2",
                      after =
                          ", GET api/account/Currency, GET api/shop/v2, GET api/shop/v2/Sale, GET api/account/Voucher";
    EXPECT_EQ(After([] { return BuyItem(5, CurrencyType::Citrine, "here"); }), buy + after);
    const auto buyMany = [](int quantity) {
        return [quantity] { return BuyMultipleItem(5, CurrencyType::Citrine, quantity, "here"); };
    };
    EXPECT_EQ(After(buyMany(2)), buy + ", " + buy + after);
    // Nothing is sent for a quantity of 0, yet the reads still ask anew. `substr` takes off the
    // leading comma and space.
    EXPECT_EQ(After(buyMany(0)), after.substr(2));
    backEnd.Fail("POST api/shop/Buy", {.code = 5, .times = 1});
    EXPECT_EQ(After(buyMany(3)),
              buy +
                  ", GET api/account/Currency, GET api/shop/v2, GET api/shop/v2/Featured, GET api/shop/v2/Sale, "
                  "GET api/account/Voucher")
        << "the first refusal ends it, and all is asked anew";
    EXPECT_EQ(TakeErrors(), "Service Error 5\nThis account doesn't exist.");
    // Dropping the featured data makes that read ask again and leaves the shop's own list alone.
    EXPECT_EQ(After([] {
                  InvalidateFeaturedData();
                  return GetShopData();
              }),
              "GET api/shop/v2/Featured");
}

TEST_F(ShopTest, PurchaseIsLookedUpWhenItsAnswerIsLost) {
    constexpr int Hero = 9;
    ShopModel::ShopItemList shop;
    auto& entry = *shop.add_shoplist();
    entry.set_shop_id(5);
    entry.set_shop_item_id(Hero);
    entry.set_shop_item_type(int(ItemType::Ksatriya));
    backEnd.Answer("GET api/shop/v2", shop);
    // The shop has to be known before the purchase, since the entry tells what was bought and so
    // where to look for it.
    Await(GetShopData());
    AccountModel::KsatriyaInventory heroes;
    const auto buy = [] { return BuyItem(5, CurrencyType::ORI, "here"); };
    backEnd.Fail("POST api/shop/Buy", {.isDropped = true});
    // The hero 9 isn't in the inventory, so the purchase didn't happen. Once he is there, the same
    // lost answer counts as a success, and the result names him.
    EXPECT_FALSE(Await(buy()));
    heroes.add_pages()->set_ksatriya_id(Hero);
    backEnd.Answer("GET api/account/Inventory/Ksatriya", heroes);
    EXPECT_EQ(Told(buy()).shop_item(0).item_id(), Hero);
    Await(GetShopData());
    backEnd.Fail("", {.isDropped = true});
    // The inventory read earlier already holds the hero, but that is no proof. The task waits
    // until the back end can be asked again.
    const auto inAnOutage = buy();
    app.Run(60);
    EXPECT_FALSE(inAnOutage.IsDone()) << "what was known before tells nothing";
    backEnd.Recover();
    EXPECT_TRUE(Await(inAnOutage));
    backEnd.Fail("POST api/shop/Buy", {.isDropped = true});

    // Owning an item of this type proves nothing, so the balance decides. Coins that stay at 500
    // mean no purchase. A fall to 400 means one, with 1 thing for an entry without a bundle and 2
    // for a bundle of two.
    entry.set_shop_item_type(int(ItemType::Item));
    AccountModel::CurrencyInfo purse;
    for (const auto& [coins, things] : {std::pair(500, 0), {400, 1}, {400, 2}}) {
        for (int i = 0; things > 1 && i < things; ++i) entry.add_bundle();
        backEnd.Answer("GET api/shop/v2", shop);
        Await(GetShopData());
        purse.set_coin(500);
        backEnd.Answer("GET api/account/Currency", purse);
        // Makes 500 the balance known before the purchase. The lookup after it finds the amount
        // that is set next.
        Await(GetCurrencyData(true, ""));
        purse.set_coin(coins);
        backEnd.Answer("GET api/account/Currency", purse);
        const auto bought = Await(buy());
        EXPECT_EQ(bought ? bought->shop_item_size() : 0, things) << "it costs something";
    }

    purse.set_coin(500);
    backEnd.Answer("GET api/account/Currency", purse);
    Await(GetCurrencyData(true, ""));
    // The first purchase stays without an answer while a second one, for another entry, goes
    // through. The fall to 400 can belong to the second, so it no longer proves the first.
    backEnd.Fail("POST api/shop/Buy", {.delay = 1e6, .times = 1});
    const auto lost = buy();
    purse.set_coin(400);
    backEnd.Answer("GET api/account/Currency", purse);
    EXPECT_TRUE(Await(BuyItem(6, CurrencyType::ORI, "there")));
    EXPECT_FALSE(Await(lost)) << "something else was paid for";
}

TEST_F(ShopTest, EntriesAreFoundByWhatTheySell) {
    ShopModel::ShopItemList shop;
    for (const auto& [id, type] : {std::pair(3, ItemType::Box), {7, ItemType::Box}, {7, ItemType::Skin}}) {
        auto& entry = *shop.add_shoplist();
        // The entry is already in the list, so the ids are 1, 2 and 3. Box 7 and Skin 7 share an
        // item id, and only the type tells them apart.
        entry.set_shop_id(shop.shoplist_size());
        entry.set_shop_item_id(id);
        entry.set_shop_item_type(int(type));
    }
    backEnd.Answer("GET api/shop/v2", shop);
    EXPECT_EQ(Told(GetShopItemData(7, ItemType::Skin)).shop_id(), 3);
    EXPECT_FALSE(Await(GetShopItemData(3, ItemType::Skin)));
    EXPECT_EQ(Told(GetShopItemData(2)).shop_item_id(), 7);
    EXPECT_EQ(Await(GetItemName(9)), "");
}

TEST_F(ShopTest, OffersAndDrawsAreReadAnew) {
    reads = {Asks([] { return GetCurrencyData(false, ""); }),
             Asks(GetLotusShopData),
             Asks(GetRentalShopData),
             Asks(GetLottoLootTable),
             Asks([] { return GetInventoryItemData(false); }),
             Asks([] { return GetOwnedKsatriya(); }),
             Asks([] { return GetOwnedKsatriyaSkin(); })};
    const std::string balances = "GET api/account/Currency", items = ", GET api/account/Inventory/Item",
                      heroes = ", GET api/account/Inventory/Ksatriya", skins = ", GET api/account/Inventory/Skin",
                      lotus = "POST api/shop/Lotus shop=5, ";
    EXPECT_EQ(After([] { return BuyLotusItem(5); }), lotus + balances + ", GET api/shop/Lotus");
    EXPECT_EQ(After([] { return BuyMultipleLotusItem(5, 2); }), lotus + lotus + balances + ", GET api/shop/Lotus");
    // The refusal doesn't stop the reads: balances, rentals and skins are asked for anew all the
    // same.
    backEnd.Fail("POST api/shop/Rent/Skin", {.code = 7});
    EXPECT_EQ(After([] { return RentSkin(101, 3); }),
              "POST api/shop/Rent/Skin skin=101&day=3, " + balances + ", GET api/shop/Rent/Skin" + skins);

    EXPECT_EQ(After(PlayGacha), "POST api/gacha" + items + skins);
    EXPECT_EQ(After(PlayLotto), "POST api/lotto, " + balances + items + heroes + skins);
    // No draw is sent for 0, but the reads ask anew as after a real one.
    EXPECT_EQ(After([] { return PlayLottoMultiple(0); }), balances + items + heroes + skins);
    // The first refusal ends a series of lottos, so one of three is sent, and nothing is read
    // anew.
    backEnd.Fail("", {.message = "no", .times = 1});
    EXPECT_EQ(After([] { return PlayLottoMultiple(3); }), "POST api/lotto");
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
}

TEST_F(ShopTest, ADrawWithoutAPrizeIsNone) {
    // The failure has a code but no message. Both draws have to give nothing and still show an
    // error.
    backEnd.Fail("", {.code = 7});
    EXPECT_FALSE(Await(PlayGacha()));
    EXPECT_NE(TakeErrors(), "");
    EXPECT_FALSE(Await(PlayLotto()));
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(ShopTest, ADrawIsToldWhereItsTicketIsGone) {
    constexpr int Guests = 35, Machine = 351;
    // Each draw stands with the item that it costs. A missing ticket is how a draw without an
    // answer can be told.
    const std::pair<int, std::function<void()>> draws[] = {
        {int(ItemId::CONS101_01), [this] { Await(PlayGacha()); }},
        {int(ItemId::CONS101_01), [this] { Await(PlayMultipleGacha(5)); }},
        {int(ItemId::CONS901_01), [this] { Await(PlayLotto()); }},
        {int(ItemId::CONS901_01), [this] { Await(PlayLottoMultiple(5)); }},
        {backEnd.Know<Peers::Events>().Find(Guests)->token, [this] { Await(PlayEventGacha(Guests, Machine, 5)); }}};
    auto& purse = backEnd.Know<Peers::Purse>();
    const auto lose = [&](const auto& draw, const Peers::BackEnd::Failure& failure) {
        // Reads the items just before the draw, so that the number of tickets known is the present
        // one. The failure is lifted afterwards, for the next round.
        Await(GetInventoryItemData(true));
        backEnd.Fail("POST", failure);
        draw();
        backEnd.Recover();
        return TakeErrors();
    };
    for (const auto& [ticket, draw] : draws) {
        purse.Give({ItemType::Item, ticket, 5});
        // After the 502 the ticket is still there, so the outcome stays open. The dropped request
        // did take one, so the player is told that he has drawn. One ticket less in total also
        // shows that a series of 5 stops at the lost answer.
        const int before = purse.Count(ItemType::Item, ticket);
        EXPECT_THAT(lose(draw, {.status = 502}), testing::HasSubstr("It may have worked"));
        EXPECT_THAT(lose(draw, {.isDropped = true}), testing::HasSubstr("you have drawn"));
        EXPECT_EQ(purse.Count(ItemType::Item, ticket), before - 1) << "without an answer it ends";
    }
    // The items aren't read by the test between these two draws. The ticket that the first one
    // took must not be held as proof for the second.
    lose([this] { Await(PlayGacha()); }, {.isDropped = true});
    backEnd.Fail("POST", {.status = 502});
    Await(PlayGacha());
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("It may have worked")) << "the draw before it took the ticket";
}

TEST_F(ShopTest, GachaGoesOnAfterARefusal) {
    phone.TakeCalls();
    int play = 0;
    backEnd.Answer("POST api/gacha", [&play](const auto&) {
        ShopModel::GachaResult result;
        // Every second draw is refused, so of five the draws 1, 3 and 5 bring a prize. The two
        // refusals show a single error, and the phone is still told the quantity asked for, 5.
        if (++play % 2 == 0) result.set_message("no");
        return result;
    });
    EXPECT_EQ(Told(PlayMultipleGacha(5)).size(), 3);
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
    EXPECT_THAT(phone.TakeCalls(), testing::Contains(testing::HasSubstr("\"quantity\":5")));
    backEnd.Fail("", {.message = "no"});
    // With each draw refused there is no result at all, rather than an empty list.
    EXPECT_FALSE(Await(PlayMultipleGacha(2)));
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
    TakeRequests();
    backEnd.Fail("POST api/gacha", {.isDropped = true});
    EXPECT_FALSE(Await(PlayMultipleGacha(3)));
    // The items are asked for to look for the missing ticket, and no second draw follows.
    EXPECT_EQ(TakeRequests(), "POST api/gacha, GET api/account/Inventory/Item") << "without a connection it ends";
    backEnd.Recover();
    app.Run(1);
    TakeRequests();
    const auto draws = PlayMultipleGacha(3);
    // The player changes while the first draw is under way. The two that are left must not be sent
    // in the name of the new one.
    Credential::New(8, 1);
    Await(draws);
    EXPECT_EQ(TakeRequests(), "POST api/gacha") << "nobody draws with another player's tokens";
}

}  // namespace
}  // namespace Client::SessionData

/*
 * Plays the shop's purchase and exchange popups as a player would, on a stage with its own back
 * end. A test asks for a popup, taps or types into it by object name, and awaits the task for what
 * was chosen. The fixture leaves the player 250 of currency 1 and nothing of 2 and 3, so what can
 * be paid is known beforehand. End turns a payment into text such as "1 x 2", currency first, and
 * a popup that was closed gives currency -1.
 */
#include "menu/widgets/trade/Purchases.h"

#include <gtest/gtest.h>

#include "client/ids/ItemType.h"
#include "engine/core/App.h"
#include "foundation/Button.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu {
namespace {

using Client::ItemType;

struct Purchases : testing::Test {
    Purchases() {
        // Taking as much as is counted brings these balances to zero, whatever the stage begins
        // with, so that the 250 below is exact.
        auto& purse = stage.backEnd.Know<Peers::Purse>();
        for (const int currency : {1, 2, 3}) {
            purse.Take({ItemType::Currency, currency, purse.Count(ItemType::Currency, currency)});
        }
        purse.Give({ItemType::Currency, 1, 250});
    }
    // A price of -1 means the goods aren't sold for that currency. Ori is currency 1, citrine 2
    // and lotus 3.
    static ShopModel::ShopItemSingle Sell(ItemType type, int id, int ori, int citrine, int remaining) {
        ShopModel::ShopItemSingle goods;
        goods.set_shop_item_type(int(type));
        goods.set_shop_item_id(id);
        goods.set_amount(1);
        goods.set_coin(ori);
        goods.set_citrine(citrine);
        goods.set_lotus(-1);
        goods.set_remaining_buy(remaining);
        return goods;
    }
    std::string End(Engine::Task<Payment> payment) {
        const Payment answer = Engine::App::Current().Await(std::move(payment));
        return fmt::format("{} x {}", answer.currency, answer.quantity);
    }
    Peers::Stage stage;
};

TEST_F(Purchases, CountAndWarnOfWhatThePlayerCannotPay) {
    // With 250 at a price of 100, two can be paid (200) and three can't (300), so the second tap
    // brings the warning and locks the button.
    auto payment = AskPurchase(Sell(ItemType::Item, 10101, 100, -1, 3), HowMany::AsHeLikes);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 100");
    stage.Tap("addQtyButton");
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 200");
    stage.Tap("addQtyButton");
    EXPECT_TRUE(stage.Sees("Not enough ORI"));
    EXPECT_THROW(stage.Tap("oriButton"), Engine::Untouchable);
    // The typed 150 is cut to 99. One more tap goes round to 1 and the next makes it 2, which is
    // the quantity paid for below.
    stage.Type("quantityText", "150");
    stage.Tap("addQtyButton");  // from the most, 99, on to the first
    EXPECT_FALSE(stage.Sees("Not enough ORI"));
    stage.Tap("addQtyButton");
    stage.Tap("oriButton");
    EXPECT_EQ(End(payment), "1 x 2");

    // A hero can't be bought more than once even with AsHeLikes, and neither can an item with
    // HowMany::One.
    for (const auto& [type, howMany] :
         {std::pair(ItemType::Ksatriya, HowMany::AsHeLikes), {ItemType::Item, HowMany::One}}) {
        payment = AskPurchase(Sell(type, 3, 100, -1, 1), howMany);
        EXPECT_THROW(stage.Tap("addQtyButton"), Engine::Untouchable);
        stage.Back();
        EXPECT_EQ(End(payment), "-1 x 1");
    }
}

TEST_F(Purchases, TakeTheDiscountOfItsCurrencyOnly) {
    ShopModel::ShopSaleItem discount;
    discount.set_currency_id(2);
    discount.set_price(5);
    // The discount is in currency 2 and these goods cost currency 1, so the price stays 100.
    // Below, where citrine is accepted too, its price of 20 becomes 5.
    auto payment = AskPurchase(Sell(ItemType::Item, 10101, 100, -1, 1), discount, HowMany::AsHeLikes);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 100");
    stage.Back();
    payment = AskPurchase(Sell(ItemType::Item, 10101, 100, 20, 1), discount, HowMany::AsHeLikes);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("citrineButton"), "<sprite index=1> 5");
    const auto placeOf = [](const char* button) {
        const auto* found = Engine::As<const Engine::Component>(Peers::Player::Find(button).front());
        return found->GetObject().GetRect()->GetAnchoredPosition().x;
    };
    // Two prices put their buttons at equal distances left and right of the middle.
    EXPECT_EQ(placeOf("oriButton"), -170);
    EXPECT_EQ(placeOf("citrineButton"), 170);
    stage.Back();

    ShopModel::ShopLotusSingle goods;
    goods.set_item_type(int(ItemType::Ksatriya));
    goods.set_item_id(3);
    // A price of 0 is still an offer, unlike -1, and can be paid from an empty purse.
    goods.set_price(0);
    payment = AskPurchase(goods);
    stage.Tap("lotusButton");
    EXPECT_EQ(End(payment), "3 x 1");
}

TEST_F(Purchases, WaitForTheBalance) {
    // The balance fails to arrive once. The price shows anyway, but the button can't be touched
    // until a later request has brought the balance.
    stage.backEnd.Fail("GET api/account/Currency", {.status = 500, .times = 1});
    const auto payment = AskPurchase(Sell(ItemType::Item, 10101, 100, -1, 1), HowMany::AsHeLikes);
    stage.Run(1);
    stage.TakeErrors();
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 100");
    EXPECT_THROW(stage.Tap("oriButton"), Engine::Untouchable);
    stage.Run(6);
    stage.Tap("oriButton");
    EXPECT_EQ(End(payment), "1 x 1");
}

TEST_F(Purchases, FragmentsAreTradedForAHero) {
    auto answer = AskExchange(Game::KsatriyaId(3));
    EXPECT_TRUE(stage.Sees("Trade your fragments for this hero?"));
    stage.Tap("exchangeButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), 1);
    // A skin can be asked for in the same way, and closing the popup answers -1.
    answer = AskExchange(Game::KsatriyaSkinId(301));
    stage.Tap("closeButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), -1);
}

}  // namespace
}  // namespace Menu

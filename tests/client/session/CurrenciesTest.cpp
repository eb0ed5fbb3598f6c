/*
 * Checks that balance listeners hear only real changes, and that a balance is read again after a
 * purchase whose reply was lost. Own() sets what the back end will answer, the listeners append to
 * one shared string, and Heard() hands that string over and empties it. In the second test the
 * balance is read once before its listener is added, or the starting 500 would be heard too.
 */
#include "client/session/Currencies.h"

#include "client/analytics/DataCollection.h"
#include "client/session/RunePages.h"
#include "client/session/Shop.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

struct CurrenciesTest : SessionTest {
    void Own(int ori, int citrine, int lotus) {
        AccountModel::CurrencyInfo info;
        info.set_coin(ori);
        info.set_citrine(citrine);
        info.set_lotus(lotus);
        backEnd.Answer("GET api/account/Currency", info);
    }
    std::string Heard() { return std::exchange(heard, {}); }

    std::string heard;
};

TEST_F(CurrenciesTest, ChangesAreAnnouncedWithWhatCausedThem) {
    const auto hear = [this](const char* name) {
        return [this, name](int now) { heard += name + std::to_string(now); };
    };
    ORIChanged.Add(&network, hear(" ORI "));
    CitrineChanged.Add(&network, hear(" Citrine "));
    LotusChanged.Add(&network, hear(" Lotus "));
    const auto calls = [this] { return fmt::format("{}", fmt::join(phone.TakeCalls(), " ")); };

    Own(500, 20, 0);
    // Lotus stays at the 0 it started from, so only two of the three balances are announced.
    EXPECT_EQ(Await(GetORI()) + Await(GetCitrine()) + Await(GetLotus()), 520);
    EXPECT_EQ(Heard(), " ORI 500 Citrine 20");
    EXPECT_EQ(calls(), "") << "nothing that the player did changed them";
    Own(500, 20, 3);
    Await(GetCurrencyData(true, DataCollection::ClaimMail));
    EXPECT_EQ(Heard(), " Lotus 3");
    EXPECT_NE(calls().find(DataCollection::ClaimMail), std::string::npos);
    // The balances are the same as before, so nothing is announced and the phone gets no call.
    Await(GetCurrencyData(true, DataCollection::ClaimMail));
    EXPECT_EQ(Heard() + calls(), "");

    backEnd.Fail("", {.message = "no"});
    EXPECT_FALSE(Await(GetCurrencyData(true, "")));
    EXPECT_EQ(Await(GetORI()), 0);
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
}

TEST_F(CurrenciesTest, WhatALostPurchaseHasCostIsAnnounced) {
    Own(500, 0, 0);
    Await(GetORI());
    ORIChanged.Add(&network, [this](int now) { heard += std::to_string(now) + " "; });
    const auto lose = [this](auto buy, int left) {
        Own(left, 0, 0);
        // Only one request is dropped: the purchase fails, while the read of the balance after it
        // gets through.
        backEnd.Fail("", {.isDropped = true, .times = 1});
        Await(buy());
        app.Run(1);
    };
    lose([] { return BuyItem(5, CurrencyType::ORI, ""); }, 300);
    lose(PurchaseYantraPage, 100);
    EXPECT_EQ(Heard(), "300 100 ");
}

}  // namespace
}  // namespace Client::SessionData

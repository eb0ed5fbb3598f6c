// Buying Citrine, whatever becomes of the purchase.
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/device/Payments.h"
#include "engine/device/ScriptedDevice.h"
#include "peers/stage/Stage.h"
#include "peers/world/Keeper.h"
#include "peers/world/TopUps.h"

namespace Menu::Shop {
namespace {

using enum Engine::Purchase::Outcome;
using Services::CurrencyType;
using testing::Contains, testing::HasSubstr, testing::IsEmpty, testing::Not;

// Opens the Citrine shop before each test and gives access to the purse, the simulated purchase
// and the handover of top-ups. The members are initialised before the constructor's body runs, so
// before holds the balance from before the shop was opened.
struct CitrineShopTest : testing::Test {
    CitrineShopTest() {
        stage.Open("citrineshop");
        stage.Run(1);
    }
    int GetBalance() { return stage.backEnd.Know<Peers::Purse>().GetBalance(CurrencyType::Citrine); }

    // Has to stay the first member: the references below are taken from it, and before calls
    // GetBalance(), which already needs its back end.
    Peers::Stage stage;
    Engine::Purchase& purchase = stage.GetPhone().purchase;
    Peers::TopUps& topUps = stage.backEnd.Know<Peers::TopUps>();
    const int before = GetBalance();
};

TEST_F(CitrineShopTest, SellsPacksWithTheirBonuses) {
    EXPECT_EQ(stage.Read("amountText"), "60 Citrine");
    EXPECT_EQ(stage.Read("amountText", 2), "500 (+50) Citrine");
    EXPECT_EQ(stage.Read("priceText", 2), "Rp119.000");
    EXPECT_EQ(stage.Find("bonusButton").size(), 1u);
    purchase = {.outcome = Bought, .currency = "IDR"};
    stage.TapText("500 (+50) Citrine");
    stage.Run(1);
    // The player gets 100 more than the 550 which the tile promises, and the popup has to name the
    // whole sum.
    EXPECT_EQ(GetBalance() - before, 650);
    EXPECT_EQ(stage.Read("quantity"), "650");
    // The report carries the bare number 119000, not the text Rp119.000 of the tile, together with
    // the currency which the purchase returned.
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains(HasSubstr(R"("price":119000,"currency":"IDR")")));
}

TEST_F(CitrineShopTest, TellsWhenNothingWasPaid) {
    purchase.outcome = Canceled;
    stage.TapText("60 Citrine");
    // Canceling is the player's own choice and needs no message, whereas the failure below shows
    // its reason and has to be confirmed.
    EXPECT_THAT(stage.Find("okButton"), IsEmpty());
    purchase = {.outcome = Failed, .reason = "Your card was declined."};
    stage.TapText("60 Citrine");
    EXPECT_TRUE(stage.Sees("Your card was declined.\nYou haven't paid anything."));
    stage.Tap("okButton");
    EXPECT_EQ(GetBalance(), before);
    EXPECT_THAT(stage.Find("paidText"), IsEmpty());
}

/// The back end needs a while, and the shop's answer gets lost.
TEST_F(CitrineShopTest, ForgetsNoPayment) {
    topUps.delay = 20;
    purchase.outcome = Unanswered;
    stage.TapText("60 Citrine");
    EXPECT_EQ(stage.Find("paidText").size(), 1u);
    // Throws away the calls of the first purchase, so that the search for Buy below concerns the
    // second tap alone.
    stage.GetPhone().TakeCalls();
    stage.TapText("60 Citrine");
    EXPECT_TRUE(stage.Sees("Your Citrine will be in your purse in a moment. You don't have to pay again."));
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Not(Contains(HasSubstr("Buy")))) << "paid for once";
    stage.Tap("okButton");

    // The shop is closed while the 20 seconds pass, so the handover can't depend on its page. The
    // popup with the 60 waits for the next visit.
    stage.Clear();
    stage.Run(20);
    stage.Open("citrineshop");
    stage.Run(1);
    EXPECT_EQ(GetBalance() - before, 60);
    EXPECT_EQ(stage.Read("quantity"), "60") << "he is told once it has come";
    stage.Tap("okButton");
    EXPECT_THAT(stage.Find("paidText"), IsEmpty());

    topUps.delay = 0;  // the payment is settled before anybody can ask
    stage.TapText("60 Citrine");
    EXPECT_TRUE(std::ranges::any_of(stage.GetTexts(), [](const std::string& text) {
        return text.starts_with("The shop doesn't answer. If you have paid");
    }));
}

/// The shop says that it failed, though the money is gone.
TEST_F(CitrineShopTest, SellsNoPackTwice) {
    topUps.delay = 10;
    // The payment is already open when the tile is tapped. The shop has to notice it before it
    // sends a Buy.
    Engine::Payments::Make("trivanta.citrine.60");
    purchase = {.outcome = Failed};
    stage.TapText("60 Citrine");
    EXPECT_TRUE(stage.Sees("You don't have to pay again."));
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Not(Contains(HasSubstr("Buy"))));
    stage.Tap("okButton");
    stage.Clear();
    // Twelve seconds outlast the delay of ten. No page has been opened since Clear(), and the
    // popup has to come all the same.
    stage.Run(12);
    EXPECT_EQ(stage.Read("quantity"), "60") << "wherever he is";
}

TEST_F(CitrineShopTest, HandsOverWhatWasPaidForBeforeTheProgramEnded) {
    // Keeps the fixture's own TopUps from delivering during the test, so the 315 Citrine can only
    // come from the second one created below.
    topUps.delay = 1e6;
    Engine::Payments::Make("trivanta.citrine.300");
    const auto next = Engine::Make<Peers::TopUps>(stage.backEnd);  // as it stands after the next start
    stage.Run(0.1);
    EXPECT_EQ(GetBalance() - before, 315);
    EXPECT_THAT(Engine::Payments::GetOpen(), IsEmpty());
}

/// The program may end at any moment.
TEST_F(CitrineShopTest, HandsOverOnceWhateverWasWrittenDown) {
    // While saving fails, the Citrine is credited but the payment stays open, which lets the loop
    // below hand over the same payment twice.
    stage.backEnd.save = [] { return false; };
    const std::string unpaid = Peers::Keeper::Write(stage.backEnd);
    Engine::Payments::Make("trivanta.citrine.60");
    EXPECT_EQ(GetBalance() - before, 60);
    ASSERT_EQ(Engine::Payments::GetOpen().size(), 1u) << "until it is written down";
    // The first state already contains the 60 Citrine, so handing over must add nothing. The
    // second was written before the payment, so it must add 60. Both end at the same balance.
    for (const std::string& kept : {Peers::Keeper::Write(stage.backEnd), unpaid}) {
        ASSERT_TRUE(Peers::Keeper::Read(stage.backEnd, kept));
        Forget(topUps.HandOver(Engine::Payments::GetOpen().front()));
        EXPECT_EQ(GetBalance() - before, 60);
    }
}

/// A client that is another program closes the payment when it is named.
TEST_F(CitrineShopTest, NamesWhatItHasHandedOverForGood) {
    bool isOnDisk = false;
    // Captured by reference, so setting isOnDisk later changes what the next save reports.
    stage.backEnd.save = [&] { return isOnDisk; };
    const auto tell = [&] {
        return Engine::App::Current().Await(stage.backEnd.Handle({.verb = Engine::HttpVerb::Post,
                                                                  .path = "/api/IAP/Payment",
                                                                  .body = "payment=5&product=trivanta.citrine.60"}));
    };
    EXPECT_FALSE(tell().IsSuccess());
    isOnDisk = true;
    // The answer repeats the number of the payment, but only once the purse could be saved. Though
    // the payment was named twice, the balance rises by 60 once.
    EXPECT_EQ(tell().body, "5");
    EXPECT_EQ(GetBalance() - before, 60);
}

}  // namespace
}  // namespace Menu::Shop

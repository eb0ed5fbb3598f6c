/*
 * Buys from the pages of the general shop the way a player does, and checks the purse, the
 * requests sent, the messages and the path of the menu. The fixture fills the purse first, and the
 * tests then change offers, sales or answers directly at the back end behind the stage. The client
 * goes on believing what it has loaded for some seconds, so a test either passes that time to see
 * a change or uses it to catch the client with outdated knowledge. Logs of requests and calls are
 * emptied where a later check should count only what follows.
 */
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "engine/core/App.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "menu/shop/ShopPage.h"
#include "menu/widgets/heroes/IKsatriyaShopTutorial.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"
#include "peers/world/Shop.h"

namespace Menu::Shop {
namespace {

using Client::ItemType;
using Foundation::MenuManager;
using Services::CurrencyType;
using testing::Contains, testing::IsEmpty, testing::Not;

/// A player with the heroes 1, 3 and 7, and with enough of every currency.
struct ShopTest : testing::Test {
    // Currencies 1 to 3 are filled up so that no purchase fails for want of money unless a test
    // takes some away.
    ShopTest() {
        for (const int currency : {1, 2, 3}) purse.Give({ItemType::Currency, currency, 50'000});
    }
    void Open(const std::string& page) {
        stage.Open("generalshop/" + page);
        stage.Run(1);
    }
    long CountRequests(const std::string& beginning) {
        // Taking the requests empties the log, so each call counts only what was sent since the
        // last one.
        return std::ranges::count_if(stage.TakeRequests(),
                                     [&](const std::string& each) { return each.starts_with(beginning); });
    }
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
    Peers::Shop& shop = stage.backEnd.Know<Peers::Shop>();
};

TEST_F(ShopTest, BeginsWithWhatIsFeaturedAndIsLeftFromAnyPage) {
    stage.Open("generalshop");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "generalshop/featured");
    stage.TapText("Items");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "generalshop/item");
    // One step back leaves the whole shop, although two of its pages were shown. Changing pages
    // adds no steps to go back through.
    stage.Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

TEST_F(ShopTest, AsksNobodyWhoHasLeft) {
    const struct {
        const char* route;
        std::function<void()> buy;
    } cases[] = {{"generalshop/ksatriya", [this] { stage.TapText("Petrel"); }},
                 {"ksatriyadetail", [this] { stage.Tap("buyButton"); }}};
    for (const auto& [route, buy] : cases) {
        SCOPED_TRACE(route);
        stage.Open(route, {Game::KsatriyaId(6)});
        stage.Run(1);
        // Without this the client could answer from memory, and the delayed request below would
        // never be needed.
        Client::SessionData::CellBase::ForgetAll();
        stage.backEnd.Fail("GET api/shop/v2", {.delay = 3, .times = 1});
        buy();
        // Leaves before the three seconds are over. The five seconds that follow let the answer
        // arrive on another page, where it must not open a purchase popup.
        stage.Open("inbox");
        stage.Run(5);
        EXPECT_EQ(MenuManager::GetPopupCount(), 0);
        stage.Clear();
    }
}

/// Each page sells in its own way.
TEST_F(ShopTest, SellsOnEveryPage) {
    // A hero or skin ends on the page that presents it, other goods on a popup with acceptButton.
    // The Dawn Bundle is the exception: it contains hero 10 but ends on the popup.
    const struct {
        const char *page, *tile, *pay;
        Peers::Thing gained;  // nothing for what is up to chance
        const char* seenThen;
    } cases[] = {
        {"featured", "Dawn Bundle", "citrineButton", {ItemType::Ksatriya, 10, 1}, "acceptButton"},
        {"featured", "Festive Banyan", "citrineButton", {ItemType::Skin, 101, 1}, "newKsatriyaText"},
        {"ksatriya", "Petrel", "oriButton", {ItemType::Ksatriya, 6, 1}, "newKsatriyaText"},
        {"skin", "Moonlit Heron", "citrineButton", {ItemType::Skin, 302, 1}, "newKsatriyaText"},
        {"rentalskin", "Festive Lark", "citrineButton", {ItemType::Skin, 401, 1}, "newKsatriyaText"},
        {"vahana", "Cloud Deer", "citrineButton", {ItemType::Vahana, 2, 1}, "acceptButton"},
        {"item", "Lotto Ticket", "citrineButton", {ItemType::Item, 90101, 1}, "acceptButton"},
        {"item", "Travel Chest", "oriButton", {}, "acceptButton"},
        {"yantra", "Eleven Rune Boxes", "oriButton", {}, "acceptButton"},
        {"lotus", "Civet", "lotusButton", {ItemType::Ksatriya, 22, 1}, "newKsatriyaText"},
        {"lotus", "Rune Box", "lotusButton", {}, "acceptButton"},
    };
    for (const auto& [page, tile, pay, gained, seenThen] : cases) {
        SCOPED_TRACE(std::string(page) + ": " + tile);
        // Counted anew for each case, because earlier purchases may have added runes.
        const std::size_t runes = purse.GetRunes().size();
        Open(page);
        // Some tiles lie below the visible part of the page and have to be dragged into view
        // before they can be tapped.
        if (!stage.Sees(tile)) stage.Drag("scrollView", {0, 600});
        stage.TapText(tile);
        stage.Tap(pay);
        stage.Run(4);
        EXPECT_EQ(stage.Find(seenThen).size(), 1u);
        // An empty Thing has the item id 0, which skips this check for goods whose content is up
        // to chance.
        if (gained.itemId > 0) EXPECT_TRUE(purse.Has(gained.itemType, gained.itemId));
        if (std::string(tile) == "Eleven Rune Boxes") EXPECT_EQ(purse.GetRunes().size(), runes + 11);
        EXPECT_THAT(stage.TakeErrors(), IsEmpty());
        stage.Clear();
    }
}

TEST_F(ShopTest, ShowsWhatWasPaidForWhenTheMoneyRunsOut) {
    Open("item");
    stage.TapText("Fortune Ticket");
    // The quantity starts at 1, so two taps make it 3.
    for (int i = 0; i < 2; ++i) stage.Tap("addQtyButton");
    // The page still offers three pieces, while the back end will now refuse the third.
    shop.Find(ItemType::Item, 10101)->mostOften = 2;  // somebody changed it meanwhile
    stage.TakeRequests();
    stage.Tap("oriButton");
    stage.Run(2);
    // Each piece is a request of its own. The third fails, so an error is reported, but the popup
    // still has to show the two that were paid for.
    EXPECT_EQ(CountRequests("POST api/shop/Buy"), 3);
    EXPECT_THAT(stage.TakeErrors(), Not(IsEmpty()));
    EXPECT_EQ(stage.Read("quantity"), "2");
    stage.Tap("acceptButton");
    stage.Run(11);  // for so long the client believes that it knows
    Open("item");
    // Shows how many may still be bought, out of the limit of two.
    EXPECT_EQ(stage.Read("limitValue"), "0 / 2");
    stage.TapText("Fortune Ticket");
    EXPECT_THAT(stage.Find("oriButton"), IsEmpty()) << "sold out";
}

TEST_F(ShopTest, TellsTheAttributionServiceOfPurchasesOnly) {
    // These tokens live outside the fixture, so they are emptied again at the end and don't reach
    // the tests that follow.
    shopTokens = {.itemPressed = "pressed", .itemBought = "bought"};
    Open("item");
    stage.TapText("Lotto Ticket");
    stage.Tap("cancelButton");
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("Track pressed"));
    // Opening the offer is tracked as pressed, but canceling it must send nothing to the back end.
    EXPECT_EQ(CountRequests("POST"), 0);
    stage.TapText("Lotto Ticket");
    stage.Tap("citrineButton");
    stage.Run(1);
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("Track bought"));
    shopTokens = {};
}

// ---- What tiles tell ----

TEST_F(ShopTest, PutsSalesOnTilesUntilTheGoodsAreBought) {
    // Half off the 3200 ORI of hero 9, the Otter, gives the 1600 on the tile.
    shop.sales = {{shop.Find(ItemType::Ksatriya, 9)->id, 50, CurrencyType::ORI}};
    Open("ksatriya");
    EXPECT_EQ(stage.Read("discountButton"), "-50%");
    EXPECT_TRUE(stage.Sees("<sprite index=0> 1600"));
    stage.Tap("discountButton");
    EXPECT_EQ(stage.Read("discountInfoPreviousPrice"), "<sprite index=0> 3200");
    stage.Tap("exitDiscountButton");
    // Ends the sale but keeps it aside, so that the same one can be put back below.
    const auto sales = std::exchange(shop.sales, {});
    stage.Run(31);  // for so long the client believes that it knows
    // The page has stayed open the whole time. Opening the offer has to fetch the price anew, and
    // afterwards the tile must have lost its discount too.
    stage.TapText("Otter");
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 3200") << "the sale has ended";
    stage.Back();
    EXPECT_THAT(stage.Find("discountButton"), IsEmpty());
    shop.sales = sales;
    stage.Run(31);
    stage.TapText("Otter");
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 1600");
    stage.Tap("oriButton");
    stage.Run(2);
    stage.Back();
    stage.Run(1);
    EXPECT_THAT(stage.Find("discountButton"), IsEmpty());
    // The three heroes from the start and the Otter.
    EXPECT_EQ(stage.Find("obtainedObject").size(), 4u);
}

TEST_F(ShopTest, TakesATicketForOneHero) {
    shop.sales.clear();
    for (const int hero : {5, 14})
        shop.sales.push_back({shop.Find(ItemType::Ksatriya, hero)->id, 30, CurrencyType::ORI});
    // The Otter's own sale is for Citrine only, so it must stand unchanged beside the ticket,
    // which lowers his price in ORI.
    shop.sales.push_back({shop.Find(ItemType::Ksatriya, 9)->id, 50, CurrencyType::Citrine});
    purse.Give({ItemType::Item, 90202, 1});
    // Loads the prices before the ticket is used, so the second visit has to show more than what
    // the page already knew.
    Open("ksatriya");
    stage.Open("inventory");
    stage.TapText("Hero Ticket");
    stage.Tap("useButtons");
    stage.Tap("confirmButton");
    stage.Run(3);
    Open("ksatriya");
    // The ticket takes 20% off: 3200 becomes 2560.
    EXPECT_TRUE(stage.Sees("<sprite index=0> 2560")) << "of 3200";
    stage.TapText("Otter");
    EXPECT_EQ(stage.Read("oriButton"), "<sprite index=0> 2560");
    EXPECT_EQ(stage.Read("citrineButton"), "<sprite index=1> 100") << "his sale goes on beside it";
    stage.Tap("oriButton");
    stage.Run(2);
    stage.Back();
    stage.Run(1);
    // The Otter is bought and his discounts are gone. The sales on heroes 5 and 14 remain.
    EXPECT_THAT(stage.Find("discountButton"), testing::SizeIs(2)) << "the shop's own sales stay";
}

TEST_F(ShopTest, LeavesOutWhatThePlayerDoesNotWantToSee) {
    purse.Lend(Peers::Purse::Loan::Trial, ItemType::Ksatriya, 6, 3);
    Open("ksatriya");
    const std::size_t all = stage.Find("ksatriyaName").size();
    EXPECT_EQ(stage.Find("obtainedObject").size(), 3u) << "what is lent can be bought";
    stage.Tap("obtainedToggle");
    // Four names go, one more than the marks counted above, so the toggle doesn't simply follow
    // those marks.
    EXPECT_EQ(stage.Find("ksatriyaName").size(), all - 4);
    stage.Tap("rolesDropdown");
    stage.TapText("Mage");
    for (std::size_t i = 0; i < stage.Find("ksatriyaRole").size(); ++i) {
        EXPECT_EQ(stage.Read("ksatriyaRole", int(i)), "Mage");
    }
    stage.TapText("Skins");
    stage.Tap("ksatriyaDropdown");
    stage.TapText("Lark");
    EXPECT_EQ(stage.Find("skinName").size(), 2u);
    stage.Tap("detailButton");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "ksatriyadetail");
}

TEST_F(ShopTest, SellsNobodyWhatHeHasAlready) {
    const std::string owned = "GET api/account/Inventory/Ksatriya";
    purse.Give({ItemType::Skin, 101, 1});
    // The answer comes three seconds late. Until then the page may show neither heroes, which
    // might be his already, nor the text for an empty page.
    stage.backEnd.Fail(owned, {.delay = 3});
    Open("ksatriya");
    EXPECT_THAT(stage.Find("ksatriyaName"), IsEmpty()) << "nobody knows yet";
    EXPECT_FALSE(stage.Sees("There is nothing here right now."));
    stage.Run(3);
    EXPECT_EQ(stage.Find("obtainedObject").size(), 3u);

    stage.Clear();

    stage.PlayForAYear();  // all is asked anew
    // Without a number of times this failure goes on until Recover().
    stage.backEnd.Fail(owned, {.status = 500});
    Open("ksatriya");
    EXPECT_THAT(stage.Find("ksatriyaName"), Not(IsEmpty()));
    // The heroes are still shown, but without a price, so that nobody pays for a hero he may
    // already have.
    EXPECT_THAT(stage.Find("oriBox"), IsEmpty()) << "nobody knows what is his";
    stage.backEnd.Recover();
    stage.Clear();

    Open("featured");
    stage.TapText("Festive Banyan");
    // This is skin 101, given at the start of the test, so tapping it must not offer it again.
    EXPECT_EQ(MenuManager::GetPopupCount(), 0);
}

// ---- Rentals ----

TEST_F(ShopTest, LendsSkinsOnlyWhenThePlayerPays) {
    Open("rentalskin");
    stage.TapText("Festive Lark");
    stage.Tap("dropdown");
    stage.TapText("30-day rental");
    // Choosing a duration must not yet buy anything, so the log is emptied before going back and
    // has to stay free of POST requests.
    stage.TakeRequests();
    stage.Back();
    EXPECT_EQ(CountRequests("POST"), 0);

    stage.TapText("Festive Lark");
    stage.Tap("dropdown");
    stage.TapText("15-day rental");
    stage.Tap("citrineButton");
    stage.Run(2);
    stage.Back();
    stage.Run(1);
    // A few seconds of the 15 days have already passed, and the rest is rounded down to full
    // hours.
    EXPECT_EQ(stage.Read("rentalTimerText"), "Time left : 14d 23h");

    // Leaves exactly 100 Citrine, too little for 15 days but enough for 7.
    purse.Take({ItemType::Currency, 2, purse.GetBalance(CurrencyType::Citrine) - 100});
    stage.Run(11);
    stage.TapText("Festive Lark");
    stage.Tap("dropdown");
    stage.TapText("15-day rental");
    EXPECT_TRUE(stage.Sees("Not enough Citrine"));
    EXPECT_THROW(stage.Tap("citrineButton"), Engine::Untouchable);
    stage.Tap("dropdown");
    stage.TapText("7-day rental");
    stage.Tap("citrineButton");
    stage.Run(2);
    // The second rental is added to the first. 15 + 7 makes 22 days, less the seconds that have
    // passed, so whole days give 21.
    EXPECT_EQ(purse.GetTimeLeft(ItemType::Skin, 401) / 86400, 21) << "it can be rented again";

    // Now he owns for good what he had rented, and the tile must say so instead of counting down.
    purse.Give({ItemType::Skin, 401, 1});
    stage.Clear();
    stage.Run(31);  // for so long the client believes that it knows
    Open("rentalskin");
    EXPECT_TRUE(stage.Sees("Owned"));
    EXPECT_FALSE(stage.Sees("Time left"));
}

// ---- The tutorial ----

TEST_F(ShopTest, LetsTheTutorialAnswerForThePlayer) {
    Open("ksatriya");
    const auto pages = Engine::Scenes::FindAll<IKsatriyaShopTutorial>();
    // Stops the test here unless there is exactly one page, because front() needs one.
    ASSERT_EQ(pages.size(), 1u);
    IKsatriyaShopTutorial* const page = pages.front();
    const int offer = shop.Find(ItemType::Ksatriya, 6)->id;
    // Runs the program until the task has ended, so the checks after each call see its result.
    const auto await = [](Engine::Task<void> task) { Engine::App::Current().Await(std::move(task)); };
    // The list has to be loaded before a hero can be looked up in it.
    await(page->WaitLoadingData());
    EXPECT_TRUE(page->GetKsatriyaListItem(Game::KsatriyaId::KSA006));
    // Opens the offer only. The purchase itself is BuyKsatriya() below, and the log is emptied
    // between the two so that its single request can be counted.
    await(page->BuyItemByShopId(offer));
    EXPECT_EQ(MenuManager::GetPopupCount(), 1);
    stage.TakeRequests();
    await(page->BuyKsatriya(offer, CurrencyType::ORI));
    stage.Run(1);
    EXPECT_EQ(CountRequests("POST api/shop/Buy"), 1);
    EXPECT_TRUE(purse.Has(ItemType::Ksatriya, 6));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "newksatriya");
}

}  // namespace
}  // namespace Menu::Shop

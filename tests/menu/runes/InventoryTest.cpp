// The inventory: what its tabs show, and what becomes of the things in it.
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "client/session/Doubted.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/runes/inventory/InventoryCategory.h"
#include "peers/stage/Stage.h"
#include "peers/world/Items.h"

namespace Menu::Runes {
namespace {

using Peers::ItemType;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

// Some tests reckon other ids from HeroTicket: with +1 or +2 active the ticket is refused, while
// +100 doesn't stand in its way.
constexpr int RenameTicket = 10201, Booster = 101, HeroTicket = 90201;

// Each test gets its own stage with its own back end. The tests put things into the purse before
// they open the screen, and later read the purse to see what the back end really did.
struct Inventory : testing::Test {
    /// Opens the screen and presses the button of a thing.
    void Use(const char* name) {
        stage.Open("inventory");
        stage.TapText(name);
        // Which of the three buttons a thing gets depends on the thing, so the first one present
        // is tapped. FAIL ends this helper but not the test that called it.
        for (const char* button : {"useButtons0", "useButtons1", "useButtons2"}) {
            if (!stage.Find(button).empty()) return stage.Tap(button);
        }
        FAIL() << name << " has no button";
    }
    Peers::Stage stage;
    // It refers into the stage's back end, so the stage has to be declared before it.
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

TEST_F(Inventory, SortsThingsIntoTabs) {
    // Tabs are gathered in the order of GetInventoryCategories, so ElementsAre checks their order
    // too, not just which ones match.
    const auto tabsOf = [](ItemType type, int id) {
        std::vector<std::string> tabs;
        for (const std::string& tab : GetInventoryCategories()) {
            if (IsInCategory({type, id, 1}, tab)) tabs.push_back(tab);
        }
        return tabs;
    };
    EXPECT_THAT(tabsOf(ItemType::Box, 2), ElementsAre("all", "package"));
    EXPECT_THAT(tabsOf(ItemType::Item, Booster), ElementsAre("all", "items"));
    EXPECT_THAT(tabsOf(ItemType::Item, 77), ElementsAre("all")) << "which this client doesn't know";
    EXPECT_THAT(tabsOf(ItemType::Item, 100'301), ElementsAre("all", "trial"));
    // The type counts here and not the id alone: 101 lies under "items" as an Item, but under
    // "fragment" as a SkinFragment.
    EXPECT_THAT(tabsOf(ItemType::SkinFragment, Booster), ElementsAre("all", "fragment"));
    EXPECT_THAT(tabsOf(ItemType::Item, 300'003'501), ElementsAre("all", "event"));

    // The same sorting seen on the screen: the path opens the fragment tab directly, where the
    // seven fragments show and the chest, though owned, doesn't.
    purse.Give({ItemType::Box, 2, 1});
    purse.Give({ItemType::KsaFragment, 6, 7});
    stage.Open("inventory/fragment");
    EXPECT_TRUE(stage.Sees("x7"));
    EXPECT_FALSE(stage.Sees("Travel Chest"));
}

TEST_F(Inventory, UsesWhatThePlayerMeansToUse) {
    purse.Give({ItemType::Item, Booster, 2});
    Use("1-Day ORI Booster");
    // While the question is open, the screen is made to read again, and that reading fails.
    // Neither the question nor the choice may go with it: "Cancel" can still be tapped, and
    // afterwards the thing still has its button.
    stage.backEnd.Fail("GET api/account/Inventory/Item", {.status = 502});
    Client::SessionData::CellBase::DoubtAll();
    Client::SessionData::Doubted.Raise();
    stage.Run(1);
    stage.TapText("Cancel");
    EXPECT_EQ(purse.Count(ItemType::Item, Booster), 2);
    stage.Tap("useButtons0");
    // The back end must work again before the confirmation, or the use itself could meet the
    // failure.
    stage.backEnd.Recover();
    stage.TapText("Confirm");
    EXPECT_TRUE(stage.Sees("You have used 1-Day ORI Booster."));
    // Time for the list to be read again, so that the screen shows x1 as well as the purse holding
    // 1.
    stage.Run(2);
    EXPECT_EQ(purse.Count(ItemType::Item, Booster), 1);
    EXPECT_TRUE(stage.Sees("x1"));
}

TEST_F(Inventory, AMatchMayBeginWhileAThingIsUsed) {
    purse.Give({ItemType::Item, Booster, 1});
    Use("1-Day ORI Booster");
    // The answer takes two seconds, which leaves time to destroy the screen between the request
    // and its answer.
    stage.backEnd.Fail("POST api/account/Inventory/Item", {.delay = 2});
    stage.TapText("Confirm");
    // The inventory goes while its request is under way. What follows the answer must not need the
    // controller any more, and the player still has to read that the thing was used.
    for (auto* menu : Engine::Scenes::FindAll<Foundation::MenuController>()) {
        if (menu->GetPath() == "inventory") Engine::Destroy(&menu->GetObject());
    }
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("You have used 1-Day ORI Booster."));
}

TEST_F(Inventory, WhatIsTappedWhileItIsReadStaysChosen) {
    purse.Give({ItemType::Item, Booster, 2});
    purse.Give({ItemType::Item, HeroTicket, 1});
    Use("1-Day ORI Booster");
    // Just the first reading after the use is slow. The later one, which Doubted sets off, has to
    // be answered within the one second that the test gives it.
    stage.backEnd.Fail("GET api/account/Inventory/Item", {.delay = 2, .times = 1});
    stage.TapText("Confirm");
    // Tapped during the two slow seconds. When the new list arrives, the choice must be this
    // ticket, not nothing and not the booster that was used.
    stage.TapText("Hero Ticket");
    EXPECT_TRUE(stage.Sees("x2")) << "the list is still the old one";
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("x1"));
    EXPECT_FALSE(stage.Sees("Choose something"));
    Client::SessionData::Doubted.Raise();
    stage.Run(1);
    EXPECT_FALSE(stage.Sees("Choose something")) << "nor does it go when the screen reads again by itself";
}

TEST_F(Inventory, AsksOnlyForWhatIsStillChosen) {
    purse.Give({ItemType::Item, HeroTicket, 1});
    purse.Give({ItemType::Item, RenameTicket, 1});
    // Before it asks, the screen must know which voucher is active. With two seconds until that
    // answer, the player can choose something else meanwhile.
    stage.backEnd.Fail("GET api/account/Voucher", {.delay = 2});
    const auto choosesAnother = [this] {
        Use("Hero Ticket");
        stage.TapText("Name Change");
        // Three seconds outlast the delay of two, so the answer has come when the checks follow.
        stage.Run(3);
    };
    choosesAnother();
    EXPECT_FALSE(stage.Sees("Confirm"));
    // The counterpart: the same ticket and the same slow answer, but the choice stays, so the
    // question does come. Without this, the check above would also pass if the question never
    // came.
    stage.TapText("Hero Ticket");
    stage.Tap("useButtons0");
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("Confirm"));
    stage.Clear();
    // Now the answer would lead to a refusal instead of a question, and that too must stay away
    // once something else is chosen.
    stage.backEnd.Know<Peers::Items>().GetVouchers() = {{HeroTicket + 1, std::numeric_limits<std::int64_t>::max()}};
    stage.Run(11);  // so long does an answer count
    choosesAnother();
    EXPECT_FALSE(stage.Sees("Use it up first.")) << "nor is he told what can't be used";
}

TEST_F(Inventory, OpensAsManyBoxesAsWanted) {
    purse.Give({ItemType::Box, 2, 5});
    Use("Travel Chest");
    stage.Tap("addButton");
    // Leaving the window drops the count as well. The next one starts at one again, as the sum
    // further down shows.
    stage.Back();
    EXPECT_EQ(purse.Count(ItemType::Box, 2), 5) << "Back opens none";
    stage.Tap("useButtons0");
    // With five chests the count goes from 1 round to 5, then to 4. Opening four leaves one. Had
    // the earlier tap on addButton been kept, it would go from 2 to 1 to 5 and leave none.
    stage.Tap("substractButton");  // from one round to all
    stage.Tap("substractButton");
    stage.Tap("useButton");
    stage.Run(2);
    stage.Tap("okButton");
    EXPECT_EQ(purse.Count(ItemType::Box, 2), 1);
    // The single refusal falls on the last chest. It must stay in the purse, and no window with
    // its contents may open.
    stage.backEnd.Fail("POST api/account/Inventory/Box", {.status = 500, .times = 1});
    stage.TapText("Travel Chest");
    stage.Tap("useButtons0");
    stage.TapText("Confirm");
    EXPECT_EQ(purse.Count(ItemType::Box, 2), 1);
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0) << "nothing opens that was refused";
}

TEST_F(Inventory, KeepsTheBetterVoucher) {
    purse.Give({ItemType::Item, HeroTicket + 1, 1});
    auto& vouchers = stage.backEnd.Know<Peers::Items>().GetVouchers();
    // The ticket used is 90202. An active 90201 would be replaced, so the question warns of it. An
    // active 90202 or 90203 is at least as good, so the ticket is refused. 90301 doesn't compete,
    // and the usual question comes.
    const struct {
        int active;
        const char* says;
    } cases[] = {{HeroTicket, "the old one is gone"},
                 {HeroTicket + 1, "Use it up first."},
                 {HeroTicket + 2, "Use it up first."},
                 {HeroTicket + 100, "Do you want to use this item?"}};
    for (const auto& [active, says] : cases) {
        // Exactly one voucher is active in each round, since the assignment replaces the whole
        // list in the back end.
        vouchers = {{active, std::numeric_limits<std::int64_t>::max()}};
        stage.Run(11);  // so long does an answer count
        Use("Hero Ticket");
        EXPECT_TRUE(stage.Sees(says)) << active;
        stage.Clear();
    }
    // No round confirms anything, so the ticket must have outlived all four.
    EXPECT_TRUE(purse.Has(ItemType::Item, HeroTicket + 1));
}

TEST_F(Inventory, LendsHeroesAndLeadsToWhereOthersAreUsed) {
    purse.Give({ItemType::Item, 100'301, 1});
    purse.Give({ItemType::Item, RenameTicket, 1});
    // The conversion to Lotus needs a player who owns the hero already, so he is given it if the
    // stage hasn't done so.
    if (!purse.Has(ItemType::Ksatriya, 3)) purse.Give({ItemType::Ksatriya, 3, 1});
    Use("Trial: ");
    stage.TapText("Confirm");
    EXPECT_TRUE(stage.Sees("Item converted to 20 Lotus!")) << "he has that hero";
    stage.Run(2);
    Use("Name Change");
    // Empties the record of requests. Otherwise the POST that used the trial ticket would still be
    // in it and spoil the check below.
    stage.TakeRequests();
    stage.TapText("Confirm");
    EXPECT_THAT(stage.TakeRequests(), Not(Contains(HasSubstr("POST api/account/Inventory/Item"))));
    // Confirming leads the player to another place and uses nothing up, so the ticket is still
    // his.
    EXPECT_TRUE(purse.Has(ItemType::Item, RenameTicket));
}

}  // namespace
}  // namespace Menu::Runes

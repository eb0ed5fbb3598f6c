/*
 * Checks how owned runes are grouped, filtered and matched with the pages that use them, and what
 * is asked anew after a change. A test sets the inventory with `Own` and the pages with
 * `SetPages`, then calls the session and compares ids, items or request lines. The expected lists
 * follow the digits of a rune id: in 1203 the colour is 1, the status 12 and the level 3. Items
 * and runes have separate ids, and several items can be the same rune.
 */
#include "client/session/Runes.h"

#include <gmock/gmock.h>

#include "client/session/Currencies.h"
#include "client/session/RunePages.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

struct RunesTest : SessionTest {
    /// As pairs of item and rune.
    void Own(std::initializer_list<std::pair<int, int>> runes) {
        AccountModel::RuneInventory inventory;
        for (const auto& [item, rune] : runes) {
            auto& info = *inventory.add_pages();
            info.set_rune_item_id(item);
            info.set_rune_id(rune);
        }
        backEnd.Answer("GET api/account/Inventory/Rune", inventory);
        // Drops the inventory that the session holds, so that the next read gets this one. Without
        // it, a second `Own` in a test would go unnoticed.
        UpdateRuneInventory();
    }
    /// The first page that the back end lists isn't one of the player's.
    void SetPages(std::initializer_list<std::vector<int>> pages) {
        AccountModel::YantraInfo2 info;
        for (const auto& items : pages) {
            auto& page = *info.add_pages();
            for (const int item : items) {
                auto& slot = *page.add_slot();
                // The slot was added just before, so the keys start at 1.
                slot.set_key(page.slot_size());
                slot.set_value(item);
            }
        }
        backEnd.Answer("GET api/account/v2/Yantra", info);
    }
    // Keeps the runes in the order of the answer and leaves out their items. It throws if there is
    // no answer, which keeps a failed read from passing as an empty list.
    std::vector<int> Ids(Task<Found<OwnedRunes>> task) {
        std::vector<int> ids;
        for (const auto& [rune, items] : Told(std::move(task))) ids.push_back(rune);
        return ids;
    }
};

TEST_F(RunesTest, RunesStandInTheOrderOfTheInventory) {
    // Runes stand in the order of their first item and items in inventory order, not sorted: 1203
    // has 5, 9, 7. 9001 is owned but isn't among the coloured runes.
    Own({{5, 1203}, {8, 1301}, {9, 1203}, {7, 1203}, {6, 1205}, {4, 9001}, {3, 2205}});
    EXPECT_THAT(Told(GetAllRunesOfSameStatus(12)),
                ElementsAre(Pair(1203, ElementsAre(5, 9, 7)), Pair(1205, ElementsAre(6))));
    EXPECT_THAT(Ids(GetAllRunesOfSameColor(1)), ElementsAre(1203, 1301, 1205));
    EXPECT_THAT(Ids(GetAllRunesOfSameLevel(5)), ElementsAre(1205, 2205));
    EXPECT_THAT(Ids(GetAllColoredRunes()), ElementsAre(1203, 1301, 1205, 2205));
    EXPECT_EQ(int(Await(GetHighestLeveRuneOfSameStatus(1, 12))), 1205);
    EXPECT_EQ(int(Await(GetHighestLeveRuneOfSameStatus(9, 900))), 0);
    EXPECT_EQ(Await(CheckRuneAvailability(9001)), Answer::Yes);
    EXPECT_EQ(Await(GetRuneId(6)), 1205);
    // One request serves all the reads above, as the inventory is kept.
    EXPECT_EQ(TakeRequests(), "GET api/account/Inventory/Rune");

    backEnd.Fail("", {.status = 500});
    UpdateRuneInventory();
    EXPECT_TRUE(Await(GetAllColoredRunes()).IsUnknown()) << "which isn't the same as none";
}

TEST_F(RunesTest, RunesOnPagesAreUsed) {
    Own({{1, 1203}, {2, 1203}, {3, 1301}});
    // Page 0 of the player is the second one here, with items 1, 3 and 99. Item 2 is therefore
    // unused on it, although the first page bears it.
    SetPages({{2}, {1, 3, 99}, {1}});
    EXPECT_THAT(Await(GetUnusedRuneItemIds(0, 1203)), ElementsAre(2));
    EXPECT_THAT(Await(GetUnusedRuneItemIds(0, 1301)), IsEmpty());
    EXPECT_THAT(Told(GetUnusedRunePerPage(0, 1)), ElementsAre(Pair(1203, ElementsAre(2))));
    EXPECT_THAT(Told(GetAllEquippedRuneItemId()), ElementsAre(2, 1, 3, 1));
    // Item 1 lies on two pages but counts once, so 1203 has the items 1 and 2. Item 99 isn't owned
    // and is left out.
    EXPECT_THAT(Told(GetAllEquippedRuneId()), ElementsAre(Pair(1203, 2), Pair(1301, 1)));
    // A page that doesn't exist uses nothing, so both items of 1203 are free.
    for (const int page : {-2, 2, 99}) {
        EXPECT_FALSE(Await(GetYantraPage(page)));
        EXPECT_THAT(Await(GetUnusedRuneItemIds(page, 1203)), ElementsAre(1, 2));
    }
}

TEST_F(RunesTest, ForgeTakesTheStrongerRuneLeft) {
    Own({{1, 1203}, {2, 1205}, {3, 1207}, {4, 1208}, {5, 1210}, {6, 1302}, {7, 9001}});
    // The lists fit one rule: the levels add up to 10 at most, and the left rune isn't the weaker
    // one. Next to level 3, the left slot 0 takes 5 and 7 but not 8. Item 1 is excluded because it
    // is the one already chosen.
    EXPECT_THAT(Ids(GetForgableRunes(12, 3, 1, 0)), ElementsAre(1205, 1207)) << "but not the one in the other slot";
    // Next to level 5, the left slot takes 5 alone, while the right slot 1 takes 3 and 5. There is
    // no slot 2.
    EXPECT_THAT(Ids(GetForgableRunes(12, 5, 0, 0)), ElementsAre(1205));
    EXPECT_THAT(Ids(GetForgableRunes(12, 5, 0, 1)), ElementsAre(1203, 1205));
    EXPECT_THAT(Ids(GetForgableRunes(12, 5, 0, 2)), IsEmpty());
    // With no partner chosen, the left slot takes levels up to 8 here and the right one up to 5.
    // Level 10 fits in neither.
    EXPECT_THAT(Ids(GetForgeableRunes(0)), ElementsAre(1203, 1205, 1207, 1208, 1302));
    EXPECT_THAT(Ids(GetForgeableRunes(1)), ElementsAre(1203, 1205, 1302));
    EXPECT_THAT(Ids(GetForgeableRunes(2)), IsEmpty());
    // Item 1 is the only rune of level 3 and is already taken. Without a partner even level 10 can
    // be merged, but not 9001.
    EXPECT_THAT(Ids(GetMergableRunes(3, 1)), IsEmpty());
    EXPECT_THAT(Ids(GetMergableRunes()), ElementsAre(1203, 1205, 1207, 1208, 1210, 1302));
    TakeRequests();
    // A merge is previewed by the runes without their levels, 1200 and 1300, a forge by the levels
    // alone, 7 and 5.
    Await(CheckMergeResult(RuneId(1207), RuneId(1305)));
    Await(CheckForgeResult(RuneId(1207), RuneId(1305)));
    EXPECT_EQ(TakeRequests(),
              "GET api/account/Inventory/Rune/Merge/Preview?left_rune=1200&right_rune=1300, "
              "GET api/account/Inventory/Rune/Forge/Preview?left_rune_level=7&right_rune_level=5");
}

TEST_F(RunesTest, ARuneThatWasMadeInAnOutageIsFoundAfterIt) {
    Own({{1, 1203}, {2, 1203}});
    // The inventory is read before the forge, so there is something to compare the later one with.
    Told(GetAllRunes());
    backEnd.Fail("", {.isDropped = true});
    const auto made = Forge(1, 2);
    app.Run(60);
    EXPECT_FALSE(made.IsDone());
    Own({{3, 1204}});
    backEnd.Recover();
    // The new item 3 gives the result away. `item_id` bears the rune 1204 here, not the number of
    // the item.
    EXPECT_EQ(Told(made).result_rune_id().item_id(), 1204);
}

TEST_F(RunesTest, ChangesAreReadAnew) {
    // Pages count from 0 here and from 1 in requests, so page 0 is sent as `page=1`. Only a
    // purchase makes the price be asked for again.
    reads = {Asks(GetYantraPages), Asks(GetYantraPagePrice), Asks(GetAllRunes),
             Asks([] { return GetCurrencyData(false, ""); })};
    const std::string page = "api/account/Yantra", pages = ", GET api/account/v2/Yantra",
                      price = ", GET api/account/V4/Yantra/Price", runes = ", GET api/account/Inventory/Rune",
                      balances = ", GET api/account/Currency",
                      name = "PUT " + page + "/Changename page=1&newName=My+page";
    EXPECT_EQ(After([] { return SetRune(0, 3, 812); }), "PUT " + page + " page=1&slot=3&rune_id=812" + pages);
    EXPECT_EQ(After([] { return UnsocketAll(0); }), "DELETE " + page + " page=1" + pages);
    EXPECT_EQ(After([] { return ChangeYantraName(0, "My page"); }), name + pages);
    EXPECT_EQ(After([] { return ApplyRecommendationYantra(4, 0, "My page"); }),
              "POST " + page + "/Recommended yantra=4&page=1, " + name + pages);
    EXPECT_EQ(After(PurchaseYantraPage), "POST api/account/V4/Yantra" + pages + price + balances);
    const std::string two = " runeItemId1=1&runeItemId2=2";
    EXPECT_EQ(After([] { return Forge(1, 2); }), "POST api/account/Inventory/Rune/Forge" + two + balances + runes);
    EXPECT_EQ(After([] { return Merge(1, 2); }), "POST api/account/Inventory/Rune/Merge" + two + balances + runes);
    // A refused merge still has the runes and balances read anew, here in the order of `reads`. A
    // refused recommendation ends before the renaming and reads nothing anew.
    backEnd.Fail("POST api/account/Inventory/Rune/Merge", {.code = 2});
    EXPECT_EQ(After([] { return Merge(1, 2); }), "POST api/account/Inventory/Rune/Merge" + two + runes + balances);
    backEnd.Fail("POST " + page + "/Recommended", {.code = 2});
    EXPECT_EQ(After([] { return ApplyRecommendationYantra(4, 0, "My page"); }),
              "POST " + page + "/Recommended yantra=4&page=1");
}

}  // namespace
}  // namespace Client::SessionData

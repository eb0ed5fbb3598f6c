/*
 * Checks which inventories are read anew after items are used and boxes opened, how large orders
 * of boxes are split up, and where names come from. Canned replies decide what a box holds, and
 * the requests sent afterwards show which kept answers were dropped. Names are looked up in the
 * game's content or asked of the back end, and a voucher's name takes in the name of what the shop
 * sells for it.
 */
#include "client/session/Items.h"

#include <gmock/gmock.h>

#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;
using enum LocalizedParameter;

// Makes the reply for a box that opened and held a single entry.
AccountModel::OpenBoxResult BoxOf(ItemType type, int id, int amount) {
    AccountModel::OpenBoxResult result;
    result.set_response_code(1);
    auto& item = *result.add_items();
    item.set_item_type(int(type));
    item.set_item_id(id);
    item.set_amount(amount);
    return result;
}

struct ItemsTest : SessionTest {
    // Items are read before boxes, and balances last. Where a test expects balances ahead of
    // boxes, opening the box has asked for them itself.
    ItemsTest() {
        reads = {Asks([] { return GetInventoryItemData(false); }), Asks(GetInventoryBoxData),
                 Asks([] { return GetCurrencyData(false, ""); })};
    }
};

TEST_F(ItemsTest, WhatIsUsedAndFoundIsReadAnew) {
    const std::string items = ", GET api/account/Inventory/Item", boxes = ", GET api/account/Inventory/Box",
                      balances = ", GET api/account/Currency";
    EXPECT_EQ(After([] { return UseItem(5); }), "POST api/account/Inventory/Item item=5" + items);
    // Nothing was found in this box, so only the boxes are read anew. The replies set below add
    // items or balances, depending on the type found.
    EXPECT_EQ(After([] { return OpenBox(5); }), "POST api/account/Inventory/Box box_id=5" + boxes);
    backEnd.Answer("POST api/account/Inventory/Box", BoxOf(ItemType::Item, 101, 1));
    EXPECT_EQ(After([] { return OpenBox(5); }), "POST api/account/Inventory/Box box_id=5" + items + boxes);
    backEnd.Answer("POST api/account/Inventory/Box", BoxOf(ItemType::Currency, 1, 50));
    EXPECT_EQ(After([] { return OpenBox(5); }), "POST api/account/Inventory/Box box_id=5" + balances + boxes);
    backEnd.Fail("POST api/account/Inventory/Box", {.code = 5});
    EXPECT_EQ(After([] { return OpenBox(5); }), "POST api/account/Inventory/Box box_id=5" + boxes)
        << "what was refused may be out of date";
}

TEST_F(ItemsTest, ManyBoxesOpenInBatches) {
    const auto open = [this](int amount) {
        std::vector<std::string> found;
        for (const auto& item : Told(OpenBox(5, amount))) {
            found.push_back(fmt::format("{} of {}", item.amount(), item.item_id()));
        }
        return found;
    };
    // The batch of 5 reports the largest int, and the other batches report 10.
    backEnd.Answer("POST api/account/v2/Inventory/Box", [](const auto& request) {
        return BoxOf(ItemType::Item, 101, request["count"] == "5" ? std::numeric_limits<int>::max() : 10);
    });
    const std::string batch = "POST api/account/v2/Inventory/Box box_id=5&count=";
    // Both batches found the same item, so their amounts are added up into one entry.
    EXPECT_THAT(open(20), ElementsAre("20 of 101"));
    EXPECT_EQ(TakeRequests(), batch + "10, " + batch + "10");
    // 15 boxes go as 10 and 5. Adding 10 to the largest int would overflow, so the sum stops at
    // that limit.
    EXPECT_THAT(open(15), ElementsAre("2147483647 of 101"));
    EXPECT_THAT(open(0), ElementsAre());

    backEnd.Fail("POST api/account/v2/Inventory/Box", {.status = 500, .times = 1});
    EXPECT_THAT(open(20), ElementsAre("10 of 101")) << "what one batch is refused, the next may give";
    EXPECT_NE(TakeErrors(), "");
    TakeRequests();
    // Three batches would be needed for 30 boxes, but after the first is lost no other is sent.
    backEnd.Fail("POST api/account/v2/Inventory/Box", {.isDropped = true});
    EXPECT_THAT(open(30), ElementsAre());
    EXPECT_EQ(TakeRequests(), batch + "10") << "without a connection it ends";
}

TEST_F(ItemsTest, NamesComeFromTheContentOrTheBackEnd) {
    trivanta::services::data::model::ItemData told;
    // The text holds a backslash and an n, not a line break; the name that is returned has a real
    // line break in their place.
    told.set_name("Old\\nBox");
    backEnd.Answer("GET api/data/Box/{}", told);
    const auto name = [this](int id, LocalizedParameter what) { return Await(GetBoxString(BoxItemId(id), what)); };
    backEnd.Fail("", {.status = 500, .times = 1});
    EXPECT_EQ(name(999, Name), "Unknown item");
    // After a failed read it takes a moment until the back end is asked again.
    app.Run(3.1);
    // The title is empty and costs no further request, since one reply serves both texts.
    EXPECT_EQ(name(999, Name) + name(999, Title), "Old\nBox");
    EXPECT_EQ(TakeRequests(), "GET api/data/Box/999, GET api/data/Box/999");
    EXPECT_EQ(Await(GetItemString(ItemId::CONS001_01, Name)).empty(), false);
    // This item's name is in the content, so the back end isn't asked.
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(ItemsTest, VouchersTellWhatTheyAreFor) {
    Content::Packer content;
    content.AddTexts("inventoryitem", "VCR00000_01", {{"Name", "Voucher for {item_name}", ""}});
    content.AddTexts("box", "BOX0001", {{"Name", "Crate", ""}});
    content.AddWords({{"inventory_invaliditem", "Unknown item", ""}});
    folder.Ship(content);
    ShopModel::ShopItemList shop;
    const auto sell = [&shop](int shopId, ItemType type, int id) {
        auto& entry = *shop.add_shoplist();
        entry.set_shop_id(shopId);
        entry.set_shop_item_type(int(type));
        entry.set_shop_item_id(id);
    };
    // The hundreds above this id give the shop entry: voucher + 200 is for entry 2, which sells
    // the crate.
    constexpr int voucher = 200'000'001;
    sell(1, ItemType::Currency, 2);
    sell(2, ItemType::Box, 1);
    sell(3, ItemType::Item, voucher + 300);  // for itself
    sell(4, ItemType::Premium, 1);
    backEnd.Answer("GET api/shop/v2", shop);
    // Entry 0 isn't sold and Premium has no name here, so both give the word for an unknown item.
    // The third voucher is for itself: its own text is put in once, with the placeholder left as
    // it is, rather than over and over.
    const char* goods[] = {"Unknown item", "Citrine", "Crate", "Voucher for {item_name}", "Unknown item"};
    for (int i = 0; i < 5; ++i) {
        EXPECT_EQ(Await(GetItemString(ItemId(voucher + i * 100), Name)), std::string("Voucher for ") + goods[i]);
    }
}

}  // namespace
}  // namespace Client::SessionData

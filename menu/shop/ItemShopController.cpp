/*
 * Sells usable items and boxes on a list page. The tile adds its fields to those of ShopTile,
 * LoadOffers picks the goods, and Present reports a sale once the list page has presented it. The
 * rest of the work is left to ShopListPage.
 */
#include "menu/shop/ItemShopController.h"

#include "client/analytics/DataCollection.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;

ENGINE_COMPONENT(ItemListItem);
ENGINE_SHEET(ItemListItem,
             "300x400 ((icon+((discountButton'-0%':92 _) / _)):1 / name / (limitValue quantityValue) / "
             "(_ oriBox citrineBox _))+discountInfo");
FOUNDATION_PAGE("generalshop/item", ItemShopController);
ENGINE_SHEET(ItemShopController, "scrollView+noItemText'@generalshop_noitem'");

void ItemListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    f("icon", icon)("name", name);
    ListPrices(f);
    ListSale(f);
    ListLimits(f);
}

ItemShopController::ItemShopController()
    : ShopListPage({Client::DataCollection::ItemShop, &ShopTokens::itemPressed, &ShopTokens::itemBought, true}) {}

void ItemShopController::Fields(FieldList& f) {
    ShopListPage::Fields(f);
    f.Template("itemTemplate", itemTemplate);
}

/// Boxes with runes have a page of their own.
Task<Offers> ItemShopController::LoadOffers() {
    // The item's number matters for boxes alone: box 1 is left out, while box 2 and item 1 stay.
    return FindOffers([](const ShopModel::ShopItemSingle& item) {
        constexpr int RuneBox = 1;
        const auto type = ItemType(item.shop_item_type());
        return type == ItemType::Item || (type == ItemType::Box && item.shop_item_id() != RuneBox);
    });
}

Task<> ItemShopController::Present(Sale sale) {
    // The sale is taken by value, so it is still there for the report after this wait.
    co_await ShopListPage::Present(sale);
    const auto [type, id, amount] = sale.offer.GetThing();
    Client::DataCollection::TopSellingItem(id, type, sale.payment.quantity);
}

}  // namespace Menu::Shop

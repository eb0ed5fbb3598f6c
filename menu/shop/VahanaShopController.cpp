/*
 * Sells mounts on a page that leaves most of its work to ShopListPage. The constructor hands over
 * the counters and the rule for sales, LoadOffers() picks the offers by their type, and the list's
 * tiles are made from `itemTemplate`. After a sale, OnSold() reports the mount as well.
 */
#include "menu/shop/VahanaShopController.h"

#include "client/analytics/DataCollection.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;

ENGINE_COMPONENT(VahanaListItem);
ENGINE_SHEET(VahanaListItem,
             "300x400 ((vahanaIcon+((discountButton'-0%':92 _ detailButton:88) / _)):1 / vahanaName / "
             "((_ oriBox citrineBox _)+obtainedObject'@generalshop_obtained'):48)+discountInfo");
FOUNDATION_PAGE("generalshop/vahana", VahanaShopController);
ENGINE_SHEET(VahanaShopController,
             "(_ '@generalshop_hideobtained' obtainedToggle) / scrollView:1+noItemText'@generalshop_noitem'");

void VahanaListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    // The template has its own names for the base's picture and name, so the tile needs no fields
    // of its own.
    f("vahanaIcon", icon)("vahanaName", name);
    ListPrices(f);
    ListSale(f);
    ListObtainState(f);
}

VahanaShopController::VahanaShopController()
    : ShopListPage({Client::DataCollection::VahanaSkinShop, &ShopTokens::itemPressed, &ShopTokens::heroBought, false,
                    SaleRule::Latest}) {}

void VahanaShopController::Fields(FieldList& f) {
    ShopListPage::Fields(f);
    f("obtainedToggle", obtainedToggle).Template("itemTemplate", itemTemplate);
}

Task<Offers> VahanaShopController::LoadOffers() {
    return FindOffers(
        [](const ShopModel::ShopItemSingle& item) { return ItemType(item.shop_item_type()) == ItemType::Vahana; },
        counter.sales);
}

void VahanaShopController::ShowDetail(Client::QuantitativeItem thing) {
    Foundation::MenuManager::Show("vahanadetail", {false, Game::VahanaSkinId(thing.itemId)});
}

void VahanaShopController::OnSold(const Sale& sale) {
    ShopListPage::OnSold(sale);
    // Comes on top of what the base does with the sale. It reads the first item, so a sale must
    // have at least one.
    Client::DataCollection::GetVahanaSkin(sale.items.front().itemId, counter.source);
}

}  // namespace Menu::Shop

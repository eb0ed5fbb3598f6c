#include "client/session/LotusShop.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/session/Purchases.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/clients/ShopService.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<ShopModel::ShopLotusList>> lotusShopData(10);
Cell<Found<ShopModel::SkinRentResult>> rentalShopData(10);

void Refresh(const auto& bought) {
    lotusShopData.Invalidate();
    RefreshBought(bought, DataCollection::LotusShop);
}

}  // namespace

Task<Found<ShopModel::ShopLotusList>> GetLotusShopData() {
    return lotusShopData.Get(UserId(), &ShopService::ShopLotus);
}
Task<Found<ShopModel::ShopLotusSingle>> GetLotusShopItemData(int itemId, ItemType itemType) {
    return First(PartOf(GetLotusShopData(), &ShopModel::ShopLotusList::shop_list),
                 [=](const ShopModel::ShopLotusSingle& each) {
                     return each.shop_lotus_item_id() == itemId && ItemType(each.item_type()) == itemType;
                 });
}

Task<Found<ShopModel::ShopBuyInfo>> BuyLotusItem(int shopId) {
    return BuyOne(ShopService::Instance().ShopLotusBuy(shopId), [](const auto& items) { Refresh(items); });
}
Task<Found<std::vector<ShopModel::Item>>> BuyMultipleLotusItem(int shopId, int quantity) {
    return BuyAll(
        quantity, [=] { return ShopService::Instance().ShopLotusBuy(shopId); },
        [](const auto& items) { Refresh(items); });
}

Task<Found<ShopModel::SkinRentResult>> GetRentalShopData() {
    return rentalShopData.Get(UserId(), &ShopService::SkinRentShop);
}
Task<Found<ShopModel::ShopBuyInfo>> RentSkin(int skinId, int days) {
    return Ask(
        ShopService::Instance().RentSkin(skinId, days), {}, [] { RefreshBalances(DataCollection::RentSkinShop); },
        rentalShopData, ownedKsatriyaSkin,
        [](const ShopModel::ShopBuyInfo& reply) { Engine::Log::Info("{}", Engine::MessageText(reply)); });
}

}  // namespace Client::SessionData

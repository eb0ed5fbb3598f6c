/*
 * Sells goods for lotus on the same kind of list page as other goods. LoadOffers turns the entries
 * of the lotus shop into ordinary shop items, and Ask turns an offer back into such an entry for
 * the purchase question. Pay buys by the shop number, OnSold picks the token to track, and Present
 * reports the sale.
 */
#include "menu/shop/LotusShopController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/LotusShop.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/tables/KsatriyaData.h"
#include "menu/shop/TimeLeft.h"
#include "menu/widgets/items/ItemTexts.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemType;
using Client::LocalizedData::GetLocalizedValue;
using Game::KsatriyaId, Game::KsatriyaSkinId;
using ShopModel::ShopItemSingle, ShopModel::ShopLotusSingle;

ENGINE_COMPONENT(LotusListItem);
ENGINE_SHEET(LotusListItem,
             "300x400 (icon+((_ detailButton:88) / _ / (_ ksatriyaSkinTypeIcon:56))):1 / name / type / "
             "(limitValue quantityValue) / ((_ lotusBox _)+obtainedObject'@generalshop_obtained'):48");
FOUNDATION_PAGE("generalshop/lotus", LotusShopController);
ENGINE_SHEET(LotusShopController, "limitResetText / scrollView:1+noItemText'@generalshop_noitem'");

// ---- The tile ----

void LotusListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    f("icon", icon)("name", name)("type", type)("ksatriyaSkinTypeIcon", ksatriyaSkinTypeIcon)("lotusBox", lotusBox);
    ListObtainState(f);
    ListLimits(f);
}

void LotusListItem::SetData(Offer newOffer) {
    ShopTile::SetData(std::move(newOffer));
    const auto [kind, id, amount] = GetOffer().GetThing();
    const bool isSkin = kind == ItemType::Skin;
    type->SetText(GetItemCategory(kind));
    // Matches ShowDetail, which opens the details of skins and heroes. The state is set for every
    // kind, since a tile may have held another offer before.
    detailButton->GetObject().SetActive(isSkin || kind == ItemType::Ksatriya);
    ksatriyaSkinTypeIcon->GetObject().SetActive(isSkin);
    // The rest needs the id of a skin; for other kinds the icon has just been hidden.
    if (!isSkin) return;
    const auto skinType = Game::SkinData::GetSkinType(KsatriyaSkinId(id));
    ksatriyaSkinTypeIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSkinTypeSprite(skinType));
}

// ---- The page ----

LotusShopController::LotusShopController()
    : ShopListPage({Client::DataCollection::LotusShop, &ShopTokens::lotusPressed, nullptr, true}) {}

void LotusShopController::Fields(FieldList& f) {
    ShopListPage::Fields(f);
    f("limitResetText", limitResetText).Template("itemTemplate", itemTemplate);
}

Task<Offers> LotusShopController::LoadOffers() {
    const auto shop = co_await GetLotusShopData();
    // No value means that loading failed, unlike an empty list, which means a shop with nothing in
    // it.
    if (!shop) co_return std::nullopt;
    std::vector<Offer> offers;
    for (const ShopLotusSingle& each : shop->shop_list()) {
        ShopItemSingle item;
        item.set_shop_id(each.shop_lotus_item_id());
        item.set_shop_item_type(each.item_type());
        item.set_shop_item_id(each.item_id());
        item.set_amount(each.amount());
        // The price goes into the lotus field, where Ask reads it again.
        item.set_lotus(each.price());
        item.set_remaining_buy(each.remaining_buy());
        item.set_max_buy(each.max_buy());
        offers.push_back({std::move(item), {}});
    }
    const std::string time = WriteTimeLeft(shop->reset_date(), TimeUnits::Words);
    // Written once per successful load, so the time left is the one at that moment and isn't
    // counted down here.
    limitResetText->SetText(GetLocalizedValue("generalshop_timereset") + "<color=#D7BE9F>" + time + "</color>");
    co_return offers;
}

Task<std::optional<Possessions>> LotusShopController::LoadPossessions() {
    return FindPossessions({ItemType::Ksatriya, ItemType::Skin, ItemType::Vahana});
}

void LotusShopController::ShowDetail(Client::QuantitativeItem thing) {
    // Whatever isn't a skin is taken for a hero, so SetData has to keep the detail button off for
    // other kinds.
    if (thing.itemType == ItemType::Skin) {
        Foundation::MenuManager::Show("ksatriyadetail", {KsatriyaSkinId(thing.itemId), true});
    } else {
        Foundation::MenuManager::Show("ksatriyadetail", {KsatriyaId(thing.itemId), true});
    }
}

Task<Payment> LotusShopController::Ask(Offer offer) {
    // The reverse of the copying in LoadOffers. The two have to stay in step: a field that is left
    // out there reaches the question with its default value.
    ShopLotusSingle goods;
    goods.set_shop_lotus_item_id(offer.GetShopId());
    goods.set_item_type(offer.item->shop_item_type());
    goods.set_item_id(offer.item->shop_item_id());
    goods.set_amount(offer.item->amount());
    goods.set_price(offer.item->lotus());
    goods.set_remaining_buy(offer.item->remaining_buy());
    goods.set_max_buy(offer.item->max_buy());
    return AskPurchase(goods);
}

Task<ShopPage::Items> LotusShopController::Pay(Offer offer, Payment payment) {
    // Quantity 3 goes to the call for several pieces, quantity 1 to the one that takes no
    // quantity. Their answers differ in shape, so each is turned into Items separately; a call
    // without a result gives empty Items.
    if (payment.quantity > 1) {
        const auto bought = co_await BuyMultipleLotusItem(offer.GetShopId(), payment.quantity);
        co_return bought ? ToItems(*bought) : Items();
    }
    const auto bought = co_await BuyLotusItem(offer.GetShopId());
    co_return bought ? ToItems(bought->shop_item()) : Items();
}

void LotusShopController::OnSold(const Sale& sale) {
    // The token depends on the goods, so the constructor passes null in its place. Heroes and
    // skins have their own, and other kinds, such as a vahana, count as items.
    const ItemType kind = sale.offer.GetThing().itemType;
    Track(kind == ItemType::Ksatriya ? &ShopTokens::heroBought
          : kind == ItemType::Skin   ? &ShopTokens::skinBought
                                     : &ShopTokens::itemBought);
}

Task<> LotusShopController::Present(Sale sale) {
    co_await ShopListPage::Present(sale);
    const auto [kind, id, amount] = sale.offer.GetThing();
    Client::DataCollection::TopSellingLotusShop(id, kind, sale.payment.quantity);
}

}  // namespace Menu::Shop

/*
 * Sells heroes, lets the player filter them by role and gives the tutorial its own ways to buy.
 * For a usual purchase, Present reports the sale and leaves the rest to ShopListPage. BuyKsatriya
 * instead pays by itself and sets isInTutorial around Complete, so that Present shows the new hero
 * in the tutorial's way.
 */
#include "menu/shop/KsatriyaShopController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;
using Game::KsatriyaId;
namespace DataCollection = Client::DataCollection;

ENGINE_COMPONENT(KsatriyaListItem);
ENGINE_SHEET(
    KsatriyaListItem,
    "300x400 ((ksatriyaIcon+((discountButton'-0%':92 _ detailButton:88) / _)):1 / ksatriyaName / ksatriyaRole / "
    "((_ oriBox citrineBox _)+obtainedObject'@generalshop_obtained'):48)+discountInfo");
FOUNDATION_PAGE("generalshop/ksatriya", KsatriyaShopController);
ENGINE_SHEET(KsatriyaShopController,
             "(rolesDropdown _ '@generalshop_hideobtained' obtainedToggle) / "
             "scrollView:1+noItemText'@generalshop_noitem'");

namespace {

/// Documents write the role's name in upper or lower case.
Game::FaveRole RoleOf(KsatriyaId hero) {
    const std::string role = Game::KsatriyaData::GetString(hero, Game::Flavor::Role);
    for (const Game::FaveRole each : ValuesOf<Game::FaveRole>()) {
        if (IsSameWord(TextOf(each), role)) return each;
    }
    // Reached when the table's word matches no value of the enum.
    return Game::FaveRole::None;
}

}  // namespace

// ---- The tile ----

void KsatriyaListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    f("ksatriyaIcon", icon)("ksatriyaName", name)("ksatriyaRole", ksatriyaRole);
    ListPrices(f);
    ListSale(f);
    ListObtainState(f);
}

void KsatriyaListItem::SetData(Offer newOffer) {
    ShopTile::SetData(std::move(newOffer));
    const auto hero = KsatriyaId(GetOffer().GetThing().itemId);
    // The text is translated from the table's own word, while the colour needs the enum value that
    // RoleOf finds.
    ksatriyaRole->SetText(Client::Translate(Game::KsatriyaData::GetString(hero, Game::Flavor::Role)));
    ksatriyaRole->SetColor(MenuUtility::GetRoleColor(RoleOf(hero)));
}

// ---- The page ----

KsatriyaShopController::KsatriyaShopController()
    : ShopListPage({DataCollection::KsatriyaShop, &ShopTokens::heroPressed, &ShopTokens::heroBought}) {}

void KsatriyaShopController::Fields(FieldList& f) {
    ShopListPage::Fields(f);
    f("rolesDropdown", dropdown)("obtainedToggle", obtainedToggle).Template("itemTemplate", itemTemplate);
}

void KsatriyaShopController::OnAwake() {
    ShopListPage::OnAwake();
    // This entry has index 0, which IsRelevant takes as no filter. The roles follow from index 1.
    std::vector<std::string> roles{Client::LocalizedData::GetLocalizedValue("generalshop_filter_all")};
    for (const Game::Role role : ValuesOf<Game::Role>()) roles.push_back(Client::WordOf(role));
    dropdown->AddOptions(roles);
}

Task<Offers> KsatriyaShopController::LoadOffers() {
    return FindOffers(
        [](const ShopModel::ShopItemSingle& item) { return ItemType(item.shop_item_type()) == ItemType::Ksatriya; });
}

bool KsatriyaShopController::IsRelevant(const ShopTile& tile) const {
    const int role = dropdown->GetValue();
    // The dropdown's index is cast to Game::Role, so the roles have to be listed in the order of
    // their values, starting at 1: index 2 stands for Game::Role(2). FaveRole and Role are
    // different enums and are therefore compared by their texts.
    return role == 0 || TextOf(RoleOf(KsatriyaId(tile.GetOffer().GetThing().itemId))) == TextOf(Game::Role(role));
}

void KsatriyaShopController::ShowDetail(Client::QuantitativeItem thing) {
    Foundation::MenuManager::Show("ksatriyadetail", {KsatriyaId(thing.itemId), true});
}

Task<> KsatriyaShopController::Present(Sale sale) {
    // There has to be at least one item here; BuyKsatriya stops earlier when Pay returns none.
    const auto hero = KsatriyaId(sale.items.front().itemId);
    if (isInTutorial) {
        // This is not waited for: the finished task returned below lets the caller go on while the
        // hero is still being shown.
        Forget(ShowNewKsatriya(hero, DataCollection::ClearTutorial));
        return Task<>::Of();
    }
    DataCollection::TopSellingKsatriya(hero, sale.payment.GetCurrency());
    return ShopListPage::Present(sale);
}

// ---- For the tutorial ----

Task<void> KsatriyaShopController::BuyItemByShopId(int shopId) {
    const auto offers =
        co_await FindOffers([shopId](const ShopModel::ShopItemSingle& item) { return item.shop_id() == shopId; });
    // Does nothing if loading failed or no offer has this number.
    if (offers && !offers->empty()) Buy(offers->front());
}

SceneObject* KsatriyaShopController::GetKsatriyaListItem(KsatriyaId hero) const {
    for (const int key : listItems.GetKeys()) {
        const auto tile = listItems.Find(key);
        // The hero is compared through each row's offer, so a hero without a row ends in null.
        if (KsatriyaId(tile->GetOffer().GetThing().itemId) == hero) return &tile->GetObject();
    }
    return nullptr;
}

Task<void> KsatriyaShopController::BuyKsatriya(int shopId, Services::CurrencyType currency) {
    Foundation::MenuManager::Close("purchaseconfirmation");
    const auto offers =
        co_await FindOffers([shopId](const ShopModel::ShopItemSingle& item) { return item.shop_id() == shopId; });
    if (!offers || offers->empty()) co_return;
    // One piece in the given currency; the items stay empty until Pay has returned them.
    Sale sale{offers->front(), {int(currency), 1}, {}};
    sale.items = co_await Pay(sale.offer, sale.payment);
    if (sale.items.empty()) co_return;
    isInTutorial = true;
    // Clears the flag on every way out, or later purchases would be presented as the tutorial's.
    // The page may be destroyed during the wait, hence the Ref, which is tested before use.
    const ScopeGuard over([self = Ref(this)] {
        if (self) self->isInTutorial = false;
    });
    co_await Complete(sale);
}

Task<void> KsatriyaShopController::WaitLoadingData() {
    while (IsLoading()) co_await RealTime(500);
}

}  // namespace Menu::Shop

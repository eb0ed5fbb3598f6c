/*
 * Sells one kind of box in two amounts, 1 and 11, each on a tile that is a fixed part of the page.
 * Both tiles stay hidden until Refresh() finds an offer with their amount. The tile then chooses
 * its picture and texts by that amount. Pay() turns what the purchase yields into single runes
 * before it hands them on.
 */
#include "menu/shop/YantraShopController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Items.h"
#include "client/session/Shop.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::BoxItemId, Client::ItemType, Client::LocalizedParameter;
using Client::ClientResourceManager::LoadSprite;
using Client::SessionData::GetBoxString;

ENGINE_COMPONENT(YantraShopBox);
ENGINE_SHEET(YantraShopBox, "0x0 icon:1 / #itemName / itemDescription / (_ oriBox _)");
FOUNDATION_PAGE("generalshop/yantra", YantraShopController);
ENGINE_SHEET(YantraShopController, "(onePullBox:1 tenPullBox:1):1 / (_ manageButton'@generalshop_manageyantra')");

// ---- An offer ----

void YantraShopBox::Fields(FieldList& f) {
    // Of the prices only `oriBox` is listed. Without `obtainedObject`, IsOffered() doesn't ask
    // whether the player has the thing already, so a box can be bought again and again.
    ShopTile::Fields(f);
    f("icon", icon)("itemName", itemName)("itemDescription", itemDescription)("oriBox", oriBox);
}

void YantraShopBox::CompletePlainly() { itemName->SetColor(Palette::Text); }

void YantraShopBox::SetData(Offer newOffer) {
    ShopTile::SetData(std::move(newOffer));
    // Any quantity above 1 counts as the pack here; Refresh() lets only 1 and 11 through.
    const bool isPack = GetOffer().GetThing().qty > 1;
    icon->SetSprite(LoadSprite("asset/ui/generalshop", isPack ? "runebox.11" : "runebox.1"));
    const BoxItemId box = isPack ? BoxItemId::BOX0001_11 : BoxItemId::BOX0001;
    itemName.Fill(GetBoxString(box, LocalizedParameter::Name));
    itemDescription.Fill(GetBoxString(box, LocalizedParameter::Description));
}

// ---- The page ----

YantraShopController::YantraShopController() : ShopPage({Client::DataCollection::YantraShop}) {}

void YantraShopController::Fields(FieldList& f) {
    ShopPage::Fields(f);
    f("onePullBox", onePullBox)("tenPullBox", tenPullBox)("manageButton", manageButton);
}

void YantraShopController::OnAwake() {
    for (const auto& box : {onePullBox, tenPullBox}) {
        PutOnSale(*box);
        // Refresh() takes a hidden `onePullBox` as the sign that nothing has been shown yet, and
        // then shows that it is loading.
        box->GetObject().SetActive(false);
    }
    manageButton->ButtonUp.Add(this, &YantraShopController::OnManagePressed);
}

void YantraShopController::OnManagePressed() {
    Foundation::MenuManager::Close("generalshop/yantra");
    Foundation::MenuManager::Show("yantra");
}

Task<> YantraShopController::Refresh() {
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !onePullBox->GetObject().IsSelfActive());
    const Offers offers = co_await FindOffers([](const ShopModel::ShopItemSingle& item) {
        return ItemType(item.shop_item_type()) == ItemType::Box && item.shop_item_id() == int(BoxItemId::BOX0001);
    });
    // After a failure the tiles keep what they showed, and the reading isn't marked as ended.
    if (!offers) co_return;
    reading.End();
    for (const Offer& offer : *offers) {
        constexpr int Pack = 11;
        const int amount = offer.GetThing().qty;
        // An offer of 5, say, has no tile and is passed over. Of two offers with the same amount,
        // the later one stays on the tile.
        if (amount != 1 && amount != Pack) continue;
        const auto& box = amount == 1 ? onePullBox : tenPullBox;
        box->SetData(offer);
        box->GetObject().SetActive(true);
    }
}

/// Counts each rune as a thing of its own.
Task<ShopPage::Items> YantraShopController::Pay(Offer offer, Payment payment) {
    Items runes = co_await ShopPage::Pay(offer, payment);
    // Only the id of each entry is kept; type and quantity are set anew.
    for (Client::QuantitativeItem& rune : runes) rune = {ItemType::Yantra, rune.itemId, 1};
    co_return runes;
}

}  // namespace Menu::Shop

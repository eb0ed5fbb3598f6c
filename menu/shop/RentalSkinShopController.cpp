/*
 * Lists the skins that can be rented, and rents them through the purchase steps of the base page.
 * LoadOffers turns each rental entry into a plain offer whose shop number is the skin's id, and
 * keeps the entries in shopItems, where Ask later finds the terms by that number. The number of
 * days travels as the payment's quantity from Ask to Pay. The tiles count down the time that is
 * left of a running rental.
 */
#include "menu/shop/RentalSkinShopController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/LotusShop.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/shop/RentalConfirmationPopup.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(RentalSkinListItem);
ENGINE_SHEET(RentalSkinListItem,
             "300x400 (ksatriyaSkinIcon+((_ detailButton:88) / _ / (_ skinTypeIcon:56))):1 / skinName / skinOwner / "
             "((rentObject'@generalshop_rent' / rentalTimerText)+obtainedObject'@generalshop_obtained'):68");
FOUNDATION_PAGE("generalshop/rentalskin", RentalSkinShopController);
ENGINE_SHEET(RentalSkinShopController, "(ksatriyaDropdown _) / scrollView:1+noItemText'@generalshop_noitem'");

// ---- The tile ----

void RentalSkinListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    ListSkin(f, "skinTypeIcon");
    ListObtainState(f);
    f("rentalTimerText", rentalTimerText)("rentObject", rentObject);
}

void RentalSkinListItem::SetObtainState(const Possession& own) {
    SkinListItem::SetObtainState(own);
    // The rent sign shows on No and the base's obtained sign on Yes. They share one place in the
    // sheet, and while the answer is Unknown neither is visible.
    rentObject->SetActive(own.isForGood == Client::SessionData::Answer::No);
    // This runs again each time the list is marked anew, so an earlier countdown has to stop
    // before the state is decided.
    timer.Stop();
    const bool isRented = own.isForGood != Client::SessionData::Answer::Yes && own.rentEnd > DateTime::UtcNow();
    rentalTimerText->GetObject().SetActive(isRented);
    if (!isRented) return;
    timer.Start(own.rentEnd, Foundation::Countdown::Step::Minute, [text = rentalTimerText](TimeSpan left) {
        // The countdown holds its own reference to the text, which may be gone by the time of a
        // tick.
        if (!text) return;
        const std::string time =
            Fill(GetLocalizedValue("ksatriya_duration"), {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}});
        // When no time is left, the tick hides the text itself, without waiting for the page to
        // read the possessions again.
        text->GetObject().SetActive(left > TimeSpan());
        text->SetText(GetLocalizedValue("generalshop_onrental") + " : " + time);
    });
}

// ---- The page ----

RentalSkinShopController::RentalSkinShopController()
    : HeroFilteredPage(
          {Client::DataCollection::RentSkinShop, &ShopTokens::skinPressed, &ShopTokens::skinBought, true}) {}

void RentalSkinShopController::Fields(FieldList& f) {
    HeroFilteredPage::Fields(f);
    f.Template("itemTemplate", itemTemplate);
}

Task<Offers> RentalSkinShopController::LoadOffers() {
    const auto found = co_await Client::SessionData::GetRentalShopData();
    if (!found) co_return std::nullopt;
    // Replaced only after a successful read, so a failed one leaves the earlier terms in place for
    // Ask.
    shopItems = found;
    std::vector<Offer> offers;
    for (const ShopModel::SkinRentItem& skin : shopItems->skin_rent_list()) {
        ShopModel::ShopItemSingle item;
        // Skin 301 gets 301 both as its number in the shop and as its item id. Ask, Pay and
        // Present rely on this when they use the shop number as the skin's id. The sale stays
        // empty.
        item.set_shop_id(skin.ksatriya_skin_id());
        item.set_shop_item_id(skin.ksatriya_skin_id());
        item.set_shop_item_type(int(ItemType::Skin));
        offers.push_back({std::move(item), {}});
    }
    co_return offers;
}

// Takes the terms from the last list read instead of looking in the general shop. A skin that is
// no longer listed counts as -1 days, like a cancelled popup, and gives the empty payment on which
// Sell stops.
Task<Payment> RentalSkinShopController::Ask(Offer offer) {
    const auto& skins = shopItems->skin_rent_list();
    const auto skin = std::ranges::find(skins, offer.GetShopId(), &ShopModel::SkinRentItem::ksatriya_skin_id);
    const int days = skin == skins.end() ? -1 : co_await AskRental(*skin);
    co_return days > 0 ? Payment{int(Services::CurrencyType::Citrine), days} : Payment();
}

Task<ShopPage::Items> RentalSkinShopController::Pay(Offer offer, Payment payment) {
    constexpr int Terms[] = {7, 15, 30};
    const int skin = offer.GetShopId(), days = payment.quantity;
    // Days outside the three terms end here, before any request is sent. The empty result makes
    // Sell read the page again, as after a failed payment.
    if (std::ranges::count(Terms, days) == 0 || !co_await Client::SessionData::RentSkin(skin, days)) co_return {};
    // The answer to the request is just success or failure, so the rented skin itself is named as
    // what was got. An empty list would count as a failure.
    co_return {{ItemType::Skin, skin, 1}};
}

Task<> RentalSkinShopController::Present(Sale sale) {
    // Not waited for: the purchase can finish while the skin is still being shown. The view state
    // marks the skin as rented.
    Forget(ShowNewSkin(Game::KsatriyaSkinId(sale.offer.GetShopId()), counter.source,
                       Client::KsatriyaViewState::RentalSkin));
    return Task<>::Of();
}

}  // namespace Menu::Shop

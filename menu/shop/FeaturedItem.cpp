/*
 * Fills the tile of a recommended offer and switches it between two views: how often it can still
 * be bought, and what it contains. SetData hands the offer to ShopTile first and from then on
 * reads it back through GetOffer. The two info buttons lead to ShowDetails, which the page also
 * calls to close the details again.
 */
#include "menu/shop/FeaturedItem.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType, Client::LocalizedParameter;

ENGINE_COMPONENT(FeaturedBanner);
ENGINE_SHEET(FeaturedBanner,
             "0x0 (icon+((_ (showInfoButton+hideInfoButton):88) / _)):1 / #title / purchaseLimitText+bundleInfoText");
ENGINE_COMPONENT(FeaturedListItem);
ENGINE_SHEET(
    FeaturedListItem,
    "300x300 (icon+((_ (showInfoButton+hideInfoButton):88) / _)):1 / title / purchaseLimitText+bundleInfoText");

namespace {

/// The name or the description of an offer. Texts of bundles have the offer's number in the shop.
std::string Write(const Offer& offer, LocalizedParameter field) {
    using namespace Client::LocalizedData;
    // Three kinds of goods are looked up by their own id, the rest by the offer's. An offer with
    // shop number 41 that holds skin 7 gets the texts of skin 7, but one that falls to the default
    // gets those of bundle 41.
    const auto [type, id, amount] = offer.GetThing();
    switch (type) {
        case ItemType::Skin:
            return GetKsatriyaSkinString(Game::KsatriyaSkinId(id), field);
        case ItemType::Ksatriya:
            return GetKsatriyaString(Game::KsatriyaId(id), field);
        case ItemType::Item:
            return GetInventoryItemString(Client::ItemId(id), field);
        default:
            return GetBundleItemString(Client::BundleItemId(offer.GetShopId()), field);
    }
}

}  // namespace

void FeaturedItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    f("icon", icon)("title", title)("showInfoButton", showInfoButton)("hideInfoButton", hideInfoButton);
    f("purchaseLimitText", purchaseLimitText)("bundleInfoText", bundleInfoText);
}

void FeaturedItem::CompletePlainly() {
    LayOnPicture(showInfoButton, "infoIcon");
    LayOnPicture(hideInfoButton, "closeIcon");
    title->SetColor(Palette::Text);
}

void FeaturedItem::OnCreated() {
    ShopTile::OnCreated();
    // Starts with the details closed, so that the two texts and the two buttons, which share their
    // places in the sheet, are not shown together.
    ShowDetails(false);
    showInfoButton->ButtonUp.Add(this, [this] { ShowDetails(true); });
    hideInfoButton->ButtonUp.Add(this, [this] { ShowDetails(false); });
}

void FeaturedItem::SetData(Offer newOffer) {
    ShopTile::SetData(std::move(newOffer));
    // newOffer has been moved from by now, so everything below reads the tile's own offer.
    const auto& item = *GetOffer().item;
    // If the offer has no picture, shows that of the thing in it.
    const std::string picture = std::to_string(item.shop_id()) + GetPictureEnding();
    // Shop number 12 gives "12.big" in a banner and "12.small" in a list. Without such a sprite
    // the icon stays as it is after ShopTile::SetData.
    if (const auto own = Client::ClientResourceManager::LoadSprite("common/featuredicon", picture))
        icon->SetSprite(own);
    title->SetText(Write(GetOffer(), LocalizedParameter::Name));
    bundleInfoText->SetText(Write(GetOffer(), LocalizedParameter::Description));
    // With 0 purchases left the tile turns inactive and its limit is written in colour.
    isActive = item.remaining_buy() > 0;
    const std::string limit = WriteRemaining(item.remaining_buy());
    purchaseLimitText->SetText(isActive ? limit : "<color=#F45F5F>" + limit + "</color>");
}

void FeaturedItem::ShowDetails(bool isShown) {
    bundleInfoText->GetObject().SetActive(isShown);
    hideInfoButton->GetObject().SetActive(isShown);
    purchaseLimitText->GetObject().SetActive(!isShown);
    showInfoButton->GetObject().SetActive(!isShown);
}

}  // namespace Menu::Shop

/*
 * Fills the tiles for skins, and narrows a list of them to one hero through a dropdown. A skin's
 * id divided by 100, without the rest, is the id of its hero; both the owner on the tile and the
 * filter rest on that. The dropdown gives only an index, so `heroes` has to stay in step with its
 * options. Offers are loaded without regard to the hero, whom IsRelevant() compares tile by tile.
 */
#include "menu/shop/SkinShopController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/tables/KsatriyaData.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType, Client::LocalizedParameter;
using Game::KsatriyaId, Game::KsatriyaSkinId;

ENGINE_COMPONENT(SkinListItem);
ENGINE_SHEET(SkinListItem,
             "300x400 ((ksatriyaSkinIcon+((discountButton'-0%':92 _ detailButton:88) / _ / (_ skinType:56))):1 / "
             "skinName / skinOwner / ((_ oriBox citrineBox _)+obtainedObject'@generalshop_obtained'):48)+discountInfo");
FOUNDATION_PAGE("generalshop/skin", SkinShopController);
ENGINE_SHEET(SkinShopController,
             "(ksatriyaDropdown _ '@generalshop_hideobtained' obtainedToggle) / "
             "scrollView:1+noItemText'@generalshop_noitem'");

// ---- The tile ----

void SkinListItem::ListSkin(FieldList& f, const char* typeName) {
    // `skinType` is private, so a derived tile can list it only through here, under the name in
    // its own template.
    f("ksatriyaSkinIcon", icon)("skinName", name)("skinOwner", skinOwner)(typeName, skinType);
}

void SkinListItem::Fields(FieldList& f) {
    ShopTile::Fields(f);
    ListSkin(f, "skinType");
    ListPrices(f);
    ListSale(f);
    ListObtainState(f);
}

void SkinListItem::SetData(Offer newOffer) {
    // Has to come first: `newOffer` is moved away here, and the lines below read it through
    // GetOffer().
    ShopTile::SetData(std::move(newOffer));
    const auto skin = KsatriyaSkinId(GetOffer().GetThing().itemId);
    const auto hero = KsatriyaId(int(skin) / 100);
    std::string owner = Client::LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name);
    // Changes only a to z, so the bytes of other letters stay as they are.
    std::ranges::transform(owner, owner.begin(), [](char c) { return c >= 'a' && c <= 'z' ? char(c - 'a' + 'A') : c; });
    skinOwner->SetText(owner);
    skinType->SetSprite(Client::ClientResourceManager::LoadKsatriyaSkinTypeSprite(Game::SkinData::GetSkinType(skin)));
}

// ---- Skins of one hero ----

void HeroFilteredPage::Fields(FieldList& f) {
    ShopListPage::Fields(f);
    f("ksatriyaDropdown", dropdown);
}

void HeroFilteredPage::OnAwake() {
    ShopListPage::OnAwake();
    // Entry 0 belongs to option 0, all heroes. A size of 1 thus means that no hero is listed yet.
    heroes = {KsatriyaId::NONE};
    dropdown->AddOptions({Client::LocalizedData::GetLocalizedValue("generalshop_filter_all")});
}

Task<> HeroFilteredPage::Refresh() {
    // Not awaited, so the offers don't wait for the names. After a failure, the next refresh tries
    // again.
    if (heroes.size() == 1) Forget(ListHeroes());
    return ShopListPage::Refresh();
}

Task<> HeroFilteredPage::ListHeroes() {
    const auto released = co_await Client::SessionData::GetReleasedKsatriya();
    // Two refreshes may both have asked before the first answer came. The later one stops here, or
    // the heroes would be listed twice.
    if (!released || heroes.size() > 1) co_return;
    std::vector<std::string> names;
    for (const auto& hero : *released) {
        heroes.push_back(KsatriyaId(hero.ksatriya_id()));
        names.push_back(Client::LocalizedData::GetKsatriyaString(heroes.back(), LocalizedParameter::Name));
    }
    dropdown->AddOptions(names);
}

bool HeroFilteredPage::IsRelevant(const ShopTile& tile) const {
    // With hero 12 chosen, skin 1203 passes, as 1203 / 100 is 12, but 1301 doesn't.
    const KsatriyaId hero = heroes[static_cast<std::size_t>(dropdown->GetValue())];
    return hero == KsatriyaId::NONE || KsatriyaId(tile.GetOffer().GetThing().itemId / 100) == hero;
}

void HeroFilteredPage::ShowDetail(Client::QuantitativeItem thing) {
    Foundation::MenuManager::Show("ksatriyadetail", {KsatriyaSkinId(thing.itemId), true});
}

// ---- The page ----

SkinShopController::SkinShopController()
    : HeroFilteredPage({Client::DataCollection::SkinShop, &ShopTokens::skinPressed, &ShopTokens::skinBought}) {}

void SkinShopController::Fields(FieldList& f) {
    HeroFilteredPage::Fields(f);
    f("obtainedToggle", obtainedToggle).Template("itemTemplate", itemTemplate);
}

Task<Offers> SkinShopController::LoadOffers() {
    return FindOffers(
        [](const ShopModel::ShopItemSingle& item) { return ItemType(item.shop_item_type()) == ItemType::Skin; });
}

}  // namespace Menu::Shop

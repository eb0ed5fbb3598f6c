/*
 * Draws one offer as a tile with its prices, limit, sale and owned mark, and raises the events for
 * buying and for details. SetData stores the offer, fills the texts and the sale, and then passes
 * the known possession to SetObtainState, which ends in ShowPrices; a change of possession alone
 * enters at SetObtainState. An offer must therefore be set before the state is. Many parts are
 * optional, because kinds of tiles differ in what they contain, so they are tested before use.
 */
#include "menu/shop/ShopTile.h"

#include "client/ClientResourceManager.h"
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/items/ItemTexts.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Services::CurrencyType;

// ---- Prices ----

ENGINE_COMPONENT(PriceTag);
ENGINE_SHEET(PriceTag, "#value");

void PriceTag::Show(CurrencyType currency, int price) { value->SetText(WriteMoney(currency, price)); }

// ---- Sales ----

ENGINE_COMPONENT(SaleInfo);
ENGINE_SHEET(SaleInfo,
             "_:14 (_ / discountDetail / ('@generalshop_before' discountInfoPreviousPrice) / "
             "('@generalshop_now' discountInfoCurrentPrice) / _ / exitDiscountButton / _:8):1 _:14");

void SaleInfo::Fields(FieldList& f) {
    f("discountDetail", discountDetail)("discountInfoPreviousPrice", discountInfoPreviousPrice);
    f("discountInfoCurrentPrice", discountInfoCurrentPrice)("exitDiscountButton", exitDiscountButton);
}

// The cover goes first among the siblings, so it is drawn behind the texts. It reaches 12 units
// beyond the panel on each side.
void SaleInfo::CompletePlainly() {
    constexpr float Edge = 12;  // of the tile, which the cover has to hide, too
    Image& cover = SceneObject::Create("cover", &GetObject()).Add<Image>();
    cover.SetSprite(FindLook("window"));
    cover.GetObject().SetFirstSibling();
    cover.GetObject().GetRect()->Stretch();
    cover.GetObject().GetRect()->SetOffsets({-Edge, -Edge}, {Edge, Edge});
}

// Closes only the panel. The offer and its sale stay as they are, and the discount button can open
// it again.
void SaleInfo::OnCreated() {
    exitDiscountButton->ButtonUp.Add(this, [this] { GetObject().SetActive(false); });
}

// Both prices are written in the sale's currency, so the caller must pass the previous price in
// that currency. The sale's name goes through Text::Plain, unlike the prices.
void SaleInfo::Show(const ShopModel::ShopSaleItem& sale, int previousPrice) {
    discountDetail->SetText(Text::Plain(sale.sale_name()));
    const auto currency = CurrencyType(sale.currency_id());
    discountInfoPreviousPrice->SetText(WriteMoney(currency, previousPrice));
    discountInfoCurrentPrice->SetText(WriteMoney(currency, sale.price()));
}

// ---- The tile ----

void ShopTile::LayOnPicture(const Ref<Foundation::Button>& button, const char* sign) {
    // The button's own image becomes fully transparent, and a sign is laid on top. The sign takes
    // no touches, so that they reach the button.
    if (!button) return;
    button->Get<Image>()->SetColor({0, 0, 0, 0});
    SceneObject::Create(sign, &button->GetObject()).Add<Image>().SetTakesTouches(false);
}

void ShopTile::CompletePlainly() {
    LayOnPicture(detailButton, "infoIcon");
    if (!discountButton) return;
    // Last among the siblings, so that the open panel is drawn over the rest of the tile.
    discountInfo->GetObject().SetLastSibling();
    discountButton->Get<Image>()->SetSprite(FindLook("round"));
    discountButton->Get<Image>()->SetColor(Palette::Bad);
}

void ShopTile::OnCreated() {
    if (discountInfo) discountInfo->GetObject().SetActive(false);
    // A tap buys only when the limit isn't used up, the thing is still offered and an offer has
    // been set.
    Tapped.Add(this, [this] {
        if (isActive && IsOffered() && offer.item) BuyPressed.Raise();
    });
    if (detailButton) detailButton->ButtonUp.Add(this, [this] { DetailPressed.Raise(); });
    if (discountButton) discountButton->ButtonUp.Add(this, [this] { discountInfo->GetObject().SetActive(true); });
}

// Handlers from the page hold a reference to this tile, so they are removed when it goes.
void ShopTile::OnDestroyed() {
    BuyPressed.Clear();
    DetailPressed.Clear();
}

// The tile looks disabled from the start of the purchase until it has ended. Shape reads the flag.
Task<void> ShopTile::Rest(Task<void> purchase) {
    isResting = true;
    co_await Ended(purchase);
    isResting = false;
}

bool ShopTile::Shape(Appearance& appearance) const {
    constexpr float DisabledAlpha = 0.4f;
    // Multiplied, not set, so that an earlier transparency is kept: 0.5 becomes 0.2.
    if (isResting) appearance.alpha *= DisabledAlpha;
    return true;
}

void ShopTile::SetData(Offer newOffer) {
    offer = std::move(newOffer);
    const auto& item = *offer.item;
    const Client::QuantitativeItem thing = offer.GetThing();
    if (icon) icon->SetSprite(Client::ClientResourceManager::LoadItemSprite(thing.itemId, thing.itemType));
    if (name) name.Fill(GetItemName(thing));
    if (limitValue) {
        // A maximum of -1 means no limit. With 0 remaining of 5, the limit is shown and isActive
        // becomes false, which stops taps; with 3 of 5 the tile can be bought.
        const bool isLimited = item.max_buy() != -1;
        limitValue->GetObject().SetActive(isLimited);
        limitValue->SetText(WriteLimit(item.remaining_buy(), item.max_buy()));
        isActive = !isLimited || item.remaining_buy() > 0;
    }
    if (quantityValue) {
        // An amount of -1 hides the quantity; 5 is written as x5.
        quantityValue->GetObject().SetActive(item.amount() != -1);
        quantityValue->SetText(Format("x{0}", item.amount()));
    }
    ShowSale();
    // Needed after the offer has changed, since the discount button and the prices depend on both
    // the offer and the possession.
    SetObtainState(own);  // shows again what is known of the thing
}

// A possession that is only rented or on trial doesn't show the obtained sign. The prices are
// redone because their visibility depends on IsOffered.
void ShopTile::SetObtainState(const Possession& newOwn) {
    own = newOwn;
    if (obtainedObject) obtainedObject->SetActive(own.isForGood == Client::SessionData::Answer::Yes);
    if (discountButton) discountButton->GetObject().SetActive(offer.sale && IsOffered());
    ShowPrices();
}

void ShopTile::ShowPrices() {
    const auto& item = *offer.item;
    for (const auto& [currency, box] :
         {std::pair(CurrencyType::ORI, oriBox), {CurrencyType::Citrine, citrineBox}, {CurrencyType::Lotus, lotusBox}}) {
        if (!box) continue;
        const int price = Client::SessionData::PriceOf(item, currency);
        // A sale lowers the price in its own currency alone. At 500 Citrine or 3000 ORI with a
        // sale for 400 Citrine, the tile shows 400 Citrine and 3000 ORI.
        const bool isReduced = offer.sale && CurrencyType(offer.sale->currency_id()) == currency;
        box->Show(currency, isReduced ? offer.sale->price() : price);
        // Visibility follows the normal price, where -1 means that the thing isn't sold in this
        // currency. A sale price alone doesn't bring up a box.
        box->GetObject().SetActive(price != -1 && IsOffered());
    }
}

void ShopTile::ShowSale() {
    if (!discountInfo) return;
    // Also closes a panel that was left open when the sale ended.
    if (!offer.sale) return discountInfo->GetObject().SetActive(false);
    const auto currency = CurrencyType(offer.sale->currency_id());
    discountInfo->Show(*offer.sale, Client::SessionData::AmountOf(currency, *offer.item));
    // A discount of 20 is written as -20%, taken from the sale and not computed from the prices.
    discountButton->FindBelow<Text>(true)->SetText(Format("-{0}%", offer.sale->discount()));
}

std::string ShopTile::WriteLimit(int remaining, int most) const { return Format("{0} / {1}", remaining, most); }

std::string WriteRemaining(int remaining) {
    const std::string& words = Client::LocalizedData::GetLocalizedValue("generalshop_buylimit");
    // A text without the | mark has no place for the number, so a general phrase is used: 3 gives
    // 3 Left. Otherwise the number is filled in, in red below 1 and in white from 1 up.
    if (words.find('|') == words.npos) return Client::Say("{0} Left", remaining);
    const char* number = remaining < 1 ? "<color=#F45F5F>{0}</color>" : "<color=#FFFFFF>{0}</color>";
    return MenuUtility::FillIn(words, Format(number, remaining));
}

}  // namespace Menu::Shop

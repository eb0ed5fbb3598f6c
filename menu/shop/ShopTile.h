// `ShopTile`: the base of the tiles for offers, with picture, name, price and discount, and a mark if the player has it
// already. A derived tile lists in `Fields` the parts that it has, with its own names for them.
//
//     void SkinListItem::Fields(FieldList& f) {
//         ShopTile::Fields(f);
//         f("ksatriyaSkinIcon", icon)("skinName", name);
//         ListPrices(f);
//     }
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Appearance.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "foundation/Tappable.h"
#include "menu/shop/Offer.h"

namespace Menu::Shop {

/// The price in one currency.
class PriceTag : public Engine::Component {
public:
    void Show(Services::CurrencyType currency, int price);
    void Fields(Engine::FieldList& f) override { f("value", value); }

private:
    Engine::Ref<Engine::Text> value;
};

/// Describes a sale above its tile.
class SaleInfo : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(const ShopModel::ShopSaleItem& sale, int previousPrice);
    void CompletePlainly() override;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> discountDetail, discountInfoPreviousPrice, discountInfoCurrentPrice;
    Engine::Ref<Foundation::Button> exitDiscountButton;
};

class ShopTile : public Foundation::Tappable, public Engine::IPlainTemplate, public Engine::IAppearance {
public:
    Engine::Event<> BuyPressed, DetailPressed;

    virtual void SetData(Offer newOffer);
    const Offer& GetOffer() const { return offer; }
    /// Things that the player owns can't be bought again. Until that is known, nothing can be bought.
    virtual void SetObtainState(const Possession& newOwn);
    /// Looks disabled as long as that runs.
    void ShowUnderWay(Engine::Task<void> purchase) { Forget(Rest(std::move(purchase))); }
    bool Shape(Engine::Appearance& appearance) const override;

    void OnCreated() override;
    void OnDestroyed() override;
    void CompletePlainly() override;

protected:
    void ListPrices(Engine::FieldList& f) { f("oriBox", oriBox)("citrineBox", citrineBox); }
    void ListSale(Engine::FieldList& f) { f("discountButton", discountButton)("discountInfo", discountInfo); }
    void ListObtainState(Engine::FieldList& f) { f("obtainedObject", obtainedObject)("detailButton", detailButton); }
    void ListLimits(Engine::FieldList& f) { f("limitValue", limitValue)("quantityValue", quantityValue); }
    /// For plain templates: removes a sign's background, so that it hides less of the picture.
    static void LayOnPicture(const Engine::Ref<Foundation::Button>& button, const char* sign);
    virtual std::string WriteLimit(int remaining, int most) const;

    Engine::Ref<Engine::Image> icon;
    Foundation::LateText name;
    Engine::Ref<PriceTag> oriBox, citrineBox, lotusBox;
    Engine::Ref<Engine::Text> limitValue, quantityValue;
    Engine::Ref<Engine::SceneObject> obtainedObject;
    Engine::Ref<Foundation::Button> detailButton, discountButton;
    Engine::Ref<SaleInfo> discountInfo;

    /// Whether any are left. Otherwise the tile can't be tapped.
    bool isActive = true;

private:
    /// Whether the thing can be bought. Tiles without a sign for owned things don't check whether the player has it.
    bool IsOffered() const { return !obtainedObject || own.isForGood == Client::SessionData::Answer::No; }
    Engine::Task<void> Rest(Engine::Task<void> purchase);
    void ShowPrices();
    void ShowSale();

    Offer offer;
    Possession own;
    bool isResting = false;
};

/// "3 left", the number in red when there is none.
std::string WriteRemaining(int remaining);

}  // namespace Menu::Shop

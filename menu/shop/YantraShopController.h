// `YantraShopController`: the page of the shop that sells the box of runes: one of it, and several at once.
#pragma once

#include "menu/shop/ShopPage.h"
#include "menu/shop/ShopTile.h"

namespace Menu::Shop {

class YantraShopBox : public ShopTile {
public:
    void SetData(Offer newOffer) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Foundation::LateText itemName, itemDescription;
};

class YantraShopController : public ShopPage {
public:
    YantraShopController();
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    Task<> Refresh() override;
    Task<Items> Pay(Offer offer, Payment payment) override;

private:
    static void OnManagePressed();

    Engine::Ref<YantraShopBox> onePullBox, tenPullBox;
    Engine::Ref<Foundation::Button> manageButton;
};

}  // namespace Menu::Shop

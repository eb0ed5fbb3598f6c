#include "menu/heroes/PurchaseSkinPartConfirmationPopup.h"

#include "engine/ui/Sheet.h"
#include "menu/heroes/HeroPurchases.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using ShopModel::ShopItemSingle;
using Parts = std::vector<ShopItemSingle>;

namespace {

Parts MakeExample() {
    Parts parts;
    for (const int part : {300101, 300202}) {
        parts.emplace_back().set_shop_item_id(part);
        parts.back().set_citrine(60);
    }
    return parts;
}

}  // namespace

FOUNDATION_POPUP("purchaseskinpartconfirmation", PurchaseSkinPartConfirmationPopup);
FOUNDATION_EXAMPLE(PurchaseSkinPartConfirmationPopup, MakeExample());
ENGINE_SHEET(PurchaseSkinPartConfirmationPopup,
             "(#'@ksatriya_newparts' _ closeButton) / skinPartParent / (_ price buyButton'@ksatriya_buy'! _)");

void PurchaseSkinPartConfirmationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("closeButton", closeButton)("buyButton", buyButton)("price", price)("skinPartParent", skinPartParent);
    f.Template("skinPartPrefab", skinPartPrefab);
}

void PurchaseSkinPartConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
    buyButton->ButtonUp.Add(this, [this] { Finish(1); });
    int sum = 0;
    for (const ShopItemSingle& part : data.GetOr(0, Parts())) {
        Instantiate(skinPartPrefab, skinPartParent.Get())->SetData(part);
        sum += part.citrine();
    }
    price->SetText(WriteCitrine(sum));
}

}  // namespace Menu::Heroes

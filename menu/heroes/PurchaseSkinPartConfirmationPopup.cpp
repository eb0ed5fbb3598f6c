// `PurchaseSkinPartConfirmationPopup`: shows parts of skins with their prices, and asks whether to buy them all. It is
// given a list of the shop's entries, and answers 1 or -1. Nothing opens this yet.
#include "engine/core/NearestInt.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/heroes/HeroPurchases.h"
#include "menu/heroes/SkinPartPopupItem.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using ShopModel::ShopItemSingle;
using Parts = std::vector<ShopItemSingle>;

// Neither button changes data here: the popup only answers, and what follows from the answer is
// left to the code that awaits it. The base gets -1, the same answer that the close button gives.
class PurchaseSkinPartConfirmationPopup : public Foundation::Popup<int> {
public:
    PurchaseSkinPartConfirmationPopup() : Popup(-1) {}
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Ref<Foundation::Button> closeButton, buyButton;
    Ref<Text> price;
    Ref<SkinPartPopupItem> skinPartPrefab;
    Ref<SceneObject> skinPartParent;
};

namespace {

// Two parts at 60 each, so the example shows two rows and a total of 120. By the digit that
// SkinPartPopupItem reads as the slot, 300101 belongs to slot 1 and 300202 to slot 2.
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
    // Bound as a template because OnShow makes a copy of it for each part, under skinPartParent.
    f.Template("skinPartPrefab", skinPartPrefab);
}

void PurchaseSkinPartConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
    buyButton->ButtonUp.Add(this, [this] { Finish(1); });
    // Added up in 64 bits, so that a long list of prices can't overflow on the way; it is only
    // narrowed for the text.
    std::int64_t sum = 0;
    // Without a list as the first entry of the data, an empty one stands in: no rows appear and
    // the price is written for 0.
    for (const ShopItemSingle& part : data.GetOr(0, Parts())) {
        Instantiate(skinPartPrefab, skinPartParent.Get())->SetData(part);
        sum += part.citrine();
    }
    price->SetText(WriteCitrine(NearestInt(sum)));
}

}  // namespace Menu::Heroes

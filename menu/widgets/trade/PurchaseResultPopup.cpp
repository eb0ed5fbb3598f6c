// `PurchaseResultPopup`: shows what the player has bought. Opened by `ShowPurchaseResult` (Rewards.h).
#include "client/analytics/DataCollection.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "menu/widgets/trade/Rewards.h"
#include "menu/widgets/trade/UntilSeen.h"

namespace Menu {

using namespace Engine;
using Client::ItemType, Client::QuantitativeItem;
using Items = std::vector<QuantitativeItem>;

// Makes a tile for each item in the list it is given, without merging equal ones, and reports each
// purchase on the way. Either button finishes the popup with 0.
class PurchaseResultPopup : public Foundation::Popup<int>, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Ref<Foundation::Button> closeButton, acceptButton;
    // Bound to the template's field `itemsParent`, in spite of the different name here.
    Ref<SceneObject> content;
    Ref<GenericItemBox> itemTemplate;
};

FOUNDATION_POPUP("purchaseresult", PurchaseResultPopup);
FOUNDATION_EXAMPLE(PurchaseResultPopup, Items{{ItemType::Item, 10101, 5}, {ItemType::Box, 2, 3}},
                   std::string(Client::DataCollection::ItemShop));
ENGINE_SHEET(PurchaseResultPopup,
             "(_:88 _ #'@generalshop_purchaseresult' _ closeButton) / itemsParent / acceptButton'@common_ok'!");

Task<int> ShowPurchaseResult(Items items, std::string actionSource) {
    // `OnShow` reads the items at position 0 and the source at position 1.
    return ShowUntilSeen("purchaseresult", {items, actionSource});
}

namespace {

// Reports with the activity `ShopPurchase` where the call takes one; heroes and skins are reported
// without an amount. Boxes, currencies and other types without a case are not reported.
void ReportPurchase(const QuantitativeItem& item, const std::string& source) {
    using namespace Client::DataCollection;
    switch (const auto& [type, id, amount] = item; type) {
        case ItemType::Yantra:
            return GetRune(id, amount, source, Activity::ShopPurchase);
        case ItemType::Ksatriya:
            return GetKsatriya(id, source);
        case ItemType::Skin:
            return GetKsatriyaSkin(id, source);
        case ItemType::Item: {
            // Every event token counts as a token here, whereas `IsToken` in the reward popup
            // accepts only the listed ones.
            const bool isToken = Client::ItemData::IsEventToken(id) || Client::ItemData::IsLastingToken(id);
            // Both functions need the same signature to be chosen between like this. Default
            // arguments don't apply to a call through the chosen pointer, so all four are written
            // out.
            return (isToken ? GetToken : GetConsumable)(id, amount, source, Activity::ShopPurchase);
        }
        default:
            return;
    }
}

}  // namespace

void PurchaseResultPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("closeButton", closeButton)("acceptButton", acceptButton)("itemsParent", content);
    f.Template("itemTemplate", itemTemplate);
}

// Goes to the template, from which `OnShow` instantiates the tiles.
void PurchaseResultPopup::CompletePlainly() { GenericItemDetail::AddTo(*itemTemplate); }

void PurchaseResultPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& items = data.Get<Items>(0);
    for (const QuantitativeItem& item : items) {
        // Showing the popup again must not count the purchase twice.
        if (!data.isRepeated) ReportPurchase(item, data.Get<std::string>(1));
        const Ref<GenericItemBox> tile = Instantiate(itemTemplate, content.Get());
        tile->Show();
        tile->SetData(item);
    }
    // Needs no merged list, since each sound is posted at most once however often an item occurs.
    PlayRewardSounds(items, GetObject());
    for (const auto& button : {closeButton, acceptButton}) button->ButtonUp.Add(this, [this] { Finish(0); });
}

}  // namespace Menu

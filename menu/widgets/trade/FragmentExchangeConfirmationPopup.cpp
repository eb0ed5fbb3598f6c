// `FragmentExchangeConfirmationPopup`: asks whether to trade fragments for a hero or a skin. Opened by `AskExchange`
// (Purchases.h).
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "menu/widgets/trade/Purchases.h"

namespace Menu {

using Game::KsatriyaId, Game::KsatriyaSkinId;

// Shows the goods and returns the answer: 1 for the exchange, -1 for closing. It doesn't trade
// anything itself; that is left to whoever awaits `AskExchange`.
class FragmentExchangeConfirmationPopup : public Foundation::Popup<int> {
public:
    // The base gets the same -1 that the close button finishes with, so only `exchangeButton`
    // gives 1.
    FragmentExchangeConfirmationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Image> itemIcon;
    Engine::Ref<Engine::Text> itemName, itemType, itemDescription;
    Engine::Ref<Foundation::Button> exchangeButton, closeButton;
};

FOUNDATION_POPUP("fragmentexchangeconfirmation", FragmentExchangeConfirmationPopup);
// A hero's id, so the example takes the first branch of `OnShow`.
FOUNDATION_EXAMPLE(FragmentExchangeConfirmationPopup, KsatriyaId(3));
ENGINE_SHEET(
    FragmentExchangeConfirmationPopup,
    "#itemName+(_ closeButton) / itemIcon:160 (itemType / itemDescription) / exchangeButton'@common_exchange'");

// Both overloads open the same popup. The id keeps its own type in the screen's data, and `OnShow`
// tells a hero from a skin by that type, so a plain int would match neither.
Engine::Task<int> AskExchange(KsatriyaId hero) {
    return Foundation::MenuManager::ShowPopup<int>("fragmentexchangeconfirmation", {hero});
}
Engine::Task<int> AskExchange(KsatriyaSkinId skin) {
    return Foundation::MenuManager::ShowPopup<int>("fragmentexchangeconfirmation", {skin});
}

void FragmentExchangeConfirmationPopup::Fields(Engine::FieldList& f) {
    // The base adds its own fields first, and those of this popup follow.
    Popup::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemType", itemType)("itemDescription", itemDescription);
    f("exchangeButton", exchangeButton)("closeButton", closeButton);
}

void FragmentExchangeConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    // The buttons are connected before the data is looked at, so the popup can be closed even when
    // the early return below leaves its texts unset.
    exchangeButton->ButtonUp.Add(this, [this] { Finish(1); });
    closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
    Goods goods;
    // The two branches differ in the function and in the key passed for the description; both fill
    // the same `Goods`, so the widgets are set in one place below.
    if (data.Is<KsatriyaId>(0)) {
        goods = DescribeHero(data.Get<KsatriyaId>(0), "exchangeconfirmation_ksatriya");
    } else if (data.Is<KsatriyaSkinId>(0)) {
        goods = DescribeSkin(data.Get<KsatriyaSkinId>(0), "exchangeconfirmation_ksatriyaskin");
    } else {
        return;
    }
    itemIcon->SetSprite(goods.picture);
    itemName->SetText(goods.name);
    itemType->SetText(goods.kind);
    itemDescription->SetText(goods.description);
}

}  // namespace Menu

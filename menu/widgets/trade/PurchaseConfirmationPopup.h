// `PurchaseConfirmationPopup`: how many of something, and paid with what. Opened by `AskPurchase` (Purchases.h).
#pragma once

#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "menu/widgets/trade/Purchases.h"

namespace Menu {

// The result is a `Payment`, whose default currency of -1 converts to false; a caller can thus
// tell a refusal from a choice by testing it.
class PurchaseConfirmationPopup : public Foundation::Popup<Payment> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// A currency that the goods may be paid with.
    struct Price {
        Services::CurrencyType currency;
        Engine::Ref<Foundation::Button> button;
        Engine::Ref<Engine::Text> value;
        // A bare pointer that owns nothing, so the string has to outlive the entry, as a literal
        // does.
        const char* notEnough;
        int unit = -1;
        // A 0 here can't be told apart from an empty balance; `knowsBalances` is a separate flag,
        // one for all entries.
        int owned = 0;
    };

    // The item is passed by value, so the coroutine keeps its own copy while it waits.
    Engine::Task<void> ShowGoods(Client::QuantitativeItem item);
    Engine::Task<void> ShowPrices();
    void PlaceButtons();
    void UpdatePrice();
    void SetLimit(int maxBuy);

    Engine::Ref<Engine::Image> itemIcon;
    Engine::Ref<Engine::Text> itemName, itemType, itemDescription, warning;
    Engine::Ref<Engine::Text> oriValue, lotusValue, citrineValue;
    Engine::Ref<Foundation::Button> oriButton, lotusButton, citrineButton, cancelButton;
    Engine::Ref<Engine::SceneObject> quantityBox;
    Engine::Ref<Engine::InputField> quantityText;
    Engine::Ref<Foundation::RepeaterButton> addQtyButton, substractQtyButton;

    Foundation::QuantityStepper quantity;
    // Holds the entries themselves, so pointers to them end when the vector reallocates.
    std::vector<Price> prices;
    bool knowsBalances = false;
};

}  // namespace Menu

// `UseMultiplePopup`: how many of something the player wants to use. Opened by `AskHowMany` (UseInventoryItem.h).
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
#include "menu/runes/inventory/UseInventoryItem.h"
#include "menu/widgets/items/GenericItemIcon.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu::Runes {

using Client::QuantitativeItem;

// Shows the item and a stepper for the quantity, and ends with a number for whoever opened it. The
// number comes from the use button, and both cancelling and closing in another way give -1, so the
// caller needs only one test.
class UseMultiplePopup : public Foundation::Popup<int> {
public:
    // The result when the popup ends without either button.
    UseMultiplePopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText itemNameText;
    Engine::Ref<Foundation::RepeaterButton> addButton, substractButton;
    Engine::Ref<Engine::InputField> quantityText;
    Engine::Ref<Foundation::Button> useButton, cancelButton;
    Foundation::QuantityStepper quantity;
};

// `AskHowMany` opens the popup by this name, so the two must match.
FOUNDATION_POPUP("usemultiple", UseMultiplePopup);
FOUNDATION_EXAMPLE(UseMultiplePopup, QuantitativeItem{Client::ItemType::Box, 2, 5});
ENGINE_SHEET(UseMultiplePopup,
             "#'@inventory_howmany' / itemIcon:220 / itemNameText / (_ substractButton quantityText:200 addButton _) / "
             "(cancelButton useButton'@inventory_use'!)");

void UseMultiplePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("itemIcon", itemIcon)("itemNameText", itemNameText)("substractButton", substractButton);
    f("quantityText", quantityText)("addButton", addButton)("cancelButton", cancelButton)("useButton", useButton);
}

void UseMultiplePopup::OnShow(const Foundation::ScreenData& data) {
    // Position 0 is where `AskHowMany` puts the item. Without data an empty item takes its place.
    const auto item = data.GetOr(0, QuantitativeItem{});
    // The stepper gets its buttons and its field before it starts with the quantity that the
    // player owns.
    quantity.SetUp(addButton, substractButton, quantityText);
    quantity.Start(item.qty);
    itemIcon->SetData(item.itemType, item.itemId);
    itemNameText.Fill(GetItemName(item));
    cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
    // The quantity is read when the button is released, so it includes the last change.
    useButton->ButtonUp.Add(this, [this] { Finish(quantity.GetQuantity()); });
}

Engine::Task<int> AskHowMany(QuantitativeItem item) {
    // The type in the call must be the popup's result type, here `int`.
    return Foundation::MenuManager::ShowPopup<int>("usemultiple", {item});
}

}  // namespace Menu::Runes

// `UseMultiplePopup`: how many of something the player wants to use. Opened by `AskHowMany` (UseInventoryItem.h).
#pragma once

#include "foundation/Button.h"
#include "foundation/LateText.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu::Runes {

class UseMultiplePopup : public Foundation::Popup<int> {
public:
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

}  // namespace Menu::Runes

// `RentalConfirmationPopup`: for how many days the player wants to rent a skin. Opened by `AskRental`.
#pragma once

#include "engine/ui/Dropdown.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Purchases.h"

namespace Menu::Shop {

/// The days, or -1 when the player doesn't want to.
Engine::Task<int> AskRental(const ShopModel::SkinRentItem& skin);

class RentalConfirmationPopup : public Foundation::Popup<int> {
public:
    RentalConfirmationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    struct Term {
        int days, price;
    };
    const Term& GetTerm() const { return terms[std::size_t(dropdown->GetValue())]; }
    void ShowPrice();
    /// Disables the button until it is known that the player has enough money.
    Engine::Task<void> CheckBalance();

    Engine::Ref<Engine::Image> itemIcon;
    Engine::Ref<Engine::Text> itemName, itemType, warning;
    Engine::Ref<Engine::Dropdown> dropdown;
    Engine::Ref<Foundation::Button> citrineButton, cancelButton;

    std::vector<Term> terms;
    Reading reading;
};

}  // namespace Menu::Shop
